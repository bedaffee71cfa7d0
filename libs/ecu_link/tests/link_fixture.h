#pragma once

#include <gmock/gmock.h>

#include <QCoreApplication>
#include <deque>

#include "libs/ecu_link/ecu_link.h"
#include "platform/clock.h"
#include "platform/suite_setup/setup.h"

// An adapter with one control unit that answers from a table.
class FakeDriver : public Rp1210Binder {
 public:
  explicit FakeDriver(uint8_t ecuMid) : ecuMid_(ecuMid) {}

  // "14 21" is answered by "14 34 12"; without the parameters by the same bytes whatever they are. Several answers
  // come one after the other. An empty text means silence.
  void Answer(const char* command, std::vector<const char*> answers) {
    const std::lock_guard lock(mutex_);
    answers_[command] = {};
    for (const char* answer : answers)
      if (*answer) answers_[command].push_back(Envelope(ecuMid_, TesterMid, answer));
  }
  // The same with whole messages as answers.
  void AnswerByMessages(const char* command, std::vector<const char*> answers) {
    const std::lock_guard lock(mutex_);
    answers_[command] = {};
    for (const char* answer : answers) answers_[command].push_back(FromHex(answer));
  }
  // The same for J1587 parameters: "80 C2 88" by "88 C2 02 01 13".
  void AnswerMessage(const char* request, std::vector<const char*> answers) {
    AnswerByMessages((std::string("=") + request).c_str(), std::move(answers));
  }

  // For a control unit whose messages travel in parts of 7 bytes: requests and answers are the whole ones here, too.
  void SpeakInParts() { inParts_ = true; }

  void Hear(const char* message) { Arrive(FromHex(message), 0); }  // something that comes unasked
  void SetSilent(bool silent) { silent_ = silent; }
  void SetLatency(int64_t latency) { latency_ = latency; }
  // Decides for each request, as Sent() tells it, how long its answer takes; nothing: it is lost. On the loop's thread.
  using Fate = std::function<std::optional<int64_t>(const std::string& request)>;
  void SetFate(Fate fate) {
    const std::lock_guard lock(mutex_);
    fate_ = std::move(fate);
  }
  void FailReads(int code) { readError_ = code; }

  // What was sent, from the PID on and for commands without their envelope: "14 21".
  std::vector<std::string> Sent() {
    const std::lock_guard lock(mutex_);
    return sent_;
  }
  int CountSent(const std::string& request) { return int(std::ranges::count(Sent(), request)); }
  void ForgetSent() {
    const std::lock_guard lock(mutex_);
    sent_.clear();
  }

  int16_t LoadAndConnect(const Client&) override { return 1; }
  int16_t ClientDisconnect() override { return 0; }
  int16_t SendCommand(int16_t, View) override { return 0; }

  int16_t ReadMessage(std::span<uint8_t> buffer, bool) override {
    const std::lock_guard lock(mutex_);
    if (readError_) return -readError_;
    if (arriving_.empty() || arriving_.front().first > Clock::Now()) return 0;
    const Bytes message = std::move(arriving_.front().second);
    arriving_.pop_front();
    std::ranges::copy(message, buffer.begin());
    return message.size();
  }

  int16_t SendMessage(View message, bool, bool) override {
    const View frame = message.subspan(1);  // behind the priority
    Arrive(Bytes(frame.begin(), frame.end()), 0, true);
    const bool isCommand = frame.size() > 3 && frame[1] == Pid::Escape && frame[2] == ecuMid_;
    std::optional<Bytes> whole;
    if (inParts_ && isCommand && !(whole = TakePart(frame.subspan(3)))) return 0;
    const std::string text = ToHex(whole ? View(*whole) : frame.subspan(isCommand ? 3 : 1));
    const std::string key = isCommand ? text : "=" + text;
    std::vector<Bytes> answers;
    std::optional<int64_t> latency = latency_;
    {
      const std::lock_guard lock(mutex_);
      sent_.push_back(text);
      if (fate_) latency = fate_(text);
      const auto exact = answers_.find(key), any = answers_.find(key.substr(0, isCommand ? 2 : 3));
      if (exact != answers_.end())
        answers = exact->second;
      else if (any != answers_.end())
        answers = any->second;
    }
    if (!silent_ && latency)
      for (const Bytes& answer : answers) whole ? ArriveInParts(answer, *latency) : Arrive(answer, *latency);
    return 0;
  }

