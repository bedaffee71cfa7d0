#pragma once

#include "apps/framework/windows/stoppable_form.h"

class QPlainTextEdit;

// Sends the command, and says whether the control unit took it.
void DrainReservoir(QWidget* parent);

// Lets the pressure out of the rear accumulator, then out of the front one.
class frmDrainAccumulators : public StoppableForm {
 public:
  explicit frmDrainAccumulators(QWidget* parent);

 private:
  void Deplete();

  QPlainTextEdit* status_;
  QAbstractButton* close_;
};
