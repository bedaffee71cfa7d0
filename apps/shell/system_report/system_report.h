#pragma once

#include "apps/common/report.h"

struct ReportParts {
  bool computer = true, suite = true;
};

// What can't be found out is left out.
TextReport WriteSystemReport(const ReportParts& parts);
