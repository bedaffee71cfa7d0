#pragma once

#include <cstdint>

#include "apps/framework/outputs/sequence_form.h"

// Sets all valves, sounders and lamps at once: what it doesn't name goes off.
struct OutputCommand {
  uint8_t outputs = 0;
  uint8_t lamps = 144;
  uint8_t duration = 100;

  bool Send() const;  // false: the control unit didn't take it
};

class frmMiscOutputs : public SequenceTest {
 public:
  explicit frmMiscOutputs(QWidget* parent);
};

class frmLamps : public SequenceTest {
 public:
  explicit frmLamps(QWidget* parent);
};
