#include "apps/hydraulic_brake/parameter_file.h"

#include <gtest/gtest.h>

namespace {

TEST(ParameterSetFile, HoldsAVinAndBytes) {
  const struct {
    const char* what;
    QByteArray content;
    std::optional<ParameterSetFile> file;
  } cases[] = {
      {"one line", "1FV123,9,0,255", {{"1FV123", {9, 0, 255}}}},
      {"lines, blanks and a last empty line", "1FV123 \r\n 9\r\n10 , 11\r\n\r\n", {{"1FV123", {9, 10, 11}}}},
      {"a comma in quotes", "\"1FV, 123\",9\n", {{"1FV, 123", {9}}}},
      {"an editor's marks", "\xEF\xBB\xBFV,9\r\n\x1A", {{"V", {9}}}},
      {"no VIN: the bytes keep their places", "\n9\n10", {{"", {9, 10}}}},
      {"twelve are read", "V,1,2,3,4,5,6,7,8,9,10,11,12,x", {{"V", {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12}}}},
      {"empty", "", {}},
      {"binary", QByteArray("\x7F\0\x01,1,2,3,4,5", 13), {}},
      {"256", "V,1,256,3", {}},
      {"a number that wraps round", "V,4294967297", {}},
      {"negative", "V,-1", {}},
      {"a fraction", "V,1.5", {}},
      {"a word", "V,1,two,3", {}},
      {"a missing number", "V,1,,3", {}},
      {"an open quote", "\"V,1,2", {}},
  };
  for (const auto& [what, content, file] : cases) EXPECT_EQ(ParameterSetFile::Parse(content), file) << what;
}

}  // namespace
