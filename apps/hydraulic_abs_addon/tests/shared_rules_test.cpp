#include "apps/hydraulic_abs_addon/add_on.h"
#include "apps/hydraulic_brake/shared/main_window.h"
#include "testing/moved_cable.h"
#include "testing/output_rules.h"
#include "testing/sound_work.h"

namespace {

const ProgramAtVehicle AddOn = {[] { return std::make_unique<frmJEXU>(AddOnVariant()); }, Vehicles::HydraulicBrakeAddOn,
                                "hydraulic-addon"};

const Output Bleeding = {.name = "Bleeding",
                         .vehicle = AddOn,
                         .entry = "bleed",
                         .start = {"cmdOK"},
                         .startBytes = "FE 88 22 00 08",
                         .stop = "cmdStop",
                         .stopBytes = "FE 88 22 00 00 00 00",
                         .refuseStop = "refuse 22",
                         .warning = "may still be active",
                         .unanswered = {"ignore 22"}};

// A valve's pulse is over before its stop has failed. What may still be active is the pump.
Output BleedingPump() {
  Output row = Bleeding;
  row.startBytes = "FE 88 22 04 00 49";
  return row;
}

const Output Repeated[] = {
    {"DataLink", AddOn, "dlink", {"cmdSend"}, "FE 88 21", "cmdStop"},
    {"Relay", AddOn, "relay", {"chkRelay"}, "FE 88 27 0A", "cmdCancel"},
    {"Lamps", AddOn, "lamp", {"chkABSLamp"}, "FE 88 27 11", "cmdCancel"},
    Bleeding,
};
INSTANTIATE_TEST_SUITE_P(ZorlE, WhatRepeats, ::testing::ValuesIn(Repeated), ::testing::PrintToStringParamName());
INSTANTIATE_TEST_SUITE_P(ZorlE, WhatIsStopped, ::testing::Values(BleedingPump()), ::testing::PrintToStringParamName());
INSTANTIATE_TEST_SUITE_P(ZorlE, WhatStopsAtOnce,
                         ::testing::Values(Bleeding, With(Bleeding, "BleedingClosed", "cmdClose")),
                         ::testing::PrintToStringParamName());

constexpr const char* OtherVehicle = "memory serial-number 0 11 11 11";
const Saving Savings[] = {
    {"Dump", AddOn, OtherVehicle, "save eeprom"},
    {"FaultReport", AddOn, OtherVehicle, "fault", "cmdSave"},
};
INSTANTIATE_TEST_SUITE_P(ZorlE, MovedCable, ::testing::ValuesIn(Savings), ::testing::PrintToStringParamName());

const Work Works = {"ZorlE",
                    AddOn,
                    {{"fault", {"cmdClearAll"}},
                     {"counters", {"cmdClearPMFront", "cmdClearPMFront"}},
                     {"valve", {"cmdSend"}, "Complete"},
                     {"relay", {"chkRelay", "3000", "chkRelay", "3000"}},
                     {"misc", {"cmdSend"}, "Complete"},
                     {"reset memorized", {}, "reset OK"},
                     {"edit parameters", {"txtParmData0=3", "cmdWrite"}, "", {"Download Complete"}},
                     {"system check", {"cmdSetStatusFlag"}, "\nSet"},
                     {"bleed", {"cmdOK"}, "Activating Pump...  Complete", {"ignition on", "Release brake"}},
                     {"bleed", {"cmdStop"}},
                     {"save eeprom", {}, "EEPROM Data saved in"}}};
INSTANTIATE_TEST_SUITE_P(ZorlE, SoundWork, ::testing::Values(Works), ::testing::PrintToStringParamName());

}  // namespace
