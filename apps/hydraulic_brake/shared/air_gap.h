#pragma once

#include "apps/framework/memory/memory_form.h"

// Shows how the control unit grades the gap between each wheel's sensor and its tooth wheel.
class frmAirGapSize : public MemoryForm {
 public:
  explicit frmAirGapSize(QWidget* parent);
};
