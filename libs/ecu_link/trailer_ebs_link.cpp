#include "libs/ecu_link/trailer_ebs_link.h"

#include <QDate>

namespace {

constexpr uint8_t EcuMid = 137;

const Profile TrailerElectronicBrakeProfile = {
    .settings = "TrailerEbs",
    .ecuMid = EcuMid,
    .mids = {EcuMid, TesterMid},
    .identifyWait = 1000,
    .identifySends = 5,
    .identifyPause = false,
    .identifySilence = 20000,
    .pollPriority = 1,
    .gap = 40,
    .commandWait = 1200,
    .pollWait = 1200,
    .firstPollWait = 1200,
    .silence = 6000,
    .repeats = false,
    .listsFaults = false,
    .repeatedBytes = {{Kwp::ReadIdentity, 1},
                      {Kwp::ReadById, 1},
                      {Kwp::SecurityAccess, 1},
                      {Kwp::Control, 1},
                      {Kwp::StartRoutine, 1},
                      {Kwp::WriteById, 1}},
    .tellWho = {{Kwp::ReadIdentity, 0x8A}},
};

// What the control unit needs before it takes the next request, in milliseconds.
constexpr int AfterCommand = 40, AfterReset = 8000;

constexpr uint16_t NoLampState = 0xFFFF;
constexpr uint8_t TotalDistance = 245;

// Options of the identity, blocks and routines.
constexpr uint8_t DiagnosticId = 0x8C, SoftwareVersion = 0x95, SystemName = 0x97, ProductionData = 0x8A;
constexpr uint8_t Configuration = 0x03, Distances = 0x05, TrailerData = 0x06;
constexpr uint8_t Pressures = 0x0A, WheelSpeeds = 0x0B, SupplyAndLamp = 0x0C;

double Number(const Data& data, size_t place, double countsPerUnit = 1, double factor = 1) {
  return data.Tells(place, 2) ? data.Word(place) / countsPerUnit * factor : -1.0;
}

double Distance(const Data& data, size_t place) {
  if (!data.Tells(place, 4)) return -1.0;
  return (data[place] << 8 | data[place + 1]) * 65536.0 + (data[place + 2] << 8 | data[place + 3]);
}

std::string TextIn(const Data& data, size_t place, size_t length) {
  length = std::min(length, data.size() - std::min(place, data.size()));
  return data.Tells(place, length) ? data.Text(place, length) : std::string();
}

}  // namespace

TrailerElectronicBrakeLink::TrailerElectronicBrakeLink(TrailerElectronicBrakeStatus& status)
    : EcuLink(ConnectType::TrailerElectronicBrake, TrailerElectronicBrakeProfile,
              std::make_unique<SegmentedForm>(EcuMid)),
      status_(status) {
  status_ = {};  // nothing of an earlier vehicle
  TrailerElectronicBrakeLink::OnLinkLost();
  status_.VehicleDistance = status_.ServiceDistance = -1.0;
  status_.UploadBytesRemaining = -1.0;
}

// These messages wake the trailer's control units.
int TrailerElectronicBrakeLink::Start() {
  for (const int pause : {500, 500, 500, 2000}) {
    for (const uint8_t mid : {138, 139, 246, 247}) Driver().SendMessage(Bytes{1, mid, 4, 0});
    if (!Pause(pause)) return 1;
  }
  const int result = EcuLink::Start();
  WriteRecord([this] { status_.ProgressFlag = 1; });
  return result;
}

std::vector<RequestTemplate> TrailerElectronicBrakeLink::IdentifyRequests() {
  return {{Kwp::ReadIdentity, DiagnosticId},   {Kwp::ReadIdentity, SoftwareVersion}, {Kwp::ReadIdentity, SystemName},
          {Kwp::ReadIdentity, ProductionData}, {Kwp::ReadById, Distances},           {Kwp::ReadById, TrailerData},
          {Kwp::ReadById, Configuration}};
}

std::vector<RequestTemplate> TrailerElectronicBrakeLink::PollRequests() {
  return {{Kwp::ReadFaults, 2, 0xFF, 0xFF},
          {Kwp::StartRoutine, Pressures},
          {Kwp::StartRoutine, WheelSpeeds},
          {Kwp::StartRoutine, SupplyAndLamp}};
}

