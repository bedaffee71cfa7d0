#include <gmock/gmock.h>

#include <QLabel>
#include <QLineEdit>
#include <QRegularExpression>
#include <QScrollBar>
#include <QTreeWidget>

#include "apps/radar/dtc_window.h"
#include "apps/radar/parameter_file.h"
#include "apps/radar/tests/simulated_sensor.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class RadarSensor : public SimulatedSensor {
 protected:
  static QStringList Listed(const frmDTCs& window) {
    QStringList rows;
    const auto* list = window.findChild<QTreeWidget*>();
    for (int i = 0; i < list->topLevelItemCount(); ++i)
      rows << list->topLevelItem(i)->text(0) + " " + list->topLevelItem(i)->text(1);
    return rows;
  }

  static int CodeWithLongest(UnitGeneration generation, QString DtcText::*text) {
    const bool old = generation == UnitGeneration::Old;
    std::pair<qsizetype, int> longest;
    for (int i = 0; i < (old ? 0x10000 : 0x30000); ++i) {
      const int code = old ? i : (i & 0xFF00) << 8 | (0x50 + (i >> 16)) << 8 | (i & 0xFF);
      if (const auto found = FindDtc(generation, QString::asprintf(old ? "%04X" : "%06X", code)))
        longest = std::max(longest, {((*found).*text).size(), code});
    }
    return longest.second;
  }
};

TEST_F(RadarSensor, OfTheNewGenerationIsIdentifiedReportedAndCleared) {
  const auto* window = Identify();
  EXPECT_EQ(Text(*window, "txtAppSWVersion"), "USO 2.0010");
  EXPECT_EQ(Text(*window, "txtBBSWVersion"), "SAE3.12     ");
  EXPECT_EQ(Text(*window, "txtSubVersion"), "A");
  EXPECT_EQ(Text(*window, "txtDate"), "07/15/2014");

  auto* faults = Choose<frmDTCs>("&Diagnostic Trouble Codes");
  EXPECT_THAT(Listed(*faults), ElementsAre("01502C Active", "2C5129 Stored", "7E5233 Stored"));
  auto* list = faults->findChild<QTreeWidget*>();
  list->setCurrentItem(list->topLevelItem(1));
  EXPECT_TRUE(Settle());
  EXPECT_EQ(Text(*faults, "txtSPN"), "86316");
  EXPECT_EQ(Text(*faults, "txtPeriod"), "2.5");
  EXPECT_EQ(Text(*faults, "lblNameOfFailure"), "ERR_CAN_DRN_TIMEOUT_CCVS");
  list->setCurrentItem(list->topLevelItem(0));
  EXPECT_EQ(Text(*faults, "txtSPN"), "86017");
  EXPECT_EQ(Text(*faults, "txtPeriod"), "") << "that of the code before";
  EXPECT_TRUE(Settle());

  Press(*faults, "cmdOutput");
  EXPECT_TRUE(Settle());
  const auto lines = ReadText(*file).split("\r\n");
  EXPECT_EQ(lines[6], "HD Part Number:\t\t\t400 300 123 0");
  EXPECT_EQ(lines[14], "Number Active Faults:\t1");
  EXPECT_THAT(
      lines.mid(21),
      ElementsAre(
          "01502C\t86017\t12\tActive\t1\t2.5\t\t\t\t82\t\t\t\t617.28\t\t\t\t40\t\t\t\t\tERR_AF_ANTDET_AMPFLAG",
          "2C5129\t86316\t9\tStored\t1\t2.5\t\t\t\t82\t\t\t\t617.28\t\t\t\t40\t\t\t\t\tERR_CAN_DRN_TIMEOUT_CCVS",
          "7E5233\t86654\t19\tStored\t1\t2.5\t\t\t\t82\t\t\t\t617.28\t\t\t\t40\t\t\t\t\t", ""));

  EXPECT_THAT(messages, IsEmpty());
  Press(*faults, "cmdClearFaults");
  EXPECT_TRUE(Settle());
  EXPECT_THAT(Listed(*faults), IsEmpty());
  EXPECT_THAT(messages,
              ElementsAre("Are you sure you want to clear the faults?", "All stored faults have been cleared."));
}

