#include <gtest/gtest.h>

#include <QDir>
#include <QFile>
#include <atomic>
#include <numeric>
#include <thread>

#include "libs/can_diag/can_diag_client.h"
#include "libs/rp1210/bytes.h"
#include "platform/clock.h"
#include "platform/root.h"
#include "platform/suite_setup/setup.h"

// The library as its callers load it, with the simulated radar sensor.
namespace {

struct OstrelTest : testing::Test {
  OstrelTest() {
    EXPECT_EQ(SetUpSuite(), "");
    QDir::setCurrent(SuiteRoot::Path());
  }
  ~OstrelTest() override { Ostrel::Disconnect(); }

  // Asks the simulator; see simulator/steering.cpp.
  static std::string Steer(const std::string& command) {
    static const Library simulator("SIMTRUCK.dll");
    char answer[4096] = "";
    simulator.Find<int16_t(const char*, char*, int32_t)>("SimulatorCommand")(command.c_str(), answer, sizeof answer);
    return answer;
  }

  static void OpenAccess() {
    uint32_t seed = 0;
    int32_t key = 0, parts[5] = {};
    EXPECT_EQ(Ostrel::StartDiagSession(0x84), 0x84);
    EXPECT_EQ(Ostrel::RequestSecurityAccess4B(0xFB, &seed), 0xFB);
    EXPECT_EQ(Ostrel::QRV_CalcPassword4(0x84, seed, &key), 0);
    EXPECT_EQ(Ostrel::ConvertPassword(key, parts), 1);
    const Bytes message = {0xFC, uint8_t(parts[1]), uint8_t(parts[2]), uint8_t(parts[3]), uint8_t(parts[4])};
    EXPECT_EQ(Ostrel::SendKey4B(5, message.data()), 0x34);
  }

