#include "apps/trailer_ebs/parameters/value_pairs.h"

#include "apps/trailer_ebs/ecu/commands.h"
#include "platform/leading_number.h"

using ECU_TrailerNKT::ReadWord;

namespace {

// A trailer without a lift axle holds 0.
PairRule::Told ReadPressures() {
  const auto psi = [](int address) {
    const int counts = ReadWord(address).value_or(0);
    return counts != 0 ? std::optional(LiftAxlePsi(counts)) : std::nullopt;
  };
  return {psi(0x070E), psi(0x0710)};
}

PairRule::Told ReadSpeeds() {
  const auto word = ReadWord(0x0B59);
  if (!word) return {};
  return {*word & 0xFF, *word >> 8};
}

}  // namespace

const PairRule LiftAxlePressures = {
    .window = "frmLiftAxlePressures",
    .title = "Lift Axle Lowering/Lifting Pressures",
    .unit = "psi",
    .values = {{{"txtLoweringPress",
                 "Lowering Pressure",
                 {1, 100, "Lowering Pressure out of range.  Valid range : 0 - 100 psi"},
                 43},
                {"txtLiftingPress",
                 "Lifting Pressure",
                 {1, 100, "Lifting Pressure out of range.  Valid range : 0 - 100 psi"},
                 29}}},
    .leastGap = 5,
    .wrongOrder = "Lifting Pressure must be less than Lowering Pressure.",
    .tooClose = "Lifting Pressure and Lowering Pressure must differ by more than 5 psi.",
    .blamed = 1,
    .read = ReadPressures,
    .helpContext = 556};

const PairRule SpeedSwitchThresholds = {
    .window = "frmSpeedSwitchThresh",
    .title = "Speed Switch Vehicle Speed Thresholds",
    .unit = "kph",
    .values = {{{"txtTurnOnThresh",
                 "\"Turn On\" Vehicle Speed",
                 {2, 100, "Turn On Thresh out of range.  Valid range : 2 - 100 kph"},
                 21},
                {"txtTurnOffThresh",
                 "\"Turn Off\" Vehicle Speed ",
                 {0, 100, "Turn Off Thresh out of range.  Valid range : 0 - 100 kph"},
                 0}}},
    .leastGap = 2,
    .wrongOrder = "Turn OFF Threshold must be less than Turn ON Threshold.",
    .tooClose = "Turn ON Threshold and Turn OFF Threshold must differ by at least 2 kph.",
    .blamed = 0,
    .read = ReadSpeeds,
    .helpContext = 558,
    .note =
        "Note:  12V will be supplied from 0 kph \n"
        "until \"Turn Off\" speed is reached.  \n"
        "Power will then be removed until the \n"
        "speed goes below the \"Turn On\" \n"
        "speed."};

std::variant<ValuePair, Complaint> PairRule::Take(const QString& higher, const QString& lower) const {
  const std::optional<double> numbers[] = {values[0].range.Take(higher), values[1].range.Take(lower)};
  for (const int index : {0, 1})
    if (!numbers[index]) return Complaint{values[index].box, values[index].range.message};
  const ValuePair pair = {int(RoundHalfToEven(*numbers[0])), int(RoundHalfToEven(*numbers[1]))};
  if (pair.higher - pair.lower >= leastGap) return pair;
  return Complaint{values[blamed].box, pair.lower > pair.higher ? wrongOrder : tooClose, InvalidValues};
}
