#pragma once

#include <QByteArray>
#include <QString>
#include <QStringList>
#include <cstdint>
#include <optional>
#include <variant>

#include "platform/root_lock.h"

enum class Hive { CurrentUser, LocalMachine };

// Text may hold NUL characters; numbers have 32 bits.
using SettingValue = std::variant<QString, uint32_t, QByteArray>;

// The settings registry of the installed machine. Keys and value names ignore letter case; several processes read and
// write at once. An empty value name is the key's default value.
namespace SettingsStore {

// The suite's own settings, in both hives.
inline constexpr char SuiteKey[] = "SOFTWARE\\Halvane DURNO\\Halvane DURNO PC Diagnostics";

enum class Created { No, New, Existing };

QString File();
bool IsReadable();  // false when the file is there but damaged or withheld; then nothing is read or written

std::optional<SettingValue> Read(Hive hive, const QString& key, const QString& name);
QString ReadText(Hive hive, const QString& key, const QString& name, const QString& fallback = {});
bool Write(Hive hive, const QString& key, const QString& name, const SettingValue& value);
bool Remove(Hive hive, const QString& key, const QString& name);
Created CreateKey(Hive hive, const QString& key);
QStringList SubKeys(Hive hive, const QString& key);
QStringList ValueNames(Hive hive, const QString& key);

// Gathers what this thread writes and saves it at once. Other writers wait until it goes.
class Batch {
 public:
  Batch();
  ~Batch();
  Batch(const Batch&) = delete;
  Batch& operator=(const Batch&) = delete;

  bool Save();

 private:
  RootLock lock_;
};

}  // namespace SettingsStore
