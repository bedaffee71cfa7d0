#pragma once

#include "apps/framework/faults/faults.h"

std::span<const FaultRow> PowerBrakeFaultTable();
QString PowerBrakeRepairText(int number);  // English; empty when there is none