TEST_F(RadarSensor, OfTheOldGenerationIsClearedOnlyAfterAReport) {
  Steer("radar value oldUnit 1");
  const auto* window = Identify();
  EXPECT_EQ(Text(*window, "txtAppSWVersion"), "USO 1.0305");
  auto* faults = Choose<frmDTCs>("&Diagnostic Trouble Codes");
  EXPECT_THAT(Listed(*faults), ElementsAre("100A Active", "6295 Stored"));

  const auto saved = std::exchange(file, std::nullopt);
  Press(*faults, "cmdClearFaults");
  EXPECT_TRUE(Settle());
  EXPECT_EQ(messages.last(), "A fault report was not generated, so faults have not been cleared.");
  file = "/nowhere/report.txt";
  Press(*faults, "cmdClearFaults");
  EXPECT_TRUE(Settle());
  EXPECT_TRUE(messages.contains("The file /nowhere/report.txt can't be written."));
  EXPECT_EQ(Listed(*faults).size(), 2);

  file = saved;
  Press(*faults, "cmdClearFaults");
  EXPECT_TRUE(Settle());
  EXPECT_TRUE(ReadText(*file).contains("\r\n100A\t2A0A\t16\tActive\t1\t2.5\t\t\t\t41\t\t\t\tN/A\t\t\t\t40\t\t\t\t\t"))
      << ReadText(*file).toStdString();
  EXPECT_THAT(Listed(*faults), IsEmpty());
}

TEST_F(RadarSensor, IsClearedOnlyAfterAReportWithAllThatItTells) {
  const struct {
    const char* what;
    QStringList steering;
    bool isDescribed, isCleared;
  } cases[] = {{"a cut", {"radar cut 17 1 5000"}, true, true},
               {"only the second way of asking is answered, by a refusal", {"radar cut 17 1 1000"}, true, true},
               {"cut once more as it is asked again", {"radar ignore 17", "radar cut 17 4 3000"}, false, false},
               {"never answered", {"radar ignore 17"}, false, true},
               {"refused", {"radar refuse 17"}, false, true},
               {"a code that can't be asked for", {"radar fault 90000 96 active 1"}, true, true}};
  for (const auto& [what, steering, isDescribed, isCleared] : cases) {
    SCOPED_TRACE(what);
    Steer("restore");
    Steer("radar fault 86060 96 active 1");
    Identify();
    for (const auto& line : steering) Steer(line);
    auto* faults = Choose<frmDTCs>("&Diagnostic Trouble Codes");
    Press(*faults, "cmdClearFaults");
    EXPECT_TRUE(Settle());
    EXPECT_EQ(ReadText(*file).contains("01502C\t86017\t12\tActive\t1\t2.5\t"), isDescribed);
    EXPECT_EQ(Listed(*faults).isEmpty(), isCleared);
    EXPECT_EQ(std::exchange(messages, {}).filter("The report is incomplete").size(), !isCleared);
    faults->close();
  }
}

