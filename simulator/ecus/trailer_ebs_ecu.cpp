#include <algorithm>
#include <cmath>
#include <numeric>

#include "libs/rp1210/j1708_messages.h"
#include "simulator/ecus/kwp_ecu.h"
#include "simulator/ecus/trailer_ebs_brakes.h"

namespace {

constexpr uint8_t Mid = 137, TotalDistance = 245;
constexpr uint8_t FlowControl = 0x30, FirstPart = 0x10;
constexpr int PartSize = 7;

// Local identifiers of parameters and values.
constexpr uint8_t Configuration = 0x03, Distances = 0x05, TrailerData = 0x06, Errors = 0x29, EndOfLine = 0x2A;
constexpr uint8_t Functions = 0x3D, HeightSensor = 0x05;

// Routines.
constexpr uint8_t UpdateChecksums = 0x05, ActivateValve = 0x06, ActivateLamp = 0x07, TellPressures = 0x0A,
                  TellSpeeds = 0x0B, TellStates = 0x0C, SetTestMode = 0x37, Calibrate = 0x3C, EraseSection = 0x40,
                  EndActivation = 0x41, StopBroadcast = 0x42;

// The memory's second half holds the operating data recorder: its head and its sections one after the other.
constexpr int Memory = 0x200000, MemorySize = 0x8000, RowSize = 128, Recorder = Memory + 0x2014;
constexpr int SectionSizes[] = {18, 81, 142, 6402, 84, 264, 224, 6402, 8142, 54};
constexpr size_t LongestBlock = 253, LongestRead = 254;

constexpr double CountsPerBar = TrailerOutputs::CountsPerBar, CountsPerKmh = 57;
constexpr int Untold = 0xFFFF;

constexpr int64_t ModeSwitch = 1500;  // ms, of a strict unit

// Of the first parameter block.
enum System { TwoSensorsTwoModulators, FourSensorsTwoModulators, TwoSensorsOneModulator = 4 };

Bytes Word(int number) { return {uint8_t(number), uint8_t(number >> 8)}; }  // low byte first

Bytes Text(const char* text, size_t length) {
  Bytes bytes = TextBytes(text);
  bytes.resize(length, ' ');
  return bytes;
}

ProprietaryFamily TrailerEbsFamily() {
  return {
      .identity = {.mid = Mid, .family = "TrailerEbs"},
      .memory = {
          {"answers", 0x1A8C, {0x8C, 0x01, 0x14, 0x02, 0x3A}},
          {"answers", 0x1A95, Joined({{0x95}, TextBytes("EB01.0417 ")})},
          {"answers", 0x1A97, Joined({{0x97}, TextBytes("KORV-E 4S/2M 12V")})},
          {"answers",
           0x1A8A,
           {0x8A, 0, 0, 0x91, 0x06, 0x30, 0x20, 0x15, 0, 0x00, 0x07, 0x03, 0x00, 0x18, 0x42, 0x20, 0x07, 0x03, 0x21}},
      }};
}

// Two axles, the first with the sensors c and d, the second with e and f. Pressures are tenths of a bar.
Bytes ConfigurationBlock() {
  Bytes block(100);
  const auto put = [&](size_t place, const Bytes& bytes) { std::ranges::copy(bytes, block.begin() + place - 1); };
  put(1, {FourSensorsTwoModulators << 2});
  put(3, {0x05, 0xDC, 0x23, 0x28, 0x10});
  put(9, {0x05, 0xDC, 0x23, 0x28, 0x20});
  put(33, {5, 45});
  put(38, {10, 60, 65, 70, 8, 55, 60, 65, 20});
  put(55, {3200 / 25, 3200 / 25, 0, 100, 100});  // tires and their teeth
  put(64, {0x03, 0xE8});                         // lever and laden path in tenths of a millimetre
  put(68, {0x01, 0x40});
  return block;
}

}  // namespace

