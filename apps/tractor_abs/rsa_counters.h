#pragma once

#include "apps/framework/memory/memory_form.h"

// Shows how often the ECU has counted roll-stability events.
class frmRSACounters : public MemoryForm {
 public:
  explicit frmRSACounters(QWidget* parent);
};
