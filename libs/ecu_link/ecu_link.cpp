#include "libs/ecu_link/ecu_link.h"

#include <QRandomGenerator>

#include "libs/ecu_link/bus_monitor.h"
#include "platform/clock.h"

namespace {

constexpr int IdentifyTime = 6000, CommandTime = 2000;
constexpr int GapTime = 15000;                               // more, for what is missing
constexpr int SlowTime = 5000, AwayTime = 3000;              // for RequestTemplate::isSlow
constexpr int AnnouncedTime = 5000, LongestCommand = 30000;  // behind an answer that only announces the final one
constexpr int64_t Forever = std::numeric_limits<int64_t>::max();
constexpr int PollSends = 5, SlowSends = 5;
constexpr int LastIdentifyWait = 400;  // more, before a step of the identification is given up
constexpr int SlowAnswer = 650;        // usual, however soon a request is repeated
constexpr int HasteWait = 100;         // of a request in haste, for the answer to the one before
constexpr uint8_t CommandPriority = 1;
constexpr size_t EchoPlace = 4;  // of the echo byte in the adapter's messages

// The adapter's errors that mean a lost link.
constexpr int InvalidClient = 129, HardwareNotResponding = 142, ClientDisconnected = 148;

thread_local bool wasRefused = false;
thread_local std::optional<int> operationBegan;  // the count of interruptions then

}  // namespace

EcuLink::EcuLink(ConnectType type, Profile profile, std::unique_ptr<WireForm> wire)
    : profile(std::move(profile)),
      type_(type),
      wire_(wire ? std::move(wire) : std::make_unique<WireForm>(this->profile.ecuMid)),
      settings_(this->profile.settings),
      identity_(this->profile.tellWho),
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

EcuLink::Operation::Operation(EcuLink& link) : isWithinAnother_(operationBegan.has_value()) {
  if (!isWithinAnother_) operationBegan = link.interruptions_;
}
EcuLink::Operation::~Operation() {
  if (!isWithinAnother_) operationBegan.reset();
}

// To be asked under the lock, by any thread.
std::function<bool()> EcuLink::IsOperationOver() const {
  return [this, began = operationBegan] { return closed_ || (began && *began != interruptions_); };
}

// Ends all operations but the calling thread's own. What has gone out isn't repeated, but may still be answered.
void EcuLink::Interrupt() {
  if (operationBegan == interruptions_) ++*operationBegan;
  ++interruptions_;
  const bool isStop = command_ && command_->request.haste == Haste::Stop;
  if (command_ && !isStop && !command_->isSent) command_.reset();
  if (pending_ && pending_->command && !isStop) pending_->mostSends = 0;
  changed_.notify_all();
}

// Waits until no other thread's command or identification is under way; 0: however long that takes.
bool EcuLink::AwaitTurn(std::unique_lock<std::mutex>& lock, int longest, const std::function<bool()>& isOver) {
  const auto isFree = [&] { return (!command_ && !identifyWanted_) || isOver(); };
  return Clock::WaitFor(changed_, lock, longest ? longest : Forever, isFree) && started_ && !isOver();
}

// For a stop. Only another stop that is under way may be answered first, and goes out in any case.
bool EcuLink::TakeTurn(std::unique_lock<std::mutex>& lock) {
  Interrupt();
  const auto isFree = [this] { return closed_ || !command_; };
  const auto mayTake = [&] { return isFree() || command_->isSent || command_->request.haste != Haste::Stop; };
  Clock::WaitFor(changed_, lock, HasteWait, isFree);
  Clock::WaitFor(changed_, lock, HasteWait, mayTake);
  return started_ && !closed_;
}

