#include "apps/trailer_ebs/ecu/connected_trailer.h"

#include "apps/common/dialogs.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/main_window/main_form.h"
#include "apps/trailer_ebs/ecu/status_record.h"
#include "platform/root.h"

namespace {

QString ToldSerialNumber() { return FieldText(trailerEbs.SerialNumber).trimmed(); }

}  // namespace

void ConnectedTrailer::Identify() {
  const QString told = ToldSerialNumber();
  const bool isSilent = told.isEmpty() && !*trailerEbs.SoftwareVersion;
  if (isSilent || told == serialNumber_) return;
  serialNumber_ = told;
  findings = {};
}

bool ConnectedTrailer::Refresh() { return window_.RestartIfBack(); }

bool ConnectedTrailer::IsStill(const KnownTrailer& known) const {
  if (!MaySend()) return false;
  return !known.link.WasLost() || (!known.serialNumber.isEmpty() && known.serialNumber == ToldSerialNumber());
}

QString ConnectedTrailer::File(const QString& extension) const {
  const QString vin = findings.TrailerVin.trimmed();
  const QString name = vin.isEmpty() ? ToldSerialNumber().left(12) : vin;
  return name.isEmpty() ? QString() : SuiteRoot::ProgramFolder() + '/' + CleanName(name + extension);
}
