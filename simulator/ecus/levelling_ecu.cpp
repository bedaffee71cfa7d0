#include <algorithm>
#include <array>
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
constexpr int Lowest = 40, Highest = 200;                         // where the suspension ends
constexpr int NormalAndHighWord = Memory + 0x3B, LowWord = Memory + 0x3C;
constexpr int LackingWord = Memory + 0xFF;  // a strict unit's
constexpr uint8_t Session = 0x86, SeedMode = 0xD1;

enum Routine { Raise = 1, Lower, CalibratePressure, BeginLevels, StoreNormal, StoreHigh, StoreLow, EndLevels };

ProprietaryFamily LevellingFamily(uint8_t mid) {
  return {.identity = {.mid = mid, .family = "Levelling", .component = "HLVNE*KIV"},
          .memory = {{"answers", 0x1A8C, {18, 80}},
                     {"answers", 0x1A94, {0x31, 0x20}},
                     {"answers", 0x1A8B, {0x20, 0x07, 0x03, 0x15}},
                     {"answers", 0x1AF0, {0, 0, 0, 0x91, 0x04, 0x42, 0x10, 0x80, 0, 0, 0, 0x01, 0x73, uint8_t(mid)}},
                     {"memory", NormalAndHighWord, {NormalLevel, HighLevel}},
                     {"memory", LowWord, {LowLevel, 0}},
                     {"memory", Memory + 0x6D, {1, 0}}},
          .broadcasts = {{1000, {13, 60}}, {1000, {255, 153, 30, 0}}}};
}

}  // namespace

// The levelling of the tractor. Its height follows the movements, from the value "height" on. It takes writes and
// starts routines only after session and key. A movement goes on until it is stopped by its name; a strict unit ends it
// at the end of its way. That one also takes its time for each level, and ends the calibration with the last one.
class LevellingEcu : public KwpEcu {
 public:
  explicit LevellingEcu(const EcuPlace& place, uint8_t mid = TractorMid)
      : KwpEcu(place, LevellingFamily(mid), {.seedMode = SeedMode}) {
    Preset("height", NormalLevel);
    Preset("pressure", 85);
    PresetFaults(
        {{.code = 3, .fmi = 4, .active = false, .count = 2}, {.code = 18, .fmi = 5, .active = false, .count = 3}});
    PresetBlock(0x54, 0, {1, 1, 0, 3, 255, 20, 30, 180, 80, 20, 0, 6, 60, 60, 40, 40, 24, 0, 2, 20, 90, 10, 0});
    // load and pressure of three points, offset
    PresetBlock(0x80, 1, {0x01, 0x77, 0, 10, 0x0C, 0, 0, 50, 0x17, 0xCC, 0, 100, 0, 0});
    PresetBlock(0x88, 1, {0x01, 0x77, 0, 10, 0x0C, 0, 0, 50, 0x17, 0xCC, 0, 100, 0, 0});
  }

  void Restore() override {
    KwpEcu::Restore();
    PowerOff();
    movements_.clear();
    offset_ = valves_ = 0;
  }

 protected:
  void PowerOff() override {
    access_ = Access::None;
    levelStep_ = 0;
    calibrated_ = isStoring_ = false;
  }

  bool IsOpen() const override { return access_ == Access::Granted; }

  std::optional<Bytes> Answer(uint8_t service, View data) override {
    constexpr int StoringMs = 2600;
    EndOutrunMovement();
    if (isStoring_) return std::nullopt;
    if (IsStrict() && service == Kwp::ReadMemory && data.size() > 2 &&
        (data[0] << 16 | data[1] << 8 | data[2]) == LackingWord)
      return std::nullopt;
    const bool isLevel = service == Kwp::StartRoutine && !data.empty() && data[0] >= StoreNormal && data[0] <= StoreLow;
    if (!IsStrict() || !isLevel) return Serve(service, data);
    isStoring_ = true;
    After(StoringMs, [this, service, request = Bytes(data.begin(), data.end())] {
      if (!std::exchange(isStoring_, false)) return;
      SendAnswer(Serve(service, request));
    });
    return std::nullopt;
  }

  Bytes Serve(uint8_t service, View data) override {
    const uint8_t first = data.empty() ? 0 : data[0];
    if ((service == Kwp::WriteMemory || service == Kwp::StartRoutine) && access_ != Access::Granted)
      return Refuse(service, Kwp::NotNow);
    switch (service) {
      case Kwp::StartSession:
      case Kwp::StopSession:
      case Kwp::SecurityAccess:
        return ServeAccess(service, data);
      case Kwp::StartRoutine:
        if (!Start(first)) return Refuse(service, Kwp::NotNow);
        break;
      case Kwp::StopRoutine:
        if (first != Raise && first != Lower) return Refuse(service, Kwp::OutOfRange);
        if (IsStrict() && !Runs(first)) return Refuse(service, Kwp::NotNow);
        Stop(first);
        break;
      case Kwp::ResetEcu:
        PowerOff();
        Leave();
        break;
      case Kwp::RoutineResults:
        return Accept(service, {first, calibrated_});
      case Kwp::Control:
        if (data.size() > 2 && data[1] == Drive) valves_ = data[2];
        if (data.size() > 1 && data[1] == ReportState) return Accept(service, Report(first));
    }
    return KwpEcu::Serve(service, data);
  }

