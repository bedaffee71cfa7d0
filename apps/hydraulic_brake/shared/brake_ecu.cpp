#include "apps/hydraulic_brake/shared/brake_ecu.h"

#include <algorithm>

#include "apps/framework/memory/memory.h"
#include "apps/framework/windows/value_box.h"

HydraulicBrakeStatus brakeStatus;

HydraulicBrakeStatus UnknownBrake() {
  HydraulicBrakeStatus status{};
  ForgetBroadcast(status);
  status.IgnitionVolts = NotMeasured;
  std::ranges::fill(status.WheelSpeedRpm, NotMeasured);
  for (auto* value :
       {&status.ParkBrakeSwitchRaw, &status.FootBrakeSwitchRaw, &status.FrontAxlePressure, &status.RearAxlePressure,
        &status.BrakeLampState, &status.LowFluidState, &status.SecondaryBrakeState, &status.RetarderRelayLearned})
    *value = NotMeasured;
  return status;
}

void ForgetBroadcast(HydraulicBrakeStatus& status) {
  status.BatteryVolts = status.RoadSpeed = NotMeasured;
  for (auto* state :
       {&status.AbsLampState, &status.AbsBrakeState, &status.AbsRetarderState, &status.AtcSwitchState,
        &status.AtcLampState, &status.AtcBrakeState, &status.AtcEngineState, &status.ParkBrakeTravelState})
    *state = NotMeasured;
}

BrakeEcu ConnectedEcu() {
  constexpr int HydraulicAbs = 7, PowerBrake12V = 8, PowerBrake24V = 9;
  const int code = brakeStatus.EcuTypeCode;
  if (code == PowerBrake12V || code == PowerBrake24V) return BrakeEcu::PowerBrake;
  if (code == HydraulicAbs && brakeStatus.AddOnFlag == 1) return BrakeEcu::AddOn;
  return code == 0 ? BrakeEcu::Silent : BrakeEcu::Other;
}

bool HasToldRevision() { return brakeStatus.SoftwareRevision[0]; }

int CompareRevision(const char* revision) {
  return FieldText(brakeStatus.SoftwareRevision).left(8).compare(QLatin1String(revision), Qt::CaseInsensitive);
}

bool HasOldSoftware() { return CompareRevision("KOPC") < 0; }

bool SendRepeatedly(const std::function<int()>& command) {
  const auto send = [&] { return command() == 0; };
  const bool isTaken = send();
  return send() || isTaken || Retried(send);
}

Movement MovementAfter(int result) {
  const Answer answer = AnswerTo(result);
  if (answer == Answer::Accepted) return Movement::Confirmed;
  return answer == Answer::None && MaySend() && EcuAnswers() ? Movement::Unconfirmed : Movement::Failed;
}

void EndAccess(AccessEnd end) {
  if (end == AccessEnd::Sent && LinkIsUp()) ecu.QuitSecurityAccess();
}
