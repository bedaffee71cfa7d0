#pragma once

#include <QWidget>

#include "apps/trailer_ebs/axle_layout.h"

// The trailer from above, its front to the left: tires, their sensors' letters, and the ECU as it is mounted.
class AxleDiagram : public QWidget {
 public:
  enum class Numbers { None, SpinOrder };
  explicit AxleDiagram(Numbers numbers = Numbers::None);

  void Display(const AxleLayout& layout);
  void Highlight(int position);  // 0: no tire

  QSize sizeHint() const override;
  QSize minimumSizeHint() const override { return sizeHint() * 0.8; }

 protected:
  void paintEvent(QPaintEvent*) override;

 private:
  void PaintTires(QPainter& painter) const;
  void PaintEcu(QPainter& painter) const;

  const Numbers numbers_;
  AxleLayout layout_;
  int highlighted_ = 0;
};
