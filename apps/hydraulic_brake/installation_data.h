#pragma once

#include "apps/framework/memory/memory_form.h"

// Shows the gas pressure of both accumulators.
class frmPreChargePressure : public MemoryForm {
 public:
  explicit frmPreChargePressure(QWidget* parent);
};

// Shows what the control unit was built for.
class frmHardwareSettings : public MemoryForm {
 public:
  explicit frmHardwareSettings(QWidget* parent);
};
