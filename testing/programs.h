#pragma once

#include <gtest/gtest.h>

#include <QDir>
#include <QFile>
#include <QProcess>
#include <QThread>
#include <functional>

#include "platform/root.h"

// For tests that start programs.

// Waits for what another process does; only a failing test uses up the time.
inline bool Soon(const std::function<bool()>& done) {
  for (int i = 0; i < 3000; ++i) {
    if (done()) return true;
    QThread::msleep(10);
  }
  return false;
}

// One of the suite's programs, running until the test ends.
class RunningProgram {
 public:
  explicit RunningProgram(const QString& name, const QStringList& arguments = {}) {
    process_.start(QDir(SuiteRoot::BinaryFolder()).filePath(name), arguments);
    EXPECT_TRUE(process_.waitForStarted()) << name.toStdString();
  }
  ~RunningProgram() {
    EXPECT_EQ(process_.state(), QProcess::Running);
    process_.terminate();
    EXPECT_TRUE(process_.waitForFinished());
  }

  // Whether it has got as far as loading this library.
  bool Loads(const QString& library) const {
    return Soon([&] {
      QFile maps(QString("/proc/%1/maps").arg(process_.processId()));
      return maps.open(QFile::ReadOnly) && maps.readAll().contains(library.toUtf8());
    });
  }

 private:
  QProcess process_;
};
