#include "apps/tractor_abs/trailer_brake_valve.h"

#include <QPlainTextEdit>
#include <QPushButton>
#include <QVBoxLayout>

#include "apps/common/translation.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/outputs/sequence_form.h"
#include "apps/framework/windows/buttons.h"

namespace {

constexpr int CycleMs = 2800;

// Without parameters the valve closes, which holds the pressure.
bool Activate(uint8_t param1 = 0, uint8_t param2 = 0) { return ActivateValve(8, param1, param2); }

// A pressure command and the holds after it.
struct Phase {
  const char* text;
  uint8_t param1, param2;
  std::vector<uint8_t> holds;  // first parameters
};
const Phase Phases[] = {
    {"Increase/Hold of the %0:s ", 0, 167, {0, 0}},
    {"Decrease/Hold of the %0:s ", 17, 0, {0, 0, 0, 0, 255, 255, 0, 0}},
    {"Increase/Hold of the %0:s ", 0, 17, {0, 0, 0, 0}},
};

std::vector<Step> StepsWithAbsValve() {
  std::vector<Step> steps;
  for (const auto& phase : Phases) {
    steps.push_back({.text = Fill(phase.text, T("TBV And ABS Valve")) + "\n*",
                     .send = [&phase] { return Activate(phase.param1, phase.param2); },
                     .clears = true});
    for (const auto hold : phase.holds) steps.push_back({"*", [hold] { return Activate(hold); }, 1000});
  }
  return steps;
}

const char* TitleOf(TrailerValveTestMode mode) {
  switch (mode) {
    case TrailerValveTestMode::WithAbsValve:
      return "Trailer Brake Valve and ABS Valve Activation N6.1";
    case TrailerValveTestMode::N61:
      return "Trailer Brake Valve Activation N6.1";
    default:
      return "Trailer Brake Valve Activation";
  }
}

}  // namespace

frmTrailerBrakeValve::frmTrailerBrakeValve(QWidget* parent, TrailerValveTestMode mode)
    : StoppableForm(parent, WindowBehaviour::Texts::AsWritten),
      mode_(mode),
      status_(new QPlainTextEdit),
      cycling_(
          this, [this] { Cycle(); },
          [this] {
            ShowInstructions();
            ShowFailure();
          }) {
  setWindowTitle(TitleOf(mode));
  status_->setObjectName("txtStatus");
  status_->setReadOnly(true);
  status_->setFocusPolicy(Qt::NoFocus);
  status_->setMinimumSize(420, 110);

  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  AddButton(buttons, "cmdStart", "&Start", [this] { Start(); });
  stop_ = AddButton(buttons, "cmdStop", "S&top", [this] { StopTest(); });
  Busy::Spare(stop_);
  close_ = AddButton(buttons, "cmdClose", "&Close", [this] { reject(); });
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(status_);
  rows->addLayout(buttons);
  ShowInstructions();
}

void frmTrailerBrakeValve::ShowInstructions() {
  status_->setPlainText(mode_ == TrailerValveTestMode::WithAbsValve
                            ? "Press the Start button to activate the valves."
                            : "Do not activate the service brake during this test.\n\n"
                              "Press the Start button to activate the trailer brake valve.");
}

void frmTrailerBrakeValve::StopTest() {
  Stop();
  cycling_.Stop();
  ShowInstructions();
}

void frmTrailerBrakeValve::RunSequence() {
  RunSteps(status_, StepsWithAbsValve(), [this] { return IsStopped(); });
  if (!IsStopped()) return;
  const bool closed =
      Commands::SendOwed({"trailer valve", "The trailer brake valve may still be active.", [] { return Activate(); }});
  ShowInstructions();
  if (!closed) ShowFailure();
}

void frmTrailerBrakeValve::Start() {
  if (mode_ == TrailerValveTestMode::WithAbsValve) return Run([this] { RunSequence(); }, close_, stop_);
  status_->setPlainText(
      "The trailer brake valve is being cycled on and off.\n\n"
      "The brake lights should be flashing on and off.\n"
      "The trailer brake pressure should be at maximum and then fall off.\n"
      "Press the Stop button to end the test.");
  cycling_.Start(CycleMs);
}

void frmTrailerBrakeValve::Cycle() {
  const auto send = [second = mode_ == TrailerValveTestMode::N61 ? 255 : 0] { return Activate(0, uint8_t(second)); };
  Commands::PostStart(this, send, [this](bool taken) {
    if (!taken) ShowFailure();
  });
}

void frmTrailerBrakeValve::ShowFailure() {
  status_->moveCursor(QTextCursor::End);
  status_->insertPlainText("  " + T("Critical Error!!"));
}
