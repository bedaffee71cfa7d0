#pragma once

#include <span>
#include <vector>

#include "apps/framework/faults/faults.h"

// The faults that the hydraulic ABS ECU can report. The reference of a row names its counters, as "31, 55 LSB".
extern const std::span<const FaultRow> HydraulicAbsFaultTable;

// How to repair a fault, by the number in its row, in English; empty when there is no text.
QString HydraulicAbsRepairText(int number);

// Where the ECU counts how often a fault came again: the same byte of one or two EEPROM words.
struct CounterPlace {
  std::vector<int> words = {};
  bool isHighByte = false;
};
CounterPlace CounterPlaceOf(const FaultRow& row);
