#include "com/computer_info/computer_info.h"

#include <algorithm>
#include <span>

#include "platform/component.h"

COMPONENT_CLASS(OsInfo, "Ferrick.OsInfo");
COMPONENT_CLASS(CpuInfo, "Ferrick.CpuInfo");
COMPONENT_CLASS(HDiskInfo, "Ferrick.HDiskInfo");
COMPONENT_CLASS(LocaleInfo, "Ferrick.LocaleInfo");
COMPONENT_CLASS(MemoryInfo, "Ferrick.MemoryInfo");
COMPONENT_CLASS(MiscInfo, "Ferrick.MiscInfo");
COMPONENT_CLASS(ModemInfo, "Ferrick.ModemInfo");
COMPONENT_CLASS(MouseInfo, "Ferrick.MouseInfo");
COMPONENT_CLASS(StorageInfo, "Ferrick.StorageInfo");

namespace {

enum WindowsPlatform { Win32s, Windows95, WindowsNt };
enum CpuArchitecture { Intel, Mips, Alpha, PowerPc, UnknownArchitecture = 0xFFFF };

struct Name {
  int number;
  const char* text;
};

constexpr Name ProcessorTypes[] = {
    {386, "Intel 386"}, {486, "Intel 486"}, {586, "Intel Pentium"}, {4000, "MIPS"}, {21064, "Alpha"}};
constexpr Name Architectures[] = {
    {Intel, "Pentium"}, {Mips, "MIPS"}, {Alpha, "Alpha"}, {PowerPc, "PPC"}, {UnknownArchitecture, "Unknown"}};
constexpr Name IntelLevels[] = {{3, "Intel 80386"}, {4, "Intel 80486"}, {5, "Pentium"}, {6, "Pentium (II/Pro)"}};
constexpr Name MipsLevels[] = {{4, "MIPS R4000"}};
constexpr Name PowerPcLevels[] = {{1, "PPC 601"},  {3, "PPC 603"},  {4, "PPC 604"},
                                  {6, "PPC 603+"}, {9, "PPC 604+"}, {20, "PPC 620"}};
constexpr Name Suites2000[] = {{0x2, "Advcanced Server"},
                               {0x4, "Microsoft Backoffice"},
                               {0x1, "Microsoft Small Business Server "},
                               {0x20, "Microsoft Small Business Server - Restrictive Client License"},
                               {0x10, "Terminal Server"},
                               {0x200, "Workstation Personal "}};
constexpr Name PartitionTypes[] = {{0, "Unknown"},
                                   {1, "12-bit FAT"},
                                   {2, "Xenix type 1"},
                                   {3, "Xenix type 2"},
                                   {4, "FAT16"},
                                   {5, "Extended"},
                                   {6, "MS-DOS V4 Huge"},
                                   {7, "IFS"},
                                   {11, "FAT32"},
                                   {12, "FAT32 with Extended int13 Services"},
                                   {14, "Partition with Extened int13 Services"},
                                   {15, "Exteneded Partition with Extended int13 Services"},
                                   {65, "PowerPC Reference Platform"},
                                   {66, "Logical Disk Manager"},
                                   {99, "UNIX"},
                                   {192, "NTFT"}};
constexpr Name MediaTypes[] = {{SystemInfo::UnknownDrive, "Unknown"},
                               {SystemInfo::NoDrive, "No Root Directory"},
                               {SystemInfo::Removable, "Floppy/Removable"},
                               {SystemInfo::Fixed, "Hard Disk"},
                               {SystemInfo::Network, "Network Drive"},
                               {SystemInfo::CdRom, "CD-ROM Drive"},
                               {SystemInfo::RamDisk, "RAM Disk"}};
constexpr Name Calendars[] = {{1, "Gregorian - Localized"},
                              {2, "Gregorian - English strings always"},
                              {3, "Year of the Emperor - Japan"},
                              {4, "Year of Taiwan"},
                              {5, "Tangun Era - Korea"},
                              {6, "Hijri - Arabic lunar"},
                              {7, "Thai"},
                              {8, "Hebrew - Lunar"},
                              {9, "Gregorian Middle East French"},
                              {10, "Gregorian Arabic"},
                              {11, "Gregorian Transliterated English"},
                              {12, "Gregorian Transliterated French"}};

QString NameOf(const SystemCode& code, std::span<const Name> names, const char* otherwise = "") {
  if (const auto* text = std::get_if<QString>(&code)) return *text;
  const auto name = std::ranges::find(names, std::get<int>(code), &Name::number);
  return name == names.end() ? otherwise : name->text;
}

bool IsNumber(const SystemCode& code, int number) { return code == SystemCode(number); }

// Up to version 4 the product type is part of the name.
void CheckSystem(const SystemInfo::OperatingSystem& os) {
  if (IsNumber(os.platform, WindowsNt) && os.major <= 4 && !os.productType)
    throw ComponentError("The product type of Windows NT can't be read.");
}

}  // namespace

