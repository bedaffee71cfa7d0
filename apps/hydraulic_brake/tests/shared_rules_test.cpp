#include "apps/hydraulic_brake/power_brake.h"
#include "apps/hydraulic_brake/shared/main_window.h"
#include "testing/moved_cable.h"
#include "testing/output_rules.h"
#include "testing/sound_work.h"

namespace {

const ProgramAtVehicle Brake = {[] { return std::make_unique<frmJEXU>(PowerBrakeVariant()); }, Vehicles::HydraulicBrake,
                                "hydraulic-brake"};

const Output Repeated[] = {
    {"DataLink", Brake, "dlink", {"cmdSend"}, "FE 88 21", "cmdStop"},
    {"Relay", Brake, "relay", {"chkRelay"}, "FE 88 27 0A", "cmdCancel"},
    {"Lamps", Brake, "lamp", {"chkABSLamp"}, "FE 88 27 11", "cmdCancel"},
    {.name = "Depletion",
     .vehicle = Brake,
     .entry = "deplete",
     .start = {"cmdStart"},
     .startBytes = "FE 88 22 04",
     .stop = "cmdClose",
     .atShortCut = Output::AtShortCut::IsNotRepeated,
     .lateStartMs = 7000},  // the front accumulator is due after 10 s
};
INSTANTIATE_TEST_SUITE_P(Jexu, WhatRepeats, ::testing::ValuesIn(Repeated), ::testing::PrintToStringParamName());

constexpr const char* OtherVehicle = "memory EEPROM 5 11 11";
const Saving Savings[] = {
    {"Dump", Brake, OtherVehicle, "save eeprom"},
    {"FaultReport", Brake, OtherVehicle, "fault", "cmdSave"},
};
INSTANTIATE_TEST_SUITE_P(Jexu, MovedCable, ::testing::ValuesIn(Savings), ::testing::PrintToStringParamName());

// What is done twice is so already the second time.
const Work Works[] = {
    {"Outputs",
     Brake,
     {{"valve", {"cmdSend"}, "Complete"},
      {"lamp", {"chkABSLamp", "3000"}},
      {"relay", {"chkRelay", "3000", "chkRelay", "3000"}},
      {"dlink", {"cmdSend", "3000", "cmdStop"}},
      {"misc", {"cmdSend"}, "Complete"},
      {"ATC_off"},
      {"ATC_off"},
      {"ATC_on"},
      {"park brake", {"cmdSend"}, "", {"Block the wheels"}},
      {"park brake", {"optParkBrake1", "cmdSend"}, "", {"Block the wheels"}},
      {"deplete", {"cmdStart"}, "Complete"},
      {"drain", {}, "", {"Drain Reservoir Command Sent.$"}}}},
    {"Memory",
     Brake,
     {{"fault", {"cmdClearAll"}},
      {"fault", {"cmdClearAll"}},
      {"counters", {"cmdClearABSEvents", "cmdClearPMFront", "cmdClearABSEvents"}},
      {"reset memorized", {}, "reset OK"},
      {"refresh", {}, "", {"Refreshed Successfully"}},
      {"configure", {"optPBSourceAddr0", "txtPBSourceAddr=12", "cmdWrite"}, "", {"Configuration Complete"}},
      {"system check", {"cmdSetStatusFlag"}, "\nSet"},
      {"system check", {"cmdSetStatusFlag"}, "\nSet"},
      {"retarder relay", {}, "", {"has been enabled"}},
      {"broadcast off"},
      {"broadcast off"},
      {"broadcast on"},
      {"broadcast on"},
      {"save eeprom", {}, "EEPROM Data saved in"},
      {"ram", {}, "10     0"}}},
};
INSTANTIATE_TEST_SUITE_P(Jexu, SoundWork, ::testing::ValuesIn(Works), ::testing::PrintToStringParamName());

}  // namespace
