#include "apps/common/registry.h"

namespace Registry {
namespace {

using SettingsStore::SuiteKey;
constexpr int LongestText = 1023;  // a longer value counts as missing

QString Text(Hive root, const char* name, const QString& fallback = {}) {
  QString text;
  QueryStringValue(root, SuiteKey, name, text);
  return text.isEmpty() ? fallback : text;
}

int16_t Number(const char* name) {
  bool valid = false;
  const auto number = Text(Hive::CurrentUser, name).toShort(&valid);
  return valid ? number : -1;
}

}  // namespace

QString GetVendor() { return Text(Hive::CurrentUser, "Vendor").section(QChar(0), 0, 0); }
bool SetVendor(const QString& vendor) {
  return SetStringValue(SuiteKey, "Vendor", vendor.isEmpty() ? vendor : vendor + QChar(0));
}
QString GetProtocol() { return Text(Hive::CurrentUser, "Protocol", "-1"); }
bool SetProtocol(const QString& protocol) { return SetStringValue(SuiteKey, "Protocol", protocol); }
int16_t GetDeviceID() { return Number("DeviceID"); }
bool SetDeviceID(int16_t device) { return SetDwordValue(SuiteKey, "DeviceID", device); }
int16_t GetLanguage() { return Number("Language"); }
bool SetLanguage(int16_t language) { return SetDwordValue(SuiteKey, "Language", language); }
QString GetHelpDir() { return Text(Hive::LocalMachine, "HelpDir"); }

bool QueryStringValue(Hive root, const QString& key, const QString& name, QString& text) {
  const auto value = SettingsStore::Read(root, key, name);
  const auto* stored = value ? std::get_if<QString>(&*value) : nullptr;
  if (!value || (stored && stored->size() > LongestText)) {
    text.clear();
    return false;
  }
  if (stored) text = *stored;
  if (const auto* number = std::get_if<uint32_t>(&*value)) text = QString::number(int32_t(*number));
  return true;
}

bool SetDwordValue(const QString& key, const QString& name, int16_t number, Hive root) {
  return SettingsStore::Write(root, key, name, uint32_t(int32_t(number)));
}

bool SetStringValue(const QString& key, const QString& name, const QString& text, Hive root) {
  if (text.trimmed().isEmpty()) return SettingsStore::Remove(root, key, name);
  return SettingsStore::Write(root, key, name, text);
}

int CreateKey(const QString& key) { return int(SettingsStore::CreateKey(Hive::CurrentUser, key)); }

StartResult RunRegisteredApp(const QString& program, const QString& argument) {
  return Programs::Start(program, argument.isEmpty() ? QStringList() : QStringList(argument));
}

}  // namespace Registry
