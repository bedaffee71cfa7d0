#include "apps/framework/outputs/data_link_form.h"

#include <QGroupBox>
#include <QRadioButton>
#include <QVBoxLayout>

#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"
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
      repetition_(
          this, [this] { Send(); }, [this] { failure_->Show(true); }) {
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
    repetition_.Stop();
    if (repetition_.Start(1000)) Send();
  };
  const auto stop = [this] {
    repetition_.Stop();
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
  engineValue_ = engineValue_ ? 0 : EngineValue;
  const uint8_t value = engine_->isChecked() ? engineValue_ : Retarder;
  const auto send = [value, mayBeOn = mayBeOn_] {
    const Answer answer = AnswerTo(ecu.Tractor_ABS_D_EngineDatalink(value, 0));
    const bool isOffAlready = answer == Answer::Refused && value == 0 && !*mayBeOn;
    if (value ? answer != Answer::Refused : answer == Answer::Accepted) *mayBeOn = value != 0;
    return answer == Answer::Accepted || isOffAlready;
  };
  Commands::PostStart(this, send, [this](bool isSo) { failure_->Show(!isSo); });
}
