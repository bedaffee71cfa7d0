#include "apps/j1939_viewer/fault_texts.h"

#include <sqlite3.h>

#include "platform/data_source.h"

namespace {

// The joined texts of an SPN and, where its type has such a row, of the FMI.
constexpr char Query[] =
    "SELECT spn.Description || coalesce(' ' || fmi.Description, '') FROM SPNtoDescription spn "
    "LEFT JOIN FMITable fmi ON fmi.SPN_Type = spn.SPN_Type AND fmi.FMI = ?2 WHERE spn.SPN = ?1 LIMIT 1";

using Statement = std::unique_ptr<sqlite3_stmt, decltype(&sqlite3_finalize)>;
Statement Prepare(sqlite3* database) {
  sqlite3_stmt* statement = nullptr;
  sqlite3_prepare_v2(database, Query, -1, &statement, nullptr);
  return {statement, sqlite3_finalize};
}

}  // namespace

FaultTexts::FaultTexts() {
  const auto file = DataSource::File("HalDurJ1939");
  sqlite3* opened = nullptr;
  const int result = sqlite3_open_v2(file.toUtf8().constData(), &opened, SQLITE_OPEN_READONLY, nullptr);
  const std::shared_ptr<sqlite3> database(opened, sqlite3_close);
  if (!file.isEmpty() && result == SQLITE_OK && Prepare(opened)) database_ = database;
}

QString FaultTexts::Name(int spn, int fmi) const {
  if (!database_) return {};
  const auto statement = Prepare(database_.get());
  sqlite3_bind_int(statement.get(), 1, spn);
  sqlite3_bind_int(statement.get(), 2, fmi);
  if (sqlite3_step(statement.get()) != SQLITE_ROW) return {};
  return QString::fromUtf8(reinterpret_cast<const char*>(sqlite3_column_text(statement.get(), 0)));
}
