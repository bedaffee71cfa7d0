#include <QTableWidget>
#include <QTest>

#include "apps/framework/faults/fault_window.h"
#include "apps/framework/outputs/relay_form.h"
#include "apps/framework/windows/modeless.h"
#include "apps/hydraulic_brake/accumulators.h"
#include "apps/hydraulic_brake/installation_data.h"
#include "apps/hydraulic_brake/park_brake.h"
#include "apps/hydraulic_brake/shared/air_gap.h"
#include "apps/hydraulic_brake/shared/lamps_and_outputs.h"
#include "apps/hydraulic_brake/shared/system_check.h"
#include "apps/hydraulic_brake/shared/valves.h"
#include "apps/hydraulic_brake/tests/power_brake_vehicle.h"
#include "testing/fault_texts.h"

namespace {

class Windows : public PowerBrake {
 protected:
  Windows() { Start(); }

  static QColor Colour(const QWidget& form, const QString& indicator) {
    return form.findChild<QLabel*>(indicator)->palette().color(QPalette::Window);
  }

  const Variant variant = PowerBrakeVariant();
};

TEST_F(Windows, ListReportAndClearFaults) {
  Unit("fault 77 3 stored; memory EEPROM 104 04 00");
  Pause(4000);
  frmFaults form(&window, variant.faults);
  Pause(1000);
  EXPECT_EQ(Told(), "ABS has been disabled.  Please download the parameters to enable ABS.");
  const auto* grid = form.findChild<QTableWidget*>("grdFaults");
  Texts rows;
  for (int row = 0; row < grid->rowCount(); ++row)
    rows.push_back((grid->item(row, 1)->text() + "|" + grid->item(row, 2)->text()).toStdString());
  EXPECT_THAT(rows, ElementsAre("Left Front Sensor - Broken wire|ACTIVE", "Pump Motor - Does not turn|Inactive",
                                "Unidentified Fault|Inactive"));
  EXPECT_THAT(Text(form, "txtRepair"), HasSubstr("Start with the sensor and work toward the ECU."));
  EXPECT_THAT(SavedBy([&] { Press(form, "cmdSave"); }),
              HasSubstr("ECU Revision  : KOPC0001\r\nManufacture Date  : 06/23/2011\r\n"
                        "ABS System Config : 4S/4M  JEXU (12V)\r\n"));
  Press(form, "cmdClearAll");
  EXPECT_EQ(grid->rowCount(), 0);
  EXPECT_TRUE(Shows("txtABSLamp", "Off"));
}

TEST(FaultTable, DescribesEachFaultOnceAndWithARepair) {
  const auto faults = PowerBrakeVariant().faults;
  std::set<std::pair<int, int>> codes;
  for (const auto& row : faults.rows) {
    codes.emplace(row.sid, row.fmi);
    EXPECT_FALSE(faults.repairText(row.repair).isEmpty()) << row.text;
  }
  EXPECT_EQ(codes.size(), 130u);
  ExpectTranslated(faults);
}

TEST_F(Windows, PulseEachValveAndLightOnlyItsIndicators) {
  frmValves form(&window);
  ecu.DLL_ECU_ActivateValve = [this, real = ecu.DLL_ECU_ActivateValve](const ValveCommand* command) {
    sent.insert(sent.end(), {command->Code, command->Param1, command->Param2});
    return real(command);
  };
  std::set<std::string> lit;
  Timer watching(&form, [&] {
    for (const auto* indicator : form.findChildren<QLabel*>(QRegularExpression("letValve")))
      if (const auto colour = Colour(form, indicator->objectName()); colour == Qt::green || colour == Qt::red)
        lit.insert((indicator->objectName() + colour.name()).toStdString());
  });
  watching.Start(100);
  const int codes[] = {1, 16, 32, 2};
  for (int wheel = 0; wheel < 4; ++wheel) {
    const int c = codes[wheel];
    const auto index = std::to_string(wheel);
    sent.clear();
    lit.clear();
    Click(form, "optValve" + QString::number(wheel));
    Press(form, "cmdSend");
    EXPECT_EQ(sent,
              std::vector({c, 140, 0, c, 0, 0, c, 0, 0, c, 0, 220, c, 0, 0, c, 0, 0, c, 140, 0, c, 0, 0, c, 0, 0}));
    EXPECT_THAT(lit, ElementsAre("InletValve" + index + "#00ff00", "OutletValve" + index + "#ff0000"));
  }
  EXPECT_EQ(Text(form, "txtStatus"), "Decrease/Hold of the Left 2nd ABS Valve Pressure\n*** *** ***  Complete");

  Unit("refuse RAM 21");
  sent.clear();
  Click(form, "optValve4");
  Press(form, "cmdSend");
  EXPECT_EQ(sent.size(), 8u * 9 * 3) << "unread states end nothing";
  lit.clear();
  Pause(500);
  EXPECT_THAT(lit, IsEmpty());
}

TEST_F(Windows, RefuseValvesOnAMovingVehicleAlsoWithoutBroadcast) {
  ASSERT_TRUE(Shows("txtRoadSpeed", " 0"));
  Choose("broadcast off");
  Unit("value speed 2");
  Pause(4000);
  frmValves form(&window);
  for (const char* when : {"after a road speed of 0", "without any since the connect"}) {
    Press(form, "cmdSend");
    EXPECT_EQ(Told(), "Cannot activate valves when vehicle is moving.") << when;
    Choose("restart");
    Pause(4000);
  }
}

TEST_F(Windows, LightOneLampAtATime) {
  Watch(ecu.Tractor_ABS_D_MiscComponentCtl);
  frmLamps form(&window, variant.lamps);
  Pause(3000);
  EXPECT_THAT(sent, IsEmpty());
  Click(form, "chkBWLamp");
  EXPECT_TRUE(Until([&] { return Colour(form, "lblBWLamp") == Qt::yellow; }));
  Click(form, "chkATCLamp");
  EXPECT_TRUE(
      Until([&] { return Colour(form, "lblATCLamp") == Qt::yellow && Colour(form, "lblBWLamp") == Qt::white; }));
}

TEST_F(Windows, DriveOutputsAndTheRelayByTheirCodes) {
  Watch(ecu.Tractor_ABS_D_MiscComponentCtl);
  frmMiscOutputs form(&window, variant.outputs);
  for (int output = 0; output < 10; ++output) {
    Click(form, "optValve" + QString::number(output));
    Press(form, "cmdSend");
  }
  EXPECT_THAT(sent, ElementsAre(17, 18, 19, 21, 22, 23, 12, 13, 10, 11));
  EXPECT_EQ(Text(form, "txtStatus"), "Activating Brake Light Relay  Complete");

  sent.clear();
  Timer::Once(&window, 100, [&] { Click(*FindOpen<frmRelay>(&window), "chkRelay"); });
  Timer::Once(&window, 2000, [&] { FindOpen<frmRelay>(&window)->close(); });
  Choose("relay");
  Pause(1000);
  EXPECT_THAT(sent, testing::Contains(10));
}

TEST_F(Windows, MoveTheParkingBrakeOrSayThatItRefusedOrIsSilent) {
  frmParkBrake form(&window);
  Click(form, "optParkBrake1");
  Press(form, "cmdSend");
  EXPECT_TRUE(Shows("txtPBStatus", "Applied"));
  EXPECT_EQ(Text(form, "lblFailure"), "");
  Unit("refuse 2D");
  Click(form, "optParkBrake0");
  Press(form, "cmdSend");
  EXPECT_EQ(Text(form, "lblFailure"), "Critical Error!!");
  Unit("accept; ignore 2D");
  Press(form, "cmdSend");
  EXPECT_EQ(Text(form, "lblFailure"), "The ECU has not confirmed it.");
  Picture(form, "jexu_unconfirmed_movement");
}

// While an accumulator empties the control unit ignores the parking brake, and the answer that comes is the
// depletion's.
TEST_F(Windows, ConfirmAMovementByItsOwnAnswerOnly) {
  Unit("strict");
  frmDrainAccumulators depletion(&window);
  Timer::Once(&depletion, 5400, [&] { Click(depletion, "cmdClose"); });
  Press(depletion, "cmdStart");
  frmParkBrake form(&window);
  Click(form, "optParkBrake1");
  for (const char* failure : {"The ECU has not confirmed it.", ""}) {
    Press(form, "cmdSend");
    EXPECT_EQ(Text(form, "lblFailure"), failure);
  }
  EXPECT_TRUE(Shows("txtPBStatus", "Applied"));
}

TEST_F(Windows, ShowCountersAndClearEachGroupAlone) {
  frmJEXUCounters form(&window, variant.counters);
  AwaitReading(form);
  Unit("memory answers 0x4B 03 00");
  Texts expected = {"10.00", "8.00", "10000", "300", "12", "900", "17", "9", "500", "2", "3", "1", "1", "1000"};
  const struct {
    const char* button;
    int first, count = 1;
  } cases[] = {{"cmdClearPMRear", 1},    {"cmdClearPMFront", 0},      {"cmdClearCounters", 2, 3},
               {"cmdClearParkBrake", 5}, {"cmdClearATCEvents", 7},    {"cmdClearIgnitionCycles", 8},
               {"cmdClearABSEvents", 6}, {"cmdClearWLCounters", 9, 4}};
  Watch(ecu.JEXU_ClearCounter);
  for (const auto& [button, first, count] : cases) {
    Press(form, button);
    std::fill_n(expected.begin() + first, count, first < 2 ? "0.00" : "0");
    EXPECT_EQ(Boxes(form), expected) << button;
  }
  EXPECT_EQ(sent.size(), 2 * std::size(cases));

  Revise("KOPB0004");
  Unit("memory answers 0x3A 05 00; refuse 3B; refuse 3C");
  Press(form, "cmdClearABSEvents");
  EXPECT_EQ(Told(), "Unable to clear counter.");
  EXPECT_EQ(Text(form, "txtATCEvents"), "??");
  EXPECT_EQ(Text(form, "txtLowFluid"), "N/A");
}

TEST_F(Windows, ClearNoCounterOfAnotherTruck) {
  frmJEXUCounters form(&window, variant.counters);
  AwaitReading(form);
  Unit("cut 32 1 5500");
  Timer::Once(&form, 1500, [this] { Unit("memory EEPROM 5 99 88"); });
  Press(form, "cmdClearPMFront");
  EXPECT_EQ(Told(), "Unable to clear counter.");
  Pause(10000);
  EXPECT_EQ(Unit("memory answers 0x34"), "78 00 60 00");
}

TEST_F(Windows, ShowWhatTheEcuKnowsOfItsInstallation) {
  Unit("memory air-gap 0 05; memory air-gap 1 FF; memory air-gap 2 06; refuse air-gap 3");
  Unit("refuse pre-charge 1; memory answers 0x44 A5 00");
  frmAirGapSize gaps(&window);
  AwaitReading(gaps);
  EXPECT_THAT(Boxes(gaps), ElementsAre("Not Sufficient", "Not Available", "Error", "????"));
  const auto place = [&](const char* box) { return gaps.findChild<QWidget*>(box)->pos(); };
  const QPoint rightFront = place("txtAirGap0"), leftRear = place("txtAirGap1");
  EXPECT_TRUE(rightFront.x() > leftRear.x() && rightFront.y() < leftRear.y());
  EXPECT_EQ(place("txtAirGap2"), QPoint(leftRear.x(), rightFront.y()));

  frmPreChargePressure pressures(&window);
  AwaitReading(pressures);
  EXPECT_THAT(Boxes(pressures), ElementsAre("85", "????"));
  frmHardwareSettings hardware(&window);
  AwaitReading(hardware);
  EXPECT_THAT(Boxes(hardware),
              ElementsAre("Enabled", "Disabled", "Enabled", "Disabled", "Disabled", "SAE J1587", "12V", "Front"));
}

TEST_F(Windows, CompleteOnlyADepletionThatWentThrough) {
  const std::string rear = "Depleting Rear Accumulator ", front = "**********\nDepleting Front Accumulator ";
  frmDrainAccumulators form(&window);
  form.show();
  QTest::keyClick(&form, Qt::Key_Return);
  EXPECT_EQ(Text(form, "txtStatus"), "");

  Unit("refuse 22");
  Press(form, "cmdStart");
  EXPECT_EQ(Text(form, "txtStatus"), rear + "\nCritical Error!!");
  Unit("accept; cut 22 2");
  Press(form, "cmdStart");
  EXPECT_EQ(Text(form, "txtStatus"), rear + front + "\nCritical Error!!");
  Recover();

  Timer lastSecond(&form, [&] {
    if (Text(form, "txtStatus").ends_with(front + "**********")) Unit("silent");
  });
  lastSecond.Start(500);
  Press(form, "cmdStart");
  lastSecond.Stop();
  EXPECT_EQ(Text(form, "txtStatus"), rear + front + "**********\nCritical Error!!");
  Recover();

  Watch(ecu.JEXU_DepleteAccumulators);
  Press(form, "cmdStart");
  EXPECT_EQ(Text(form, "txtStatus"), rear + front + "**********\nComplete");
  EXPECT_THAT(sent, ElementsAre(160, 10));
  EXPECT_TRUE(Shows("txtFAPressure", "0") && Shows("txtRAPressure", "0"));
}

TEST_F(Windows, SayWhenTheReservoirIsNotDrained) {
  for (const char* trouble : {"refuse 06", "refuse 45", "cut 45 1"}) {
    Unit(trouble);
    Choose("drain");
    EXPECT_EQ(Told(), "Error Draining Reservoir.") << trouble;
    Recover();
  }
}

TEST_F(Windows, SetTheSystemCheck) {
  const struct {
    const char *steering, *status, *failure;
  } cases[] = {{"refuse 06", "Error", ""}, {"refuse 47", "Not Set", "Critical Error!!"}, {"", "Set", ""}};
  frmSystemCheckStatus form(&window, variant.accessEnd);
  AwaitReading(form);
  for (const auto& [steering, status, failure] : cases) {
    Unit(QString("accept;") + steering);
    Press(form, "cmdSetStatusFlag");
    EXPECT_EQ(Text(form, "txtStatus"), status) << steering;
    EXPECT_EQ(Text(form, "lblFailure"), failure) << steering;
  }
}

TEST_F(Windows, EnableTheRetarderDisableRelayWhereItMayBe) {
  const struct {
    const char *steering, *told, *word, *checksum = "36 12";
  } cases[] = {
      {"refuse EEPROM 101", "Unable to read the ECU parameters.", "01 00"},
      {"refuse 06", "The ECU password failed.", "01 00"},
      {"memory EEPROM 101 80 00", "checksum of the ECU parameters is wrong.", "80 00"},
      {"memory EEPROM 101 20 02", "The SAHR Park Brake and the hardwired Park Lamp are both enabled.", "20 02"},
      {"memory EEPROM 101 20 01", "Retarder Disable Relay has been enabled.", "A0 01", "D5 13"},
      {"", "is already enabled.", "A0 01", "D5 13"},
      {"refuse EEPROM 119", "Unable to read the ECU parameters.", "A0 01", "D5 13"},
      // Updates that were cut before their checksum; the second can't have been ours.
      {"memory EEPROM 119 55 13", "Retarder Disable Relay has been enabled.", "A0 01", "D5 13"},
      {"memory EEPROM 101 A0 02; memory EEPROM 119 55 14", "checksum of the ECU parameters is wrong.", "A0 02",
       "55 14"},
  };
  for (const auto& [steering, told, word, checksum] : cases) {
    Unit(QString("accept;") + steering);
    Choose("retarder relay");
    EXPECT_THAT(Told(), HasSubstr(told));
    EXPECT_EQ(Unit("memory EEPROM 101"), word) << steering;
    EXPECT_EQ(Unit("memory EEPROM 119"), checksum) << steering;
  }
}

TEST_F(Windows, SayThatNothingIsSentAfterALossAndWorkAgainAfterTheReturn) {
  frmParkBrake parkBrake(&window);
  frmMiscOutputs outputs(&window, variant.outputs);
  frmValves valves(&window);
  frmDrainAccumulators depletion(&window);
  frmSystemCheckStatus systemCheck(&window, variant.accessEnd);
  frmJEXUCounters counters(&window, variant.counters);
  const auto press = [this](const QWidget& form, const char* button, const char* outcome) {
    return [=, this, &form] { return Press(form, button), Told() + Text(form, outcome); };
  };
  const auto choose = [this](const char* key) {
    return [=, this] { return window.SetPanel(1, {}), Choose(key), Told() + Panel(1); };
  };
  const struct {
    const char* request;
    std::function<std::string()> run;
    const char* failure = "Critical Error!!";
  } cases[] = {
      {"2D", press(parkBrake, "cmdSend", "lblFailure")},
      {"27", press(outputs, "cmdSend", "txtStatus")},
      {"22 10", press(valves, "cmdSend", "txtStatus")},
      {"22 04", press(depletion, "cmdStart", "txtStatus")},
      {"47", press(systemCheck, "cmdSetStatusFlag", "lblFailure")},
      {"3B", press(counters, "cmdClearABSEvents", "txtABSEvents"), "Unable to clear counter."},
      {"26 00", choose("ATC_off")},
      {"23", choose("reset memorized"), "Unable to reset learned components"},
      {"45", choose("drain"), "Error Draining Reservoir."},
      {"2C", choose("refresh"), "Parameters Refresh Failed."},
      {"24", choose("retarder relay"), "Unable to read the ECU parameters."},
      {"09 00", choose("broadcast off")},
  };
  Unit("silent");
  ASSERT_TRUE(Until([&] { return window.findChild<frmErr*>()->isVisible(); }));
  EXPECT_EQ(choose("reset memorized")(), "Unable to reset learned components") << "no password has failed";
  Unit("back");
  ASSERT_TRUE(Until(LinkIsUp));
  for (const bool isRecognised : {false, true}) {
    if (isRecognised) Recover();
    for (const auto& [request, run, failure] : cases) {
      ASSERT_TRUE(Until([] { return !Busy::Any(); }));
      const auto outcome = run();
      EXPECT_EQ(outcome.find(failure) == outcome.npos, isRecognised) << request << ": " << outcome;
      EXPECT_EQ(Unit(QString("heard FE 88 ") + request) != "0", isRecognised) << request;
    }
  }
}

TEST_F(Windows, DumpTheEepromAndShowTheRam) {
  Dialogs::answers.saveFile = [](const SaveRequest&) { return std::nullopt; };
  Choose("save eeprom");
  EXPECT_EQ(FindOpen<frmSaveEEPROM>(&window), nullptr);

  Unit("value swing 0; refuse RAM 9");
  Choose("ram");
  EXPECT_EQ(Text(*FindOpen<frmSaveEEPROM>(&window), "txtStatus"),
            "00     0000  0000  0000  0000  0000  0000  0226  0028  \n"
            "08     02F0  ????  02BE  0000  0000  0000  0000  0000  \n"
            "10     0000  0066  0066  0066  0066  0000  0000  0000  ");

  Unit("refuse EEPROM 9; cut 14 100 5000");
  const auto dump = SavedBy([&] { Choose("save eeprom"); });
  EXPECT_THAT(dump, HasSubstr("EEPROM data for vehicle 00123456 on "));
  EXPECT_THAT(dump, HasSubstr("\r\n08    0623  ????  0000"));
  EXPECT_EQ(std::ranges::count(dump, '\n'), 4 + 32);
  EXPECT_EQ(std::ranges::count(dump, '?'), 4) << "it goes on at the same ECU";
}

}  // namespace
