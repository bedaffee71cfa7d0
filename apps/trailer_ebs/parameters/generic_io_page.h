#pragma once

#include <QWidget>

#include "apps/trailer_ebs/parameters/generic_io.h"

class QCheckBox;

// The wizard's page that gives the generic inputs and outputs one application, and special functions.
class frmGIOSelection : public QWidget {
 public:
  explicit frmGIOSelection(const ParameterSet& set);

  ParameterSet Result() const { return choices_.LaidOver(set_); }

 private:
  void ChooseApplication(int application, bool isChecked);
  void ChooseSpecial(bool isChecked);

  const ParameterSet set_;
  GioChoices choices_;
  std::vector<QCheckBox*> applications_;
  QCheckBox* special_;
};
