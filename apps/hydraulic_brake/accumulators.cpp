#include "apps/hydraulic_brake/accumulators.h"

#include <QBoxLayout>
#include <QLabel>
#include <QPlainTextEdit>
#include <QPushButton>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/memory/memory.h"
#include "apps/framework/outputs/sequence_form.h"
#include "apps/framework/windows/buttons.h"
#include "apps/hydraulic_brake/shared/brake_ecu.h"

namespace {

struct Accumulator {
  const char* text;
  uint8_t code;
};
constexpr Accumulator Accumulators[] = {{"Depleting Rear Accumulator ", 160}, {"\nDepleting Front Accumulator ", 10}};

constexpr const char* NotConfirmed = "The ECU has not confirmed it.";

std::vector<Step> DepletionSteps(bool& isConfirmed) {
  constexpr int Seconds = 10, FrontPressureWord = 8, RearPressureWord = 9;
  std::vector<Step> steps;
  isConfirmed = true;
  for (const auto& [text, code] : Accumulators) {
    const auto deplete = [&isConfirmed, code = code] {
      const auto movement = MovementAfter(ecu.JEXU_DepleteAccumulators(code));
      isConfirmed &= movement == Movement::Confirmed;
      return movement != Movement::Failed;
    };
    steps.push_back({.text = text, .send = deplete});
    steps.insert(steps.end(), Seconds, {.text = "*", .waitMs = 1000});
  }
  const auto end = [&isConfirmed] {
    const auto isEmpty = [](int word, const int32_t& pressure) { return ReadRam(word) && pressure == 0; };
    isConfirmed |= isEmpty(FrontPressureWord, brakeStatus.FrontAxlePressure) &&
                   isEmpty(RearPressureWord, brakeStatus.RearAxlePressure);
    return EcuAnswers();
  };
  steps.push_back({.send = end});
  return steps;
}

Movement SendDrainCommand(QWidget* window) {
  constexpr uint8_t Drain = 24;
  const Operation operation(window);
  return InBackground([] {
    return RequestAccess() == Answer::None ? Movement::Failed : MovementAfter(ecu.JEXU_DrainReservoir(Drain));
  });
}

}  // namespace

void DrainReservoir(QWidget* parent) {
  const auto movement = SendDrainCommand(parent);
  auto outcome = T(movement == Movement::Failed ? "Error Draining Reservoir." : "Drain Reservoir Command Sent.");
  if (movement == Movement::Unconfirmed) outcome += '\n' + T(NotConfirmed);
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
  bool isConfirmed = false;
  const auto steps = DepletionSteps(isConfirmed);
  status_->clear();
  if (RunSteps(status_, steps, [this] { return IsStopped(); }, {.complete = "\n", .failed = "\nCritical Error!!"}))
    status_->insertPlainText(isConfirmed ? "Complete" : T(NotConfirmed));
}
