#include "apps/trailer_abs/fault_table.h"

#include <algorithm>
#include <array>

namespace {

// clang-format off
#define SENSOR_FAULTS(sid, sensor) \
  {sid, 1, "Sensor " sensor " air gap too large", 7}, \
  {sid, 2, "Sensor " sensor " wheel speed diff.", 10}, \
  {sid, 3, "Sensor " sensor " short circuit to 12V", 5}, \
  {sid, 4, "Sensor " sensor " short circuit to ground", 5}, \
  {sid, 5, "Sensor " sensor " open circuit", 5}, \
  {sid, 6, "Sensor " sensor " open or short circuit", 5}, \
  {sid, 7, "Sensor " sensor " tone wheel defect", 7}, \
  {sid, 8, "Sensor " sensor " wheel slip failure", 10}, \
  {sid, 9, "Sensor " sensor " no speed", 10}, \
  {sid, 10, "Sensor " sensor " erratic speed signal", 10}, \
  {sid, 11, "Sensor " sensor " chattering", 10}, \
  {sid, 12, "Sensor " sensor " bad device or component", 12}, \
  {sid, 13, "Sensor " sensor " wheel speed oscillating", 1}
#define CHANNEL_FAULTS(sid, pin, channel) \
  {sid, 3, "GIO " pin " - Short Circuit to Battery", 33}, \
  {sid, 4, "GIO " pin " - Short Circuit to Ground", 34}, \
  {sid, 5, "GIO " pin " - Cable Break", 35}, \
  {sid, 12, "GIO Channel " channel " - Logic Failure", 36}
// clang-format on

constexpr FaultRow BrakeFaults[] = {
    SENSOR_FAULTS(3, "BU1"),
    SENSOR_FAULTS(4, "YE1"),
    SENSOR_FAULTS(5, "BU2"),
    {5, 14, "Sensor BU2 sensor not found", 53},
    SENSOR_FAULTS(6, "YE2"),
    {6, 14, "Sensor YE2 sensor not found", 53},
    {7, 3, "Ext. modulator RED short to 12V detected", 14},
    {7, 4, "Ext. modulator RED short to ground detected", 14},
    {7, 5, "Ext. modulator RED open circuit detected", 14},
    {7, 6, "Ext. modulator RED short to ground detected", 14},
    {7, 12, "Ext. modulator RED circuit failure", 14},
    {7, 14, "Ext. modulator RED not found", 14},
    {9, 3, "BLUE modulator - short to 12V detected", 15},
    {9, 4, "BLUE modulator - short to ground detected", 15},
    {9, 5, "BLUE modulator - open circuit detected", 15},
    {9, 6, "BLUE modulator - short to ground detected", 15},
    {9, 12, "BLUE modulator - circuit failure", 15},
    {10, 3, "ECU/Valve (Yellow) - short to 12V detected", 24},
    {10, 4, "ECU/Valve (Yellow) - short to Ground detected", 24},
    {10, 5, "ECU/Valve (Yellow) - open circuit detected", 24},
    {10, 6, "ECU/Valve (Yellow) - short to Ground detected", 24},
    {10, 12, "ECU/Valve (Yellow) - circuit failure", 24},
    {11, 3, "Internal solenoid - short to 12V detected", 24},
    {11, 4, "Internal solenoid - short to Ground detected", 24},
    {11, 5, "Internal solenoid - open circuit detected", 24},
    {14, 2, "Unexpected system configuration detected", 53},
    {14, 3, "Power supply overvoltage detected", 21},
    {14, 4, "Power supply low voltage detected", 22},
    {14, 5, "Power supply low current detected", 23},
    {14, 9, "ECU Valve assembly - internal fault", 58},
    {14, 12, "ECU Valve assembly - internal fault", 58},
    {15, 9, "Electromagnetic Interference detected", 24},
    {15, 12, "ECU/Valve assembly - internal fault detected", 24},
};

// A stored fault has room for only six bits of its SID, so these come under two numbers.
constexpr int HighSidBits = 192;
constexpr FaultRow SystemFaults[] = {
    CHANNEL_FAULTS(19, "D1", "1"),
    CHANNEL_FAULTS(20, "D2", "2"),
    CHANNEL_FAULTS(21, "D3", "3"),
    CHANNEL_FAULTS(22, "D4", "4"),
    CHANNEL_FAULTS(23, "D5", "5"),
    CHANNEL_FAULTS(24, "A1", "6"),
    CHANNEL_FAULTS(25, "A2", "7"),
    {26, 3, "GIO Sensor Power Supply - Value Out of Range", 37},
    {26, 4, "GIO Sensor Power Supply - Not On", 38},
    {26, 12, "GIO Channel 8 - Logic Failure", 36},
    {27, 2, "J2497 Broadcast Breakdown", 22},
    {27, 15, "J2497 Failure", 22},
    {58, 15, "J1708 Failure", 22},
    {59, 1, "ECU Power Supply Low Voltage", 22},
    {59, 3, "ECU Power Supply High Voltage", 21},
    {59, 4, "ECU Power Supply Low Voltage", 22},
    {59, 8, "Intermittent Stop Light Power", 22},
    {59, 9, "ECU Power Supply Internal Fault", 24},
    {59, 10, "Intermittent Contact to Power", 22},
    {59, 12, "ECU Power Supply Internal Fault", 24},
    {59, 14, "ECU Power Supply Impedance Failure", 22},
    {60, 2, "Unexpected system detected", 53},
    {61, 2, "ECU Calibration Parameter Failure", 24},
    {61, 12, "ECU Calibration Memory Internal Fault", 24},
    {61, 13, "ECU Calibration GIO D4/D5 Parm. Failure", 24},
    {61, 14, "ECU Calibration EOL Test Invalid", 24},
    {62, 2, "ECU Internal Fault", 24},
    {62, 12, "ECU Internal Fault", 24},
    {62, 15, "ECU Internal Fault", 24},
};

constexpr auto Rows = [] {
  std::array<FaultRow, std::size(BrakeFaults) + 2 * std::size(SystemFaults)> rows{};
  auto* next = std::ranges::copy(SystemFaults, std::ranges::copy(BrakeFaults, rows.data()).out).out;
  for (FaultRow row : SystemFaults) {
    row.sid += HighSidBits;
    *next++ = row;
  }
  return rows;
}();

struct RepairText {
  int number;
  const char* text;
};
constexpr RepairText RepairTexts[] = {
    {5,
     "Open or short circuit is detected. Check sensor wiring/connectors. Resistance of sensor should be 500-2000 ohms. "
     "Replace sensor if necessary."},
    {7,
     "Push sensor into holding block for zero gap to tooth wheel. Rotate corresponding wheel and verify at least 0.2 "
     "volts AC at sensor terminals.  Check tone ring for damaged teeth."},
    {10,
     "Check for loose sensor connectors on ECU and extension cables. Be sure sensor has zero gap to tooth wheel. Check "
     "tone ring for damaged teeth."},
    {14, "Check external valve cable for pinch/cut and check connectors."},
    {15,
     "For Trevin ECU's, check external valve cable for pinch/cut and check connectors.  For Enhanced Trevin, call "
     "Halvane DURNO customer support for technical support and return authorization claim number."},
    {21,
     "9.5 to 14.0 volts DC required to proceed.  Be sure to use a filtered power supply or battery.  DO NOT USE A "
     "BATTERY CHARGER!"},
    {22,
     "9.5 to 14.0 volts DC required to proceed. Be sure to use a filtered power supply or battery. DO NOT USE A "
     "BATTERY CHARGER!"},
    {23,
     "Does power supply have an adequate current rating? Check that all power and ground connections are solid. 9.5 to "
     "14.0 volts DC required at ECU."},
    {24, "Call Halvane DURNO for customer support and return authorization number."},
    {33, "GIO shorted to battery.  Call Halvane DURNO for customer support."},
    {34, "GIO shorted to ground.  Call Halvane DURNO for customer support."},
    {35, "GIO cable broken.  Call Halvane DURNO for customer support."},
    {36,
     "GIO logic failure.  Download the GIO parameter settings again and restart the ECU.  If fault persists, call "
     "Halvane DURNO for customer support."},
    {37,
     "The GIO sensor power supply voltage is either too high or too low.  Call Halvane DURNO for customer support."},
    {38, "The GIO sensor power supply is not on.  Call Halvane DURNO for customer support."},
    {53,
     "System configuration error detected. An external valve or two sensors are not being detected. Connect them or "
     "reconfigure ECU using reconfigure option from menu."},
    {58,
     "Erase faults using menu option, power down, power up. If fault repeats, call Halvane DURNO customer support for "
     "technical support and return authorization claim number."},
};

}  // namespace

constinit const std::span<const FaultRow> TrailerFaultTable = Rows;

QString TrailerRepairText(int number) {
  const auto row = std::ranges::find(RepairTexts, number, &RepairText::number);
  return row == std::end(RepairTexts) ? QString() : row->text;
}