const SystemInfo& ComputerInfo::Info() {
  if (!info_) {
    const SystemInfo info = SystemInfo::Get();
    Check(info);
    info_ = info;
  }
  return *info_;
}

void OsInfo::Check(const SystemInfo& info) const { CheckSystem(info.os); }

int OsInfo::BuildNumber() {
  const auto& os = Info().os;
  if (IsNumber(os.platform, Win32s)) return 0;
  return IsWin95() ? os.build & 0xFFFF : os.build;  // the version stands above it
}

int OsInfo::IsWin95() { return IsNumber(Info().os.platform, Windows95); }

QString OsInfo::Platform() {
  const auto& os = Info().os;
  if (const auto* name = std::get_if<QString>(&os.platform)) return *name;
  switch (std::get<int>(os.platform)) {
    case Win32s:
      return "Win32s";
    case Windows95:
      if (os.major < 4 || (os.major == 4 && os.minor == 0)) return "Windows 95";
      return os.minor < 90 ? "Windows 98" : "Windows ME";
    case WindowsNt:
      if (os.major == 5) return os.minor == 0 ? "Windows 2000" : "Windows XP";
      if (os.major > 5) return {};
      if (os.productType->compare("WinNT", Qt::CaseInsensitive) == 0) return "Windows NT-Windows NT Workstation";
      if (os.productType->compare("ServerNT", Qt::CaseInsensitive) == 0) return "Windows NT-Windows NT Server";
      return "Windows NT-Windows NT server - Domain Controller";
  }
  return {};
}

QString OsInfo::MinorVersion() {
  const auto& os = Info().os;
  if (std::holds_alternative<QString>(os.platform)) return os.release;
  if (!IsNumber(os.platform, WindowsNt)) return {};
  if (os.major == 5) return os.minor == 0 ? "5.0" : "5.1";
  return os.major == 3 ? "3.51" : os.major == 4 ? "4.0" : "";
}

QString OsInfo::Suites() {
  const auto& os = Info().os;
  if (!IsNumber(os.platform, WindowsNt)) return {};
  QString suites = os.suites & 0x80 ? "Data Center" : "";
  for (const auto& [bit, name] : Suites2000)
    if (os.suites & bit) suites += QString(";") + name;
  return suites;
}

void OsInfo::GetOSInformation(int& buildNumber, QString& platform, QString& suites, QString& minorVersion,
                              QString& servicePack) {
  buildNumber = BuildNumber();
  platform = Platform();
  suites = Suites();
  minorVersion = MinorVersion();
  servicePack = ServicePack();
}

void CpuInfo::Check(const SystemInfo& info) const { CheckSystem(info.os); }

QString CpuInfo::ProcessorType() { return NameOf(Info().processor.type, ProcessorTypes, "Unknown"); }

QString CpuInfo::Architecture() { return NameOf(Info().processor.architecture, Architectures); }

QString CpuInfo::CPULevel() {
  const auto& cpu = Info().processor;
  if (const auto* name = std::get_if<QString>(&cpu.level)) return *name;
  if (IsNumber(cpu.architecture, Intel))
    return NameOf(cpu.level, IntelLevels) + (IsNumber(cpu.level, 5) && cpu.hasMmx ? " MMX" : "");
  if (IsNumber(cpu.architecture, Mips)) return NameOf(cpu.level, MipsLevels, "Unknown");
  if (IsNumber(cpu.architecture, Alpha)) return "Alpha" + QString::number(std::get<int>(cpu.level));
  if (IsNumber(cpu.architecture, PowerPc)) return NameOf(cpu.level, PowerPcLevels);
  return {};
}

QString CpuInfo::CPURevision() {
  const auto& cpu = Info().processor;
  const bool isOld = IsNumber(cpu.level, 3) || IsNumber(cpu.level, 4);
  const bool isTold = std::holds_alternative<QString>(cpu.level) ||
                      (IsNumber(cpu.architecture, Intel) && (isOld || IsNumber(cpu.level, 5)));
  if (!isTold || IsNumber(Info().os.platform, Windows95)) return "Unknown";
  return QString(isOld ? "%1A%2" : "Model %1, Stepping %2").arg(cpu.model).arg(cpu.stepping);
}

