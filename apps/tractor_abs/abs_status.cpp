#include "apps/tractor_abs/abs_status.h"

#include <algorithm>
#include <cstdlib>

TractorAntilockStatus absStatus;

const TractorAntilockStatus UnknownAbs = [] {
  constexpr int NotAvailable = 3;  // a two-bit state
  TractorAntilockStatus status{};
  status.RoadSpeed = status.BatteryVoltage = status.Diag1Voltage = status.Diag2Voltage = NotMeasured;
  status.AccelerometerVoltage = status.EscLearningState = NotMeasured;
  std::ranges::fill(status.WheelSpeed, NotMeasured);
  for (auto* state :
       {&status.AbsOffRoadSwitch, &status.AbsLampStatus, &status.AbsBrakeControl, &status.AbsRetarderControl,
        &status.AtcSwitch, &status.AtcLampStatus, &status.AtcBrakeControl, &status.AtcEngineControl,
        &status.RscBrakeControl, &status.RscEngineControl, &status.TrailerLampStatus})
    *state = NotAvailable;
  status.RscAbsent = 1;
  return status;
}();

QString SoftwareId() { return FieldText(absStatus.SoftwareId); }

int SoftwareNumber() { return std::atoi(SoftwareId().mid(1).toLatin1()); }

bool SoftwareIsAfter(const char* id) { return SoftwareId().compare(QLatin1String(id), Qt::CaseInsensitive) > 0; }

bool SoftwareIs(const char* id) { return SoftwareId().compare(QLatin1String(id), Qt::CaseInsensitive) == 0; }
