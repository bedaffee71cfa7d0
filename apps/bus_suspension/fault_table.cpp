#include "apps/bus_suspension/fault_table.h"

#include <algorithm>

namespace {

constexpr FaultRow Rows[] = {
    {2, 5, "Front Axle Valve - Open", 33},
    {2, 6, "Front Axle Valve - Grounded", 33},
    {3, 5, "Rear Right Valve - Open", 32},
    {3, 6, "Rear Right Valve - Grounded", 32},
    {4, 5, "Rear Left Valve - Open", 31},
    {4, 6, "Rear Left Valve - Grounded", 31},
    {7, 5, "3/2 Valve - Open", 30},
    {7, 6, "3/2 Valve - Grounded", 30},
    {16, 5, "Front Dist. Sensor - Open", 12},
    {16, 6, "Front Dist. Sensor - Grounded", 12},
    {18, 5, "Rear Right Dist. Sensor - Open", 10},
    {18, 6, "Rear Right Dist. Sensor - Grounded", 10},
    {19, 5, "Rear Left Dist. Sensor - Open", 11},
    {19, 6, "Rear Left Dist. Sensor - Grounded", 11},
    {32, 9, "Missing Road Speed", 81},
    {34, 11, "Internal Valve Relay", 9},
    {35, 5, "Aux. Tank Control - Open", 35},
    {35, 6, "Aux. Tank Control - Grounded", 35},
    {36, 5, "Exterior Sounder - Open", 34},
    {36, 6, "Exterior Sounder - Grounded", 34},
    {37, 5, "Wheel Chair Lift Inhibit - Open", 38},
    {37, 6, "Wheel Chair Lift Inhibit - Grounded", 38},
    {240, 2, "Parameter - Erratic Data", 1},
    {252, 5, "Output Dash Sounder - Open", 36},
    {252, 6, "Output Dash Sounder - Grounded", 36},
    {253, 2, "Sensor Cal. Data - Erratic Data", 2},
    {253, 13, "Sensor Data - Out of Calibration", 2},
    {254, 2, "DURNO Data - Erratic Data", 3},
    {254, 12, "DURNO Data - Bad ECU", 3},
};

struct Repair {
  int number;
  const char* text;
};
constexpr Repair Repairs[] = {
    {1, "Reconfigure the SOVA ECU before proceeding with diagnostics."},
    {2, "Reconfigure the SOVA system."},
    {3, "Replace the ECU and then reconfigure and recalibrate the system."},
    {9,
     "Failure in the SOVA wiring or in the SOVA ECU.  Check the voltage between pins 9 & 27 and 1 & 27 for 24V.  "
     "Unknown voltage on an output valve or faulty relay.  Error will clear automatically."},
    {10,
     "Check rear right distance sensor, connecting cable and connector for damage.  Resistance between pins 8 & 27 "
     "must be 120 ohms (range 110-130 ohms)."},
    {11,
     "Check rear left distance sensor, connecting cable and connector for damage.  Resistance between pins 25 & 27 "
     "must be 120 ohms (range 110-130 ohms)."},
    {12,
     "Check front axle distance sensor, connecting cable and connector for damage.  Resistance between pins 26 & 27 "
     "must be 120 ohms (range 110-130 ohms)."},
    {30,
     "Check the central 3/2 valve, connecting cable and connector for damage.  Resistance between pins 15 & 27 must be "
     "75 ohms (range 70-80 ohms)."},
    {31,
     "Check the rear left valve, connecting cable and connector for damage.  Resistance between pins 13 & 27 must be "
     "75 ohms (range 70-80 ohms)."},
    {32,
     "Check the rear right valve, connecting cable and connector for damage.  Resistance between pins 31 & 27 must be "
     "75 ohms (range 70-80 ohms)."},
    {33,
     "Check the front axle valve, connecting cable and connector for damage.  Resistance between pins 30 & 27 must be "
     "75 ohms (range 70-80 ohms)."},
    {34,
     "Check the exterior sounder, connecting cable and connector for damage.  Check resistance between pins 12 & 27.  "
     "See vehicle wiring diagrams for resistance measurement."},
    {35,
     "Check the auxiliary tank control, connecting cable and connector for damage.  Check resistance between pins 29 & "
     "27.  See vehicle wiring diagrams for resistance measurement."},
    {36,
     "Check the output dash sounder, connecting cable and connector for damage.  Check resistance between pins 11 & "
     "27.  See vehicle wiring diagrams for resistance measurement."},
    {38,
     "Check the wheel chair lift, connecting cable and connector for damage.  Check resistance between pins 32 & 27.  "
     "See vehicle wiring diagrams for resistance measurement."},
    {81, "Check the SAE data bus connecting cables and repair if necessary."},
};

}  // namespace

const std::span<const FaultRow> SovaFaultTable = Rows;

QString SovaRepairText(int repair) {
  const auto found = std::ranges::find(Repairs, repair, &Repair::number);
  return found == std::end(Repairs) ? "Repair instruction not available for the current fault." : found->text;
}
