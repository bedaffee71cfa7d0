#include "com/j1939_server/j1939_server.h"

#include "libs/rp1210/bus_log_line.h"
#include "platform/clock.h"

COMPONENT_CLASS(J1939Server, "Quorvant.HvlSrv");

namespace {

constexpr int NotConnected = -128;
// Milliseconds. Drivers keep what comes while the reader rests, and waking it costs more than reading a message.
constexpr int64_t PauseWhenIdle = 20, ClaimDelay = 100, PauseAfterError = 1000, PauseBeforeClearing = 200;

// Our address 249 and the name that claims it.
constexpr char AddressAndName[] = {'\xF9', '\x80', 0, 0x1D, 0, 5, '\xC0', 0, 0, 0};

constexpr int Monitors = 3, Unused = -1;
ParameterGroup Monitored(int which, int pgn, int source, int rate) {
  constexpr const char* Properties[Monitors] = {"PGNToMonitor1", "PGNToMonitor2", "PGNToMonitor3"};
  return {uint32_t(pgn), uint8_t(source), ParameterGroup::Any, rate * int64_t(5), 0xFF, {{Properties[which]}}};
}

// All objects of a process count time from the first message that one of them received.
uint32_t SinceFirstMessage(uint32_t timeStamp) {
  static const uint32_t first = timeStamp;
  return timeStamp - first;
}

}  // namespace

J1939Server::J1939Server(std::shared_ptr<QObject> adapter)
    : adapterObject_(std::move(adapter)), adapter_(qobject_cast<IRP1210*>(adapterObject_.get())) {
  if (!adapter_) throw ComponentError("The J1939 data server got no adapter object.");
  for (const ParameterGroup& group : WatchedGroups()) groups_.emplace_back(group);
  for (int i = 0; i < Monitors; ++i) groups_.emplace_back(Monitored(i, Unused, 0, 0));
  // The fields are properties of this object, though no class declares them.
  for (const GroupDecoder& group : groups_)
    for (const Field& field : group.Group().fields) setProperty(field.property, field.Unknown());
}

int J1939Server::Connect(int device, const QString& vendor) {
  reader_.Stop();
  const int result = adapter_->Connect(device, "J1939", vendor, 0, 0, 0);
  const bool isConnected = result >= 0 && result <= 127;
  error_ = isConnected ? 0 : result;
  if (isConnected) {
    ++connections_;
    adapter_->SetAllFilterStatesToPass();
    hasEchoBytes_ = adapter_->TurnEchoOn() == 0;
    claimAt_ = Clock::Now() + ClaimDelay;
  }
  if (connections_ > 0) reader_.Start([this] { return Read(); });
  return result;
}

int J1939Server::Disconnect() {
  if (connections_ == 0) return 0;
  --connections_;
  reader_.Stop();
  return adapter_->Disconnect();
}

// One step of the reader: a message, an error or nothing, and how long to wait for the next.
int64_t J1939Server::Read() {
  if (claimAt_ && Clock::Now() >= claimAt_) {
    claimAt_ = 0;
    adapter_->ProtectJ1939Address(QByteArray(AddressAndName, sizeof AddressAndName), sizeof AddressAndName);
  }
  QByteArray message;
  const int result = adapter_->ReadMessage(message, IRP1210::LongestMessage, 0);
  if (result > 0) {
    Take(View(reinterpret_cast<const uint8_t*>(message.constData()), message.size()));
    return 0;
  }
  logger_.Idle();
  if (result == 0 || result == NotConnected) return PauseWhenIdle;
  error_ = result;
  QMetaObject::invokeMethod(
      this, [this, result] { emit DataLinkError(result); }, Qt::QueuedConnection);
  return PauseAfterError;
}

void J1939Server::Take(View message) {
  auto frame = ParseJ1939(message, hasEchoBytes_);
  if (!frame) return;
  frame->timeStamp = SinceFirstMessage(frame->timeStamp);
  logger_.Take(*frame);
  const std::lock_guard lock(mutex_);
  for (GroupDecoder& group : groups_)
    if (group.Take(*frame)) break;
  latest_ = std::move(*frame);
}

QString J1939Server::GetJ1939Message() {
  const std::lock_guard lock(mutex_);
  std::string text = QString::asprintf("%10d  %06X %02X %02X", int(latest_.timeStamp), latest_.pgn, latest_.source,
                                       latest_.destination)
                         .toStdString();
  AppendHexBytes(text, latest_.data);
  return QString::fromStdString(text);
}

void J1939Server::LatchProperties() {
  if (connections_ == 0) return;
  for (GroupDecoder& group : groups_) {
    std::unique_lock lock(mutex_);
    const std::vector<Bytes> messages = group.FreshData();
    lock.unlock();
    Show(group.Group(), messages);
  }
}

void J1939Server::Show(const ParameterGroup& group, const std::vector<Bytes>& messages) {
  for (const Field& field : group.fields) {
    if (messages.empty()) setProperty(field.property, field.Unknown());
    if (messages.empty() && group.rule == ParameterGroup::FirstFieldExpires) break;
    for (const Bytes& data : messages)
      if (group.rule == ParameterGroup::Presence)
        setProperty(field.property, 1);
      else if (group.rule != ParameterGroup::ByLocation || (!data.empty() && data[0] == field.location))
        setProperty(field.property, field.Read(data, group.preset));
  }
  for (const Bytes& data : messages) {
    const auto faults = ReadFaults(data);
    if (faults && group.rule == ParameterGroup::ActiveFaults) activeFaults_ = *faults;
    if (faults && group.rule == ParameterGroup::InactiveFaults) inactiveFaults_ = *faults;
  }
}

void J1939Server::MonitorPGN(int which, int pgn, int source, int rate) {
  if (which < 1 || which > Monitors) return;
  const std::lock_guard lock(mutex_);
  groups_[groups_.size() - Monitors + which - 1] = GroupDecoder(Monitored(which - 1, pgn, source, rate));
}

void J1939Server::GetFaultInfo(QVariantList& faults) {
  faults.clear();
  for (const J1939Fault& fault : activeFaults_)
    faults.append(QVariant(QVariantList{int(fault.readAt), int(fault.spn), 1, fault.fmi, fault.count}));
}

void J1939Server::ClearFaults() {
  Clock::Sleep(PauseBeforeClearing);
  activeFaults_.clear();
  inactiveFaults_.clear();
}

QString J1939Server::GetRP1210ErrorByNumber(int number) {
  QString description;
  adapter_->GetErrorMsg(number, description);
  return description;
}

int J1939Server::RP1210ErrorNumber() { return error_ ? std::abs(error_) : adapter_->GetLastErrorCode(); }
