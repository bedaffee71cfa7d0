#include "platform/programs.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <QDir>
#include <QEventLoop>
#include <QFile>
#include <QFileInfo>
#include <QProcess>
#include <QSysInfo>
#include <cerrno>
#include <filesystem>

#include "platform/root.h"
#include "platform/settings_store.h"

namespace {

const QString AppPaths = "SOFTWARE\\Microsoft\\Windows\\CurrentVersion\\App Paths\\";

QString ReadEntry(const QString& name, const QString& value) {
  return name.isEmpty() ? QString() : SettingsStore::ReadText(Hive::LocalMachine, AppPaths + name, value);
}

QByteArray LockFile(const QString& program) {
  const QString computer = QSysInfo::machineUniqueId();
  return QFile::encodeName(SuiteRoot::Path() + '/' + program.toLower() + '.' + computer + ".running");
}

}  // namespace

namespace Programs {

bool Register(const QString& name, const QString& file, const QString& folder) {
  if (name.isEmpty() || name.contains('\\')) return false;
  return SettingsStore::Write(Hive::LocalMachine, AppPaths + name, "", file) &&
         SettingsStore::Write(Hive::LocalMachine, AppPaths + name, "Path", folder);
}

QString RegisteredFile(const QString& name) { return ReadEntry(name, ""); }
QString RegisteredFolder(const QString& name) { return ReadEntry(name, "Path"); }

void WithholdDescriptors() {
  std::error_code error;
  for (const auto& entry : std::filesystem::directory_iterator("/proc/self/fd", error))
    if (const int descriptor = atoi(entry.path().filename().c_str()); descriptor > STDERR_FILENO)
      fcntl(descriptor, F_SETFD, FD_CLOEXEC);
}

StartResult Start(const QString& name, const QStringList& arguments) {
  const QString file = RegisteredFile(name);
  return file.isEmpty() ? StartResult::NotRegistered : StartFile(file, arguments);
}

StartResult StartFile(const QString& file, const QStringList& arguments) {
  const QString found = SuiteRoot::FindFile(file);
  if (!QFileInfo(found).isFile()) return StartResult::FileMissing;
  WithholdDescriptors();
  return QProcess::startDetached(QFileInfo(found).absoluteFilePath(), arguments) ? StartResult::Started
                                                                                 : StartResult::Failed;
}

std::optional<int> RunAndWait(const QString& file, const QStringList& arguments) {
  QProcess process;
  process.setProcessChannelMode(QProcess::ForwardedChannels);
  QEventLoop loop;
  QObject::connect(&process, &QProcess::finished, &loop, [&] { loop.quit(); });
  WithholdDescriptors();
  process.start(SuiteRoot::FindFile(file), arguments);
  if (!process.waitForStarted(-1)) return std::nullopt;
  if (process.state() != QProcess::NotRunning) loop.exec();
  // The loop also ends when the calling program is told to quit.
  if (process.state() != QProcess::NotRunning || process.exitStatus() != QProcess::NormalExit) return std::nullopt;
  return process.exitCode();
}

}  // namespace Programs

// The kernel drops the lock with its process, whatever file stays behind. Where a network folder is the suite root,
// each computer has a file of its own. Where no lock can be had, a program had better run twice than never.
SingleInstance::SingleInstance(const QString& program)
    : file_(open(LockFile(program).constData(), O_RDWR | O_CREAT | O_CLOEXEC, 0666)),
      isFirst_(flock(file_, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) {}

SingleInstance::~SingleInstance() {
  if (file_ >= 0) close(file_);
}
