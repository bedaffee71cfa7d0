#pragma once

#include <array>

#include "apps/trailer_ebs/checks/check_steps.h"

// Makes the ECU simulate loads and control pressures, and checks that both modulators brake as its characteristic says.
class PressureSteps : public CheckSteps {
 public:
  struct Reading {
    std::optional<double> psi;
    const char* verdict = "";
  };
  struct Point {
    bool laden;
    double controlPsi, targetPsi;
    bool measured = false;
    std::array<Reading, 2> modulators = {};
  };

  explicit PressureSteps(Bench bench);
  void Tick() override;
  const std::array<Point, 5>& Points() const { return points_; }

 private:
  enum class Step { NoDemand, Supply, Bellows, Points, Complete };

  bool Prepare() override;
  void AwaitNoDemand();
  void AwaitSupply();
  void AwaitBellows();
  bool Passes(Point& point);
  Routine LoadOf(const Point& point) const;

  Step step_ = Step::NoDemand;
  size_t point_ = 0;
  std::array<Point, 5> points_;
};