EcuLink::Answer EcuLink::Exchange(const RequestTemplate& request, int wait) {
  const int64_t called = Clock::Now();
  const bool isStop = request.haste == Haste::Stop;
  wasRefused = false;
  std::unique_lock lock(mutex_);
  const auto isOver = [&, began = operationBegan.value_or(interruptions_)] {
    const bool isBarred = isStopExpected_ || interruptions_ != began || (lossPosted_ && !request.isHarmless);
    return closed_ || (!isStop && isBarred);
  };
  if (!(isStop ? TakeTurn(lock) : AwaitTurn(lock, request.sendWithin, isOver))) return {};
  if (request.sendWithin) wait -= int(Clock::Now() - called);
  const int64_t sendBy = request.sendWithin ? called + request.sendWithin : Forever;
  if (request.isSlow) wait = std::max(wait, SlowTime);
  const int64_t start = request.sendWithin ? Clock::Now() : std::max(Clock::Now(), awayUntil_);
  const auto command = std::make_shared<Command>(Command{request, called, start + wait, sendBy});
  command_ = command;
  changed_.notify_all();
  if (isStop && isStopExpected_) command->deadline = Clock::Now() + 2 * HasteWait;
  const auto hasEnded = [&] { return command_ != command || closed_; };
  while (!hasEnded() && Clock::Now() < command->deadline) {
    const auto hasChanged = [&, deadline = command->deadline] { return hasEnded() || command->deadline < deadline; };
    Clock::WaitFor(changed_, lock, command->deadline - Clock::Now(), hasChanged);
  }
  if (command_ == command && !closed_) {
    command_.reset();
    changed_.notify_all();
  }
  wasRefused = command->answer.id && !command->answer.data;
  command->answer.wasSent = command->isSent;
  return command->answer;
}

bool EcuLink::WasRefused() { return std::exchange(wasRefused, false); }

void EcuLink::ExpectStop(bool isExpected) {
  const std::lock_guard lock(mutex_);
  isStopExpected_ = isExpected;
  if (!isExpected) return;
  Interrupt();
  if (command_ && command_->request.haste != Haste::Stop) command_.reset();
  if (command_)
    command_->deadline = std::min(command_->deadline, Clock::Now() + (command_->isSent ? 1 : 2) * HasteWait);
}

std::optional<Data> EcuLink::Run(const RequestTemplate& request, int wait) {
  const Answer answer = Exchange(request, wait);
  if (answer.id == Reply::Accepts && !ConfirmAcceptance(request)) return std::nullopt;
  return answer.data;
}

int EcuLink::ReadWord(const RequestTemplate& request, uint8_t& first, uint8_t& second) {
  first = second = 0;
  const auto answer = Read(request);
  if (!answer || answer->size() < 2) return 1;
  first = (*answer)[0];
  second = (*answer)[1];
  return 0;
}

// A control unit may draw a new seed for each request, and takes only the last one's key. So when no answer has come,
// the second request waits until the first one is settled.
int EcuLink::Unlock(const SecurityAccess& access) {
  const Operation steps(*this);
  constexpr size_t SeedLength = 2, LongSeedLength = 4;
  const auto append = [this](RequestTemplate& request, const char* setting) {
    if (!setting) return true;
    const auto bytes = settings_.FixedBytes(setting);
    if (bytes) request.bytes.insert(request.bytes.end(), bytes->begin(), bytes->end());
    return bytes.has_value();
  };
  RequestTemplate seedRequest = access.seedRequest, keyRequest = access.keyRequest;
  if (!append(seedRequest, access.seedBytes) || !append(keyRequest, access.toolBytes)) return 1;
  seedRequest.seedAt = access.seedAt;
  seedRequest.isSentOnce = keyRequest.isSentOnce = true;

  Answer answer = Exchange(seedRequest);
  if (answer.id == 0) answer = Exchange(seedRequest);
  if (!answer.data || answer.data->size() < access.seedAt + SeedLength) return 1;
  Bytes seed(answer.data->begin() + access.seedAt, answer.data->end());
  const bool isLong = access.longKeyRule && seed.size() >= LongSeedLength;
  seed.resize(isLong ? LongSeedLength : SeedLength);
  if (access.isHighFirst) std::ranges::reverse(seed);
  auto key = settings_.Key(seed, isLong ? access.longKeyRule : access.keyRule);
  if (!key || !Pause(access.pause)) return 1;
  if (access.isWrong) ++key->front();
  if (access.isHighFirst) std::ranges::reverse(*key);
  keyRequest.bytes.insert(keyRequest.bytes.end(), key->begin(), key->end());
  const bool isOpen = std::ranges::count(seed, 0) == ptrdiff_t(seed.size());
  const bool wasAwaited = !isLockOpen_.exchange(false);
  const bool isTaken = Run(keyRequest).has_value(), isRefused = isOpen && WasRefused();
  isLockOpen_ = isOpen && (isTaken || (isRefused && wasAwaited));
  return isTaken || isRefused ? 0 : 1;
}

