#pragma once

#include "apps/common/form.h"
#include "apps/framework/memory/memory.h"
#include "platform/clock.h"

class ValueBox;

// Shows the brake pedal and the brake pressure that the ECU measures.
class frmPressureSensor : public Form {
 public:
  explicit frmPressureSensor(QWidget* parent);

 private:
  void Measure();
  void Show(Word word);

  ValueBox *pedal_, *pressure_;
  Timer timer_;
};
