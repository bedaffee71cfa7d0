#include "apps/radar/dtc_details.h"

#include <gtest/gtest.h>

#include <QStringList>

namespace {

TEST(DtcDetails, AreWhatTheSensorAndTheCatalogueTell) {
  constexpr auto Old = UnitGeneration::Old, New = UnitGeneration::New;
  const auto newRecord = [](Bytes odometer, uint8_t temperature) {
    Bytes record(24);
    record[1] = 10;
    record[2] = 3;
    std::copy(odometer.begin(), odometer.end(), record.begin() + 9);
    record[15] = 82;
    record[16] = temperature;
    return record;
  };
  struct Case {
    const char* what;
    UnitGeneration generation;
    const char* key;
    std::optional<Bytes> record;
    QStringList shown;  // SPN, FMI, count, hours, odometer, velocity, temperature
  };
  const Case cases[] = {
      {"new unit",
       New,
       "01502C",
       newRecord({0, 1, 0xE2, 0x40}, 165),
       {"86017", "12", "3", "2.5", "617.28", "82", "40"}},
      {"no odometer",
       New,
       "0F502C",
       newRecord({0xFA, 0xFF, 0xFF, 0xFF}, 0),
       {"86031", "12", "3", "2.5", "N/A", "82", "-125"}},
      {"long way",
       New,
       "01502C",
       newRecord({0xFA, 0xFF, 0xFF, 0xFE}, 125),
       {"86017", "12", "3", "2.5", "21055406.07", "82", "0"}},
      {"new unit that knows nothing", New, "01502C", Bytes(24, 0xFF), {"86017", "12", "", "", "N/A", "", ""}},
      {"old unit that knows nothing", Old, "100A", Bytes(15, 0xFF), {"2A0A", "16", "", "", "", "", ""}},
      {"old unit",
       Old,
       "100A",
       Bytes{0, 1, 15, 0, 0, 0, 0, 40, 25, 0, 0, 0, 0, 0, 0},
       {"2A0A", "16", "15", "0.25", "", "12.5", "40"}},
      {"not read", New, "01502C", std::nullopt, {"86017", "12", "", "", "", "", ""}},
  };
  for (const auto& [what, generation, key, record, shown] : cases) {
    const auto details = Details(generation, key, record);
    EXPECT_EQ(QStringList({details.spn, details.fmi, details.count, details.hoursSinceLast, details.odometer,
                           details.velocity, details.temperature}),
              shown)
        << what;
  }
}

TEST(DtcDetails, ReadTheStatusFromTwoBits) {
  const std::pair<int, const char*> cases[] = {{0x05, "Reserved"},     {0x10, "Reserved"}, {0x88, "Reserved"},
                                               {0x2C, "Stored"},       {0xB0, "Stored"},   {0x48, "Intermittent"},
                                               {0xC4, "Intermittent"}, {0x60, "Active"},   {0xE0, "Active"}};
  for (const auto& [status, text] : cases) EXPECT_EQ(StatusText(uint8_t(status)), text) << status;
}

}  // namespace
