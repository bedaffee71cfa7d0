#pragma once

#include "apps/framework/faults/faults.h"

// The faults of both ECU generations.
extern const std::span<const FaultRow> TrailerFaultTable;

QString TrailerRepairText(int number);  // in English; empty when there is none
