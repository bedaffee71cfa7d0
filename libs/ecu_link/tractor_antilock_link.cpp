#include "libs/ecu_link/tractor_antilock_link.h"

#include "platform/clock.h"

namespace {

const Profile TractorAntilockProfile = {
    .settings = "TractorAbs",
    .ecuMid = 136,
    .mids = {136, 172},
    .identifyWait = 400,
    .identifySends = 6,
    .identifyPause = true,
    .identifySilence = 1250,
    .pollPriority = 8,
    .gap = 100,
    .commandWait = 400,
    .pollWait = 400,
    .firstPollWait = 500,
    .silence = 1250,
    .escapeLength = 5,
    .tellWho = {{0x14, 125}, {0x29, 125, 0}},
};
constexpr int SilenceOfFamilyC = 26250;

constexpr int FarRollStabilityWord = 0x0106;
constexpr double DiagonalVoltsPerCount = 0.0705, SensorVoltsPerCount = 0.02, AccelerometerVoltsPerCount = 0.0196;

// A wheel that stands still gives the least speed that the control unit measures, or less.
constexpr int LeastWheelSpeed = 122, WheelSpeedCountsPerRpm = 18;

int WheelRpm(const Data& word) {
  if (!word.Tells(0, 2)) return Untold;
  return word.Word(0) < LeastWheelSpeed ? 0 : word.Word(0) / WheelSpeedCountsPerRpm;
}

int BitsOf(const Data& word) { return word.size() > 1 ? word.Word(0) : word[0]; }

char FamilyOf(uint8_t letter) {
  switch (std::toupper(letter)) {
    case 'A':
    case 'C':
      return 'C';
    case 'E':
    case 'N':
      return 'E';
    default:
      return 'D';
  }
}

}  // namespace

TractorAntilockLink::TractorAntilockLink(TractorAntilockStatus& status)
    : EcuLink(ConnectType::TractorAntilock, TractorAntilockProfile),
      status_(status),
      secondByteParts_(Settings().Text("AccelerometerInSecondByte")) {}

RequestTemplate TractorAntilockLink::EepromRead(uint16_t address, bool hasLongAddress) {
  return hasLongAddress ? RequestTemplate(0x29, address, address >> 8) : RequestTemplate(0x14, address);
}

// Generation 2 reads with long addresses here; later ones read so for commands only.
std::vector<RequestTemplate> TractorAntilockLink::IdentifyRequests() {
  const bool isSecond = generation_ == 2;
  const int base = status_.IdWordBase;
  std::vector<RequestTemplate> requests = {{0x02}, {0x08}};
  for (int word = 1; word <= 4; ++word) requests.push_back(EepromRead(uint8_t(base + word), isSecond));
  if (Type() == ConnectType::TractorAntilockVariant) {
    requests.pop_back();
    return requests;
  }
  for (const int address : {39, 31, 9, 25, isSecond ? FarRollStabilityWord : 64, 19, 126, 125, 0, 1, 2, 3, 4, 5, 6, 7})
    requests.push_back(EepromRead(address, isSecond));
  return requests;
}

std::vector<RequestTemplate> TractorAntilockLink::PollRequests() {
  std::vector<RequestTemplate> requests = {
      RequestTemplate::ForParameter(Pid::FaultList, 136), {0x16, 54, 0}, EepromRead(31, generation_ == 2)};
  for (const int address : {12, 50, 18, 16, 20, 34, 32, 36, 22, 38, 24, 26, 40, 42})
    requests.push_back({0x16, address, 0});
  return requests;
}

// A shorter answer tells the fields that have come.
bool TractorAntilockLink::DecodeReply(View request, const Data& data) {
  if (request[0] == 0x02) return DecodeVersion(data);
  if (request[0] == 0x08 || request[0] == 0x14 || request[0] == 0x16 || request[0] == 0x29) data.NeedAtLeast(1);
  try {
    DecodeFields(request, data);
  } catch (const std::out_of_range&) {
  }
  return true;
}

void TractorAntilockLink::DecodeFields(View request, const Data& data) {
  switch (request[0]) {
    case 0x08:
      generation_ = 0;
      status_.EcuTypeCode = data[1];
      if (data[2] <= 10) generation_ = data[3];
      break;
    case 0x14:
    case 0x29: {
      const int address = request[0] == 0x29 ? request[1] | request[2] << 8 : request[1];
      if (IsIdentifying())
        DecodeIdentityWord(address, data);
      else if (address == 31)
        DecodeConfiguration(address, data);
      break;
    }
    case 0x16:
      DecodeRam(request[1], data);
      break;
  }
}

