#pragma once

#include "libs/rp1210/rp1210_binder.h"

// Results of the library's calls; a control unit's refusal is minus its response code.
namespace Result {
constexpr int32_t Failed = -1, BadArgument = -2, SpeedRefused = -3, WrongConnection = -4, NoAnswer = -5, BadImage = -6;
constexpr int32_t Refused(uint8_t code) { return code == 0 ? Failed : -code; }  // 0 would be success
}  // namespace Result

// CAN identifiers of 29 bits.
struct CanAddresses {
  uint32_t request = 0, response = 0;
};

// The answer to a request, or why there is none.
struct Answer {
  int32_t failure = 0;  // below 0
  Bytes reply = {};
};

// Numbers of up to 4 bytes travel with their highest byte first.
uint32_t NumberFrom(View bytes);

// Sends a request to one control unit and waits for its answer, both in frames of ISO 15765-2.
class CanExchange {
 public:
  CanExchange(Rp1210Binder& adapter, const CanAddresses& addresses) : adapter_(adapter), addresses_(addresses) {}

  // The answer repeats so many bytes of the request behind the first.
  Answer Run(View request, int echoes = 0);

 private:
  Answer Ask(const std::vector<Bytes>& frames);
  bool IsAnswer(View reply) const;
  void DropWaitingFrames();
  int32_t Send(View frame);
  int32_t WaitForFlowControl();
  // The next frame of the control unit that comes before a point in time; below 0 when none does.
  int32_t ReadFrame(int64_t end, Bytes& frame);
  Answer ReadAnswer(int64_t end);

  Rp1210Binder& adapter_;
  const CanAddresses addresses_;
  View request_;
  int echoes_ = 0;
};
