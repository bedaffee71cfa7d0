#include "apps/framework/memory/eeprom_update.h"

#include <gtest/gtest.h>

#include <QPushButton>

#include "apps/common/dialogs.h"
#include "testing/fake_ecu.h"
#include "testing/windows.h"

namespace {

class EepromUpdate : public ::testing::Test {
 protected:
  EepromUpdate() {
    Dialogs::answers.message = [this](const Dialogs::Shown& shown) { return messages << shown.text, true; };
  }
  ~EepromUpdate() override { Dialogs::answers = {}; }

  FakeEcu fake;
  DrivenClock clock;
  QStringList messages;
};

// Word 9 gets bits 3 and 4 as 0 and 1; words 9 to 10 have their sum in word 11.
TEST_F(EepromUpdate, ChangesItsBitsAndTheChecksumOrNothing) {
  const std::vector<WordChange> change = {{9, 0x10, 0x18}};
  const EepromLayout layout = {.blocks = {{9, 10}, {20, 30}}};
  const char* notTaken = "Unable to validate the ECU parameters.  Please try again.";
  const struct {
    const char* what;
    bool permits;
    std::set<uint16_t> unreadable, locked;
    const char* message;
    uint16_t word, checksum;
    bool writes;
  } cases[] = {
      {"all is taken", true, {}, {}, nullptr, 0x02F7, 0x02 + 0xF7 + 0x01 + 0x02 + 1, true},
      {"access refused, and the word", false, {}, {9}, "The ECU password failed.", 0x02FF, 0x1234, true},
      {"access refused, for none is needed", false, {}, {}, nullptr, 0x02F7, 0x02 + 0xF7 + 0x01 + 0x02 + 1, true},
      {"a word of the block can't be read",
       true,
       {10},
       {},
       "Unable to read the ECU parameters.",
       0x02FF,
       0x1234,
       false},
      {"the word isn't taken", true, {}, {9}, notTaken, 0x02FF, 0x1234, true},
      {"the checksum isn't taken", true, {}, {11}, notTaken, 0x02FF, 0x1234, true},
  };
  for (const auto& [what, permits, unreadable, locked, message, word, checksum, writes] : cases) {
    messages.clear();
    fake.writes.clear();
    fake.eeprom = {{9, 0x02FF}, {10, 0x0102}, {11, 0x1234}};
    fake.permits = permits;
    fake.unreadable = unreadable;
    fake.locked = locked;
    EXPECT_EQ(UpdateEeprom(nullptr, change, layout), !message) << what;
    EXPECT_EQ(messages, message ? QStringList(message) : QStringList()) << what;
    EXPECT_EQ(fake.eeprom[9], word) << what;
    EXPECT_EQ(fake.eeprom[11], checksum) << what;
    EXPECT_EQ(!fake.writes.empty(), writes) << what;
  }
}

TEST_F(EepromUpdate, SumsWordsWhereTheControlUnitDoes) {
  fake.eeprom = {{100, 0}, {101, 0x0001}, {102, 0}};
  EXPECT_TRUE(UpdateEeprom(nullptr, {{100, 0xFFFF}}, {{{100, 101, ChecksumBlock::OfWords}}, {}}));
  EXPECT_EQ(fake.eeprom[102], 1);
}

TEST_F(EepromUpdate, WritesNothingWithoutAnAnswerToItsAccess) {
  fake.eeprom = {{9, 0x02FF}};
  fake.permits = false;
  ecu.WasRefused = [] { return 0; };
  EXPECT_FALSE(UpdateEeprom(nullptr, {{9, 0x10}}, {}));
  EXPECT_TRUE(fake.writes.empty());
  EXPECT_EQ(messages, QStringList("The ECU password failed."));
}

// Some bits change by themselves, such as what the control unit has learned.
TEST_F(EepromUpdate, AsksOnlyForItsOwnBits) {
  fake.eeprom = {{9, 0}, {10, 0}};
  ecu.WriteEEPROMData = [this](uint16_t address, uint8_t low, uint8_t high) {
    fake.eeprom[address] = uint16_t(low | high << 8 | (address == 9 ? 0x0100 : 0));
    return 0;
  };
  EXPECT_TRUE(UpdateEeprom(nullptr, {{9, 0x10, 0x18}}, {{{9, 9}}, {}}));
  EXPECT_EQ(fake.eeprom[10], 0x10 + 0x01 + 1);
}

TEST_F(EepromUpdate, TellsWhenItLeavesTheControlUnitHalfChanged) {
  fake.eeprom = {{5, 0x1111}, {6, 0x2222}};
  ecu.WriteEEPROMData = [this](uint16_t address, uint8_t low, uint8_t high) {
    if (address == 5 && fake.eeprom[5] == 0x1111) fake.eeprom[5] = uint16_t(low | high << 8);
    return 1;  // and takes nothing more
  };
  EXPECT_FALSE(UpdateEeprom(nullptr, {{5, 0x3333}, {6, 0x3333}}, {}));
  EXPECT_TRUE(messages.value(0).endsWith("The old parameters could not be restored."))
      << messages.value(0).toStdString();
}

TEST_F(EepromUpdate, IsRestoredWhenTheNewWordsWereNeverTakenOver) {
  fake.eeprom = {{5, 0x1111}};
  EXPECT_FALSE(UpdateEeprom(nullptr, {{5, 0x3333}}, {.memory = {.store = [] { return false; }}}));
  EXPECT_EQ(fake.eeprom[5], 0x1111);
  EXPECT_EQ(messages, QStringList("Unable to validate the ECU parameters.  Please try again."));
}

TEST_F(EepromUpdate, LeavesAnotherVehicleAlone) {
  constexpr uint16_t SerialNumber = 125;
  const std::map<uint16_t, uint16_t> other = {{5, 0x4444}, {6, 0x5555}, {SerialNumber, 2}};
  SetSerialNumberReader(SerialNumberIn({SerialNumber}));
  fake.eeprom = {{5, 0x1111}, {6, 0x2222}, {SerialNumber, 1}};
  ecu.WriteEEPROMData = [&, write = ecu.WriteEEPROMData, count = 0](uint16_t address, uint8_t low,
                                                                    uint8_t high) mutable {
    if (++count > 2) return write(address, low, high);
    fake.eeprom = other;  // the cable was moved before the first word was taken
    return 1;
  };
  EXPECT_FALSE(UpdateEeprom(nullptr, {{5, 0x3333}, {6, 0x3333}}, {}));
  EXPECT_EQ(fake.eeprom, other);
  EXPECT_TRUE(messages.value(0).endsWith("The old parameters could not be restored."));
}

// The link goes in the middle of the block, and comes back with these words.
TEST_F(EepromUpdate, KnowsAControlUnitWithoutSerialNumberOnlyByItsHalfWrittenBlock) {
  using Block = std::map<uint16_t, uint16_t>;
  const Block old = {{8, 0x0107}, {9, 0x0302}};
  const struct {
    const char* what;
    Block found, after;
    bool isWhole;
  } cases[] = {
      {"its first word cleared", {{8, 0}, {9, 0x0302}}, old, true},
      {"all written but for the last", {{8, 0x1033}, {9, 0x0302}}, old, true},
      {"another one that holds the new block", {{8, 0x1033}, {9, 0x2002}}, {{8, 0x1033}, {9, 0x2002}}, true},
      {"another one with a wrong checksum", {{8, 0x0107}, {9, 0x0909}}, {{8, 0x0107}, {9, 0x0909}}, false},
  };
  QWidget window;
  Timer technician(nullptr, [&] {
    const auto* other = window.findChild<QWidget*>("lblOtherEcu");
    if (other && other->isVisible()) window.findChild<QPushButton*>("cmdGiveUp")->click();
  });
  technician.Start(1000);
  for (const auto& [what, found, after, isWhole] : cases) {
    fake.eeprom = old;
    SetEcuRecognised(true);
    EcuMemory memory;
    memory.write = [&, isCut = false](int address, int word) mutable {
      if (std::exchange(isCut, true)) return WriteEepromOnce(address, word);
      fake.eeprom = found;
      SetLinkUp(false);
      SetLinkUp(true);
      return false;
    };
    EXPECT_FALSE(
        WriteBlock(&window, memory, {8, 2, 0, 1, 3}, {[](Bytes& bytes) { bytes[1] = 0x10, bytes[3] = 0x20; }}));
    EXPECT_EQ(fake.eeprom, after) << what;
    EXPECT_EQ(!messages.last().endsWith("could not be restored."), isWhole) << what;
  }
}

}  // namespace
