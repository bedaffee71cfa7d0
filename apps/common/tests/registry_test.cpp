#include "apps/common/registry.h"

#include <gtest/gtest.h>

namespace {

constexpr char SuiteKey[] = "SOFTWARE\\Halvane DURNO\\Halvane DURNO PC Diagnostics";

TEST(Registry, TellsWhatIsUnsetAndKeepsWhatIsSet) {
  for (const auto hive : {Hive::CurrentUser, Hive::LocalMachine})
    for (const auto& name : SettingsStore::ValueNames(hive, SuiteKey)) SettingsStore::Remove(hive, SuiteKey, name);
  EXPECT_EQ(Registry::GetVendor(), "");
  EXPECT_EQ(Registry::GetProtocol(), "-1");
  EXPECT_EQ(Registry::GetDeviceID(), -1);
  EXPECT_EQ(Registry::GetLanguage(), -1);
  EXPECT_EQ(Registry::GetHelpDir(), "");

  EXPECT_TRUE(Registry::SetVendor("SIMTRUCK"));
  EXPECT_TRUE(Registry::SetProtocol("J1708"));
  EXPECT_EQ(Registry::GetVendor(), "SIMTRUCK");
  EXPECT_EQ(Registry::GetProtocol(), "J1708");
  for (const int number : {-32768, -1, 0, 5, 32767}) {
    EXPECT_TRUE(Registry::SetDeviceID(int16_t(number)));
    EXPECT_EQ(Registry::GetDeviceID(), number);
  }
}

// Installed programs read the same values.
TEST(Registry, StoresTheFormThatOtherProgramsRead) {
  Registry::SetVendor("SIMTRUCK");
  Registry::SetDeviceID(-1);
  EXPECT_EQ(SettingsStore::Read(Hive::CurrentUser, SuiteKey, "Vendor"), SettingValue(QString("SIMTRUCK") + QChar(0)));
  EXPECT_EQ(SettingsStore::Read(Hive::CurrentUser, SuiteKey, "DeviceID"), SettingValue(0xFFFFFFFFu));
}

TEST(Registry, TakesOnlyValuesThatFit) {
  const auto store = [](const char* name, const SettingValue& value) {
    SettingsStore::Write(Hive::CurrentUser, SuiteKey, name, value);
  };
  store("Protocol", QByteArray("J1708"));
  EXPECT_EQ(Registry::GetProtocol(), "-1") << "binary";
  store("Protocol", QString(1024, 'x'));
  EXPECT_EQ(Registry::GetProtocol(), "-1") << "too long";
  store("Protocol", QString("J1939"));
  EXPECT_TRUE(Registry::SetProtocol("  "));
  EXPECT_EQ(Registry::GetProtocol(), "-1") << "blank text removes the value";
  store("DeviceID", 40000u);
  EXPECT_EQ(Registry::GetDeviceID(), -1) << "no device number";
}

TEST(Registry, TellsWhyAProgramDoesNotStart) {
  EXPECT_EQ(Registry::RunRegisteredApp("Plovex.exe"), StartResult::NotRegistered);
  Programs::Register("Plovex.exe", "/nowhere/Plovex", {});
  EXPECT_EQ(Registry::RunRegisteredApp("Plovex.exe"), StartResult::FileMissing);
}

}  // namespace
