#include "apps/trailer_ebs/checks/check_form.h"

#include <QLabel>
#include <QPushButton>
#include <QVBoxLayout>

#include "apps/common/translation.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"
#include "apps/trailer_ebs/ecu/commands.h"
#include "platform/clock.h"

CheckForm::CheckForm(QWidget* parent, ConnectedTrailer& trailer, Outcome& result, int tickMs)
    : StoppableForm(parent),
      trailer_(this, trailer),
      result_(result),
      tickMs_(tickMs),
      status_(new QLabel),
      failure_(new FailureLine) {
  constexpr int StatusLines = 8;
  result_ = Outcome::NotPassed;
  status_->setObjectName("txtStatus");
  status_->setFrameShape(QFrame::StyledPanel);
  status_->setMargin(4);
  status_->setAlignment(Qt::AlignTop);
  status_->setWordWrap(true);
  status_->setFixedHeight(StatusLines * fontMetrics().lineSpacing() + 12);
  status_->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Fixed);
  SetBackground(status_, Qt::white);
  Timer::Once(this, 0, [this] {
    ShowValues();
    BeforeFirstRun();
    if (isVisible()) Start();
  });
}

Bench CheckForm::OwnBench() {
  return {.status = trailerEbs,
          .start = [this](const Routine& routine) { return Wait(0) && ECU_TrailerNKT::StartRoutine(routine); },
          .wait = [this](int milliseconds) { return Wait(milliseconds) && ECU_TrailerNKT::Answers() && Wait(0); }};
}

void CheckForm::Arrange(QLayout* values, QBoxLayout* buttons, const char* closeName, const char* closeTip,
                        QPushButton* stop) {
  stop_ = stop;
  buttons->insertStretch(0);
  close_ = AddButton(
      buttons, closeName, "&Close", [this] { reject(); }, closeTip);
  auto* rows = new QVBoxLayout(this);
  rows->addLayout(values, 1);
  rows->addWidget(status_);
  rows->addWidget(failure_);
  rows->addLayout(buttons);
  close_->setFocus();
}

void CheckForm::Start() {
  startsAgain_ = true;
  if (IsRunning()) return;
  if (stop_) stop_->setEnabled(true);
  const auto runs = [this] {
    while (AwaitTrailer() && RunSteps()) continue;
  };
  Run(runs, close_, stop_);
  if (stop_) stop_->setEnabled(false);
  if (Steps().IsOver()) reject();
}

bool CheckForm::RunSteps() {
  startsAgain_ = false;
  result_ = Outcome::NotPassed;
  const bool begun = Steps().Begin();
  Show();
  if (!begun) return false;

  isTicking_ = true;
  while (!Steps().IsOver() && Wait(tickMs_)) Steps().Tick();
  isTicking_ = false;
  Show();
  const bool hasEnded = AfterRun(link_);
  if (hasEnded && Steps().HasPassed()) result_ = Outcome::Passed;
  failure_->Show(!hasEnded);
  if (Steps().IsOver()) Wait(tickMs_);  // to be read
  return startsAgain_ || !Steps().IsOver() || (!hasEnded && link_.WasLost());
}

// False when the test is stopped meanwhile, as it is at another trailer.
bool CheckForm::AwaitTrailer() {
  while (!IsStopped() && !trailer_.IsThere() && !IsStopped()) {
    status_->setText(T("The link to the ECU is lost. The test begins again when it is back."));
    failure_->Show(true);
    WaitUntil([this] { return LinkIsUp() || IsStopped(); });
  }
  if (IsStopped()) return false;
  if (std::exchange(link_, {}).WasLost()) ECU_TrailerNKT::StopBroadcast(this);
  return true;
}

bool CheckForm::Wait(int milliseconds) {
  Show();
  return Pause(milliseconds, [this] { return IsInterrupted(); });
}

void CheckForm::Show() {
  status_->setText(Steps().Text());
  if (!IsInterrupted()) failure_->Show(Steps().IsRoutineRefused());
  ShowValues();
}
