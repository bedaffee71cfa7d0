#pragma once

#include "apps/trailer_abs/service_form.h"

class QLineEdit;
class QRadioButton;
class ValueBox;

// The distance that the trailer has run, and that of its next service.
class frmServiceInfo : public ServiceForm {
 public:
  explicit frmServiceInfo(QWidget* parent);

 private:
  void Read() override;
  void Write() override;
  void SwitchUnit(double kmPerUnit);
  QString DistanceText(double km) const;
  const char* ComplaintAbout(std::optional<double> distance) const;
  bool WriteKwp(double km);

  ValueBox* current_;
  QLineEdit* service_;
  QWidget* units_;
  double kmPerUnit_ = KmPerMile;
};
