#pragma once

#include "apps/framework/faults/faults.h"

// Without `print` and `save`, which need the report information and the test results.
FaultProfile TrailerFaults();
