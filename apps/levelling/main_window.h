#pragma once

#include "apps/framework/faults/faults.h"
#include "apps/framework/main_window/main_form.h"
#include "apps/levelling/block_form.h"
#include "apps/levelling/levelling_ecu.h"
#include "apps/levelling/variant.h"

class Mover;

// The main window of both levelling programs.
class frmKIV : public MainForm {
 public:
  explicit frmKIV(const LevellingVariant& variant);

 private:
  void BuildMenus();
  Item AxleLoadEntry();
  void BuildBoxes();

  bool ShowEcuIdentity() override;
  void ShowLevels();
  void AllowLiftAxleCurve(bool liftAxleFitted);
  void AfterIdentity() override;
  void ShowLiveValues() override;
  void BeforeDisconnect(Leaving leaving) override;

  void EditParameters();
  void CalibrateHeight(Qt::WindowModality modality);
  void SaveEeprom();

  const LevellingVariant variant_;
  const FaultProfile faults_;
  LevellingSession session_;
  FirstWords firstWords_;
  Mover* mover_;  // a child, for it must last as long as the windows that use it
};
