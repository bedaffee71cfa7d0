#include <algorithm>
#include <cmath>
#include <numeric>

#include "libs/rp1210/j1708_messages.h"
#include "simulator/ecus/kwp_ecu.h"

namespace {

constexpr uint8_t TractorMid = 150, TrailerMid = 151, GatewayMid = 137;
constexpr uint8_t State = 14;
constexpr uint8_t ReportState = 0x01, Drive = 0x06;
constexpr int Memory = 0x200000;
constexpr int NormalLevel = 118, HighLevel = 160, LowLevel = 76;  // counts of the height sensor

// Movements are routines 1 and 2; calibration stores the levels by routines 5 to 7.
constexpr int Raise = 1, Lower = 2, StoreNormal = 5, StoreLow = 7;

ProprietaryFamily LevellingFamily(uint8_t mid) {
  return {.identity = {.mid = mid, .family = "Levelling", .component = "HLVNE*KIV"},
          .memory = {{"answers", 0x1A8C, {18, 80}},
                     {"answers", 0x1A94, {0x31, 0x20}},
                     {"answers", 0x1A8B, {0x20, 0x07, 0x03, 0x15}},
                     {"answers", 0x1AF0, {0, 0, 0, 0x91, 0x04, 0x42, 0x10, 0x80, 0, 0, 0, 0x01, 0x73, uint8_t(mid)}},
                     {"answers", 0x3301, {1, 1}},
                     {"memory", Memory + 0x3B, {NormalLevel, HighLevel}},
                     {"memory", Memory + 0x3C, {LowLevel, 0}},
                     {"memory", Memory + 0x6D, {1, 0}}},
          .broadcasts = {{1000, {13, 60}}, {1000, {255, 153, 30, 0}}}};
}

}  // namespace

// The levelling of the tractor. Its height follows the movements, from the value "height" on.
class LevellingEcu : public KwpEcu {
 public:
  explicit LevellingEcu(const EcuPlace& place, uint8_t mid = TractorMid)
      : KwpEcu(place, LevellingFamily(mid), {.seedMode = 0xD1}) {
    Preset("height", NormalLevel);
    Preset("pressure", 85);
    PresetFaults({{.code = 3, .fmi = 4, .active = false, .count = 2}});
    PresetBlock(0x54, 0, {1, 1, 0, 3, 255, 20, 30, 180, 80, 20, 0, 6, 60, 60, 40, 40, 24, 0, 2, 20, 90, 10, 0});
    // load and pressure of three points, offset
    PresetBlock(0x80, 1, {0x01, 0x77, 0, 10, 0x0C, 0, 0, 50, 0x17, 0xCC, 0, 100, 0, 0});
    PresetBlock(0x88, 1, {0x01, 0x77, 0, 10, 0x0C, 0, 0, 50, 0x17, 0xCC, 0, 100, 0, 0});
  }

  void Restore() override {
    KwpEcu::Restore();
    direction_ = offset_ = valves_ = 0;
  }

 protected:
  Bytes Serve(uint8_t service, View data) override {
    const int routine = data.empty() ? 0 : data[0];
    if (service == Kwp::Control && data.size() > 1) {
      if (data[1] == Drive && data.size() > 2) valves_ = data[2];
      if (data[1] == ReportState) return Accept(service, Report(data[0]));
    }
    if (service == Kwp::StopRoutine || (service == Kwp::StartRoutine && (routine == Raise || routine == Lower)))
      Move(service == Kwp::StopRoutine ? 0 : routine == Raise ? 1 : -1);
    if (service == Kwp::StartRoutine && routine >= StoreNormal && routine <= StoreLow)
      StoreLevel(routine - StoreNormal);
    return KwpEcu::Serve(service, data);
  }

  void ReceiveParameter(View frame) override {
    const Bytes request = {Pid::Request, State, Identity().mid};
    if (frame.size() > 3 && std::ranges::equal(frame.last(3), request))
      SendState();
    else
      KwpEcu::ReceiveParameter(frame);
  }

  // The tractor's is inside a message of its own.
  virtual void SendState() { Send({{Identity().mid, Pid::Escape, 0x0A, 0x01, State, StateByte()}}); }

