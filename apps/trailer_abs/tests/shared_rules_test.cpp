#include "apps/trailer_abs/main_window.h"
#include "testing/moved_cable.h"
#include "testing/sound_work.h"

namespace {

const auto Plovex = [] { return std::make_unique<frmTrailerNKT>(); };
const ProgramAtVehicle Newer = {Plovex, Vehicles::Truck, "trailer-abs"};
const ProgramAtVehicle Older = {Plovex, Vehicles::OlderTrailer, "older-trailer-abs"};
const ProgramAtVehicle WrongChecksum = {.program = Plovex,
                                        .device = Vehicles::OlderTrailer,
                                        .unit = "older-trailer-abs",
                                        .prepare = {"memory EEPROM 13 FE 20"}};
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

const Job Dump = {"eeprom", {}, "EEPROM Data saved in"}, Valves = {"valve", {"cmdSend"}, "Complete"};
const Job Lamp = {"valve", {"cmdWarningLamp"}, "Complete"}, Service = {"service", {"txtService=1500", "cmdWrite"}};
const Job Notebook = {"notebook", {"txtFleet=T1", "cmdWrite"}, "", {"Overwrite existing"}};
const Work Works[] = {{"Newer",
                       Newer,
                       {{"faults", {"cmdClearAll"}},
                        Valves,
                        Lamp,
                        Service,
                        {"tires", {"txtRevsPerMileFront=600", "txtRevsPerMileRear=561", "cmdWrite"}},
                        {"lift axle", {"cmdChange"}, "(?m)^Active"},
                        Notebook,
                        {"reconfigure", {"optMode2", "cmdSave"}},
                        Dump}},
                      {"Older",
                       WrongChecksum,
                       {{"faults", {"cmdClearAll"}},
                        {"reconfigure", {"cmdAccept"}, "", {"was successful"}},
                        Valves,
                        Lamp,
                        Service,
                        {"tires", {"txtRevsPerMileFront=600", "cmdWrite"}},
                        Notebook,
                        {"code 15", {}, "", {"successfully corrected"}},
                        Dump}}};
INSTANTIATE_TEST_SUITE_P(Plovex, SoundWork, ::testing::ValuesIn(Works), ::testing::PrintToStringParamName());

}  // namespace
