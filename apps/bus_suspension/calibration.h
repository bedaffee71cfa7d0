#pragma once

#include <array>

#include "libs/rp1210/bytes.h"

// The heights of the three ride levels in sensor counts, as the calibration block holds them.
struct Calibration {
  enum Ride { Normal, High, Low, Rides };
  struct Level {
    int front = 0, rearLeft = 0;
  };
  static constexpr int LeastOffset = -127, MostOffset = 128;

  std::array<Level, Rides> levels;
  int offset = 0;  // rear left less rear right, the same at all levels

  static Calibration Of(View block);
  void Put(Bytes& block) const;  // leaves the other bytes, the checksum too
  int RearRight(int ride) const { return levels[ride].rearLeft - offset; }
};
