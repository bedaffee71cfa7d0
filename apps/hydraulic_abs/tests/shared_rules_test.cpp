#include "apps/hydraulic_abs/main_window.h"
#include "testing/moved_cable.h"
#include "testing/output_rules.h"
#include "testing/sound_work.h"

namespace {

const ProgramAtVehicle Bus = {[] { return std::make_unique<frmZORL>(); }, Vehicles::Bus, "hydraulic-abs"};

const Output Outputs[] = {
    {.name = "Bleeding",
     .vehicle = Bus,
     .entry = "bleed",
     .start = {"cmdOK"},
     .startBytes = "FE 88 22 00 08",
     .stop = "cmdStop",
     .stopBytes = "FE 88 22 00 00 00 00",
     .refuseStop = "refuse 22",
     .warning = "may still be active",
     .unanswered = {"ignore 22"}},
    {.name = "PumpPulses",
     .vehicle = Bus,
     .entry = "valve",
     .start = {"optValve4", "cmdSend"},
     .startBytes = "FE 88 22 14 00 C0",
     .stop = "cmdCancel",
     .stopBytes = "FE 88 22 14 00 44 B0 00 00 00 00 00 00 00 00",
     .refuseStop = "refuse 22",
     .warning = "may still be active",
     .atShortCut = Output::AtShortCut::IsNotRepeated,
     .lateStartMs = 4000},
};

// A valve's pulse is over before its stop has failed. What may still be active is the pump.
Output BleedingPump() {
  Output row = Outputs[0];
  row.startBytes = "FE 88 22 04 00 49";
  return row;
}

INSTANTIATE_TEST_SUITE_P(Zorl, WhatRepeats, ::testing::ValuesIn(Outputs), ::testing::PrintToStringParamName());
INSTANTIATE_TEST_SUITE_P(Zorl, WhatIsStopped, ::testing::Values(BleedingPump(), Outputs[1]),
                         ::testing::PrintToStringParamName());
INSTANTIATE_TEST_SUITE_P(Zorl, WhatStopsAtOnce,
                         ::testing::Values(Outputs[0], With(Outputs[0], "BleedingClosed", "cmdClose")),
                         ::testing::PrintToStringParamName());

constexpr const char* OtherVehicle = "memory EEPROM 5 11 11";
const Saving Savings[] = {
    {"Dump", Bus, OtherVehicle, "save eeprom"},
    {"FaultReport", Bus, OtherVehicle, "fault", "cmdSave"},
};
INSTANTIATE_TEST_SUITE_P(Zorl, MovedCable, ::testing::ValuesIn(Savings), ::testing::PrintToStringParamName());

const Work Works = {"Zorl",
                    Bus,
                    {{"fault", {"cmdClearAll"}},
                     {"valve", {"cmdSend"}, "Complete"},
                     {"misc", {"optValve11", "cmdSend"}, "Complete"},
                     {"reset memorized", {}, "reset OK"},
                     {"bleed", {"cmdOK"}, "Activating Pump...  Complete", {"ignition on", "Release brake"}},
                     {"bleed", {"cmdStop"}},
                     {"save eeprom", {}, "EEPROM Data saved in"}}};
INSTANTIATE_TEST_SUITE_P(Zorl, SoundWork, ::testing::Values(Works), ::testing::PrintToStringParamName());

}  // namespace
