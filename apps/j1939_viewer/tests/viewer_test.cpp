#include <gmock/gmock.h>

#include <QFile>
#include <QGroupBox>
#include <QPlainTextEdit>

#include "apps/common/adapter_error_form.h"
#include "apps/j1939_viewer/viewer_window.h"
#include "libs/rp1210/bus_log_line.h"
#include "platform/data_source.h"
#include "platform/root.h"
#include "testing/simulated_vehicle.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class J1939Viewer : public SimulatedVehicle {
 protected:
  J1939Viewer() { Registry::SetProtocol("J1939"); }

  static QStringList Column(const QWidget& window, const char* grid, int column) {
    const auto* model = window.findChild<QTableView*>(grid)->model();
    QStringList texts;
    for (int row = 0; row < model->rowCount(); ++row) texts << model->index(row, column).data().toString();
    return texts;
  }
  static QStringList Received(const QWidget& window, const char* grid) {
    auto texts = Column(window, grid, 2);
    texts.removeDuplicates();
    return texts;
  }
  static QStringList Lines(const QWidget& window) {
    return window.findChild<QPlainTextEdit*>("J1939RawData")->toPlainText().split('\n', Qt::SkipEmptyParts);
  }
  static QList<frmRP1210Err*> ErrorForms() {
    QList<frmRP1210Err*> forms;
    for (auto* widget : QApplication::topLevelWidgets())
      if (auto* form = dynamic_cast<frmRP1210Err*>(widget); form && form->isVisible()) forms << form;
    return forms;
  }
};

TEST_F(J1939Viewer, ShowsTheBusUntilItIsPausedOrCleared) {
  frmJ1939_Data window;
  window.Open();
  const auto allAreThere = [&] {
    return Received(window, "grdJ1939_DataRx") == QStringList("Yes") &&
           Received(window, "grdJ1939_DataTx") == QStringList("Yes");
  };
  ASSERT_TRUE(Until(allAreThere));
  EXPECT_THAT(Column(window, "grdFaults", 1),
              ElementsAre("J1939 data link (erratic or implausible)",
                          "Wheel sensor, axle 1 left (current too low or open circuit)",
                          "Sensor supply voltage inside the control unit (voltage too high or short circuit to the "
                          "supply)"));

  Press(window, "cmdClearScreen");
  EXPECT_THAT(Lines(window), IsEmpty());
  EXPECT_EQ(Received(window, "grdJ1939_DataTx"), QStringList("No"));
  EXPECT_EQ(Received(window, "grdJ1939_DataRx"), QStringList("Yes"));
  EXPECT_EQ(Column(window, "grdFaults", 2), QStringList({"No", "No", "No"}));
  EXPECT_TRUE(Until(allAreThere));

  Press(window, "cmdPause");
  const auto lines = Lines(window);
  EXPECT_FALSE(lines.isEmpty());
  Pause(1000);
  EXPECT_EQ(Lines(window), lines);
  Press(window, "cmdPause");
  EXPECT_TRUE(Until([&] { return Lines(window).size() > lines.size(); }));

  Steer("brakes silent");
  EXPECT_TRUE(Until([&] { return Column(window, "grdFaults", 2) == QStringList({"No", "No", "No"}); }));
  EXPECT_EQ(Received(window, "grdJ1939_DataTx"), QStringList("No"));
}

TEST_F(J1939Viewer, ShowsOtherFaultsAlsoWhenTheirNumberIsTheSame) {
  Steer("brakes fault");
  Steer("brakes fault 790 2 active 1");
  frmJ1939_Data window;
  window.Open();
  ASSERT_TRUE(Until([&] { return Column(window, "grdFaults", 4) == QStringList("790"); }));
  Steer("brakes fault");
  Steer("brakes fault 4711 2 active 1");
  EXPECT_TRUE(Until([&] { return Column(window, "grdFaults", 4) == QStringList("4711"); }));
  EXPECT_EQ(Column(window, "grdFaults", 1), QStringList(""));
  Press(window, "cmdClear");
  EXPECT_THAT(Column(window, "grdFaults", 4), IsEmpty());
  Steer("brakes fault");
  Pause(3000);
  EXPECT_THAT(Column(window, "grdFaults", 4), IsEmpty()) << "the bus says that there is no fault";
}

// Zeros say it, or FF.
TEST_F(J1939Viewer, ShowsNoFaultWhereTheBrakesHaveNone) {
  for (const char* temperament : {"brakes accept", "brakes strict"}) {
    Steer(temperament);
    Steer("brakes fault");
    frmJ1939_Data window;
    window.Open();
    EXPECT_TRUE(Until([&] { return Received(window, "grdJ1939_DataTx") == QStringList("Yes"); })) << temperament;
    EXPECT_THAT(Column(window, "grdFaults", 4), IsEmpty()) << temperament;
  }
}

