#pragma once

#include <vector>

// Vehicles are the adapter's device numbers.
namespace Vehicles {
constexpr int Truck = 1, Trailer = 2, Bus = 3, HydraulicBrake = 4, HydraulicBrakeAddOn = 5, OlderTrailer = 6;
inline const std::vector<int> All = {1, 2, 3, 4, 5, 6};
}  // namespace Vehicles
