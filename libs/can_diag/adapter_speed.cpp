#include "libs/can_diag/adapter_speed.h"

#include <QStringList>

#include "platform/ini_file.h"

namespace {

QStringList Numbers(const QString& file, const QString& section, const QString& key, const QString& fallback = {}) {
  return IniFile::ReadText(file, section, key, fallback).split(',', Qt::SkipEmptyParts);
}

QString CanSection(const QString& file) {
  for (const QString& number : Numbers(file, "VendorInformation", "Protocols")) {
    const QString section = "ProtocolInformation" + number.trimmed();
    if (IniFile::ReadText(file, section, "ProtocolString").compare("CAN", Qt::CaseInsensitive) == 0) return section;
  }
  return {};
}

}  // namespace

bool SetCanSpeed(const QString& adapter, int speed, int& device) {
  const QString file = adapter + ".INI", section = CanSection(file);
  if (section.isEmpty()) return false;
  const QStringList devices = Numbers(file, section, "Devices", "100");
  for (int i = 0; i < 2 && i < devices.size(); ++i) {
    const int candidate = devices[i].toInt();
    if (candidate == device) continue;
    device = candidate;
    break;
  }
  return IniFile::Write(file, section, "ProtocolParams", QString::number(speed));
}
