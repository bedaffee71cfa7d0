#pragma once

#include "apps/framework/switch_test.h"

// Switches the auxiliary outputs.
class frmAuxActivation : public SwitchTest {
 public:
  explicit frmAuxActivation(QWidget* parent);
};
