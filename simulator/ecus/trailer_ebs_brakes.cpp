#include "simulator/ecus/trailer_ebs_brakes.h"

#include <algorithm>
#include <utility>

namespace {

int Byte(View configuration, size_t place) { return place <= configuration.size() ? configuration[place - 1] : 0; }

// Straight lines from 0 through three points, whose pressures are tenths of a bar.
int BrakePressure(int control, View configuration) {
  constexpr std::pair<int, int> Places[] = {{38, 42}, {39, 43}, {41, 45}};
  constexpr int CountsPerTenth = TrailerOutputs::CountsPerBar / 10;
  int64_t fromControl = 0, fromBrake = 0;
  for (const auto& [controlPlace, brakePlace] : Places) {
    const int toControl = Byte(configuration, controlPlace) * CountsPerTenth;
    const int toBrake = Byte(configuration, brakePlace) * CountsPerTenth;
    if (control <= fromControl) break;
    if (control < toControl)
      return int(fromBrake + (toBrake - fromBrake) * (control - fromControl) / (toControl - fromControl));
    fromControl = toControl;
    fromBrake = toBrake;
  }
  return int(fromBrake);
}

}  // namespace

void TrailerOutputs::SetControlPressure(int counts, View configuration, int64_t now) {
  for (const int channel : {1, 2}) SetModulator(channel, BrakePressure(counts, configuration), now);
}

void TrailerOutputs::SetModulator(int channel, int counts, int64_t now) { modulators_[channel - 1] = {counts, now}; }

void TrailerOutputs::End(int channel) {
  for (const int each : {1, 2})
    if (channel == 0 || channel == each) modulators_[each - 1] = {};
}

// He walks back along one side and forward along the other. He begins where d and f are, unless the control unit faces
// the rear.
void TrailerMechanic::BeginRound(View configuration) {
  std::string first, second;
  for (int axle = 0; axle < 3; ++axle) {
    const int pair = Byte(configuration, 7 + 6 * axle) >> 4 & 3;
    if (pair != 1 && pair != 2) continue;
    first += pair == 1 ? 'd' : 'f';
    second += pair == 1 ? 'c' : 'e';
  }
  if (Byte(configuration, 1) & 0x80) first.swap(second);
  std::ranges::reverse(second);
  round_ = first + second;
  spinning_.reset();
}

void TrailerMechanic::NoticeValve(int channel, bool released) {
  if (spinning_) {
    if (!released && channel == spinning_->channel) spinning_.reset();
  } else if (released && !round_.empty()) {
    spinning_ = {round_.front(), channel};
    round_.erase(0, 1);
  }
}

double TrailerMechanic::ControlBar(int64_t now) const {
  const int64_t second = (now - arrived_) / 1000 % 10;
  return now < holdsUntil_ || (second >= 3 && second < 6) ? 6 : 0;
}