void CpuInfo::GetCPUInformation(QString& vendor, QString& type, QString& architecture, QString& level,
                                QString& revision, int& numberOfProcessors, int& speed, int& pageSize, quint64& mask) {
  vendor = Vendor();
  type = ProcessorType();
  architecture = Architecture();
  level = CPULevel();
  revision = CPURevision();
  numberOfProcessors = NumberOfProcessors();
  speed = CPUSpeed();
  pageSize = PageSize();
  mask = ActiveProcessorMask();
}

void HDiskInfo::Check(const SystemInfo& info) const {
  if (std::ranges::find(info.drives, SystemInfo::Fixed, &SystemInfo::Drive::type) == info.drives.end())
    throw ComponentError("There is no fixed disk.");
}

HDiskInfo::Partitions HDiskInfo::Read() {
  Partitions all;
  for (const SystemInfo::Drive& drive : Info().drives) {
    if (drive.type != SystemInfo::Fixed) continue;
    const SystemInfo::Partition partition = drive.partition.value_or(SystemInfo::Partition{.type = QString()});
    all.letters.append(drive.partition ? drive.letter : QString());
    all.bootable.append(partition.isBootable);
    all.types.append(NameOf(partition.type, PartitionTypes));
    all.numbers.append(partition.number);
    all.lengths.append(double(partition.length));
    all.hiddenSectors.append(partition.sectorsBefore);
  }
  return all;
}

void HDiskInfo::GetHDiskInformation(int& numberOfPartitions, QVariantList& letters, QVariantList& bootable,
                                    QVariantList& types, QVariantList& numbers, QVariantList& lengths,
                                    QVariantList& hiddenSectors) {
  const Partitions all = Read();
  numberOfPartitions = int(all.letters.size());
  letters = all.letters;
  bootable = all.bootable;
  types = all.types;
  numbers = all.numbers;
  lengths = all.lengths;
  hiddenSectors = all.hiddenSectors;
}

QString LocaleInfo::CalendarType() { return NameOf(Locale().calendar, Calendars, "Unknown"); }

QString LocaleInfo::TimeFormatSpecifier() { return Locale().is24Hours ? "24-hour format" : "AM / PM 12-hour format"; }

void MemoryInfo::GetMemoryInformation(quint64& installed, quint64& available, quint64& virtualMemory, int& load) {
  installed = RAMInstalled();
  available = MemoryAvailable();
  virtualMemory = VirtualMemory();
  load = MemoryLoad();
}

QString MiscInfo::SerialKeys() {
  const auto& keys = Info().serialKeys;
  if (keys.isAvailable) return "Feature is available.";
  if (keys.hasIndicator) return "Indicator displayed when feature is on.";
  return keys.isOn ? "Feature is ON and active on port " + keys.port : "N/A";
}

void MouseInfo::Check(const SystemInfo& info) const {
  if (!info.mouse) throw ComponentError("There is no mouse.");
}

void MouseInfo::GetMouseInformation(bool& isInstalled, bool& areButtonsSwapped, int& speed) {
  isInstalled = IsInstalled();
  areButtonsSwapped = AreButtonsSwapped();
  speed = Speed();
}

void StorageInfo::Check(const SystemInfo& info) const {
  if (info.drives.empty()) throw ComponentError("There is no drive.");
}

void StorageInfo::GetStorageMediaInformation(int& numberOfDrives, QVariantList& ready, QVariantList& letters,
                                             QVariantList& labels, QVariantList& longNames, QVariantList& fileSystems,
                                             QVariantList& mediaTypes, QVariantList& sizes, QVariantList& freeForUser,
                                             QVariantList& free) {
  numberOfDrives = NumberOfDrives();
  for (auto* column : {&ready, &letters, &labels, &longNames, &fileSystems, &mediaTypes, &sizes, &freeForUser, &free})
    column->clear();
  for (const SystemInfo::Drive& drive : Info().drives) {
    ready.append(drive.isReady);
    letters.append(drive.letter);
    mediaTypes.append(NameOf(drive.type, MediaTypes));
    const SystemInfo::Drive medium = drive.isReady ? drive : SystemInfo::Drive();
    labels.append(medium.label);
    longNames.append(medium.longestName == 255);
    fileSystems.append(medium.fileSystem);
    sizes.append(double(medium.size));
    freeForUser.append(double(medium.freeForUser));
    free.append(double(medium.free));
  }
}
