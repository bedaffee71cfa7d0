#include <gmock/gmock.h>

#include <QKeyEvent>
#include <QTest>

#include "apps/common/background.h"
#include "apps/levelling/height_calibration.h"
#include "apps/levelling/pressure_calibration.h"
#include "apps/levelling/tests/workshop.h"

namespace {

using testing::EndsWith;
using testing::StartsWith;

constexpr const char* StillMoving = "The suspension may still be moving.";

void Type(QWidget& window, Qt::Key key) {
  QKeyEvent press(QEvent::KeyPress, key, Qt::NoModifier);
  QApplication::sendEvent(&window, &press);
}

class Moving : public Workshop {
 protected:
  explicit Moving(const LevellingVariant& variant = TractorLevelling) : Workshop(variant) { Start(); }

  static void Click(const QWidget& form, std::vector<const char*> buttons) {
    for (const char* button : buttons) {
      Press(form, button);
      Commands::Await();
    }
  }
  static bool ShowsFailure(const QWidget& form) {
    Pause(500);
    return !form.findChild<QLabel*>("lblFailure")->text().isEmpty();
  }
  bool StandsStill() const {
    Pause(3000);
    return levellingStatus.OperatingMode == 0;
  }
  void LeaveRunning(Mover::Direction direction) {
    InBackground([direction] { return ecu.KIV_RaiseLower(direction, 30); });
    EXPECT_FALSE(StandsStill());
    Sent();
  }
  void CalibrateAt(const QWidget& form, std::vector<int> heights) const {
    for (const int height : heights) {
      Unit("value height " + QString::number(height));
      Press(form, "cmdCalibrate");
    }
  }
};

class TrailerMoving : public Moving {
 protected:
  TrailerMoving() : Moving(TrailerLevelling) {}
};

TEST_F(Moving, StopsWhatWasStartedAndNothingElse) {
  const struct {
    const char* what;
    std::vector<const char*> buttons;
    const char* sent;
  } cases[] = {
      {"no direction known", {"cmdStop"}, "move 3,0; move 4,0"},
      {"nothing started", {}, ""},
      {"stop twice", {"cmdRaise", "cmdStop", "cmdStop"}, "move 1,30; move 3,0; move 3,0"},
      {"the other direction", {"cmdRaise", "cmdLower", "cmdStop"}, "move 1,30; move 3,0; move 2,30; move 4,0"},
      {"the direction outlasts the window", {"cmdStop"}, "move 4,0"},
      {"closed while moving", {"cmdLower"}, "move 2,30; move 4,0"},
  };
  for (const auto& one : cases) {
    InModal("RaiseLower", [&](QWidget& form) {
      Type(form, Qt::Key_Return);
      Click(form, one.buttons);
    });
    EXPECT_EQ(Sent(), one.sent) << one.what;
    EXPECT_TRUE(StandsStill()) << one.what;
  }
  EXPECT_EQ(Said(), "");
}

TEST_F(Moving, SendsNoStartAfterAStop) {
  InModal("RaiseLower", [&](QWidget& form) {
    for (const char* button : {"cmdRaise", "cmdLower", "cmdRaise", "cmdStop"})
      Press(form, button);  // faster than the link
    const auto sent = Sent();
    EXPECT_THAT(sent, StartsWith("move 1,30"));
    EXPECT_EQ(sent.find(",30", 9), std::string::npos) << sent;
    EXPECT_TRUE(StandsStill());
  });
}

TEST_F(TrailerMoving, SendsNoStartBehindOneThatFailed) {
  InModal("RaiseLower", [&](QWidget& form) {
    Steer("send 142");
    for (int click = 0; click < 3; ++click) Press(form, "cmdLower");
    Pause(5000);
    Steer("send 0");
    EXPECT_TRUE(StandsStill());
    EXPECT_EQ(Sent(), "move 2,30");
    EXPECT_TRUE(ShowsFailure(form));
  });
}

TEST_F(Moving, EndsWithEscapeRightBehindAnAccessKey) {
  auto& form = Open<frmKIVCalibrate>("height");
  form.setAttribute(Qt::WA_DeleteOnClose, false);
  Sent();
  ASSERT_TRUE(Until([&] { return form.isActiveWindow(); }));
  QTest::keyClick(&form, Qt::Key_L, Qt::AltModifier);
  Type(form, Qt::Key_Escape);
  EXPECT_EQ(Sent(), "move 2,30; move 4,0");
  EXPECT_TRUE(StandsStill());
}

TEST_F(Moving, OpensWithTheFocusOnStop) {
  for (const char* key : {"RaiseLower", "Calibrate"})
    InModal(key, [&](QWidget& form) { EXPECT_EQ(form.focusWidget(), form.findChild<QWidget*>("cmdStop")) << key; });
  const auto& form = Open<frmKIVCalPressure>("pressure");
  EXPECT_EQ(form.focusWidget(), form.findChild<QWidget*>("cmdStop"));
}

TEST_F(Moving, TakesOverWhatAnEarlierProgramLeftRunning) {
  const struct {
    const char* what;
    Mover::Direction left;
    std::vector<const char*> buttons;
    const char* sent;
  } cases[] = {
      {"closing", Mover::Raise, {}, "move 3,0"},
      {"Stop", Mover::Lower, {"cmdStop"}, "move 4,0; move 3,0"},
      {"the other direction", Mover::Lower, {"cmdRaise", "cmdStop"}, "move 4,0; move 1,30; move 3,0"},
  };
  for (const auto& [what, left, buttons, sent] : cases) {
    LeaveRunning(left);
    InModal("RaiseLower", [&](QWidget& form) {
      Click(form, buttons);
      Pause(2000);
    });
    EXPECT_EQ(Sent(), sent) << what;
    EXPECT_TRUE(StandsStill()) << what;
  }
  EXPECT_EQ(Said(), "");
}

TEST_F(Moving, SaysAtTheEndThatWhatItTookOverWasNotStopped) {
  LeaveRunning(Mover::Lower);
  Unit("refuse 32");
  window.close();
  EXPECT_EQ(Sent(), "move 4,0; end");
  EXPECT_EQ(Said(), StillMoving);
}

TEST_F(TrailerMoving, ClosingTriesOnceOnADeadLink) {
  for (const char* death : {"read 142", "trailer-levelling silent"}) {  // told during the try, and long after it
    Steer("restore");
    window.RestartECU();
    auto& form = Open<frmKIVCalibrate>("height");
    CalibrateAt(form, {110});
    Click(form, {"cmdLower"});
    Sent();
    Steer(death);
    form.close();
    ASSERT_TRUE(Until([] { return !LinkIsUp(); }));
    EXPECT_EQ(QString::fromStdString(Sent()).count("move 4,0"), 1) << death;
  }
  window.close();
  EXPECT_EQ(Sent(), "move 4,0");
}

TEST_F(Moving, EndsWithEachWayOfLeaving) {
  const struct {
    const char* what;
    std::function<void(QWidget&)> leave;
    const char* sent;
  } ways[] = {
      {"Stop", [](QWidget& form) { Press(form, "cmdStop"); }, "move 4,0"},
      {"Close", [](QWidget& form) { Press(form, "cmdClose"); }, "move 4,0"},
      {"Escape", [](QWidget& form) { Type(form, Qt::Key_Escape); }, "move 4,0"},
      {"close box", [](QWidget& form) { form.close(); }, "move 4,0"},
      {"Restart", [this](QWidget&) { Entry("restart")->trigger(); }, "move 4,0; session; key"},
      {"Exit", [this](QWidget&) { Entry("exit")->trigger(); }, "move 4,0; end"},
  };
  for (const auto& [what, leave, sent] : ways) {
    auto& form = Open<frmKIVCalPressure>("pressure");
    Press(form, "cmdLower");
    EXPECT_EQ(Sent(), "move 2,30") << what;
    leave(form);
    EXPECT_EQ(Sent(), sent) << what;
  }
  EXPECT_EQ(Said(), "");
}

TEST_F(Moving, EndsWhenAModalWindowKeepsFromStop) {
  auto& form = Open<frmKIVCalPressure>("pressure");
  for (const char* modal : {"fault", "about", "traction curve"}) {
    Click(form, {"cmdLower"});
    InModal(modal, [&](QWidget&) { EXPECT_TRUE(StandsStill()) << modal; });
    EXPECT_EQ(Sent(), "move 2,30; move 4,0") << modal;
  }
  EXPECT_EQ(Said(), "");

  Click(form, {"cmdLower"});
  Unit("refuse 32");
  InModal("about", [&](QWidget&) { EXPECT_FALSE(StandsStill()); });
  EXPECT_EQ(Said(), StillMoving);
}

TEST_F(Moving, TellsOfRefusals) {
  InModal("RaiseLower", [&](QWidget& form) {
    Unit("refuse 32");
    Click(form, {"cmdStop"});
    EXPECT_FALSE(ShowsFailure(form)) << "nothing was known to run";
    Unit("refuse 31");
    Click(form, {"cmdRaise"});
    EXPECT_TRUE(ShowsFailure(form));
    Unit("accept");
    Click(form, {"cmdRaise"});
    EXPECT_FALSE(ShowsFailure(form));
    EXPECT_TRUE(Until([&] { return std::stoi(Text(form, "txtHeight")) > 130; }));

    Unit("refuse 32");
    Click(form, {"cmdLower", "cmdStop"});
    EXPECT_TRUE(ShowsFailure(form));
    Pause(10000);
    EXPECT_EQ(Said(), StillMoving) << "it is given up by now";
  });
  Pause(10000);
  EXPECT_EQ(Said(), "") << "closing tries again, and says nothing new";

  Unit("accept");
  InModal("RaiseLower", [&](QWidget& form) {
    Click(form, {"cmdStop"});
    EXPECT_TRUE(StandsStill()) << "in both directions";
  });
}

TEST_F(Moving, ShowsARefusedStopInEachWindowAndWarnsOnceOfEachMovement) {
  Unit("refuse 32");
  for (const char* key : {"RaiseLower", "Calibrate"}) {
    InModal("RaiseLower", [&](QWidget& form) { Click(form, {"cmdLower"}); });
    Pause(10000);
    EXPECT_EQ(Said(), StillMoving) << key;
    InModal(key, [&](QWidget& form) { EXPECT_TRUE(ShowsFailure(form)) << key; });
    Pause(10000);
    EXPECT_EQ(Said(), "") << key;
  }
  auto& form = Open<frmKIVCalPressure>("pressure");
  Unit("accept");
  Click(form, {"cmdStop"});
  EXPECT_FALSE(ShowsFailure(form));
}

TEST_F(Moving, IsNotStoppedAnewByItsOwnWarning) {
  auto& form = Open<frmKIVCalPressure>("pressure");
  Dialogs::answers.message = [&](const Dialogs::Shown& shown) {
    QEvent blocked(QEvent::WindowBlocked);
    QApplication::sendEvent(&form, &blocked);
    return messages << shown.text, true;
  };
  Unit("refuse 32");
  Click(form, {"cmdLower", "cmdStop"});
  Pause(30000);
  EXPECT_EQ(Said(), StillMoving);
  Unit("accept");
}

TEST_F(Moving, IsStoppedWhenTheLinkIsBack) {
  InModal("RaiseLower", [&](QWidget& form) {
    Click(form, {"cmdRaise"});
    LoseLink();
    EXPECT_EQ(Said(), StillMoving);
    EXPECT_TRUE(IsEnabled(form, "cmdStop"));
    RegainLink();
    EXPECT_TRUE(Until([&] { return IsEnabled(form, "cmdRaise") && IsEnabled(form, "cmdLower"); }));
    EXPECT_EQ(Sent(), "move 1,30; move 3,0; session; key");
    EXPECT_TRUE(StandsStill());
    EXPECT_FALSE(ShowsFailure(form));
  });
  EXPECT_EQ(Said(), "");
}

TEST_F(Moving, IsToldOnceWhenTheLinkIsLostForGood) {
  auto& form = Open<frmKIVCalPressure>("pressure");
  Click(form, {"cmdLower"});
  LoseLink();
  EXPECT_EQ(Said(), StillMoving);
  form.close();
  window.close();
  EXPECT_EQ(Said(), "");
}

TEST_F(Moving, CalibratesThreeLevels) {
  auto& form = Open<frmKIVCalibrate>("height");
  Entry("Calibrate")->trigger();  // finds it open
  CalibrateAt(form, {110, 150});
  EXPECT_THAT(Status(form), StartsWith("Calibrating LOW Level...\nAdjust vehicle to the low level"));
  Click(form, {"cmdLower"});
  Pause(20000);
  Click(form, {"cmdCalibrate", "cmdCalibrate"});
  EXPECT_EQ(Status(form), "Verifying Calibration...Calibration Successful");
  for (const auto& [box, level] : {std::pair("lblLevel0", "110"), {"lblLevel1", "150"}, {"lblLevel2", "40"}}) {
    EXPECT_EQ(Text(form, box), level);
    EXPECT_EQ(Shown(box), level);
  }
  form.close();
  EXPECT_EQ(Sent(), "routine 4; routine 5; routine 6; move 2,30; move 4,0; routine 7; routine 8; result");
}

TEST_F(Moving, TakesASlowDoubleClickForOneLevel) {
  auto& form = Open<frmKIVCalibrate>("height");
  for (const char* sent : {"routine 4; routine 5", "routine 6"}) {
    Timer::Once(&form, 900, [&] { Press(form, "cmdCalibrate"); });
    Press(form, "cmdCalibrate");
    Pause(5000);
    EXPECT_EQ(Sent(), sent);
  }
}

TEST_F(Moving, RepeatsARefusedLevel) {
  Open<frmKIVCalibrate>("height").close();
  EXPECT_EQ(Sent(), "routine 4");
  Unit("refuse 31");
  auto& form = Open<frmKIVCalibrate>("height");
  EXPECT_THAT(Status(form), EndsWith("button")) << "it may have begun already";
  CalibrateAt(form, {110});
  EXPECT_THAT(Status(form), testing::AllOf(StartsWith("Calibrating NORMAL"), EndsWith("button\nCritical Error!!")));
  Unit("accept");
  CalibrateAt(form, {110, 150, 70});
  EXPECT_THAT(Status(form), EndsWith("Successful"));
}

TEST_F(Moving, EndsACalibrationThatGoesWrongAsFailed) {
  const struct {
    const char* what;
    std::function<void(QWidget&)> go;
    const char* sent;  // after the normal level
  } cases[] = {
      {"wrong order",
       [&](QWidget& form) {
         CalibrateAt(form, {70, 150});
       },
       "routine 6; routine 7; routine 8; result"},
      {"the end isn't answered",
       [&](QWidget& form) {
         Unit("cut 31 3 700");
         CalibrateAt(form, {150, 70});
         window.RestartECU();
       },
       "routine 6; routine 7; routine 8; result; session; key"},
      {"close box", [&](QWidget& form) { form.setAttribute(Qt::WA_DeleteOnClose, false), form.close(); },
       "routine 8; result"},
      {"Restart", [&](QWidget&) { window.RestartECU(); }, "routine 8; result; session; key"},
      {"loss", [&](QWidget&) { LoseLink(), RegainLink(), Pause(1000); }, "session; key"},
  };
  for (const auto& [what, go, sent] : cases) {
    auto& form = Open<frmKIVCalibrate>("height");
    CalibrateAt(form, {110});
    Sent();
    go(form);
    EXPECT_THAT(Status(form), EndsWith("Calibration Failed")) << what;
    EXPECT_EQ(Shown("lblLevel0"), "118") << what;
    Press(form, "cmdCalibrate");
    form.close();
    EXPECT_EQ(Sent(), sent) << what;
  }
}

TEST_F(Moving, CalibratesThePressureOfEmptyBellows) {
  auto& form = Open<frmKIVCalPressure>("pressure");
  Click(form, {"cmdCalibrate", "cmdLower"});
  EXPECT_TRUE(Until([&] { return Shown("txtPressureSensor") == "0.0"; }));
  Click(form, {"cmdStop", "cmdCalibrate"});
  EXPECT_THAT(Status(form), EndsWith("Calibrate button\nCalibration failed.\nCalibration complete."));
}

}  // namespace
