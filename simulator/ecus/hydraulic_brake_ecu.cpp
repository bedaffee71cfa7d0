#include <algorithm>

#include "libs/rp1210/j1708_messages.h"
#include "simulator/ecus/antilock_ecu.h"
#include "simulator/ecus/hydraulic_pattern.h"

namespace {

constexpr uint8_t Identify = 0x02, SendKey = 0x06, RequestSeed = 0x07, ReadType = 0x08, EndAccess = 0x0F;
constexpr uint8_t ReadEeprom = 0x14, ReadRam = 0x16, DriveEngine = 0x21, DriveValves = 0x22, ForgetLearned = 0x23;
constexpr uint8_t WriteEeprom = 0x24, SwitchOutput = 0x27;
constexpr uint8_t WriteParameters = 0x2C, MoveParkingBrake = 0x2D, ReadRevision = 0x30, ReadParameters = 0x41;
constexpr uint8_t ReadPreCharge = 0x42, ReadAirGap = 0x43, DrainReservoir = 0x45;
constexpr uint8_t ReadSystemCheck = 0x46, WriteSystemCheck = 0x47;

// Words of the RAM.
constexpr uint8_t ParkingBrakeSwitch = 0x06, FrontPressure = 0x08, RearPressure = 0x09;
constexpr uint8_t FirstWheel = 0x11, LastWheel = 0x14, ValveStates = 0x15, LampStates = 0x17;

// Its part number is 9107074010, made on 23 June 2011, its serial number 00123456.
const ProprietaryFamily HydraulicBrake = {
    .identity =
        {.mid = 136, .family = "HydraulicBrake", .version = {0}, .type = {0, 8, 0, 0}, .component = "HLVNE*JEXU**1234"},
    .answers = {{ReadRevision, TextBytes("KOPC0001")},
                {0x34, {120, 0, 96, 0}},                     // hours of the pumps, in 5 minutes
                {0x36, {0x10, 0x27, 0, 0, 0x2C, 1, 12, 0}},  // braking, by its strength
                {0x37, {0xE8, 0x03}},                        // hours of operation
                {0x38, {0x84, 0x03, 0, 0}},                  // parking
                {0x3A, {17, 0}},                             // ABS
                {0x3C, {9, 0}},                              // traction control
                {0x3E, {0xF4, 0x01}},                        // ignition
                {0x49, {1, 0}},                              // low fluid, low and high voltage, low pressure
                {0x4A, {2, 0}},
                {0x4B, {0, 0}},
                {0x4C, {1, 0}},
                {ReadParameters, {9, 0, 0, 0, 0x60, 7, 0, 255, 255, 255}},
                {0x44, {0x2F, 0}},  // hardware
                {ReadSystemCheck, {0}}},
    .memory = {{"EEPROM", 1, {0x07, 0x91}},
               {"EEPROM", 2, {0x40, 0x07}},
               {"EEPROM", 3, {0x00, 0x10}},
               {"EEPROM", 4, {0x00, 0x00}},
               {"EEPROM", 5, {0x34, 0x12}},
               {"EEPROM", 6, {0x00, 0x56}},
               {"EEPROM", 7, {0x11, 0x20}},
               {"EEPROM", 8, {0x23, 0x06}},
               {"EEPROM", 0x5D, {0x20, 0}},  // has learned the retarder relay
               {"EEPROM", 100, {0x34, 0x12}},
               {"EEPROM", 101, {0x01, 0}},     // traction control
               {"EEPROM", 119, {0x36, 0x12}},  // checksum of the words from 100 on
               {"RAM", ParkingBrakeSwitch, {0x26, 0x02}},
               {"RAM", 0x07, {40, 0}},  // foot brake
               {"RAM", FrontPressure, {0xF0, 0x02}},
               {"RAM", RearPressure, {0xE0, 0x02}},
               {"RAM", 0x0A, {0xBE, 0x02}},  // ignition
               {"pre-charge", 0, {85, 0}},
               {"pre-charge", 1, {83, 0}},
               {"air-gap", 0, {1}},
               {"air-gap", 1, {2}},
               {"air-gap", 2, {1}},
               {"air-gap", 3, {3}}},
    .live = {{ReadRam, 0x07, 3}, {ReadRam, FrontPressure, 3}, {ReadRam, RearPressure, 3}, {ReadRam, 0x0A, 5}},
};

// Its part number is 9107085010, made on 23 June 2011, its serial number 123456.
const ProprietaryFamily AddOn = {
    .identity =
        {.mid = 136, .family = "HydraulicBrake", .version = {0}, .type = {0, 7, 0, 1}, .component = "HLVNE*ZORLE*1234"},
    .answers = {{ReadRevision, TextBytes("KOPE0003")},
                {0x34, {120, 0, 0, 0}},
                {0x36, {0x10, 0x27, 0x2C, 1, 12, 0}},
                {0x37, {0xE8, 0x03}},
                {0x3A, {17, 0}},
                {0x3E, {0xF4, 0x01}},
                {ReadParameters, {12, 0, 0, 0, 0}},
                {ReadSystemCheck, {0}}},
    .memory = {{"EEPROM", 0xC8, {0x08}},  // has learned the retarder relay
               {"EEPROM", 0x1C8, {0x5A}},
               {"serial-number", 0, {0x12, 0x34, 0x56}},
               {"RAM", 0x06, {0xCE, 0x02}},  // ignition
               {"air-gap", 0, {1}},
               {"air-gap", 1, {1}},
               {"air-gap", 2, {2}},
               {"air-gap", 3, {1}}},
    .live = {{ReadRam, 0x06, 5}},
};

// For whom and what it answers, then the part number, and behind three bytes and one the serial number and the date.
Bytes AddOnIdentity(const Bytes& serialNumber) {
  return Joined({{172, 0x02, 0x91, 0x07, 0x08, 0x50, 0x10, 0, 0, 0}, serialNumber, {0, 0x20, 0x11, 0x06, 0x23}});
}

// What a command clears: bytes of the answer to another one.
struct ClearedCounter {
  uint8_t command, counter;
  size_t start, length;
};
constexpr ClearedCounter ClearedCounters[] = {
    {0x32, 0x34, 0, 2}, {0x33, 0x34, 2, 2}, {0x35, 0x36, 0, 8}, {0x39, 0x38, 0, 4},
    {0x3B, 0x3A, 0, 2}, {0x3D, 0x3C, 0, 2}, {0x3F, 0x3E, 0, 2}, {0x4F, 0x49, 0, 2},
    {0x4F, 0x4A, 0, 2}, {0x4F, 0x4B, 0, 2}, {0x4F, 0x4C, 0, 2},
};

bool IsAmong(uint8_t value, std::initializer_list<uint8_t> values) {
  return std::ranges::find(values, value) != values.end();
}

Bytes RamAnswer(int word) { return {ReadRam, uint8_t(word), uint8_t(word >> 8)}; }

}  // namespace

