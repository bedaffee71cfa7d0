#include "apps/shell/updater/update.h"

#include <QDir>
#include <QFileInfo>
#include <QSaveFile>

#include "platform/ini_file.h"
#include "platform/root.h"
#include "platform/suite_setup/setup.h"

namespace {

constexpr int DeepestFolder = 20;  // a server that leads round in circles comes to an end

// A name that can't lead out of its folder and means the same file here and there.
bool IsSafe(const QByteArray& name) {
  const auto text = QString::fromUtf8(name);
  const bool plain = std::ranges::none_of(text, [](QChar c) { return c < ' ' || QString("/\\:").contains(c); });
  return plain && !text.isEmpty() && text != "." && text != ".." && text.toUtf8() == name;
}

void AddEntries(UpdateListing& listing, QByteArrayList& folders, const QByteArray& folder,
                const std::vector<RemoteEntry>& entries) {
  for (const auto& entry : entries) {
    if (entry.name.endsWith("zip")) continue;
    const auto remote = folder.isEmpty() ? entry.name : folder + '/' + entry.name;
    const auto path = QString::fromUtf8(remote);
    if (!IsSafe(entry.name))
      listing.failed << path + ": the name is not allowed";
    else if (entry.kind == RemoteEntry::Link)
      listing.failed << path + ": links are not followed";
    else if (entry.kind == RemoteEntry::Folder && remote.count('/') < DeepestFolder)
      folders << remote;
    else if (entry.kind == RemoteEntry::Folder)
      listing.failed << path + ": the folder lies too deep";
    else if (entry.size >= 0 && entry.modified.isValid())
      listing.files.push_back({remote, path, entry.size, entry.modified});
    else
      listing.failed << path + ": the server does not tell its size and time";
  }
}

// The former backup stays until the new one is whole. Tells what failed, else empty.
QString BackUp(const QString& name, const QString& backupName) {
  QFile file(name);
  if (!file.open(QIODevice::ReadOnly)) return file.errorString();
  QDir().mkpath(QFileInfo(backupName).path());
  QSaveFile backup(backupName);
  if (!backup.open(QIODevice::WriteOnly) || !backup.setPermissions(file.permissions())) return backup.errorString();
  while (!file.atEnd()) {
    const auto block = file.read(1 << 20);
    if (block.isEmpty()) return file.errorString();
    if (backup.write(block) != block.size()) return backup.errorString();
  }
  return backup.flush() && backup.commit() ? QString() : backup.errorString();
}

// A server tells no rights: programs are the binaries in its start folder whose names have no ending.
bool IsProgram(const UpdateFile& file, QFile& installed) {
  return !file.path.contains('/') && !file.path.contains('.') && installed.open(QIODevice::ReadOnly) &&
         installed.read(4) == "\177ELF";
}

}  // namespace

std::optional<UpdateListing> ReadUpdates(FtpClient& client) {
  const auto start = client.List({});
  if (!start) return std::nullopt;
  UpdateListing listing;
  listing.startIsEmpty = start->empty();
  QByteArrayList folders;
  AddEntries(listing, folders, {}, *start);
  while (!folders.isEmpty() && !client.IsStopped()) {
    const auto folder = folders.takeFirst();
    if (const auto entries = client.List(folder))
      AddEntries(listing, folders, folder, *entries);
    else if (client.ListedTooMuch())
      return std::nullopt;
    else
      listing.failed << QString::fromUtf8(folder) + ": " + client.Error();
  }
  return listing;
}

QString InstalledFile(const UpdateFile& file) {
  const auto name = file.path.section('/', -1);
  const auto own = SuiteRoot::FindFile(SuiteRoot::ProgramFolder() + '/' + file.path);
  for (const auto& place : {own, SuiteRoot::FindFile(SuiteRoot::BinaryFolder() + '/' + file.path),
                            SuiteRoot::FindFile(SuiteRoot::SystemFolder() + '/' + name),
                            SuiteRoot::FindFile(SuiteRoot::WindowsFolder() + '/' + name)})
    if (QFileInfo(place).isFile()) return place;
  return own;
}

bool IsCurrent(const UpdateFile& file) {
  const QFileInfo installed(InstalledFile(file));
  return installed.isFile() && installed.lastModified().toSecsSinceEpoch() >= file.modified.toSecsSinceEpoch();
}

QString Install(FtpClient& client, const UpdateFile& file) {
  const auto target = InstalledFile(file);
  QDir().mkpath(QFileInfo(target).path());
  QSaveFile fresh(target);  // lies beside the installed file until it takes its place
  if (!fresh.open(QIODevice::WriteOnly)) return fresh.errorString();
  if (!client.Download(file.remote, file.size, fresh)) return client.Error();
  if (!fresh.flush()) return fresh.errorString();
  fresh.setFileTime(file.modified, QFileDevice::FileModificationTime);

  if (QFileInfo::exists(target)) {
    const auto error = BackUp(target, SuiteRoot::ProgramFolder() + "/Backup/" + file.path);
    if (!error.isEmpty()) return "no backup: " + error;
  }
  return fresh.commit() ? MakeStartable(file) : fresh.errorString();
}

QString MakeStartable(const UpdateFile& file) {
  QFile program(InstalledFile(file));
  if (!IsProgram(file, program)) return {};
  constexpr auto Runs = QFile::ExeOwner | QFile::ExeGroup | QFile::ExeOther;
  if (!QFileInfo(program).isExecutable() && !program.setPermissions(program.permissions() | Runs))
    return program.errorString();
  return RegisterProgram(program.fileName()) ? QString() : "it can't be registered for the launcher";
}

FtpServer ReadServer() {
  const auto file = SuiteRoot::FindFile(SuiteRoot::ProgramFolder() + "/HAL_DUR.INI");
  QFile::setPermissions(file, QFile::ReadOwner | QFile::WriteOwner);
  const auto read = [&](const char* key) { return IniFile::ReadText(file, "UpdateInformation", key); };
  return {read("FTPSite"), read("User"), read("Password"), read("Certificate"), read("PlainFTP") != "1"};
}
