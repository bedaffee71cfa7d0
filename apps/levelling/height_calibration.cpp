#include "apps/levelling/height_calibration.h"

#include <QFormLayout>
#include <QGroupBox>
#include <QPlainTextEdit>

#include "apps/common/background.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/buttons.h"

namespace {

using ECU_KIV::Routine;

struct Level {
  const char *label, *name;
  Routine routine;
};
constexpr Level Levels[] = {{"Normal Level :", "normal", Routine::StoreNormal},
                            {"High Level :", "high", Routine::StoreHigh},
                            {"Low Level :", "low", Routine::StoreLow}};

const QString VerifyingText = "Verifying Calibration...";

Answer Start(Routine routine) {
  return InBackground([routine] { return ECU_KIV::StartRoutine(routine); });
}

// The height that was last polled may be from before the stop. It lasts at least a second, or a double click would
// store one height as two levels. The control unit may be away for some seconds when it has stored one.
void AwaitFreshHeight() {
  const int due = PollCycles() + 2;
  Pause(1000);
  Pause(4000, [due] { return PollCycles() >= due || !LinkIsUp(); });
}

}  // namespace

frmKIVCalibrate::frmKIVCalibrate(QWidget* parent, Mover& mover, const char* cancelCaption,
                                 std::function<void()> showLevels)
    : MovingForm(parent, "Calibrate KIV", mover), showLevels_(std::move(showLevels)), status_(MakeStatusBox()) {
  auto* calibrate = new QHBoxLayout;
  AddEcuButton(
      calibrate, "cmdCalibrate", "Cali&brate", [this] { Calibrate(); }, "Calibrate current level");
  auto* frames = new QHBoxLayout;
  frames->addWidget(MakeMovingFrame(1000, calibrate), 1);
  frames->addWidget(MakeLevelsFrame());
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  AddButton(
      buttons, "cmdCancel", cancelCaption, [this] { reject(); }, "Close form");

  auto* rows = new QVBoxLayout(this);
  rows->addLayout(frames);
  rows->addWidget(new QLabel("Status:"));
  rows->addWidget(status_);
  rows->addLayout(buttons);

  ShowStep();
  WatchLink(this, [this] {
    if (!MaySend()) Finish(false);
  });
  Timer::Once(this, 0, [this] { Begin(); });
}

QWidget* frmKIVCalibrate::MakeLevelsFrame() {
  auto* frame = new QGroupBox("Calibration Values");
  auto* rows = new QFormLayout(frame);
  for (const Step step : {High, Normal, Low}) {
    levels_[step] = new ValueBox(QString("lblLevel%1").arg(step), 6);
    levels_[step]->Display({}, {});
    rows->addRow(Levels[step].label, levels_[step]);
  }
  return frame;
}

// The control unit may refuse, being still in a calibration that was left before its first level.
void frmKIVCalibrate::Begin() {
  if (step_ != Normal) return;
  const Operation operation(this);
  const bool isAnswered = Start(Routine::BeginLevels) != Answer::None;
  if (step_ == Normal) ShowStep(!isAnswered);
}

void frmKIVCalibrate::ShowStep(bool failed) {
  const QString name = Levels[step_].name;
  levels_[step_]->Display({}, Qt::green);
  status_->setPlainText("Calibrating " + name.toUpper() + " Level...\nAdjust vehicle to the " + name +
                        " level and then select the Calibrate button" + (failed ? "\nCritical Error!!" : ""));
}

void frmKIVCalibrate::Calibrate() {
  const Step step = step_;
  if (step > Low) return;
  mover.StopWhatRuns();
  const Operation operation(this);
  const bool isTaken = Start(Levels[step].routine) == Answer::Accepted;
  if (isTaken || step == Low) AwaitFreshHeight();
  heights_[step] = levellingStatus.HeightCounts;
  const bool isStored = isTaken || (step == Low && AreStored());
  if (step_ == Finished) return;  // the link was lost
  if (!isStored) return ShowStep(true);
  levels_[step]->Display(HeightText(), {});
  step_ = Step(step + 1);
  step_ == Verifying ? Verify() : ShowStep();
}

// With the last level the control unit may store all three without an answer, and refuse to do so again.
bool frmKIVCalibrate::AreStored() const {
  constexpr int Swing = 5;  // of a vehicle that stands, in counts
  const auto levels = InBackground(ECU_KIV::ReadLevels);
  const auto is = [this](std::optional<int> stored, Step step) {
    return stored && std::abs(*stored - heights_[step]) <= Swing;
  };
  return is(levels.normal, Normal) && is(levels.high, High) && is(levels.low, Low);
}

void frmKIVCalibrate::Verify() {
  status_->setPlainText(VerifyingText);
  RunInBackground(ECU_KIV::EndCalibration);
  Pause(1500);  // the control unit checks and stores the levels
  const bool succeeded = InBackground(ECU_KIV::ReadCalibrationSucceeded);
  Pause(300);
  Finish(succeeded);
  if (MaySend()) showLevels_();
}

void frmKIVCalibrate::Abandon() {
  if (step_ == High || step_ == Low) {
    const Operation operation(this);
    RunInBackground(ECU_KIV::EndCalibration);
    Pause(600);
    InBackground(ECU_KIV::ReadCalibrationSucceeded);
  }
  Finish(false);
}

void frmKIVCalibrate::Finish(bool succeeded) {
  if (step_ == Finished) return;
  if (step_ != Verifying) levels_[step_]->Display({}, {});
  status_->setPlainText((step_ == Verifying ? VerifyingText : "") +
                        (succeeded ? "Calibration Successful" : "Calibration Failed"));
  step_ = Finished;
}
