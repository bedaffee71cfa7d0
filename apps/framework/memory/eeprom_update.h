#pragma once

#include <vector>

#include "apps/framework/memory/memory_change.h"
#include "libs/rp1210/bytes.h"

// The two kinds of ChangeMemory: single words, and a block as a whole. Each tells the technician what failed, and is
// true when all is changed.

// The bits of `mask` take those of `value`; the others stay.
struct WordChange {
  int address, value, mask = 0xFFFF;
  bool isReadBack = true;  // else the acknowledgement counts
};

// Words first to last are summed, plus 1; the word behind them holds the sum.
struct ChecksumBlock {
  int first, last;
  enum Sum { OfBytes, OfWords } sum = OfBytes;

  bool IsSound(const Words& words) const;  // they hold all of it, and the sum
};

struct EepromLayout {
  std::vector<ChecksumBlock> blocks = {};  // other words have no checksum
  EcuMemory memory = {};
};

// Changes words, then the checksums of those blocks that they lie in; then the memory's `store`.
bool UpdateEeprom(QWidget* window, const std::vector<WordChange>& changes, const EepromLayout& layout);

// Words that are read and written together. Its bytes are in the order of the wire: 2i and 2i + 1 are the first and the
// second of word `first` + i. One of them is 1 plus the sum of others, modulo 256.
struct MemoryBlock {
  int first, words;
  int checksumByte = 0, firstSummed = 1, lastSummed;

  uint8_t Checksum(View bytes) const;
  bool IsSound(View bytes) const { return bytes[checksumByte] == Checksum(bytes); }
};

// In the background.
std::optional<Bytes> ReadBlock(const EcuMemory& memory, const MemoryBlock& block);

struct BlockChange {
  std::function<void(Bytes&)> edit;  // what was just read; in the background. The checksum is made afterwards
  std::vector<WordChange> before = {}, after = {};  // words outside the block, which are restored with it
  // Sees what was just read, in the background. False: nothing is written, and the caller tells why.
  std::function<bool(const Bytes&)> accepts = {};
};

// Writes `before`, 0 into the first word, and all words in rising order; reads them back; then the memory's `store`,
// and `after`. Without a serial number, the old words go back after a loss of the link only into a block with a wrong
// checksum whose every word is the old or the new one.
bool WriteBlock(QWidget* window, const EcuMemory& memory, const MemoryBlock& block, const BlockChange& change);
