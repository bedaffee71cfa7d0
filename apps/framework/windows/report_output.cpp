#include "apps/framework/windows/report_output.h"

#include <QFileInfo>
#include <QPrinterInfo>

#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "apps/common/translation.h"
#include "apps/framework/main_window/known_ecu.h"

void SaveReport(QWidget* parent, const QString& proposedName,
                const std::function<std::optional<TextReport>(const QString&)>& write) {
  const auto file = Dialogs::SaveFile(parent, {.name = proposedName});
  if (!file || file->isEmpty()) return;
  const auto report = write(QFileInfo(*file).baseName());
  if (report && !report->Save(*file)) Dialogs::Message(parent, "An error occurred while saving", "Error");
}

void SaveEcuReport(QWidget* parent, const QString& proposedName,
                   const std::function<std::optional<TextReport>(const QString&)>& write) {
  const KnownEcu source(parent);
  SaveReport(parent, proposedName,
             [&](const QString& name) { return source.ConfirmAfterDialog() ? write(name) : std::nullopt; });
}

void PrintOut(QWidget* parent, const PrintReport& report, const QString& title, const QString& success,
              const QString& failure, const QString& successTitle, const QString& failureTitle) {
  const Busy busy(parent, nullptr, Busy::Reach::Program);
  if (!report.Print(parent, title)) {
    const auto reason = T("The printer has not taken it, or the PDF file could not be written.");
    Dialogs::Message(parent, T(failure) + '\n' + reason, failureTitle);
  } else if (!QPrinterInfo::defaultPrinter().isNull()) {  // without one the user has read where the file is
    Dialogs::Message(parent, success, successTitle, MessageKind::Information);
  }
}
