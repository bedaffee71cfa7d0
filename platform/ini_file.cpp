#include "platform/ini_file.h"

#include <QFile>
#include <QSaveFile>
#include <QStringDecoder>
#include <algorithm>
#include <cstdlib>
#include <limits>
#include <vector>

#include "platform/root.h"
#include "platform/root_lock.h"

namespace {

struct Line {
  QByteArray bytes;  // as it stands in the file, with its end
  bool isSection = false, isKey = false;
  QString name, value;
};

QString WithoutQuotes(const QString& value) {
  const QString text = value.trimmed();
  const bool quoted = text.size() > 1 && (text[0] == '"' || text[0] == '\'') && text.back() == text[0];
  return quoted ? text.mid(1, text.size() - 2) : text;
}

Line Parse(const QByteArray& bytes, bool isUtf8) {
  Line line;
  line.bytes = bytes;
  const QString text = (isUtf8 ? QString::fromUtf8(bytes) : QString::fromLatin1(bytes)).trimmed();
  const auto equals = text.indexOf('='), bracket = text.indexOf(']');
  if (text.startsWith('[') && bracket > 0) {
    line.isSection = true;
    line.name = text.mid(1, bracket - 1).trimmed();
  } else if (equals > 0 && !text.startsWith(';')) {
    line.isKey = true;
    line.name = text.left(equals).trimmed();
    line.value = WithoutQuotes(text.mid(equals + 1));
  }
  return line;
}

QString PathOf(const QString& file) {
  const bool isBare = !file.contains('/') && !file.contains('\\');
  return SuiteRoot::FindFile(isBare ? SuiteRoot::WindowsFolder() + '/' + file : file);
}

bool SameName(const QString& a, const QString& b) { return a.compare(b.trimmed(), Qt::CaseInsensitive) == 0; }

using Lines = std::vector<Line>;

// The lines of the first section of this name, without its heading. Nothing when it is missing.
std::optional<std::pair<Lines::iterator, Lines::iterator>> FindSection(Lines& lines, const QString& section) {
  const auto heading = std::find_if(lines.begin(), lines.end(),
                                    [&](const Line& line) { return line.isSection && SameName(line.name, section); });
  if (heading == lines.end()) return std::nullopt;
  return std::pair(heading + 1,
                   std::find_if(heading + 1, lines.end(), [](const Line& line) { return line.isSection; }));
}

bool IsOneLine(const QString& text) {
  return std::none_of(text.begin(), text.end(), [](QChar c) { return c == '\r' || c == '\n' || c.isNull(); });
}

bool IsKeyName(const QString& text) {
  const QString name = text.trimmed();
  return !name.isEmpty() && IsOneLine(name) && !name.contains('=') && name[0] != '[' && name[0] != ';';
}

bool IsSectionName(const QString& text) { return !text.trimmed().isEmpty() && IsOneLine(text) && !text.contains(']'); }

// Changes one key in place; a new one comes behind its section's last line.
void Change(Lines& lines, bool isUtf8, const QString& section, const QString& key,
            const std::optional<QString>& value) {
  const QByteArray lineEnd = lines.empty() || lines[0].bytes.endsWith("\r\n") ? "\r\n" : "\n";
  const auto add = [&](Lines::iterator place, const QString& text) {
    if (place != lines.begin() && !std::prev(place)->bytes.endsWith('\n')) std::prev(place)->bytes += lineEnd;
    const QByteArray bytes = (isUtf8 ? text.toUtf8() : text.toLatin1()) + lineEnd;
    return lines.insert(place, Parse(bytes, isUtf8));
  };

  auto range = FindSection(lines, section);
  if (!value) {
    if (!range) return;
    lines.erase(std::remove_if(range->first, range->second,
                               [&](const Line& line) { return line.isKey && SameName(line.name, key); }),
                range->second);
    return;
  }
  // Quotes keep what would be lost when it is read.
  const QString text = WithoutQuotes(*value) == *value ? *value : '"' + *value + '"';
  if (!range) {
    const auto heading = add(lines.end(), '[' + section.trimmed() + ']');
    range = std::pair(heading + 1, lines.end());
  }
  auto place = range->first;
  for (auto line = range->first; line != range->second; ++line) {
    if (line->isKey && SameName(line->name, key)) {
      const QString name = line->name;
      add(lines.erase(line), name + '=' + text);
      return;
    }
    if (!line->bytes.trimmed().isEmpty()) place = line + 1;
  }
  add(place, key.trimmed() + '=' + text);
}

}  // namespace

