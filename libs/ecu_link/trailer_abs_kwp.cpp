// The KWP services of the trailer ABS, and what it keeps under checksums.
#include <QFile>
#include <QRegularExpression>
#include <cmath>
#include <map>

#include "libs/ecu_link/trailer_abs_link.h"
#include "platform/root.h"

namespace {

// The maker's own routine of the service 31, and what it does.
constexpr uint8_t OwnRoutine = 0xFB;
constexpr uint8_t Read = 0x01, Write = 0x02, UpdateSums = 0x03, Configure = 0x10, FindNotebook = 0x12;

constexpr uint8_t Gateway = 0x00;            // a service of the maker's
constexpr uint8_t KwpMode = 1, OwnMode = 2;  // of the switch

// Values by their 16-bit identifiers. A tyre is told by 64374 / revolutions per mile.
constexpr uint16_t FrontTyre = 0x014A, RearTyre = 0x014B, FrontTeeth = 0x014C, RearTeeth = 0x014D;
constexpr uint16_t ServiceFlag = 0x01C6, ServiceCountLow = 0x01C8, ServiceCountHigh = 0x01C9;

template <std::integral... Numbers>
RequestTemplate KwpRequest(Numbers... numbers) {
  RequestTemplate request(numbers...);
  request.isKwp = true;
  return request;
}

template <std::integral... Numbers>
RequestTemplate SlowKwpRequest(Numbers... numbers) {
  return RequestTemplate::Slow(KwpRequest(numbers...));
}

RequestTemplate ModeSwitch(uint8_t mode) {
  RequestTemplate request = KwpRequest(Kwp::StopRoutine, OwnRoutine, 0x0E, mode);
  request.haste = Haste::AtOnce;
  return request;
}

// Only the own set has this command. In KWP mode the control unit refuses it.
RequestTemplate VersionRequest() {
  RequestTemplate request = {0x02};
  request.haste = Haste::AtOnce;
  return request;
}

RequestTemplate ValueRead(uint16_t id) { return KwpRequest(Kwp::StartRoutine, OwnRoutine, Read, id, id >> 8); }

RequestTemplate ValueWrite(uint16_t id, uint8_t high, uint8_t low, uint8_t length) {
  RequestTemplate request = SlowKwpRequest(Kwp::StartRoutine, OwnRoutine, Write, id, id >> 8, low);
  if (length != 1) request.bytes.push_back(high);
  return request;
}

struct Parameter {
  uint16_t id;
  int value;
};

// The lines with a parameter look like "LId_330 = 0x0064". Nothing when one of them can't be read or the file ends in
// the middle of one, or when there is more than three digits can tell apart.
std::optional<std::vector<Parameter>> ReadParameterFile(const QString& path) {
  constexpr int MostBytes = 1 << 20, LongestLine = 299, MostParameters = 1000;
  static const QRegularExpression form(
      "LId_([0-9]{1,3})(?![0-9])(?:(?! 0x)[\t -~])* 0x([0-9A-Fa-f]{4})(?![0-9A-Fa-f])");
  static const QRegularExpression beginning("^\\s*LId_[0-9]*[\\s=]*0?$");
  QFile file(SuiteRoot::FindFile(path));
  if (!file.open(QFile::ReadOnly)) return std::nullopt;
  QByteArray contents = file.read(MostBytes + 1);
  if (file.error() != QFile::NoError || contents.size() > MostBytes) return std::nullopt;

  const QStringList lines = QString::fromLatin1(contents.replace('\r', '\n')).split('\n');
  if (beginning.match(lines.last().left(LongestLine)).hasMatch()) return std::nullopt;
  std::vector<Parameter> parameters;
  for (const QString& line : lines) {
    if (!line.contains("LId_") || !line.contains(" 0x")) continue;
    const auto match = form.match(line.left(LongestLine));
    if (!match.hasMatch() || line.size() > LongestLine || parameters.size() == MostParameters) return std::nullopt;
    parameters.push_back({uint16_t(match.captured(1).toInt()), match.captured(2).toInt(nullptr, 16)});
  }
  return parameters;
}

}  // namespace

