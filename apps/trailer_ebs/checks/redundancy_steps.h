#pragma once

#include <array>

#include "apps/trailer_ebs/checks/check_steps.h"

// Checks the piping: in its redundancy mode both modulators must deliver what control line and reservoir allow.
class RedundancySteps : public CheckSteps {
 public:
  struct Comparison {
    double targetPsi;
    std::array<std::optional<double>, 2> actualPsi = {};
    std::array<const char*, 2> verdicts = {"", ""};
  };

  using CheckSteps::CheckSteps;
  void Tick() override;
  const std::optional<Comparison>& Compared() const { return comparison_; }

 private:
  enum class Step { Supply, Control, ModeAgain, SupplyAgain, ControlAgain, Compare, Complete };

  bool Prepare() override;
  bool Await(const char* text, double psi, double threshold);
  bool SwitchMode();
  bool Compare();

  // Each is false when the ECU may have left its mode; the next tick sends it again.
  bool WaitInMode(int milliseconds);
  bool RenewInMode();
  bool DoubtMode();

  Step step_ = Step::Supply;
  std::optional<Comparison> comparison_;
  int64_t heardAt_ = 0;  // the ECU's last answer that is known of
};
