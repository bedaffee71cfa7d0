#pragma once

#include <signal.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <QTemporaryDir>

#include "testing/programs.h"

// A technician's visit to real programs: he starts one, and works in it and in those that it starts. A test program
// that uses it says suite_tests(NAME NEED technician). Each step waits until it can be done:
//   "Brannock press Tractor ABS"   a button or menu entry, by its caption, name or tip
//   "Abs see 123456"               a text in one of the program's windows
class Visit {
 public:
  Visit(const QString& program, const QStringList& arguments, const QStringList& steps) : steps_(steps) {
    prctl(PR_SET_CHILD_SUBREAPER, 1);  // the programs start each other, and end
    QFile file(folder_.filePath("steps"));
    EXPECT_TRUE(file.open(QFile::WriteOnly) && file.write(steps.join('\n').toUtf8()) && file.flush());
    QFile::link(SuiteRoot::BinaryFolder() + "/libtechnician.so", folder_.filePath("technician.so"));
    auto environment = QProcessEnvironment::systemEnvironment();
    environment.insert("TECHNICIAN", folder_.path());
    environment.insert("LD_PRELOAD", folder_.filePath("technician.so"));  // a path without blanks
    environment.insert("ASAN_OPTIONS", "verify_asan_link_order=0");
    environment.insert("QT_QPA_PLATFORM", "offscreen");
    environment.insert("SUITE_CLOCK_FACTOR", "4");
    QProcess first;
    first.setProcessEnvironment(environment);
    first.setProgram(program);
    first.setArguments(arguments);
    EXPECT_TRUE(first.startDetached()) << program.toStdString();
  }
  ~Visit() {
    for (const auto& pid : Lines(QString("/proc/self/task/%1/children").arg(getpid()), ' ')) kill(pid.toInt(), SIGKILL);
  }

  // All steps are done, and every process has ended by itself and well.
  ::testing::AssertionResult Ends() {
    QString failure;
    const auto isNoneLeft = [&failure] {
      int status = 0;
      const pid_t ended = waitpid(-1, &status, WNOHANG);
      if (ended > 0 && status != 0) failure = QString("A process ended with the status %1. ").arg(status);
      return ended < 0;
    };
    if (!Soon(isNoneLeft)) failure += "A process is left. ";
    if (const auto done = Lines(folder_.filePath("done")).size(); done < steps_.size())
      failure += "Not done: " + steps_[done] + ". Seen last: " + Lines(folder_.filePath("seen")).join(" | ");
    return failure.isEmpty() ? ::testing::AssertionSuccess() : ::testing::AssertionFailure() << failure.toStdString();
  }

  std::string Shown() const { return Lines(folder_.filePath("shown")).join(' ').toStdString(); }  // who showed a window

 private:
  static QStringList Lines(const QString& name, char end = '\n') {
    QFile file(name);
    return file.open(QFile::ReadOnly) ? QString(file.readAll()).split(end, Qt::SkipEmptyParts) : QStringList();
  }

  QTemporaryDir folder_;
  const QStringList steps_;
};
