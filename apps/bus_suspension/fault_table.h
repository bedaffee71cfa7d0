#pragma once

#include "apps/framework/faults/faults.h"

extern const std::span<const FaultRow> SovaFaultTable;
QString SovaRepairText(int repair);  // English
