#include "libs/rp1210/driver_config.h"

#include <QFileInfo>

#include "platform/ini_file.h"
#include "platform/root.h"

namespace {

QString FileOf(const QString& driver) { return driver + ".INI"; }

QStringList Numbers(const QString& file, const QString& section, const QString& key) {
  QStringList numbers;
  for (const QString& number : IniFile::ReadText(file, section, key).split(',', Qt::SkipEmptyParts))
    if (!number.trimmed().isEmpty()) numbers << number.trimmed();
  return numbers;
}

}  // namespace

QStringList InstalledDrivers() {
  return IniFile::ReadText("RP121032.INI", "RP1210Support", "APIImplementations").split(',', Qt::SkipEmptyParts);
}

DriverImplementation ReadDriver(const QString& name) {
  const QString file = FileOf(name), vendorSection = "VendorInformation";
  DriverImplementation driver{.name = name,
                              .vendor = IniFile::ReadText(file, vendorSection, "Name"),
                              .hasFile = QFileInfo(SuiteRoot::FindFile("C:\\WINDOWS\\" + file)).isFile(),
                              .deviceNumbers = Numbers(file, vendorSection, "Devices"),
                              .protocols = {}};
  for (const QString& number : Numbers(file, vendorSection, "Protocols")) {
    const QString section = "ProtocolInformation" + number;
    driver.protocols.push_back(
        {number, IniFile::ReadText(file, section, "ProtocolString"), Numbers(file, section, "Devices")});
  }
  return driver;
}

DriverDevice DriverImplementation::Device(const QString& section) const {
  const auto read = [&](const char* key) {
    return IniFile::ReadText(FileOf(name), "DeviceInformation" + section, key);
  };
  return {section, read("DeviceID"), read("DeviceName"), read("DeviceDescription"), read("DeviceParams")};
}