// A control unit that refuses may have nothing to clear, so its list is read anew in any case.
int EcuLink::ClearAllFaults() {
  const auto request = RequestTemplate::Parameters({Pid::FaultRequest, 3, profile.ecuMid, 1, 0xB0}, Pid::FaultAnswer);
  const int result = Result(Run(RequestTemplate::Slow(request)));
  if (result) WriteRecord([this] { ClearFaultRecords(); });
  return result;
}

bool EcuLink::Identify() {
  std::unique_lock lock(mutex_);
  if (!AwaitTurn(lock, 0, [this] { return closed_; })) return false;
  identifyWanted_ = true;
  return WaitForIdentification(lock);
}

bool EcuLink::WaitForIdentification(std::unique_lock<std::mutex>& lock) {
  const auto hasEnded = [this] { return !identifyWanted_ || closed_; };
  const bool ended = Clock::WaitFor(changed_, lock, IdentifyTime, hasEnded) ||
                     (identity_.HasAnswers() && Clock::WaitFor(changed_, lock, GapTime, hasEnded));
  identifyWanted_ = false;
  changed_.notify_all();
  return ended && !closed_;
}

bool EcuLink::WaitForAnyAnswer() {
  std::unique_lock lock(mutex_);
  const uint32_t before = answers_;
  const int64_t wait = std::max<int64_t>(awayUntil_ - Clock::Now(), 0) + CommandTime;
  const auto isOver = IsOperationOver();
  const auto isDone = [&] { return answers_ != before || isOver(); };
  return started_ && Clock::WaitFor(changed_, lock, wait, isDone) && !isOver();
}

bool EcuLink::Pause(int duration) {
  std::unique_lock lock(mutex_);
  return !Clock::WaitFor(changed_, lock, duration, IsOperationOver());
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
    EndAnswered({.id = uint8_t(pid), .data = accepted ? std::optional(data) : std::nullopt});
}

