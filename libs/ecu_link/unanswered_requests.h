#pragma once

#include <deque>

#include "libs/ecu_link/wire_forms.h"

// What was sent to a control unit and not answered yet. It answers in order, each sending once or never, and most
// answers don't tell which address they belong to. Times are those of the clock.
class UnansweredRequests {
 public:
  static constexpr int LateBy = 400;  // ms; an answer that hasn't come this long after it was due is lost

  struct Sending {
    Bytes request;   // empty when a J1587 parameter answers it: those are never mistaken
    bool isCommand;  // a caller's, which a bare 4 may answer; the loop's own requests only read
    bool isRepeat;
    int64_t sent, due;
  };

  explicit UnansweredRequests(RepeatedBytes repeated) : repeated_(std::move(repeated)) {}

  void Add(Sending sending);
  void PutOffLast(int64_t due);

  // Whether a request must wait, because an answer that may still come would pass for its own.
  bool HoldsBack(View request, bool isCommand, bool isSentOnce, int64_t now) const;

  // Strikes off the oldest sending that the answer fits, and all before it. True when the answer can't be trusted to be
  // the pending request's, because it fits another one.
  bool StrikeOff(View answer, View pending, int64_t now);

  // The silence lasts from the first sending after the control unit was last heard.
  void EndSilence(int64_t now);
  std::optional<int64_t> SilentSince() const;
  bool IsSecondRequestOverdue(int64_t now) const;  // within the silence

 private:
  struct Entry : Sending {
    int64_t lostAt;
    bool isInSilence = true;
  };

  bool HasSameAnswer(const Entry& entry, View request, bool isCommand) const;

  const RepeatedBytes repeated_;
  std::deque<Entry> entries_;  // oldest first
};
