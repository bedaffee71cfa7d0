#pragma once

// The rules for outputs and movements, one test for each. Programs can't be linked into one binary, so each brings its
// windows as rows, in one file of its tests:
//   INSTANTIATE_TEST_SUITE_P(Abs, WhatRepeats, ::testing::ValuesIn(Outputs), ::testing::PrintToStringParamName());
// WhatRepeats takes every window that goes on driving by itself, WhatIsStopped those with a command that stops, and
// WhatStopsAtOnce one of them for each way in which a program sends its stops.

#include <QCheckBox>
#include <QLabel>
#include <QPlainTextEdit>

#include "apps/framework/link/commands.h"
#include "apps/framework/main_window/error_form.h"
#include "testing/window_steps.h"

// Bytes are those of a request on the wire; controls are named by their object names.
struct Output {
  const char* name;
  ProgramAtVehicle vehicle;
  const char* entry;  // that opens the window
  QStringList start;  // clicked in turn; a check box only while it isn't ticked
  const char* startBytes;
  const char* stop;  // the button that stops it, or closes the window

  const char* stopBytes = nullptr;
  const char* refuseStop = nullptr;  // steers the unit
  const char* warning = nullptr;     // what may still be on

  enum class AtShortCut { GoesOn, Ends, IsNotRepeated } atShortCut = AtShortCut::GoesOn;
  int lateStartMs = 2000;      // for so long the link library may still send a start that it had before the Stop
  bool keepsTicks = false;     // its boxes only choose what the next click moves
  bool holdsPressure = false;  // its stop waits for the same control unit

  QStringList unanswered = {};  // each steers the unit so that a command before the stop lacks its answer
};

// The same with another button that stops it.
inline Output With(Output row, const char* name, const char* stop) {
  row.name = name;
  row.stop = stop;
  return row;
}

inline void PrintTo(const Output& row, std::ostream* out) { *out << row.name; }

class OutputRules : public ::testing::WithParamInterface<Output>, public WindowSteps {
 protected:
  OutputRules() : WindowSteps(GetParam().vehicle) {
    Wait(3000);
    Trigger(row.entry);
    Await("the window", [this] { return Window() != nullptr; });
    Wait(1000);
  }

  void Mark() {  // starts, stops and messages count from here on
    Do([this] { starts = stops = 0, messages.clear(); });
  }

  void Start() {
    for (const auto& control : row.start) Click(control);
    Await("a start", [this] { return starts > 0; });
  }
  void Stop() { Click(row.stop); }
  void Silence() {
    Do([this] { Unit("silent"); });
  }
  void CutShortly() {  // the next steps go on meanwhile
    Do([this] {
      Unit("silent");
      Timer::Once(&Main(), row.vehicle.shortCutMs, [this] { Unit("back"); });
    });
  }
  void AwaitLoss() {
    Await("the loss", [] { return !LinkIsUp(); });
    Wait(3000);
  }
  void CloseLossForm() {
    Do([this] { Main().findChild<frmErr*>()->close(); });
  }
  // The loss form stands for a while, and then the control unit is recognised again.
  void Return() {
    Do([this] { Unit("back"), Steer("read 0"); });
    Wait(4000);
    CloseLossForm();
    Wait(1000);
    Do([this] { Soon([this] { Busy::Any() || Main().RestartIfBack(); }); });
    Await("the recognition", MaySend);
    Wait(4000);
  }
  void Play() {
    Await("the window to close", [this] { return !Window() || Window()->close(); });
    WindowSteps::Play();
  }

  QDialog* Window() const {
    for (auto* window : Main().findChildren<QDialog*>())
      if (window->isVisible() && window->findChild<QAbstractButton*>(row.stop)) return window;
    return nullptr;
  }
  bool ShowsFailure() const {
    QStringList texts;
    for (const auto* label : Window()->findChildren<QLabel*>()) texts << label->text();
    for (const auto* status : Window()->findChildren<QPlainTextEdit*>()) texts << status->toPlainText();
    return texts.join(' ').contains("Error");
  }
  int Warnings() const { return int(messages.filter(row.warning).size()); }

  void Watch() override {
    Listen(row.startBytes, starts, lastStart);
    Listen(row.stopBytes, stops, lastStop);
  }

  const Output& row = GetParam();
  int starts = 0, stops = 0;  // that the unit has heard
  int64_t lastStart = 0, lastStop = 0;

 private:
  void Click(const QString& name) {
    Do([=, this] {
      Soon([=, this] {
        auto* control = Window() ? Window()->findChild<QAbstractButton*>(name) : nullptr;
        if (control && !control->isChecked()) control->click();
      });
    });
  }

  void Listen(const char* bytes, int& count, int64_t& last) {
    const int heard = bytes ? Unit(QString("heard ") + bytes).toInt() : 0;
    count += heard;
    if (heard > 0) last = Clock::Now();
  }
};

class WhatRepeats : public OutputRules {};
class WhatIsStopped : public OutputRules {};

class WhatStopsAtOnce : public OutputRules {
 protected:
  void OpenAnew() {
    Await("the window to close", [this] { return !Window() || Window()->close(); });
    Await("the control unit", [this] {
      if (auto* loss = Main().findChild<frmErr*>()) loss->close();
      if (!MaySend() && !Busy::Any()) Soon([this] { Main().RestartIfBack(); });
      return MaySend();
    });
    Trigger(row.entry);
    Wait(4000);
    Mark();
  }
  void Upset(const QString& command) {
    Do([=, this] { Unit(command); });
  }
  // After an error the program may have stopped it by itself.
  void ExpectStopAtOnce(const QString& when) {
    constexpr int AtOnceMs = 200;
    Do([this] {
      Soon([this] {
        Watch();
        hadEnded_ = lastStop > lastStart && ShowsFailure();
        stops = 0, clicked_ = Clock::Now(), heard_ = 0;
        listening_.Start(10);
        Window()->findChild<QAbstractButton*>(row.stop)->click();
      });
    });
    Wait(1000);
    Do([=, this] {
      listening_.Stop();
      EXPECT_TRUE(hadEnded_ || (heard_ && heard_ <= clicked_ + AtOnceMs))
          << when.toStdString() << ": " << heard_ - clicked_;
      Unit("accept"), Unit("late 0");
    });
    Wait(5000);
  }

