#pragma once

#include "libs/rp1210/frames.h"
#include "simulator/ecu.h"

// The radar sensor on CAN. Steering knows for it, besides the commands of every unit:
//
//   radar value oldUnit 1         it is a unit of the old generation; 0: of the new one
//   radar value blockSize 34      what it grants for a download, service byte included
//   radar value clearTime 2000    it accepts a clear, and its faults are gone so many ms later
//   radar value sessionTime 5000  after so many ms without a request its session and access end
//   radar refuse 3B20             it refuses this service only with this parameter; "ignore" takes the same
//   radar pending 500             it first answers "response pending" and truly 500 ms later
//   radar length -1               its answers are shorter, or longer, than they should be
//   radar omit 2                  it leaves out the second frame of each answer of several frames
//   radar swap 2                  it sends that frame behind the next one
//   radar flow 31                 it asks to wait before it takes the rest of a request; 32: it takes none
//   radar normal                  ends these
//   radar fault 86060 96          adds a fault code: its bytes as one number, and its status
//
// When it is strict, it also
//   - says "busy" to each request, and answers it when it is asked again
//   - takes 5 s for a clear and for parameters, and says "pending" meanwhile
//   - refuses a session that is open, an end where none is, and a clear without faults
//   - is away for 3 s when its programming session has ended, and after a reset
//   - never answers for the details of its last code
//   - has nothing but FF where its maker or its vehicle left something out
class RadarSensor : public Ecu {
 public:
  explicit RadarSensor(const EcuPlace& place);

  void Receive(const BusFrame& frame) override;
  std::optional<QString> Command(const QStringList& words) override;
  void Restore() override;

 private:
  // How it speaks to the tester that asked: addresses differ by the bus's speed.
  struct Channel {
    uint32_t request, response;
    bool fast;
  };
  struct Handler {
    uint8_t service;
    Bytes (RadarSensor::*answer)(View data);
  };
  struct Misbehaviour {
    int pending = 0, length = 0, omit = 0, swap = 0, flow = 0;
  };
  struct Transfer {
    uint32_t address = 0, size = 0;
    Bytes received;
  };

  static const Channel Channels[];
  static const Handler Handlers[];

  bool IsOld() const { return Value("oldUnit") != 0; }
  bool IsOpen() const override { return session_ == 0x84 && access_; }
  bool IsUndescribed(View request) const;
  bool IsBusyWith(const Bytes& request);
  void EndSession();
  void SendFrame(const Bytes& data);
  void AllowRest();
  void Reply(Bytes message);
  Bytes Answer(View request);

  // What follows the service byte, or a refusal.
  Bytes Refuse(uint8_t code) { return refusal_ = code, Bytes(); }
  Bytes StartSession(View data);
  Bytes StopSession(View data);
  Bytes Reset(View data);
  Bytes KeepSession(View data);
  Bytes Access(View data);
  Bytes ReadIdentification(View data);
  Bytes ReadLocal(View data);
  Bytes ReadCommon(View data);
  Bytes WriteLocal(View data);
  Bytes WriteCommon(View data);
  Bytes ListFaults(View data);
  Bytes DescribeFault(View data);
  Bytes Clear(View data);
  Bytes BeginDownload(View data);
  Bytes TakeData(View data);
  Bytes EndDownload(View data);

  Bytes ReadRecord(View id, int number);
  Bytes WriteRecord(View id, int number, View content);
  std::vector<EcuFault> OwnFaults() const;

  const Channel* channel_ = nullptr;
  FrameJoiner joiner_;
  std::vector<Bytes> rest_;  // frames that wait for the tester's flow control
  Misbehaviour misbehaviour_;
  uint8_t refusal_ = 0, lastRefusal_ = 0;
  uint8_t session_ = 0x81;
  bool access_ = false;
  int64_t lastRequest_ = 0;
  Bytes busyWith_;  // the request that was told so
  std::optional<Transfer> transfer_;
};
