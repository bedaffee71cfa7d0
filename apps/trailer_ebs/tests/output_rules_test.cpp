#include "testing/output_rules.h"

#include "apps/trailer_ebs/main_window.h"

namespace {

const ProgramAtVehicle Trailer = {.program = [] { return std::make_unique<frmKORVMain>(); },
                                  .device = Vehicles::Trailer,
                                  .unit = "trailer-ebs",
                                  .shortCutMs = 3000,
                                  .prepare = {"value mechanic 0"}};

const Output Stopped[] = {
    {.name = "StopLights",
     .vehicle = Trailer,
     .entry = "stop lights",
     .start = {"cmdTrl1On"},
     .startBytes = "CC 0C 49 01",
     .stop = "Command1",
     .stopBytes = "CC 0C 49 00",
     .warning = "The stop lights may still be on."},
    {.name = "SensorTest",
     .vehicle = Trailer,
     .entry = "sensor test",
     .start = {},
     .startBytes = "31 06 01",
     .stop = "CloseButton",
     .stopBytes = "31 41 06",
     .refuseStop = "refuse 31",
     .warning = "The wheels may still be braked."},
};
INSTANTIATE_TEST_SUITE_P(KORV, WhatIsStopped, ::testing::ValuesIn(Stopped), ::testing::PrintToStringParamName());

// The wheels are released before anything else.
Output Releasing(const char* name, const char* stop) {
  Output row = With(Stopped[1], name, stop);
  row.startBytes = "31 06 00";
  row.stopBytes = "31 06 01 00";
  row.unanswered = {"ignore 31"};
  return row;
}
INSTANTIATE_TEST_SUITE_P(KORV, WhatStopsAtOnce,
                         ::testing::Values(Releasing("SensorTest", "StopButton"),
                                           Releasing("SensorTestClosed", "CloseButton")),
                         ::testing::PrintToStringParamName());

}  // namespace
