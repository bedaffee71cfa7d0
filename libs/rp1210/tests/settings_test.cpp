#include <gtest/gtest.h>

#include <QFile>

#include "libs/rp1210/driver_config.h"
#include "libs/rp1210/ecu_settings.h"
#include "platform/root.h"

namespace {

void WriteFile(const char* name, const char* text) {
  QFile file(SuiteRoot::WindowsFolder() + '/' + name);
  ASSERT_TRUE(file.open(QFile::WriteOnly));
  file.write(text);
}

}  // namespace

TEST(DriverConfiguration, TellsWhatStandsInTheFiles) {
  EXPECT_TRUE(InstalledDrivers().isEmpty());
  WriteFile("RP121032.INI", "[RP1210Support]\nAPIImplementations=MAKER32, OTHER32,GONE32\n");
  EXPECT_EQ(InstalledDrivers(), (QStringList{"MAKER32", " OTHER32", "GONE32"}));

  WriteFile("maker32.ini",
            "[VendorInformation]\nName=Maker\nDevices=1, 2\nProtocols=7,3,\n"
            "[ProtocolInformation7]\nProtocolString=j1939\nDevices=2\n"
            "[ProtocolInformation3]\nProtocolString=CAN\nDevices=1,2\n"
            "[DeviceInformation2]\nDeviceID=257\nDeviceName=USB\nDeviceDescription=Two, with a comma\n");
  const DriverImplementation driver = ReadDriver("MAKER32");
  EXPECT_TRUE(driver.hasFile);
  EXPECT_EQ(driver.vendor, "Maker");
  EXPECT_EQ(driver.deviceNumbers, (QStringList{"1", "2"}));
  ASSERT_EQ(driver.protocols.size(), 2u);
  EXPECT_EQ(driver.protocols[0].section, "7");
  EXPECT_EQ(driver.protocols[0].name, "j1939");
  EXPECT_EQ(driver.protocols[1].devices, (QStringList{"1", "2"}));
  EXPECT_EQ(driver.Device("2").id, "257");
  EXPECT_EQ(driver.Device("2").description, "Two, with a comma");
  EXPECT_EQ(driver.Device("1").name, "");

  EXPECT_FALSE(ReadDriver("GONE32").hasFile);
  EXPECT_TRUE(ReadDriver("GONE32").protocols.empty());
}

TEST(EcuSettings, TurnsSeedsIntoKeysByTheFile) {
  WriteFile("ECUKEYS.INI",
            "[Unit]\nKey=xor 00FF, add 1\nWide=multiply 3\nTurned=rotate 4\nBroken=xor 1, magic 2\nNumberless=add\n"
            "ToolBytes=0D 20 ff\nBadBytes=0D 120\n");
  const EcuSettings unit("Unit");
  EXPECT_EQ(unit.Key(Bytes{0x0F, 0x12}), (Bytes{0xF1, 0x12}));
  EXPECT_EQ(unit.Key(Bytes{0x00, 0xFF}), (Bytes{0x00, 0x00})) << "the sum stays within the seed's length";
  EXPECT_EQ(unit.Key(Bytes{0, 0, 0, 0x60}, "Wide"), (Bytes{0, 0, 0, 0x20}));
  EXPECT_EQ(unit.Key(Bytes{0x34, 0x12}, "Turned"), (Bytes{0x41, 0x23}));
  for (const char* unknown : {"Missing", "Broken", "Numberless"})
    EXPECT_EQ(unit.Key(Bytes{1, 2}, unknown), std::nullopt) << unknown;
  EXPECT_EQ(unit.Key({}), std::nullopt);
  EXPECT_EQ(unit.FixedBytes("ToolBytes"), (Bytes{0x0D, 0x20, 0xFF}));
  EXPECT_EQ(unit.FixedBytes("BadBytes"), std::nullopt);
  EXPECT_EQ(unit.FixedBytes("Missing"), std::nullopt);
}