TEST_F(RadarSensor, IsNotTakenForTheOneThatWasIdentified) {
  const auto otherSensor = [] { Steer("radar memory record 0x1A8A 99"); };
  const auto cut = [&](bool moves) {
    Steer("radar silent");
    Pause(8000);
    if (moves) otherSensor();
    Steer("radar back");
  };
  const auto report = [&] { Press(*Choose<frmDTCs>("&Diagnostic Trouble Codes"), "cmdOutput"); };
  const auto parameters = [&] { Choose<frmVescad>("&Save Parameters to File"); };
  const auto cutIn = [&](const char* request, const std::function<void()>& save) {
    Steer(QString("radar cut %1 2 3000").arg(request));
    otherSensor();
    save();
  };
  const struct {
    const char* what;
    std::function<void()> run, inDialog;
    bool isSaved;
  } cases[] = {{"report, moved in Save As", report, [&] { cut(true); }, false},
               {"report, the same one is back", report, [&] { cut(false); }, true},
               {"report, moved in the reading", [&] { cutIn("17", report); }, [] {}, false},
               {"parameters, moved in Save As", parameters, [&] { cut(true); }, false},
               {"parameters, the same one is back", parameters, [&] { cut(false); }, true},
               {"parameters, moved in the reading", [&] { cutIn("21", parameters); }, [] {}, false}};
  for (const auto& [what, run, inDialog, isSaved] : cases) {
    SCOPED_TRACE(what);
    Steer("radar memory record 0x1A8A 01");
    QFile::remove(*file);
    Identify();
    Dialogs::answers.saveFile = [&](const SaveRequest&) { return inDialog(), file; };
    run();
    EXPECT_TRUE(Until([] { return !Open<frmVescad>(); }));
    EXPECT_EQ(QFile::exists(*file), isSaved);
    EXPECT_EQ(std::exchange(messages, {}).filter("Nothing has been saved.").size(), !isSaved);
  }
}

TEST_F(RadarSensor, IsNotClearedOnAnothersReport) {
  Identify();
  auto* faults = Choose<frmDTCs>("&Diagnostic Trouble Codes");
  Press(*faults, "cmdOutput");
  EXPECT_TRUE(Settle());
  Steer("radar memory record 0x1A8A 99");
  Press(*faults, "cmdClearFaults");
  EXPECT_TRUE(Until([] { return !Open<frmVescad>(); }));
  EXPECT_EQ(messages.filter("The faults have not been cleared.").size(), 1);
  Identify();
  EXPECT_EQ(Listed(*Choose<frmDTCs>("&Diagnostic Trouble Codes")).size(), 3);
}

TEST_F(RadarSensor, IsClearedWhenItListsNoStoredFaultAnyMore) {
  const std::pair<const char*, const char*> cases[] = {
      {"radar value clearTime 4000", "All stored faults have been cleared."},
      {"radar value clearTime 60000", "Unable to clear fault information."},
      {"radar refuse 14", "Unable to clear fault information."},
  };
  for (const auto& [steer, told] : cases) {
    Steer("restore");
    Identify();
    Steer(steer);
    auto* faults = Choose<frmDTCs>("&Diagnostic Trouble Codes");
    Press(*faults, "cmdClearFaults");
    EXPECT_TRUE(Settle());
    EXPECT_EQ(messages.last(), told) << steer;
    faults->close();
  }
}

TEST_F(RadarSensor, ListsNoCodeThatItOnlyCounted) {
  Steer("radar fault");
  Steer("radar fault 86060 96 active 1");
  Steer("radar value unsentFaults 3");
  Identify();
  EXPECT_THAT(Listed(*Choose<frmDTCs>("&Diagnostic Trouble Codes")), ElementsAre("01502C Active"));
}

TEST_F(RadarSensor, ShowsTheLongestTextsOfTheCatalogueWhole) {
  for (const auto generation : {UnitGeneration::Old, UnitGeneration::New}) {
    const bool old = generation == UnitGeneration::Old;
    Steer(QString("radar value oldUnit %1").arg(old));
    Steer("radar fault");
    for (const auto text : {&DtcText::errorName, &DtcText::displayText, &DtcText::recommendedAction})
      Steer(QString("radar fault %1 96 active 1").arg(CodeWithLongest(generation, text)));
    session.Release();  // so that it is identified again
    Identify();
    auto* window = Choose<frmDTCs>("&Diagnostic Trouble Codes");
    window->resize(1, 1);
    auto* list = window->findChild<QTreeWidget*>();
    ASSERT_GT(list->topLevelItemCount(), 1);
    for (int row = 0; row < list->topLevelItemCount(); ++row) {
      const auto key = list->topLevelItem(row)->text(0);
      SCOPED_TRACE(key.toStdString());
      list->setCurrentItem(list->topLevelItem(row), 2);
      EXPECT_TRUE(Settle());
      Picture(*window, "dtc_" + key);
      EXPECT_EQ(list->horizontalScrollBar()->maximum(), 0);
      EXPECT_EQ(Text(*window, "lblError"), FailureText(generation, key));
      for (const auto* box : window->findChildren<QLineEdit*>())
        EXPECT_GE(box->width(), box->fontMetrics().horizontalAdvance(box->text() + "00"));
      for (const auto* label : window->findChildren<QLabel*>()) {
        if (!label->isVisible() || label->text().isEmpty()) continue;
        const auto needed = label->fontMetrics().boundingRect(label->rect(), Qt::TextWordWrap, label->text());
        EXPECT_TRUE(needed.width() <= label->width() && needed.height() <= label->height())
            << label->text().toStdString();
      }
    }
  }
}

