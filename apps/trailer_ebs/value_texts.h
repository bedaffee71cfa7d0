#pragma once

#include <QString>
#include <optional>

// With so many decimals, or "N/A".
QString ValueText(std::optional<double> value, int decimals);
