#pragma once

#include <atomic>
#include <memory>

#include "apps/framework/windows/stoppable_form.h"

class QPlainTextEdit;

inline constexpr int PulseMs = 500, PumpMs = 10000;  // then a valve or the pump has ended by itself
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
  bool AwaitIgnition();
  void StopClicked();
  void ShowFailure();
  bool EndsWithStop() const override { return true; }

  QAbstractButton *front_, *stop_, *close_;
  QPlainTextEdit* status_;
  // When what may run now has ended by itself; shared with the stop, which may outlive the window.
  const std::shared_ptr<std::atomic<int64_t>> runsUntil_ = std::make_shared<std::atomic<int64_t>>(0);
};
