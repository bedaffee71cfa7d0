#include <algorithm>

#include "simulator/ecus/kwp_ecu.h"

namespace {

// The maker's own routine among the KWP services, and what it does.
constexpr uint8_t OwnRoutine = 0xFB, ReadValue = 0x01, WriteValue = 0x02, Configure = 0x10, FindNotebook = 0x12;
constexpr uint8_t SwitchMode = 0x0E;
constexpr int FrontTyre = 0x014A;

constexpr uint8_t NewestFaultWord = 56, OldestFaultWord = 26;
constexpr int Notebook = 0x65, KwpNotebook = 0x0140, KwpMemory = 0x200000;
constexpr int LongestNotebook = 300;  // characters

// The configuration that the unit finds lies in its RAM, the one that it has stored in its EEPROM.
constexpr int FoundConfiguration = 82, StoredConfiguration = 16;
constexpr uint8_t Config4S3M = 2, Config4S2M = 3, Config2S2M = 4, Config2S1M = 6;

// The sensors by the RAM words of their speeds.
constexpr int Ye1 = 114, Ye2 = 116, Bu1 = 118, Bu2 = 120;
const std::map<QString, int> Sensors = {{"YE1", Ye1}, {"YE2", Ye2}, {"BU1", Bu1}, {"BU2", Bu2}};
using SpinOrder = std::vector<std::vector<int>>;  // those of one place turn at once
const SpinOrder RoundTheTrailer = {{Ye1}, {Ye2}, {Bu2}, {Bu1}};

// 4S/3M on tyres with 502 revolutions per mile. Its part number is 9104032180, made in week 31 of 2012, its serial
// number 12345678.
const ProprietaryFamily TrailerAbs = {
    .identity = {.mid = 137, .family = "TrailerAbs", .version = {0x60, 'N', 'U', 'P', 'D'}, .component = "HLVNE*NKT"},
    .answers = {{0x30, {Notebook, 0, 150}}},  // the notebook's first word and how many follow
    .memory = {{"EEPROM", 0x61, {0x93, 0x69}},
               {"EEPROM", 0x62, {0x03, 0x00}},
               {"EEPROM", 0x63, {0x5F, 0x0C}},
               {"EEPROM", 63, {0x00, 0x00}},
               {"EEPROM", 62, {0x34, 0x12}},
               {"EEPROM", 61, {0x78, 0x56}},
               {"EEPROM", 8, {0x0D, 0x20}},   // has a service reminder
               {"EEPROM", 13, {0x10, 0x20}},  // and 14, with their checksum in 15
               {"EEPROM", 14, {0x30, 0x40}},
               {"EEPROM", 15, {0xA1, 0x00}},
               {"EEPROM", StoredConfiguration, {0, Config4S3M}},

               {"tyre", 0, {0x05, 0x50}},
               {"service", 0, {0x40, 0x0D}},  // 20000 km
               {"service", 1, {0x03, 0x00}},

               {"RAM", FoundConfiguration, {Config4S3M, 0}},
               {"RAM", Ye1, {0x38, 0x04}},  // 120 rpm while it turns
               {"RAM", Ye2, {0x38, 0x04}},
               {"RAM", Bu1, {0x38, 0x04}},
               {"RAM", Bu2, {0x38, 0x04}},
               {"RAM", 198, {182, 0}},
               {"RAM", 199, {178, 0}},
               {"RAM", 202, {181, 0}},

               {"value", FrontTyre, {128, 0}},
               {"value", 0x014B, {128, 0}},
               {"value", 0x014C, {100, 0}},  // teeth of the tone rings
               {"value", 0x014D, {100, 0}},
               {"value", 0x01C6, {1, 0}},
               {"value", 0x01C8, {0x7C, 0x81}},  // 20000 km
               {"value", 0x01C9, {0x4A, 0x00}},
               {"value", 0x01D9, {1}}},  // no lift axle
    .live = {{0x16, Ye1, 20},
             {0x16, Ye2, 20},
             {0x16, Bu1, 20},
             {0x16, Bu2, 20},
             {0x16, 198, 3},
             {0x16, 199, 1},
             {0x16, 202, 3}},
};

// It finds 2S/2M and has stored 2S/1M. Its part number is 9104031050, made in week 17 of 2003, its serial number
// 87654321.
ProprietaryFamily OlderTrailerAbs() {
  ProprietaryFamily family = TrailerAbs;
  family.answers = {{0x30, {Notebook, 0, 50}}};
  family.memory.insert(family.memory.end(), {{"EEPROM", 0x61, {0x93, 0xA5}},
                                             {"EEPROM", 0x62, {0x01, 0x00}},
                                             {"EEPROM", 0x63, {0x51, 0x03}},
                                             {"EEPROM", 62, {0x65, 0x87}},
                                             {"EEPROM", 61, {0x21, 0x43}},
                                             {"EEPROM", StoredConfiguration, {0, Config2S1M}},
                                             {"RAM", FoundConfiguration, {Config2S2M, 0}}});
  return family;
}

struct Model {
  ProprietaryFamily family;
  int generation;
  QStringList notebook;  // its fields
  EcuFault storedFault;
};

// maker, plant, date, VIN, fleet number, model, axle, brake, suspension
const Model Newer = {.family = TrailerAbs,
                     .generation = 2,
                     .notebook = {"ROADFRAME ", "PLANT 2   ", "080312", "1RF0TRAILER000417", "T4177", "FLAT48",
                                  "TANDEM  ", "DRUM    ", "AIR       "},
                     .storedFault = {.code = 4, .fmi = 5, .active = false, .count = 3}};

// maker, date, VIN, fleet number, model, axle, suspension, seal, bearing, hub
const Model Older = {.family = OlderTrailerAbs(),
                     .generation = 1,
                     .notebook = {"BOXLINE", "042803", "3B000902", "T0902", "VAN53   ", "TANDEM  ", "SPRING  ",
                                  "S4410     ", "B2187     ", "H730      "},
                     .storedFault = {.code = 3, .fmi = 1, .active = false, .count = 2}};

}  // namespace

