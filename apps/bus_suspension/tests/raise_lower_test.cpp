#include <QGroupBox>
#include <QLabel>

#include "apps/bus_suspension/level_calibration_form.h"
#include "apps/bus_suspension/tests/simulated_bus.h"
#include "apps/common/translation.h"
#include "apps/framework/link/operation.h"

namespace {

using testing::Each;
using testing::ElementsAre;

const QString Stop = "0 144 10";

class Moving : public SimulatedBus {
 protected:
  Moving() {
    ecu.SOVA_ActivateOutput = [this, send = ecu.SOVA_ActivateOutput](uint8_t a, uint8_t b, uint8_t c) {
      sent_ << QString("%1 %2 %3").arg(a).arg(b).arg(c);
      return send(a, b, c);
    };
  }

  // The output commands since the last call.
  QStringList Sent() {
    Commands::Await();
    return std::exchange(sent_, {});
  }
  // How often all valves were opened on the wire since the last call; the first only begins the count.
  static int Starts() { return Unit("heard FE 96 21 16").toInt() + Unit("heard FE 96 21 17").toInt(); }
  static QString Heights() { return Unit("memory answers 0x43"); }
  static void Tick(const QWidget& form, std::initializer_list<int> axles) {
    for (const int axle : axles) form.findChild<QCheckBox*>("chkAxle" + QString::number(axle))->click();
  }
  static QString Failure(const QWidget& form) { return form.findChild<QLabel*>("lblFailure")->text(); }
  void StartRaising(QWidget& form) {
    Open(form);
    Tick(form, {0, 1, 2});
    Press(form, "cmdRaise");
    Pause(1200);
    Sent();
  }
  int Shown(const char* box) { return Field(window, box)->text().toInt(); }

