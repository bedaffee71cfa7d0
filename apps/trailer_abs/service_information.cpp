#include "apps/trailer_abs/service_information.h"

#include <QFormLayout>
#include <QGroupBox>
#include <QRadioButton>
#include <cmath>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/numbers.h"
#include "apps/common/translation.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/value_box.h"
#include "apps/trailer_abs/kwp_session.h"

frmServiceInfo::frmServiceInfo(QWidget* parent)
    : ServiceForm(parent, "Service Information"),
      current_(new ValueBox("lblCurrent", 14)),
      service_(new QLineEdit),
      units_(new QGroupBox("Units")) {
  service_->setObjectName("txtService");
  service_->setToolTip("Next service value");
  auto* choices = new QHBoxLayout(units_);
  const auto add = [&](const char* name, const char* caption, const char* tip, double kmPerUnit) {
    auto* option = new QRadioButton(caption);
    option->setObjectName(name);
    option->setToolTip(tip);
    option->setChecked(kmPerUnit == kmPerUnit_);
    choices->addWidget(option);
    connect(option, &QRadioButton::toggled, this, [this, kmPerUnit](bool on) {
      if (on) SwitchUnit(kmPerUnit);
    });
  };
  add("optMph", "miles", "Display service value in miles", KmPerMile);
  add("optKm", "km", "Display service value in kilometers", 1);

  auto* frame = new QGroupBox("Change Service Odometer");
  auto* rows = new QFormLayout(frame);
  rows->addRow("Current:", current_);
  rows->addRow("Service:", service_);
  rows->addRow(units_);
  Content()->addWidget(frame);
  AddWriteButton("cmdWrite", "&Write", "Commit service value");
  Read();
}

QString frmServiceInfo::DistanceText(double km) const { return Measured(km) ? FormatNumber(km / kmPerUnit_) : "N/A"; }

void frmServiceInfo::Read() {
  const bool isKnown = Unit().hasDistances && (Measured(trailerStatus.CurrentKm) || Measured(trailerStatus.ServiceKm));
  current_->Display(DistanceText(trailerStatus.CurrentKm));
  service_->setText(DistanceText(trailerStatus.ServiceKm));
  service_->setEnabled(isKnown);
  units_->setEnabled(isKnown);
  AllowWrite(isKnown);
}

void frmServiceInfo::SwitchUnit(double kmPerUnit) {
  if (const auto distance = ParseNumber(service_->text()))
    service_->setText(FormatNumber(*distance * kmPerUnit_ / kmPerUnit));
  kmPerUnit_ = kmPerUnit;
  current_->Display(DistanceText(trailerStatus.CurrentKm));
}

// The ECU counts tenths of a km in 32 bits.
const char* frmServiceInfo::ComplaintAbout(std::optional<double> distance) const {
  if (!distance) return "Please enter a valid number.";
  if (*distance < 0) return "Please enter a valid number greater than zero.";
  if (kmPerUnit_ == 1 && *distance >= 429'496'730)
    return "Please enter a valid number greater than zero and less than 429,496,730 km.";
  if (kmPerUnit_ == KmPerMile && *distance >= 266'933'952)
    return "Please enter a valid number greater than zero and less than 266,933,952 miles.";
  return nullptr;
}

void frmServiceInfo::Write() {
  if (!IsSameEcu()) return;
  const auto distance = ParseNumber(service_->text());
  if (const char* complaint = ComplaintAbout(distance)) {
    Dialogs::Message(this, complaint, "Invalid entry", MessageKind::Warning);
    service_->setFocus();
    return;
  }
  const Operation operation(this);
  service_->setText(NumberText(*distance));
  const double km = *distance * kmPerUnit_;
  const bool isWritten = Unit().kind == EcuKind::Kwp
                             ? WriteKwp(km)
                             : InBackground([km] { return ecu.Trailer_ABS_NKT_WriteServiceKm(km) == 0; });
  if (!isWritten) Dialogs::Message(this, "Unable to write the service distance.");
}

// It is read back in whole km, also after a failure: the main window shows what the ECU holds.
bool frmServiceInfo::WriteKwp(double km) {
  const KwpSession session(this);
  return session.CanWrite() && InBackground([km] {
           const bool isTaken = Kwp::Twice([km] { return ecu.Trailer_ABS_KWP_WriteServiceKm(km) == 0; });
           return Kwp::ReadServiceKm() && isTaken && std::abs(trailerStatus.ServiceKm - km) < 1;
         });
}
