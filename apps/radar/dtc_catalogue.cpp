#include "apps/radar/dtc_catalogue.h"

#include <algorithm>
#include <span>
#include <string_view>

namespace {

struct Row {
  std::string_view key;
  const char *errorName, *displayText;
  int action;
};
constexpr Row OldUnits[] = {
#include "apps/radar/radar_dtc_old.inc"
};
constexpr Row NewUnits[] = {
#include "apps/radar/radar_dtc_new.inc"
};
constexpr const char* Actions[] = {
#include "apps/radar/radar_dtc_actions.inc"
};

constexpr bool IsCatalogue(std::span<const Row> rows) {
  return std::ranges::is_sorted(rows, std::ranges::less_equal(), &Row::key) &&
         std::ranges::all_of(rows, [](const Row& row) { return row.action < int(std::size(Actions)); });
}
static_assert(std::size(OldUnits) == 211 && IsCatalogue(OldUnits));
static_assert(std::size(NewUnits) == 162 && IsCatalogue(NewUnits));

}  // namespace

std::optional<DtcText> FindDtc(UnitGeneration generation, const QString& key) {
  const std::span<const Row> rows = generation == UnitGeneration::Old ? std::span<const Row>(OldUnits) : NewUnits;
  const std::string text = key.toStdString();
  const auto row = std::ranges::lower_bound(rows, std::string_view(text), {}, &Row::key);
  if (row == rows.end() || row->key != text) return std::nullopt;
  return DtcText{QString::fromUtf8(row->errorName), QString::fromUtf8(row->displayText),
                 QString::fromUtf8(Actions[row->action])};
}

SpnFmiText SpnFmi(UnitGeneration generation, const QString& key) {
  const uint code = key.toUInt(nullptr, 16);
  if (generation == UnitGeneration::Old && !FindDtc(generation, key)) return {};
  if (generation == UnitGeneration::Old)
    return {"2A" + key.right(2), QString("%1").arg(code >> 8 & 0x1F, 2, 10, QChar('0'))};
  const uint low = code >> 16 & 0xFF, middle = code >> 8 & 0xFF, high = code >> 5 & 0x07;
  return {QString::number(high << 16 | middle << 8 | low), QString::number(code & 0x1F)};
}
