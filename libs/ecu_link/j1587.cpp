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

std::string Digits(const Bytes& bytes) {
  std::string digits;
  for (const uint8_t byte : bytes) {
    digits += char('0' + (byte >> 4));
    digits += char('0' + (byte & 0x0F));
  }
  return digits;
}

std::string DigitsIn(const Data& data, size_t place, size_t length) {
  return data.Tells(place, length) ? Digits(Bytes(data.begin() + place, data.begin() + place + length)) : std::string();
}

PartIdentity DecodePartIdentity(const Bytes& words, const EcuSettings& settings) {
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

std::optional<Bytes> IdentityWords::Pick(const std::vector<std::pair<int, int>>& bytes) const {
  Data picked;
  for (const auto& [address, place] : bytes) {
    const auto word = words_.find(address);
    if (word == words_.end()) return std::nullopt;
    picked.push_back(word->second[place]);
  }
  return picked.Tells(0, picked.size()) ? std::optional<Bytes>(picked) : std::nullopt;
}

std::optional<Bytes> IdentityWords::Words(int first, int count) const {
  std::vector<std::pair<int, int>> bytes;
  for (int address = first; address < first + count; ++address) bytes.insert(bytes.end(), {{address, 0}, {address, 1}});
  return Pick(bytes);
}

std::optional<PartIdentity> IdentityWords::Part(int first, const EcuSettings& settings) const {
  const auto words = Words(first, 3);
  if (!words) return std::nullopt;
  return DecodePartIdentity(*words, settings);
}
