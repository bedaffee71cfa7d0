#include "apps/radar/identification.h"

#include <gtest/gtest.h>

namespace {

TEST(SoftwareVersion, DecidesWhatApplies) {
  struct Case {
    const char* text;
    bool old, version2, airSuspension;
  };
  const Case cases[] = {
      {"USO 1.0305", true, false, true},  {"USO 2.0000", false, true, true},  {"USO 2.0025", false, true, true},
      {"USO 2.0026", false, true, false}, {"USO 2.0100", false, true, false}, {"US 2.1.05", false, true, false},
  };
  for (const auto& [text, old, version2, airSuspension] : cases) {
    EXPECT_EQ(GenerationOf(text) == UnitGeneration::Old, old) << text;
    EXPECT_EQ(IsVersion2(text), version2) << text;
    EXPECT_EQ(HasAirSuspensionSettings(text), airSuspension) << text;
  }
}

TEST(BootSoftware, IsNamedAsItsFirstCharacterTells) {
  const std::pair<const char*, const char*> cases[] = {{"E3.12     ", "SAE3.12     "},
                                                       {".12 ABC   ", "V1.12"},
                                                       {".123456789", "V1.123456789"},
                                                       {"2.5       ", "2.5       "}};
  for (const auto& [sent, shown] : cases) {
    Identification sensor;
    sensor.ReadBootSoftware(Bytes(sent, sent + 10));
    EXPECT_EQ(sensor.bootSoftware, shown) << sent;
  }
}

}  // namespace
