#include "libs/ecu_link/unanswered_requests.h"

namespace {

using Role = UnansweredRequests::Role;

constexpr int ForgottenAfter = 10000, CatchingUpTime = 1000;  // ms
constexpr int SlowAnswer = 650;                               // ms; usual, however soon a request is repeated

// By a bare 4. The loop's own requests only read, except for a switch of the mode.
bool MayBeAccepted(const RequestTemplate& request, Role role) {
  return role == Role::Command || request.haste != Haste::None;
}

}  // namespace

void UnansweredRequests::Add(const RequestTemplate& request, Role role, bool isSure, int64_t now, int64_t due) {
  entries_.push_back({request, role, now});
  if (entries_.back().IsMarker()) lastMarker_ = request.bytes;
  if (request.doneWhenSilent) return;
  if (isSure && !sureSince_) sureSince_ = now;
  if (isSure && silentSince_ && !sureOneDue_) sureOneDue_ = std::max(due, *sureSince_ + SlowAnswer);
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

bool UnansweredRequests::IsSilentTo(Role role) const {
  const auto last = std::find_if_not(entries_.rbegin(), entries_.rend(), std::mem_fn(&Entry::IsMarker));
  return silentSince_ && last != entries_.rend() && last->role == role && !last->request.doneWhenSilent;
}

// An answer repeats its request's head. J1587 parameters are never mistaken for one.
bool UnansweredRequests::LookAlike(const RequestTemplate& one, const RequestTemplate& other) const {
  return !one.answerPid && !other.answerPid && ReadReply(one, other.bytes, repeated_).kind == Reply::Answered;
}

bool UnansweredRequests::IsOpen(const RequestTemplate& request) const {
  return std::ranges::any_of(entries_, [&](const Entry& entry) { return entry.request.bytes == request.bytes; });
}

// In a silence the same one again, so that the others stay fresh. One that is open itself gets there too, by one answer
// for each of its sendings.
std::optional<RequestTemplate> UnansweredRequests::ChooseMarker(const std::vector<RequestTemplate>& reads,
                                                                const RequestTemplate& held) const {
  const std::function<bool(const RequestTemplate&)> wishes[] = {
      [this](const RequestTemplate& read) { return read.bytes == lastMarker_; },
      [this](const RequestTemplate& read) {
        return std::ranges::none_of(entries_, [&](const Entry& entry) { return LookAlike(read, entry.request); });
      },
      [this](const RequestTemplate& read) { return !HoldsBack(read, Role::Marker, false); },
  };
  for (const auto& isWished : wishes)
    for (const RequestTemplate& read : reads)
      if (!read.answerPid && !LookAlike(read, held) && isWished(read)) return read;
  return std::nullopt;
}

// A refusal that names no service isn't a probe's, which has been answered before.
Reply::Kind UnansweredRequests::Meaning(View answer, const Entry& entry) const {
  if (entry.request.answerPid) return Reply::Other;
  const Reply::Kind kind = ReadReply(entry.request, answer, repeated_).kind;
  const bool isNameless =
      kind == Reply::Refused && (answer.size() < 2 || answer[0] == Reply::Refuses || answer[1] == 0);
  if (entry.role == Role::Probe && isNameless) return Reply::Other;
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
  return std::ranges::any_of(
      entries_, [&](const Entry& entry) { return entry.IsMarker() ? isAlike(entry) : entry.IsDueAnAnswer(); });
}

// What is confirmed late stays open when a later request is answered first, and from then on gives way to others.
UnansweredRequests::Verdict UnansweredRequests::StrikeOff(View answer, View pending, int64_t now) {
  lastMarker_.clear();
  const auto mayAnswer = [&](const Entry& entry) { return Meaning(answer, entry) != Reply::Other; };
  const bool isPrompt = std::ranges::any_of(
      entries_, [&](const Entry& entry) { return !entry.request.isConfirmedLate && mayAnswer(entry); });
  const auto fits = [&](const Entry& entry) { return mayAnswer(entry) && !(isPrompt && entry.isOvertaken); };
  const Place oldest = std::ranges::find_if(entries_, fits);
  if (oldest == entries_.end()) return {Verdict::Trusted};

  Verdict verdict = {Verdict::Trusted, ProveLateRefusal(answer, oldest)};
  const Entry& last = entries_.back();
  const bool isProbed = last.role == Role::Probe;
  if (pending.empty() || MayBeAnothers(pending, isProbed ? Role::Command : last.role, fits)) {
    verdict.answer = !pending.empty() && !isProbed && fits(last) ? Verdict::Doubtful : Verdict::Earlier;
    if (oldest->IsDueAnAnswer() && oldest->role != Role::Probe) caughtUpAt_ = now + CatchingUpTime;
    if (verdict.answer == Verdict::Earlier) lastSeenBehind_ = now;
  }
  verdict.mayEndSlowWork = std::ranges::any_of(entries_, [&](const Entry& entry) {
    const Reply::Kind kind = Meaning(answer, entry);
    return entry.request.isSlow && (kind == Reply::Accepted || kind == Reply::Answered);
  });
  const bool isAtWork = Meaning(answer, *oldest) == Reply::Pending;
  if (isAtWork) lastSeenBehind_ = now;
  const auto place = entries_.begin() + (oldest - entries_.cbegin());
  const auto isSettled = [](const Entry& entry) { return !entry.request.isConfirmedLate; };
  const auto left = std::remove_if(entries_.begin(), place, isSettled);
  std::for_each(entries_.begin(), left, [](Entry& entry) { entry.isOvertaken = true; });
  entries_.erase(left, isAtWork ? place : place + 1);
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
