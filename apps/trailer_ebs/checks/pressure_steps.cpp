#include "apps/trailer_ebs/checks/pressure_steps.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double Tolerance = 2.9;  // psi

// 0xFFFF would mean "not available".
uint16_t Counts(double psi, double psiPerBar = 14.5) {
  return uint16_t(std::clamp(std::nearbyint(psi / psiPerBar * 5120), 0.0, double(0xFFFE)));
}

std::array<PressureSteps::Point, 5> PointsOf(const TrailerElectronicBrakeStatus& status) {
  const double *control = status.CharacteristicPressure, *brake = status.CharacteristicPressure + 4;
  return {{{true, 0, 0},
           {true, control[0], brake[0]},
           {true, control[1], brake[1]},
           {false, 0, 0},
           {false, control[0], brake[0]}}};
}

}  // namespace

PressureSteps::PressureSteps(Bench bench) : CheckSteps(std::move(bench)), points_(PointsOf(bench_.status)) {}

bool PressureSteps::Prepare() {
  step_ = Step::NoDemand;
  point_ = 0;
  const bool hasTargets = std::ranges::any_of(points_, [](const Point& point) { return point.targetPsi != 0; });
  text_ = hasTargets ? "This test checks for correct laden and unladen brake pressures. \n\n"
                       "Chock wheels to prevent rolling!\n\nPress Start to begin test."
                     : "Unable to read the ECU parameters.";
  return hasTargets;
}

void PressureSteps::Tick() {
  switch (step_) {
    case Step::NoDemand:
      return AwaitNoDemand();
    case Step::Supply:
      return AwaitSupply();
    case Step::Bellows:
      return AwaitBellows();
    case Step::Points:
      if (Passes(points_[point_]) && ++point_ == points_.size()) step_ = Step::Complete;
      return;
    case Step::Complete:
      text_ = "Test Complete - Passed";
      passed_ = over_ = true;
  }
}

void PressureSteps::AwaitNoDemand() {
  const auto demand = Known(bench_.status.ServiceBrakeDemand);
  if (bench_.status.MechanicalSuspension) {
    step_ = Step::Supply;
  } else if (!demand || *demand > HighestPressure) {
    text_ = "Control Pressure not valid.";
  } else {
    text_ = "Waiting for no control pressure (< 2.9 psi) ...";
    if (*demand < 2.9) step_ = Step::Supply;
  }
}

void PressureSteps::AwaitSupply() {
  text_ = "Waiting for supply pressure greater than 72.5 psi...";
  if (bench_.status.SupplyPressure <= 72.5) return;
  bench_.start(Routines::ActivationMode());  // refused, it may be on already: the activations tell
  step_ = Step::Bellows;
}

void PressureSteps::AwaitBellows() {
  if (!bench_.status.MechanicalSuspension) {
    const bool enough = bench_.status.MainAxleBellowsPressure > 2.17;
    text_ = enough ? "Check if main axle bellows pressure > 2.17 psi..."
                   : "Bellows pressure is too low (less than 2.17 psi).";
    if (!enough) return;
  }
  step_ = Step::Points;
}

bool PressureSteps::Passes(Point& point) {
  constexpr int Tries = 4, Settling = 400;
  text_ = point.laden ? "Testing Laden..." : "Testing Unladen...";
  if (!Start({LoadOf(point), Routines::Activate(Routines::ControlLine, Counts(point.controlPsi))}, Tries)) return false;
  if (!bench_.wait(Settling) || !RenewPressures()) return false;

  point.measured = true;
  point.modulators[0].psi = Known(bench_.status.BrakePressure1);
  point.modulators[1].psi = Known(bench_.status.BrakePressure2);
  for (Reading& reading : point.modulators) {
    const bool fits = IsWithin(reading.psi, point.targetPsi, Tolerance);
    reading.verdict = fits ? "OK" : "Testing...";
    if (!fits) return false;
  }
  return true;
}

Routine PressureSteps::LoadOf(const Point& point) const {
  const auto& status = bench_.status;
  if (status.MechanicalSuspension)
    return Routines::Activate(Routines::SuspensionPath, point.laden ? Counts(status.MechanicalLoadValue) : 0);
  return Routines::Activate(Routines::Bellows, point.laden ? Counts(status.LadenBellowsPressure, 14.4)
                                                           : Counts(status.UnladenBellowsPressure));
}
