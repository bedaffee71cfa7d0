#include "apps/trailer_abs/inspection_report.h"

#include <QDir>
#include <QRegularExpression>

#include "apps/common/dialogs.h"
#include "apps/common/numbers.h"
#include "apps/common/translation.h"
#include "apps/framework/faults/fault_report.h"
#include "apps/framework/windows/report_output.h"
#include "apps/trailer_abs/notebook_access.h"
#include "apps/trailer_abs/notebook_layout.h"
#include "apps/trailer_abs/part_numbers.h"
#include "platform/root.h"

namespace {

enum class Medium { File, Paper };
using Row = QStringList;                // of a table
constexpr int Columns[] = {0, 25, 50};  // of the tables of sensors and valves

QString OrMissing(const QString& text) { return text.isEmpty() ? T("N/A") : text; }
QString OrMissing(std::optional<double> number) { return number ? FormatNumber(*number, {1, 3}) : T("N/A"); }

// With English labels.
IdentityLines Values(const Inspection& inspection, Medium medium) {
  const auto& info = inspection.info;
  const TrailerEcu unit = DescribeEcu(inspection.status);
  IdentityLines lines;
  if (inspection.hasLargeNotebook) lines.emplace_back("Plant Location", info.plantLocation);
  lines.emplace_back("VIN", info.vin);
  lines.emplace_back("Employee Information", info.employee);
  if (inspection.hasLargeNotebook) lines.emplace_back("OEM", info.oem);
  if (medium == Medium::File)
    lines.emplace_back("ABS System Config", unit.Configuration().remove('?'));
  else
    lines.emplace_back("ABS System Configuration", unit.Configuration());
  lines.insert(lines.end(), {{"ECU Revision", OrMissing(unit.revision)},
                             {"Part Number", OrMissing(PartNumbers::Grouped(unit.partNumber, '-'))},
                             {"Serial Number", OrMissing(unit.serialNumber)},
                             {"Date of Manufacture", OrMissing(unit.manufactureDate)},
                             {"Current Miles", OrMissing(Miles(inspection.status.CurrentKm))},
                             {"Service Miles", OrMissing(Miles(inspection.status.ServiceKm))},
                             {"Tire Calibration", OrMissing(RevsPerMile(inspection.status))}});
  return lines;
}

QString SensorHeading(const TestResults& results) {
  return T("Sensor Test Results") + ": " +
         (!results.orientation          ? ""
          : results.orientation->passed ? "Passed"
                                        : "Failed");
}

// The first row holds the heads.
std::vector<Row> SensorTable(const Inspection& inspection) {
  const TrailerEcu unit = DescribeEcu(inspection.status);
  std::vector<Row> rows = {{T("Sensor"), T("Max RPM"), T("Order")}};
  for (const Sensor sensor : Sensors) {
    const auto [maxRpm, order] = inspection.results.sensors[sensor];
    Row& row = rows.emplace_back(Row{T(SensorNames[sensor])});
    if (unit.sensors == 0)
      row << "";
    else if (!unit.fitted[sensor])
      row << " " + T("N/A") + " ";
    else if (order == 0)
      row << StandingText + QString(" ");
    else
      row << FormatNumber(maxRpm, {1, 3}) << QString::number(order);
  }
  return rows;
}

std::vector<Row> ValveTable(const TestResults& results, Medium medium) {
  const char* texts[] = {"N/A", "Tested", "Not Tested",
                         medium == Medium::File ? "Error During Test" : "Error during Test"};
  std::vector<Row> rows = {{T("Valve"), T("Status (Tested / Not Tested / NA)")}};
  for (const Valve valve : Valves) rows.push_back({T(ValveNames[valve]), T(texts[int(results.valves[valve])])});
  return rows;
}

void AddTable(TextReport& report, const std::vector<Row>& rows) {
  for (const Row& row : rows) {
    if (&row <= &rows[1]) report.Line();  // around the heads
    report << row[0];
    for (int cell = 1; cell < row.size(); ++cell) report.Tab(Columns[cell]) << row[cell];
    report.Line();
  }
}

void Skip(PrintReport& report, int lines) {
  while (lines-- > 0) report.Line();
}

void AddTable(PrintReport& report, const std::vector<Row>& rows) {
  report.FontSize(10);
  for (const Row& row : rows) {
    const bool isHead = &row == &rows[0];
    std::vector<PrintReport::Item> items;
    for (int cell = 0; cell < row.size(); ++cell) items.push_back({Columns[cell], row[cell], isHead});
    report.Line(items);
    if (!isHead) continue;
    report.Rule();
    report.Line();
  }
}

Inspection Inspect(QWidget* parent, const ReportInfo& info, const TestResults& results) {
  const LinkWatch link;
  const TrailerAbsStatus before = trailerStatus;  // after a loss the distances may be another trailer's
  const auto notebook = TrailerNotebook::Find(parent, DescribeEcu().kind);
  Faults::Await(parent);
  return {.time = QDateTime::currentDateTime(),
          .info = info,
          .status = link.WasLost() ? before : trailerStatus,
          .hasLargeNotebook = notebook && NotebookLayout::IsLarge(notebook->size),
          .results = results};
}

// The VIN may come from a notebook that holds anything.
QString FileName(QString text) {
  static const QRegularExpression others("[^A-Za-z0-9]");
  return text.remove(others).left(8);
}

}  // namespace

