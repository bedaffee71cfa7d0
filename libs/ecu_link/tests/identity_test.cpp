#include "libs/ecu_link/identity.h"

#include "libs/ecu_link/tests/vehicle_fixture.h"
#include "simulator/vehicles.h"

namespace {

using Answers = std::vector<std::optional<Bytes>>;  // nothing: refused
const Bytes Serial = {0x14, 5}, Other = {0x08};

std::optional<Data> DataOf(const std::optional<Bytes>& bytes) {
  return bytes ? std::optional<Data>(*bytes) : std::nullopt;
}

TEST(WhoIsThere, IsSettledByWhatIsTold) {
  struct Case {
    const char* what;
    Answers answers;
    bool isAnothers, isSettled;
  };
  const Case cases[] = {
      {"the same", {Bytes{0x34, 0x12}}, false, true},
      {"another", {Bytes{0x99, 0x12}}, true, true},
      {"refused once", {std::nullopt}, false, false},
      {"blank once", {Bytes{0xFF, 0xFF}}, false, false},
      {"refused, then another", {std::nullopt, Bytes{0x99, 0x12}}, true, true},
      {"refused for good", {std::nullopt, std::nullopt, std::nullopt}, false, true},
  };
  for (const auto& [what, answers, isAnothers, isSettled] : cases) {
    const std::vector<Bytes> tellWho = {Serial};
    Identity identity(tellWho);
    identity.Doubt();
    EXPECT_FALSE(identity.Question()) << "it has told nothing yet";
    identity.Take(Serial, Data(Bytes{0x34, 0x12}), false);
    identity.Doubt();
    bool isFound = false;
    for (const auto& answer : answers) {
      EXPECT_EQ(identity.Question(), Serial) << what;
      isFound |= identity.IsAnothers(Serial, DataOf(answer));
    }
    EXPECT_EQ(isFound, isAnothers) << what;
    EXPECT_EQ(!identity.Question(), isSettled) << what;
  }
}

TEST(WhoIsThere, IsAskedInRoundsForWhatIsMissing) {
  const Identity::Steps steps = {{0x02}, {0x14, 5}, {0x08}};
  const std::vector<Bytes> tellWho;
  Identity identity(tellWho);
  const auto ask = [&](const Answers& answers, bool hasGap) {
    size_t asked = 0;
    for (; const auto step = identity.Next(steps); ++asked) {
      if (answers.at(asked)) identity.Take(step->bytes, DataOf(answers[asked]), hasGap && step->bytes == Other);
      identity.EndStep(step->bytes);
    }
    EXPECT_EQ(asked, answers.size());
    return identity.NextRound(steps);
  };
  identity.Begin();
  EXPECT_EQ(ask({Bytes{1}, std::nullopt, Bytes{0}}, true), 1500) << "a gap is filled soon";
  EXPECT_EQ(ask({std::nullopt, Bytes{7}}, false), 0);
  EXPECT_EQ(ask({std::nullopt}, false), std::nullopt) << "often enough";
  identity.Begin();
  EXPECT_EQ(ask({std::nullopt, std::nullopt, std::nullopt}, false), std::nullopt) << "nobody is there";
}

// What a control unit leaves out while it is identified is asked for again.
class Identified : public VehicleFixture<LevellingStatus> {
 protected:
  template <class Record>
  std::string Identify(ConnectType type, int vehicle) {
    Record record{};
    const int64_t start = Clock::Now();
    EXPECT_EQ(Skarn32::ConnectTo(record, type, "J1708", window_.Handle(), "SIMTRUCK", vehicle), 0);
    duration_ = Clock::Now() - start;
    Skarn32::Disconnect();
    std::string told = Text(record.PartNumber) + ' ' + Date(record);
    if constexpr (requires { record.SerialNumber; }) told += ' ' + Text(record.SerialNumber);
    return told;
  }

  template <class Record>
  void ExpectWhole(const std::string& unit, ConnectType type, int vehicle, const std::string& request) {
    const std::string whole = Identify<Record>(type, vehicle);
    EXPECT_GT(whole.size(), 15u) << unit;
    for (int time = 1; time <= 10; ++time) {
      Steer((unit + " cut " + request + ' ' + std::to_string(time) + " 1600").c_str());
      EXPECT_EQ(Identify<Record>(type, vehicle), whole) << unit << " drops out at " << time;
      Steer("restore");
    }
    const int64_t usual = duration_;
    Steer((unit + " ignore 08").c_str());
    EXPECT_EQ(Identify<Record>(type, vehicle), whole) << unit << " lacks one answer";
    EXPECT_LT(duration_ - usual, 5500) << unit;
    Steer("restore");
  }

  int64_t duration_ = 0;

 private:
  static std::string Date(const auto& record) {
    if constexpr (requires { record.ProductionDate; })
      return Text(record.ProductionDate);
    else
      return Text(record.ManufactureDate);
  }
  template <size_t size>
  static std::string Text(const char (&field)[size]) {
    return std::string(field, strnlen(field, size));
  }
  MessageWindow window_{[](uint32_t, intptr_t, intptr_t) {}};
};

TEST_F(Identified, IsWholeThroughDropouts) {
  using enum ConnectType;
  ExpectWhole<TractorAntilockStatus>("tractor", TractorAntilock, Vehicles::Truck, "29");
  ExpectWhole<TrailerAbsStatus>("trailer-abs", TrailerAbs, Vehicles::Truck, "14");
  ExpectWhole<TrailerElectronicBrakeStatus>("trailer-ebs", TrailerElectronicBrake, Vehicles::Trailer, "1A");
  ExpectWhole<BusSuspensionStatus>("bus-suspension", BusSuspension, Vehicles::Bus, "14");
  ExpectWhole<HydraulicAntilockStatus>("hydraulic-abs", HydraulicAntilock, Vehicles::Bus, "14");
  ExpectWhole<HydraulicBrakeStatus>("hydraulic-brake", HydraulicBrake, Vehicles::HydraulicBrake, "14");
  ExpectWhole<LevellingStatus>("tractor-levelling", TractorLevelling, Vehicles::Truck, "1A");
  ExpectWhole<LevellingStatus>("trailer-levelling", TrailerLevelling, Vehicles::Trailer, "1A");
}

// Its lock apart, a strict one repeats the word before when it is read behind a pause.
TEST_F(Identified, MixesUpNoWordsBehindAPause) {
  const auto identify = [this] { return Identify<BusSuspensionStatus>(ConnectType::BusSuspension, Vehicles::Bus); };
  Steer("bus-suspension strict");
  const std::string first = identify();
  Steer("restore");
  const std::string whole = identify();
  EXPECT_EQ(first, whole) << "right behind the program's start";
  for (int word = 1; word <= 5; ++word) {
    Steer("bus-suspension strict");
    Steer(("bus-suspension cut 14 " + std::to_string(word) + " 1300").c_str());
    EXPECT_EQ(identify(), whole) << word;
    Steer("restore");
  }
}

class Tractor : public VehicleFixture<TractorAntilockStatus> {};

TEST_F(Tractor, IsWholeOrLostWhateverADropoutLasts) {
  for (int silence = 2000; silence < 3500; silence += 50) {
    status = {};
    Steer(("tractor cut 08 1 " + std::to_string(silence)).c_str());
    ASSERT_EQ(Connect(ConnectType::TractorAntilock, Vehicles::Truck), 0);
    Pass(500);
    EXPECT_TRUE(status.SerialNumber[0] || std::ranges::count(Notices(), LinkNotice::Lost) == 1) << silence;
    Skarn32::Disconnect();
  }
}

}  // namespace
