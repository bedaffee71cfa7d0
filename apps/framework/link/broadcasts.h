#pragma once

#include <functional>

#include "apps/framework/link/ecu.h"

// How a control unit's broadcasts are switched off, while a test or a dump needs the data link or their silence. The
// functions run in the background, but for `forget`.
struct Broadcasts {
  std::function<Answer()> switchOff = [] { return AnswerTo(ecu.DisableBroadcast()); };
  std::function<bool()> switchOn = [] { return ecu.EnableBroadcast() == 0; };
  std::function<void()> forget;    // what they have told, in the status record
  std::function<bool()> areHeard;  // one has told something since

  // Steps of an operation. A control unit that refuses goes on broadcasting, which bars nothing.
  Answer Stop() const;
  // Owed as long as they may be off: until it is taken, or a broadcast comes in. True when they are on again.
  bool Resume() const;
  bool Start() const;  // the same, whoever may have switched them off

  // For a reset, after which each control unit broadcasts.
  static void WereReset();
};
