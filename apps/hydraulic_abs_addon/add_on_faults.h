#pragma once

#include "apps/framework/faults/faults.h"

// Those of the power brake, where the add-on has none of its own.
std::span<const FaultRow> AddOnFaultTable();
QString AddOnRepairText(int number);
