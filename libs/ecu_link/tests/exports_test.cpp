// The library as programs use it: its real file, found by name, with the simulated adapter.
#include <atomic>
#include <random>
#include <thread>

#include "libs/ecu_link/tests/vehicle_fixture.h"

namespace {

constexpr int16_t Truck = 1, Bus = 3;

class Exports : public VehicleFixture<BusSuspensionStatus> {
 protected:
  int Connect(ConnectType type = ConnectType::BusSuspension, int16_t vehicle = Bus, const char* vendor = "SIMTRUCK") {
    return VehicleFixture::Connect(type, vehicle, vendor);
  }

  static std::string ErrorText(int code, int length = 99) {
    std::string text(100, ' ');
    EXPECT_EQ(Skarn32::GetErrorText(code, text.data(), length), 0);
    return text.substr(0, text.find_last_not_of(' ') + 1);
  }
};

TEST_F(Exports, StandUnderTheirDecoratedNames) {
  const Library library("Skarn32.dll");
  const std::vector<const char*> names = {
#define SKARN_EXPORT(result, name, bytes, params) "_" #name "@" #bytes,
#include "libs/ecu_link/exports.h"
  };
  EXPECT_EQ(names.size(), 97u);
  for (const char* name : names) EXPECT_TRUE(library.Find(name)) << name;
}

TEST_F(Exports, AnswerOneWithoutAConnection) {
  uint8_t first = 7, second = 8;
  double value = 9;
  EXPECT_EQ(Skarn32::Disconnect(), 0);
  EXPECT_EQ(Skarn32::ReadEEPROMData(1, &first, &second), 1);
  EXPECT_EQ(Skarn32::FaultLock(), 1);
  EXPECT_EQ(Skarn32::SOVA_StoreHeightSensor(), 1);
  EXPECT_EQ(Skarn32::JEXU_ReadParkBrakeCounter(&value), 1);
  EXPECT_EQ(first + second + value, 24) << "the outputs stay as they were";
  EXPECT_EQ(Skarn32::BusMonitorOpen(), 1);
  char text[10];
  EXPECT_EQ(Skarn32::GetErrorText(0, text, 10), 1);
}

TEST_F(Exports, ReachTheControlUnit) {
  ASSERT_EQ(Connect(), 0);
  EXPECT_EQ(Connect(), 1) << "there is one connection";
  Pass(2000);
  EXPECT_EQ(status.EcuType, 4);
  EXPECT_STREQ(status.PartNumber, "9103014494");
  EXPECT_NEAR(status.SupplyVolts, 24, 1);

  uint8_t first, second;
  EXPECT_EQ(Skarn32::Tractor_ABS_D_RequestPermission(), 0);
  EXPECT_EQ(Skarn32::WriteEEPROMData(0x40, 0x12, 0x34), 0);
  EXPECT_EQ(Skarn32::ReadEEPROMData(0x40, &first, &second), 0);
  EXPECT_EQ(first << 8 | second, 0x1234);
  EXPECT_EQ(Skarn32::SOVA_ActivateOutput(1, 2, 3), 0);
  EXPECT_EQ(Skarn32::ReadRAMData(1, &first, &second), 1) << "not served";
  EXPECT_EQ(Skarn32::Tractor_ABS_D_ATCEnable(), 1) << "another family's";
  EXPECT_EQ(Skarn32::Tractor_ABS_D_Chuff(nullptr, 0), 1) << "another family's";
}

TEST_F(Exports, ShowAndClearFaults) {
  ASSERT_EQ(Connect(), 0);
  Steer("bus-suspension fault");  // the one that it starts with
  Steer("bus-suspension fault 12 3 active 5");
  Steer("bus-suspension fault 13 4 stored 1");
  Pass(2000);
  EXPECT_EQ(status.ActiveFaultCount, 1);
  EXPECT_EQ(Skarn32::FaultGetCount(), 1) << "not locked";
  Skarn32::FaultLock();
  ASSERT_EQ(Skarn32::FaultGetCount(), 2);
  FaultRecord faults[2];
  EXPECT_EQ(Skarn32::FaultGetData(faults), 0);
  EXPECT_EQ(Skarn32::FaultUnlock(), 0);
  EXPECT_EQ(faults[0].Code, 12);
  EXPECT_EQ(faults[0].Count, 5);
  EXPECT_EQ(faults[1].Inactive, 1);

  EXPECT_EQ(Skarn32::ClearAllFaults(), 0);
  Pass(2000);
  EXPECT_EQ(status.ActiveFaultCount + status.InactiveFaultCount, 0);
}

TEST_F(Exports, RefuseBadConnectsAndTellWhy) {
  EXPECT_EQ(Connect(ConnectType(9)), 1);
  EXPECT_EQ(Connect(ConnectType(-1)), 1);
  EXPECT_EQ(Connect(ConnectType::BusSuspension, Bus, nullptr), 1);

  EXPECT_EQ(Connect(ConnectType::BusSuspension, Bus, "NOSUCH"), 128);
  EXPECT_EQ(Connect(), 1) << "the failed connection must be ended first";
  EXPECT_EQ(ErrorText(128), "") << "no driver that knows it";
  EXPECT_EQ(Skarn32::Disconnect(), 0);

  Steer("connect 142");
  EXPECT_EQ(Connect(), 142);
  const std::string text = ErrorText(142);
  EXPECT_GT(text.size(), 5u);
  EXPECT_EQ(ErrorText(142, 5), text.substr(0, 5));
  EXPECT_EQ(ErrorText(-100, 10), "No communi");
  EXPECT_EQ(ErrorText(0), "Not an error.");
  EXPECT_EQ(ErrorText(-101), "");
}

TEST_F(Exports, TellARefusalFromSilence) {
  struct Case {
    const char* trouble;
    std::function<int()> call;
    int isRefused;
  };
  const auto write = [] { return Skarn32::WriteEEPROMData(0x40, 1, 2); };
  const Case cases[] = {
      {"refuse 13", write, 1},
      {"ignore 13", write, 0},
      {"refuse 13", [&] { return write() & Skarn32::Tractor_ABS_D_ATCEnable(); }, 0},  // the second sends nothing
  };
  ASSERT_EQ(Connect(), 0);
  for (const auto& [trouble, call, isRefused] : cases) {
    Steer((std::string("bus-suspension ") + trouble).c_str());
    EXPECT_EQ(call(), 1) << trouble;
    EXPECT_EQ(Skarn32::WasRefused(), isRefused) << trouble;
    EXPECT_EQ(Skarn32::WasRefused(), 0) << "told once";
    Steer("bus-suspension accept");
  }
  Steer("bus-suspension refuse 13");
  write();
  Skarn32::Disconnect();
  write();
  EXPECT_EQ(Skarn32::WasRefused(), 0) << "nobody is there to refuse";
}

TEST_F(Exports, BarAllButStopsWhileOneIsExpected) {
  constexpr uint8_t LevelValve = 0x02;
  uint8_t first, second;
  ASSERT_EQ(Connect(), 0);
  Skarn32::ExpectStop(1);
  EXPECT_EQ(Skarn32::ReadEEPROMData(0x40, &first, &second), 1);
  EXPECT_EQ(Skarn32::SOVA_ActivateOutput(LevelValve, 0, 10), 1);
  EXPECT_EQ(Skarn32::SOVA_ActivateOutput(0, 0, 10), 0) << "the stop";
  Skarn32::ExpectStop(0);
  EXPECT_EQ(Skarn32::ReadEEPROMData(0x40, &first, &second), 0);
}

TEST_F(Exports, HearOfALostLinkAndItsReturn) {
  ASSERT_EQ(Connect(), 0);
  Pass(2000);
  EXPECT_THAT(Notices(), testing::Each(LinkNotice::Good));
  Steer("bus-suspension silent");
  Pass(5000);
  const std::vector<int> notices = Notices();
  EXPECT_EQ(std::ranges::count(notices, LinkNotice::Lost), 1);
  EXPECT_EQ(notices.back(), LinkNotice::Lost);
  Steer("bus-suspension back");
  Pass(3000);
  EXPECT_THAT(Notices(), testing::Contains(LinkNotice::Good));
}

TEST_F(Exports, ShowTheBus) {
  char frame[200] = "", idle[100] = "";
  ASSERT_EQ(Connect(), 0);
  EXPECT_EQ(Skarn32::BusMonitorPause(), 1);
  EXPECT_EQ(Skarn32::BusMonitorOpen(), 0);
  EXPECT_EQ(Skarn32::BusMonitorGetData(frame, idle, 1, 0), 1);
  Skarn32::SOVA_ActivateOutput(1, 2, 3);
  std::string shown;
  while (Skarn32::BusMonitorGetData(frame, idle, 1, 0) == 0) shown += std::exchange(frame[0], ' '), shown += frame + 1;
  EXPECT_THAT(shown, testing::HasSubstr("AC FE 96 21 01 02 03"));
  EXPECT_EQ(Skarn32::BusMonitorClose(), 0);
}

TEST_F(Exports, EndACommandWhenAnotherThreadDisconnects) {
  ASSERT_EQ(Connect(), 0);
  Steer("bus-suspension ignore 21");
  std::atomic<int> result = -1;
  std::thread caller([&] {
    Clock::AddThisThread();
    result = Skarn32::SOVA_ActivateOutput(1, 2, 3);
  });
  Pass(500);
  const int64_t before = Clock::Now();
  EXPECT_EQ(Skarn32::Disconnect(), 0);
  caller.join();
  EXPECT_EQ(result, 1);
  EXPECT_LE(Clock::Now() - before, 2);
  EXPECT_EQ(Connect(), 0) << "the next connection stands at once";
}

// Each family's control unit is on the bus and answers; between its answers come frames of any length and content.
TEST_F(Exports, TakeNoHarmFromRandomFrames) {
  std::mt19937 random(1);
  const auto upTo = [&](int most) { return std::uniform_int_distribution(0, most)(random); };
  constexpr int Mids[] = {136, 137, 150, 151, 172}, Pids[] = {192, 194, 196, 209, 243, 245, 254, 255};
  for (int type = 0; type <= 8; ++type) {
    ASSERT_EQ(Connect(ConnectType(type), Truck), 0) << type;
    for (int i = 0; i < 1500; ++i) {
      QString frame = QString::asprintf("frame J1708 %02X %02X", Mids[upTo(4)], upTo(1) ? Pids[upTo(7)] : upTo(255));
      if (upTo(1)) frame += " AC";
      for (int length = upTo(18); length > 0; --length) frame += QString::asprintf(" %02X", upTo(255));
      Steer(frame.toStdString().c_str());
      if (i % 10 == 0) Pass(10);
    }
    Skarn32::Disconnect();
  }
}

}  // namespace
