#include "apps/hydraulic_abs/zorl_status.h"

#include <algorithm>

#include "apps/common/translation.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/main_window/ecu_commands.h"
#include "apps/framework/windows/value_box.h"

HydraulicAntilockStatus zorlStatus;

const HydraulicAntilockStatus UnknownZorl = [] {
  HydraulicAntilockStatus status{};
  status.BatteryVoltage = status.IgnitionVoltage = NotMeasured;
  status.WarningLampState = status.BrakeControlState = status.RetarderControlState = NotMeasured;
  status.RetarderRelayLearned = NotMeasured;
  status.ChannelProject = status.SafetyProject = status.ChannelVersion = status.SafetyVersion = NotMeasured;
  std::ranges::fill(status.WheelSpeed, NotMeasured);
  return status;
}();

// The add-on ECU has the same type code, but tells its revision and serial number in other ways.
Attached AttachedEcu() {
  const int type = zorlStatus.EcuTypeCode;
  const bool hasToldItself = zorlStatus.SoftwareRevision[0] || zorlStatus.SerialNumber[0];
  if (type == 0) return hasToldItself ? Attached::HydraulicAbs : Attached::Nobody;
  return type == HydraulicAbsType && hasToldItself ? Attached::HydraulicAbs : Attached::OtherEcu;
}

QString TypeName(const char* unknown) {
  const int type = zorlStatus.EcuTypeCode;
  return type >= 1 && type <= HydraulicAbsType ? EcuTypeName(type) : T(unknown);
}

QString SerialNumber() { return FieldText(zorlStatus.SerialNumber); }
