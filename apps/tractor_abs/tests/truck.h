#pragma once

#include <algorithm>
#include <iterator>

#include "apps/tractor_abs/abs_status.h"

// The status record of a truck with everything fitted, as a good connection fills it.
inline TractorAntilockStatus TruckStatus() {
  TractorAntilockStatus status{};
  status.EcuTypeCode = 3;
  status.SensorCount = status.ModulatorCount = 6;
  status.J1939Link = status.EscFitted = status.HsaFitted = 1;
  status.AtcMemorized = status.DataLinkMemorized = 1;
  status.BatteryVoltage = 13.2;
  status.Diag1Voltage = status.Diag2Voltage = 12.05;
  std::ranges::fill(status.WheelSpeed, 120);
  const auto set = [](auto& field, const char* text) { qstrncpy(field, text, sizeof field); };
  set(status.PartNumber, "4460043200");
  set(status.SoftwareId, "N537");
  set(status.ManufactureDate, "120519");
  set(status.SerialNumber, "123456");
  status.EcuGeneration = 'E';
  return status;
}
