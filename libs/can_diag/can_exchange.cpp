#include "libs/can_diag/can_exchange.h"

#include <algorithm>
#include <array>

#include "libs/rp1210/frames.h"
#include "libs/rp1210/kwp_services.h"
#include "platform/clock.h"

namespace {

constexpr int64_t AnswerTime = 2000, PendingTime = 10000, RepeatTime = 300;  // ms
constexpr int FrameSize = 8;
constexpr uint8_t FirstFrame = 0x10, ContinueToSend = 0x30;
constexpr int IdentifierStart = 5, FrameStart = 9;  // behind a time stamp and a type byte

bool IsRefusalOf(View reply, uint8_t service) {
  return reply.size() >= 3 && reply[0] == Kwp::Refusal && reply[1] == service;
}

bool Says(const Answer& answer, uint8_t service, uint8_t code) {
  return answer.reply.size() < FrameSize && IsRefusalOf(answer.reply, service) && answer.reply[2] == code;
}

}  // namespace

uint32_t NumberFrom(View bytes) {
  uint32_t number = 0;
  for (const uint8_t byte : bytes) number = number << 8 | byte;
  return number;
}

Answer CanExchange::Run(View request, int echoes) {
  const std::vector<Bytes> frames = SplitMessage(request, FrameSize);
  if (frames.empty()) return {Result::BadArgument};
  request_ = request;
  echoes_ = echoes;
  DropWaitingFrames();
  Answer answer = Ask(frames);
  const auto says = [&](uint8_t code) { return Says(answer, request[0], code); };
  if (!says(Kwp::Pending) && !says(Kwp::Busy)) return answer;

  // Further ones don't prolong the wait.
  const int64_t end = Clock::Now() + PendingTime;
  while ((says(Kwp::Pending) || says(Kwp::Busy)) && Clock::Now() < end) {
    const bool wantsRepeat = says(Kwp::Busy);
    answer = ReadAnswer(wantsRepeat ? Clock::Now() + RepeatTime : end);
    if (wantsRepeat && answer.failure == Result::NoAnswer) answer = Ask(frames);
  }
  if (answer.failure < 0 || says(Kwp::Pending) || says(Kwp::Busy)) return {Result::NoAnswer};
  return IsAnswer(answer.reply) ? answer : Answer{Result::Failed};
}

Answer CanExchange::Ask(const std::vector<Bytes>& frames) {
  for (const Bytes& frame : frames) {
    if (const int32_t sent = Send(frame); sent < 0) return {sent};
    if (frame[0] != FirstFrame) continue;
    if (const int32_t allowed = WaitForFlowControl(); allowed < 0) return {allowed};
  }
  return ReadAnswer(Clock::Now() + AnswerTime);
}

bool CanExchange::IsAnswer(View reply) const {
  if (reply[0] == Kwp::Refusal) return IsRefusalOf(reply, request_[0]);
  return reply[0] == uint8_t(request_[0] + Kwp::Answer) && reply.size() > size_t(echoes_) &&
         std::ranges::equal(reply.subspan(1, echoes_), request_.subspan(1, echoes_));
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

// Before it the answer to an earlier request may come, late. That one counts only when nothing better follows.
Answer CanExchange::ReadAnswer(int64_t end) {
  FrameJoiner joiner;
  Bytes frame;
  Answer answer = {Result::NoAnswer};
  while (true) {
    if (const int32_t result = ReadFrame(end, frame); result < 0)
      return result == Result::NoAnswer ? answer : Answer{result};
    if (const auto reply = joiner.Add(frame)) {
      answer = {0, *reply};
      if (IsAnswer(*reply)) return answer;
    }
    if (!joiner.IsWaiting()) continue;
    if (frame[0] == FirstFrame) {
      const Bytes flowControl = {ContinueToSend, 0, 0, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF};
      if (const int32_t sent = Send(flowControl); sent < 0) return {sent};
    }
    end = Clock::Now() + AnswerTime;
  }
}
