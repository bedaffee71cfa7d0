#pragma once

#include "apps/framework/memory/memory_form.h"

// Shows the bytes of the parameter set.
class frmReadParameterSet : public MemoryForm {
 public:
  explicit frmReadParameterSet(QWidget* parent);
};
