#include "platform/root_lock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <QFile>
#include <cerrno>

#include "platform/root.h"

namespace {

thread_local int holders = 0;
thread_local int file = -1;  // closed when the lock could not be had

int Lock() {
  const QByteArray name = QFile::encodeName(SuiteRoot::Path() + "/write.lock");
  const int opened = open(name.constData(), O_RDWR | O_CREAT | O_CLOEXEC, 0666);
  while (opened >= 0 && flock(opened, LOCK_EX) != 0) {
    if (errno == EINTR) continue;
    close(opened);
    return -1;
  }
  return opened;
}

}  // namespace

RootLock::RootLock() {
  if (holders++ == 0) file = Lock();
}

RootLock::~RootLock() {
  if (--holders == 0 && file >= 0) close(file);
}

RootLock::operator bool() const { return file >= 0; }