// The identity ends the step or the marker that waits, unless it is the late answer to an earlier one. Behind a bare
// answer to its own request it ends the next step. That may still be answered, or is asked for again, and settled when
// the identity comes once more in place of its answer.
bool EcuLink::TakeIdentitySections(const Data& data) {
  const auto command = DecodeIdentitySections(data);
  if (!command || data.size() < 2) return false;
  const Bytes request = {*command};
  const Data identity(View(data).subspan(2));  // as DecodeReply takes it
  const View awaited = pending_ ? pending_->CommandBytes() : View();
  const Verdict verdict = unanswered_.StrikeOff(request, awaited, now_);
  const bool isAwaited = !awaited.empty() && !pending_->command && verdict.answer == Verdict::Trusted;
  if (isAwaited && awaited[0] == *command) {
    EndAnswered({.id = *command, .data = identity});
  } else if (identity_.IsAnothers(request, identity)) {
    LinkIsLost();
  } else if (isAwaited && IsStep() && pending_->request.bytes == endedStep_) {
    EndAnswered({.id = *command});
  } else if (answered_.contains(request) && !identity_.Told(request)) {
    identity_.Take(request, identity, false);
    if (!isAwaited || !IsStep()) return true;
    endedStep_ = pending_->request.bytes;
    EndRequest({});
    sendAt_ = now_;
  }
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
  if (const Reply late = ReadReply(endedStep_, *answer); identifying_ && late.kind == Reply::Answered)
    identity_.Take(endedStep_, Data(late.data), false);
  const Verdict verdict = unanswered_.StrikeOff(*answer, awaited, now_);
  const bool isStale = !answer->empty() && IsStale(*answer);
  // Where silence means success, no refusal may be overlooked, whatever it names.
  const bool isRefusal = !answer->empty() && ((*answer)[0] == Reply::Refuses || (*answer)[0] == Kwp::Refusal);
  if (isRefusal && !awaited.empty() && pending_->request.doneWhenSilent) return EndAnswered({.id = (*answer)[0]});

  if (!verdict.refusedLate.empty()) OnRefusedLate(verdict.refusedLate);
  if (isRefusal && answer->size() > 2 && (*answer)[2] == Kwp::Pending) awayUntil_ = now_ + AnnouncedTime;
  if (verdict.mayEndSlowWork) awayUntil_ = now_ + AwayTime;
  if (verdict.answer != Verdict::Trusted) sendAt_ = std::max(sendAt_, now_ + profile.gap);
  const bool isProvedLost =
      pending_ && (pending_->request.isSlow || pending_->IsStopInDoubt()) && !unanswered_.IsOpen(pending_->request);
  if (verdict.answer == Verdict::Earlier && isProvedLost) {
    sendAt_ = now_ + profile.gap;
    awayUntil_ = 0;
  }
  if (awaited.empty()) return;
  if (verdict.answer == Verdict::Trusted) isStale ? AskAgain() : TakePendingsReply(*answer);
  if (verdict.answer == Verdict::Doubtful) TakeDoubtfulReply(*answer);
}

// It is as if none had come. Only, a command that may have been refused isn't repeated: it fails unless another answer
// follows.
void EcuLink::TakeDoubtfulReply(View answer) {
  pending_->isInDoubt = true;
  if (pending_->request.haste == Haste::Stop)
    sendAt_ = now_ + profile.gap;
  else if (pending_->command && ReadReply(pending_->request, answer).kind == Reply::Refused)
    pending_->mostSends = pending_->sends;
}

void EcuLink::AskAgain() {
  --pending_->sends;
  sendAt_ = now_ + profile.gap;
  if (pending_->command) pending_->command->deadline = std::max(pending_->command->deadline, now_ + CommandTime);
}

void EcuLink::TakePendingsReply(View answer) {
  const RequestTemplate& request = pending_->request;
  const Reply reply = ReadReply(request, answer, profile.repeatedBytes);
  if (reply.kind == Reply::Other) return;
  pending_->isInDoubt = false;
  if (reply.kind == Reply::Busy) {
    constexpr int BusyTime = 300;
    if (pending_->command && !request.sendWithin) --pending_->sends;  // it hasn't been taken
    sendAt_ = now_ + (pending_->command ? BusyTime : pending_->wait);
  } else if (reply.kind == Reply::Pending) {
    pending_->mostSends = 1;
    Await(pending_->command ? AnnouncedTime : pending_->wait);
  } else if (reply.kind == Reply::Refused) {
    if (request.isSlow) isLockOpen_ = false;
    if (!pending_->isMarker) OnRefused(request.bytes);
    EndAnswered({.id = answer[0]});
  } else if (pending_->isMarker) {
    EndAnswered({.id = answer[0], .data = Data(reply.data)});
  } else {
    try {
      const Data data(reply.data);
      const bool isDecoded =
          reply.kind == Reply::Accepted ? DecodeAcceptance(request.bytes) : DecodeReply(request.bytes, data);
      const Answer whole = {.id = answer[0], .data = data};
      if (IsStep() && !isDecoded) identity_.Take(request.bytes, data, false);  // often enough in one round
      if (isDecoded && !AnnouncesSeed(whole)) EndAnswered(whole);
    } catch (const std::out_of_range&) {
    }
  }
}

