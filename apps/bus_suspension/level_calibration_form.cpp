#include "apps/bus_suspension/level_calibration_form.h"

#include <QBoxLayout>
#include <QGroupBox>
#include <QPushButton>

#include "apps/bus_suspension/sova_memory.h"
#include "apps/common/background.h"
#include "apps/common/dialogs.h"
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
  if (outcome == Outcome::Taken) {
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
    if (!BeginCalibrationRun(this)) return Outcome::Failed;
  }
  if (run_->WasLost() || InBackground([] { return ecu.KIV_Calibrate(0); }) != 0 || run_->WasLost()) return FailRun();
  if (++step_ < *levels_) return Outcome::Taken;
  return CompleteCalibrationRun(this) ? Outcome::Complete : Outcome::Failed;
}

frmCalibrate::Outcome frmCalibrate::FailRun() {
  run_.reset();
  Dialogs::Say(this, CalibrationError.text, CalibrationError.title);
  return Outcome::Failed;
}
