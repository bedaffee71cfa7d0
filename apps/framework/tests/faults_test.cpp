#include "apps/framework/faults/faults.h"

#include <gtest/gtest.h>

#include <QLabel>
#include <QPlainTextEdit>
#include <QPushButton>
#include <QTableWidget>

#include "apps/common/dialogs.h"
#include "apps/framework/faults/fault_report.h"
#include "apps/framework/faults/fault_window.h"
#include "testing/fake_ecu.h"
#include "testing/windows.h"

namespace {

constexpr FaultRow Rows[] = {{1, 1, "Left Front Sensor - Air gap too large", 7, "00101000789"},
                             {1, 1, "never found", 8},
                             {14, 2, "A name so long that its status has no room on the line", 99}};

const FaultProfile Profile{
    .rows = Rows,
    .repairText = [](int repair) { return repair == 7 ? QString("Adjust the air gap.") : QString(); },
    .identity =
        [] {
          return std::vector<std::pair<QString, QString>>{{"Serial Number : ", "123456"}};
        }};

const std::vector<FaultRecord> Stored1Active14Unknown = {
    {.Mid = 136, .Code = 1, .Fmi = 1, .IsSid = 1, .Inactive = 1, .Count = 3},
    {.Mid = 136, .Code = 14, .Fmi = 2, .IsSid = 1, .Inactive = 0, .Count = 0},
    {.Mid = 136, .Code = 250, .Fmi = 9, .IsSid = 0, .Inactive = 0, .Count = 12}};

QStringList GridOf(const QWidget& window) {
  const auto* grid = window.findChild<QTableWidget*>("grdFaults");
  QStringList rows;
  for (int row = 0; row < grid->rowCount(); ++row) {
    QStringList cells;
    for (int column = 0; column < grid->columnCount(); ++column) cells << grid->item(row, column)->text();
    rows << cells.join('|');
  }
  return rows;
}

TEST(Faults, ShowInTheWindow) {
  FakeEcu fake;
  fake.faults = Stored1Active14Unknown;
  frmFaults window(nullptr, Profile);
  EXPECT_EQ(GridOf(window), QStringList({"1|A name so long that its status has no room on the line|ACTIVE|N/A|14|2",
                                         "2|The description is not available|ACTIVE|12|250|9",
                                         "3|Left Front Sensor - Air gap too large|Stored|3|1|1"}));
  auto* grid = window.findChild<QTableWidget*>("grdFaults");
  const auto* repair = window.findChild<QPlainTextEdit*>("txtRepair");
  EXPECT_EQ(repair->toPlainText(), "Repair instruction not available for the current fault.");
  grid->selectRow(1);
  EXPECT_EQ(repair->toPlainText(), "");
  grid->selectRow(2);
  EXPECT_EQ(repair->toPlainText(), "Adjust the air gap.");

  // Repaired faults go from the list.
  fake.faults.clear();
  window.findChild<QPushButton*>("cmdUpdate")->click();
  EXPECT_EQ(GridOf(window), QStringList());
}

TEST(Faults, TellWhenTheControlUnitRefusesToClearThem) {
  FakeEcu fake;
  fake.faults = Stored1Active14Unknown;
  QStringList messages;
  Dialogs::answers.message = [&](const Dialogs::Shown& shown) { return messages << shown.text, true; };
  frmFaults window(nullptr, Profile);
  DrivenClock clock;
  fake.refuses = true;
  window.findChild<QPushButton*>("cmdClearAll")->click();
  EXPECT_EQ(messages, QStringList("An error occurred clearing the faults:  \nThe ECU has not confirmed it."));
  EXPECT_EQ(GridOf(window).size(), 3);
  fake.refuses = false;
  window.findChild<QPushButton*>("cmdClearAll")->click();
  EXPECT_EQ(messages.size(), 1);
  EXPECT_EQ(GridOf(window).size(), 0);
  Dialogs::answers = {};
}

// Some control units clear the selected one only.
TEST(Faults, StaySelectedOrNoneIs) {
  FakeEcu fake;
  fake.faults = Stored1Active14Unknown;
  QStringList cleared;
  auto profile = Profile;
  profile.clearsOne = true;
  profile.clear = [&cleared](const FaultRecord* fault) {
    return cleared << (fault ? Faults::Count(*fault) : ""), false;
  };
  Dialogs::answers.message = [](const Dialogs::Shown&) { return true; };
  frmFaults window(nullptr, profile);
  DrivenClock clock;
  auto* grid = window.findChild<QTableWidget*>("grdFaults");
  const auto clear = [&window] { window.findChild<QPushButton*>("cmdClearAll")->click(); };
  EXPECT_EQ(grid->currentRow(), 0);
  grid->selectRow(2);
  clear();
  clear();
  EXPECT_EQ(grid->currentRow(), 2);
  std::erase_if(fake.faults, [](const FaultRecord& fault) { return fault.Inactive; });
  window.findChild<QPushButton*>("cmdUpdate")->click();
  EXPECT_TRUE(grid->selectedItems().isEmpty());
  EXPECT_FALSE(window.findChild<QPushButton*>("cmdClearAll")->isEnabled());
  grid->selectRow(1);
  clear();
  EXPECT_EQ(cleared, QStringList({"3", "3", "12"}));
  Dialogs::answers = {};
}

TEST(Faults, AreCountedByTheProgramAndReadAgainAfterItsCheck) {
  FakeEcu fake;
  fake.faults = Stored1Active14Unknown;
  auto profile = Profile;
  profile.count = [](const FaultRecord& fault) { return fault.Code * 2; };
  profile.opened = [&](QWidget*) { fake.faults.pop_back(); };
  frmFaults window(nullptr, profile);
  DrivenClock clock;
  Pause(10);
  EXPECT_EQ(GridOf(window), QStringList({"1|A name so long that its status has no room on the line|ACTIVE|28|14|2",
                                         "2|Left Front Sensor - Air gap too large|Stored|2|1|1"}));
  EXPECT_TRUE(FaultReportText(profile, "TRUCK7").Contents().endsWith("ACTIVE    14   2    28 \r\n"));
}

TEST(Faults, StandInTheReport) {
  FakeEcu fake;
  fake.faults = Stored1Active14Unknown;
  const auto report = FaultReportText(Profile, "TRUCK7").Contents().toStdString();
  const char* expected =
      "Serial Number : 123456\r\n"
      "\r\n"
      "\r\n"
      "Fault # Description                            Status    SID FMI Count\r\n"
      "\r\n"
      "  1      Left Front Sensor - Air gap too large  Inactive  1    1    3 \r\n"
      "  2      A name so long that its status has no room on the line\r\n"
      "                                                ACTIVE    14   2    N/A \r\n"
      "  3      The description is not available       ACTIVE    250  9    12 \r\n";
  EXPECT_EQ(report.substr(std::min(report.find("Serial"), report.size())), expected);

  fake.faults.clear();
  EXPECT_TRUE(FaultReportText(Profile, "TRUCK7").Contents().endsWith("No Existing Faults\r\n"));
  EXPECT_EQ(FaultReportPages(Profile).Lines().back().front().text, "No Faults To Print");

  SetLinkUp(false);
  const char* unknown = "The faults could not be read.";
  EXPECT_TRUE(FaultReportText(Profile, "TRUCK7").Contents().endsWith(QByteArray(unknown) + "\r\n"));
  frmFaults window(nullptr, Profile);
  EXPECT_EQ(window.findChild<QPlainTextEdit*>("txtRepair")->toPlainText(), unknown);
}

TEST(Faults, ThatAreUntoldAreSaidToBeSo) {
  FakeEcu fake;
  DrivenClock clock;
  fake.faults = Stored1Active14Unknown;
  fake.tellsFaults = false;
  EXPECT_TRUE(FaultReportText(Profile, {}).Contents().endsWith("12 \r\nThe faults could not be read.\r\n"));
  EXPECT_EQ(FaultReportPages(Profile).Lines().back().front().text, "The faults could not be read.");

  frmFaults window(nullptr, Profile);
  const auto* untold = window.findChild<QLabel*>("lblUntold");
  EXPECT_EQ(GridOf(window).size(), 3);
  EXPECT_EQ(untold->text(), "Reading the faults...");
  CountPollCycle();
  CountPollCycle();
  Pause(300);
  EXPECT_EQ(untold->text(), "The faults could not be read.");
  Picture(window, "faults_untold");

  fake.faults.pop_back();
  fake.tellsFaults = true;
  Pause(300);
  EXPECT_EQ(GridOf(window).size(), 2);
  EXPECT_EQ(untold->text(), "");
}

TEST(Faults, AreAwaitedVisibly) {
  FakeEcu fake;
  DrivenClock clock;
  const struct {
    const char* what;
    std::function<void()> eachSecond;
    int seconds;
  } cases[] = {{"the list comes", [&] { fake.tellsFaults = true; }, 1},
               {"two cycles end", CountPollCycle, 2},
               {"no cycle ever ends", [] {}, 60},
               {"the link is lost", [] { SetLinkUp(false); }, 1}};
  for (const auto& [what, eachSecond, seconds] : cases) {
    fake.tellsFaults = false;
    QWidget parent;
    Timer timer(nullptr, [&] {
      const auto* notice = parent.findChild<QLabel*>("lblReading");
      EXPECT_TRUE(notice && notice->isVisible()) << what;
      if (notice && seconds == 2) SavePicture(*notice->window(), "faults_awaited");
      eachSecond();
    });
    timer.Start(1000);
    const auto start = Clock::Now();
    Faults::Await(&parent);
    EXPECT_EQ((Clock::Now() - start) / 1000, seconds) << what;
  }
}

TEST(Faults, NameTheirPlaceInTheManual) {
  EXPECT_EQ(Faults::Destination(Profile, Stored1Active14Unknown[0]), "SID001FMI001");
  EXPECT_EQ(Faults::Destination(Profile, Stored1Active14Unknown[1]), "SIDunkFMIunk");  // no repair text
  EXPECT_EQ(Faults::Destination(Profile, Stored1Active14Unknown[2]), "SIDunkFMIunk");
}

}  // namespace