bool TrailerElectronicBrakeLink::DecodeReply(View request, const Data& data) {
  switch (request[0]) {
    case Kwp::ReadIdentity:
      DecodeIdentity(request[1], data);
      break;
    case Kwp::ReadById:
      DecodeBlock(request[1], data);
      break;
    case Kwp::ReadFaults:
      data.NeedAtLeast(1);
      TakeFaults(ParseKwpFaultList(EcuMid, data));
      Faults().SetTold(true);
      break;
    case Kwp::StartRoutine:
      if (request[1] >= Pressures && request[1] <= SupplyAndLamp)
        DecodeLiveValues(request[1], data);
      else
        Hold(AfterCommand);
      break;
    case Kwp::ResetEcu:
      ClearFaultRecords();
      Hold(AfterReset);
      break;
    case Kwp::ClearFaults:
      ClearFaultRecords();
      Hold(AfterCommand);
      break;
    case Kwp::Control:
    case Kwp::WriteById:
    case Kwp::ExitTransfer:
      Hold(AfterCommand);
      break;
  }
  return true;
}

void TrailerElectronicBrakeLink::DecodeIdentity(uint8_t option, const Data& data) {
  char text[16];
  switch (option) {
    case DiagnosticId:
      std::snprintf(text, sizeof text, "%02X.%02X.%02X.%02X", data[1], data[2], data[3], data[4]);
      PutText(status_.DiagnosticId, text);
      break;
    case SoftwareVersion:
      PutText(status_.SoftwareVersion, TextIn(data, 1, 10));
      break;
    case SystemName:
      PutText(status_.SystemName, TextIn(data, 1, 16));
      break;
    case ProductionData:
      PutText(status_.PartNumber, DigitsIn(data, 3, 5));
      PutText(status_.SerialNumber, DigitsIn(data, 9, 6));
      if (!data.Tells(15, 4)) break;
      std::snprintf(text, sizeof text, "%02x/%02x/%02x%02x", data[17], data[18], data[15], data[16]);
      PutText(status_.ProductionDate, text);
      break;
  }
}

// Programs write the trailer's texts into the record, too, so only identification brings them from the control unit.
void TrailerElectronicBrakeLink::DecodeBlock(uint8_t id, const Data& data) {
  if (id == Configuration) {
    data.NeedAtLeast(EbsConfiguration::BlockLength);
    TakeConfiguration(*DecodeConfiguration(data));
  } else if (id == Distances && IsIdentifying()) {
    status_.ServiceDistance = Distance(data, 5);
    status_.TripDistance = Distance(data, 9);
  } else if (id == TrailerData && IsIdentifying()) {
    PutText(status_.Vin, TextIn(data, 4, 17));
    PutText(status_.TrailerManufacturer, TextIn(data, 22, 20));
    PutText(status_.TrailerType, TextIn(data, 42, 20));
    if (!data.Tells(1, 3)) return;
    char date[8];
    std::snprintf(date, sizeof date, "%02x/%02x%02x", data[3], data[1], data[2]);
    PutText(status_.TrailerDate, date);
  }
}

void TrailerElectronicBrakeLink::TakeConfiguration(const EbsConfiguration& configuration) {
  if (configuration.system) {
    status_.SensorCount = configuration.system->sensors;
    status_.ModulatorCount = configuration.system->modulators;
  }
  status_.VehicleType = configuration.vehicleType;
  status_.MechanicalSuspension = configuration.hasMechanicalSuspension;
  status_.EcuOrientation = configuration.facesRearward;
  for (size_t i = 0; i < configuration.axles.size(); ++i) {
    const EbsConfiguration::Axle& axle = configuration.axles[i];
    status_.UnladenAxleLoad[i] = axle.unladenLoad;
    status_.LadenAxleLoad[i] = axle.ladenLoad;
    status_.LiftAxleCode[i] = axle.liftCode;
    status_.AxleBit3[i] = axle.bit3;
    status_.AxleSensorPair[i] = axle.sensorPair;
  }
  status_.AxleCount = configuration.axleCount;
  status_.UnladenBellowsPressure = configuration.unladenBellowsPsi;
  status_.LadenBellowsPressure = configuration.ladenBellowsPsi;
  std::ranges::copy(configuration.characteristicPsi, status_.CharacteristicPressure);
  status_.MechanicalLoadValue = configuration.ladenPathMm;
}

