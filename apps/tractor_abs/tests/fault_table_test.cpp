#include "apps/tractor_abs/fault_table.h"

#include <gtest/gtest.h>

#include <set>

#include "apps/common/translation.h"
#include "apps/tractor_abs/abs_faults.h"
#include "apps/tractor_abs/tests/fake_abs.h"
#include "testing/fault_texts.h"

namespace {

TEST(FaultTable, DescribesEachFaultOnceAndTellsItsRepair) {
  EXPECT_EQ(AbsFaultTable.size(), 182u);
  std::set<std::pair<int, int>> faults;
  for (const auto& row : AbsFaultTable) {
    EXPECT_TRUE(faults.emplace(row.sid, row.fmi).second) << row.text;
    EXPECT_NE(AbsFaults.repairText(row.repair), "") << row.text;
  }
}

TEST(FaultTable, IsTranslated) { ExpectTranslated(AbsFaults); }

TEST(FaultTable, NamesTheRepairPages) {
  const struct {
    int sid, fmi;
    const char *text, *reference;
    int repair;
  } cases[] = {
      {1, 13, "Left Front Sensor - Brake performance", "00113000789", 30},
      {7, 5, "Left Front ABS Valve - Open circuit", "00705000795", 15},
      {16, 3, "BLS/Pressure Sensor - Shorted to 12V", "05503001045", 17},
      {23, 5, "Warning Light - Open", "02305000811", 40},
      {88, 1, "ESC - Initialization Not Complete", "08801520210", 34},
      {231, 6, "SAE 1939 - Grounded", "23106000639", 43},
      {248, 12, "CAN - Internal error", "8-3", 45},
  };
  for (const auto& [sid, fmi, text, reference, repair] : cases) {
    const auto* row = Faults::Find(AbsFaults, Fault(sid, fmi));
    ASSERT_TRUE(row) << text;
    EXPECT_STREQ(row->text, text);
    EXPECT_STREQ(row->reference, reference) << text;
    EXPECT_EQ(row->repair, repair) << text;
  }
  EXPECT_FALSE(Faults::Find(AbsFaults, Fault(2, 13)));
}

}  // namespace
