#include "testing/sound_work.h"

#include "apps/trailer_ebs/main_window.h"

namespace {

ProgramAtVehicle Trailer(const QStringList& prepare = {}) {
  return {.program = [] { return std::make_unique<frmKORVMain>(); },
          .device = Vehicles::Trailer,
          .unit = "trailer-ebs",
          .prepare = prepare};
}

constexpr const char *Secure = "Secure the vehicle", *Complete = "All tests passed", *Saved = "File saved successfully",
                     *Print = "Do you want to print", *Printed = "\\.pdf$";

// Several twice, for what one leaves behind may stand in the next one's way.
const Work Works[] = {
    {.name = "FourSensorsTwoModulators",
     .vehicle = Trailer(),
     .jobs = {{"faults", {"cmdClearAll"}},
              {"faults", {"cmdClearAll"}},  // there are none any more
              {"vxl overview", {}, "9ZZTR532X7S001842"},
              {"vxl export", {}, "VXL Data saved in"},
              {"save memory", {}, "EEPROM Data saved in"},
              {"sensor test", {}, "", {Secure, "Sensor Test Passed"}},
              {"redundancy test", {}, "", {"Redundancy Test Passed"}},
              {"redundancy test", {}, "", {"Redundancy Test Passed"}},
              {"pressure test", {}, "", {"Pressure Test Passed"}},
              {"pressure test", {}, "", {"Pressure Test Passed"}},
              {"valve", {"cmdYes"}},
              {"valve", {"cmdYes"}},
              {"stop lights", {"cmdTrl1On", "cmdTrl1Off", "Command1"}},
              {"disable broadcast"},
              {"disable broadcast"},
              {"enable broadcast"},
              {"sign-off", {"cmdYes"}, "", {Secure, Complete, Saved, Print, Printed}},
              {"parameters from ecu",
               {"chkModularMounting", "cmdNext", "cmdNext", "cmdNext", "cmdSaveToECU"},
               "",
               {"has been saved"}},
              {"eol bit", {"cmdClearStatusFlag", "cmdClose"}}},
     .harmless = "Checking for Parameter Errors"},
    {"OneModulatorAndAHeightSensor",
     Trailer({"memory blocks 3 30 0 5 DC 23 28 10 0 5 DC 23 28 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 5 2D 0 0 0 A 3C "
              "41 46 8 37 3C 41 14 0 0 0 0 0 0 0 0 80 80 0 64 64 0 0 0 0 3 E8 0 0 1 40"}),
     {{"calibration", {"cmdCalHgtSensor0"}, "", {"Calibration Successful"}},
      {"sign-off",
       {"cmdYes", "cmdCalHgtSensor0"},
       "",
       {Secure, "Calibration Successful", Complete, Saved, Print, Printed}}}},
    {"TrailerThatHasNeverDriven",
     Trailer({"value distance 0"}),
     {{"enable broadcast"}, {"disable broadcast"}, {"enable broadcast"}, {"enable broadcast"}}},
};
INSTANTIATE_TEST_SUITE_P(KORV, SoundWork, ::testing::ValuesIn(Works), ::testing::PrintToStringParamName());

}  // namespace
