#pragma once

#include "apps/framework/faults/faults.h"

// The faults of the tractor ABS ECU: descriptions, repair documents, report.
extern const FaultProfile AbsFaults;

// The control units whose codes these are.
bool IsTractorType();
bool IsVersionC();
