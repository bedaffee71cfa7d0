#pragma once

#include "apps/common/form.h"

class QLabel;

// Stands while a change that was cut waits for its control unit.
class frmIncomplete : public Form {
 public:
  explicit frmIncomplete(QWidget* parent);

  // Restart works meanwhile. False when the technician gives up or closes the program; he is asked first.
  bool Await(const std::function<bool()>& done);
  void ShowOtherEcu();  // during the next wait
  void reject() override { isGivingUp_ = true; }

 private:
  QLabel* otherEcu_;
  bool isGivingUp_ = false;
};
