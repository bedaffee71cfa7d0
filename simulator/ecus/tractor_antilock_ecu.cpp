#include "libs/rp1210/j1708_messages.h"
#include "simulator/ecus/antilock_ecu.h"

namespace {

constexpr uint8_t SendKey = 0x06, ReadRam = 0x16, DriveEngine = 0x21, DriveValve = 0x22, ResetLearned = 0x23,
                  WriteNearWord = 0x24, SwitchOutputs2 = 0x25, SwitchOutputs = 0x27, ControlStability = 0x28,
                  ReadFarWord = 0x29, WriteFarWord = 0x2A;
constexpr uint8_t FirstWheel = 16, LastWheel = 26;
constexpr double MphPerRpm = 0.1189914, CountsPerRpm = 18;
const Bytes Standing = {0x7A, 0};

constexpr int LearnedWord = 31, FirstMissingWord = 240, LastMissingWord = 241;
constexpr uint8_t TrailerValve = 8;

// 6S/6M with roll and stability control, hill start aid and J1939. Its part number is 9107052140, made in week 23 of
// 2011, its serial number 123456.
const ProprietaryFamily TractorAntilock = {
    .identity = {.mid = 136,
                 .family = "TractorAbs",
                 .version = {0x50, 'N', '5', '3', '7'},
                 .type = {0, 3, 0, 2},
                 .component = "HLVNE*DURNO6*123"},
    .memory =
        {
            {"EEPROM", 0, {'D', 'U'}},
            {"EEPROM", 1, {'R', 'N'}},
            {"EEPROM", 2, {'O', '*'}},
            {"EEPROM", 3, {'9', '1'}},
            {"EEPROM", 4, {'0', '7'}},
            {"EEPROM", 5, {'0', '5'}},
            {"EEPROM", 6, {'2', '1'}},
            {"EEPROM", 7, {'4', '0'}},
            {"EEPROM", 0x51, {0xC1, 0x82}},  // 9107051600, the older one's part number, and the date
            {"EEPROM", 0x52, {0x02, 0x00}},
            {"EEPROM", 0x53, {0x57, 0x0B}},
            {"EEPROM", 125, {0x56, 0x34}},
            {"EEPROM", 126, {0x12, 0}},

            {"EEPROM", 9, {0x08, 0}},  // stability control
            {"EEPROM", 25, {0x80, 0}},
            {"EEPROM", 31, {0x1C, 0}},     // has learned traction control, data link and retarder relay
            {"EEPROM", 39, {0x32, 0}},     // 6S/6M, J1939
            {"EEPROM", 262, {0x04, 0}},    // roll stability control
            {"EEPROM", 12, {0x28, 0x29}},  // tyres
            {"EEPROM", 13, {0x29, 0}},

            // counters, then the stability control's curves, angles and wheelbase
            {"EEPROM", 71, {21, 0}},
            {"EEPROM", 72, {7, 0}},
            {"EEPROM", 73, {3, 0}},
            {"EEPROM", 160, {0x02, 0x54}},
            {"EEPROM", 161, {0xFC, 0x7B}},
            {"EEPROM", 162, {0xF4, 0xA3}},
            {"EEPROM", 163, {0xEF, 0xCB}},
            {"EEPROM", 164, {0xF0, 0xC3}},
            {"EEPROM", 165, {0xF5, 0x9B}},
            {"EEPROM", 166, {0xFA, 0x73}},
            {"EEPROM", 167, {0x03, 0x54}},
            {"EEPROM", 176, {58, 57}},
            {"EEPROM", 177, {3, 3}},
            {"EEPROM", 178, {12, 11}},
            {"EEPROM", 233, {20, 25}},

            {"RAM", 10, {0, 0}},
            {"RAM", 12, {0xAA, 0xAA}},
            {"RAM", 14, {0, 25}},  // the brake pedal's pressure sensor
            {"RAM", 16, Standing},
            {"RAM", 18, Standing},
            {"RAM", 20, Standing},
            {"RAM", 22, Standing},
            {"RAM", 24, Standing},
            {"RAM", 26, Standing},
            {"RAM", 32, {60, 61}},
            {"RAM", 34, {61, 60}},
            {"RAM", 36, {62, 61}},
            {"RAM", 38, {60, 62}},
            {"RAM", 40, {61, 61}},
            {"RAM", 42, {62, 60}},
            {"RAM", 50, {125, 125}},
            {"RAM", 56, {101, 0}},
            {"RAM", 58, {99, 0}},
            {"RAM", 60, {12, 0}},
            {"RAM", 62, {5, 0}},
        },
    .live = {{0x16, 12, 3}, {0x16, 32, 2}, {0x16, 34, 2}, {0x16, 36, 2}, {0x16, 38, 2}, {0x16, 40, 2}, {0x16, 42, 2}},
};

}  // namespace

// The tractor ABS. With "value generation 0" it is an older one with the software M327, which knows short addresses
// only and has no part number as text. The wheels turn as the truck drives, which it does with "value speed 15". The
// stability control learns anew when a tool asks for it, and "drive" lets it learn: straight ahead, then a curve.
//
// A strict one writes and forgets only after the access, which it keeps until it is without power. It tells 0 for a
// standing wheel, has no component identification, and says nothing to two EEPROM addresses that it lacks.
class TractorAntilockEcu : public AntilockEcu {
 public:
  explicit TractorAntilockEcu(const EcuPlace& place) : AntilockEcu(place, TractorAntilock) {
    Preset("generation", 2);
    PresetFaults({{.code = 1, .fmi = 1, .count = 3}, {.code = 4, .fmi = 2, .active = false}});
  }

  void Restore() override {
    AntilockEcu::Restore();
    PowerOff();
  }

