#pragma once

#include "apps/common/form.h"
#include "apps/trailer_ebs/findings.h"
#include "platform/clock.h"

class FailureLine;
class QLabel;

// Lets the trailer's warning lamp blink; the technician's answer is the result.
class frmLampTest : public Form {
 public:
  frmLampTest(QWidget* parent, Findings& findings);

 private:
  void Toggle();

  bool isOn_ = false;
  QLabel* indicator_;
  FailureLine* failure_;
  Timer blink_;
};
