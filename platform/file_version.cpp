#include "platform/file_version.h"

#include <QFile>

#include "platform/root.h"

std::optional<FileVersion> ReadFileVersion(const QString& file) {
  QFile binary(SuiteRoot::FindFile(file));
  if (!binary.open(QIODevice::ReadOnly)) return std::nullopt;
  const QByteArray content = binary.readAll();

  // Put together here, so that this library holds the mark only once.
  const QByteArray mark = QByteArray("SUITE-") + "VERSION" + '\0';
  const auto start = content.indexOf(mark);
  if (start < 0) return std::nullopt;
  const QList<QByteArray> texts = content.mid(start + mark.size(), 1000).split('\0');
  if (texts.size() < 4) return std::nullopt;
  return FileVersion{QString::fromUtf8(texts[0]), QString::fromUtf8(texts[1]), QString::fromUtf8(texts[2])};
}
