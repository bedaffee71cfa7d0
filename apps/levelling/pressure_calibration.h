#pragma once

#include <QStringList>

#include "apps/levelling/moving_form.h"

// Lets the technician empty the bellows, and the control unit take that as no pressure.
class frmKIVCalPressure : public MovingForm {
 public:
  frmKIVCalPressure(QWidget* parent, Mover& mover);

 private:
  void Calibrate();
  void ShowStatus();
  void changeEvent(QEvent* event) override;

  QStringList lines_;  // English
  QPlainTextEdit* status_;
};
