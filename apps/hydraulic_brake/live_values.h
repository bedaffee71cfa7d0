#pragma once

#include "apps/hydraulic_brake/shared/variant.h"

// The main window's boxes for the switches, lamps, controls and pressures of the power brake.
std::vector<Variant::Frame> PowerBrakeFrames();
void ShowPowerBrakeValues(frmJEXU& window);