// A first seed of 0 may be followed by the true one. It is what an open lock tells, too.
bool EcuLink::AnnouncesSeed(const Answer& answer) {
  const int seedAt = pending_->request.seedAt;
  if (seedAt < 0 || isLockOpen_ || pending_->ifSilent.data || answer.data->size() <= size_t(seedAt)) return false;
  if (std::any_of(answer.data->begin() + seedAt, answer.data->end(), [](uint8_t byte) { return byte != 0; }))
    return false;
  pending_->ifSilent = answer;
  awayUntil_ = 0;
  Await(CommandTime);
  return true;
}

// Its caller waits longer, too, but not for ever.
void EcuLink::Await(int longest) {
  sendAt_ = now_ + longest;
  if (!pending_->command) return;
  Command& command = *pending_->command;
  sendAt_ = std::min(sendAt_, command.called + LongestCommand);
  command.deadline = std::max(command.deadline, sendAt_ + profile.gap);
}

void EcuLink::AwaitNextPart() {
  pending_->activeAt = now_;
  sendAt_ = now_ + pending_->wait;
}

void EcuLink::Hold(int duration) { pending_->hold = duration; }

void EcuLink::TakeFaults(const std::vector<FaultRecord>& list) {
  faults_.TakeList(list, profile.tellsStoredApart);
  FaultCountsChanged(faults_.Count(false), faults_.Count(true));
}

void EcuLink::AddStoredFault(const FaultRecord& fault) {
  faults_.AddStored(fault);
  FaultCountsChanged(faults_.Count(false), faults_.Count(true));
}

void EcuLink::ClearFaultRecords() {
  sections_ = {};  // the rest of a list from before would bring its faults back
  faults_.Clear();
  FaultCountsChanged(0, 0);
}

// One that comes late or unasked is as good as its poll's answer.
void EcuLink::TakeFaultList(const Data& data) {
  TakeFaults(ParseFaultList(profile.ecuMid, data));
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
  const int longest = identifying_ ? profile.identifySilence : profile.silence;
  return since && time - std::max(*since, awayUntil_) + profile.gap > longest;
}

// A control unit may say nothing to a request that it doesn't know. So the link isn't lost before one was left
// unanswered behind it that it always answers. While sending is paused, its broadcasts must go on.
void EcuLink::Supervise() {
  constexpr int Dropout = 1750;     // more patience with one that was there a moment ago
  constexpr int Replugging = 2000;  // the cable may be at another vehicle then
  const int64_t time = identifying_ && identity_.HasAnswers() ? now_ - Dropout : now_;
  if (now_ - lastHeard_ > Replugging) identity_.Doubt();
  if (pauses_ > 0 ? now_ - lastHeard_ > profile.silence : IsSilentAt(time) && unanswered_.IsSureOneOverdue(now_))
    LinkIsLost();
}

// From one that has said nothing yet, every answer is due.
bool EcuLink::IsSureOfAnswer(const RequestTemplate& request, Role role) const {
  if (answered_.empty()) return true;
  if (role == Role::Command || now_ < awayUntil_) return false;
  return answered_.contains(request.bytes) || (role != Role::Own && OtherMarkers());
}

// Behind a silence, and before anything but a stop goes out, the control unit tells again
// what it told about itself at the identification.
std::optional<RequestTemplate> EcuLink::Question() {
  const auto step = identity_.Question();
  return step && MaySend(*step) ? std::optional<RequestTemplate>(*step) : std::nullopt;
}

