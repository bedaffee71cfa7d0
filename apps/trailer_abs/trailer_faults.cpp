#include "apps/trailer_abs/trailer_faults.h"

#include "apps/common/dialogs.h"
#include "apps/common/manuals.h"
#include "apps/trailer_abs/fault_table.h"
#include "apps/trailer_abs/trailer_ecu.h"
#include "platform/programs.h"

namespace {

void OpenManual(QWidget* parent, const FaultRow*, const QString& destination) {
  if (DescribeEcu().kind == EcuKind::Kwp)
    Manuals::Open(parent, Programs::RegisteredFolder("Plovex.exe") + "/NKT2.pdf", destination);
  else
    Dialogs::Message(parent, "No help manual currently exists for this Trailer configuration.", "Missing Help File",
                     MessageKind::Warning);
}

}  // namespace

FaultProfile TrailerFaults() {
  constexpr const char* NoFaults = "No Faults Detected - System OK";
  return {.rows = TrailerFaultTable,
          .repairText = TrailerRepairText,
          .inReports = {.unknown = "(No Description Available)",
                        .activeSaved = "Active",
                        .stored = "Stored",
                        .noneSaved = NoFaults,
                        .nonePrinted = NoFaults},
          .openHelp = OpenManual};
}
