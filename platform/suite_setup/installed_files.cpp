#include "platform/suite_setup/installed_files.h"

#include <sqlite3.h>

#include <QCryptographicHash>
#include <QDir>
#include <QDirIterator>
#include <QFileInfo>
#include <QSaveFile>
#include <memory>
#include <optional>

#include "platform/data_source.h"
#include "platform/root.h"
#include "platform/settings_store.h"

namespace {

// Remembers what was installed, by the file's place in the installation folder.
const QString InstalledKey = "SOFTWARE\\Halvane DURNO\\Installed Files";

std::optional<QByteArray> ReadAll(const QString& path) {
  QFile file(path);
  if (!file.open(QIODevice::ReadOnly)) return std::nullopt;
  return file.readAll();
}

QByteArray Mark(const QByteArray& content) { return QCryptographicHash::hash(content, QCryptographicHash::Sha1); }

std::optional<QByteArray> InstalledMark(const QString& name) {
  const auto value = SettingsStore::Read(Hive::LocalMachine, InstalledKey, name);
  const auto* mark = value ? std::get_if<QByteArray>(&*value) : nullptr;
  return mark ? std::optional(*mark) : std::nullopt;
}

bool Remember(const QString& name, const QByteArray& mark) {
  return SettingsStore::Write(Hive::LocalMachine, InstalledKey, name, mark);
}

bool SetTime(const QString& path, const QDateTime& time) {
  QFile file(path);
  return !time.isValid() || (file.open(QIODevice::ReadOnly) && file.setFileTime(time, QFile::FileModificationTime));
}

bool InstallFile(const QString& name, const QByteArray& content, const QString& target, const QDateTime& released) {
  const auto present = ReadAll(target);
  const QByteArray mark = Mark(content);
  if (present && *present != content && InstalledMark(name) != Mark(*present)) return true;  // changed by the user
  if (present != content) {
    QSaveFile file(target);
    if (!QDir().mkpath(QFileInfo(target).path()) || !file.open(QIODevice::WriteOnly)) return false;
    // INI files take logins and keys.
    if (name.endsWith(".INI")) file.setPermissions(QFile::ReadOwner | QFile::WriteOwner);
    if (file.write(content) != content.size() || !file.flush() || !file.commit()) return false;
    if (!SetTime(target, released)) return false;
  }
  return Remember(name, mark);
}

bool RunScript(const QString& database, const QByteArray& script) {
  sqlite3* opened = nullptr;
  const int result = sqlite3_open(database.toUtf8().constData(), &opened);
  const std::unique_ptr<sqlite3, decltype(&sqlite3_close)> connection(opened, sqlite3_close);
  const QByteArray whole = "PRAGMA journal_mode=OFF; PRAGMA synchronous=OFF; BEGIN;" + script + "\n;COMMIT;";
  return result == SQLITE_OK && sqlite3_exec(opened, whole.constData(), nullptr, nullptr, nullptr) == SQLITE_OK;
}

// The database is made anew when the script has changed.
bool InstallDataSource(const QString& name, const QByteArray& script, const QString& target,
                       const QDateTime& released) {
  const QString source = QFileInfo(target).completeBaseName();
  const QString database = QFileInfo(target).path() + '/' + source + ".sqlite";
  const QByteArray mark = Mark(script);
  if (InstalledMark(name) != mark || !QFileInfo::exists(database)) {
    const QString fresh = database + ".new";
    QFile::remove(fresh);
    if (!RunScript(fresh, script) || !SetTime(fresh, released)) return false;
    if (std::rename(QFile::encodeName(fresh).constData(), QFile::encodeName(database).constData()) != 0) return false;
  }
  return DataSource::Register(source, database) && Remember(name, mark);
}

}  // namespace

QString InstallFiles(const QString& from, const QDateTime& released) {
  SettingsStore::Batch batch;
  const std::pair<QString, QString> folders[] = {{"windows/", SuiteRoot::WindowsFolder()},
                                                 {"program/", SuiteRoot::ProgramFolder()}};
  for (const auto& [source, folder] : folders) {
    QDirIterator files(from + '/' + source, QDir::Files, QDirIterator::Subdirectories);
    while (files.hasNext()) {
      const QString path = files.next(), name = path.mid(from.size() + 1);
      const QString target = SuiteRoot::FindFile(folder + '/' + name.mid(source.size()));
      const auto content = ReadAll(path);
      const auto install = name.endsWith(".sql") ? InstallDataSource : InstallFile;
      if (!content || !install(name, *content, target, released)) return target + " can't be installed.";
    }
  }
  return batch.Save() ? QString() : "The settings can't be written.";
}
