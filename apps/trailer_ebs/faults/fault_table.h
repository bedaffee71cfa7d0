#pragma once

#include "apps/framework/faults/faults.h"

std::span<const FaultRow> TrailerEbsFaults();
QString RepairText(int repair);  // English; empty when there is none
