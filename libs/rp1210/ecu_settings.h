#pragma once

#include <QString>
#include <optional>

#include "libs/rp1210/bytes.h"

// What makers tell only to their tools: how a control unit's seed becomes its key, fixed bytes of handshakes, part
// numbers. One section for each ECU family in ECUKEYS.INI of the Windows folder; the simulated control units read the
// same file. An unset value is nothing: then nothing is sent.
class EcuSettings {
 public:
  explicit EcuSettings(const QString& family) : family_(family) {}

  // The key for a seed of up to 8 bytes, both with their lowest byte first. Some control units know several rules.
  std::optional<Bytes> Key(View seed, const QString& rule = "Key") const;
  std::optional<Bytes> FixedBytes(const QString& name) const;  // hexadecimal, as "0D 20"
  QString Text(const QString& name, const QString& fallback = {}) const;

 private:
  QString family_;
};
