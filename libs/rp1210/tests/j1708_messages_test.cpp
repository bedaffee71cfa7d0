#include "libs/rp1210/j1708_messages.h"

#include <gtest/gtest.h>

namespace {

TEST(MultiSection, PutsSectionsTogether) {
  const auto section = [](Bytes data) { return J1708Frame{0, false, 136, 192, std::move(data)}; };
  struct Case {
    const char* what;
    std::vector<Bytes> sections;
    std::optional<Bytes> whole;
  };
  const Case cases[] = {
      {"in order", {{4, 194, 0x20, 1, 2}, {3, 194, 0x21, 3}, {3, 194, 0x22, 4}}, Bytes{1, 2, 3, 4}},
      {"two parameters at once", {{3, 194, 0x10, 1}, {3, 243, 0x10, 9}, {3, 194, 0x11, 2}}, Bytes{1, 2}},
      {"one is missing", {{3, 194, 0x20, 1}, {3, 194, 0x22, 3}, {3, 194, 0x21, 2}}, std::nullopt},
      {"the first comes again", {{3, 194, 0x10, 1}, {3, 194, 0x10, 1}, {3, 194, 0x11, 2}}, Bytes{1, 2}},
      {"a single section", {{3, 194, 0x00, 1}}, std::nullopt},
      {"shorter than it says", {{3, 194, 0x10, 1}, {9, 194, 0x11, 2}}, std::nullopt},
  };
  for (const auto& [what, sections, whole] : cases) {
    MultiSectionCollection collection;
    std::optional<J1708Frame> result;
    for (const Bytes& data : sections)
      if (!result) result = collection.Add(section(data));
    EXPECT_EQ(result ? std::optional(result->data) : std::nullopt, whole) << what;
  }
}

}  // namespace
