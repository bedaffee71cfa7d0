#pragma once

#include <atomic>
#include <condition_variable>
#include <memory>
#include <mutex>

#include "libs/ecu_link/ecu_operations.h"
#include "libs/ecu_link/fault_collection.h"
#include "libs/ecu_link/identity.h"
#include "libs/ecu_link/poll_tally.h"
#include "libs/ecu_link/unanswered_requests.h"
#include "libs/rp1210/rp1210_binder.h"
#include "platform/window_messages.h"
#include "platform/worker.h"

// How a family is written (bus_suspension_link.* is the smallest example): a class derived from EcuLink with
//   - a Profile: the family's addresses and times,
//   - IdentifyRequests and PollRequests: lists of requests as {command, parameters...}. They are built again before
//     each request, so they may depend on what was answered before. There is always something to poll.
//     All of them only read, for they also serve as markers (see EcuLink::Send),
//   - DecodeReply: one switch over the request's command that writes the status record. It serves identification, polls
//     and commands alike. False means: this doesn't answer the request; it is then asked again,
//   - DecodeParameter for J1587 parameters that the control unit sends unasked (or on RequestTemplate::ForParameter),
//   - the operations of ecu_operations.h that it serves, mostly one line: return Result(Run({0x21, a, b, c})).
//     What ends a movement or an output is a RequestTemplate::Stop. What writes, calibrates, resets or ends a session
//     is a RequestTemplate::Slow: its answer may take 5 s, and the control unit may be away for 3 s behind it. What
//     must not come twice is sent once (isSentOnce),
//   - IsGap, where the identity may hold a value that isn't the true one yet, and IsStale,
//     where an answer may still be an earlier request's,
//   - FaultCountsChanged, and OnLinkLost where the record knows "no value" marks.
// Run gives the answer's data, nothing when it was refused or didn't come within 2 s; WasRefused tells which. What only
// reads is a RequestTemplate::Harmless: nothing else but stops goes out while the link is lost.
// Repeating, echoes, pauses, access, fault lists, clearing, gaps in the identity, lost links and disconnecting are done
// here. A stop takes its turn from any other call, and ends the operations of all other threads. The Decode functions
// and OnLinkLost run on the loop's thread, the operations on the caller's; those write the record through WriteRecord
// only, since it may be gone when they end. Tests use tests/link_fixture.h.

// Times are milliseconds.
struct Profile {
  const char* settings;  // the family's section of the ECU settings
  uint8_t ecuMid;
  Bytes mids;  // let through by the adapter, 172 among them

  // Identification: each request is sent this often, this far apart, then given up. Some control units want a random
  // pause before they are asked again.
  int identifyWait, identifySends;
  bool identifyPause;
  int identifySilence;  // ends the identification

  uint8_t pollPriority;
  int gap;                                   // before each poll and command
  int commandWait, pollWait, firstPollWait;  // until it is sent again; firstPollWait after a whole cycle
  int silence;                               // means that the link is lost, when a sure answer is missing, too

  bool repeats = true;               // false: what isn't answered in its time has failed
  bool listsFaults = true;           // as PID 194; other lists are the family's business
  bool tellsStoredApart = false;     // the list names active faults only, others are the family's business
  bool postsDriverErrors = false;    // the window hears of the adapter's errors
  bool readsSecondPage = false;      // messages that begin with PID 255 are decoded
  RepeatedBytes repeatedBytes = {};  // tell answers apart that begin alike
  size_t escapeLength = 255;         // bytes behind an escape within a broadcast, before the next parameter
  std::vector<Bytes> tellWho = {};   // steps of the identification that tell one control unit from the next
};

// The access by seed and key: bytes before and after it come from the family's settings. Each is sent once.
struct SecurityAccess {
  RequestTemplate seedRequest = {0x07};
  const char* seedBytes = "SeedRequest";  // behind the seed request; null: none
  RequestTemplate keyRequest = {0x06};
  const char* toolBytes = nullptr;  // before the key; null: none
  const char* keyRule = "Key";
  int seedAt = 0;                     // in the answer's data
  const char* longKeyRule = nullptr;  // for a seed of four bytes; null: it has two
  bool isHighFirst = false;           // both on the wire; the rules want them low first
  int pause = 0;                      // between seed and key
  bool isWrong = false;               // a wrong key ends the access
};

// The link to one control unit. Its loop reads frames, notices a lost link and sends what is due: identification, then
// polls with the callers' commands between them.
class EcuLink : public EcuOperations {
 public:
  EcuLink(ConnectType type, Profile profile, std::unique_ptr<WireForm> wire = nullptr);

  // Loads the driver and connects: 0 to 127 is success.
  int Open(std::unique_ptr<Rp1210Binder> driver, const Rp1210Binder::Client& client, WindowHandle window);
  // Identifies the control unit, which takes up to 6 s, or 15 s more for what is missing, and goes on polling it. 0
  // also when it is silent.
  virtual int Start();
  // Ends what callers wait for with a failure, then the loop. Must run before the object goes.
  virtual void Close();

