#pragma once

#include <array>
#include <vector>

// Where a trailer has its wheel speed sensors.
struct AxleLayout {
  int axles = 0;
  std::array<int, 3> sensorPairs{};  // of each axle: 1 is c and d, 2 is e and f
  bool facesRear = false;            // the ECU
};

struct Tire {
  int position;  // 1 to 3 from the front along one side, 4 to 6 along the other; fewer axles begin at 2 and 5
  char sensor;   // 0: it has none
};

// Down one side and back up the other.
std::vector<Tire> TiresOf(const AxleLayout& layout);
// Those with a sensor, in the order in which the sensor test wants them spun.
std::vector<Tire> SpinOrder(const AxleLayout& layout);
