#pragma once

#include "apps/framework/faults/faults.h"
#include "apps/levelling/variant.h"

FaultProfile LevellingFaults(const LevellingVariant& variant);
