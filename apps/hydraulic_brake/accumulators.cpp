#include "apps/hydraulic_brake/accumulators.h"

#include <QBoxLayout>
#include <QLabel>
#include <QPlainTextEdit>
#include <QPushButton>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/memory/memory.h"
#include "apps/framework/outputs/sequence_form.h"
#include "apps/framework/windows/buttons.h"

namespace {

struct Accumulator {
  const char* text;
  uint8_t code;
};
constexpr Accumulator Accumulators[] = {{"Depleting Rear Accumulator ", 160}, {"\nDepleting Front Accumulator ", 10}};

std::vector<Step> DepletionSteps() {
  constexpr int Seconds = 10, FrontPressureWord = 8;
  std::vector<Step> steps;
  for (const auto& [text, code] : Accumulators) {
    steps.push_back({.text = text, .send = [code = code] { return ecu.JEXU_DepleteAccumulators(code) == 0; }});
    steps.insert(steps.end(), Seconds, {.text = "*", .waitMs = 1000});
  }
  // A loss of the link in the last second isn't known yet: the control unit must still answer.
  steps.push_back({.send = [] { return Retried([] { return ReadRam(FrontPressureWord); }).has_value(); }});
  return steps;
}

bool SendDrainCommand(QWidget* window) {
  constexpr uint8_t Drain = 24;
  const Operation operation(window);
  return InBackground([] { return RequestPermission() && ecu.JEXU_DrainReservoir(Drain) == 0; });
}

}  // namespace

void DrainReservoir(QWidget* parent) {
  const auto outcome = SendDrainCommand(parent) ? "Drain Reservoir Command Sent." : "Error Draining Reservoir.";
  Dialogs::Message(parent, outcome, "Drain Reservoir", MessageKind::Plain);
}

frmDrainAccumulators::frmDrainAccumulators(QWidget* parent) : StoppableForm(parent), status_(new QPlainTextEdit) {
  setWindowTitle("Drain Accumulators");
  status_->setObjectName("txtStatus");
  status_->setReadOnly(true);
  status_->setMinimumWidth(360);
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  AddButton(buttons, "cmdStart", "&Start", [this] { Run([this] { Deplete(); }, close_); });
  close_ = AddButton(buttons, "cmdClose", "&Close", [this] { reject(); });
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(new QLabel("Status"));
  rows->addWidget(status_);
  rows->addLayout(buttons);
}

void frmDrainAccumulators::Deplete() {
  status_->clear();
  RunSteps(status_, DepletionSteps(), [this] { return IsStopped(); },
           {.complete = "\nComplete", .failed = "\nCritical Error!!"});
}
