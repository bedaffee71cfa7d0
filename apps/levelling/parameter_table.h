#pragma once

#include <span>

#include "apps/framework/memory/eeprom_update.h"
#include "apps/framework/windows/number_field.h"

inline constexpr MemoryBlock LevellingParameterBlock = {.first = 0x54, .words = 12, .lastSummed = 23};

enum class ParameterGroup { LiftAxle, TractionHelp, Miscellaneous, Delays, SecondLevel };

// One bit of the block; the first choice, with the bit clear, is the default.
struct ParameterOption {
  ParameterGroup group;
  const char *name, *label;
  const char* choices[2];
  int byte;
  uint8_t bit;
  bool opensGroup = false;  // the group's other fields count only with it
};

// One byte of the block; signed where the range begins below 0.
struct ParameterNumber {
  ParameterGroup group;
  const char *name, *label, *unit;
  int byte;
  const char* byDefault;
  NumberRule rule;
};

extern const std::span<const ParameterOption> ParameterOptions;
extern const std::span<const ParameterNumber> ParameterNumbers;
