#include "platform/root.h"

#include <dlfcn.h>

#include <QDir>
#include <QFileInfo>
#include <QStandardPaths>

namespace {

QString Folder(const char* name) {
  const QString folder = SuiteRoot::Path() + '/' + name;
  QDir().mkpath(folder);
  return folder;
}

// The entry of a folder that a name means: the name as it stands, else the same in other letter case.
QString FindEntry(const QString& folder, const QString& name) {
  if (name == "." || name == ".." || QFileInfo::exists(folder + name)) return name;
  const auto entries = QDir(folder.isEmpty() ? "." : folder).entryList(QDir::AllEntries | QDir::Hidden | QDir::System);
  for (const QString& entry : entries)
    if (entry.compare(name, Qt::CaseInsensitive) == 0) return entry;
  return name;
}

QString DefaultRoot() {
  const QFileInfo binaries(SuiteRoot::BinaryFolder());
  if (binaries.fileName() == "Program" && QFileInfo(binaries.path()).isWritable()) return binaries.path();
  return QStandardPaths::writableLocation(QStandardPaths::GenericDataLocation) + "/diagnostics-suite";
}

}  // namespace

namespace SuiteRoot {

QString Path() {
  QString path = qEnvironmentVariable("SUITE_ROOT");
  if (path.isEmpty()) path = DefaultRoot();
  path = QDir::cleanPath(QDir().absoluteFilePath(path));
  QDir().mkpath(path);
  return path;
}

QString WindowsFolder() { return Folder("Windows"); }
QString SystemFolder() { return Folder("Windows/System32"); }
QString ProgramFolder() { return Folder("Program"); }

QString BinaryFolder() {
  Dl_info platform;
  if (!dladdr(reinterpret_cast<void*>(&BinaryFolder), &platform)) return {};
  return QFileInfo(QFile::decodeName(platform.dli_fname)).canonicalPath();
}

QString FindFile(const QString& path) {
  if (path.isEmpty() || QFileInfo::exists(path)) return path;
  QString rest = path;
  rest.replace('\\', '/');
  const bool hasDrive = rest.size() > 1 && rest[1] == ':' && rest[0].isLetter();
  if (hasDrive) rest.remove(0, 2);

  QStringList names;
  for (const QString& name : rest.split('/', Qt::SkipEmptyParts)) {
    // No drive leads out of the root.
    if (!hasDrive || name != "..")
      names << name;
    else if (!names.isEmpty())
      names.removeLast();
  }
  QString found = hasDrive ? Path() + '/' : rest.startsWith('/') ? "/" : "";
  for (const QString& name : names) found += FindEntry(found, name) + '/';
  if (found.size() > 1) found.chop(1);
  return found;
}

}  // namespace SuiteRoot
