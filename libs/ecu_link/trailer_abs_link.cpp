#include "libs/ecu_link/trailer_abs_link.h"

namespace {

const Profile TrailerAbsProfile = {
    .settings = "TrailerAbs",
    .ecuMid = 137,
    .mids = {137, 172},
    .identifyWait = 200,
    .identifySends = 3,
    .identifyPause = false,
    .identifySilence = 600,  // room for the three sendings
    .pollPriority = 1,
    .gap = 50,
    .commandWait = 200,
    .pollWait = 100,
    .firstPollWait = 100,
    .silence = 800,  // a slow control unit needs 600
    .tellsStoredApart = true,
    .postsDriverErrors = true,
    .repeatedBytes = {{Kwp::SecurityAccess, 1}},
    .tellWho = {{0x14, 61}},
};

constexpr uint8_t FlagsWord = 8, ConfigurationWord = 16;  // of the EEPROM
constexpr uint8_t ActualConfiguration = 82;               // in the RAM

// The EEPROM words that hold a stored fault each.
constexpr uint8_t FaultWords[] = {56, 54, 52, 50, 48, 46, 44, 42, 40, 38, 36, 34, 32, 30, 28, 26};

constexpr double TyreUnitsPerMile = 643736, VoltsPerCount = 0.069;

constexpr auto Slow = &RequestTemplate::Slow;

// Of a distance; nothing while the control unit has none.
std::optional<double> Tenths(uint8_t highest, uint8_t high, uint8_t low, uint8_t lowest) {
  const uint32_t count = uint32_t(highest) << 24 | high << 16 | low << 8 | lowest;
  return count == UINT32_MAX ? std::nullopt : std::optional(count * 0.1);
}

// A stored fault's first five bits count how often it occurred; 0 is an empty place.
int Occurrences(const Data& word) { return Bits(word[0], 0, 5); }

// The list of active faults is the first part of the faults, and each of the words another one.
std::optional<size_t> FaultPartOf(View request) {
  const auto word = request[0] == 0x14 ? std::ranges::find(FaultWords, request[1]) : std::end(FaultWords);
  return word == std::end(FaultWords) ? std::nullopt : std::optional<size_t>(1 + (word - FaultWords));
}

}  // namespace

TrailerAbsLink::TrailerAbsLink(TrailerAbsStatus& status)
    : EcuLink(ConnectType::TrailerAbs, TrailerAbsProfile), status_(status) {
  ClearUpTo(status_, status_.SerialNumber);  // nothing of an earlier vehicle
  Faults().SetParts(1 + std::size(FaultWords));
  TrailerAbsLink::OnLinkLost();
}

std::string TrailerAbsLink::Version() const {
  const auto version = version_.load();
  return version[0] ? std::string(version.begin(), version.end()) : "";
}

std::vector<RequestTemplate> TrailerAbsLink::IdentifyRequests() {
  if (mode_ == Mode::Kwp) return {};
  std::vector<RequestTemplate> requests = {{0x02}};
  if (Version().empty() || mode_ == Mode::Unknown) return requests;  // it tells where the rest lies
  for (const int word : {1, 2, 3, 4}) requests.push_back({0x14, status_.IdWordBase + word});
  for (const int word : {63, 62, 61}) requests.push_back({0x14, word});
  requests.push_back({0x16, ActualConfiguration, 0});
  if (!IsVersion("T")) requests.insert(requests.end(), {{0x30}, {0x27}});
  return requests;
}

// While the control unit speaks KWP, reading one value keeps the link alive.
std::vector<RequestTemplate> TrailerAbsLink::PollRequests() {
  if (mode_ == Mode::Kwp) return {KeepAlive()};
  if (mode_ == Mode::Unknown) return PollsToSwitchBack();
  std::vector<RequestTemplate> requests = {RequestTemplate::ForParameter(Pid::FaultList, 137)};
  for (const int address : {198, 202, 199, 114, 116, 118, 120}) requests.push_back({0x16, address, 0});
  for (const uint8_t address : FaultWords) requests.push_back({0x14, address});
  if (!IsVersion("R586")) requests.push_back({0x26, 0});
  if (!IsVersion("R586") && IsVersion("V")) requests.push_back({0x2E, 0});
  return requests;
}