namespace IniFile {

struct Document::Content {
  QString path;
  bool isUtf8 = true;  // else Latin-1
  Lines lines = {};
};

Document::Document(std::unique_ptr<Content> content) : content_(std::move(content)) {}
Document::Document(Document&&) noexcept = default;
Document::~Document() = default;

std::optional<Document> Document::Load(const QString& name, Encoding encoding) {
  QFile file(PathOf(name));
  if (file.exists() && !file.open(QIODevice::ReadOnly)) return std::nullopt;
  const QByteArray bytes = file.isOpen() ? file.readAll() : QByteArray();
  QStringDecoder decoder(QStringDecoder::Utf8, QStringDecoder::Flag::Stateless);  // nothing follows the last byte
  const QString text = decoder(bytes);
  auto content =
      std::make_unique<Content>(Content{file.fileName(), encoding == Encoding::AsFound && !decoder.hasError()});
  for (qsizetype start = 0, end; start < bytes.size(); start = end) {
    end = bytes.indexOf('\n', start) + 1;
    if (end == 0) end = bytes.size();
    content->lines.push_back(Parse(bytes.mid(start, end - start), content->isUtf8));
  }
  return Document(std::move(content));
}

std::optional<QString> Document::Value(const QString& section, const QString& key) const {
  const auto range = FindSection(content_->lines, section);
  if (!range) return std::nullopt;
  for (auto line = range->first; line != range->second; ++line)
    if (line->isKey && SameName(line->name, key)) return line->value;
  return std::nullopt;
}

bool Document::Has(const QString& section) const { return FindSection(content_->lines, section).has_value(); }

QStringList Document::Sections() const {
  QStringList names;
  for (const Line& line : content_->lines)
    if (line.isSection && !names.contains(line.name, Qt::CaseInsensitive)) names << line.name;
  return names;
}

QStringList Document::Keys(const QString& section) const {
  const auto range = FindSection(content_->lines, section);
  QStringList names;
  if (!range) return names;
  for (auto line = range->first; line != range->second; ++line)
    if (line->isKey && !names.contains(line->name, Qt::CaseInsensitive)) names << line->name;
  return names;
}

bool Document::Set(const QString& section, const QString& key, const std::optional<QString>& value) {
  if (!IsSectionName(section) || !IsKeyName(key) || (value && !IsOneLine(*value))) return false;
  const auto fits = [](const QString& text) { return QString::fromLatin1(text.toLatin1()) == text; };
  if (!content_->isUtf8 && !fits(section + key + value.value_or(""))) return false;
  Change(content_->lines, content_->isUtf8, section, key, value);
  return true;
}

void Document::Remove(const QString& section) {
  while (const auto range = FindSection(content_->lines, section))
    content_->lines.erase(range->first - 1, range->second);
}

bool Document::Save() const {
  QSaveFile output(content_->path);
  if (!output.open(QIODevice::WriteOnly)) return false;
  for (const Line& line : content_->lines) output.write(line.bytes);
  return output.flush() && output.commit();  // commit() alone overlooks a full disk
}

QString ReadText(const QString& file, const QString& section, const QString& key, const QString& fallback) {
  const auto document = Document::Load(file);
  return document ? document->Value(section, key).value_or(fallback) : fallback;
}

int ReadNumber(const QString& file, const QString& section, const QString& key, int fallback) {
  const QByteArray value = ReadText(file, section, key, QString::number(fallback)).toLatin1();
  constexpr long long Lowest = std::numeric_limits<int>::min(), Highest = std::numeric_limits<int>::max();
  return int(std::clamp(std::strtoll(value.constData(), nullptr, 10), Lowest, Highest));
}

QStringList Sections(const QString& file) {
  const auto document = Document::Load(file);
  return document ? document->Sections() : QStringList();
}

QStringList Keys(const QString& file, const QString& section) {
  const auto document = Document::Load(file);
  return document ? document->Keys(section) : QStringList();
}

bool Write(const QString& file, const QString& section, const QString& key, const std::optional<QString>& value) {
  const RootLock lock;
  auto document = Document::Load(file);
  return lock && document && document->Set(section, key, value) && document->Save();
}

}  // namespace IniFile