// What the power brake and the add-on have in common: wheels, valves, and counters and parameters that a tool clears
// and writes. Whatever changes the unit for good needs the security access, counters apart.
//
// A strict one accepts the request for a seed before it tells it, tells 0 for a standing wheel, and says nothing to two
// addresses that it lacks.
class HydraulicEcu : public AntilockEcu {
 public:
  using AntilockEcu::AntilockEcu;

  void Restore() override {
    AntilockEcu::Restore();
    PowerOff();
  }

 protected:
  void PowerOff() override {
    AntilockEcu::PowerOff();
    hasAccess_ = false;
    valvesUntil_ = outputUntil_ = 0;
    engineValue_ = 0;
    pattern_ = {};
  }
  bool IsOpen() const override { return hasAccess_; }

  std::optional<Bytes> Answer(uint8_t command, View data) override {
    const bool needsAccess =
        IsAmong(command, {ForgetLearned, WriteEeprom, WriteParameters, DrainReservoir, WriteSystemCheck});
    if (needsAccess && !hasAccess_) return Refused;
    if (IsStrict() && Lacks(command, data)) return std::nullopt;
    if (IsStrict() && command == RequestSeed) SendAnswer(Accepted);
    if (command == ReadRam && !data.empty())
      if (const auto word = MeasuredWord(data[0])) return RamAnswer(*word);
    if (command == ReadAirGap) return ReadCell(command, "air-gap", data, 4, 1);
    if (command == DriveValves && !Drive(data)) return Refused;
    if (!Change(command, data) && IsStrict()) return Refused;

    const auto answer = AntilockEcu::Answer(command, data);
    if (command == SendKey) hasAccess_ = answer == Accepted || (IsStrict() && hasAccess_);
    return answer;
  }

