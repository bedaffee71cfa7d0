#pragma once

#include <array>

#include "apps/trailer_ebs/checks/check_steps.h"

// Checks the piping: in its redundancy mode both modulators must deliver what control line and reservoir allow.
class RedundancySteps : public CheckSteps {
 public:
  struct Comparison {
    std::optional<double> targetPsi;
    std::array<std::optional<double>, 2> actualPsi = {};
    std::array<const char*, 2> verdicts = {"", ""};
  };

  using CheckSteps::CheckSteps;
  void Tick() override;
  const std::optional<Comparison>& Compared() const { return comparison_; }

 private:
  enum class Step { Supply, Control, SupplyAgain, ControlAgain, Compare, Complete };

  bool Prepare() override;
  bool Await(const char* text, double psi, double threshold);
  bool SwitchMode();
  bool Compare();

  Step step_ = Step::Supply;
  std::optional<Comparison> comparison_;
};
