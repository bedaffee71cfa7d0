#include "com/j1939_server/parameter_groups.h"

#include <algorithm>

#include "libs/rp1210/bus_log_line.h"
#include "platform/clock.h"

namespace {

constexpr int Any = ParameterGroup::Any;
constexpr int16_t TextBytes = 8;

constexpr size_t Lamps = 2, CodeSize = 4;  // of a list of faults

uint8_t ByteAt(View data, size_t index, uint8_t missing) { return index < data.size() ? data[index] : missing; }

// Some control units say "no fault" by bytes of FF in place of zeros.
Bytes WithZerosForNoFault(Bytes list) {
  for (size_t code = Lamps; code + CodeSize <= list.size(); code += CodeSize)
    if (std::ranges::count(View(list).subspan(code, CodeSize), 0xFF) == CodeSize)
      std::fill_n(list.begin() + code, CodeSize, 0);
  return list;
}

}  // namespace

const std::vector<ParameterGroup>& WatchedGroups() {
  static const std::vector<ParameterGroup> groups = {
      {61442, 3, Any, 250, 0xFF, {{"TransmissionETC1Message"}, {"DrivelineEngagedStatus", 0, 0, 2}}},
      {61441,
       11,
       Any,
       500,
       0xFF,
       {{"ABSActive", 0, 4, 2},
        {"ATCBrake", 0, 2, 2},
        {"ATCEngine", 0, 0, 2},
        {"ATCHillHolderSwitch", 2, 4, 2},
        {"ATCSwitch", 2, 2, 2},
        {"ABSSwitch", 2, 0, 2},
        {"ATCLampState", 5, 6, 2},
        {"ABSLampState", 5, 4, 2},
        {"EBSLampState", 5, 2, 2},
        {"ABSFullyOperational", 5, 0, 2},
        {"TrailerABSLampState", 7, 6, 2}}},
      {64998,
       11,
       Any,
       500,
       0xFE,
       {{"JEXUMessage"},
        {"JEXUCkt1Pressure", 0, 0, 8},
        {"JEXUCkt2Pressure", 1, 0, 8},
        {"JEXUCkt1PressureWarnState", 2, 0, 2},
        {"JEXUCkt2PressureWarnState", 2, 2, 2},
        {"JEXUCkt1SupplyState", 2, 4, 2},
        {"JEXUCkt2SupplyState", 2, 6, 2},
        {"JEXUFluidLevelSwitch", 2, 2, 2},
        {"JEXUAudibleWarningState", 2, 0, 2}},
       ParameterGroup::FirstFieldExpires},
      {65215,
       11,
       Any,
       500,
       0xFF,
       {{"SteerAxleSpeed", 0, 0, 16},
        {"RelativeSpeedSteerAxleLeft", 2, 0, 8},
        {"RelativeSpeedSteerAxleRight", 3, 0, 8},
        {"RelativeSpeedRearAxle1Left", 4, 0, 8},
        {"RelativeSpeedRearAxle1Right", 5, 0, 8},
        {"RelativeSpeedRearAxle2Left", 6, 0, 8},
        {"RelativeSpeedRearAxle2Right", 7, 0, 8}}},
      {0, 11, 0, 500, 0xFF, {{"EngineRequestedTorque", 3, 0, 8}}, ParameterGroup::OwnTimeStamp},
      {0, 11, 41, 500, 0xFF, {{"ExhaustRetarderRequestedTorque", 3, 0, 8}}},
      {0, 11, 16, 500, 0xFF, {{"DrivelineRetarderRequestedTorque", 3, 0, 8}}},
      {0, 11, 15, 500, 0xFF, {{"EngineRetarderRequestedTorque", 3, 0, 8}}},
      {65265, 11, Any, 500, 0xFE, {{"ParkBrakeSwitch", 0, 2, 2}, {"BrakeSwitch", 3, 4, 2}}},
      {61440, 15, Any, 500, 0xFE, {{"EngineRetarderTorqueMode", 0, 0, 4}}},
      {61440, 16, Any, 500, 0xFE, {{"DrivelineRetarderTorqueMode", 0, 0, 4}}},
      {61440, 41, Any, 500, 0xFE, {{"ExhaustRetarderTorqueMode", 0, 0, 4}}},
      {61445, 3, Any, 500, 0xFF, {{"TransmissionETC2Message"}, {"CurrentGear", 3, 0, 8}}},
      {65265,
       0,
       Any,
       500,
       0xFE,
       {{"EngineParkingBrakeSwitch", 0, 2, 2},
        {"VehicleSpeed", 1, 0, 16},
        {"EngineBrakeSwitch", 3, 4, 2},
        {"ClutchSwitch", 3, 6, 2}}},
      {61441,
       33,
       Any,
       500,
       0xFF,
       {{"BodyControllerATCSwitch", 2, 2, 2}, {"BodyControllerABSSwitch", 2, 0, 2}},
       ParameterGroup::OwnMessagesOnly},
      {65274,
       11,
       Any,
       5000,
       0xFF,
       {{"ParkingBrakeActuator", 3, 0, 2}, {"ParkingBrakeSysFaultIndicator", 3, 2, 2}},
       ParameterGroup::FirstFieldExpires},
      {65226,
       11,
       Any,
       5000,
       0xFF,
       {{"RedLampStatus", 0, 4, 2}, {"AmberLampStatus", 0, 2, 2}, {"DM1DTC", 2, 0, 32}},
       ParameterGroup::ActiveFaults},
      {65227, 11, Any, 5000, 0xFF, {}, ParameterGroup::InactiveFaults},
      {61444, 0, Any, 5000, 0xFF, {{"EngineTorqueMode", 0, 0, 4}, {"ActualEngineTorquePercent", 2, 0, 8}}},
      {61443, 0, Any, 5000, 0xFE, {{"EngineEEC2Message"}}},
      {65268,
       11,
       Any,
       2500,
       0xFF,
       {{"TirePressureFrontLeft", 7, 5, 3, 0x00},
        {"TirePressureFrontRight", 7, 5, 3, 0x03},
        {"TirePressureRearLeft", 7, 5, 3, 0x10},
        {"TirePressureRearRight", 7, 5, 3, 0x13},
        {"TirePressure3rdLeft", 7, 5, 3, 0x20},
        {"TirePressure3rdRight", 7, 5, 3, 0x23}},
       ParameterGroup::ByLocation},
      {65271, 0, Any, 5000, 0xFF, {{"VEPSwitchedPower", 6, 0, 16}}},
      {65251, 0, Any, 25000, 0xFF, {{"EngConfigRefTorque", 0, 0, 8}}, ParameterGroup::Presence},
      {65098, 3, Any, 500, 0xFF, {{"ShiftInhibit", 1, 6, 2}}},
      // Brake demands to the destination 11, whose address stands in the group's low byte here.
      {1035, 42, Any, 100, 0xFF, {{"XBRControlMode", 2, 4, 2}}},
  };
  return groups;
}

