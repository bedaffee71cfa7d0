#include "apps/trailer_ebs/recorder/vehicle_id.h"

#include "apps/common/dialogs.h"
#include "apps/framework/link/ecu.h"
#include "platform/root.h"

QString RecorderVehicleId(const TrailerElectronicBrakeStatus& status) {
  const QString vin = FieldText(status.Vin).trimmed().section(' ', 0, 0);
  return vin.isEmpty() ? FieldText(status.SerialNumber).trimmed().left(12) : vin;
}

QString RecorderFile(QWidget* window, const QString& vehicleId, const char* extension) {
  if (!vehicleId.isEmpty()) return SuiteRoot::ProgramFolder() + '/' + CleanName(vehicleId + extension);
  Dialogs::Say(window, "Cannot save.\nThe ECU information has not been successfully read.", "Information",
               MessageKind::Warning);
  return {};
}
