#include "apps/shell/system_report/system_report.h"

#include <gmock/gmock.h>

#include <QCheckBox>
#include <QDir>
#include <QPlainTextEdit>
#include <QPushButton>
#include <QTest>

#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "apps/common/registry.h"
#include "apps/shell/system_report/report_window.h"
#include "apps/shell/system_report/tool_sections.h"
#include "platform/suite_setup/setup.h"
#include "platform/system_info.h"
#include "testing/programs.h"
#include "testing/windows.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

std::string Written(const std::function<void(SectionWriter&)>& write) {
  TextReport report;
  SectionWriter writer(report);
  write(writer);
  return report.Contents().replace("\r\n", "\n").toStdString();
}

std::string Label(const char* label, const QString& value) {
  return (QString(label).leftJustified(29) + value + "\r\n").toStdString();
}

TEST(SectionWriter, WritesSizesInTheirUnit) {
  const std::pair<quint64, const char*> cases[] = {
      {0, "None"},
      {268435456, "256.00Mb\t (268,435,456 bytes)"},
      {536870912, "0.50Gb\t (536,870,912 bytes)"},
      {6442450944, "6.00Gb\t (6,442,450,944 bytes)"},
  };
  for (const auto& [bytes, text] : cases)
    EXPECT_EQ(Written([&](auto& writer) { writer.Size("RAM", bytes); }), "RAM" + std::string(26, ' ') + text + "\n");
}

class ToolSections : public testing::Test {
 protected:
  static QString File(const char* text) {
    const auto name = SuiteRoot::ProgramFolder() + "/tool.txt";
    QFile file(name);
    EXPECT_TRUE(file.open(QFile::WriteOnly));
    file.write(text);
    return name;
  }
};

TEST_F(ToolSections, GoOnAfterAMissingItem) {
  const auto file = File(
      "[System Summary]\r\n\r\nItem\tValue\r\nOS Name\tDebian\r\nLocale\tfr_FR\r\nUnknown\tx\r\nUser Name\tme\r\n");
  EXPECT_THAT(Written([&](auto& writer) { WriteSystemSummarySection(writer, file); }),
              HasSubstr("OS Name                      Debian\n"
                        "Locale                       fr_FR\n"
                        "User Name                    me\n"));
}

TEST_F(ToolSections, CopyOneCategory) {
  const auto file =
      File("[Display]\r\n\r\nItem\tValue\r\nName\tCard\r\n\r\n[Problem Devices]\r\n\r\nDevice\tCode\r\nMouse\t1\r\n");
  const std::string rule(57, '-');
  struct Case {
    const char* category;
    bool withHeading;
    std::string lines;
  };
  const Case cases[] = {{"Display", false, "Name\tCard\n\n"},
                        {"Problem Devices", true, "Device\tCode\nMouse\t1\n"},
                        {"Modem", false, ""}};
  for (const auto& [category, withHeading, lines] : cases)
    EXPECT_EQ(Written([&](auto& writer) { WriteReportSection(writer, file, category, withHeading); }),
              "\n" + std::string(category) + " Information\n" + rule + "\n\n" + lines + "\n\n\n");
}

TEST_F(ToolSections, ListEachDrive) {
  const auto file = File(
      "[Drives]\r\n\r\nItem\tValue\r\nDrive\tC:\r\nDescription\tDisk\r\nOther\tx\r\nSize\t5 GB\r\n"
      "Drive\tD:\r\n\r\n[Other]\r\n\r\nSize\t1\r\n");
  EXPECT_THAT(Written([&](auto& writer) { WriteDrivesSection(writer, file); }),
              HasSubstr("\nDrive                        C:\n"
                        "Description                  Disk\n"
                        "Size                         5 GB\n"
                        "\nDrive                        D:\n\n"));
}

class SystemReport : public testing::Test {
 protected:
  SystemReport() {
    EXPECT_EQ(SetUpSuite(), "");
    Registry::SetVendor("SIMTRUCK");
    Registry::SetProtocol("J1708");
  }
};

