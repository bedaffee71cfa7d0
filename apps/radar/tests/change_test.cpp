#include <gmock/gmock.h>

#include <QKeyEvent>

#include "apps/radar/application_parameters.h"
#include "apps/radar/dyno_mode.h"
#include "apps/radar/tests/simulated_sensor.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

constexpr const char *Parameters = "&Application Parameters", *Dyno = "&Change to Dyno Mode";

class SensorChange : public SimulatedSensor {
 protected:
  static Bytes Block1() {
    Bytes block(16);
    EXPECT_EQ(Ostrel::ReadAppParameterBlock1NewUnit(16, block.data()), 16);
    return block;
  }
};

TEST_F(SensorChange, ResetsWhatTheSoftwareHas) {
  Identify();
  auto* window = Choose<frmApplicationParams>(Parameters);
  EXPECT_EQ(Text(*window, "lblCMSState"), "Enabled");
  EXPECT_EQ(Text(*window, "lblOrientationState"), "Top");
  EXPECT_EQ(Text(*window, "lblAMTState"), "AMT/Automatic");
  Press(*window, "cmdReset");
  EXPECT_TRUE(Settle());
  EXPECT_THAT(messages, ElementsAre("These parameters have been reset."));
  EXPECT_EQ(Text(*window, "lblAMTState"), "Manual");
  EXPECT_EQ(Text(*window, "lblAirSuspRearState"), "Uninstalled");
  Picture(*window, "parameters_reset");
  EXPECT_EQ(Block1(), (Bytes{0x0F, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 0}));
  EXPECT_TRUE(IsInDefaultSession());
}

TEST_F(SensorChange, SwitchesOnlyTheDynoMode) {
  Steer("radar memory record 0x2120 00 01 02 03 04 05 06 07 08 09 0A 0B 0C 0D 0E 7F");
  Identify();
  auto* window = Choose<frmDynoMode>(Dyno);
  EXPECT_EQ(Text(*window, "lblState"), "OFF");
  Press(*window, "cmdON");
  EXPECT_TRUE(Settle());
  EXPECT_EQ(Text(*window, "lblState"), "ON");
  EXPECT_EQ(Block1(), (Bytes{0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 0xFF}));
  Press(*window, "cmdOFF");
  EXPECT_TRUE(Settle());
  EXPECT_EQ(Text(*window, "lblState"), "OFF");
  EXPECT_THAT(messages, ElementsAre("Dyno Mode has been turned ON.", "Dyno Mode has been turned OFF."));
  EXPECT_TRUE(IsInDefaultSession());
}

TEST_F(SensorChange, EndsInTheDefaultSessionWhateverFails) {
  const char* speed =
      "Unable to reset parameters.  Ensure that engine speed and vehicle speed are both ZERO.\n"
      "Both values must be zero in order to reset parameters.";
  struct Case {
    const char* steer;
    QStringList reset, dyno;
  };
  const Case cases[] = {
      {"radar refuse 27", {"Unable to reset parameters.  (108)"}, {"Unable to change the state of Dyno Mode."}},
      {"radar ignore 3BB1", {"Unable to reset parameters.  (112)"}, {"Unable to change the state of Dyno Mode."}},
      {"radar refuse 10",
       {"Unable to start diagnostic session.", "Unable to reset parameters.  (134)"},
       {"Unable to start diagnostic session.", "Unable to change the state of Dyno Mode."}},
      {"radar refuse 3B20", {"Unable to reset parameters.", speed}, {"Unable to turn on Dyno Mode."}},
      {"radar ignore 3B20", {"Unable to reset parameters.", speed}, {"Unable to turn on Dyno Mode."}},
  };
  for (const auto& [steer, reset, dyno] : cases) {
    const auto failAt = [&](const QWidget& window, const char* button) {
      Steer(steer);
      Press(window, button);
      EXPECT_TRUE(Settle());
      QApplication::processEvents();
      Steer("radar accept");
      EXPECT_TRUE(IsInDefaultSession()) << steer;
    };
    Identify();
    failAt(*Choose<frmApplicationParams>(Parameters), "cmdReset");
    EXPECT_EQ(std::exchange(messages, {}), reset) << steer;
    EXPECT_TRUE(Until([] { return !Open<frmApplicationParams>(); }));

    Identify();
    const QPointer window = Choose<frmDynoMode>(Dyno);
    failAt(*window, "cmdON");
    EXPECT_EQ(std::exchange(messages, {}), dyno) << steer;
    if (window) window->close();
  }
}

