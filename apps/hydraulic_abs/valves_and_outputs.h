#pragma once

#include "apps/framework/outputs/sequence_form.h"

// Runs the ECU's fixed pattern on the valves of one wheel, the pump or the retarder relay.
class frmValves : public SequenceTest {
 public:
  explicit frmValves(QWidget* parent);
};

// Switches a single inlet or outlet valve, a relay or the ABS lamp.
class frmMiscOutputs : public SequenceTest {
 public:
  explicit frmMiscOutputs(QWidget* parent);
};