  void ReceiveParameter(View frame) override {
    constexpr uint8_t ClearOne = 0x70, Cleared = 0x80, NotCleared = 0;
    const Bytes stateRequest = {Pid::Request, State, Identity().mid};
    const Bytes clearRequest = {Pid::FaultRequest, 3, Identity().mid};
    const bool isClear = frame.size() > 5 && std::ranges::equal(frame.subspan(1, 3), clearRequest);
    const bool isOne = isClear && (frame[5] & 0xF0) == ClearOne;
    const auto isMeant = [&](const EcuFault& fault) {
      return !isOne || (fault.code == frame[4] && fault.fmi == (frame[5] & 0x0F));
    };
    if (frame.size() > 3 && std::ranges::equal(frame.last(3), stateRequest)) {
      EndOutrunMovement();
      SendState();
    } else if (isClear && IsStrict() && std::ranges::none_of(Faults(), isMeant)) {
      Send({{Identity().mid, Pid::FaultAnswer, 2, frame[4], NotCleared}});
    } else if (isOne) {
      if (IsRefused(Pid::FaultRequest)) return;
      ClearFault(frame[4], frame[5] & 0x0F);
      Send({{Identity().mid, Pid::FaultAnswer, 2, frame[4], Cleared}});
    } else {
      KwpEcu::ReceiveParameter(frame);
    }
  }

  // The tractor's is inside a message of its own.
  virtual void SendState() { Send({{Identity().mid, Pid::Escape, 0x0A, 0x01, State, StateByte()}}); }

  uint8_t StateByte() {
    const int mode = Direction() == 0 ? 0 : Direction() > 0 ? 2 : 1;
    const int difference = Height() - Read("memory", NormalAndHighWord)[0];
    const int height = std::abs(difference) < 6 ? 0 : difference > 0 ? 1 : 2;
    return uint8_t(mode | height << 3);
  }

 private:
  enum class Access { None, InSession, Granted };

  // A block of the memory's words, with the sum of all its bytes + 1 at its place before them.
  void PresetBlock(int start, size_t checksumAt, Bytes block) {
    const int sum = std::accumulate(block.begin(), block.end(), 1);
    block.insert(block.begin(), uint8_t(sum));
    block.insert(block.begin(), checksumAt, 0);
    for (size_t i = 0; i + 1 < block.size(); i += 2)
      Preset("memory", Memory + start + int(i / 2), {block[i], block[i + 1]});
  }

  Bytes ServeAccess(uint8_t service, View data) {
    const uint8_t first = data.empty() ? 0 : data[0];
    if (service == Kwp::StartSession && first != Session) return Refuse(service, Kwp::OutOfRange);
    if (service == Kwp::SecurityAccess && access_ == Access::None) return Refuse(service, Kwp::NotNow);
    const bool isSoAlready = (service == Kwp::StartSession && access_ != Access::None) ||
                             (service == Kwp::StopSession && access_ == Access::None);
    if (IsStrict() && isSoAlready) return Refuse(service, Kwp::NotNow);
    const Bytes answer = KwpEcu::Serve(service, data);
    if (service != Kwp::SecurityAccess)
      access_ = service == Kwp::StartSession ? Access::InSession : Access::None;
    else if (first != SeedMode && answer[0] != Kwp::Refusal)
      access_ = Access::Granted;
    return answer;
  }

  bool Start(int routine) {
    if (routine == Raise || routine == Lower) {
      if (IsStrict() && Runs(routine)) return false;
      Stop(routine);
      movements_.push_back(routine);
      return true;
    }
    if (routine == CalibratePressure) return Pressure() == 0;
    return routine >= BeginLevels && routine <= EndLevels && CalibrateLevels(routine);
  }

  bool Runs(int routine) const { return std::ranges::find(movements_, routine) != movements_.end(); }

  void EndOutrunMovement() {
    if (IsStrict() && Direction() != 0 && Height() == (Direction() > 0 ? Highest : Lowest)) Stop(movements_.back());
  }

  void Stop(int routine) {
    offset_ = Height() - int(Value("height"));
    movingSince_ = Now();
    std::erase(movements_, routine);
  }

