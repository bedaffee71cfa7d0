#pragma once

#include "apps/trailer_ebs/axle_layout.h"
#include "apps/trailer_ebs/checks/check_steps.h"
#include "apps/trailer_ebs/findings.h"

AxleLayout LayoutOf(const TrailerElectronicBrakeStatus& status);

// Frees one tire after the other for the technician to spin, and checks that the sensor expected there turns.
class SensorSteps : public CheckSteps {
 public:
  struct Place {
    Tire tire;
    int seenAt = 0;  // the number of the tire that was asked for when this sensor turned
  };

  SensorSteps(Bench bench, SensorSpeeds& maxSpeeds);
  void Tick() override;

  const std::vector<Place>& Places() const { return places_; }
  int PromptedPosition() const { return prompted_; }  // 0: none yet

 private:
  enum class Step { Ready, Prompt, Spin, Standstill };

  bool Prepare() override;
  void AwaitReady();
  void Prompt();
  void AwaitSpin();
  void FreeTire();
  void AwaitStandstill();

  std::optional<double> SpeedOf(const Place& place) const;
  std::vector<size_t> ScanSpeeds();      // notes the highest, and tells the places whose sensors turn
  Routines::Selector Modulator() const;  // of the current tire

  SensorSpeeds& maxSpeeds_;
  std::vector<Place> places_;
  Step step_ = Step::Ready;
  size_t current_ = 0;
  int prompted_ = 0;
  int64_t nextActivation_ = 0;
  bool isReleased_ = false;  // the ECU has taken the last release of the current tire's channel
};
