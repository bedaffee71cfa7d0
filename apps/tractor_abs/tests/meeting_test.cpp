// Where two things meet: an operation and another window, a lost link, another vehicle.

#include <QAction>
#include <QCheckBox>
#include <QFile>
#include <QLabel>
#include <QLineEdit>
#include <QPlainTextEdit>
#include <QRadioButton>
#include <QTableWidget>
#include <QTest>

#include "apps/framework/faults/fault_report.h"
#include "apps/framework/faults/fault_window.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/main_window/error_form.h"
#include "apps/framework/memory/incomplete_form.h"
#include "apps/framework/memory/save_memory.h"
#include "apps/framework/monitors/bus_monitor.h"
#include "apps/framework/windows/modeless.h"
#include "apps/tractor_abs/abs_faults.h"
#include "apps/tractor_abs/abs_status.h"
#include "apps/tractor_abs/aux_activation.h"
#include "apps/tractor_abs/eeprom_updates.h"
#include "apps/tractor_abs/esc_data.h"
#include "apps/tractor_abs/esc_menu.h"
#include "apps/tractor_abs/esc_report.h"
#include "apps/tractor_abs/main_window.h"
#include "apps/tractor_abs/rsa_parms.h"
#include "apps/tractor_abs/trailer_brake_valve.h"
#include "apps/tractor_abs/valves.h"
#include "platform/root.h"
#include "testing/simulated_vehicle.h"

namespace {

class Meeting : public SimulatedVehicle {
 protected:
  Meeting() {
    window.Start();
    Dialogs::answers.saveFile = [this](const SaveRequest&) { return file; };
  }

  QAction* Entry(const char* key) const { return window.findChild<QAction*>(key); }
  QString Shown(const char* box) const { return window.findChild<ValueBox*>(box)->text(); }
  QString DumpStatus() { return Status(*FindOpen<frmSaveEEPROM>(&window)); }
  static QString Status(const QWidget& form) { return form.findChild<QPlainTextEdit*>("txtStatus")->toPlainText(); }

  bool TellsItsSpeed() {
    Steer("tractor value speed 30");
    return Until([&] { return Shown("txtRoadSpeed") == " 30"; });
  }

  // Does one thing after the other while an operation runs, each as soon as its time has come.
  struct Act {
    std::function<bool()> when;
    std::function<void()> run;
  };
  void Meanwhile(std::vector<Act> all) {
    acts.assign(all.begin(), all.end());
    technician.Start(100);
  }
  static bool IsLost() { return !LinkIsUp(); }

  // The link is lost, and back at a truck with this serial number; the program hasn't connected anew yet.
  static constexpr const char *ThisTruck = "56 34", *OtherTruck = "11 11";
  static void MoveCable(const QString& truck) {
    Steer("tractor silent");
    EXPECT_TRUE(Until(IsLost));
    Steer("tractor memory EEPROM 125 " + truck);
    Steer("tractor back");
    EXPECT_TRUE(Until(LinkIsUp));
  }
  // Since it was last asked; the first question only begins the count.
  static int Heard(const QString& bytes) { return Steer("tractor heard FE 88 " + bytes).toInt(); }

