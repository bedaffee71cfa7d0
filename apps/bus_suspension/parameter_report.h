#pragma once

#include <optional>

#include "apps/bus_suspension/calibration.h"
#include "apps/common/report.h"

inline constexpr char ParameterReportTitle[] = "Halvane DURNO SOVA Parameter Report";

// `values` are translated, one for each of the ParameterRows.
PrintReport ParameterReport(const QStringList& values, const std::optional<Calibration>& calibration);
