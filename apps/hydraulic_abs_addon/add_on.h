#pragma once

#include "apps/hydraulic_brake/shared/variant.h"

// The program for the hydraulic ABS as an add-on.
Variant AddOnVariant();
