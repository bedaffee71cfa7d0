#include "simulator/ecus/antilock_ecu.h"

namespace {

// Its part number is 9107063010, made in week 23 of 2011, its serial number 00123456.
const ProprietaryFamily HydraulicAntilock = {
    .identity = {.mid = 136,
                 .family = "HydraulicAbs",
                 .version = {0, '0', '4', '1', '2'},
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
               {"EEPROM", 0x0E, {0, 0x02}},  // has learned the retarder relay
               {"EEPROM", 0x67, {0x55, 0xAA}},
               {"RAM", 0x00, {0x68, 0x06}},
               {"RAM", 0x02, {0x68, 0x06}},
               {"RAM", 0x04, {0x68, 0x06}},
               {"RAM", 0x06, {0x68, 0x06}},
               {"RAM", 0x28, {192, 0}},
               {"RAM", 0x2A, {190, 0}}},
    .live = {{0x16, 0x00, 26}, {0x16, 0x02, 26}, {0x16, 0x04, 26}, {0x16, 0x06, 26}, {0x16, 0x28, 2}, {0x16, 0x2A, 2}},
};

}  // namespace

// The hydraulic ABS.
class HydraulicAntilockEcu : public AntilockEcu {
 public:
  explicit HydraulicAntilockEcu(const EcuPlace& place) : AntilockEcu(place, HydraulicAntilock) {}

 protected:
  std::optional<Bytes> Answer(uint8_t command, View data) override {
    if (command == 0x2B) Set("EEPROM", 0x0E, {0, 0});  // learned components
    return AntilockEcu::Answer(command, data);
  }
  int LampsOf(uint8_t code) const override { return code == 14 ? AbsLamp : 0; }
};

static const Installed<HydraulicAntilockEcu> hydraulicAbs("hydraulic-abs", Bus::J1708, {Vehicles::Bus});
