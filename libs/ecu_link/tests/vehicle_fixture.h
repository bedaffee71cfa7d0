#pragma once

#include <gmock/gmock.h>

#include <QCoreApplication>

#include "libs/ecu_link/ecu_link_client.h"
#include "platform/clock.h"
#include "platform/suite_setup/setup.h"

// A program with a family's record, the library's real file and a vehicle of the simulated adapter. Time moves while an
// operation waits and by Pass.
template <class Record>
class VehicleFixture : public ::testing::Test {
 protected:
  VehicleFixture() {
    static const QString failure = SetUpSuite();
    EXPECT_EQ(failure, "");
  }
  ~VehicleFixture() override {
    Skarn32::Disconnect();
    Steer("restore");
  }

  int Connect(ConnectType type, int16_t vehicle, const char* vendor = "SIMTRUCK") {
    return Skarn32::ConnectTo(status, type, "J1708", window_.Handle(), vendor, vehicle);
  }
  void Pass(int64_t duration) { clock_.Advance(duration); }

  // What the window heard since the last time.
  std::vector<int> Notices() {
    QCoreApplication::processEvents();
    return std::exchange(notices_, {});
  }

  // See simulator/steering.cpp.
  static std::string Ask(const char* command) {
    static const Library driver("SIMTRUCK");
    char answer[500] = "";
    driver.Find<int16_t(const char*, char*, int32_t)>("SimulatorCommand")(command, answer, sizeof answer);
    return answer;
  }
  static void Steer(const char* command) { EXPECT_EQ(Ask(command), "ok") << command; }

  static std::vector<FaultRecord> Faults() {
    Skarn32::FaultLock();
    std::vector<FaultRecord> faults(Skarn32::FaultGetCount());
    Skarn32::FaultGetData(faults.data());
    return faults;
  }

  static int WriteAndReadBack(uint16_t address, uint8_t first, uint8_t second) {
    uint8_t readFirst = 0, readSecond = 0;
    const int result = Skarn32::WriteEEPROMData(address, first, second);
    if (result || Skarn32::ReadEEPROMData(address, &readFirst, &readSecond)) return 1;
    return readFirst != first || readSecond != second;
  }

 private:
  int argumentCount_ = 0;
  QCoreApplication application_{argumentCount_, nullptr};
  ManualClock clock_;
  std::vector<int> notices_;
  MessageWindow window_{[this](uint32_t, intptr_t, intptr_t notice) { notices_.push_back(int(notice)); }};

 protected:
  Record status{};
};
