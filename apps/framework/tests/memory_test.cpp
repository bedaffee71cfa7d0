#include "apps/framework/memory/memory.h"

#include <gtest/gtest.h>

#include <QFile>

#include "apps/common/dialogs.h"
#include "apps/framework/memory/save_memory.h"
#include "testing/fake_ecu.h"

namespace {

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
                  .read = ReadEeprom,
                  .append = true,
                  .addressDigits = 1,
                  .before = [&] { return quiet = true; },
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
