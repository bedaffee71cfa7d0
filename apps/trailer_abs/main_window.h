#pragma once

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
  void AllowFix();

  bool OnConnected() override;
  bool ShowEcuIdentity() override;
  bool KnowsFaultCodes() const override { return unit_.kind != EcuKind::Silent; }
  void AfterIdentity() override;
  void ShowLiveValues() override;
  void OnLinkCode(int) override { AllowFix(); }
  void BeforeDisconnect(Leaving) override;
  void ShowValue(const char* box, const std::optional<QString>& text, bool isThere = true);

  void Report(QWidget* parent, frmGetVIN::Purpose purpose);
  void TestOrientation();
  void Reconfigure();

  TrailerEcu unit_;
  TestResults results_;
  ReportInfo reportInfo_;
  FaultProfile faults_;
};
