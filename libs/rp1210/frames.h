#pragma once

#include <optional>

#include "libs/rp1210/bytes.h"

// A frame as an adapter hands it over. The echo byte stands in it only while the client's echo is on.
struct J1708Frame {
  uint32_t timeStamp = 0;  // in counts of the driver's weight
  bool isEcho = false;     // this client sent it
  uint8_t mid = 0, pid = 0;
  Bytes data = {};  // after the PID
};
std::optional<J1708Frame> ParseJ1708(View message, bool echoOn);

struct J1939Frame {
  uint32_t timeStamp = 0;
  bool isEcho = false;
  uint32_t pgn = 0;
  uint8_t priority = 0, source = 0, destination = 0;
  Bytes data = {};
};
std::optional<J1939Frame> ParseJ1939(View message, bool echoOn);

// A message of up to 255 bytes in frames of 7 bytes (behind a J1708 envelope) or 8 bytes (CAN), padded with FF: one
// frame with its length, or a first frame "10 length" and frames "21", "22" … "2F", "20" … Longer messages give none.
std::vector<Bytes> SplitMessage(View message, int frameSize);

// Puts the frames of a message together again. A frame out of order or of a wrong length is dropped with its message;
// flow control and other frames that carry no data change nothing.
class FrameJoiner {
 public:
  std::optional<Bytes> Add(View frame);             // the whole message, once its last frame is there
  bool IsWaiting() const { return expected_ > 0; }  // a first frame came, more must follow
  void Clear();

 private:
  Bytes message_;
  size_t expected_ = 0;   // bytes of the whole message
  size_t frameSize_ = 0;  // of its first frame
  uint8_t next_ = 0;      // first byte of the frame that must follow
};
