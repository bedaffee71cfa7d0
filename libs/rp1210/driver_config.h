#pragma once

#include <QString>
#include <QStringList>
#include <vector>

// What the installed adapters' INI files say, as written there: users convert and filter what they need.
struct DriverDevice {
  QString section;  // the number behind "DeviceInformation"
  QString id, name, description, parameters;
};

struct DriverProtocol {
  QString section;  // the number behind "ProtocolInformation"
  QString name;     // ProtocolString
  QStringList devices;
};

struct DriverImplementation {
  QString name;    // of the driver library and its INI file
  QString vendor;  // Name; empty when missing
  bool hasFile = false;
  QStringList deviceNumbers;  // Devices of the vendor section
  std::vector<DriverProtocol> protocols;
  DriverDevice Device(const QString& section) const;
};

QStringList InstalledDrivers();  // APIImplementations of RP121032.INI, as they stand between the commas
DriverImplementation ReadDriver(const QString& name);
