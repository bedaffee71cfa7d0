#include "apps/bus_suspension/calibration.h"

namespace {

constexpr int OffsetByte = 7;
constexpr int RearLeftByte(int ride) { return 2 * ride + 1; }
constexpr int FrontByte(int ride) { return 2 * ride + 2; }

}  // namespace

Calibration Calibration::Of(View block) {
  Calibration calibration;
  for (int ride = 0; ride < Rides; ++ride)
    calibration.levels[ride] = {.front = block[FrontByte(ride)], .rearLeft = block[RearLeftByte(ride)]};
  calibration.offset = block[OffsetByte] > MostOffset ? block[OffsetByte] - 256 : block[OffsetByte];
  return calibration;
}

void Calibration::Put(Bytes& block) const {
  for (int ride = 0; ride < Rides; ++ride) {
    block[FrontByte(ride)] = uint8_t(levels[ride].front);
    block[RearLeftByte(ride)] = uint8_t(levels[ride].rearLeft);
  }
  block[OffsetByte] = uint8_t(offset);
}