  uint8_t StateByte() const {
    const int mode = direction_ == 0 ? 0 : direction_ > 0 ? 2 : 1;
    const int difference = Height() - NormalLevel;
    const int height = std::abs(difference) < 6 ? 0 : difference > 0 ? 1 : 2;
    return uint8_t(mode | height << 3);
  }

 private:
  // A block of the memory's words, with the sum of all its bytes + 1 at its place before them.
  void PresetBlock(int start, size_t checksumAt, Bytes block) {
    const int sum = std::accumulate(block.begin(), block.end(), 1);
    block.insert(block.begin(), uint8_t(sum));
    block.insert(block.begin(), checksumAt, 0);
    for (size_t i = 0; i + 1 < block.size(); i += 2)
      Preset("memory", Memory + start + int(i / 2), {block[i], block[i + 1]});
  }

  int Height() const {
    constexpr int MillisecondsPerCount = 100;
    const int moved = int(direction_ * (Now() - movingSince_) / MillisecondsPerCount);
    return std::clamp(int(Value("height")) + offset_ + moved, 40, 200);
  }

  void Move(int direction) {
    offset_ = Height() - int(Value("height"));
    direction_ = direction;
    movingSince_ = Now();
  }

  void StoreLevel(int level) {
    const int address = Memory + (level == 2 ? 0x3C : 0x3B);
    Bytes word = Read("memory", address);
    word[level % 2] = uint8_t(Height());
    Write("memory", address, word);
  }

  Bytes Report(uint8_t id) {
    constexpr uint8_t SwitchesReleased = 0x05;
    const int valves = direction_ == 0 ? valves_ : direction_ > 0 ? 0x05 : 0x04;  // main and bellow valve, bellow valve
    const int value = id == 0x01   ? valves
                      : id == 0x02 ? SwitchesReleased
                      : id == 0x04 ? Height() + Swing(2)
                      : id == 0x05 ? int(Value("pressure")) + Swing(3)
                                   : 0;
    return {id, ReportState, uint8_t(value), uint8_t(value >> 8)};
  }

  int direction_ = 0, offset_ = 0, valves_ = 0;
  int64_t movingSince_ = 0;
};

// The levelling of the trailer, whose messages go through the trailer's brake control unit in an envelope, for as long
// as a tool asks.
class TrailerLevellingEcu : public LevellingEcu {
 public:
  explicit TrailerLevellingEcu(const EcuPlace& place) : LevellingEcu(place, TrailerMid) {
    Every(2000, [this] { SendFaults(); });  // nobody asks for them
    Every(5000, [this] { isAsked_ = false; });
  }

  void Receive(const BusFrame& frame) override {
    const Bytes envelope = {Pid::Escape, 0x0A, 0x01, 0x96, 0xFF, 0x00};
    const auto found = std::ranges::search(frame.data, envelope);
    if (found.empty()) return;
    isAsked_ = true;
    Bytes message(frame.data.begin(), found.begin());
    message.insert(message.end(), found.end(), frame.data.end());
    LevellingEcu::Receive({message});
  }

 protected:
  void SendState() override { Send({{TrailerMid, State, StateByte()}}); }

  // What is too long for one envelope comes in sections.
  void Send(const BusFrame& frame) override {
    if (!isAsked_) return;
    constexpr size_t LongestMessage = 20, LongestSection = 9;
    const Bytes envelope = {GatewayMid, Pid::Escape, 0x0A, 0x01, TrailerMid, 0xFF, 0x00};
    const Bytes message(frame.data.begin() + 1, frame.data.end());
    const auto send = [&](const Bytes& content) { KwpEcu::Send({Joined({envelope, content})}); };
    if (envelope.size() + message.size() <= LongestMessage || message[0] == Pid::MultiSection) return send(message);
    for (const Bytes& section : Sections(message, LongestSection)) send(section);
  }

 private:
  bool isAsked_ = false;
};

static const Installed<LevellingEcu> tractorLevelling("tractor-levelling", Bus::J1708, {Vehicles::Truck});
static const Installed<TrailerLevellingEcu> trailerLevelling("trailer-levelling", Bus::J1708, {Vehicles::Trailer});
