#include "platform/settings_store.h"

#include <gmock/gmock.h>

#include <QFile>

#include "platform/root.h"
#include "platform/tests/processes.h"

using testing::UnorderedElementsAre;

namespace {

const QString Key = "SOFTWARE\\Halvane\\Diagnostics";

class Settings : public testing::Test {
 protected:
  Settings() { QFile::remove(SuiteRoot::Path() + "/settings.json"); }
};

TEST_F(Settings, KeepsEveryKindOfValue) {
  const std::pair<const char*, SettingValue> values[] = {
      {"text", QString("plain")},
      {"empty", QString("")},
      {"inner and closing NUL", QString::fromUtf16(u"SIM\0TRUCK\0", 10)},
      {"lines and quotes", QString("a\r\nb\t\"c\" \\ {}")},
      {"beyond 16 bits", QString::fromUtf8("Bremsprüfung 制动 🚛")},
      {"half a surrogate pair", QString(QChar(0xD83D))},
      {"highest number", 0xFFFFFFFFu},
      {"number", 5u},
      {"bytes", QByteArray("\0\xFF\n", 3)},
      {"", QString("the key's default value")},
  };
  for (const auto& [name, value] : values)
    EXPECT_TRUE(SettingsStore::Write(Hive::CurrentUser, Key, name, value)) << name;
  for (const auto& [name, value] : values) EXPECT_EQ(SettingsStore::Read(Hive::CurrentUser, Key, name), value) << name;
}

TEST_F(Settings, IgnoresLetterCaseAndSeparatesHives) {
  SettingsStore::Write(Hive::CurrentUser, Key, "Vendor", QString("A"));
  SettingsStore::Write(Hive::LocalMachine, Key, "Vendor", QString("machine"));
  SettingsStore::Write(Hive::CurrentUser, "\\software\\HALVANE\\diagnostics\\", "VENDOR", QString("B"));
  EXPECT_EQ(SettingsStore::ReadText(Hive::CurrentUser, Key, "vendor"), "B");
  EXPECT_EQ(SettingsStore::ReadText(Hive::LocalMachine, Key, "vendor"), "machine");
  EXPECT_EQ(SettingsStore::ValueNames(Hive::CurrentUser, Key), QStringList("Vendor"));
}

TEST_F(Settings, CreatesListsAndRemoves) {
  using SettingsStore::Created;
  EXPECT_EQ(SettingsStore::CreateKey(Hive::CurrentUser, Key + "\\A\\Deep"), Created::New);
  EXPECT_EQ(SettingsStore::CreateKey(Hive::CurrentUser, Key + "\\a"), Created::Existing);
  EXPECT_EQ(SettingsStore::CreateKey(Hive::CurrentUser, ""), Created::No);
  SettingsStore::Write(Hive::CurrentUser, Key + "\\B", "x", 1u);
  SettingsStore::Write(Hive::CurrentUser, Key + "More", "x", 1u);
  EXPECT_THAT(SettingsStore::SubKeys(Hive::CurrentUser, Key), UnorderedElementsAre("A", "B"));
  EXPECT_TRUE(SettingsStore::Remove(Hive::CurrentUser, Key + "\\b", "X"));
  EXPECT_FALSE(SettingsStore::Remove(Hive::CurrentUser, Key + "\\b", "X"));
  EXPECT_FALSE(SettingsStore::Read(Hive::CurrentUser, Key + "\\B", "x"));
  EXPECT_EQ(SettingsStore::ReadText(Hive::CurrentUser, Key, "missing", "-1"), "-1");
}

TEST_F(Settings, ProcessesWritingAtOnceLoseNothing) {
  constexpr int Processes = 4, Values = 25;
  EXPECT_TRUE(InProcesses(Processes, [](int process) {
    bool written = true;
    for (uint32_t i = 0; i < Values; ++i) {
      written &= SettingsStore::Write(Hive::CurrentUser, Key, QString("%1-%2").arg(process).arg(i), i);
      written &= SettingsStore::Read(Hive::CurrentUser, Key, QString("%1-0").arg(process)) == SettingValue(0u);
    }
    return written;
  }));
  EXPECT_EQ(SettingsStore::ValueNames(Hive::CurrentUser, Key).size(), Processes * Values);
}

TEST_F(Settings, BatchIsSavedAtOnce) {
  const auto others = [] {
    return InProcesses(1, [](int) { return SettingsStore::ReadText(Hive::CurrentUser, Key, "a") == "1"; });
  };
  {
    SettingsStore::Batch batch;
    EXPECT_TRUE(SettingsStore::Write(Hive::CurrentUser, Key, "a", QString("1")));
    EXPECT_EQ(SettingsStore::ReadText(Hive::CurrentUser, Key, "a"), "1");
    EXPECT_TRUE(batch.Save());
    EXPECT_TRUE(SettingsStore::Write(Hive::CurrentUser, Key, "b", QString("given up")));
  }
  EXPECT_TRUE(others());
  EXPECT_FALSE(SettingsStore::Read(Hive::CurrentUser, Key, "b"));
}

TEST_F(Settings, ADamagedFileIsNotReplaced) {
  QFile file(SuiteRoot::Path() + "/settings.json");
  ASSERT_TRUE(file.open(QIODevice::WriteOnly));
  file.write("{ \"CurrentUser\": {");
  file.close();
  EXPECT_FALSE(SettingsStore::Write(Hive::CurrentUser, Key, "a", 1u));
  ASSERT_TRUE(file.open(QIODevice::ReadOnly));
  EXPECT_EQ(file.readAll(), "{ \"CurrentUser\": {");
}

}  // namespace