// The electronic brakes of the trailer. Values: pressures in bar, "speed" in km/h and what "wheel-c" to "wheel-f" turn
// faster, "volts", "height" in counts, "distance" in miles; "mechanic 0" sends the mechanic away, who otherwise stands
// there while the broadcast is stopped. "broadcasts", "stop-lights" and "modulators" answer what a tool has left
// behind, "activations" how often it has commanded valves, lamps, a test mode or a calibration. A strict one has
// nothing to say of what it lacks, needs the session for uploads, and enters a test mode before it answers.
class TrailerEbsEcu : public KwpEcu {
 public:
  explicit TrailerEbsEcu(const EcuPlace& place) : KwpEcu(place, TrailerEbsFamily(), {.seedMode = 0x03}) {
    constexpr std::pair<const char*, double> Values[] = {{"supply", 8.2},  {"bellows", 3.1},      {"volts", 13.4},
                                                         {"height", 1300}, {"distance", 74231.5}, {"mechanic", 1}};
    for (const auto& [name, number] : Values) Preset(name, number);
    PresetFaults({{.code = 3, .fmi = 1, .active = false}});
    PresetBlocks();
    PresetMemory();
    Every(1000, [this] { Broadcast(); });
  }

  void Restore() override {
    KwpEcu::Restore();
    Reset();
    isDeaf_ = false;
    activations_ = 0;
  }

  std::optional<QString> Command(const QStringList& words) override {
    const auto modulator = [this](int channel) {
      const auto counts = outputs_.Modulator(channel, Now());
      return counts ? QString::number(*counts / CountsPerBar, 'f', 1) : "-";
    };
    if (words.value(0) == "broadcasts") return mechanic_ ? "no" : "yes";
    if (words.value(0) == "stop-lights") return stopLights_ ? "on" : "off";
    if (words.value(0) == "activations") return QString::number(activations_);
    if (words.value(0) == "modulators") return modulator(1) + ' ' + modulator(2);
    return KwpEcu::Command(words);
  }

  void Receive(const BusFrame& frame) override {
    constexpr uint8_t StopLightMessage[] = {Mid, Pid::Escape, 0x0A, 0x01, 0xCC, 0x0C, 0x49};
    if (frame.data.size() > 7 && std::ranges::equal(View(frame.data).first(7), StopLightMessage)) {
      stopLights_ = frame.data[7] == 1;
      activations_ += stopLights_;
    }
    if (frame.data.size() < 5 || frame.data[1] != Pid::Escape || frame.data[2] != Mid || isDeaf_) return;
    tool_ = frame.data[0];
    const View part = View(frame.data).subspan(3);
    if (part[0] == FlowControl) {
      for (const Bytes& next : std::exchange(parts_, {})) SendPart(next);
      return;
    }
    const auto request = joiner_.Add(part);
    if (part[0] == FirstPart) SendPart({FlowControl, 0, 0x0A, 0xFF, 0xFF, 0xFF, 0xFF});
    if (!request || IsIgnored((*request)[0])) return;
    const uint8_t service = (*request)[0];
    const Bytes answer = IsRefused(service) ? Refuse(service, Kwp::NotNow) : Serve(service, View(*request).subspan(1));
    if (answer.empty()) return;
    parts_ = SplitMessage(answer, PartSize);
    const Bytes first = parts_.front();
    parts_.erase(parts_.begin());
    if (isDeaf_ && service == Kwp::StartRoutine)
      After(ModeSwitch, [this, first] { SendPart(first); });
    else
      SendPart(first);
  }

 protected:
  void PowerOff() override { isInSession_ = unlocked_ = false; }
  bool IsOpen() const override { return unlocked_; }

