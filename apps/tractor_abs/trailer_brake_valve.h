#pragma once

#include <optional>

#include "apps/framework/link/repetition.h"
#include "apps/framework/windows/stoppable_form.h"

class QPlainTextEdit;
struct Step;

enum class TrailerValveTestMode { WithAbsValve = 1, N61 = 2, Standard = 3 };

// Drives the trailer brake valve: on and off until it is stopped, or together with the ABS valve in a fixed sequence.
class frmTrailerBrakeValve : public StoppableForm {
 public:
  frmTrailerBrakeValve(QWidget* parent, TrailerValveTestMode mode);
  void reject() override {
    if (!isClosed_) StopTest();  // the sequence has failed
    StoppableForm::reject();
  }

 private:
  void Start();
  void StopTest();
  std::vector<Step> StepsWithAbsValve();
  void RunSequence();
  void CloseValve();
  void Cycle();
  void ShowInstructions();
  void ShowFailure();
  bool EndsWithStop() const override { return true; }

  const TrailerValveTestMode mode_;
  QPlainTextEdit* status_;
  QPushButton *stop_, *close_;
  Repetition cycling_;
  std::optional<QString> unfinishedAt_;  // the serial number at which the sequence began and has not come to its end
  bool isClosed_;                        // false from a command that may have driven it until a closing is taken
};
