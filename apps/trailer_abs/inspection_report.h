#pragma once

#include <QDateTime>

#include "apps/common/report.h"
#include "apps/framework/faults/faults.h"
#include "apps/trailer_abs/report_information.h"
#include "apps/trailer_abs/test_results.h"

// What the fault report tells beside the faults.
struct Inspection {
  QDateTime time;
  ReportInfo info;
  TrailerAbsStatus status;
  bool hasLargeNotebook;  // only then plant and OEM are named
  TestResults results;
};

TextReport InspectionText(const Inspection& inspection, const FaultProfile& faults);
PrintReport InspectionPages(const Inspection& inspection, const FaultProfile& faults);

// Within an operation. They tell how it went.
void SaveInspection(QWidget* parent, const ReportInfo& info, const TestResults& results, const FaultProfile& faults);
void PrintInspection(QWidget* parent, const ReportInfo& info, const TestResults& results, const FaultProfile& faults);

// Title, date, time and page number, as all of the program's printed pages begin.
PrintReport PageWithHead(const QString& title, const QDateTime& time);