QVariant Field::Unknown() const { return bits ? QVariant(-1) : QVariant("FF FF FF FF FF FF FF FF"); }

QVariant Field::Read(View data, uint8_t missing) const {
  if (!bits) {
    Bytes shown(data.begin(), data.begin() + std::min<size_t>(data.size(), TextBytes));
    shown.resize(TextBytes, missing);
    std::string text;
    AppendHexBytes(text, shown);
    return QString::fromStdString(text.substr(1));
  }
  uint32_t value = 0;
  for (int i = 0; i < (firstBit + bits + 7) / 8; ++i) value |= uint32_t(ByteAt(data, byte + i, missing)) << 8 * i;
  value >>= firstBit;
  return int(bits < 32 ? value & ((1u << bits) - 1) : value);
}

GroupDecoder::GroupDecoder(ParameterGroup group) : group_(std::move(group)), takenAt_(Clock::Now()) {}

bool GroupDecoder::Take(const J1939Frame& frame) {
  if (frame.pgn != group_.pgn || frame.source != group_.source ||
      (group_.destination != Any && frame.destination != group_.destination)) {
    if (group_.rule != ParameterGroup::OwnMessagesOnly) timeStamp_ = frame.timeStamp;
    return false;
  }
  previousTimeStamp_ = group_.rule == ParameterGroup::OwnTimeStamp ? frame.timeStamp : timeStamp_;
  timeStamp_ = frame.timeStamp;
  takenAt_ = Clock::Now();
  const bool hasFaults = group_.rule == ParameterGroup::ActiveFaults || group_.rule == ParameterGroup::InactiveFaults;
  last_[group_.rule == ParameterGroup::ByLocation ? ByteAt(frame.data, 0, group_.preset) : 0] =
      hasFaults ? WithZerosForNoFault(frame.data) : frame.data;
  return true;
}

// The bus tells the age while other messages come, the clock when it is quiet.
std::vector<Bytes> GroupDecoder::FreshData() {
  if (previousTimeStamp_ == 0 || timeStamp_ - previousTimeStamp_ > group_.timeOut + 1 ||
      Clock::Now() - takenAt_ > group_.timeOut + 2)
    last_.clear();
  std::vector<Bytes> messages;
  for (const auto& [location, data] : last_) messages.push_back(data);
  return messages;
}

std::optional<std::vector<J1939Fault>> ReadFaults(View data) {
  constexpr size_t MostFaults = 12;
  if (data.size() < Lamps + CodeSize) return std::nullopt;
  std::vector<J1939Fault> faults;
  for (View codes = data.subspan(Lamps); codes.size() >= CodeSize && faults.size() < MostFaults;
       codes = codes.subspan(CodeSize))
    faults.push_back({Clock::Now(), uint32_t(codes[0] | codes[1] << 8 | codes[2] >> 5 << 16), uint8_t(codes[2] & 0x1F),
                      uint8_t(codes[3] & 0x7F)});
  return faults;
}
