#include "libs/rp1210/ecu_settings.h"

#include <QStringList>

#include "platform/ini_file.h"

namespace {

uint64_t RotateLeft(uint64_t number, uint64_t by, int bits) {
  by %= bits;
  return by == 0 ? number : number << by | number >> (bits - by);
}

}  // namespace

QString EcuSettings::Text(const QString& name, const QString& fallback) const {
  return IniFile::ReadText("ECUKEYS.INI", family_, name, fallback);
}

std::optional<Bytes> EcuSettings::FixedBytes(const QString& name) const {
  Bytes bytes;
  for (const QString& text : Text(name).split(' ', Qt::SkipEmptyParts)) {
    bool valid = false;
    const uint byte = text.toUInt(&valid, 16);
    if (!valid || byte > 0xFF) return std::nullopt;
    bytes.push_back(byte);
  }
  if (bytes.empty()) return std::nullopt;
  return bytes;
}

// A rule is a list of steps such as "xor 5AC3, multiply 5, add 1F, rotate 3", applied in this order.
std::optional<Bytes> EcuSettings::Key(View seed, const QString& rule) const {
  if (seed.empty() || seed.size() > 8) return std::nullopt;
  const int bits = int(seed.size()) * 8;
  const uint64_t mask = ~uint64_t(0) >> (64 - bits);
  uint64_t number = 0;
  for (size_t i = 0; i < seed.size(); ++i) number |= uint64_t(seed[i]) << 8 * i;

  const QStringList steps = Text(rule).split(',', Qt::SkipEmptyParts);
  if (steps.isEmpty()) return std::nullopt;
  for (const QString& step : steps) {
    const QString word = step.simplified().section(' ', 0, 0).toLower();
    bool valid = false;
    const uint64_t value = step.simplified().section(' ', 1).toULongLong(&valid, 16);
    if (!valid) return std::nullopt;
    if (word == "xor")
      number ^= value;
    else if (word == "add")
      number += value;
    else if (word == "multiply")
      number *= value;
    else if (word == "rotate")
      number = RotateLeft(number, value, bits);
    else
      return std::nullopt;
    number &= mask;
  }

  Bytes key(seed.size());
  for (size_t i = 0; i < key.size(); ++i) key[i] = uint8_t(number >> 8 * i);
  return key;
}
