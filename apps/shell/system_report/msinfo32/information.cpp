#include "apps/shell/system_report/msinfo32/information.h"

#include <QLocale>
#include <vector>

#include "platform/root.h"

namespace {

using Lines = std::vector<QStringList>;

QString Category(const QString& name, const QStringList& heading, const Lines& lines) {
  QString text = "[" + name + "]\r\n\r\n" + heading.join('\t') + "\r\n";
  for (const auto& line : lines)
    if (!line.last().isEmpty()) text += line.join('\t') + "\r\n";  // what the system doesn't tell is left out
  return text + "\r\n";
}

QString Text(const SystemCode& code) {
  const auto* text = std::get_if<QString>(&code);
  return text ? *text : QString::number(std::get<int>(code));
}

QString Size(quint64 bytes) {
  return QLocale::c().formattedDataSize(qint64(bytes), 2, QLocale::DataSizeTraditionalFormat);
}

const SystemInfo::Drive* BootDrive(const SystemInfo& info) {
  for (const auto& drive : info.drives)
    if (drive.letter == "/" || drive.letter.startsWith('C')) return &drive;
  return nullptr;
}

QString Summary(const SystemInfo& info) {
  const auto& processor = info.processor;
  const auto* boot = BootDrive(info);
  return Category("System Summary", {"Item", "Value"},
                  {{"OS Name", Text(info.os.platform)},
                   {"Version", info.os.release},
                   {"OS Manufacturer", info.os.maker},
                   {"System Name", info.computerName},
                   {"System Manufacturer", info.computerMaker},
                   {"System Model", info.computerModel},
                   {"System Type", Text(processor.architecture)},
                   {"Processor", QString("%1 %2, %3 MHz, %4 processors")
                                     .arg(processor.vendor.value_or(""), Text(processor.type))
                                     .arg(processor.megahertz)
                                     .arg(processor.count)
                                     .trimmed()},
                   {"BIOS Version", info.firmware},
                   {"Windows Directory", SuiteRoot::WindowsFolder()},
                   {"System Directory", SuiteRoot::SystemFolder()},
                   {"Boot Device", boot ? boot->device : QString()},
                   {"Locale", info.locale.name},
                   {"User Name", info.userName},
                   {"Time Zone", info.locale.timeZone},
                   {"Total Physical Memory", Size(info.memory.installed)},
                   {"Available Physical Memory", Size(info.memory.available)},
                   {"Total Virtual Memory", Size(info.memory.installed + info.memory.swap)},
                   {"Available Virtual Memory", Size(info.memory.available + info.memory.swapFree)},
                   {"Page File Space", Size(info.memory.swap)}});
}

QString Drives(const SystemInfo& info) {
  constexpr const char* Descriptions[] = {"Unknown",       "No Root Directory", "Removable Disk", "Local Fixed Disk",
                                          "Network Drive", "CD-ROM Disc",       "RAM Disk"};
  Lines lines;
  for (const auto& drive : info.drives) {
    lines.push_back({"Drive", drive.letter});
    lines.push_back({"Description", Descriptions[drive.type]});
    lines.push_back({"Provider Name", drive.type == SystemInfo::Network ? drive.device : QString()});
    if (!drive.isReady) continue;
    lines.push_back({"File System", drive.fileSystem});
    lines.push_back({"Size", Size(drive.size)});
    lines.push_back({"Free Space", Size(drive.free)});
    lines.push_back({"Volume Name", drive.label});
  }
  return Category("Drives", {"Item", "Value"}, lines);
}

QString Components(const SystemInfo& info) {
  QString text;
  for (const char* category : {"Display", "Pointing Device", "Infrared", "Modem", "Serial", "Parallel"}) {
    Lines lines;
    for (const auto& device : info.devices)
      if (device.category == category) lines.insert(lines.end(), {{"Name", device.name}, {"Driver", device.driver}});
    text += Category(category, {"Item", "Value"}, lines);
  }
  return text +
         Category("Problem Devices", {"Device", "Error Code"}, {{"Not known: this system does not report them."}}) +
         Drives(info);
}

QString Resources(const SystemInfo& info) {
  QString text;
  for (const char* category : {"I/O", "IRQs", "Memory"}) {
    Lines lines;
    for (const auto& resource : info.resources)
      if (resource.category == category) lines.push_back({resource.range, resource.user});
    text += Category(category, {"Resource", "Device"}, lines);
  }
  return text;
}

}  // namespace

QString DescribeSystem(const SystemInfo& info, const QString& categories) {
  if (categories == "systemsummary") return Summary(info);
  if (categories == "components") return Components(info);
  if (categories == "resources") return Resources(info);
  return {};
}
