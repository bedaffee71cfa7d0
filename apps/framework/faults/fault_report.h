#pragma once

#include "apps/common/report.h"
#include "apps/framework/faults/faults.h"

// The fault report as a text file whose name the user chooses, and on paper.
void SaveFaultReport(QWidget* parent, const FaultProfile& profile);
void PrintFaultReport(QWidget* parent, const FaultProfile& profile);

TextReport FaultReportText(const FaultProfile& profile, const QString& vin);
PrintReport FaultReportPages(const FaultProfile& profile);

// The table alone, for programs with reports of their own: its heads with the empty line below them, and its rows.
// Such a report calls Faults::Await first.
void AddFaultHeads(TextReport& report, const FaultProfile& profile, int shift = 0);  // columns to the right
void AddFaultHeads(PrintReport& report, const FaultProfile& profile);
void AddFaults(TextReport& report, const FaultProfile& profile);
void AddFaults(PrintReport& report, const FaultProfile& profile);
