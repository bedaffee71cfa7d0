#include "apps/bus_suspension/parameter_table.h"

namespace {

using Switch = ParameterRow::Switch;
constexpr int LevelsBit = 6;

constexpr ParameterRow Rows[] = {
    {1, "Valve State Upon Implausibility", Switch{0, "Off", "On"}},
    {1, "Front/Rear Axle Air-Suspended", Switch{1, "Rear", "Both"}},
    {1, "Auto Detection of Devices at Pins 11, 12, 29,32", Switch{2}},
    {1, "Level Adjustment at Rear During Kneeling", Switch{3}},
    {1, "Number of Distance Sensors at Rear", Switch{4, "2", "1"}},
    {1, "Location of Distance Sensors at Rear", Switch{5, "Left", "Right"}},
    {1, "Number of Calibration Levels", Switch{LevelsBit, "3", "1"}},
    {1, "Detection of Devices", Switch{7, "Parameter", "Automatic"}},
    {2, "Exterior Sounder at Pin 12", Switch{0}},
    {2, "Auxiliary Tank Control at Pin 29", Switch{1}},
    {2, "Dash Sounder at Pin 11", Switch{2}},
    {2, "Wheel Chair Lift Inhibit at Pin 32", Switch{3}},
    {2, "Failure Monitoring of Exterior Sounder", Switch{4}},
    {2, "Failure Monitoring of Auxiliary Tank Control", Switch{5}},
    {2, "Failure Monitoring of Dash Sounder", Switch{6}},
    {2, "Failure Monitoring of Wheel Chair Lift", Switch{7}},
    {3, "Failure Monitoring of Road Speed PID", Switch{2, "Yes", "No"}},
    {3, "Automatic Broadcasting of Faults", Switch{4}},
    {3, "Indicate Current Level While Kneeling", Switch{5, "Yes", "No"}},
    {3, "Ignore Door Position During Recover From Kneel", Switch{6}},
    {4, "Difference Between Shipping and Normal Levels, Front"},
    {5, "Difference Between Shipping and Normal Levels, Rear"},
    {6, "Plausibility Limit During Lowering at Front"},
    {7, "Plausibility Limit During Lowering at Rear"},
    {8, "Tolerance for Nominal Level at Front"},
    {9, "Tolerance for Nominal Level at Rear"},
    {10, "Allowable Left/Right Deviation Within Nominal Levels"},
    {11, "Allowable Left/Right Deviation Beyond Nominal Levels"},
    {12, "Allowable Front/Rear Deviation During Raising"},
    {13, "Allowable Front/Rear Deviation During Lowering"},
    {14, "Difference Between Normal and Kneeling Level, Front"},
    {15, "Kneeling Offset"},
    {16, "Allowable Level Increase 7 Seconds After Starting, Rear"},
    {17, "Speed Up To Which Height Changes are Possible"},
    {18, "Control Delay at Standstill"},
    {19, "Control Delay at Driving"},
    {20, "Buffer Recognition Time"},
    {21, "Wheel Chair Lift Inhibit Limit"},
    {22, "Vehicle Speed at Which Dash Sounder is Activated"},
    {23, "Delay of Plausibility Check after Ignition On"},
    {24, "Speed at Which Normal Level is Automatically Adjusted"},
    {25, "Time Period for Plausibility Check"},
    {26, "Max Lift/Lower Speed for Auto Level, Door Open"},
    {27, "Tolerance Band Around Nominal Level, Door Open"},
    {28, "Low Time of PWM Signal"},
    {29, "Period of PWM Signal"},
    {30, "Period for Valve Pulsation"},
};

}  // namespace

const std::span<const ParameterRow> ParameterRows = Rows;

int ParameterRow::Value(View block) const { return asSwitch ? block[byte] >> asSwitch->bit & 1 : block[byte]; }

void ParameterRow::Put(Bytes& block, int value) const {
  block[byte] = uint8_t(asSwitch ? (block[byte] & ~(1 << asSwitch->bit)) | value << asSwitch->bit : value);
}

int CalibrationLevels(View parameters) { return parameters[1] & 1 << LevelsBit ? 1 : 3; }
