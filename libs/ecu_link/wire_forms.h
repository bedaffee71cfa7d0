#pragma once

#include <concepts>

#include "libs/ecu_link/j1587.h"
#include "libs/rp1210/kwp_services.h"

// A request in haste is never held back by answers that may still come, and waits only briefly for a poll's.
enum class Haste {
  None,
  AtOnce,
  Stop,  // and when its answer can't be trusted, a marker follows, then the stop again
};

// What the tool asks: a command of the control unit's own set or a KWP service with its parameters, without the
// envelope; or J1587 parameters as they stand, which another parameter answers. Run({0x14, address}) makes one, each
// number becomes a byte.
struct RequestTemplate {
  Bytes bytes;
  int answerPid = 0;             // 0 for commands
  uint8_t priority = 0;          // 0: as the family sends polls and commands
  uint8_t sender = TesterMid;    // a message in another's name is done when it is on the bus
  int doneWhenSilent = 0;        // ms; accepted when no refusal comes in this time
  bool isSentOnce = false;       // not again while its answer is awaited
  bool isSlow = false;           // its answer may take 5 s, and the control unit may be away for 3 s behind it
  bool isConfirmedLate = false;  // when what it moves stands still; others are answered meanwhile
  bool isHarmless = false;       // to any control unit, so it goes out also while the link is lost
  bool isKwp = false;            // where a control unit knows two sets of commands, one at a time
  int seedAt = -1;               // in the answer's data, when it asks for a seed. A bare 4 only announces that
  Haste haste = Haste::None;
  int sendWithin = 0;  // ms after the call, or not at all; it holds for that moment only. 0: whenever its turn comes

  template <std::integral... Numbers>
  RequestTemplate(Numbers... numbers) : bytes{uint8_t(numbers)...} {}
  RequestTemplate(Bytes command) : bytes(std::move(command)) {}

  static RequestTemplate Parameters(Bytes parameters, int answerPid) {
    RequestTemplate request(std::move(parameters));
    request.answerPid = answerPid;
    return request;
  }
  static RequestTemplate Stop(RequestTemplate request) {
    request.haste = Haste::Stop;
    return request;
  }
  // What reads, or switches broadcasts on.
  static RequestTemplate Harmless(RequestTemplate request) {
    request.isHarmless = true;
    return request;
  }
  // What writes, erases, calibrates, resets or ends a session.
  static RequestTemplate Slow(RequestTemplate request) {
    request.isSlow = true;
    return request;
  }
  static RequestTemplate ForParameter(int pid, uint8_t mid) {
    return Harmless(Parameters({Pid::Request, uint8_t(pid), mid}, pid));
  }
};

// What an answer means for the command it may belong to. Control units repeat the command's number before the data,
// those that speak KWP with 40 added; 4 accepts, 5 and 7F refuse. Busy asks for the command again, Pending announces
// the final answer.
struct Reply {
  static constexpr uint8_t Accepts = 4, Refuses = 5;
  enum Kind { Other, Answered, Accepted, Refused, Busy, Pending } kind;
  View data = {};
};
using RepeatedBytes = std::map<uint8_t, size_t>;  // by command: how many of its parameters begin the answer's data
Reply ReadReply(const RequestTemplate& request, View answer, const RepeatedBytes& repeated = {});

// How requests and answers travel in J1587 messages. This one is for control units that are reached directly and whose
// requests fit one message.
class WireForm {
 public:
  explicit WireForm(uint8_t ecuMid) : ecuMid_(ecuMid) {}
  virtual ~WireForm() = default;

  // The message from its PID on.
  virtual Bytes Wrap(const RequestTemplate& request);

  // A message as the control unit itself sent it; nothing when it comes from elsewhere.
  virtual std::optional<J1708Frame> Unwrap(const J1708Frame& frame);

  // The answer that the data of a PID 254 message completes.
  virtual std::optional<Bytes> Join(View data) { return Bytes(data.begin(), data.end()); }

  // The message that must follow a message at once, also one of the tool's own.
  virtual std::optional<Bytes> Next(const J1708Frame&) { return std::nullopt; }

 protected:
  const uint8_t ecuMid_;
};

// A control unit behind a gateway, which puts its own envelope around each message.
class RoutedForm : public WireForm {
 public:
  RoutedForm(uint8_t ecuMid, uint8_t gatewayMid) : WireForm(ecuMid), gatewayMid_(gatewayMid) {}
  Bytes Wrap(const RequestTemplate& request) override;
  std::optional<J1708Frame> Unwrap(const J1708Frame& frame) override;

 private:
  const uint8_t gatewayMid_;
};

// Requests and answers of up to 255 bytes, in parts of 7. The next part goes out when the part before it is on the bus.
class SegmentedForm : public WireForm {
 public:
  using WireForm::WireForm;
  Bytes Wrap(const RequestTemplate& request) override;
  std::optional<Bytes> Join(View data) override { return joiner_.Add(data); }
  std::optional<Bytes> Next(const J1708Frame& frame) override;

 private:
  Bytes Envelope(const Bytes& part) const;

  FrameJoiner joiner_;
  std::vector<Bytes> parts_;  // still to send, last one first
};
