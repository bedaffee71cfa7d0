// The cable goes to another vehicle while the control unit may be silent, because it has been written to.
#include "libs/ecu_link/tests/vehicle_fixture.h"
#include "simulator/vehicles.h"

namespace {

constexpr uint8_t Marked = 0xA7;  // begins the data of each write

int WriteWord(uint8_t address) { return Skarn32::WriteEEPROMData(address, Marked, 0x5C); }
int WriteNote(uint8_t address) { return Skarn32::Trailer_ABS_NKT_WriteNotebook(address, Marked, 0x5C); }
int WriteKwpWord(uint8_t address) {
  return Skarn32::Trailer_ABS_KWP_WriteMemoryByAddress(0x20, 0, address, Marked, 0x5C);
}
int ClearPumpHours(uint8_t) { return Skarn32::JEXU_ClearCounter(0x32); }
int WriteBlock(uint8_t block) {
  const uint8_t data[] = {Marked, 0x5C};
  return Skarn32::Trailer_ABS_KWP_WriteMemoryByLocId(block, 2, data);
}

struct Case {
  std::string unit;
  ConnectType type;
  int16_t vehicle;
  std::string write;  // its command
  std::function<int(uint8_t)> run;
  std::string otherIdentity;  // of the one at which the cable arrives
  int silence = 3000;
  std::string frame = "A7 5C";  // of a write
};
const Case Cases[] = {
    {"tractor", ConnectType::TractorAntilock, Vehicles::Truck, "2A", WriteWord, "EEPROM 125 11 11"},
    {"trailer-abs", ConnectType::TrailerAbs, Vehicles::Truck, "13", WriteNote, "EEPROM 61 99 99"},
    {"trailer-ebs", ConnectType::TrailerElectronicBrake, Vehicles::Trailer, "3B", WriteBlock,
     "answers 0x1A8A 8A 0 0 91 06 30 20 15 0 00 07 03 00 99 99 20 07 03 21", 8000},
    {"tractor-levelling", ConnectType::TractorLevelling, Vehicles::Truck, "3D", WriteKwpWord,
     "answers 0x1AF0 0 0 0 91 04 42 10 80 0 0 0 99 99 99"},
    {"trailer-levelling", ConnectType::TrailerLevelling, Vehicles::Trailer, "3D", WriteKwpWord,
     "answers 0x1AF0 0 0 0 91 04 42 10 80 0 0 0 99 99 99", 8000},
    {"hydraulic-brake", ConnectType::HydraulicBrake, Vehicles::HydraulicBrake, "24", WriteWord, "EEPROM 5 11 11"},
    {"hydraulic-addon", ConnectType::HydraulicBrake, Vehicles::HydraulicBrakeAddOn, "32", ClearPumpHours,
     "serial-number 0 99 88 77", 3000, "FE 88 32"},
    {"bus-suspension", ConnectType::BusSuspension, Vehicles::Bus, "13", WriteWord, "answers 0x02 20 39 39 39 39"},
};

struct Outcome {
  int heard;  // of the writes
  bool isLost;
};

class MovedCable : public VehicleFixture<BusSuspensionStatus> {
 protected:
  // Writes until a loss is told. The control unit falls silent as the second one comes.
  Outcome Write(const Case& test, const std::string& returning) {
    const auto steer = [&](const std::string& command) { Steer((test.unit + ' ' + command).c_str()); };
    const std::string writes = test.unit + " heard " + test.frame;
    EXPECT_EQ(Connect(test.type, test.vehicle), 0);
    Pass(4000);
    Ask(writes.c_str());
    steer("cut " + test.write + " 2 " + std::to_string(test.silence));
    if (!returning.empty()) steer("memory " + returning);
    Notices();
    bool isLost = false;
    for (uint8_t address = 100; address < 104 && !isLost; ++address) {
      test.run(address);
      isLost = std::ranges::count(Notices(), LinkNotice::Lost) > 0;
    }
    const int heard = std::stoi(Ask(writes.c_str()));
    Skarn32::Disconnect();
    Steer("restore");
    return {heard, isLost};
  }
};

TEST_F(MovedCable, BringsNoWriteToAnotherVehicle) {
  constexpr int UntilTheCut = 2;
  for (const Case& test : Cases) {
    const Outcome other = Write(test, test.otherIdentity), same = Write(test, "");
    EXPECT_EQ(other.heard, UntilTheCut) << test.unit;
    EXPECT_TRUE(other.isLost) << test.unit;
    EXPECT_GT(same.heard, UntilTheCut) << test.unit << " is the same";
    EXPECT_FALSE(same.isLost) << test.unit << " is the same";
  }
}

// What the other vehicle has told while it was there is remembered.
TEST_F(MovedCable, MayComeBack) {
  const auto [unit, type, vehicle, write, run, otherIdentity, silence, frame] = Cases[0];
  ASSERT_EQ(Connect(type, vehicle), 0);
  const std::string ownIdentity = Ask("tractor memory EEPROM 125");
  Steer("tractor silent");
  Steer(("tractor memory " + otherIdentity).c_str());
  Pass(10000);
  Steer("tractor back");
  Pass(5000);
  Ask("tractor heard A7 5C");
  Steer("tractor cut 2A 2 3000");
  Steer(("tractor memory EEPROM 125 " + ownIdentity).c_str());
  for (uint8_t address = 100; address < 104; ++address) run(address);
  EXPECT_EQ(Ask("tractor heard A7 5C"), "2");
}

}  // namespace
