#include "libs/ecu_link/unanswered_requests.h"

namespace {

constexpr size_t MostRemembered = 256;  // more than go out before any link counts as lost
constexpr int BetweenAnswers = 500;     // ms at most, while a control unit works off what it was sent

}  // namespace

void UnansweredRequests::Add(Sending sending) {
  if (entries_.size() == MostRemembered) entries_.pop_front();
  const int64_t lostAt = sending.due + LateBy;
  entries_.push_back({std::move(sending), lostAt});
}

void UnansweredRequests::PutOffLast(int64_t due) {
  if (entries_.empty()) return;
  entries_.back().due = due;
  entries_.back().lostAt = due + LateBy;
}

bool UnansweredRequests::HasSameAnswer(const Entry& entry, View request, bool isCommand) const {
  if (entry.isCommand && isCommand) return true;
  return ReadReply(request, entry.request, repeated_).kind == Reply::Answered;  // an answer repeats its request's head
}

// What is sent once can't be asked again, so it waits for every answer, a refusal too. Polls don't wait in a silence:
// the link may be lost, and only they find that out.
bool UnansweredRequests::HoldsBack(View request, bool isCommand, bool isSentOnce, int64_t now) const {
  return !request.empty() && std::ranges::any_of(entries_, [&](const Entry& entry) {
    if (entry.request.empty() || now >= entry.lostAt || (entry.isInSilence && !isCommand)) return false;
    return isSentOnce || (!std::ranges::equal(entry.request, request) && HasSameAnswer(entry, request, isCommand));
  });
}

bool UnansweredRequests::StrikeOff(View answer, View pending, int64_t now) {
  const auto kindFor = [&](const Entry& entry) { return ReadReply(entry.request, answer, repeated_).kind; };
  const auto fits = [&](const Entry& entry) {
    return kindFor(entry) != Reply::Other && (entry.isCommand || kindFor(entry) != Reply::Accepted);
  };
  const auto oldest = std::ranges::find_if(entries_, fits);
  if (oldest == entries_.end()) return false;
  const bool fitsAnother = std::any_of(oldest, entries_.end(), [&](const Entry& entry) {
    return fits(entry) && !std::ranges::equal(entry.request, pending);
  });
  entries_.erase(entries_.begin(), kindFor(*oldest) == Reply::Pending ? oldest : oldest + 1);
  for (Entry& entry : entries_) entry.lostAt = now + BetweenAnswers;
  return fitsAnother;
}

void UnansweredRequests::EndSilence(int64_t now) {
  std::erase_if(entries_, [now](const Entry& entry) { return now >= entry.lostAt; });
  for (Entry& entry : entries_) entry.isInSilence = false;
}

std::optional<int64_t> UnansweredRequests::SilentSince() const {
  const auto first = std::ranges::find_if(entries_, &Entry::isInSilence);
  return first == entries_.end() ? std::nullopt : std::optional(first->sent);
}

bool UnansweredRequests::IsSecondRequestOverdue(int64_t now) const {
  const auto first = std::ranges::find_if(entries_, &Entry::isInSilence);
  return first != entries_.end() && std::any_of(first + 1, entries_.end(), [now](const Entry& entry) {
           return !entry.isRepeat && now >= entry.due;
         });
}
