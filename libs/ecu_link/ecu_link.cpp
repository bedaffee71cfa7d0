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
      settings_(this->profile.settings),
      unanswered_(this->profile.repeatedBytes) {}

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

EcuLink::Answer EcuLink::Exchange(const RequestTemplate& request, int wait) {
  std::unique_lock lock(mutex_);
  if (!AwaitTurn(lock)) return {};
  const auto command = std::make_shared<Command>(Command{request, Clock::Now() + wait});
  command_ = command;
  if (!Clock::WaitFor(changed_, lock, wait, [&] { return command_ != command || closed_; })) {
    command_.reset();
    changed_.notify_all();
  }
  return command->answer;
}

std::optional<Data> EcuLink::Run(const RequestTemplate& request, int wait) {
  const Answer answer = Exchange(request, wait);
  if (answer.id == Reply::Accepts && !ConfirmAcceptance(request)) return std::nullopt;
  return answer.data;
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
    if (pending_ && pending_->request.sender != TesterMid) EndAnswered({.data = Data()});
  } else {
    readError_ = 0;
    if (const auto own = wire_->Unwrap(frame)) {
      lastHeard_ = now_;
      unanswered_.EndSilence(now_);
      Decode(*own);
    }
  }
  if (!pending_ || IsWithdrawn()) return;
  if (const auto next = wire_->Next(frame)) {
    Transmit(*next, CommandPriority);
    PutOff(now_ + pending_->wait);
  }
}

