#include "libs/can_diag/adapter_speed.h"

#include <algorithm>

#include "libs/rp1210/driver_config.h"
#include "platform/ini_file.h"

bool SetCanSpeed(const QString& adapter, int speed, int& device) {
  const std::vector<DriverProtocol> protocols = ReadDriver(adapter).protocols;
  const auto can = std::ranges::find_if(
      protocols, [](const DriverProtocol& protocol) { return protocol.name.compare("CAN", Qt::CaseInsensitive) == 0; });
  if (can == protocols.end()) return false;
  const QStringList devices = can->devices.isEmpty() ? QStringList{"100"} : can->devices;
  if (const int first = devices[0].toInt(); first != device)
    device = first;
  else if (devices.size() > 1)
    device = devices[1].toInt();
  return IniFile::Write(adapter + ".INI", "ProtocolInformation" + can->section, "ProtocolParams",
                        QString::number(speed));
}
