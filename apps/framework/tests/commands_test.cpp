#include "apps/framework/link/commands.h"

#include <gtest/gtest.h>

#include "apps/common/dialogs.h"
#include "apps/framework/link/operation.h"
#include "testing/fake_ecu.h"
#include "testing/windows.h"

namespace {

class CommandQueue : public ::testing::Test {
 protected:
  CommandQueue() {
    Dialogs::answers.message = [this](const Dialogs::Shown& shown) { return messages << shown.text, true; };
  }
  ~CommandQueue() override { Dialogs::answers = {}; }

  // Takes as long as an unanswered command.
  std::function<bool()> Slow(char name) {
    return [this, name] {
      sent += name;
      Clock::Sleep(2000);
      return !fake.refuses;
    };
  }

  Commands::Owed Stop(const char* name = "stop", char letter = 's') {
    return {name, Commands::SuspensionMayMove, Slow(letter)};
  }
  static void Lose() { SetLinkUp(false); }
  static void Regain() {
    SetLinkUp(true);
    SetEcuRecognised(true);
  }
  static void PollCycles(int cycles) {
    for (; cycles > 0; --cycles) {
      Commands::OnPollCycle();
      Pause(3000);
    }
  }

  QStringList messages;
  DrivenClock clock;
  std::string sent;
  FakeEcu fake;
  QWidget window;
};

TEST_F(CommandQueue, AStopGoesOutNextAndNoStartAfterIt) {
  Timer refresh(nullptr, WhenFree(&window, [&] { Commands::PostStart(&window, Slow('r'), [](bool) {}); }));
  refresh.Start(100);
  Pause(5000);
  EXPECT_EQ(sent, "rrr") << "ticks don't pile up";
  EXPECT_FALSE(Busy::Any());

  QObject other;
  Commands::PostRead(&other, Slow('o'), [](bool) {});
  Commands::PostStart(&window, Slow('r'), [](bool) { ADD_FAILURE(); });
  refresh.Stop();
  EXPECT_TRUE(Commands::SendOwed(Stop()));
  Commands::Await();
  EXPECT_EQ(sent, "rrrso");
}

TEST_F(CommandQueue, StartsThatWaitEndWithTheLinkOrWithOneThatFails) {
  struct Case {
    const char* what;
    std::function<void()> mishap;
    const char* sent;
    int failures;
  };
  const Case cases[] = {
      {"none", [] {}, "abc", 0},
      {"the first one fails", [this] { fake.refuses = true; }, "a", 1},
      {"a loss that is over", [] { Lose(), Regain(); }, "a", 1},
      {"the control unit isn't recognised", [] { SetEcuRecognised(false); }, "a", 1},
  };
  for (const auto& [what, mishap, expected, expectedFailures] : cases) {
    sent.clear();
    fake.refuses = false;
    int failures = 0;
    for (const char name : {'a', 'b', 'c'})
      Commands::PostStart(&window, Slow(name), [&](bool taken) { failures += !taken; });
    Pause(100);
    mishap();
    Commands::Await();
    EXPECT_EQ(sent, expected) << what;
    EXPECT_EQ(failures, expectedFailures) << what;
  }
}

TEST_F(CommandQueue, WhatIsOwedGoesOutOnALostLinkAndFirstWhenItIsBack) {
  Lose();
  fake.refuses = true;
  EXPECT_FALSE(Commands::SendOwed(Stop()));
  Commands::PostStart(&window, Slow('r'), [](bool taken) { EXPECT_FALSE(taken); });
  SetConnectionOpen(false);
  Commands::SendOwed(Stop("old stop", 'x'));
  Commands::Forgive("old stop");
  SetConnectionOpen(true);
  { const Operation onTheDeadLink(&window); }
  EXPECT_EQ(sent, "s");

  SetLinkUp(true);
  fake.refuses = false;
  for (int time = 0; time < 2; ++time) {
    const Operation operation(&window);
    sent += 'o';
  }
  EXPECT_EQ(sent, "ssoo");
}

TEST_F(CommandQueue, AControlUnitThatRefusesIsNotAskedForEverAndThatIsSaidOnce) {
  fake.refuses = true;
  for (const bool isSaidAtOnce : {false, true}) {
    sent.clear();
    messages.clear();
    Commands::Forgive("stop");
    Commands::SendOwed(Stop());
    if (isSaidAtOnce) Commands::SayOwed("stop");
    PollCycles(10);
    EXPECT_EQ(sent, "sss");
    EXPECT_EQ(messages, QStringList(Commands::SuspensionMayMove));
  }
}

TEST_F(CommandQueue, WhatCannotBeStoppedIsSaidOnceUntilItIsStartedAnew) {
  fake.refuses = true;
  for (int start = 1; start <= 2; ++start) {
    Commands::Forgive("stop");
    for (const char* stop : {"a click", "the window closes", "the program ends"}) {
      Commands::SendOwed(Stop());
      PollCycles(10);
      EXPECT_EQ(messages.size(), start) << stop;
    }
  }
  Commands::SayWhatIsLeft();
  EXPECT_EQ(messages.size(), 2);
}

TEST_F(CommandQueue, TriesInASilenceAreNoRefusals) {
  fake.refuses = true;
  Commands::SendOwed(Stop());
  for (int time = 0; time < 4; ++time) const Operation beforeTheLossIsTold(&window);
  fake.refuses = false;
  sent.clear();
  PollCycles(3);
  EXPECT_EQ(sent, "s");
  EXPECT_EQ(messages, QStringList());
}

TEST_F(CommandQueue, WhatHoldsAPressureWaitsForTheSameControlUnit) {
  auto who = LinkWatch::Ecu::Other;
  auto hold = Stop();
  hold.whoAnswers = [&] { return sent += '?', who; };
  EXPECT_TRUE(Commands::SendOwed(hold));
  Lose();
  EXPECT_FALSE(Commands::SendOwed(hold));
  Regain();
  PollCycles(5);
  EXPECT_EQ(sent, "s?");
  EXPECT_TRUE(Commands::IsOwed("stop"));

  Lose();
  who = LinkWatch::Ecu::Same;
  SetLinkUp(true);
  PollCycles(5);
  EXPECT_EQ(sent, "s??s");
  EXPECT_EQ(messages, QStringList());
}

TEST_F(CommandQueue, TheEndTriesEachDebtOnceAndNamesWhatIsLeftInOneMessage) {
  Lose();
  fake.refuses = true;
  Commands::SendOwed({"broadcasts", Commands::BroadcastsMayBeOff, Slow('b')});
  Commands::BeginEnd();
  for (int closes = 0; closes < 2; ++closes) {
    Commands::SendOwed(Stop());
    const Operation operation(&window);
  }
  Commands::SayWhatIsLeft();
  EXPECT_EQ(sent, "bsb");
  EXPECT_EQ(messages, QStringList(Commands::BroadcastsMayBeOff + QString('\n') + Commands::SuspensionMayMove));
}

TEST_F(CommandQueue, AStopOfNothingStartedIsNotSaidButKeepsAnEarlierWarning) {
  fake.refuses = true;
  const Commands::Owed spare = {"stop", nullptr, Slow('s')};
  Commands::SendOwed(spare);
  Commands::SayOwed("stop");
  PollCycles(10);
  EXPECT_EQ(messages, QStringList());

  Commands::SendOwed(Stop());
  Commands::SendOwed(spare);
  PollCycles(10);
  EXPECT_EQ(messages, QStringList(Commands::SuspensionMayMove));
}

// A signal ends the program under its message.
TEST_F(CommandQueue, TheEndRepeatsAWarningThatItHasClosed) {
  Dialogs::answers.message = [this](const Dialogs::Shown& shown) {
    messages << shown.text;
    if (messages.size() == 1) Commands::SayWhatIsLeft();
    return true;
  };
  fake.refuses = true;
  Commands::SendOwed(Stop());
  PollCycles(10);
  EXPECT_EQ(messages, QStringList(2, Commands::SuspensionMayMove));
}

}  // namespace
