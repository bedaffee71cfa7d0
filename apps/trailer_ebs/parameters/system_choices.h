#pragma once

#include "apps/trailer_ebs/axle_layout.h"
#include "apps/trailer_ebs/parameters/parameter_set.h"

// The codes of EOL1.
enum AbsSystem { TwoSensors, FourSensors, FourSensorsThreeModulators, FourSensorsAndRelay, OneModulator };

enum class StopLightCable { Optional, Level2Output, None };
StopLightCable CableOf(const ParameterSet& set);  // by the blocks that are there
bool HoldsCableBytes(const ParameterSet& set);    // all of them; else the cable can't be changed
void StoreCable(StopLightCable cable, bool hasOneModulator, ParameterSet& set);

// What the first page of the wizard lets the technician choose, and what each choice leaves open. Axles count from 0.
struct SystemChoices {
  static constexpr int MostAxles = 3;

  explicit SystemChoices(const ParameterSet& set);

  void ChooseAxles(int count);
  bool HasTwoSensors() const { return system == TwoSensors || system == OneModulator; }
  bool OffersAxles(int count) const;
  bool OffersSystem(int code) const;
  bool OffersSensorsCd(int axle) const { return axle < axles; }
  bool OffersSensorsEf(int axle) const;
  bool OffersLift(int axle) const;

  // The set that they were taken from, with what was changed since.
  ParameterSet LaidOver(ParameterSet set) const;
  AxleLayout Layout(const ParameterSet& set) const;

  int vehicleType, system, axles;
  bool isMechanical, facesRear;
  std::optional<int> sensorsCd, sensorsEf;  // their axles
  std::array<bool, MostAxles> isFirstLift{}, isSecondLift{};
  StopLightCable cable;

 private:
  std::array<int, MostAxles> SensorPairs() const;
  void StoreAxles(const SystemChoices& before, ParameterBlock& block) const;

  bool hasOneModulator_;
  std::vector<AbsSystem> systems_;  // that the ECU can be given
};