// A control unit that a program left in KWP mode doesn't tell its version.
int TrailerAbsLink::Start() {
  constexpr int AnswerTime = 500;
  const int result = EcuLink::Start();
  if (result || !Version().empty()) return result;
  const Answer answer = Exchange(ModeSwitch(OwnMode), AnswerTime);
  if (!answer.data) mode_ = Mode::Unknown;
  if (answer.id) Identify();
  return result;
}

// One that refuses or ignores the switch may speak that set already: its version tells, which it knows in its own set
// only. Until then it may be in KWP mode, where the poll 14 clears the faults.
int TrailerAbsLink::SwitchDiagMode(uint8_t mode) {
  constexpr int MostAnswers = 4;
  if (mode == OwnMode) {
    mode_ = Mode::Unknown;  // so the polls switch back
    for (int answers = 0; mode_ == Mode::Unknown && answers < MostAnswers; ++answers)
      if (!WaitForAnyAnswer()) break;
    return mode_ == Mode::Own && WaitForAnyAnswer() ? 0 : 1;  // to a poll: that settles what it has missed
  }
  const WithoutPolls quiet(*this);
  mode_ = Mode::Unknown;  // from now on the own reads could clear the faults
  if (Exchange(ModeSwitch(mode)).data) return 0;
  if (Exchange(VersionRequest()).id == Kwp::Refusal) mode_ = Mode::Kwp;
  return mode_ == Mode::Kwp ? 0 : 1;
}

// Until the switch is answered, or a version shows that the control unit speaks its own set.
std::vector<RequestTemplate> TrailerAbsLink::PollsToSwitchBack() {
  std::vector polls = {ModeSwitch(OwnMode), VersionRequest()};
  for (RequestTemplate& poll : polls) poll.isSentOnce = true;
  return polls;
}

// The usual ones belong to its own set. A refusal of a service names it, so it marks as well as an answer.
std::optional<std::vector<RequestTemplate>> TrailerAbsLink::OtherMarkers() const {
  if (mode_ == Mode::Own) return std::nullopt;
  if (mode_ == Mode::Unknown) return std::vector<RequestTemplate>();
  return std::vector{KwpRequest(Kwp::ReadMemory, 0x20, 0, 0, 2), KeepAlive()};
}

RequestTemplate TrailerAbsLink::KeepAlive() { return ValueRead(FrontTyre); }

// A control unit that wasn't asked for some seconds leaves KWP mode. It then says 4 to services that it doesn't carry
// out, the keep-alive among them. The polls then make sure of it.
bool TrailerAbsLink::DecodeAcceptance(View request) {
  if (!std::ranges::equal(request, KeepAlive().bytes)) return DecodeReply(request, Data());
  mode_ = Mode::Unknown;
  return true;
}

// In KWP mode a 4 may be a true acceptance, too. The answer to the keep-alive tells which it was.
bool TrailerAbsLink::ConfirmAcceptance(const RequestTemplate& request) {
  const uint8_t service = request.bytes[0];
  if (!request.isKwp || service == Kwp::StopRoutine || service == Gateway) return true;
  const uint8_t id = Exchange(KeepAlive()).id;
  return id == Kwp::StartRoutine + Kwp::Answer || id == Kwp::Refusal;
}

int TrailerAbsLink::StartSession(uint8_t session) { return Result(Run(KwpRequest(Kwp::StartSession, session))); }
int TrailerAbsLink::StopSession() { return Result(Run(SlowKwpRequest(Kwp::StopSession))); }

int TrailerAbsLink::Password() {
  return Unlock({.seedRequest = KwpRequest(Kwp::SecurityAccess, 0xC1),
                 .seedBytes = nullptr,
                 .keyRequest = KwpRequest(Kwp::SecurityAccess, 0xC2),
                 .toolBytes = "KwpToolBytes",
                 .keyRule = "KwpKey",
                 .seedAt = 1});
}

int TrailerAbsLink::KwpGateway(uint8_t) { return Result(Run(KwpRequest(Gateway, OwnRoutine, 0x0F))); }
int TrailerAbsLink::KwpReconfigure(uint8_t mode) {
  return Result(Run(SlowKwpRequest(Kwp::StartRoutine, OwnRoutine, Configure, mode)));
}
int TrailerAbsLink::UpdateChecksums() { return Result(Run(SlowKwpRequest(Kwp::StartRoutine, OwnRoutine, UpdateSums))); }

