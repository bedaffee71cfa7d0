#include "libs/ecu_link/hydraulic_antilock_link.h"

namespace {

const Profile HydraulicAntilockProfile = {
    .settings = "HydraulicAbs",
    .ecuMid = 136,
    .mids = {136, 172},
    .identifyWait = 100,
    .identifySends = 3,
    .identifyPause = false,
    .identifySilence = 1250,
    .pollPriority = 1,
    .gap = 50,
    .commandWait = 200,
    .pollWait = 100,
    .firstPollWait = 500,
    .silence = 1250,
    .escapeLength = 5,
    .tellWho = {{0x14, 5}, {0x14, 6}},
};

constexpr uint8_t RetarderByte = 0x0E, MarkerWord = 0x67;
constexpr double SupplyVoltsPerCount = 0.065, WheelSpeedCountsPerRpm = 13.65;

}  // namespace

HydraulicAntilockLink::HydraulicAntilockLink(HydraulicAntilockStatus& status)
    : EcuLink(ConnectType::HydraulicAntilock, HydraulicAntilockProfile), status_(status) {}

std::vector<RequestTemplate> HydraulicAntilockLink::IdentifyRequests() {
  return {{0x02},    {0x14, 1}, {0x14, 2}, {0x14, 3}, {0x14, 7}, {0x08}, {0x14, RetarderByte},
          {0x14, 4}, {0x14, 5}, {0x14, 6}};
}

std::vector<RequestTemplate> HydraulicAntilockLink::PollRequests() {
  std::vector<RequestTemplate> requests = {
      RequestTemplate::ForParameter(Pid::FaultList, 136), {0x14, RetarderByte}, {0x14, MarkerWord, 0}};
  for (const int address : {0x02, 0x00, 0x06, 0x04, 0x28, 0x2A}) requests.push_back({0x16, address, 0});
  requests.push_back({0x29});
  return requests;
}

bool HydraulicAntilockLink::DecodeReply(View request, const Data& data) {
  switch (request[0]) {
    case 0x02:
      PutText(status_.SoftwareRevision, data.Text(1, 4));
      break;
    case 0x08:
      status_.EcuTypeCode = data[1];
      status_.SensorCount = status_.ModulatorCount = 4;
      break;
    case 0x14:
      DecodeEeprom(request[1], data);
      break;
    case 0x16:
      DecodeRam(request[1], MeasuredWord(data));
      break;
    case 0x29:
      status_.ChannelProject = data[0] >> 4;
      status_.ChannelVersion = data[0] & 0x0F;
      if (data.size() < 2) break;
      status_.SafetyProject = data[1] >> 4;
      status_.SafetyVersion = data[1] & 0x0F;
      break;
  }
  return true;
}

void HydraulicAntilockLink::DecodeEeprom(uint8_t address, const Data& word) {
  const int value = word.Word(0);
  if (address == MarkerWord) status_.MarkerWordState = value == 0xAA55 ? 0 : value == 0x55AA ? 1 : -1;
  if (address == RetarderByte) status_.RetarderRelayLearned = Bits(word[1], 1);
  if (!IsIdentifying()) return;

  identity_.Add(address, word);
  if (address == 3) PutText(status_.PartNumber, PartNumber(identity_));
  if (address == 6) PutText(status_.SerialNumber, SerialNumber(identity_));
  if (address == 7) PutText(status_.ManufactureDate, HexDigits({word[0]}) + '/' + HexDigits({word[1]}));
}

void HydraulicAntilockLink::DecodeRam(uint8_t address, int value) {
  switch (address) {
    case 0x02:
    case 0x00:
    case 0x06:
    case 0x04:
      status_.WheelSpeed[address / 2 ^ 1] = value == Untold ? Untold : int(value / WheelSpeedCountsPerRpm);
      break;
    case 0x28:
      status_.BatteryVoltage = Volts(value, SupplyVoltsPerCount);
      break;
    case 0x2A:
      status_.IgnitionVoltage = Volts(value, SupplyVoltsPerCount);
      break;
  }
}

void HydraulicAntilockLink::DecodeParameter(int pid, const Data& data) {
  if (pid == 49)
    std::tie(status_.WarningLampState, status_.BrakeControlState, status_.RetarderControlState,
             status_.OffRoadSwitchState) = States(data[0]);
  if (pid == 168) status_.BroadcastBatteryVoltage = BatteryVolts(data);
}

void HydraulicAntilockLink::OnLinkLost() {
  status_.BatteryVoltage = status_.IgnitionVoltage = -1;
  status_.MarkerWordState = status_.RetarderRelayLearned = -1;
  status_.ChannelProject = status_.SafetyProject = status_.ChannelVersion = status_.SafetyVersion = -1;
  std::ranges::fill(status_.WheelSpeed, -1);
}

void HydraulicAntilockLink::FaultCountsChanged(int active, int inactive) {
  status_.ActiveFaultCount = active;
  status_.InactiveFaultCount = inactive;
}

// Four pulses, then the command that ends them, which must follow also when a pulse was refused. After a loss or
// another stop no pulse follows. Pulses that were all taken, or all refused, have nothing left to end.
int HydraulicAntilockLink::ActivateValve(uint8_t code, uint8_t, uint8_t) {
  constexpr int Pulses = 4;
  const Operation pulses(*this);
  int taken = 0, refused = 0;
  for (int pulse = 0; pulse < Pulses; ++pulse) {
    const auto answer = Exchange({0x22, code, 0x00, 0xC0, 0x5A, 0x40, 0xD2, 0x00, 0x7D, 0, 0, 0, 0});
    taken += answer.data.has_value();
    refused += answer.id && !answer.data;
    if (!answer.id) break;  // another control unit may answer the next one
    Pause(700);
  }
  Run(RequestTemplate::Stop({0x22, code, 0x00, 0x44, 0xB0, 0, 0, 0, 0, 0, 0, 0, 0}));
  const bool isCut = !Pause(0);
  return taken == Pulses && !isCut ? 0 : refused == Pulses ? PulsesRefused : 1;
}

int HydraulicAntilockLink::BleedValve(uint8_t step, const char* text) {
  const int result = bleed_.Fill(step, text);
  return result ? result : Result(Run(bleed_.Request()));
}
