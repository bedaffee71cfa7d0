#include <algorithm>
#include <numeric>

#include "libs/rp1210/ecu_settings.h"
#include "simulator/ecus/proprietary_ecu.h"

namespace {

enum Command : uint8_t {
  SendKey = 0x06,
  AskSeed = 0x07,
  AskType = 0x08,
  WriteWord = 0x13,
  ReadWord = 0x14,
  TakeLevel = 0x20,
  SwitchOutputs = 0x21,
  StoreCalibration = 0x25,
  AskHeights = 0x43,
};
constexpr uint8_t Reads[] = {0x02, AskType, 0x41, 0x42, AskHeights, 0x44, 0x45};

constexpr int Marker = 128, FirstStartWord = 160, SecondStartWord = 161, Calibration = 199, Parameters = 208;
constexpr int CalibrationWords = 9;
constexpr uint8_t OneLevel = 0x40;  // of the first parameter

// In the order of the answer to AskHeights.
enum Sensor { RearLeft, RearRight, Front };
constexpr uint8_t ValveOf[] = {0x02, 0x04, 0x10};
constexpr uint8_t Raises = 0x01, LampsAtRest = 0x90;
constexpr int LowerStop = 40, UpperStop = 220, MillisecondsPerCount = 100;
constexpr int ReadingEndsAfterMs = 1000;

enum Level { Normal, Upper, Lower };

// Its part number is 9103014494, made in week 12 of 2005.
const ProprietaryFamily Family = {
    .identity = {.mid = 150,
                 .family = "BusSuspension",
                 .version = {0x60, '3', '.', '1', '2'},
                 .type = {0, 2, 0x73, 0x10},
                 .component = "HLVNE*SOVA BUS*7"},
    .answers = {{0x41, {0x80}}, {0x42, {0, 0}}, {AskHeights, {120, 122, 118}}, {0x44, {0x09}}, {0x45, {178, 179}}},
    .memory = {{"EEPROM", 0x61, {0x2D, 0x05}},
               {"EEPROM", 0x62, {0x47, 0x4C}},
               {"EEPROM", 0x63, {0x4C, 0x05}},
               {"EEPROM", Marker, {242, 0}},
               {"EEPROM", FirstStartWord, {0x11, 0x22}},
               {"EEPROM", SecondStartWord, {0x33, 0x44}}},
    .broadcasts = {{1000, {13, 60}}},  // entry assist position
};

// The first byte of a block is its checksum, over so many bytes behind it.
Bytes Summed(Bytes block, int count) {
  block[0] = uint8_t(std::accumulate(block.begin() + 1, block.begin() + 1 + count, 1));
  return block;
}
Bytes SummedCalibration(const Bytes& block) { return Summed(block, 8); }

// The air suspension of the bus. A strict one has its lock open from the start, unless the value "locked" is 1; and its
// first answer to a read of the memory after a pause is still the word before.
class BusSuspensionEcu : public ProprietaryEcu {
 public:
  explicit BusSuspensionEcu(const EcuPlace& place) : ProprietaryEcu(place, Family) {
    PresetBlock(Calibration, SummedCalibration({0, 120, 118, 160, 158, 85, 80, 254, 7, 1, 2, 3, 4, 5, 6, 7, 8, 9}));
    PresetBlock(Parameters, Summed({0,  0x86, 0x0F, 0x19, 30, 32, 12, 14, 4,  5,  6, 10, 15, 16, 45, 3,
                                    20, 12,   2,    60,   25, 8,  5,  50, 18, 40, 9, 7,  11, 22, 33, 0xA5},
                                   30));
    PresetFaults({{.code = 16, .fmi = 5, .active = false, .count = 2}});
    Rest();
    Every(MillisecondsPerCount, [this] { Move(); });
  }

  void Restore() override {
    ProprietaryEcu::Restore();
    Rest();
  }

 protected:
  void PowerOff() override {
    hasKey_ = false;
    nextLevel_.reset();
    Rest();
  }

  bool IsOpen() const override { return hasKey_ || (IsStrict() && Value("locked") == 0); }

  std::optional<Bytes> Answer(uint8_t command, View data) override {
    if (command == ReadWord) return AnswerToRead(data);
    if (std::ranges::count(Reads, command)) return ProprietaryEcu::Answer(command, data);
    if (command == AskSeed && IsSeedRequest(data)) return ProprietaryEcu::Answer(command, data);
    return Takes(command, data) ? Accepted : Refused;
  }