  int LampsOf(uint8_t code) const override {
    return code == 17 ? AbsLamp : code == 18 ? AtcLamp : code == 19 ? ThirdLamp : 0;
  }

  virtual bool ForgetRetarderRelay() = 0;  // false when it knows none

  virtual bool Lacks(uint8_t command, View data) const {
    constexpr uint8_t RamWord = 5;
    return command == ReadRam && !data.empty() && data[0] == RamWord;
  }

  // A word of the RAM that follows from the vehicle's state. What steering has put there holds instead.
  virtual std::optional<int> MeasuredWord(uint8_t address) {
    if (IsRefused("RAM", address) || !Read("RAM", address, 0).empty()) return std::nullopt;
    if (address >= FirstWheel && address <= LastWheel) return WheelSpeed();
    if (address == ValveStates) return Now() < valvesUntil_ ? valves_ : 0;
    if (address == LampStates) return IsLit(ThirdLamp) << 2;
    return std::nullopt;
  }

  // The short form is a wheel with the times of its increase and its decrease; the long one is a step of the bleeding.
  virtual bool Drive(View data) {
    constexpr size_t ShortForm = 3, LongForm = 12;
    constexpr uint8_t Wheels[] = {1, 16, 32, 2};  // in the order of their states
    constexpr int Inlet = 1, Outlet = 4, HoldMs = 1500;
    if (data.size() == LongForm) return pattern_.Take(data, Now()) || !IsStrict();
    if (data.size() != ShortForm) return false;
    const auto wheel = std::ranges::find(Wheels, data[0]);
    if (wheel == std::end(Wheels)) return false;
    // An energised inlet valve is shut and holds the pressure, an energised outlet valve lets it go.
    const int valves = (data[2] ? Inlet | Outlet : data[1] ? 0 : Inlet) << 4 * (wheel - Wheels);
    const bool holdsAlready = !data[1] && !data[2] && (valves == valves_ || Now() >= valvesUntil_);
    if (IsStrict() && holdsAlready) return false;
    valves_ = valves;
    valvesUntil_ = Now() + HoldMs;
    return true;
  }

  Bytes ReadCell(uint8_t command, const QString& memory, View data, int cells, size_t length) {
    if (data.empty() || data[0] >= cells || IsRefused(memory, data[0])) return Refused;
    return Joined({{command}, Read(memory, data[0], length)});
  }

  bool ClearEepromBits(int address, uint8_t bits) {
    Bytes cell = Read("EEPROM", address);
    if (!(cell[0] & bits)) return false;
    cell[0] &= ~bits;
    Write("EEPROM", address, cell);
    return true;
  }

 private:
  int WheelSpeed() const {
    constexpr int Standing = 102;
    constexpr double CountsPerMph = 92.108;
    const int counts = int(Value("speed") * CountsPerMph);
    return counts > Standing ? counts + Swing(21) : IsStrict() ? 0 : Standing;
  }

  // False when a command that writes, clears or ends something leaves all as it is.
  bool Change(uint8_t command, View data) {
    constexpr int OutputMs = 2000;
    const uint8_t first = data.empty() ? 0 : data[0];
    switch (command) {
      case WriteParameters:
        return Store(ReadParameters, 0, data);
      case WriteSystemCheck:
        return Store(ReadSystemCheck, 0, data);
      case ForgetLearned:
        return ForgetRetarderRelay();
      case EndAccess:
        return std::exchange(hasAccess_, false);
      case DriveEngine:
        return std::exchange(engineValue_, first) || first;
      case SwitchOutput:
        return std::exchange(outputUntil_, first ? Now() + OutputMs : 0) > Now() || first;
    }
    bool clears = false, changes = false;
    for (const auto& cleared : ClearedCounters) {
      if (cleared.command != command) continue;
      clears = true;
      changes |= Store(cleared.counter, cleared.start, Bytes(cleared.length));
    }
    return changes || !clears;
  }

  // Writes bytes of what the command answers, as far as it goes; false when they stand there.
  bool Store(uint8_t command, size_t start, View bytes) {
    const Bytes before = Read("answers", command, 0);
    Bytes answer = before;
    if (start >= answer.size()) return false;
    std::ranges::copy(bytes.first(std::min(bytes.size(), answer.size() - start)), answer.begin() + start);
    if (answer == before) return false;
    Write("answers", command, answer);
    return true;
  }

