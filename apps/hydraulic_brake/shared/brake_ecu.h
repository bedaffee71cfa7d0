#pragma once

#include "apps/framework/link/ecu.h"
#include "apps/framework/link/link.h"

// What the link library knows of the connected control unit, and how that looks before it has told anything.
extern HydraulicBrakeStatus brakeStatus;
HydraulicBrakeStatus UnknownBrake();
// Marks as not told what nobody asks for: it comes only with the broadcast.
void ForgetBroadcast(HydraulicBrakeStatus& status);

enum class BrakeEcu { Silent, PowerBrake, AddOn, Other };
BrakeEcu ConnectedEcu();

bool HasToldRevision();
// Whatever the letter case. A control unit that hasn't told its revision comes before all others.
int CompareRevision(const char* revision);
// Before KOPC: five bytes of parameters in place of ten, and no counters for the warning lamp.
bool HasOldSoftware();

// The rest runs in the background.

// An export whose last argument takes the value, Retried: ReadValue<int>(ecu.JEXU_ReadCounter, 55).
template <class Value, class Export, class... Arguments>
std::optional<Value> ReadValue(const Export& read, Arguments... arguments) {
  return Retried([&]() -> std::optional<Value> {
    Value value{};
    return read(arguments..., &value) == 0 ? std::optional(value) : std::nullopt;
  });
}

// For writing and clearing: the control unit may miss the first command, so it goes out at least twice, but never after
// a loss of the link. It may refuse what it has taken once.
bool SendRepeatedly(const std::function<int()>& command);

// What became of a command that moves something, by its result. The control unit may confirm it only when the movement
// has ended, and answers others meanwhile.
enum class Movement { Confirmed, Unconfirmed, Failed };
Movement MovementAfter(int result);

// Whether a program ends the security access after its work, or leaves that to the control unit.
enum class AccessEnd { Left, Sent };
void EndAccess(AccessEnd end);