  frmABSD window;
  const QString file = SuiteRoot::Path() + "/dump.txt";
  std::deque<Act> acts;
  Timer technician{nullptr, [this] {
                     if (acts.empty() || !acts.front().when()) return;
                     const auto run = acts.front().run;
                     acts.pop_front();
                     run();
                   }};
};

TEST_F(Meeting, ADumpLocksWhatElseWouldTalkAndGivesTheBroadcastsBack) {
  const auto* outputs = ShowModeless<frmAuxActivation>(&window);
  Meanwhile({{[&] { return FindOpen<frmSaveEEPROM>(&window) && DumpStatus() == "Saving EEPROM Data..."; },
              [&] {
                for (const char* key : {"valve", "fault", "restart", "about"})
                  EXPECT_FALSE(Entry(key)->isEnabled()) << key;
                EXPECT_FALSE(outputs->findChild<QCheckBox*>()->isEnabled());
                EXPECT_TRUE(Entry("exit")->isEnabled());
                Entry("bus monitor")->trigger();
                EXPECT_TRUE(FindOpen<frmBusMonitor>(&window));
                Picture(window, "main_locked");
                Steer("tractor value speed 30");
              }},
             {[] { return true; }, [&] { Press(*FindOpen<frmSaveEEPROM>(&window), "cmdClose"); }}});
  Entry("save eeprom")->trigger();
  EXPECT_TRUE(acts.empty());
  frmValves valves(&window);
  Press(valves, "cmdSend");
  EXPECT_EQ(messages, QStringList("Cannot activate valves when vehicle is moving."));
}

TEST_F(Meeting, BroadcastsAreOwedAfterACutInTheAtcValveTest) {
  frmValves valves(&window);
  valves.findChild<QRadioButton*>("optValve6")->setChecked(true);
  Steer("tractor cut 22 2 10000");
  Press(valves, "cmdSend");
  EXPECT_TRUE(Status(valves).endsWith("Critical Error!!"));
  EXPECT_TRUE(TellsItsSpeed());
}

TEST_F(Meeting, BroadcastsAreOwedThroughARestartAfterADumpWasGivenUp) {
  Steer("tractor cut 29 20");
  Meanwhile({{[&] { return IsLost() && DumpStatus() == LinkIsLostText; },
              [&] { Press(*FindOpen<frmSaveEEPROM>(&window), "cmdClose"); }}});
  Entry("save eeprom")->trigger();
  window.RestartECU();  // with nobody there
  Steer("tractor back");
  window.RestartECU();
  EXPECT_TRUE(TellsItsSpeed());
}

TEST_F(Meeting, BroadcastsThatStayOffAreSaidAndTheWheelsTellTheSpeed) {
  ASSERT_TRUE(Until([&] { return Shown("txtRoadSpeed") == " 0"; }));
  Meanwhile({{[] { return Heard("29 10 00") > 0; }, [] { Steer("tractor refuse 09"); }}});
  Entry("save eeprom")->trigger();
  Steer("tractor value speed 30");
  ASSERT_TRUE(Until([&] { return !messages.isEmpty(); }));
  EXPECT_EQ(std::exchange(messages, {}), QStringList(Commands::BroadcastsMayBeOff));

  frmValves valves(&window);
  Heard("22");
  for (const char* when : {"after a road speed of 0", "at once after a connect"}) {
    SCOPED_TRACE(when);
    Press(valves, "cmdSend");
    EXPECT_EQ(std::exchange(messages, {}), QStringList("Cannot activate valves when vehicle is moving."));
    Pause(600);
    for (const char* box : {"txtRoadSpeed", "txtBatteryVolts", "txtABSLamp", "txtATCLamp", "txtNKTLamp", "txtABSBrake",
                            "txtABSRetarder", "txtATCBrake", "txtATCEngine", "txtABSSwitch", "txtATCSwitch"})
      EXPECT_EQ(Shown(box), "N/A") << box;
    EXPECT_TRUE(std::ranges::any_of(window.findChildren<QLabel*>(), [](auto* l) { return l->text() == "ATC N/A"; }));
    window.RestartECU();
  }

  Steer("tractor refuse 16");
  window.RestartECU();
  Press(valves, "cmdSend");
  EXPECT_TRUE(messages.value(0).contains("speed could not be read"));
  EXPECT_EQ(Heard("22"), 0);

  Steer("tractor accept");
  Steer("tractor value speed 0");
  Press(valves, "cmdSend");
  EXPECT_TRUE(Status(valves).endsWith("Complete"));
}

TEST_F(Meeting, TheTrailerValveIsClosedOnlyAtItsOwnTruck) {
  frmTrailerBrakeValve valve(&window, TrailerValveTestMode::WithAbsValve);
  Meanwhile({{[] { return Heard("22 08 11 00") > 0; },
              [&] {
                Steer("tractor silent");
                Press(valve, "cmdStop");
              }}});
  Press(valve, "cmdStart");
  Heard("22");
  MoveCable(OtherTruck);
  Pause(10000);
  window.RestartECU();
  Pause(10000);
  EXPECT_EQ(Heard("22"), 0);

  Meanwhile({{Busy::Any, [&] { Press(valve, "cmdStop"); }}});  // this truck's stop pays nothing of the other's
  Press(valve, "cmdStart");
  Heard("22 08 00 00");
  MoveCable(ThisTruck);
  Pause(10000);
  EXPECT_EQ(Heard("22 08 00 00"), 1);
}

TEST_F(Meeting, AStopAfterALossClosesTheTrailerValveOnlyAtItsOwnTruck) {
  frmTrailerBrakeValve valve(&window, TrailerValveTestMode::WithAbsValve);
  Steer("tractor cut 22 2");
  Press(valve, "cmdStart");
  for (const auto& [truck, closings] : {std::pair(OtherTruck, 0), std::pair(ThisTruck, 1)}) {
    MoveCable(truck);
    window.RestartECU();
    Heard("22");
    Press(valve, "cmdStop");
    EXPECT_EQ(Heard("22"), closings) << truck;
  }

  Steer("tractor cut 22 2");
  Press(valve, "cmdStart");
  MoveCable(ThisTruck);
  window.RestartECU();
  Heard("22");
  Press(valve, "cmdClose");
  EXPECT_EQ(Heard("22"), 1) << "the window is closed instead";
}

TEST_F(Meeting, ASensorIsCalibratedOnlyAtTheTruckThatItWasAskedFor) {
  Heard("28");
  Steer("hydraulic-brake heard FE 88 28");
  frmESCMenu menu(&window);
  Dialogs::answers.message = [&](const Dialogs::Shown&) {  // "calibrate it again?"
    MoveCable(OtherTruck);
    window.RestartECU();
    return true;
  };
  const auto procedure = [&] { return FindOpen<frmEOL>(&menu); };
  const auto requests = [&] {
    Press(*procedure(), "cmdContinue");
    Pause(600);
    const auto* notice = procedure()->findChild<QWidget*>("lblOtherEcu");
    EXPECT_EQ(notice && notice->isVisible(), Status(*procedure()).startsWith("Preparing"));
    return Heard("28");
  };
  const auto work = [&] {
    EXPECT_EQ(requests(), 0) << "another truck";
    Picture(*procedure(), "end_of_line_other_ecu");
    Registry::SetDeviceID(Vehicles::HydraulicBrake);
    window.RestartECU();
    requests();
    EXPECT_EQ(Steer("hydraulic-brake heard FE 88 28"), "0");
    Registry::SetDeviceID(Vehicles::Truck);
    Steer(QString("tractor memory EEPROM 125 ") + ThisTruck);
    window.RestartECU();
    EXPECT_EQ(requests(), 2);
    EXPECT_TRUE(Status(*procedure()).startsWith("The Steering Angle Sensor is calibrated."));
    procedure()->close();
  };
  Meanwhile({{procedure, work}});
  Press(menu, "cmdSAS");
  EXPECT_TRUE(acts.empty());
}

TEST_F(Meeting, TheEndOfLineReportKeepsItsTrucksValuesAndNeedsNoLink) {
  frmSaveESCData report(&window);
  ASSERT_TRUE(Until([&] { return report.IsRead(); }));
  report.findChild<QLineEdit*>("txtVehId")->setText("TRUCK7");
  Dialogs::answers.saveFile = [&](const SaveRequest&) {
    Steer("tractor memory RAM 60 63 00");
    MoveCable(OtherTruck);
    window.RestartECU();
    Pause(3000);
    Steer("tractor silent");
    EXPECT_TRUE(Until(IsLost));
    return file;
  };
  Press(report, "cmdSave");
  QFile saved(file);
  EXPECT_TRUE(saved.open(QFile::ReadOnly) && saved.readAll().contains("Steering Angle Offset : 1.2"));
}

TEST_F(Meeting, AnEndOfLineReportThatWasCutIsReadOnlyFromItsTruck) {
  frmSaveESCData report(&window);
  const auto offsetAt = [&](const char* truck) {
    MoveCable(truck);
    window.RestartECU();
    Pause(3000);
    return report.findChild<ValueBox*>("txtSteeringAngleOffset")->text();
  };
  EXPECT_EQ(offsetAt(OtherTruck), "N/A");
  EXPECT_EQ(offsetAt(ThisTruck), "1.2");
}

TEST_F(Meeting, EscDataAreNotPrintedUnderTheLastTrucksNumber) {
  const struct {
    const char* what;
    std::function<void()> happens;
  } cases[] = {{"before the click", [] { MoveCable(OtherTruck), Pause(5000); }},
               {"in the dump",
                [&] {
                  Steer("tractor cut 29 20 8000");
                  Meanwhile({{IsLost, [] { Steer("tractor memory EEPROM 125 22 22"); }}});
                }},
               {"no link", [] { Steer("tractor silent"), Until(IsLost); }}};
  frmESCData data(&window);
  for (const auto& [what, happens] : cases) {
    window.RestartECU();
    Pause(6000);
    happens();
    Press(data, "cmdPrint");
    EXPECT_TRUE(std::exchange(messages, {}).join('|').endsWith("Nothing has been saved or printed.")) << what;
  }
}

TEST_F(Meeting, ADumpDoesNotGoOnWithAnotherVehicle) {
  Steer("tractor cut 29 20 8000");
  Meanwhile({{IsLost, [] { Steer("tractor memory EEPROM 125 11 11"); }}});
  Entry("save eeprom")->trigger();
  EXPECT_EQ(DumpStatus(), "EEPROM data not saved.  Please try again.");
  EXPECT_FALSE(QFile::exists(file));
}

TEST_F(Meeting, ACutUpdateWaitsForItsControlUnitAndLetsRestartWork) {
  Steer("tractor memory EEPROM 68 11 22");
  Steer("tractor cut 2A 3");
  Dialogs::answers.message = [&](const Dialogs::Shown& shown) { return messages << shown.text, false; };
  const auto notice = [&] { return FindOpen<frmIncomplete>(&window); };
  Meanwhile({{notice, [&] { window.close(); }},
             {[&] { return !messages.isEmpty(); },
              [&] {
                EXPECT_TRUE(window.isVisible() && !IsClosing()) << "he was asked, and stays";
                Steer("tractor memory EEPROM 125 11 11");
                Steer("tractor back");
              }},
             {[&] { return notice() && notice()->findChild<QWidget*>("lblOtherEcu")->isVisible(); },
              [&] {
                Picture(*notice(), "change_not_complete");
                EXPECT_EQ(Steer("tractor memory EEPROM 68"), "28 E0");
                Steer("tractor memory EEPROM 125 56 34");
                EXPECT_TRUE(Entry("restart")->isEnabled());
                Entry("restart")->trigger();
              }}});
  ECU_TractorD::UpdateRscFrame(window);
  EXPECT_EQ(Steer("tractor memory EEPROM 68"), "11 22");
  ASSERT_EQ(messages.size(), 2);
  EXPECT_TRUE(messages[0].startsWith("The change is not complete"));
  EXPECT_EQ(messages[1], "Unable to validate the ECU parameters.  Please try again.");
  Pause(5000);
  EXPECT_FALSE(window.findChild<frmErr*>()->isVisible());
  EXPECT_TRUE(Entry("valve")->isEnabled());
}

TEST_F(Meeting, APartNumberThatARestartHasReadHalfWrittenIsReadAgain) {
  Steer("tractor cut 2A 5");
  Meanwhile({{[&] { return FindOpen<frmIncomplete>(&window); },
              [&] {
                Steer("tractor back");
                Press(*FindOpen<frmIncomplete>(&window), "cmdRestart");
                EXPECT_EQ(Shown("txtPartNum"), "9107600140");
              }}});
  ECU_TractorD::DisableRsc(window);
  EXPECT_TRUE(acts.empty());
  EXPECT_TRUE(Until([&] { return Shown("txtPartNum") == "9107052140"; }));
}

TEST_F(Meeting, ACutUpdateIsUndoneAfterARestartWithNobodyThere) {
  Steer("tractor cut 2A 5");
  const auto notice = [&] { return FindOpen<frmIncomplete>(&window); };
  Meanwhile(
      {{notice, [&] { Press(*notice(), "cmdRestart"); }},
       {[&] { return window.WasSilentAtConnect() && window.WasLostSinceConnect(); }, [] { Steer("tractor back"); }}});
  ECU_TractorD::DisableRsc(window);
  EXPECT_TRUE(acts.empty());
  EXPECT_EQ(Steer("tractor memory EEPROM 5"), "30 35");
  EXPECT_EQ(messages, QStringList("Unable to validate the ECU parameters.  Please try again."));
}

TEST_F(Meeting, EscapeEndsADump) {
  const auto dump = [&] { return FindOpen<frmSaveEEPROM>(&window); };
  Meanwhile({{[&] { return dump() && dump()->isActiveWindow() && Busy::Any(); },
              [&] { QTest::keyClick(dump(), Qt::Key_Escape); }}});
  Entry("save eeprom")->trigger();
  EXPECT_FALSE(dump());
  EXPECT_FALSE(QFile::exists(file));
}

TEST_F(Meeting, TheFaultsAreNotReadWhileAFileNameIsTyped) {
  frmFaults faults(&window, AbsFaults);
  faults.show();
  Press(faults, "cmdClearAll");
  Steer("tractor fault 1 1 active");
  QDialog dialog(&faults);
  dialog.open();
  const auto* grid = faults.findChild<QTableWidget*>("grdFaults");
  Pause(8000);
  EXPECT_EQ(grid->rowCount(), 0);
  dialog.close();
  EXPECT_TRUE(Until([&] { return grid->rowCount() == 1; }));
}

TEST_F(Meeting, APowerBrakeIsNotTakenForATractor) {
  Registry::SetDeviceID(Vehicles::HydraulicBrake);
  window.RestartECU();
  EXPECT_EQ(Shown("txtECUType"), "JEXU (12V)");
  EXPECT_FALSE(Entry("valve")->isEnabled());
  EXPECT_TRUE(Entry("fault")->isEnabled());

  Pause(3000);
  frmFaults faults(&window, AbsFaults);
  EXPECT_EQ(faults.findChild<QTableWidget*>("grdFaults")->rowCount(), 0);
  EXPECT_TRUE(FaultReportText(AbsFaults, {}).Contents().endsWith("The faults could not be read.\r\n"));
  Press(faults, "cmdClearAll");
  EXPECT_EQ(messages,
            QStringList("An error occurred clearing the faults:  \nNo ECU that this program knows is connected."));
  Pause(3000);
  EXPECT_EQ(absStatus.ActiveFaultCount, 1) << "the power brake keeps its fault";

  Registry::SetDeviceID(Vehicles::Bus);  // its hydraulic ABS tells a version, so the boxes are filled
  window.RestartECU();
  Pause(3000);
  EXPECT_EQ(Shown("txtExistingFaults") + Shown("txtStoredFaults"), "N/AN/A");
}

TEST_F(Meeting, VersionCIsListedAndCleared) {
  Steer("tractor memory answers 0x02 50 43 31 32 33 34");
  window.RestartECU();
  ASSERT_FALSE(MaySend());
  EXPECT_TRUE(Until([&] { return Shown("txtExistingFaults") == "Yes"; }));
  frmFaults faults(&window, AbsFaults);
  EXPECT_EQ(faults.findChild<QTableWidget*>("grdFaults")->rowCount(), 2);
  Press(faults, "cmdClearAll");
  EXPECT_EQ(messages, QStringList());
  EXPECT_TRUE(Until([&] { return Shown("txtExistingFaults") == "None"; }));
}

TEST_F(Meeting, FaultsThatAreNotToldAreNotNone) {
  Steer("tractor ignore C2");
  window.RestartECU();
  Pause(1000);
  EXPECT_EQ(Shown("txtExistingFaults") + Shown("txtStoredFaults"), "N/AN/A");
  SavePicture(window, "abs_faults_untold");
  const auto saved = [&] {
    SaveFaultReport(&window, AbsFaults);
    QFile report(file);
    return report.open(QFile::ReadOnly) ? report.readAll() : "";
  };
  EXPECT_TRUE(saved().endsWith("The faults could not be read.\r\n"));

  Steer("tractor accept");
  const auto report = saved();
  EXPECT_TRUE(report.contains("ACTIVE") && !report.contains("could not be read")) << "it waits for the list";
}

TEST_F(Meeting, ParametersOfOneVehicleAreNotWrittenToTheNext) {
  frmRSAParms parameters(&window);
  ASSERT_TRUE(Until([&] { return parameters.findChild<QPushButton*>("cmdSave")->isEnabled(); }));
  Press(parameters, "cmdDefault");
  Steer("tractor memory EEPROM 125 11 11");
  window.RestartECU();
  const auto before = Steer("tractor memory EEPROM 1");
  Press(parameters, "cmdSave");
  EXPECT_EQ(Steer("tractor memory EEPROM 1"), before);
  EXPECT_EQ(messages, QStringList("These parameters were not read from the ECU that is connected now."));
}

TEST_F(Meeting, AFaultThatComesBackAtOnceIsShownAgain) {
  ASSERT_TRUE(Until([&] { return Shown("txtExistingFaults") == "Yes"; }));
  auto profile = AbsFaults;
  profile.clear = [](const FaultRecord*) {
    const bool isCleared = ecu.ClearAllFaults() == 0;
    Steer("tractor fault 1 1 active");
    return isCleared;
  };
  frmFaults faults(&window, profile);
  Press(faults, "cmdClearAll");
  Pause(5000);
  EXPECT_EQ(faults.findChild<QTableWidget*>("grdFaults")->rowCount(), 1);
}

TEST_F(Meeting, TheVehicleNumberIsTypedWhileTheReportIsRead) {
  frmSaveESCData report(&window);
  report.show();
  Meanwhile({{Busy::Any, [&] { QTest::keyClicks(report.focusWidget(), "12 "); }}});
  ASSERT_TRUE(Until([&] { return report.IsRead(); }));
  QTest::keyClicks(report.focusWidget(), "34");
  EXPECT_EQ(report.findChild<QLineEdit*>("txtVehId")->text(), "12 34");
  EXPECT_TRUE(report.isVisible());
}

}  // namespace
