#include "libs/ecu_link/wire_forms.h"

namespace {

const Bytes RoutingPrefix = {0x0A, 0x01, 0x96, 0xFF, 0x00};
const Bytes FlowControl = {0x30, 0x00, 0x0A, 0xFF, 0xFF, 0xFF, 0xFF};

Bytes Joined(Bytes first, View second) {
  first.insert(first.end(), second.begin(), second.end());
  return first;
}

// "7F service code"; a service of 0 names none.
Reply::Kind ReadRefusal(uint8_t service, View answer) {
  if (answer.size() > 1 && answer[1] != service && answer[1] != 0) return Reply::Other;
  const uint8_t code = answer.size() > 2 ? answer[2] : Kwp::GeneralReject;
  return code == Kwp::Busy ? Reply::Busy : code == Kwp::Pending ? Reply::Pending : Reply::Refused;
}

}  // namespace

Reply ReadReply(const RequestTemplate& request, View answer, const RepeatedBytes& repeated) {
  const View command = request.bytes;
  if (command.empty() || answer.empty()) return {Reply::Other};
  const uint8_t id = answer[0];
  if (id == Reply::Accepts) return {request.seedAt < 0 ? Reply::Accepted : Reply::Pending};
  if (id == Reply::Refuses) return {Reply::Refused};
  if (id == Kwp::Refusal) return {ReadRefusal(command[0], answer)};
  if (id != command[0] && id != command[0] + Kwp::Answer) return {Reply::Other};
  const View parameters = command.subspan(1), data = answer.subspan(1);
  const auto found = repeated.find(command[0]);
  const size_t count = found == repeated.end() ? 0 : std::min({found->second, parameters.size(), data.size()});
  if (!std::ranges::equal(parameters.first(count), data.first(count))) return {Reply::Other};
  return {Reply::Answered, data};
}

Bytes WireForm::Wrap(const RequestTemplate& request) {
  return request.answerPid ? request.bytes : Joined({Pid::Escape, ecuMid_}, request.bytes);
}

std::optional<J1708Frame> WireForm::Unwrap(const J1708Frame& frame) {
  if (frame.mid != ecuMid_) return std::nullopt;
  return frame;
}

// Requests that clear faults keep their own PID in front, the gateway's envelope follows them.
Bytes RoutedForm::Wrap(const RequestTemplate& request) {
  const Bytes message = WireForm::Wrap(request);
  const Bytes envelope = Joined({Pid::Escape}, RoutingPrefix);
  return message[0] == Pid::FaultRequest ? Joined(message, envelope) : Joined(envelope, message);
}

// Behind the PID stand five bytes of routing, one of which names the control unit, then the message from its PID on.
std::optional<J1708Frame> RoutedForm::Unwrap(const J1708Frame& frame) {
  if (frame.mid != gatewayMid_) return WireForm::Unwrap(frame);
  const size_t start = RoutingPrefix.size();
  const bool isSecondPage = frame.pid == Pid::SecondPage;
  const View routing = View(frame.data).first(isSecondPage ? frame.data.size() : std::min(start, frame.data.size()));
  if (std::ranges::find(routing, ecuMid_) == routing.end()) return std::nullopt;
  J1708Frame inner = frame;
  inner.mid = ecuMid_;
  if (isSecondPage) return inner;
  if (frame.pid != Pid::Escape || frame.data.size() <= start) return std::nullopt;
  inner.pid = frame.data[start];
  inner.data.erase(inner.data.begin(), inner.data.begin() + start + 1);
  return inner;
}

Bytes SegmentedForm::Envelope(const Bytes& part) const { return Joined({Pid::Escape, ecuMid_}, part); }

Bytes SegmentedForm::Wrap(const RequestTemplate& request) {
  joiner_.Clear();
  parts_.clear();
  if (request.answerPid) return request.bytes;
  parts_ = SplitMessage(request.bytes, 7);
  std::ranges::reverse(parts_);
  if (parts_.empty()) return {};
  const Bytes first = std::move(parts_.back());
  parts_.pop_back();
  return Envelope(first);
}

std::optional<Bytes> SegmentedForm::Next(const J1708Frame& frame) {
  const bool isEcho = frame.mid == TesterMid;
  const uint8_t receiver = isEcho ? ecuMid_ : TesterMid;
  if ((!isEcho && frame.mid != ecuMid_) || frame.pid != Pid::Escape || frame.data.size() < 2 ||
      frame.data[0] != receiver)
    return std::nullopt;
  const uint8_t control = frame.data[1];
  if (!isEcho && control == 0x10) return Envelope(FlowControl);
  const bool partMayFollow = control == 0x30 ? !isEcho : isEcho && control >> 4 == 2;
  if (!partMayFollow || parts_.empty()) return std::nullopt;
  const Bytes next = std::move(parts_.back());
  parts_.pop_back();
  return Envelope(next);
}
