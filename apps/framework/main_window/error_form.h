#pragma once

#include <QLabel>

#include "apps/common/form.h"

// Tells that the link to the control unit is lost.
class frmErr : public Form {
 public:
  explicit frmErr(QWidget* parent);
  void SetMessage(const QStringList& lines);  // English

 private:
  QLabel* message_;
};
