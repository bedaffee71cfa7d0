#include "apps/trailer_abs/fault_table.h"

#include <gtest/gtest.h>

#include <set>

#include "apps/common/translation.h"

namespace {

TEST(FaultTable, DescribesEachFaultOnceAndTellsItsRepair) {
  std::set<std::pair<int, int>> faults;
  for (const auto& row : TrailerFaultTable) {
    faults.emplace(row.sid, row.fmi);
    EXPECT_EQ(TrailerRepairText(row.repair).isEmpty(), row.sid <= 6 && (row.fmi == 12 || row.fmi == 13)) << row.text;
  }
  EXPECT_EQ(faults.size(), 181u);

  const FaultProfile profile{.rows = TrailerFaultTable, .repairText = TrailerRepairText};
  const std::tuple<int, int, const char*> cases[] = {
      {3, 1, "Sensor BU1 air gap too large"},     {6, 14, "Sensor YE2 sensor not found"},
      {217, 12, "GIO Channel 7 - Logic Failure"}, {58, 15, "J1708 Failure"},
      {252, 2, "Unexpected system detected"},     {3, 14, "The description is not available"}};
  for (const auto& [sid, fmi, text] : cases)
    EXPECT_EQ(Faults::Name(profile, {.Mid = 137, .Code = sid, .Fmi = fmi, .IsSid = 1, .Inactive = 0, .Count = 1}),
              text);
}

TEST(FaultTable, IsTranslated) {
  for (const int language : {Translation::French, Translation::Spanish}) {
    Translation::SetLanguage(language);
    for (const auto& row : TrailerFaultTable)
      for (const auto& text : {QString(row.text), TrailerRepairText(row.repair)})
        EXPECT_TRUE(text.isEmpty() || T(text) != text) << text.toStdString();
  }
}

}  // namespace
