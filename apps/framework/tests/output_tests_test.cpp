#include <gtest/gtest.h>

#include <QCheckBox>
#include <QLabel>
#include <QPlainTextEdit>
#include <QPushButton>
#include <QRadioButton>

#include "apps/common/dialogs.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/link.h"
#include "apps/framework/outputs/data_link_form.h"
#include "apps/framework/outputs/sequence_form.h"
#include "apps/framework/outputs/switch_form.h"
#include "testing/windows.h"

namespace {

TEST(SequenceTest, RunsItsStepsAndStopsAtAFailure) {
  std::vector<int> sent;
  int failing = -1;
  int drivesOffWith = -1;
  double speed = 0;
  SequenceSetup setup{.choices = {}, .allCaption = "All", .allCount = 2, .roadSpeed = [&] { return speed; }};
  for (int valve = 0; valve < 3; ++valve)
    setup.choices.push_back({.caption = QString::number(valve), .tip = {}, .steps = [&, valve] {
                               const auto send = [&, valve] {
                                 if (valve == drivesOffWith) speed = 5;
                                 return sent.push_back(valve), valve != failing;
                               };
                               return std::vector<Step>{{"Valve\n*", send, 1000}, {"*", send, 1000}};
                             }});
  SequenceTest window(nullptr, setup);
  DrivenClock clock(500);
  const auto run = [&](int option) {
    sent.clear();
    window.findChild<QRadioButton*>("optValve" + QString::number(option))->setChecked(true);
    window.findChild<QPushButton*>("cmdSend")->click();
    return window.findChild<QPlainTextEdit*>("txtStatus")->toPlainText();
  };
  EXPECT_EQ(run(2), "Valve\n**  Complete");
  EXPECT_EQ(sent, std::vector({2, 2}));
  EXPECT_EQ(run(3), "Valve\n**  Complete");
  EXPECT_EQ(sent, std::vector({0, 0, 1, 1, 0, 0, 1, 1}));
  failing = 1;
  EXPECT_EQ(run(3), "Valve\n*  Critical Error!!");
  EXPECT_EQ(sent, std::vector({0, 0, 1}));

  setup.goesOnAfterFailure = true;
  setup.passes = 1;
  SequenceTest thorough(nullptr, setup);
  thorough.findChild<QRadioButton*>("optValve3")->setChecked(true);
  failing = 0;
  thorough.findChild<QPushButton*>("cmdSend")->click();
  EXPECT_EQ(thorough.findChild<QPlainTextEdit*>("txtStatus")->toPlainText(), "0  Critical Error!!");

  // Painting belongs to the window, and comes before the command.
  std::vector<int> order;
  QPlainTextEdit status;
  const auto step = [&](int number) {
    return Step{.text = {},
                .send = [&, number] { return order.push_back(number), true; },
                .show = [&, number] { order.push_back(-number); }};
  };
  EXPECT_TRUE(RunSteps(&status, {step(1), step(2)}));
  EXPECT_EQ(order, std::vector({-1, 1, -2, 2}));

  QString message;
  Dialogs::answers.message = [&](const Dialogs::Shown& shown) { return message = shown.text, true; };
  speed = 1.6;
  run(2);
  EXPECT_TRUE(sent.empty());
  EXPECT_EQ(message, "Cannot activate valves when vehicle is moving.");
  speed = 0;
  failing = -1;
  drivesOffWith = 1;
  EXPECT_EQ(run(3), "") << "it drove off in the middle";
  EXPECT_EQ(sent, std::vector({0, 0, 1, 1}));
  Dialogs::answers = {};
}

TEST(RunSteps, FailsAStepWhoseWaitTheLinkDidNotOutlast) {
  DrivenClock clock;
  QPlainTextEdit status;
  Timer::Once(&status, 1500, [] {
    SetLinkUp(false);
    SetLinkUp(true);
  });
  const Step step = {"*", [] { return true; }, 1000};
  EXPECT_FALSE(RunSteps(&status, {step, step, step}, IsClosing, {.complete = "!", .failed = "?"}));
  EXPECT_EQ(status.toPlainText(), "**?");
}

class SwitchTestWindow : public ::testing::Test {
 protected:
  SwitchTestWindow() { SetLinkUp(true), SetEcuRecognised(true); }
  SwitchSetup LampSwitches() {
    const auto lamp = [this](const char* name, int index) {
      return Switch{.name = name,
                    .label = name,
                    .turnOn = "On",
                    .turnOff = "Off",
                    .tip = "",
                    .indicatorTip = "",
                    .code = uint8_t(1 << index),
                    .state = [this, index] { return states[index]; }};
    };
    return {.title = "Lamps", .switches = {lamp("A", 0), lamp("B", 1), lamp("C", 2)}, .send = [this](uint8_t code) {
              return sent.push_back(code), !fails;
            }};
  }
  std::vector<int> Sent(int milliseconds) {
    sent.clear();
    clock.Advance(milliseconds);
    return sent;
  }

