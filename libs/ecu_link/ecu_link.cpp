#include "libs/ecu_link/ecu_link.h"

#include <QRandomGenerator>

#include "libs/ecu_link/bus_monitor.h"
#include "platform/clock.h"

namespace {

constexpr int IdentifyTime = 6000, CommandTime = 2000;
constexpr int64_t Forever = std::numeric_limits<int64_t>::max();
constexpr int PollSends = 5;
constexpr int LastIdentifyWait = 400;  // more, before a step of the identification is given up
constexpr int HasteWait = 200;         // for the answer to the request before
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

// Waits until no other thread's command or identification is under way; 0: however long that takes.
bool EcuLink::AwaitTurn(std::unique_lock<std::mutex>& lock, int longest) {
  const auto isFree = [this] { return (!command_ && !identifyWanted_) || closed_; };
  return Clock::WaitFor(changed_, lock, longest ? longest : Forever, isFree) && started_ && !closed_;
}

EcuLink::Answer EcuLink::Exchange(const RequestTemplate& request, int wait) {
  const int64_t called = Clock::Now();
  std::unique_lock lock(mutex_);
  if (!AwaitTurn(lock, request.sendWithin)) return {};
  if (request.sendWithin) wait -= int(Clock::Now() - called);
  const int64_t sendBy = request.sendWithin ? called + request.sendWithin : Forever;
  const auto command = std::make_shared<Command>(Command{request, Clock::Now() + wait, sendBy});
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
  unanswered_.Forget(now_);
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
      unanswered_.EndSilence();
      Decode(*own);
    }
  }
  if (!pending_ || IsWithdrawn()) return;
  if (const auto next = wire_->Next(frame)) {
    Transmit(*next, CommandPriority);
    AwaitNextPart();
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
    TakeFaultList(data);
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
  const Verdict verdict = StrikeOff(Bytes{*command}, pending_ ? pending_->CommandBytes() : View());
  if (identifying_ && pending_ && verdict.answer == Verdict::Trusted) EndAnswered({.id = *command, .data = data});
  return true;
}

// What came before the request was on the bus answers an earlier one.
void EcuLink::TakeReply(View data) {
  const View awaited = pending_ && pending_->isOnBus ? pending_->CommandBytes() : View();
  const auto answer = wire_->Join(data);
  if (!answer) {
    if (!awaited.empty()) AwaitNextPart();
    return;
  }
  const Verdict verdict = StrikeOff(*answer, awaited);
  // Where silence means success, no refusal may be overlooked, whatever it names.
  const bool isRefusal = !answer->empty() && ((*answer)[0] == Reply::Refuses || (*answer)[0] == Kwp::Refusal);
  if (isRefusal && !awaited.empty() && pending_->request.doneWhenSilent) return EndAnswered({.id = (*answer)[0]});

  if (!verdict.refusedLate.empty()) OnRefusedLate(verdict.refusedLate);
  if (verdict.answer != Verdict::Trusted) sendAt_ = std::max(sendAt_, now_ + profile.gap);
  if (awaited.empty()) return;
  if (verdict.answer == Verdict::Trusted) TakePendingsReply(*answer);
  if (verdict.answer == Verdict::Doubtful) TakeDoubtfulReply(*answer);
}

EcuLink::Verdict EcuLink::StrikeOff(View answer, View awaited) {
  lastMarker_.clear();
  return unanswered_.StrikeOff(answer, awaited, now_);
}

// It is as if none had come. Only, a command that may have been refused isn't repeated: it fails unless another answer
// follows.
void EcuLink::TakeDoubtfulReply(View answer) {
  pending_->isInDoubt = true;
  if (pending_->request.haste == Haste::Stop)
    sendAt_ = now_ + profile.gap;
  else if (pending_->command && ReadReply(pending_->request.bytes, answer).kind == Reply::Refused)
    pending_->mostSends = pending_->sends;
}

void EcuLink::TakePendingsReply(View answer) {
  const RequestTemplate& request = pending_->request;
  const Reply reply = ReadReply(request.bytes, answer, profile.repeatedBytes);
  if (reply.kind == Reply::Other) return;
  pending_->isInDoubt = false;
  if (reply.kind == Reply::Busy) {
    sendAt_ = now_ + pending_->wait;
  } else if (reply.kind == Reply::Pending) {
    pending_->mostSends = pending_->sends;
    sendAt_ = pending_->command ? pending_->command->deadline : now_ + pending_->wait;
  } else if (pending_->isMarker) {
    EndAnswered({});
  } else if (reply.kind == Reply::Refused) {
    OnRefused(request.bytes);
    EndAnswered({.id = answer[0]});
  } else {
    if (reply.kind == Reply::Answered) RememberAsMarker();
    try {
      const Data data(reply.data);
      if (reply.kind == Reply::Accepted ? DecodeAcceptance(request.bytes) : DecodeReply(request.bytes, data))
        EndAnswered({.id = answer[0], .data = data});
    } catch (const std::out_of_range&) {
    }
  }
}

