#include "platform/data_source.h"

#include <algorithm>

#include "platform/settings_store.h"

namespace {
const QString Sources = "SOFTWARE\\ODBC\\ODBC.INI\\";
}

namespace DataSource {

bool Register(const QString& name, const QString& file) {
  const QString forbidden = "[]{}(),;?*=!@\\";
  const auto isForbidden = [&](QChar c) { return c.isNull() || forbidden.contains(c); };
  if (name.trimmed().isEmpty() || std::any_of(name.begin(), name.end(), isForbidden)) return false;
  return SettingsStore::Write(Hive::LocalMachine, Sources + name, "DBQ", file);
}

QString File(const QString& name) {
  return name.isEmpty() ? QString() : SettingsStore::ReadText(Hive::LocalMachine, Sources + name, "DBQ");
}

}  // namespace DataSource
