#include <QRadioButton>

#include "apps/common/translation.h"
#include "apps/framework/link/ecu.h"
#include "apps/trailer_abs/plant_settings.h"
#include "apps/trailer_abs/sensor_orientation.h"
#include "apps/trailer_abs/tests/simulated_trailer.h"
#include "apps/trailer_abs/tests/trailer_record.h"
#include "testing/fake_ecu.h"

namespace {

TEST_F(Truck, DrivesValvesAndLamp) {
  std::map<std::string, int> sent;
  ecu.DLL_ECU_ActivateValve = [&, send = ecu.DLL_ECU_ActivateValve](const ValveCommand* command) {
    const auto [code, first, second] = *command;
    ++sent[QString("%1 %2 %3").arg(code).arg(first).arg(second).toStdString()];
    return send(command);
  };
  Unit("ignore 22");  // an ECU needn't answer
  In("valve", [&] {
    Click("optValve3");
    Click("cmdSend");
    EXPECT_EQ(Shown("txtStatus"), "Holding Red NKT Valve\n**** ****  Complete");
    EXPECT_TRUE(Find<QRadioButton>("optValve0")->isChecked());
    Click("cmdWarningLamp");
    EXPECT_EQ(Shown("txtStatus"), "Activating Warning Lamp ON and OFF.\n**** ****  Complete");
  });
  EXPECT_EQ(sent, (decltype(sent){{"48 30 0", 8},
                                  {"48 0 30", 8},
                                  {"192 30 0", 8},
                                  {"192 0 30", 8},
                                  {"12 30 0", 8},
                                  {"12 0 30", 8},
                                  {"1 100 0", 8},
                                  {"1 0 100", 4}}));
}

TEST_F(Truck, ReportsValvesAsTheirTestsEnded) {
  In("valve", [&] {
    Click("cmdSend");
    Unit("refuse 22");
    Click("optValve1");
    Click("cmdSend");
    EXPECT_EQ(Shown("txtStatus"), "Decreasing Blue NKT Valve\n  Critical Error!!");
  });
  Dialogs::answers.language = [] { return Translation::English; };
  Choose("language");
  EXPECT_THAT(SavedReport().simplified(), Has("Yellow Tested Blue Error During Test Red Not Tested"));
  Choose("restart");
  EXPECT_THAT(SavedReport().simplified(), Has("Yellow Not Tested Blue Not Tested"));
}

TEST_F(Truck, FailsAValveThatIsRefusedLate) {
  In("valve", [&] {
    Unit("refuse 22");
    Unit("late 60");
    Click("cmdSend");
    EXPECT_EQ(Shown("txtStatus"), "Decreasing Yellow NKT Valve\n  Critical Error!!");
  });
  EXPECT_THAT(SavedReport().simplified(), Has("Yellow Error During Test Blue Not Tested"));
}

TEST_F(Truck, FailsAValveWhoseLastPulseIsRefusedLate) {
  int pulses = 0;
  ecu.DLL_ECU_ActivateValve = [&, send = ecu.DLL_ECU_ActivateValve](const ValveCommand* command) {
    constexpr int Last = 16;
    if (++pulses == Last)
      for (const char* line : {"refuse 22", "late 60"}) Unit(line);
    return send(command);
  };
  In("valve", [&] {
    Click("cmdSend");
    EXPECT_TRUE(Shown("txtStatus").endsWith("**** ****  Critical Error!!"));
    for (const char* line : {"accept", "late 0"}) Unit(line);
    Click("cmdSend");
    EXPECT_TRUE(Shown("txtStatus").endsWith("**** ****  Complete"));
  });
}

TEST_F(OlderTrailer, FailsTheValveTestWhenTheLinkIsLost) {
  for (const int pulse : {15, 16}) {  // the last one
    Unit(QString("cut 22 %1 10000").arg(pulse));
    In("valve", [&] {
      EXPECT_FALSE(Find("optValve2")->isEnabled());
      Click("cmdSend");
      EXPECT_TRUE(Shown("txtStatus").endsWith("  Critical Error!!")) << pulse;
    });
    EXPECT_TRUE(Recovers());
  }
}

TEST_F(Truck, DrivesNothingAfterALossUntilANewClick) {
  In("valve", [&] {
    for (const char* button : {"cmdSend", "cmdWarningLamp"}) {
      SCOPED_TRACE(button);
      Click("optValve3");  // all of them
      Unit("cut 22 3 2500");
      Unit("heard FE 89 22");
      Click(button);
      EXPECT_TRUE(Shown("txtStatus").endsWith("  Critical Error!!"));
      ASSERT_TRUE(Until(LinkIsUp));
      Click(button);  // it may be another trailer
      EXPECT_TRUE(Recovers());
      Pause(5000);
      EXPECT_EQ(Unit("heard FE 89 22"), "3");
    }
  });
}

TEST_F(OlderTrailer, RecordsItsSensors) {
  Unit("value swing 0");
  In("sensor", [&] {
    Click("cmdStart");
    EXPECT_EQ(Shown("txtSensor0"), " < 7");
    EXPECT_EQ(Shown("txtSensor1"), "N/A");
    EXPECT_TRUE(Shows("txtOrder2", " 2"));
  });
  EXPECT_THAT(SavedReport().simplified(),
              Has("Sensor Test Results: Sensor Max RPM Order YE1 120.0 1 YE2 N/A BU1 120.0 2 BU2 N/A"));
}

TEST_F(Truck, PassesTheOrientationTestOnlyInItsOrder) {
  Registry::SetOEM("VERIZ 1");
  const struct {
    const char *key, *spin, *choice, *verdict;
  } cases[] = {
      {"orientation", "YE1 YE2 BU2 BU1", "RadioFront", "Passed Sensor Orientation : Facing Front"},
      {"orientation", "YE1 YE2 BU2 BU1", "RadioRear", "Failed Sensor Orientation : Facing Rear"},
      {"orientation", "YE1+YE2 BU2 BU1", "RadioFront", "Failed Sensor Orientation : Facing Front"},
      {"lift orientation", "BU2 BU1 YE1 YE2", "RadioRear", "Passed Sensor Orientation : Facing Rear"},
      {"orientation", "BU1 YE1 YE2 BU2", nullptr, "Passed Sensor Orientation : Not Applicable"},
  };
  for (const auto& one : cases) {
    if (!one.choice) {
      Unit("memory RAM 82 03");  // 4S/2M
      Choose("restart");
    }
    In(one.key, [&] {
      Unit(QString("spin ") + one.spin);
      Pause(3000);
      if (one.choice) Click(one.choice);
      Click("cmdStart");
      Pause(26000);
      Click("cmdStop");
    });
    EXPECT_EQ(Said().size(), one.choice ? 0 : 1) << "the question about axle control";
    EXPECT_THAT(SavedReport().simplified(), Has(one.verdict));
  }
}

TEST_F(Truck, PassesTheOrientationTestThatIsStartedWhileAWheelTurns) {
  for (const int walkedMs : {17500, 19000, 20500, 22000, 23500, 26000})
    In("orientation", [&] {
      Unit("spin YE1 YE2 BU2 BU1");
      Pause(walkedMs);
      Click("cmdStart");
      EXPECT_THAT(Shown("textInstructions"), Has("all wheels stand")) << walkedMs;
      Pause(56000 - walkedMs);
      EXPECT_THAT(Shown("textInstructions"), Has("All Sensors tested")) << walkedMs;
    });
}

TEST_F(Truck, GoesOnWithTheOrientationTestOnlyAtATrailerKnownToBeTheSame) {
  const struct {
    const char *before, *meanwhile, *verdict;
  } cases[] = {{"accept", "accept", "Results: Passed"},
               {"accept", "memory EEPROM 61 99 99", "Results: Sensor Max"},
               {"refuse EEPROM 61", "refuse EEPROM 61", "Results: Sensor Max"}};
  for (const auto& one : cases) {
    Unit(one.before);
    Choose("restart");
    In("orientation", [&] {
      Unit("spin YE1 YE2");
      Pause(3000);
      Click("cmdStart");
      EXPECT_TRUE(Shows("txtOrder1", " 2"));
      Unit("silent");
      Pause(3000);
      for (const char* command : {one.meanwhile, "spin BU2 BU1", "back"}) Unit(command);
      EXPECT_TRUE(Recovers());
      Pause(22000);
    });
    EXPECT_THAT(SavedReport().simplified(), Has(one.verdict)) << one.meanwhile;
  }
}

// The window alone, with wheels that the test turns.
class Orientation : public SimulatedVehicle {
 protected:
  void Open(const TrailerAbsStatus& status, OrientationTest test = OrientationTest::Standard) {
    trailerStatus = status;
    window.emplace(nullptr, test, DescribeEcu(), results);
    window->show();
    PassCycles(2);  // its wheels are known to stand
  }
  void Click(const char* name) { window->findChild<QAbstractButton*>(name)->click(); }
  void Spin(Sensor sensor, double rpm = 15) {
    trailerStatus.WheelSpeed[sensor] = rpm;
    PassCycles(1);
    trailerStatus.WheelSpeed[sensor] = 0;
  }
  static void PassCycles(int count) {
    while (count-- > 0) Pause(1000), CountPollCycle();
  }
  QString Instruction() const { return window->findChild<QLabel*>("textInstructions")->text(); }
  std::optional<SensorOrientationResult> Verdict() { return window->close(), results.orientation; }

