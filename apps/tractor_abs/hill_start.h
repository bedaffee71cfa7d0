#pragma once

#include "apps/framework/outputs/switch_form.h"

class ValueBox;

// Switches the lamp of the hill start aid and shows its switch.
class frmHillStart : public SwitchTest {
 public:
  explicit frmHillStart(QWidget* parent);

 private:
  void AskSwitch();

  ValueBox* switch_;
  Timer timer_;
};