  ManualClock clock;
  int states[3] = {1, 0, 2};
  std::vector<int> sent;
  bool fails = false;
};

TEST_F(SwitchTestWindow, TakesOverTheStatesAndSendsFromTheFirstClick) {
  SwitchTest window(nullptr, LampSwitches());
  const auto box = [&](const char* name) { return window.findChild<QCheckBox*>(name); };
  EXPECT_EQ(box("chkA")->text(), "Off");
  EXPECT_EQ(box("chkC")->checkState(), Qt::PartiallyChecked);
  EXPECT_EQ(Sent(2000), std::vector<int>());

  box("chkB")->click();
  EXPECT_EQ(Sent(1000), std::vector({3, 3}));  // the unknown one stays off
  box("chkC")->click();
  EXPECT_EQ(Sent(500), std::vector({7}));
  box("chkC")->click();
  EXPECT_EQ(Sent(500), std::vector({3}));

  const auto* failure = window.findChild<QLabel*>("lblFailure");
  EXPECT_EQ(failure->text(), "");
  fails = true;
  Sent(500);
  EXPECT_EQ(failure->text(), "Critical Error!!");

  const auto colour = [&] { return window.findChild<QLabel*>("lblA")->palette().color(QPalette::Window); };
  EXPECT_EQ(colour(), Qt::yellow);
  SetLinkUp(false);  // the last state isn't known to last
  EXPECT_EQ(Sent(1000), std::vector<int>());
  EXPECT_NE(colour(), Qt::yellow);
  SetLinkUp(true);
  SetEcuRecognised(true);
  EXPECT_EQ(Sent(1000), std::vector<int>());
  box("chkB")->click();
  EXPECT_EQ(Sent(500), std::vector({2})) << "only what was clicked anew";
}

TEST_F(SwitchTestWindow, SwitchesOneAtATimeWhereTheControlUnitWantsIt) {
  auto setup = LampSwitches();
  setup.oneAtATime = setup.startsAtOnce = true;
  SwitchTest window(nullptr, setup);
  EXPECT_EQ(Sent(1000), std::vector<int>());  // nothing is on
  window.findChild<QCheckBox*>("chkB")->click();
  window.findChild<QCheckBox*>("chkC")->click();
  EXPECT_EQ(Sent(500), std::vector({4}));
}

// Long after it was switched on, the control unit refuses to switch it off.
TEST_F(SwitchTestWindow, TakesARefusedOffForOffOnlyWhereTheOutputIsKnownToBeOff) {
  enum Before { Taken, Refused, Unanswered, OnAnotherVehicle };
  const struct {
    const char* what;
    Before on;
    bool fallsBack, isReportedOff, fails;
  } cases[] = {{"it falls back by itself", Taken, true, false, false},
               {"it is reported off", Taken, false, true, false},
               {"it may stay on", Taken, false, false, true},
               {"it may be on since an earlier window", Refused, false, false, true},
               {"it may have been switched on", Unanswered, false, false, true},
               {"what another vehicle has taken tells nothing", OnAnotherVehicle, false, false, true}};
  for (const auto& [what, on, fallsBack, isReportedOff, staysFailed] : cases) {
    auto setup = LampSwitches();
    setup.switches.resize(1);
    if (!isReportedOff) setup.switches[0].state = {};
    setup.fallsBack = fallsBack;
    setup.followsState = isReportedOff;
    SwitchTest window(nullptr, setup);
    auto* box = window.findChild<QCheckBox*>("chkA");
    const auto turn = [&](bool isOn) {
      if (box->isChecked() != isOn) box->click();
      Sent(600);
    };
    ecu.WasRefused = [on = on] { return on != Unanswered; };
    fails = on == Refused || on == Unanswered;
    states[0] = 1;
    turn(true);
    if (on == OnAnotherVehicle) {
      turn(false);
      SetLinkUp(false);
      SetLinkUp(true);
      SetEcuRecognised(true);
    }
    ecu.WasRefused = [] { return 1; };
    fails = true;
    states[0] = 0;
    if (on == OnAnotherVehicle) turn(true);
    turn(false);
    Sent(5000);
    EXPECT_EQ(window.findChild<QLabel*>("lblFailure")->text(), staysFailed ? "Critical Error!!" : "") << what;
    fails = false;
  }
  ecu = EcuFunctions();
}

TEST_F(SwitchTestWindow, FollowsWhatTheControlUnitReports) {
  auto setup = LampSwitches();
  setup.followsState = true;
  SwitchTest window(nullptr, setup);
  auto* box = window.findChild<QCheckBox*>("chkB");
  box->click();
  Sent(500);
  EXPECT_TRUE(box->isChecked());
  Sent(300);
  EXPECT_FALSE(box->isChecked());  // it wasn't switched on
}

TEST(DataLink, TakesARefusedZeroForOffOnlyWhenNothingMayRun) {
  SetLinkUp(true), SetEcuRecognised(true);
  for (const auto& [toFifty, staysFailed] :
       {std::pair(Answer::Accepted, true), {Answer::None, true}, {Answer::Refused, false}}) {
    ManualClock clock;
    Answer last = Answer::None;
    ecu.Tractor_ABS_D_EngineDatalink = [&, toFifty = toFifty](uint8_t value, uint8_t) {
      last = value ? toFifty : Answer::Refused;
      return last == Answer::Accepted ? 0 : 1;
    };
    ecu.WasRefused = [&] { return last == Answer::Refused; };
    frmDLink window(nullptr);
    const auto* failure = window.findChild<QLabel*>("lblFailure");
    window.findChild<QPushButton*>("cmdSend")->click();
    clock.Advance(100);
    EXPECT_EQ(failure->text(), "") << "nothing has run";
    clock.Advance(2000);
    EXPECT_EQ(failure->text(), staysFailed ? "Critical Error!!" : "") << int(toFifty);
  }
  ecu = EcuFunctions();
}

}  // namespace
