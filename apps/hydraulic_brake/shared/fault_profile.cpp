#include "apps/hydraulic_brake/shared/fault_profile.h"

#include "apps/framework/main_window/ecu_commands.h"
#include "apps/hydraulic_brake/shared/brake_ecu.h"

namespace {

QString SerialNumber() { return FieldText(brakeStatus.SerialNumber); }

IdentityLines Identity() {
  const auto configuration = QString("%1S/%2M  ").arg(brakeStatus.SensorCount).arg(brakeStatus.ModulatorCount);
  return EcuIdentity{.partNumber = FieldText(brakeStatus.PartNumber),
                     .serialNumber = SerialNumber(),
                     .revision = FieldText(brakeStatus.SoftwareRevision),
                     .manufactureDate = FieldText(brakeStatus.ManufactureDate),
                     .configuration = configuration + EcuTypeName(brakeStatus.EcuTypeCode)}
      .Lines();
}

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
