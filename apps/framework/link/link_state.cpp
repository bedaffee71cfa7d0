#include "apps/framework/link/link_state.h"

#include "libs/ecu_link/status_records.h"

namespace {
constexpr int MessageLost = -500;
}

LinkState::Action LinkState::Notify(int code) {
  if (code == MessageLost) {
    errorShown_ = true;
    return Action::ShowLostMessage;
  }
  if (code == LinkNotice::Lost && !errorShown_) {
    errorShown_ = true;
    restartsWhenGood_ = false;
    return Action::ShowLoss;
  }
  if (code != LinkNotice::Good) return Action::None;
  if (restartsWhenGood_) {
    *this = {};
    return Action::Restart;
  }
  if (!errorShown_) return Action::None;
  errorShown_ = false;
  return Action::ClearTexts;
}
