#pragma once

#include <span>
#include <vector>

class QWidget;

// The bits of `mask` take those of `value`; the others stay.
struct WordChange {
  int address, value, mask = 0xFFFF;
};

// Words first to last are summed, plus 1; the word behind them holds the sum.
struct ChecksumBlock {
  int first, last;
  enum Sum { OfBytes, OfWords } sum = OfBytes;
};

// Changes words of the EEPROM behind security access, with the checksums of those blocks that they lie in. Everything
// is read before the first write, and read back. What the control unit doesn't take whole it gets back as it was, after
// a loss of the link as soon as that is over. Tells the technician what failed; true when all is changed.
bool UpdateEeprom(QWidget* window, const std::vector<WordChange>& changes, std::span<const ChecksumBlock> blocks,
                  const char* refusedTitle = "Error Updating Parameters");
