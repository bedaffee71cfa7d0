#pragma once

#include "apps/framework/main_window/main_form.h"

class WheelSpeeds;

// The main window of the hydraulic ABS program.
class frmZORL : public MainForm {
 public:
  frmZORL();

 private:
  void BuildMenus();
  void BuildBoxes();

  bool ShowEcuIdentity() override;
  void AfterIdentity() override;
  void ShowLiveValues() override;
  void ShowRecord(const HydraulicAntilockStatus& status);

  void SaveEeprom();

  WheelSpeeds* wheels_;
};
