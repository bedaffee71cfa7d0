#include "libs/ecu_link/ecu_link.h"

#include <QRandomGenerator>

#include "libs/ecu_link/bus_monitor.h"
#include "platform/clock.h"

namespace {

constexpr int IdentifyTime = 6000, CommandTime = 2000;
constexpr int64_t Forever = std::numeric_limits<int64_t>::max();
constexpr int PollSends = 5;
constexpr uint8_t CommandPriority = 1;
constexpr size_t EchoPlace = 4;  // of the echo byte in the adapter's messages

// The adapter's errors that mean a lost link.
constexpr int InvalidClient = 129, HardwareNotResponding = 142, ClientDisconnected = 148;

}  // namespace

EcuLink::EcuLink(ConnectType type, Profile profile, std::unique_ptr<WireForm> wire)
    : profile(std::move(profile)),
      type_(type),
      wire_(wire ? std::move(wire) : std::make_unique<WireForm>(this->profile.ecuMid)),
      settings_(this->profile.settings) {}

int EcuLink::Open(std::unique_ptr<Rp1210Binder> driver, const Rp1210Binder::Client& client, WindowHandle window) {
  FaultCountsChanged(0, 0);
  driver_ = std::move(driver);
  window_ = window;
  windowMessage_ = RegisterWindowMessage(LinkMessageName);
  return driver_->LoadAndConnect(client);
}

int EcuLink::Start() {
  for (const uint8_t mid : profile.mids)
    if (const int error = driver_->SendCommand(Rp1210Command::J1708Filter, View(&mid, 1))) return error;
  isEchoOn_ = driver_->EchoOn() == 0;
  std::unique_lock lock(mutex_);
  if (closed_) return 1;
  started_ = identifyWanted_ = true;
  lastHeard_ = Clock::Now();
  loop_.Start([this] { return Step(); });
  WaitForIdentification(lock);
  return 0;
}

void EcuLink::Close() {
  {
    const std::lock_guard lock(mutex_);
    closed_ = true;
    changed_.notify_all();
  }
  loop_.Stop();
  if (driver_) driver_->ClientDisconnect();
}

std::string EcuLink::DriverErrorText(int code) {
  std::string text;
  if (driver_) driver_->GetErrorMsg(code, text);
  return text;
}

void EcuLink::Post(int notice) {
  if (window_) PostWindowMessage(window_, windowMessage_, 0, notice);
}

// ---- callers' threads

// Waits until no other thread's command or identification is under way.
bool EcuLink::AwaitTurn(std::unique_lock<std::mutex>& lock) {
  Clock::WaitFor(changed_, lock, Forever, [this] { return (!command_ && !identifyWanted_) || closed_; });
  return started_ && !closed_;
}

std::optional<Data> EcuLink::Run(const RequestTemplate& request, int wait) {
  const auto command = std::make_shared<Command>(Command{request});
  std::unique_lock lock(mutex_);
  if (!AwaitTurn(lock)) return std::nullopt;
  command_ = command;
  if (!Clock::WaitFor(changed_, lock, wait, [&] { return command_ != command || closed_; })) {
    command_.reset();
    changed_.notify_all();
  }
  return command->answer;
}

int EcuLink::ReadWord(const RequestTemplate& request, uint8_t& first, uint8_t& second) {
  first = second = 0;
  const auto answer = Run(request);
  if (!answer || answer->size() < 2) return 1;
  first = (*answer)[0];
  second = (*answer)[1];
  return 0;
}

int EcuLink::Unlock(const SecurityAccess& access) {
  constexpr size_t SeedLength = 2;
  const auto append = [this](RequestTemplate& request, const char* setting) {
    if (!setting) return true;
    const auto bytes = settings_.FixedBytes(setting);
    if (bytes) request.bytes.insert(request.bytes.end(), bytes->begin(), bytes->end());
    return bytes.has_value();
  };
  RequestTemplate seedRequest = access.seedRequest, keyRequest = access.keyRequest;
  if (!append(seedRequest, access.seedBytes) || !append(keyRequest, access.toolBytes)) return 1;

  const auto seed = Run(seedRequest);
  if (!seed || seed->size() < access.seedAt + SeedLength) return 1;
  auto key = settings_.Key(View(*seed).subspan(access.seedAt, SeedLength), access.keyRule);
  if (!key || !Pause(access.pause)) return 1;
  if (access.isWrong) ++key->front();
  keyRequest.bytes.insert(keyRequest.bytes.end(), key->begin(), key->end());
  return Result(Run(keyRequest));
}

