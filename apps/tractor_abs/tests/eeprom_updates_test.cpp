#include "apps/tractor_abs/eeprom_updates.h"

#include <gtest/gtest.h>

#include "apps/tractor_abs/main_window.h"
#include "apps/tractor_abs/tests/fake_abs.h"
#include "platform/suite_setup/setup.h"

namespace {

using namespace ECU_TractorD;

class EepromUpdates : public ::testing::Test {
 protected:
  EepromUpdates() {
    EXPECT_EQ(SetUpSuite(), "");  // brings the part numbers
    qstrcpy(absStatus.PartNumber, "9107052140");
    for (uint16_t address = 0; address < 512; ++address) fake.eeprom[address] = 0xFFFF;
  }

  // The words that differ from before, checksums left out when they are right.
  std::map<int, int> Changes(const std::function<void(MainForm&)>& update) {
    const auto before = fake.eeprom;
    update(window);
    std::map<int, int> changes;
    for (const auto& [address, word] : fake.eeprom)
      if (word != before.at(address)) changes[address] = word;
    for (const auto& [first, last] : {std::pair(9, 16), {18, 27}, {64, 68}, {224, 238}, {256, 297}}) {
      int sum = 1;
      for (int address = first; address <= last; ++address)
        sum += (fake.eeprom[address] & 0xFF) + (fake.eeprom[address] >> 8);
      if (changes.contains(last + 1) && changes[last + 1] == sum) changes.erase(last + 1);
    }
    return changes;
  }