bool TractorAntilockLink::DecodeVersion(const Data& data) {
  const char family = FamilyOf(data[1]);
  const bool isC = family == 'C';
  constexpr size_t Length = 4, LengthOfC = 5;
  const std::string version = data.Text(1, std::min(isC ? LengthOfC : Length, data.size() - 1));
  if (!isC && version.size() == Length && version.back() == 0) return false;
  status_.IdWordBase = data[0];
  partWord_ = uint8_t(data[0] + 1);
  status_.EcuGeneration = family;
  PutText(status_.SoftwareId, version);
  SetType(isC ? ConnectType::TractorAntilockVariant : ConnectType::TractorAntilock);
  profile.silence = isC ? SilenceOfFamilyC : TractorAntilockProfile.silence;
  identity_ = {};
  return true;
}

// Part number and date lie in three words. Control units with the maker's mark at the beginning of their EEPROM have
// the part number there as text.
void TractorAntilockLink::DecodeIdentityWord(int address, const Data& data) {
  constexpr size_t MarkLength = 6;
  constexpr int MakeWords = 8;
  if (data.size() > 1) identity_.Add(address, data);
  if (partWord_ && address == *partWord_ + 2) {
    if (const auto part = identity_.Part(*partWord_, Settings())) {
      PutText(status_.PartNumber, part->partNumber);
      PutText(status_.ManufactureDate, part->date);
    }
  } else if (address == MakeWords - 1) {
    const Bytes make = identity_.Words(0, MakeWords).value_or(Bytes(2 * MakeWords));
    const std::string text(make.begin(), make.end());
    const std::string mark = text.substr(0, MarkLength), number = text.substr(MarkLength);
    if ((mark == "DURNO*" || mark == "HDKTQ*") && number.find_first_not_of("0123456789") == number.npos)
      PutText(status_.PartNumber, number);
  } else if (address == 125) {
    if (const auto number = identity_.Pick({{126, 0}, {125, 1}, {125, 0}}))
      PutText(status_.SerialNumber, Digits(*number));
  } else {
    DecodeConfiguration(address, data);
  }
}

void TractorAntilockLink::DecodeConfiguration(int address, const Data& data) {
  switch (address) {
    case 39: {
      constexpr int Sensors[] = {3, 4, 6};
      const size_t sensors = Bits(data[0], 0, 2), modulators = Bits(data[0], 2, 3);
      if (sensors < std::size(Sensors)) status_.SensorCount = Sensors[sensors];
      if (modulators <= 4) status_.ModulatorCount = 2 + int(modulators);
      status_.J1939Link = Bits(data[0], 5);
      status_.J1922Link = Bits(data[0], 6);
      status_.Config144 = Bits(data[1], 1);
      status_.Config148 = Bits(data[1], 3);
      status_.Config152 = Bits(data[1], 4);
      break;
    }
    case 31:
      status_.MemorizedComponents = BitsOf(data);
      status_.AtcMemorized = Bits(data[0], 3);
      status_.DataLinkMemorized = Bits(data[0], 2);
      status_.RetarderMemorized = Bits(data[0], 4);
      break;
    case 25:
      hasRollStabilityWord_ = Bits(data[0], 7);
      break;
    case 64:
      status_.RscAbsent = hasRollStabilityWord_ && generation_ == 0 ? Bits(data[0], 2) : 1;
      break;
    case FarRollStabilityWord:
      status_.RscAbsent = Bits(data[0], 2, 2) != 1;
      break;
    case 9:
      status_.EscFitted = generation_ >= 1 ? Bits(data[0], 3) : 0;
      break;
    case 19:
      status_.HsaFitted = generation_ >= 2 && !Bits(data[1], 6);
      break;
  }
}

