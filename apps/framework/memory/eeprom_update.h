#pragma once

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

struct EepromLayout {
  std::vector<ChecksumBlock> blocks;  // other words have no checksum
  std::vector<int> serialNumber;      // words by which the control unit is known again
};

// Changes words of the EEPROM behind security access, with the checksums of those blocks that they lie in. Everything
// is read before the first write, and each word read back. What the control unit doesn't take whole it gets back as it
// was, after a loss of the link as soon as that is over. The program takes no other commands meanwhile. Tells the
// technician what failed; true when all is changed.
bool UpdateEeprom(QWidget* window, const std::vector<WordChange>& changes, const EepromLayout& layout,
                  const char* refusedTitle = "Error Updating Parameters");
