#pragma once

#include <gtest/gtest.h>
#include <unistd.h>

#include <QFile>
#include <QProcess>

#include "platform/root.h"

// Makes the test's suite folder an installation of what has been built, set up by its own suite-setup. A test program
// that needs all programs says suite_tests(NAME NEED suite), others name theirs and suite-setup.
// The files are hard links into the build folder where that is possible: replace them, never write into them.
class Installation {
 public:
  Installation() {
    const QString built = SuiteRoot::BinaryFolder() + '/';
    QFile list(built + "suite-files.txt");
    EXPECT_TRUE(list.open(QFile::ReadOnly));
    for (const QString& name : QString(list.readAll()).split('\n', Qt::SkipEmptyParts)) {
      if (!QFile::exists(built + name)) continue;
      QFile::remove(File(name));
      const bool linked = link(QFile::encodeName(built + name), QFile::encodeName(File(name))) == 0;
      EXPECT_TRUE(linked || QFile::copy(built + name, File(name))) << name.toStdString();
    }
    EXPECT_EQ(QProcess::execute(File("suite-setup")), 0);
  }

  QString File(const QString& name) const { return SuiteRoot::ProgramFolder() + '/' + name; }
};
