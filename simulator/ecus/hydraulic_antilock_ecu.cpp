#include <algorithm>

#include "libs/rp1210/ecu_settings.h"
#include "libs/rp1210/j1708_messages.h"
#include "simulator/ecus/antilock_ecu.h"
#include "simulator/ecus/hydraulic_pattern.h"

namespace {

constexpr uint8_t SendKey = 0x06, RequestSeed = 0x07, ReadEeprom = 0x14, ReadRam = 0x16, DriveValves = 0x22,
                  SwitchOutput = 0x27, ResetLearned = 0x2B;
constexpr int LearnedWord = 0x0E, FirstCounterWord = 16, LastCounterWord = 63;
constexpr uint8_t NoCount = 0xFF, LastWheel = 0x06, AbsLampOff = 13, AbsLampOn = 14;
constexpr uint8_t MissingWord = 100;

// Its part number is 9107063010, made in week 23 of 2011, its serial number 00123456.
const ProprietaryFamily HydraulicAntilock = {
    .identity = {.mid = 136,
                 .family = "HydraulicAbs",
                 .version = {0, 'Z', 'O', 'R', 'L'},
                 .type = {0, 7, 0, 0},
                 .component = "HLVNE*ZORL**1234"},
    .answers = {{0x29, {0x12, 0x34}}},
    .memory = {{"EEPROM", 1, {0x07, 0x91}},
               {"EEPROM", 2, {0x30, 0x06}},
               {"EEPROM", 3, {0x00, 0x10}},
               {"EEPROM", 4, {0x00, 0x00}},
               {"EEPROM", 5, {0x34, 0x12}},
               {"EEPROM", 6, {0x00, 0x56}},
               {"EEPROM", 7, {0x23, 0x11}},
               {"EEPROM", LearnedWord, {0, 0x02}},  // the retarder relay
               {"EEPROM", 0x67, {0x55, 0xAA}},
               {"RAM", 0x28, {192, 0}},
               {"RAM", 0x2A, {190, 0}}},
    .live = {{ReadRam, 0x28, 2}, {ReadRam, 0x2A, 2}},
};

// What to drive and a pattern of eleven bytes. 0, 2 and 4 bleed the front axle, the rear axle and run the pump; 16 to
// 20 test the four valves and the pump, 36 the retarder relay.
bool IsValveRequest(View data) {
  constexpr uint8_t Known[] = {0, 2, 4, 16, 17, 18, 19, 20, 36};
  return data.size() == 12 && std::ranges::find(Known, data[0]) != std::end(Known);
}

bool IsOutputRequest(View data) { return data.size() == 2 && data[0] <= AbsLampOn && data[1] == 0xFA; }

}  // namespace

// The hydraulic ABS. Its wheels turn with "value speed 15"; one whose RAM word was steered keeps that speed. How often
// a fault came again is a byte of the EEPROM.
//
// A strict one accepts the request for a seed before it tells it, and says nothing to an EEPROM address that it lacks.
class HydraulicAntilockEcu : public AntilockEcu {
 public:
  explicit HydraulicAntilockEcu(const EcuPlace& place) : AntilockEcu(place, HydraulicAntilock) {
    for (int word = FirstCounterWord; word <= LastCounterWord; ++word) Preset("EEPROM", word, {NoCount, NoCount});
    PresetFaults({{.code = 48, .fmi = 5, .active = false}, {.code = 1, .fmi = 1}});
    Preset("EEPROM", 25, {NoCount, 6});  // the front left outlet valve was open
    Preset("EEPROM", 31, {2, NoCount});  // the air gap of the left front sensor
    Preset("EEPROM", 55, {1, NoCount});
  }

  void Restore() override {
    AntilockEcu::Restore();
    PowerOff();
  }

 protected:
  void PowerOff() override {
    AntilockEcu::PowerOff();
    access_ = Access::Locked;
    pattern_ = {};
  }
  bool IsOpen() const override { return access_ == Access::Granted; }

  std::optional<Bytes> Answer(uint8_t command, View data) override {
    if (command == RequestSeed || command == SendKey) return AnswerAccess(command, data);
    if (command == ReadRam && !data.empty() && data[0] <= LastWheel && Read("RAM", data[0], 0).empty())
      return IsRefused("RAM", data[0]) ? Refused : WheelSpeed();
    if (command == DriveValves && !IsValveRequest(data)) return Refused;
    if (command == SwitchOutput && !IsOutputRequest(data)) return Refused;
    if (command == ResetLearned && !IsOpen()) return Refused;
    if (IsStrict() && command == ReadEeprom && !data.empty() && data[0] == MissingWord) return std::nullopt;
    if (!Changes(command, data) && IsStrict()) return Refused;
    if (command == ResetLearned) {
      Set("EEPROM", LearnedWord, {0, 0});
      Leave();
    }
    return AntilockEcu::Answer(command, data);
  }

  void ReceiveParameter(View frame) override {
    AntilockEcu::ReceiveParameter(frame);
    const bool clears = frame.size() > 3 && frame[1] == Pid::FaultRequest && frame[3] == Identity().mid;
    if (!clears || IsRefused(Pid::FaultRequest)) return;
    for (int word = FirstCounterWord; word <= LastCounterWord; ++word) Set("EEPROM", word, {NoCount, NoCount});
  }

  int LampsOf(uint8_t code) const override { return code == AbsLampOn ? AbsLamp : 0; }

 private:
  enum class Access { Locked, SeedTold, Granted };

  bool Changes(uint8_t command, View data) {
    if (command == DriveValves) return pattern_.Take(data, Now());
    if (command == SwitchOutput) return data[0] != AbsLampOff || IsLit(AbsLamp);
    return command != ResetLearned || Read("EEPROM", LearnedWord) != Bytes{0, 0};
  }

  std::optional<Bytes> AnswerAccess(uint8_t command, View data) {
    if (IsStrict() && IsOpen()) return command == SendKey ? Refused : AntilockEcu::Answer(command, data);
    if (command == RequestSeed) {
      const bool isKnown = EcuSettings(Identity().family).FixedBytes("SeedRequest") == Bytes(data.begin(), data.end());
      access_ = isKnown ? Access::SeedTold : Access::Locked;
      if (IsStrict() && isKnown) SendAnswer(Accepted);
      return isKnown ? AntilockEcu::Answer(command, data) : Refused;
    }
    access_ = access_ != Access::Locked && IsKey(data, Identity().family) ? Access::Granted : Access::Locked;
    return access_ == Access::Granted ? Accepted : Refused;
  }

  Bytes WheelSpeed() const {
    constexpr double MphPerRpm = 0.1189914, CountsPerRpm = 13.65;
    const int counts = Value("speed") > 0 ? int(Value("speed") / MphPerRpm * CountsPerRpm) + Swing(26) : 0;
    return {ReadRam, uint8_t(counts), uint8_t(counts >> 8)};
  }

  Access access_ = Access::Locked;
  RunningPattern pattern_;
};

static const Installed<HydraulicAntilockEcu> hydraulicAbs("hydraulic-abs", Bus::J1708, {Vehicles::Bus});
