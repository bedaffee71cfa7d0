#pragma once

#include "apps/framework/outputs/switch_form.h"

// Switches the ABS, ATC and trailer warning lamps.
class frmLamps : public SwitchTest {
 public:
  explicit frmLamps(QWidget* parent);
};