// What was told before the mode is switched counts no more when the switch goes out.
bool TrailerAbsLink::MaySend(const RequestTemplate& request) {
  if (request.bytes[0] == Kwp::StopRoutine) mode_ = Mode::Unknown;
  if (request.haste != Haste::None) return true;  // it switches the mode, or asks for it
  if (mode_ != (request.isKwp ? Mode::Kwp : Mode::Own)) return false;
  return !request.doneWhenSilent || lastValve_.exchange(Valve::Sent) != Valve::Refused;
}

bool TrailerAbsLink::DecodeReply(View request, const Data& data) {
  if (request[0] == Kwp::StopRoutine) mode_ = request[3] == 1 ? Mode::Kwp : Mode::Own;
  if (request[0] == 0x02) {
    data.NeedAtLeast(5);  // in KWP mode it tells no version
    mode_ = Mode::Own;
    if (!IsIdentifying()) return true;
  }
  if (mode_ != Mode::Own) return true;
  switch (request[0]) {
    case 0x02:
      DecodeVersion(data);
      break;
    case 0x14:
      data.NeedAtLeast(2);
      if (IsIdentifying()) {
        DecodeIdentityWord(request[1], data);
      } else if (const auto part = FaultPartOf(request)) {
        DecodeStoredFault(data);
        Faults().SetTold(true, *part);
      }
      break;
    case 0x16:
      data.NeedAtLeast(2);
      DecodeRam(request[1], data);
      break;
    case 0x26: {
      const auto turned = Tenths(data[0], data[1], data[2], data[3]);
      const bool isKnown = turned && status_.RevsPerMile > 0;
      status_.CurrentKm = isKnown ? 64374.0 / status_.RevsPerMile * 25.0 / 3425.0 * *turned : -1.0;
      break;
    }
    case 0x27:
      DecodeTyreSize(data);
      break;
    case 0x2E:
      status_.ServiceKm = Tenths(data[1], data[0], data[3], data[2]).value_or(-1);
      break;
    case 0x30: {
      constexpr uint8_t NoNotebook = 0xFF;
      notebookSize_ = 2 * data[2];
      notebookStart_ = data[0] == NoNotebook ? std::nullopt : std::optional<uint16_t>(data[0]);
      break;
    }
  }
  return true;
}

void TrailerAbsLink::DecodeVersion(const Data& data) {
  const std::string text = data.Text(1, 4);
  std::array<char, 4> version;
  std::ranges::copy(text, version.begin());
  version_ = version;
  PutText(status_.SoftwareRevision, text);
  status_.IdWordBase = data[0];
  identity_ = {};
  notebookStart_ = std::nullopt;
}

// Part number and date lie in the first three words behind the base, the serial number in words 63 to 61.
void TrailerAbsLink::DecodeIdentityWord(uint8_t address, const Data& word) {
  identity_.Add(address, word);
  const int partWord = uint8_t(status_.IdWordBase + 1);
  if (address == partWord + 2) {
    if (const auto part = identity_.Part(partWord, Settings())) {
      PutText(status_.PartNumber, part->partNumber);
      PutText(status_.ManufactureDate, part->date);
    }
  } else if (address == 61) {
    if (const auto number = identity_.Pick({{63, 0}, {62, 1}, {62, 0}, {61, 1}, {61, 0}}))
      PutText(status_.SerialNumber, Digits(*number));
  }
}

void TrailerAbsLink::DecodeStoredFault(const Data& word) {
  const int count = Occurrences(word);
  if (count == 0) return;
  AddStoredFault({.Mid = 137,
                  .Code = Bits(word[1], 2, 6),
                  .Fmi = Bits(word[1], 0, 2) << 3 | Bits(word[0], 5, 3),
                  .IsSid = 1,
                  .Inactive = 1,
                  .Count = count});
}

