#include "libs/ecu_link/identity.h"

namespace {

// FF stands for what isn't told.
bool IsBlank(const std::optional<Data>& answer) { return !answer || !answer->Tells(0, answer->size()); }

bool Contradict(const Data& one, const Data& other) {
  for (size_t at = 0; at < std::min(one.size(), other.size()); ++at)
    if (one[at] != other[at] && one[at] != 0xFF && other[at] != 0xFF) return true;
  return false;
}

}  // namespace

void Identity::Begin() {
  round_ = 0;
  hasGap_ = false;
  asked_.clear();
  settled_.clear();
}

std::optional<RequestTemplate> Identity::Next(const Steps& steps) const {
  const auto next = std::ranges::find_if(steps, [this](const RequestTemplate& step) {
    return !asked_.contains(step.bytes) && !settled_.contains(step.bytes);
  });
  return next == steps.end() ? std::nullopt : std::optional(*next);
}

std::optional<int> Identity::NextRound(const Steps& steps) {
  constexpr int Rounds = 3, GapPause = 1500;
  const bool isWhole = std::ranges::all_of(steps, [this](const auto& step) { return settled_.contains(step.bytes); });
  const bool wasSilent = settled_.empty() && !hasGap_;
  if (isWhole || wasSilent || round_ + 1 == Rounds) return std::nullopt;
  ++round_;
  asked_.clear();
  return std::exchange(hasGap_, false) ? GapPause : 0;
}

void Identity::Take(const Bytes& step, const std::optional<Data>& answer, bool hasGap) {
  hasGap |= IsBlank(answer) && told_.contains(step);
  if (!IsBlank(answer)) told_[step] = *answer;
  if (hasGap)
    hasGap_ = true;
  else
    settled_.insert(step);
}

const Data* Identity::Told(const Bytes& step) const {
  const auto answer = told_.find(step);
  return answer == told_.end() || !settled_.contains(step) ? nullptr : &answer->second;
}

void Identity::Doubt() {
  constexpr int Times = 3;
  question_.clear();
  for (int time = 0; time < Times; ++time)
    for (const Bytes& step : tellWho_)
      if (told_.contains(step)) question_.push_back(step);
}

std::optional<Bytes> Identity::Question() const {
  return question_.empty() ? std::nullopt : std::optional(question_.front());
}

bool Identity::IsAnothers(const Bytes& step, const std::optional<Data>& answer) {
  const auto told = told_.find(step);
  if (told == told_.end() || std::ranges::count(tellWho_, step) == 0) return false;
  if (!IsBlank(answer)) {
    std::erase(question_, step);
    return Contradict(std::exchange(told->second, *answer), *answer);
  }
  if (const auto once = std::ranges::find(question_, step); once != question_.end()) question_.erase(once);
  return false;
}
