#include "apps/framework/outputs/data_link_form.h"

#include <QGroupBox>
#include <QRadioButton>
#include <QVBoxLayout>

#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/link.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"

namespace {
constexpr uint8_t EngineValue = 50, Retarder = 101;
}

frmDLink::frmDLink(QWidget* parent)
    : Form(parent),
      engine_(new QRadioButton("Engine")),
      retarder_(new QRadioButton("Retarder")),
      failure_(new FailureLine),
      timer_(this, WhenFree(this, [this] { Send(); })) {
  setWindowTitle("Data Link");
  engine_->setObjectName("optDestination0");
  engine_->setToolTip("Select engine data link");
  engine_->setChecked(true);
  retarder_->setObjectName("optDestination1");
  retarder_->setToolTip("Select retarder data link");

  auto* frame = new QGroupBox("Select Destination");
  auto* options = new QVBoxLayout(frame);
  options->addWidget(engine_);
  options->addWidget(retarder_);
  auto* buttons = new QHBoxLayout;
  const auto start = [this] {
    engineValue_ = EngineValue;  // the first one sent is 0
    timer_.Start(1000);
    Commands::Withdraw(this);
    Send();
  };
  const auto stop = [this] {
    timer_.Stop();
    Commands::Withdraw(this);
    failure_->Show(false);
  };
  AddButton(buttons, "cmdSend", "&Send", start, "Send datalink command");
  Busy::Spare(AddButton(buttons, "cmdStop", "Sto&p", stop, "Stop sending data link command"));
  AddButton(
      buttons, "cmdCancel", "&Close", [this] { close(); }, "Close form");

  auto* rows = new QVBoxLayout(this);
  rows->addWidget(frame);
  rows->addWidget(failure_);
  rows->addLayout(buttons);
}

void frmDLink::Send() {
  if (!EcuIsRecognised()) return failure_->Show(true);
  engineValue_ = engineValue_ ? 0 : EngineValue;
  const auto send = [value = engine_->isChecked() ? engineValue_ : Retarder] {
    return ecu.Tractor_ABS_D_EngineDatalink(value, 0) == 0;
  };
  Commands::Post(this, send, [this](bool taken) { failure_->Show(!taken && timer_.IsActive()); });
}
