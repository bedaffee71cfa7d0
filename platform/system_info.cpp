#include "platform/system_info.h"

#include <langinfo.h>
#include <locale.h>
#include <pwd.h>
#include <unistd.h>

#include <QDir>
#include <QFile>
#include <QFileInfo>
#include <QLocale>
#include <QRegularExpression>
#include <QSet>
#include <QStorageInfo>
#include <QTimeZone>
#include <algorithm>
#include <memory>

namespace {

std::optional<SystemInfo> replacement;

// The files of /proc and /sys tell no size, so they are read to their end.
QString ReadText(const QString& path) {
  QFile file(path);
  return file.open(QIODevice::ReadOnly) ? QString::fromUtf8(file.readAll()).trimmed() : QString();
}

QStringList ReadLines(const QString& path) { return ReadText(path).split('\n', Qt::SkipEmptyParts); }

// "NAME=value" and "name : value"; of several lines with one name the first counts.
using Values = QMap<QString, QString>;
Values ReadValues(const QString& path, char separator) {
  Values values;
  for (const QString& line : ReadLines(path)) {
    const QString name = line.section(separator, 0, 0).trimmed();
    QString value = line.section(separator, 1).trimmed();
    if (value.size() > 1 && value.startsWith('"') && value.endsWith('"')) value = value.mid(1, value.size() - 2);
    if (!values.contains(name)) values[name] = value;
  }
  return values;
}

QStringList Entries(const QString& folder, const QString& names = "*") {
  return QDir(folder).entryList({names}, QDir::AllEntries | QDir::NoDotAndDotDot | QDir::System, QDir::Name);
}

QString LinkedName(const QString& link) { return QFileInfo(QFileInfo(link).canonicalFilePath()).fileName(); }

SystemInfo::OperatingSystem ReadOperatingSystem(const QString& root) {
  const Values release = ReadValues(root + "/etc/os-release", '=');
  SystemInfo::OperatingSystem os;
  os.platform = release.value("PRETTY_NAME", "Linux");
  os.maker = release.value("VENDOR_NAME", release.value("HOME_URL"));
  os.release = ReadText(root + "/proc/sys/kernel/osrelease");
  os.major = os.release.section('.', 0, 0).toInt();
  os.minor = os.release.section('.', 1, 1).toInt();
  static const QRegularExpression BuildNumber("#(\\d+)");
  os.build = BuildNumber.match(ReadText(root + "/proc/sys/kernel/version")).captured(1).toInt();
  return os;
}

// "0-3,6" are the numbers of running processors.
std::vector<int> ReadNumbers(const QString& ranges) {
  std::vector<int> numbers;
  for (const QString& range : ranges.split(',', Qt::SkipEmptyParts))
    for (int number = range.section('-', 0, 0).toInt(); number <= range.section('-', -1).toInt(); ++number)
      numbers.push_back(number);
  return numbers;
}

SystemInfo::Processor ReadProcessor(const QString& root) {
  const Values cpu = ReadValues(root + "/proc/cpuinfo", ':');
  const QString folder = root + "/sys/devices/system/cpu/";
  SystemInfo::Processor processor;
  if (cpu.contains("vendor_id")) processor.vendor = cpu["vendor_id"];
  processor.type = cpu.value("model name", "Unknown");
  processor.architecture = QSysInfo::currentCpuArchitecture();
  processor.level = "Family " + cpu.value("cpu family", cpu.value("CPU architecture"));
  processor.model = cpu.value("model", cpu.value("CPU part")).toInt(nullptr, 0);
  processor.stepping = cpu.value("stepping", cpu.value("CPU revision")).toInt();
  // What it runs at now depends on its load.
  const int mostKilohertz = ReadText(folder + "cpu0/cpufreq/cpuinfo_max_freq").toInt();
  processor.megahertz = mostKilohertz ? mostKilohertz / 1000 : int(cpu.value("cpu MHz").toDouble() + 0.5);
  for (const int number : ReadNumbers(ReadText(folder + "online"))) {
    ++processor.count;
    if (number < 64) processor.activeMask |= quint64(1) << number;
  }
  processor.pageSize = int(sysconf(_SC_PAGESIZE));
  processor.hasMmx = cpu.value("flags").split(' ').contains("mmx");
  return processor;
}

SystemInfo::Memory ReadMemory(const QString& root) {
  const Values values = ReadValues(root + "/proc/meminfo", ':');
  const auto bytes = [&](const char* name) { return values.value(name).section(' ', 0, 0).toULongLong() * 1024; };
  SystemInfo::Memory memory{.installed = bytes("MemTotal"),
                            .available = bytes("MemAvailable"),
                            .swap = bytes("SwapTotal"),
                            .swapFree = bytes("SwapFree")};
  if (memory.installed > 0) memory.load = int((memory.installed - memory.available) * 100 / memory.installed);
  // Programs have the lower half of it.
  const QString bits =
      ReadValues(root + "/proc/cpuinfo", ':').value("address sizes").section(", ", 1).section(' ', 0, 0);
  if (bits.toInt() > 1) memory.addressSpace = quint64(1) << (bits.toInt() - 1);
  return memory;
}

// Sectors have 512 bytes here, whatever the disk uses.
SystemInfo::Partition ReadPartition(const QString& root, const QString& folder, const QString& fileSystem) {
  const QString EfiSystem = "c12a7328-f81f-11d2-ba4b-00a0c93ec93b", Active = "0x80";
  const Values known = ReadValues(root + "/run/udev/data/b" + ReadText(folder + "/dev"), '=');
  SystemInfo::Partition partition;
  partition.number = ReadText(folder + "/partition").toInt();
  partition.type = fileSystem;
  partition.isBootable =
      known.value("E:ID_PART_ENTRY_FLAGS") == Active || known.value("E:ID_PART_ENTRY_TYPE") == EfiSystem;
  partition.length = ReadText(folder + "/size").toULongLong() * 512;
  partition.sectorsBefore = ReadText(folder + "/start").toULongLong();
  return partition;
}

// What is mounted of disks and network servers, each once, and the root, which may lie on something else.
std::vector<SystemInfo::Drive> ReadDrives(const QString& root) {
  std::vector<SystemInfo::Drive> drives;
  QSet<QByteArray> seen;
  for (const QStorageInfo& volume : QStorageInfo::mountedVolumes()) {
    const QByteArray source = volume.device();
    const bool isNetwork = source.startsWith("//") || source.contains(":/");
    const bool isDisk = source.startsWith("/dev/") && volume.fileSystemType() != "squashfs";
    if ((!isNetwork && !isDisk && !volume.isRoot()) || seen.contains(source)) continue;
    seen.insert(source);
    SystemInfo::Drive drive{.letter = volume.rootPath(),
                            .type = isNetwork ? SystemInfo::Network : SystemInfo::Fixed,
                            .isReady = volume.isReady(),
                            .label = volume.name(),
                            .fileSystem = volume.fileSystemType(),
                            .device = source,
                            .longestName = int(pathconf(volume.rootPath().toLocal8Bit(), _PC_NAME_MAX)),
                            .size = quint64(std::max<qint64>(volume.bytesTotal(), 0)),
                            .freeForUser = quint64(std::max<qint64>(volume.bytesAvailable(), 0)),
                            .free = quint64(std::max<qint64>(volume.bytesFree(), 0)),
                            .partition = {}};
    if (isDisk) {
      const QString name = LinkedName(source);
      const QString folder = QFileInfo(root + "/sys/class/block/" + name).canonicalFilePath();
      const QString disk = QFileInfo::exists(folder + "/partition") ? QFileInfo(folder).path() : folder;
      if (name.startsWith("sr"))
        drive.type = SystemInfo::CdRom;
      else if (ReadText(disk + "/removable") == "1")
        drive.type = SystemInfo::Removable;
      else if (!folder.isEmpty())
        drive.partition = ReadPartition(root, folder, drive.fileSystem);
    }
    drives.push_back(drive);
  }
  return drives;
}

SystemInfo::Locale ReadLocale() {
  const QLocale system = QLocale::system();
  const std::unique_ptr<std::remove_pointer_t<locale_t>, decltype(&freelocale)> locale(
      newlocale(LC_ALL_MASK, "", nullptr), &freelocale);
  const auto tell = [&](nl_item item) { return locale ? QString(nl_langinfo_l(item, locale.get())) : QString(); };
  const QString timeFormat = system.timeFormat(QLocale::LongFormat), codeSet = tell(CODESET);
  const int codePage = codeSet == "UTF-8"         ? 65001
                       : codeSet == "ISO-8859-1"  ? 28591
                       : codeSet == "ISO-8859-15" ? 28605
                                                  : 0;
  return {.name = system.name(),
          .language = QLocale::languageToString(system.language()),
          .country = QLocale::territoryToString(system.territory()),
          .currency = system.currencySymbol(),
          .dateFormat = system.dateFormat(QLocale::LongFormat),
          .timeFormat = timeFormat,
          .timeZone = QString::fromUtf8(QTimeZone::systemTimeZoneId()),
          .codePage = codePage,
          .oemCodePage = codePage,
          .countryCode = tell(_NL_TELEPHONE_INT_PREFIX).toInt(),
          .is24Hours = !timeFormat.contains("AP", Qt::CaseInsensitive)};
}

// A device's own name if its bus knows one, else its address there.
QString DeviceName(const QString& folder) {
  for (const char* place : {"/product", "/../product", "/../../product"})
    if (const QString name = ReadText(folder + place); !name.isEmpty()) return name;
  return LinkedName(folder);
}

std::vector<SystemInfo::Device> ReadDevices(const QString& root) {
  std::vector<SystemInfo::Device> devices;
  const auto addClass = [&](const char* category, const char* folder, const char* names) {
    for (const QString& entry : Entries(root + folder, names)) {
      const QString device = root + folder + '/' + entry + "/device", driver = LinkedName(device + "/driver");
      if (driver.isEmpty() || ReadText(root + folder + '/' + entry + "/type") == "0")
        continue;  // a port without a chip
      devices.push_back({category, entry + ": " + DeviceName(QFileInfo(device).canonicalFilePath()), driver});
    }
  };
  addClass("Display", "/sys/class/drm", "card?");
  for (const QString& block : ReadText(root + "/proc/bus/input/devices").split("\n\n")) {
    static const QRegularExpression Name("N: Name=\"(.*)\""), Pointer("Handlers=.*mouse\\d");
    if (Pointer.match(block).hasMatch()) devices.push_back({"Pointing Device", Name.match(block).captured(1), "input"});
  }
  addClass("Serial", "/sys/class/tty", "tty*");
  addClass("Parallel", "/sys/class/printer", "*");
  return devices;
}

std::vector<SystemInfo::Resource> ReadResources(const QString& root) {
  std::vector<SystemInfo::Resource> resources;
  const auto addRanges = [&](const char* category, const char* file) {
    for (const QString& line : ReadLines(root + file)) {
      const QString range = line.section(" : ", 0, 0).trimmed();
      static const QRegularExpression Hidden("^0+-0+$");  // from users without the right to see it
      if (!Hidden.match(range).hasMatch()) resources.push_back({category, range, line.section(" : ", 1)});
    }
  };
  addRanges("I/O", "/proc/ioports");
  for (const QString& line : ReadLines(root + "/proc/interrupts")) {
    static const QRegularExpression Interrupt("^\\s*(\\d+):[\\s\\d]*(.*)$");
    const auto match = Interrupt.match(line);
    if (match.hasMatch()) resources.push_back({"IRQs", match.captured(1), match.captured(2).simplified()});
  }
  addRanges("Memory", "/proc/iomem");
  return resources;
}

QStringList ReadProcesses(const QString& root) {
  QStringList processes;
  for (const QString& id : Entries(root + "/proc", "[0-9]*")) {
    const QString folder = root + "/proc/" + id;
    if (ReadText(folder + "/cmdline").isEmpty()) continue;  // a thread of the kernel
    const QString file = QFile::symLinkTarget(folder + "/exe");
    processes += file.isEmpty() ? ReadText(folder + "/comm") : file;  // another user's tells only its short name
  }
  return processes;
}

QString UserName() {
  const passwd* user = getpwuid(getuid());
  return user ? QString::fromLocal8Bit(user->pw_name) : qEnvironmentVariable("USER");
}

}  // namespace

SystemInfo SystemInfo::Get() { return replacement ? *replacement : ReadFrom({}); }

void SystemInfo::Replace(const SystemInfo& info) { replacement = info; }

SystemInfo SystemInfo::ReadFrom(const QString& root) {
  SystemInfo info;
  info.os = ReadOperatingSystem(root);
  info.processor = ReadProcessor(root);
  info.memory = ReadMemory(root);
  info.drives = ReadDrives(root);
  info.locale = ReadLocale();
  info.devices = ReadDevices(root);
  info.resources = ReadResources(root);
  info.processes = ReadProcesses(root);
  if (std::ranges::any_of(info.devices, [](const Device& device) { return device.category == "Pointing Device"; }))
    info.mouse = Mouse();
  info.computerName = ReadText(root + "/proc/sys/kernel/hostname");
  info.userName = UserName();
  info.defaultLanguage = info.locale.language + " (" + info.locale.country + ")";
  const QString board = root + "/sys/class/dmi/id/";
  info.computerMaker = ReadText(board + "sys_vendor");
  info.computerModel = ReadText(board + "product_name");
  info.firmware = (ReadText(board + "bios_vendor") + ' ' + ReadText(board + "bios_version")).trimmed();
  return info;
}
