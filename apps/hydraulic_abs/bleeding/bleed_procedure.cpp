#include "apps/hydraulic_abs/bleeding/bleed_procedure.h"

#include <QGroupBox>
#include <QPlainTextEdit>
#include <QPushButton>
#include <QRadioButton>
#include <QVBoxLayout>
#include <algorithm>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/link.h"
#include "apps/framework/main_window/main_form.h"
#include "apps/framework/memory/memory.h"
#include "apps/framework/outputs/sequence_form.h"
#include "apps/framework/windows/buttons.h"

struct frmZORLBleed::Axle {
  const char* status;
  uint8_t mode;
  const char* pulse;
};

namespace {

using Axle = frmZORLBleed::Axle;
using RunsUntil = std::shared_ptr<std::atomic<int64_t>>;

// A request is a mode and a pattern of eleven bytes.
constexpr Axle Front = {"Bleeding front axle ", 0, "08 81 F4 00 00 00 00 00 00 00 00"};
constexpr Axle Rear = {"Bleeding rear axle ", 2, "80 81 F4 00 00 00 00 00 00 00 00"};
constexpr const char* BetweenPulses = "00 01 F4 00 00 00 00 00 00 00 00";
constexpr const char* PumpOn = "00 49 C4 00 00 00 00 00 00 00 00";
constexpr const char* AllOff = "00 00 00 00 00 00 00 00 00 00 00";
constexpr uint8_t PumpMode = 4, StopMode = 0;
constexpr int Pulses = 5, StepMs = 1000;

// Also what wasn't answered may run.
bool Send(uint8_t mode, const char* pattern, const RunsUntil& runsUntil) {
  const bool starts = pattern != BetweenPulses && pattern != AllOff;
  const Answer answer = AnswerTo(ecu.ZORL_BleedValve(mode, pattern));
  if (starts && answer != Answer::Refused)
    *runsUntil = std::max<int64_t>(*runsUntil, Clock::Now() + (mode == PumpMode ? PumpMs : PulseMs));
  if (!starts && answer == Answer::Accepted) *runsUntil = 0;
  return answer == Answer::Accepted;
}

// The control unit may refuse it when nothing runs.
constexpr const char* OwedStop = "stop bleeding";
Commands::Owed StopOf(const RunsUntil& runsUntil) {
  return {.name = OwedStop,
          .warning = ValvesMayBeActive,
          .send = [=] { return Send(StopMode, AllOff, runsUntil); },
          .isOver = [=] { return Clock::Now() >= *runsUntil; }};
}

std::vector<Step> ValveSteps(const Axle& axle, const RunsUntil& runsUntil) {
  std::vector<Step> steps = {{.text = T(axle.status)}};
  for (int pulse = 0; pulse < Pulses; ++pulse)
    for (const char* pattern : {axle.pulse, BetweenPulses})
      steps.push_back({.text = "*", .send = [=] { return Send(axle.mode, pattern, runsUntil); }, .waitMs = StepMs});
  return steps;
}

std::vector<Step> PumpSteps(const Axle& axle, const RunsUntil& runsUntil) {
  const auto release = [=] {
    Send(axle.mode, AllOff, runsUntil);  // the pump follows whatever the answer is
    return true;
  };
  return {{.send = release},
          {.text = T("Activating Pump..."),
           .send = [=] { return Send(PumpMode, PumpOn, runsUntil); },
           .waitMs = PumpMs,
           .clears = true},
          {.send = EcuAnswers}};
}

}  // namespace

frmZORLBleed::frmZORLBleed(QWidget* parent)
    : StoppableForm(parent), front_(new QRadioButton("Front")), status_(new QPlainTextEdit) {
  setWindowTitle("Hydraulic Bleed Procedure");
  auto* rear = new QRadioButton("Rear");
  front_->setObjectName("optAxle0");
  rear->setObjectName("optAxle1");
  auto* frame = new QGroupBox("Axle To Bleed");
  auto* axles = new QVBoxLayout(frame);
  axles->addWidget(front_);
  axles->addWidget(rear);
  front_->setChecked(true);

  status_->setObjectName("txtStatus");
  status_->setReadOnly(true);
  status_->setFocusPolicy(Qt::NoFocus);
  status_->setMinimumWidth(380);
  status_->setSizePolicy(QSizePolicy::Expanding, QSizePolicy::Ignored);
  status_->setMinimumHeight(50);

  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  AddButton(buttons, "cmdOK", "&OK", [this] { Start(); });
  stop_ = AddButton(buttons, "cmdStop", "Sto&p", [this] { StopClicked(); });
  close_ = AddButton(buttons, "cmdClose", "&Close", [this] { reject(); });
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(frame);
  rows->addWidget(status_, 1);
  rows->addLayout(buttons);
}

// One operation with both questions, so that neither a restart nor another axle falls between the steps.
void frmZORLBleed::Start() {
  const auto whole = [this] {
    status_->clear();
    const bool passed = Bleed(front_->isChecked() ? Front : Rear);
    if (!passed || IsStopped()) ShowFailure();
    if (IsStopped() && !Commands::SendOwed(StopOf(runsUntil_))) Commands::SayOwed(OwedStop);
  };
  Run(whole, close_, stop_);
}

bool frmZORLBleed::Bleed(const Axle& axle) {
  const auto confirms = [this](const QString& text, const QString& title) {
    return Dialogs::Message(this, text, title, MessageKind::Plain, MessageButtons::OkCancel);
  };
  // What a loss has cut may still run, and the notice of the loss will cover Stop.
  const auto run = [this](const std::vector<Step>& steps) {
    if (!MaySend()) return false;
    const bool passed = RunSteps(status_, steps, [this] { return IsStopped(); });
    if (!MaySend() && !IsStopped()) Commands::SendOwed(StopOf(runsUntil_));
    return passed;
  };

  if (!MaySend()) return false;
  const QStringList prepare = {T("Turn engine off and ignition on."),
                               T("Push on brake pedal with maximum force and hold. "), T("Press OK when ready")};
  if (!confirms(prepare.join('\n'), "Bleed Procedure")) return true;
  if (!AwaitIgnition()) return false;

  Commands::Forgive(OwedStop);
  return run(ValveSteps(axle, runsUntil_)) && confirms("Release brake and hit OK when ready", "Release Brake") &&
         run(PumpSteps(axle, runsUntil_));
}

// Turning the engine off has taken the link away, which may not be known yet, and the control unit may still be
// starting. Nothing has begun, so whoever answers now is connected anew.
bool frmZORLBleed::AwaitIgnition() {
  constexpr int StartMs = 15000, AgainMs = 200;
  auto* main = MainForm::Below(this);
  for (const auto end = Clock::Now() + StartMs; Clock::Now() < end && !IsStopped();) {
    if (main) main->RestartIfBack();
    if (MaySend() && InBackground(EcuAnswers) && MaySend()) return !IsStopped();
    Pause(AgainMs, [this] { return IsStopped(); });
  }
  return false;
}

void frmZORLBleed::StopClicked() {
  if (IsRunning()) return Stop();
  Commands::PostOwed(StopOf(runsUntil_), this, [this](bool taken) {
    if (!taken) ShowFailure();
  });
}

void frmZORLBleed::ShowFailure() { status_->setPlainText("Error Bleeding Valves"); }
