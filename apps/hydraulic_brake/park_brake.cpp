#include "apps/hydraulic_brake/park_brake.h"

#include <QBoxLayout>
#include <QGroupBox>
#include <QRadioButton>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/memory/memory.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"
#include "apps/hydraulic_brake/shared/brake_ecu.h"

namespace {

enum Action : uint8_t { Apply, Release };

// Returns what went wrong. The control unit may refuse to move a brake that stands there already.
const char* Move(Action action) {
  const auto movement = MovementAfter(ecu.JEXU_ActivateParkBrake(action));
  const auto standsThere = [action] {
    return EcuAnswers() && MaySend() && brakeStatus.ParkBrakeTravelState == (action == Apply);
  };
  if (movement == Movement::Confirmed || standsThere()) return "";
  return movement == Movement::Unconfirmed ? "The ECU has not confirmed it." : "Critical Error!!";
}

}  // namespace

void ActuateParkBrake(QWidget* parent) {
  const auto warning =
      T("Warning: Block the wheels to prevent the vehicle from moving prior to maintaining the parking brake system or "
        "its components.  ") +
      T("Do not work under a vehicle which is not properly blocked.  ") +
      T("Failure to follow this warning could result in property damage, personal injury or death.");
  Dialogs::Say(parent, warning, T("Warning!"), MessageKind::Warning);
  frmParkBrake(parent).exec();
}

frmParkBrake::frmParkBrake(QWidget* parent) : Form(parent, WindowBehaviour::Texts::AsWritten) {
  setWindowTitle("Parking Brake");
  auto* frame = new QGroupBox("Parking Brake");
  auto* options = new QVBoxLayout(frame);
  auto *release = new QRadioButton("Release"), *apply = new QRadioButton("Apply");
  release->setObjectName("optParkBrake0");
  apply->setObjectName("optParkBrake1");
  options->addWidget(release);
  options->addWidget(apply);
  release->setChecked(true);

  auto* failure = new FailureLine;
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  AddButton(buttons, "cmdSend", "&Send", [this, release, failure] {
    const auto action = release->isChecked() ? Release : Apply;
    failure->Show(false);
    const Operation operation(this);
    failure->setText(T(InBackground([action] { return Move(action); })));
  });
  AddButton(buttons, "cmdClose", "&Close", [this] { close(); });
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(frame);
  rows->addWidget(failure);
  rows->addLayout(buttons);
}
