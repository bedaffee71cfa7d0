#include "apps/tractor_abs/main_window.h"
#include "testing/moved_cable.h"
#include "testing/output_rules.h"

namespace {

const ProgramAtVehicle Truck = {[] { return std::make_unique<frmABSD>(); }, Vehicles::Truck, "tractor"};

const Output Repeated[] = {
    {"TrailerValve", Truck, "trailer valve", {"cmdStart"}, "FE 88 22 08", "cmdStop"},
    {"DataLink", Truck, "dlink", {"cmdSend"}, "FE 88 21", "cmdStop"},
    {"Relay", Truck, "relay", {"chkRelay"}, "FE 88 27 01", "cmdCancel"},
    {"Lamps", Truck, "lamp", {"chkTWLamp"}, "FE 88 27", "cmdCancel"},
    {"AuxOutputs", Truck, "aux", {"chkAux2"}, "FE 88 25 02", "cmdCancel"},
    {"HillStartLamp", Truck, "hill start", {"chkHSALamp"}, "FE 88 25", "cmdCancel"},
};
INSTANTIATE_TEST_SUITE_P(Abs, WhatRepeats, ::testing::ValuesIn(Repeated), ::testing::PrintToStringParamName());

const Output Stopped[] = {
    {.name = "TrailerValveWithAbsValve",
     .vehicle = Truck,
     .entry = "trailer valve ABS",
     .start = {"cmdStart"},
     .startBytes = "FE 88 22 08 11 00",
     .stop = "cmdStop",
     .stopBytes = "FE 88 22 08 00 00",
     .refuseStop = "refuse 22",
     .warning = "The trailer brake valve may still be active.",
     .holdsPressure = true},
};
INSTANTIATE_TEST_SUITE_P(Abs, WhatIsStopped, ::testing::ValuesIn(Stopped), ::testing::PrintToStringParamName());

constexpr const char* OtherTruck = "memory EEPROM 125 11 11";
const Saving Savings[] = {
    {"Dump", Truck, OtherTruck, "save eeprom"},
    {"FaultReport", Truck, OtherTruck, "fault", "cmdSave"},
    {"EscData", Truck, OtherTruck, "esc data", "cmdSave"},
};
INSTANTIATE_TEST_SUITE_P(Abs, MovedCable, ::testing::ValuesIn(Savings), ::testing::PrintToStringParamName());

}  // namespace
