#pragma once

#include "apps/common/form.h"
#include "platform/clock.h"

class FailureLine;

// Switches the trailer's stop lights on and off. However it is closed, it switches them off.
class frmStopLight : public Form {
 public:
  explicit frmStopLight(QWidget* parent);
  void done(int result) override;

 private:
  void Choose(bool on);
  void Repeat();

  bool isOn_ = false;
  FailureLine* failure_;
  Timer repeat_;
};
