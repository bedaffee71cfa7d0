#include "apps/trailer_ebs/ecu/connected_trailer.h"

#include "apps/common/dialogs.h"
#include "apps/framework/main_window/main_form.h"
#include "apps/trailer_ebs/ecu/status_record.h"
#include "platform/root.h"

ConnectedTrailer::ConnectedTrailer(MainForm& window) : window_(window), known_(&window) {}

void ConnectedTrailer::BeforeOwnRestart() {
  if (IsStill(known_) && window_.SerialNumber().isEmpty()) ownRestart_ = window_.Connects() + 1;
}

void ConnectedTrailer::Identify() {
  if (IsNobodyIdentified()) return;
  const bool hasStayed = window_.Connects() == ownRestart_ && window_.SerialNumber().isEmpty();
  if (!hasStayed && !known_.IsConnected()) findings = {};
  known_ = KnownEcu(&window_);
}

bool ConnectedTrailer::Refresh() { return window_.RestartIfBack(); }

void ConnectedTrailer::Reconnect() { window_.RestartECU(); }

Findings ConnectedTrailer::Reported() const { return IsNobodyIdentified() ? Findings() : findings; }

QString ConnectedTrailer::File(const QString& extension) const {
  const QString vin = Reported().TrailerVin.trimmed();
  const QString name = vin.isEmpty() ? window_.SerialNumber().left(12) : vin;
  return name.isEmpty() ? QString() : SuiteRoot::ProgramFolder() + '/' + CleanName(name + extension);
}
