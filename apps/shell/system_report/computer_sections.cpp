#include "apps/shell/system_report/computer_sections.h"

#include <functional>
#include <span>

#include "platform/component.h"
#include "platform/settings_store.h"
#include "platform/system_info.h"

namespace {

enum Form { Plain, KnownOnly, YesNo, Size };

// A line of the report and the member, or the place among the lists, that fills it.
struct Field {
  const char* label;
  const char* member;
  Form form = Plain;
};
struct Column {
  const char* label;
  int list;
  Form form = Plain;
};

struct Section {
  const char *title, *object;
  std::vector<Field> fields;
};
const Section BeforeDisks[] = {
    {"CPU Information",
     "Ferrick.CpuInfo",
     {{"Vendor", "Vendor"},
      {"CPU Speed", "CPUSpeed", KnownOnly},
      {"Number of Processors", "NumberOfProcessors"},
      {"Processor Architecture", "Architecture"},
      {"Processor Type", "ProcessorType"},
      {"Processor Level", "CPULevel"},
      {"Processor Revision", "CPURevision"},
      {"Active Processor Mask", "ActiveProcessorMask"},
      {"Page Size (bytes)", "PageSize"}}},
    {"Memory Information",
     "Ferrick.MemoryInfo",
     {{"Memory Load", "MemoryLoad"},
      {"RAM Installed", "RAMInstalled", Size},
      {"Memory Available", "MemoryAvailable", Size},
      {"Total Virtual Memory", "VirtualMemory", Size}}},
};
const Section BehindDisks[] = {
    {"Mouse Information",
     "Ferrick.MouseInfo",
     {{"Mouse Installed", "IsInstalled", YesNo},
      {"Buttons Swapped", "AreButtonsSwapped", YesNo},
      {"Mouse Speed", "Speed"}}},
    {"Locale Information",
     "Ferrick.LocaleInfo",
     {{"Code Page", "CodePage"},
      {"OEM Code Page", "OEMCodePage"},
      {"Country", "Country"},
      {"Language", "Language"},
      {"Currency", "Currency"},
      {"Country Code", "CountryCode"},
      {"Calendar Type", "CalendarType"},
      {"Date Format", "DateFormat"},
      {"Time Format", "TimeFormat"},
      {"Time Format Specifier", "TimeFormatSpecifier"}}},
};

// The places of the lists are those of the members' arguments; the first argument is the number of disks.
constexpr Column HardDisk[] = {{"Drive Letter", 1},   {"Partition Number", 4},     {"Bootable", 2, YesNo},
                               {"Partition Type", 3}, {"Partition Size", 5, Size}, {"Number of Hidden Sectors", 6}};
constexpr Column Storage[] = {{"Drive Letter", 2},
                              {"Ready/Online", 1, YesNo},
                              {"Label", 3, KnownOnly},
                              {"File System Type", 5, KnownOnly},
                              {"Supports Long Names", 4, YesNo},
                              {"Media Type", 6, KnownOnly},
                              {"Total Space Available", 7, Size},
                              {"User Free Space Available", 8, Size},
                              {"Total Free Space Available", 9, Size}};

void WriteValue(SectionWriter& writer, const char* label, const QVariant& value, Form form) {
  const auto text = value.toString();
  if (form == Size)
    writer.Size(label, value.toULongLong());
  else if (form == YesNo)
    writer.Value(label, value.toInt() ? "Yes" : "No");
  else
    writer.Value(label, form == KnownOnly && (text.isEmpty() || text == "0") ? "N/A" : text);
}

void Attempt(const std::function<void()>& write) {
  try {
    write();
  } catch (const ComponentError&) {
    // The section ends here, as its reader sees.
  }
}

void WriteSections(SectionWriter& writer, std::span<const Section> sections) {
  for (const auto& section : sections)
    Attempt([&] {
      const auto object = CreateComponent(section.object);
      writer.Heading(section.title);
      for (const auto& [label, member, form] : section.fields) WriteValue(writer, label, Call(*object, member), form);
      writer.Close();
    });
}

QVariantList CallForLists(const char* object, const char* member, int lists) {
  QVariantList arguments{0};
  for (int i = 0; i < lists; ++i) arguments << QVariant(QVariantList());
  CallComponent(*CreateComponent(object), member, arguments);
  return arguments;
}

void WriteDisk(SectionWriter& writer, const QVariantList& lists, int disk, std::span<const Column> columns) {
  for (const auto& [label, list, form] : columns) WriteValue(writer, label, lists[list].toList().value(disk), form);
}

void WriteHardDiskSection(SectionWriter& writer) {
  const auto lists = CallForLists("Ferrick.HDiskInfo", "GetHDiskInformation", 6);
  writer.Heading("Hard Disk Information");
  for (int disk = 0; disk < lists[0].toInt(); ++disk) {
    WriteDisk(writer, lists, disk, HardDisk);
    writer.Close();
  }
}

void WriteStorageSection(SectionWriter& writer) {
  const auto lists = CallForLists("Ferrick.StorageInfo", "GetStorageMediaInformation", 9);
  writer.Line();
  writer.Line("Storage Information");
  writer.Rule();
  for (int disk = 0; disk < lists[0].toInt(); ++disk) {
    writer.Close(2);
    WriteDisk(writer, lists, disk, Storage);
  }
  writer.Close();
}

void WriteMisc(SectionWriter& writer) {
  const auto info = CreateComponent("Ferrick.MiscInfo");
  const auto minutes = [&](const char* member) { return Call(*info, member).toString() + " Minutes"; };
  writer.Heading("Miscellaneous Information");
  writer.Value("Computer Name", Call(*info, "SystemName").toString());
  writer.Value("User Name", Call(*info, "SystemUserName").toString());
  writer.Value("Serial Keys", Call(*info, "SerialKeys").toString());
  const bool savesPower = Call(*info, "LowPowerActivated").toInt(), savesScreen = Call(*info, "ScreenSave").toInt();
  // On this system the desktops keep both to themselves.
  const bool isTold = std::holds_alternative<int>(SystemInfo::Get().os.platform);
  writer.Value("Low Power Active", savesPower ? "Yes" : isTold ? "No" : "N/A");
  if (savesPower) writer.Value("Low Power Timeout", minutes("LowPowerTimeout"));
  writer.Value("Screen Saver", savesScreen ? "Enabled" : isTold ? "Disabled" : "N/A");
  if (savesScreen) writer.Value("Screen Saver Timeout", minutes("ScreenSaveTimeout"));
  // Its synchronisation takes the serial port that an adapter may need.
  const auto palm = SettingsStore::SubKeys(Hive::CurrentUser, "Software\\U.S. Robotics");
  writer.Value("Palm Software Installed", palm.contains("Pilot Desktop", Qt::CaseInsensitive) ? "Yes" : "No");
  const bool synchronises = !SystemInfo::Get().processes.filter("Hotsync", Qt::CaseInsensitive).isEmpty();
  writer.Value("Hotsync Running", synchronises ? "Yes" : "No");
}

}  // namespace

void WriteHardwareSections(SectionWriter& writer) {
  WriteSections(writer, BeforeDisks);
  Attempt([&] { WriteHardDiskSection(writer); });
  Attempt([&] { WriteStorageSection(writer); });
  WriteSections(writer, BehindDisks);
}

void WriteRunningProcessesSection(SectionWriter& writer) {
  writer.Heading("Running Processes");
  for (const auto& process : SystemInfo::Get().processes) writer.Line(process);
  writer.Close(3);
}

void WriteMiscSection(SectionWriter& writer) {
  Attempt([&] { WriteMisc(writer); });
}