  FakeEcu connected;
  TestResults results;
  std::optional<frmSensorOrientation> window;
};

TEST_F(Orientation, KeepsTheFacingThatWasTested) {
  Open(Record("NUPD", 2, 2));
  Click("cmdStart");
  Spin(Bu1, 14);
  Spin(Ye1, 30);
  EXPECT_THAT(Instruction(), Has("Now Spin Tire number 4"));
  Spin(Ye1, 20);
  Spin(Bu1);
  EXPECT_THAT(Instruction(), Has("All Sensors tested"));
  Click("RadioRear");
  EXPECT_EQ(Verdict(), (SensorOrientationResult{true, Facing::Front}));
  EXPECT_EQ(results.sensors[Ye1].maxRpm, 30);

  Open(Record("NUPD", 2, 2));
  Click("RadioRear");
  EXPECT_EQ(Verdict(), (SensorOrientationResult{true, Facing::Front})) << "no run, no change";
  frmSensorTest(nullptr, DescribeEcu(), results);
  EXPECT_EQ(results.orientation, std::nullopt);
}

TEST_F(Orientation, PassesOnlyAWholeRunOfAListedEcu) {
  const struct {
    const char *what, *partNumber;
    std::vector<Sensor> spun;
    std::optional<bool> passed;
  } cases[] = {
      {"a sensor is missing", "9104032180", {Ye1}, false},
      {"one too many", "9104032180", {Ye1, Bu1, Bu2}, false},
      {"not listed", "9104031050", {Bu1, Ye1}, std::nullopt},
      {"not listed, and a sensor is missing", "9104031050", {Bu1}, std::nullopt},
  };
  for (const auto& [what, partNumber, spun, passed] : cases) {
    Open(Record("NUPD", 2, 2, partNumber));
    EXPECT_EQ(window->findChild<QLabel*>("lblUnlisted")->isVisible(), QString(what).startsWith("not listed"));
    Click("cmdStart");
    for (const Sensor sensor : spun) Spin(sensor);
    const auto verdict = Verdict();
    EXPECT_EQ(verdict ? std::optional(verdict->passed) : std::nullopt, passed) << what;
  }
}

TEST_F(Orientation, BeginsWhenNoWheelTurns) {
  for (const int atRest : {0, -1}) {  // nothing may be plugged in
    Open(Record("NUPD", 2, 2));
    trailerStatus.WheelSpeed[Ye1] = 15;
    Click("cmdStart");
    PassCycles(3);
    Spin(Bu1);
    EXPECT_THAT(Instruction(), Has("all wheels stand")) << atRest;
    trailerStatus.WheelSpeed[Ye1] = atRest;
    PassCycles(3);
    EXPECT_THAT(Instruction(), Has("Spin tire number 1")) << atRest;
    EXPECT_EQ(Verdict(), (SensorOrientationResult{false, Facing::Front})) << atRest;
  }
}

TEST_F(Orientation, TakesNoOrderFromOneCycleOfPolls) {
  Open(Record("NUPD", 4, 2));
  Click("cmdStart");
  trailerStatus.WheelSpeed[Ye1] = 15;
  Pause(1000);
  for (const Sensor sensor : {Ye2, Bu2, Bu1}) Spin(sensor);
  EXPECT_THAT(Instruction(), Has("one wheel at a time"));
  EXPECT_EQ(Verdict(), (SensorOrientationResult{false, Facing::Front}));
}

TEST_F(Orientation, ComparesTheWholeOrderWithOneLayout) {
  const struct {
    const char* choice;  // after the second wheel
    std::array<Sensor, 4> spun;
    SensorOrientationResult verdict;
  } cases[] = {{"RadioRear", {Ye2, Ye1, Bu2, Bu1}, {false, Facing::Rear}},
               {"LiftAxleRear", {Ye2, Ye1, Bu2, Bu1}, {false, Facing::Front}},
               {"RadioRear", {Bu2, Bu1, Ye1, Ye2}, {true, Facing::Rear}}};
  for (const auto& [choice, spun, verdict] : cases) {
    Open(Record("NUPD", 4, 3), OrientationTest::LiftAxle);
    Click("cmdStart");
    for (const Sensor sensor : spun) {
      if (sensor == spun[2]) Click(choice);
      Spin(sensor);
    }
    EXPECT_THAT(Instruction(), Has(verdict.passed ? "All Sensors tested" : "does NOT match")) << choice;
    EXPECT_EQ(Verdict(), verdict) << choice;
  }
}

TEST_F(Orientation, GivesNoVerdictAboutAnotherTrailer) {
  Open(Record("NUPD", 2, 2));
  Click("cmdStart");
  Spin(Ye1);
  SetLinkUp(false);
  qstrcpy(trailerStatus.SerialNumber, "0000000001");
  SetLinkUp(true);
  Spin(Bu1);
  EXPECT_EQ(Verdict(), std::nullopt);
  EXPECT_EQ(results.sensors[Ye1].order, 0);
}

TEST_F(Orientation, DoesNotPassAnEcuByThePlanOfAnother) {
  for (const auto& other : {Record("NUPD", 4, 2), Record("NUPD", 2, 2, "9104031050")}) {
    Open(Record("NUPD", 2, 2));
    trailerStatus = other;
    Click("cmdStart");
    Spin(Ye1);
    Spin(Bu1);
    EXPECT_THAT(std::exchange(messages, {}), ElementsAre(Has("another ECU")));
    EXPECT_EQ(Verdict(), std::nullopt);
  }
}

}  // namespace
