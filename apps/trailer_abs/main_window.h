#pragma once

#include <atomic>

#include "apps/framework/faults/faults.h"
#include "apps/framework/main_window/main_form.h"
#include "apps/trailer_abs/report_information.h"
#include "apps/trailer_abs/test_results.h"

// The main window of the trailer ABS program.
class frmTrailerNKT : public MainForm {
 public:
  frmTrailerNKT();

 private:
  void AddMenus();
  void AddBoxes();

  bool OnConnected() override;
  bool ShowEcuIdentity() override;
  void AfterIdentity() override;
  void ShowLiveValues() override;
  void BeforeDisconnect(Leaving) override;
  void ShowValue(const char* box, const std::optional<QString>& text, bool isThere = true);

  void Report(QWidget* parent, frmGetVIN::Purpose purpose);
  void TestOrientation();
  void Reconfigure();

  TrailerEcu unit_;
  TestResults results_;
  ReportInfo reportInfo_;
  FaultProfile faults_;
  std::atomic<int64_t> faultsListedAt_ = 0;  // a connect and a clear begin with an empty list
};
