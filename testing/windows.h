#pragma once

#include <sys/resource.h>

#include <QApplication>
#include <QTimer>
#include <QWidget>
#include <csignal>

#include "platform/clock.h"

// For tests of windows.

// A stopped clock that moves on whenever a window waits, so a procedure of minutes runs at once.
class DrivenClock : public ManualClock {
 public:
  explicit DrivenClock(int64_t step = 10) {
    QObject::connect(&drive_, &QTimer::timeout, [this, step] { Advance(step); });
    drive_.start(0);
  }

 private:
  QTimer drive_;
};

// While one lives, no file can grow beyond so many bytes.
class FullDisk {
 public:
  explicit FullDisk(rlim_t bytes) {
    std::signal(SIGXFSZ, SIG_IGN);
    getrlimit(RLIMIT_FSIZE, &before_);
    const rlimit full{bytes, before_.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full);
  }
  ~FullDisk() { setrlimit(RLIMIT_FSIZE, &before_); }

 private:
  rlimit before_;
};

// In each language, on a screen of 1366 x 768; nor does a translation give two menu entries or buttons one access
// key, or the English key of Stop or Close to another button.
void ExpectNothingCut(QWidget& window);

// When SUITE_PICTURES names a folder, the window's picture is saved there, to be looked at.
inline void SavePicture(QWidget& window, const QString& name) {
  window.show();
  QApplication::processEvents();
  const auto folder = qEnvironmentVariable("SUITE_PICTURES");
  if (!folder.isEmpty()) window.grab().save(folder + "/" + name + ".png");
}

// Shows a window, takes its picture and checks its captions.
inline void Picture(QWidget& window, const QString& name) {
  SavePicture(window, name);
  ExpectNothingCut(window);
}

// A window at the size in which it opens, which is the smallest, and at a large one.
inline void Pictures(QWidget& window, const QString& name) {
  Picture(window, name);
  window.resize(window.size() * 1.6);
  SavePicture(window, name + "_large");
}