TEST_F(SensorChange, IsNotBarredByRefusalsOfWhatWasNeedless) {
  const auto openAccess = [this] {
    session.Release();
    uint32_t seed = 0;
    int32_t key = 0;
    EXPECT_EQ(Ostrel::StartDiagSession(0x84), 0x84);
    EXPECT_EQ(Ostrel::RequestSecurityAccess4B(0xFB, &seed), 0xFB);
    EXPECT_EQ(Ostrel::QRV_CalcPassword4(0x84, seed, &key), 0);
    const Bytes message = {0xFC, uint8_t(key >> 24), uint8_t(key >> 16), uint8_t(key >> 8), uint8_t(key)};
    EXPECT_EQ(Ostrel::SendKey4B(5, message.data()), 0x34);
  };
  const struct {
    const char* what;
    QStringList steering;
    std::function<void()> before;
  } cases[] = {
      {"fingerprint", {"radar refuse 3BB0", "radar refuse 3BB1"}, [] {}},
      {"the way back", {"radar refuse 20", "radar refuse 1081"}, [] {}},
      {"session and key, while they are open", {"radar strict"}, openAccess},
  };
  for (const auto& [what, steering, before] : cases) {
    SCOPED_TRACE(what);
    Steer("radar memory record 0x2120 00 01 02 03 04 05 06 07 08 09 0A 0B 0C 0D 0E 00");
    for (const auto& line : steering) Steer(line);
    Identify();
    auto* window = Choose<frmApplicationParams>(Parameters);
    before();
    Press(*window, "cmdReset");
    EXPECT_TRUE(Settle());
    EXPECT_THAT(std::exchange(messages, {}), ElementsAre("These parameters have been reset."));
    EXPECT_EQ(Text(*window, "lblAMTState"), "Manual");
    Steer("radar accept");
    EXPECT_TRUE(IsInDefaultSession());
    window->close();
    session.Release();
  }
}

// While nothing keeps the programming session open, the sensor leaves it after some seconds.
TEST_F(SensorChange, LeavesASensorAloneThatDoesNotReturn) {
  const auto change = [&](const QWidget& window, const char* button) {
    Steer("radar ignore 20");
    Steer("radar ignore 1081");
    Press(window, button);
    EXPECT_TRUE(Until([] { return !Open<frmVescad>(); }));
    Steer("radar accept");
    Pause(5100);
    EXPECT_TRUE(IsInDefaultSession());
    EXPECT_FALSE(session.IsOpen());
    return std::exchange(messages, {});
  };
  Identify();
  EXPECT_THAT(change(*Choose<frmDynoMode>(Dyno), "cmdON"),
              ElementsAre("Dyno Mode has been turned ON.",
                          "Unable to start diagnostic session after turning on Dyno Mode.", "Communication Error"));
  Identify();
  EXPECT_THAT(
      change(*Choose<frmApplicationParams>(Parameters), "cmdReset"),
      ElementsAre("These parameters have been reset.", "Unable to start diagnostic session.", "Communication Error"));
  Identify();
  EXPECT_TRUE(session.IsOpen());
}

