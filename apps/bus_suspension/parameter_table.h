#pragma once

#include <optional>

#include "libs/rp1210/bytes.h"

// A switch or a number of the parameter block, for the window and the report.
struct ParameterRow {
  struct Switch {
    int bit;
    const char *clear = "No", *set = "Yes";
  };
  int byte;  // also the parameter's number
  const char* description;
  std::optional<Switch> asSwitch = {};

  int Value(View block) const;  // 0 or 1 for a switch
  void Put(Bytes& block, int value) const;
};
extern const std::span<const ParameterRow> ParameterRows;

// How many levels the control unit takes in a calibration. The block's first word tells it.
int CalibrationLevels(View parameters);
