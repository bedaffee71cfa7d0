#include "apps/framework/memory.h"

#include <gtest/gtest.h>

#include <QFile>

#include "apps/common/dialogs.h"
#include "apps/framework/save_memory.h"
#include "apps/framework/tests/fake_ecu.h"

namespace {

// Word 9 gets bits 3 and 4 as 0 and 1; words 9 to 10 have their sum in word 11.
const std::vector<WordChange> Change = {{9, 0x10, 0x18}};
const std::vector<ChecksumBlock> Block = {{9, 10}};

TEST(UpdateEeprom, ChangesItsBitsAndTheChecksumOrNothing) {
  struct Case {
    const char* what;
    std::set<uint16_t> unreadable, locked;
    UpdateResult result;
    uint16_t word, checksum;
    bool writes;
  };
  const Case cases[] = {
      {"all is taken", {}, {}, UpdateResult::Done, 0x02F7, 0x02 + 0xF7 + 0x01 + 0x02 + 1, true},
      {"a word of the block can't be read", {10}, {}, UpdateResult::Unreadable, 0x02FF, 0x1234, false},
      {"the word isn't taken", {}, {9}, UpdateResult::NotTaken, 0x02FF, 0x1234, true},
      {"the checksum isn't taken", {}, {11}, UpdateResult::NotTaken, 0x02FF, 0x1234, true},
  };
  for (const auto& [what, unreadable, locked, result, word, checksum, writes] : cases) {
    FakeEcu fake;
    fake.eeprom = {{9, 0x02FF}, {10, 0x0102}, {11, 0x1234}};
    fake.unreadable = unreadable;
    fake.locked = locked;
    EXPECT_EQ(int(UpdateEeprom(Change, Block)), int(result)) << what;
    EXPECT_EQ(fake.eeprom[9], word) << what;
    EXPECT_EQ(fake.eeprom[11], checksum) << what;
    EXPECT_EQ(!fake.writes.empty(), writes) << what;
  }
}

TEST(UpdateEeprom, SumsWordsWhereTheControlUnitDoes) {
  FakeEcu fake;
  fake.eeprom = {{100, 0xFFFF}, {101, 0x0001}, {102, 0}};
  EXPECT_EQ(UpdateEeprom({}, {{100, 101, ChecksumBlock::OfWords}}), UpdateResult::Done);
  EXPECT_EQ(fake.eeprom[102], 1);
}

TEST(SaveMemory, WritesTheTableWithAnUnreadableWord) {
  FakeEcu fake;
  for (uint16_t address = 0; address < 16; ++address) fake.eeprom[address] = uint16_t(0x0300 + address);
  fake.unreadable = {9};
  const QString name = qEnvironmentVariable("SUITE_ROOT") + "/dump.txt";
  Dialogs::answers.saveFile = [&](const SaveRequest& request) {
    EXPECT_FALSE(request.asksBeforeReplacing);
    return name;
  };
  bool quiet = false;
  MemoryDump dump{.count = 16,
                  .heading = "EEPROM data for vehicle 123456",
                  .read = [](int address) { return ReadEeprom(uint16_t(address)); },
                  .append = true,
                  .addressDigits = 1,
                  .before = [&] { quiet = true; },
                  .after = [&] { quiet = false; }};
  QWidget parent;
  SaveMemory(&parent, dump);
  EXPECT_FALSE(quiet);

  QFile file(name);
  ASSERT_TRUE(file.open(QFile::ReadOnly));
  const auto lines = QString(file.readAll()).split("\r\n");
  ASSERT_EQ(lines.size(), 7);
  EXPECT_TRUE(lines[2].startsWith("EEPROM data for vehicle 123456 on "));
  EXPECT_EQ(lines[4], "0     0300  0301  0302  0303  0304  0305  0306  0307  ");
  EXPECT_EQ(lines[5], "8     0308  ????  030A  030B  030C  030D  030E  030F  ");
  Dialogs::answers = {};
}

}  // namespace
