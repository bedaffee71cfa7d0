#include "libs/ecu_link/bus_monitor.h"

#include <gtest/gtest.h>

#include <QFile>
#include <QRegularExpression>
#include <QTemporaryDir>

namespace {

Bytes Message(uint32_t time, Bytes frame) {
  frame.insert(frame.begin(), {uint8_t(time >> 24), uint8_t(time >> 16), uint8_t(time >> 8), uint8_t(time), 0});
  return frame;
}

struct Shown {
  std::string frame, idle;
};
std::optional<Shown> Next(BusMonitor& monitor, bool omitTime = false, bool omitIdle = false) {
  char frame[256] = "", idle[64] = "";
  if (monitor.GetData(frame, idle, omitTime, omitIdle) != 0) return std::nullopt;
  return Shown{frame, idle};
}

TEST(BusMonitor, ShowsFramesWithTheIdleTimeBeforeThem) {
  BusMonitor monitor;
  monitor.Capture(Message(1, {9}));  // closed
  EXPECT_EQ(monitor.Open(), 0);
  EXPECT_EQ(monitor.Open(), 1);
  EXPECT_FALSE(Next(monitor));
  monitor.Capture(Message(1215, {0x80, 0xC2, 3}));
  monitor.Capture(Message(1231, {0x88}));
  monitor.Capture(Message(1232, {0x89}));
  monitor.Capture(Message(1240, {0x8A}));

  const auto first = Next(monitor), second = Next(monitor), third = Next(monitor), fourth = Next(monitor, true, true);
  EXPECT_EQ(first->frame, " 1215:  80 C2 03 ");
  EXPECT_EQ(first->idle, "");
  EXPECT_EQ(second->idle, "  <-   12 ->");
  EXPECT_EQ(third->idle, "  <-   0 ->") << "it followed at once";
  EXPECT_EQ(fourth->frame, " 8A ");
  EXPECT_EQ(fourth->idle, "");
  EXPECT_EQ(monitor.Close(), 0);
  EXPECT_EQ(monitor.Close(), 1);
}

TEST(BusMonitor, KeepsTheNewestFrames) {
  BusMonitor monitor;
  monitor.Open();
  for (int i = 1; i <= 1005; ++i) monitor.Capture(Message(i, Bytes(30, 7)));
  const auto oldest = Next(monitor);
  EXPECT_EQ(oldest->frame.substr(0, 5), " 7:  ");
  EXPECT_EQ(oldest->frame.size(), 5 + 24 * 3u);
  int left = 0;
  while (Next(monitor)) ++left;
  EXPECT_EQ(left, 998);
}

TEST(BusMonitor, RecordsALogFile) {
  const QTemporaryDir folder;
  const std::string file = folder.filePath("bus.txt").toStdString();
  BusMonitor monitor;
  EXPECT_EQ(monitor.StartRecord(folder.filePath("none/bus.txt").toStdString(), ""), 1);
  EXPECT_EQ(monitor.StartRecord(file, "first run"), 0);
  EXPECT_EQ(monitor.StartRecord(file, ""), 1);
  monitor.Capture(Message(1215, {0x80, 0xC2, 3}));
  monitor.Capture(Message(1231, {0x88, 0xFE}));
  EXPECT_EQ(monitor.StopRecord(), 0);
  EXPECT_EQ(monitor.StopRecord(), 1);

  QFile written(QString::fromStdString(file));
  ASSERT_TRUE(written.open(QIODevice::ReadOnly));
  QString text = written.readAll();
  text.replace(QRegularExpression("\\d\\d/\\d\\d/\\d{4}   \\d\\d:\\d\\d"), "DATE");
  EXPECT_EQ(text.toStdString(), "File = " + file +
                                    "\r\n\r\nDate = DATE\r\n\r\n\"first run\"\r\n\r\n"
                                    "Time ------ Message ------------------------------------------- Bus Idle Time\r\n"
                                    "1215 -  00 80 C2 03   <-- 12 -->\r\n1231 -  00 88 FE");
}

TEST(BusMonitor, TellsWhenTheLogCouldNotBeWritten) {
  BusMonitor monitor;
  if (monitor.StartRecord("/dev/full", "") != 0) return;
  monitor.Capture(Message(1, {1}));
  EXPECT_EQ(monitor.StopRecord(), 1);
}

}  // namespace