int TrailerAbsLink::WriteMemoryByAddress(uint8_t a, uint8_t b, uint8_t c, uint8_t high, uint8_t low) {
  return Result(Run(SlowKwpRequest(Kwp::WriteMemory, a, b, c, 2, low, high)));
}

int TrailerAbsLink::ReadMemoryByAddress(uint8_t a, uint8_t b, uint8_t c, uint8_t& high, uint8_t& low) {
  return ReadWord(KwpRequest(Kwp::ReadMemory, a, b, c, 2), low, high);
}

int TrailerAbsLink::WriteMemoryByWordLocId(uint16_t id, uint8_t high, uint8_t low, uint8_t length) {
  return Result(Run(ValueWrite(id, high, low, length)));
}

// The routine's number stands before the value.
std::optional<int> TrailerAbsLink::ReadValue(uint16_t id, uint8_t length) {
  const auto answer = Read(ValueRead(id));
  if (!answer || answer->size() < 1u + length) return std::nullopt;
  return length == 1 ? (*answer)[1] : answer->Word(1);
}

// What it refuses or doesn't answer may stand there all the same.
bool TrailerAbsLink::WriteValue(uint16_t id, uint16_t value) {
  return WriteMemoryByWordLocId(id, value >> 8, value, 2) == 0 || ReadValue(id, 2) == value;
}

int TrailerAbsLink::ReadMemoryByWordLocId(uint16_t id, uint8_t& high, uint8_t& low, uint8_t length) {
  const auto value = ReadValue(id, length == 2 ? 2 : 1);
  if (!value) return 1;
  low = uint8_t(*value);
  high = uint8_t(*value >> 8);
  return 0;
}

// The answer tells the first and the last word behind the routine's number.
int TrailerAbsLink::KwpGetNotebookSize(uint8_t& startHigh, uint8_t& startLow, int& size) {
  const auto answer = Read(KwpRequest(Kwp::StartRoutine, OwnRoutine, FindNotebook, 0x01));
  if (!answer || answer->size() < 5) return 1;
  const int start = answer->Word(1), end = answer->Word(3);
  if (end < start) return 1;
  startLow = uint8_t(start);
  startHigh = uint8_t(start >> 8);
  size = 2 * (end - start) + 2;
  notebookSize_ = size;
  notebookStart_ = uint16_t(start);
  return 0;
}

// The service distance counts pulses of the tone ring, 128 in each step.
std::optional<TrailerAbsLink::DistanceScale> TrailerAbsLink::ReadDistanceScale() {
  const auto tyre = ReadValue(FrontTyre, 1), teeth = ReadValue(FrontTeeth, 1);
  if (!tyre || !teeth || *teeth == 0) return std::nullopt;
  return DistanceScale{std::max(*tyre * 25 / 100, 1), *teeth};
}

int TrailerAbsLink::KwpReadServiceKm() {
  WriteRecord([this] { status_.ServiceKm = -1; });
  const auto scale = ReadDistanceScale();
  const auto low = scale ? ReadValue(ServiceCountLow, 2) : std::nullopt;
  const auto high = low ? ReadValue(ServiceCountHigh, 2) : std::nullopt;
  if (!high) return 1;
  const uint32_t count = uint32_t(*high) << 16 | *low;
  const double km = scale->tyreLength * 128.0 * count / scale->teeth * 0.0001;
  WriteRecord([&] { status_.ServiceKm = count == UINT32_MAX ? -1 : std::floor(km + 0.5); });
  return 0;
}

int TrailerAbsLink::KwpWriteServiceKm(double km) {
  const auto scale = ReadDistanceScale();
  if (!scale) return 1;
  const auto count = WholePart(scale->teeth * km * 10000.0 / (scale->tyreLength * 128), UINT32_MAX);
  const bool isWritten = count && WriteValue(ServiceCountLow, *count) && WriteValue(ServiceCountHigh, *count >> 16) &&
                         WriteValue(ServiceFlag, *count > 0);
  return isWritten ? 0 : 1;
}