void EcuLink::RememberAsMarker() {
  const RequestTemplate& request = pending_->request;
  if (!pending_->command && !OtherMarkers() &&
      std::ranges::count(answeredReads_, request.bytes, &RequestTemplate::bytes) == 0)
    answeredReads_.push_back(request);
}

void EcuLink::AwaitNextPart() {
  pending_->activeAt = now_;
  sendAt_ = now_ + pending_->wait;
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
  sections_ = {};  // the rest of a list from before would bring its faults back
  faults_.Clear();
  FaultCountsChanged(0, 0);
}

// One that comes late or unasked is as good as its poll's answer.
void EcuLink::TakeFaultList(const Data& data) {
  MergeFaults(ParseFaultList(profile.ecuMid, data));
  faults_.SetTold(true);
  tally_.Count(RequestTemplate::ForParameter(Pid::FaultList, profile.ecuMid).bytes, PollTally::End::Answered);
}

void EcuLink::CountPoll(const RequestTemplate& poll, const Answer& answer) {
  using enum PollTally::End;
  if (tally_.Count(poll.bytes, answer.data ? Answered : answer.id ? Refused : Unanswered)) return;
  if (poll.answerPid == Pid::FaultList) faults_.SetTold(false);
  if (!poll.answerPid) OnUntold(poll.bytes);
}

