#include <gtest/gtest.h>

#include "apps/radar/dtc_catalogue.h"
#include "apps/radar/pgn_catalogue.h"

TEST(DtcCatalogue, FindsTheCodesOfEachGeneration) {
  struct Case {
    UnitGeneration generation;
    const char *key, *errorName, *spn, *fmi;
  };
  constexpr auto Old = UnitGeneration::Old, New = UnitGeneration::New;
  const Case cases[] = {
      {Old, "1000", "ERR_AF_ANTDET_AMPFLAG", "2A00", "16"},
      {Old, "6212", "ERR_CAN_DRN_OUTRANGE_EBC5_SYSTEM_STATE", "2A12", "02"},
      {Old, "6295", "ERR_CAN_DRN_OUTRANGE_CMS_OBJ_QUALITY", "2A95", "02"},
      {Old, "620D", nullptr, "", ""},
      {New, "01502C", "ERR_AF_ANTDET_AMPFLAG", "86017", "12"},
      {New, "2C5129", "ERR_CAN_DRN_TIMEOUT_CCVS", "86316", "9"},
      {New, "FC502E", "ERR_CAN_DRN_CANNOT_CLAIM_ADDRESS", "86268", "14"},
      {New, "7E5233", nullptr, "86654", "19"},
  };
  for (const auto& [generation, key, errorName, spn, fmi] : cases) {
    const auto found = FindDtc(generation, key);
    ASSERT_EQ(found.has_value(), errorName != nullptr) << key;
    if (found) {
      EXPECT_EQ(found->errorName, errorName);
      EXPECT_FALSE(found->displayText.isEmpty() || found->recommendedAction.isEmpty()) << key;
    }
    EXPECT_EQ(SpnFmi(generation, key).spn, spn) << key;
    EXPECT_EQ(SpnFmi(generation, key).fmi, fmi) << key;
  }
}

TEST(PgnCatalogue, KnowsAllGroups) {
  struct Case {
    int pgn;
    const char *acronym, *description;
  };
  const Case cases[] = {
      {0, "TSC1", "TORQUE/SPEED CONTROL 1"},
      {61486, "", "ENGINE TURBOCHARGER WASTEGATE ACTUATOR CONTROL COMMAND"},
      {65280, "PropB_00", "PROPRIETARY B (FIRST ENTRY)"},
      {65325, "PropB_2D", "PROPRIETARY B"},
      {65535, "PropB_FF", "PROPRIETARY B (LAST ENTRY)"},
      {126720, "PropA2", "PROPRIETARY A2"},
  };
  for (const auto& [pgn, acronym, description] : cases) {
    const auto group = FindPgn(pgn);
    ASSERT_TRUE(group) << pgn;
    EXPECT_EQ(group->acronym, acronym);
    EXPECT_EQ(group->description, description);
  }
  int count = 0, withoutAcronym = 0;
  for (int pgn = -1; pgn < 1 << 18; ++pgn) {
    const auto group = FindPgn(pgn);
    count += group.has_value();
    withoutAcronym += group && group->acronym.isEmpty();
  }
  EXPECT_EQ(count, 924);
  EXPECT_EQ(withoutAcronym, 7);
}
