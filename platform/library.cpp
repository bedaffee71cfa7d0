#include "platform/library.h"

#include <dlfcn.h>
#include <link.h>

#include <QDir>
#include <QFileInfo>

#include "platform/ini_file.h"
#include "platform/root.h"

namespace {

QString BaseName(const QString& name) {
  for (const char* ending : {".dll", ".so"})
    if (name.endsWith(QLatin1String(ending), Qt::CaseInsensitive)) return name.chopped(int(strlen(ending)));
  return name;
}

bool IsBare(const QString& name) { return !name.isEmpty() && !name.contains('/') && !name.contains('\\'); }

QString FileOf(const QString& name) {
  if (!IsBare(name)) return {};
  for (const QString& folder : {SuiteRoot::BinaryFolder(), SuiteRoot::ProgramFolder(), SuiteRoot::SystemFolder()}) {
    const QString file = SuiteRoot::FindFile(folder + '/' + BaseName(name) + ".so");
    if (QFileInfo(file).isFile()) return file;
  }
  return {};
}

}  // namespace

QString Library::Locate(const QString& name) {
  const QString file = FileOf(name);
  if (!file.isEmpty() || !IsBare(name)) return file;
  return FileOf(IniFile::ReadText(BaseName(name) + ".INI", "VendorInformation", "StandIn"));
}

Library::Library(const QString& name) {
  if (!IsBare(name)) return;
  const QString file = Locate(name);
  // Qt keeps pointers into code and texts of the suite's own libraries: they stay loaded.
  const bool own = file.startsWith(SuiteRoot::BinaryFolder() + '/');
  for (const QString& wanted : file.isEmpty() ? QStringList{BaseName(name) + ".so", name} : QStringList{file}) {
    void* handle = dlopen(QFile::encodeName(wanted).constData(), RTLD_NOW | RTLD_LOCAL | (own ? RTLD_NODELETE : 0));
    if (handle) {
      handle_.reset(handle, dlclose);
      return;
    }
    if (!file.isEmpty()) qWarning("%s", dlerror());  // such as what a driver needs and this computer lacks
  }
}

QString Library::File() const {
  link_map* map = nullptr;
  if (!handle_ || dlinfo(handle_.get(), RTLD_DI_LINKMAP, &map) != 0) return {};
  return QFile::decodeName(map->l_name);
}

void* Library::Find(const char* name) const {
  if (!handle_) return nullptr;
  const QByteArray text(name);
  const auto at = text.indexOf('@');
  if (at < 0) return dlsym(handle_.get(), name);
  return dlvsym(handle_.get(), text.left(at).constData(), text.mid(at + 1).constData());
}
