#pragma once

#include <gtest/gtest.h>

#include <QPushButton>

#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "apps/common/registry.h"
#include "platform/library.h"
#include "platform/suite_setup/setup.h"
#include "simulator/vehicles.h"
#include "testing/windows.h"

// For tests with the real libraries, plugged into a simulated vehicle. Time runs as fast as the windows wait.
class SimulatedVehicle : public ::testing::Test {
 protected:
  explicit SimulatedVehicle(int device = Vehicles::Truck) {
    EXPECT_EQ(SetUpSuite(), "");
    Programs::Register("Brannock.exe", "/nowhere", {});  // a real launcher would outlive the test
    Registry::SetVendor("SIMTRUCK");
    Registry::SetDeviceID(int16_t(device));
    Steer("restore");  // the simulator outlives a test
    Dialogs::answers.message = [this](const Dialogs::Shown& shown) { return messages << shown.text, true; };
  }
  ~SimulatedVehicle() override { Dialogs::answers = {}; }

  static QString Steer(const QString& command) {
    static const Library simulator("SIMTRUCK.dll");
    char answer[200] = "";
    simulator.Find<int16_t(const char*, char*, int32_t)>("SimulatorCommand")(command.toLatin1(), answer, sizeof answer);
    EXPECT_FALSE(QString(answer).startsWith("error")) << answer;
    return answer;
  }

  static void Press(const QWidget& window, const char* button) { window.findChild<QPushButton*>(button)->click(); }

  static bool Until(const std::function<bool()>& done) {
    Pause(60000, done);
    return done();
  }

  QStringList messages;
  DrivenClock clock{100};
};
