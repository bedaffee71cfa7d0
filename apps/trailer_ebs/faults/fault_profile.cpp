#include "apps/trailer_ebs/faults/fault_profile.h"

#include <QWidget>

#include "apps/framework/link/commands.h"
#include "apps/trailer_ebs/ecu/commands.h"
#include "apps/trailer_ebs/ecu/connected_trailer.h"
#include "apps/trailer_ebs/faults/fault_table.h"
#include "apps/trailer_ebs/reports/eol_report.h"
#include "platform/clock.h"

FaultProfile TrailerEbsFaultWords() {
  constexpr const char* None = "No Faults Detected - System OK";
  return {.rows = TrailerEbsFaults(),
          .repairText = RepairText,
          .inReports = {.unknown = "(No Description Available)",
                        .activeSaved = "Active",
                        .stored = "Stored",
                        .noneSaved = None,
                        .nonePrinted = None,
                        .linesAboveNone = 2}};
}

FaultProfile TrailerEbsFaultProfile(ConnectedTrailer& trailer, QWidget* mainWindow) {
  FaultProfile profile = TrailerEbsFaultWords();
  profile.opened = [&trailer](QWidget* window) {
    ECU_TrailerNKT::AwaitFaults(1500);
    // Clear can't connect anew, for it runs in the background.
    (new Timer(window, WhenFree(window, [&trailer] { trailer.Refresh(); })))->Start(300);
  };
  profile.clear = [mainWindow](const FaultRecord*) {
    const bool cleared = ECU_TrailerNKT::ClearFaults();
    ECU_TrailerNKT::ResetAndWait(mainWindow);
    return cleared;
  };
  profile.print = [&trailer](QWidget* window) { PrintEolReport(window, trailer, EolReportKind::Faults); };
  profile.save = [&trailer](QWidget* window) { SaveEolReport(window, trailer); };
  return profile;
}
