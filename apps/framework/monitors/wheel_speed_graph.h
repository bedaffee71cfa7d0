#pragma once

#include <functional>
#include <vector>

#include "apps/common/form.h"
#include "apps/framework/monitors/bar_graph.h"
#include "platform/clock.h"

class QRadioButton;

// The wheels' speeds as bars, in RPM or MPH; the choice is kept for the program's title.
class frmWheelSpeedGrph : public Form {
 public:
  // In RPM, in the order FL, FR, RL, RR, 3L, 3R; empty: there are no sensors.
  using Speeds = std::function<std::vector<double>()>;

  frmWheelSpeedGrph(QWidget* parent, const QString& program, const Speeds& speeds);
  ~frmWheelSpeedGrph() override;

 private:
  void ChangeUnit();
  void Refresh();

  QString settingsKey_;
  Speeds speeds_;
  BarGraph* graph_;
  QRadioButton *rpm_, *mph_;
  Timer timer_;
};

class frmGraphOptions : public Form {
 public:
  frmGraphOptions(QWidget* parent, BarGraph* graph);
};
