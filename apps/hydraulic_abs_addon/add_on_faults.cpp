#include "apps/hydraulic_abs_addon/add_on_faults.h"

#include "apps/hydraulic_brake/shared/fault_table.h"

std::span<const FaultRow> AddOnFaultTable() {
  static const auto Rows = [] {
    constexpr int BrakeChatter = 11, CheckSensorWiring = 25;
    std::vector<FaultRow> rows;
    for (auto row : PowerBrakeFaultTable()) {
      if (row.sid == 158 && row.fmi == 4) continue;  // it doesn't watch the ignition
      if (row.sid <= 4 && row.fmi == BrakeChatter) row.repair = CheckSensorWiring;
      if (row.sid == 231 && row.fmi == 2) row.text = "J1939 Communication - Bus error";  // it has no ATC switch
      rows.push_back(row);
    }
    return rows;
  }();
  return Rows;
}
