// The access by seed and key, which each control unit words a little otherwise.
#include "libs/ecu_link/hydraulic_brake_link.h"
#include "libs/ecu_link/tests/link_fixture.h"
#include "libs/ecu_link/tests/vehicle_fixture.h"
#include "simulator/vehicles.h"

namespace {

using Vehicle = VehicleFixture<BusSuspensionStatus>;

// Each seed request brings a new seed, and only its key opens.
TEST_F(Vehicle, GivesAccessThoughItAnswersLateAndDrawsNewSeeds) {
  using enum ConnectType;
  struct Case {
    std::string name;
    ConnectType type;
    int vehicle;
  };
  const Case cases[] = {
      {"tractor", TractorAntilock, Vehicles::Truck},
      {"trailer-abs", TrailerAbs, Vehicles::Truck},
      {"trailer-ebs", TrailerElectronicBrake, Vehicles::Trailer},
      {"bus-suspension", BusSuspension, Vehicles::Bus},
      {"hydraulic-abs", HydraulicAntilock, Vehicles::Bus},
      {"hydraulic-brake", HydraulicBrake, Vehicles::HydraulicBrake},
      {"tractor-levelling", TractorLevelling, Vehicles::Truck},
      {"trailer-levelling", TrailerLevelling, Vehicles::Trailer},
  };
  for (const auto& [name, type, vehicle] : cases) {
    ASSERT_EQ(Connect(type, vehicle), 0) << name;
    Pass(3000);
    const bool isKwp = type == TrailerAbs || type == TrailerElectronicBrake || type >= TractorLevelling;
    if (type == TrailerAbs) Skarn32::Trailer_ABS_KWP_SwitchDiagMode(1);
    if (isKwp) Skarn32::Trailer_ABS_KWP_StartSession(type == TrailerAbs ? 0x85 : 0x86);
    Steer((name + " strict").c_str());
    Steer((name + " late 600").c_str());
    for (const int pause : {0, 70, 130, 1000}) {
      Pass(pause);
      EXPECT_EQ(isKwp ? Skarn32::Trailer_ABS_KWP_Password() : Skarn32::Tractor_ABS_D_RequestPermission(), 0)
          << name << " after " << pause;
    }
    Skarn32::Disconnect();
    Steer("restore");
  }
}

TEST(Access, IsGrantedRefusedOrUnanswered) {
  struct Case {
    const char* what;
    std::vector<const char*> seeds;
    const char *toKey, *toOtherKeys;
    int result;
    bool isRefused;
  };
  const Case cases[] = {
      {"as usual", {"07 34 12"}, "04", "05", 0, false},
      {"the seed is announced", {"04", "07 34 12"}, "04", "05", 0, false},
      {"no seed follows", {"04"}, "04", "04", 1, false},
      {"a seed of 0 comes first", {"07 00 00", "07 34 12"}, "04", "05", 0, false},
      {"the lock is open", {"07 00 00"}, "05", "05", 0, false},
      {"the open lock doesn't answer", {"07 00 00"}, "", "", 1, false},
      {"no seed", {"05"}, "04", "04", 1, true},
      {"wrong key", {"07 34 12"}, "05", "05", 1, true},
      {"silence to the seed request", {""}, "04", "04", 1, false},
      {"silence to the key", {"07 34 12"}, "", "", 1, false},
  };
  for (const auto& [what, seeds, toKey, toOtherKeys, result, isRefused] : cases) {
    LinkFixture<HydraulicBrakeLink, HydraulicBrakeStatus> brake(136);
    for (const char* read : {"02", "08", "14", "16", "30"})
      brake.ecu.Answer(read, {(read + std::string(" 00 00")).c_str()});
    const auto key = EcuSettings("HydraulicBrake").Key(Bytes{0x34, 0x12}, "Key");
    ASSERT_TRUE(key);
    brake.ecu.Answer("07", seeds);
    brake.ecu.Answer("06", {toOtherKeys});
    brake.ecu.Answer(("06 " + FakeDriver::ToHex(*key)).c_str(), {toKey});
    brake.ecu.SetLatency(25);
    brake.link.Start();
    brake.Pass(500);
    EXPECT_EQ(brake.link.RequestPermission(), result) << what;
    EXPECT_EQ(EcuLink::WasRefused(), isRefused) << what;
    const auto sent = brake.ecu.Sent();
    const auto count = [&](const char* head) {
      return std::ranges::count_if(sent, [&](const std::string& request) { return request.starts_with(head); });
    };
    EXPECT_LE(count("06 "), 1) << what;
    EXPECT_EQ(count("07 "), result && !isRefused && count("06 ") == 0 ? 2 : 1) << what;
  }
}

// A lock that was open may be another one's, or its true seed was never awaited.
TEST(Access, AwaitsTheTrueSeedAgainAfterALossOrAStop) {
  for (const bool isLost : {true, false}) {
    LinkFixture<HydraulicBrakeLink, HydraulicBrakeStatus> brake(136);
    for (const char* read : {"02", "08", "14", "16", "30"})
      brake.ecu.Answer(read, {(read + std::string(" 00 00")).c_str()});
    brake.ecu.Answer("07", {"07 00 00"});
    brake.ecu.Answer("06", {"05"});
    brake.ecu.SetLatency(25);
    brake.link.Start();
    brake.Pass(500);
    Worker caller([&] { return brake.link.RequestPermission(), 100000; });
    brake.Pass(isLost ? 4000 : 1000);
    if (isLost) {
      brake.ecu.SetSilent(true);
      brake.Pass(5000);
      brake.ecu.SetSilent(false);
    } else {
      brake.link.ExpectStop(true);
      brake.link.ExpectStop(false);
    }
    brake.Pass(1000);
    caller.Stop();

    const auto key = EcuSettings("HydraulicBrake").Key(Bytes{0x34, 0x12}, "Key");
    ASSERT_TRUE(key);
    brake.ecu.Answer("07", {"07 00 00", "07 34 12"});
    brake.link.RequestPermission();
    EXPECT_EQ(brake.ecu.CountSent("06 " + FakeDriver::ToHex(*key)), 1) << (isLost ? "loss" : "stop");
  }
}

}  // namespace
