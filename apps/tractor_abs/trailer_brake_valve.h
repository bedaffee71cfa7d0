#pragma once

#include "apps/common/form.h"
#include "platform/clock.h"

class QPlainTextEdit;

enum class TrailerValveTestMode { WithAbsValve = 1, N61 = 2, Standard = 3 };

// Drives the trailer brake valve: on and off until it is stopped, or together with the ABS valve in a fixed sequence.
class frmTrailerBrakeValve : public Form {
 public:
  frmTrailerBrakeValve(QWidget* parent, TrailerValveTestMode mode);

 private:
  void Start();
  void Stop();
  void Cycle();

  const TrailerValveTestMode mode_;
  QPlainTextEdit* status_;
  Timer timer_;
};
