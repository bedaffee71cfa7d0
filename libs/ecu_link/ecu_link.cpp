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
  lastHeard_ = Clock::Now();
  {
    const std::lock_guard lock(mutex_);
    if (closed_) return 1;
    started_ = identifyWanted_ = true;
    loop_.Start([this] { return Step() ? 0 : 1; });
  }
  WaitForIdentification();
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

std::optional<Data> EcuLink::Run(const RequestTemplate& request, int wait) {
  const auto command = std::make_shared<Command>(Command{request});
  std::unique_lock lock(mutex_);
  Clock::WaitFor(changed_, lock, Forever, [&] { return !command_ || closed_; });
  if (!started_ || closed_) return std::nullopt;
  command_ = command;
  Clock::WaitFor(changed_, lock, wait, [&] { return command->ended || closed_; });
  command_.reset();
  changed_.notify_all();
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
  const auto append = [this](RequestTemplate& request, const char* setting) {
    if (!setting) return true;
    const auto bytes = settings_.FixedBytes(setting);
    if (bytes) request.bytes.insert(request.bytes.end(), bytes->begin(), bytes->end());
    return bytes.has_value();
  };
  RequestTemplate seedRequest = access.seedRequest, keyRequest = access.keyRequest;
  if (!append(seedRequest, access.seedBytes) || !append(keyRequest, access.toolBytes)) return 1;

  const auto seed = Run(seedRequest);
  if (!seed || seed->size() < access.seedAt + access.seedLength) return 1;
  Bytes number(seed->begin() + access.seedAt, seed->begin() + access.seedAt + access.seedLength);
  if (access.isHighFirst) std::ranges::reverse(number);
  auto key = settings_.Key(number, access.keyRule);
  if (!key || !Pause(access.pause)) return 1;
  if (access.isWrong) ++key->front();
  if (access.isHighFirst) std::ranges::reverse(*key);
  keyRequest.bytes.insert(keyRequest.bytes.end(), key->begin(), key->end());
  return Result(Run(keyRequest));
}

int EcuLink::ClearAllFaults() {
  return Result(Run(RequestTemplate::Parameters({Pid::FaultRequest, 3, profile.ecuMid, 1, 0xB0}, Pid::FaultAnswer)));
}

bool EcuLink::Identify() {
  {
    const std::lock_guard lock(mutex_);
    identifyWanted_ = true;
  }
  return WaitForIdentification();
}

