// A fault list that the control unit hasn't told doesn't pass for an empty one.
#include "libs/ecu_link/tests/vehicle_fixture.h"
#include "simulator/vehicles.h"

namespace {

bool IsTold() {
  FaultRecord faults[256];
  return Skarn32::FaultGetData(faults) == 0;
}

template <class Record>
class Unit : public VehicleFixture<Record> {
 protected:
  bool Becomes(bool told) {
    for (int time = 0; time < 60000 && IsTold() != told; time += 100) this->Pass(100);
    return IsTold() == told;
  }

  // `poll` is a request that the list needs.
  void ExpectUntoldWithout(const char* poll, const std::string& name, ConnectType type, int vehicle) {
    const auto steer = [&](const std::string& command) { this->Steer((name + " " + command).c_str()); };
    const std::string ignore = std::string("ignore ") + poll;
    steer("fault 1 3 active");
    ASSERT_EQ(this->Connect(type, vehicle), 0);
    EXPECT_TRUE(Becomes(true));

    steer(ignore);
    EXPECT_TRUE(Becomes(false)) << "its poll stays unanswered";
    const auto kept = this->Faults();
    EXPECT_TRUE(!kept.empty() && kept[0].Code != 0) << "what was told is still given";
    steer("accept");
    EXPECT_TRUE(Becomes(true));

    this->Steer("send 142");
    EXPECT_TRUE(Becomes(false)) << "nothing is answered, and markers stand in the polls' place";
    this->Steer("send 0");
    EXPECT_TRUE(Becomes(true));

    EXPECT_EQ(Skarn32::ClearAllFaults(), 0);
    EXPECT_FALSE(IsTold()) << "after a clear";
    EXPECT_TRUE(Becomes(true));

    Skarn32::Disconnect();
    steer(ignore);
    ASSERT_EQ(this->Connect(type, vehicle), 0);
    EXPECT_FALSE(IsTold()) << "after a connect";
    this->Pass(10000);
    EXPECT_FALSE(IsTold());
  }
};

using TractorFaults = Unit<TractorAntilockStatus>;
using TrailerAbsFaults = Unit<TrailerAbsStatus>;
using TrailerEbsFaults = Unit<TrailerElectronicBrakeStatus>;
using BusFaults = Unit<BusSuspensionStatus>;
using HydraulicAbsFaults = Unit<HydraulicAntilockStatus>;
using PowerBrakeFaults = Unit<HydraulicBrakeStatus>;
using LevellingFaults = Unit<LevellingStatus>;
using enum ConnectType;

TEST_F(TractorFaults, MayBeUntold) { ExpectUntoldWithout("C2", "tractor", TractorAntilock, Vehicles::Truck); }
TEST_F(TrailerAbsFaults, MayBeUntold) { ExpectUntoldWithout("C2", "trailer-abs", TrailerAbs, Vehicles::Truck); }
TEST_F(TrailerEbsFaults, MayBeUntold) {
  ExpectUntoldWithout("18", "trailer-ebs", TrailerElectronicBrake, Vehicles::Trailer);
}
TEST_F(BusFaults, MayBeUntold) { ExpectUntoldWithout("C2", "bus-suspension", BusSuspension, Vehicles::Bus); }
TEST_F(HydraulicAbsFaults, MayBeUntold) {
  ExpectUntoldWithout("C2", "hydraulic-abs", HydraulicAntilock, Vehicles::Bus);
}
TEST_F(PowerBrakeFaults, MayBeUntold) {
  ExpectUntoldWithout("C2", "hydraulic-brake", HydraulicBrake, Vehicles::HydraulicBrake);
}
TEST_F(LevellingFaults, MayBeUntold) {
  ExpectUntoldWithout("C2", "tractor-levelling", TractorLevelling, Vehicles::Truck);
}

TEST_F(LevellingFaults, AreAwaitedFromTheTrailerWhichIsNotAsked) {
  ASSERT_EQ(Connect(TrailerLevelling, Vehicles::Trailer), 0);
  EXPECT_FALSE(IsTold());
  EXPECT_TRUE(Becomes(true));
}

TEST_F(TrailerAbsFaults, NeedEachFaultWord) {
  ASSERT_EQ(Connect(TrailerAbs, Vehicles::OlderTrailer), 0);
  Pass(500);
  EXPECT_EQ(status.ActiveFaultCount, 1);
  EXPECT_FALSE(IsTold()) << "the words come behind the list";
  ASSERT_EQ(Skarn32::ClearAllFaults(), 0);
  EXPECT_TRUE(Becomes(true));
  uint8_t actual, stored;
  EXPECT_EQ(Skarn32::Trailer_ABS_NKT_ReadReconfigure(&actual, &stored), 0);

  for (const char* trouble : {"older-trailer-abs refuse EEPROM 26", "older-trailer-abs ignore 14"}) {
    Steer(trouble);
    EXPECT_TRUE(Becomes(false)) << trouble;
    Pass(5000);
    EXPECT_FALSE(IsTold()) << trouble;
    EXPECT_EQ(status.ActiveFaultCount, 1) << trouble;
    EXPECT_EQ(Skarn32::Trailer_ABS_NKT_ReadReconfigure(&actual, &stored), 1) << "there may be other faults";
    Steer("older-trailer-abs accept");
    EXPECT_TRUE(Becomes(true)) << trouble;
  }
}

TEST_F(TrailerAbsFaults, StayToldThroughKwpMode) {
  ASSERT_EQ(Connect(TrailerAbs, Vehicles::Truck), 0);
  EXPECT_TRUE(Becomes(true));
  ASSERT_EQ(Skarn32::Trailer_ABS_KWP_SwitchDiagMode(1), 0);
  Pass(10000);
  EXPECT_TRUE(IsTold());
}

}  // namespace
