#include "simulator/ecus/proprietary_ecu.h"

// The air suspension of the bus. Its part number is 9103014494, made in week 12 of 2005.
static const Installed<ProprietaryEcu> busSuspension(
    "bus-suspension", Bus::J1708, {Vehicles::Bus},
    ProprietaryFamily{
        .identity = {.mid = 150,
                     .family = "BusSuspension",
                     .version = {0x60, '3', '.', '1', '2'},
                     .type = {0, 2, 0x73, 0x10},
                     .component = "HLVNE*SOVA BUS*7"},
        .keyRule = "Key1000",
        .answers = {{0x41, {0x80}}, {0x42, {0, 0}}, {0x43, {120, 122, 118}}, {0x44, {0x09}}, {0x45, {178, 179}}},
        .memory = {{"EEPROM", 0x61, {0x2D, 0x05}}, {"EEPROM", 0x62, {0x47, 0x4C}}, {"EEPROM", 0x63, {0x4C, 0x05}}},
        .broadcasts = {{1000, {13, 60}}},  // entry assist position
    });
