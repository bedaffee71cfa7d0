#include "apps/common/numbers.h"

#include <QRegularExpression>
#include <algorithm>
#include <cmath>

QString FormatNumber(double value, const NumberFormat& format) {
  const int most = std::max(format.leastDecimals, format.mostDecimals);
  const double scale = std::pow(10.0, most);
  const double rounded = std::round(value * scale) / scale;  // a half away from 0
  const auto digits = QString::number(std::abs(rounded), 'f', most);
  auto whole = digits.section('.', 0, 0), decimals = digits.section('.', 1);
  while (decimals.size() > format.leastDecimals && decimals.endsWith('0')) decimals.chop(1);
  if (format.groups)
    for (auto place = whole.size() - 3; place > 0; place -= 3) whole.insert(place, ',');
  return (rounded < 0 ? "-" : "") + whole + (decimals.isEmpty() ? "" : "." + decimals);
}

std::optional<double> ParseNumber(const QString& text) {
  static const QRegularExpression number(R"(^-?([0-9]+|[1-9][0-9]{0,2}(,[0-9]{3})+)?(\.[0-9]*)?$)");
  auto digits = text.trimmed();
  if (!number.match(digits).hasMatch()) return std::nullopt;
  bool isNumber = false;
  const double value = digits.remove(',').toDouble(&isNumber);
  return isNumber ? std::optional(value) : std::nullopt;
}
