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
};

// What the control unit needs before it takes the next request, in milliseconds.
constexpr int AfterCommand = 40, AfterReset = 8000;

constexpr uint16_t NoLampState = 0xFFFF;
constexpr uint8_t TotalDistance = 245;

// Options of the identity, blocks and routines.
constexpr uint8_t DiagnosticId = 0x8C, SoftwareVersion = 0x95, SystemName = 0x97, ProductionData = 0x8A;
constexpr uint8_t Configuration = 0x03, Distances = 0x05, TrailerData = 0x06;
constexpr uint8_t Pressures = 0x0A, WheelSpeeds = 0x0B, SupplyAndLamp = 0x0C;

double Psi(int counts) { return counts == 0xFFFF ? -1.0 : counts / 5120.0 * 14.5; }
int HighFirst(const Data& data, size_t place) { return data[place] << 8 | data[place + 1]; }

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
      MergeFaults(ParseKwpFaultList(EcuMid, data));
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
      PutText(status_.SoftwareVersion, data.Text(1, 10));
      break;
    case SystemName:
      PutText(status_.SystemName, data.Text(1, 16));
      break;
    case ProductionData:
      std::snprintf(text, sizeof text, "%02x/%02x/%02x%02x", data[17], data[18], data[15], data[16]);
      PutText(status_.ProductionDate, text);
      PutText(status_.PartNumber, Digits({data[3], data[4], data[5], data[6], data[7]}));
      PutText(status_.SerialNumber, Digits({data[9], data[10], data[11], data[12], data[13], data[14]}));
      break;
  }
}

// Programs write the trailer's texts into the record, too, so only identification brings them from the control unit.
void TrailerElectronicBrakeLink::DecodeBlock(uint8_t id, const Data& data) {
  if (id == Configuration) {
    data.NeedAtLeast(EbsConfiguration::BlockLength);
    TakeConfiguration(*DecodeConfiguration(data));
  } else if (id == Distances && IsIdentifying()) {
    const auto distance = [&](size_t place) { return HighFirst(data, place) * 65536.0 + HighFirst(data, place + 2); };
    status_.ServiceDistance = distance(5);
    status_.TripDistance = distance(9);
  } else if (id == TrailerData && IsIdentifying()) {
    char date[8];
    std::snprintf(date, sizeof date, "%02x/%02x%02x", data[3], data[1], data[2]);
    PutText(status_.TrailerDate, date);
    PutText(status_.Vin, data.Text(4, 17));
    PutText(status_.TrailerManufacturer, data.Text(22, 20));
    PutText(status_.TrailerType, data.Text(42, 20));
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
  switch (routine) {
    case Pressures:
      data.NeedAtLeast(19);
      status_.Pressure104 = Psi(data.Word(3));
      status_.BrakePressure1 = Psi(data.Word(5));
      status_.BrakePressure2 = Psi(data.Word(7));
      status_.ServiceBrakeDemand = Psi(data.Word(9));
      status_.SupplyPressure = Psi(data.Word(13));
      status_.MainAxleBellowsPressure = Psi(data.Word(15));
      status_.SteeringAxleBellowsPressure = Psi(data.Word(17));
      break;
    case WheelSpeeds:
      data.NeedAtLeast(15);
      for (int wheel = 0; wheel < 4; ++wheel) status_.WheelSpeed[2 + wheel] = data.Word(7 + 2 * wheel) / 57.0 * 0.62;
      break;
    case SupplyAndLamp:
      status_.WarningLamp = Bits(data[13], 0);
      status_.VoltageSource = Bits(data[13], 3);
      status_.SupplyVoltage = data.Word(7);
      status_.Value568 = data.Word(3);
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

std::optional<Data> TrailerElectronicBrakeLink::RunInTurn(const Bytes& request) {
  constexpr int BytesInPart = 6, WaitForPart = 100;
  if (!WaitForAnyAnswer()) return std::nullopt;
  return Run(request, 2000 + int(request.size()) / BytesInPart * WaitForPart);
}

int TrailerElectronicBrakeLink::SendBytes(Bytes request, uint8_t length, const uint8_t* data) {
  constexpr size_t Longest = 255;
  request.insert(request.end(), data, data + length);
  return request.size() > Longest ? 1 : Result(RunInTurn(request));
}

// Control units with one modulator have a seed of four bytes instead of two, and a rule of its own for the key. The
// highest byte comes first. Whoever gets access leaves the date and the tool's name.
int TrailerElectronicBrakeLink::Password() {
  const auto answer = RunInTurn({Kwp::SecurityAccess, 3});
  if (!answer || answer->size() < 3) return 1;
  const Bytes seed(answer->rbegin(), answer->rend() - 1);
  const auto key = Settings().Key(seed, seed.size() > 2 ? "LongKey" : "Key");
  if (!key) return 1;
  Bytes request = {Kwp::SecurityAccess, 4};
  request.insert(request.end(), key->rbegin(), key->rend());
  if (!Run(request)) return 1;

  const QDate today = QDate::currentDate();
  const bool dated = RunInTurn({Kwp::WriteById, 0x99, 0x20, uint8_t(today.year() - 2000), uint8_t(today.month()),
                                uint8_t(today.day())})
                         .has_value();
  return dated ? Result(RunInTurn({Kwp::WriteById, 0x98, '*', 'B', 'g', 'n', 'v', 'y', 'g', 'j'})) : 1;
}

// All addresses begin with 20. The first values of the recorder, four bytes long, go into its next export, as
// they were last read or refused.
int TrailerElectronicBrakeLink::ReadMemoryByAddress(uint8_t size, uint8_t middle, uint8_t low, uint8_t& second,
                                                    uint8_t& first) {
  constexpr uint8_t RecorderHead = 0x20;
  const auto answer = RunInTurn({Kwp::ReadMemory, 0x20, middle, low, size});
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

// There is nothing to read: it only tells whether the control unit answers.
int TrailerElectronicBrakeLink::ReadEepromData(uint16_t, uint8_t& first, uint8_t& second) {
  first = second = 0;
  return WaitForAnyAnswer() ? 0 : 1;
}

int TrailerElectronicBrakeLink::WriteMemoryByLocId(uint8_t id, uint8_t length, const uint8_t* data) {
  return SendBytes({Kwp::WriteById, id}, length, data);
}

// A stop doesn't wait for a sign that the control unit answers.
int TrailerElectronicBrakeLink::StartRoutineByLocId(uint8_t routine, uint8_t length, const uint8_t* data) {
  constexpr uint8_t EndActivation = 0x41, LongestStop = 4;
  Bytes request = {Kwp::StartRoutine, routine};
  if (routine != EndActivation || length > LongestStop) return SendBytes(request, length, data);
  request.insert(request.end(), data, data + length);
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
  const auto answer = RunInTurn({Kwp::ReadById, id});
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
  if (state == 0) request.haste = Haste::AtOnce;
  Run(request);
}
