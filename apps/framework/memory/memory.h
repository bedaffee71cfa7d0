#pragma once

#include <optional>

// A word of the control unit's memory, 0 to 0xFFFF. Its first byte on the wire is the low half.
using Word = std::optional<int>;

Word ReadRam(int address);
Word ReadEeprom(int address);              // up to four tries
void WriteEeprom(int address, int value);  // read it back
