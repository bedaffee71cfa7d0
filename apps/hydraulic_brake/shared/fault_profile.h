#pragma once

#include "apps/framework/faults/faults.h"

// How both programs list and report the faults of their tables.
FaultProfile HydraulicFaults(std::span<const FaultRow> rows, QString (*repairText)(int number));