void TrailerAbsLink::DecodeRam(uint8_t address, const Data& word) {
  constexpr int NoVoltage = 40, NoSpeed = 127, NoSensor = 0xFFFF, SpeedCountsPerRpm = 9;
  const double volts = word[0] * VoltsPerCount;
  switch (address) {
    case 198:
      status_.PrimaryVoltage = word[0] == NoVoltage ? 0.0 : volts;
      break;
    case 202:
      status_.SecondaryVoltage = word[0] == NoVoltage ? 0.0 : volts;
      break;
    case 199:
      status_.InternalVoltage = volts;
      break;
    case 114:
    case 116:
    case 118:
    case 120: {
      const int speed = word.Word(0);
      status_.WheelSpeed[(address - 114) / 2] = speed == NoSensor  ? -1
                                                : speed == NoSpeed ? 0
                                                                   : speed / SpeedCountsPerRpm;
      break;
    }
    case ActualConfiguration: {
      const std::map<int, std::pair<int, int>> configurations = {
          {1, {2, 2}}, {2, {4, 3}}, {3, {4, 2}}, {4, {2, 2}}, {6, {2, 1}}};
      if (const auto found = configurations.find(word[0]); found != configurations.end())
        std::tie(status_.SensorCount, status_.ModulatorCount) = found->second;
      break;
    }
  }
}

// Twelve bits are the size of the tyre, the lowest four belong to something else.
void TrailerAbsLink::DecodeTyreSize(const Data& word) {
  constexpr int NoSize = 0xFFF;
  const int size = word.Word(0) >> 4;
  status_.TireLowNibble = Bits(word[0], 0, 4);
  status_.RevsPerMile = size == 0 || size == NoSize ? 0 : int(TyreUnitsPerMile) / size;
}

// The configuration is 0 until the control unit has found its sensors.
bool TrailerAbsLink::IsGap(View request, const Data& data) const {
  return request[0] == 0x16 && request[1] == ActualConfiguration && data[0] == 0;
}

void TrailerAbsLink::OnUntold(View poll) {
  if (const auto part = FaultPartOf(poll)) Faults().SetTold(false, *part);
}

void TrailerAbsLink::OnLinkLost() {
  status_.PrimaryVoltage = status_.SecondaryVoltage = status_.InternalVoltage = -1;
  std::fill_n(status_.WheelSpeed, 4, -1);
  status_.CurrentKm = status_.ServiceKm = -1;
}

void TrailerAbsLink::FaultCountsChanged(int active, int inactive) {
  status_.ActiveFaultCount = active;
  status_.InactiveFaultCount = inactive;
}

std::optional<uint32_t> TrailerAbsLink::WholePart(double number, uint32_t most) {
  if (!(number >= 0 && number < most + 1.0)) return std::nullopt;
  return uint32_t(number);
}

// It may refuse to clear an empty word, or not answer that: from then on each is read first. The list is read anew in
// any case.
int TrailerAbsLink::ClearAllFaults() {
  const auto isEmpty = [this](uint8_t address) {
    const auto word = Read({0x14, address});
    return word && Occurrences(*word) == 0;
  };
  bool readsFirst = false, isLeft = false;
  for (const uint8_t address : FaultWords) {
    if (isLeft || (readsFirst && isEmpty(address)) || Run(Slow({0x10, address}))) continue;
    readsFirst = true;
    isLeft = !isEmpty(address);
  }
  WriteRecord([this] { ClearFaultRecords(); });
  return isLeft ? 1 : 0;
}

// Without an answer it has been done. A refusal that comes later fails the next one.
int TrailerAbsLink::ActivateValve(uint8_t code, uint8_t first, uint8_t second) {
  RequestTemplate request = {0x22, code, first, second};
  request.doneWhenSilent = 50;
  const int result = Result(Run(request));
  if (result) lastValve_ = Valve::Settled;
  return result;
}

void TrailerAbsLink::OnRefusedLate(View) {
  Valve sent = Valve::Sent;
  lastValve_.compare_exchange_strong(sent, Valve::Refused);
}

// The control unit answers in order: when it answers a read, it has nothing more to say about the valve.
int TrailerAbsLink::AwaitValve() {
  constexpr int LongestWait = 1000;
  Run({0x16, ActualConfiguration, 0}, LongestWait);
  return lastValve_.exchange(Valve::Settled) == Valve::Refused ? 1 : 0;
}

// What it refuses or doesn't answer may stand there all the same.
bool TrailerAbsLink::WriteWord(int address, uint8_t first, uint8_t second) {
  uint8_t stored[2];
  return Run(Slow({0x13, address, first, second})) ||
         (ReadEepromData(address, stored[0], stored[1]) == 0 && stored[0] == first && stored[1] == second);
}