// One that has said nothing to its identification has as much time again.
void EcuLink::LinkIsLost() {
  const bool wasThere = !identifying_ || identity_.HasAnswers();
  if (identifying_) EndIdentification();
  cycleAnswered_ = false;
  if (lossPosted_ || !wasThere) return;
  lossPosted_ = true;
  Interrupt();  // what was asked of this control unit must not reach another one
  isLockOpen_ = false;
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
    const bool mayBeAnswered = !std::exchange(pending_->isProbed, true) && unanswered_.IsOpen(pending_->request);
    if (mayBeAnswered && SendProbe()) return;  // its own answer comes before the marker's
    pending_.reset();                          // it begins anew
  }
  if (NeedsProbe() && (SendProbe() || pending_->request.isSlow)) return;
  if (pending_ && identifying_ && !pending_->command && command_ && command_->request.haste == Haste::Stop)
    pending_.reset();  // its step comes again
  if (pending_ && !MayRepeat()) {
    isAfterDoubt = pending_->isInDoubt && pending_->Part() == Role::Own && !identifying_ && !command_;
    if (pending_->isMarker) {
      CountMissedMarker();
      identity_.IsAnothers(pending_->request.bytes, std::nullopt);
    }
    EndRequest(Answer(pending_->ifSilent));
  } else if (pending_ && pending_->request.haste != Haste::Stop && !identifying_ && Question()) {
    if (pending_->command) pending_->command->isSent = false;
    pending_.reset();  // it begins anew behind the question
  }
  if (!pending_)
    if (const auto next = NextRequest()) pending_ = BehindMarker(*next, isAfterDoubt);
  if (pending_) SendPending();
}

// A control unit that is still at work must not find the same write again and again. So that is repeated only when it
// is proved lost, by the answer to a marker that was sent behind it. In a silence a marker takes the place of all that
// may be repeated, where there is one: it tells whether the control unit is still there.
bool EcuLink::NeedsProbe() const {
  if (!pending_ || !pending_->command || pending_->mostSends <= 1 || IsWithdrawn()) return false;
  const RequestTemplate& request = pending_->request;
  return request.haste == Haste::None && (request.isSlow ? unanswered_.IsOpen(request) : IsSilentAt(now_));
}

bool EcuLink::SendProbe() {
  constexpr int ProbeWait = 250;
  const auto marker = ChooseMarker(pending_->request, true);
  sendAt_ = now_ + ProbeWait;
  if (!marker) return false;
  unanswered_.Add(*marker, Role::Probe, IsSureOfAnswer(*marker, Role::Probe), now_, sendAt_);
  Transmit(wire_->Wrap(*marker), CommandPriority);
  return true;
}

// The request, or the marker that goes ahead of it; one also follows a doubtful answer to a poll, and silence
// to a command or a step of the identification, and a longer one to polls: it tells whether the control unit is still
// there. Without a marker the loop's own requests go out all the same, also in place of a command: StrikeOff distrusts
// their answers.
std::optional<EcuLink::Pending> EcuLink::BehindMarker(const Pending& request, bool isAfterDoubt) {
  const bool isHeldBack = IsHeldBack(request);
  if (request.request.haste == Haste::None)
    isAfterDoubt |= request.command ? unanswered_.IsSilentTo(Role::Command)
                                    : identifying_ && identity_.HasAnswers() && unanswered_.IsSilentTo(Role::Own);
  const bool isLate = !request.command && !identifying_ && IsSilentAt(now_ + request.wait);
  if (const auto marker =
          isHeldBack || isAfterDoubt || isLate ? ChooseMarker(request.request, isAfterDoubt) : std::nullopt) {
    const int wait = identifying_ ? profile.identifyWait : profile.pollWait;
    return Pending{.request = *marker, .command = nullptr, .wait = wait, .mostSends = 1, .isMarker = true};
  }
  if (!isHeldBack || !request.command) return request;
  return pollsStopped_ ? std::nullopt : NextPoll();
}

std::optional<RequestTemplate> EcuLink::ChooseMarker(const RequestTemplate& held, bool isAfterDoubt) {
  if (const auto others = OtherMarkers()) return unanswered_.ChooseMarker(*others, held);
  auto reads = IdentifyRequests();
  std::ranges::copy(PollRequests(), std::back_inserter(reads));
  std::erase_if(reads, [this](const RequestTemplate& read) { return !answered_.contains(read.bytes); });
  // A control unit that was silent during its identification has answered none, but it is there now.
  if (isAfterDoubt) std::ranges::copy(IdentifyRequests(), std::back_inserter(reads));
  return unanswered_.ChooseMarker(reads, held);
}

