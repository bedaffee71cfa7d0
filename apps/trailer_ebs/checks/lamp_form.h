#pragma once

#include "apps/common/form.h"
#include "apps/trailer_ebs/checks/tested_trailer.h"
#include "platform/clock.h"

class FailureLine;
class QLabel;

// Lets the trailer's warning lamp blink; the technician's answer is the result.
class frmLampTest : public Form {
 public:
  frmLampTest(QWidget* parent, ConnectedTrailer& trailer);

 private:
  void Toggle();

  TestedTrailer trailer_;
  bool isOn_ = false;
  QLabel* indicator_;
  FailureLine* failure_;
  Timer blink_;
};
