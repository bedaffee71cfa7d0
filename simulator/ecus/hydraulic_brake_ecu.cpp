#include <algorithm>

#include "libs/rp1210/j1708_messages.h"
#include "simulator/ecus/antilock_ecu.h"

namespace {

constexpr uint8_t ReadParameters = 0x41;

// Its part number is 9107074010, made on 23 June 2011, its serial number 00123456.
const ProprietaryFamily HydraulicBrake = {
    .identity =
        {.mid = 136, .family = "HydraulicBrake", .version = {0}, .type = {0, 8, 0, 0}, .component = "HLVNE*JEXU**1234"},
    .answers = {{0x30, TextBytes("KOPC0001")},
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
                {0x46, {0}}},       // system check
    .memory = {{"EEPROM", 1, {0x07, 0x91}}, {"EEPROM", 2, {0x40, 0x07}},
               {"EEPROM", 3, {0x00, 0x10}}, {"EEPROM", 4, {0x00, 0x00}},
               {"EEPROM", 5, {0x34, 0x12}}, {"EEPROM", 6, {0x00, 0x56}},
               {"EEPROM", 7, {0x11, 0x20}}, {"EEPROM", 8, {0x23, 0x06}},
               {"EEPROM", 0x5D, {0x20, 0}},  // has learned the retarder relay
               {"EEPROM", 0x65, {0x01, 0}},  // traction control
               {"RAM", 0x06, {0x26, 0x02}},  // parking brake, foot brake
               {"RAM", 0x07, {40, 0}},      {"RAM", 0x08, {103, 0}},
               {"RAM", 0x09, {103, 0}},     {"RAM", 0x0A, {0xBE, 0x02}},
               {"RAM", 0x11, {0x28, 0x05}}, {"RAM", 0x12, {0x28, 0x05}},
               {"RAM", 0x13, {0x28, 0x05}}, {"RAM", 0x14, {0x28, 0x05}},
               {"pre-charge", 0, {85, 0}},  {"pre-charge", 1, {83, 0}},
               {"air-gap", 0, {1}},         {"air-gap", 1, {2}},
               {"air-gap", 2, {1}},         {"air-gap", 3, {3}}},
    .live = {{0x16, 0x07, 3},
             {0x16, 0x08, 3},
             {0x16, 0x09, 3},
             {0x16, 0x0A, 5},
             {0x16, 0x11, 21},
             {0x16, 0x12, 21},
             {0x16, 0x13, 21},
             {0x16, 0x14, 21}},
};

// Its part number is 9107085010, made on 23 June 2011, its serial number 123456.
const ProprietaryFamily AddOn = {
    .identity =
        {.mid = 136, .family = "HydraulicBrake", .version = {0}, .type = {0, 7, 0, 1}, .component = "HLVNE*ZORLE*1234"},
    .answers = {{0x30, TextBytes("KOPE0003")},
                {0x34, {120, 0, 0, 0}},
                {0x36, {0x10, 0x27, 0x2C, 1, 12, 0}},
                {0x37, {0xE8, 0x03}},
                {0x3A, {17, 0}},
                {0x3E, {0xF4, 0x01}},
                {ReadParameters, {12, 0, 0, 0, 0}},
                {0x46, {0}}},
    .memory = {{"EEPROM", 0xC8, {0x08}},  // has learned the retarder relay
               {"EEPROM", 0x1C8, {0x5A}},
               {"RAM", 0x06, {0xCE, 0x02}},
               {"RAM", 0x11, {0x28, 0x05}},
               {"RAM", 0x12, {0x28, 0x05}},
               {"RAM", 0x13, {0x28, 0x05}},
               {"RAM", 0x14, {0x28, 0x05}},
               {"air-gap", 0, {1}},
               {"air-gap", 1, {1}},
               {"air-gap", 2, {2}},
               {"air-gap", 3, {1}}},
    .live = {{0x16, 0x06, 5}, {0x16, 0x11, 21}, {0x16, 0x12, 21}, {0x16, 0x13, 21}, {0x16, 0x14, 21}},
};

// For whom and what it answers, then the part number, and behind three bytes and one the serial number and the date.
const Bytes AddOnIdentity = {172, 0x02, 0x91, 0x07, 0x08, 0x50, 0x10, 0,    0,
                             0,   0x12, 0x34, 0x56, 0,    0x20, 0x11, 0x06, 0x23};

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

}  // namespace