// What is sent once must find the control unit there.
bool EcuLink::IsHeldBack(const Pending& request) const {
  const bool isSentOnce = request.command && request.mostSends == 1;
  return request.request.haste == Haste::None &&
         ((isSentOnce && now_ < awayUntil_) || unanswered_.HoldsBack(request.request, request.Part(), isSentOnce));
}

// While the control unit catches up, nothing is repeated or given up: more requests would only put it further behind.
bool EcuLink::IsWaitOver() const {
  if (command_ && command_->request.haste != Haste::None && (!pending_ || pending_->command != command_)) {
    const bool isItsMarker =
        pending_ && pending_->isMarker && pending_->sentAt > command_->called && command_->request.haste != Haste::Stop;
    return now_ >= std::min(sendAt_, isItsMarker ? pending_->sentAt + 2 * HasteWait : command_->called + HasteWait);
  }
  if (!pending_) return now_ >= sendAt_;
  if (IsWithdrawn() && now_ >= pending_->activeAt + 2 * HasteWait) return !unanswered_.IsCatchingUp(now_);
  const bool needsNoAnswer = pending_->ifSilent.data || pending_->IsStopInDoubt();
  return now_ >= sendAt_ && (needsNoAnswer || !unanswered_.IsCatchingUp(now_));
}

// The loop's own requests are given up early enough to try another before the link counts as lost.
bool EcuLink::MayRepeat() const {
  if (pending_->sends >= pending_->mostSends) return false;
  if (pending_->command) return !IsWithdrawn();
  if (identifying_) return identifyWanted_ && !IsSilentAt(now_);
  return !command_ && !pending_->isInDoubt && !IsSilentAt(now_ + pending_->wait);
}

void EcuLink::SendPending() {
  const RequestTemplate& request = pending_->request;
  ++pending_->sends;
  if (!hasEchoes_) pending_->isOnBus = true;
  pending_->sentAt = pending_->activeAt = now_;
  sendAt_ = now_ + pending_->wait;
  if (pending_->command) {
    pending_->command->isSent = true;
    changed_.notify_all();
  }
  if (request.isSlow) awayUntil_ = now_ + SlowTime;
  if (request.sender == TesterMid) {
    const bool isSure = pending_->sends == 1 && IsSureOfAnswer(request, pending_->Part());
    unanswered_.Add(request, pending_->Part(), isSure, now_, sendAt_);
  }
  // Unlike a poll, a step of the identification doesn't come round again: it waits for a late answer, too.
  const bool isStep = IsStep();
  if (isStep && pending_->sends == pending_->mostSends) sendAt_ += LastIdentifyWait;
  if (isStep && profile.identifyPause) sendAt_ += QRandomGenerator::global()->bounded(15, 31);
  const uint8_t usual = pending_->command || identifying_ ? CommandPriority : profile.pollPriority;
  Transmit(wire_->Wrap(request), request.priority ? request.priority : usual, request.sender);
}

std::optional<EcuLink::Pending> EcuLink::NextRequest() {
  const bool isStop = command_ && command_->request.haste == Haste::Stop;
  if (identifyWanted_ && !identifying_ && !isStop) {
    identifying_ = true;
    identity_.Begin();
  }
  if (identifying_ && !isStop) return NextStep();
  if (const auto question = isStop ? std::nullopt : Question())
    return Pending{.request = *question,
                   .command = nullptr,
                   .wait = std::max(profile.pollWait, SlowAnswer),
                   .mostSends = 1,
                   .isMarker = true};
  if (command_) {
    if (now_ <= command_->sendBy && MaySend(command_->request)) return NextCommand();
    command_.reset();
    changed_.notify_all();
  }
  return pollsStopped_ ? std::nullopt : NextPoll();
}

