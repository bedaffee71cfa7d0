// The steps of the end-of-line tests, at a trailer that is only a status record.
#include <gtest/gtest.h>

#include "apps/trailer_ebs/checks/pressure_steps.h"
#include "apps/trailer_ebs/checks/redundancy_steps.h"
#include "apps/trailer_ebs/checks/sensor_steps.h"
#include "platform/clock.h"

namespace {

class Steps : public ::testing::Test {
 protected:
  Steps() {
    status.SupplyPressure = 110;
    status.MainAxleBellowsPressure = 40;
    status.LadenBellowsPressure = 72.55;
    status.UnladenBellowsPressure = 7.25;
    status.MechanicalLoadValue = 29;
    std::ranges::copy(std::array{14.51, 87.0, 0.0, 0.0, 12.0, 80.0}, status.CharacteristicPressure);
    Configure({.axles = 2, .sensorPairs = {1, 2}}, 4);
  }

  void Configure(const AxleLayout& layout, int sensors, int modulators = 2) {
    status.AxleCount = layout.axles;
    std::ranges::copy(layout.sensorPairs, status.AxleSensorPair);
    status.EcuOrientation = layout.facesRear;
    status.SensorCount = sensors;
    status.ModulatorCount = modulators;
  }
  void Brake(double first, double second) { status.BrakePressure1 = first, status.BrakePressure2 = second; }
  void Spin(char sensor, double mph) { status.WheelSpeed[ChannelOf(sensor)] = mph; }

  // What these ticks sent.
  QStringList Tick(CheckSteps& steps, int ticks = 1) {
    sent.clear();
    while (ticks--) steps.Tick();
    return sent;
  }

  bool Start(const Routine& routine) {
    QByteArray bytes(1, char(routine.id));
    for (const uint8_t byte : routine.data) bytes += char(byte);
    sent << bytes.toHex(' ').toUpper();
    if (routine.id == refused || sent.last() == refusedRequest) return false;
    if (routine.id == 0x0A) whenRenewed();
    return true;
  }

