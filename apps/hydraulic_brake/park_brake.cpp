#include "apps/hydraulic_brake/park_brake.h"

#include <QBoxLayout>
#include <QGroupBox>
#include <QRadioButton>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"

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
    const uint8_t action = release->isChecked() ? 1 : 0;
    failure->Show(false);
    const Operation operation(this);
    failure->Show(InBackground([action] { return ecu.JEXU_ActivateParkBrake(action); }) != 0);
  });
  AddButton(buttons, "cmdClose", "&Close", [this] { close(); });
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(frame);
  rows->addWidget(failure);
  rows->addLayout(buttons);
}
