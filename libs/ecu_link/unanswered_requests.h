#pragma once

#include <deque>

#include "libs/ecu_link/wire_forms.h"

// What was sent to a control unit and not answered yet. It answers in order, each sending once or never, and most
// answers don't tell which address they belong to. So a sending stays open until its own answer or a later one's has
// come; time alone forgets it only after 10 s. Times are those of the clock.
class UnansweredRequests {
 public:
  enum class Role { Own, Marker, Command };  // own: a poll or a step of the identification; command: a caller's

  struct Verdict {
    enum { Trusted, Doubtful, Earlier } answer;  // the pending request's, perhaps so, or surely not
    Bytes refusedLate = {};                      // a request that counted as done by silence, and is proved refused
  };

  explicit UnansweredRequests(RepeatedBytes repeated) : repeated_(std::move(repeated)) {}

  void Add(const RequestTemplate& request, Role role, bool isRepeat, int64_t now, int64_t due);
  void Forget(int64_t now);

  // Whether an answer that may still come would pass for this request's.
  bool HoldsBack(const RequestTemplate& request, Role role, bool isSentOnce) const;
  bool LookAlike(const RequestTemplate& one, const RequestTemplate& other) const;  // their answers
  bool HasLookAlike(const RequestTemplate& request) const;

  // Strikes off the oldest sending that the answer fits, and all before it.
  Verdict StrikeOff(View answer, View pending, int64_t now);

  // For a second after an answer to an earlier sending: the control unit is still working off its requests.
  bool IsCatchingUp(int64_t now) const { return now < caughtUpAt_; }

  // The silence lasts from the first sending after the control unit was last heard, but not while it catches up.
  void EndSilence() { silentSince_ = secondRequestDue_ = std::nullopt; }
  std::optional<int64_t> SilentSince() const;
  bool IsSecondRequestOverdue(int64_t now) const { return secondRequestDue_ && now >= *secondRequestDue_; }

 private:
  struct Entry {
    RequestTemplate request;
    Role role;
    int64_t sent;

    bool IsDueAnAnswer() const { return !request.answerPid && !request.doneWhenSilent; }
  };
  using Place = std::deque<Entry>::const_iterator;

  Reply::Kind Meaning(View answer, const Entry& entry) const;
  template <class Fits>
  bool MayBeAnothers(View request, Role role, const Fits& fits) const;
  Bytes ProveLateRefusal(View answer, Place struck);

  const RepeatedBytes repeated_;
  std::deque<Entry> entries_;  // oldest first
  int64_t caughtUpAt_ = 0, lastSeenBehind_ = 0;
  std::optional<int64_t> silentSince_, secondRequestDue_;
  Bytes perhapsRefused_;  // it counted as done by silence; then came a refusal that may be a later request's
};
