#include "apps/framework/faults/fault_report.h"

#include <QDateTime>

#include "apps/common/translation.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/report_output.h"

namespace {

QString NameInReports(const FaultProfile& profile, const FaultRecord& fault) {
  const bool hasOwnWords = !profile.inReports.unknown.isEmpty() && !Faults::Find(profile, fault);
  return hasOwnWords ? T(profile.inReports.unknown) : Faults::Name(profile, fault);
}

template <class Report>
Report& SkipAboveNone(Report& report, const FaultProfile& profile) {
  for (int line = 0; line < profile.inReports.linesAboveNone; ++line) report.Line();
  return report;
}

}  // namespace

void SaveFaultReport(QWidget* parent, const FaultProfile& profile) {
  SaveEcuReport(parent, profile.reportName ? profile.reportName() : QString(), [&](const QString& name) {
    const Operation operation(parent);
    Faults::Await(parent, profile.isToldUnasked);
    return FaultReportText(profile, name);
  });
}

void PrintFaultReport(QWidget* parent, const FaultProfile& profile) {
  const Operation operation(parent);
  Faults::Await(parent, profile.isToldUnasked);
  PrintOut(parent, FaultReportPages(profile), profile.reportTitle,
           "Successfully sent the fault information to the printer.", "An error occurred printing the faults:  ");
}

TextReport FaultReportText(const FaultProfile& profile, const QString& vin) {
  const auto now = QDateTime::currentDateTime();
  TextReport report;
  const auto& title = profile.savedReportTitle.isEmpty() ? profile.reportTitle : profile.savedReportTitle;
  report.Line().Line().Line(T(title)).Line().Line();
  if (profile.vin) report.Line(T("VIN  : ") + vin);
  report.Line(T("Date : ") + Translation::FormatDate(now.date()));
  report.Line(T("Time : ") + Translation::FormatTime(now.time())).Line();
  if (profile.identity)
    for (const auto& [label, value] : profile.identity()) report.Line(T(label) + value);
  report.Line().Line();
  AddFaultHeads(report, profile);
  AddFaults(report, profile);
  return report;
}

void AddFaultHeads(TextReport& report, const FaultProfile& profile, int shift) {
  report << T("Fault #");
  report.Column(9 + shift) << T("Description");
  report.Column(48 + shift) << T("Status");
  report.Column(58 + shift) << T("SID");
  report.Column(62 + shift) << T("FMI");
  if (profile.countInReports) report.Column(66 + shift) << T("Count");
  report.Line().Line();
}

void AddFaults(TextReport& report, const FaultProfile& profile) {
  const auto [faults, isWhole] = Faults::Read(profile);
  if (faults.empty() && isWhole) SkipAboveNone(report, profile).Line(T(profile.inReports.noneSaved));
  for (size_t i = 0; i < faults.size(); ++i) {
    const auto& fault = faults[i];
    report << QString("  %1").arg(i + 1);
    report.Tab(10) << NameInReports(profile, fault);
    report.Tab(49) << T(fault.Inactive ? profile.inReports.stored : profile.inReports.activeSaved);
    report.Column(58).Number(fault.Code).Tab(63).Number(fault.Fmi);
    if (profile.countInReports) report.Tab(68) << " " << Faults::Count(fault) << " ";
    report.Line();
  }
  if (!isWhole) report.Line(T(Faults::Unread));
}

PrintReport FaultReportPages(const FaultProfile& profile) {
  const auto now = QDateTime::currentDateTime();
  PrintReport report;
  const auto emptyLines = [&report] {
    report.Line();
    report.Line();
  };
  const auto headLine = [&report](const char* label, const QString& value) {
    report.Line({{0, T(label), true}, {20, value}});
  };
  report.FontSize(14);
  emptyLines();
  report.Line({{0, T(profile.reportTitle), true}});
  emptyLines();
  report.FontSize(10);
  if (profile.vin) headLine("VIN:", profile.vin());
  headLine("Date:", Translation::FormatDate(now.date()));
  headLine("Time:", Translation::FormatTime(now.time()));
  headLine("Page:", PrintReport::PageNumber);
  emptyLines();
  AddFaultHeads(report, profile);
  AddFaults(report, profile);
  return report;
}

void AddFaultHeads(PrintReport& report, const FaultProfile& profile) {
  std::vector<PrintReport::Item> heads = {{0, T("Fault") + " #", true},
                                          {15, T("Description"), true},
                                          {120, T("Status"), true},
                                          {140, T("SID"), true},
                                          {155, T("FMI"), true}};
  if (profile.countInReports) heads.push_back({165, T("Count"), true});
  report.Line(heads);
  report.Rule();
  report.Line();
}

void AddFaults(PrintReport& report, const FaultProfile& profile) {
  const auto [faults, isWhole] = Faults::Read(profile);
  if (faults.empty() && isWhole) SkipAboveNone(report, profile).Line({{0, T(profile.inReports.nonePrinted)}});
  for (size_t i = 0; i < faults.size(); ++i) {
    const auto& fault = faults[i];
    std::vector<PrintReport::Item> items = {
        {0, QString("    %1").arg(i + 1)},
        {15, NameInReports(profile, fault)},
        {120, T(fault.Inactive ? profile.inReports.stored : profile.inReports.activePrinted)},
        {140, QString::number(fault.Code)},
        {155, QString::number(fault.Fmi)}};
    if (profile.countInReports) items.push_back({165, " " + Faults::Count(fault)});
    report.Line(items);
  }
  if (!isWhole) report.Line({{0, T(Faults::Unread)}});
}
