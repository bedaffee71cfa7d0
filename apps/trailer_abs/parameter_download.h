#pragma once

#include "apps/trailer_abs/service_form.h"

class QListWidget;
class QPlainTextEdit;
class ValueBox;

// Writes a file of remote I/O parameters from the program folder into an ECU that has such inputs and outputs.
class frmBLEXDownload : public ServiceForm {
 public:
  explicit frmBLEXDownload(QWidget* parent);

 private:
  void Read() override;
  void Write() override;
  QString Download();  // how it went

  QListWidget* files_;
  ValueBox *partNumber_, *serialNumber_, *faults_;
  QPlainTextEdit* status_;
  QString file_;  // chosen
};
