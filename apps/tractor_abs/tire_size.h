#pragma once

#include "apps/framework/memory/memory_form.h"

// Shows the tire sizes that the ECU is set to.
class frmTireSize : public MemoryForm {
 public:
  explicit frmTireSize(QWidget* parent);
};
