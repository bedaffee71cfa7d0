#include "com/ecu_listing/message_filter.h"

#include <algorithm>

void MessageFilter::Add(int protocol, int sender, int parameter) {
  const auto entries = entries_.find(protocol);
  if (entries == entries_.end()) return;
  std::set<int>& parameters = entries->second[sender];
  if (parameter != All) parameters.insert(parameter);
}

void MessageFilter::Remove(int protocol, int sender, int parameter) {
  const auto entries = entries_.find(protocol);
  if (entries == entries_.end()) return;
  if (sender == All) return entries->second.clear();
  const auto entry = entries->second.find(sender);
  if (entry == entries->second.end()) return;
  entry->second.erase(parameter);
  if (parameter == All || entry->second.empty()) entries->second.erase(entry);
}

bool MessageFilter::Passes(int protocol, int sender, int parameter) const {
  if (std::ranges::all_of(entries_, [](const auto& entries) { return entries.second.empty(); })) return true;
  const auto entries = entries_.find(protocol);
  if (entries == entries_.end()) return false;
  const auto entry = entries->second.find(sender);
  return entry != entries->second.end() && (entry->second.empty() || entry->second.contains(parameter));
}
