#pragma once

#include <array>

#include "apps/framework/outputs/sequence_form.h"
#include "platform/clock.h"

class QLabel;

// Pulses the modulator valves of a wheel, and shows which of them the control unit reports as energised.
class frmValves : public SequenceTest {
 public:
  explicit frmValves(QWidget* parent);

 private:
  static constexpr int Wheels = 4;
  struct Indicators {
    QLabel *inlet, *outlet;
  };

  static SequenceSetup Setup(frmValves* window);
  QWidget* VehiclePlan();
  std::vector<Step> Steps(int wheel);
  void Tested(int wheel, bool passed) override;
  void ShowStates();
  void Paint(int wheel, bool inlet, bool outlet);

  std::array<Indicators, Wheels> indicators_;  // in the order of AbsValves
  Timer painting_;
};
