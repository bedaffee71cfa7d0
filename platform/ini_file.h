#pragma once

#include <QString>
#include <QStringList>
#include <memory>
#include <optional>

// Files of sections, keys and values. File, section and key ignore letter case; a bare file name lies in the Windows
// folder. Blanks around a value and one pair of quotes don't belong to it.
namespace IniFile {

QString ReadText(const QString& file, const QString& section, const QString& key, const QString& fallback = {});
int ReadNumber(const QString& file, const QString& section, const QString& key, int fallback);
QStringList Sections(const QString& file);
QStringList Keys(const QString& file, const QString& section);

// Leaves all other lines as they are and replaces the file as a whole. No value removes the key.
bool Write(const QString& file, const QString& section, const QString& key, const std::optional<QString>& value);

// A file that is read once and saved once, for many keys.
class Document {
 public:
  enum class Encoding { AsFound, Latin1 };  // as found: UTF-8, unless its bytes are none
  // Empty when there is no such file; nothing when there is one that can't be read.
  static std::optional<Document> Load(const QString& file, Encoding encoding = Encoding::AsFound);
  Document(Document&&) noexcept;
  ~Document();

  std::optional<QString> Value(const QString& section, const QString& key) const;
  bool Has(const QString& section) const;
  QStringList Sections() const;
  QStringList Keys(const QString& section) const;

  // No value removes the key; a new section comes last. False when the file can't hold these texts.
  bool Set(const QString& section, const QString& key, const std::optional<QString>& value);
  void Remove(const QString& section);
  bool Save() const;  // false: the old file is as it was

 private:
  struct Content;
  explicit Document(std::unique_ptr<Content> content);
  std::unique_ptr<Content> content_;
};

}  // namespace IniFile
