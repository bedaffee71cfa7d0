#include "apps/hydraulic_brake/power_brake.h"
#include "apps/hydraulic_brake/shared/main_window.h"
#include "testing/moved_cable.h"
#include "testing/output_rules.h"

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

}  // namespace
