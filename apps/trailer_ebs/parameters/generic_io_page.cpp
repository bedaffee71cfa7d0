#include "apps/trailer_ebs/parameters/generic_io_page.h"

#include <QCheckBox>
#include <QGroupBox>
#include <QLabel>
#include <QVBoxLayout>

#include "apps/trailer_ebs/parameters/option_dialogs.h"

namespace {

constexpr const char* Replaces =
    "<b>Saving to the ECU replaces all generic I/O functions of the trailer by what is checked here.</b> "
    "They cannot be read, so check again what the trailer has, such as its lift axle.";
constexpr const char* Stays =
    "<b>The generic I/O functions of the trailer stay as they are.</b> "
    "They cannot be changed, for one of the parameter blocks EOL2, EOL3 and EOL5 was not read.";

}  // namespace

frmGIOSelection::frmGIOSelection(const ParameterSet& set) : set_(set) {
  setWindowTitle("GIO Selection");
  auto* frame = new QGroupBox;
  auto* boxes = new QVBoxLayout(frame);
  const bool isKnown = HoldsGenericIo(set);
  const auto add = [boxes, isKnown](const char* caption, bool isOffered) {
    auto* box = new QCheckBox(caption);
    box->setObjectName("chkGIO" + QString::number(boxes->count()));
    box->setEnabled(isKnown && isOffered);
    boxes->addWidget(box);
    return box;
  };
  for (const GioApplication& application : GioApplications()) {
    auto* box = add(application.caption, Fit(application.settings, set));
    box->setToolTip(application.tip);
    connect(box, &QCheckBox::clicked, this,
            [this, index = int(applications_.size())](bool isChecked) { ChooseApplication(index, isChecked); });
    applications_.push_back(box);
  }
  add("Door Ajar", false);
  bool fitsAny = false;
  for (int function = 0; function < SpecialFunctions::Count; ++function)
    fitsAny |= SpecialFunctions::Fits(function, set);
  special_ = add("Special GIO Functions", fitsAny);
  connect(special_, &QCheckBox::clicked, this, &frmGIOSelection::ChooseSpecial);

  auto* warning = new QLabel(isKnown ? Replaces : Stays);
  warning->setObjectName("lblReplaces");
  warning->setWordWrap(true);
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(warning);
  rows->addWidget(frame);
  rows->addStretch();
}

// A dialog that is closed without OK leaves the choice that was made before.
void frmGIOSelection::ChooseApplication(int application, bool isChecked) {
  if (!isChecked) {
    choices_.application.reset();
  } else if (application != LiftAxleApplication) {
    choices_.application = application;
  } else if (const auto pressures = AskValuePair(window(), LiftAxlePressures)) {
    choices_.application = application;
    choices_.liftAxlePsi = *pressures;
  }
  for (int index = 0; auto* box : applications_) box->setChecked(index++ == choices_.application);
}

void frmGIOSelection::ChooseSpecial(bool isChecked) {
  choices_.special = isChecked ? AskSpecialFunctions(window(), set_) : std::nullopt;
  special_->setChecked(choices_.special.has_value());
}
