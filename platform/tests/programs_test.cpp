#include "platform/programs.h"

#include <fcntl.h>
#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QFile>
#include <QTimer>

#include "platform/data_source.h"
#include "platform/root.h"
#include "platform/tests/processes.h"
#include "testing/programs.h"

namespace {

QString Script(const QString& name, const QByteArray& content) {
  const QString path = SuiteRoot::ProgramFolder() + '/' + name;
  QFile file(path);
  EXPECT_TRUE(file.open(QIODevice::WriteOnly));
  file.write("#!/bin/sh\n" + content);
  file.setPermissions(QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner);
  return path;
}

TEST(Programs, StartTellsWhatIsMissing) {
  const QString program = Script("Abs", "exit 0\n");
  const QString notRunnable = SuiteRoot::ProgramFolder() + "/text";
  ASSERT_TRUE(QFile(notRunnable).open(QIODevice::WriteOnly));
  EXPECT_EQ(Programs::Start("ZID.eve"), StartResult::NotRegistered);
  EXPECT_TRUE(Programs::Register("ZID.eve", program, "/manuals"));
  EXPECT_EQ(Programs::Start("zid.EVE", {"NO"}), StartResult::Started);
  EXPECT_EQ(Programs::RegisteredFolder("zid.eve"), "/manuals");
  EXPECT_TRUE(Programs::Register("ZID.eve", notRunnable, ""));
  EXPECT_EQ(Programs::Start("ZID.eve"), StartResult::Failed);
  EXPECT_TRUE(Programs::Register("ZID.eve", program + "-gone", ""));
  EXPECT_EQ(Programs::Start("ZID.eve"), StartResult::FileMissing);
  EXPECT_FALSE(Programs::Register("", program, ""));
}

TEST(Programs, RunAndWaitKeepsTheWindowAlive) {
  int argc = 0;
  QCoreApplication application(argc, nullptr);
  // Ends only when this process has gone on: each argument arrives as it is, without a shell.
  const QString program = Script("wait", "while [ ! -e \"$1\" ]; do sleep 0.01; done\nexit 7\n");
  const QString sign = SuiteRoot::ProgramFolder() + "/go on; $(x) \"";
  QTimer::singleShot(0, [&] { EXPECT_TRUE(QFile(sign).open(QIODevice::WriteOnly)); });
  EXPECT_EQ(Programs::RunAndWait(program, {sign}), 7);
  EXPECT_EQ(Programs::RunAndWait(program + "-gone"), std::nullopt);
  EXPECT_EQ(Programs::RunAndWait(Script("crash", "kill -9 $$\n")), std::nullopt);
}

TEST(Programs, InheritNoHandleOfADriver) {
  int argc = 0;
  QCoreApplication application(argc, nullptr);
  const QString program = Script("look", "[ -e /proc/$$/fd/$1 ] && exit 1\n: >\"$2\"\n");
  const QString sign = SuiteRoot::ProgramFolder() + "/not inherited";
  const auto openAdapter = [] { return QString::number(fcntl(STDERR_FILENO, F_DUPFD, 50)); };
  ASSERT_EQ(Programs::StartFile(program, {openAdapter(), sign}), StartResult::Started);
  EXPECT_TRUE(Soon([&] { return QFile::exists(sign); }));
  EXPECT_EQ(Programs::RunAndWait(program, {openAdapter(), sign}), 0);
}

TEST(SingleInstance, OnlyOneIsFirst) {
  const auto isFirst = [](const char* program) {
    return InProcesses(1, [program](int) { return SingleInstance(program).IsFirst(); });
  };
  {
    const SingleInstance first("Brannock");
    EXPECT_TRUE(first.IsFirst());
    EXPECT_FALSE(SingleInstance("brannock").IsFirst());
    EXPECT_FALSE(isFirst("Brannock"));
    EXPECT_TRUE(isFirst("Abs"));
  }
  EXPECT_TRUE(isFirst("Brannock"));
  // That process ended without giving its lock back.
  EXPECT_TRUE(InProcesses(1, [](int) { return (new SingleInstance("Abs"))->IsFirst(); }));
  EXPECT_TRUE(SingleInstance("Abs").IsFirst()) << "its file has stayed behind";
  EXPECT_TRUE(SingleInstance("no such folder/Abs").IsFirst())
      << "a program that can't write its lock file still starts";
}

TEST(DataSource, NamesAFile) {
  EXPECT_EQ(DataSource::File("HalDurJ1939"), "");
  EXPECT_TRUE(DataSource::Register("HalDurJ1939", "/data/a.sqlite"));
  EXPECT_EQ(DataSource::File("haldurj1939"), "/data/a.sqlite");
  for (const char* invalid : {"", " ", "a\\b", "a;b", "a=b"})
    EXPECT_FALSE(DataSource::Register(invalid, "/x")) << invalid;
}

}  // namespace