  ManualClock clock;
};

template <class Export>
Bytes Read(const Export& read, int length) {
  Bytes record(length);
  EXPECT_EQ(read(length, record.data()), length);
  return record;
}

std::string Text(const Bytes& bytes) { return {bytes.begin(), bytes.end()}; }

TEST_F(OstrelTest, DiagnosesANewUnit) {
  ASSERT_EQ(Ostrel::Connect(8, "SIMTRUCK", 250), 0);
  EXPECT_EQ(Ostrel::StartDiagSession(0x81), 0x81);
  EXPECT_EQ(Ostrel::TesterPresent(), 0x7E);
  EXPECT_EQ(Text(Read(Ostrel::ReadAppSoftwareVers, 10)), "USO 2.0010");
  EXPECT_EQ(Text(Read(Ostrel::ReadBootbankSoftwareVers, 10)), "E3.12     ");
  EXPECT_NE(Ostrel::ReadDiagID250KNewUnit(), 0);
  EXPECT_EQ(Read(Ostrel::ReadProductionDataNewUnit, 28)[0], 0x01);
  EXPECT_EQ(Read(Ostrel::ReadConnectorOrientationNewUnit, 1), Bytes{0xAA});

  Bytes block = Read(Ostrel::ReadAppParameterBlock1NewUnit, 16);
  block[0] ^= 0x0F;
  OpenAccess();
  clock.Advance(5001);  // the sensor has forgotten it
  EXPECT_EQ(Ostrel::WriteAppParameterBlock1(16, block.data()), -0x33);
  OpenAccess();
  EXPECT_EQ(Ostrel::WriteAppParameterBlock1(16, block.data()), 0x7B);
  EXPECT_EQ(Ostrel::LockADCBoot(), 0x7B);
  EXPECT_EQ(Ostrel::SetDiagParameters(), 0x7B);
  EXPECT_EQ(Ostrel::StopDiagSession(), 0x60);
  EXPECT_EQ(Read(Ostrel::ReadAppParameterBlock1NewUnit, 16), block);

  Bytes faults(100);
  EXPECT_EQ(Ostrel::ReadAllFaults(100, faults.data()), 3);
  EXPECT_EQ(Bytes(faults.begin(), faults.begin() + 8), (Bytes{0x01, 0x50, 0x2C, 0x60, 0x2C, 0x51, 0x29, 0x28}));
  Bytes status(24);
  EXPECT_EQ(Ostrel::ReadStatusOfDTC(0x25, 0x89, status.data(), 0), 1);
  EXPECT_EQ(status[16] - 125, 40);
  EXPECT_EQ(Ostrel::ClearDiagnosticInformation(), 0x54);
  EXPECT_EQ(Ostrel::ReadAllFaults(100, faults.data()), 0);
}

TEST_F(OstrelTest, DiagnosesAnOldUnit) {
  Steer("radar value oldUnit 1");
  ASSERT_EQ(Ostrel::Connect(8, "SIMTRUCK", 250), 0);
  EXPECT_EQ(Text(Read(Ostrel::ReadAppSoftwareVers, 10)), "USO 1.0305");
  EXPECT_NE(Ostrel::ReadDiagID250KOldUnit(), 0);
  Read(Ostrel::ReadProductionDataOldUnit, 28);
  for (const auto& read : {Ostrel::ReadSensorPositionOldUnit, Ostrel::ReadYawRateOffsetOldUnit,
                           Ostrel::ReadECUTempOldUnit, Ostrel::ReadVoltageOldUnit})
    Read(read, 2);
  for (const auto& read : {Ostrel::ReadConnectorOrientationOldUnit, Ostrel::ReadYawRateQualityOldUnit}) Read(read, 1);
  Read(Ostrel::ReadAppParameterBlock3OldUnit, 9);

  OpenAccess();
  const Bytes block(16, 0x5A);
  EXPECT_EQ(Ostrel::WriteAppParameterBlock1OldUnit(16, block.data()), 0x6E);
  EXPECT_EQ(Read(Ostrel::ReadAppParameterBlock1OldUnit, 16), block);

  Bytes faults(6), status(15);
  EXPECT_EQ(Ostrel::ReadAllFaults(6, faults.data()), 2);
  EXPECT_EQ(faults, (Bytes{0x10, 0x0A, 0x60, 0x62, 0x95, 0x28}));
  EXPECT_EQ(Ostrel::ReadStatusOfDTC(0x62, 0x95, status.data(), 1), 1);
  EXPECT_EQ(status[0], 0x28);
  EXPECT_EQ(status[7], 40);
}

TEST_F(OstrelTest, SpeaksToTheBootLoaderAt500) {
  ASSERT_EQ(Ostrel::Connect(8, "SIMTRUCK", 500), 0);
  EXPECT_NE(Ostrel::ReadDiagID500K(), 0);
  EXPECT_EQ(Ostrel::ReadDiagID250KNewUnit(), 0);
  EXPECT_EQ(Ostrel::TesterPresent(), -4);
  const Bytes record(28, 0x11);
  EXPECT_EQ(Ostrel::WriteProductionData(28, record.data()), 0xF0);
  EXPECT_EQ(Ostrel::WriteDurnoBootData(26, record.data()), 0x6E);
  EXPECT_EQ(Ostrel::ResetApplicationStatus(), 0x7B);
  EXPECT_EQ(Ostrel::Disconnect(), 0);
  ASSERT_EQ(Ostrel::Connect(8, "SIMTRUCK", 250), 0);
  EXPECT_EQ(Read(Ostrel::ReadProductionDataNewUnit, 28), record);
}

TEST_F(OstrelTest, TakesEachMisbehaviourAndGoesOn) {
  struct Case {
    const char *what, *command;
    int32_t read, write;
  };
  const Case cases[] = {
      {"nothing wrong", "radar normal", 17, 0x7B},      {"silence", "radar silent", -5, -5},
      {"refusals", "radar refuse", -0x22, -0x22},       {"one refusal", "radar refuse 3B23", 17, -0x22},
      {"pending first", "radar pending 500", 17, 0x7B}, {"too short", "radar length -1", -1, -0x7B},
      {"too long", "radar length 1", -1, 0x7B},         {"a missing frame", "radar omit 2", -5, 0x7B},
      {"swapped frames", "radar swap 2", -5, 0x7B},     {"wait, then continue", "radar flow 31", 17, 0x7B},
      {"no flow control", "radar flow 32", 17, -5},
  };
  ASSERT_EQ(Ostrel::Connect(8, "SIMTRUCK", 250), 0);
  Bytes block(17);
  for (const auto& [what, command, read, write] : cases) {
    Steer("radar value sessionTime 1e9");
    OpenAccess();
    EXPECT_EQ(Steer(command), "ok") << what;
    EXPECT_EQ(Ostrel::WriteAppParameterBlock4(17, block.data()), write) << what;
    EXPECT_EQ(Ostrel::ReadAppParameterBlock4(17, block.data()), read) << what;
    Steer("restore");
    EXPECT_EQ(Ostrel::ReadAppParameterBlock4(17, block.data()), 17) << "after: " << what;
  }
}

TEST_F(OstrelTest, DownloadsAFlashImageWhileAnotherThreadWatches) {
  const QByteArray name = "flash.hex";
  QFile file(name);
  ASSERT_TRUE(file.open(QFile::WriteOnly));
  QByteArray image;
  for (int line = 0; line < 256; ++line) {  // 16 bytes each, from 1000 on
    const QByteArray data(16, char(line));
    const QByteArray record = QByteArray("\x10") + char(0x10 + line / 16) + char(line % 16 * 16) + '\0' + data;
    const char sum = std::accumulate(record.begin(), record.end(), char(0));
    file.write(':' + (record + char(-sum)).toHex() + "\r\n");
    image += data;
  }
  file.write(":00000001FF\r\n");
  file.close();

  ASSERT_EQ(Ostrel::Connect(8, "SIMTRUCK", 250), 0);
  EXPECT_EQ(Ostrel::RequestDownload(name.size(), name.constData()), -0x33);
  OpenAccess();
  std::atomic<bool> done = false;
  int32_t last = 0;
  std::thread watcher([&] {
    while (!done) {
      const int32_t now = Ostrel::GetStatus(2);
      EXPECT_GE(now, last);
      last = now;
    }
  });
  EXPECT_EQ(Ostrel::RequestDownload(name.size(), name.constData()), 0x77);
  done = true;
  watcher.join();
  EXPECT_EQ(Ostrel::GetStatus(3), 100);
  // The simulated sensor keeps what it took.
  QFile memory("simulator/vehicle1/radar.txt");
  ASSERT_TRUE(memory.open(QFile::ReadOnly));
  EXPECT_EQ(memory.readAll().trimmed(), "flash 4096 " + image.toHex(' ').toUpper());
}

TEST_F(OstrelTest, KeepsTheAnswersOfTwoThreadsApart) {
  ASSERT_EQ(Ostrel::Connect(8, "SIMTRUCK", 250), 0);
  const auto ask = [](const auto& read, uint8_t first) {
    for (int i = 0; i < 200; ++i) EXPECT_EQ(Read(read, 9)[0], first);
  };
  std::thread other([&] { ask(Ostrel::ReadAppParameterBlock2, 0x21); });
  ask(Ostrel::ReadAppParameterBlock3NewUnit, 0x22);
  other.join();
}

TEST_F(OstrelTest, PassesRawRequestsOn) {
  EXPECT_EQ(Ostrel::KWPCANOpenDiagDriver("noregon dla+plc"), 0x2001002B);
  EXPECT_EQ(Ostrel::KWPCANOpenDiagDriver("Noregon DLA+PLC"), 0);
  uint8_t length = 2, message[128] = {0x10, 0x81};
  EXPECT_EQ(Ostrel::KWPCANSendData(&length, message), 0);
  EXPECT_EQ(Bytes(message, message + length), (Bytes{0x50, 0x81}));
  EXPECT_EQ(Ostrel::TesterPresent(), -4);

  length = 2;
  message[0] = 0x10;
  message[1] = 0x55;
  EXPECT_EQ(Ostrel::KWPCANSendData(&length, message), 0x20077F00 + 0x12);
  EXPECT_EQ(Bytes(message, message + length), (Bytes{0x7F, 0x10, 0x12}));
  length = 128;
  EXPECT_EQ(Ostrel::KWPCANSendData(&length, message), 0x2001002D);
  EXPECT_EQ(length, 128);

  ASSERT_EQ(Ostrel::Connect(8, "SIMTRUCK", 250), 0);
  EXPECT_EQ(Ostrel::KWPCANSendData(&length, message), 0x2001002B);
  EXPECT_EQ(Ostrel::TesterPresent(), 0x7E);
}

// Programs outside the suite rely on each name.
TEST_F(OstrelTest, ExportsEachNameAndFixedAnswers) {
  const Library library("Ostrel.dll");
#define OSTREL_EXPORT(result, name, bytes, params) EXPECT_TRUE(library.Find("_" #name "@" #bytes)) << #name;
#define OSTREL_PLAIN(result, name, params) EXPECT_TRUE(library.Find(#name)) << #name;
#include "libs/can_diag/exports.h"
  EXPECT_TRUE(library.Find("_ZN7COstrelC1Ev"));
  EXPECT_TRUE(library.Find("_ZN7COstrelaSERKS_"));

  UsbInterfaceInfo interfaces;
  memset(&interfaces, 0xFF, sizeof interfaces);
  EXPECT_EQ(Ostrel::ScanUsbInterfaces(&interfaces), 0);
  EXPECT_STREQ(interfaces.entries[0].name, "Noregon DLA+PLC");
  EXPECT_EQ(interfaces.entries[0].tag, 41);
  EXPECT_EQ(interfaces.entries[1].tag, 0xFF);
  EXPECT_EQ(interfaces.count, 1);

  int32_t key = 7, parts[5] = {7};
  EXPECT_EQ(Ostrel::QRV_CalcPassword4(0x12, 1, &key), 1);
  EXPECT_EQ(key, 0);
  Ostrel::ConvertPassword(int32_t(0x81020304), parts);
  EXPECT_EQ(parts[0], 7);
  EXPECT_EQ(parts[1], -0x7F);
}

}  // namespace
