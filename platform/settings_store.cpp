#include "platform/settings_store.h"

#include <QFile>
#include <QJsonDocument>
#include <QJsonObject>
#include <QSaveFile>
#include <functional>

#include "platform/root.h"
#include "platform/root_lock.h"

// The file is a JSON object: hive → key → value name → value. Text and numbers stand as they are, binary values as
// {"binary": base64}.
namespace {

using Values = QJsonObject;

QString HiveName(Hive hive) { return hive == Hive::CurrentUser ? "CurrentUser" : "LocalMachine"; }

QString CleanKey(const QString& key) { return key.split('\\', Qt::SkipEmptyParts).join('\\'); }

thread_local std::optional<QJsonObject> batch;  // what a Batch of this thread has gathered

// Nothing when the file is there but can't be read: a write must not replace what it doesn't know.
std::optional<QJsonObject> Load() {
  if (batch) return batch;
  QFile file(SettingsStore::File());
  if (!file.exists() || file.size() == 0) return QJsonObject();
  if (!file.open(QIODevice::ReadOnly)) return std::nullopt;
  const auto document = QJsonDocument::fromJson(file.readAll());
  if (!document.isObject()) return std::nullopt;
  return document.object();
}

bool Save(const QJsonObject& content) {
  QSaveFile file(SettingsStore::File());
  // commit() alone overlooks a full disk.
  return file.open(QIODevice::WriteOnly) && file.write(QJsonDocument(content).toJson()) >= 0 && file.flush() &&
         file.commit();
}

// The spelling under which a name stands in the object, else the name itself.
QString Spelling(const QJsonObject& object, const QString& name) {
  if (object.contains(name)) return name;
  for (auto entry = object.begin(); entry != object.end(); ++entry)
    if (entry.key().compare(name, Qt::CaseInsensitive) == 0) return entry.key();
  return name;
}

QJsonObject Keys(Hive hive) { return Load().value_or(QJsonObject())[HiveName(hive)].toObject(); }

Values ValuesOf(Hive hive, const QString& key) {
  const QJsonObject keys = Keys(hive);
  return keys[Spelling(keys, CleanKey(key))].toObject();
}

bool KeyExists(const QJsonObject& keys, const QString& key) {
  for (auto entry = keys.begin(); entry != keys.end(); ++entry)
    if ((entry.key() + '\\').startsWith(key + '\\', Qt::CaseInsensitive)) return true;
  return false;
}

QJsonValue ToJson(const SettingValue& value) {
  if (const auto* text = std::get_if<QString>(&value)) return *text;
  if (const auto* number = std::get_if<uint32_t>(&value)) return qint64(*number);
  return QJsonObject{{"binary", QString::fromLatin1(std::get<QByteArray>(value).toBase64())}};
}

std::optional<SettingValue> FromJson(const QJsonValue& value) {
  if (value.isString()) return value.toString();
  if (value.isDouble()) return uint32_t(value.toInteger());
  if (value.isObject()) return QByteArray::fromBase64(value["binary"].toString().toLatin1());
  return std::nullopt;
}

// Changes the keys of a hive under the lock and saves them when they differ.
bool Change(Hive hive, const QString& key, const std::function<void(QJsonObject& keys, const QString& key)>& change) {
  const QString clean = CleanKey(key);
  const RootLock lock;
  auto content = Load();
  if (clean.isEmpty() || !lock || !content) return false;
  const QJsonObject before = (*content)[HiveName(hive)].toObject();
  QJsonObject keys = before;
  change(keys, Spelling(keys, clean));
  if (keys == before) return true;
  (*content)[HiveName(hive)] = keys;
  if (!batch) return Save(*content);
  batch = content;
  return true;
}

}  // namespace

namespace SettingsStore {

QString File() { return SuiteRoot::Path() + "/settings.json"; }

bool IsReadable() { return Load().has_value(); }

std::optional<SettingValue> Read(Hive hive, const QString& key, const QString& name) {
  const Values values = ValuesOf(hive, key);
  return FromJson(values[Spelling(values, name)]);
}

QString ReadText(Hive hive, const QString& key, const QString& name, const QString& fallback) {
  const auto value = Read(hive, key, name);
  const auto* text = value ? std::get_if<QString>(&*value) : nullptr;
  return text ? *text : fallback;
}

bool Write(Hive hive, const QString& key, const QString& name, const SettingValue& value) {
  return Change(hive, key, [&](QJsonObject& keys, const QString& key) {
    Values values = keys[key].toObject();
    values[Spelling(values, name)] = ToJson(value);
    keys[key] = values;
  });
}

bool Remove(Hive hive, const QString& key, const QString& name) {
  bool existed = false;
  const bool saved = Change(hive, key, [&](QJsonObject& keys, const QString& key) {
    Values values = keys[key].toObject();
    const QString spelling = Spelling(values, name);
    existed = values.contains(spelling);
    if (!existed) return;
    values.remove(spelling);
    keys[key] = values;
  });
  return existed && saved;
}

Created CreateKey(Hive hive, const QString& key) {
  bool existed = false;
  const bool saved = Change(hive, key, [&](QJsonObject& keys, const QString& key) {
    existed = KeyExists(keys, key);
    if (!existed) keys[key] = Values();
  });
  return !saved ? Created::No : existed ? Created::Existing : Created::New;
}

QStringList SubKeys(Hive hive, const QString& key) {
  const QString clean = CleanKey(key);
  const QString parent = clean.isEmpty() ? QString() : clean + '\\';
  QStringList names;
  for (const QString& entry : Keys(hive).keys()) {
    if (!entry.startsWith(parent, Qt::CaseInsensitive)) continue;
    const QString name = entry.mid(parent.size()).section('\\', 0, 0);
    if (!name.isEmpty() && !names.contains(name, Qt::CaseInsensitive)) names << name;
  }
  return names;
}

QStringList ValueNames(Hive hive, const QString& key) { return ValuesOf(hive, key).keys(); }

Batch::Batch() { batch = Load(); }

Batch::~Batch() { batch.reset(); }

bool Batch::Save() { return lock_ && batch && ::Save(*batch); }

}  // namespace SettingsStore