  bool hasAccess_ = false;
  int64_t outputUntil_ = 0;
  uint8_t engineValue_ = 0;
  RunningPattern pattern_;
  int valves_ = 0;
  int64_t valvesUntil_ = 0;
};

// The hydraulic power brake. Software before KOPC has five bytes of parameters and no counters for the warning lamp.
//
// A strict one tells its type without the byte that marks an add-on, and confirms a movement when it has ended.
class HydraulicBrakeEcu : public HydraulicEcu {
 public:
  explicit HydraulicBrakeEcu(const EcuPlace& place) : HydraulicEcu(place, HydraulicBrake) {
    PresetFaults({{.code = 54, .fmi = 7, .active = false}, {.code = 1, .fmi = 2, .count = 3}});
  }

 protected:
  void PowerOff() override {
    HydraulicEcu::PowerOff();
    depletedSince_.clear();
    movesUntil_ = 0;
  }

  std::optional<Bytes> Answer(uint8_t command, View data) override {
    constexpr uint8_t FrontPump = 21, RearPump = 22;
    if (!Takes(command, data)) return Refused;
    if (command == ReadPreCharge) return ReadCell(command, "pre-charge", data, 2, 2);
    if (command == ReadParameters && IsOld()) return Joined({{command}, Read("answers", command, 5)});
    if (IsStrict() && command == ReadType) return Joined({{command}, Read("answers", command, 2)});
    if (IsStrict() && Moves(command, data)) return Move(command, data);
    if (command == MoveParkingBrake) Set("RAM", ParkingBrakeSwitch, SwitchWhen(data[0]));
    if (command == SwitchOutput && data[0] == FrontPump) depletedSince_.erase(FrontPressure);
    if (command == SwitchOutput && data[0] == RearPump) depletedSince_.erase(RearPressure);
    return HydraulicEcu::Answer(command, data);
  }

  bool ForgetRetarderRelay() override { return ClearEepromBits(0x5D, 0x20); }

  bool Lacks(uint8_t command, View data) const override {
    constexpr uint8_t EepromWord = 240;
    return HydraulicEcu::Lacks(command, data) || (command == ReadEeprom && !data.empty() && data[0] == EepromWord);
  }

  std::optional<int> MeasuredWord(uint8_t address) override {
    constexpr int Unpressurized = 102;
    const auto since = depletedSince_.find(address);
    if (since == depletedSince_.end()) return HydraulicEcu::MeasuredWord(address);
    const Bytes full = Read("RAM", address);
    const double left = std::max(0.0, 1 - (Now() - since->second) / EmptyAfterMs);
    return Unpressurized + int(((full[0] | full[1] << 8) - Unpressurized) * left);
  }

  bool Drive(View data) override {
    constexpr uint8_t Front = 10, Rear = 160;
    if (!Depletes(data)) return HydraulicEcu::Drive(data);
    if (!IsAmong(data[1], {Front, Rear})) return false;
    depletedSince_.emplace(data[1] == Front ? FrontPressure : RearPressure, Now());
    return true;
  }

  void Broadcast() override {
    constexpr uint8_t LeastWhenApplied = 10;  // high byte of the parking brake's switch
    const bool isParked = Read("RAM", ParkingBrakeSwitch)[1] >= LeastWhenApplied;
    AntilockEcu::Broadcast();
    Send({{Identity().mid, 61, isParked}});
    Send({{Identity().mid, 70, uint8_t(isParked ? 0x80 : 0)}});
  }

 private:
  static constexpr double EmptyAfterMs = 8000;

  static Bytes SwitchWhen(bool isReleased) { return isReleased ? Bytes{0x26, 0x02} : Bytes{0xA0, 0x0F}; }
  static bool Depletes(View data) { return data.size() == 12 && data[0] == 4 && data[2] == 0xC0 && data[3] == 0x28; }
  static bool Moves(uint8_t command, View data) {
    return IsAmong(command, {MoveParkingBrake, DrainReservoir}) || (command == DriveValves && Depletes(data));
  }