TEST_F(SystemReport, DescribesThisMachineAndTheSuite) {
  const auto text = WriteSystemReport({}).Contents().toStdString();
  const auto info = SystemInfo::Get();
  EXPECT_THAT(text, HasSubstr(Label("System Name", info.computerName)));
  EXPECT_THAT(text, HasSubstr(Label("Computer Name", info.computerName)));
  EXPECT_THAT(text, HasSubstr("Total Physical Memory        "));
  EXPECT_THAT(text, HasSubstr("\r\nDrive                        /"));
  EXPECT_THAT(text, HasSubstr("Simulated vehicles"));
  EXPECT_THAT(text, HasSubstr(Label("Screen Saver", "N/A"))) << "the desktop doesn't tell";
  EXPECT_THAT(text, HasSubstr("Tellsby"));
  EXPECT_THAT(text, HasSubstr("Vendor       SIMTRUCK\r\nProtocol     J1708\r\nDevice       -1\r\n"));
  EXPECT_THAT(WriteSystemReport({.computer = false}).Contents().toStdString(), Not(HasSubstr("COMPUTER")));

  const auto folder = qEnvironmentVariable("SUITE_PICTURES");
  if (!folder.isEmpty()) WriteSystemReport({}).Save(folder + "/system_report.txt");
}

TEST_F(SystemReport, AsksTheObjectsOnASystemWithoutTheTool) {
  SystemInfo old;
  old.os = {.platform = 1, .major = 4, .minor = 10};
  old.processor.vendor = "Maker";
  old.drives = {{.letter = "A", .type = SystemInfo::Removable, .isReady = false}};
  old.processes = {"C:\\HOTSYNC.EXE"};
  old.lowPower = 900;
  const auto present = SystemInfo::Get();
  SystemInfo::Replace(old);
  const auto text = WriteSystemReport({}).Contents().toStdString();
  SystemInfo::Replace(present);
  for (const auto& line :
       {Label("OS Name", "Windows 98"), Label("Vendor", "Maker"), Label("CPU Speed", "N/A"), Label("Drive Letter", "A"),
        Label("Ready/Online", "No"), Label("Label", "N/A"), Label("Media Type", "Floppy/Removable"),
        Label("Total Space Available", "None"), Label("Low Power Timeout", "15 Minutes"),
        Label("Hotsync Running", "Yes"), std::string("C:\\HOTSYNC.EXE\r\n")})
    EXPECT_THAT(text, HasSubstr(line));
  // There is no mouse: its section ends behind the heading, and the next one follows.
  EXPECT_THAT(text, Not(HasSubstr("Mouse Installed")));
  EXPECT_THAT(text, HasSubstr("Locale Information"));
}

// Stands for the desktop, which opens documents.
class Desktop {
 public:
  explicit Desktop(const QByteArray& then = "exit 0") {
    QFile::remove(notes_);
    QFile opener(SuiteRoot::Path() + "/xdg-open");
    EXPECT_TRUE(opener.open(QFile::WriteOnly));
    opener.write("#!/bin/sh\nprintf %s \"$1\" > '" + notes_.toUtf8() + "'\n" + then + '\n');
    opener.setPermissions(QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner);
    qputenv("PATH", SuiteRoot::Path().toUtf8() + ':' + path_);
  }
  ~Desktop() { qputenv("PATH", path_); }
  QString Opened() const {
    QFile notes(notes_);
    return notes.open(QFile::ReadOnly) ? notes.readAll() : QString();
  }

 private:
  const QByteArray path_ = qgetenv("PATH");
  const QString notes_ = SuiteRoot::Path() + "/opened";
};

TEST_F(SystemReport, IsShownAndMakesRoomForTheLauncher) {
  const auto launcher = SuiteRoot::Path() + "/launched";
  QFile script(SuiteRoot::Path() + "/launcher.sh");
  ASSERT_TRUE(script.open(QFile::WriteOnly));
  script.write(("#!/bin/sh\n[ \"$1\" = NO ] && mkdir '" + launcher + "'\n").toUtf8());
  script.setPermissions(QFile::ReadOwner | QFile::ExeOwner);
  script.close();
  Programs::Register("Brannock.exe", script.fileName(), {});

  Desktop desktop;
  frmTellsby window;
  Picture(window, "system_report");
  const auto boxes = window.findChildren<QCheckBox*>();
  auto* generate = window.findChildren<QPushButton*>().first();
  for (auto* box : boxes) box->setChecked(false);
  EXPECT_FALSE(generate->isEnabled());
  boxes.last()->setChecked(true);
  generate->click();
  EXPECT_EQ(desktop.Opened(), SuiteRoot::ProgramFolder() + "/Reports/Temp.txt");
  EXPECT_TRUE(QFile::exists(desktop.Opened()));
  EXPECT_FALSE(window.isVisible());
  EXPECT_TRUE(Soon([&] { return QFile::exists(launcher); }));
}

