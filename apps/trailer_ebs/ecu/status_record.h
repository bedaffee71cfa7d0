#pragma once

#include <optional>

#include "libs/ecu_link/status_records.h"

// What the link library knows of the trailer. It writes it while the program is connected.
extern TrailerElectronicBrakeStatus trailerEbs;

inline bool IsNobodyIdentified() { return !*trailerEbs.SerialNumber && !*trailerEbs.SoftwareVersion; }

// A number of the record, unless it stands for "not available".
inline std::optional<double> Known(double value) { return value == -1.0 ? std::nullopt : std::optional(value); }

constexpr double HighestPressure = 181.9;  // psi; what lies above comes from no sensor

// The place of the wheel speed sensors 'c' to 'f' in `WheelSpeed`.
constexpr int ChannelOf(char sensor) {
  constexpr int Channels[] = {3, 2, 5, 4};
  return Channels[sensor - 'c'];
}
