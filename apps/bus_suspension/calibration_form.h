#pragma once

#include <optional>

#include "apps/bus_suspension/calibration.h"
#include "apps/bus_suspension/loaded_block.h"
#include "apps/common/form.h"

class NumberField;
class QGridLayout;

// Shows the calibrated heights of the three levels, or lets the technician key them in.
class frmCalDisplay : public Form {
 public:
  enum class Mode { View, KeyIn };
  frmCalDisplay(QWidget* parent, Mode mode);

 private:
  struct Row {
    NumberField *front, *rearLeft, *rearRight;
  };
  QGridLayout* BuildGrid();
  bool IsIgnored(int ride) const;  // its rear right box
  void DisplayCalibrationValues(const std::optional<Bytes>& block);
  void AllowSave();
  std::optional<Calibration> CheckedEntries();
  void Save();

  const Mode mode_;
  std::array<Row, Calibration::Rides> rows_;
  QPushButton* save_;
  LoadedBlock loaded_;
  bool isRead_ = false;
};
