#pragma once

#include "apps/framework/memory/memory_form.h"

// Shows the state of the roll-stability control.
class frmRSCData : public MemoryForm {
 public:
  explicit frmRSCData(QWidget* parent);

 private:
  void ShowStates();

  ValueBox *brake_, *engine_, *accelerometer_;
  Timer timer_;
};
