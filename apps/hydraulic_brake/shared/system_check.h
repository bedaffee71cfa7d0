#pragma once

#include "apps/framework/memory/memory_form.h"
#include "apps/hydraulic_brake/shared/brake_ecu.h"

// Shows whether the check at the end of the line is marked as done, and marks it.
class frmSystemCheckStatus : public MemoryForm {
 public:
  frmSystemCheckStatus(QWidget* parent, AccessEnd accessEnd);

 private:
  void SetFlag();

  const AccessEnd accessEnd_;
  ValueBox* status_;
  FailureLine* failure_;
  bool isSet_ = false;  // as it was read last
};
