#include "apps/tractor_abs/learning_state.h"

#include <utility>

#include "apps/framework/connection.h"
#include "apps/tractor_abs/abs_status.h"

namespace {
constexpr int NotTold = -1;  // the link library writes 16 bits
}

LearningState::LearningState()
    : BitBoxes("ESC Learning State", "chkLearningState",
               {{0, "Straight driving adjustment not finished"},
                {1, "EOL steering ratio RIGHT adjustment not finished"},
                {2, "EOL steering ratio LEFT adjustment not finished"},
                {3, "Steering ratio learning conditions completed"},
                {4, "ESC initialization not completed"},
                {5, "ESC EOL procedure is active"},
                {7, "Steering angle sensor (SAS) not calibrated"},
                {6, "Reserved"}}),
      isAwaited_(absStatus.EscLearningState == 0) {
  Refresh();
}

// A restart of the link empties the record, which then reads as if all were learned. So after one, and for a zero at
// first, only what the link library writes anew counts.
std::optional<int> LearningState::Refresh() {
  if (!LinkIsUp()) {
    isAwaited_ = true;
  } else {
    if (std::exchange(isAwaited_, false)) absStatus.EscLearningState = NotTold;
    if (absStatus.EscLearningState != NotTold) state_ = absStatus.EscLearningState;
  }
  Display(state_);
  return state_;
}
