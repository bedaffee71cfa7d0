#pragma once

#include "apps/hydraulic_brake/power_brake.h"
#include "apps/hydraulic_brake/tests/hydraulic_vehicle.h"

class PowerBrake : public HydraulicVehicle {
 protected:
  PowerBrake() : HydraulicVehicle(PowerBrakeVariant(), Vehicles::HydraulicBrake) {}

  void Revise(const QByteArray& revision) {
    Unit("memory answers 0x30 " + revision.toHex(' '));
    window.RestartECU();
  }
};