 private:
  bool Takes(uint8_t command, View data) {
    switch (command) {
      case SendKey:
        if (IsStrict() && IsOpen()) return false;
        return hasKey_ = data.size() == 2 && IsKey(data, Identity().family, OfVariant("Key"));
      case SwitchOutputs:
        if (data.size() != 3 || (IsStrict() && IsAtRest() && data[0] == 0 && data[1] == LampsAtRest)) return false;
        Switch(data[0], data[1], data[2] * 10);
        return true;
      case WriteWord:
        return IsOpen() && data.size() == 3 && Store(data[0], {data[1], data[2]});
      case TakeLevel:
        return IsOpen() && StoreLevel();
      case StoreCalibration:
        return IsOpen() && CalibrationBlock() == SummedCalibration(CalibrationBlock());
    }
    return false;
  }

  std::optional<Bytes> AnswerToRead(View data) {
    const auto answer = ProprietaryEcu::Answer(ReadWord, data);
    const bool isFirst = Now() > std::exchange(lastRead_, Now()) + ReadingEndsAfterMs;
    if (!answer || *answer == Refused) return answer;
    const auto before = std::exchange(lastWord_, *answer);
    return IsStrict() && isFirst ? before : answer;
  }

  bool IsAtRest() const { return Now() > lapses_ || (Value("outputs") == 0 && Value("lamps") == LampsAtRest); }

  QString OfVariant(const QString& setting) { return Read("answers", AskType)[1] == 0 ? setting : setting + "1000"; }

  bool IsSeedRequest(View data) {
    const auto expected = EcuSettings(Identity().family).FixedBytes(OfVariant("SeedRequest"));
    return expected && std::ranges::equal(*expected, data);
  }

  void Rest() { Switch(0, LampsAtRest, 0); }

  void Switch(uint8_t outputs, uint8_t lamps, int milliseconds) {
    Preset("outputs", outputs);
    Preset("lamps", lamps);
    lapses_ = Now() + milliseconds;
  }

  void Move() {
    if (Now() > lapses_) return;
    const int outputs = int(Value("outputs"));
    Bytes heights = Read("answers", AskHeights, 3);
    for (const Sensor sensor : {RearLeft, RearRight, Front})
      if (outputs & ValveOf[sensor])
        heights[sensor] = uint8_t(std::clamp(heights[sensor] + (outputs & Raises ? 1 : -1), LowerStop, UpperStop));
    Set("answers", AskHeights, heights);
  }

  bool Store(int address, const Bytes& word) {
    if (IsRefused("EEPROM", address)) return false;
    Write("EEPROM", address, word);
    if (address == FirstStartWord || address == SecondStartWord) {
      const bool starts = Joined({Read("EEPROM", FirstStartWord), Read("EEPROM", SecondStartWord)}) == Bytes(4);
      nextLevel_ = starts ? std::optional(Normal) : std::nullopt;
    }
    return true;
  }

  // Behind the checksum stand rear left and front of each level, then rear left less rear right.
  bool StoreLevel() {
    if (!nextLevel_) return false;
    const Level level = *nextLevel_;
    const Bytes heights = Read("answers", AskHeights, 3);
    Bytes block = CalibrationBlock();
    const int rear = heights[RearLeft] - block[1], front = heights[Front] - block[2];
    if (level == Upper && (rear <= 0 || front <= 0)) return false;
    if (level == Lower && (rear >= 0 || front >= 0)) return false;

    block[1 + 2 * level] = heights[RearLeft];
    block[2 + 2 * level] = heights[Front];
    if (level == Normal) block[7] = uint8_t(heights[RearLeft] - heights[RearRight]);
    block = SummedCalibration(block);
    for (int word = 0; word < 4; ++word) Write("EEPROM", Calibration + word, {block[2 * word], block[2 * word + 1]});
    const bool isLast = level == Lower || Read("EEPROM", Parameters)[1] & OneLevel;
    nextLevel_ = isLast ? std::nullopt : std::optional(Level(level + 1));
    return true;
  }

  Bytes CalibrationBlock() {
    Bytes block;
    for (int word = 0; word < CalibrationWords; ++word) block = Joined({block, Read("EEPROM", Calibration + word)});
    return block;
  }

  void PresetBlock(int first, const Bytes& block) {
    for (size_t at = 0; at < block.size(); at += 2) Preset("EEPROM", first + int(at / 2), {block[at], block[at + 1]});
  }

  bool hasKey_ = false;
  int64_t lastRead_ = -ReadingEndsAfterMs - 1;  // before the program was started
  Bytes lastWord_ = {ReadWord, 0, 0};
  int64_t lapses_ = 0;              // when the valves close, unless another command comes
  std::optional<Level> nextLevel_;  // while a calibration runs
};

const Installed<BusSuspensionEcu> busSuspension("bus-suspension", Bus::J1708, {Vehicles::Bus});

}  // namespace
