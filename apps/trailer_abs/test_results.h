#pragma once

#include "apps/trailer_abs/trailer_ecu.h"

struct SpunSensor {
  double maxRpm = 0;
  int order = 0;  // its place among those that turned, from 1
};
using SensorTestResult = std::array<SpunSensor, 4>;  // by Sensor

enum class Facing { Rear, Front, NotApplicable };
struct SensorOrientationResult {
  bool passed;
  Facing facing;
  bool operator==(const SensorOrientationResult&) const = default;
};

enum class ValveTestResult { NotApplicable, Tested, NotTested, Error };

// What the tests since the last connect found, for the reports.
struct TestResults {
  SensorTestResult sensors;
  std::optional<SensorOrientationResult> orientation;
  std::array<ValveTestResult, 3> valves{};  // by Valve

  void MarkValvesUntested(const TrailerEcu& unit) {
    valves = {};
    for (const Valve valve : unit.valves) valves[valve] = ValveTestResult::NotTested;
  }
};
