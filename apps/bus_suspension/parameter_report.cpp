#include "apps/bus_suspension/parameter_report.h"

#include "apps/bus_suspension/parameter_table.h"
#include "apps/common/translation.h"

namespace {

constexpr int Value = 20, Second = 50, Third = 100, Last = 150;  // columns

void AddHead(PrintReport& report) {
  const auto now = QDateTime::currentDateTime();
  report.FontSize(14);
  report.Line();
  report.Line({{0, T(ParameterReportTitle), true}});
  report.Line();
  report.FontSize(10);
  report.Line({{0, T("Date:"), true}, {Value, Translation::FormatDate(now.date())}});
  report.Line({{0, T("Time:"), true}, {Value, Translation::FormatTime(now.time())}});
  report.Line();
}

void AddParameters(PrintReport& report, const QStringList& values) {
  report.Line({{0, T("Parameter # "), true}, {Second, T("Description"), true}, {Last, T("Status"), true}});
  report.Rule();
  for (int index = 0; const ParameterRow& row : ParameterRows) {
    QString label = T("Parameter") + QString(" %1").arg(row.byte);
    if (row.asSwitch) label += QString(", Bit %1").arg(row.asSwitch->bit);
    report.Line({{0, label}, {Second, T(row.description)}, {Last, values[index++]}});
  }
  report.Line();
}

void AddCalibration(PrintReport& report, const std::optional<Calibration>& calibration) {
  constexpr const char* Names[] = {"Normal Level I", "High Ride Level", "Low Ride Level"};
  const Calibration values = calibration.value_or(Calibration());
  const auto text = [&](int counts) { return " " + (calibration ? QString::number(counts) : T("N/A")); };
  report.Line({{0, T("Calibration Data: "), true},
               {Second, T("Front"), true},
               {Third, T("Rear Left"), true},
               {Last, T("Rear Right"), true}});
  report.Rule();
  for (int ride = 0; ride < Calibration::Rides; ++ride)
    report.Line({{0, T(Names[ride])},
                 {Second, text(values.levels[ride].front)},
                 {Third, text(values.levels[ride].rearLeft)},
                 {Last, text(values.RearRight(ride))}});
  report.Line({{0, T("Difference Left/Right")}, {Third, text(values.offset)}});
}

}  // namespace

PrintReport ParameterReport(const QStringList& values, const std::optional<Calibration>& calibration) {
  PrintReport report;
  AddHead(report);
  AddParameters(report, values);
  AddCalibration(report, calibration);
  return report;
}
