#pragma once

#include "apps/framework/faults/faults.h"
#include "apps/trailer_abs/service_form.h"

class QButtonGroup;
class ValueBox;

// The older ECU's configuration codes: what it finds, and what it has stored.
struct ReconfigureState {
  uint8_t actual = 0, previous = 0;
};

// Offers the older ECU's reconfiguration when there is something to change and no other fault stands in the way. True
// when it was done, and the status record tells the new configuration.
bool ReadReconfigure(QWidget* parent, const FaultProfile& faults);

// Lets the older ECU store the configuration that it finds. Accepted when it has.
class frmReconfigure : public ServiceForm {
 public:
  frmReconfigure(QWidget* parent, ReconfigureState state);

 private:
  void Read() override;
  void Write() override;
  void Show(ReconfigureState state);

  ValueBox *previous_, *actual_;
  ReconfigureState state_;
};

// Tells the KWP ECU its configuration.
class frmReconfigureNKTII : public ServiceForm {
 public:
  explicit frmReconfigureNKTII(QWidget* parent);

 private:
  void Read() override;
  void Write() override;

  QButtonGroup* modes_;
};
