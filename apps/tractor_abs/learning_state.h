#pragma once

#include <optional>

#include "apps/tractor_abs/bit_boxes.h"

// What the stability control has still to learn, bit by bit.
class LearningState : public BitBoxes {
 public:
  enum Bit {
    StraightDrivingPending = 1 << 0,
    RightRatioPending = 1 << 1,
    LeftRatioPending = 1 << 2,
    RatioConditionsMet = 1 << 3,
    InitializationPending = 1 << 4,
    ProcedureActive = 1 << 5,
    SensorNotCalibrated = 1 << 7,
  };

  LearningState();

  // Shows and returns what the ECU told last, also while the link is being restarted; nothing before it has.
  std::optional<int> Refresh();

 private:
  std::optional<int> state_;
};