// The trailer ABS. Generation 1 ("value generation 1") has the software V647, which knows no KWP services. The others
// speak either their own commands or KWP, and leave KWP when no tool asks for 5 s. "refuse routine 3" refuses one use
// of the maker's routine.
//
// The wheels turn in rounds, as if someone walked round the trailer: all stand, then those that have a sensor turn one
// after the other. "spin BU1 YE1" begins a round in another order, "spin YE1+YE2" turns two at once, "spin" lets them
// stand. "blank" gives it a notebook that nobody has written yet.
//
// Steered "strict", it knows no session 84 and its lock is open, until "value locked 1". It misses the first request
// after the switch to KWP and the first write behind it, leaves KWP with the end of the session, and takes 3 s over a
// new configuration.
class TrailerAbsEcu : public KwpEcu {
 public:
  TrailerAbsEcu(const EcuPlace& place, const Model& model)
      : KwpEcu(place, model.family, {.seedMode = 0xC1, .keyRule = "KwpKey"}), storedFault_(model.storedFault) {
    Preset("generation", model.generation);
    Preset("distance", 1'700'000);  // 159000 km
    Preset("locked", 0);            // strict only
    PresetFaults({storedFault_});
    PresetText("EEPROM", Notebook, model.notebook.join("").leftJustified(LongestNotebook));
    PresetText("memory", KwpMemory + KwpNotebook, model.notebook.join("").leftJustified(168));
    Every(1000, [this] {
      constexpr uint8_t LampState = 49;
      CheckConfiguration();
      Send({{Identity().mid, LampState, std::ranges::any_of(Faults(), &EcuFault::active)}});
    });
  }

