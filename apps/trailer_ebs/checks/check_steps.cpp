#include "apps/trailer_ebs/checks/check_steps.h"

#include <cmath>

bool CheckSteps::Begin() {
  passed_ = over_ = false;
  refused_.clear();
  return Prepare();
}

bool CheckSteps::Start(const std::vector<Routine>& routines, int tries) {
  bool all = true;
  for (const Routine& routine : routines) {
    bool accepted = false;
    for (int i = 0; i < tries && !accepted; ++i) accepted = bench_.start(routine);
    all &= Note(routine, accepted);
  }
  return all;
}

bool CheckSteps::Note(const Routine& routine, bool isAccepted) {
  const std::pair<int, int> which = {routine.id, routine.data.empty() ? 0 : routine.data.front()};
  if (isAccepted)
    refused_.erase(which);
  else
    refused_.insert(which);
  return isAccepted;
}

bool CheckSteps::IsWithin(std::optional<double> actual, std::optional<double> target, double tolerance) {
  constexpr double Rounding = 1e-9;
  return actual && target && std::abs(*actual - *target) <= tolerance + Rounding;
}
