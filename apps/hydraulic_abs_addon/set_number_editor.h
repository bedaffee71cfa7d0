#pragma once

#include "apps/framework/memory/memory_form.h"
#include "apps/hydraulic_brake/shared/parameter_set.h"

// Shows the number of the parameter set, and writes another one.
class frmReadParameterSet : public MemoryForm {
 public:
  frmReadParameterSet(QWidget* parent, BrakeOptions& options);

 private:
  void Write();

  BrakeOptions& options_;
  ValueBox* number_;
};
