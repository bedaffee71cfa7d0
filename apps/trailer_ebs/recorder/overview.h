#pragma once

#include <QDateTime>
#include <array>

#include "apps/common/report.h"
#include "apps/framework/memory/memory_form.h"

class ConnectedTrailer;

// The running totals of the operating data recorder.
struct VxlOverview {
  using Totals = std::array<std::optional<int>, 4>;  // level 2, level 1, stop light power, ABS

  QString vehicleId;
  Totals totals;

  TextReport Report(const QDateTime& now) const;
  PrintReport Pages(const QDateTime& now) const;
};

class frmVXLView : public MemoryForm {
 public:
  frmVXLView(QWidget* parent, ConnectedTrailer& trailer);

 private:
  void AfterReading() override;
  void ShowVehicle();
  void Save();
  void Print();

  ConnectedTrailer& trailer_;
  VxlOverview overview_;
  VxlOverview::Totals beingRead_;
  ValueBox* vehicle_;
};
