#include "apps/bus_suspension/main_window.h"
#include "testing/moved_cable.h"
#include "testing/output_rules.h"

namespace {

const ProgramAtVehicle Bus = {[] { return std::make_unique<frmSOVA>(); }, Vehicles::Bus, "bus-suspension"};

Output Lowering(const char* name, const char* entry, const char* stop) {
  return {.name = name,
          .vehicle = Bus,
          .entry = entry,
          .start = {"chkAxle0", "cmdLower"},
          .startBytes = "FE 96 21 10",
          .stop = stop,
          .stopBytes = "FE 96 21 00 90 0A",
          .refuseStop = "refuse 21",
          .warning = Commands::SuspensionMayMove,
          .atShortCut = Output::AtShortCut::Ends,
          .lateStartMs = 300,
          .keepsTicks = true};
}
const Output Movements[] = {
    Lowering("RaiseLower", "raise", "cmdStop"),
    Lowering("RaiseLowerClosed", "raise", "cmdClose"),
    Lowering("Calibration", "calibrate", "cmdStop"),
    Lowering("CalibrationClosed", "calibrate", "cmdClose"),
};
INSTANTIATE_TEST_SUITE_P(Wendal, WhatRepeats, ::testing::ValuesIn(Movements), ::testing::PrintToStringParamName());
INSTANTIATE_TEST_SUITE_P(Wendal, WhatIsStopped, ::testing::ValuesIn(Movements), ::testing::PrintToStringParamName());

const Saving Savings[] = {
    {"Dump", Bus, nullptr, "save eeprom"},
    {"FaultReport", Bus, nullptr, "fault", "cmdSave"},
};
INSTANTIATE_TEST_SUITE_P(Wendal, MovedCable, ::testing::ValuesIn(Savings), ::testing::PrintToStringParamName());

}  // namespace
