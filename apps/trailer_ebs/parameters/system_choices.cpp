#include "apps/trailer_ebs/parameters/system_choices.h"

#include <algorithm>

namespace {

constexpr int CableOutput = 18, OptionalOutput = 0x41, Level2Output = 0xB1;  // in EOL5
const Settings CableMarks = {{EOL9, 2, 0x04, 0x04}, {EOL9, 15, 0x49}, {EOL3, 33, 3}, {EOL2, 2, 0x20, 0x20}};

std::vector<AbsSystem> SystemsFor(int code) {
  if (code == OneModulator || code == TwoSensors) return {AbsSystem(code)};
  if (code == FourSensors) return {TwoSensors, FourSensors};
  return {TwoSensors, FourSensors, OneModulator};
}

}  // namespace

// A block that wasn't read must not hide a cable, or the next save would remove it. EOL9 alone tells nothing, for it
// keeps its marks when the cable is removed.
StopLightCable CableOf(const ParameterSet& set) {
  Settings marks = CableMarks;
  std::erase_if(marks, [&set](const Setting& mark) { return !Fit({mark}, set); });
  const int output = set[EOL5][CableOutput];
  const bool isWired = set[EOL5].Count() >= CableOutput
                           ? output != 0
                           : std::ranges::any_of(marks, [](const Setting& mark) { return mark.block != EOL9; });
  if (!isWired || !AreSet(marks, set)) return StopLightCable::None;
  return output == Level2Output ? StopLightCable::Level2Output : StopLightCable::Optional;
}

bool HoldsCableBytes(const ParameterSet& set) { return Fit(CableMarks, set) && set[EOL5].Count() >= CableOutput; }

void StoreCable(StopLightCable cable, bool hasOneModulator, ParameterSet& set) {
  if (cable == StopLightCable::None)
    return Apply({{EOL2, 2, hasOneModulator ? 0 : 0x80},
                  {EOL5, 20, hasOneModulator ? 0 : 0x41},
                  {EOL5, CableOutput, 0},
                  {EOL3, 33, 7}},
                 set);
  Apply(CableMarks, set);
  set[EOL2].Set(2, 0, 0x80);
  set[EOL5].Set(CableOutput, cable == StopLightCable::Level2Output ? Level2Output : OptionalOutput);
}

SystemChoices::SystemChoices(const ParameterSet& set) : cable(CableOf(set)), hasOneModulator_(HasOneModulator(set)) {
  const EbsConfiguration configuration = ConfigurationOf(set);
  vehicleType = configuration.vehicleType;
  system = configuration.systemCode;
  systems_ = SystemsFor(system);
  axles = configuration.axleCount > 0 ? configuration.axleCount : 2;
  isMechanical = configuration.hasMechanicalSuspension;
  facesRear = configuration.facesRearward;
  for (int axle = 0; axle < MostAxles; ++axle) {
    const auto& definition = configuration.axles[axle];
    if (definition.sensorPair == 1) sensorsCd = axle;
    if (definition.sensorPair == 2) sensorsEf = axle;
    isFirstLift[axle] = definition.liftCode == 1;
    isSecondLift[axle] = definition.liftCode == 3;
  }
}

void SystemChoices::ChooseAxles(int count) {
  axles = count;
  if (count == 1 && system == FourSensors) system = TwoSensors;
  if (!hasOneModulator_ && !std::ranges::count(systems_, FourSensors)) systems_.push_back(FourSensors);
}

bool SystemChoices::OffersAxles(int count) const { return count <= MostAxles && (count > 1 || system != FourSensors); }

bool SystemChoices::OffersSystem(int code) const {
  return std::ranges::count(systems_, code) && (code != FourSensors || axles > 1 || system == code);
}

bool SystemChoices::OffersSensorsEf(int axle) const {
  return axle < axles && axles > 1 && !hasOneModulator_ && !HasTwoSensors();
}

// The axle with the sensors c and d can't be lifted; one that is marked so can still be put right.
bool SystemChoices::OffersLift(int axle) const { return axle < axles && (axle != sensorsCd || isFirstLift[axle]); }

std::array<int, SystemChoices::MostAxles> SystemChoices::SensorPairs() const {
  std::array<int, MostAxles> pairs{};
  if (sensorsCd && OffersSensorsCd(*sensorsCd)) pairs[*sensorsCd] += 1;
  if (sensorsEf && OffersSensorsEf(*sensorsEf)) pairs[*sensorsEf] += 2;
  return pairs;
}

void SystemChoices::StoreAxles(const SystemChoices& before, ParameterBlock& block) const {
  const auto pairs = SensorPairs();
  for (int axle = 0; axle < MostAxles; ++axle) {
    const int loads = 3 + 6 * axle, definition = loads + 4;
    const bool isTakenAway = axles != before.axles && axle >= axles;
    if (isTakenAway)
      for (const int load : {loads, loads + 2}) block.SetWord(load, 0);
    if (isTakenAway || pairs != before.SensorPairs()) block.Set(definition, pairs[axle] << 4, 0x30);
    if (isFirstLift[axle] != before.isFirstLift[axle])
      block.Set(definition, isFirstLift[axle] + 3 * isSecondLift[axle], 0x07);
  }
}

ParameterSet SystemChoices::LaidOver(ParameterSet set) const {
  const SystemChoices before(set);
  set[EOL1].Set(1, vehicleType | system << 2 | isMechanical << 5, 0x3F);
  if (facesRear != before.facesRear) set[EOL1].Set(1, facesRear << 7, 0xC0);
  StoreAxles(before, set[EOL1]);

  if (isMechanical != before.isMechanical) set[EOL2].Set(3, 0, 0xC0);
  set[EOL2].Set(4, isMechanical, 0x03);
  set[EOL2].Set(5, !isMechanical << 4, 0x10);
  set[EOL5].Set(34, !isMechanical ? 0 : hasOneModulator_ ? 0x14 : 0x94);
  return set;
}

AxleLayout SystemChoices::Layout(const ParameterSet& set) const {
  const auto stored = ConfigurationOf(LaidOver(set)).axles;
  return {axles, {stored[0].sensorPair, stored[1].sensorPair, stored[2].sensorPair}, facesRear};
}
