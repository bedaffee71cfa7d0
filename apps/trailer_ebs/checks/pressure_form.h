#pragma once

#include "apps/trailer_ebs/checks/check_form.h"
#include "apps/trailer_ebs/checks/pressure_steps.h"

class ValueBox;

// Shows the pressure test's points, one row for each modulator.
class frmPressureTest : public CheckForm {
 public:
  frmPressureTest(QWidget* parent, ConnectedTrailer& trailer);

 private:
  QWidget* PointTable();
  CheckSteps& Steps() override { return steps_; }
  void ShowValues() override;

  struct Row {
    ValueBox* actual;
    QLabel* verdict;
  };
  PressureSteps steps_{OwnBench()};
  std::vector<Row> rows_;
  ValueBox *supply_, *demand_;
};
