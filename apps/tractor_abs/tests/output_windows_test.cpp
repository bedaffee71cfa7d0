#include <gtest/gtest.h>

#include <QCheckBox>
#include <QLabel>
#include <QLineEdit>
#include <QPlainTextEdit>
#include <QPushButton>

#include "apps/tractor_abs/aux_activation.h"
#include "apps/tractor_abs/hill_start.h"
#include "apps/tractor_abs/pressure_sensor.h"
#include "apps/tractor_abs/tests/fake_abs.h"
#include "apps/tractor_abs/trailer_brake_valve.h"
#include "testing/windows.h"

namespace {

void Click(QWidget& window, const char* button) { window.findChild<QAbstractButton*>(button)->click(); }

TEST(TrailerBrakeValve, IsCycledUntilItIsStopped) {
  FakeAbs fake;
  for (const auto& [mode, command] :
       {std::pair(TrailerValveTestMode::Standard, 0x080000), std::pair(TrailerValveTestMode::N61, 0x0800FF)}) {
    frmTrailerBrakeValve window(nullptr, mode);
    Pictures(window, "trailer_brake_valve");
    fake.sent.clear();
    Click(window, "cmdStart");
    Pause(5700);
    EXPECT_EQ(fake.sent, std::vector({command, command}));
    const auto* status = window.findChild<QPlainTextEdit*>("txtStatus");
    EXPECT_FALSE(status->toPlainText().contains("Error"));
    fake.refuses = true;
    Pause(2800);
    EXPECT_TRUE(status->toPlainText().endsWith("  Critical Error!!"));
    fake.refuses = false;
    Click(window, "cmdStop");
    fake.sent.clear();
    Pause(5700);
    EXPECT_TRUE(fake.sent.empty());
  }
}

TEST(TrailerBrakeValve, RunsItsSequenceWithTheAbsValve) {
  FakeAbs fake;
  frmTrailerBrakeValve window(nullptr, TrailerValveTestMode::WithAbsValve);
  const auto run = [&] {
    fake.sent.clear();
    Click(window, "cmdStart");
    return window.findChild<QPlainTextEdit*>("txtStatus")->toPlainText();
  };
  EXPECT_EQ(run(), "Increase/Hold of the TBV And ABS Valve \n*****  Complete");
  const int hold = 0x080000;
  EXPECT_EQ(fake.sent, std::vector({0x0800A7, hold, hold,                                              //
                                    0x081100, hold, hold, hold, hold, 0x08FF00, 0x08FF00, hold, hold,  //
                                    0x080011, hold, hold, hold, hold}));
  Pictures(window, "trailer_brake_valve_abs");
  fake.refuses = true;
  EXPECT_EQ(run(), "Increase/Hold of the TBV And ABS Valve \n*  Critical Error!!");
  EXPECT_EQ(fake.sent.size(), 1u);
}

TEST(TrailerBrakeValve, ClosesWhenItsSequenceIsEnded) {
  FakeAbs fake;
  frmTrailerBrakeValve window(nullptr, TrailerValveTestMode::WithAbsValve);
  std::function<void()> end;  // comes with the third command
  ecu.DLL_ECU_ActivateValve = [&, take = ecu.DLL_ECU_ActivateValve](const ValveCommand* command) {
    if (fake.sent.size() == 2) QMetaObject::invokeMethod(&window, end, Qt::QueuedConnection);
    return take(command);
  };
  const auto runUntil = [&](const std::function<void()>& click) {
    end = click;
    window.show();
    fake.sent.clear();
    Click(window, "cmdStart");
  };
  const int hold = 0x080000;
  runUntil([&] { Click(window, "cmdStop"); });
  EXPECT_EQ(fake.sent, std::vector({0x0800A7, hold, hold, hold}));
  EXPECT_TRUE(window.isVisible());
  EXPECT_EQ(window.findChild<QPlainTextEdit*>("txtStatus")->toPlainText(),
            "Press the Start button to activate the valves.");
  for (const std::function<void()>& close :
       {std::function([&] { Click(window, "cmdClose"); }), std::function([&] { window.close(); })}) {
    runUntil(close);
    EXPECT_EQ(fake.sent, std::vector({0x0800A7, hold, hold, hold}));
    EXPECT_FALSE(window.isVisible());
  }
}

TEST(AuxOutputs, AreSwitchedTogether) {
  FakeAbs fake;
  frmAuxActivation window(nullptr);
  Click(window, "chkAux2");
  Pictures(window, "aux_activation");
  Click(window, "chkAux1");
  Pause(600);
  Click(window, "chkAux1");
  Click(window, "chkAux2");
  Pause(500);
  EXPECT_EQ(fake.sent, std::vector({3, 0}));
}

TEST(PressureSensor, ShowsThePedalAndThePressure) {
  FakeAbs fake;
  frmPressureSensor window(nullptr);
  const struct {
    int value;
    const char *pedal, *pressure;
  } cases[] = {{25, "Released", "0.0"}, {33, "Released", "5.3"}, {34, "Applied ", "6.0"}, {255, "Applied ", "163.1"}};
  const auto shown = [&](const char* box) { return window.findChild<QLineEdit*>(box)->text(); };
  for (const auto& [value, pedal, pressure] : cases) {
    fake.ram[14] = uint16_t(value << 8 | 0x77);
    Pause(900);
    EXPECT_EQ(shown("txtBrakeStatus"), pedal) << value;
    EXPECT_EQ(shown("txtBrakePressure"), pressure) << value;
  }
  Pictures(window, "pressure_sensor");
  fake.ram.clear();
  Pause(900);
  EXPECT_EQ(shown("txtBrakeStatus"), "N/A");
  EXPECT_EQ(shown("txtBrakePressure"), "N/A");
}

TEST(HillStart, FollowsWhatTheEcuReports) {
  FakeAbs fake;
  fake.ram = {{46, 0x0000}, {10, 0x0040}};
  frmHillStart window(nullptr);
  const auto* lamp = window.findChild<QCheckBox*>("chkHSALamp");
  const auto* state = window.findChild<QLineEdit*>("lblHSASwitch");
  Commands::Await();
  EXPECT_EQ(state->text(), "On");
  Click(window, "chkHSALamp");
  Pause(600);
  EXPECT_EQ(fake.sent.back(), 1);
  EXPECT_TRUE(lamp->isChecked());
  Pictures(window, "hill_start");
  Pause(1000);  // the ECU doesn't switch it on
  EXPECT_FALSE(lamp->isChecked());
  EXPECT_EQ(fake.sent.back(), 0);
  fake.ram.erase(10);
  Pause(500);
  EXPECT_EQ(state->text(), "N/A");
}

}  // namespace
