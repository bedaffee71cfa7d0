#include "apps/framework/monitors/bus_monitor.h"

#include <gtest/gtest.h>

#include <QPlainTextEdit>
#include <QPushButton>

#include "apps/common/dialogs.h"
#include "testing/fake_ecu.h"
#include "testing/windows.h"

namespace {

TEST(BusMonitorWindow, ShowsEachFrameOnceWithTheIdleTimeBehindIt) {
  FakeEcu fake;
  ManualClock clock;
  bool captures = false, recordingStopped = false, written = true;
  int waiting = 150, next = 0;
  ecu.BusMonitorOpen = [&] { return std::exchange(captures, true) ? 1 : 0; };
  ecu.BusMonitorClose = [&] { return std::exchange(captures, false) ? 0 : 1; };
  ecu.BusMonitorStartRecord = [](const char*, const char*, int) { return 0; };
  ecu.BusMonitorStopRecord = [&] { return recordingStopped = true, written ? 0 : 1; };
  ecu.BusMonitorGetData = [&](char* frame, char* idleTime, int, int) {
    if (waiting == 0) return 1;
    --waiting;
    const auto text = QByteArray(" 88 ") + QByteArray::number(next++);
    std::ranges::copy(text, frame);
    if (next > 1) std::ranges::copy(std::string("  <-   7 ->"), idleTime);
    return 0;
  };
  {
    frmBusMonitor window(nullptr);
    Picture(window, "bus_monitor");
    const auto lines = [&] { return window.findChild<QPlainTextEdit*>("txtMonitor")->toPlainText().split('\n'); };
    clock.Advance(500);
    EXPECT_EQ(waiting, 49);
    EXPECT_EQ(lines().back(), "   88 100");
    EXPECT_EQ(lines()[lines().size() - 2], "   88 99  <-   7 ->");
    Picture(window, "bus_monitor");
    clock.Advance(500);
    EXPECT_EQ(lines().back(), "   88 149");

    captures = false;  // as when there was no connection to open it on
    clock.Advance(500);
    EXPECT_TRUE(captures);

    auto* record = window.findChild<QPushButton*>("cmdDatalog");
    record->click();
    EXPECT_EQ(record->text(), "St&op Record");
    QStringList messages;
    Dialogs::answers.message = [&](const Dialogs::Shown& shown) { return messages << shown.text, true; };
    written = false;
    record->click();
    EXPECT_EQ(messages, QStringList("An error occurred while saving"));
    EXPECT_EQ(record->text(), "St&art Record");
    Dialogs::answers = {};
    recordingStopped = false;
    written = true;
    record->click();
    window.close();
  }
  EXPECT_TRUE(recordingStopped);
  EXPECT_FALSE(captures);
}

TEST(BusMonitorOptions, ProposeTheLogFileWhereItLies) {
  BusMonitor::Current().file = "/logs/of today/bus.txt";
  SaveRequest asked;
  Dialogs::answers.saveFile = [&](const SaveRequest& request) { return asked = request, std::nullopt; };
  frmMonitorOptions window(nullptr);
  window.findChild<QPushButton*>("cmdSaveAs")->click();
  Dialogs::answers = {};
  EXPECT_EQ(asked.folder + " | " + asked.name, "/logs/of today | bus.txt");
}

}  // namespace
