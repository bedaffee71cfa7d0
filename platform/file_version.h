#pragma once

#include <QString>
#include <optional>

struct FileVersion {
  QString name, product, version;  // "Skarn32", "ECU link library", "1.0.0"
};

// The version that one of the suite's binaries carries; nothing for other files.
std::optional<FileVersion> ReadFileVersion(const QString& file);
