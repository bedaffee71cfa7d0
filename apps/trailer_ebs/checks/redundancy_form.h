#pragma once

#include "apps/trailer_ebs/checks/check_form.h"
#include "apps/trailer_ebs/checks/redundancy_steps.h"

class ValueBox;

// Shows the pressures of the redundancy test and its verdict on each modulator.
class frmRedundancyTest : public CheckForm {
 public:
  frmRedundancyTest(QWidget* parent, ConnectedTrailer& trailer);

 private:
  CheckSteps& Steps() override { return steps_; }
  void ShowValues() override;

  struct Row {
    ValueBox *target, *actual;
    QLabel* verdict;
  };
  RedundancySteps steps_{OwnBench()};
  std::vector<Row> rows_;
  ValueBox *supply_, *control_;
};
