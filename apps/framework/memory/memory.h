#pragma once

#include <optional>
#include <vector>

#include "apps/framework/link/link.h"

// A word of the control unit's memory, 0 to 0xFFFF. Its first byte on the wire is the low half.
using Word = std::optional<int>;

// For the background.
Word ReadRam(int address);     // one try; none while the link is down
Word ReadEeprom(int address);  // Retried
bool WriteEepromOnce(int address, int value);
bool WriteEeprom(int address, int value);  // twice; read it back

// By a word or a refusal: a control unit that fell silent a moment ago doesn't count as lost yet. Retried.
bool EcuAnswers();

// For Program::serialNumber.
SerialNumberReader SerialNumberIn(std::vector<int> eepromWords);
