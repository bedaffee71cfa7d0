#pragma once

#include "apps/hydraulic_brake/shared/variant.h"

// The program for the hydraulic power brake.
Variant PowerBrakeVariant();