  FakeAbs fake;
  frmABSD window;
};

TEST_F(EepromUpdates, ChangeTheirBitsAlone) {
  const struct {
    const char *partNumber, *software;
    void (*update)(MainForm&);
    const char* message;
    std::map<int, int> changes;
  } cases[] = {
      {"9107052140",
       "N620",
       UpdateDecelControl,
       "Parameters Updated: N6.2 Decel Control has been updated.",
       {{14, 0x523F}}},
      {"9107052170",
       "N620",
       UpdateDecelControl,
       "Parameters Updated: N6.2 Decel Control has been updated.",
       {{66, 0xA8AA}}},
      {"9107052299",
       "N620",
       UpdateDecelControl,
       "Incorrect ECU: This is not the right part number for this function.",
       {}},
      {"910705", "N620", UpdateDecelControl, "Incorrect ECU: This is not the right part number for this function.", {}},
      {"9107052140", "N620", UpdateRscFrame, "Parameters Updated: N6.2 RSC Frame has been updated.", {{68, 0xE028}}},
      {"9107052140", "n615", EnableRsaHbed, "Parameters Updated: RSA and HBED have been enabled.", {{64, 0xFFFC}}},
      {"9107052140", "N537", EnableRsaHbed, "Wrong ECU: This is not an N615 or N616 ECU.", {}},
      {"9107052140",
       "N620",
       EnableTpm,
       "Parameters Updated: 910 705 214 0 has been updated.",
       {{7, 0x3135}, {13, 0xFB80}}},
      {"9107052170", "N620", EnableTpm, "Incorrect ECU: This is not a 910 705 214 0 ECU.", {}},
      {"9107052140",
       "N620",
       EnableEscTrailerBrake,
       "Parameters Updated: ESC Trailer Brake has been enabled.",
       {{14, 0x521F}, {64, 0x0A10}, {66, 0xA8AA}, {229, 0x586E}}},
      {"9107052170",
       "N620",
       EnableEscTrailerBrake,
       "Parameters Updated: ESC Trailer Brake has been enabled.",
       {{14, 0x521F}, {64, 0x2A10}, {66, 0xA8AF}, {229, 0x586E}}},
      {"9107052140",
       "N620",
       DisableRsc,
       "RSC Disabled: N6.2 RSC ECU has been updated.",
       {{5, 0x3036}, {6, 0x3130}, {7, 0x3035}, {8, 0x2A2A}, {9, 0xFF04}, {229, 0x566F}, {262, 0x0070}}},
      {"9107052140",
       "N620",
       UpdateHsaPressureSensor,
       "Parameters Updated: 910 705 214 0 has been updated.",
       {{25, 0x003F}}},
      {"9107052140", "N620", DisableEsc, "ESC Disabled: ESC ECU has been updated.", {{9, 0xFFF7}, {262, 0x0070}}},
  };
  const auto factory = fake.eeprom;
  for (const auto& [partNumber, software, update, message, changes] : cases) {
    fake.eeprom = factory;
    qstrcpy(absStatus.PartNumber, partNumber);
    qstrcpy(absStatus.SoftwareId, software);
    EXPECT_EQ(Changes(update), changes) << message;
    EXPECT_EQ(fake.messages, QStringList(message));
    fake.messages.clear();
  }
}

TEST_F(EepromUpdates, TellWhatFailedAndLeaveTheEcuAsItWas) {
  fake.permits = false;
  fake.refuses = true;
  EXPECT_EQ(Changes(UpdateRscFrame).size(), 0u);
  fake.permits = true;
  fake.refuses = false;
  fake.writes.clear();
  fake.unreadable = {65};
  EXPECT_EQ(Changes(UpdateRscFrame).size(), 0u);
  EXPECT_TRUE(fake.writes.empty());
  fake.unreadable = {};
  fake.locked = {69};
  EXPECT_EQ(Changes(UpdateRscFrame).size(), 0u);
  EXPECT_EQ(fake.messages,
            QStringList({"Error Updating Parameters: The ECU password failed.",
                         "Critical Error: Unable to calculate checksum.",
                         "Validation Error: Unable to validate the ECU parameters.  Please try again."}));
}

TEST_F(EepromUpdates, SwitchTheGatewayWhereTheSoftwareHasIt) {
  const struct {
    const char* software;
    bool enable;
    uint16_t word;  // 21 and 22 hold it before
    const char* message;
    std::map<int, int> changes;
  } cases[] = {
      {"N036", true, 0, "PLC Gateway Enabled: The PLC Gateway will be enabled at next ignition on.", {{21, 0x0020}}},
      {"N427",
       false,
       0xFFFF,
       "PLC Gateway Disabled: The PLC Gateway will be disabled at next ignition on.",
       {{21, 0xFFDF}}},
      {"N452", true, 0x1234, "PLC Gateway: The PLC Gateway is already enabled.", {}},
      {"N537",
       false,
       0x1234,
       "PLC Gateway Disabled: The PLC Gateway will be disabled at next ignition on.",
       {{22, 0x1034}}},
      {"N537", false, 0, "PLC Gateway: The PLC Gateway is already disabled.", {}},
      {"N451", true, 0, "Wrong ECU: This ECU does not support the gateway function.", {}},
  };
  for (const auto& [software, enable, word, message, changes] : cases) {
    qstrcpy(absStatus.SoftwareId, software);
    fake.eeprom[21] = fake.eeprom[22] = word;
    EXPECT_EQ(Changes([enable = enable](MainForm& form) { SetPlcGateway(form, enable); }), changes) << software;
    EXPECT_EQ(fake.messages, QStringList(message));
    fake.messages.clear();
  }
  qstrcpy(absStatus.SoftwareId, "N537");
  fake.unreadable = {22};
  SetPlcGateway(window, true);
  absStatus.EcuGeneration = 'D';
  SetPlcGateway(window, true);
  EXPECT_EQ(fake.messages, QStringList({"Read Error: Unable to read the PLC Gateway setting.",
                                        "Wrong ECU: This is not an ABS-E version ECU."}));
}

TEST_F(EepromUpdates, KnowWhereTheEndOfLineProcedureStands) {
  EXPECT_FALSE(GetEscEolState()) << "RAM can't be read";
  const std::pair<uint16_t, EolState> words[] = {{0, EolState::NoFault},
                                                 {0x0D59, EolState::NewSteeringSensor},
                                                 {0x0D58, EolState::NotInitialized},
                                                 {0x0158, EolState::InitializationNotComplete},
                                                 {0x0500, EolState::OtherFault}};
  for (const auto& [word, state] : words) {
    fake.ram[52] = word;
    EXPECT_EQ(GetEscEolState(), state) << word;
  }

  qstrcpy(absStatus.SoftwareId, "N452");  // tells it by its faults
  EXPECT_EQ(GetEscEolState(), EolState::NoFault);
  fake.faults = {Fault(1, 1, true), Fault(88, 13), Fault(2, 2)};
  EXPECT_EQ(GetEscEolState(), EolState::NotInitialized);
  fake.faults[0].Inactive = 0;
  EXPECT_EQ(GetEscEolState(), EolState::OtherFault);
}

}  // namespace
