#include <gmock/gmock.h>

#include <QFile>
#include <QTableView>

#include "apps/radar/bus_data_window.h"
#include "apps/radar/tests/simulated_sensor.h"

namespace {

using testing::ElementsAre;

class BusData : public SimulatedSensor {
 protected:
  BusData() {
    window.Open();
    EXPECT_TRUE(Until([&] { return list->model()->rowCount() > 0; }));
  }

  QString Cell(int row, int column) const { return list->model()->index(row, column).data().toString(); }
  bool CanLoad() const { return window.findChild<QPushButton*>("cmdLoadSavedData")->isEnabled(); }
  void Record() {
    Press(window, "cmdLogging");
    Pause(2000);
    Press(window, "cmdLogging");
    EXPECT_TRUE(Until([&] { return CanLoad(); }));
  }
  void Select(int row) { list->setCurrentIndex(list->model()->index(row, 0)); }

  frmRadarJ1939BusData window;
  QTableView* list = window.findChild<QTableView*>();
};

TEST_F(BusData, IsRecordedAndExplained) {
  EXPECT_EQ(Cell(0, 4), "Reading J1939 Data...");
  EXPECT_TRUE(Text(window, "lblStatus").startsWith("READING MESSAGES."));
  EXPECT_FALSE(CanLoad());
  Record();
  EXPECT_EQ(Text(window, "cmdPause"), "&Resume");
  Press(window, "cmdLoadSavedData");
  EXPECT_EQ(Text(window, "lblFilePath"), "File Loaded: " + *file);
  ASSERT_GT(list->model()->rowCount(), 100);
  int row = 0;
  while (Cell(row, 1) != "F004") ++row;
  Select(row);
  EXPECT_EQ(Text(window, "txtPGN"), "61444");
  EXPECT_EQ(Text(window, "txtPGNAcronym"), "EEC1");
  EXPECT_EQ(Text(window, "txtData"), Cell(row, 4));
  Picture(window, "bus_data");

  Press(window, "cmdPause");
  EXPECT_EQ(list->model()->rowCount(), 0);
  EXPECT_TRUE(Until([&] { return Cell(0, 4) == "Reading J1939 Data..."; }));
}

TEST_F(BusData, StaysUsableWithAMillionLines) {
  Record();
  {
    QFile log(*file);
    ASSERT_TRUE(log.open(QFile::WriteOnly));
    log.write("Title\r\n" + QByteArray(BusLogColumns.data(), BusLogColumns.size()));
    const J1939Frame message{.timeStamp = 7, .pgn = 0, .source = 11, .destination = 0, .data = {0xC0, 0xFF}};
    const auto line = "\r\n" + QByteArray::fromStdString(FormatBusLogLine(message));
    log.write(line.repeated(999'999));
    log.write("\r\n" + QByteArray::fromStdString(FormatBusLogLine({.timeStamp = 8, .pgn = 0x12345, .data = {1}})));
  }
  Press(window, "cmdLoadSavedData");
  EXPECT_EQ(list->model()->rowCount(), 1'000'000);
  Select(999'998);
  EXPECT_EQ(Text(window, "txtPGNAcronym"), "TSC1");
  EXPECT_EQ(Text(window, "txtData"), "C0 FF");
  Select(999'999);
  EXPECT_EQ(Text(window, "txtPGN"), "");
  EXPECT_THAT(messages, ElementsAre("PGN information not available. Contact CorvoHalvane Velmar at its support line "
                                    "for further assistance."));
}

TEST_F(BusData, IsNoLogWhenItCannotBeRead) {
  Record();
  QFile log(*file);
  ASSERT_TRUE(log.open(QFile::WriteOnly));
  log.write("Something else");
  log.close();
  Press(window, "cmdLoadSavedData");
  EXPECT_THAT(messages, ElementsAre("The log file " + *file + " can't be loaded."));
  EXPECT_EQ(list->model()->rowCount(), 0);
}

}  // namespace
