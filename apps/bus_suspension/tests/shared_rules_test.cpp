#include "apps/bus_suspension/main_window.h"
#include "testing/moved_cable.h"
#include "testing/output_rules.h"
#include "testing/sound_work.h"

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
          .keepsTicks = true,
          .unanswered = {"ignore 21", "refuse 21", "late 400", "late 1000"}};
}
const Output Movements[] = {
    Lowering("RaiseLower", "raise", "cmdStop"),
    Lowering("RaiseLowerClosed", "raise", "cmdClose"),
    Lowering("Calibration", "calibrate", "cmdStop"),
    Lowering("CalibrationClosed", "calibrate", "cmdClose"),
};
INSTANTIATE_TEST_SUITE_P(Wendal, WhatRepeats, ::testing::ValuesIn(Movements), ::testing::PrintToStringParamName());
INSTANTIATE_TEST_SUITE_P(Wendal, WhatIsStopped, ::testing::ValuesIn(Movements), ::testing::PrintToStringParamName());
INSTANTIATE_TEST_SUITE_P(Wendal, WhatStopsAtOnce, ::testing::Values(Movements[0]), ::testing::PrintToStringParamName());

const Saving Savings[] = {
    {"Dump", Bus, nullptr, "save eeprom"},
    {"FaultReport", Bus, nullptr, "fault", "cmdSave"},
};
INSTANTIATE_TEST_SUITE_P(Wendal, MovedCable, ::testing::ValuesIn(Savings), ::testing::PrintToStringParamName());

// Of one level, and with a file to download.
std::unique_ptr<MainForm> WithParameterFile() {
  QFile file(SuiteRoot::ProgramFolder() + "/parm.fil");
  EXPECT_TRUE(file.open(QFile::WriteOnly));
  file.write(QByteArray::fromHex("42 40" + QByteArray("00").repeated(28) + "01 00"));
  return std::make_unique<frmSOVA>();
}
const Work Works[] = {
    {"Wendal",
     {WithParameterFile, Vehicles::Bus, "bus-suspension"},
     {{"fault", {"cmdClearAll"}},
      {"fault", {"cmdClearAll"}},
      {"outputs", {"cmdSend"}, "Complete"},
      {"outputs", {"optValve5", "cmdSend"}, "Complete"},
      {"lamp", {"optValve7", "cmdSend"}, "Fault Lamp Off  Complete"},
      {"lamp", {"optValve4", "cmdSend"}, "High Ride Lamp Off  Complete"},
      {"raise", {"chkAxle0", "cmdRaise", "cmdStop", "cmdStop"}},
      {"display calibration"},
      {"download", {}, "", {"Downloaded OK"}},
      {"calibrate", {"chkAxle1", "cmdLower", "cmdStop", "cmdCalibrate"}, "", {"Normal Level Calibrated"}},
      {"save eeprom", {}, "EEPROM Data saved in"}}}};
INSTANTIATE_TEST_SUITE_P(Wendal, SoundWork, ::testing::ValuesIn(Works), ::testing::PrintToStringParamName());

}  // namespace