  Bytes Serve(uint8_t service, View data) override {
    if (data.empty() && service != Kwp::ExitTransfer) return KwpEcu::Serve(service, data);
    const uint8_t id = data.empty() ? 0 : data[0];
    switch (service) {
      case Kwp::ReadFaults:
        return Accept(service, FaultList());
      case Kwp::ClearFaults:
        if (Minds(Faults().empty())) return Refuse(service, Kwp::NotNow);
        ClearFaults();
        return Accept(service, {0xFF, 0xFF});
      case Kwp::ResetEcu:
        Reset();
        BeDeaf(3000);
        return Accept(service);
      case Kwp::StartSession:
        if (Minds(isInSession_)) return Refuse(service, Kwp::NotNow);
        isInSession_ = true;
        return Accept(service, {id});
      case Kwp::ReadIdentity:
        return Identify(data);
      case Kwp::ReadById:
        return ReadBlock(id);
      case Kwp::WriteById:
        return WriteBlock(id, data.subspan(1));
      case Kwp::ReadMemory:
        if (data.size() < 4 || data[3] > LongestRead || IsRefused("memory", Address(data)))
          return Refuse(service, Kwp::OutOfRange);
        return IsStrict() && !HasMemory(Address(data), data[3]) ? Bytes()
                                                                : Accept(service, ReadMemory(Address(data), data[3]));
      case Kwp::SecurityAccess:
        return Unlock(data);
      case Kwp::Control:
        return Accept(service,
                      id == HeightSensor ? Bytes{id, 1, uint8_t(Height() >> 8), uint8_t(Height())} : Bytes{id, 1});
      case Kwp::StartRoutine:
        if (IsRefused("routine", id)) return Refuse(service, Kwp::NotNow);
        return RunRoutine(id, data.subspan(1)) ? Accept(service, Joined({{id}, LiveValues(id)}))
                                               : Refuse(service, Kwp::OutOfRange);
      case Kwp::RequestUpload:
      case Kwp::TransferData:
      case Kwp::ExitTransfer:
        return Upload(service, data);
      default:
        return KwpEcu::Serve(service, data);
    }
  }

 private:
  void SendPart(const Bytes& part) { Send({Joined({{Mid, Pid::Escape, tool_}, part})}); }

  // It hears nothing meanwhile.
  void BeDeaf(int64_t milliseconds) {
    isDeaf_ = true;
    After(milliseconds, [this] { isDeaf_ = false; });
  }

  bool Minds(bool reason) const { return IsStrict() && reason; }  // what the other temperament takes

  static int Address(View data) { return data[0] << 16 | data[1] << 8 | data[2]; }
  static bool HasMemory(int address, int size) { return address >= Memory && address + size <= Memory + MemorySize; }
  int Height() const { return int(Value("height")) + Swing(8); }

  void PresetBlocks() {
    Preset("blocks", Configuration, ConfigurationBlock());
    Preset("blocks", Distances, {0, 0, 0, 0, 0x00, 0x00, 0xC3, 0x50, 0x00, 0x00, 0x04, 0xD2});
    Preset("blocks", TrailerData,
           Joined({{0x20, 0x07, 0x12},
                   Text("9ZZTR532X7S001842", 18),
                   Text("Norvik Trailers", 20),
                   Text("Curtain 48", 20),
                   Bytes(61)}));
    Preset("blocks", Errors, Bytes(20));
    Preset("blocks", EndOfLine, {2, 0});
    Preset("blocks", Functions, Joined({{0, 0x80, 0, 0, 0xB0}, Bytes(15)}));  // roll stability on, air suspension
    // Parameters and connectors of the generic I/O, as they are without a function and without a stop light cable.
    Preset("blocks", 0x27, Joined({{15, 10, 2}, Bytes(29), {7, 0, 3, 3, 0, 1}, Bytes(22)}));
    Preset("blocks", 0x28, Joined({Bytes(19), {0x41}, Bytes(64), Bytes(24, 0xFF), Bytes(2)}));
    Preset("blocks", 0x42, Bytes(40));
  }