int EcuLink::ClearAllFaults() {
  return Result(Run(RequestTemplate::Parameters({Pid::FaultRequest, 3, profile.ecuMid, 1, 0xB0}, Pid::FaultAnswer)));
}

bool EcuLink::Identify() {
  std::unique_lock lock(mutex_);
  if (!AwaitTurn(lock)) return false;
  identifyWanted_ = true;
  return WaitForIdentification(lock);
}

bool EcuLink::WaitForIdentification(std::unique_lock<std::mutex>& lock) {
  const bool ended = Clock::WaitFor(changed_, lock, IdentifyTime, [this] { return !identifyWanted_ || closed_; });
  identifyWanted_ = false;
  changed_.notify_all();
  return ended && !closed_;
}

bool EcuLink::WaitForAnyAnswer() {
  std::unique_lock lock(mutex_);
  const uint32_t before = answers_;
  return started_ && Clock::WaitFor(changed_, lock, CommandTime, [&] { return answers_ != before || closed_; }) &&
         !closed_;
}

bool EcuLink::Pause(int duration) {
  std::unique_lock lock(mutex_);
  return !Clock::WaitFor(changed_, lock, duration, [this] { return closed_; });
}

void EcuLink::PauseSending(bool pause) {
  const std::lock_guard lock(mutex_);
  pauses_ = std::max(0, pauses_ + (pause ? 1 : -1));
}

// ---- the loop: what comes

int EcuLink::Step() {
  uint8_t buffer[1825];
  const int count = driver_->ReadMessage(buffer);
  const auto frame = count > 0 ? Parse(View(buffer).first(std::min<size_t>(count, sizeof buffer))) : std::nullopt;
  const std::lock_guard lock(mutex_);
  if (closed_) return 1;
  now_ = Clock::Now();
  if (frame) Take(*frame);
  if (count > 0) return 0;  // others may be waiting, an answer among them
  if (count < 0) OnReadError(-count);
  Supervise();
  Send();
  return 1;
}

std::optional<J1708Frame> EcuLink::Parse(View received) {
  Bytes message(received.begin(), received.end());
  if (!isEchoOn_ && message.size() > EchoPlace) message.insert(message.begin() + EchoPlace, 0);
  BusMonitor::Instance().Capture(message);
  return ParseJ1708(message, true);
}

void EcuLink::OnReadError(int code) {
  if (identifying_ || code == InvalidClient || code == ClientDisconnected ||
      (code == HardwareNotResponding && !profile.postsDriverErrors))
    return LinkIsLost();
  cycleAnswered_ = false;
  if (profile.postsDriverErrors && std::exchange(readError_, code) != code) Post(code);
}

// The tool's own messages come back as echoes.
void EcuLink::Take(const J1708Frame& frame) {
  if (frame.isEcho || frame.mid == TesterMid) {
    hasEchoes_ = true;
    if (pending_) pending_->isOnBus = true;
    if (pending_ && pending_->request.sender != TesterMid) EndAnswered(Data());
  } else {
    readError_ = 0;
    if (const auto own = wire_->Unwrap(frame)) {
      lastHeard_ = std::max(lastHeard_, now_);
      unanswered_ = 0;
      Decode(*own);
    }
  }
  if (!pending_ || IsWithdrawn()) return;
  if (const auto next = wire_->Next(frame)) {
    Transmit(*next, CommandPriority);
    sendAt_ = now_ + pending_->wait;
  }
}

void EcuLink::Decode(const J1708Frame& frame) {
  if (frame.pid == Pid::MultiSection) {
    if (const auto whole = sections_.Add(frame)) Decode(*whole);
  } else if (frame.pid == Pid::Escape) {
    if (!frame.data.empty() && frame.data[0] == TesterMid)
      TakeReply(View(frame.data).subspan(1));
    else
      TakeParameter(frame.pid, Data(frame.data));
  } else {
    Bytes parameters = frame.data;
    parameters.insert(parameters.begin(), frame.pid);
    DecodeParameters(parameters);
  }
}