  std::optional<QString> Command(const QStringList& words) override {
    if (words.value(0) == "blank") {
      for (int word = 0; word < LongestNotebook / 2; ++word) {
        Set("EEPROM", Notebook + word, {0xFF, 0xFF});
        Set("memory", KwpMemory + KwpNotebook + word, {0xFF, 0xFF});
      }
      return "ok";
    }
    if (words.value(0) != "spin") return KwpEcu::Command(words);
    SpinOrder order;
    for (const QString& place : words.mid(1)) {
      order.emplace_back();
      for (const QString& name : place.toUpper().split('+')) {
        if (!Sensors.contains(name)) return "error: spin takes YE1, YE2, BU1 and BU2";
        order.back().push_back(Sensors.at(name));
      }
    }
    BeginRounds(order);
    return "ok";
  }

  void Restore() override {
    PresetFaults({storedFault_});
    KwpEcu::Restore();
    PowerOff();
    BeginRounds(RoundTheTrailer);
  }

 protected:
  void PowerOff() override { mode_ = Mode::Own; }
  bool IsOpen() const override { return mode_ == Mode::Unlocked || Value("locked") == 0; }

  void ReceiveParameter(View frame) override {
    CheckConfiguration();
    KwpEcu::ReceiveParameter(frame);
  }

  std::optional<Bytes> Answer(uint8_t command, View data) override {
    if (command == Kwp::StopRoutine && data.size() > 2 && data[1] == SwitchMode) return Switch(data[2] == 1);
    if (!IsKwp()) return command == 0x25 ? AnswerLater(AnswerOwn(command, data)) : AnswerOwn(command, data);
    lastService_ = Now();
    if (IsStrict() &&
        (std::exchange(missesRequest_, false) || (IsWriting(command, data) && std::exchange(missesWrite_, false))))
      return std::nullopt;
    const Bytes answer = Serve(command, data);
    const bool isConfigured = answer[0] != Kwp::Refusal && IsOwnRoutine(command, data) && data[1] == Configure;
    return isConfigured ? AnswerLater(answer) : answer;
  }

  Bytes Refusal(uint8_t command) const override { return IsKwp() ? Refuse(command) : Refused; }

  Bytes Serve(uint8_t service, View data) override {
    constexpr uint8_t Version = 0x02;  // a command of its own set
    const bool mayWrite = mode_ == Mode::Unlocked || (IsStrict() && IsOpen());
    if (IsWriting(service, data) && !mayWrite) return Refuse(service, AccessDenied);
    if (service == Kwp::SecurityAccess && mode_ == Mode::Kwp && !IsStrict()) return Refuse(service, AccessDenied);
    if (service == Version || (service == Kwp::StartSession && IsStrict())) return Refuse(service);
    if (IsOwnRoutine(service, data)) return RunOwnRoutine(data);

    const Bytes answer = KwpEcu::Serve(service, data);
    if (answer[0] == Kwp::Refusal) return answer;
    if (service == Kwp::StartSession) mode_ = Mode::Session;
    if (service == Kwp::StopSession) {
      mode_ = IsStrict() ? Mode::Own : Mode::Kwp;
      Leave();
    }
    if (service == Kwp::SecurityAccess) mode_ = answer.size() == 2 ? Mode::Unlocked : Mode::Session;
    return answer;
  }

 private:
  enum class Mode { Own, Kwp, Session, Unlocked };
  static constexpr uint8_t AccessDenied = 0x33;
  static constexpr int64_t SessionMs = 5000, ConfigureMs = 3000, StandMs = 15000, TurnMs = 3000;

  bool IsOlder() const { return Value("generation") == 1; }
  bool IsKwp() const { return mode_ != Mode::Own && Now() - lastService_ < SessionMs; }

  static bool IsOwnRoutine(uint8_t service, View data) {
    return service == Kwp::StartRoutine && data.size() > 1 && data[0] == OwnRoutine;
  }
  static bool IsWriting(uint8_t service, View data) {
    return service == Kwp::WriteMemory ||
           (IsOwnRoutine(service, data) && data[1] != ReadValue && data[1] != FindNotebook);
  }

