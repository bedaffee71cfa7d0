#include "apps/radar/radar_session.h"

#include <QDate>
#include <algorithm>
#include <limits>

#include "apps/common/j1939_client.h"
#include "apps/common/registry.h"
#include "apps/radar/messages.h"
#include "apps/radar/radar_items.h"

namespace {

constexpr uint8_t DefaultSession = 0x81, ProgrammingSession = 0x84;
constexpr uint8_t SeedRequest = 0xFB, KeyMessage = 0xFC;
constexpr int64_t LongestSilence = 5100;  // ms; longer ones end each session but the default one
constexpr int DriverNameLength = 8;       // the CAN library takes no other
constexpr char Fingerprint[] = "TESMARK*";
constexpr int MostFaultBytes = 253;  // what an answer can hold
constexpr uint8_t Padding = 0xFF;    // stands where the sensor counts more codes than it sends

uint8_t Packed(int twoDigits) { return uint8_t(twoDigits / 10 << 4 | twoDigits % 10); }

// The two bytes by which a fault code is asked for. New units pack three bytes into them, and only for three kinds.
std::optional<int> RequestOf(UnitGeneration generation, uint code) {
  if (generation == UnitGeneration::Old) return code;
  const int first = code >> 16 & 0xFF, kind = int(code >> 8 & 0xFF) - 0x50, last = code & 0x0F;
  if (kind < 0 || kind > 2) return std::nullopt;
  return kind << 13 | first << 5 | last;
}

QString WhatIsWrongWithTheName(const QString& driver) {
  if (driver.size() == DriverNameLength) return {};
  return QString(
             "\n\nThis program connects only through a driver whose name has exactly 8 characters; \"%1\" has %2.\n"
             "Choose another adapter under System Settings, Adapter Selection, or install this driver under such a "
             "name as well.")
      .arg(driver, QString::number(driver.size()));
}

// A refusal's result is minus its code. Above lie the library's own failures, below those of the adapter.
bool IsUnanswered(int32_t result) { return result < 0 && (result > -0x10 || result < -0x80); }

// Asks up to three times for what isn't told. A silent sensor takes 2 s each time, and one that took a write, was reset
// or left a session may be away for 3 s.
template <class Ask>
auto AskPatiently(Ask ask) -> decltype(ask()) {
  auto told = ask();
  for (int again = 0; again < 2 && !told; ++again) told = ask();
  return told;
}

// A refusal is an answer, too: the session is open then.
std::optional<int32_t> StartDefaultSession() {
  return AskPatiently([]() -> std::optional<int32_t> {
    const int32_t result = Ostrel::StartDiagSession(DefaultSession);
    if (IsUnanswered(result)) return std::nullopt;
    return result;
  });
}

int32_t SendKey(int32_t key) {
  int32_t parts[5] = {};
  Ostrel::ConvertPassword(key, parts);
  const Bytes message = {KeyMessage, uint8_t(parts[1]), uint8_t(parts[2]), uint8_t(parts[3]), uint8_t(parts[4])};
  return Ostrel::SendKey4B(int32_t(message.size()), message.data());
}

int32_t WriteFingerprint() { return Ostrel::WriteFingerprintID(8, reinterpret_cast<const uint8_t*>(Fingerprint)); }

int32_t WriteFingerprintDate() {
  const auto today = QDate::currentDate();
  const Bytes date = {Packed(today.year() / 100), Packed(today.year() % 100), Packed(today.month()),
                      Packed(today.day())};
  return Ostrel::WriteFingerprintDate(int32_t(date.size()), date.data());
}

}  // namespace

RadarSession::RadarSession() : keepOpen_(nullptr, [this] { SendKeepAlive(); }) {}

RadarSession::~RadarSession() {
  worker_.Stop();
  Disconnect();
}

void RadarSession::KeepOpen() {
  state_ = State::Open;
  keepOpen_.Start(1500);
}

void RadarSession::Release() {
  auto open = State::Open;
  state_.compare_exchange_strong(open, State::Connected);
  keepOpen_.Stop();
}

void RadarSession::Disconnect() {
  if (state_.exchange(State::Disconnected) != State::Disconnected) Ostrel::Disconnect();
}

void RadarSession::Start(QWidget* window, std::function<void()> call, std::function<void()> done) {
  calls_.push_back({window, window ? std::make_unique<Busy>(window) : nullptr, std::move(call), std::move(done)});
  if (calls_.size() == 1) StartNext();
}

void RadarSession::StartNext() {
  worker_.Start([this, call = calls_.front().call] {
    try {
      call();
    } catch (const std::exception&) {
      // The CAN library is missing, and the user has read so.
    }
    QMetaObject::invokeMethod(
        this, [this] { Finish(); }, Qt::QueuedConnection);
    return std::numeric_limits<int64_t>::max();
  });
}

