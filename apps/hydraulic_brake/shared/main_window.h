#pragma once

#include "apps/hydraulic_brake/shared/parameter_set.h"
#include "apps/hydraulic_brake/shared/variant.h"

class WheelSpeeds;

// The main window of the programs for the hydraulic power brake and for the add-on. At a control unit that isn't its
// variant's it hands over to the program for that one.
class frmJEXU : public MainForm {
 public:
  explicit frmJEXU(Variant variant);

  // For the variant.
  Item Entry(const QString& key);
  BrakeOptions& Options() { return options_; }
  using MainForm::Allow;
  using MainForm::Display;
  using MainForm::DisplayState;
  using MainForm::EnableBox;

 private:
  void BuildMenus();
  void BuildBoxes();

  bool OnConnected() override;
  QString NextProgram() const override { return nextProgram_; }
  bool ShowEcuIdentity() override;
  void ShowLiveValues() override;

  void ResetLearned();
  void SwitchBroadcast(bool on);
  void SaveEeprom();

  const Variant variant_;
  BrakeOptions options_;
  QString nextProgram_;
  bool hasMetEcu_ = false;  // in this run
  WheelSpeeds* wheels_;
};
