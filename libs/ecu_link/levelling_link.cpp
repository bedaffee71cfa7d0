#include "libs/ecu_link/levelling_link.h"

#include "platform/clock.h"

namespace {

constexpr uint8_t TrailerGateway = 137, TractorMid = 150, TrailerMid = 151;
constexpr uint8_t StatePid = 14, EnvelopePid = 10;

// Options of the identity, and what can be asked for by ReportState.
constexpr uint8_t TypeCodes = 0x8C, SoftwareRevision = 0x94, ManufactureDate = 0x8B, PartAndSerialNumber = 0xF0;
constexpr uint8_t ValveStates = 1, Switches = 2, Height = 4, Pressure = 5, OtherPressure = 6;
constexpr uint8_t ReportState = 1;

const Bytes PressureSensor = {Kwp::ReadMemory, 0x20, 0x00, 0x6D, 2};  // whether there is one

Profile LevellingProfile(bool isTrailer) {
  return {
      .settings = "Levelling",
      .ecuMid = isTrailer ? TrailerMid : TractorMid,
      .mids = {isTrailer ? TrailerGateway : TractorMid, TrailerMid, TesterMid},
      .identifyWait = 500,
      .identifySends = 6,
      .identifyPause = true,
      .identifySilence = isTrailer ? 2500 : 1250,
      .pollPriority = 8,
      .gap = 50,
      .commandWait = 500,
      .pollWait = 500,
      .firstPollWait = 500,
      .silence = isTrailer ? 6500 : 1250,
      .readsSecondPage = true,
      .repeatedBytes = {{Kwp::SecurityAccess, 1}, {Kwp::Control, 2}, {Kwp::RoutineResults, 1}},
      .escapeLength = 2,
      .tellWho = {{Kwp::ReadIdentity, PartAndSerialNumber}},
  };
}

}  // namespace

LevellingLink::LevellingLink(ConnectType type, LevellingStatus& status)
    : EcuLink(
          type, LevellingProfile(type == ConnectType::TrailerLevelling),
          type == ConnectType::TrailerLevelling ? std::make_unique<RoutedForm>(TrailerMid, TrailerGateway) : nullptr),
      status_(status) {
  ClearUpTo(status_, status_.SerialNumber);  // nothing of an earlier vehicle
  status_.ConnectType = int32_t(type);
  LevellingLink::OnLinkLost();
  for (int32_t* unreported : {&status_.OperatingMode, &status_.HeightState, &status_.TagAxleValve, &status_.MainValve,
                              &status_.BellowValve, &status_.RaisingSwitch, &status_.LoweringSwitch})
    *unreported = -1;
}

std::vector<RequestTemplate> LevellingLink::IdentifyRequests() {
  std::vector<RequestTemplate> requests = {{Kwp::ReadIdentity, TypeCodes},
                                           {Kwp::ReadIdentity, SoftwareRevision},
                                           {Kwp::ReadIdentity, ManufactureDate},
                                           {Kwp::ReadIdentity, PartAndSerialNumber},
                                           PressureSensor};
  if (IsTrailer()) std::swap(requests[3], requests[4]);
  return requests;
}

// The tractor's control unit takes it inside a message of its own.
RequestTemplate LevellingLink::StateRequest() const {
  if (IsTrailer()) return RequestTemplate::ForParameter(StatePid, TrailerMid);
  return RequestTemplate::Parameters({Pid::Escape, EnvelopePid, 1, Pid::Request, StatePid, TractorMid}, StatePid);
}

// The trailer's control unit tells its faults without being asked.
std::vector<RequestTemplate> LevellingLink::PollRequests() {
  const auto report = [](uint8_t id) { return RequestTemplate{Kwp::Control, id, ReportState}; };
  std::vector<RequestTemplate> requests = {report(ValveStates), report(Switches), report(Height), StateRequest()};
  if (!IsTrailer()) requests.insert(requests.begin(), RequestTemplate::ForParameter(Pid::FaultList, TractorMid));
  if (status_.PressureSensorFitted) requests.insert(requests.end(), {report(Pressure), report(OtherPressure)});
  return requests;
}

// The trailer's control unit tells its faults every 15 s at the latest. One that doesn't has none.
void LevellingLink::AwaitFaults() {
  constexpr int LongestWait = 16000;
  if (Faults().IsWhole()) return;
  if (!faultsAwaitedSince_) faultsAwaitedSince_ = Clock::Now();
  if (Clock::Now() - *faultsAwaitedSince_ >= LongestWait) Faults().SetTold(true);
}

bool LevellingLink::DecodeReply(View request, const Data& data) {
  if (IsTrailer()) AwaitFaults();
  switch (request[0]) {
    case Kwp::ReadIdentity:
      DecodeIdentity(request[1], data);
      break;
    case Kwp::ReadMemory:
      data.NeedAtLeast(2);
      if (std::ranges::equal(request, PressureSensor)) status_.PressureSensorFitted = Bits(data[0], 0);
      break;
    case Kwp::SecurityAccess:
      data.NeedAtLeast(1);
      break;
    case Kwp::Control:
      data.NeedAtLeast(1);
      if (request[2] == ReportState) DecodeReport(data);
      break;
    case Kwp::RoutineResults:
      status_.RoutineResult = data[1];
      break;
  }
  return true;
}

