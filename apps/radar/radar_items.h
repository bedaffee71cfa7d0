#pragma once

#include <span>

#include "libs/can_diag/can_diag_client.h"

// A record of the radar sensor, and how a unit of each generation reads it; old units lack some.
struct RadarItem {
  using Read = Ostrel::Export<int32_t(int32_t, uint8_t*)>;

  uint8_t id;  // under which a new unit answers
  int size;
  const Read *newUnit, *oldUnit;
};

std::span<const RadarItem> RadarItems();  // in the order of the parameter file

namespace Item {
constexpr uint8_t ProductionData = 0x8A, BootSoftware = 0x8E, AppSoftware = 0x95, ConnectorOrientation = 0x02,
                  Block1 = 0x20, Block4 = 0x23;
}
