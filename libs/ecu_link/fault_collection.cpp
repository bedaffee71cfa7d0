#include "libs/ecu_link/fault_collection.h"

#include <algorithm>
#include <tuple>

namespace {

constexpr size_t Capacity = 256;

auto Key(const FaultRecord& fault) { return std::tie(fault.Mid, fault.Code, fault.IsSid, fault.Fmi); }

}  // namespace

void FaultCollection::TakeList(const std::vector<FaultRecord>& list, bool storedApart) {
  const std::lock_guard lock(mutex_);
  const auto isActive = [&list](const FaultRecord& fault) {
    return std::ranges::any_of(list, [&](const auto& other) { return !other.Inactive && Key(other) == Key(fault); });
  };
  const auto hasHealed = [&](const FaultRecord& fault) { return !fault.Inactive && !isActive(fault); };
  if (storedApart) std::erase_if(faults_, hasHealed);
  for (FaultRecord& fault : faults_) fault.Inactive |= hasHealed(fault);
  for (const FaultRecord& fault : list)
    if (!fault.Inactive || !isActive(fault)) Put(fault, storedApart);
}

void FaultCollection::AddStored(const FaultRecord& fault) {
  const std::lock_guard lock(mutex_);
  Put(fault, true);
}

void FaultCollection::Put(const FaultRecord& fault, bool storedApart) {
  const auto same = std::ranges::find_if(faults_, [&](const FaultRecord& other) {
    return Key(other) == Key(fault) && (!storedApart || other.Inactive == fault.Inactive);
  });
  if (same != faults_.end())
    *same = fault;
  else if (faults_.size() < Capacity)
    faults_.push_back(fault);
}

void FaultCollection::SetParts(size_t count) {
  const std::lock_guard lock(mutex_);
  toldParts_.assign(count, false);
}

void FaultCollection::SetTold(bool isTold, size_t part) {
  const std::lock_guard lock(mutex_);
  if (part < toldParts_.size()) toldParts_[part] = isTold;
}

bool FaultCollection::IsWhole() const {
  const std::lock_guard lock(mutex_);
  return Now().isWhole;
}

FaultCollection::Snapshot FaultCollection::Now() const {
  return {faults_, std::count(toldParts_.begin(), toldParts_.end(), false) == 0};
}

void FaultCollection::Clear() {
  const std::lock_guard lock(mutex_);
  faults_.clear();
  toldParts_.assign(toldParts_.size(), false);
}

int FaultCollection::Count(bool inactive) const {
  const std::lock_guard lock(mutex_);
  return std::count_if(faults_.begin(), faults_.end(), [&](const auto& fault) { return fault.Inactive == inactive; });
}

std::vector<FaultRecord> FaultCollection::All() const {
  const std::lock_guard lock(mutex_);
  return faults_;
}

void FaultCollection::Lock() {
  const std::lock_guard lock(mutex_);
  locked_[std::this_thread::get_id()] = Now();
}

void FaultCollection::Unlock() {
  const std::lock_guard lock(mutex_);
  locked_.erase(std::this_thread::get_id());
}

int FaultCollection::LockedCount() const {
  const std::lock_guard lock(mutex_);
  const auto mine = locked_.find(std::this_thread::get_id());
  return mine == locked_.end() ? 1 : int(mine->second.faults.size());
}

int FaultCollection::CopyAll(FaultRecord* records) {
  if (!records) return 1;
  const std::lock_guard lock(mutex_);
  const auto mine = locked_.extract(std::this_thread::get_id());
  const auto [faults, isWhole] = mine ? mine.mapped() : Now();
  std::ranges::copy(faults, records);
  return isWhole ? 0 : 1;
}

std::vector<FaultRecord> ParseFaultList(uint8_t mid, View data) {
  std::vector<FaultRecord> faults;
  if (data.empty()) return faults;
  View entries = data.subspan(1, std::min<size_t>(data[0], data.size() - 1));
  while (entries.size() >= 2) {
    const uint8_t character = entries[1];
    const bool isSid = character & 0x10, isStandard = character & 0x20, hasCount = character & 0x80;
    if (hasCount && entries.size() < 3) break;
    faults.push_back({.Mid = mid,
                      .Code = entries[0] + (isSid || isStandard ? 0 : 256),
                      .Fmi = character & 0x0F,
                      .IsSid = isSid,
                      .Inactive = (character & 0x40) != 0,
                      .Count = hasCount ? std::max<int>(entries[2], 1) : 1});
    entries = entries.subspan(hasCount ? 3 : 2);
  }
  return faults;
}

std::vector<FaultRecord> ParseKwpFaultList(uint8_t mid, View data) {
  std::vector<FaultRecord> faults;
  if (data.empty()) return faults;
  const size_t count = std::min<size_t>(data[0], (data.size() - 1) / 3);
  for (size_t i = 0; i < count; ++i) {
    const View entry = data.subspan(1 + 3 * i, 3);
    const bool active = (entry[2] >> 5 & 3) == 3;
    faults.push_back(
        {.Mid = mid, .Code = entry[1], .Fmi = entry[2] & 0x0F, .IsSid = 0, .Inactive = !active, .Count = 1});
  }
  return faults;
}
