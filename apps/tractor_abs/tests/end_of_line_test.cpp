#include <gtest/gtest.h>

#include <QFile>
#include <QLineEdit>
#include <QPlainTextEdit>
#include <QPushButton>

#include "apps/tractor_abs/esc_menu.h"
#include "apps/tractor_abs/esc_report.h"
#include "apps/tractor_abs/tests/fake_abs.h"
#include "testing/windows.h"

namespace {

using ECU_TractorD::EolState;

constexpr uint16_t NotInitialized = 0x0D58, InitializationNotComplete = 0x0158;

class EndOfLine : public ::testing::Test {
 protected:
  EndOfLine() {
    // As the ECU: after the requests it waits for the road.
    ecu.Tractor_ESCRequest = [this, take = ecu.Tractor_ESCRequest](uint8_t request) {
      if (!fake.refuses) {
        fake.ram[52] = InitializationNotComplete;
        absStatus.EscLearningState = 0x37;
      }
      return take(request);
    };
    fake.ram = {{52, NotInitialized}, {56, 80}, {58, 81}, {60, 12}};
    absStatus.EscLearningState = 0x10;
  }

  void Open(EolState state, frmEOL::Extent extent = frmEOL::Extent::Whole) {
    window = std::make_unique<frmEOL>(nullptr, extent, state, [] { return true; });
    window->show();
    Pause(600);
  }
  QString Status() const { return window->findChild<QPlainTextEdit*>("txtStatus")->toPlainText().section('\n', 0, 0); }
  QString Continue() {
    window->findChild<QPushButton*>("cmdContinue")->click();
    return Status();
  }
  // What the status says after the ECU has told this state.
  QString Learn(int state) {
    absStatus.EscLearningState = state;
    Pause(1100);
    return Status();
  }
  // Leaves the report when it opens.
  void ExpectReport() {
    QObject::connect(&look, &QTimer::timeout, [this] {
      auto* report = dynamic_cast<frmSaveESCData*>(QApplication::activeModalWidget());
      if (!report || report->IsBusy()) return;
      ++reports;
      report->close();
    });
    look.start(0);
  }

