#include "apps/tractor_abs/main_window.h"

#include <gtest/gtest.h>

#include <QMenu>
#include <QMenuBar>

#include "apps/common/form.h"
#include "apps/common/translation.h"
#include "apps/tractor_abs/tests/truck.h"
#include "testing/fake_ecu.h"
#include "testing/windows.h"

namespace {

void SetSoftware(TractorAntilockStatus& status, char generation, const char* id) {
  status.EcuGeneration = generation;
  qstrncpy(status.SoftwareId, id, sizeof status.SoftwareId);
}

TEST(AbsMainWindow, ShowsWhatTheRecordTells) {
  using Status = TractorAntilockStatus;
  struct Case {
    const char* what;
    std::function<void(Status&)> change;  // of a truck with everything fitted
    std::vector<std::pair<const char*, const char*>> boxes;
    std::vector<std::pair<const char*, bool>> entries;  // offered or not
  };
  const auto with24Volts = [](char generation, const char* software) {
    return [=](Status& status) {
      status.EcuTypeCode = 5;
      status.BatteryVoltage = 12.25;
      status.Diag1Voltage = 12;
      status.Diag2Voltage = -1;
      SetSoftware(status, generation, software);
    };
  };
  const Case cases[] = {
      {"everything fitted",
       [](Status&) {},
       {{"txtECUType", "Frame (12V)"}, {"txtConfig", "6S/6M"}, {"txtDataLink", "J1939, ESC, RSC, HSA"}},
       {{"valve", true}, {"memorized", true}, {"esc data", true}, {"hill start", true}}},
      {"newer stability control",
       [](Status& status) { SetSoftware(status, 'E', "N620"); },
       {{"txtSWRev", "N620"}},
       {{"esc data", false}}},
      {"24 V, older software",
       with24Volts('D', "M320"),
       {{"txtBatteryVolts", "24.50"}, {"txtDiag1Volts", "24.00"}},
       {}},
      {"24 V, newer software",
       with24Volts('D', "M327"),
       {{"txtBatteryVolts", "12.25"}, {"txtDiag1Volts", "24.00"}},
       {}},
      {"24 V, newest", with24Volts('E', "N100"), {{"txtBatteryVolts", "12.25"}, {"txtDiag2Volts", "N/A"}}, {}},
      {"unknown configuration",
       [](Status& status) { status.SensorCount = 5, status.ModulatorCount = 7, status.EcuTypeCode = 10; },
       {{"txtConfig", "?S/?M"}, {"txtECUType", "N/A"}},
       {{"valve", false}, {"fault", true}}},
      {"a silent ECU",
       [](Status& status) { status = UnknownAbs; },
       {{"txtSerialNum", "N/A"}, {"txtDataLink", "N/A"}, {"txtExistingFaults", ""}, {"txtABSLamp", ""}},
       {{"valve", false}, {"rsc data", false}}},
      {"an ECU that has told only its name",
       [](Status& status) {
         status = UnknownAbs;
         status.SensorCount = 4;
         SetSoftware(status, 'E', "N537");
       },
       {{"txtBatteryVolts", "N/A"}, {"txtRoadSpeed", "N/A"}, {"txtABSLamp", "N/A"}, {"txtRPM0", "N/A"}},
       {{"valve", true}, {"rsc data", false}}},
      {"wheels",
       [](Status& status) {
         const int32_t speeds[] = {120, 7, 6, -1};
         std::ranges::copy(speeds, status.WheelSpeed);
         status.SensorCount = 4;
       },
       {{"txtRPM0", " 120"},
        {"txtMPH0", "14.3"},
        {"txtRPM1", " 7"},
        {"txtRPM2", "< 7"},
        {"txtRPM3", "N/A"},
        {"txtRPM4", ""}},
       {}},
      {"traction control not learned",
       [](Status& status) { status.DataLinkMemorized = 0, status.AtcSwitch = 1; },
       {{"txtATCSwitch", ""}, {"txtABSSwitch", "Off"}},
       {}},
  };
  FakeEcu fake;
  DrivenClock clock(100);
  for (const auto& [what, change, boxes, entries] : cases) {
    ecu.Connect = [&](auto&&...) {
      absStatus = TruckStatus();
      change(absStatus);
      return 0;
    };
    frmABSD window;
    window.Start();
    Pause(600);
    for (const auto& [box, text] : boxes)
      EXPECT_EQ(window.findChild<ValueBox*>(box)->text().toStdString(), text) << what << ": " << box;
    for (const auto& [key, offered] : entries)
      EXPECT_EQ(window.findChild<QAction*>(key)->isEnabled(), offered) << what << ": " << key;
  }
}

TEST(AbsMainWindow, HasTranslatedMenusAndButtons) {
  frmABSD window;
  window.show();
  const auto actions = window.findChildren<QAction*>();
  QStringList english;
  for (const auto* action : actions) english << action->text();
  for (const int language : {Translation::French, Translation::Spanish}) {
    Translation::SetLanguage(language);
    for (int i = 0; i < actions.size(); ++i)
      EXPECT_TRUE(english[i].isEmpty() || actions[i]->text() != english[i]) << english[i].toStdString();
  }
  Translation::SetLanguage(Translation::Native);
}

TEST(AbsMainWindow, HidesItsServiceMenusBehindChords) {
  FakeEcu fake;
  frmABSD window;
  const auto menus = [&] {
    QStringList shown;
    for (const auto* menu : window.menuBar()->actions())
      if (menu->isVisible()) shown << menu->text();
    return shown.join(' ');
  };
  window.show();
  EXPECT_EQ(menus(), "Tractor &ECU &Display &Component Tests E&SC Menu &Help");
  const auto press = [&](Qt::Key key, Qt::KeyboardModifiers modifiers) {
    for (auto* action : window.actions())
      if (action->shortcuts().contains(QKeySequence(int(modifiers) | key))) action->trigger();
  };
  press(Qt::Key_F8, Qt::ShiftModifier | Qt::ControlModifier);
  press(Qt::Key_F9, Qt::AltModifier);
  EXPECT_EQ(menus(), "Tractor &ECU &Display &Component Tests E&SC Menu &Utility &RSA/RSC Menu &Help");
  press(Qt::Key_F9, Qt::AltModifier | Qt::ShiftModifier);
  EXPECT_FALSE(menus().contains("RSA"));
}

}  // namespace
