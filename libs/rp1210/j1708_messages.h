#pragma once

#include <map>

#include "libs/rp1210/frames.h"

// Who sends on a J1708 link and what: the numbers and the long messages that all who use it share.

constexpr uint8_t TesterMid = 172;

namespace Pid {
constexpr int Request = 128, MultiSection = 192, FaultList = 194, FaultRequest = 195, FaultAnswer = 196;
constexpr int SoftwareId = 234, VehicleId = 237, ComponentId = 243, Escape = 254, SecondPage = 255;
}  // namespace Pid

// Puts parameters together that come in sections (PID 192).
class MultiSectionCollection {
 public:
  std::optional<J1708Frame> Add(const J1708Frame& section);  // as if it had come whole, once the last section is there

 private:
  struct Assembly {
    int last, received;
    Bytes data;
  };
  std::map<std::pair<uint8_t, uint8_t>, Assembly> assemblies_;  // by MID and PID
};