  Bytes SystemParameters() { return Read("blocks", Configuration, 100); }
  int System() { return SystemParameters()[0] >> 2 & 7; }
  bool HasOneModulator() { return System() == TwoSensorsOneModulator; }
  bool HasTwoSensors() { return System() == TwoSensorsTwoModulators || HasOneModulator(); }

  // A strict one doesn't fill its texts with blanks.
  Bytes Identify(View data) {
    Bytes answer = KwpEcu::Serve(Kwp::ReadIdentity, data);
    while (IsStrict() && answer.back() == ' ') answer.pop_back();
    return answer;
  }

  Bytes ReadBlock(uint8_t id) {
    Bytes block = Read("blocks", id, 0);
    if (IsStrict() && block.empty()) return {};
    if (block.empty() || IsRefused("blocks", id)) return Refuse(Kwp::ReadById, Kwp::OutOfRange);
    if (id == Errors && block.size() >= 15 && !TiresFitTeeth()) block[15 - 1] |= 1 << 7;
    return Accept(Kwp::ReadById, Joined({{id}, block}));
  }

  Bytes WriteBlock(uint8_t id, View block) {
    constexpr uint8_t AccessDenied = 0x33;
    if (!unlocked_) return Refuse(Kwp::WriteById, AccessDenied);
    if (block.empty() || IsRefused("blocks", id)) return Refuse(Kwp::WriteById, Kwp::OutOfRange);
    Write("blocks", id, Bytes(block.begin(), block.end()));
    return Accept(Kwp::WriteById, {id});
  }

  // Of the axle c-d: 23 to 39 mm for each tooth.
  bool TiresFitTeeth() {
    const Bytes parameters = SystemParameters();
    const int millimetres = parameters[55 - 1] * 25, teeth = parameters[58 - 1];
    return teeth > 0 && millimetres >= 23 * teeth && millimetres <= 39 * teeth;
  }

  void PresetMemory() {
    Bytes content(MemorySize);
    for (int i = 0; i < MemorySize; ++i) content[i] = uint8_t(i * 37 >> 4 ^ i);
    const auto put = [&](int place, const Bytes& bytes) { std::ranges::copy(bytes, content.begin() + place); };
    put(0x070E, Joined({Word(21000), Word(9000)}));  // pressures at which the lift axle goes down and up
    put(0x073A, Word(17));                           // brakings with ABS
    put(0x0B59, {21, 0});                            // speeds of the speed switch
    put(0x2000, {0x10, 0x27, 0, 0, 0x20, 0, 0, 0});  // mileage and hours when the recorder was started
    put(0x201A, Joined({Word(1842), {0, 0}}));       // hours
    put(0x2022, Joined({Word(1790), {0, 0}}));
    put(0x202A, Joined({Word(3), Word(12), {0, 0}, Word(4211)}));  // brakings of either level, stop light supplies
    for (int row = 0; row < MemorySize; row += RowSize)
      Preset("memory", Memory + row, Bytes(content.begin() + row, content.begin() + row + RowSize));
  }

  // The memory is kept in rows.
  Bytes ReadMemory(int address, size_t length) {
    Bytes content;
    while (content.size() < length) {
      const int row = address / RowSize * RowSize;
      const Bytes bytes = Read("memory", row, RowSize);
      const size_t count = std::min<size_t>(row + RowSize - address, length - content.size());
      content.insert(content.end(), bytes.begin() + (address - row), bytes.begin() + (address - row) + count);
      address += int(count);
    }
    return content;
  }

  void Erase(int address, int length) {
    for (const int end = address + length; address < end;) {
      const int row = address / RowSize * RowSize, next = std::min(row + RowSize, end);
      Bytes bytes = Read("memory", row, RowSize);
      std::fill(bytes.begin() + (address - row), bytes.begin() + (next - row), 0);
      Write("memory", row, bytes);
      address = next;
    }
  }

