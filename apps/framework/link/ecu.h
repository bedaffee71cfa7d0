#pragma once

#include <QString>
#include <functional>

#include "libs/ecu_link/status_records.h"
#include "platform/window_messages.h"

// The functions of the ECU link library as windows call them: ecu.FaultLock(). Those that move, drive or write send
// nothing, and fail, unless MaySend. A test puts its own in their place.
struct EcuFunctions {
  EcuFunctions();
#define SKARN_EXPORT(result, name, bytes, params) std::function<result params> name;
#include "libs/ecu_link/exports.h"
};
extern EcuFunctions ecu;

// While one lives, this thread's calls go out also to a control unit that isn't recognised: a stop, or old words that
// go back into the one that they came from.
class ToWhoeverAnswers {
 public:
  ToWhoeverAnswers();
  ~ToWhoeverAnswers();
  ToWhoeverAnswers(const ToWhoeverAnswers&) = delete;
};

// What the control unit has said to a call. What it refuses may be so already, and a preparation that it refuses, such
// as a session, an access or a switch of its mode, it may not need: the step behind it decides, and the outcome.
enum class Answer { Accepted, Refused, None };
Answer AnswerTo(int result);  // right behind the call, on its thread

Answer RequestAccess();  // by seed and key

// Drives a valve or lamp by its code; false when the ECU refuses.
bool ActivateValve(uint8_t code, uint8_t param1, uint8_t param2);

// Switches the lamps or the relay whose bits are set; false when the ECU refuses.
bool SwitchComponent(uint8_t code);

// The text of a record's field, up to its first NUL.
template <size_t size>
QString FieldText(const char (&field)[size]) {
  return QString::fromLatin1(field, qstrnlen(field, size));
}