void EcuLink::DecodeParameters(View parameters) {
  WalkParameters(parameters, profile.escapeLength, [this](int pid, const Data& data) { TakeParameter(pid, data); });
}

void EcuLink::TakeParameter(int pid, const Data& data) {
  bool accepted = true;
  if (pid == Pid::FaultList && profile.listsFaults) {
    MergeFaults(ParseFaultList(profile.ecuMid, data));
  } else if (pid == Pid::FaultAnswer) {
    accepted = data.size() > 2 && (data[2] & 0x80);
    if (accepted) ClearFaultRecords();
  }
  try {
    DecodeParameter(pid, data);
  } catch (const std::out_of_range&) {
    return;
  }
  if (pending_ && pending_->isOnBus && pending_->request.answerPid == pid)
    EndAnswered(accepted ? std::optional(data) : std::nullopt);
}

// What came before the request was on the bus answers an earlier one. So may data when an earlier one wasn't answered:
// the request then goes out again, if it may.
void EcuLink::TakeReply(View data) {
  const auto answer = wire_->Join(data);
  if (!pending_ || !pending_->isOnBus || pending_->request.answerPid) return;
  const Bytes& request = pending_->request.bytes;
  const Reply reply = answer ? ReadReply(request, *answer) : Reply{Reply::Busy};
  const bool mayBeLate = sendsSinceAnswer_ > pending_->sends && pending_->mostSends > 1;
  if (reply.kind == Reply::Busy) {
    sendAt_ = now_ + pending_->wait;
  } else if (reply.kind == Reply::Refused) {
    EndAnswered(std::nullopt);
  } else if (reply.kind == Reply::Answered && mayBeLate) {
    sendsSinceAnswer_ = 0;
    pending_->isOnBus = false;
  } else if (reply.kind != Reply::Other) {
    try {
      const Data content(reply.data);
      if (DecodeReply(request, content)) EndAnswered(content);
    } catch (const std::out_of_range&) {
    }
  }
}

void EcuLink::Hold(int duration) { lastHeard_ = now_ + duration; }

void EcuLink::MergeFaults(const std::vector<FaultRecord>& faults, bool activeApart) {
  if (profile.listsAllActive && !activeApart)
    faults_.MergeAllActive(faults);
  else
    for (const FaultRecord& fault : faults) faults_.Merge(fault, activeApart);
  FaultCountsChanged(faults_.Count(false), faults_.Count(true));
}

void EcuLink::ClearFaultRecords() {
  faults_.Clear();
  FaultCountsChanged(0, 0);
}

// ---- the loop: a lost link

bool EcuLink::IsSilentAt(int64_t time) const {
  return time - lastHeard_ > (identifying_ ? profile.identifySilence : profile.silence);
}

// A control unit may say nothing to a request that it doesn't know. So the link isn't lost before a second one was left
// unanswered, too.
void EcuLink::Supervise() {
  if (IsSilentAt(now_) && (unanswered_ > 1 || pauses_ > 0)) LinkIsLost();
}

void EcuLink::LinkIsLost() {
  if (identifying_) return EndIdentification();
  cycleAnswered_ = false;
  if (lossPosted_) return;
  lossPosted_ = true;
  OnLinkLost();
  Post(LinkNotice::Lost);
}

// ---- the loop: what is sent

void EcuLink::Send() {
  if (now_ < sendAt_ || pauses_ > 0) return;
  if (pending_ && pending_->sends == 1) ++unanswered_;
  if (pending_ && !MayRepeat()) {
    // Its answer may still come and mustn't count for a command. Polls don't wait: the link may be lost.
    sendAt_ = now_ + (command_ ? TimeSinceFirstSent() : 0);
    EndRequest(pending_->request.doneWhenSilent ? std::optional(Data()) : std::nullopt);
    if (now_ < sendAt_) return;
  }
  if (!pending_) pending_ = NextRequest();
  if (!pending_) return;
  if (++pending_->sends == 1) pending_->firstSent = now_;
  if (!hasEchoes_) pending_->isOnBus = true;
  ++sendsSinceAnswer_;
  // A slow control unit gets more time: what is sent twice is answered twice, and answers don't tell their address.
  const int answerTime = pending_->request.doneWhenSilent ? 0 : answerTime_ * 3 / 2;
  sendAt_ = now_ + std::max(pending_->wait, answerTime);
  if (identifying_ && profile.identifyPause) sendAt_ += QRandomGenerator::global()->bounded(15, 31);
  const RequestTemplate& request = pending_->request;
  const uint8_t usual = pending_->command || identifying_ ? CommandPriority : profile.pollPriority;
  Transmit(wire_->Wrap(request), request.priority ? request.priority : usual, request.sender);
}