void RadarSession::Finish() {
  const auto ended = std::move(calls_.front());
  calls_.pop_front();
  if (!calls_.empty()) StartNext();
  if (ended.window || !ended.busy) ended.done();
  auto wasLost = State::Lost;
  if (!state_.compare_exchange_strong(wasLost, State::Connected)) return;
  keepOpen_.Stop();
  AfterBusy(this, lost);
}

// Each other call keeps the session open as well.
void RadarSession::SendKeepAlive() {
  if (!calls_.empty() || !IsOpen()) return;
  Run(
      nullptr,
      [this] {
        return !IsUnanswered(Ostrel::TesterPresent()) || IsTheIdentifiedSensor();  // else the session is lost
      },
      [](bool) {});
}

int32_t RadarSession::Noted(int32_t result) const {
  if (production_ && IsUnanswered(result)) missedAnswer_ = true;
  return result;
}

RadarSession::Identified RadarSession::Identify() {
  production_.reset();
  missedAnswer_ = false;
  constexpr const char* CommunicationError = "Communication Error";
  const auto failed = [](const QString& text) { return Identified{{}, text, ProgramTitle}; };
  const auto unread = [&](int code) { return failed(QString("Unable to read ECU information. (%1)").arg(code)); };

  const auto adapter = Registry::GetVendor();
  if (adapter.isEmpty()) return {{}, "Ensure that adapter is selected in COM Port settings.", CommunicationError};
  if (!J1939Client::CanConnect(adapter))
    return {{}, "Communication Error - Please check connection.", CommunicationError};

  Ostrel::Disconnect();
  state_ = State::Connected;
  const auto name = adapter.left(DriverNameLength).toLatin1();
  if (Ostrel::Connect(int32_t(name.size()), name.constData(), 250) < 0)
    return failed("Unable to connect to adapter." + WhatIsWrongWithTheName(adapter));
  if (!StartDefaultSession()) return failed("Unable to start diagnostic session.  Please try again.");

  Identification sensor;
  const auto read = [this](uint8_t item) { return AskPatiently([&] { return Read(item); }); };
  appSoftware_ = read(Item::AppSoftware);
  if (!appSoftware_) return unread(101);
  sensor.appSoftware = ToldText(*appSoftware_).trimmed();
  generation_ = GenerationOf(sensor.appSoftware);

  const auto bootSoftware = read(Item::BootSoftware);
  if (!bootSoftware) return unread(102);
  sensor.ReadBootSoftware(*bootSoftware);

  const bool old = generation_ == UnitGeneration::Old;
  const auto id =
      uint32_t(AskPatiently([&] { return old ? Ostrel::ReadDiagID250KOldUnit() : Ostrel::ReadDiagID250KNewUnit(); }));
  if (id == 0) return unread(103);
  sensor.ReadDiagnosticId(id);

  production_ = read(Item::ProductionData);
  if (!production_) return unread(104);
  sensor.ReadProductionData(*production_);
  return {sensor, {}, {}};
}

std::optional<Bytes> RadarSession::Read(uint8_t item) const {
  const auto found = std::ranges::find(RadarItems(), item, &RadarItem::id);
  const auto* read = generation_ == UnitGeneration::Old ? found->oldUnit : found->newUnit;
  Bytes record(found->size);
  if (!read || Noted((*read)(found->size, record.data())) < 0) return std::nullopt;
  return record;
}

std::optional<std::vector<RadarSession::Fault>> RadarSession::ReadFaults() const {
  Bytes records(MostFaultBytes, Padding);
  const auto told = AskPatiently([&]() -> std::optional<int> {
    const int32_t result = Noted(Ostrel::ReadAllFaults(MostFaultBytes, records.data()));
    if (result < 0) return std::nullopt;
    return result;
  });
  if (!told) return std::nullopt;
  const int codeSize = generation_ == UnitGeneration::Old ? 2 : 3;
  std::vector<Fault> faults(std::min(*told, MostFaultBytes / (codeSize + 1)));
  const uint8_t* next = records.data();
  for (auto& fault : faults) {
    for (int i = 0; i < codeSize; ++i) fault.key += HexByte(*next++);
    fault.status = *next++;
  }
  std::erase_if(faults, [&](const Fault& fault) { return fault.key == HexByte(Padding).repeated(codeSize); });
  return faults;
}

RadarSession::FaultStatus RadarSession::ReadFaultStatus(const QString& key) const {
  const auto request = RequestOf(generation_, key.toUInt(nullptr, 16));
  if (!request) return {};
  const bool old = generation_ == UnitGeneration::Old;
  Bytes record(old ? 15 : 24);
  bool wentUnanswered = false;
  const auto ask = [&](int code) {
    const int32_t result = Noted(Ostrel::ReadStatusOfDTC(code >> 8, code & 0xFF, record.data(), old));
    wentUnanswered |= IsUnanswered(result);
    return result;
  };
  int32_t count = ask(*request);
  if (count < 0 && !old) count = ask(*request | 0x10);  // some know the code only with this bit
  if (count < 1) return {std::nullopt, wentUnanswered};
  return {record};
}

