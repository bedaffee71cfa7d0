#include "platform/access_pairs/access_pairs.h"

#include <gtest/gtest.h>

#include "platform/settings_store.h"

using namespace AccessPairs;

namespace {

TEST(AccessPairs, OpenOnlyForTheirOwnPasswordAndPurpose) {
  EXPECT_FALSE(Any());
  EXPECT_FALSE(Opens("", "", Purpose::Calibration));
  ASSERT_EQ(Add("42", "13579"), "");
  ASSERT_EQ(Add("42", "24680"), "");
  ASSERT_EQ(Add("777", "55555"), "");
  ASSERT_EQ(MarkCalibrationOnly("777"), "");
  struct Case {
    const char *what, *id, *password;
    bool opens;
    Purpose purpose = Purpose::Parameters;
  };
  const Case cases[] = {
      {"a pair", "42", "13579", true},
      {"the second password of an ID", "42", "24680", true},
      {"leading numbers", " 42x", "13579a", true},
      {"the password of another ID", "42", "55555", false},
      {"a fraction", "42.5", "13579", false},
      {"nothing", "", "", false},
      {"calibration only, at the calibration", "777", "55555", true, Purpose::Calibration},
      {"calibration only, at the parameters", " 0777", "55555", false},
  };
  for (const auto& [what, id, password, opens, purpose] : cases) EXPECT_EQ(Opens(id, password, purpose), opens) << what;
}

TEST(AccessPairs, AreRemovedWithTheirMark) {
  ASSERT_EQ(Add("42", "13579"), "");
  ASSERT_EQ(Add("43", "13579"), "");
  ASSERT_EQ(MarkCalibrationOnly("42"), "");
  ASSERT_EQ(Remove("42"), "");
  EXPECT_FALSE(Opens("42", "13579", Purpose::Calibration));
  EXPECT_TRUE(Opens("43", "13579", Purpose::Calibration));
  EXPECT_NE(Remove("42"), "");
  EXPECT_NE(MarkCalibrationOnly("42"), "");
  ASSERT_EQ(Add("42", "11111"), "");
  EXPECT_TRUE(Opens("42", "11111", Purpose::Parameters));
}

TEST(AccessPairs, HaveTheirDigitsAndAreTwentyAtMost) {
  for (const auto& [id, password] : {std::pair("4", "13579"),
                                     {"4242", "13579"},
                                     {"4 2", "13579"},
                                     {"42", "1357"},
                                     {"42", "135791"},
                                     {"42", "00000"},
                                     {"42", "13579\n"}})
    EXPECT_NE(Add(id, password), "") << id << ' ' << password;
  EXPECT_FALSE(Any());

  for (int place = 1; place < 20; ++place)
    SettingsStore::Write(Hive::LocalMachine, SettingsStore::SuiteKey, QString("AccessPair%1").arg(place),
                         QString("50 00 00"));
  EXPECT_EQ(Add("42", "13579"), "");
  EXPECT_EQ(Add("43", "13579"), "There are twenty pairs already.");
}

TEST(AccessPairs, DoNotTellThatTwoPasswordsAreAlike) {
  ASSERT_EQ(Add("42", "13579"), "");
  ASSERT_EQ(Add("43", "13579"), "");
  const auto stored = [](const char* name) {
    return SettingsStore::ReadText(Hive::LocalMachine, SettingsStore::SuiteKey, name).split(' ');
  };
  EXPECT_NE(stored("AccessPair1").last(), stored("AccessPair2").last());
  EXPECT_FALSE(stored("AccessPair1").contains("13579"));
}

}  // namespace