  Bytes Switch(bool toKwp) {
    if (IsOlder() || (IsStrict() && toKwp == IsKwp())) return Refusal(Kwp::StopRoutine);
    mode_ = toKwp ? Mode::Kwp : Mode::Own;
    missesRequest_ = missesWrite_ = toKwp;
    lastService_ = Now();
    return Accept(Kwp::StopRoutine, {OwnRoutine});
  }

  // When it is strict, and hears nothing until then.
  std::optional<Bytes> AnswerLater(const std::optional<Bytes>& answer) {
    if (!IsStrict() || !answer) return answer;
    Leave(ConfigureMs);
    After(ConfigureMs, [this, answer] { SendAnswer(*answer); });
    return std::nullopt;
  }

  void BeginRounds(const SpinOrder& order) {
    spinOrder_ = order;
    roundsBegan_ = Now();
  }

  bool HasSensor(int sensor) {
    const uint8_t configuration = Read("RAM", FoundConfiguration)[0];
    if (configuration == Config2S2M) return sensor == Ye1 || sensor == Bu1;
    return configuration != Config2S1M || sensor == Ye1 || sensor == Ye2;
  }

  bool Turns(int sensor) {
    SpinOrder order = spinOrder_;
    for (auto& place : order) std::erase_if(place, [this](int one) { return !HasSensor(one); });
    std::erase(order, std::vector<int>());
    const int64_t walked = (Now() - roundsBegan_) % (StandMs + TurnMs * int64_t(order.size())) - StandMs;
    return walked >= 0 && std::ranges::count(order[walked / TurnMs], sensor) > 0;
  }

  // The older unit tells an unexpected system for as long as it finds another one than it has stored.
  void CheckConfiguration() {
    constexpr int UnexpectedSystem = 252, Fmi = 2;
    if (!IsOlder()) return;
    std::vector<EcuFault> faults = Faults();
    std::erase_if(faults, [](const EcuFault& fault) { return fault.code == UnexpectedSystem && fault.fmi == Fmi; });
    if (Read("RAM", FoundConfiguration)[0] != Read("EEPROM", StoredConfiguration)[1])
      faults.push_back({.code = UnexpectedSystem, .fmi = Fmi});
    PresetFaults(faults);
  }

  void PresetText(const QString& memory, int address, const QString& text) {
    const Bytes characters = TextBytes(text);
    for (size_t i = 0; i + 1 < characters.size(); i += 2)
      Preset(memory, address + int(i / 2), {characters[i], characters[i + 1]});
  }

  std::optional<Bytes> AnswerOwn(uint8_t command, View data) {
    const int first = data.empty() ? 0 : data[0];
    const bool isFaultWord = first >= OldestFaultWord && first <= NewestFaultWord && first % 2 == 0;
    switch (command) {
      case 0x02:
        if (IsOlder()) return Bytes{0x02, 0x60, 'V', '6', '4', '7'};
        break;
      case 0x10:  // the faults go with the last of their words
        if (IsRefused("EEPROM", first)) return Refused;
        if (IsStrict()) return ClearWord((NewestFaultWord - first) / 2);
        if (first == OldestFaultWord) ClearFaults();
        return Accepted;
      case 0x14:
        if (isFaultWord && !IsRefused("EEPROM", first)) return StoredFault((NewestFaultWord - first) / 2);
        break;
      case 0x16: {
        constexpr uint8_t NoSpeed = 127;
        if (std::ranges::count(RoundTheTrailer, std::vector{first}) == 0) break;
        if (IsStrict() && !HasSensor(first)) return Bytes{0x16, 0xFF, 0xFF};
        if (!Turns(first)) return Bytes{0x16, IsStrict() ? uint8_t(0) : NoSpeed, 0};
        break;
      }
      case 0x22: {
        constexpr uint8_t Outputs[] = {0x01, 0x0C, 0x30, 0xC0};  // the lamp, and the red, yellow and blue valve
        return data.size() == 3 && std::ranges::count(Outputs, first) > 0 ? Accepted : Refused;
      }
      case 0x25:  // takes the configuration that it finds
        Write("EEPROM", StoredConfiguration, {0, Read("RAM", FoundConfiguration)[0]});
        return Accepted;
      case 0x26: {
        constexpr int MillisecondsPerPulse = 15000;
        const auto pulses = uint32_t(Value("distance") + Now() / MillisecondsPerPulse);
        return Bytes{0x26, uint8_t(pulses >> 24), uint8_t(pulses >> 16), uint8_t(pulses >> 8), uint8_t(pulses)};
      }
      case 0x27: {
        const Bytes tyre = Read("tyre", 0);
        return Bytes{0x27, tyre[0], tyre[1]};
      }
      case 0x2A:
        if (data.size() < 2) return Refused;
        Write("tyre", 0, {data[0], data[1]});
        return Accepted;
      case 0x2E: {
        const Bytes low = Read("service", 0), high = Read("service", 1);
        return Bytes{0x2E, high[0], high[1], low[0], low[1]};
      }
      case 0x2F:
        if (data.size() < 3) return Refused;
        Write("service", first, {data[1], data[2]});
        return Accepted;
    }
    return ProprietaryEcu::Answer(command, data);
  }

