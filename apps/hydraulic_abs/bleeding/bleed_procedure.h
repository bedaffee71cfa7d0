#pragma once

#include "apps/framework/windows/stoppable_form.h"

class QPlainTextEdit;

inline constexpr const char* ValvesMayBeActive =
    "The ECU has not confirmed the stop. Valves or pump may still be active.";

// Bleeds the brake circuit of one axle: the valves pulse while the technician holds the pedal, then the pump runs.
class frmZORLBleed : public StoppableForm {
 public:
  explicit frmZORLBleed(QWidget* parent);

  struct Axle;

 private:
  void Start();
  bool Bleed(const Axle& axle);  // false: it failed, or was given up half-way
  void StopClicked();
  void ShowFailure();

  QAbstractButton *front_, *stop_, *close_;
  QPlainTextEdit* status_;
  bool hasStarted_ = false;
};
