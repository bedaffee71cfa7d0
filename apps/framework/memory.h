#pragma once

#include <cstdint>
#include <optional>
#include <vector>

// A word of the control unit's memory. Its first byte on the wire is the low half.
using Word = std::optional<uint16_t>;

Word ReadRam(uint8_t address);
Word ReadEeprom(uint16_t address);  // up to four tries
bool WriteEeprom(uint16_t address, uint16_t value);

// The bits of `mask` take those of `value`; the others stay.
struct WordChange {
  uint16_t address, value, mask = 0xFFFF;
};

// Words first to last are summed, plus 1; the word behind them holds the sum.
struct ChecksumBlock {
  uint16_t first, last;
  enum Sum { OfBytes, OfWords } sum = OfBytes;
};

enum class UpdateResult {
  Done,
  Unreadable,  // nothing was written
  NotTaken,    // the old words were written back, if the control unit still answers
};

// Changes words and the checksums of their blocks. Everything is read before the first write, and read back after the
// last one. Takes long, so call it in the background, after RequestPermission.
UpdateResult UpdateEeprom(const std::vector<WordChange>& changes, const std::vector<ChecksumBlock>& blocks = {});
