#include "com/suite_report/suite_report.h"

#include <QStringList>
#include <vector>

#include "libs/rp1210/driver_config.h"
#include "platform/component.h"
#include "platform/file_version.h"
#include "platform/ini_file.h"
#include "platform/library.h"
#include "platform/programs.h"
#include "platform/root.h"

COMPONENT_CLASS(SuiteReport, "Brevilt.Report");

namespace {

constexpr const char* VendorKeys[] = {"Name",  "Address1",      "Address2",    "City",
                                      "State", "Country",       "Postal",      "Telephone",
                                      "Fax",   "MessageString", "ErrorString", "TimestampWeight"};

// Some are found by their registration, which names their file.
constexpr const char* SuitePrograms[] = {"Brannock.exe", "Grenlow.dll",  "ZID.eve",     "Plovex.exe",
                                         "ZORL.exe",     "JEXU.exe",     "Vandrel.exe", "Vandrelib.dll",
                                         "Tellsby.exe",  "Ferrick.dll",  "Brevilt.dll", "Daskin.exe",
                                         "Pikran.exe",   "Pembrook.dll", "Quorvant.dll"};
constexpr const char* SuiteLibraries[] = {"Pontrel.dll",  "DXDBGrid.dll", "IVMulti.ocx", "Skarn32.dll",
                                          "Resize32.ocx", "ZuRava.ver",   "Wct32DX.dll", "Wrt32DX.dll"};

const QString Rule = QString(57, '-') + "\r\n";

QString ReadValue(const QString& driver, const QString& section, const char* key) {
  return IniFile::ReadText(driver + ".INI", section, key, "N/A");
}

// What is no number counts as 0.
int Number(const QString& text) { return atoi(text.toLatin1().constData()); }

std::vector<int> ReadNumbers(const QString& driver, const QString& section, const char* key) {
  std::vector<int> numbers;
  for (const QString& number : ReadValue(driver, section, key).split(',', Qt::SkipEmptyParts))
    numbers.push_back(Number(number));
  return numbers;
}

QString Column(const QString& text, int width) { return text.leftJustified(width, ' ', true); }

QString DescribeVendor(const QString& driver) {
  QString text = "\r\n\r\n Vendor Information for INI file name " + driver + "\r\n" + Rule;
  QStringList lines;
  for (const char* key : VendorKeys)
    lines += '\t' + Column(key, 15) + "= " + ReadValue(driver, "VendorInformation", key);
  return text + lines.join("\r\n") + "\r\n";
}

std::optional<FileVersion> VersionOf(const QString& file) {
  return file.isEmpty() ? std::nullopt : ReadFileVersion(file);
}

QString DescribeLibrary(const QString& name) {
  const auto version = VersionOf(Library::Locate(name));
  if (!version) return "\r\n";
  const std::pair<const char*, QString> values[] = {{"CompanyName", {}},
                                                    {"ProductName", {}},
                                                    {"ProductVersion", {}},
                                                    {"LegalCopyright", {}},
                                                    {"FileDescription", version->product},
                                                    {"FileVersion", version->version},
                                                    {"OriginalFilename", version->name},
                                                    {"SpecialBuild", {}},
                                                    {"InternalName", version->name},
                                                    {"PrivateBuild", {}},
                                                    {"LegalTrademarks", {}},
                                                    {"Comments", {}}};
  QString text = "\r\n\tDetailed DLL Information for [" + name + "]:\r\n\t" + Rule;
  for (const auto& [key, value] : values) text += '\t' + Column(key, 20) + "  " + value + "\r\n";
  return text + "\r\n";
}

// Each device with the protocols that list it.
QString DescribeDevices(const QString& driver) {
  struct Protocol {
    QString name;
    std::vector<int> devices;
  };
  std::vector<Protocol> protocols;
  for (const int number : ReadNumbers(driver, "VendorInformation", "Protocols")) {
    const QString section = "ProtocolInformation" + QString::number(number);
    protocols.push_back({ReadValue(driver, section, "ProtocolString"), ReadNumbers(driver, section, "Devices")});
  }
  QString text = "\t\r\n\tDev Description                          Protocols       \r\n\t" + Rule;
  for (const int number : ReadNumbers(driver, "VendorInformation", "Devices")) {
    const QString section = "DeviceInformation" + QString::number(number);
    const QString id = ReadValue(driver, section, "DeviceID");
    text += '\t' + id.rightJustified(3, ' ', true) + "  " +
            Column(ReadValue(driver, section, "DeviceDescription"), 35) + ' ';
    for (const Protocol& protocol : protocols)
      if (std::ranges::find(protocol.devices, Number(id)) != protocol.devices.end()) text += protocol.name + ' ';
    text += "\r\n";
  }
  return text;
}

// The line of the first file that tells its version.
QString VersionLine(const QString& name, const QStringList& files) {
  for (const QString& file : files)
    if (const auto version = VersionOf(file)) return name.leftJustified(25) + version->version + "\r\n";
  return {};
}

}  // namespace

QString SuiteReport::GetAllRp1210Info() {
  QString text = "\r\n\r\nTESMARK INFORMATION SECTION:\r\n";
  for (const QString& driver : InstalledDrivers())
    text += DescribeVendor(driver) + DescribeLibrary(driver + ".dll") + DescribeDevices(driver);
  return text + "\t\r\n";
}

QString SuiteReport::GetHDAppVersionInfo() {
  QString text = "\r\n Tesmark Installation Version Information \r\n" + Rule;
  for (const char* name : SuitePrograms)
    text += VersionLine(name, {Programs::RegisteredFile(name), Library::Locate(name)});
  for (const char* name : SuiteLibraries)
    text += VersionLine(
        name, {SuiteRoot::WindowsFolder() + '/' + name, SuiteRoot::SystemFolder() + '/' + name, Library::Locate(name)});
  return text + "\r\n";
}
