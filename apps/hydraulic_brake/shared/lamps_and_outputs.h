#pragma once

#include "apps/framework/outputs/sequence_form.h"
#include "apps/framework/outputs/switch_form.h"

// Both control units have the ABS warning lamp.
inline constexpr OutputRow AbsLampOutput = {"ABS Lamp", "Select ABS Warning Lamp", "ABS Warning Lamp", 17};
Switch AbsLampSwitch();

// Lights one warning lamp at a time.
class frmLamps : public SwitchTest {
 public:
  frmLamps(QWidget* parent, std::vector<Switch> lamps);
};

// Drives one output for a moment.
class frmMiscOutputs : public SequenceTest {
 public:
  frmMiscOutputs(QWidget* parent, std::span<const OutputRow> outputs);
};
