#include "apps/tractor_abs/abs_status.h"

#include <algorithm>
#include <cstdlib>

#include "apps/framework/memory/memory.h"

TractorAntilockStatus absStatus;

void ForgetBroadcasts(TractorAntilockStatus& status) {
  status.RoadSpeed = status.BatteryVoltage = NotMeasured;
  for (auto* state :
       {&status.AbsOffRoadSwitch, &status.AbsLampStatus, &status.AbsBrakeControl, &status.AbsRetarderControl,
        &status.AtcSwitch, &status.AtcLampStatus, &status.AtcBrakeControl, &status.AtcEngineControl,
        &status.RscBrakeControl, &status.RscEngineControl, &status.TrailerLampStatus})
    *state = NotMeasured;
}

const TractorAntilockStatus UnknownAbs = [] {
  TractorAntilockStatus status{};
  ForgetBroadcasts(status);
  status.Diag1Voltage = status.Diag2Voltage = NotMeasured;
  status.AccelerometerVoltage = status.EscLearningState = NotMeasured;
  std::ranges::fill(status.WheelSpeed, NotMeasured);
  status.RscAbsent = 1;
  return status;
}();

QString SerialNumber() { return FieldText(absStatus.SerialNumber); }

std::optional<std::vector<int>> ReadSerialNumber() { return SerialNumberIn({125, 126})(); }

QString SoftwareId() { return FieldText(absStatus.SoftwareId); }

int SoftwareNumber() { return std::atoi(SoftwareId().mid(1).toLatin1()); }

bool SoftwareIsAfter(const char* id) { return SoftwareId().compare(QLatin1String(id), Qt::CaseInsensitive) > 0; }

bool SoftwareIs(const char* id) { return SoftwareId().compare(QLatin1String(id), Qt::CaseInsensitive) == 0; }
