#include <gmock/gmock.h>

#include <QFile>
#include <set>

#include "apps/common/dialogs.h"
#include "apps/common/manuals.h"
#include "apps/common/translation.h"
#include "apps/hydraulic_abs/fault_table.h"
#include "apps/hydraulic_abs/zorl_faults.h"
#include "apps/hydraulic_abs/zorl_status.h"
#include "platform/programs.h"
#include "platform/root.h"
#include "platform/suite_setup/setup.h"
#include "testing/fake_ecu.h"

namespace {

TEST(FaultTable, GivesEachFaultItsOwnCountersAndARepairInEachLanguage) {
  EXPECT_EQ(HydraulicAbsFaultTable.size(), 58u);
  std::set<std::pair<int, int>> faults, counters;
  for (const auto& row : HydraulicAbsFaultTable) {
    EXPECT_TRUE(faults.emplace(row.sid, row.fmi).second) << row.text;
    const auto place = CounterPlaceOf(row);
    EXPECT_FALSE(place.words.empty()) << row.text;
    for (const int word : place.words)
      EXPECT_TRUE(word >= 16 && word <= 63 && counters.emplace(word, place.isHighByte).second) << row.text;
  }
  for (const int language : {Translation::French, Translation::Spanish}) {
    Translation::SetLanguage(language);
    for (const auto& row : HydraulicAbsFaultTable)
      for (const auto& text : {QString(row.text), HydraulicAbsRepairText(row.repair)})
        EXPECT_NE(T(text), text) << row.text;
  }
  Translation::SetLanguage(Translation::Native);
}

TEST(FaultCount, AddsTheCountersOfTheEeprom) {
  const struct {
    const char* what;
    int sid, fmi;
    std::map<uint16_t, uint16_t> eeprom;
    std::set<uint16_t> unreadable;
    int count;
  } cases[] = {
      {"both erased", 1, 1, {{31, 0x01FF}, {55, 0x01FF}}, {}, 1},
      {"one erased", 1, 1, {{31, 0xFF03}, {55, 0xFFFF}}, {}, 4},
      {"the high bytes of the same words", 4, 1, {{31, 0x0301}, {55, 0x0401}}, {}, 8},
      {"the most", 1, 1, {{31, 0xFE}, {55, 0xFE}}, {}, 509},
      {"one word", 30, 7, {{18, 0x0702}}, {0}, 8},
      {"no row", 0, 0, {{0, 0x0505}}, {}, 1},
      {"first word unread", 1, 1, {{55, 3}}, {31}, 0},
      {"second word unread", 1, 1, {{31, 3}}, {55}, 0},
  };
  FakeEcu fake;
  for (const auto& fault : cases) {
    fake.eeprom = fault.eeprom;
    fake.unreadable = fault.unreadable;
    EXPECT_EQ(ZorlFaults.count({.Code = fault.sid, .Fmi = fault.fmi, .Count = 77}), fault.count) << fault.what;
  }
}

class Manual : public ::testing::Test {
 protected:
  Manual() {
    EXPECT_EQ(SetUpSuite(), "");
    for (const char* name : {"/ZORL Frame.pdf", "/ZORL CAB.pdf"})
      EXPECT_TRUE(QFile(Programs::RegisteredFolder(ZorlFile) + name).open(QFile::WriteOnly));
    Manuals::show = [this](const QString& file, const QString& at) { return seen = file + " " + at, true; };
    Dialogs::answers.message = [this](const Dialogs::Shown& shown) { return seen = shown.text, true; };
  }
  ~Manual() override {
    Manuals::show = {};
    Dialogs::answers = {};
  }

  std::string Open(int type, const char* revision, const char* partNumber) {
    zorlStatus.EcuTypeCode = type;
    qstrcpy(zorlStatus.SoftwareRevision, revision);
    qstrcpy(zorlStatus.PartNumber, partNumber);
    seen.clear();
    ZorlFaults.openHelp(nullptr, nullptr, "SID004FMI013");
    return seen.toStdString();
  }

  QString seen;
};

TEST_F(Manual, IsChosenByThePartNumber) {
  const char* none = "No help manual currently exists for this ZORL configuration.";
  const struct {
    int type;
    const char *revision, *partNumber, *seen;
  } cases[] = {
      {7, "ZORL", "9107063010", "/ZORL Frame.pdf SID004FMI013"},
      {7, "ZORL", "9107093010", "/ZORL CAB.pdf SID004FMI013"},
      {7, "ZORL", "9107053010", none},
      {7, "0412", "9107063010", none},
      {0, "ZORL", "9107063010", none},
  };
  for (const auto& ecu : cases)
    EXPECT_THAT(Open(ecu.type, ecu.revision, ecu.partNumber), testing::EndsWith(ecu.seen)) << ecu.partNumber;

  QFile::remove(Programs::RegisteredFolder(ZorlFile) + "/ZORL CAB.pdf");
  EXPECT_THAT(Open(7, "ZORL", "9107093010"),
              testing::AllOf(testing::HasSubstr("ZORL CAB.pdf"), testing::Not(testing::HasSubstr("SID"))));
  ASSERT_TRUE(QFile::remove(SuiteRoot::WindowsFolder() + "/ECUKEYS.INI"));
  EXPECT_EQ(Open(7, "ZORL", "9107063010"), none) << "an unset prefix matches nothing";
}

}  // namespace
