#pragma once

#include <QString>
#include <functional>

#include "libs/ecu_link/status_records.h"
#include "platform/window_messages.h"

// The functions of the ECU link library as windows call them: ecu.FaultLock(). A test puts its own in their
// place.
struct EcuFunctions {
  EcuFunctions();
#define SKARN_EXPORT(result, name, bytes, params) std::function<result params> name;
#include "libs/ecu_link/exports.h"
};
extern EcuFunctions ecu;

// Security access; false when the ECU refuses.
bool RequestPermission();

// The text of a record's field, up to its first NUL.
template <size_t size>
QString FieldText(const char (&field)[size]) {
  return QString::fromLatin1(field, qstrnlen(field, size));
}
