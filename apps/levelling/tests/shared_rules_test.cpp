#include "apps/levelling/main_window.h"
#include "testing/moved_cable.h"
#include "testing/output_rules.h"
#include "testing/sound_work.h"

namespace {

const ProgramAtVehicle Truck = {[] { return std::make_unique<frmKIV>(TractorLevelling); }, Vehicles::Truck,
                                "tractor-levelling"};
const ProgramAtVehicle Trailer = {[] { return std::make_unique<frmKIV>(TrailerLevelling); }, Vehicles::Trailer,
                                  "trailer-levelling", 3000};

Output Lowering(const char* name, const ProgramAtVehicle& vehicle, const char* entry) {
  return {.name = name,
          .vehicle = vehicle,
          .entry = entry,
          .start = {"cmdLower"},
          .startBytes = "31 02 1E",
          .stop = "cmdStop",
          .stopBytes = "32 02",
          .refuseStop = "refuse 32",
          .warning = Commands::SuspensionMayMove,
          .atShortCut = Output::AtShortCut::IsNotRepeated};
}

Output Raising(const char* name, const ProgramAtVehicle& vehicle, const char* entry) {
  Output row = Lowering(name, vehicle, entry);
  row.start = {"cmdRaise"};
  row.startBytes = "31 01 1E";
  row.stopBytes = "32 01";
  return row;
}

const Output Movements[] = {
    Lowering("FentorRaiseLower", Truck, "RaiseLower"),
    Raising("FentorHeightCalibration", Truck, "height"),
    Lowering("FentorPressureCalibration", Truck, "pressure"),
    Raising("GarvikRaiseLower", Trailer, "RaiseLower"),
    Lowering("GarvikHeightCalibration", Trailer, "Calibrate"),
    Lowering("GarvikPressureCalibration", Trailer, "pressure"),
};
INSTANTIATE_TEST_SUITE_P(Levelling, WhatRepeats, ::testing::ValuesIn(Movements), ::testing::PrintToStringParamName());
INSTANTIATE_TEST_SUITE_P(Levelling, WhatIsStopped, ::testing::ValuesIn(Movements), ::testing::PrintToStringParamName());

// Its start, or polls.
Output AtStrictUnit(Output row) {
  row.vehicle.prepare = {"strict"};
  row.unanswered = {"ignore 31", "ignore 30"};
  return row;
}
INSTANTIATE_TEST_SUITE_P(Levelling, WhatStopsAtOnce,
                         ::testing::Values(AtStrictUnit(Raising("Fentor", Truck, "RaiseLower")),
                                           AtStrictUnit(Raising("Garvik", Trailer, "RaiseLower"))),
                         ::testing::PrintToStringParamName());

// Movements last until the end of their way, which the second height calibration needs for its low level.
Work SoundWorkOf(const char* name, const ProgramAtVehicle& vehicle, const char* curve) {
  return {name,
          vehicle,
          {{"RaiseLower", {"cmdRaise", "10000", "cmdLower", "5000", "cmdStop", "cmdStop", "1000"}},
           {"height"},  // left before its first level
           {"height",
            {"cmdCalibrate", "cmdRaise", "3000", "cmdStop", "cmdCalibrate", "cmdLower", "20000", "cmdCalibrate"},
            "Calibration Successful"},
           {"pressure", {"cmdLower", "10000", "cmdStop", "cmdCalibrate"}, "Calibration complete"},
           {"parameters", {"cmdDefault", "cmdSave"}},
           {curve, {"cmdDefault", "cmdSave"}},
           {"fault", {"cmdClearAll"}},
           {"fault", {"cmdClearAll"}},
           {"fault", {"cmdClearAll"}},
           {"save eeprom", {}, "EEPROM Data saved in"}}};
}
const Work Works[] = {SoundWorkOf("Fentor", Truck, "traction curve"), SoundWorkOf("Garvik", Trailer, "axle load")};
INSTANTIATE_TEST_SUITE_P(Levelling, SoundWork, ::testing::ValuesIn(Works), ::testing::PrintToStringParamName());

constexpr const char* OtherVehicle = "memory answers 0x1AF0 00 00 00 91 04 42 10 80 00 00 00 12 34 56";
const Saving Savings[] = {
    {"FentorDump", Truck, OtherVehicle, "save eeprom"},
    {"FentorFaultReport", Truck, OtherVehicle, "fault", "cmdSave"},
    {"GarvikDump", Trailer, OtherVehicle, "save eeprom"},
    {"GarvikFaultReport", Trailer, OtherVehicle, "fault", "cmdSave"},
};
INSTANTIATE_TEST_SUITE_P(Levelling, MovedCable, ::testing::ValuesIn(Savings), ::testing::PrintToStringParamName());

}  // namespace
