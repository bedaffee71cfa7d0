#include "libs/ecu_link/j1587.h"

#include <cstdio>

void WalkParameters(View parameters, size_t escapeLength, const std::function<void(int pid, const Data& data)>& call) {
  while (!parameters.empty()) {
    int pid = parameters[0];
    parameters = parameters.subspan(1);
    if (pid == Pid::SecondPage) {
      if (parameters.empty()) return;
      pid = 256 + parameters[0];
      parameters = parameters.subspan(1);
    }
    size_t length = 1;
    if (pid == Pid::Escape)
      length = escapeLength;
    else if (pid % 256 >= 192)
      length = parameters.empty() ? 0 : 1 + parameters[0];
    else if (pid % 256 >= 128)
      length = 2;
    length = std::min(length, parameters.size());
    call(pid, Data(parameters.first(length)));
    parameters = parameters.subspan(length);
  }
}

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

std::string Digits(std::initializer_list<uint8_t> bytes) {
  std::string digits;
  for (const uint8_t byte : bytes) {
    digits += char('0' + (byte >> 4));
    digits += char('0' + (byte & 0x0F));
  }
  return digits;
}

PartIdentity DecodePartIdentity(const std::array<uint8_t, 6>& words, const EcuSettings& settings) {
  const bool marked = words[5] & 0x80;
  char number[16];
  std::snprintf(number, sizeof number, "%03d%03d%d", (words[1] & 3) * 256 + words[0],
                (words[2] & 0x0F) * 64 + (words[1] >> 2), words[2] >> 4);
  char week[8], year[8] = "";
  std::snprintf(week, sizeof week, "%02d", words[4] & 0x3F);
  const int century = words[4] >> 6;
  if (century <= 1) std::snprintf(year, sizeof year, "/%d%02d", 19 + century, words[5] & 0x7F);
  return {settings.Text(marked ? "PartNumberPrefixMarked" : "PartNumberPrefix").toStdString() + number,
          std::string(week) + year};
}
