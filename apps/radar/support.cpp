#include "apps/radar/support.h"

#include "apps/common/registry.h"

namespace {

QString Setting(const char* name) {
  QString text;
  Registry::QueryStringValue(Hive::LocalMachine, SettingsStore::SuiteKey, name, text);
  return text;
}

}  // namespace

QString Support::Telephone() {
  const auto number = Setting("SupportTelephone");
  return number.isEmpty() ? "its support line" : number;
}

QString Support::ContactLine() { return "Contact CorvoHalvane Velmar at " + Telephone() + " for further assistance."; }

QString Support::ManualNote() {
  return QString("Refer to Maintenance Manual " + Setting("RadarManual") + " for more information").simplified();
}
