#pragma once

#include <algorithm>
#include <map>

#include "libs/rp1210/bytes.h"

// Counts for each poll the cycles in a row that have left it unanswered. What a poll brought is unknown again when it
// is refused, or from the third such cycle on.
class PollTally {
 public:
  enum class End { Answered, Refused, Unanswered };

  // False: what the poll brings is unknown now.
  bool Count(const Bytes& poll, End end) {
    int& missed = missed_[poll];
    missed = end == End::Answered ? 0 : end == End::Refused ? TooMany : std::min(missed + 1, TooMany);
    return missed < TooMany;
  }

 private:
  static constexpr int TooMany = 3;
  std::map<Bytes, int> missed_;
};
