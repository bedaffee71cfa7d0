#include <algorithm>

#include "simulator/ecus/kwp_ecu.h"

namespace {

// The maker's own routine among the KWP services, and what it does.
constexpr uint8_t OwnRoutine = 0xFB, ReadValue = 0x01, WriteValue = 0x02, Configure = 0x10, FindNotebook = 0x12;
constexpr uint8_t SwitchMode = 0x0E;
constexpr int FrontTyre = 0x014A;

constexpr uint8_t NewestFaultWord = 56, OldestFaultWord = 26;
constexpr int KwpNotebook = 0x0140, KwpMemory = 0x200000;

// 4S/3M on tyres with 502 revolutions per mile. Its part number is 9104032180, made in week 31 of 2012, its serial
// number 12345678.
const ProprietaryFamily TrailerAbs = {
    .identity = {.mid = 137, .family = "TrailerAbs", .version = {0x60, 'N', 'U', 'P', 'D'}, .component = "HLVNE*NKT"},
    .answers = {{0x30, {0x65, 0, 150}}},  // the notebook's first word and how many follow
    .memory = {{"EEPROM", 0x61, {0x93, 0x69}},  {"EEPROM", 0x62, {0x03, 0x00}},
               {"EEPROM", 0x63, {0x5F, 0x0C}},  {"EEPROM", 63, {0x00, 0x00}},
               {"EEPROM", 62, {0x34, 0x12}},    {"EEPROM", 61, {0x78, 0x56}},
               {"EEPROM", 8, {0x0D, 0x20}},   // has a service reminder
               {"EEPROM", 13, {0x10, 0x20}},  // and 14, with their checksum in 15
               {"EEPROM", 14, {0x30, 0x40}},    {"EEPROM", 15, {0xA1, 0x00}},
               {"EEPROM", 16, {0x00, 0x02}},  // the stored configuration

               {"tyre", 0, {0x05, 0x50}},       {"service", 0, {0x40, 0x0D}},  // 20000 km
               {"service", 1, {0x03, 0x00}},

               {"RAM", 82, {0x02, 0}},          {"RAM", 114, {0x38, 0x04}},  // 120 rpm
               {"RAM", 116, {0x38, 0x04}},      {"RAM", 118, {0x38, 0x04}},
               {"RAM", 120, {0x38, 0x04}},      {"RAM", 198, {182, 0}},
               {"RAM", 199, {178, 0}},          {"RAM", 202, {181, 0}},

               {"value", FrontTyre, {128, 0}},  {"value", 0x014B, {128, 0}},
               {"value", 0x014C, {100, 0}},  // teeth of the tone rings
               {"value", 0x014D, {100, 0}},     {"value", 0x01C6, {1, 0}},
               {"value", 0x01C8, {0x7C, 0x81}},  // 20000 km
               {"value", 0x01C9, {0x4A, 0x00}}},
    .live = {{0x16, 114, 20},
             {0x16, 116, 20},
             {0x16, 118, 20},
             {0x16, 120, 20},
             {0x16, 198, 3},
             {0x16, 199, 1},
             {0x16, 202, 3}},
};

}  // namespace

// The trailer ABS. "value generation 1" makes it one with the software V647, which knows no KWP services. The others
// speak either their own commands or KWP, and leave KWP when no tool asks for 5 s.
class TrailerAbsEcu : public KwpEcu {
 public:
  explicit TrailerAbsEcu(const EcuPlace& place) : KwpEcu(place, TrailerAbs, {.seedMode = 0xC1, .keyRule = "KwpKey"}) {
    Preset("generation", 2);
    Preset("distance", 1'700'000);  // 159000 km
    PresetFaults({{.code = 4, .fmi = 5, .active = false, .count = 3}});
    // maker, plant, date, VIN, fleet number, model, axle, brake, suspension
    const QString fields =
        "ROADFRAME "
        "PLANT 2   "
        "080312"
        "1RF0TRAILER000417"
        "T4177"
        "FLAT48"
        "TANDEM  "
        "DRUM    "
        "AIR       ";
    PresetText("EEPROM", 0x65, fields.leftJustified(300));
    PresetText("memory", KwpMemory + KwpNotebook, fields.leftJustified(168));
    Every(1000, [this] {
      constexpr uint8_t LampState = 49;
      Send({{Identity().mid, LampState, std::ranges::any_of(Faults(), &EcuFault::active)}});
    });
  }

  void Restore() override {
    KwpEcu::Restore();
    isKwp_ = isUnlocked_ = false;
  }

 protected:
  std::optional<Bytes> Answer(uint8_t command, View data) override {
    if (command == Kwp::StopRoutine && data.size() > 2 && data[1] == SwitchMode) {
      if (Value("generation") == 1) return Refused;
      isKwp_ = data[2] == 1;
      isUnlocked_ = false;
      lastService_ = Now();
      return Accept(command, {OwnRoutine});
    }
    if (!IsKwp()) return AnswerOwn(command, data);
    lastService_ = Now();
    return Serve(command, data);
  }

  Bytes Refusal(uint8_t command) const override { return IsKwp() ? Refuse(command) : Refused; }

  Bytes Serve(uint8_t service, View data) override {
    const bool isOwn = service == Kwp::StartRoutine && data.size() > 1 && data[0] == OwnRoutine;
    const bool isReading = isOwn && (data[1] == ReadValue || data[1] == FindNotebook);
    if ((service == Kwp::WriteMemory || (isOwn && !isReading)) && !isUnlocked_) return Refuse(service, AccessDenied);
    if (isOwn) return RunOwnRoutine(data);
    const Bytes answer = KwpEcu::Serve(service, data);
    if (service == Kwp::SecurityAccess && answer[0] != Kwp::Refusal) isUnlocked_ = answer.size() == 2;
    return answer;
  }

 private:
  static constexpr uint8_t AccessDenied = 0x33;
  static constexpr int64_t SessionMs = 5000;

  bool IsKwp() const { return isKwp_ && Now() - lastService_ < SessionMs; }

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
        if (Value("generation") == 1) return Bytes{0x02, 0x60, 'V', '6', '4', '7'};
        break;
      case 0x10:  // the faults go with the last of their words
        if (IsRefused("EEPROM", first)) return Refused;
        if (first == OldestFaultWord) ClearFaults();
        return Accepted;
      case 0x14:
        if (isFaultWord && !IsRefused("EEPROM", first)) return StoredFault((NewestFaultWord - first) / 2);
        break;
      case 0x25:  // takes the configuration that it finds
        Write("EEPROM", 16, {0, Read("RAM", 82)[0]});
        ClearFaults();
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

  // Values lie at their 16-bit identifiers, whose low byte comes first.
  Bytes RunOwnRoutine(View data) {
    const auto accept = [](Bytes content) {
      content.insert(content.begin(), OwnRoutine);
      return Accept(Kwp::StartRoutine, content);
    };
    const int id = data.size() > 3 ? data[2] | data[3] << 8 : -1;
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
        constexpr uint8_t Codes[] = {6, 4, 3, 2};  // 2S/1M, 2S/2M, 4S/2M, 4S/3M
        if (data.size() < 3 || data[2] >= std::size(Codes)) break;
        Write("RAM", 82, {Codes[data[2]], 0});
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

  bool isKwp_ = false, isUnlocked_ = false;
  int64_t lastService_ = 0;
};

static const Installed<TrailerAbsEcu> trailerAbs("trailer-abs", Bus::J1708, {Vehicles::Truck});
