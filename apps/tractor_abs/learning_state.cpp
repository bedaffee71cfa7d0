#include "apps/tractor_abs/learning_state.h"

#include "apps/tractor_abs/abs_status.h"

LearningState::LearningState()
    : BitBoxes("ESC Learning State", "chkLearningState",
               {{0, "Straight driving adjustment not finished"},
                {1, "EOL steering ratio RIGHT adjustment not finished"},
                {2, "EOL steering ratio LEFT adjustment not finished"},
                {3, "Steering ratio learning conditions completed"},
                {4, "ESC initialization not completed"},
                {5, "ESC EOL procedure is active"},
                {7, "Steering angle sensor (SAS) not calibrated"},
                {6, "Reserved"}}) {
  Refresh();
}

std::optional<int> LearningState::Refresh() {
  if (absStatus.EscLearningState != NotMeasured) state_ = absStatus.EscLearningState;
  Display(state_);
  return state_;
}
