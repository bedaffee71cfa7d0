#include "apps/hydraulic_brake/shared/fault_profile.h"

#include "apps/framework/main_window/ecu_commands.h"
#include "apps/hydraulic_brake/shared/brake_ecu.h"

namespace {

QString SerialNumber() { return FieldText(brakeStatus.SerialNumber); }

IdentityLines Identity() { return IdentityOf(brakeStatus, EcuTypeName(brakeStatus.EcuTypeCode)); }

}  // namespace

FaultProfile HydraulicFaults(std::span<const FaultRow> rows, QString (*repairText)(int)) {
  return {.rows = rows,
          .repairText = repairText,
          .unknown = "Unidentified Fault",
          .stored = "Inactive",
          .reportName = SerialNumber,
          .vin = SerialNumber,
          .identity = Identity};
}
