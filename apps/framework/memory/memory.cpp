#include "apps/framework/memory/memory.h"

#include "apps/framework/link/ecu.h"

namespace {

template <class Read, class Address>
Word ReadWord(const Read& read, Address address) {
  uint8_t low = 0, high = 0;
  if (read(address, &low, &high) != 0) return std::nullopt;
  return low | high << 8;
}

}  // namespace

Word ReadRam(int address) { return LinkIsUp() ? ReadWord(ecu.ReadRAMData, uint8_t(address)) : std::nullopt; }

Word ReadEeprom(int address) {
  return Retried([address] { return ReadWord(ecu.ReadEEPROMData, uint16_t(address)); });
}

bool WriteEepromOnce(int address, int value) {
  return LinkIsUp() && ecu.WriteEEPROMData(uint16_t(address), uint8_t(value), uint8_t(value >> 8)) == 0;
}

// Control units may miss the first of two writes, or the second one's answer may be lost.
bool WriteEeprom(int address, int value) {
  const LinkWatch link;
  const bool first = WriteEepromOnce(address, value);
  return !link.WasLost() && (WriteEepromOnce(address, value) || first);
}

bool EcuAnswers() {
  return Retried([] {
    uint8_t low = 0, high = 0;
    return AnswerTo(ecu.ReadEEPROMData(1, &low, &high)) != Answer::None;
  });
}

SerialNumberReader SerialNumberIn(std::vector<int> eepromWords) {
  return [addresses = std::move(eepromWords)]() -> std::optional<std::vector<int>> {
    std::vector<int> words;
    for (const int address : addresses) {
      const auto word = ReadEeprom(address);
      if (!word) return std::nullopt;
      words.push_back(*word);
    }
    return words;
  };
}
