#pragma once

#include "apps/framework/outputs/sequence_form.h"

class QComboBox;

// Cycles the ABS valves, the traction control valve and the front-axle differential valve.
class frmValves : public SequenceTest {
 public:
  explicit frmValves(QWidget* parent);

 private:
  void Chosen(int choice) override;
  std::vector<Step> AbsValveSteps(int valve) const;

  QComboBox* buildUpTime_;
};