void EcuLink::Decode(const J1708Frame& frame) {
  if (frame.pid == Pid::SecondPage && !profile.readsSecondPage) return;
  if (frame.pid == Pid::MultiSection) {
    const auto whole = sections_.Add(frame);
    if (!whole || (whole->pid == Pid::Escape && TakeIdentitySections(Data(whole->data)))) return;
    Decode(*whole);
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
    EndAnswered({.data = accepted ? std::optional(data) : std::nullopt});
}

// The identity ends the step that waits, unless it is the late answer to an earlier one.
bool EcuLink::TakeIdentitySections(const Data& data) {
  const auto command = DecodeIdentitySections(data);
  if (!command) return false;
  const bool mayBeLate = unanswered_.StrikeOff(Bytes{*command}, pending_ ? pending_->CommandBytes() : View(), now_);
  if (identifying_ && pending_ && !mayBeLate) EndAnswered({.id = *command, .data = data});
  return true;
}

// What came before the request was on the bus answers an earlier one.
void EcuLink::TakeReply(View data) {
  const View awaited = pending_ && pending_->isOnBus ? pending_->CommandBytes() : View();
  const auto answer = wire_->Join(data);
  if (!answer) {
    if (!awaited.empty()) PutOff(now_ + pending_->wait);  // more parts follow
  } else if (unanswered_.StrikeOff(*answer, awaited, now_)) {
    sendAt_ = std::max(sendAt_, now_ + profile.gap);
    if (!awaited.empty() && pending_->command && ReadReply(awaited, *answer).kind == Reply::Refused)
      AwaitLastAnswer(now_ + UnansweredRequests::LateBy);
  } else if (!awaited.empty()) {
    TakePendingsReply(*answer);
  }
}

void EcuLink::TakePendingsReply(View answer) {
  const RequestTemplate& request = pending_->request;
  const Reply reply = ReadReply(request.bytes, answer, profile.repeatedBytes);
  if (reply.kind == Reply::Other && (answer.empty() || !request.doneWhenSilent)) return;
  // Where silence means success, no refusal may be overlooked, whatever it names.
  if (reply.kind == Reply::Refused || (request.doneWhenSilent && answer[0] == Kwp::Refusal)) {
    OnRefused(request.bytes);
    EndAnswered({.id = answer[0]});
  } else if (reply.kind == Reply::Busy) {
    sendAt_ = now_ + pending_->wait;
  } else if (reply.kind == Reply::Pending) {
    AwaitLastAnswer(pending_->command ? pending_->command->deadline : now_ + pending_->wait);
  } else if (reply.kind != Reply::Other) {
    try {
      const Data data(reply.data);
      if (reply.kind == Reply::Accepted ? DecodeAcceptance(request.bytes) : DecodeReply(request.bytes, data))
        EndAnswered({.id = answer[0], .data = data});
    } catch (const std::out_of_range&) {
    }
  }
}

// The pending request's answer is due later.
void EcuLink::PutOff(int64_t due) {
  sendAt_ = due;
  unanswered_.PutOffLast(due);
}

// It isn't repeated any more.
void EcuLink::AwaitLastAnswer(int64_t due) {
  pending_->mostSends = pending_->sends;
  PutOff(due);
}

void EcuLink::Hold(int duration) { pending_->hold = duration; }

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

// A control unit that isn't asked isn't silent: the time counts from the pause before the first unanswered request.
bool EcuLink::IsSilentAt(int64_t time) const {
  const auto since = unanswered_.SilentSince();
  return since && time - *since + profile.gap > (identifying_ ? profile.identifySilence : profile.silence);
}

// A control unit may say nothing to a request that it doesn't know. So the link isn't lost before a second one was left
// unanswered, too. While sending is paused, its broadcasts must go on.
void EcuLink::Supervise() {
  if (pauses_ > 0 ? now_ - lastHeard_ > profile.silence : IsSilentAt(now_) && unanswered_.IsSecondRequestOverdue(now_))
    LinkIsLost();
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

// One request is pending at a time. When its wait has passed without an answer, it is
//   - repeated while MayRepeat says so, else
//   - given up: it has failed, or is done if it is doneWhenSilent.
// Either way each sending stays in unanswered_ until its answer came or is too late to come. Meanwhile
//   - a request whose answer would look the same is held back, and
//   - an answer that could be that sending's is distrusted: for the pending request it is as if none had come. Only,
//     a command that may have been refused isn't repeated: it fails unless another answer follows.
void EcuLink::Send() {
  if (now_ < sendAt_ || pauses_ > 0) return;
  if (pending_ && !MayRepeat()) {
    if (!pending_->command && command_ && IsHeldBack(NextCommand())) return;  // a poll may as well await its answer
    EndRequest({.data = pending_->request.doneWhenSilent ? std::optional(Data()) : std::nullopt});
  }
  const auto next = pending_ ? pending_ : NextRequest();
  if (!next || IsHeldBack(*next)) return;
  pending_ = next;
  SendPending();
}

// The loop's own requests are given up early enough to try another before the link counts as lost.
bool EcuLink::MayRepeat() const {
  if (pending_->sends >= pending_->mostSends) return false;
  if (identifying_) return identifyWanted_ && !IsSilentAt(now_);
  if (pending_->command) return !IsWithdrawn();
  return !command_ && !IsSilentAt(now_ + pending_->wait);
}

bool EcuLink::IsHeldBack(const Pending& request) const {
  const bool isCommand = request.command != nullptr;
  return unanswered_.HoldsBack(request.CommandBytes(), isCommand, isCommand && request.mostSends == 1, now_);
}

void EcuLink::SendPending() {
  const RequestTemplate& request = pending_->request;
  ++pending_->sends;
  if (!hasEchoes_) pending_->isOnBus = true;
  sendAt_ = now_ + pending_->wait;
  if (!request.doneWhenSilent && request.sender == TesterMid) {
    const View bytes = pending_->CommandBytes();
    unanswered_.Add({.request = Bytes(bytes.begin(), bytes.end()),
                     .isCommand = pending_->command != nullptr,
                     .isRepeat = pending_->sends > 1,
                     .sent = now_,
                     .due = sendAt_});
  }
  // Unlike a poll, a step of the identification doesn't come round again: it waits for a late answer, too.
  if (identifying_ && pending_->sends == pending_->mostSends) sendAt_ += UnansweredRequests::LateBy;
  if (identifying_ && profile.identifyPause) sendAt_ += QRandomGenerator::global()->bounded(15, 31);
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
    if (MaySend(command_->request)) return NextCommand();
    command_.reset();
    changed_.notify_all();
  }
  return pollsStopped_ ? std::nullopt : NextPoll();
}

EcuLink::Pending EcuLink::NextCommand() const {
  constexpr int UntilWithdrawn = std::numeric_limits<int>::max();
  const RequestTemplate& request = command_->request;
  if (request.doneWhenSilent) return Pending{request, command_, request.doneWhenSilent, 1};
  if (request.isSentOnce) return Pending{request, command_, CommandTime, 1};
  return Pending{request, command_, profile.commandWait, profile.repeats ? UntilWithdrawn : 1};
}

std::optional<EcuLink::Pending> EcuLink::NextPoll() {
  const auto polls = PollRequests();
  if (step_ >= polls.size()) {
    if (cycleAnswered_) {
      lossPosted_ = false;
      Post(LinkNotice::Good);
    }
    cycleAnswered_ = false;
    step_ = 0;
  }
  const int wait = step_ == 0 ? profile.firstPollWait : profile.pollWait;
  return Pending{polls[step_], nullptr, wait, profile.repeats ? PollSends : 1};
}

// Its caller was told that it failed.
bool EcuLink::IsWithdrawn() const { return pending_->command && pending_->command != command_; }

void EcuLink::EndAnswered(const Answer& answer) {
  sendAt_ = now_ + pending_->hold + (identifying_ ? 0 : profile.gap);
  cycleAnswered_ = true;
  ++answers_;
  EndRequest(answer);
}

// The pending request is answered or given up.
void EcuLink::EndRequest(const Answer& answer) {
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
  unanswered_.EndSilence(now_);
  sendAt_ = now_ + profile.gap;
  changed_.notify_all();
}

void EcuLink::Transmit(const Bytes& message, uint8_t priority, uint8_t sender) {
  Bytes bytes = {priority, sender};
  bytes.insert(bytes.end(), message.begin(), message.end());
  driver_->SendMessage(bytes);
}
