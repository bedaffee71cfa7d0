#include "apps/trailer_ebs/checks/redundancy_steps.h"

#include <algorithm>
#include <utility>

#include "platform/clock.h"

namespace {

constexpr double LeastSupply = 79.75, LeastControl = 75.4;  // psi, for a comparison
constexpr const char* Switching = "Waiting for ECU to switch into redundancy mode (5 seconds)...";

}  // namespace

bool RedundancySteps::Prepare() {
  step_ = Step::Supply;
  comparison_.reset();
  text_ =
      "This test checks that the brake system pneumatic piping is correct. \n\n"
      "It also checks that, during a brake application, the pressures in the control line, reservoir and modulator "
      "maintain the correct relationship.\n\nPress Start to begin test.";
  return true;
}

void RedundancySteps::Tick() {
  const double supply = bench_.status.SupplyPressure, control = bench_.status.ServiceBrakeDemand;
  switch (step_) {
    case Step::Supply:
      if (Await("Waiting for SUPPLY PRESSURE to reach 80 psi...", supply, 80)) step_ = Step::Control;
      break;
    case Step::Control:
      if (Await("Waiting for CONTROL PRESSURE to reach 80 psi...", control, 80) && SwitchMode())
        step_ = Step::SupplyAgain;
      break;
    case Step::ModeAgain:
      if (SwitchMode()) step_ = Step::SupplyAgain;
      break;
    case Step::SupplyAgain:
      if (WaitInMode(0) && Await("Waiting for supply pressure to reach 79.75 psi...", supply, LeastSupply))
        step_ = Step::ControlAgain;
      break;
    case Step::ControlAgain:
      if (WaitInMode(0) && Await("Waiting for control pressure to reach 75.4 psi...", control, LeastControl))
        step_ = Step::Compare;
      break;
    case Step::Compare:
      if (Compare()) step_ = Step::Complete;
      break;
    case Step::Complete:
      text_ = "Test Complete.";
      over_ = true;
  }
}

bool RedundancySteps::Await(const char* text, double psi, double threshold) {
  text_ = text;
  return psi > threshold;
}

// An ECU may refuse the mode while it is on. It must be left then, for its time may be nearly over.
bool RedundancySteps::SwitchMode() {
  bool isOn = bench_.start(Routines::RedundancyMode());
  if (!isOn) {
    bench_.start(Routines::ActivationMode());
    isOn = bench_.start(Routines::RedundancyMode());
  }
  if (!Note(Routines::RedundancyMode(), isOn)) return false;
  text_ = Switching;
  heardAt_ = Clock::Now();
  return WaitInMode(5000);
}

// An ECU that was silent for 2 s may have been without power, though the link counts as lost only later.
bool RedundancySteps::WaitInMode(int milliseconds) {
  constexpr int64_t Silence = 2000, ListenEvery = 200;
  const int64_t end = Clock::Now() + milliseconds;
  do {
    if (!bench_.wait(int(std::clamp<int64_t>(end - Clock::Now(), 0, ListenEvery)))) return DoubtMode();
    const int64_t before = std::exchange(heardAt_, Clock::Now());
    if (heardAt_ - before >= Silence) return DoubtMode();
  } while (Clock::Now() < end);
  return true;
}

// The request itself fails in such a silence.
bool RedundancySteps::RenewInMode() {
  if (!RenewPressures()) return DoubtMode();
  heardAt_ = Clock::Now();
  return true;
}

bool RedundancySteps::DoubtMode() {
  step_ = Step::ModeAgain;
  text_ = Switching;
  comparison_.reset();
  return false;
}

// False when nothing could be judged.
bool RedundancySteps::Compare() {
  constexpr double Tolerance = 5.8;  // psi
  const auto& status = bench_.status;
  const auto brakePressures = [&] { return std::array{Known(status.BrakePressure1), Known(status.BrakePressure2)}; };
  if (!WaitInMode(0) || !RenewInMode()) return false;
  const double supply = status.SupplyPressure, control = status.ServiceBrakeDemand;
  if (supply <= LeastSupply || control <= LeastControl) {
    step_ = Step::SupplyAgain;
    return false;
  }
  text_ = "Comparing Target Pressures with Actual Pressures...";
  comparison_ = {std::min(supply, control), brakePressures()};
  if (!WaitInMode(2000) || !RenewInMode()) return false;

  comparison_->actualPsi = brakePressures();
  for (const int modulator : {0, 1}) {
    passed_ = IsWithin(comparison_->actualPsi[modulator], comparison_->targetPsi, Tolerance);
    comparison_->verdicts[modulator] = passed_ ? "Pass" : "Fail";
    if (!passed_) break;
  }
  bench_.wait(1000);  // to be read
  return true;
}
