#pragma once

#include "apps/framework/memory/memory_form.h"
#include "apps/hydraulic_brake/shared/parameter_set.h"

class QComboBox;
class QRadioButton;

// Reads the set and writes it back, an old one with the default tail, and tells how that went.
void RefreshParameters(QWidget* window, BrakeOptions& options);

// Changes three settings of a ten-byte parameter set.
class frmConfigParms : public MemoryForm {
 public:
  frmConfigParms(QWidget* parent, BrakeOptions& options);

 private:
  // What the technician has touched. All else is written as the control unit holds it then.
  struct Changes {
    std::optional<bool> atcSwitchDisables, enhancedParkBrakeSwitch;
    std::optional<QString> inhibitSource;  // as typed
  };

  void BuildControls();
  void AfterReading() override;
  void ShowSet(const HydraulicParameterSet& set);
  void ShowNothing();
  void ShowInhibit(bool enabled, uint8_t source);
  void Write();

  BrakeOptions& options_;
  std::optional<HydraulicParameterSet> justRead_;
  uint8_t readSource_ = HydraulicParameterSet::NoInhibitSource;
  Changes changes_;
  QWidget* controls_;
  QComboBox *atcSwitch_, *parkBrakeSwitch_;
  QRadioButton *inhibitOn_, *inhibitOff_;
  QLineEdit* source_;
  QAbstractButton* write_;
};
