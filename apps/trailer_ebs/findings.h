#pragma once

#include <QString>
#include <array>

enum class Outcome { NotRun, NotPassed, Passed, NotApplicable };

struct EolTestResults {
  Outcome PressureTest{}, RedundancyTest{}, SensorTest{}, LampTest{}, SuspensionCalibration{};
};

using SensorSpeeds = std::array<double, 6>;  // mph, by channel

// What the program has learned of one trailer beyond the status record. The next trailer begins with a new one.
struct Findings {
  EolTestResults results;
  SensorSpeeds SensorMaxSpeed{};
  QString TrailerVin;  // that was written to the ECU; it names the trailer's files
  bool StopLightCableFitted = false;
};
