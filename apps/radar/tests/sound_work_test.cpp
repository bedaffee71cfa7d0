#include <gmock/gmock.h>

#include <QLineEdit>

#include "apps/radar/application_parameters.h"
#include "apps/radar/dtc_window.h"
#include "apps/radar/dyno_mode.h"
#include "apps/radar/tests/simulated_sensor.h"

namespace {

// At a sensor that is sound, all works and no failure is shown, however it answers.
TEST_F(SimulatedSensor, LetsAllItsSoundWorkBeDone) {
  const QStringList cleared = {"Are you sure you want to clear the faults?", "All stored faults have been cleared."};
  const auto press = [](QWidget* window, const char* button) {
    Press(*window, button);
    EXPECT_TRUE(Settle());
  };
  const auto openFaults = [this] { return Choose<frmDTCs>("&Diagnostic Trouble Codes"); };
  const struct {
    const char* what;
    bool oldUnitsToo;
    std::function<void()> run;
    QStringList messages;
  } works[] = {
      {"identity",
       true,
       [&] {
         for (const auto* box : Identify()->findChildren<QLineEdit*>())
           EXPECT_FALSE(box->text().contains("FF") || box->text().contains(QChar(0xFF))) << box->text().toStdString();
         EXPECT_EQ(Text(*Open<frmVescad>(), "txtBarcode"), "000001234567");
       },
       {}},
      {"report", true, [&] { press(openFaults(), "cmdOutput"); }, {}},
      {"clear", true, [&] { press(Open<frmDTCs>(), "cmdClearFaults"); }, cleared},
      {"report of no faults", true, [&] { press(Open<frmDTCs>(), "cmdOutput"); }, {}},
      {"clear of no faults", true, [&] { press(Open<frmDTCs>(), "cmdClearFaults"); }, cleared},
      {"parameter file", true, [&] { Open<frmDTCs>()->close(), Choose<frmVescad>("&Save Parameters to File"); }, {}},
      {"reset",
       false,
       [&] { press(Choose<frmApplicationParams>("&Application Parameters"), "cmdReset"); },
       {"These parameters have been reset."}},
      {"dyno mode",
       false,
       [&] { Open<frmApplicationParams>()->close(), press(Choose<frmDynoMode>("&Change to Dyno Mode"), "cmdON"); },
       {"Dyno Mode has been turned ON."}},
      {"dyno mode's end", false, [&] { press(Open<frmDynoMode>(), "cmdOFF"); }, {"Dyno Mode has been turned OFF."}},
      {"close", false, [&] { press(Open<frmDynoMode>(), "cmdClose"); }, {}},
      {"keeping it open", true, [] { Pause(10000); }, {}},
  };
  for (const bool isOld : {false, true}) {
    Steer("restore");
    Steer("radar strict");
    Steer(QString("radar value oldUnit %1").arg(isOld));
    for (const auto& [what, oldUnitsToo, run, expected] : works) {
      if (isOld && !oldUnitsToo) continue;
      SCOPED_TRACE(QString("%1, %2 unit").arg(what, isOld ? "old" : "new").toStdString());
      run();
      ASSERT_EQ(std::exchange(messages, {}).join('\n').toStdString(), expected.join('\n').toStdString());
    }
    EXPECT_TRUE(session.IsOpen());
    session.Release();
    Pause(10000);  // the last sign of life comes to its end
    EXPECT_TRUE(IsInDefaultSession());
  }
}

}  // namespace
