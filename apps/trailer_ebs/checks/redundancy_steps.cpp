#include "apps/trailer_ebs/checks/redundancy_steps.h"

#include <algorithm>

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
    case Step::SupplyAgain:
      if (Await("Waiting for supply pressure to reach 79.75 psi...", supply, 79.75)) step_ = Step::ControlAgain;
      break;
    case Step::ControlAgain:
      if (Await("Waiting for control pressure to reach 75.4 psi...", control, 75.4)) step_ = Step::Compare;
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

bool RedundancySteps::SwitchMode() {
  if (!Start({Routines::RedundancyMode()})) return false;
  text_ = "Waiting for ECU to switch into redundancy mode (5 seconds)...";
  return bench_.wait(5000);
}

// False when nothing could be judged.
bool RedundancySteps::Compare() {
  constexpr double Tolerance = 5.8;  // psi
  const auto& status = bench_.status;
  const auto brakePressures = [&] { return std::array{Known(status.BrakePressure1), Known(status.BrakePressure2)}; };
  text_ = "Comparing Target Pressures with Actual Pressures...";
  comparison_ = {Known(std::min(status.SupplyPressure, status.ServiceBrakeDemand)), brakePressures()};
  if (!bench_.wait(2000)) return false;

  comparison_->actualPsi = brakePressures();
  for (const int modulator : {0, 1}) {
    passed_ = IsWithin(comparison_->actualPsi[modulator], comparison_->targetPsi, Tolerance);
    comparison_->verdicts[modulator] = passed_ ? "Pass" : "Fail";
    if (!passed_) break;
  }
  bench_.wait(1000);  // to be read
  return true;
}