std::optional<EcuLink::Pending> EcuLink::NextRequest() {
  if (identifyWanted_ && !identifying_) {
    identifying_ = true;
    step_ = 0;
  }
  if (identifying_) {
    const auto requests = IdentifyRequests();
    if (identifyWanted_ && step_ < requests.size())
      return Pending{requests[step_], nullptr, profile.identifyWait, profile.identifySends};
    EndIdentification();
    return std::nullopt;
  }
  if (command_) {
    const RequestTemplate& request = command_->request;
    if (MaySend(request)) {
      constexpr int UntilWithdrawn = std::numeric_limits<int>::max();
      if (request.doneWhenSilent) return Pending{request, command_, request.doneWhenSilent, 1};
      if (request.isSentOnce) return Pending{request, command_, CommandTime, 1};
      return Pending{request, command_, profile.commandWait, profile.repeats ? UntilWithdrawn : 1};
    }
    command_.reset();
    changed_.notify_all();
  }
  return pollsStopped_ ? std::nullopt : NextPoll();
}

std::optional<EcuLink::Pending> EcuLink::NextPoll() {
  const auto polls = PollRequests();
  int wait = profile.pollWait;
  if (step_ >= polls.size()) {
    if (cycleAnswered_) {
      lossPosted_ = false;
      Post(LinkNotice::Good);
    }
    cycleAnswered_ = false;
    step_ = 0;
    wait = profile.firstPollWait;
  }
  return Pending{polls[step_], nullptr, wait, profile.repeats ? PollSends : 1};
}

// Its caller was told that it failed.
bool EcuLink::IsWithdrawn() const { return pending_->command && pending_->command != command_; }

// The time of the pending request has passed without an answer. The loop's own requests are given up early enough to
// try another before the link counts as lost.
bool EcuLink::MayRepeat() const {
  if (pending_->sends >= pending_->mostSends) return false;
  if (identifying_) return identifyWanted_ && !IsSilentAt(now_);
  if (pending_->command) return !IsWithdrawn();
  return !command_ && !IsSilentAt(now_ + pending_->wait);
}

int EcuLink::TimeSinceFirstSent() const {
  constexpr int64_t Longest = 500;
  return int(std::min(now_ - pending_->firstSent, Longest));
}

// What was sent several times may be answered several times: the other answers must pass before the next request.
void EcuLink::EndAnswered(const std::optional<Data>& answer) {
  answerTime_ = TimeSinceFirstSent();
  const int gap = identifying_ ? 0 : profile.gap;
  sendAt_ = std::max(now_, lastHeard_) + (pending_->sends > 1 ? std::max(gap, answerTime_) : gap);
  sendsSinceAnswer_ = 0;
  cycleAnswered_ = true;
  ++answers_;
  EndRequest(answer);
}

// The pending request is answered or given up.
void EcuLink::EndRequest(const std::optional<Data>& answer) {
  if (!pending_->command) {
    ++step_;
  } else if (!IsWithdrawn()) {
    command_->answer = answer;
    command_.reset();
  }
  pending_.reset();
  changed_.notify_all();
}

void EcuLink::EndIdentification() {
  identifying_ = identifyWanted_ = cycleAnswered_ = false;
  pending_.reset();
  step_ = 0;
  lastHeard_ = now_;
  sendAt_ = now_ + profile.gap;
  changed_.notify_all();
}

void EcuLink::Transmit(const Bytes& message, uint8_t priority, uint8_t sender) {
  Bytes bytes = {priority, sender};
  bytes.insert(bytes.end(), message.begin(), message.end());
  driver_->SendMessage(bytes);
}
