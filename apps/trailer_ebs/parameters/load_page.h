#pragma once

#include <QWidget>

#include "apps/trailer_ebs/axle_layout.h"
#include "apps/trailer_ebs/parameters/controls.h"

class QGridLayout;

// The wizard's second page: axle loads, the pressures that follow them, and the trailer's data.
class frmQRVParm2 : public QWidget {
 public:
  frmQRVParm2(const ParameterSet& set, const AxleLayout& layout, const Entries& typedBefore);

  std::optional<ParameterSet> Result() { return boxes_.Stored(this); }
  const Entries& Typed() const { return boxes_.Typed(); }

 private:
  QWidget* PressureFrame(const ParameterSet& set, int axles);
  void AddAxleRow(QGridLayout* grid, int axle, int axles);
  QWidget* TrailerFrame();

  const bool isMechanical_;
  FieldBoxes boxes_;
  std::vector<QLineEdit*> firstRow_;  // by column; the other axles repeat its pressures
};
