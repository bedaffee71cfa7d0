#pragma once

#include "apps/common/form.h"
#include "platform/clock.h"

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
  Timer timer_;
  uint8_t engineValue_ = 0;
};
