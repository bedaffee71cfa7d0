#pragma once

#include "apps/framework/outputs/switch_form.h"

// Switches the retarder relay.
class frmRelay : public SwitchTest {
 public:
  explicit frmRelay(QWidget* parent);
};
