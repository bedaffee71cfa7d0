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

Word ReadRam(int address) { return ReadWord(ecu.ReadRAMData, uint8_t(address)); }

Word ReadEeprom(int address) {
  Word word;
  for (int attempt = 0; attempt < 4 && !word; ++attempt) word = ReadWord(ecu.ReadEEPROMData, uint16_t(address));
  return word;
}

void WriteEeprom(int address, int value) {
  // Control units may miss the first of two writes.
  for (int time = 0; time < 2; ++time) ecu.WriteEEPROMData(uint16_t(address), uint8_t(value), uint8_t(value >> 8));
}
