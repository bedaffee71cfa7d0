#include "apps/framework/memory.h"

#include <map>

#include "apps/framework/ecu.h"

namespace {

template <class Read>
Word ReadWord(const Read& read) {
  uint8_t low = 0, high = 0;
  if (read(&low, &high) != 0) return std::nullopt;
  return uint16_t(low | high << 8);
}

uint16_t Checksum(const std::map<uint16_t, uint16_t>& words, const ChecksumBlock& block) {
  int sum = 1;
  for (auto word = words.find(block.first); word != words.end() && word->first <= block.last; ++word)
    sum += block.sum == ChecksumBlock::OfWords ? word->second : (word->second & 0xFF) + (word->second >> 8);
  return uint16_t(sum);
}

// Control units may miss the first of two writes.
void Write(const std::vector<std::pair<uint16_t, uint16_t>>& words) {
  for (const auto& [address, value] : words)
    for (int time = 0; time < 2; ++time) WriteEeprom(address, value);
}

}  // namespace

Word ReadRam(uint8_t address) {
  return ReadWord([address](uint8_t* low, uint8_t* high) { return ecu.ReadRAMData(address, low, high); });
}

Word ReadEeprom(uint16_t address) {
  Word word;
  for (int attempt = 0; attempt < 4 && !word; ++attempt)
    word = ReadWord([address](uint8_t* low, uint8_t* high) { return ecu.ReadEEPROMData(address, low, high); });
  return word;
}

bool WriteEeprom(uint16_t address, uint16_t value) {
  return ecu.WriteEEPROMData(address, uint8_t(value), uint8_t(value >> 8)) == 0;
}

UpdateResult UpdateEeprom(const std::vector<WordChange>& changes, const std::vector<ChecksumBlock>& blocks) {
  std::map<uint16_t, uint16_t> words;
  const auto read = [&words](uint16_t first, uint16_t last) {
    for (auto address = first; address <= last; ++address) {
      if (words.contains(address)) continue;
      const auto word = ReadEeprom(address);
      if (!word) return false;
      words[address] = *word;
    }
    return true;
  };
  for (const auto& change : changes)
    if (!read(change.address, change.address)) return UpdateResult::Unreadable;
  for (const auto& block : blocks)
    if (!read(block.first, block.last + 1)) return UpdateResult::Unreadable;

  // In the order of writing, checksums last.
  std::vector<std::pair<uint16_t, uint16_t>> before, after;
  const auto change = [&](uint16_t address, uint16_t value) {
    before.emplace_back(address, words[address]);
    words[address] = value;
    after.emplace_back(address, value);
  };
  for (const auto& [address, value, mask] : changes)
    change(address, uint16_t((words[address] & ~mask) | (value & mask)));
  for (const auto& block : blocks) change(block.last + 1, Checksum(words, block));

  Write(after);
  for (const auto& [address, value] : after) {
    if (ReadEeprom(address) == value) continue;
    Write(before);
    return UpdateResult::NotTaken;
  }
  return UpdateResult::Done;
}
