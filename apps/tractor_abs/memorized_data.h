#pragma once

#include "apps/common/form.h"

// Shows which components the ECU has learned.
class frmMemorizedData : public Form {
 public:
  explicit frmMemorizedData(QWidget* parent);
};
