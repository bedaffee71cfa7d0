#pragma once

#include "apps/trailer_abs/trailer_ecu.h"

// The status record of an ECU whose wheels stand.
inline TrailerAbsStatus Record(const char* revision, int sensors, int modulators,
                               const char* partNumber = "9104032180") {
  TrailerAbsStatus status{};
  qstrcpy(status.SoftwareRevision, revision);
  qstrcpy(status.PartNumber, partNumber);
  qstrcpy(status.SerialNumber, "0012345678");
  status.SensorCount = uint8_t(sensors);
  status.ModulatorCount = uint8_t(modulators);
  return status;
}