  // While it moves it says nothing to other commands that move something.
  std::optional<Bytes> Move(uint8_t command, View data) {
    constexpr int MovementMs = 3000;
    if (Now() < movesUntil_) return std::nullopt;
    const bool isParkingBrake = command == MoveParkingBrake;
    if (isParkingBrake && Read("RAM", ParkingBrakeSwitch) == SwitchWhen(data[0])) return Refused;
    const auto answer = HydraulicEcu::Answer(command, data);
    if (answer != Accepted) return answer;
    const int duration = command == DriveValves ? int(EmptyAfterMs) : MovementMs;
    movesUntil_ = Now() + duration;
    After(duration, [this, isParkingBrake, isReleased = data[0] != 0] {
      if (isParkingBrake) Set("RAM", ParkingBrakeSwitch, SwitchWhen(isReleased));
      SendAnswer(Accepted);
    });
    return std::nullopt;
  }

  bool IsOld() { return Read("answers", ReadRevision, 4) < TextBytes("KOPC"); }

  bool Takes(uint8_t command, View data) {
    const auto isOneOf = [data](std::initializer_list<uint8_t> bytes) {
      return data.size() == 1 && IsAmong(data[0], bytes);
    };
    if (command == SwitchOutput) return isOneOf({0, 10, 11, 12, 13, 17, 18, 19, 21, 22, 23});
    if (command == MoveParkingBrake) return isOneOf({0, 1});
    if (command == DrainReservoir) return isOneOf({24});
    if (command == WriteParameters) return data.size() == 5 || (data.size() == 10 && !IsOld());
    return !IsAmong(command, {0x49, 0x4A, 0x4B, 0x4C}) || !IsOld();
  }

  std::map<uint8_t, int64_t> depletedSince_;  // by the word of the pressure
  int64_t movesUntil_ = 0;
};

// The hydraulic ABS as an add-on. Its EEPROM has pages of 256 bytes, and it tells its identity in one long message. A
// strict one tells the number of its parameter set alone.
class HydraulicAddOnEcu : public HydraulicEcu {
 public:
  explicit HydraulicAddOnEcu(const EcuPlace& place) : HydraulicEcu(place, AddOn) {
    PresetFaults({{.code = 231, .fmi = 2, .active = false}, {.code = 3, .fmi = 11, .count = 2}});
  }

 protected:
  std::optional<Bytes> Answer(uint8_t command, View data) override {
    if (!Takes(command, data)) return Refused;
    if (IsStrict() && command == ReadParameters) return Joined({{command}, Read("answers", command, 1)});
    if (command == Identify) SendParameter(Pid::Escape, AddOnIdentity(Read("serial-number", 0, 3)));
    if (command != ReadEeprom || (IsStrict() && Lacks(command, data))) return HydraulicEcu::Answer(command, data);
    const int address = data[0] | data[1] << 8;
    return IsRefused("EEPROM", address) ? Refused : Joined({{command}, Read("EEPROM", address, 1)});
  }

  bool ForgetRetarderRelay() override { return ClearEepromBits(0xC8, 0x08); }

  bool Lacks(uint8_t command, View data) const override {
    constexpr uint8_t EepromByte[] = {0xF0, 1};
    return HydraulicEcu::Lacks(command, data) || (command == ReadEeprom && std::ranges::equal(data, EepromByte));
  }

 private:
  static bool Takes(uint8_t command, View data) {
    if (command == ReadEeprom) return data.size() == 2;
    if (command == WriteParameters) return data.size() == 1;
    if (command == SwitchOutput) return data.size() == 1 && IsAmong(data[0], {0, 10, 17, 21, 23});
    // It has no parking brake, no accumulators and no traction control, nor their counters.
    return !IsAmong(command, {WriteEeprom, 0x26, MoveParkingBrake, 0x33, 0x38, 0x39, 0x3C, 0x3D, ReadPreCharge, 0x44,
                              DrainReservoir, 0x49, 0x4A, 0x4B, 0x4C, 0x4F});
  }
};

static const Installed<HydraulicBrakeEcu> hydraulicBrake("hydraulic-brake", Bus::J1708, {Vehicles::HydraulicBrake});
static const Installed<HydraulicAddOnEcu> hydraulicAddOn("hydraulic-addon", Bus::J1708,
                                                         {Vehicles::HydraulicBrakeAddOn});
