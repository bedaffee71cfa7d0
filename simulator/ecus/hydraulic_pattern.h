#pragma once

#include <algorithm>

#include "libs/rp1210/bytes.h"

// What the hydraulic control units let run by the long form of the command 22: a step and a pattern of eleven bytes. A
// pulse and the pump end by themselves.
class RunningPattern {
 public:
  // False when it ends what doesn't run.
  bool Take(View data, int64_t now) {
    constexpr uint8_t PumpStep = 4;
    constexpr int PumpMs = 10000, PulseMs = 600;
    constexpr uint8_t EndOfPulses[] = {0x00, 0x44, 0xB0}, NoValve[] = {0x00, 0x01, 0xF4};
    const auto begins = [&](View bytes) { return std::ranges::equal(data.subspan(1, bytes.size()), bytes); };
    const bool isAllOff = std::ranges::all_of(data.subspan(1), [](uint8_t byte) { return byte == 0; });
    const bool ends = isAllOff || begins(EndOfPulses);
    const bool changes = !ends || now < end_;
    end_ = ends || begins(NoValve) ? 0 : now + (data[0] == PumpStep ? PumpMs : PulseMs);
    return changes;
  }

 private:
  int64_t end_ = 0;
};
