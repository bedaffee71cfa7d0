#pragma once

#include <array>

#include "apps/levelling/levelling_ecu.h"
#include "apps/levelling/moving_form.h"

// Leads through the normal, the high and the low level, lets the control unit store each, and tells its verdict.
class frmKIVCalibrate : public MovingForm {
 public:
  // `showLevels` runs after the verdict, within its operation.
  frmKIVCalibrate(QWidget* parent, Mover& mover, const char* cancelCaption, std::function<void()> showLevels);

  void Abandon();  // ends a calibration that has no verdict yet, as failed

 private:
  enum Step { Normal, High, Low, Verifying, Finished };

  QWidget* MakeLevelsFrame();
  void Begin();
  void Calibrate();
  bool AreStored() const;
  void Verify();
  void Finish(bool succeeded);
  void ShowStep(bool failed = false);
  void BeforeClosing() override { Abandon(); }

  const std::function<void()> showLevels_;
  Step step_ = Normal;
  std::array<ValueBox*, 3> levels_;  // by step
  std::array<int, 3> heights_ = {};  // that they were stored at
  QPlainTextEdit* status_;
};
