#include "apps/hydraulic_brake/shared/fault_table.h"

namespace {

// clang-format off
#define SENSOR_FAULTS(code, wheel) \
  {code, 1, wheel " Sensor - Air gap too large", 21}, \
  {code, 2, wheel " Sensor - Broken wire", 25}, \
  {code, 5, wheel " Sensor - Open", 25}, \
  {code, 7, wheel " Sensor - Damaged tooth wheel", 24}, \
  {code, 8, wheel " Sensor - Low sensor amplitude", 26}, \
  {code, 9, wheel " Sensor - Abnormal change of period", 23}, \
  {code, 11, wheel " Sensor - Brake chatter", 27}, \
  {code, 13, wheel " Sensor - Tire combination", 22}
#define CIRCUIT_FAULTS(code, part, repair) \
  {code, 3, part " - Shorted to 12V", repair}, \
  {code, 5, part " - Open", repair}, \
  {code, 6, part " - Shorted to Gnd", repair}
// clang-format on

constexpr FaultRow Rows[] = {
    SENSOR_FAULTS(1, "Left Front"),
    SENSOR_FAULTS(2, "Right Front"),
    SENSOR_FAULTS(3, "Left Rear"),
    SENSOR_FAULTS(4, "Right Rear"),
    CIRCUIT_FAULTS(13, "Retarder Relay", 151),
    {18, 3, "ATC Valve Normally Closed - Short to 12V", 11},
    {18, 5, "ATC Valve Normally Closed - Open", 11},
    {18, 6, "ATC Valve Normally Closed - Short to Gnd", 11},
    CIRCUIT_FAULTS(19, "ATC Valve Normally Open", 11),
    {23, 5, "ABS Warning Light - Open", 121},
    {30, 3, "Internal Valve Relay - Can't switch off", 11},
    {30, 4, "Internal Valve Relay - Can't switch on", 111},
    CIRCUIT_FAULTS(42, "Inlet Valve Front Left", 11),
    CIRCUIT_FAULTS(43, "Inlet Valve Front Right", 11),
    CIRCUIT_FAULTS(44, "Inlet Valve Rear Left", 11),
    CIRCUIT_FAULTS(45, "Inlet Valve Rear Right", 11),
    CIRCUIT_FAULTS(48, "Outlet Valve Front Left", 11),
    CIRCUIT_FAULTS(49, "Outlet Valve Front Right", 11),
    CIRCUIT_FAULTS(50, "Outlet Valve Rear Left", 11),
    CIRCUIT_FAULTS(51, "Outlet Valve Rear Right", 11),
    {54, 3, "Pump Motor - Voltage too low", 92},
    {54, 4, "Pump Motor - Voltage too high", 92},
    {54, 5, "Pump Motor - Supply voltage missing", 92},
    {54, 7, "Pump Motor - Does not turn", 92},
    {54, 12, "Pump Motor - Does not switch on/off", 92},
    {55, 3, "Foot Brake Switch - Shorted to 12V", 91},
    {55, 4, "Foot Brake Switch - Shorted to Gnd", 91},
    {57, 1, "Elec. Press. Cntrl Front - Temp. too high", 66},
    {57, 3, "Elec. Press. Cntrl Front - Pump monitor voltage high", 66},
    {57, 4, "Elec. Press. Cntrl Front - Pump monitor voltage low", 64},
    {57, 5, "Elec. Press. Cntrl Front - Missing pump monitor voltage", 63},
    {57, 6, "Elec. Press. Cntrl Front - Pump monitor voltage low", 64},
    {57, 7, "Elec. Press. Cntrl Front - Master cylinder brake circuit", 181},
    {57, 8, "Elec. Press. Cntrl Front - Accum. precharge level too low", 71},
    {57, 9, "Elec. Press. Cntrl Front - Leakage too high", 61},
    {57, 10, "Elec. Press. Cntrl Front - Low pressure gradient", 65},
    {59, 3, "Accum. Press. Sensor Front - Shorted to 12V", 31},
    {59, 4, "Accum. Press. Sensor Front - Shorted to Gnd", 31},
    {59, 10, "Accum. Press. Sensor Front - High pressure gradient", 71},
    {60, 1, "Elec. Press. Cntrl Rear - Temp. too high", 66},
    {60, 3, "Elec. Press. Cntrl Rear - Pump monitor voltage high", 66},
    {60, 4, "Elec. Press. Cntrl Rear - Pump monitor voltage low", 64},
    {60, 5, "Elec. Press. Cntrl Rear - Missing pump motor voltage", 63},
    {60, 6, "Elec. Press. Cntrl Rear - Pump monitor voltage low", 64},
    {60, 7, "Elec. Press. Cntrl Rear - Master cylinder brake circuit", 181},
    {60, 8, "Elec. Press. Cntrl Rear - Accum. precharge level too low", 71},
    {60, 9, "Elec. Press. Cntrl Rear - Leakage too high", 62},
    {60, 10, "Elec. Press. Cntrl Rear - Low pressure gradient", 65},
    {61, 3, "Park Brake - Travel switch output implausible", 171},
    {61, 4, "Park Brake - Could not be released", 172},
    {61, 13, "Park Brake - SAHR overtravel detected", 173},
    {62, 3, "Accum. Press. Sensor Rear - Shorted to 12V", 31},
    {62, 4, "Accum. Press. Sensor Rear - Shorted to Gnd", 31},
    {62, 10, "Accum. Press. Sensor Rear - High pressure gradient", 71},
    {70, 3, "Parking Brake Switch - Out of range", 101},
    {70, 4, "Parking Brake Switch - Shorted to Gnd", 101},
    {70, 10, "Parking Brake Switch - Long term supervision", 101},
    {98, 2, "ECU Ground Connection", 113},
    CIRCUIT_FAULTS(100, "Brake Light Signal", 161),
    {101, 5, "Brake Warning Light - Open", 131},
    {158, 4, "No Ignition Voltage", 116},
    {224, 5, "Buzzer - Open", 141},
    {231, 2, "J1939 Communication - ATC switch (ECB1)", 81},
    {231, 5, "J1939 Communication - Bus error", 81},
    {231, 9, "J1939 Communication - Message time out", 82},
    {231, 12, "J1939 Communication - Internal error", 11},
    {234, 3, "PB Supply Valve - Shorted to 12V", 41},
    {234, 5, "PB Supply Valve - Open circuit", 42},
    {234, 6, "PB Supply Valve - Shorted to Gnd", 43},
    {235, 3, "PB Cut-off Valve - Shorted to 12V", 51},
    {235, 5, "PB Cut-off Valve - Open circuit", 52},
    {235, 6, "PB Cut-off Valve - Shorted to Gnd", 53},
    {246, 3, "Foot Brake Switch - Out of range", 91},
    {246, 4, "Foot Brake Switch - Shorted to Gnd", 91},
    {246, 10, "Foot Brake Switch - Long term supervision", 91},
    {248, 9, "J1939 Communication - Message time-out", 81},
    {251, 3, "Supply voltage too high", 114},
    {251, 4, "Supply voltage too low", 114},
    {254, 9, "Inlet Valve - Actuation time not plausible", 23},
    {254, 12, "Main Controller, Safety Controller", 11},
};

}  // namespace

std::span<const FaultRow> PowerBrakeFaultTable() { return Rows; }
