#include "apps/trailer_ebs/reports/eol_report.h"

#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/faults/fault_report.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/report_output.h"
#include "apps/trailer_ebs/ecu/connected_trailer.h"
#include "apps/trailer_ebs/faults/fault_profile.h"
#include "apps/trailer_ebs/value_texts.h"

namespace {

using Status = TrailerElectronicBrakeStatus;

template <size_t size>
QString Padded(const char (&field)[size]) {
  return FieldText(field).leftJustified(size);
}
template <size_t size>
QString PaddedIfTold(const char (&field)[size]) {
  return *field ? Padded(field) : T("N/A");
}

QString PartNumber(const Status& status) {
  QString digits = FieldText(status.PartNumber);
  if (digits.isEmpty()) return T("N/A");
  for (const int place : {9, 6, 3})
    if (place < digits.size()) digits.insert(place, '-');
  return digits;
}

// The file leaves a count of 0 out, the paper has a question mark for it.
IdentityLines Identity(const Status& status, const char* zero) {
  const auto count = [zero](int number) { return number ? QString::number(number) : zero; };
  const char* orientation = !status.ModulatorCount  ? "Not Available"  // the configuration wasn't read
                            : status.EcuOrientation ? "Facing Rear"
                                                    : "Facing Front";
  return {{"Manufacturer", Padded(status.TrailerManufacturer)},
          {"VIN", FieldText(status.Vin).trimmed()},
          {"Trailer Type", Padded(status.TrailerType)},
          {"ABS System Config", count(status.SensorCount) + "S/" + count(status.ModulatorCount) + "M"},
          {"ECU Revision", PaddedIfTold(status.SoftwareVersion)},
          {"Part Number", PartNumber(status)},
          {"Serial Number", PaddedIfTold(status.SerialNumber)},
          {"Date of Manufacture", PaddedIfTold(status.ProductionDate)},
          {"ECU Orientation", T(orientation)}};
}

struct ResultRow {
  Outcome EolTestResults::*result;
  const char *saved, *printed;
  int linesBelowSaved = 1, linesBelowPrinted = 2;
};
constexpr ResultRow ResultRows[] = {
    {.result = &EolTestResults::PressureTest, .saved = "   Pressure Test   ", .printed = "Pressure Test   : "},
    {.result = &EolTestResults::RedundancyTest, .saved = "   Redundancy Test ", .printed = "Redundancy Test   : "},
    {.result = &EolTestResults::SensorTest,
     .saved = "   Sensor Test     ",
     .printed = "Sensor Test   : ",
     .linesBelowPrinted = 1},
    {.result = &EolTestResults::SuspensionCalibration,
     .saved = "   Height Sensor CD",
     .printed = "Height Sensor CD : ",
     .linesBelowSaved = 2},
    {.result = &EolTestResults::LampTest,
     .saved = "   Lamp Test       ",
     .printed = "Lamp Test : ",
     .linesBelowSaved = 2,
     .linesBelowPrinted = 1},
};

QString ResultText(const ResultRow& row, const Findings& findings) {
  constexpr const char* Tested[] = {"Not Tested", "Failed", "Passed", "Not Applicable"};
  constexpr const char* Calibrated[] = {"Not Calibrated", "Calibration Failed", "Calibrated", "Calibration Failed"};
  return (row.result == &EolTestResults::SuspensionCalibration ? Calibrated
                                                               : Tested)[int(findings.results.*row.result)];
}

// Each sensor's letter and its highest speed.
IdentityLines SensorSpeedLines(const Status& status, const Findings& findings) {
  IdentityLines lines;
  for (char sensor = 'c'; sensor <= 'f' && lines.size() < status.SensorCount; ++sensor)
    lines.emplace_back(QChar(sensor), ValueText(findings.SensorMaxSpeed[ChannelOf(sensor)], 1));
  return lines;
}

template <class Report>
void Skip(Report& report, int lines) {
  while (lines--) report.Line();
}

void AddResults(TextReport& report, const Status& status, const Findings& findings) {
  report.Line(T("End-of-Line Test Results") + ": ").Line();
  for (const ResultRow& row : ResultRows) {
    if (row.result == &EolTestResults::SuspensionCalibration && status.MechanicalSuspension != 1) continue;
    report.Line(T(row.saved) + ": " + ResultText(row, findings));
    Skip(report, row.linesBelowSaved);
    if (row.result != &EolTestResults::SensorTest) continue;
    (report << T("   Sensor")).Tab(25).Line(T("Max Speed (mph)"));
    for (const auto& [sensor, speed] : SensorSpeedLines(status, findings)) (report.Tab(6) << sensor).Tab(25) << speed;
    Skip(report, 2);
  }
}

void AddResults(PrintReport& report, const Status& status, const Findings& findings) {
  Skip(report, 4);
  report.FontSize(12);
  report.Line({{0, T("End-of-Line Test Results:"), true}});
  report.Line();
  report.FontSize(10);
  for (const ResultRow& row : ResultRows) {
    report.Line({{8, row.printed, true}, {48, ResultText(row, findings)}});
    Skip(report, row.linesBelowPrinted);
    if (row.result != &EolTestResults::SensorTest) continue;
    report.Line({{20, T("Sensor")}, {50, T("Max Speed (mph)")}});
    report.Rule();
    report.Line();
    for (const auto& [sensor, speed] : SensorSpeedLines(status, findings)) report.Line({{25, sensor}, {55, speed}});
    Skip(report, 2);
  }
}

QString PrintedTitle(EolReportKind kind) {
  return kind == EolReportKind::Faults ? "Halvane DURNO QRV Fault Report" : "Halvane DURNO End-of-Line Report";
}

}  // namespace

