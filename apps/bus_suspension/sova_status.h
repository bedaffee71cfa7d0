#pragma once

#include "libs/ecu_link/status_records.h"

// Written by the link library while it is connected.
extern BusSuspensionStatus sovaStatus;
extern const BusSuspensionStatus UnknownSova;

bool IsSova();  // the levelling control units answer under the same MID
const char* EcuTypeName();
