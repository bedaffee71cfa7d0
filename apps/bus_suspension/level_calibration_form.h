#pragma once

#include <optional>

#include "apps/bus_suspension/calibration.h"
#include "apps/bus_suspension/raise_lower_form.h"
#include "apps/framework/link/link.h"

// The technician brings the bus to each level in turn, and the control unit takes its height.
class frmCalibrate : public frmRaiseLower {
 public:
  explicit frmCalibrate(QWidget* parent);

 private:
  enum class Outcome { NotTried, GoesOn, Complete, Failed };
  void OnLinkChange();
  void ReadLevels();
  void AllowCalibrate();
  void ShowStep();
  void Calibrate();
  Outcome TakeLevel();
  bool IsStored();
  Outcome BeginAnew();
  Outcome FailRun();

  QPushButton* calibrate_;
  std::optional<int> levels_;          // that this control unit takes
  int step_ = 0;                       // the levels that it has taken
  std::optional<Calibration> before_;  // the levels that the control unit had when the first was taken
  std::optional<LinkWatch> run_;       // since the first of them; after a loss nobody knows its step
  Timer rest_;                         // after a level: a double click would store one height as two
};
