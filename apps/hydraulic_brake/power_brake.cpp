#include "apps/hydraulic_brake/power_brake.h"

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/framework/main_window/ecu_commands.h"
#include "apps/framework/windows/modeless.h"
#include "apps/hydraulic_brake/accumulators.h"
#include "apps/hydraulic_brake/installation_data.h"
#include "apps/hydraulic_brake/live_values.h"
#include "apps/hydraulic_brake/parameter_download.h"
#include "apps/hydraulic_brake/parameter_editor.h"
#include "apps/hydraulic_brake/parameter_view.h"
#include "apps/hydraulic_brake/park_brake.h"
#include "apps/hydraulic_brake/retarder_disable_relay.h"
#include "apps/hydraulic_brake/shared/fault_profile.h"
#include "apps/hydraulic_brake/shared/fault_table.h"
#include "apps/hydraulic_brake/shared/lamps_and_outputs.h"
#include "apps/hydraulic_brake/shared/main_window.h"

namespace {

constexpr uint8_t AtcLamp = 18, BrakeLamp = 19;

constexpr OutputRow Outputs[] = {
    AbsLampOutput,
    {"ATC Lamp", "Select Traction Control Lamp", "Traction Control Lamp", AtcLamp},
    {"Brake Warning Lamp", "Select Brake Warning Lamp", "Brake Warning Lamp", BrakeLamp},
    {"Pump Front", "Select Pump Front", "Pump Front", 21},
    {"Pump Rear", "Select Pump Rear", "Pump Rear", 22},
    {"Buzzer", "Select Buzzer", "Buzzer", 23},
    {"Supply Valve", "Select Supply Valve", "Supply Valve", 12},
    {"Cut-Off Valve", "Select Cut-Off Valve", "Cut-Off Valve", 13},
    {"Parking Brake Failure Lamp", "Select Parking Brake Failure Lamp", "Parking Brake Failure Lamp", 10},
    {"Brake Light Relay", "Select Brake Light Relay", "Brake Light Relay", 11},
};

std::vector<Switch> Lamps() {
  return {AbsLampSwitch(),
          {.name = "ATCLamp",
           .label = "ATC",
           .turnOn = "Test ATC Lamp",
           .turnOff = "Turn ATC Lamp Off",
           .tip = "Turn ATC lamp on/off",
           .indicatorTip = "ATC lamp on/off indicator",
           .code = AtcLamp,
           .state = [] { return brakeStatus.AtcLampState; }},
          {.name = "BWLamp",
           .label = "Brake",
           .turnOn = "Test Brake Lamp",
           .turnOff = "Turn Brake Lamp Off",
           .tip = "Turn Brake lamp on/off",
           .indicatorTip = "Brake lamp on/off indicator",
           .code = BrakeLamp,
           .state = [] { return brakeStatus.BrakeLampState; }}};
}

std::optional<QStringList> ReadPumpHours() {
  const auto times = ReadPumpTimes();
  if (!times) return std::nullopt;
  const auto hours = [](double count) {
    return count == NotMeasured ? "??" : QString::number(count * HoursPerPumpCount, 'f', 2);
  };
  return QStringList{hours(times->first), hours(times->second)};
}

std::optional<QStringList> ReadParkBrakeEvents() {
  const auto count = ReadValue<double>(ecu.JEXU_ReadParkBrakeCounter);
  return count ? std::optional(QStringList{QString::number(*count, 'f', 0)}) : std::nullopt;
}

std::vector<CounterGroup> Counters() {
  const auto lampCounter = [](CounterReading::Row row, uint8_t command) { return Counter(row, command, true); };
  return {
      {.title = "Pump Motor Hours",
       .readings = {{{{"txtPMHoursFA", "Front Axle"}, {"txtPMHoursRA", "Rear Axle"}}, ReadPumpHours}},
       .clears = {{"cmdClearPMFront", "Clear Hours (&Front)", 50, {"txtPMHoursFA"}},
                  {"cmdClearPMRear", "Clear Hours (&Rear)", 51, {"txtPMHoursRA"}}}},
      BrakeEventCounters(),
      {.title = "Miscellaneous Counters",
       .readings = {{{{"txtParkBrake", "Parking Brake Events"}}, ReadParkBrakeEvents},
                    AbsEvents(),
                    Counter({"txtATCEvents", "ATC Events"}, 60),
                    IgnitionCycles()},
       .clears = {{"cmdClearParkBrake", "Clear &Parking Brake Events", 57, {"txtParkBrake"}},
                  ClearAbsEvents,
                  {"cmdClearATCEvents", "Clear A&TC Events", 61, {"txtATCEvents"}},
                  ClearIgnitionCycles}},
      {.title = "ABS Warning Lamp Related Counters",
       .readings = {lampCounter({"txtLowVoltage", "Low Voltage"}, 74),
                    lampCounter({"txtOverVoltage", "Over Voltage"}, 75),
                    lampCounter({"txtLowPressure", "Low Pressure"}, 76),
                    lampCounter({"txtLowFluid", "Low Brake Fluid"}, 73)},
       .clears = {{"cmdClearWLCounters",
                   "Clear &Warning Lamp Related Counters",
                   79,
                   {"txtLowVoltage", "txtOverVoltage", "txtLowPressure", "txtLowFluid"}}},
       .note = "Note: Clearing fault codes will clear these counters."},
  };
}

FaultProfile PowerBrakeFaults() {
  auto profile = HydraulicFaults(PowerBrakeFaultTable(), PowerBrakeRepairText);
  profile.opened = [](QWidget* window) {
    constexpr int StateWord = 104, AbsDisabled = 0x04;
    if (InBackground([] { return ReadEeprom(StateWord); }).value_or(0) & AbsDisabled)
      Dialogs::Say(window, "ABS has been disabled.  Please download the parameters to enable ABS.", "ABS Disabled!!");
  };
  return profile;
}

Variant::Menus Menus(frmJEXU& window) {
  const auto systemCheck = window.Entry("system check");
  const auto readParameters = [&] {
    if (auto* open = FindOpen<frmReadParameterSet>(&window)) open->close();  // the set may have been written since
    ShowModeless<frmReadParameterSet>(&window);
  };
  return {
      .display = {{"pre-charge", "&Pre-Charge Pressure", [&] { frmPreChargePressure(&window).exec(); }, NeedsLink,
                   103}},
      .componentTests = {{"ATC_off", "&Disable ATC", [&] { SwitchAtc(window, false, &brakeStatus.AtcLampState); },
                          NeedsLink, 20},
                         {"ATC_on", "Enable &ATC", [&] { SwitchAtc(window, true, &brakeStatus.AtcLampState); },
                          NeedsLink, 21},
                         window.Entry("misc"),
                         {"park brake", "&Actuate Parking Brake", [&] { ActuateParkBrake(&window); }, NeedsLink, 107}},
      .parameters = {{"read parameters", "&Read Parameters", readParameters, NeedsLink, 108},
                     {"download", "&Write Parameters", [&] { frmDownloadParmSet(&window, window.Options()).exec(); },
                      NeedsLink, 109},
                     {"refresh", "Refresh &Parameters", [&] { RefreshParameters(&window, window.Options()); },
                      NeedsLink, 110},
                     {"configure", "&Configurable Parameters",
                      [&] { frmConfigParms(&window, window.Options()).exec(); }, NeedsLink, 111}},
      .endOfLine = {{"drain", "&Drain Reservoir", [&] { DrainReservoir(&window); }, NeedsLink, 112},
                    {"deplete", "Deplete &Accumulators", [&] { frmDrainAccumulators(&window).exec(); }, NeedsLink, 113},
                    {"replacement", "Clear EOL Bit On Replacement ECU", systemCheck.run, NeedsLink, 114}},
      .utility = {{"hardware", "&Hardware Settings", [&] { frmHardwareSettings(&window).exec(); }, NeedsLink, 121},
                  systemCheck,
                  {"retarder relay", "Enable Retarder Disable Rela&y", [&] { EnableRetarderDisableRelay(&window); },
                   NeedsLink, 122}},
  };
}

// Software before KOPB0004 has no parameter set.
void ReadOptions(frmJEXU& window) {
  const bool isLong = CompareRevision("KOPC0001") >= 0;
  window.Allow("refresh", isLong);
  window.Allow("configure", isLong);
  window.Options() = {};
  if (HasToldRevision() && !isLong) window.Options().hasEnhancedParkBrakeSwitch = false;
  if (CompareRevision("KOPB0004") < 0) return;
  const auto length = isLong ? HydraulicParameterSet::Long : HydraulicParameterSet::Short;
  if (const auto set = InBackground([=] { return HydraulicParameterSet::ReadAsTold(length); }))
    set->UpdateOptions(window.Options());
}

}  // namespace

Variant PowerBrakeVariant() {
  return {.file = "JEXU.exe",
          .title = "Halvane DURNO JEXU",
          .componentIdTitle = "JEXU Component Id",
          .keeps = {BrakeEcu::PowerBrake},
          .frames = PowerBrakeFrames(),
          .identified = ReadOptions,
          .showOwnValues = ShowPowerBrakeValues,
          .menus = Menus,
          .ownButtons = {{"ATC_on", "Enable ATC"}, {"ATC_off", "Disable ATC"}},
          .faults = PowerBrakeFaults(),
          .lamps = Lamps(),
          .outputs = Outputs,
          .counters = Counters(),
          .dump = {.count = 256, .heading = "EEPROM data for vehicle ", .read = ReadEeprom},
          .accessEnd = AccessEnd::Left};
}
