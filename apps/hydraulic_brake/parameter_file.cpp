#include "apps/hydraulic_brake/parameter_file.h"

#include <QFile>
#include <QFileInfo>
#include <QRegularExpression>

#include "apps/common/registry.h"
#include "platform/root.h"

QString ParameterSetFile::Path() {
  QString folder;
  Registry::QueryStringValue(Hive::CurrentUser, SettingsStore::SuiteKey, "JEXU Param Path", folder);
  return SuiteRoot::FindFile((folder.isEmpty() ? SuiteRoot::Path() : folder) + "/HD ABS Param.dat");
}

std::optional<ParameterSetFile> ParameterSetFile::Parse(const QByteArray& content) {
  constexpr size_t MostBytes = 12;
  static const QRegularExpression binary(R"([\x00-\x08\x0E-\x1F])");
  static const QRegularExpression vinItem(R"re(^[ \t]*(?:"([^"\r\n]*)"[ \t]*|([^",\r\n]*))(?:[,\r\n]|$))re");
  static const QRegularExpression byteItem(R"(\G\s*(\d+)[ \t]*(?:[,\r\n]|$))");

  QString text = QString::fromLatin1(content.startsWith("\xEF\xBB\xBF") ? content.mid(3) : content);
  if (text.endsWith('\x1A')) text.chop(1);  // how some editors end a file
  auto item = vinItem.match(text);
  if (text.trimmed().isEmpty() || text.contains(binary) || !item.hasMatch()) return std::nullopt;

  ParameterSetFile file{.vin = item.captured(1) + item.captured(2).trimmed()};
  while (file.bytes.size() < MostBytes && !QStringView(text).mid(item.capturedEnd()).trimmed().isEmpty()) {
    item = byteItem.match(text, item.capturedEnd());
    bool isNumber = false;
    const uint number = item.captured(1).toUInt(&isNumber);
    if (!isNumber || number > 255) return std::nullopt;
    file.bytes.push_back(uint8_t(number));
  }
  return file;
}

std::optional<ParameterSetFile> ParameterSetFile::Read(const QString& path) {
  constexpr qint64 Longest = 1 << 20;
  QFile file(path);
  if (!QFileInfo(path).isFile() || file.size() > Longest || !file.open(QFile::ReadOnly)) return std::nullopt;
  return Parse(file.readAll());
}
