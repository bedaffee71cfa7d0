#include "apps/hydraulic_brake/parameter_file.h"

#include <gtest/gtest.h>

#include <QFile>
#include <random>

#include "platform/root.h"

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

TEST(ParameterSetFile, TakesCutAndRandomFilesWithoutHarm) {
  const QByteArray whole = "\"1FV, 123\",9,0,255\r\n96\r\n7, 0";
  const auto all = ParameterSetFile::Parse(whole).value().bytes;
  for (int length = 0; length < whole.size(); ++length) {
    const auto file = ParameterSetFile::Parse(whole.left(length));
    if (!file || file->bytes.empty()) continue;
    EXPECT_EQ(file->vin, "1FV, 123") << length;
    ASSERT_LT(file->bytes.size(), all.size()) << length;
    EXPECT_TRUE(std::equal(file->bytes.begin(), file->bytes.end() - 1, all.begin())) << length;
  }

  std::mt19937 random(1);
  const QByteArray likely = "0129,,,\r\n\" \t";
  for (int round = 0; round < 2000; ++round) {
    QByteArray content(random() % 60, 0);
    for (auto& letter : content) letter = random() % 20 ? likely[random() % likely.size()] : char(random());
    const auto file = ParameterSetFile::Parse(content);
    if (!file) continue;
    EXPECT_LE(file->bytes.size(), 12u) << content.toHex().toStdString();
    EXPECT_FALSE(file->vin.contains('\n') || file->vin.contains('"')) << content.toHex().toStdString();
  }
}

TEST(ParameterSetFile, RefusesHugeFilesWithoutHanging) {
  constexpr int Many = 1'000'000;
  const struct {
    const char* what;
    QByteArray content;
  } cases[] = {{"blanks before an open quote", QByteArray(Many, ' ') + '"'},
               {"blanks before a word", "V," + QByteArray(Many, ' ') + 'x'},
               {"a long number", "V," + QByteArray(Many, '9')},
               {"longer than any set", "V,1,2,3,4,5" + QByteArray(2 * Many, '\n')}};
  for (const auto& [what, content] : cases) {
    QFile file(SuiteRoot::Path() + "/set.dat");
    ASSERT_TRUE(file.open(QFile::WriteOnly) && file.write(content) == content.size() && file.flush());
    EXPECT_FALSE(ParameterSetFile::Read(file.fileName())) << what;
  }
}

}  // namespace
