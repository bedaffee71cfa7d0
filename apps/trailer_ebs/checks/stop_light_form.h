#pragma once

#include "apps/common/form.h"
#include "apps/trailer_ebs/checks/tested_trailer.h"
#include "platform/clock.h"

class FailureLine;

// Switches the trailer's stop lights on and off. However it is closed, it switches them off.
class frmStopLight : public Form {
 public:
  frmStopLight(QWidget* parent, ConnectedTrailer& trailer);
  void done(int result) override;

 private:
  void Choose(bool on);
  void Repeat();
  void SwitchOff();

  TestedTrailer trailer_;
  bool isOn_ = false, wasOn_ = false;
  FailureLine* failure_;
  Timer repeat_;
};
