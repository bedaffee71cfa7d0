#include <algorithm>

#include "simulator/ecu.h"

namespace {

constexpr uint32_t Acknowledgement = 0xE800, Request = 0xEA00, AddressClaimed = 0xEE00,
                   ComponentIdentification = 0xFEEB, SoftwareIdentification = 0xFEDA, ActiveFaults = 0xFECA,
                   StoredFaults = 0xFECB;
constexpr uint8_t Everyone = 0xFF;

// A parameter group that a control unit sends by the clock.
struct Group {
  uint32_t pgn;
  int period;  // ms
  Bytes data;
  uint8_t destination = Everyone;
  const char* value = nullptr;  // live value of two bytes, low byte first, that stands in it
  int position = 0;
  double perUnit = 1;
};

struct J1939Identity {
  uint8_t address;
  QString component = {}, software = {};  // not supported when empty
};

// Steering reaches each group by its PGN: "ignore F004" stops it, "memory group 0xF004 F1 ..." changes its data. Groups
// with a destination add it to the PGN there.
class J1939Ecu : public Ecu {
 public:
  J1939Ecu(const EcuPlace& place, const J1939Identity& identity, const std::vector<Group>& groups)
      : Ecu(place), identity_(identity) {
    Preset("speed", 0);  // km/h
    Preset("rpm", 800);
    Preset("name", 0, {identity.address, 0, 0x20, 0x24, 0, identity.address, 0, 0});
    for (const Group& group : groups) {
      Preset("group", Address(group), group.data);
      // As on a real bus, each group has its own moment.
      const int moment = (Address(group) * 37 + identity.address * 11) % std::min(group.period, 100);
      Every(group.period, [this, group, moment] { After(moment, [this, group] { SendGroup(group); }); });
    }
  }

  void Receive(const BusFrame& frame) override {
    if (frame.id != Request || frame.data.size() < 3) return;
    if (frame.destination != identity_.address && frame.destination != Everyone) return;
    const uint32_t pgn = frame.data[0] | frame.data[1] << 8 | frame.data[2] << 16;
    if (IsIgnored(int(pgn))) return;
    if (pgn == AddressClaimed)
      SendData(pgn, Read("name", 0, 8));
    else if (pgn == ComponentIdentification && !identity_.component.isEmpty() && !IsRefused(int(pgn)))
      SendData(pgn, TextBytes(identity_.component));
    else if (pgn == SoftwareIdentification && !identity_.software.isEmpty() && !IsRefused(int(pgn)))
      SendData(pgn, TextBytes('\1' + identity_.software));  // the number of texts stands before them
    else if (frame.destination != Everyone)
      SendData(Acknowledgement, {1, 0xFF, 0xFF, 0xFF, 0xFF, frame.data[0], frame.data[1], frame.data[2]});
  }

 protected:
  void SendData(uint32_t pgn, const Bytes& data, uint8_t destination = Everyone) {
    Send({data, pgn, 6, identity_.address, destination});
  }

 private:
  static int Address(const Group& group) {
    return int(group.pgn) | (group.destination == Everyone ? 0 : group.destination);
  }

  void SendGroup(const Group& group) {
    if (IsIgnored(Address(group))) return;
    Bytes data = Read("group", Address(group), 0);
    if (group.value && data.size() >= size_t(group.position) + 2) {
      const int number = int(Value(group.value) * group.perUnit);
      data[group.position] = uint8_t(number);
      data[group.position + 1] = uint8_t(number >> 8);
    }
    SendData(group.pgn, data, group.destination);
  }

  const J1939Identity identity_;
};

// The brakes also tell their faults and the tyres' pressures.
class Brakes : public J1939Ecu {
 public:
  Brakes(const EcuPlace& place, const J1939Identity& identity, const std::vector<Group>& groups)
      : J1939Ecu(place, identity, groups) {
    PresetFaults(
        {{639, 2, true, 4, false}, {789, 5, true, 1, false}, {1043, 3, true, 2, false}, {790, 10, false, 7, false}});
    Every(1000, [this] {
      SendFaults(ActiveFaults, true);
      SendFaults(StoredFaults, false);
      constexpr uint32_t TireCondition = 0xFEF4;
      for (const uint8_t location : {0x00, 0x03, 0x10, 0x13, 0x20, 0x23})
        if (!IsIgnored(TireCondition)) SendData(TireCondition, {location, 0xAF, 0xA0, 0x22, 0xFF, 0xFF, 0xFF, 0x5F});
    });
  }

