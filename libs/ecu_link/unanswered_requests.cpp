#include "libs/ecu_link/unanswered_requests.h"

namespace {

using Role = UnansweredRequests::Role;

constexpr int ForgottenAfter = 10000, CatchingUpTime = 1000;  // ms

// By a bare 4. The loop's own requests only read, except for a switch of the mode.
bool MayBeAccepted(const RequestTemplate& request, Role role) {
  return role == Role::Command || request.haste != Haste::None;
}

}  // namespace

void UnansweredRequests::Add(const RequestTemplate& request, Role role, bool isRepeat, int64_t now, int64_t due) {
  entries_.push_back({request, role, now});
  if (request.doneWhenSilent) return;
  if (silentSince_ && !isRepeat) secondRequestDue_ = std::min(due, secondRequestDue_.value_or(due));
  // The long wait for a command that is sent once proves no more than one lost answer.
  if (!silentSince_) silentSince_ = request.isSentOnce && role == Role::Command ? due : now;
}

// Nothing ages while the control unit is behind: stalls may follow each other.
void UnansweredRequests::Forget(int64_t now) {
  while (!entries_.empty() && now - std::max(entries_.front().sent, lastSeenBehind_) >= ForgottenAfter) {
    entries_.pop_front();
    perhapsRefused_.clear();
  }
}

std::optional<int64_t> UnansweredRequests::SilentSince() const {
  return silentSince_ ? std::optional(std::max(*silentSince_, caughtUpAt_)) : std::nullopt;
}

// An answer repeats its request's head. J1587 parameters are never mistaken for one.
bool UnansweredRequests::LookAlike(const RequestTemplate& one, const RequestTemplate& other) const {
  return !one.answerPid && !other.answerPid && ReadReply(one.bytes, other.bytes, repeated_).kind == Reply::Answered;
}

bool UnansweredRequests::HasLookAlike(const RequestTemplate& request) const {
  return std::ranges::any_of(entries_, [&](const Entry& entry) { return LookAlike(request, entry.request); });
}

Reply::Kind UnansweredRequests::Meaning(View answer, const Entry& entry) const {
  if (entry.request.answerPid) return Reply::Other;
  const Reply::Kind kind = ReadReply(entry.request.bytes, answer, repeated_).kind;
  return kind == Reply::Accepted && !MayBeAccepted(entry.request, entry.role) ? Reply::Other : kind;
}

// The answer to an earlier sending of the same request is as good as its own, unless something between them outdates
// it: for a command any other command, for the loop's own requests a switch of the mode.
template <class Fits>
bool UnansweredRequests::MayBeAnothers(View request, Role role, const Fits& fits) const {
  const auto outdates = [role](const Entry& entry) {
    return entry.role == Role::Command &&
           (role == Role::Command ? entry.IsDueAnAnswer() : entry.request.haste == Haste::AtOnce);
  };
  return std::any_of(std::ranges::find_if(entries_, fits), entries_.end(), [&](const Entry& entry) {
    const bool isOfAnotherMoment = entry.request.sendWithin && &entry != &entries_.back();
    const bool isSame = std::ranges::equal(entry.request.bytes, request) && !isOfAnotherMoment;
    return !isSame && (fits(entry) || outdates(entry));
  });
}

// What is sent once can't be asked again, so it waits for every answer that may be a refusal. A control unit says 4 to
// what belongs to its other set of commands.
bool UnansweredRequests::HoldsBack(const RequestTemplate& request, Role role, bool isSentOnce) const {
  if (request.answerPid) return false;
  const auto isAlike = [&](const Entry& entry) {
    const bool maySayFour = MayBeAccepted(entry.request, entry.role) || (entry.request.isKwp && !request.isKwp);
    return entry.IsDueAnAnswer() && (LookAlike(request, entry.request) || (role == Role::Command && maySayFour));
  };
  if (!isSentOnce) return MayBeAnothers(request.bytes, role, isAlike);
  return std::ranges::any_of(entries_, [&](const Entry& entry) {
    return entry.role == Role::Marker ? isAlike(entry) : entry.IsDueAnAnswer();
  });
}

UnansweredRequests::Verdict UnansweredRequests::StrikeOff(View answer, View pending, int64_t now) {
  const auto fits = [&](const Entry& entry) { return Meaning(answer, entry) != Reply::Other; };
  const Place oldest = std::ranges::find_if(entries_, fits);
  if (oldest == entries_.end()) return {Verdict::Trusted};

  Verdict verdict = {Verdict::Trusted, ProveLateRefusal(answer, oldest)};
  if (pending.empty() || MayBeAnothers(pending, entries_.back().role, fits)) {
    verdict.answer = !pending.empty() && fits(entries_.back()) ? Verdict::Doubtful : Verdict::Earlier;
    if (oldest->IsDueAnAnswer()) caughtUpAt_ = now + CatchingUpTime;
    if (verdict.answer == Verdict::Earlier) lastSeenBehind_ = now;
  }
  entries_.erase(entries_.begin(), Meaning(answer, *oldest) == Reply::Pending ? oldest : oldest + 1);
  return verdict;
}

// A refusal behind a request that counted as done by silence may be a later request's. It wasn't if there is none, or
// if the first of them gets an answer of its own afterwards.
Bytes UnansweredRequests::ProveLateRefusal(View answer, Place struck) {
  const bool isRefusal = Meaning(answer, *struck) == Reply::Refused;
  const bool mayBeLaters = isRefusal && std::any_of(struck + 1, entries_.cend(), [&](const Entry& entry) {
                             return entry.IsDueAnAnswer() && Meaning(answer, entry) == Reply::Refused;
                           });
  const bool skipsOne = std::any_of(entries_.cbegin(), struck, std::mem_fn(&Entry::IsDueAnAnswer));
  Bytes earlier = std::exchange(perhapsRefused_, {});
  if (isRefusal && struck->request.doneWhenSilent) {
    if (!mayBeLaters) return struck->request.bytes;
    perhapsRefused_ = struck->request.bytes;
  }
  return skipsOne || mayBeLaters ? Bytes() : earlier;
}