  ConnectType Type() const { return type_; }
  FaultCollection& Faults() { return faults_; }
  std::string DriverErrorText(int code);

  int ClearAllFaults() override;

  static bool WasRefused();  // the calling thread's last request; told once
  // A stop is about to come: until that is withdrawn, the commands of all threads fail at once, but for stops, and
  // those wait only briefly for their answers.
  virtual void ExpectStop(bool isExpected);

  // What a thread asks for while one lives is one operation. When another thread sends or expects a stop, or the link
  // is lost, it is over: none of its further requests goes out but stops. Each exported call is one.
  class Operation {
   public:
    explicit Operation(EcuLink& link);
    ~Operation();
    Operation(const Operation&) = delete;

   private:
    const bool isWithinAnother_;
  };

 protected:
  virtual std::vector<RequestTemplate> IdentifyRequests() = 0;
  virtual std::vector<RequestTemplate> PollRequests() = 0;
  virtual bool DecodeReply(View request, const Data& data) = 0;
  virtual void DecodeParameter(int /*pid*/, const Data&) {}
  virtual bool DecodeAcceptance(View request) { return DecodeReply(request, Data()); }  // a bare 4
  // The answer to a step of the identification that will be another one soon, such as a configuration of 0 for some
  // seconds after power on. It is decoded, and asked for again like one that didn't come.
  virtual bool IsGap(View /*request*/, const Data&) const { return false; }
  virtual bool IsStale(View /*answer*/) { return false; }  // it is an earlier request's, which is asked for again
  // A PID 254 that came in sections may be the identity, at fixed places and without an answer's head. Then the result
  // is the command that asks for it.
  virtual std::optional<uint8_t> DecodeIdentitySections(const Data&) { return std::nullopt; }
  virtual bool IsBare(View /*request*/, const Data&) const { return false; }  // the answer: the identity comes apart
  virtual void OnRefused(View /*request*/) {}
  virtual void OnRefusedLate(View /*request*/) {}  // it had counted as done by silence
  virtual void OnUntold(View /*poll*/) {}          // it was refused, or has gone unanswered in three cycles
  virtual void OnLinkLost() {}
  virtual std::optional<std::vector<RequestTemplate>> OtherMarkers() const { return std::nullopt; }  // than the usual
  virtual bool MaySend(const RequestTemplate&) { return true; }  // else the command fails
  virtual void FaultCountsChanged(int active, int inactive) = 0;

  // For callers' threads, so not for the Decode functions. Commands of several threads take turns.
  struct Answer {
    uint8_t id = 0;                           // its first byte or PID; 0: none came
    std::optional<Data> data = std::nullopt;  // nothing when it was refused or none came
    bool wasSent = false;                     // the request, and none waits to be repeated; told by Exchange
  };
  Answer Exchange(const RequestTemplate& request, int wait = 2000);
  std::optional<Data> Run(const RequestTemplate& request, int wait = 2000);
  std::optional<Data> Read(const RequestTemplate& request) { return Run(RequestTemplate::Harmless(request)); }
  virtual bool ConfirmAcceptance(const RequestTemplate&) { return true; }  // Run asks it after a bare 4
  static int Result(const std::optional<Data>& answer) { return answer ? 0 : 1; }
  int ReadWord(const RequestTemplate& request, uint8_t& first, uint8_t& second);  // the answer's first two bytes
  // Also 0 when the lock was open: the control unit then tells a seed of 0, and may refuse the key.
  int Unlock(const SecurityAccess& access);
  bool Identify();                // again
  bool WaitForAnyAnswer();        // within 2 s
  bool Pause(int duration);       // false when the link is closed or the operation is over meanwhile
  void PauseSending(bool pause);  // each pause needs its own end
  template <class Write>
  void WriteRecord(const Write& write) {
    const std::lock_guard lock(mutex_);
    if (!closed_) write();
  }

  // While one lives, commands follow each other without polls between them.
  class WithoutPolls {
   public:
    explicit WithoutPolls(EcuLink& link) : link_(link) { ++link_.pollsStopped_; }
    ~WithoutPolls() { --link_.pollsStopped_; }
    WithoutPolls(const WithoutPolls&) = delete;

   private:
    EcuLink& link_;
  };

  // For the Decode functions.
  bool IsIdentifying() const { return identifying_; }
  void SetType(ConnectType type) { type_ = type; }
  void TakeFaults(const std::vector<FaultRecord>& list);  // a whole one
  void AddStoredFault(const FaultRecord& fault);          // where they are told apart
  void ClearFaultRecords();                               // also within WriteRecord
  void DecodeParameters(View parameters);                 // a message inside another
  void Hold(int duration);                                // after this answer, nothing is sent

  // For any thread.
  void Post(int notice);
  Rp1210Binder& Driver() { return *driver_; }
  const EcuSettings& Settings() const { return settings_; }

  Profile profile;  // changed by the Decode functions only

 private:
  using Role = UnansweredRequests::Role;
  using Verdict = UnansweredRequests::Verdict;