 private:
  // Lamps, then four bytes a fault: SPN in 19 bits, FMI in 5, count.
  void SendFaults(uint32_t pgn, bool active) {
    if (IsIgnored(int(pgn))) return;
    const bool any = std::ranges::any_of(Faults(), &EcuFault::active);
    Bytes data = {uint8_t(any ? 0x44 : 0), 0xFF};
    for (const EcuFault& fault : Faults())
      if (fault.active == active)
        data.insert(data.end(), {uint8_t(fault.code), uint8_t(fault.code >> 8),
                                 uint8_t(fault.code >> 16 << 5 | fault.fmi), uint8_t(fault.count)});
    if (data.size() == 2) data.resize(6, IsStrict() ? 0xFF : 0);  // no fault
    data.resize(std::max<size_t>(data.size(), 8), 0xFF);
    SendData(pgn, data);
  }
};

const Installed<J1939Ecu> engine(
    "engine", Bus::J1939, Vehicles::All, J1939Identity{0, "ABC*X1*123*7*", "ENG 4.21*"},
    std::vector<Group>{
        {0xF004, 100, {0xF1, 0x91, 0x8C, 0, 0, 0xFF, 0xFF, 0xFF}, Everyone, "rpm", 3, 8},
        {0xF003, 100, {0xD1, 0x00, 0x1E, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF}},
        {0xFEF1, 100, {0xF3, 0, 0, 0x00, 0xFF, 0xFF, 0xFF, 0xFF}, Everyone, "speed", 1, 256},
        {0xFEF7, 1000, {0xFF, 0xFF, 0xFF, 0xFF, 0x10, 0x01, 0x10, 0x01}},
        {0xFEE3, 1000, Bytes(39, 0x7D)},
    });

const Installed<J1939Ecu> transmission("transmission", Bus::J1939, Vehicles::All,
                                       J1939Identity{3, "XYZ*GEARBOX 12*900123*7*"},
                                       std::vector<Group>{
                                           {0xF002, 100, {0xC1, 0x00, 0x19, 0xFF, 0xFF, 0x00, 0x19, 0xFF}},
                                           {0xF005, 100, {0x7D, 0xFF, 0xFF, 0x7D, 0x4E, 0x20, 0x4E, 0x20}},
                                           {0xFE4A, 100, {0xFF, 0x3F, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF}},
                                       });

const Installed<Brakes> brakes("brakes", Bus::J1939, Vehicles::All,
                               J1939Identity{11, "DURNO*ABS 6S6M*123456*1*", "N537*"},
                               std::vector<Group>{
                                   {0xF001, 100, {0xC0, 0x00, 0xC0, 0xFF, 0xFF, 0x01, 0xFF, 0x3F}},
                                   {0xFEBF, 100, {0, 0, 0x7D, 0x7D, 0x7D, 0x7D, 0x7D, 0x7D}, Everyone, "speed", 0, 256},
                                   {0xFDE6, 100, {0x78, 0x76, 0x00, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF}},
                                   {0xFEF1, 100, {0xF7, 0, 0, 0x10, 0xFF, 0xFF, 0xFF, 0xFF}, Everyone, "speed", 1, 256},
                                   {0, 100, {0xC0, 0xFF, 0xFF, 0x7D, 0xFF, 0xFF, 0xFF, 0xFF}, 0},
                                   {0, 100, {0xC0, 0xFF, 0xFF, 0x7D, 0xFF, 0xFF, 0xFF, 0xFF}, 15},
                                   {0, 100, {0xC0, 0xFF, 0xFF, 0x7D, 0xFF, 0xFF, 0xFF, 0xFF}, 16},
                                   {0, 100, {0xC0, 0xFF, 0xFF, 0x7D, 0xFF, 0xFF, 0xFF, 0xFF}, 41},
                                   {0xFEFA, 1000, {0xFF, 0xFF, 0xFF, 0xF0, 0xFF, 0xFF, 0xFF, 0xFF}},
                               });

const std::vector<Group> RetarderGroups = {{0xF000, 100, {0xF0, 0x7D, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF}}};
const Installed<J1939Ecu> engineRetarder("engine-retarder", Bus::J1939, Vehicles::All, J1939Identity{15},
                                         RetarderGroups);
const Installed<J1939Ecu> drivelineRetarder("driveline-retarder", Bus::J1939, Vehicles::All, J1939Identity{16},
                                            RetarderGroups);
const Installed<J1939Ecu> exhaustRetarder("exhaust-retarder", Bus::J1939, Vehicles::All, J1939Identity{41},
                                          RetarderGroups);

const Installed<J1939Ecu> body("body", Bus::J1939, Vehicles::All, J1939Identity{33},
                               std::vector<Group>{{0xF001, 100, {0xFF, 0xFF, 0xF0, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF}}});

// The external brake request names its receiver in the PGN's low byte.
const Installed<J1939Ecu> cruiseControl("cruise-control", Bus::J1939, Vehicles::All, J1939Identity{42},
                                        std::vector<Group>{
                                            {0x040B, 50, {0, 0, 0xC0, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF}, 11}});

}  // namespace
