#pragma once

#include <atomic>
#include <memory>

#include "apps/common/form.h"
#include "apps/framework/link/repetition.h"

class FailureLine;
class QRadioButton;

// Lets the control unit send its engine or retarder command until it is stopped.
class frmDLink : public Form {
 public:
  explicit frmDLink(QWidget* parent);

 private:
  void Send();

  QRadioButton *engine_, *retarder_;
  FailureLine* failure_;
  Repetition repetition_;
  uint8_t engineValue_ = 0;
  // By the last command that was taken, or may have been. Shared with the commands: Send and Stop don't wait for them.
  const std::shared_ptr<std::atomic<bool>> mayBeOn_ = std::make_shared<std::atomic<bool>>(false);
};
