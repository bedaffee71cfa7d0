#pragma once

#include <QWidget>
#include <array>

#include "apps/trailer_abs/orientation_plans.h"

class ValueBox;

// The trailer from above, its front to the left: the numbered tires, the sensor expected at each, and the ECU.
class TrailerDiagram : public QWidget {
 public:
  TrailerDiagram();

  void ShowPlan(const OrientationPlan& plan);  // keeps the colours
  void Colour(int tire, const QColor& colour);
  void ClearColours();

 protected:
  void paintEvent(QPaintEvent*) override;

 private:
  void PaintEcu(QPainter& painter) const;

  OrientationPlan plan_;
  std::array<ValueBox*, 4> labels_;  // by the tire's number less 1
};
