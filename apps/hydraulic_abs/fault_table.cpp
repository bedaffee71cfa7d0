#include "apps/hydraulic_abs/fault_table.h"

#include <algorithm>

namespace {

constexpr FaultRow Rows[] = {
    {1, 1, "Left Front Sensor - Air gap too large", 1, "31, 55 LSB"},
    {1, 2, "Left Front Sensor - Incorrect data", 2, "23, 39 LSB"},
    {1, 10, "Left Front Sensor - Speed drop out", 3, "47 LSB"},
    {1, 13, "Left Front Sensor - Tire mismatch", 4, "63 LSB"},
    {2, 1, "Right Front Sensor - Air gap too large", 1, "30, 54 LSB"},
    {2, 2, "Right Front Sensor - Incorrect data", 2, "22, 38 LSB"},
    {2, 10, "Right Front Sensor - Speed drop out", 3, "46 LSB"},
    {2, 13, "Right Front Sensor - Tire mismatch", 4, "62 LSB"},
    {3, 1, "Left Rear Sensor - Air gap too large", 1, "30, 54 MSB"},
    {3, 2, "Left Rear Sensor - Incorrect data", 2, "22, 38 MSB"},
    {3, 10, "Left Rear Sensor - Speed drop out", 3, "46 MSB"},
    {3, 13, "Left Rear Sensor - Tire mismatch", 4, "62 MSB"},
    {4, 1, "Right Rear Sensor - Air gap too large", 1, "31, 55 MSB"},
    {4, 2, "Right Rear Sensor - Incorrect data", 2, "23, 39 MSB"},
    {4, 10, "Right Rear Sensor - Speed drop out", 3, "47 MSB"},
    {4, 13, "Right Rear Sensor - Tire mismatch", 4, "63 MSB"},
    {13, 3, "Retarder - Shorted to 12V", 5, "44, 52 MSB"},
    {13, 5, "Retarder - Open", 6, "28 MSB"},
    {13, 6, "Retarder - Shorted to Gnd", 7, "36 MSB"},
    {14, 3, "Supply Voltage - Voltage too high", 17, "19 MSB"},
    {14, 4, "Supply Voltage - Voltage too low", 18, "20 LSB"},
    {23, 5, "ABS Warning Lamp", 8, "57 LSB"},
    {30, 3, "Pump Motor Relay - Shorted to 12V", 5, "44, 52 LSB"},
    {30, 5, "Pump Motor Relay - Open", 6, "28 LSB"},
    {30, 6, "Pump Motor Relay - Shorted to Gnd", 7, "36 LSB"},
    {30, 7, "Pump Motor Relay - Motor always on", 9, "18 MSB"},
    {42, 3, "Front Left Inlet Valve - Short to 12V", 5, "41, 49 LSB"},
    {42, 5, "Front Left Inlet Valve - Open", 6, "25 LSB"},
    {42, 6, "Front Left Inlet Valve - Short to Gnd", 7, "33 LSB"},
    {43, 3, "Front Right Inlet Valve - Short to 12V", 5, "40, 48 LSB"},
    {43, 5, "Front Right Inlet Valve - Open", 6, "24 LSB"},
    {43, 6, "Front Right Inlet Valve - Short to Gnd", 7, "32 LSB"},
    {44, 3, "Rear Left Inlet Valve - Shorted to 12V", 5, "43, 51 LSB"},
    {44, 5, "Rear Left Inlet Valve - Open", 6, "27 LSB"},
    {44, 6, "Rear Left Inlet Valve - Shorted to Gnd", 7, "35 LSB"},
    {45, 3, "Rear Right Inlet Valve - Short to 12V", 5, "42, 50 LSB"},
    {45, 5, "Rear Right Inlet Valve - Open", 6, "26 LSB"},
    {45, 6, "Rear Right Inlet Valve - Short to Gnd", 7, "34 LSB"},
    {48, 3, "Front Left Outlet Valve - Short to 12V", 5, "41, 49 MSB"},
    {48, 5, "Front Left Outlet Valve - Open", 6, "25 MSB"},
    {48, 6, "Front Left Outlet Valve - Short to Gnd", 7, "33 MSB"},
    {49, 3, "Front Rt Outlet Valve - Short to 12V", 5, "40, 48 MSB"},
    {49, 5, "Front Right Outlet Valve - Open", 6, "24 MSB"},
    {49, 6, "Front Rt Outlet Valve - Short to Gnd", 7, "32 MSB"},
    {50, 3, "Rear Left Outlet Valve - Short to 12V", 5, "43, 51 MSB"},
    {50, 5, "Rear Left Outlet Valve - Open", 6, "27 MSB"},
    {50, 6, "Rear Left Outlet Valve - Short to Gnd", 7, "35 MSB"},
    {51, 3, "Rear Right Outlet Valve - Short to 12V", 5, "42, 50 MSB"},
    {51, 5, "Rear Right Outlet Valve - Open", 6, "26 MSB"},
    {51, 6, "Rear Right Outlet Valve - Short to Gnd", 7, "34 MSB"},
    {54, 3, "Hydraulic Pump Motor Failure 1", 10, "17 LSB"},
    {54, 4, "Hydraulic Pump Motor Failure 2", 10, "17 MSB"},
    {54, 7, "Hydraulic Pump Motor Failure 3", 10, "18 LSB"},
    {251, 3, "Power Supply - High voltage", 12, "56 LSB"},
    {251, 4, "Power Supply - Low voltage", 13, "56 MSB"},
    {251, 5, "Ground reference missing", 14, "21 LSB"},
    {253, 2, "Checksum Error - Tire parameter incorrect", 15, "21 MSB"},
    {254, 12, "Internal ECU Failure", 16, "16 LSB"},
};

struct RepairText {
  int number;
  const char* text;
};
constexpr RepairText Repairs[] = {
    {1,
     "Amplitude of wheel sensor signal is too low.  Check bearing play and tooth wheel run out.  If necessary push "
     "wheel sensor all the way to the tooth wheel.  Check sensor wiring and connectors for intermittent contact."},
    {2,
     "Sensor measurement not correct.  Check the sensor wiring for broken wire, short to power, or short to ground.  "
     "Replace sensor if necessary."},
    {3,
     "Temporary loss of wheel speed signal.  Check sensor wiring for intermittent contact.  Push sensor all the way to "
     "the tooth wheel."},
    {4,
     "Tire size and/or tooth wheel doesn't match.  All tooth wheels must have the same number of teeth.  Front and "
     "rear tire sizes must be within 14%.  Change the wrong tire and clear the fault memory."},
    {5, "The component output is shorted to battery supply.  Check the wiring."},
    {6, "The component output is not connected to a load. Check the wiring."},
    {7, "The component output is shorted to ground.  Check the wiring."},
    {8, "The ECU detects no load at the ABS lamp pin.  Check the wiring and the bulb."},
    {9, "Check the pump relay and the wiring."},
    {10, "Check the hydraulic pump and the pump wiring."},
    {12, "Supply voltage is too high. Check the alternator and battery. Check for faulty valve relay or wiring."},
    {13, "Supply voltage is too low. Check the supply wire and fuse. Check for faulty valve relay or wiring."},
    {14, "Power supply ground connection wire is broken or shorted to plus. Check wiring."},
    {15, "Correct the tire parameter setting in the EEPROM."},
    {16, "Clear the fault and cycle the ignition.  If fault repeats, call Halvane DURNO customer support."},
    {17, "Check the alternator and the battery."},
    {18, "Check the supply wire and the fuse."},
};

}  // namespace

const std::span<const FaultRow> HydraulicAbsFaultTable = Rows;

QString HydraulicAbsRepairText(int number) {
  const auto row = std::ranges::find(Repairs, number, &RepairText::number);
  return row == std::end(Repairs) ? QString() : row->text;
}

CounterPlace CounterPlaceOf(const FaultRow& row) {
  auto parts = QString(row.reference).remove(',').split(' ');
  CounterPlace place{.isHighByte = parts.takeLast() == "MSB"};
  for (const auto& word : parts) place.words.push_back(word.toInt());
  return place;
}