// A distance of 0 switches the service reminder off.
int TrailerAbsLink::WriteServiceKm(double km) {
  constexpr uint8_t ReminderFlag = 0x20;
  const auto distance = WholePart(km * 10.0, UINT32_MAX);
  uint8_t first, second;
  if (!distance || ReadEepromData(FlagsWord, first, second)) return 1;
  const auto write = [this](uint8_t half, uint16_t value) {
    if (Run(Slow({0x2F, half, value, value >> 8}))) return true;
    const auto stored = Read({0x2E, 0});  // the upper half first
    return stored && stored->size() >= 4 && stored->Word(half == 0 ? 2 : 0) == value;
  };
  const bool isFlagged =
      *distance == 0 ? WriteWord(FlagsWord, first, second & ~ReminderFlag) : WriteWord(FlagsWord, 0x0D, ReminderFlag);
  return isFlagged && write(0, *distance) && write(1, *distance >> 16) ? 0 : 1;
}

int TrailerAbsLink::WriteRevsPerMile(double revolutions) {
  if (revolutions <= 0) return Result(Run(Slow({0x2A, 0, 0})));
  const auto size = WholePart(TyreUnitsPerMile / revolutions, 0x0FFF);
  const auto old = size ? Read({0x27}) : std::nullopt;
  return old ? Result(Run(Slow({0x2A, *size << 4 | Bits((*old)[0], 0, 4), *size >> 4}))) : 1;
}

// Nothing outside the notebook or beyond what a command can address.
std::optional<int> TrailerAbsLink::NotebookAddress(int offset) const {
  const auto start = notebookStart_.load();
  if (!start || offset < 0 || offset >= notebookSize_ / 2 || *start + offset > 0xFF) return std::nullopt;
  return *start + offset;
}

void TrailerAbsLink::GetNotebookSize(int& size) {
  if (notebookStart_.load()) size = notebookSize_;
}

int TrailerAbsLink::ReadNotebook(int offset, uint8_t& first, uint8_t& second) {
  first = second = ' ';
  const auto address = NotebookAddress(offset);
  const auto word = address ? Read({0x14, *address}) : std::nullopt;
  if (!word) return 1;
  const auto readable = [](uint8_t character) {
    const bool isLetter = (character | 0x20) >= 'a' && (character | 0x20) <= 'z';
    return isLetter || (character >= '0' && character <= '9') ? character : uint8_t(' ');
  };
  first = readable((*word)[0]);
  second = readable((*word)[1]);
  return 0;
}

int TrailerAbsLink::WriteNotebook(int offset, uint8_t first, uint8_t second) {
  const auto address = NotebookAddress(offset);
  return address && WriteWord(*address, first, second) ? 0 : 1;
}

// Reads the configuration that the control unit finds and the one that it has stored. When they differ it tells an
// "unexpected system" fault; the result is 0 when that is the only one, and minus the number of faults otherwise.
// It is 1 while others may be untold.
int TrailerAbsLink::ReadReconfigure(uint8_t& actual, uint8_t& stored) {
  constexpr int UnexpectedSystem = 252, Fmi = 2;
  const auto found = Read({0x16, ActualConfiguration, 0});
  if (found) actual = (*found)[0];
  const auto kept = Read({0x14, ConfigurationWord});
  if (kept) stored = (*kept)[1];
  if (!found || !kept) return 1;
  const auto faults = Faults().All();
  const bool isUnexpected = std::ranges::any_of(faults, [](const FaultRecord& fault) {
    return !fault.Inactive && fault.IsSid && fault.Code == UnexpectedSystem && fault.Fmi == Fmi;
  });
  if (faults.size() > (isUnexpected ? 1 : 0)) return -int(faults.size());
  return Faults().IsWhole() ? 0 : 1;
}

// Whatever it says to the command, what it has stored then decides.
int TrailerAbsLink::WriteReconfigure(uint8_t configuration) {
  Run(Slow({0x25, 0x08}));
  const auto stored = Read({0x14, ConfigurationWord});
  return stored && (*stored)[1] == configuration ? 0 : 1;
}
