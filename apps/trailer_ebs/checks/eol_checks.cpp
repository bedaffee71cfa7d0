#include "apps/trailer_ebs/checks/eol_checks.h"

#include "apps/common/dialogs.h"
#include "apps/framework/main_window/main_form.h"
#include "apps/trailer_ebs/checks/calibration_form.h"
#include "apps/trailer_ebs/checks/lamp_form.h"
#include "apps/trailer_ebs/checks/pressure_form.h"
#include "apps/trailer_ebs/checks/redundancy_form.h"
#include "apps/trailer_ebs/checks/sensor_form.h"
#include "apps/trailer_ebs/checks/stop_light_form.h"
#include "apps/trailer_ebs/ecu/commands.h"
#include "apps/trailer_ebs/ecu/connected_trailer.h"
#include "apps/trailer_ebs/modal.h"

namespace {

template <class Window>
void Show(QWidget* parent, ConnectedTrailer& trailer) {
  ShowModal(Window(parent, trailer));
}

constexpr EolCheck Checks[] = {
    {.key = "pressure test",
     .caption = "&Pressure Test",
     .helpContext = 510,
     .show = Show<frmPressureTest>,
     .result = &EolTestResults::PressureTest,
     .failed = "Pressure Test Failed.  Please resolve issues and run test again.",
     .passed = "Pressure Test Passed.",
     .needs = EolCheck::Needs::TwoModulators},
    {.key = "redundancy test",
     .caption = "&Redundancy Test",
     .helpContext = 511,
     .show = Show<frmRedundancyTest>,
     .result = &EolTestResults::RedundancyTest,
     .failed = "Redundancy Test Failed.  Please resolve issues and run test again.",
     .passed = "Redundancy Test Passed.",
     .needs = EolCheck::Needs::TwoModulators},
    {.key = "sensor test",
     .caption = "&Sensor Test",
     .helpContext = 512,
     .show = Show<frmSensorOrientation>,
     .result = &EolTestResults::SensorTest,
     .failed = "Sensor Test Failed.  Please resolve issues and run test again.",
     .passed = "Sensor Test Passed."},
    {.key = "lamp test",
     .caption = "&Lamp Test",
     .helpContext = 513,
     .show = Show<frmLampTest>,
     .result = &EolTestResults::LampTest,
     .failed = "Lamp Test Failed.  Please resolve issues and run test again."},
    {.key = "calibration",
     .caption = "Suspension &Calibration",
     .helpContext = 514,
     .show = Show<frmSuspensionCal>,
     .result = &EolTestResults::SuspensionCalibration,
     .failed = "Height Sensor Calibration Failed.  Please resolve issues and run test again.",
     .failedTitle = "Calibration Failed!",
     .needs = EolCheck::Needs::HeightSensor,
     .then = EolCheck::Then::ResetIfPassed},
    {.key = "stop lights",
     .caption = "Stop Light &Activation",
     .helpContext = 515,
     .show = Show<frmStopLight>,
     .then = EolCheck::Then::Restart},
};

}  // namespace

void EolCheck::SayFailure(QWidget* parent) const { Dialogs::Say(parent, failed, failedTitle, MessageKind::Error); }

std::span<const EolCheck> EolChecks() { return Checks; }

const EolCheck& EolCheckOf(const QString& key) { return *std::ranges::find(Checks, key, &EolCheck::key); }

void RunCheck(MainForm& window, ConnectedTrailer& trailer, const EolCheck& check) {
  ECU_TrailerNKT::KwpStartSession(&window);
  const BroadcastPause pause(&window);
  check.show(&window, trailer);
  if (IsClosing()) return;

  if (check.then == EolCheck::Then::Restart && window.IsConnected()) window.RestartECU();
  trailer.Refresh();  // what passed on another trailer doesn't count
  const bool passed = check.HasPassed(trailer.findings);
  if (check.then == EolCheck::Then::ResetIfPassed && passed) ECU_TrailerNKT::ResetAndWait(&window);
  if (check.passed && passed) Dialogs::Say(&window, check.passed, "Test Passed");
  if (check.passed && !passed) check.SayFailure(&window);
}
