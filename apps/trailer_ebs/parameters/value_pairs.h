#pragma once

#include <variant>

#include "apps/trailer_ebs/parameters/fields.h"
#include "apps/trailer_ebs/parameters/generic_io.h"

// Two thresholds of a generic I/O function, of which the first must lie above the second.
struct PairRule {
  struct Value {
    const char *box, *label;
    Range range;
    int proposal;
  };
  using Told = std::array<std::optional<int>, 2>;

  const char *window, *title, *unit;
  std::array<Value, 2> values;
  int leastGap;
  const char *wrongOrder, *tooClose;
  int blamed;      // the value that those two messages lead to
  Told (*read)();  // from the ECU's memory
  int helpContext;
  const char* note = "";

  std::variant<ValuePair, Complaint> Take(const QString& higher, const QString& lower) const;
};

extern const PairRule LiftAxlePressures, SpeedSwitchThresholds;