  Bytes FaultList() const {
    Bytes list = {uint8_t(Faults().size())};
    for (const EcuFault& fault : Faults())
      for (const int byte : {0, fault.code, fault.fmi | (fault.active ? 0x60 : 0x40)}) list.push_back(uint8_t(byte));
    return list;
  }

  // Control units with one modulator have a longer seed. The highest byte comes first.
  Bytes Unlock(View data) {
    const bool isLong = HasOneModulator();
    const size_t length = isLong ? 4 : 2;
    Bytes number = data[0] == 0x03 ? TellSeed(length) : Bytes(data.begin() + 1, data.end());
    std::ranges::reverse(number);
    if (data[0] == 0x03) return Accept(Kwp::SecurityAccess, Joined({{data[0]}, number}));
    const bool isRight = number.size() == length && IsKey(number, Identity().family, isLong ? "LongKey" : "Key");
    unlocked_ = isRight || (IsStrict() && unlocked_);
    return isRight ? Accept(Kwp::SecurityAccess, {data[0]}) : Refuse(Kwp::SecurityAccess, Kwp::WrongKey);
  }

  // False when the parameters don't fit the routine, or a strict unit minds them.
  bool RunRoutine(uint8_t routine, View data) {
    activations_ +=
        routine == ActivateValve || routine == ActivateLamp || routine == SetTestMode || routine == Calibrate;
    switch (routine) {
      case ActivateValve:  // selector, the pressure twice, a duration
        return data.size() == 7 && data[1] == data[3] && data[2] == data[4] &&
               Activate(data[0], data[1] | data[2] << 8);
      case ActivateLamp:
        if (data.size() != 3 || Minds(outputs_.IsLampOn(Now()) == (data[0] & 1))) return false;
        outputs_.SetLamp(data[0] & 1, Now());
        return true;
      case SetTestMode:
        return data.size() == 3 && EnterTestMode(data[2]);
      case Calibrate:
        Leave();
        return data.size() == 1 && (data[0] == 2 || (data[0] == 1 && Height() >= 1141 && Height() <= 1486));
      case EndActivation:  // routine and channel
        if (data.size() != 2 || data[0] != ActivateValve || Minds(!outputs_.IsActivated(data[1], Now()))) return false;
        outputs_.End(data[1]);
        if (mechanic_) mechanic_->LetGo();
        return true;
      case StopBroadcast:
        if (data.size() != 4 || Minds(mechanic_.has_value() == (data[2] != 0))) return false;
        if (data[2] == 0) mechanic_.reset();
        if (data[2] != 0 && !mechanic_) mechanic_.emplace(Now());
        return true;
      case EraseSection:
        if (data.size() != 2 || data[1] >= std::size(SectionSizes)) return false;
        Erase(std::accumulate(SectionSizes, SectionSizes + data[1], Recorder), SectionSizes[data[1]]);
        return true;
      case UpdateChecksums:
        Leave();
        return true;
      default:
        return true;
    }
  }

  bool Activate(int selector, int counts) {
    constexpr int ControlLine = 0, Bellows = 4, SuspensionPath = 6;
    if (Minds(selector == 2 && HasOneModulator())) return false;
    if (selector == ControlLine) {
      outputs_.SetControlPressure(counts, SystemParameters(), Now());
    } else if (selector <= 2) {
      outputs_.SetModulator(selector, counts, Now());
      if (mechanic_) mechanic_->NoticeValve(selector, counts == 0);
    }
    return selector <= 2 || selector == Bellows || selector == SuspensionPath;
  }

  bool EnterTestMode(int mode) {
    constexpr int Redundancy = 1, Electronic = 2;
    if ((mode != Redundancy && mode != Electronic) || Minds(mode == testMode_)) return false;
    testMode_ = mode;
    if (IsStrict()) BeDeaf(ModeSwitch);
    outputs_ = {};
    if (mechanic_ && mode == Redundancy) mechanic_->HoldBrake(Now());
    if (mechanic_ && mode == Electronic) mechanic_->BeginRound(SystemParameters());
    return true;
  }

