#pragma once

#include "apps/framework/outputs/switch_form.h"

// Switches the retarder relay.
class frmRelay : public SwitchTest {
 public:
  frmRelay(QWidget* parent, uint8_t code);  // that switches it on
};