std::optional<EcuLink::Pending> EcuLink::NextStep() {
  const auto steps = IdentifyRequests();
  if (const auto step = identifyWanted_ ? identity_.Next(steps) : std::nullopt)
    return Pending{*step, nullptr, profile.identifyWait, identity_.IsFirstRound() ? profile.identifySends : 1};
  if (const auto pause = identifyWanted_ ? identity_.NextRound(steps) : std::nullopt) {
    sendAt_ = now_ + *pause;
  } else {
    DecodeStepsInOrder();
    EndIdentification();
  }
  return std::nullopt;
}

// Families put words together as they come. One that came later still completes them in this way.
void EcuLink::DecodeStepsInOrder() {
  for (size_t step = 0; step < IdentifyRequests().size(); ++step) {
    const Bytes request = IdentifyRequests()[step].bytes;
    try {
      if (const Data* answer = identity_.Told(request)) DecodeReply(request, *answer);
    } catch (const std::out_of_range&) {
    }
  }
}

EcuLink::Pending EcuLink::NextCommand() const {
  constexpr int UntilWithdrawn = std::numeric_limits<int>::max();
  const RequestTemplate& request = command_->request;
  if (request.doneWhenSilent) return Pending{request, command_, request.doneWhenSilent, 1, {.data = Data()}};
  if (request.sendWithin) return Pending{request, command_, int(command_->deadline - now_), 1};
  if (request.isSlow && (request.isSentOnce || !profile.repeats)) return Pending{request, command_, SlowTime, 1};
  if (request.isSentOnce) return Pending{request, command_, CommandTime, 1};
  const int mostSends = !profile.repeats ? 1 : request.isSlow ? SlowSends : UntilWithdrawn;
  return Pending{request, command_, profile.commandWait, mostSends};
}

std::optional<EcuLink::Pending> EcuLink::NextPoll() {
  const auto polls = PollRequests();
  if (poll_ >= polls.size()) {
    if (cycleAnswered_) {
      lossPosted_ = false;
      Post(LinkNotice::Good);
    }
    cycleAnswered_ = false;
    poll_ = 0;
  }
  const int wait = poll_ == 0 ? profile.firstPollWait : profile.pollWait;
  return Pending{polls[poll_], nullptr, wait, profile.repeats && !polls[poll_].isSentOnce ? PollSends : 1};
}

// Its caller was told that it failed.
bool EcuLink::IsWithdrawn() const { return pending_->command && pending_->command != command_; }

void EcuLink::EndAnswered(const Answer& answer) {
  sendAt_ = now_ + pending_->hold + (identifying_ ? 0 : profile.gap);
  awayUntil_ = pending_->request.isSlow && answer.data ? now_ + AwayTime : 0;
  if (!pending_->isMarker) cycleAnswered_ = true;
  if (!pending_->command && answer.data) answered_.insert(pending_->request.bytes);
  missedMarkers_ = 0;
  ++answers_;
  const Bytes& request = pending_->request.bytes;
  const auto told = answer.data && IsBare(request, *answer.data) ? std::nullopt : answer.data;
  const bool isAnothers = !pending_->command && identity_.IsAnothers(request, told);
  if (IsStep()) identity_.Take(request, told, answer.data && IsGap(request, *answer.data));
  EndRequest(answer);
  if (isAnothers) LinkIsLost();
}

// The pending request is answered or given up.
void EcuLink::EndRequest(const Answer& answer) {
  if (!pending_->command) {
    if (IsStep()) {
      identity_.EndStep(pending_->request.bytes);
    } else if (!pending_->isMarker) {
      CountPoll(pending_->request, answer);
      ++poll_;
    }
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
  poll_ = 0;
  if (answered_.empty()) {  // it has as much time again
    lastHeard_ = now_;
    unanswered_.EndSilence();
  }
  sendAt_ = now_ + profile.gap;
  changed_.notify_all();
}

void EcuLink::Transmit(const Bytes& message, uint8_t priority, uint8_t sender) {
  Bytes bytes = {priority, sender};
  bytes.insert(bytes.end(), message.begin(), message.end());
  driver_->SendMessage(bytes);
}
