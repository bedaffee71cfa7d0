#include "apps/radar/pgn_catalogue.h"

#include <algorithm>
#include <functional>
#include <iterator>

namespace {

struct Row {
  int pgn;
  const char *acronym, *description;
};
constexpr Row Groups[] = {
#include "apps/radar/parameter_groups.inc"
};
static_assert(std::size(Groups) == 668 && std::ranges::is_sorted(Groups, std::ranges::less_equal(), &Row::pgn));

// Groups whose content each maker decides.
constexpr int FirstProprietaryB = 65280, LastProprietaryB = 65535;

}  // namespace

std::optional<ParameterGroup> FindPgn(int pgn) {
  if (pgn >= FirstProprietaryB && pgn <= LastProprietaryB) {
    const char* place = pgn == FirstProprietaryB ? " (FIRST ENTRY)" : pgn == LastProprietaryB ? " (LAST ENTRY)" : "";
    const QString number = QString("%1").arg(pgn - FirstProprietaryB, 2, 16, QChar('0')).toUpper();
    return ParameterGroup{"PropB_" + number, QString("PROPRIETARY B") + place};
  }
  const auto* row = std::ranges::lower_bound(Groups, pgn, {}, &Row::pgn);
  if (row == std::end(Groups) || row->pgn != pgn) return std::nullopt;
  return ParameterGroup{QString::fromUtf8(row->acronym), QString::fromUtf8(row->description)};
}
