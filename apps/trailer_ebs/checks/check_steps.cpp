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
    const std::pair<int, int> which = {routine.id, routine.data.empty() ? 0 : routine.data.front()};
    if (accepted)
      refused_.erase(which);
    else
      refused_.insert(which);
    all &= accepted;
  }
  return all;
}

bool CheckSteps::IsWithin(std::optional<double> actual, std::optional<double> target, double tolerance) {
  constexpr double Rounding = 1e-9;
  return actual && target && std::abs(*actual - *target) <= tolerance + Rounding;
}
