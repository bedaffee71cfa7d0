#include "libs/can_diag/hex_file.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <numeric>
#include <random>

namespace {

QByteArray Record(uint16_t offset, uint8_t type, Bytes data) {
  Bytes bytes = {uint8_t(data.size()), uint8_t(offset >> 8), uint8_t(offset), type};
  bytes.insert(bytes.end(), data.begin(), data.end());
  bytes.push_back(-std::accumulate(bytes.begin(), bytes.end(), uint8_t(0)));
  return ':' + QByteArray(reinterpret_cast<const char*>(bytes.data()), bytes.size()).toHex() + "\r\n";
}

TEST(IntelHex, JoinsRecordsAndTellsWhatIsWrong) {
  const QByteArray end = ":00000001FF\r\n", first = Record(0, 0, {1, 2}), second = Record(2, 0, {3, 4});
  struct Case {
    const char* what;
    QByteArray text;
    HexStatus status;
    std::vector<std::pair<uint32_t, Bytes>> blocks;
  };
  const Case cases[] = {
      {"two records in a row", first + second + end, HexStatus::Read, {{0, {1, 2, 3, 4}}}},
      {"in the wrong order", second + first + end, HexStatus::Read, {{0, {1, 2, 3, 4}}}},
      {"with a gap", first + Record(3, 0, {9}) + end, HexStatus::Read, {{0, {1, 2}}, {3, {9}}}},
      {"the same place twice", first + first + end, HexStatus::Read, {{0, {1, 2}}, {0, {1, 2}}}},
      {"a segment address", Record(0, 2, {0x10, 0x02}) + first, HexStatus::Read, {{0x10020, {1, 2}}}},
      {"a linear address", Record(0, 4, {0x12, 0x34}) + Record(0x5678, 0, {7}), HexStatus::Read, {{0x12345678, {7}}}},
      {"no line end behind the last data", first + second.chopped(2), HexStatus::Read, {{0, {1, 2, 3, 4}}}},
      {"other text behind the last line end", first + "x", HexStatus::Read, {{0, {1, 2}}}},
      {"an empty line", first + end + "\r\n", HexStatus::WrongFormat, {{0, {1, 2}}}},
      {"a damaged digit", QByteArray(first).replace(9, 1, "8"), HexStatus::WrongChecksum, {}},
      {"a letter that is no digit", QByteArray(first).replace(10, 1, "G"), HexStatus::WrongChecksum, {}},
      {"a line cut off", first.chopped(4) + "\n", HexStatus::WrongFormat, {}},
      {"an address without its bytes", Record(0, 4, {1}), HexStatus::WrongFormat, {}},
      {"a start address", first + Record(0, 5, {0, 0, 0, 0}), HexStatus::StartAddress, {{0, {1, 2}}}},
      {"an unknown record", Record(0, 6, {}), HexStatus::WrongFormat, {}},
      {"nothing", "", HexStatus::WrongFormat, {}},
  };
  for (const auto& [what, text, status, blocks] : cases) {
    const HexFileImage image = ParseIntelHex(text);
    EXPECT_EQ(image.status, status) << what;
    std::vector<std::pair<uint32_t, Bytes>> found;
    for (const HexBlock& block : image.blocks) found.emplace_back(block.address, block.bytes);
    EXPECT_EQ(found, blocks) << what;
  }
  EXPECT_EQ(ReadIntelHexFile("C:\\missing.hex").status, HexStatus::NotOpened);
}

TEST(IntelHex, ReadsAnyImageAndSurvivesAnyDamage) {
  std::mt19937 random(7);
  const auto number = [&](int below) { return int(random() % below); };
  for (int run = 0; run < 300; ++run) {
    Bytes image(1 + number(400));
    std::ranges::generate(image, std::ref(random));
    std::vector<QByteArray> records;
    for (size_t at = 0; at < image.size();) {
      const size_t length = std::min<size_t>(image.size() - at, 1 + number(40));
      records.push_back(Record(0x100 + at, 0, Bytes(image.begin() + at, image.begin() + at + length)));
      at += length;
    }
    std::ranges::shuffle(records, random);
    QByteArray text;
    for (const QByteArray& record : records) text += record;

    const HexFileImage whole = ParseIntelHex(text);
    ASSERT_EQ(whole.status, HexStatus::Read);
    ASSERT_EQ(whole.blocks.size(), 1u);
    EXPECT_EQ(whole.blocks[0].address, 0x100u);
    EXPECT_EQ(whole.blocks[0].bytes, image);

    for (int damage = 0; damage < 5; ++damage) text[number(text.size())] = char(number(256));
    const HexFileImage damaged = ParseIntelHex(text.left(number(text.size() + 1)));
    size_t size = 0;
    for (const HexBlock& block : damaged.blocks) size += block.bytes.size();
    EXPECT_EQ(size, damaged.dataSize);
  }
}

}  // namespace
