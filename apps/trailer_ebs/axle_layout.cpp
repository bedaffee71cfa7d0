#include "apps/trailer_ebs/axle_layout.h"

std::vector<Tire> TiresOf(const AxleLayout& layout) {
  if (layout.axles < 1 || layout.axles > 3) return {};
  std::vector<Tire> tires(2 * layout.axles);
  for (int axle = 0; axle < layout.axles; ++axle) {
    const int pair = layout.sensorPairs[axle], position = axle + (layout.axles == 3 ? 1 : 2);
    const char* sensors = pair == 1 ? "dc" : pair == 2 ? "fe" : "\0";
    tires[axle] = {position, sensors[layout.facesRear]};
    tires[tires.size() - 1 - axle] = {position + 3, sensors[!layout.facesRear]};
  }
  return tires;
}

std::vector<Tire> SpinOrder(const AxleLayout& layout) {
  auto tires = TiresOf(layout);
  std::erase_if(tires, [](const Tire& tire) { return !tire.sensor; });
  return tires;
}