int MessagesIn(const QString& log) {
  QFile file(log);
  if (!file.open(QIODevice::ReadOnly)) return -1;
  int messages = 0;
  for (const auto& line : file.readAll().split('\n')) messages += ParseBusLogLine(line.toStdString()).has_value();
  return messages;
}

struct Viewer : frmJ1939_Data {
  using frmJ1939_Data::client_;
};

TEST_F(J1939Viewer, KeepsEachRecording) {
  const auto chosen = SuiteRoot::Path() + "/Trip.kv5";
  std::optional<QString> answer = chosen;
  Dialogs::answers.saveFile = [&](const SaveRequest&) { return answer; };
  const auto record = [](frmJ1939_Data& window, int64_t milliseconds) {
    Press(window, "cmdLogging");
    Pause(milliseconds);
  };
  {
    Viewer window;
    window.Open();
    record(window, 2000);
    Press(window, "cmdLogging");
    EXPECT_TRUE(Until([&] { return MessagesIn(chosen) > 100; }));
    answer.reset();
    record(window, 2000);
    emit window.client_.RecordingFull();
    EXPECT_TRUE(Until([] { return MessagesIn(J1939Client::DefaultLog()) > 100; }));
    EXPECT_EQ(window.findChild<QPushButton*>("cmdLogging")->text(), "Start &Logging");
    QFile::remove(J1939Client::DefaultLog());
    record(window, 2000);
  }
  EXPECT_GT(MessagesIn(J1939Client::DefaultLog()), 100) << "the window closed while it recorded";
}

TEST_F(J1939Viewer, ReportsALostLinkOnce) {
  frmJ1939_Data window;
  window.Open();
  EXPECT_TRUE(Until([&] { return !Lines(window).isEmpty(); }));
  Steer("read 142");
  EXPECT_TRUE(Until([] { return !ErrorForms().isEmpty(); }));
  ErrorForms()[0]->findChild<QPushButton*>("cmdDetails")->click();
  Picture(*ErrorForms()[0], "adapter_error");
  ErrorForms()[0]->close();
  Pause(5000);
  EXPECT_THAT(ErrorForms(), IsEmpty());
  EXPECT_TRUE(window.isVisible());

  // Also when the last messages before the loss weren't shown yet.
  for (const int unseen : {10, 20, 30, 40, 50, 60}) {
    Steer("read 0");
    const auto lines = Lines(window);
    EXPECT_TRUE(Until([&] { return Lines(window).size() > lines.size(); }));
    clock.Advance(unseen);
    Steer("read 142");
    EXPECT_TRUE(Until([] { return !ErrorForms().isEmpty(); }));
    ErrorForms()[0]->close();
    Pause(3000);
    EXPECT_THAT(ErrorForms(), IsEmpty()) << unseen;
  }
}

TEST_F(J1939Viewer, LeavesOnlyTheErrorFormWithoutAnAdapter) {
  Steer("connect 142");
  frmJ1939_Data window;
  window.Open();
  EXPECT_FALSE(window.isVisible());
  ASSERT_EQ(ErrorForms().size(), 1);
  QApplication::setQuitOnLastWindowClosed(true);
  QTimer::singleShot(0, [] { ErrorForms()[0]->close(); });
  QApplication::exec();  // ends with the form

  frmJ1939_Faults faults;
  faults.Open();
  EXPECT_TRUE(faults.isVisible());
  EXPECT_EQ(messages, QStringList("Communication Error - Please check connection."));
}

TEST_F(J1939Viewer, NeedsItsFaultTexts) {
  DataSource::Register("HalDurJ1939", "/nowhere");
  frmJ1939_Data window;
  window.Open();
  EXPECT_TRUE(window.isVisible());
  EXPECT_EQ(messages, QStringList("There was an error opening the database."));
  for (const char* button : {"cmdLogging", "cmdPause", "cmdClear"})
    EXPECT_FALSE(window.findChild<QPushButton*>(button)->isEnabled()) << button;
}

TEST_F(J1939Viewer, LooksRight) {
  Steer("body silent");
  frmJ1939_Data window;
  window.Open();
  Pause(3000);
  window.resize(window.minimumSize());
  Picture(window, "viewer_small");
  window.resize(1240, 860);
  Picture(window, "viewer");
  window.resize(1600, 1000);
  Picture(window, "viewer_large");
  frmJ1939_Faults faults;
  faults.Open();
  Pause(3000);
  Picture(faults, "fault_window");
  Help help(nullptr, "Help.Txt", WindowBehaviour::Texts::AsWritten);
  Picture(help, "help");
}

}  // namespace
