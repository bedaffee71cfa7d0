#include "apps/hydraulic_abs/valves_and_outputs.h"

#include <QCoreApplication>

#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/memory/memory.h"
#include "apps/hydraulic_abs/bleeding/bleed_procedure.h"
#include "apps/hydraulic_abs/zorl_status.h"
#include "platform/clock.h"

namespace {

constexpr uint8_t Pump = 20;

constexpr OutputRow Valves[] = {
    {"Front Right", "Select RF ABS Valve", "Front Right", 16},
    {"Front Left", "Select LF ABS Valve", "Front Left", 17},
    {"Rear Right", "Select RR ABS Valve", "Rear Right", 18},
    {"Rear Left", "Select LR ABS Valve", "Rear Left", 19},
    {"Pump", "Select Pump", "Pump", Pump},
    {"Retarder Relay", "Select Retarder Relay", "Retarder Relay", 36},
};

constexpr OutputRow Outputs[] = {
    {"Front Right Inlet", "Select RF Inlet Valve", "Front Right Inlet Valve", 0},
    {"Front Right Outlet ", "Select RF Outlet Valve", "Front Right Outlet Valve", 1},
    {"Front Left Inlet", "Select LF Inlet Valve", "Front Left Inlet Valve", 2},
    {"Front Left Outlet", "Select LF Outlet Valve", "Front Left Outlet Valve", 3},
    {"Rear Right Inlet", "Select RR Inlet Valve", "Rear Right Inlet Valve", 4},
    {"Rear Right Outlet", "Select RR Outlet Valve", "Rear Right Outlet Valve", 5},
    {"Rear Left Inlet", "Select LR Inlet Valve", "Rear Left Inlet Valve", 6},
    {"Rear Left Outlet", "Select LR Outlet Valve", "Rear Left Outlet Valve", 7},
    {"Pump Relay", "Select Pump Relay", "Pump Relay", 8},
    {"Retarder Output", "Select Retarder On", "Retarder Output", 9},
    {"ABS Lamp On", "Select ABS Lamp On", "ABS Lamp On", 14},
    {"ABS Lamp Off", "Select ABS Lamp Off", "ABS Lamp Off", 13},
    {"Valve Relay Off", "Select Retarder Off", "Valve Relay Off", 12},
};

constexpr int OutputMs = 1200;

Commands::Owed EndOfPulses(uint8_t code) {
  return {.name = QString("end of pulses %1").arg(code),
          .warning = ValvesMayBeActive,
          .send = [code] { return ecu.ZORL_BleedValve(code, "00 44 B0 00 00 00 00 00 00 00 00") == 0; },
          .isOver = [end = Clock::Now() + (code == Pump ? PumpMs : PulseMs)] { return Clock::Now() >= end; }};
}

// In the background. The link library sends all pulses and their end, which takes about three seconds. When that fails,
// it may be the end that wasn't confirmed.
bool PulseValve(uint8_t code) {
  const ValveCommand pulses{code, 0, 0};
  const int result = ecu.DLL_ECU_ActivateValve(&pulses);
  const bool isEnded = result == 0 || result == PulsesRefused;
  QMetaObject::invokeMethod(qApp, [=] {
    Commands::Forgive(EndOfPulses(code).name);
    if (!isEnded) Commands::PostOwed(EndOfPulses(code));
  });
  return result == 0;
}

// The control unit may refuse to switch off what isn't on. Of these outputs it reports only the lamp.
bool SwitchOutput(uint8_t code) {
  constexpr uint8_t AbsLampOff = 13;
  return SwitchComponent(code) || (code == AbsLampOff && EcuAnswers() && MaySend() && zorlStatus.WarningLampState == 0);
}

}  // namespace

frmValves::frmValves(QWidget* parent)
    : SequenceTest(parent, {.choices = OutputChoices(Valves, PulseValve, 0), .chosen = 1}) {}

frmMiscOutputs::frmMiscOutputs(QWidget* parent)
    : SequenceTest(parent, {.title = "Actuate Miscellaneous Output",
                            .frame = "Output Selection",
                            .choices = OutputChoices(Outputs, SwitchOutput, OutputMs),
                            .chosen = 2}) {}
