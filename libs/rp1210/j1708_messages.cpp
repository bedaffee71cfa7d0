#include "libs/rp1210/j1708_messages.h"

std::optional<J1708Frame> MultiSectionCollection::Add(const J1708Frame& section) {
  constexpr size_t MostAtOnce = 50;
  const Bytes& bytes = section.data;  // count, carried PID, last and this section's number, data
  if (bytes.size() < 3 || bytes[0] < 2 || bytes.size() < 1u + bytes[0]) return std::nullopt;
  const uint8_t pid = bytes[1];
  const int last = bytes[2] >> 4, number = bytes[2] & 0x0F;
  const View data = View(bytes).subspan(3, bytes[0] - 2);

  const std::pair key(section.mid, pid);
  if (const auto found = assemblies_.find(key); found != assemblies_.end()) {
    Assembly& assembly = found->second;
    if (number == assembly.received + 1 && last == assembly.last) {
      assembly.received = number;
      assembly.data.insert(assembly.data.end(), data.begin(), data.end());
      if (number < last) return std::nullopt;
      J1708Frame whole{section.timeStamp, false, section.mid, pid, std::move(assembly.data)};
      assemblies_.erase(found);
      return whole;
    }
    assemblies_.erase(found);
  }
  if (number == 0 && last > 0) {
    if (assemblies_.size() >= MostAtOnce) assemblies_.clear();
    assemblies_[key] = {last, 0, Bytes(data.begin(), data.end())};
  }
  return std::nullopt;
}