  std::optional<QString> Command(const QStringList& words) override {
    if (words.value(0) != "drive") return AntilockEcu::Command(words);
    Drive(0);
    return "ok";
  }

 protected:
  bool IsOpen() const override { return isOpen_; }
  void PowerOff() override {
    AntilockEcu::PowerOff();
    isOpen_ = false;
    lastRequest_ = output_ = output2_ = engineValue_ = 0;
  }

  std::optional<Bytes> Answer(uint8_t command, View data) override {
    const uint8_t first = data.empty() ? 0 : data[0];
    if (Value("generation") == 0) {
      if (command == 0x02) return Bytes{0x02, 0x50, 'M', '3', '2', '7'};
      if (command == 0x08) return Bytes{0x08, 0, 3, 0, 0};
      if (command == 0x14 && first < 8) return Bytes{0x14, 0xFF, 0xFF};
      if (command == ReadFarWord || command == WriteFarWord) return Refused;
    }
    const bool isWheel = command == ReadRam && first >= FirstWheel && first <= LastWheel;
    if (isWheel && Value("speed") > 0) {
      const int counts = int(Value("speed") / MphPerRpm * CountsPerRpm) + Swing(35);
      return Bytes{command, uint8_t(counts), uint8_t(counts >> 8)};
    }
    if (IsStrict()) {
      if (isWheel && Read("RAM", first) == Standing) return Bytes{command, 0, 0};
      if (command == ReadFarWord && LacksWord(data)) return std::nullopt;
      if (NeedsAccess(command) && !isOpen_) return Refused;
      if (ChangesNothing(command, data)) return Refused;
    }
    if (command == ResetLearned) Set("EEPROM", LearnedWord, {0, 0});
    if (command == SwitchOutputs2) Set("RAM", 46, {uint8_t(first & 1), 0});  // the hill start lamp
    if (command == ControlStability) Learn(first);
    if (command == ResetLearned || command == ControlStability) Leave();
    const auto answer = AntilockEcu::Answer(command, data);
    if (command == SendKey && answer == Accepted) isOpen_ = true;
    return answer;
  }

  void ReceiveParameter(View frame) override {
    const bool asksComponent = frame.size() > 2 && frame[1] == Pid::Request && frame[2] == Pid::ComponentId;
    if (!IsStrict() || !asksComponent) AntilockEcu::ReceiveParameter(frame);
  }

  int LampsOf(uint8_t code) const override {
    return (code & 8 ? AbsLamp : 0) | (code & 16 ? AtcLamp : 0) | (code & 32 ? ThirdLamp : 0);
  }

  void Broadcast() override {
    AntilockEcu::Broadcast();
    Send({{Identity().mid, 209, 1, IsLit(ThirdLamp)}});
  }

 private:
  // The sensor is calibrated by 28 and 20, learning started by 20 and 18.
  void Learn(uint8_t request) {
    if ((lastRequest_ == 0x28 && request == 0x20) || (lastRequest_ == 0x20 && request == 0x18)) {
      Set("RAM", 52, {88, 1});  // "not initialized" as a fault
      Set("RAM", 54, {LearningStates[0], 0});
    }
    lastRequest_ = request;
  }

  void Drive(size_t state) {
    if (state + 1 >= std::size(LearningStates)) return;
    After(8000, [this, state] {
      if (Read("RAM", 54)[0] != LearningStates[state]) return;
      Set("RAM", 54, {LearningStates[state + 1], 0});
      Drive(state + 1);
    });
  }

  static bool LacksWord(View address) {
    const int word = address.size() < 2 ? -1 : address[0] | address[1] << 8;
    return word >= FirstMissingWord && word <= LastMissingWord;
  }
  static bool NeedsAccess(uint8_t command) {
    return command == WriteNearWord || command == WriteFarWord || command == ResetLearned;
  }

  // An output that is on is told so again, lest it lapse.
  bool ChangesNothing(uint8_t command, View data) {
    const uint8_t first = data.empty() ? 0 : data[0];
    const auto isOffAgain = [first](uint8_t& output) { return std::exchange(output, first) == 0 && first == 0; };
    switch (command) {
      case SwitchOutputs:
        return isOffAgain(output_);
      case SwitchOutputs2:
        return isOffAgain(output2_);
      case DriveEngine:
        return isOffAgain(engineValue_);
      case ResetLearned:
        return Read("EEPROM", LearnedWord) == Bytes{0, 0};
      case ControlStability:
        return first == lastRequest_;
      case DriveValve:
        return data.size() > 2 && HoldsAgain(first, std::max(data[1], data[2]));
    }
    return false;
  }

  // A parameter lets a valve work for so many hundredths of a second; without one it holds. The trailer brake valve
  // also works without one, unless it has just been told to hold.
  bool HoldsAgain(uint8_t valve, uint8_t hundredths) {
    constexpr int HeldMs = 2000;
    const bool holds = valve == TrailerValve ? Now() < heldUntil_ : Now() >= valveEnds_;
    if (hundredths == 0 && holds) return true;
    valveEnds_ = Now() + 10 * hundredths;
    heldUntil_ = hundredths ? 0 : Now() + HeldMs;
    return false;
  }

  static constexpr uint8_t LearningStates[] = {0x37, 0x36, 0x3E, 0x18};
  uint8_t lastRequest_ = 0;  // to the stability control
  bool isOpen_ = false;
  uint8_t output_ = 0, output2_ = 0, engineValue_ = 0;
  int64_t valveEnds_ = 0, heldUntil_ = 0;
};

static const Installed<TractorAntilockEcu> tractor("tractor", Bus::J1708, {Vehicles::Truck});
