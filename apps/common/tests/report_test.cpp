#include "apps/common/report.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QFile>
#include <QPageSize>
#include <QPdfWriter>
#include <QTemporaryDir>

#include "apps/common/dialogs.h"
#include "platform/root.h"
#include "testing/windows.h"

namespace {

QByteArray Read(const QString& name) {
  QFile file(name);
  return file.open(QFile::ReadOnly) ? file.readAll() : "no file";
}

TEST(TextReport, LaysOutAWholeReport) {
  TextReport report;
  report.Line();
  report.Line("Fault Report");
  report << "Serial : "
         << QString::fromLatin1(
                "12\0"
                "34",
                5);
  report.Line(QString::fromUtf8(" é"));
  (report << "  1").Tab(10) << "Air gap too large";
  report.Tab(30).Number(1).Tab(35).Number(-2).Line();
  (report << "a name longer than its column").Tab(10) << "next line";
  report.Line();
  (report << "Ratio").Tab(8).Zone() << "1.5";
  report.Zone().Number(0.25).Line();
  report << "open end";
  EXPECT_EQ(report.Contents(),
            "\r\n"
            "Fault Report\r\n"
            "Serial : 12 é\r\n"
            "  1      Air gap too large    1   -2 \r\n"
            "a name longer than its column\r\n"
            "         next line\r\n"
            "Ratio         1.5            0.25 \r\n"
            "open end");
}

TEST(TextReport, ReplacesOrAppendsAndTellsAFailure) {
  const QTemporaryDir folder;
  const auto file = folder.filePath("report.txt");
  TextReport first, second;
  first.Line("first");
  second.Line("second");
  EXPECT_TRUE(first.Save(file));
  EXPECT_TRUE(second.Append(file));
  EXPECT_EQ(Read(file), "first\r\nsecond\r\n");
  EXPECT_TRUE(second.Save(file));
  EXPECT_EQ(Read(file), "second\r\n");
  EXPECT_FALSE(first.Save(folder.filePath("missing/report.txt")));
  EXPECT_FALSE(first.Append(folder.path()));

  const FullDisk disk(10);
  EXPECT_FALSE(first.Line("more").Save(file));
  EXPECT_FALSE(first.Append(file));
  EXPECT_EQ(Read(file), "second\r\n");
}

PrintReport FaultReport(int faults) {
  PrintReport report;
  report.FontSize(14);
  report.Line();
  report.Line({{0, "Halvane DURNO ABS Fault Report", true}});
  report.Line();
  report.FontSize(10);
  report.Line({{0, "Page:", true}, {20, PrintReport::PageNumber}});
  report.Line();
  report.Line({{0, "Fault #", true},
               {15, "Description", true},
               {120, "Status", true},
               {140, "SID", true},
               {155, "FMI", true},
               {165, "Count", true}});
  report.Rule();
  report.Line();
  for (int i = 1; i <= faults; ++i)
    report.Line({{0, QString("    %1").arg(i)},
                 {15, "Left Front Sensor - Air gap too large"},
                 {120, "Active"},
                 {140, QString::number(i)},
                 {155, "1"},
                 {165, "3"}});
  return report;
}

TEST(PrintReport, WithoutAPrinterBecomesAPdfThatTheUserReadsAbout) {
  QString told;
  Dialogs::answers.message = [&](const Dialogs::Shown& shown) {
    told = shown.text;
    return true;
  };
  qputenv("CUPS_SERVER", "/nowhere");
  {
    const FullDisk disk(1000);
    EXPECT_FALSE(FaultReport(3).Print(nullptr, "Fault Report"));
    EXPECT_EQ(told, "");
  }
  EXPECT_TRUE(FaultReport(90).Print(nullptr, "Fault Report"));
  Dialogs::answers = {};
  const QDir folder(SuiteRoot::ProgramFolder());
  const auto files = folder.entryList({"Fault Report*.pdf"});
  ASSERT_EQ(files.size(), 1);
  EXPECT_TRUE(told.contains(files[0])) << told.toStdString();
  const auto contents = Read(folder.filePath(files[0]));
  EXPECT_TRUE(contents.startsWith("%PDF"));
  EXPECT_GE(contents.count("/Type /Page\n"), 2) << "90 faults need a second page";
  const auto pictures = qEnvironmentVariable("SUITE_PICTURES");
  if (!pictures.isEmpty()) QFile::copy(folder.filePath(files[0]), pictures + "/report.pdf");
}

}  // namespace
