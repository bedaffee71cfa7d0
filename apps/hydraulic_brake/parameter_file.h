#pragma once

#include <QString>
#include <cstdint>
#include <optional>
#include <vector>

// The parameter set that a workshop gets for one vehicle: its VIN, then the bytes as decimal numbers.
struct ParameterSetFile {
  QString vin;
  std::vector<uint8_t> bytes;  // twelve at most, however many follow

  bool operator==(const ParameterSetFile&) const = default;

  static QString Path();
  // Nothing when it is no such text. Commas or line ends part the items; the VIN may stand in quotes.
  static std::optional<ParameterSetFile> Parse(const QByteArray& content);
  static std::optional<ParameterSetFile> Read(const QString& path);
};
