#pragma once

#include <optional>
#include <vector>

#include "apps/framework/link/ecu.h"
#include "apps/framework/windows/value_box.h"

// What the link library knows about the tractor ABS ECU; it writes it while the connection lives.
extern TractorAntilockStatus absStatus;
// What the record holds of an ECU that hasn't told anything yet.
extern const TractorAntilockStatus UnknownAbs;
void ForgetBroadcasts(TractorAntilockStatus& status);  // all that only they tell

QString SerialNumber();  // as it was told at the connect
// For the background: its EEPROM words, the low one first.
std::optional<std::vector<int>> ReadSerialNumber();

// The software id, such as "N452": a letter for the family, then the number.
QString SoftwareId();
int SoftwareNumber();                  // 452
bool SoftwareIsAfter(const char* id);  // in the order of texts
bool SoftwareIs(const char* id);