TEST_F(SensorChange, TakesNoOtherSensorForTheOneThatFellSilent) {
  for (const char* cut : {"radar cut 3B20 1 60000", "radar cut 3B20 1 3000"}) {
    Steer("radar value oldUnit 0");
    Identify();
    Steer(cut);
    Press(*Choose<frmApplicationParams>(Parameters), "cmdReset");
    Pause(1500);
    Steer("radar value oldUnit 1");
    EXPECT_TRUE(Until([] { return !Open<frmVescad>(); })) << cut;
    EXPECT_THAT(messages, testing::Contains("Unable to reset parameters.")) << cut;
    EXPECT_EQ(std::exchange(messages, {}).last(), "Communication Error") << cut;
    Steer("radar back");
    EXPECT_EQ(Text(*Identify(), "txtAppSWVersion"), "USO 1.0305") << cut;
    session.Release();
  }
}

TEST_F(SensorChange, IsNotDisturbedFromTheStartWindow) {
  const auto* diagnostics = Identify();
  auto* window = Choose<frmApplicationParams>(Parameters);
  Steer("radar ignore 3B20");
  Press(*window, "cmdReset");
  Pause(500);  // in the middle of the programming session
  Press(start, "cmdDiag");
  EXPECT_EQ(Text(*diagnostics, "txtAppSWVersion"), "USO 2.0010") << "it is identified again";
  EXPECT_TRUE(Settle());
  Steer("radar accept");
  EXPECT_TRUE(IsInDefaultSession());
}

TEST_F(SensorChange, IsNotOfferedForTheSensorBefore) {
  Identify();
  Choose<frmDynoMode>(Dyno);
  Steer("radar value oldUnit 1");
  session.Release();  // so that it is identified again
  Identify();
  EXPECT_FALSE(Open<frmDynoMode>());
}

TEST_F(SensorChange, ShowsNoStateThatWasNotReadAgain) {
  Identify();
  auto* window = Choose<frmApplicationParams>(Parameters);
  Steer("radar refuse 2123");
  Press(*window, "cmdReset");
  EXPECT_TRUE(Settle());
  EXPECT_THAT(messages, ElementsAre("These parameters have been reset.", "Unable to read parameters. (106)"));
  EXPECT_EQ(Text(*window, "lblAMTState"), "");
}

TEST_F(SensorChange, IsNotBegunByTheEnterKey) {
  Identify();
  const auto before = Block1();
  for (QWidget* window : {static_cast<QWidget*>(Choose<frmApplicationParams>(Parameters)),
                          static_cast<QWidget*>(Choose<frmDynoMode>(Dyno))}) {
    QKeyEvent enter(QEvent::KeyPress, Qt::Key_Return, Qt::NoModifier);
    QApplication::sendEvent(window, &enter);
    EXPECT_TRUE(Settle());
  }
  EXPECT_EQ(Block1(), before);
  EXPECT_THAT(messages, IsEmpty());
}

TEST_F(SensorChange, IsOfferedOnlyForWhatWasRead) {
  Identify();
  Steer("radar refuse 21");
  auto* parameters = Choose<frmApplicationParams>(Parameters);
  EXPECT_FALSE(parameters->findChild<QPushButton*>("cmdReset")->isEnabled());
  parameters->close();
  auto* dyno = Choose<frmDynoMode>(Dyno);
  EXPECT_FALSE(dyno->findChild<QPushButton*>("cmdON")->isEnabled());
  dyno->close();
  EXPECT_THAT(messages, ElementsAre("Unable to read parameters. (105)", "Unable to read current state of Dyno Mode."));

  Steer("radar accept");
  Steer("radar value oldUnit 1");
  session.Release();
  Identify();
  messages.clear();
  parameters = Choose<frmApplicationParams>(Parameters);
  Press(*parameters, "cmdReset");
  EXPECT_THAT(messages, ElementsAre("Unable to reset parameters in old radar software (USO 1.XXXX) at this time."));
  Picture(*parameters, "parameters_old");
}

}  // namespace
