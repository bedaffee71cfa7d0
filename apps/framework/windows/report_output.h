#pragma once

#include <functional>
#include <optional>

#include "apps/common/report.h"

// Saves a report as a text file whose name the user chooses, and says so when it can't be written. `write` gets that
// name without folder and ending; it returns nothing when the user has ended it.
void SaveReport(QWidget* parent, const QString& proposedName,
                const std::function<std::optional<TextReport>(const QString&)>& write);

// The same for a report that takes something from the control unit once the file is chosen: only from the one that was
// connected before.
void SaveEcuReport(QWidget* parent, const QString& proposedName,
                   const std::function<std::optional<TextReport>(const QString&)>& write);

// Prints a report and tells how it went.
void PrintOut(QWidget* parent, const PrintReport& report, const QString& title, const QString& success,
              const QString& failure, const QString& successTitle = {}, const QString& failureTitle = {});
