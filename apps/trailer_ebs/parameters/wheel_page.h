#pragma once

#include <QWidget>

#include "apps/trailer_ebs/parameters/controls.h"

// The wizard's last page: roll stability, tires and pole wheels. It also shows how the saving goes on.
class frmQRVParm3 : public QWidget {
 public:
  frmQRVParm3(const ParameterSet& set, bool hasSensorsEf);

  std::optional<ParameterSet> Result();
  void ShowStatus(const QString& text) { status_->setText(text); }

 private:
  QWidget* RollStabilityFrame();
  QWidget* WheelFrame(bool hasSensorsEf);

  FieldBoxes boxes_;
  RollStability rollStability_;
  QLineEdit* status_;
};
