#pragma once

#include <QString>
#include <QStringList>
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

}  // namespace IniFile
