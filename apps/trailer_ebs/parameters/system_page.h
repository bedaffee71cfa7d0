#pragma once

#include <QWidget>
#include <functional>

#include "apps/trailer_ebs/parameters/system_choices.h"

class AxleDiagram;
class QButtonGroup;

// The wizard's first page: what kind of trailer it is, and where its sensors are.
class frmQRVParm1 : public QWidget {
 public:
  explicit frmQRVParm1(const ParameterSet& set);

  const SystemChoices& Choices() const { return choices_; }
  ParameterSet Result() const { return choices_.LaidOver(set_); }
  AxleLayout Layout() const { return choices_.Layout(set_); }

 private:
  QButtonGroup* Group(std::function<void(int id)> choose);
  QWidget* MountingFrame();
  QWidget* AxleFrame();
  void UpdateDisplay();

  const ParameterSet set_;
  SystemChoices choices_;
  QButtonGroup *vehicleTypes_, *axles_, *systems_, *suspensions_, *cables_, *sensorsCd_, *sensorsEf_, *lifts_;
  AxleDiagram* diagram_;
};
