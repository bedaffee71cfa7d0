#include "libs/ecu_link/hydraulic_brake_link.h"

namespace {

const Profile HydraulicBrakeProfile = {
    .settings = "HydraulicBrake",
    .ecuMid = 136,
    .mids = {136, 172},
    .identifyWait = 100,
    .identifySends = 6,
    .identifyPause = true,
    .identifySilence = 1250,
    .pollPriority = 8,
    .gap = 50,
    .commandWait = 100,
    .pollWait = 100,
    .firstPollWait = 500,
    .silence = 1250,
    .escapeLength = 5,
    .tellWho = {{0x14, 5}, {0x14, 6}},
};

constexpr double IgnitionVoltsPerCount = 0.0178, AddOnIgnitionVoltsPerCount = 0.01742;

// A wheel that stands still gives the least speed that the control unit measures, or less.
constexpr int LeastWheelSpeed = 102;
constexpr double WheelSpeedCountsPerRpm = 10.96;

constexpr uint8_t ShortSet = 5, LongSet = 10;  // bytes of parameters

int Psi(int value) {
  constexpr int Unpressurized = 102;
  if (value == Untold) return Untold;
  return value <= Unpressurized ? 0 : int((value - Unpressurized) * 3.01);
}

// Month, day and the year in two bytes.
std::string DateText(const Bytes& date) {
  return HexDigits({date[0]}) + '/' + HexDigits({date[1]}) + '/' + HexDigits({date[2], date[3]});
}

int WordOr(const Data& data, size_t place, int untold) { return data.size() < place + 2 ? untold : data.Word(place); }

int32_t Counter(const Data& data, size_t length) {
  return int32_t(data.Word(0) | (length == 4 ? uint32_t(data.Word(2)) << 16 : 0));
}

}  // namespace

HydraulicBrakeLink::HydraulicBrakeLink(HydraulicBrakeStatus& status)
    : EcuLink(ConnectType::HydraulicBrake, HydraulicBrakeProfile), status_(status) {}

std::vector<RequestTemplate> HydraulicBrakeLink::IdentifyRequests() {
  std::vector<RequestTemplate> requests = {{0x08}, {0x02}, {0x30, 0x01}, {0x14, 0xC8, 0}};
  if (isAddOn_) return requests;
  for (int word = 1; word <= 8; ++word) requests.push_back({0x14, word});
  requests.insert(requests.end(), {{0x30, 0x14}, {0x14, 0x5D}, {0x14, 0x65}});
  requests.back().priority = profile.pollPriority;
  return requests;
}

std::vector<RequestTemplate> HydraulicBrakeLink::PollRequests() {
  static constexpr uint8_t Words[] = {0x0A, 0x13, 0x11, 0x12, 0x14, 0x06, 0x07, 0x08, 0x09, 0x15, 0x17};
  static constexpr uint8_t AddOnWords[] = {0x06, 0x13, 0x11, 0x12, 0x14, 0x15, 0x17};
  std::vector<RequestTemplate> requests = {RequestTemplate::ForParameter(Pid::FaultList, 136)};
  for (const uint8_t address : isAddOn_ ? View(AddOnWords) : View(Words)) requests.push_back(RamRead(address));
  if (isAddOn_)
    for (RequestTemplate request : {RequestTemplate(0x14, 0xC8, 0), RequestTemplate(0x14, 0xE3, 0)}) {
      request.priority = 1;
      requests.push_back(request);
    }
  return requests;
}

bool HydraulicBrakeLink::DecodeReply(View request, const Data& data) {
  switch (request[0]) {
    case 0x02:
      if (data.size() > 1) DecodeAddOnIdentity(View(data).subspan(1));
      break;
    case 0x08:
      status_.EcuTypeCode = data[1];
      status_.AddOnFlag = data.size() > 3 ? data[3] : 0;
      status_.SensorCount = status_.ModulatorCount = 4;
      isAddOn_ = data[1] == 7 && status_.AddOnFlag == 1;
      if (isAddOn_) profile.tellWho = {{0x02}};
      break;
    case 0x14: {
      const bool isFirstPage = request.size() < 3 || request[2] == 0;
      if (isFirstPage) DecodeEeprom(request[1], data);
      break;
    }
    case 0x16:
      DecodeRam(request[1], data);
      break;
    case 0x30:
      PutText(status_.SoftwareRevision, data.Text(0, std::min<size_t>(data.size(), 8)));
      hasShortSet_ = qstrnicmp(status_.SoftwareRevision, "KOPC", 4) < 0;
      break;
  }
  return true;
}

