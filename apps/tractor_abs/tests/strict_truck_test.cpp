#include <QAction>
#include <QPlainTextEdit>

#include "apps/framework/main_window/error_form.h"
#include "apps/tractor_abs/esc_menu.h"
#include "apps/tractor_abs/main_window.h"
#include "apps/tractor_abs/trailer_brake_valve.h"
#include "apps/tractor_abs/valves.h"
#include "testing/simulated_vehicle.h"

namespace {

// A sound truck that tells 0 for a standing wheel, no road speed, and only the faults that it has now.
class StrictTruck : public SimulatedVehicle {
 protected:
  StrictTruck() { Steer("tractor strict"); }
  QString Shown(const char* box) const { return window.findChild<ValueBox*>(box)->text(); }

  frmABSD window;
};

TEST_F(StrictTruck, TellsItsSpeedByItsWheels) {
  window.Start();
  for (const char* wheel : {"txtRPM0", "txtRPM5"}) EXPECT_TRUE(Until([&] { return Shown(wheel) == "< 7"; })) << wheel;
  EXPECT_EQ(Shown("txtRoadSpeed"), "N/A");

  Steer("tractor value speed 15");
  ASSERT_TRUE(Until([&] { return Shown("txtMPH0").startsWith("15."); }));
  frmValves valves(&window);
  Press(valves, "cmdSend");
  EXPECT_EQ(messages, QStringList("Cannot activate valves when vehicle is moving."));
}

TEST_F(StrictTruck, FailsTheValveDuringWhoseLastHoldItFallsSilent) {
  window.Start();
  frmValves valves(&window);
  valves.findChild<QAbstractButton*>("optValve6")->click();
  Steer("tractor cut 22 3 10000");
  Press(valves, "cmdSend");
  EXPECT_TRUE(valves.findChild<QPlainTextEdit*>("txtStatus")->toPlainText().endsWith("Critical Error!!"));
}

TEST_F(StrictTruck, ClosesItsTrailerValveOnceWhenThatIsNotDriven) {
  window.Start();
  frmTrailerBrakeValve valve(&window, TrailerValveTestMode::WithAbsValve);
  for (const auto& [change, commands] : {std::pair("tractor accept", "4"), std::pair("tractor refuse 22", "2")}) {
    Steer(change);
    Steer("tractor heard FE 88 22");
    Timer::Once(&window, 1700, [&] { Press(valve, "cmdStop"); });  // it holds, or was never driven
    Press(valve, "cmdStart");
    Pause(15000);
    EXPECT_EQ(Steer("tractor heard FE 88 22"), commands) << change;
  }
  EXPECT_EQ(messages, QStringList());
}

TEST_F(StrictTruck, ClosesItsTrailerValveAtEachStopUntilThatIsTaken) {
  const char* closing = "tractor heard FE 88 22 08 00 00";
  window.Start();
  frmTrailerBrakeValve valve(&window, TrailerValveTestMode::WithAbsValve);
  const auto drive = [&] {
    Steer("tractor accept");
    Steer("tractor heard FE 88 22 08 A7");
    Timer refusing(&window, [&] {
      if (Steer("tractor heard FE 88 22 08 A7") == "0") return;
      Steer("tractor refuse 22");
      Press(valve, "cmdStop");
    });
    refusing.Start(10);
    valve.show();
    Press(valve, "cmdStart");
  };
  const auto press = [&](const char* button) {
    Steer(closing);
    Press(valve, button);
    return Steer(closing);
  };
  for (const char* button : {"cmdStop", "cmdClose"}) {
    drive();
    EXPECT_TRUE(Until([&] { return messages == QStringList("The trailer brake valve may still be active."); }));
    EXPECT_EQ(press("cmdStop"), "1") << button;
    Steer("tractor accept");
    EXPECT_EQ(press(button), "1");
    EXPECT_EQ(press("cmdStop"), "0") << "it is closed";
    messages.clear();
  }
  drive();
  EXPECT_TRUE(Until([&] { return messages.size() == 1; }));
  Steer("tractor accept");
  frmTrailerBrakeValve next(&window, TrailerValveTestMode::WithAbsValve);
  Steer(closing);
  Press(next, "cmdStop");
  EXPECT_EQ(Steer(closing), "1") << "from a new window, too";
  messages.clear();

  drive();
  Steer("tractor accept");
  Pause(5000);
  EXPECT_EQ(press("cmdStop"), "0") << "it was closed meanwhile";
  EXPECT_EQ(messages, QStringList());
}

TEST_F(StrictTruck, IsNotBarredByAFaultThatHasHealed) {
  Steer("tractor memory answers 0x02 50 4E 34 35 32");  // knows the state of its stability control by its faults
  Steer("tractor fault");
  Steer("tractor fault 254 5 active");
  window.Start();
  ASSERT_TRUE(Until([&] { return Shown("txtExistingFaults") == "Yes"; }));
  Steer("tractor heal");
  EXPECT_TRUE(Until([&] { return Shown("txtExistingFaults") + Shown("txtStoredFaults") == "NoneYes"; }));

  QTimer look;
  bool isOffered = false;
  QObject::connect(&look, &QTimer::timeout, [&] {
    if (auto* menu = dynamic_cast<frmESCMenu*>(QApplication::activeModalWidget())) isOffered = menu->close();
  });
  look.start(20);
  window.findChild<QAction*>("end of line")->trigger();
  EXPECT_TRUE(isOffered);
  EXPECT_EQ(messages, QStringList());
}

TEST_F(StrictTruck, IsKnownAfterADropoutWhileItWasIdentified) {
  Steer("tractor cut 29 3 1600");
  window.Start();
  EXPECT_TRUE(Until([&] { return Shown("txtSerialNum") == "123456" && Shown("txtConfig") == "6S/6M"; }));
  EXPECT_TRUE(Until(MaySend));
  EXPECT_TRUE(window.findChild<QAction*>("valve")->isEnabled());
  EXPECT_FALSE(window.findChild<frmErr*>()->isVisible());
}

}  // namespace