bool EcuLink::WaitForIdentification() {
  std::unique_lock lock(mutex_);
  if (!started_) return false;
  const bool ended = Clock::WaitFor(changed_, lock, IdentifyTime, [this] { return !identifyWanted_ || closed_; });
  identifyWanted_ = false;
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

void EcuLink::ClearFaultRecords() {
  faults_.Clear();
  WriteRecord([this] { FaultCountsChanged(0, 0); });
}

// ---- the loop

bool EcuLink::Step() {
  now_ = Clock::Now();
  const bool received = Receive();
  Supervise();
  Send();
  return received;
}

bool EcuLink::Receive() {
  uint8_t buffer[1825];
  const int count = driver_->ReadMessage(buffer);
  if (count < 0) OnReadError(-count);
  if (count <= 0) return false;
  Bytes message(buffer, buffer + std::min<int>(count, sizeof buffer));
  if (!isEchoOn_ && message.size() > EchoPlace) message.insert(message.begin() + EchoPlace, 0);
  BusMonitor::Instance().Capture(message);
  if (const auto frame = ParseJ1708(message, true)) Take(*frame);
  return true;
}

void EcuLink::OnReadError(int code) {
  const bool isLoss = code == InvalidClient || code == ClientDisconnected ||
                      (code == HardwareNotResponding && !profile.postsDriverErrors);
  if (identifying_) {
    const std::lock_guard lock(mutex_);
    EndIdentification();
  } else if (isLoss) {
    LinkIsLost();
  } else {
    if (profile.postsDriverErrors && lastStatus_ != code) Post(code);
    lastStatus_ = code;
  }
}

bool EcuLink::IsSilentAt(int64_t time) const {
  return time - lastHeard_ > (identifying_ ? profile.identifySilence : profile.silence);
}

// A control unit may say nothing to a request that it doesn't know. So the link isn't lost before a second one was left
// unanswered, too.
void EcuLink::Supervise() {
  if (!IsSilentAt(now_) || (unanswered_ < 2 && !sendingPaused_)) return;
  if (identifying_) {
    const std::lock_guard lock(mutex_);
    EndIdentification();
  } else {
    LinkIsLost();
  }
}

void EcuLink::LinkIsLost() {
  if (lastStatus_ == 0) lastStatus_ = LinkNotice::Lost;
  if (lossPosted_) return;
  lossPosted_ = true;
  answerTime_ = 0;
  OnLinkLost();
  Post(LinkNotice::Lost);
}

// The tool's own messages come back as echoes.
void EcuLink::Take(const J1708Frame& frame) {
  const bool isEcho = frame.isEcho || frame.mid == TesterMid;
  const auto own = isEcho ? std::nullopt : wire_->Unwrap(frame);
  if (own) {
    lastHeard_ = std::max(lastHeard_, now_);
    unanswered_ = 0;
  }
  if (isEcho) ++echoesInRow_;
  SendNextPart(frame);
  if (isEcho) {
    hasEchoes_ = true;
    if (!pending_) return;
    pending_->isOnBus = true;
    if (pending_->request.sender != TesterMid) End(Data());
  } else {
    lastStatus_ = 0;
    if (own) Decode(*own);
    echoesInRow_ = 0;
  }
}

void EcuLink::SendNextPart(const J1708Frame& frame) {
  const std::lock_guard lock(mutex_);
  if (!pending_ || IsWithdrawn()) return;
  const auto next = wire_->Next(frame);
  if (!next) return;
  Transmit(*next, CommandPriority);
  sendAt_ = now_ + pending_->wait;
  echoesInRow_ = 0;  // the parts of one request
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
  if (pending_ && pending_->request.answerPid == pid && (pending_->isOnBus || !hasEchoes_))
    End(accepted ? std::optional(data) : std::nullopt);
}

// What came before the request was on the bus answers an earlier one. So may data behind two requests in a row: the
// request then goes out again, if it may.
void EcuLink::TakeReply(View data) {
  const auto answer = wire_->Join(data);
  if (!pending_ || pending_->request.answerPid || (hasEchoes_ && !pending_->isOnBus)) return;
  const Bytes& request = pending_->request.bytes;
  const Reply reply = answer ? ReadReply(request, *answer) : Reply{Reply::Busy};
  if (reply.kind == Reply::Busy) {
    sendAt_ = now_ + pending_->wait;
  } else if (reply.kind == Reply::Refused) {
    End(std::nullopt);
  } else if (reply.kind == Reply::Accepted ||
             (reply.kind == Reply::Answered && (echoesInRow_ < 2 || pending_->request.isSentOnce))) {
    try {
      const Data content(reply.data);
      if (DecodeReply(request, content)) End(content);
    } catch (const std::out_of_range&) {
    }
  }
}

int EcuLink::TimeSinceFirstSent() const {
  constexpr int64_t Longest = 500;
  return int(std::min(now_ - pending_->firstSent, Longest));
}

// A request that was sent several times may be answered several times: its other answers must pass before the next.
int EcuLink::TimeOfLateAnswers() const { return pending_->sends > 1 ? TimeSinceFirstSent() : 0; }

void EcuLink::End(const std::optional<Data>& answer) {
  answerTime_ = TimeSinceFirstSent();
  sendAt_ = std::max(now_, holdUntil_) + std::max(identifying_ ? 0 : profile.gap, TimeOfLateAnswers());
  if (identifying_) ++step_;
  cycleAnswered_ = true;
  const std::lock_guard lock(mutex_);
  ++answers_;
  if (pending_->command) {
    pending_->command->answer = answer;
    pending_->command->ended = true;
  }
  pending_.reset();
  changed_.notify_all();
}

void EcuLink::Hold(int duration) { lastHeard_ = holdUntil_ = now_ + duration; }

void EcuLink::MergeFaults(const std::vector<FaultRecord>& faults, bool activeApart) {
  if (profile.listsAllActive && !activeApart)
    faults_.MergeAllActive(faults);
  else
    for (const FaultRecord& fault : faults) faults_.Merge(fault, activeApart);
  FaultCountsChanged(faults_.Count(false), faults_.Count(true));
}

void EcuLink::Send() {
  if (now_ < sendAt_ || now_ < holdUntil_ || sendingPaused_) return;
  const std::lock_guard lock(mutex_);
  if (closed_) return;
  if (pending_ && pending_->sends == 1) ++unanswered_;
  if (pending_ && !MayRepeat()) {
    if (pending_->command) {
      pending_->command->ended = true;
      if (pending_->request.doneWhenSilent) pending_->command->answer = Data();
      changed_.notify_all();
    }
    if (identifying_) ++step_;
    sendAt_ = now_ + (command_ ? TimeOfLateAnswers() : 0);  // polls don't wait: the link may be lost
    pending_.reset();
    if (now_ < sendAt_) return;
  }
  if (!pending_) pending_ = NextRequest();
  if (!pending_) return;
  if (++pending_->sends == 1) pending_->firstSent = now_;
  // A slow control unit gets more time: what is sent twice is answered twice, and answers don't tell their address.
  const int answerTime = pending_->request.doneWhenSilent ? 0 : answerTime_ * 3 / 2;
  sendAt_ = now_ + std::max(pending_->wait, answerTime);
  if (identifying_ && profile.identifyPause) sendAt_ += QRandomGenerator::global()->bounded(15, 31);
  const RequestTemplate& request = pending_->request;
  const uint8_t usual = pending_->command || identifying_ ? CommandPriority : profile.pollPriority;
  Transmit(wire_->Wrap(request), request.priority ? request.priority : usual, request.sender);
}

// Its caller was told that it failed.
bool EcuLink::IsWithdrawn() const { return closed_ || (pending_->command && pending_->command != command_); }

// The time of the pending request has passed without an answer. The loop's own requests are given up early enough to
// try another before the link counts as lost.
bool EcuLink::MayRepeat() const {
  if (identifying_) return identifyWanted_ && !IsSilentAt(now_) && pending_->sends < profile.identifySends;
  if (!profile.repeats || pending_->request.doneWhenSilent || pending_->request.isSentOnce) return false;
  if (pending_->command) return !IsWithdrawn();
  return !command_ && pending_->sends < PollSends && !IsSilentAt(now_ + pending_->wait);
}

std::optional<EcuLink::Pending> EcuLink::NextRequest() {
  if (identifyWanted_ && !identifying_) {
    identifying_ = true;
    step_ = 0;
  }
  if (identifying_) {
    const auto requests = IdentifyRequests();
    if (identifyWanted_ && step_ < requests.size()) return Pending{requests[step_], nullptr, profile.identifyWait};
    EndIdentification();
    return std::nullopt;
  }
  if (command_ && !command_->ended) {
    const RequestTemplate& request = command_->request;
    if (MaySend(request)) {
      const int wait = request.isSentOnce ? CommandTime : profile.commandWait;
      return Pending{request, command_, request.doneWhenSilent ? request.doneWhenSilent : wait};
    }
    command_->ended = true;
    changed_.notify_all();
  }
  return pollsStopped_ ? std::nullopt : NextPoll();
}

std::optional<EcuLink::Pending> EcuLink::NextPoll() {
  int wait = profile.pollWait;
  do ++step_;
  while (step_ < polls_.size() && !MaySend(polls_[step_]));
  if (step_ >= polls_.size()) {
    if (cycleAnswered_ && lastStatus_ == 0) {
      lossPosted_ = false;
      Post(LinkNotice::Good);
    }
    if (!polls_.empty()) wait = profile.firstPollWait;
    cycleAnswered_ = false;
    polls_ = PollRequests();
    step_ = 0;
  }
  if (polls_.empty()) return std::nullopt;
  return Pending{polls_[step_], nullptr, wait};
}

// The mutex is held.
void EcuLink::EndIdentification() {
  identifying_ = identifyWanted_ = cycleAnswered_ = false;
  pending_.reset();
  polls_.clear();
  lastHeard_ = now_;
  sendAt_ = now_ + profile.gap;
  changed_.notify_all();
}

void EcuLink::Transmit(const Bytes& message, uint8_t priority, uint8_t sender) {
  Bytes bytes = {priority, sender};
  bytes.insert(bytes.end(), message.begin(), message.end());
  driver_->SendMessage(bytes);
}
