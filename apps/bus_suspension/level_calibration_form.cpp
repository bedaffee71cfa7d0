#include "apps/bus_suspension/level_calibration_form.h"

#include <QBoxLayout>
#include <QGroupBox>
#include <QPushButton>

#include "apps/bus_suspension/sova_memory.h"
#include "apps/bus_suspension/sova_status.h"
#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/buttons.h"

namespace {

struct LevelStep {
  const char *caption, *style;
};
constexpr LevelStep Steps[] = {
    {"Calibrate NORMAL Level           ", ""},
    {"      Calibrate UPPER Level      ", "QGroupBox { color: blue }"},
    {"            Calibrate LOWER Level", "QGroupBox { color: magenta }"},
};
constexpr int RestMs = 1000;

}  // namespace

frmCalibrate::frmCalibrate(QWidget* parent) : frmRaiseLower(parent), rest_(this, [this] { AllowCalibrate(); }) {
  setWindowTitle("Calibrate");
  calibrate_ = AddButton(
      buttons_, "cmdCalibrate", "Cali&brate", [this] { Calibrate(); }, "Calibrate the current level");
  buttons_->removeWidget(close_);
  buttons_->addWidget(close_);
  setTabOrder(calibrate_, close_);
  ShowStep();
  OnLinkChange();
  WatchLink(this, [this] { OnLinkChange(); });
}

// What comes back may be another bus.
void frmCalibrate::OnLinkChange() {
  levels_.reset();
  AllowCalibrate();
  const auto follow = [this] {
    if (!isVisible()) return;
    if (run_ && run_->WasLost()) {
      FailRun();
      close();
    } else if (MaySend() && !levels_) {
      ReadLevels();
    }
  };
  Timer::Once(this, 0, [this, follow] { AfterBusy(this, follow); });
}

void frmCalibrate::ReadLevels() {
  levels_ = ReadCalibrationLevels(this);
  AllowCalibrate();
  if (!levels_) Dialogs::Message(this, Unreadable.text, Unreadable.title);
}

void frmCalibrate::AllowCalibrate() {
  const bool isAllowed = levels_ && MaySend() && !rest_.IsActive();
  if (!isAllowed) calibrate_->clearFocus();  // else it would wander on, and a blank press whatever it met
  calibrate_->setEnabled(isAllowed);
  if (isAllowed && step_ > 0 && !focusWidget()) calibrate_->setFocus();
}

void frmCalibrate::ShowStep() {
  frame_->setTitle(Steps[step_].caption);
  frame_->setStyleSheet(Steps[step_].style);
  close_->setEnabled(step_ == 0);
}

void frmCalibrate::Calibrate() {
  EndMovement();
  const Outcome outcome = TakeLevel();
  if (outcome == Outcome::NotTried) return;
  if (outcome == Outcome::GoesOn) {
    rest_.StartOnce(RestMs);
    AllowCalibrate();
    return ShowStep();
  }
  run_.reset();
  if (outcome == Outcome::Complete)
    Dialogs::Say(this, step_ == 1 ? "Normal Level Calibrated" : "Three Levels Calibrated", "Calibration Complete");
  close();
}

frmCalibrate::Outcome frmCalibrate::TakeLevel() {
  const Operation operation(this);
  if (!StandsStill()) return Outcome::NotTried;
  if (step_ == 0) {
    run_.emplace();
    before_ = ReadCalibration(this);
    if (!BeginCalibrationRun(this)) return Outcome::Failed;
  }
  if (run_->WasLost()) return FailRun();
  bool isCut = false;
  const Answer answer = InBackground([&isCut] {
    const Commands::StopWatch stops;
    const Answer answer = AnswerTo(ecu.KIV_Calibrate(0));
    isCut = answer == Answer::None && stops.HasCut();
    return answer;
  });
  const bool isTaken = answer == Answer::Accepted || (answer == Answer::None && IsStored());
  if (run_->WasLost() || (!isTaken && !isCut)) return FailRun();
  if (!isTaken) return BeginAnew();
  ReadCalibration(this);  // waits for the control unit: it may be away behind a level, and would miss a movement
  if (++step_ < *levels_) return Outcome::GoesOn;
  return CompleteCalibrationRun(this) ? Outcome::Complete : Outcome::Failed;
}

// Unanswered, the command can't be repeated. Only a level that has changed to the present heights shows that it was
// taken.
bool frmCalibrate::IsStored() {
  constexpr int Swing = 5;  // of a bus that stands, in counts
  Pause(5000, [due = PollCycles() + 2] { return PollCycles() >= due || !LinkIsUp(); });  // the present heights
  const auto stored = ReadCalibration(this);
  if (!stored || !before_) return false;
  const auto& [front, rearLeft] = stored->levels[step_];
  const auto& old = before_->levels[step_];
  return (front != old.front || rearLeft != old.rearLeft) && std::abs(front - sovaStatus.DistanceFront) <= Swing &&
         std::abs(rearLeft - sovaStatus.DistanceRearLeft) <= Swing;
}

// After the technician's Stop nobody knows which level the control unit awaits.
frmCalibrate::Outcome frmCalibrate::BeginAnew() {
  run_.reset();
  step_ = 0;
  return Outcome::GoesOn;
}

frmCalibrate::Outcome frmCalibrate::FailRun() {
  run_.reset();
  Dialogs::Say(this, CalibrationError.text, CalibrationError.title);
  return Outcome::Failed;
}
