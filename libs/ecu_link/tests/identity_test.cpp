// What a control unit leaves out while it is identified is asked for again.
#include "libs/ecu_link/tests/vehicle_fixture.h"
#include "simulator/vehicles.h"

namespace {

class Identity : public VehicleFixture<LevellingStatus> {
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

TEST_F(Identity, IsWholeThroughDropouts) {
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

}  // namespace
