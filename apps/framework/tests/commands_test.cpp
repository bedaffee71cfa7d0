#include "apps/framework/link/commands.h"

#include <gtest/gtest.h>

#include "apps/framework/link/operation.h"
#include "testing/fake_ecu.h"
#include "testing/windows.h"

namespace {

class CommandQueue : public ::testing::Test {
 protected:
  // Takes as long as an unanswered command.
  std::function<bool()> Slow(char name) {
    return [this, name] {
      sent += name;
      Clock::Sleep(2000);
      return !fake.refuses;
    };
  }

  DrivenClock clock;
  std::string sent;
  FakeEcu fake;
  QWidget window;
};

TEST_F(CommandQueue, AStopGoesOutNextAndNoStartAfterIt) {
  Timer refresh(nullptr, WhenFree(&window, [&] { Commands::Post(&window, Slow('r'), [](bool) {}); }));
  refresh.Start(100);
  Pause(5000);
  EXPECT_EQ(sent, "rrr") << "ticks don't pile up";
  EXPECT_FALSE(Busy::Any());

  QObject other;
  Commands::Post(&other, Slow('o'), [](bool) {});
  Commands::Post(&window, Slow('r'), [](bool) { ADD_FAILURE(); });
  refresh.Stop();
  Commands::Withdraw(&window);
  EXPECT_TRUE(Commands::SendOwed("stop", Slow('s')));
  Commands::Await();
  EXPECT_EQ(sent, "rrrso");
}

TEST_F(CommandQueue, WhatIsOwedGoesFirstWhenTheLinkIsBack) {
  SetLinkUp(false);
  EXPECT_FALSE(Commands::SendOwed("stop", Slow('s')));
  Commands::PostOwed("old stop", Slow('x'));
  Commands::Post(&window, Slow('r'), [](bool taken) { EXPECT_FALSE(taken); });
  Commands::Await();
  Commands::Forgive("old stop");
  EXPECT_EQ(sent, "");

  SetLinkUp(true);
  for (int time = 0; time < 2; ++time) {
    const Operation operation(&window);
    sent += 'o';
  }
  EXPECT_EQ(sent, "soo");
}

TEST_F(CommandQueue, AControlUnitThatRefusesIsNotAskedForEver) {
  fake.refuses = true;
  Commands::PostOwed("stop", Slow('s'));
  for (int cycle = 0; cycle < 20; ++cycle) {
    Commands::PostDebts();
    Pause(1000);
  }
  EXPECT_EQ(sent, "sss");
}

}  // namespace
