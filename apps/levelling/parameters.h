#pragma once

#include "apps/levelling/block_form.h"
#include "apps/levelling/parameter_table.h"

class QComboBox;

// Edits the levelling's parameters.
class frmKIVParms : public BlockForm {
 public:
  // `tellLiftAxle` hears after each reading whether the control unit has a lift or tag axle.
  frmKIVParms(QWidget* parent, EcuMemory memory, FirstWords& firstWords, std::function<bool()> hasPressureSensor,
              std::function<void(bool)> tellLiftAxle);

 private:
  QWidget* MakeFrame(ParameterGroup group, const char* title);
  void EnableFields();

  void Show(const std::optional<Bytes>& block) override;
  void ShowDefaults() override;
  EnteredBytes Entered() const override;

  struct Switch {
    QComboBox* box;
    std::vector<QWidget*> own, opened;  // its label and box; the rest of its group
  };

  const std::function<bool()> hasPressureSensor_;
  const std::function<void(bool)> tellLiftAxle_;
  std::vector<std::pair<const ParameterOption*, QComboBox*>> options_;
  std::vector<std::pair<const ParameterNumber*, NumberField*>> numbers_;
  std::vector<Switch> switches_;
  bool isDefaulted_ = false;  // since the last reading
};
