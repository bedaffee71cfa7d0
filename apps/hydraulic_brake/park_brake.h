#pragma once

#include "apps/common/form.h"

// Warns of a vehicle that may roll, then opens the window.
void ActuateParkBrake(QWidget* parent);

// Releases or applies the parking brake.
class frmParkBrake : public Form {
 public:
  explicit frmParkBrake(QWidget* parent);
};