TEST_F(SystemReport, IsShownHereWhenTheOpenerFails) {
  Programs::Register("Brannock.exe", "/bin/true", {});
  const QString closed = SuiteRoot::Path() + "/closed";
  const QByteArray late = "while [ ! -e '" + closed.toUtf8() + "' ]; do sleep 0.01; done; exit 4";
  for (const auto& opener : {QByteArray("exit 3"), late}) {
    const Desktop desktop(opener);
    const DrivenClock clock(opener == late ? 100 : 0);
    frmTellsby window;
    window.show();
    QString shown;
    QTimer user;
    QObject::connect(&user, &QTimer::timeout, [&] {
      if (opener == late && !window.isVisible()) QDir().mkdir(closed);
      auto* report = QApplication::activeModalWidget();
      if (!report) return;
      shown = report->findChild<QPlainTextEdit*>()->toPlainText();
      Picture(*report, "system_report_shown");
      report->findChild<QPushButton*>()->click();
    });
    user.start(0);
    window.findChildren<QCheckBox*>().first()->setChecked(false);
    window.findChildren<QPushButton*>().first()->click();
    EXPECT_THAT(shown.toStdString(), HasSubstr("Current Settings Within Tesmark")) << opener.data();
    EXPECT_FALSE(window.isVisible());
  }
}

TEST_F(SystemReport, ObeysTheKeyboard) {
  Programs::Register("Brannock.exe", "/bin/true", {});
  struct Case {
    Qt::Key key;
    Qt::KeyboardModifier modifier;
    bool generates;
  };
  const Case cases[] = {{Qt::Key_Return, Qt::NoModifier, true},
                        {Qt::Key_C, Qt::AltModifier, false},
                        {Qt::Key_Escape, Qt::NoModifier, false}};
  for (const auto& [key, modifier, generates] : cases) {
    const Desktop desktop;
    frmTellsby window;
    window.show();
    ASSERT_TRUE(QTest::qWaitForWindowActive(&window));
    auto* box = window.findChildren<QCheckBox*>().first();
    box->setFocus();
    box->click();
    QTest::keyClick(box, key, modifier);
    EXPECT_TRUE(QTest::qWaitFor([&] { return !window.isVisible(); }, 30000)) << key;
    EXPECT_EQ(!desktop.Opened().isEmpty(), generates) << key;
  }
}

TEST_F(SystemReport, IsNotShownOnceTheUserHasClosed) {
  Programs::Register("Brannock.exe", "/bin/true", {});
  Desktop desktop;
  frmTellsby window;
  window.show();
  auto busy = std::make_unique<Busy>(&window);
  EXPECT_FALSE(window.close());
  window.findChildren<QPushButton*>().first()->click();
  EXPECT_EQ(desktop.Opened(), "");
  busy.reset();
  QApplication::processEvents();
  EXPECT_FALSE(window.isVisible());
}

TEST_F(SystemReport, SaysThatItCannotBeWritten) {
  QStringList messages;
  Dialogs::answers.message = [&](const Dialogs::Shown& shown) {
    messages << shown.text;
    return true;
  };
  QDir(SuiteRoot::ProgramFolder() + "/Reports").removeRecursively();
  QFile folder(SuiteRoot::ProgramFolder() + "/Reports");
  ASSERT_TRUE(folder.open(QFile::WriteOnly));
  frmTellsby window;
  window.show();
  window.findChildren<QPushButton*>().first()->click();
  EXPECT_THAT(messages, ElementsAre("Error:  There was an error in displaying the report"));
  EXPECT_TRUE(window.isVisible());
  Dialogs::answers = {};
}

TEST_F(SystemReport, RunsAsAProgram) { EXPECT_TRUE(RunningProgram("Tellsby").Loads("libqoffscreen.so")); }

}  // namespace
