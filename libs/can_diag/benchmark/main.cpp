// Measures how well the transport keeps up with a bus of 250 kbit/s: which share of the time of a whole exchange the
// frames themselves take. The bus runs in real time; its control unit answers at once.

#include <chrono>
#include <cstdio>
#include <deque>

#include "libs/can_diag/can_exchange.h"
#include "libs/rp1210/frames.h"

namespace {

using Time = std::chrono::steady_clock;

constexpr CanAddresses Addresses = {0x18DA2AF1, 0x18DAF12A};
// 131 bits: identifier of 29 bits, 8 bytes, the pause behind the frame, no stuffed bits.
constexpr auto FrameTime = std::chrono::microseconds(131 * 1000 / 250);

class TimedBus : public Rp1210Binder {
 public:
  explicit TimedBus(size_t replyLength) : reply_(SplitMessage(Bytes(replyLength, 0x55), 8)) {}

  int frames = 0;

  int16_t SendMessage(View message, bool, bool) override {
    const Time::time_point sent = Occupy();
    while (Time::now() < sent) continue;
    const auto request = message.subspan(5);
    const bool isFlowControl = request[0] == 0x30;
    if (request[0] == 0x10) Answer({0x30, 0, 0, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF});
    for (size_t i = 1; isFlowControl && i < reply_.size(); ++i) Answer(reply_[i]);
    if (!isFlowControl && joiner_.Add(request)) Answer(reply_[0]);
    return 0;
  }

  int16_t ReadMessage(std::span<uint8_t> buffer, bool) override {
    if (coming_.empty() || coming_.front().first > Time::now()) return 0;
    const Bytes message = coming_.front().second;
    coming_.pop_front();
    std::copy(message.begin(), message.end(), buffer.begin());
    return message.size();
  }

 private:
  Time::time_point Occupy() {
    ++frames;
    free_ = std::max(free_, Time::now()) + FrameTime;
    return free_;
  }
  void Answer(const Bytes& frame) {
    Bytes message = {0, 0, 0, 0, 1, 0x18, 0xDA, 0xF1, 0x2A};
    message.insert(message.end(), frame.begin(), frame.end());
    coming_.push_back({Occupy(), message});
  }

  const std::vector<Bytes> reply_;
  FrameJoiner joiner_;
  Time::time_point free_;
  std::deque<std::pair<Time::time_point, Bytes>> coming_;
};

bool Measure(const char* what, size_t requestLength, size_t replyLength) {
  constexpr int runs = 100;
  TimedBus bus(replyLength);
  CanExchange exchange(bus, Addresses);
  const Bytes request(requestLength, 0x22);
  const auto start = Time::now();
  for (int i = 0; i < runs; ++i) {
    const Answer answer = exchange.Run(request);
    if (answer.reply.size() == replyLength) continue;
    std::printf("%s: failed with %d\n", what, answer.failure);
    return false;
  }
  const std::chrono::duration<double, std::milli> whole = Time::now() - start, frames = bus.frames * FrameTime;
  std::printf("%-20s %6.2f ms, the frames %6.2f ms: %.0f %%\n", what, whole.count() / runs, frames.count() / runs,
              100 * frames.count() / whole.count());
  return true;
}

}  // namespace

int main() {
  const bool sent = Measure("255 bytes sent", 255, 2), received = Measure("255 bytes received", 2, 255);
  return sent && received ? 0 : 1;
}
