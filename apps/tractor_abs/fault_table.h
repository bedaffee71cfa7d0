#pragma once

#include <span>

#include "apps/framework/faults/faults.h"

// The faults that the tractor ABS ECU can report.
extern const std::span<const FaultRow> AbsFaultTable;
