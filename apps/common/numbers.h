#pragma once

#include <QString>
#include <optional>

// Numbers look the same in every language: 1,234.5
struct NumberFormat {
  int leastDecimals = 0, mostDecimals = 0;
  bool groups = true;  // of three digits, behind commas
};
QString FormatNumber(double value, const NumberFormat& format = {});

// A text that is a number and nothing else, blanks around it apart: a minus sign, digits, a point and decimals. Commas
// may be missing; where they stand they make groups of three.
std::optional<double> ParseNumber(const QString& text);