  // A request may come twice, when its answer was lost. The levels are kept only when all three make sense.
  bool CalibrateLevels(int routine) {
    const bool inOrder = routine == levelStep_ || routine == levelStep_ + 1;
    const bool isSoAlready = routine == levelStep_ && (routine == BeginLevels || routine == EndLevels);
    if (IsStrict() && isSoAlready) return false;
    if (routine == BeginLevels) {
      calibrated_ = false;
    } else if (routine != EndLevels) {
      if (!inOrder) return false;
      levels_[routine - StoreNormal] = uint8_t(Height());
    } else if (levelStep_ != EndLevels) {
      const auto [normal, high, low] = levels_;
      calibrated_ = inOrder && low < normal && normal < high;
      if (calibrated_) {
        Write("memory", NormalAndHighWord, {normal, high});
        Write("memory", LowWord, {low, 0});
      }
    }
    levelStep_ = routine;
    return !IsStrict() || routine != StoreLow || CalibrateLevels(EndLevels);
  }

  // Of two movements that run, the later one wins.
  int Direction() const { return movements_.empty() ? 0 : movements_.back() == Raise ? 1 : -1; }

  int Height() const {
    constexpr int MillisecondsPerCount = 100;
    const int moved = int(Direction() * (Now() - movingSince_) / MillisecondsPerCount);
    return std::clamp(int(Value("height")) + offset_ + moved, Lowest, Highest);
  }

  int Pressure() const { return Height() == Lowest ? 0 : int(Value("pressure")); }

  Bytes Report(uint8_t id) {
    constexpr uint8_t SwitchesReleased = 0x05;
    constexpr int BellowValve = 0x04, MainValve = 0x01;
    const int valves = Direction() == 0 ? valves_ : Direction() > 0 ? MainValve | BellowValve : BellowValve;
    const int value = id == 0x01   ? valves
                      : id == 0x02 ? SwitchesReleased
                      : id == 0x04 ? Height() + Swing(2)
                      : id == 0x05 ? Pressure() + (Pressure() > 0 ? Swing(3) : 0)
                                   : 0;
    return {id, ReportState, uint8_t(value), uint8_t(value >> 8)};
  }

  Access access_ = Access::None;
  std::vector<int> movements_;  // routines that run
  int offset_ = 0, valves_ = 0;
  int64_t movingSince_ = 0;
  int levelStep_ = 0;  // the last routine of the height calibration
  std::array<uint8_t, 3> levels_{};
  bool calibrated_ = false, isStoring_ = false;
};

// The levelling of the trailer, whose messages go through the trailer's brake control unit in an envelope, for as long
// as a tool asks.
class TrailerLevellingEcu : public LevellingEcu {
 public:
  explicit TrailerLevellingEcu(const EcuPlace& place) : LevellingEcu(place, TrailerMid) {
    const auto listEvery = [this](int milliseconds, bool isStrict) {  // nobody asks for it
      Every(milliseconds, [=, this] {
        if (IsStrict() == isStrict) SendFaults();
      });
    };
    listEvery(2000, false);
    listEvery(15000, true);
  }

  void Receive(const BusFrame& frame) override {
    const Bytes envelope = {Pid::Escape, 0x0A, 0x01, 0x96, 0xFF, 0x00};
    const auto found = std::ranges::search(frame.data, envelope);
    if (found.empty()) return;
    lastAsked_ = Now();
    Bytes message(frame.data.begin(), found.begin());
    message.insert(message.end(), found.end(), frame.data.end());
    LevellingEcu::Receive({message});
  }

  void Restore() override {
    LevellingEcu::Restore();
    lastAsked_.reset();
  }

 protected:
  void SendState() override { Send({{TrailerMid, State, StateByte()}}); }

  // What is too long for one envelope comes in sections.
  void Send(const BusFrame& frame) override {
    if (!lastAsked_ || Now() - *lastAsked_ > 5000) return;
    constexpr size_t LongestMessage = 20, LongestSection = 9;
    const Bytes envelope = {GatewayMid, Pid::Escape, 0x0A, 0x01, TrailerMid, 0xFF, 0x00};
    const Bytes message(frame.data.begin() + 1, frame.data.end());
    const auto send = [&](const Bytes& content) { KwpEcu::Send({Joined({envelope, content})}); };
    if (envelope.size() + message.size() <= LongestMessage || message[0] == Pid::MultiSection) return send(message);
    for (const Bytes& section : Sections(message, LongestSection)) send(section);
  }

 private:
  std::optional<int64_t> lastAsked_;
};

static const Installed<LevellingEcu> tractorLevelling("tractor-levelling", Bus::J1708, {Vehicles::Truck});
static const Installed<TrailerLevellingEcu> trailerLevelling("trailer-levelling", Bus::J1708, {Vehicles::Trailer});