 private:
  bool hadEnded_ = false;
  int64_t clicked_ = 0, heard_ = 0;
  Timer listening_{nullptr, [this] {
                     Watch();
                     if (stops > 0 && !heard_) heard_ = Clock::Now();
                   }};
};

GTEST_ALLOW_UNINSTANTIATED_PARAMETERIZED_TEST(WhatRepeats);
GTEST_ALLOW_UNINSTANTIATED_PARAMETERIZED_TEST(WhatIsStopped);
GTEST_ALLOW_UNINSTANTIATED_PARAMETERIZED_TEST(WhatStopsAtOnce);

TEST_P(WhatRepeats, EndsWithALossUntilANewClick) {
  Start();
  CutShortly();
  Wait(row.vehicle.shortCutMs + 3000);
  Mark();
  Wait(3000);
  Do([this] {
    EXPECT_TRUE(MaySend()) << "the short cut was told";
    EXPECT_EQ(starts > 0, row.atShortCut == Output::AtShortCut::GoesOn);
    EXPECT_TRUE(row.atShortCut != Output::AtShortCut::Ends || ShowsFailure());
  });

  Start();
  Silence();
  AwaitLoss();
  Mark();
  Return();
  Do([this] {
    EXPECT_EQ(starts, 0);
    EXPECT_TRUE(ShowsFailure() || row.atShortCut == Output::AtShortCut::IsNotRepeated);
    for (const auto* box : Window()->findChildren<QCheckBox*>()) EXPECT_TRUE(row.keepsTicks || !box->isChecked());
  });
  Start();
  Stop();
  Play();
}

TEST_P(WhatRepeats, SendsNoStartBehindItsStop) {
  Start();
  CutShortly();
  Wait(row.vehicle.shortCutMs - 400);
  Stop();
  Wait(row.lateStartMs);
  Mark();
  Wait(5000);
  Do([this] {
    EXPECT_EQ(starts, 0);
    EXPECT_TRUE(!row.stopBytes || lastStop >= lastStart);
  });
  Play();
}

TEST_P(WhatIsStopped, GetsItsStopWhileTheAdapterOnlySends) {
  Start();
  Mark();
  Do([] { Steer("read 142"); });
  Wait(100);
  Stop();
  AwaitLoss();
  Do([this] { EXPECT_TRUE(stops > 0 || row.holdsPressure); });
  Wait(4000);  // a try that is still under way would get the answers that the adapter has kept
  Mark();
  Return();
  Do([this] { EXPECT_GT(stops, 0) << "it wasn't confirmed"; });
  Mark();
  Exit();
  Do([this] { EXPECT_EQ(Warnings(), 0); });
  Play();
}

TEST_P(WhatIsStopped, GetsItsStopAfterAShortCut) {
  Start();
  CutShortly();
  Mark();
  Stop();
  Wait(10000);
  Do([this] { EXPECT_GT(stops, 0); });
  Mark();
  Exit();
  Do([this] { EXPECT_EQ(Warnings(), 0); });
  Play();
}

TEST_P(WhatIsStopped, SaysOnceThatItsStopWasRefused) {
  if (!row.refuseStop) GTEST_SKIP() << "nothing acknowledges it";
  Start();
  Mark();
  Do([this] { Unit(row.refuseStop); });
  Stop();
  Wait(25000);
  Do([this] { EXPECT_EQ(Warnings(), 1) << messages.join(" | ").toStdString(); });
  Mark();
  Wait(5000);
  Do([this] { EXPECT_EQ(stops, 0) << "it is given up"; });
  Play();
}

TEST_P(WhatIsStopped, SaysOnceThatItsStopIsOwed) {
  Start();
  Mark();
  Silence();
  Stop();
  AwaitLoss();
  CloseLossForm();
  Wait(5000);
  Exit();
  Do([this] { EXPECT_EQ(Warnings(), 1) << messages.join(" | ").toStdString(); });
  Play();
}

TEST_P(WhatIsStopped, WarnsOfNothingThatWasNeverStarted) {
  if (row.start.isEmpty()) GTEST_SKIP() << "it starts by itself";
  Silence();
  AwaitLoss();
  CloseLossForm();
  Stop();
  Wait(5000);
  Exit();
  Do([this] { EXPECT_EQ(Warnings(), 0) << messages.join(" | ").toStdString(); });
  Play();
}

TEST_P(WhatStopsAtOnce, WhileItsStartIsUnanswered) {
  for (const auto& mishap : row.unanswered)
    for (const int afterMs : {100, 700, 1500}) {
      OpenAnew();
      Upset(mishap);
      Start();
      Wait(afterMs);
      ExpectStopAtOnce(QString("%1, after %2").arg(mishap).arg(afterMs));
    }
  Play();
}

TEST_P(WhatStopsAtOnce, WhateverIsUnansweredWhileItDrives) {
  for (const auto& mishap : row.unanswered)
    for (int afterMs = 0; afterMs < 1000; afterMs += 210) {
      OpenAnew();
      Start();
      Wait(1200);
      Upset(mishap);
      Wait(afterMs);
      ExpectStopAtOnce(QString("%1, after %2").arg(mishap).arg(afterMs));
    }
  Play();
}