void TrailerElectronicBrakeLink::DecodeLiveValues(uint8_t routine, const Data& data) {
  const auto psi = [&data](size_t place) { return Number(data, place, 5120, 14.5); };
  switch (routine) {
    case Pressures:
      status_.Pressure104 = psi(3);
      status_.BrakePressure1 = psi(5);
      status_.BrakePressure2 = psi(7);
      status_.ServiceBrakeDemand = psi(9);
      status_.SupplyPressure = psi(13);
      status_.MainAxleBellowsPressure = psi(15);
      status_.SteeringAxleBellowsPressure = psi(17);
      break;
    case WheelSpeeds:
      for (int wheel = 0; wheel < 4; ++wheel) status_.WheelSpeed[2 + wheel] = Number(data, 7 + 2 * wheel, 57, 0.62);
      break;
    case SupplyAndLamp:
      status_.WarningLamp = data.size() > 13 ? Bits(data[13], 0) : NoLampState;
      status_.VoltageSource = data.size() > 13 ? Bits(data[13], 3) : -1.0;
      status_.SupplyVoltage = Number(data, 7);
      status_.Value568 = Number(data, 3);
      break;
  }
}

void TrailerElectronicBrakeLink::BlankLiveValues(uint8_t routine) {
  switch (routine) {
    case Pressures:
      status_.Pressure104 = status_.BrakePressure1 = status_.BrakePressure2 = status_.ServiceBrakeDemand = -1.0;
      status_.SupplyPressure = status_.MainAxleBellowsPressure = status_.SteeringAxleBellowsPressure = -1.0;
      break;
    case WheelSpeeds:
      std::ranges::fill(status_.WheelSpeed, -1.0);
      break;
    case SupplyAndLamp:
      status_.WarningLamp = NoLampState;
      status_.VoltageSource = status_.SupplyVoltage = status_.Value568 = -1.0;
      break;
  }
}

void TrailerElectronicBrakeLink::DecodeParameter(int pid, const Data& data) {
  if (pid == TotalDistance) status_.VehicleDistance = (data.Word(1) + data.Word(3) * 65536.0) * 0.1;
}

// The configuration is 0 for some seconds after power on.
bool TrailerElectronicBrakeLink::IsGap(View request, const Data& data) const {
  return request[0] == Kwp::ReadById && request[1] == Configuration &&
         std::count(data.begin() + 1, data.end(), 0) == ptrdiff_t(data.size()) - 1;
}

void TrailerElectronicBrakeLink::OnLinkLost() {
  for (const uint8_t routine : {Pressures, WheelSpeeds, SupplyAndLamp}) BlankLiveValues(routine);
}

void TrailerElectronicBrakeLink::OnUntold(View poll) {
  if (poll[0] == Kwp::ReadFaults) Faults().SetTold(false);
  if (poll[0] == Kwp::StartRoutine) BlankLiveValues(poll[1]);
}

void TrailerElectronicBrakeLink::OnRefused(View request) {
  if (request[0] == Kwp::ReadFaults) ClearFaultRecords();  // an old list would pass for the whole truth
}

void TrailerElectronicBrakeLink::FaultCountsChanged(int active, int inactive) {
  status_.ActiveFaultCount = active;
  status_.InactiveFaultCount = inactive;
}

// Its silence is no refusal, whatever became of the request before.
bool TrailerElectronicBrakeLink::IsThere() {
  WasRefused();
  return WaitForAnyAnswer();
}

std::optional<Data> TrailerElectronicBrakeLink::RunInTurn(const RequestTemplate& request) {
  constexpr int BytesInPart = 6, WaitForPart = 100;
  if (!IsThere()) return std::nullopt;
  return Run(request, 2000 + int(request.bytes.size()) / BytesInPart * WaitForPart);
}

int TrailerElectronicBrakeLink::SendBytes(RequestTemplate request, uint8_t length, const uint8_t* data) {
  constexpr size_t Longest = 255;
  request.bytes.insert(request.bytes.end(), data, data + length);
  return request.bytes.size() > Longest ? 1 : Result(RunInTurn(request));
}

// Control units with one modulator have a seed of four bytes instead of two, and a rule of its own for the key. The
// highest byte comes first. Whoever gets access leaves the date and the tool's name.
int TrailerElectronicBrakeLink::Password() {
  if (!IsThere() || Unlock({.seedRequest = {Kwp::SecurityAccess, 3},
                            .seedBytes = nullptr,
                            .keyRequest = {Kwp::SecurityAccess, 4},
                            .seedAt = 1,
                            .longKeyRule = "LongKey",
                            .isHighFirst = true}))
    return 1;

  const QDate today = QDate::currentDate();
  const RequestTemplate date = {Kwp::WriteById, 0x99, 0x20, today.year() - 2000, today.month(), today.day()};
  const RequestTemplate name = {Kwp::WriteById, 0x98, '*', 'B', 'g', 'n', 'v', 'y', 'g', 'j'};
  return RunInTurn(RequestTemplate::Slow(date)) ? Result(RunInTurn(RequestTemplate::Slow(name))) : 1;
}

