#include "libs/can_diag/hex_file.h"

#include <QFile>
#include <algorithm>
#include <numeric>

#include "platform/root.h"

namespace {

enum RecordType { Data = 0, EndOfFile = 1, SegmentAddress = 2, StartSegment = 3, LinearAddress = 4, StartLinear = 5 };
constexpr int ShortestLine = 11;  // ":", length, offset, type, checksum

// Other characters count as 0: the checksum finds them.
uint8_t Digit(char character) {
  if (character >= '0' && character <= '9') return character - '0';
  const char lower = character | 0x20;
  return lower >= 'a' && lower <= 'f' ? lower - 'a' + 10 : 0;
}

bool Follows(const HexBlock& block, uint32_t address) {
  return uint64_t(block.address) + block.bytes.size() == address;
}

void Append(std::vector<HexBlock>& blocks, uint32_t address, View bytes) {
  if (bytes.empty()) return;
  if (blocks.empty() || !Follows(blocks.back(), address)) blocks.push_back({address, {}});
  blocks.back().bytes.insert(blocks.back().bytes.end(), bytes.begin(), bytes.end());
}

HexStatus ReadLine(const QByteArray& line, HexFileImage& image, uint32_t& base) {
  if (line.size() < ShortestLine || line[0] != ':') return HexStatus::WrongFormat;
  Bytes bytes;
  for (int i = 1; i + 1 < line.size(); i += 2) bytes.push_back(Digit(line[i]) << 4 | Digit(line[i + 1]));
  if (line.size() != ShortestLine + 2 * bytes[0]) return HexStatus::WrongFormat;
  if (std::accumulate(bytes.begin(), bytes.end(), uint8_t(0)) != 0) return HexStatus::WrongChecksum;

  const View data = View(bytes).subspan(4, bytes[0]);
  switch (bytes[3]) {
    case Data:
      Append(image.blocks, base + (bytes[1] << 8 | bytes[2]), data);
      image.dataSize += data.size();
      return HexStatus::Read;
    case EndOfFile:
      return HexStatus::Read;
    case SegmentAddress:
    case LinearAddress:
      if (data.size() < 2) return HexStatus::WrongFormat;
      base = uint32_t(data[0] << 8 | data[1]) << (bytes[3] == SegmentAddress ? 4 : 16);
      return HexStatus::Read;
    case StartSegment:
    case StartLinear:
      return HexStatus::StartAddress;
    default:
      return HexStatus::WrongFormat;
  }
}

void Join(std::vector<HexBlock>& blocks) {
  std::stable_sort(blocks.begin(), blocks.end(),
                   [](const HexBlock& left, const HexBlock& right) { return left.address < right.address; });
  std::vector<HexBlock> joined;
  for (const HexBlock& block : blocks) Append(joined, block.address, block.bytes);
  blocks = std::move(joined);
}

}  // namespace

HexFileImage ParseIntelHex(QByteArray text) {
  HexFileImage image;
  if (const auto end = text.indexOf('\0'); end >= 0) text.truncate(end);
  text.replace("\r", "").replace('\xFF', '\n');

  QList<QByteArray> lines = text.split('\n');
  if (!lines.last().startsWith(':')) lines.removeLast();  // what follows the last line end
  image.status = lines.isEmpty() ? HexStatus::WrongFormat : HexStatus::Read;
  uint32_t base = 0;
  for (const QByteArray& line : lines) {
    image.status = ReadLine(line, image, base);
    if (image.status != HexStatus::Read) return image;
  }
  Join(image.blocks);
  return image;
}

HexFileImage ReadIntelHexFile(const QString& name) {
  QFile file(SuiteRoot::FindFile(name));
  if (!file.open(QIODevice::ReadOnly)) return {.status = HexStatus::NotOpened, .blocks = {}};
  return ParseIntelHex(file.readAll());
}