  Bytes LiveValues(uint8_t routine) {
    if (routine == TellPressures) return Pressures();
    if (routine == TellSpeeds && IsStrict() && HasTwoSensors()) return Joined({Bytes(6), Wheel('d'), Wheel('c')});
    if (routine == TellSpeeds) return Joined({Bytes(6), Wheel('d'), Wheel('c'), Wheel('f'), Wheel('e')});
    if (routine != TellStates) return {};
    return Joined({Bytes(2),
                   Word(int(Value("speed") * 10)),
                   Bytes(2),
                   Word(int(Value("volts") * 100) + Swing(12)),
                   Bytes(4),
                   {uint8_t(outputs_.IsLampOn(Now()))}});
  }

  bool IsMechanicThere() const { return mechanic_ && Value("mechanic") != 0; }

  Bytes Wheel(char sensor) const {
    const double byHand = IsMechanicThere() ? mechanic_->WheelKmh(sensor) : 0;
    return Word(int((Value("speed") + Value(QString("wheel-") + sensor) + byHand) * CountsPerKmh));
  }

  Bytes Pressures() {
    const int supply = int(Value("supply") * CountsPerBar);
    const int demand =
        int(std::max(Value("demand"), IsMechanicThere() ? mechanic_->ControlBar(Now()) : 0) * CountsPerBar);
    const auto brake = [&](int channel) {
      return std::min(outputs_.Modulator(channel, Now()).value_or(demand), supply);
    };
    return Joined({Bytes(2), Word(supply), Word(brake(1)), Word(IsStrict() && HasOneModulator() ? Untold : brake(2)),
                   Word(demand), Bytes(2), Word(supply + Swing(400)), Word(int(Value("bellows") * CountsPerBar)),
                   IsStrict() ? Bytes() : Word(Untold)});  // of a steering axle
  }

  Bytes Upload(uint8_t service, View data) {
    if (service == Kwp::RequestUpload) {
      if (data.size() < 7 || Minds(!isInSession_)) return Refuse(service);
      position_ = Address(data);
      toSend_ = Address(data.subspan(4));
      return HasMemory(position_, toSend_) ? Accept(service, {0xFF}) : Refuse(service, Kwp::OutOfRange);
    }
    if (service == Kwp::ExitTransfer) {
      const bool whole = std::exchange(toSend_, 0) == 0;
      return whole ? Accept(service) : Refuse(service, Kwp::TransferIncomplete);
    }
    if (toSend_ == 0) return Refuse(service, Kwp::NotNow);
    const Bytes block = ReadMemory(position_, std::min<size_t>(toSend_, LongestBlock));
    position_ += int(block.size());
    toSend_ -= int(block.size());
    return Accept(service, Joined({{data.empty() ? uint8_t(0) : data[0]}, block}));
  }

  void Broadcast() {
    if (mechanic_ || isDeaf_) return;
    const int tenths = int(std::lround(Value("distance") * 10));
    Send({Joined({{Mid, TotalDistance, 4}, Word(tenths), Word(tenths >> 16)})});
  }

  void Reset() {
    outputs_ = {};
    mechanic_.reset();
    isInSession_ = unlocked_ = stopLights_ = false;
    testMode_ = 0;
  }

  uint8_t tool_ = 0;
  FrameJoiner joiner_;
  std::vector<Bytes> parts_;  // of the answer, still to send
  bool isDeaf_ = false;       // after a reset
  bool isInSession_ = false, unlocked_ = false, stopLights_ = false;
  int testMode_ = 0;
  TrailerOutputs outputs_;
  std::optional<TrailerMechanic> mechanic_;  // while the broadcast is stopped
  int activations_ = 0;
  int position_ = 0, toSend_ = 0;
};

static const Installed<TrailerEbsEcu> trailerEbs("trailer-ebs", Bus::J1708, {Vehicles::Trailer});
