#pragma once

#include "apps/trailer_abs/service_form.h"

class ValueBox;

// Shows whether the KWP ECU allows for a lift axle, and switches that over.
class frmLiftAxle : public ServiceForm {
 public:
  explicit frmLiftAxle(QWidget* parent);

 private:
  void Read() override;
  void Write() override;
  std::optional<bool> ReadIsActive();
  void Show(std::optional<bool> isActive);

  ValueBox* status_;
  std::optional<bool> isActive_;
};
