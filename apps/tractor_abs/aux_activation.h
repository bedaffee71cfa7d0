#pragma once

#include "apps/framework/outputs/switch_form.h"

// Switches the auxiliary outputs.
class frmAuxActivation : public SwitchTest {
 public:
  explicit frmAuxActivation(QWidget* parent);
};
