#include "libs/rp1210/frames.h"

#include <algorithm>

namespace {

constexpr uint8_t FirstFrame = 0x10, ConsecutiveFrame = 0x20;

uint8_t Following(uint8_t consecutive) { return ConsecutiveFrame | ((consecutive + 1) & 0x0F); }

// Reads the time stamp and the echo byte; what the protocol defines follows them.
template <class Frame>
std::optional<View> ParseStart(Frame& frame, View message, bool echoOn, size_t shortest) {
  const size_t start = echoOn ? 5 : 4;
  if (message.size() < start + shortest) return std::nullopt;
  frame.timeStamp = uint32_t(message[0]) << 24 | message[1] << 16 | message[2] << 8 | message[3];
  frame.isEcho = echoOn && message[4] != 0;
  return message.subspan(start);
}

}  // namespace

std::optional<J1708Frame> ParseJ1708(View message, bool echoOn) {
  J1708Frame frame;
  const auto rest = ParseStart(frame, message, echoOn, 2);
  if (!rest) return std::nullopt;
  frame.mid = (*rest)[0];
  frame.pid = (*rest)[1];
  frame.data.assign(rest->begin() + 2, rest->end());
  return frame;
}

std::optional<J1939Frame> ParseJ1939(View message, bool echoOn) {
  J1939Frame frame;
  const auto rest = ParseStart(frame, message, echoOn, 6);
  if (!rest) return std::nullopt;
  const View& bytes = *rest;
  frame.pgn = bytes[0] | bytes[1] << 8 | bytes[2] << 16;
  frame.priority = bytes[3];
  frame.source = bytes[4];
  frame.destination = bytes[5];
  frame.data.assign(bytes.begin() + 6, bytes.end());
  return frame;
}

std::vector<Bytes> SplitMessage(View message, int frameSize) {
  if (message.empty() || message.size() > 255) return {};
  std::vector<Bytes> frames;
  const auto add = [&](Bytes frame) {
    const size_t count = std::min(message.size(), frameSize - frame.size());
    frame.insert(frame.end(), message.begin(), message.begin() + count);
    frame.resize(frameSize, 0xFF);
    frames.push_back(std::move(frame));
    message = message.subspan(count);
  };
  const uint8_t length = message.size();
  if (length < frameSize)
    add({length});
  else
    add({FirstFrame, length});
  for (uint8_t next = ConsecutiveFrame + 1; !message.empty(); next = Following(next)) add({next});
  return frames;
}

void FrameJoiner::Clear() {
  message_.clear();
  expected_ = 0;
}

std::optional<Bytes> FrameJoiner::Add(View frame) {
  if (frame.size() < 2) return std::nullopt;
  const uint8_t control = frame[0];
  View data = frame.subspan(1);
  if (control < FirstFrame) {
    Clear();
    if (control == 0 || control > data.size()) return std::nullopt;
    return Bytes(data.begin(), data.begin() + control);
  }
  if (control == FirstFrame) {
    Clear();
    expected_ = data[0];
    frameSize_ = frame.size();
    next_ = ConsecutiveFrame + 1;
    data = data.subspan(1);
  } else if ((control & 0xF0) == ConsecutiveFrame && IsWaiting()) {
    if (control != next_ || data.size() < std::min(frameSize_ - 1, expected_ - message_.size())) {
      Clear();
      return std::nullopt;
    }
    next_ = Following(next_);
  } else {
    return std::nullopt;
  }
  const size_t count = std::min(data.size(), expected_ - message_.size());
  message_.insert(message_.end(), data.begin(), data.begin() + count);
  if (!IsWaiting() || message_.size() < expected_) return std::nullopt;
  const Bytes message = std::move(message_);
  Clear();
  return message;
}
