#include "com/rp1210_adapter/vendor_catalogue.h"

#include "libs/rp1210/driver_config.h"

namespace {

QString Or(const QString& text, const char* fallback) { return text.isEmpty() ? fallback : text; }

CatalogueDevice ReadDevice(const DriverImplementation& driver, const QString& section) {
  const DriverDevice entry = driver.Device(section);
  CatalogueDevice device{entry.name, Or(entry.description, "Description Not Available"), uint8_t(entry.id.toInt()), {}};
  for (const DriverProtocol& protocol : driver.protocols)
    for (const QString& id : protocol.devices)
      if (bool isNumber; id.toInt(&isNumber) == device.id && isNumber) {
        device.protocols += protocol.name;
        break;
      }
  return device;
}

}  // namespace

std::vector<CatalogueVendor> ReadVendorCatalogue(bool includeCom) {
  std::vector<CatalogueVendor> vendors;
  for (const QString& name : InstalledDrivers()) {
    if (name.isEmpty() || (!includeCom && name.compare("NSIRP32", Qt::CaseInsensitive) == 0)) continue;
    const DriverImplementation driver = ReadDriver(name);
    if (!driver.hasFile) continue;
    CatalogueVendor vendor{name, Or(driver.vendor, "Name Not Available"), {}};
    for (const QString& section : driver.deviceNumbers) vendor.devices.push_back(ReadDevice(driver, section));
    vendors.push_back(vendor);
  }
  return vendors;
}

QStringList InPreferredOrder(const QStringList& drivers) {
  const QStringList last = {"QTXRP32", "NSIRP32"};
  QStringList ordered = drivers.contains("DX121032") ? QStringList{"DX121032"} : QStringList();
  for (const QString& driver : drivers)
    if (!driver.isEmpty() && driver != "DX121032" && !last.contains(driver)) ordered += driver;
  for (const QString& driver : last)
    if (drivers.contains(driver)) ordered += driver;
  return ordered;
}
