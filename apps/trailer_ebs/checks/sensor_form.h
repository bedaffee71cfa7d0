#pragma once

#include "apps/trailer_ebs/checks/check_form.h"
#include "apps/trailer_ebs/checks/sensor_steps.h"

class AxleDiagram;
class ValueBox;

// Shows which tire is to be spun, and which sensors have turned.
class frmSensorOrientation : public CheckForm {
 public:
  frmSensorOrientation(QWidget* parent, ConnectedTrailer& trailer);

 private:
  QWidget* SensorTable();
  CheckSteps& Steps() override { return steps_; }
  void ShowValues() override;
  void BeforeFirstRun() override;
  bool AfterRun(const LinkWatch& link) override;
  bool EndsWithStop() const override { return IsTicking(); }

  struct Row {
    ValueBox *seen, *speed;
  };
  const SensorSpeeds& maxSpeeds_;
  SensorSteps steps_;
  std::vector<Row> rows_;
  AxleDiagram* diagram_;
  ValueBox* supply_;
};