// An empty text is one that the control unit doesn't tell.
void LevellingLink::DecodeIdentity(uint8_t option, const Data& data) {
  char text[16];
  switch (option) {
    case TypeCodes:
      status_.EcuTypeCode1 = data[0];
      status_.EcuTypeCode2 = data[1];
      break;
    case SoftwareRevision:
      std::snprintf(text, sizeof text, "%X.%X.%X.%X", data[0] >> 4, data[0] & 15, data[1] >> 4, data[1] & 15);
      PutText(status_.SoftwareRevision, data.Tells(0, 2) ? text : "");
      break;
    case ManufactureDate:
      std::snprintf(text, sizeof text, "%02x/%02x/%02x%02x", data[2], data[3], data[0], data[1]);
      PutText(status_.ManufactureDate, data.Tells(0, 4) ? text : "");
      break;
    case PartAndSerialNumber:
      PutText(status_.PartNumber, DigitsIn(data, 3, 5));
      PutText(status_.SerialNumber, DigitsIn(data, 11, 3));
      break;
  }
}

// The data of an ordinary answer would begin at the third byte.
std::optional<uint8_t> LevellingLink::DecodeIdentitySections(const Data& data) {
  constexpr size_t Length = 16;
  if (data.size() < Length) return std::nullopt;
  if (IsIdentifying()) DecodeIdentity(PartAndSerialNumber, Data(View(data).subspan(2)));
  return Kwp::ReadIdentity;
}

// The value stands behind the identifier and the control parameter.
void LevellingLink::DecodeReport(const Data& data) {
  const auto word = [&data] { return data.Word(2) == 0xFFFF ? Untold : data.Word(2); };
  switch (data[0]) {
    case ValveStates:
      std::tie(status_.MainValve, status_.BellowValve, status_.TagAxleValve, std::ignore) = States(data[2]);
      break;
    case Switches:
      std::tie(status_.RaisingSwitch, status_.LoweringSwitch, std::ignore, std::ignore) = States(data[2]);
      break;
    case Height:
      status_.HeightCounts = word();
      break;
    case Pressure:
      status_.Pressure = word();
      break;
  }
}

void LevellingLink::DecodeParameter(int pid, const Data& data) {
  constexpr int NoValue = 255;
  switch (pid) {
    case 13:
      status_.Value8 = data[0] == NoValue ? -1.0 : data[0] * 0.5;
      break;
    case StatePid:
      status_.OperatingMode = Bits(data[0], 0, 3);
      status_.HeightState = Bits(data[0], 3, 2);
      break;
    case 256 + 153:
      status_.Value0 = data.Word(0) == 0xFFFF ? -1.0 : data.Word(0) * 4.0;
      break;
    case Pid::Escape:
      if (data[0] == EnvelopePid) DecodeParameters(data);
      break;
  }
}

void LevellingLink::OnLinkLost() {
  faultsAwaitedSince_.reset();
  status_.Value0 = status_.Value8 = -1.0;
  status_.HeightCounts = status_.Pressure = -1;
}

// A list has come, or was cleared.
void LevellingLink::FaultCountsChanged(int active, int inactive) {
  faultsAwaitedSince_.reset();
  status_.ActiveFaultCount = active;
  status_.InactiveFaultCount = inactive;
}

// The next list tells whether it is gone, whatever the answer. Until then the others stand, which an answer has taken
// away, too, for it is the same as to clearing all.
int LevellingLink::ClearFault(uint8_t code, uint8_t fmi) {
  constexpr uint8_t ClearOne = 0x70;
  auto others = Faults().All();
  std::erase_if(others, [=](const FaultRecord& fault) { return fault.Code == code && fault.Fmi == fmi; });
  const int result = RunSlow(RequestTemplate::Parameters(
      {Pid::FaultRequest, 3, profile.ecuMid, code, uint8_t(ClearOne + fmi)}, Pid::FaultAnswer));
  WriteRecord([&] {
    if (result != 0) ClearFaultRecords();
    if (!Faults().IsWhole()) TakeFaults(others);
  });
  return result;
}

int LevellingLink::ActivateValve(uint8_t code, uint8_t, uint8_t) {
  constexpr uint8_t Adjust = 0x06;
  return Result(Run({Kwp::Control, ValveStates, Adjust, code}));
}

// Programs read the result from the record, so the success of an earlier calibration must not stay there.
int LevellingLink::ReadCalibrationResult(uint8_t& result) {
  WriteRecord([this] { status_.RoutineResult = 0; });
  const auto answer = Read({Kwp::RoutineResults, 1});
  if (answer) result = (*answer)[1];
  return Result(answer);
}

// Actions 3 and 4 stop what 1 and 2 started. The control unit may refuse to stop what has ended by itself. The mode
// that it has reported before doesn't tell, so that is forgotten, and asked for anew.
int LevellingLink::RaiseLower(uint8_t action, uint8_t parameter) {
  if (action > 4) return 0;
  if (action < 3) return Result(Run({Kwp::StartRoutine, action, parameter}));
  const int result = Result(Run(RequestTemplate::Stop({Kwp::StopRoutine, action - 2})));
  if (result != 0) {
    WriteRecord([this] { status_.OperatingMode = -1; });
    if (WasRefused()) Read(StateRequest());
  }
  return result;
}

int LevellingLink::Password() {
  return Unlock({.seedRequest = {Kwp::SecurityAccess, 0xD1},
                 .seedBytes = nullptr,
                 .keyRequest = {Kwp::SecurityAccess, 0xD2},
                 .toolBytes = "ToolBytes",
                 .seedAt = 1});
}
