#include "apps/hydraulic_abs_addon/add_on.h"

#include "apps/framework/windows/modeless.h"
#include "apps/hydraulic_abs/bleeding/bleed_procedure.h"
#include "apps/hydraulic_abs_addon/add_on_faults.h"
#include "apps/hydraulic_abs_addon/set_number_editor.h"
#include "apps/hydraulic_brake/shared/fault_profile.h"
#include "apps/hydraulic_brake/shared/lamps_and_outputs.h"
#include "apps/hydraulic_brake/shared/main_window.h"

namespace {

// The power brake has other outputs behind the same codes.
constexpr OutputRow Outputs[] = {
    AbsLampOutput,
    {"ABS Off-Road Switch", "Select ABS Off-Road Switch", "ABS Off-Road Switch", 23},
    {"Pump Motor", "Select Pump Motor", "Pump Motor", 21},
    {"Retarder Relay", "Select Retarder Relay", "Retarder Relay", 10},
};

// It has one pump, and tells whole counts and the rest of its time in steps of 5 ms.
std::optional<QStringList> ReadPumpHours() {
  constexpr double HoursPerStep = 5.0 / 3600000;
  const auto times = ReadPumpTimes();
  if (!times) return std::nullopt;
  const double steps = times->second == NotMeasured ? 0 : times->second;
  return QStringList{QString::number(times->first * HoursPerPumpCount + steps * HoursPerStep, 'f', 2)};
}

std::vector<CounterGroup> Counters() {
  return {{.title = "Pump Motor",
           .readings = {{{{"txtPMHours", "Pump Motor Hours"}}, ReadPumpHours}},
           .clears = {{"cmdClearPMFront", "Clear &Pump Hours", 50, {"txtPMHours"}}}},
          BrakeEventCounters(),
          {.title = "Miscellaneous Counters",
           .readings = {AbsEvents(), IgnitionCycles()},
           .clears = {ClearAbsEvents, ClearIgnitionCycles}}};
}

// The page goes in through the first output, which each try clears. The byte comes in the second.
std::optional<int> ReadEepromByte(int address) {
  return Retried([address]() -> std::optional<int> {
    uint8_t page = uint8_t(address >> 8), byte = 0;
    if (ecu.ReadEEPROMData(uint16_t(address), &page, &byte) != 0) return std::nullopt;
    return byte;
  });
}

Variant::Menus Menus(frmJEXU& window) {
  const auto edit = [&] { ShowModeless<frmReadParameterSet>(&window, window.Options()); };
  return {.componentTests = {window.Entry("misc")},
          .parameters = {{"edit parameters", "&Edit Parameters", edit, NeedsLink, 115}},
          .endOfLine = {{"bleed", "&Bleed Procedure", [&] { frmZORLBleed(&window).exec(); }, NeedsLink, 117}},
          .utility = {window.Entry("system check")}};
}

}  // namespace

Variant AddOnVariant() {
  return {.file = "ZORL_E.exe",
          .title = "Halvane DURNO ZORL-E AddOn",
          .componentIdTitle = "ZORL-E Component Id",
          .keeps = {BrakeEcu::AddOn, BrakeEcu::PowerBrake},
          .frames = {{.title = "Control Status",
                      .boxes = {{"txtABSBrake", "ABS Brake"}, {"txtABSRetarder", "ABS Retarder"}},
                      .startsColumn = true},
                     {"Lamp", {{"txtABSLamp", "ABS"}}}},
          .menus = Menus,
          .faults = HydraulicFaults(AddOnFaultTable(), AddOnRepairText),
          .lamps = {AbsLampSwitch()},
          .outputs = Outputs,
          .counters = Counters(),
          .dump = {.count = 512,
                   .heading = "ZORL-E EEPROM data for vehicle ",
                   .read = ReadEepromByte,
                   .addressDigits = 1,
                   .perLine = 16,
                   .itemDigits = 2,
                   .unread = "??    "},
          .accessEnd = AccessEnd::Sent};
}
