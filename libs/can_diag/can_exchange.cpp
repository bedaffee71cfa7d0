#include "libs/can_diag/can_exchange.h"

#include <array>

#include "libs/rp1210/frames.h"
#include "libs/rp1210/kwp_services.h"
#include "platform/clock.h"

namespace {

constexpr int64_t AnswerTime = 2000, PendingTime = 10000;  // ms
constexpr int FrameSize = 8;
constexpr uint8_t FirstFrame = 0x10, ContinueToSend = 0x30;
constexpr int IdentifierStart = 5, FrameStart = 9;  // behind a time stamp and a type byte

bool IsRefusalOf(const Bytes& reply, uint8_t service) {
  return reply.size() >= 3 && reply[0] == Kwp::Refusal && reply[1] == service;
}

bool IsPending(const Answer& answer, uint8_t service) {
  return answer.reply.size() < FrameSize && IsRefusalOf(answer.reply, service) &&
         (answer.reply[2] == Kwp::Pending || answer.reply[2] == Kwp::Busy);
}

}  // namespace

uint32_t NumberFrom(View bytes) {
  uint32_t number = 0;
  for (const uint8_t byte : bytes) number = number << 8 | byte;
  return number;
}

Answer CanExchange::Run(View request) {
  const std::vector<Bytes> frames = SplitMessage(request, FrameSize);
  if (frames.empty()) return {Result::BadArgument};
  DropWaitingFrames();
  for (const Bytes& frame : frames) {
    if (const int32_t sent = Send(frame); sent < 0) return {sent};
    if (frame[0] != FirstFrame) continue;
    if (const int32_t allowed = WaitForFlowControl(); allowed < 0) return {allowed};
  }
  const Answer answer = ReadAnswer(Clock::Now() + AnswerTime);
  return IsPending(answer, request[0]) ? WaitForPendingAnswer(request[0]) : answer;
}

// An answer that came after its time-out must not be taken for that of the next request.
void CanExchange::DropWaitingFrames() {
  constexpr int most = 32000 / FrameStart;  // the driver's buffer holds no more
  std::array<uint8_t, 1825> message;
  for (int i = 0; i < most && adapter_.ReadMessage(message) > 0; ++i) continue;
}

int32_t CanExchange::Send(View frame) {
  const uint32_t id = addresses_.request;
  Bytes message = {1, uint8_t(id >> 24), uint8_t(id >> 16), uint8_t(id >> 8), uint8_t(id)};  // 1: 29 bits
  message.insert(message.end(), frame.begin(), frame.end());
  return adapter_.SendMessage(message, false, true);
}

// Says nothing about pauses and block sizes: the control unit takes frames as fast as the bus carries them.
int32_t CanExchange::WaitForFlowControl() {
  const int64_t end = Clock::Now() + AnswerTime;
  Bytes frame;
  int32_t result;
  do result = ReadFrame(end, frame);
  while (result >= 0 && frame[0] != ContinueToSend);
  return result;
}

// Polls once a millisecond, and once more when the time is over: a late thread doesn't lose a frame that is there.
int32_t CanExchange::ReadFrame(int64_t end, Bytes& frame) {
  std::array<uint8_t, 1825> message;
  while (true) {
    const int64_t now = Clock::Now();
    const int size = adapter_.ReadMessage(message);
    if (size < 0) return size;
    if (size > FrameStart && NumberFrom(View(message).subspan(IdentifierStart, 4)) == addresses_.response) {
      frame.assign(message.begin() + FrameStart, message.begin() + size);
      return 0;
    }
    if (now >= end) return Result::NoAnswer;
    if (size == 0) Clock::Sleep(now + 1 - Clock::Now());
  }
}

Answer CanExchange::ReadAnswer(int64_t end) {
  FrameJoiner joiner;
  Bytes frame;
  while (true) {
    if (const int32_t result = ReadFrame(end, frame); result < 0) return {result};
    if (const auto reply = joiner.Add(frame)) return {0, *reply};
    if (!joiner.IsWaiting()) continue;
    if (frame[0] == FirstFrame) {
      const Bytes flowControl = {ContinueToSend, 0, 0, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF};
      if (const int32_t sent = Send(flowControl); sent < 0) return {sent};
    }
    end = Clock::Now() + AnswerTime;
  }
}

// Further "pending" answers don't prolong the wait.
Answer CanExchange::WaitForPendingAnswer(uint8_t service) {
  const int64_t end = Clock::Now() + PendingTime;
  Answer answer;
  do answer = ReadAnswer(end);
  while (IsPending(answer, service));
  if (answer.failure < 0) return {Result::NoAnswer};
  if (answer.reply.size() >= FrameSize || answer.reply[0] == service + Kwp::Answer) return answer;
  return {IsRefusalOf(answer.reply, service) ? Result::Refused(answer.reply[2]) : Result::Failed};
}
