#include <fcntl.h>
#include <gtest/gtest.h>
#include <signal.h>
#include <termios.h>
#include <unistd.h>

#include <QDirIterator>
#include <QFile>
#include <QProcess>

#include "platform/access_pairs/access_pairs.h"
#include "platform/root.h"

namespace {

int RunTool(const QStringList& arguments, const QByteArray& input = {}) {
  QProcess tool;
  tool.start(SuiteRoot::BinaryFolder() + "/suite-setup", arguments);
  tool.write(input);
  tool.closeWriteChannel();
  EXPECT_TRUE(tool.waitForFinished(-1));
  return tool.exitCode();
}

TEST(Options, AddLimitAndRemoveAPairWhosePasswordStandsNowhere) {
  using enum AccessPairs::Purpose;
  EXPECT_EQ(RunTool({"--add-pair", "42"}), 1) << "no password";
  EXPECT_EQ(RunTool({"--add-pair", "42", "13579"}, "13579\n"), 1) << "one on the command line";
  ASSERT_EQ(RunTool({"--add-pair", "42"}, "13579\n"), 0);
  EXPECT_TRUE(AccessPairs::Opens("42", "13579", Parameters));
  for (QDirIterator files(SuiteRoot::Path(), QDir::Files, QDirIterator::Subdirectories); files.hasNext();) {
    QFile file(files.next());
    ASSERT_TRUE(file.open(QFile::ReadOnly));
    EXPECT_FALSE(QString(file.readAll()).contains(QRegularExpression("\\b13579\\b"))) << qPrintable(file.fileName());
  }

  EXPECT_EQ(RunTool({"--calibration-only", "42"}), 0);
  EXPECT_FALSE(AccessPairs::Opens("42", "13579", Parameters));
  EXPECT_TRUE(AccessPairs::Opens("42", "13579", Calibration));
  EXPECT_EQ(RunTool({"--remove-pair", "42"}), 0);
  EXPECT_FALSE(AccessPairs::Any());
}

TEST(Options, LeaveTheTerminalItsEchoWhenThePromptIsInterrupted) {
  const int terminal = posix_openpt(O_RDWR | O_NOCTTY);
  ASSERT_TRUE(terminal >= 0 && unlockpt(terminal) == 0);
  const auto echoes = [terminal] {
    termios modes{};
    return tcgetattr(terminal, &modes) == 0 && modes.c_lflag & ECHO;
  };
  QProcess tool;
  tool.setStandardInputFile(ptsname(terminal));
  tool.setReadChannel(QProcess::StandardError);
  tool.start(SuiteRoot::BinaryFolder() + "/suite-setup", {"--add-pair", "42"});
  ASSERT_TRUE(tool.waitForReadyRead(-1));
  EXPECT_FALSE(echoes());
  kill(pid_t(tool.processId()), SIGINT);
  tool.waitForFinished(-1);
  EXPECT_TRUE(echoes());
  EXPECT_FALSE(AccessPairs::Any());
  close(terminal);
}

}  // namespace
