#pragma once

#include <QString>
#include <functional>
#include <span>
#include <utility>
#include <vector>

#include "apps/framework/link/ecu.h"
#include "apps/framework/link/link.h"
#include "libs/ecu_link/status_records.h"

class QWidget;

// A fault that the program can describe.
struct FaultRow {
  int sid, fmi;
  const char* text;
  int repair;                  // number of the repair text
  const char* reference = "";  // of its repair documents
};

// Labels and values.
using IdentityLines = std::vector<std::pair<QString, QString>>;

// What the reports of the ABS programs say about the control unit.
struct EcuIdentity {
  QString partNumber, serialNumber, revision, manufactureDate, configuration;
  IdentityLines Lines() const;
};

// The same out of a status record. The configuration reads "4S/4M  " and the type; a count of 0 has no digit.
template <class Record>
IdentityLines IdentityOf(const Record& status, const QString& typeName) {
  const auto digits = [](int count) { return count == 0 ? QString() : QString::number(count); };
  EcuIdentity identity{
      .partNumber = FieldText(status.PartNumber),
      .serialNumber = FieldText(status.SerialNumber),
      .revision = {},
      .manufactureDate = FieldText(status.ManufactureDate),
      .configuration = digits(status.SensorCount) + "S/" + digits(status.ModulatorCount) + "M  " + typeName};
  if constexpr (requires { status.SoftwareRevision; })
    identity.revision = FieldText(status.SoftwareRevision);
  else
    identity.revision = FieldText(status.SoftwareId);
  return identity.Lines();
}

// How a program shows, clears and reports the faults of its control unit. Texts are English. An empty function means
// the usual way.
struct FaultProfile {
  std::span<const FaultRow> rows;
  std::function<QString(int repair)> repairText;
  bool isToldUnasked = false;  // the list, so it is awaited for longer than two cycles of polls

  QString unknown = "The description is not available";
  QString stored = "Stored";
  struct ReportWords {
    QString unknown = {};  // empty: as in the window
    QString activeSaved = "ACTIVE", activePrinted = "Active", stored = "Inactive";
    QString noneSaved = "No Existing Faults", nonePrinted = "No Faults To Print";
    int linesAboveNone = 0;
  } inReports = {};

  // For what the program checks or waits for when the window has opened, as an operation; then the list is read again.
  std::function<void(QWidget* window)> opened = {};
  // Runs in the background and touches no window. It gets the selected fault, or null, and tells whether the control
  // unit confirmed.
  std::function<bool(const FaultRecord* selected)> clear = {};
  bool clearsOne = false;  // only the selected one
  std::function<bool()> clearsUnrecognised =
      {};  // this control unit, though the main window offers none of its functions
  std::function<int(const FaultRecord&)> count = {};  // where the control unit keeps it elsewhere

  // Makes the names links. The destination is SID001FMI001, or SIDunkFMIunk without a repair text.
  std::function<void(QWidget* parent, const FaultRow*, const QString& destination)> openHelp = {};
  bool opensHelpByDoubleClick = false;  // a click only selects

  QString reportTitle = "Halvane DURNO ABS Fault Report";
  QString savedReportTitle = {};                 // where it is another one
  std::function<QString()> reportName = {};      // proposed file name
  std::function<QString()> vin = {};             // printed; the saved report takes its file's name. Empty: no such line
  std::function<IdentityLines()> identity = {};  // of the saved report
  bool countInReports = true;
  std::function<void(QWidget*parent)> print = {}, save = {};  // programs with reports of their own
};

namespace Faults {

inline constexpr const char* Unread = "The faults could not be read.";
inline constexpr const char* BeingRead = "Reading the faults...";

// What the link library has collected, in its order; nothing without a connection, or from a foreign control unit.
struct List {
  std::vector<FaultRecord> faults;
  // Else there may be more, and an empty list is no all-clear: the control unit was just connected or cleared, refuses,
  // doesn't answer, or is foreign.
  bool isWhole = false;
};
List Read();
List Read(const FaultProfile& profile);  // with the program's counts

// Waits visibly for a list that isn't whole, until two cycles of polls have ended, unless it is told unasked, or the
// link is lost. A step of an operation, ahead of each report or verdict on the faults.
void Await(QWidget* parent, bool isToldUnasked = false);

// Another kind of control unit answers at the program's address, so its codes mean something else. Whoever answers
// after a loss counts as foreign until it is identified. The main window sets it, and tests in its place.
void SetForeign(bool isForeign);
bool AreForeign();

const FaultRow* Find(const FaultProfile& profile, const FaultRecord& fault);
QString Name(const FaultProfile& profile, const FaultRecord& fault);  // translated
QString Count(const FaultRecord& fault);                              // "N/A" when unknown
QString Destination(const FaultProfile& profile, const FaultRecord& fault);

}  // namespace Faults
