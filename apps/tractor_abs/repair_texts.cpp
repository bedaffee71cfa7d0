#include "apps/tractor_abs/repair_texts.h"

#include <algorithm>
#include <iterator>

namespace {

struct RepairText {
  int number;
  const char* text;
};
constexpr RepairText Texts[] = {
    {1,
     "Amplitude of wheel sensor signal is too low.  Check bearing play and tooth wheel run out.  If necessary push "
     "wheel sensor all the way to the tooth wheel."},
    {2,
     "Tire size and/or tooth wheel doesn't match.  Teeth are different.  Front and rear tire sizes must be within "
     "14%."},
    {3, "DC voltage detected on sensor wires.  Check wheel sensor cable for damage."},
    {4, "Short circuit to ground detected.  Check wheel sensor wiring.  Replace sensor or cable if necessary."},
    {5,
     "Open circuit is detected.  Check sensor wiring.  Resistance of sensor should be 700 - 3000 ohms.  Replace "
     "sensor if necessary."},
    {6,
     "Short circuit between sensor wires has been detected.  Check sensor wiring.  Resistance should be 700 - 3000 "
     "ohmns.  Replace sensor if necessary."},
    {7,
     "Cyclic pulse drop out detected. Check tooth wheel for damaged or missing teeth. Replace tooth wheel if "
     "damaged."},
    {8, "Adjust airgap.  Other possible reason: gear engaged at slippery conditions. 16 sec. slip condition."},
    {9,
     "Sensor wires of two sensors detected tied together.  Check with ohm meter for low reading between sensors.  "
     "Correct harness."},
    {10,
     "Temporary loss of wheel speed signal.  Check sensor wiring for intermittent contact.  Push sensor all the "
     "way to the tooth wheel.  Check amplitudes of sensor signals."},
    {11,
     "Check sensor wiring and connectors for intermittent contact.  Check tooth wheel for damages.  Read out "
     "amplitudes of sensor and compare with required values."},
    {12,
     "Frequency of tooth wheel pulses abnormally high.  Check sensor wiring and connectors for intermittent "
     "contact. If fault repeats, call Halvane DURNO customer support for technical support and return "
     "authorization claim number."},
    {13,
     "The inlet and outlet wire or common wire are permanently or temporarily interrupted.  The resistance across "
     "each solenoid coil and ground should be 4-8 ohms."},
    {14, "Inlet or outlet are short-circuited to battery supply or to another modulator wire.  Check cable."},
    {15,
     "Inlet or outlet wire is broken.  Check modulator wires and connector.  The resistance across each solenoid "
     "coil and ground should be 4-8 ohms."},
    {16,
     "Inlet or outlet wire is shorted to ground.  Check modulator wires and connector.  The resistance across each "
     "solenoid coil and ground should be 4-8 ohms."},
    {17, "Check wire.  Output is shorted to battery supply."},
    {18, "Check wire.  Output wire is interrupted."},
    {19, "Check wire.  Output pin is shorted to ground."},
    {20,
     "Check modulator wires right front, left rear, left third, ATC valve.  One of the common modulator wires is "
     "shorted to the battery supply."},
    {21,
     "Check supply wire and fuse.  Supply voltage is temporarily too low.  Warning lamp on as long as voltage is "
     "too low."},
    {22,
     "Check wire at pin 12 of supply plug.  Wire is not connected.  BASIC: Check pins 4,9 of supply plug.  "
     "Connection to central GND open too high resistance."},
    {23,
     "Internal relay does not open power line. If fault repeats, call Halvane DURNO customer support for technical "
     "support and return authorization claim number."},
    {24,
     "Check modulator wires right front, left rear, left third, ATC valve.  One of the common modulator wires is "
     "shorted to ground."},
    {25,
     "Check modulator wires left front, right rear, right third, ATC valve.  One of the common modulator wires is "
     "shorted to the battery supply."},
    {26,
     "Supply voltage is temporarily too low.  Check supply wire and fuse.  Warning lamp will stay on as long as "
     "voltage is too low."},
    {27, "Check wire at pin 11 of supply plug.  Wire is not connected or resistance is too high."},
    {29,
     "Check modulator wires left front, right rear, right third, ATC valve.  One of the common modulator wires is "
     "shorted to ground."},
    {30, "Brake performance monitor condition exceeded.  Check brakes of all wheels."},
    {31, "Brake permanently activated or input shorted to battery.  Check wire and pressure transducer."},
    {32, "Brake input open or shorted to ground.  Check wire and pressure transducer."},
    {33, "Change of wheel circumference detected.  Check and correct the tire pressure."},
    {34, "The ESC is not initialized.  Please complete the initialization process."},
    {35, "Data communication fault with the ESC module.  Check wire."},
    {36, "Data communication fault with the ESC module.  Check the harness between the ABS ECU and the ESC module."},
    {37,
     "Internal ESC fault.  If fault repeats, call Halvane DURNO customer support for technical support and return "
     "authorization claim number."},
    {38, "The ESC mounting is not in accordance with the specification.  Check the mounting of the ESC module."},
    {40,
     "ECU detects no load at ABS lamp pin.  Check wiring and bulb.  Does the blink code switch stay on longer than "
     "16 sec ?"},
    {41, "Check speedometer calibration and/or tire size."},
    {42, "One or both of the SAE J1939 datalink wires, CAN_H/CAN_L, are not connected.  Check the wiring."},
    {43, "One or both of the SAE J1939 datalink wires, CAN_H/CAN_L, are shorted to ground.  Check the wiring."},
    {44,
     "Not receiving the engine data message or one of the other ECUs is sending messages incorrectly.  Check the "
     "engine and transmission ECU's."},
    {45,
     "If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim "
     "number."},
    {46, "The J1922 A or B line was detected open.  Check wiring."},
    {47, "The J1922 A or B line was detected shorted to ground.  Check wiring."},
    {48, "The J1922 Bus is too busy - ABS cannot access it.  Check other ECUs."},
    {49, "Supply voltage too high for more than 5 seconds.  Check alternator and battery."},
    {50, "ATC valve detected without engine datalink.  Must have SAE J1922 or J1939 for ATC operation."},
    {51, "Wrong ECU for parts on this truck."},
    {52,
     "Check that the wheel parameter is correct.  Check that the number of valves and sensors is correctly "
     "identified.  Check that the parameter that disables the EBL is not set."},
    {53, "Check parameter setting.  Was a diagnostic device disconnected during active diagnosis?"},
    {54,
     "Turn ignition off and then back on. If fault repeats, call Halvane DURNO customer support for technical "
     "support and return authorization claim number."},
    {55, "No modulator valves detected.  Fault not memorized.  Normal for EOL testing of single cabin."},
    {56, "Check air gaps.  One axle was much faster than the other."},
    {57, "Control via modulator was too long.  After a delay, time function is normal."},
    {58,
     "Turn ignition off and then back on. If fault repeats, call Halvane DURNO customer support for technical "
     "support and return authorization claim number."},
    {59,
     "Retarder output pin is not connected to a load.  Load was once detected or SAE engine message is missing, "
     "but was once received."},
    {60, "Retarder message is incorrect and may cause instability.  Check retarder and its wiring."},
    {61,
     "If fault repeats, call Halvane DURNO customer support for technical support and return authorization claim "
     "number."},
    {62,
     "Ensure ECU is mounted level.  Check parameter settings.  If fault repeats, call Halvane DURNO customer "
     "support for technical support and return authorization claim number."},
    {63, "Check wire, connectors and sensor/switch."},
    {64, "Check wire, connectors and sensor/switch.  Check if parameter setting matches ECU."},
    {65,
     "Check the Brake Light Switch (installation, wire, connector).  Only relevant for ABS systems without "
     "Pressure Sensor installed and with BLS over CAN bus."},
    {66,
     "The monitored pressure supply circuit level is low compared to a pressure level threshold.  The pressure "
     "protection valve is active.  Check pressure circuit line, possibly open."},
    {70, "The ESC offset is out of tolerance.  Check the installation of the ESC module."},
    {71, "Replace the Steering Angle Sensor and run through the ESC initialization process again."},
    {72, "Check that the number of valves and sensors is correctly identified."},
    {73, "Check the ESC specific parameter settings of the ABS ECU."},
    {74, "Check the mounting of the ESC module and the SAS.  Check the parameter setting."},
    {75, "Check the mounting.  Repeat ECU initialization process.  Check the parameter setting."},
    {76, "Follow SAS calibration process again."},
    {77, "Check installation of SAS and steering."},
    {78, "Check external ECU or its wires."},
    {79,
     "Check installation of tag axle and steering axle sensor.  Set parameter (i.e. type of tag axle, type of "
     "steering angle sensing, or locking speed) if necessary."},
};

}  // namespace

QString AbsRepairText(int number) {
  const auto row = std::ranges::find(Texts, number, &RepairText::number);
  return row == std::end(Texts) ? QString() : row->text;
}