TextReport EolReportText(const Status& status, const Findings& findings) {
  const auto now = QDateTime::currentDateTime();
  const FaultProfile faults = TrailerEbsFaultWords();
  TextReport report;
  report.Line().Line().Line(T("Halvane DURNO QRV End-of-Line Report")).Line().Line();
  report.Line(T("Date : ") + Translation::FormatLongDate(now.date()));
  report.Line(T("Time : ") + Translation::FormatShortTime(now.time())).Line().Line();
  for (const auto& [label, value] : Identity(status, "")) report.Line(T(label).leftJustified(21) + ": " + value);
  Skip(report, 4);
  AddFaultHeads(report, faults, 1);
  AddFaults(report, faults);
  Skip(report, 4);
  AddResults(report, status, findings);
  return report;
}

PrintReport EolReportPages(const Status& status, const Findings& findings, EolReportKind kind) {
  const auto now = QDateTime::currentDateTime();
  PrintReport report;
  report.FontSize(14);
  Skip(report, 2);
  report.Line({{0, T(PrintedTitle(kind)), true}});
  Skip(report, 2);
  report.FontSize(10);
  report.Line({{0, T("Date:"), true}, {20, Translation::FormatLongDate(now.date())}});
  report.Line({{0, T("Time:"), true}, {20, Translation::FormatShortTime(now.time())}});
  Skip(report, 2);
  for (const auto& [label, value] : Identity(status, "?")) report.Line({{0, T(label) + ":", true}, {50, value}});
  Skip(report, 2);
  if (kind == EolReportKind::Tests) {
    AddResults(report, status, findings);
  } else {
    const FaultProfile faults = TrailerEbsFaultWords();
    AddFaultHeads(report, faults);
    AddFaults(report, faults);
  }
  return report;
}

void SaveEolReport(QWidget* parent, ConnectedTrailer& trailer) {
  const Operation operation(parent);
  trailer.Refresh();
  Faults::Await(parent);
  const QString file = trailer.File(".txt");
  if (file.isEmpty())
    Dialogs::Say(parent, "Cannot save.\nThe ECU information has not been successfully read.", "Information",
                 MessageKind::Warning);
  else if (EolReportText(trailerEbs, trailer.Reported()).Save(file))
    Dialogs::Say(parent, Fill("File saved successfully in %0:s", file), T("Information"), MessageKind::Information);
  else
    Dialogs::Say(parent, T("An error occurred while saving") + ":  " + file, T("Error"), MessageKind::Error);
}

void PrintEolReport(QWidget* parent, ConnectedTrailer& trailer, EolReportKind kind) {
  const Operation operation(parent);
  trailer.Refresh();
  if (kind == EolReportKind::Faults) Faults::Await(parent);
  PrintEolPages(parent, EolReportPages(trailerEbs, trailer.Reported(), kind), kind);
}

void PrintEolPages(QWidget* parent, const PrintReport& pages, EolReportKind kind) {
  PrintOut(parent, pages, PrintedTitle(kind), "Successfully sent the fault and test information to the printer.",
           "An error occurred printing the faults:  ");
}