TextReport InspectionText(const Inspection& inspection, const FaultProfile& faults) {
  constexpr int LabelWidth = 21;
  TextReport report;
  report.Line().Line().Line(T(faults.reportTitle)).Line().Line();
  report.Line(T("Date :") + " " + Translation::FormatLongDate(inspection.time.date()));
  report.Line(T("Time :") + " " + Translation::FormatShortTime(inspection.time.time())).Line().Line();
  for (const auto& [label, value] : Values(inspection, Medium::File))
    report.Line(T(label) + QString(LabelWidth - label.size(), ' ') + ": " + value);

  report.Line().Line() << T("Fault") + " #";
  for (const auto& [column, head] :
       {std::pair(10, "Description"), {49, "Status"}, {59, "SID"}, {63, "FMI"}, {67, "Count"}})
    report.Column(column) << T(head);
  report.Line().Line();
  if (Faults::Read().faults.empty()) report.Line().Line();
  AddFaults(report, faults);

  report.Line().Line().Line().Line(SensorHeading(inspection.results));
  if (const auto& orientation = inspection.results.orientation) {
    constexpr const char* Facings[] = {" Facing Rear", "Facing Front", "Not Applicable"};
    report.Line().Line(T("    Sensor Orientation : ") + T(Facings[int(orientation->facing)]));
  }
  AddTable(report, SensorTable(inspection));
  report.Line().Line().Line().Line(T("Valve Tests Performed") + ":");
  AddTable(report, ValveTable(inspection.results, Medium::File));
  return report;
}

PrintReport PageWithHead(const QString& title, const QDateTime& time) {
  PrintReport report;
  report.FontSize(14);
  Skip(report, 2);
  report.Line({{0, T(title), true}});
  Skip(report, 2);
  report.FontSize(10);
  const IdentityLines head = {{"Date", Translation::FormatLongDate(time.date())},
                              {"Time", Translation::FormatShortTime(time.time())},
                              {"Page", PrintReport::PageNumber}};
  for (const auto& [label, value] : head) report.Line({{0, T(label) + ":", true}, {20, value}});
  Skip(report, 2);
  return report;
}

PrintReport InspectionPages(const Inspection& inspection, const FaultProfile& faults) {
  PrintReport report = PageWithHead(faults.reportTitle, inspection.time);
  for (const auto& [label, value] : Values(inspection, Medium::Paper))
    report.Line({{0, T(label) + ":", true}, {50, value}});
  Skip(report, 2);

  AddFaultHeads(report, faults);
  const int aroundNoFaults = Faults::Read().faults.empty() ? 2 : 0;
  Skip(report, aroundNoFaults);
  AddFaults(report, faults);
  Skip(report, aroundNoFaults + 4);

  report.FontSize(12);
  report.Line({{0, SensorHeading(inspection.results), true}});
  if (const auto& orientation = inspection.results.orientation) {
    constexpr const char* Facings[] = {" Facing Rear", " Facing Front", " Not Applicable"};
    Skip(report, 2);
    report.FontSize(10);
    report.Line({{0, QString("        Sensor Orientation : ") + Facings[int(orientation->facing)], true}});
  }
  report.FontSize(10);
  Skip(report, 2);
  AddTable(report, SensorTable(inspection));
  Skip(report, 4);

  report.FontSize(12);
  report.Line({{0, T("Valve Tests Performed") + ":", true}});
  Skip(report, 2);
  AddTable(report, ValveTable(inspection.results, Medium::Paper));
  return report;
}

void SaveInspection(QWidget* parent, const ReportInfo& info, const TestResults& results, const FaultProfile& faults) {
  QString name = FileName(info.vin);
  if (name.isEmpty()) name = FileName(DescribeEcu().serialNumber);
  if (name.isEmpty())
    return Dialogs::Say(parent, "Cannot save.\nThe ECU information has not been successfully read.", "Information",
                        MessageKind::Warning);

  // Before the question, during which the cable may go to another trailer.
  const TextReport report = InspectionText(Inspect(parent, info, results), faults);
  const QString file = SuiteRoot::FindFile(QDir(info.Folder()).filePath(name + ".txt"));
  if (QFile::exists(file) && !Dialogs::Message(parent, Fill("%0:s already exists. Do you want to replace it?", file),
                                               {}, MessageKind::Warning, MessageButtons::YesNo))
    return;
  if (report.Save(file))
    Dialogs::Message(parent, "File saved successfully.", "Information", MessageKind::Information);
  else
    Dialogs::Message(parent, T("An error occurred while saving") + ":  \n" + file, "Error");
}

void PrintInspection(QWidget* parent, const ReportInfo& info, const TestResults& results, const FaultProfile& faults) {
  PrintOut(parent, InspectionPages(Inspect(parent, info, results), faults), faults.reportTitle,
           "Successfully sent the fault and test information to the printer.", "An error occurred printing the faults");
}
