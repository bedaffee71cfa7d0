#include "com/j1939_server/bus_logger.h"

#include <gtest/gtest.h>
#include <sys/resource.h>

#include <QCoreApplication>
#include <QFile>
#include <QRegularExpression>
#include <QTemporaryDir>
#include <csignal>

#include "platform/clock.h"
#include "platform/message_box.h"

namespace {

struct BusLoggerTest : ::testing::Test {
  BusLoggerTest() {
    SetMessageBoxHook([this](const QString& title, const QString& text) { messages += title + ": " + text; });
  }
  ~BusLoggerTest() override { SetMessageBoxHook(nullptr); }

  void Take(uint32_t timeStamp) { logger->Take({.timeStamp = timeStamp, .data = {1}}); }
  bool IsComplete() {
    application.processEvents();
    return complete;
  }
  // Releases the logger, which finishes its files, and tells the time stamps of one.
  std::vector<int> Logged(const QString& name) {
    logger.reset();
    QFile file(name);
    if (!file.open(QIODevice::ReadOnly)) return {-1};
    std::vector<int> timeStamps;
    for (const QByteArray& line : file.readAll().split('\n').mid(2)) timeStamps.push_back(line.left(9).toInt());
    return timeStamps;
  }

  int argumentCount = 0;
  QCoreApplication application{argumentCount, nullptr};
  ManualClock clock;
  QTemporaryDir folder;
  const QString file = folder.filePath("Bus.kv5"), other = folder.filePath("Other.kv5");
  const QString missing = folder.filePath("missing/Bus.kv5");
  QStringList messages;
  bool complete = false;
  std::unique_ptr<BusLogger> logger = std::make_unique<BusLogger>([this] { complete = true; });
};

using Stamps = std::vector<int>;

TEST_F(BusLoggerTest, TheClockEndsARecordingOnAQuietBus) {
  logger->Idle();
  logger->Start();
  clock.Advance(400000);
  logger->Idle();
  EXPECT_FALSE(IsComplete()) << "nothing was recorded yet";
  Take(1);
  clock.Advance(300068);
  logger->Idle();
  EXPECT_FALSE(IsComplete());
  clock.Advance(1);
  logger->Idle();
  EXPECT_TRUE(IsComplete());
  Take(2);
  logger->Start();
  Take(3);
  logger->Write(file);
  EXPECT_EQ(Logged(file), Stamps{1}) << "a recording that waits for its name is whole";
}

TEST_F(BusLoggerTest, TheBusEndsItWhileMessagesCome) {
  logger->Start();
  Take(0xFFFFFFF0);
  clock.Advance(300500);
  Take(300051);
  logger->Idle();
  EXPECT_FALSE(IsComplete()) << "the clock was early";
  Take(300053);
  EXPECT_TRUE(IsComplete());
}

TEST_F(BusLoggerTest, WritesAnEmptyLog) {
  logger->Write(file);
  logger.reset();
  QFile log(file);
  ASSERT_TRUE(log.open(QIODevice::ReadOnly));
  const QString text = log.readAll();
  EXPECT_EQ(text.size(), 111);
  EXPECT_TRUE(
      QRegularExpression("^Halvane DURNO Tesmark Diagnostics J1939 LogFile:  [A-Z][a-z]{2} [A-Z][a-z]{2} \\d\\d "
                         "\\d\\d:\\d\\d:\\d\\d \\d{4}\r\nTimestamp     PGN    SA   DA   Data$")
          .match(text)
          .hasMatch())
      << text.toStdString();
}

TEST_F(BusLoggerTest, NextRecordingStartsWhileTheLastOneIsWritten) {
  logger->Start();
  for (int i = 0; i < 20000; ++i) Take(i);
  logger->Write(file);
  logger->Start();
  Take(30000);
  logger->Write(other);
  EXPECT_EQ(Logged(file).size(), 20000);
  EXPECT_EQ(Logged(other), Stamps{30000});
  EXPECT_TRUE(messages.isEmpty());
}

TEST_F(BusLoggerTest, DropsARecordingWithoutAName) {
  logger->Start();
  Take(1);
  logger->Write("");
  Take(2);
  logger->Start();
  Take(3);
  logger->Write(file);
  EXPECT_EQ(Logged(file), Stamps{3});
}

TEST_F(BusLoggerTest, KeepsWhatAFileDidNotTake) {
  logger->Start();
  Take(1);
  logger->Write(missing);
  while (messages.isEmpty()) application.processEvents();
  EXPECT_EQ(messages, QStringList{"Quorvant: Error creating J1939 log file"});
  logger->Write(file);
  EXPECT_EQ(Logged(file), Stamps{1});
  EXPECT_EQ(messages.size(), 1);
}

TEST_F(BusLoggerTest, LeavesNoHalfFileOnAFullDisk) {
  std::signal(SIGXFSZ, SIG_IGN);
  rlimit usual;
  getrlimit(RLIMIT_FSIZE, &usual);
  const rlimit full{2000, usual.rlim_max};
  setrlimit(RLIMIT_FSIZE, &full);
  for (const int count : {100, 900}) {  // the first ones fit into the file's buffer
    logger->Start();
    for (int i = 0; i < count; ++i) Take(i);
    logger->Write(file);
    while (messages.isEmpty()) application.processEvents();
    EXPECT_EQ(messages, QStringList{"Quorvant: Error writing to J1939 log file !"});
    EXPECT_FALSE(QFile::exists(file));
    messages.clear();
  }
  setrlimit(RLIMIT_FSIZE, &usual);
  logger->Write(other);
  EXPECT_EQ(Logged(other).size(), 1000);
}

TEST_F(BusLoggerTest, SaysAFailureAlsoWhenItIsReleased) {
  logger->Write(missing);
  logger.reset();
  EXPECT_EQ(messages, QStringList{"Quorvant: Error creating J1939 log file"});
}

}  // namespace
