#pragma once

#include <QString>

// Names of SQLite files, as "HalDurJ1939".
namespace DataSource {

bool Register(const QString& name, const QString& file);  // false for an empty or invalid name
QString File(const QString& name);                        // empty when there is none

}  // namespace DataSource