RadarSession::FaultStatus RadarSession::ReadFaultStatusForSure(const QString& key) {
  auto status = ReadFaultStatus(key);
  if (!status.wentUnanswered) return status;
  status.isSensorLost = !IsTheIdentifiedSensor();
  if (status.isSensorLost) return status;
  status = ReadFaultStatus(key);
  status.wentUnanswered = status.wentUnanswered && !Read(Item::AppSoftware);
  return status;
}

bool RadarSession::ClearFaults() const { return Noted(Ostrel::ClearDiagnosticInformation()) >= 0; }

RadarSession::Change RadarSession::ChangeBlock1(const std::function<void(Bytes&)>& change) {
  auto block = Read(Item::Block1);
  if (!block || !IsStillTheSensor()) return {Change::Read};
  change(*block);

  Change result;
  const bool isSent = SendBlock1(*block, result);
  // A sensor that fell silent meanwhile leaves the session by itself.
  result.returned = !missedAnswer_ && ReturnToDefaultSession(result.failed != Change::OpenSession);
  if (!result.returned || !IsTheIdentifiedSensor()) {
    state_ = State::Lost;
    return result;
  }
  // What it keeps now tells more than its answer: it may refuse what is so already.
  if (const auto kept = isSent ? Read(Item::Block1) : std::nullopt) {
    auto wanted = *kept;
    change(wanted);
    if (wanted == *kept)
      result.failed = Change::None;
    else if (result.failed == Change::None)
      result.failed = Change::Write;
  }
  return result;
}

// The way to the write, and the write. A step that is refused may be needless, so the next one goes out all the same;
// only when the write is refused, too, that step has failed. False when silence ended it before the write.
bool RadarSession::SendBlock1(const Bytes& block, Change& change) {
  const auto passes = [&](Change::Step step, int code, int32_t result) {
    if (result < 0 && change.failed == Change::None) change = {step, code};
    return !IsUnanswered(result);
  };
  const int32_t opened = SendOnceHeard([] { return Ostrel::StartDiagSession(ProgrammingSession); });
  if (!passes(Change::OpenSession, opened, opened)) return false;

  uint32_t seed = 0;
  int32_t key = 0;
  const int32_t told = SendOnceHeard([&] { return Ostrel::RequestSecurityAccess4B(SeedRequest, &seed); });
  if (!passes(Change::GetAccess, -8, told)) return false;
  if (told >= 0 && !(passes(Change::GetAccess, -9, -Ostrel::QRV_CalcPassword4(ProgrammingSession, seed, &key)) &&
                     passes(Change::GetAccess, -10, SendKey(key))))
    return false;
  if (!passes(Change::GetAccess, -11, SendOnceHeard(WriteFingerprint)) ||
      !passes(Change::GetAccess, -12, SendOnceHeard(WriteFingerprintDate)))
    return false;

  const auto write = [&] { return Ostrel::WriteAppParameterBlock1(int32_t(block.size()), block.data()); };
  const int32_t written = SendOnceHeard(write);
  passes(Change::Write, 0, written);
  if (written >= 0) change = {};
  return true;
}

// Sends a request again that went unheard. Between the two the sensor says who it is: so nothing goes to another one,
// and no answer to the first can come any more.
int32_t RadarSession::SendOnceHeard(const std::function<int32_t()>& request) {
  const int32_t result = request();
  return IsUnanswered(result) && IsTheIdentifiedSensor() ? request() : result;
}

bool RadarSession::IsTheIdentifiedSensor() {
  const auto tells = [this](uint8_t item, const std::optional<Bytes>& record) {
    return AskPatiently([&] { return Read(item); }) == record;
  };
  missedAnswer_ = !tells(Item::AppSoftware, appSoftware_) || !tells(Item::ProductionData, production_);
  auto open = State::Open;
  if (missedAnswer_) state_.compare_exchange_strong(open, State::Lost);
  return !missedAnswer_;
}

bool RadarSession::ReturnToDefaultSession(bool fromAnother) {
  const int32_t stopped = Ostrel::StopDiagSession();
  const auto started = StartDefaultSession();
  // In the default session a sensor may refuse both. If it is in the other one still, that ends while nothing is sent.
  const bool areRefused = stopped < 0 && !IsUnanswered(stopped) && started.value_or(0) < 0;
  if (fromAnother && areRefused) Clock::Sleep(LongestSilence);
  const bool returned = stopped >= 0 || started;
  if (!returned) state_ = State::Lost;
  return returned;
}
