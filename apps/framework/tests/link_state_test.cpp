#include "apps/framework/link/link_state.h"

#include <gtest/gtest.h>

#include <vector>

namespace {

using enum LinkState::Action;

constexpr int ReadOrSilent = 1000;  // the user has read about the loss, or nobody has answered yet

TEST(LinkState, TurnsCodesIntoActions) {
  struct Case {
    const char* what;
    std::vector<std::pair<int, LinkState::Action>> events;
  };
  const Case cases[] = {
      {"the link is lost once and comes back",
       {{-100, ShowLoss}, {-100, None}, {ReadOrSilent, None}, {0, Restart}, {0, None}}},
      {"back before the user has read it", {{-100, ShowLoss}, {0, ClearTexts}, {ReadOrSilent, None}, {0, Restart}}},
      {"lost again while the form is open", {{-100, ShowLoss}, {0, ClearTexts}, {-100, ShowLoss}}},
      {"silent when it was connected", {{ReadOrSilent, None}, {0, Restart}}},
      {"silent and then told as lost", {{ReadOrSilent, None}, {-100, ShowLoss}, {0, ClearTexts}}},
      {"all is well", {{0, None}, {0, None}}},
      {"a lost message", {{-500, ShowLostMessage}, {-100, None}, {0, ClearTexts}}},
      {"transfers and driver errors", {{-67, None}, {-66, None}, {142, None}}},
  };
  for (const auto& [what, events] : cases) {
    LinkState state;
    for (const auto& [code, action] : events)
      if (code == ReadOrSilent)
        state.RestartWhenGood();
      else
        EXPECT_EQ(int(state.Notify(code)), int(action)) << what << ", code " << code;
  }
}

}  // namespace
