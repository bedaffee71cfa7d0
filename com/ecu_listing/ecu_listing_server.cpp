#include "com/ecu_listing/ecu_listing_server.h"

#include <iterator>

#include "libs/rp1210/bus_log_line.h"
#include "platform/clock.h"
#include "platform/component.h"

COMPONENT_CLASS(EcuListingServer, "Vandrel.Vandrel");

namespace {

constexpr int64_t PauseWhenIdle = 1, ListingTime = 369000;  // milliseconds

Bytes RequestFromAll(uint8_t sender, uint8_t pid) {
  constexpr uint8_t Priority = 8, RequestPid = 0;
  return {Priority, sender, RequestPid, pid};
}

}  // namespace

void EcuListingServer::SetProtocol(int protocol) {
  const std::lock_guard lock(mutex_);
  protocol_ = protocol;
}

void EcuListingServer::SetRp1210Comp(const std::shared_ptr<QObject>& adapter) {
  {
    const std::scoped_lock lock(adapterMutex_, mutex_);
    auto* connected = qobject_cast<IRP1210*>(adapter.get());
    adapter_ = connected ? std::shared_ptr<IRP1210>(adapter, connected) : nullptr;
    if (adapter_) listingProtocol_ = protocol_;
  }
  ResumeReading();
}

void EcuListingServer::StartReading() {
  if (!reader_.IsRunning()) reader_.Start([this] { return Read(); });
}

int64_t EcuListingServer::Read() {
  QByteArray message;
  bool echoOn;
  {
    const std::lock_guard lock(adapterMutex_);
    if (!adapter_ || adapter_->ReadMessage(message, IRP1210::LongestMessage, 0) < 1) return PauseWhenIdle;
    echoOn = adapter_->EchoOn() == 1;
  }
  Take(message, echoOn);
  return 0;
}

void EcuListingServer::Take(const QByteArray& message, bool echoOn) {
  const View bytes(reinterpret_cast<const uint8_t*>(message.constData()), message.size());
  const auto j1708 = ParseJ1708(bytes, echoOn);
  const auto j1939 = ParseJ1939(bytes, echoOn);
  std::unique_lock lock(mutex_);
  const auto whole = j1708 && j1708->pid == Pid::MultiSection ? sections_.Add(*j1708) : j1708;
  if (isListing_ && listingProtocol_ == J1708 && j1708) {
    // Who answers only when asked is first heard by that answer.
    if (Clock::Now() - listingSince_ < ListingTime) listed_.Add(j1708->mid);
    if (whole) listed_.Identify(*whole);
  }
  bool asksWhoWeAre = false;
  if (log_.IsOpen()) {
    log_.Write(FormatLogLine(bytes, isDecimal_));
    if (log_.HasRingName() && protocol_ == J1708 && whole) identities_.Take(*whole);
    if (log_.HasRingName() && protocol_ == J1939 && j1939) asksWhoWeAre = identities_.Take(*j1939);
  }
  bool passes = false;
  if (protocol_ == J1939)
    passes = j1939 && filter_.Passes(protocol_, j1939->source, int(j1939->pgn));
  else
    passes = j1708 && filter_.Passes(protocol_, j1708->mid, j1708->pid);
  lock.unlock();

  if (asksWhoWeAre) Send(EcuIdentities::OwnAddressClaim());
  if (!passes || !isPosting_) return;
  QMetaObject::invokeMethod(
      this, [this, message] { emit ProtocolMessageHandler(message, int(message.size())); }, Qt::QueuedConnection);
}

void EcuListingServer::SetFilter(int sender, int parameter, int protocol) {
  const std::lock_guard lock(mutex_);
  filter_.Add(protocol, sender, parameter);
}

void EcuListingServer::ClearFilter(int sender, int parameter, int protocol) {
  const std::lock_guard lock(mutex_);
  filter_.Remove(protocol, sender, parameter);
}

int EcuListingServer::StartLogging(const QString& fileName, const QString& memoryName) {
  const std::lock_guard lock(mutex_);
  identities_.Restart();
  return log_.Open(fileName, memoryName) ? 0 : 1;
}

void EcuListingServer::StopLogging() {
  const std::lock_guard lock(mutex_);
  log_.Close();
}

void EcuListingServer::StartVandrel() {
  {
    const std::lock_guard lock(mutex_);
    listingSince_ = Clock::Now();
    isListing_ = true;
  }
  if (requester_.IsRunning()) return;
  nextRequestAt_ = Clock::Now() + requestPause_;
  requested_ = 0;
  requester_.Start([this] { return Request(); });
}

void EcuListingServer::StopVandrel() {
  requester_.Stop();
  const std::lock_guard lock(mutex_);
  isListing_ = false;
}

// One step of the requests: how long to wait for the next one.
int64_t EcuListingServer::Request() {
  constexpr uint8_t Pids[] = {Pid::ComponentId, Pid::SoftwareId, Pid::VehicleId};
  const int64_t early = nextRequestAt_ - Clock::Now();
  if (early > 0) return early;
  bool isJ1708;
  {
    const std::lock_guard lock(mutex_);
    isJ1708 = listingProtocol_ == J1708;
  }
  if (isJ1708) Send(RequestFromAll(mid_, Pids[requested_++ % std::size(Pids)]));
  const int64_t pause = requestPause_;
  nextRequestAt_ = Clock::Now() + pause;
  return pause;
}

void EcuListingServer::Send(const Bytes& message) {
  const std::lock_guard lock(adapterMutex_);
  const QByteArray bytes(reinterpret_cast<const char*>(message.data()), qsizetype(message.size()));
  if (adapter_) adapter_->SendMessage(bytes, int(bytes.size()), 0, 0);
}

QVariantList EcuListingServer::GetECUVandrel() {
  const std::lock_guard lock(mutex_);
  return protocol_ == J1708 ? listed_.Rows() : QVariantList();
}

void EcuListingServer::RequestComponentInfo() {
  {
    const std::lock_guard lock(adapterMutex_);
    if (!adapter_) return;
  }
  std::unique_lock lock(mutex_);
  const std::vector<Bytes> requests = protocol_ == J1708 ? std::vector{RequestFromAll(TesterMid, Pid::ComponentId),
                                                                       RequestFromAll(TesterMid, Pid::SoftwareId)}
                                                         : identities_.NextRequests();
  lock.unlock();
  for (const Bytes& request : requests) Send(request);
}

int EcuListingServer::GetECUCount() {
  const std::lock_guard lock(mutex_);
  return identities_.Count();
}

QVariantList EcuListingServer::GetGenECUInfo(int address, int index) {
  const std::lock_guard lock(mutex_);
  const auto row = identities_.Row(address, index);
  if (!row) throw ComponentError("There is no such control unit.");
  return *row;
}