void HydraulicBrakeLink::DecodeEeprom(uint8_t address, const Data& data) {
  if (isAddOn_) {
    if (address == 0xC8) status_.RetarderRelayLearned = Bits(data[0], 3);
    return;
  }
  data.NeedAtLeast(2);
  if (address == 0x5D) status_.RetarderRelayLearned = Bits(data[0], 5);
  if (address == 0x65) status_.AtcFitted = Bits(data[0], 0);
  if (!IsIdentifying()) return;

  identity_.Add(address, data);
  if (address == 3) PutText(status_.PartNumber, PartNumber(identity_));
  if (address == 6) PutText(status_.SerialNumber, SerialNumber(identity_));
  const auto date = identity_.Pick({{8, 1}, {8, 0}, {7, 1}, {7, 0}});
  if (address == 8 && date) PutText(status_.ManufactureDate, DateText(*date));
}

// The add-on tells part number, serial number and date in one long message.
void HydraulicBrakeLink::DecodeAddOnIdentity(View data) {
  if (data.size() < 5) return;
  PutText(status_.PartNumber, HexDigits({data[0], data[1], data[2], data[3], data[4]}));
  if (data.size() > 10) PutText(status_.SerialNumber, HexDigits({data[8], data[9], data[10]}));
  if (data.size() > 15) PutText(status_.ManufactureDate, DateText({data[14], data[15], data[12], data[13]}));
}

// Behind the identification it only tells whether the same one answers.
std::optional<uint8_t> HydraulicBrakeLink::DecodeIdentitySections(const Data& data) {
  constexpr size_t Head = 3, PartNumber = 5;
  if (data.size() < Head + PartNumber) return std::nullopt;
  if (IsIdentifying() || !*status_.PartNumber) DecodeAddOnIdentity(View(data).subspan(Head));
  return 0x02;
}

void HydraulicBrakeLink::DecodeRam(uint8_t address, const Data& data) {
  const int value = MeasuredWord(data);
  const auto decodeWheel = [&](int32_t& rpm) {
    rpm = value == Untold ? Untold : value < LeastWheelSpeed ? 0 : int(value / WheelSpeedCountsPerRpm);
  };
  auto& inlet = status_.InletValveStates;
  auto& outlet = status_.OutletValveStates;
  switch (address) {
    case 0x06:
      if (isAddOn_)
        status_.IgnitionVolts = Volts(value, AddOnIgnitionVoltsPerCount);
      else
        status_.ParkBrakeSwitchRaw = value;
      break;
    case 0x07:
      status_.FootBrakeSwitchRaw = value;
      break;
    case 0x08:
      status_.FrontAxlePressure = Psi(value);
      break;
    case 0x09:
      status_.RearAxlePressure = Psi(value);
      break;
    case 0x0A:
      if (!isAddOn_) status_.IgnitionVolts = Volts(value, IgnitionVoltsPerCount);
      break;
    case 0x11:
      decodeWheel(status_.WheelSpeedRpm[0]);
      break;
    case 0x13:
      decodeWheel(status_.WheelSpeedRpm[1]);
      break;
    case 0x12:
      decodeWheel(status_.WheelSpeedRpm[2]);
      break;
    case 0x14:
      decodeWheel(status_.WheelSpeedRpm[3]);
      break;
    case 0x15:
      std::tie(inlet[0], outlet[0], inlet[1], outlet[1]) = States(data[0]);
      std::tie(inlet[2], outlet[2], inlet[3], outlet[3]) = States(data[1]);
      break;
    case 0x17:
      std::tie(std::ignore, status_.BrakeLampState, std::ignore, std::ignore) = States(data[0]);
      std::tie(status_.LowFluidState, status_.SecondaryBrakeState, std::ignore, std::ignore) = States(data[1]);
      break;
  }
}

void HydraulicBrakeLink::DecodeParameter(int pid, const Data& data) {
  switch (pid) {
    case 49:
      std::tie(status_.AbsLampState, status_.AbsBrakeState, status_.AbsRetarderState, std::ignore) = States(data[0]);
      break;
    case 61:
      std::tie(status_.ParkBrakeTravelState, status_.ParkBrakeSensorState, std::ignore, std::ignore) = States(data[0]);
      break;
    case 70:
      status_.ParkBrakeSwitchState = !Bits(data[0], 7);
      break;
    case 84:
      status_.RoadSpeed = RoadSpeedMph(data);
      break;
    case 151:
      std::tie(status_.AtcLampState, status_.AtcBrakeState, status_.AtcEngineState, std::ignore) = States(data[0]);
      status_.AtcSwitchState = Bits(data[1], 0, 2);
      break;
    case 168:
      status_.BatteryVolts = BatteryVolts(data);
      break;
    case Pid::ComponentId:
      PutText(status_.ComponentId, data.TextFrom(2));
      break;
  }
}

