#pragma once

#include "apps/common/report.h"
#include "apps/trailer_abs/notebook_access.h"
#include "apps/trailer_abs/notebook_layout.h"
#include "apps/trailer_abs/report_information.h"
#include "apps/trailer_abs/service_form.h"

class QGroupBox;
class QLabel;
class QProgressBar;

// Opens the window, or says that there is no notebook to be found.
void ShowNotebook(QWidget* parent, ReportInfo& report);

PrintReport NotebookPage(const NotebookSettings& texts);

// Reads, edits, writes and prints the notebook, and hands what it says about the trailer to the reports.
class frmNotebook : public ServiceForm {
 public:
  frmNotebook(QWidget* parent, const TrailerNotebook& notebook, ReportInfo& report);

  void reject() override;  // asks when something isn't written

 private:
  void Read() override;
  void Write() override;
  void Close() override;
  void AddDefaults();
  void ShowFields();
  QWidget* MakeBox(const NotebookLayout::Place& place);
  TrailerNotebook::Progress ShowProgress(const char* caption);
  void HideProgress();
  NotebookLayout Layout() const { return {notebook_.size, notebook_.kind}; }

  TrailerNotebook notebook_;
  ReportInfo& report_;
  std::optional<QByteArray> read_;  // as a whole, or as it was last written
  std::set<int> unsureWords_;       // of a write that failed
  NotebookSettings texts_;
  bool isChanged_ = false;

  QGroupBox* frame_ = nullptr;
  QWidget* date_ = nullptr;
  QLabel* progressCaption_;
  QProgressBar* progress_;
};
