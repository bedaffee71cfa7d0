#include "simulator/ecus/proprietary_ecu.h"

#include <cmath>

namespace {

constexpr uint8_t SendKey = 0x06, WriteWord = 0x13, ReadFarWord = 0x29, WriteFarWord = 0x2A;

}  // namespace

ProprietaryEcu::ProprietaryEcu(const EcuPlace& place, const ProprietaryFamily& family)
    : J1587Ecu(place, family.identity), family_(family) {
  Preset("swing", 1);
  Preset("answers", 0x02, family_.identity.version);
  Preset("answers", 0x08, family_.identity.type);
  for (const auto& cell : family_.memory) Preset(cell.memory, cell.address, cell.content);
  for (const auto& answer : family_.answers) Preset("answers", answer.command, answer.data);
  for (const auto& broadcast : family_.broadcasts)
    Every(broadcast.period, [this, &broadcast] { Send({Joined({{Identity().mid}, broadcast.parameters})}); });
}

int ProprietaryEcu::Swing(int most) const {
  constexpr double MillisecondsPerRadian = 1500;
  return int(std::lround(most * Value("swing") * (1 + std::sin(Now() / MillisecondsPerRadian)) / 2));
}

std::optional<Bytes> ProprietaryEcu::Answer(uint8_t command, View data) {
  auto answer = ReadOrWrite(command, data);
  const int address = data.empty() ? -1 : data[0];
  for (const auto& live : family_.live)
    if (answer && answer->size() > 1 && live.command == command && (live.address < 0 || live.address == address))
      (*answer)[1] = uint8_t(std::min(255, (*answer)[1] + Swing(live.swing)));
  return answer;
}

std::optional<Bytes> ProprietaryEcu::ReadOrWrite(uint8_t command, View data) {
  if (const Bytes answer = Read("answers", command, 0); !answer.empty()) return Joined({{command}, answer});

  const size_t addressLength = command == ReadFarWord || command == WriteFarWord ? 2 : 1;
  const int address = data.size() < addressLength ? -1 : addressLength == 2 ? data[0] | data[1] << 8 : data[0];
  switch (command) {
    case SendKey:
      return IsKey(data, Identity().family, family_.keyRule) ? Accepted : Refused;
    case ReadFarWord:
      if (address < 0 || IsRefused("EEPROM", address)) return Refused;
      return Joined({{command}, Read("EEPROM", address)});
    case WriteWord:
    case WriteFarWord:
      if (data.size() < addressLength + 2 || IsRefused("EEPROM", address)) return Refused;
      Write("EEPROM", address, {data[addressLength], data[addressLength + 1]});
      return Accepted;
  }
  return J1587Ecu::Answer(command, data);
}
