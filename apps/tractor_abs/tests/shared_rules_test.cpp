#include "apps/tractor_abs/main_window.h"
#include "testing/moved_cable.h"
#include "testing/output_rules.h"
#include "testing/sound_work.h"

namespace {

ProgramAtVehicle TruckThat(const QStringList& prepare) {
  return {
      .program = [] { return std::make_unique<frmABSD>(); },
      .device = Vehicles::Truck,
      .unit = "tractor",
      .prepare = prepare,
  };
}
const ProgramAtVehicle Truck = TruckThat({});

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
     .startBytes = "FE 88 22 08 00 FF",
     .stop = "cmdStop",
     .stopBytes = "FE 88 22 08 00 00",
     .refuseStop = "refuse 22",
     .warning = "The trailer brake valve may still be active.",
     .holdsPressure = true},
};
INSTANTIATE_TEST_SUITE_P(Abs, WhatIsStopped, ::testing::ValuesIn(Stopped), ::testing::PrintToStringParamName());

Output FromItsFirstCommand(Output row) {
  row.startBytes = "FE 88 22 08 A7 00";
  row.unanswered = {"ignore 22"};
  return row;
}
INSTANTIATE_TEST_SUITE_P(Abs, WhatStopsAtOnce, ::testing::Values(FromItsFirstCommand(Stopped[0])),
                         ::testing::PrintToStringParamName());

const Work Works[] = {
    {"Valves",
     Truck,
     {{"valve", {"cmdSend"}, "Complete"},
      {"valve", {"optValve6", "cmdSend"}, "Complete"},
      {"valve", {"optValve7", "cmdSend"}, "Complete"},
      {"trailer valve ABS", {"cmdStart"}, "Complete"},
      {"trailer valve", {"cmdStart", "9000", "cmdStop"}},
      {"trailer valve N61", {"cmdStart", "9000", "cmdStop"}}}},
    {"Outputs",
     Truck,
     {{"lamp", {"chkTWLamp", "3000", "chkTWLamp", "3000"}},
      {"relay", {"chkRelay", "3000", "chkRelay", "3000"}},
      {"aux", {"chkAux1", "3000", "chkAux1", "3000"}},
      {"hill start", {"3000", "chkHSALamp", "3000", "chkHSALamp", "3000"}},
      {"dlink", {"cmdSend", "5000", "cmdStop"}},
      {"ATC_off"},
      {"ATC_off"},
      {"ATC_on"},
      {"ATC_on"}}},
    {"ValvesWithBroadcastsRefused", TruckThat({"refuse 09"}), {{"valve", {"optValve6", "cmdSend"}, "Complete"}}},
    {"ValvesWithBroadcastsIgnored", TruckThat({"ignore 09"}), {{"valve", {"optValve6", "cmdSend"}, "Complete"}}},
    {"Faults", Truck, {{"fault", {"cmdClearAll", "cmdClearAll"}}}},
    {"Parameters",
     Truck,
     {{"rsc frame", {}, "", {"has been updated"}},
      {"plc on", {}, "", {"will be enabled"}},
      {"rsa parms", {"cmdDefault", "cmdSave"}},
      {"reset memorized", {}, "Learned components reset OK"},
      {"reset memorized", {}, "Learned components reset OK"}}},
    {"ParametersThroughASlowAdapter", TruckThat({"late 600"}), {{"rsc frame", {}, "", {"has been updated"}}}},
    {"StabilityControl",
     Truck,
     {{"end of line", {"cmdSAS", "cmdContinue"}, "Sensor is calibrated", {"already been calibrated"}},
      {"end of line", {"cmdESCInit", "cmdContinue"}, "Straight Driving Adjustment"}}},
    {"Memory",
     Truck,
     {{"component id", {}, "", {"N/A"}}, {"save eeprom", {}, "EEPROM Data saved in"}, {"esc data", {"cmdSave"}}}},
};
INSTANTIATE_TEST_SUITE_P(Abs, SoundWork, ::testing::ValuesIn(Works), ::testing::PrintToStringParamName());

constexpr const char* OtherTruck = "memory EEPROM 125 11 11";
const Saving Savings[] = {
    {"Dump", Truck, OtherTruck, "save eeprom"},
    {"FaultReport", Truck, OtherTruck, "fault", "cmdSave"},
    {"EscData", Truck, OtherTruck, "esc data", "cmdSave"},
};
INSTANTIATE_TEST_SUITE_P(Abs, MovedCable, ::testing::ValuesIn(Savings), ::testing::PrintToStringParamName());

}  // namespace
