#pragma once

#include "apps/framework/ecu.h"

// What the link library knows about the tractor ABS ECU; it writes it while the connection lives.
extern TractorAntilockStatus absStatus;

// The software id, such as "N452": a letter for the family, then the number.
QString SoftwareId();
int SoftwareNumber();                  // 452
bool SoftwareIsAfter(const char* id);  // in the order of texts
bool SoftwareIs(const char* id);

// True once the identification has read the ECU's configuration.
bool IsIdentified();
