#pragma once

#include "apps/framework/switch_test.h"

// Switches the ABS, ATC and trailer warning lamps.
class frmLamps : public SwitchTest {
 public:
  explicit frmLamps(QWidget* parent);
};
