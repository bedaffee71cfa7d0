#pragma once

#include "apps/framework/main_window/main_form.h"

class WheelSpeeds;

// The main window of the tractor ABS program.
class frmABSD : public MainForm {
 public:
  frmABSD();

 private:
  void BuildMenus();
  void BuildBoxes();

  bool ShowEcuIdentity() override;
  bool KnowsFaultCodes() const override;
  void AllowFunctions();
  void ShowLiveValues() override;
  void ShowAtc();

  void SaveEeprom();
  void StartEndOfLine();

  QMenu *display_, *components_, *esc_;
  WheelSpeeds* wheels_;
};
