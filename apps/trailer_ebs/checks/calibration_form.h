#pragma once

#include <optional>

#include "apps/common/form.h"
#include "apps/trailer_ebs/checks/tested_trailer.h"
#include "platform/clock.h"

class QPushButton;
class ValueBox;

// Shows the height sensor of a mechanical suspension, and calibrates it.
class frmSuspensionCal : public Form {
 public:
  frmSuspensionCal(QWidget* parent, ConnectedTrailer& trailer);

 private:
  void ShowHeight(std::optional<int> counts);
  void Calibrate(int sensor);

  TestedTrailer trailer_;
  Outcome& result_;
  ValueBox* height_;
  QPushButton* calibrateFirst_;
  Timer read_;
};
