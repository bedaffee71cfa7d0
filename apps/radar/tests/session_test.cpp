#include <gmock/gmock.h>

#include <QMenuBar>

#include "apps/radar/bus_data_window.h"
#include "apps/radar/dtc_window.h"
#include "apps/radar/tests/simulated_sensor.h"
#include "testing/installation.h"
#include "testing/visit.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class RadarProgram : public SimulatedSensor {
 protected:
  static bool CanDisplay() {
    for (auto* action : Open<frmVescad>()->menuBar()->actions())
      if (action->text() == "&Display") return action->isEnabled();
    return true;
  }
};

TEST_F(RadarProgram, TellsWhyTheSensorIsNotIdentifiedAndTriesAgain) {
  struct Case {
    const char *vendor, *steer, *message;
  };
  const Case cases[] = {
      {"", "radar accept", "Ensure that adapter is selected in COM Port settings."},
      {"SIMTRUCK", "connect 142", "Communication Error - Please check connection."},
      {"QTXRP32", "radar accept",
       "Unable to connect to adapter.\n\nThis program connects only through a driver whose name has exactly 8 "
       "characters; \"QTXRP32\" has 7.\nChoose another adapter under System Settings, Adapter Selection, or install "
       "this driver under such a name as well."},
      {"SIMTRUCK", "radar ignore 10", "Unable to start diagnostic session.  Please try again."},
      {"SIMTRUCK", "radar refuse 1A", "Unable to read ECU information. (101)"},
  };
  for (const auto& [vendor, steer, message] : cases) {
    Registry::SetVendor(vendor);
    Steer(steer);
    const auto* window = Identify();
    EXPECT_THAT(std::exchange(messages, {}), ElementsAre(message));
    EXPECT_EQ(Text(*window, "txtAppSWVersion"), "");
    EXPECT_FALSE(CanDisplay());
    Pause(4000);
    EXPECT_THAT(messages, IsEmpty()) << "nothing is kept open";
    Steer("connect 0");
    Steer("radar accept");
  }
  EXPECT_EQ(Text(*Identify(), "txtAppSWVersion"), "USO 2.0010");
  EXPECT_TRUE(CanDisplay());
}

TEST_F(RadarProgram, SaysWhenTheLauncherDoesNotStart) {
  SettingsStore::Write(Hive::LocalMachine, "SOFTWARE\\Microsoft\\Windows\\CurrentVersion\\App Paths\\Brannock.exe", "",
                       QString("/nowhere"));
  Identify();
  Dialogs::answers.message = [this](const Dialogs::Shown& shown) {
    EXPECT_LT(Ostrel::TesterPresent(), 0) << "the adapter is left before the launcher is started";
    return messages << shown.text, true;
  };
  Press(start, "cmdExit");
  EXPECT_TRUE(Until([this] { return !start.isVisible(); }));
  EXPECT_THAT(messages, ElementsAre("Could not locate the Halvane DURNO Main executable."));
}

TEST_F(RadarProgram, EndsItsProcessAtExit) {
  const Installation installation;
  const QString exit = "Zeder press Exit program", leave = "Brannock press Exit";
  for (const auto& steps : {QStringList{exit, leave}, {"Zeder press cmdDiag", "Zeder press cmdBusData", exit, leave}})
    EXPECT_TRUE(Visit(installation.File("Zeder"), {}, steps).Ends());
}

TEST_F(RadarProgram, ClosesItsWindowsWhenTheSensorIsLost) {
  Identify();
  Press(start, "cmdBusData");
  auto* faults = Choose<frmDTCs>("&Diagnostic Trouble Codes");
  Pause(10000);
  EXPECT_THAT(messages, IsEmpty());

  // The session gets lost while the user reads a question, which must not lose its window.
  Dialogs::answers.message = [&](const Dialogs::Shown& shown) {
    messages << shown.text;
    if (shown.kind != MessageKind::Confirmation) return true;
    Steer("radar silent");
    Pause(10000);
    EXPECT_TRUE(Open<frmDTCs>());
    return false;
  };
  Press(*faults, "cmdClearFaults");
  EXPECT_TRUE(Until([] { return !Open<frmVescad>(); }));
  QApplication::processEvents();
  EXPECT_THAT(messages, ElementsAre("Are you sure you want to clear the faults?", "Communication Error"));
  EXPECT_FALSE(Open<frmDTCs>());
  EXPECT_FALSE(Open<frmRadarJ1939BusData>());
  EXPECT_TRUE(start.isVisible());

  Steer("radar back");
  EXPECT_EQ(Text(*Identify(), "txtAppSWVersion"), "USO 2.0010");
}

TEST_F(RadarProgram, KeepsASensorThatAnswersOtherRequests) {
  Identify();
  for (const char* steer : {"radar ignore 3E", "radar refuse 3E"}) {
    Steer(steer);
    Pause(20000);
    EXPECT_THAT(messages, IsEmpty()) << steer;
    EXPECT_TRUE(session.IsOpen()) << steer;
    Steer("radar accept");
  }
}

TEST_F(RadarProgram, CountsOnlyTheSessionThatItKeepsOpen) {
  Identify()->close();
  Steer("radar silent");
  Pause(2000);  // the last sign of life waits for its answer
  Press(start, "cmdDiag");
  Pause(1000);
  Steer("radar back");
  EXPECT_TRUE(Settle());
  QApplication::processEvents();
  EXPECT_THAT(messages, IsEmpty());
  EXPECT_EQ(Text(*Open<frmVescad>(), "txtAppSWVersion"), "USO 2.0010");
}

TEST_F(RadarProgram, ReachesTheBusAtTheNextClickAndKeepsItsRecordingWhenItIsLost) {
  Steer("connect 142");
  Press(start, "cmdBusData");
  auto* window = Open<frmRadarJ1939BusData>();
  EXPECT_EQ(std::exchange(messages, {}), QStringList("Communication Error - Please check connection."));
  EXPECT_EQ(Text(*window, "lblStatus"), "");
  EXPECT_FALSE(window->findChild<QPushButton*>("cmdLogging")->isEnabled());

  Steer("connect 0");
  Press(start, "cmdBusData");
  Press(*window, "cmdLogging");
  Pause(1000);
  Steer("read 142");
  EXPECT_TRUE(Until([] { return QFile::exists(J1939Client::DefaultLog()); }));
  EXPECT_THAT(messages, ElementsAre("Communication Error - Please check connection."));
  EXPECT_FALSE(Open<frmRadarJ1939BusData>());
}

}  // namespace
