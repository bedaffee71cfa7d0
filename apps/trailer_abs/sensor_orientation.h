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
  bool MayRecord() override;
  void Numbered(Sensor sensor) override;
  void Stopped() override { ShowWarning(); }
  void Closed(TestResults& results) override;

  QWidget* Choice(const char* caption, const QString& name, const std::function<void(bool front)>& choose);
  void WatchWheels();
  bool AreAtRest() const;
  void Begin();
  void Judge();
  void ShowPlan();
  void ShowWarning();
  void Instruct(const QString& instruction, const char* title = nullptr);
  void ShowText(const QString& text, bool isWrong);

  const OrientationTest test_;
  Mounting mounting_;
  OrientationPlan plan_;

  struct Spin {
    Sensor sensor;
    int cycle;  // of polls, in which it was first seen
  };
  std::vector<Spin> spins_;
  int turnedAtCycle_;       // at least one wheel, or the window has opened
  bool isWaiting_ = false;  // for the wheels to stand
  // By the layout that was chosen when the last sensor was numbered.
  enum class Order { Correct, Wrong, Unclear } order_ = Order::Correct;
  Facing testedFacing_ = Facing::Front;

  TrailerDiagram* diagram_;
  QLabel* instructions_;
  Timer watch_;
};