  FakeAbs fake;
  std::unique_ptr<frmEOL> window;
  QTimer look;
  int reports = 0;
};

TEST_F(EndOfLine, LeadsFromTheStartToTheReport) {
  ExpectReport();
  Open(EolState::NotInitialized);
  EXPECT_EQ(Status(), "Preparing for ESC Initialization...");
  Pictures(*window, "end_of_line");
  EXPECT_EQ(Continue(), "Straight Driving Adjustment...");
  EXPECT_EQ(fake.sent, std::vector({32, 24}));
  EXPECT_EQ(Continue(), "Straight Driving Adjustment...");
  EXPECT_EQ(Learn(0x36), "Calculation of Steering Ratio...");
  EXPECT_EQ(Learn(0x3E), "The Steering Ratio is being calculated...");
  EXPECT_EQ(Learn(0x3C), "Turn steering wheel to 360 degrees to the LEFT at the same conditions.  ");
  EXPECT_EQ(Learn(0x38), "Turn steering wheel to 360 degrees to the LEFT at the same conditions.  ");
  EXPECT_EQ(reports, 0);
  EXPECT_TRUE(Learn(0x18).startsWith("To finalize the ESC initialization"));
  EXPECT_EQ(reports, 1);
}

TEST_F(EndOfLine, CalibratesANewSensorFirst) {
  Open(EolState::NewSteeringSensor);
  EXPECT_EQ(Continue(), "The Steering Angle Sensor is calibrated.");
  EXPECT_EQ(fake.sent, std::vector({40, 32}));
  EXPECT_EQ(Continue(), "Straight Driving Adjustment...");

  Open(EolState::NoFault, frmEOL::Extent::CalibrationOnly);
  EXPECT_EQ(Continue(), "The Steering Angle Sensor is calibrated.");
  EXPECT_FALSE(window->findChild<QPushButton*>("cmdContinue")->isVisible());
}

TEST_F(EndOfLine, StopsWhereTheEcuRefuses) {
  fake.refuses = true;
  Open(EolState::NotInitialized);
  EXPECT_EQ(Continue(), "ERROR!  ESC Request Failed.  ");
  EXPECT_EQ(fake.sent, std::vector({32, 24}));

  Open(EolState::NotInitialized);
  ecu.Tractor_ESCRequest = [](uint8_t) { return 0; };  // accepted, but nothing begins
  EXPECT_EQ(Continue(), "Unable to initialize the ESC learning function.");
  fake.ram.erase(52);
  EXPECT_EQ(Continue(), "Unable to initialize the ESC learning function.");
}

TEST_F(EndOfLine, EndsStraightDrivingOnlyByAGoodOffset) {
  const struct {
    uint16_t offset;
    const char* status;
  } cases[] = {{100, "ESC Initialization Complete."},
               {0xFF9C, "ESC Initialization Complete."},
               {101, "ERROR: The Steering Angle Sensor offset exceeds 10 degrees!"},
               {0xFF9B, "ERROR: The Steering Angle Sensor offset exceeds 10 degrees!"},
               {300, "ERROR: The Steering Angle Sensor offset exceeds 10 degrees!"}};
  for (const auto& [offset, status] : cases) {
    Open(EolState::NotInitialized);
    Continue();
    fake.ram.erase(60);
    EXPECT_EQ(Learn(0x16), "Straight Driving Adjustment...") << "it can't be read";
    fake.ram[60] = offset;
    EXPECT_EQ(Learn(0x16), status) << offset;
  }
}

TEST_F(EndOfLine, DoesNotTakeARestartOfTheLinkForProgress) {
  Open(EolState::NotInitialized);
  Continue();
  SetLinkUp(false);
  absStatus = UnknownAbs;
  Pause(1000);
  SetLinkUp(true);
  Pause(1000);
  EXPECT_EQ(Status(), "Straight Driving Adjustment...");
  EXPECT_EQ(Learn(0x37), "Straight Driving Adjustment...");
  EXPECT_EQ(Learn(0x36), "Calculation of Steering Ratio...");
}

TEST_F(EndOfLine, IsAskedForWhenItHasRunAlready) {
  fake.agrees = false;
  frmESCMenu menu(nullptr);
  Pictures(menu, "esc_menu");
  menu.findChild<QPushButton*>("cmdESCInit")->click();
  menu.findChild<QPushButton*>("cmdSAS")->click();
  fake.ram.erase(52);
  menu.findChild<QPushButton*>("cmdSAS")->click();
  EXPECT_EQ(fake.messages, QStringList({"End-of-line Already Run: The End-of-line test has already been performed on "
                                        "this ECU.\nWould you like to run the end-of-line test again?",
                                        "SAS already calibrated: The Steering Angle Sensor has already been "
                                        "calibrated.\nWould you like to calibrate it again?",
                                        "Read Error: Unable to read the ECU parameters."}));
}

TEST_F(EndOfLine, IsRecordedForAVehicle) {
  frmSaveESCData window(nullptr);
  while (!window.IsRead()) Pause(10);
  auto* save = window.findChild<QPushButton*>("cmdSave");
  EXPECT_FALSE(save->isEnabled());
  window.findChild<QLineEdit*>("txtVehId")->setText("TRUCK7");
  window.findChild<QPlainTextEdit*>("txtComments")->setPlainText("first\nsecond");
  Pictures(window, "esc_report");
  const QString name = qEnvironmentVariable("SUITE_ROOT") + "/eol.txt";
  Dialogs::answers.saveFile = [&](const SaveRequest& request) {
    EXPECT_EQ(request.name, "TRUCK7");
    return name;
  };
  save->click();
  QFile file(name);
  ASSERT_TRUE(file.open(QFile::ReadOnly));
  const QString text = file.readAll();
  EXPECT_TRUE(text.contains("VIN  : TRUCK7\r\n"));
  EXPECT_TRUE(
      text.endsWith("Steering Ration Left :  16.0\r\n"
                    "Steering Ration Right : 16.2\r\n"
                    "Steering Angle Offset : 1.2\r\n"
                    "Comments :  first\r\nsecond\r\n\r\n"))
      << text.toStdString();
  window.findChild<QPushButton*>("cmdPrint")->click();
  EXPECT_TRUE(fake.messages.value(0).contains("The report was saved as"));
}

TEST(Comment, IsPrintedInLinesThatFit) {
  const QString words = QString("word ").repeated(20).trimmed();
  const QString line = QString("word ").repeated(14);
  const struct {
    QString comment;
    QStringList lines;
  } cases[] = {{"two\nlines", {"two", "lines"}},
               {words, {line, words.mid(line.size())}},
               {QString(100, 'x'), {"", QString(100, 'x')}}};
  for (const auto& [comment, lines] : cases) EXPECT_EQ(frmSaveESCData::CommentLines(comment), lines);
}

}  // namespace