void HydraulicBrakeLink::OnLinkLost() {
  status_.IgnitionVolts = -1;
  std::ranges::fill(status_.WheelSpeedRpm, -1);
  tail_.clear();  // another vehicle may come back
}

void HydraulicBrakeLink::FaultCountsChanged(int active, int inactive) {
  status_.ActiveFaultCount = active;
  status_.StoredFaultCount = inactive;
}

// ---- commands

// The add-on's page comes in the first output, its byte goes to the second.
int HydraulicBrakeLink::ReadEepromData(uint16_t address, uint8_t& first, uint8_t& second) {
  const uint8_t page = std::exchange(first, 0);
  second = 0;
  if (!isAddOn_) return address < 256 ? ReadWord({0x14, address}, first, second) : 1;
  const auto answer = Read({0x14, address, page});
  if (!answer) return 1;
  second = (*answer)[0];
  return 0;
}

// It may be confirmed only when the movement has ended, and a second one would move again.
int HydraulicBrakeLink::Move(RequestTemplate request) {
  request.isSlow = request.isSentOnce = request.isConfirmedLate = true;
  return Result(Run(request));
}

int HydraulicBrakeLink::BleedValve(uint8_t step, const char* text) {
  const int result = bleed_.Fill(step, text);
  return result ? result : Result(Run(bleed_.Request()));
}

int HydraulicBrakeLink::ReadNumber(const RequestTemplate& request, int& value) {
  const auto answer = Read(request);
  if (!answer) return 1;
  value = answer->Word(0);
  return 0;
}

int HydraulicBrakeLink::ReadPumpMotorHours(double& front, double& rear) {
  const auto answer = Read({0x34});
  if (!answer) return 1;
  front = answer->Word(0);
  rear = WordOr(*answer, 2, Untold);
  return 0;
}

// Newer control units count the first kind of events in four bytes.
int HydraulicBrakeLink::ReadBrakeEventCounters(double& total, int& second, int& third) {
  const auto answer = Read({0x36});
  if (!answer) return 1;
  const size_t length = answer->size() >= 8 ? 4 : 2;
  total = Counter(*answer, length);
  second = WordOr(*answer, length, Untold);
  third = WordOr(*answer, length + 2, Untold);
  return 0;
}

int HydraulicBrakeLink::ReadParkBrakeCounter(double& value) {
  const auto answer = Read({0x38});
  if (!answer) return 1;
  value = Counter(*answer, answer->size() >= 4 ? 4 : 2);
  return 0;
}

int HydraulicBrakeLink::ReadAirGapSize(uint8_t wheel, int& value) {
  const auto answer = Read({0x43, wheel});
  if (!answer) return 1;
  value = (*answer)[0];
  return 0;
}

int HydraulicBrakeLink::ReadSystemCheckStatus(uint8_t& status) {
  const auto answer = Read({0x46});
  if (!answer) return 1;
  status = (*answer)[0];
  return 0;
}

// Older control units answer five bytes also where ten are asked for. A newer one that does so is asked again, and then
// the tail is the one that it told last. The add-on may tell the set's number alone.
int HydraulicBrakeLink::ReadParameterSet(uint8_t* set, int count) {
  constexpr int Tries = 3;
  const bool needsTail = count > ShortSet && !hasShortSet_;
  auto answer = Read({0x41});
  for (int tries = 1; tries < Tries && needsTail && answer && answer->size() < LongSet; ++tries) answer = Read({0x41});
  if (answer && isAddOn_) answer->resize(ShortSet);
  if (!answer || answer->size() < ShortSet) return 1;

  Bytes told(answer->begin(), answer->begin() + ShortSet);
  WriteRecord([&] {
    if (answer->size() >= LongSet) tail_.assign(answer->begin() + ShortSet, answer->begin() + LongSet);
    told.insert(told.end(), tail_.begin(), tail_.end());
  });
  std::copy_n(told.begin(), std::min<size_t>(count, told.size()), set);
  return needsTail && told.size() < LongSet ? ParameterTailUntold : 0;
}

int HydraulicBrakeLink::WriteParameterSet2(const uint8_t* set, int count) {
  if (count > LongSet) return 1;
  WriteRecord([&] {
    if (count > ShortSet && !std::equal(tail_.begin(), tail_.end(), set + ShortSet, set + count)) tail_.clear();
  });
  Bytes command = {0x2C};
  command.insert(command.end(), set, set + count);
  return Write(command);
}

int HydraulicBrakeLink::ReadFreezeFrameData(uint8_t code, uint8_t characterisation) {
  auto request = RequestTemplate::Parameters({Pid::FaultRequest, 3, 136, code, characterisation}, Pid::FaultAnswer);
  request.priority = 8;
  return Result(Run(request));
}
