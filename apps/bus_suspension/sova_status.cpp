#include "apps/bus_suspension/sova_status.h"

#include "apps/framework/windows/value_box.h"

namespace {
constexpr int SovaType = 4, NotAvailable = 3;
}

BusSuspensionStatus sovaStatus;

const BusSuspensionStatus UnknownSova = {.SupplyVolts = NotMeasured,
                                         .ValveRelayVolts = NotMeasured,
                                         .RoadSpeed = NotMeasured,
                                         .DistanceFront = NotMeasured,
                                         .DistanceRearLeft = NotMeasured,
                                         .DistanceRearRight = NotMeasured,
                                         .WheelchairLiftStowed = NotAvailable,
                                         .ParkBrakeApplied = NotAvailable,
                                         .DoorOpen = NotAvailable,
                                         .TransmissionNeutral = NotAvailable,
                                         .ServiceBrakeApplied = NotAvailable,
                                         .ShippingLevel = NotAvailable,
                                         .StopSwitch = NotAvailable,
                                         .RecoverSwitch = NotAvailable,
                                         .AutoKneeling = NotAvailable,
                                         .ManualKneeling = NotAvailable,
                                         .HighRide = NotAvailable,
                                         .LowRide = NotAvailable};

bool IsSova() { return sovaStatus.EcuType == SovaType; }

const char* EcuTypeName() { return IsSova() ? "Bus SOVA" : "???"; }