  struct Command {
    RequestTemplate request;
    int64_t called, deadline;  // its caller's wait ends; an answer that is announced moves that
    int64_t sendBy;
    bool isSent = false;
    Answer answer = {};
  };
  struct Pending {
    RequestTemplate request;
    std::shared_ptr<Command> command;  // null for the loop's own requests
    int wait, mostSends;               // it is sent this far apart, this often, then given up
    Answer ifSilent = {};              // what it is given up with
    int sends = 0;
    int hold = 0;  // after its answer
    bool isOnBus = false;
    bool isMarker = false;
    bool isInDoubt = false;  // an answer came that may have been its own
    bool isProbed = false;   // a marker follows that
    int64_t sentAt = 0;
    int64_t activeAt = 0;  // when it, or a part of it or its answer, was last on the way

    Role Part() const { return command ? Role::Command : isMarker ? Role::Marker : Role::Own; }
    bool IsStopInDoubt() const { return isInDoubt && request.haste == Haste::Stop; }
    View CommandBytes() const { return request.answerPid ? View() : View(request.bytes); }
  };

  bool AwaitTurn(std::unique_lock<std::mutex>& lock, int longest, const std::function<bool()>& isOver);
  bool TakeTurn(std::unique_lock<std::mutex>& lock);
  void Interrupt();
  std::function<bool()> IsOperationOver() const;  // the calling thread's
  bool WaitForIdentification(std::unique_lock<std::mutex>& lock);

  int Step();  // one turn of the loop; the time until the next
  std::optional<J1708Frame> Parse(View received);
  void OnReadError(int code);
  void Take(const J1708Frame& frame);
  void Decode(const J1708Frame& frame);
  bool TakeIdentitySections(const Data& data);
  void TakeReply(View data);
  void TakeDoubtfulReply(View answer);
  void AskAgain();
  void TakePendingsReply(View answer);
  void Await(int longest);
  bool AnnouncesSeed(const Answer& answer);
  void AwaitNextPart();
  void TakeParameter(int pid, const Data& data);
  void TakeFaultList(const Data& data);
  void CountPoll(const RequestTemplate& poll, const Answer& answer);
  void CountMissedMarker();
  void Supervise();
  bool IsSilentAt(int64_t time) const;
  bool IsSureOfAnswer(const RequestTemplate& request, Role role) const;
  std::optional<RequestTemplate> Question();
  void LinkIsLost();
  void Send();
  bool IsWaitOver() const;
  std::optional<Pending> BehindMarker(const Pending& request, bool isAfterDoubt);
  std::optional<RequestTemplate> ChooseMarker(const RequestTemplate& held, bool isAfterDoubt);
  bool NeedsProbe() const;
  bool SendProbe();
  void SendPending();
  std::optional<Pending> NextRequest();
  std::optional<Pending> NextStep();
  void DecodeStepsInOrder();
  Pending NextCommand() const;
  std::optional<Pending> NextPoll();
  bool IsWithdrawn() const;
  bool IsStep() const { return identifying_ && pending_->Part() == Role::Own; }  // the pending request
  bool MayRepeat() const;
  bool IsHeldBack(const Pending& request) const;
  void EndAnswered(const Answer& answer);
  void EndRequest(const Answer& answer);
  void EndIdentification();
  void Transmit(const Bytes& message, uint8_t priority, uint8_t sender = TesterMid);

  std::atomic<ConnectType> type_;
  const std::unique_ptr<WireForm> wire_;
  const EcuSettings settings_;
  std::unique_ptr<Rp1210Binder> driver_;
  WindowHandle window_ = nullptr;
  uint32_t windowMessage_ = 0;
  bool isEchoOn_ = false;
  FaultCollection faults_;
  std::atomic<int> pollsStopped_ = 0;
  std::atomic<bool> isLockOpen_ = false;  // no other seed has followed one of 0, and nothing was refused since
  std::atomic<int> interruptions_ = 0;    // by stops and losses; an operation begins without waiting for the loop

  // Guards everything below. The loop holds it except while it reads from the adapter.
  std::mutex mutex_;
  std::condition_variable changed_;

  bool started_ = false, closed_ = false;
  std::shared_ptr<Command> command_;  // whose turn it is; null when it has ended or its caller has gone
  bool identifyWanted_ = false, identifying_ = false;
  int pauses_ = 0;
  bool isStopExpected_ = false;
  uint32_t answers_ = 0;

  Identity identity_;
  std::optional<Pending> pending_;  // the last request, until it is answered or given up
  size_t poll_ = 0;                 // of the cycle
  UnansweredRequests unanswered_;
  std::set<Bytes> answered_;  // polls and steps of the identification that have brought something
  size_t missedMarkers_ = 0;  // in a row
  int64_t now_ = 0, sendAt_ = 0, lastHeard_ = 0;
  int64_t awayUntil_ = 0;  // it may be at work or away, so its silence means nothing. Past when it has answered since
  bool cycleAnswered_ = false, lossPosted_ = false, hasEchoes_ = false;
  int readError_ = 0;  // of the adapter, until the next frame
  MultiSectionCollection sections_;
  Bytes endedStep_;  // by an identity in sections, without an answer of its own
  PollTally tally_;

  Worker loop_;
};
