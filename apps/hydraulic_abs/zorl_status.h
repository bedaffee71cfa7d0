#pragma once

#include <QString>

#include "libs/ecu_link/status_records.h"

// The program's registered name; its manuals lie in its folder.
inline constexpr const char* ZorlFile = "ZORL.exe";

// What the link library knows about the hydraulic ABS ECU; it writes it while the connection lives.
extern HydraulicAntilockStatus zorlStatus;
// What the record holds of an ECU that hasn't told anything yet.
extern const HydraulicAntilockStatus UnknownZorl;

inline constexpr int HydraulicAbsType = 7;

// Who has answered the identification.
enum class Attached { Nobody, HydraulicAbs, OtherEcu };
Attached AttachedEcu();

QString TypeName(const char* unknown);  // translated
QString SerialNumber();