  // Five bits count, five are the FMI, six the code.
  Bytes StoredFault(int place) const {
    for (const EcuFault& fault : Faults())
      if (!fault.active && place-- == 0)
        return {0x14, uint8_t(std::min(fault.count, 31) | fault.fmi << 5), uint8_t(fault.code << 2 | fault.fmi >> 3)};
    return {0x14, 0, 0};
  }

  // A strict unit refuses to clear an empty one. The faults go with the last that isn't.
  Bytes ClearWord(int place) {
    const auto stored = std::ranges::count(Faults(), false, &EcuFault::active);
    if (place >= stored) return Refused;
    if (place == stored - 1) ClearFaults();
    return Accepted;
  }

  // Values lie at their 16-bit identifiers, whose low byte comes first.
  Bytes RunOwnRoutine(View data) {
    const auto accept = [](Bytes content) {
      content.insert(content.begin(), OwnRoutine);
      return Accept(Kwp::StartRoutine, content);
    };
    const int id = data.size() > 3 ? data[2] | data[3] << 8 : -1;
    if (IsRefused("routine", data[1])) return Refuse(Kwp::StartRoutine);
    switch (data[1]) {
      case ReadValue:
        if (IsRefused("value", id)) break;
        return accept(Read("value", id));
      case WriteValue: {
        if (data.size() < 5 || IsRefused("value", id)) break;
        Write("value", id, Bytes(data.begin() + 4, data.end()));
        const int tyre = data[4] * 10;  // its other form has finer units
        if (id == FrontTyre) Write("tyre", 0, {uint8_t(tyre << 4 | 5), uint8_t(tyre >> 4)});
        return accept({});
      }
      case Configure: {
        constexpr uint8_t Codes[] = {Config2S1M, Config2S2M, Config4S2M, Config4S3M};
        if (data.size() < 3 || data[2] >= std::size(Codes)) break;
        Write("RAM", FoundConfiguration, {Codes[data[2]], 0});
        Write("EEPROM", StoredConfiguration, {0, Codes[data[2]]});
        return accept({});
      }
      case FindNotebook: {
        constexpr int Last = KwpNotebook + 83;
        return accept({uint8_t(KwpNotebook), KwpNotebook >> 8, uint8_t(Last), Last >> 8});
      }
      default:
        return accept({});
    }
    return Refuse(Kwp::StartRoutine, Kwp::OutOfRange);
  }

  const EcuFault storedFault_;
  Mode mode_ = Mode::Own;
  bool missesRequest_ = false, missesWrite_ = false;  // the next one, when it is strict
  int64_t lastService_ = 0;
  SpinOrder spinOrder_ = RoundTheTrailer;
  int64_t roundsBegan_ = Now();
};

static const Installed<TrailerAbsEcu> trailerAbs("trailer-abs", Bus::J1708, {Vehicles::Truck}, Newer);
static const Installed<TrailerAbsEcu> olderTrailerAbs("older-trailer-abs", Bus::J1708, {Vehicles::OlderTrailer}, Older);