  TrailerElectronicBrakeStatus status{};
  QStringList sent;
  int refused = 0;
  QString refusedRequest;
  std::function<bool()> whileWaiting = [] { return true; };
  std::function<void()> whenRenewed = [] {};  // the pressures
  const Bench bench = {status, [this](const Routine& routine) { return Start(routine); },
                       [this](int milliseconds) { return clock.Advance(milliseconds), whileWaiting(); }};
  SensorSpeeds maxSpeeds{};
  ManualClock clock;
};

TEST_F(Steps, PressureTestSendsEachPointsLoadAndControlPressure) {
  struct Case {
    const char* what;
    bool mechanical;
    double ladenBellows;
    const char *laden, *unladen;
  };
  const Case cases[] = {
      {"air", false, 72.55, "06 04 C4 64 C4 64 E8 03", "06 04 00 0A 00 0A E8 03"},
      {"too much for 16 bits", false, 200, "06 04 FE FF FE FF E8 03", "06 04 00 0A 00 0A E8 03"},
      {"mechanical", true, 72.55, "06 06 00 28 00 28 E8 03", "06 06 00 00 00 00 E8 03"},
  };
  const char *none = "06 00 00 00 00 00 E8 03", *first = "06 00 04 14 04 14 E8 03", *second = "06 00 00 78 00 78 E8 03";
  for (const auto& [what, mechanical, ladenBellows, laden, unladen] : cases) {
    status.MechanicalSuspension = mechanical;
    status.LadenBellowsPressure = ladenBellows;
    status.MainAxleBellowsPressure = mechanical ? -1 : 40;
    status.ServiceBrakeDemand = mechanical ? -1 : 0;
    PressureSteps steps(bench);
    ASSERT_TRUE(steps.Begin());
    QStringList all = Tick(steps, 3);
    for (const double target : {0, 12, 80, 0, 12}) {
      EXPECT_FALSE(steps.HasPassed());
      whenRenewed = [=, this] { Brake(target + 2.9, std::max(0.0, target - 2.9)); };
      all += Tick(steps);
    }
    steps.Tick();
    EXPECT_EQ(all, QStringList({"37 00 00 02", laden, none, "0A", laden, first, "0A", laden, second, "0A", unladen,
                                none, "0A", unladen, first, "0A"}))
        << what;
    EXPECT_TRUE(steps.HasPassed() && steps.IsOver()) << what;
  }
}

TEST_F(Steps, PressureTestWaitsForTheTrailer) {
  struct Case {
    double demand, supply, bellows;
    const char* text;
  };
  const Case cases[] = {
      {2.9, 110, 40, "Waiting for no control pressure (< 2.9 psi) ..."},
      {-1, 110, 40, "Control Pressure not valid."},
      {182, 110, 40, "Control Pressure not valid."},
      {0, 72.5, 40, "Waiting for supply pressure greater than 72.5 psi..."},
      {0, 110, 2.17, "Bellows pressure is too low (less than 2.17 psi)."},
  };
  for (const auto& [demand, supply, bellows, text] : cases) {
    status.ServiceBrakeDemand = demand, status.SupplyPressure = supply, status.MainAxleBellowsPressure = bellows;
    PressureSteps steps(bench);
    steps.Begin();
    Tick(steps, 10);
    EXPECT_EQ(steps.Text(), text);
  }
}

TEST_F(Steps, PressureTestJudgesOnlyWhatWasActivatedAndMeasured) {
  struct Case {
    const char* what;
    double first, second;
    int refused;
    bool answers;
    const char *firstVerdict, *secondVerdict;
  };
  const Case cases[] = {
      {"H1 is off", 3, 0, 0, true, "Testing...", ""},
      {"H2 is off", 0, 3, 0, true, "OK", "Testing..."},
      {"a missing pressure isn't near 0", 0, -1, 0, true, "OK", "Testing..."},
      {"the activation is refused", 0, 0, 0x06, true, "", ""},
      {"only old pressures are known", 0, 0, 0x0A, true, "", ""},
      {"the ECU falls silent", 0, 0, 0, false, "", ""},
      {"a refused mode holds nothing", 0, 0, 0x37, true, "OK", "OK"},
  };
  for (const Case& each : cases) {
    Brake(each.first, each.second);
    refused = each.refused;
    whileWaiting = [&] { return each.answers; };
    PressureSteps steps(bench);
    steps.Begin();
    Tick(steps, 20);
    EXPECT_STREQ(steps.Points()[0].modulators[0].verdict, each.firstVerdict) << each.what;
    EXPECT_STREQ(steps.Points()[0].modulators[1].verdict, each.secondVerdict) << each.what;
    EXPECT_EQ(steps.Points()[1].measured, each.refused == 0x37) << each.what;
    EXPECT_EQ(steps.IsRoutineRefused(), each.refused == 0x06 || each.refused == 0x0A) << each.what;
  }
}

TEST_F(Steps, PressureTestNeedsTargets) {
  std::ranges::fill(status.CharacteristicPressure, 0);
  PressureSteps steps(bench);
  EXPECT_FALSE(steps.Begin());
  EXPECT_EQ(steps.Text(), "Unable to read the ECU parameters.");
}

TEST_F(Steps, RedundancyTestComparesWithTheLowerPressureAfterItsPause) {
  struct Case {
    double supply, control, first, second;
    const char *firstVerdict, *secondVerdict;
  };
  const Case cases[] = {
      {100, 85, 90.8, 79.2, "Pass", "Pass"}, {82, 100, 82, 82, "Pass", "Pass"}, {100, 85, 91, 85, "Fail", ""},
      {100, 85, 85, 79, "Pass", "Fail"},     {100, 85, -1, 85, "Fail", ""},
  };
  for (const Case& each : cases) {
    status.SupplyPressure = each.supply, status.ServiceBrakeDemand = each.control;
    whileWaiting = [] { return true; };
    Brake(85, 85);
    RedundancySteps steps(bench);
    steps.Begin();
    EXPECT_EQ(Tick(steps, 4), QStringList("37 00 00 01"));
    whileWaiting = [&] { return Brake(each.first, each.second), true; };
    Tick(steps, 2);
    ASSERT_TRUE(steps.IsOver());
    EXPECT_EQ(steps.Compared()->actualPsi[1], each.second) << "shown as judged";
    EXPECT_STREQ(steps.Compared()->verdicts[0], each.firstVerdict);
    EXPECT_STREQ(steps.Compared()->verdicts[1], each.secondVerdict);
    EXPECT_EQ(steps.HasPassed(), QString(each.secondVerdict) == "Pass");
  }
}

TEST_F(Steps, RedundancyTestGoesOnOnlyInItsModeAndWithAnEcuThatAnswers) {
  Brake(85, 85);
  RedundancySteps steps(bench);
  steps.Begin();
  status.ServiceBrakeDemand = 80;
  EXPECT_EQ(Tick(steps, 5), QStringList());
  status.ServiceBrakeDemand = 85;
  refused = 0x37;
  EXPECT_EQ(Tick(steps), QStringList({"37 00 00 01", "37 00 00 02", "37 00 00 01"})) << "left, and entered again";
  Tick(steps, 10);
  EXPECT_TRUE(steps.IsRoutineRefused());
  refused = 0;
  Tick(steps, 3);
  EXPECT_FALSE(steps.IsRoutineRefused());
  whileWaiting = [] { return false; };
  Tick(steps, 5);
  EXPECT_FALSE(steps.HasPassed() || steps.IsOver());
}

TEST_F(Steps, RedundancyTestTakesItsTargetOnlyFromAReadingWithEnoughPressure) {
  struct Case {
    double supply, control;
    const char* text;
  };
  const Case cases[] = {
      {110, 0, "Waiting for control pressure to reach 75.4 psi..."},
      {110, 75.4, "Waiting for control pressure to reach 75.4 psi..."},
      {79.75, 85, "Waiting for supply pressure to reach 79.75 psi..."},
      {-1, -1, "Waiting for supply pressure to reach 79.75 psi..."},
  };
  const auto apply = [this](double supply, double control) {
    status.SupplyPressure = supply, status.ServiceBrakeDemand = control;
    Brake(std::min(supply, control), std::min(supply, control));
  };
  for (const Case& each : cases) {
    apply(110, 85);
    whenRenewed = [&] { apply(each.supply, each.control); };
    RedundancySteps steps(bench);
    steps.Begin();
    Tick(steps, 10);
    EXPECT_FALSE(steps.Compared() || steps.HasPassed()) << each.text;
    EXPECT_EQ(steps.Text(), each.text);

    whenRenewed = [] {};
    apply(79.8, 75.5);
    EXPECT_EQ(Tick(steps, 5), QStringList({"0A", "0A"}));
    EXPECT_TRUE(steps.HasPassed()) << each.text;
  }
}

TEST_F(Steps, RedundancyTestJudgesNoOldPressures) {
  status.ServiceBrakeDemand = 85;
  Brake(85, 85);
  whenRenewed = [this] { refused = 0x0A; };  // it still tells the target
  RedundancySteps steps(bench);
  steps.Begin();
  Tick(steps, 20);
  EXPECT_FALSE(steps.HasPassed() || steps.IsOver());
  EXPECT_TRUE(steps.IsRoutineRefused());
}

TEST_F(Steps, RedundancyTestSendsItsModeAgainAfterASilence) {
  struct Case {
    const char* what;
    int ticksBefore;
    bool isBetweenTicks;
    int silence, modes;
  };
  const Case cases[] = {
      {"in the 5 seconds", 1, false, 2000, 2}, {"before the supply's check", 2, true, 2000, 2},
      {"before the target", 4, true, 2000, 2}, {"in the comparison", 4, false, 2000, 2},
      {"a lost answer", 1, false, 1300, 1},    {"behind the verdict", 5, true, 2000, 1},
  };
  status.ServiceBrakeDemand = 85;
  Brake(85, 85);
  for (const Case& each : cases) {
    RedundancySteps steps(bench);
    steps.Begin();
    QStringList all = Tick(steps, each.ticksBefore);
    int silence = each.silence, waits = 0;
    if (each.isBetweenTicks) clock.Advance(std::exchange(silence, 0));
    whileWaiting = [&] { return clock.Advance(++waits == 3 ? silence : 0), true; };
    all += Tick(steps, 12);
    whileWaiting = [] { return true; };
    EXPECT_EQ(all.count("37 00 00 01"), each.modes) << each.what;
    EXPECT_TRUE(steps.HasPassed()) << each.what;
  }
}

TEST_F(Steps, SensorTestAsksForTheTiresRoundTheTrailer) {
  struct Case {
    AxleLayout layout;
    int modulators;
    std::string sensors, positions;
  };
  const Case cases[] = {
      {{1, {1}}, 2, "dc", "25"},           {{1, {1}}, 1, "dc", "25"},
      {{2, {1, 2}}, 2, "dfec", "2365"},    {{2, {1, 2}, true}, 2, "cefd", "2365"},
      {{3, {2, 0, 1}}, 3, "fdce", "1364"},
  };
  const auto valve = [](int channel, const char* high) {
    return QString("06 0%1 00 %2 00 %2 E8 03").arg(channel).arg(high);
  };
  for (const auto& [layout, modulators, sensors, positions] : cases) {
    SCOPED_TRACE(sensors);
    Configure(layout, int(sensors.size()), modulators);
    status.SupplyPressure = modulators == 1 ? -1 : 72.5;
    maxSpeeds.fill(99);
    SensorSteps steps(bench, maxSpeeds);
    ASSERT_TRUE(steps.Begin());
    EXPECT_EQ(Tick(steps), QStringList("37 00 00 02"));
    for (size_t i = 0; i < sensors.size(); ++i) {
      const int own = modulators == 1 || sensors[i] == 'd' || sensors[i] == 'f' ? 1 : 2;
      QStringList commands = {valve(0, "44"), valve(3 - own, "44"), valve(own, "00")};
      if (modulators == 1) commands.removeAt(1);
      EXPECT_FALSE(steps.HasPassed());
      EXPECT_EQ(Tick(steps, 4), commands);
      EXPECT_EQ(steps.PromptedPosition(), positions[i] - '0');
      clock.Advance(5000);
      EXPECT_EQ(Tick(steps, 2), commands) << "before the valves fall back";
      Spin(sensors[i], 6 + i);
      EXPECT_EQ(Tick(steps), QStringList(valve(own, "44")));
      Spin(sensors[i], 0);
      steps.Tick();
      EXPECT_EQ(maxSpeeds[ChannelOf(sensors[i])], 6 + i);
    }
    EXPECT_TRUE(steps.HasPassed());
  }
}

TEST_F(Steps, SensorTestWaitsForStandstillAndMarksAWrongWheel) {
  SensorSteps steps(bench, maxSpeeds);
  steps.Begin();
  Spin('e', 4.1);
  EXPECT_EQ(Tick(steps, 5), QStringList()) << "a rolling trailer isn't braked";
  EXPECT_TRUE(steps.Text().contains("not at a standstill"));
  Spin('e', 4);
  Tick(steps, 3);

  Spin('f', 6);
  Tick(steps, 3);
  EXPECT_TRUE(steps.Text().contains("Sensor Order does NOT match"));
  EXPECT_EQ(steps.Places()[1].seenAt, 1);
  Spin('f', 0);

  Spin('d', 6);
  for (const double speed : {6.0, -1.0}) {
    steps.Tick();
    Spin('d', speed);
    Tick(steps, 5);
    EXPECT_EQ(steps.Places()[0].seenAt, 0) << speed;
  }
  Spin('d', 5);
  steps.Tick();
  EXPECT_EQ(steps.Places()[0].seenAt, 1);
}

TEST_F(Steps, SensorTestWaitsWhileASpeedIsUnknown) {
  SensorSteps steps(bench, maxSpeeds);
  steps.Begin();
  for (const char* when : {"before the first brake", "at a tire"}) {
    Spin('c', -1);
    EXPECT_EQ(Tick(steps, 5), QStringList()) << when;
    EXPECT_TRUE(steps.Text().contains("wheel speeds")) << when;
    Spin('c', 0);
    Tick(steps, 3);
    EXPECT_TRUE(steps.Text().contains("Spin Tire 1")) << when;
  }
}

TEST_F(Steps, SensorTestCountsATireOnlyOnceItsChannelIsReleased) {
  struct Case {
    const char *what, *refused;
    bool counts;
  };
  const Case cases[] = {{"its release", "06 02 00 00 00 00 E8 03", false},
                        {"the other channel's brake", "06 01 00 44 00 44 E8 03", true}};
  const auto spin = [this](SensorSteps& steps, char sensor) {
    for (const double mph : {0, 6, 0}) Spin(sensor, mph), Tick(steps, 3);
  };
  Configure({1, {1}}, 2);
  for (const Case& each : cases) {
    SensorSteps steps(bench, maxSpeeds);
    steps.Begin();
    refusedRequest = each.refused;
    spin(steps, 'd');
    spin(steps, 'c');
    EXPECT_EQ(steps.HasPassed(), each.counts) << each.what;
    EXPECT_EQ(steps.Text().contains("has not released"), !each.counts) << each.what;
    EXPECT_TRUE(steps.IsRoutineRefused()) << each.what;

    refusedRequest.clear();
    clock.Advance(5000);
    spin(steps, 'c');
    EXPECT_TRUE(steps.HasPassed()) << each.what;
  }
}

TEST_F(Steps, SensorTestNeedsTheSensorsOfTheSystem) {
  const std::pair<AxleLayout, int> cases[] = {{{2, {1, 0}}, 4}, {{2, {1, 2}}, 2}, {{2, {0, 0}}, 0},
                                              {{2, {1, 1}}, 4}, {{2, {1, 3}}, 4}, {{0, {1, 2}}, 4}};
  for (const auto& [layout, sensors] : cases) {
    Configure(layout, sensors);
    SensorSteps steps(bench, maxSpeeds);
    EXPECT_FALSE(steps.Begin());
    EXPECT_EQ(steps.Text(), "The sensors on the axles do not match the ABS system.");
  }
}

}  // namespace
