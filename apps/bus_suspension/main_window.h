#pragma once

#include "apps/framework/main_window/main_form.h"

// The main window of the bus air suspension program.
class frmSOVA : public MainForm {
 public:
  frmSOVA();

 private:
  void BuildMenus();
  void BuildBoxes();
  bool ShowEcuIdentity() override;
  void AfterIdentity() override;
  void ShowLiveValues() override;

  void KeyInCalibration();
  void DownloadParameters();
  void SaveEeprom();
};
