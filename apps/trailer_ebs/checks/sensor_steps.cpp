#include "apps/trailer_ebs/checks/sensor_steps.h"

#include <algorithm>
#include <utility>

#include "apps/common/translation.h"
#include "platform/clock.h"

namespace {

using namespace Routines;

constexpr const char* Prompts[] = {
    "Spin Tire 1 as shown on the diagram...", "Now Spin Tire 2 as shown on the diagram...",
    "Now Spin Tire 3 as shown on the diagram...", "Now Spin Tire 4 as shown on the diagram..."};
constexpr const char* NotAtStandstill = "The vehicle is not at a standstill! Click STOP to end testing.";
constexpr const char* SpeedsUnknown = "The ECU doesn't tell the wheel speeds. Wait, or click STOP to end testing.";
constexpr const char* NotReleased = "The ECU has not released this tire's brake. Wait, or click STOP to end testing.";

Routine BrakeWheel(Selector channel) { return Activate(channel, 0x4400); }  // 3.4 bar

QString Instruction(const char* text, const char* title = " -Sensor Test-") {
  return "        \n\n" + T(title) + "\n\n" + T(text);
}

}  // namespace

AxleLayout LayoutOf(const TrailerElectronicBrakeStatus& status) {
  const auto& pairs = status.AxleSensorPair;
  return {.axles = status.AxleCount,
          .sensorPairs = {pairs[0], pairs[1], pairs[2]},
          .facesRear = status.EcuOrientation != 0};
}

SensorSteps::SensorSteps(Bench bench, SensorSpeeds& maxSpeeds) : CheckSteps(std::move(bench)), maxSpeeds_(maxSpeeds) {
  for (const Tire& tire : SpinOrder(LayoutOf(bench_.status))) places_.push_back({tire});
}

bool SensorSteps::Prepare() {
  step_ = Step::Ready;
  current_ = prompted_ = 0;
  maxSpeeds_ = {};
  std::set<char> sensors;
  for (Place& place : places_) {
    place.seenAt = 0;
    sensors.insert(place.tire.sensor);
  }
  if (sensors.empty() || sensors.size() != places_.size() || sensors.size() != bench_.status.SensorCount) {
    text_ = T("The sensors on the axles do not match the ABS system.");
    return false;
  }
  text_ = T("This test checks the correct assignment of the ABS sensors to the modulators. ") + "\n\n" +
          T("It requires that the wheels be spun in a predetermined order.  ") + "\n\n" +
          T("It is applicable to NKT Plus ECU's only.") + "\n\n" + T("Click START to begin test or CLOSE to exit.");
  return true;
}

void SensorSteps::Tick() {
  if (!std::ranges::all_of(places_, [this](const Place& place) { return SpeedOf(place).has_value(); })) {
    text_ = Instruction(SpeedsUnknown);
    if (step_ == Step::Spin) step_ = Step::Prompt;
    return;
  }
  switch (step_) {
    case Step::Ready:
      return AwaitReady();
    case Step::Prompt:
      return Prompt();
    case Step::Spin:
      return AwaitSpin();
    case Step::Standstill:
      return AwaitStandstill();
  }
}

void SensorSteps::AwaitReady() {
  const bool moves = !ScanSpeeds().empty();
  if (bench_.status.ModulatorCount > 1 && bench_.status.SupplyPressure < 72.5) {
    text_ = "Reservoir pressure must be > 72.5 psi.  Increase pressure.";
  } else if (moves) {
    text_ = Instruction(NotAtStandstill);
  } else {
    bench_.start(ActivationMode());  // refused, it may be on already: the activations tell
    step_ = Step::Prompt;
  }
}

void SensorSteps::Prompt() {
  ScanSpeeds();
  text_ = Instruction(Prompts[current_]);
  prompted_ = places_[current_].tire.position;
  nextActivation_ = Clock::Now();
  step_ = Step::Spin;
}

void SensorSteps::AwaitSpin() {
  if (Clock::Now() >= nextActivation_) FreeTire();
  for (const size_t place : ScanSpeeds()) {
    if (place == current_) {
      if (isReleased_) step_ = Step::Standstill;
    } else {
      places_[place].seenAt = int(current_ + 1);
      text_ =
          Instruction("Sensor Order does NOT match configuration! Click STOP to end testing.", " Sensor Test Error!!!");
    }
  }
  if (step_ != Step::Standstill) return;
  Start({BrakeWheel(Modulator())});
  bench_.wait(500);
}

void SensorSteps::FreeTire() {
  Start({BrakeWheel(ControlLine)});
  if (bench_.status.ModulatorCount != 1) Start({BrakeWheel(Modulator() == Modulator1 ? Modulator2 : Modulator1)});
  const bool wasReleased = std::exchange(isReleased_, Start({FreeWheel(Modulator())}));
  if (!isReleased_ || !wasReleased) text_ = Instruction(isReleased_ ? Prompts[current_] : NotReleased);
  nextActivation_ = Clock::Now() + 5000;
}

void SensorSteps::AwaitStandstill() {
  ScanSpeeds();
  const auto stands = [this](const Place& place) {
    const auto speed = SpeedOf(place);
    return speed && *speed <= 5.0;
  };
  if (!std::ranges::all_of(places_, stands)) {
    text_ = Instruction(NotAtStandstill);
    return;
  }
  places_[current_].seenAt = int(current_ + 1);
  if (current_ + 1 < places_.size()) {
    ++current_;
    step_ = Step::Prompt;
    return;
  }
  text_ = Instruction("All Sensors tested, Click STOP to end testing.");
  passed_ = over_ = true;
}

std::optional<double> SensorSteps::SpeedOf(const Place& place) const {
  return Known(bench_.status.WheelSpeed[ChannelOf(place.tire.sensor)]);
}

std::vector<size_t> SensorSteps::ScanSpeeds() {
  std::vector<size_t> turning;
  for (size_t i = 0; i < places_.size(); ++i) {
    const double speed = SpeedOf(places_[i]).value_or(0);
    if (speed <= 4.0) continue;
    double& highest = maxSpeeds_[ChannelOf(places_[i].tire.sensor)];
    highest = std::max(highest, speed);
    turning.push_back(i);
  }
  return turning;
}

Selector SensorSteps::Modulator() const {
  const char sensor = places_[current_].tire.sensor;
  return bench_.status.ModulatorCount == 1 || sensor == 'd' || sensor == 'f' ? Modulator1 : Modulator2;
}
