#pragma once

#include "apps/common/report.h"
#include "apps/radar/dtc_details.h"
#include "apps/radar/identification.h"

struct ReportedFault {
  QString key, status;
  DtcDetails details;
};

TextReport FaultReport(const Identification& sensor, const QString& active, const QString& stored,
                       const std::vector<ReportedFault>& faults);