void TractorAntilockLink::DecodeRam(uint8_t address, const Data& data) {
  // Two values of one kind; the second byte is 0 where there is only one.
  const auto decodeVolts = [&](double& first, double& second, double voltsPerCount) {
    first = data[0] * voltsPerCount;
    if (data[1] != 0) second = data[1] * voltsPerCount;
  };
  switch (address) {
    case 12:
      decodeVolts(status_.Diag1Voltage, status_.Diag2Voltage, DiagonalVoltsPerCount);
      break;
    case 16:
    case 18:
    case 20:
    case 22:
    case 24:
    case 26:
      status_.WheelSpeed[(address - 16) / 2] = WheelRpm(data);
      break;
    case 32:
    case 34:
    case 36:
    case 38:
    case 40:
    case 42: {
      const int wheel = (address - 32) / 2;
      decodeVolts(status_.WheelVoltage1[wheel], status_.WheelVoltage2[wheel], SensorVoltsPerCount);
      break;
    }
    case 50:
      status_.AccelerometerVoltage = data[secondByteParts_.contains(status_.PartNumber)] * AccelerometerVoltsPerCount;
      break;
    case 54:  // changes bit by bit, so it counts when it came three times
      learningStateRepeats_ = data[0] == learningState_ ? learningStateRepeats_ + 1 : 1;
      learningState_ = data[0];
      if (learningStateRepeats_ < 3) break;
      status_.EscLearningState = BitsOf(data);
      learningStateRepeats_ = 1;
      break;
  }
}

void TractorAntilockLink::DecodeParameter(int pid, const Data& data) {
  switch (pid) {
    case 49:
      std::tie(status_.AbsLampStatus, status_.AbsBrakeControl, status_.AbsRetarderControl, status_.AbsOffRoadSwitch) =
          States(data[0]);
      break;
    case 84:
      status_.RoadSpeed = RoadSpeedMph(data);
      break;
    case 151:
      std::tie(status_.AtcLampStatus, status_.AtcBrakeControl, status_.AtcEngineControl, std::ignore) = States(data[0]);
      std::tie(status_.AtcSwitch, status_.RscBrakeControl, status_.RscEngineControl, std::ignore) = States(data[1]);
      break;
    case 168:
      status_.BatteryVoltage = BatteryVolts(data);
      break;
    case 209:
      status_.TrailerLampStatus = Bits(data[1], 0, 2);
      break;
    case Pid::ComponentId:
      PutText(status_.ComponentId, data.TextFrom(2));
      break;
  }
}

void TractorAntilockLink::OnLinkLost() {
  status_.Diag1Voltage = status_.Diag2Voltage = status_.AccelerometerVoltage = -1;
  std::ranges::fill(status_.WheelVoltage1, -1);
  std::ranges::fill(status_.WheelVoltage2, -1);
  std::ranges::fill(status_.WheelSpeed, -1);
}

void TractorAntilockLink::FaultCountsChanged(int active, int inactive) {
  status_.ActiveFaultCount = active;
  status_.InactiveFaultCount = inactive;
}

// Older control units have short addresses: a longer one would mean another word there.
int TractorAntilockLink::ReadEepromData(uint16_t address, uint8_t& first, uint8_t& second) {
  const bool hasLongAddress = generation_ >= 2;
  first = second = 0;
  return hasLongAddress || address < 256 ? ReadWord(EepromRead(address, hasLongAddress), first, second) : 1;
}

int TractorAntilockLink::WriteEepromData(uint16_t address, uint8_t first, uint8_t second) {
  if (generation_ < 2 && address > 255) return 1;
  return Result(Run(RequestTemplate::Slow(generation_ >= 2 ? RequestTemplate{0x2A, address, address >> 8, first, second}
                                                           : RequestTemplate{0x24, address, first, second})));
}

// Building pressure up takes one parameter, holding it none. The trailer brake valve works without any, but when it was
// driven by some, that closes it.
int TractorAntilockLink::ActivateValve(uint8_t code, uint8_t first, uint8_t second) {
  constexpr uint8_t TrailerBrake = 8, BuildUp = 128, Hold = 162;
  if (code == BuildUp || code == Hold) second = 0;
  if (code == Hold) first = 0;
  const RequestTemplate request = {0x22, code, first, second};
  if (code != TrailerBrake) return Result(Run(request));
  const bool drives = first || second;
  if (drives) isTrailerValveDriven_ = true;
  const bool closes = !drives && isTrailerValveDriven_;
  const int result = Result(Run(closes ? RequestTemplate::Stop(request) : request));
  if (closes && result == 0) isTrailerValveDriven_ = false;
  return result;
}

// The control unit may need 6 s before its new state stands. Meanwhile its learning state is read, so that the record
// shows it.
int TractorAntilockLink::StabilityControlRequest(uint8_t request) {
  if (!Run(RequestTemplate::Slow({0x28, request}))) return 1;
  for (int time = 0; time < 3; ++time) {
    const int64_t next = Clock::Now() + 2000;
    Read({0x16, 54, 0});
    if (!Pause(int(next - Clock::Now()))) return 1;
  }
  return 0;
}