TEST_F(RadarSensor, KeepsFaultCodesThatWereNotRead) {
  Identify();
  Steer("radar refuse 18");
  auto* faults = Choose<frmDTCs>("&Diagnostic Trouble Codes");
  EXPECT_THAT(messages, ElementsAre("Unable to read DTCs."));
  for (const char* button : {"cmdOutput", "cmdClearFaults"})
    EXPECT_FALSE(faults->findChild<QPushButton*>(button)->isEnabled());
}

TEST_F(RadarSensor, SavesItsParameters) {
  struct Case {
    const char *unit, *refused, *items;
  };
  const Case cases[] = {
      {"radar value oldUnit 0", "radar accept",
       "8A 0123 0446 0832 4002 0000 0123 4567 2014 0715 4003 0012 3000 0017 0000 |8E 4533 2E31 3220 2020 2020 |"
       "95 5553 4F20 322E 3030 3130 |98 574F 524B 5348 4F50 |99 2014 0715 |01 001E |02 AA|03 80|15 0005 |16 64|17 A5|"
       "18 78|19 0002 |20 0001 0203 0405 0607 0809 0A0B 0C0D 0E00 |21 2101 0203 0405 0607 08|"
       "22 2201 0203 0405 0607 08|23 0201 0203 0405 0607 0809 0A0B 0C0D 0E0F 10|"
       "30 3001 0203 0405 0607 0809 0A0B 0C0D 0E0F 10|B0 4153 5345 4D42 4C59 |B1 2014 0716 |"},
      {"radar value oldUnit 1", "radar accept",
       "8A 0123 0446 0832 4002 0000 0123 4567 2014 0715 4003 0012 3000 0017 0000 |8E 4533 2E31 3220 2020 2020 |"
       "95 5553 4F20 312E 3033 3035 |01 001E |02 AA|20 0001 0203 0405 0607 0809 0A0B 0C0D 0E00 |"
       "22 2201 0203 0405 0607 08|"},
      {"radar value oldUnit 1", "radar refuse 22",
       "8A N/A|8E 4533 2E31 3220 2020 2020 |95 5553 4F20 312E 3033 3035 |01 N/A|02 N/A|20 N/A|22 N/A|"},
  };
  for (const auto& [unit, refused, items] : cases) {
    Steer(unit);
    Steer("radar accept");
    session.Release();  // so that it is identified again
    Identify();
    Steer(refused);
    Choose<frmVescad>("&Save Parameters to File");
    EXPECT_EQ(ReadText(*file).replace(QRegularExpression("(Date:  )[^\r]+"), "\\1now").replace("\r\n", "|"),
              QString("||;Halvane DURNO Sentora Parameters for Unit 000001234567|;Save Date:  now||||") + items);
  }
  EXPECT_EQ(Text(*Open<frmVescad>(), "txtReportFilePath"), "Parameter File saved to:  " + *file);
}

TEST(SaveDate, IsWrittenAsTheComputersUserWritesIt) {
  const QDateTime moment({2014, 7, 15}, {13, 5, 7});
  const std::pair<const char*, const char*> cases[] = {
      {"en_US", "7/15/14 1:05:07 PM"}, {"de_DE", "15.07.14 13:05:07"}, {"zh_CN", "2014/7/15 13:05:07"}};
  for (const auto& [system, text] : cases) EXPECT_EQ(DateAndTime(moment, QLocale(system)), text) << system;
}

}  // namespace
