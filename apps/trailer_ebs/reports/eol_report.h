#pragma once

#include "apps/common/report.h"
#include "apps/trailer_ebs/ecu/status_record.h"
#include "apps/trailer_ebs/findings.h"

class ConnectedTrailer;

enum class EolReportKind { Faults, Tests };  // on paper; the file holds both

// They lock the windows, and tell how they went.
void SaveEolReport(QWidget* parent, ConnectedTrailer& trailer);
void PrintEolReport(QWidget* parent, ConnectedTrailer& trailer, EolReportKind kind);
void PrintEolPages(QWidget* parent, const PrintReport& pages, EolReportKind kind);

TextReport EolReportText(const TrailerElectronicBrakeStatus& status, const Findings& findings);
PrintReport EolReportPages(const TrailerElectronicBrakeStatus& status, const Findings& findings, EolReportKind kind);