// No cycle ends while the same marker is repeated, and broadcasts may keep the link from being lost. So as many of them
// in a row as there are polls count as a cycle in which none was answered.
void EcuLink::CountMissedMarker() {
  const auto polls = PollRequests();
  if (++missedMarkers_ % polls.size() == 0)
    for (const RequestTemplate& poll : polls) CountPoll(poll, {});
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

// One request is pending at a time. When its wait has passed without an answer, it is repeated while MayRepeat says so,
// else given up: it has failed, or is done if it is doneWhenSilent. Either way its sendings stay open in unanswered_,
// and hold back each request whose answer would look the same. Ahead of that one goes a marker: a harmless read whose
// answer looks like none of theirs. The control unit answers in order, so the marker's answer proves that all before it
// are settled, however long that took.
void EcuLink::Send() {
  if (pauses_ > 0 || !IsWaitOver()) return;
  bool isAfterDoubt = false;
  if (pending_ && pending_->IsStopInDoubt() && !IsWithdrawn()) {
    isAfterDoubt = true;
    pending_.reset();  // it begins anew
  } else if (pending_ && !MayRepeat()) {
    isAfterDoubt = pending_->isInDoubt && pending_->Part() == Role::Own && !identifying_ && !command_;
    if (pending_->isMarker) CountMissedMarker();
    EndRequest({.data = pending_->request.doneWhenSilent ? std::optional(Data()) : std::nullopt});
  }
  if (!pending_)
    if (const auto next = NextRequest()) pending_ = BehindMarker(*next, isAfterDoubt);
  if (pending_) SendPending();
}

// The request, or the marker that goes ahead of it; one also follows a doubtful answer to a stop or a poll. Without a
// marker the loop's own requests go out all the same, also in place of a command: StrikeOff distrusts their answers.
std::optional<EcuLink::Pending> EcuLink::BehindMarker(const Pending& request, bool isAfterDoubt) {
  const bool isHeldBack = IsHeldBack(request);
  if (const auto marker = isHeldBack || isAfterDoubt ? ChooseMarker(request.request, isAfterDoubt) : std::nullopt) {
    lastMarker_ = marker->bytes;
    const int wait = identifying_ ? profile.identifyWait : profile.pollWait;
    return Pending{.request = *marker, .command = nullptr, .wait = wait, .mostSends = 1, .isMarker = true};
  }
  if (!isHeldBack || !request.command) return request;
  return pollsStopped_ ? std::nullopt : NextPoll();
}

std::optional<RequestTemplate> EcuLink::ChooseMarker(const RequestTemplate& held, bool isAfterDoubt) {
  const auto others = OtherMarkers();
  const auto known = others.value_or(answeredReads_);
  const auto first = [&](const std::vector<RequestTemplate>& markers, const auto& fits) {
    const auto found = std::ranges::find_if(markers, [&](const RequestTemplate& marker) {
      return !marker.answerPid && !unanswered_.LookAlike(marker, held) && fits(marker);
    });
    return found == markers.end() ? std::nullopt : std::optional(*found);
  };
  const auto isFresh = [this](const RequestTemplate& marker) { return !unanswered_.HasLookAlike(marker); };

  // In a silence the same one again, so that the others stay fresh.
  auto marker = first(known, [this](const RequestTemplate& one) { return one.bytes == lastMarker_; });
  if (!marker) marker = first(known, isFresh);
  // A control unit that was silent during its identification has answered none, but it is there now.
  if (!marker && isAfterDoubt && !others) marker = first(IdentifyRequests(), isFresh);
  if (marker) return marker;
  // One that is open itself gets there too, by one answer for each of its sendings.
  return first(known, [this](const RequestTemplate& one) { return !unanswered_.HoldsBack(one, Role::Marker, false); });
}

bool EcuLink::IsHeldBack(const Pending& request) const {
  return request.request.haste == Haste::None &&
         unanswered_.HoldsBack(request.request, request.Part(), request.command && request.mostSends == 1);
}

// While the control unit catches up, nothing is repeated or given up: more requests would only put it further behind.
bool EcuLink::IsWaitOver() const {
  if (!pending_) return now_ >= sendAt_;
  const bool isInTheWay = command_ && command_ != pending_->command && command_->request.haste != Haste::None;
  if (isInTheWay) return now_ >= std::min(sendAt_, pending_->activeAt + HasteWait);
  const bool needsNoAnswer = pending_->request.doneWhenSilent || pending_->IsStopInDoubt();
  return now_ >= sendAt_ && (needsNoAnswer || !unanswered_.IsCatchingUp(now_));
}

// The loop's own requests are given up early enough to try another before the link counts as lost.
bool EcuLink::MayRepeat() const {
  if (pending_->sends >= pending_->mostSends) return false;
  if (identifying_) return identifyWanted_ && !IsSilentAt(now_);
  if (pending_->command) return !IsWithdrawn();
  return !command_ && !pending_->isInDoubt && !IsSilentAt(now_ + pending_->wait);
}

void EcuLink::SendPending() {
  const RequestTemplate& request = pending_->request;
  ++pending_->sends;
  if (!hasEchoes_) pending_->isOnBus = true;
  pending_->activeAt = now_;
  sendAt_ = now_ + pending_->wait;
  if (request.sender == TesterMid) unanswered_.Add(request, pending_->Part(), pending_->sends > 1, now_, sendAt_);
  // Unlike a poll, a step of the identification doesn't come round again: it waits for a late answer, too.
  if (identifying_ && !pending_->isMarker && pending_->sends == pending_->mostSends) sendAt_ += LastIdentifyWait;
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
    if (now_ <= command_->sendBy && MaySend(command_->request)) return NextCommand();
    command_.reset();
    changed_.notify_all();
  }
  return pollsStopped_ ? std::nullopt : NextPoll();
}

EcuLink::Pending EcuLink::NextCommand() const {
  constexpr int UntilWithdrawn = std::numeric_limits<int>::max();
  const RequestTemplate& request = command_->request;
  if (request.doneWhenSilent) return Pending{request, command_, request.doneWhenSilent, 1};
  if (request.sendWithin) return Pending{request, command_, int(command_->deadline - now_), 1};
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
  return Pending{polls[step_], nullptr, wait, profile.repeats && !polls[step_].isSentOnce ? PollSends : 1};
}

// Its caller was told that it failed.
bool EcuLink::IsWithdrawn() const { return pending_->command && pending_->command != command_; }

void EcuLink::EndAnswered(const Answer& answer) {
  sendAt_ = now_ + pending_->hold + (identifying_ ? 0 : profile.gap);
  if (!pending_->isMarker) cycleAnswered_ = true;
  missedMarkers_ = 0;
  ++answers_;
  EndRequest(answer);
}

// The pending request is answered or given up.
void EcuLink::EndRequest(const Answer& answer) {
  if (!pending_->command) {
    if (!pending_->isMarker && !identifying_) CountPoll(pending_->request, answer);
    if (!pending_->isMarker) ++step_;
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
  unanswered_.EndSilence();
  sendAt_ = now_ + profile.gap;
  changed_.notify_all();
}

void EcuLink::Transmit(const Bytes& message, uint8_t priority, uint8_t sender) {
  Bytes bytes = {priority, sender};
  bytes.insert(bytes.end(), message.begin(), message.end());
  driver_->SendMessage(bytes);
}