// Older versions keep these values in words, both bytes alike.
int TrailerAbsLink::KwpWriteRevsPerMile(double front, double rear, double frontTeeth, double rearTeeth) {
  const std::string version = Version();
  if (version.empty()) return 1;
  const uint8_t length = qstricmp(version.c_str(), "NUPC") < 0 ? 2 : 1;
  const auto tyre = [](double revolutions) { return revolutions <= 0 ? 0 : 64374.0 / revolutions; };
  const std::pair<uint16_t, double> values[] = {
      {FrontTyre, tyre(front)}, {RearTyre, tyre(rear)}, {FrontTeeth, frontTeeth}, {RearTeeth, rearTeeth}};
  for (const auto& [id, number] : values)
    if (!WholePart(number, 0xFF)) return 1;
  int result = 0;
  for (const auto& [id, number] : values)
    result |= WriteMemoryByWordLocId(id, uint8_t(number), uint8_t(number), length);
  return result;
}

// Minus the number of parameters that it has refused, when it has taken others. It may say nothing to one that it
// doesn't know; when it is silent altogether, the rest is kept back. The checksums must fit what has been written in
// any case.
int TrailerAbsLink::DownloadTioFile(const char* file) {
  const auto parameters = ReadParameterFile(file);
  if (!parameters || parameters->empty()) return 1;
  int refused = 0;
  bool isAnswered = true;
  for (const auto& [id, value] : *parameters) {
    if (WriteValue(id, value)) continue;
    isAnswered = Exchange(KeepAlive()).id != 0;
    if (!isAnswered) break;
    ++refused;
  }
  const bool isStored = UpdateChecksums() == 0;
  return isStored && isAnswered && refused < int(parameters->size()) ? -refused : 1;
}

// One version may hold a checksum in word 15 that doesn't fit the words 13 and 14. Word 13 marks that error, and is
// written first. So a fix that was cut short is known only by what it wrote, which is remembered beyond the connection.
int TrailerAbsLink::FixChecksum15() {
  enum { Corrected, OtherVersion, WasCorrect, OtherError, NotCorrected, NoAccess };
  constexpr int FirstWord = 13;
  using Word = std::array<uint8_t, 2>;
  using Words = std::array<Word, 3>;
  constexpr Word Mended = {0x32, 0x87};
  static std::map<std::string, Word> unfinished;  // word 14, by serial number
  const auto read = [this](Words& words) {
    int address = FirstWord;
    return std::ranges::all_of(words, [&](auto& word) { return ReadEepromData(address++, word[0], word[1]) == 0; });
  };
  const auto write = [this](const Words& words) {
    int address = FirstWord;
    return std::ranges::all_of(words, [&](const auto& word) { return WriteWord(address++, word[0], word[1]); });
  };
  const auto sum = [](const Words& words) { return words[0][0] + words[0][1] + words[1][0] + words[1][1] + 1; };

  if (!IsVersion("V647")) return OtherVersion;
  std::string serialNumber;
  WriteRecord([&] { serialNumber = status_.SerialNumber; });
  Words words;
  if (!read(words)) return NotCorrected;
  if (sum(words) == (words[2][0] | words[2][1] << 8)) {
    unfinished.erase(serialNumber);
    return WasCorrect;
  }
  const bool isMarked = words[0][1] == 0xFF || words[0][0] == 0xFE;
  const bool isUnfinished =
      words[0] == Mended && unfinished.contains(serialNumber) && unfinished[serialNumber] == words[1];
  if (!isMarked && !isUnfinished) return OtherError;
  words[0] = Mended;
  words[2] = {uint8_t(sum(words)), uint8_t(sum(words) >> 8)};

  SecurityAccess access = {.seedRequest = {0x07, 0, 0, 0}, .seedBytes = nullptr};
  const bool isOpen = Unlock(access) == 0;
  if (!isOpen && !WasRefused()) return NoAccess;
  if (!serialNumber.empty()) unfinished[serialNumber] = words[1];
  Words written;
  const bool isCorrected = write(words) && read(written) && written == words;
  if (isCorrected) unfinished.erase(serialNumber);
  access.isWrong = true;
  if (isOpen) Unlock(access);
  return isCorrected ? Corrected : isOpen ? NotCorrected : NoAccess;
}