  static Bytes FromHex(const char* text) {
    const QByteArray bytes = QByteArray::fromHex(text);
    return Bytes(bytes.begin(), bytes.end());
  }
  static std::string ToHex(View bytes) {
    return QByteArray(reinterpret_cast<const char*>(bytes.data()), bytes.size()).toHex(' ').toUpper().toStdString();
  }

 private:
  static Bytes Envelope(uint8_t from, uint8_t to, const char* content) {
    Bytes frame = {from, Pid::Escape, to};
    const Bytes bytes = FromHex(content);
    frame.insert(frame.end(), bytes.begin(), bytes.end());
    return frame;
  }

  std::optional<Bytes> TakePart(View part) {
    constexpr uint8_t FlowControl = 0x30, FirstPart = 0x10;
    if (part[0] == FlowControl)
      for (const Bytes& next : std::exchange(parts_, {})) Arrive(next, latency_);
    if (part[0] == FirstPart && !silent_) Arrive(Envelope(ecuMid_, TesterMid, "30 00 0A FF FF FF FF"), latency_);
    return joiner_.Add(part);
  }
  void ArriveInParts(const Bytes& answer, int64_t latency) {
    for (Bytes part : SplitMessage(View(answer).subspan(3), 7)) {
      part.insert(part.begin(), answer.begin(), answer.begin() + 3);
      parts_.push_back(part);
    }
    Arrive(parts_.front(), latency);
    parts_.erase(parts_.begin());
  }

  void Arrive(Bytes frame, int64_t latency, bool isEcho = false) {
    const uint32_t now = Clock::Now();
    frame.insert(frame.begin(), {uint8_t(now >> 24), uint8_t(now >> 16), uint8_t(now >> 8), uint8_t(now), isEcho});
    const std::lock_guard lock(mutex_);
    if (latency > 0) lastDue_ = std::max(now + latency, lastDue_);  // its answers keep their order
    const int64_t due = latency > 0 ? lastDue_ : now;
    const auto later = std::ranges::find_if(arriving_, [due](const auto& other) { return other.first > due; });
    arriving_.insert(later, {due, std::move(frame)});
  }

  const uint8_t ecuMid_;
  std::mutex mutex_;
  std::map<std::string, std::vector<Bytes>> answers_;
  std::vector<std::string> sent_;
  Fate fate_;
  bool inParts_ = false;
  FrameJoiner joiner_;                              // of requests
  std::vector<Bytes> parts_;                        // of the answer, still to send
  std::deque<std::pair<int64_t, Bytes>> arriving_;  // when, and what
  int64_t lastDue_ = 0;                             // of its answers
  std::atomic<bool> silent_ = false;
  std::atomic<int64_t> latency_ = 0;
  std::atomic<int> readError_ = 0;
};

// A family's link with its record on a clock that stands still while the test looks. It moves while an operation waits
// and by Pass.
//   LinkFixture<BusSuspensionLink, BusSuspensionStatus> bus(150);
//   bus.ecu.Answer("02", {"02 20 31 32 33 34"});
//   bus.link.Start();
//   EXPECT_EQ(bus.link.ActivateOutput(1, 2, 3), 0);
template <class Link, class Record>
class LinkFixture {
 public:
  // The arguments are those of the link's constructor before the record.
  template <class... Arguments>
  explicit LinkFixture(uint8_t ecuMid, const Arguments&... arguments)
      : link(arguments..., status), ecu(*new FakeDriver(ecuMid)) {
    static const QString failure = SetUpSuite();  // brings the settings file with the keys
    EXPECT_EQ(failure, "");
    link.Open(std::unique_ptr<Rp1210Binder>(&ecu), {}, window_.Handle());
  }
  ~LinkFixture() { link.Close(); }

  void Pass(int64_t duration) { clock_.Advance(duration); }

  // What the window heard since the last time.
  std::vector<int> Notices() {
    QCoreApplication::processEvents();
    return std::exchange(notices_, {});
  }

 private:
  int argumentCount_ = 0;
  QCoreApplication application_{argumentCount_, nullptr};
  ManualClock clock_{1000};
  std::vector<int> notices_;
  MessageWindow window_{[this](uint32_t, intptr_t, intptr_t notice) { notices_.push_back(int(notice)); }};

 public:
  Record status{};
  Link link;
  FakeDriver& ecu;
};
