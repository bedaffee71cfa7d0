#pragma once

#include "apps/trailer_abs/orientation_plans.h"
#include "apps/trailer_abs/spin_form.h"

class QLabel;
class TrailerDiagram;

// Asks for one tire after the other, and checks that each turns the sensor that the ECU expects there.
class frmSensorOrientation : public SpinForm {
 public:
  frmSensorOrientation(QWidget* parent, OrientationTest test, const TrailerEcu& unit, TestResults& results);

 private:
  void Started() override;
  void Numbered(Sensor sensor, int place) override;
  void Stopped() override { ShowWarning(); }
  void Closed(TestResults& results) override;

  QWidget* Choice(const char* caption, const QString& name, const std::function<void(bool front)>& choose);
  void ShowPlan();
  void ShowWarning();
  void Instruct(const QString& instruction, const char* title = nullptr);
  void ShowText(const QString& text, bool isWrong);

  const OrientationTest test_;
  Mounting mounting_;
  OrientationPlan plan_;
  bool isOrderCorrect_ = true;
  Facing testedFacing_ = Facing::Front;  // chosen when the last sensor was numbered

  TrailerDiagram* diagram_;
  QLabel* instructions_;
};
