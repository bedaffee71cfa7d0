#pragma once

#include "apps/framework/faults/faults.h"

// How the faults of the hydraulic ABS are counted, reported and looked up in its manuals.
extern const FaultProfile ZorlFaults;