// The hydraulic power brake. It keeps counters and parameters that a tool clears and writes.
class HydraulicBrakeEcu : public AntilockEcu {
 public:
  HydraulicBrakeEcu(const EcuPlace& place, const ProprietaryFamily& family) : AntilockEcu(place, family) {}
  explicit HydraulicBrakeEcu(const EcuPlace& place) : HydraulicBrakeEcu(place, HydraulicBrake) {}

 protected:
  std::optional<Bytes> Answer(uint8_t command, View data) override {
    const uint8_t first = data.empty() ? 0 : data[0];
    switch (command) {
      case 0x16: {
        auto answer = AntilockEcu::Answer(command, data);
        if (first == 0x17 && answer && answer->size() > 1) (*answer)[1] |= IsLit(ThirdLamp) << 2;
        return answer;
      }
      case 0x2C:
        Change(ReadParameters, 0, data);
        break;
      case 0x2D:
        Set("RAM", 0x06, first == 0 ? Bytes{0xA0, 0x0F} : Bytes{0x26, 0x02});
        break;
      case 0x42:
        return ReadCell(command, "pre-charge", first, 2);
      case 0x43:
        return ReadCell(command, "air-gap", first, 1);
      case 0x47:
        Change(0x46, 0, data);
        break;
      default:
        for (const auto& cleared : ClearedCounters)
          if (cleared.command == command) Change(cleared.counter, cleared.start, Bytes(cleared.length));
    }
    return AntilockEcu::Answer(command, data);
  }

  int LampsOf(uint8_t code) const override {
    return code == 17 ? AbsLamp : code == 18 ? AtcLamp : code == 19 ? ThirdLamp : 0;
  }

  void Broadcast() override {
    constexpr uint8_t LeastWhenApplied = 10;  // high byte of the parking brake's switch
    const bool isParked = Read("RAM", 0x06)[1] >= LeastWhenApplied;
    AntilockEcu::Broadcast();
    Send({{Identity().mid, 61, isParked}});
    Send({{Identity().mid, 70, uint8_t(isParked ? 0x80 : 0)}});
  }

  Bytes ReadCell(uint8_t command, const QString& memory, int address, size_t length) {
    return Joined({{command}, Read(memory, address, length)});
  }

 private:
  // Writes bytes of what the command answers, as far as it goes.
  void Change(uint8_t command, size_t start, View bytes) {
    Bytes answer = Read("answers", command, 0);
    if (start >= answer.size()) return;
    std::ranges::copy(bytes.first(std::min(bytes.size(), answer.size() - start)), answer.begin() + start);
    Write("answers", command, answer);
  }
};

// The hydraulic ABS as an add-on. Its EEPROM has pages of 256 bytes, and it tells its identity in one long message.
class HydraulicAddOnEcu : public HydraulicBrakeEcu {
 public:
  explicit HydraulicAddOnEcu(const EcuPlace& place) : HydraulicBrakeEcu(place, AddOn) {}

 protected:
  std::optional<Bytes> Answer(uint8_t command, View data) override {
    constexpr uint8_t Identify = 0x02, ReadByte = 0x14;
    if (command == Identify) SendParameter(Pid::Escape, AddOnIdentity);
    if (command != ReadByte) return HydraulicBrakeEcu::Answer(command, data);
    const int address = data.size() < 2 ? -1 : data[0] | data[1] << 8;
    if (address < 0 || IsRefused("EEPROM", address)) return Refused;
    return ReadCell(command, "EEPROM", address, 1);
  }

  void Broadcast() override { AntilockEcu::Broadcast(); }
};

static const Installed<HydraulicBrakeEcu> hydraulicBrake("hydraulic-brake", Bus::J1708, {Vehicles::HydraulicBrake});
static const Installed<HydraulicAddOnEcu> hydraulicAddOn("hydraulic-addon", Bus::J1708,
                                                         {Vehicles::HydraulicBrakeAddOn});