// All addresses begin with 20. The first values of the recorder, four bytes long, go into its next export, as
// they were last read or refused.
int TrailerElectronicBrakeLink::ReadMemoryByAddress(uint8_t size, uint8_t middle, uint8_t low, uint8_t& second,
                                                    uint8_t& first) {
  constexpr uint8_t RecorderHead = 0x20;
  const auto answer = RunInTurn(RequestTemplate::Harmless({Kwp::ReadMemory, 0x20, middle, low, size}));
  if (middle == RecorderHead && size == 4) {
    const std::lock_guard lock(exportsMutex_);
    recorderHead_.erase(low);
    if (answer && answer->size() >= 4) recorderHead_[low] = uint32_t(answer->Word(2)) << 16 | answer->Word(0);
  }
  if (!answer || answer->empty()) return 1;
  first = (*answer)[0];
  if (answer->size() > 1) second = (*answer)[1];
  return 0;
}

// One that refuses may have nothing to clear, so its list is read anew in any case.
int TrailerElectronicBrakeLink::ClearAllFaults() {
  const int result = Result(RunInTurn(RequestTemplate::Slow({Kwp::ClearFaults, 0xFF, 0xFF})));
  if (result) WriteRecord([this] { ClearFaultRecords(); });
  return result;
}

// There is nothing to read: it only tells whether the control unit answers.
int TrailerElectronicBrakeLink::ReadEepromData(uint16_t, uint8_t& first, uint8_t& second) {
  first = second = 0;
  return WaitForAnyAnswer() ? 0 : 1;
}

int TrailerElectronicBrakeLink::WriteMemoryByLocId(uint8_t id, uint8_t length, const uint8_t* data) {
  return SendBytes(RequestTemplate::Slow({Kwp::WriteById, id}), length, data);
}

// A stop doesn't wait for a sign that the control unit answers: the end of an activation, and one without pressure.
int TrailerElectronicBrakeLink::StartRoutineByLocId(uint8_t routine, uint8_t length, const uint8_t* data) {
  constexpr uint8_t UpdateChecksums = 0x05, SetTestMode = 0x37, Calibrate = 0x3C, EraseSection = 0x40;
  constexpr uint8_t Activate = 0x06, EndActivation = 0x41, SetBroadcast = 0x42;
  RequestTemplate request = {Kwp::StartRoutine, routine};
  const bool switchesOn = routine == SetBroadcast && length == 4 && data[2] == 0;
  request.isHarmless = switchesOn || (routine >= Pressures && routine <= SupplyAndLamp);
  request.isSlow = std::ranges::count(std::array{UpdateChecksums, SetTestMode, Calibrate, EraseSection}, routine);
  const bool isEnd = routine == EndActivation && length == 2;
  const bool isRelease = routine == Activate && length == 7 && std::count(data + 1, data + 5, 0) == 4;
  if (!isEnd && !isRelease) return SendBytes(request, length, data);
  request.bytes.insert(request.bytes.end(), data, data + length);
  return Result(Run(RequestTemplate::Stop(request)));
}

// The answer goes into the caller's five bytes.
int TrailerElectronicBrakeLink::IoControlByLocId(uint8_t id, uint8_t length, uint8_t* data) {
  constexpr size_t Room = 5;
  if (length >= Room) return 1;
  Bytes request = {Kwp::Control, id};
  request.insert(request.end(), data, data + length);
  const auto answer = RunInTurn(request);
  if (answer) std::copy_n(answer->begin(), std::min(answer->size(), Room), data);
  return Result(answer);
}

int TrailerElectronicBrakeLink::ReadDataByLocId(uint8_t id, uint8_t& length, uint8_t* data) {
  const auto answer = RunInTurn(RequestTemplate::Harmless({Kwp::ReadById, id}));
  if (!answer) return 1;
  length = uint8_t(answer->size());
  std::ranges::copy(*answer, data);
  return 0;
}

// The lights' control unit listens to the trailer only, so the message bears the trailer's MID.
void TrailerElectronicBrakeLink::ActivateStopLight(uint8_t mid, uint8_t state) {
  auto request = RequestTemplate::Parameters(
      {Pid::Escape, 0x0A, 0x01, 0xCC, 0x0C, 0x49, state, 0x28, 0x00, 0x29, 0x00, 0x2E, 0x00, 0x27, 0x01, 0x37, 0xFF},
      Pid::Escape);
  request.sender = mid;
  if (state == 0) request.haste = Haste::Stop;
  Run(request);
}
