#pragma once

#include "apps/trailer_abs/service_form.h"

class QLineEdit;
class QRadioButton;

// The tires' revolutions per mile and the teeth of the tone rings, for the front and the rear axle.
class frmTireCalibration : public ServiceForm {
 public:
  explicit frmTireCalibration(QWidget* parent);

 private:
  struct Axle {
    QLineEdit* revsBox;
    QRadioButton *teeth100, *teeth80;
    std::optional<int> revs = {};  // that stand for what the ECU holds
    int code = 0;                  // of the KWP ECU's tire
  };
  using Revs = std::array<int, 2>;  // front and rear

  void Read() override;
  bool ReadKwp();
  void Write() override;
  std::optional<Revs> CheckedEntries();
  int CodeOf(int revs) const;
  bool WriteKwp(const Revs& revs);
  bool WriteOlder(int revs);

  std::array<Axle, 2> axles_;
};
