#pragma once

#include "apps/framework/faults/faults.h"

inline constexpr int PollCycleMs = 1500;  // the list of faults is whole only after one

// Without `print` and `save`, which need the report information and the test results.
FaultProfile TrailerFaults();
