#include "apps/trailer_abs/main_window.h"
#include "testing/moved_cable.h"

namespace {

const auto Plovex = [] { return std::make_unique<frmTrailerNKT>(); };
const ProgramAtVehicle Newer = {Plovex, Vehicles::Truck, "trailer-abs"};
const ProgramAtVehicle Older = {Plovex, Vehicles::OlderTrailer, "older-trailer-abs"};
const ProgramAtVehicle Nameless = {
    .program = Plovex, .device = Vehicles::Truck, .unit = "trailer-abs", .prepare = {"refuse EEPROM 61"}};

constexpr const char* OtherTrailer = "memory EEPROM 61 99 99";
const Saving Savings[] = {
    {"Dump", Newer, OtherTrailer, "eeprom"},
    {"OlderDump", Older, OtherTrailer, "eeprom"},
    {"SavedReport", Newer, OtherTrailer, "save", nullptr, "cmdOK", "00*.txt"},
    {"PrintedReport", Older, OtherTrailer, "print", nullptr, "cmdOK", "*Report*.pdf"},
    {"PrintedWithoutSerialNumber", Nameless, nullptr, "print", nullptr, "cmdOK", "*Report*.pdf"},
    {"SavedFaults", Older, OtherTrailer, "faults", "cmdSave", "cmdOK", "00*.txt"},
    {"PrintedFaults", Newer, OtherTrailer, "faults", "cmdPrint", "cmdOK", "*Report*.pdf"},
};
INSTANTIATE_TEST_SUITE_P(Plovex, MovedCable, ::testing::ValuesIn(Savings), ::testing::PrintToStringParamName());

}  // namespace
