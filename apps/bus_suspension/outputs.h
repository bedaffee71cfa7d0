#pragma once

#include <cstdint>

#include "apps/framework/link/ecu.h"
#include "apps/framework/outputs/sequence_form.h"

// Sets all valves, sounders and lamps at once: what it doesn't name goes off.
struct OutputCommand {
  uint8_t outputs = 0;
  uint8_t lamps = 144;
  uint8_t duration = 100;

  Answer Send() const;
  // For what may be so already, which a control unit may refuse: then it takes another state, and this one behind it.
  bool Ensure() const;
};

class frmMiscOutputs : public SequenceTest {
 public:
  explicit frmMiscOutputs(QWidget* parent);
};

class frmLamps : public SequenceTest {
 public:
  explicit frmLamps(QWidget* parent);
};
