#pragma once

#include "apps/framework/switch_test.h"

// Switches the retarder relay.
class frmRelay : public SwitchTest {
 public:
  explicit frmRelay(QWidget* parent);
};
