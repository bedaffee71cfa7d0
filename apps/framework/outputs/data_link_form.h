#pragma once

#include "apps/common/form.h"
#include "apps/framework/link/repetition.h"

class FailureLine;
class QRadioButton;

// Lets the control unit send its engine or retarder command until it is stopped.
class frmDLink : public Form {
 public:
  explicit frmDLink(QWidget* parent);

 private:
  void Send();

  QRadioButton *engine_, *retarder_;
  FailureLine* failure_;
  Repetition repetition_;
  uint8_t engineValue_ = 0;
  bool isOn_ = false;  // by the last command that was taken
};