 private:
  QStringList sent_;
};

TEST_F(Moving, GoesOnForTheTickedAxlesUntilStop) {
  frmRaiseLower form(&window);
  form.show();
  Pause(1200);
  EXPECT_THAT(Sent(), ElementsAre("0 144 100", "0 144 100"));

  Tick(form, {0, 2});
  Press(form, "cmdRaise");
  Tick(form, {1});  // counts from the next Raise or Lower
  Pause(1200);
  Press(form, "cmdStop");
  Pause(3000);
  EXPECT_THAT(Sent(), ElementsAre("21 144 25", "21 144 100", "21 144 100", Stop));
  EXPECT_GT(Shown("txtDistSensorFront"), 118);
  EXPECT_GT(Shown("txtDistSensorRR"), 122);
  EXPECT_EQ(Shown("txtDistSensorRL"), 120);

  Tick(form, {0, 2});
  Press(form, "cmdLower");
  Pause(3000);
  EXPECT_EQ(Sent().first(), "2 144 25");
  EXPECT_LT(Shown("txtDistSensorRL"), 120);
}

TEST_F(Moving, FollowsTheSameKeysInEveryLanguage) {
  for (const int language : {Translation::French, Translation::Spanish, Translation::English}) {
    Translation::SetLanguage(language);
    frmCalibrate form(&window);
    Open(form);
    form.activateWindow();
    ASSERT_TRUE(QTest::qWaitForWindowActive(&form));
    const auto press = [&](Qt::Key key, Qt::KeyboardModifiers with = Qt::AltModifier) {
      QTest::keyClick(form.windowHandle(), key, with);
      return Sent().filter(QRegularExpression(" (25|10)$")).join(',');
    };
    EXPECT_EQ(press(Qt::Key_F) + press(Qt::Key_Return, {}) + press(Qt::Key_Up, Qt::AltModifier | Qt::ControlModifier),
              "");
    EXPECT_EQ(press(Qt::Key_Up), "17 144 25") << language;
    EXPECT_EQ(press(Qt::Key_F) + press(Qt::Key_L) + press(Qt::Key_R), "");
    EXPECT_EQ(press(Qt::Key_Down), "6 144 25") << language;
    const Busy busy(&form);
    Sent();  // its own stop
    for (const auto key : {Qt::Key_S, Qt::Key_Left, Qt::Key_Right}) EXPECT_EQ(press(key), Stop) << language;
  }
}

TEST_F(Moving, EndsHoweverTheWindowCloses) {
  const std::function<void(QDialog&)> ways[] = {[](QDialog& form) { Press(form, "cmdClose"); },
                                                [](QDialog& form) { QTest::keyClick(&form, Qt::Key_Escape); },
                                                [this](QDialog&) { window.close(); }};
  for (const auto& close : ways) {
    frmRaiseLower form(&window);
    StartRaising(form);
    close(form);
    Pause(2000);
    EXPECT_THAT(Sent(), ElementsAre(Stop));
  }
}

TEST_F(Moving, EndsForGoodWhenSomethingElseTakesOver) {
  const std::function<void()> others[] = {[this] {
                                            const Operation operation(&window);
                                            Pause(2000);
                                          },
                                          [this] {
                                            QDialog modal(&window);
                                            modal.setModal(true);
                                            modal.show();
                                            Pause(2000);
                                          }};
  for (const auto& other : others) {
    frmRaiseLower form(&window);
    form.setModal(true);
    StartRaising(form);
    other();
    Pause(3000);
    EXPECT_THAT(Sent(), ElementsAre(Stop));
  }
}

TEST_F(Moving, StopsNextWhileARefreshWaitsForItsAnswer) {
  for (const char* mishap : {"ignore 21", "cut 21 1 1700"}) {
    SCOPED_TRACE(mishap);
    frmRaiseLower form(&window);
    StartRaising(form);
    Starts();
    Unit(mishap);
    Until([&] { return Commands::IsPending(&form); });
    Pause(600);
    Press(form, "cmdLower");
    Press(form, "cmdStop");
    Starts();
    Unit("accept");
    Pause(5000);
    EXPECT_EQ(Starts(), 0);
    EXPECT_THAT(Sent(), ElementsAre("23 144 100", Stop)) << "the refresh that was under way";
    EXPECT_EQ(Failure(form), "");
    RegainLink();
  }
}

TEST_F(Moving, EndsAtTheFirstRefreshThatIsNotAcknowledged) {
  for (const char* mishap : {"cut 21 1 500", "cut 21 1 1500", "ignore 21", "late 1000"})
    for (const bool pressesStop : {false, true}) {
      SCOPED_TRACE(mishap);
      frmRaiseLower form(&window);
      StartRaising(form);
      Starts();
      Unit(mishap);
      ASSERT_TRUE(Until([&] { return Failure(form) == "Critical Error!!"; }));
      EXPECT_LE(Starts(), 1);
      if (pressesStop) Press(form, "cmdStop");
      Unit("accept");
      Unit("late 0");
      Pause(8000);
      EXPECT_EQ(Starts(), 0);
      EXPECT_EQ(Failure(form), "Critical Error!!") << "the answer to a stop wiped it";
      RegainLink();
    }
}

TEST_F(Moving, IsNotWarnedOfWhenNothingWasStarted) {
  frmRaiseLower form(&window);
  Open(form);
  LoseLink();
  EXPECT_EQ(Failure(form), "Critical Error!!");
  window.close();
  EXPECT_THAT(messages.filter(Commands::SuspensionMayMove), ElementsAre());
}

TEST_F(Moving, DoesNotStartAgainAfterARefusal) {
  frmRaiseLower form(&window);
  StartRaising(form);
  Unit("refuse 21");
  ASSERT_TRUE(Until([&] { return Failure(form) == "Critical Error!!"; }));
  Sent();
  Unit("accept");
  Pause(5000);
  EXPECT_THAT(Sent(), ElementsAre(Stop));
  EXPECT_EQ(Failure(form), "Critical Error!!");
  Press(form, "cmdRaise");
  EXPECT_THAT(Sent(), ElementsAre("23 144 25"));
  EXPECT_EQ(Failure(form), "");
}

TEST_F(Moving, DoesNotStartAgainAfterALostLink) {
  frmRaiseLower form(&window);
  StartRaising(form);
  LoseLink();
  Sent();
  const QString heights = Heights();
  EXPECT_FALSE(IsOffered(form, "cmdRaise") || IsOffered(form, "cmdLower"));
  EXPECT_TRUE(IsOffered(form, "cmdStop"));
  RegainLink();
  Pause(5000);
  EXPECT_THAT(Sent(), ElementsAre(Stop));
  EXPECT_EQ(Heights(), heights);
  EXPECT_TRUE(IsOffered(form, "cmdRaise"));
}

class Calibrating : public Moving {
 protected:
  static void CalibrateAt(const QWidget& form, const QString& heights) {
    Unit("memory answers 0x43 " + heights);
    Press(form, "cmdCalibrate");
    Pause(1100);  // it is locked for a second
  }
  static QString Level(const QWidget& form) { return form.findChild<QGroupBox*>("Frame2")->title().trimmed(); }
};

TEST_F(Calibrating, TakesThreeLevelsAndThenSetsTheMarker) {
  BecomeVariant99();
  Dialogs::answers.message = [this](const Dialogs::Shown& shown) { return messages << shown.text << Words(128), true; };
  frmCalibrate form(&window);
  Open(form);
  CalibrateAt(form, "64 66 65");
  EXPECT_EQ(Words(128) + ' ' + Words(160, 2), "00 00 00 00 00 00");
  EXPECT_EQ(Level(form), "Calibrate UPPER Level");
  EXPECT_FALSE(IsOffered(form, "cmdClose"));
  Sent();
  Pause(600);
  EXPECT_THAT(Sent(), testing::Contains("0 144 100")) << "nothing moved, so the refresh goes on";
  CalibrateAt(form, "96 98 97");
  CalibrateAt(form, "46 48 47");
  EXPECT_THAT(Said(), ElementsAre("Three Levels Calibrated", "F2 00"));
  EXPECT_EQ(Words(199, 4), "89 64 65 96 97 46 47 FE");
  EXPECT_FALSE(form.isVisible());
}

TEST_F(Calibrating, TakesOneLevelForADoubleClick) {
  frmCalibrate form(&window);
  Open(form);
  form.activateWindow();
  ASSERT_TRUE(QTest::qWaitForWindowActive(&form));
  auto* calibrate = form.findChild<QPushButton*>("cmdCalibrate");
  calibrate->setFocus();
  for (const char* heights : {"64 66 65", "96 98 97"}) {
    Unit(QString("memory answers 0x43 ") + heights);
    Unit("heard FE 96 20");
    calibrate->click();
    const int64_t taken = Clock::Now();
    calibrate->click();
    EXPECT_EQ(form.focusWidget(), nullptr) << "a second blank would press it";
    ASSERT_TRUE(Until([&] { return calibrate->isEnabled(); }));
    EXPECT_GE(Clock::Now() - taken, 1000);
    EXPECT_EQ(Unit("heard FE 96 20"), "1") << heights;
    EXPECT_EQ(form.focusWidget(), calibrate);
  }
  EXPECT_EQ(Level(form), "Calibrate LOWER Level");
  EXPECT_THAT(Said(), ElementsAre());
}

TEST_F(Calibrating, TakesOneLevelByItsOwnSwitchAndOnlyOfAStandingBus) {
  Unit("memory EEPROM 208 00 C6");
  Unit("memory EEPROM 128 12 34");
  frmCalibrate form(&window);
  StartRaising(form);
  Unit("refuse 21");
  for (int press = 0; press < 5; ++press) Press(form, "cmdCalibrate");  // more often than a stop is owed
  EXPECT_EQ(Words(160), "11 22") << "the stop was refused";
  EXPECT_EQ(Failure(form), "Critical Error!!");

  Unit("accept");
  Press(form, "cmdCalibrate");
  EXPECT_THAT(Sent(), Each(testing::AnyOf(Stop, "0 128 255")));
  EXPECT_THAT(Said(), ElementsAre("Normal Level Calibrated"));
  EXPECT_EQ(Words(199).right(2), Heights().left(2));
  EXPECT_EQ(Words(128), "12 34") << "this variant has no marker";
}

TEST_F(Calibrating, EndsAtTheFirstFailure) {
  BecomeVariant99();
  struct Case {
    const char* steering;
    int before;  // levels that are taken first
    const char *said, *marker;
  };
  const Case cases[] = {
      {"refuse 06; refuse 13", 0, "The ECU password failed.", "F2 00"},
      {"refuse 13", 0, "Calibration Error", "F2 00"},
      {"ignore 20", 0, "Calibration Error", "00 00"},
      {"memory answers 0x43 50 50 50", 1, "Calibration Error", "00 00"},  // an upper level below the normal one
      {"refuse 13", 2, "Calibration Error", "00 00"},
  };
  const char* const heights[] = {"64 66 65", "96 98 97", "46 48 47"};
  for (const auto& [steering, before, said, marker] : cases) {
    SCOPED_TRACE(steering);
    frmCalibrate form(&window);
    Open(form);
    for (int level = 0; level < before; ++level) CalibrateAt(form, heights[level]);
    Unit(QString("memory answers 0x43 ") + heights[before]);
    for (const QString& line : QString(steering).split("; ")) Unit(line);
    Press(form, "cmdCalibrate");
    Unit("accept");
    EXPECT_THAT(Said(), ElementsAre(said));
    EXPECT_EQ(Words(128), marker);
    EXPECT_FALSE(form.isVisible());
  }
}

TEST_F(Calibrating, JudgesAnUnansweredLevelByWhatIsStored) {
  ecu.KIV_Calibrate = [take = ecu.KIV_Calibrate](int level) { return take(level), 1; };
  frmCalibrate form(&window);
  Open(form);
  for (const char* heights : {"64 66 65", "96 98 97", "46 48 47"}) CalibrateAt(form, heights);
  EXPECT_THAT(Said(), ElementsAre("Three Levels Calibrated"));
  EXPECT_EQ(Words(199, 4), "89 64 65 96 97 46 47 FE");

  frmCalibrate again(&window);
  Open(again);
  CalibrateAt(again, "64 66 65");
  EXPECT_THAT(Said(), ElementsAre("Calibration Error")) << "the same heights don't show that it was taken anew";
}

TEST_F(Calibrating, BeginsAnewWhenTheTechnicianStopsALevel) {
  const struct {
    const char *steering, *level;  // at which it goes on
  } cases[] = {{"ignore 20", "Calibrate NORMAL Level"}, {"late 500", "Calibrate LOWER Level"}};
  for (const auto& [steering, level] : cases) {
    frmCalibrate form(&window);
    Open(form);
    CalibrateAt(form, "64 66 65");
    Unit(steering);
    Timer::Once(&form, 300, [&form] { Press(form, "cmdStop"); });
    CalibrateAt(form, "96 98 97");
    Unit("accept");
    Unit("late 0");
    EXPECT_EQ(Level(form), level) << steering;
    EXPECT_EQ(IsOffered(form, "cmdClose"), Level(form).contains("NORMAL"));
    if (Level(form).contains("NORMAL"))
      for (const char* heights : {"64 66 65", "96 98 97"}) CalibrateAt(form, heights);
    CalibrateAt(form, "46 48 47");
    EXPECT_THAT(Said(), ElementsAre("Three Levels Calibrated")) << steering;
    Unit("memory EEPROM 200 50 60");
  }
}

TEST_F(Calibrating, EndsWhenTheLinkIsLostBetweenTwoLevels) {
  frmCalibrate form(&window);
  Open(form);
  LoseLink();
  EXPECT_FALSE(IsOffered(form, "cmdCalibrate"));
  RegainLink();
  ASSERT_TRUE(Until([&] { return IsOffered(form, "cmdCalibrate"); })) << "nothing was begun";
  CalibrateAt(form, "64 66 65");
  LoseLink();
  EXPECT_TRUE(Until([&] { return !form.isVisible(); }));
  EXPECT_THAT(Said(), ElementsAre("Calibration Error"));
}

TEST_F(Calibrating, IsLockedWhileTheNumberOfLevelsIsUnknown) {
  Unit("refuse EEPROM 208");
  frmCalibrate form(&window);
  Open(form);
  EXPECT_THAT(Said(), ElementsAre("Unable to read the ECU parameters."));
  EXPECT_FALSE(IsOffered(form, "cmdCalibrate"));
}

}  // namespace
