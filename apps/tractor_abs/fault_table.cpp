#include "apps/tractor_abs/fault_table.h"

#include <algorithm>
#include <array>

namespace {

// clang-format off
#define SENSOR_FAULTS(code, wheel) \
  {code, 1, wheel " Sensor - Air gap too large", 1}, \
  {code, 2, wheel " Sensor - Incorrect tire", 2}, \
  {code, 3, wheel " Sensor - Shorted to 12V", 3}, \
  {code, 4, wheel " Sensor - Shorted to Gnd", 4}, \
  {code, 5, wheel " Sensor - Open", 5}, \
  {code, 6, wheel " Sensor - Shorted", 6}, \
  {code, 7, wheel " Sensor - Wrong tooth wheel", 7}, \
  {code, 8, wheel " Sensor - Slip", 8}, \
  {code, 9, wheel " Sensor - Wires mismatched", 9}, \
  {code, 10, wheel " Sensor - Speed drop out", 10}, \
  {code, 11, wheel " Sensor - Abnormal speed", 11}, \
  {code, 12, wheel " Sensor - Frequency high", 12}
#define VALVE_FAULTS(code, wheel) \
  {code, 1, wheel " ABS Valve - Open circuit", 13}, \
  {code, 3, wheel " ABS Valve - Shorted to 12V", 14}, \
  {code, 5, wheel " ABS Valve - Open circuit", 15}, \
  {code, 6, wheel " ABS Valve - Shorted to Gnd", 16}
// clang-format on

// A reference stands here only where it isn't made of the numbers.
constexpr FaultRow Faults[] = {
    SENSOR_FAULTS(1, "Left Front"),
    {1, 13, "Left Front Sensor - Brake performance", 30},
    SENSOR_FAULTS(2, "Right Front"),
    SENSOR_FAULTS(3, "Left Rear"),
    {3, 13, "Left Rear Sensor - Brake performance", 30},
    SENSOR_FAULTS(4, "Right Rear"),
    SENSOR_FAULTS(5, "Left 3rd"),
    SENSOR_FAULTS(6, "Right 3rd"),
    VALVE_FAULTS(7, "Left Front"),
    VALVE_FAULTS(8, "Right Front"),
    VALVE_FAULTS(9, "Left Rear"),
    VALVE_FAULTS(10, "Right Rear"),
    VALVE_FAULTS(11, "Left 3rd"),
    VALVE_FAULTS(12, "Right 3rd"),
    {13, 3, "Retarder - Shorted to 12V", 17},
    {13, 5, "Retarder - Open", 59},
    {13, 6, "Retarder - Shorted to Gnd", 19},
    {14, 3, "Supply Voltage - Shorted to 12V", 20},
    {14, 4, "Supply Voltage - Low voltage / open", 21},
    {14, 5, "Supply Voltage - Open (ECU Gnd or WL Gnd)", 22},
    {14, 6, "Supply Voltage - Shorted to Gnd", 24},
    {14, 7, "Supply Voltage - Valve Relay", 23},
    {15, 3, "Ignition Voltage - Shorted to 12V", 25},
    {15, 4, "Ignition Voltage - Low voltage / open", 26},
    {15, 5, "Ignition Voltage - Open (ECU Gnd or WL Gnd)", 27},
    {15, 6, "Ignition Voltage - Shorted to Gnd", 29},
    {15, 7, "Ignition Voltage - Valve Relay", 23},
    {16, 3, "BLS/Pressure Sensor - Shorted to 12V", 17, "05503001045"},
    {16, 5, "BLS/Pressure Sensor - Open or Shorted to Gnd", 18, "05505001045"},
    {18, 3, "ATC Valve - Shorted to 12V", 17},
    {18, 5, "ATC Valve - Open", 18},
    {18, 6, "ATC Valve - Shorted to Gnd", 19},
    {19, 1, "Front Axle Brake Valve - Shorted to 12V", 17},
    {19, 2, "Front Axle Brake Valve - Open", 18},
    {19, 3, "Trailer Brake Valve (RSC) - Shorted to 12V", 17},
    {19, 4, "Front Axle Brake Valve - Shorted to Gnd", 19},
    {19, 5, "Trailer Brake Valve (RSC) - Open", 18},
    {19, 6, "Trailer Brake Valve (RSC) - Shorted to Gnd", 19},
    {19, 7, "Aux1/Aux2/RSC Modulator - Short to 12V", 17},
    {19, 8, "Aux1/Aux2/RSC Modulator - Open", 18},
    {19, 9, "Aux1/Aux2/RSC Modulator - Short to Gnd", 19},
    {19, 10, "SAS and ESC Module - Shorted to 12V", 17},
    {19, 11, "SAS and ESC Module - Open", 18},
    {19, 12, "SAS and ESC Module - Shorted to Gnd", 19},
    {22, 14, "ABS - Complete Shut-off", 63},
    {23, 5, "Warning Light - Open", 40},
    {55, 3, "BLS/Pressure Sensor - Shorted to 12V", 63},
    {55, 5, "BLS/Pressure Sensor - Open or Short to Gnd", 64},
    {55, 7, "CAN BLS - Signal Faulty", 65},
    {79, 1, "Tire Pressure Monitor", 33},
    {88, 1, "ESC - Initialization Not Complete", 34},
    {88, 2, "ESC - Datalink", 35},
    {88, 5, "ESC - CAN Datalink", 35},
    {88, 6, "ESC - Datalink", 35},
    {88, 9, "ESC - CAN Datalink", 36},
    {88, 12, "ESC - Internal Fault", 37},
    {88, 13, "ESC - Unit Not Initialized", 34},
    {88, 14, "ESC - Unit Mounted Incorrectly", 38},
    {89, 1, "SAS - Offset Out Of Tolerance", 70},
    {89, 2, "SAS - Not Plausible", 74},
    {89, 7, "SAS - Steering Ratio Fault", 75},
    {89, 8, "SAS - Calibration Fault", 76},
    {89, 9, "SAS - Communication Fault", 35},
    {89, 12, "SAS - Sensor Defective", 71},
    {89, 13, "SAS - Unit New Sensor Installed", 34},
    {89, 14, "SAS - Internal Fault", 77},
    {94, 2, "HSA - Hill Start Aid Failure", 61},
    {231, 2, "SAE 1939 - VSC1 Plausibility", 41},
    {231, 5, "SAE 1939 - Open", 42},
    {231, 6, "SAE 1939 - Grounded", 43},
    {231, 7, "SAE 1939 - ERC1 Timeout", 60},
    {231, 8, "SAE 1939 - Engine Retarder", 60},
    {231, 9, "SAE 1939 - EEC1 Time-out", 44},
    {231, 10, "SAE 1939 - XBR Timeout", 78},
    {231, 12, "SAE 1939 - Internal error", 45},
    {231, 13, "SAE 1939 - XBR Checksum/Counter", 78},
    {231, 14, "SAE 1939 - ESC1 Timeout", 79},
    {248, 2, "CAN - Plausibility", 41, "7-1"},
    {248, 5, "CAN - Open", 42, "7-1"},
    {248, 6, "CAN - Grounded", 43, "7-1"},
    {248, 9, "CAN - Time-out", 44, "7-1"},
    {248, 12, "CAN - Internal error", 45, "8-3"},
    {249, 5, "SAE J1922 - Open", 46, "7-1"},
    {249, 6, "SAE J1922 - Grounded", 47, "7-1"},
    {249, 10, "SAE J1922 - Bus not free", 48, "7-1"},
    {251, 3, "Overvoltage Diagonal 1 or 2", 49},
    {253, 1, "ATC Configuration", 50},
    {253, 2, "EBL or Wheel Parameter wrong", 52},
    {253, 12, "EEPROM - Checksum error", 53},
    {253, 13, "ABS Configuration", 72},
    {253, 14, "ESC Parameter Wrong", 73},
    {254, 2, "Internal error", 54},
    {254, 5, "ABS/ATC no loads connected", 55},
    {254, 8, "Excessive slip / dynotester", 56},
    {254, 9, "ABS valve activation time", 57},
    {254, 12, "Internal error", 58},
    {254, 13, "Measured acceleration out of range", 61},
    {254, 14, "Measured acceleration not plausible", 62},
};
constexpr size_t Count = std::size(Faults);

// The J1939 number (SPN) of the component that a code stands for.
constexpr int J1939Number(int sid) {
  constexpr std::pair<int, int> Others[] = {{55, 1045}, {79, 1069}, {88, 520210}, {89, 1807}, {94, 2622},
                                            {231, 639}, {251, 627}, {253, 630},   {254, 629}};
  for (const auto& [code, number] : Others)
    if (code == sid) return number;
  return 788 + sid;
}

// Code, FMI and J1939 number with 3, 2 and 6 digits.
using Reference = std::array<char, 12>;
constexpr Reference MakeReference(const FaultRow& fault) {
  Reference text{};
  const auto put = [&text](int from, int digits, int number) {
    for (int place = from + digits - 1; place >= from; --place, number /= 10) text[place] = char('0' + number % 10);
  };
  put(0, 3, fault.sid);
  put(3, 2, fault.fmi);
  put(5, 6, J1939Number(fault.sid));
  return text;
}

constexpr auto References = [] {
  std::array<Reference, Count> references{};
  std::ranges::transform(Faults, references.begin(), MakeReference);
  return references;
}();

constexpr auto Rows = [] {
  std::array<FaultRow, Count> rows{};
  std::ranges::copy(Faults, rows.begin());
  for (size_t i = 0; i < Count; ++i)
    if (!*rows[i].reference) rows[i].reference = References[i].data();
  return rows;
}();

}  // namespace

constinit const std::span<const FaultRow> AbsFaultTable = Rows;
