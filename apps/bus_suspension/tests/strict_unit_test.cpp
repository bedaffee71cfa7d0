#include <QLabel>

#include "apps/bus_suspension/calibration_form.h"
#include "apps/bus_suspension/level_calibration_form.h"
#include "apps/bus_suspension/parameter_form.h"
#include "apps/bus_suspension/tests/simulated_bus.h"

namespace {

using testing::ElementsAre;

// A sound control unit that refuses what changes nothing, answers the first read after a pause with the word before and
// is away after writes. Its lock is open from the start, or opens with a new seed each time.
class AtAStrictUnit : public SimulatedBus, public testing::WithParamInterface<const char*> {
 protected:
  AtAStrictUnit() : SimulatedBus(Vehicles::Bus, {"strict", QString("value locked ") + GetParam()}) {}
  static QString Failure(const QWidget& form) { return form.findChild<QLabel*>("lblFailure")->text(); }
};
INSTANTIATE_TEST_SUITE_P(Lock, AtAStrictUnit, testing::Values("0", "1"));

TEST_P(AtAStrictUnit, AllIsShownAndWrittenAsItIs) {
  EXPECT_EQ(Field(window, "txtPartNum")->text(), "9103014494");
  KnowPair();
  Entry("ecu parameters")->trigger();
  auto& parameters = *FindOpen<frmParameters>(&window);
  Field(parameters, "txtParameter4")->setText("7");
  Pause(5000);
  Press(parameters, "cmdWriteToECU");
  EXPECT_EQ(Words(210), "07 20");
  EXPECT_THAT(Said(), ElementsAre());

  frmCalDisplay calibration(&window, frmCalDisplay::Mode::KeyIn);
  Open(calibration);
  Field(calibration, "txtCal0")->setText("117");
  Press(calibration, "cmdSave");
  EXPECT_EQ(Words(200), "75 A0");
  EXPECT_THAT(Said(), ElementsAre("Calibration values written successfully."));
}

TEST_P(AtAStrictUnit, ThreeLevelsAreTaken) {
  BecomeVariant99();
  frmCalibrate form(&window);
  Open(form);
  form.findChild<QCheckBox*>("chkAxle0")->click();
  auto* calibrate = form.findChild<QPushButton*>("cmdCalibrate");
  for (const char* heights : {"64 66 65", "96 98 97", "46 48 47"}) {
    ASSERT_TRUE(Until([&] { return calibrate->isEnabled(); }));
    Unit(QString("memory answers 0x43 ") + heights);
    calibrate->click();
    if (!form.isVisible()) break;
    Press(form, "cmdRaise");
    Pause(1000);
    EXPECT_EQ(Failure(form), "") << "it was still away behind the level";
    Press(form, "cmdStop");
  }
  EXPECT_THAT(Said(), ElementsAre("Three Levels Calibrated"));
  EXPECT_EQ(Words(128) + ' ' + Words(199, 4), "F2 00 89 64 65 96 97 46 47 FE");
}

TEST_P(AtAStrictUnit, AStopThatHasNothingToStopIsNoFailure) {
  frmRaiseLower form(&window);
  Open(form);
  const auto expectNoFailure = [&](const char* when) {
    Pause(8000);
    EXPECT_EQ(Failure(form), "") << when;
    EXPECT_THAT(Said(), ElementsAre()) << when;
  };
  expectNoFailure("refreshing nothing");
  Press(form, "cmdStop");
  expectNoFailure("at a stop");
  form.findChild<QCheckBox*>("chkAxle0")->click();
  Press(form, "cmdRaise");
  Pause(400);  // the first command has ended by itself
  Press(form, "cmdStop");
  expectNoFailure("at a late stop");

  Unit("late 60");
  Press(form, "cmdRaise");
  Pause(1000);
  LoseLink();
  Pause(3000);
  RegainLink();
  Pause(8000);
  EXPECT_THAT(messages.filter(Commands::SuspensionMayMove), ElementsAre());
}

TEST_F(SimulatedBus, AMovementThatWasRefusedIsNotSaidToGoOn) {
  frmRaiseLower form(&window);
  Open(form);
  Unit("refuse 21");
  form.findChild<QCheckBox*>("chkAxle0")->click();
  Press(form, "cmdRaise");
  Pause(15000);
  EXPECT_EQ(form.findChild<QLabel*>("lblFailure")->text(), "Critical Error!!");
  EXPECT_THAT(messages.filter(Commands::SuspensionMayMove), ElementsAre());
}

}  // namespace
