#pragma once

#include <QRegularExpression>
#include <QString>
#include <cmath>
#include <optional>

// The number that a typed text begins with. Blanks are skipped; "&H" and "&O" lead hexadecimal
// and octal digits.
inline std::optional<double> FindLeadingNumber(QString text) {
  static const QRegularExpression number(
      R"(^(?:&H([0-9A-F]+)|&O([0-7]+)|[-+]?(?:[0-9]+\.?[0-9]*|\.[0-9]+)(?:E[-+]?[0-9]+)?))",
      QRegularExpression::CaseInsensitiveOption);
  const auto found = number.match(text.remove(' ').remove('\t'));
  if (!found.hasMatch()) return std::nullopt;
  const bool isHexadecimal = found.capturedLength(1) > 0;
  if (!isHexadecimal && found.capturedLength(2) == 0) return found.captured().toDouble();  // too large: infinite
  double value = 0;
  for (const QChar digit : found.captured(isHexadecimal ? 1 : 2))
    value = value * (isHexadecimal ? 16 : 8) + QString(digit).toInt(nullptr, 16);
  return value;
}

inline double LeadingNumber(const QString& text) { return FindLeadingNumber(text).value_or(0); }

// To the nearest whole number, a half to the even one.
inline double RoundHalfToEven(double value) { return std::nearbyint(value); }
