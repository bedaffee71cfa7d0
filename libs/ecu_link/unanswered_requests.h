#pragma once

#include <deque>

#include "libs/ecu_link/wire_forms.h"

// What was sent to a control unit and not answered yet. It answers in order, each sending once or never, and most
// answers don't tell which address they belong to. So a sending stays open until its own answer or a later one's has
// come; time alone forgets it only after 10 s. Times are those of the clock.
class UnansweredRequests {
 public:
  // Own: a poll or a step of the identification; command: a caller's; probe: a marker behind one that still waits.
  enum class Role { Own, Marker, Probe, Command };

  struct Verdict {
    enum { Trusted, Doubtful, Earlier } answer;  // the pending request's, perhaps so, or surely not
    Bytes refusedLate = {};                      // a request that counted as done by silence, and is proved refused
    bool mayEndSlowWork = false;                 // the control unit may be away behind it
  };

  explicit UnansweredRequests(RepeatedBytes repeated) : repeated_(std::move(repeated)) {}

  // Silence to a request may have its reason there, unless it is sure to be answered.
  void Add(const RequestTemplate& request, Role role, bool isSure, int64_t now, int64_t due);
  void Forget(int64_t now);

  // Whether an answer that may still come would pass for this request's.
  bool HoldsBack(const RequestTemplate& request, Role role, bool isSentOnce) const;
  bool IsOpen(const RequestTemplate& request) const;
  // The first of these reads whose answer looks like none that is awaited, nor like the held request's.
  std::optional<RequestTemplate> ChooseMarker(const std::vector<RequestTemplate>& reads,
                                              const RequestTemplate& held) const;

  // Strikes off the oldest sending that the answer fits, and all before it.
  Verdict StrikeOff(View answer, View pending, int64_t now);

  // For a second after an answer to an earlier sending: the control unit is still working off its requests.
  bool IsCatchingUp(int64_t now) const { return now < caughtUpAt_; }

  // The silence lasts from the first sending after the control unit was last heard, but not while it catches up.
  void EndSilence() { silentSince_ = sureSince_ = sureOneDue_ = std::nullopt; }
  std::optional<int64_t> SilentSince() const;
  bool IsSilentTo(Role role) const;  // the last request but for markers
  bool IsSureOneOverdue(int64_t now) const { return sureOneDue_ && now >= *sureOneDue_; }  // not the silence's first

 private:
  struct Entry {
    RequestTemplate request;
    Role role;
    int64_t sent;
    bool isOvertaken = false;  // a later request was answered first, see RequestTemplate::isConfirmedLate

    bool IsDueAnAnswer() const { return !request.answerPid && !request.doneWhenSilent && !isOvertaken; }
    bool IsMarker() const { return role == Role::Marker || role == Role::Probe; }
  };
  using Place = std::deque<Entry>::const_iterator;

  bool LookAlike(const RequestTemplate& one, const RequestTemplate& other) const;  // their answers
  Reply::Kind Meaning(View answer, const Entry& entry) const;
  template <class Fits>
  bool MayBeAnothers(View request, Role role, const Fits& fits) const;
  Bytes ProveLateRefusal(View answer, Place struck);

  const RepeatedBytes repeated_;
  std::deque<Entry> entries_;  // oldest first
  Bytes lastMarker_;           // until any answer comes
  int64_t caughtUpAt_ = 0, lastSeenBehind_ = 0;
  std::optional<int64_t> silentSince_, sureSince_, sureOneDue_;
  Bytes perhapsRefused_;  // it counted as done by silence; then came a refusal that may be a later request's
};
