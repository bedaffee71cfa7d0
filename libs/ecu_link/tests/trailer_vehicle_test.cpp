// The control units of the truck's and the trailer's levelling and of the trailer's brakes, as programs reach them.
#include <QFile>
#include <QTemporaryDir>

#include "libs/ecu_link/tests/vehicle_fixture.h"

namespace {

using testing::Contains;
using testing::Not;

constexpr int16_t Truck = 1, Trailer = 2;

class LevellingVehicle : public VehicleFixture<LevellingStatus> {};

TEST_F(LevellingVehicle, TellsAndMoves) {
  struct Case {
    ConnectType type;
    int16_t vehicle;
    const char *ecu, *serialNumber;
  };
  for (const auto& [type, vehicle, ecu, serialNumber] :
       {Case{ConnectType::TractorLevelling, Truck, "tractor-levelling", "017396"},
        {ConnectType::TrailerLevelling, Trailer, "trailer-levelling", "017397"}}) {
    const auto steer = [name = std::string(ecu)](const char* command) { Steer((name + command).c_str()); };
    ASSERT_EQ(Connect(type, vehicle), 0);
    Pass(3000);
    EXPECT_EQ(status.EcuTypeCode1, 18) << ecu;
    EXPECT_STREQ(status.PartNumber, "9104421080");
    EXPECT_STREQ(status.SerialNumber, serialNumber);
    EXPECT_STREQ(status.SoftwareRevision, "3.1.2.0");
    EXPECT_NEAR(status.HeightCounts, 118, 2);
    EXPECT_NEAR(status.Pressure, 85, 3);
    EXPECT_EQ(status.InactiveFaultCount, 2);
    EXPECT_EQ(status.HeightState, 0);

    EXPECT_EQ(Skarn32::KIV_RaiseLower(1, 30), 1) << "not before session and key";
    EXPECT_EQ(Skarn32::Trailer_ABS_KWP_StartSession(0x86), 0);
    EXPECT_EQ(Skarn32::Trailer_ABS_KWP_Password(), 0);
    EXPECT_EQ(Skarn32::KIV_RaiseLower(1, 30), 0);
    Pass(2000);
    EXPECT_EQ(status.OperatingMode, 2) << "raising";
    EXPECT_EQ(Skarn32::KIV_RaiseLower(3, 0), 0);
    Pass(1000);
    const int height = status.HeightCounts;
    EXPECT_GT(height, 130);
    EXPECT_EQ(status.HeightState, 1);

    uint8_t first, second;
    for (const auto& [routine, level] : {std::pair(4, 118), {5, 118}, {6, 130}, {7, 60}, {8, 118}}) {
      steer((" value height " + std::to_string(level)).c_str());
      EXPECT_EQ(Skarn32::KIV_Calibrate(uint8_t(routine)), 0);
    }
    EXPECT_EQ(Skarn32::KIV_CalResult(&first), 0);
    EXPECT_EQ(status.RoutineResult, 1);
    EXPECT_EQ(Skarn32::Trailer_ABS_KWP_ReadMemoryByAddress(0x20, 0, 0x3B, &first, &second), 0);
    EXPECT_NEAR(first, height, 2);
    EXPECT_EQ(second, first + 12);
    EXPECT_EQ(Skarn32::Trailer_ABS_KWP_WriteMemoryByAddress(0x20, 0, 0x54, 7, 8), 0);
    EXPECT_EQ(Skarn32::Trailer_ABS_KWP_ReadMemoryByAddress(0x20, 0, 0x54, &first, &second), 0);
    EXPECT_EQ(first << 8 | second, 0x0708);

    steer(" fault 5 3 active 4");
    Pass(3000);
    EXPECT_EQ(status.ActiveFaultCount, 1);
    ASSERT_EQ(Faults().size(), 3u);
    EXPECT_EQ(Faults()[2].Code, 5);
    EXPECT_EQ(Faults()[2].Mid, type == ConnectType::TractorLevelling ? 150 : 151);
    EXPECT_EQ(Skarn32::ClearKIVFault(5, 3), 0);
    Pass(3000);
    EXPECT_EQ(Faults().size(), 2u) << "the others stay";
    EXPECT_EQ(Skarn32::ClearAllFaults(), 0);
    Pass(3000);
    EXPECT_EQ(status.ActiveFaultCount + status.InactiveFaultCount, 0);

    steer(" refuse 10");
    EXPECT_EQ(Skarn32::Trailer_ABS_KWP_StartSession(0x86), 1);
    steer(" accept");
    EXPECT_EQ(Skarn32::Trailer_ABS_KWP_StopSession(), 0);
    EXPECT_EQ(Skarn32::Disconnect(), 0);
  }
}

class BrakeVehicle : public VehicleFixture<TrailerElectronicBrakeStatus> {
 protected:
  BrakeVehicle() { EXPECT_EQ(Connect(ConnectType::TrailerElectronicBrake, Trailer), 0); }

  std::string File(const char* name) const { return folder_.filePath(name).toStdString(); }
  static QByteArray Content(const std::string& path) {
    QFile file(QString::fromStdString(path));
    return file.open(QFile::ReadOnly) ? file.readAll() : "no file";
  }

  // The control unit's memory in hexadecimal digits.
  static QByteArray Memory() {
    QByteArray memory;
    for (int row = 0x200000; row < 0x208000; row += 128)
      memory += Ask(("trailer-ebs memory memory " + std::to_string(row)).c_str()).c_str() + QByteArray(" ");
    return memory.replace(" ", "");
  }

  // Passes on what a program's window does when it hears of a transfer, until nothing more comes.
  std::vector<int> Export(int64_t longest) {
    std::vector<int> all;
    for (int64_t passed = 0; passed < longest; passed += 100) {
      Pass(100);
      for (const int notice : Notices()) {
        if (notice == LinkNotice::TransferringData)
          Skarn32::Trailer_QRV_UploadVXLData(uint8_t(status.VxlExportSection), 81, 0);
        all.push_back(notice);
        if (notice == LinkNotice::TransferComplete) return all;
      }
    }
    return all;
  }

  const QTemporaryDir folder_;
};

TEST_F(BrakeVehicle, TellsAndTakesCommands) {
  Pass(2000);
  EXPECT_EQ(status.ProgressFlag, 1);
  EXPECT_STREQ(status.PartNumber, "9106302015");
  EXPECT_STREQ(status.Vin, "9ZZTR532X7S001842");
  EXPECT_EQ(status.SensorCount, 4);
  EXPECT_EQ(status.AxleCount, 2);
  EXPECT_NEAR(status.SupplyPressure, 118.9, 2);
  EXPECT_NEAR(status.SupplyVoltage, 1340, 20);
  EXPECT_NEAR(status.VehicleDistance, 74231.5, 0.01);
  EXPECT_EQ(status.InactiveFaultCount, 1);

  EXPECT_EQ(Skarn32::Trailer_ABS_KWP_StartSession(0x83), 0);
  EXPECT_EQ(Skarn32::Trailer_ABS_KWP_Password(), 0);

  const uint8_t pressure[] = {1, 0, 0x28, 0, 0x28, 0xE8, 0x03};
  EXPECT_EQ(Skarn32::Trailer_ABS_KWP_StartRoutineByLocId(6, 7, pressure), 0);
  Pass(1000);
  EXPECT_NEAR(status.BrakePressure1, 29, 0.01);
  EXPECT_NEAR(status.BrakePressure2, 0, 0.01);

  uint8_t block[255], written[255], length = 0;
  ASSERT_EQ(Skarn32::Trailer_QRV_ReadDataByLocId(0x28, &length, block), 0);
  ASSERT_EQ(length, 111);
  for (int i = 1; i < length; ++i) block[i] = uint8_t(i);
  EXPECT_EQ(Skarn32::Trailer_ABS_KWP_WriteMemoryByLocId(0x28, length - 1, block + 1), 0);
  EXPECT_EQ(Skarn32::Trailer_QRV_ReadDataByLocId(0x28, &length, written), 0);
  EXPECT_TRUE(std::equal(block, block + length, written));

  uint8_t height[5] = {1};
  EXPECT_EQ(Skarn32::Trailer_ABS_KWP_IOControlByLocId(5, 1, height), 0);
  EXPECT_NEAR(height[2] << 8 | height[3], 1300, 10);

  Steer("trailer-ebs fault 4 5 active 1");
  Pass(1000);
  EXPECT_EQ(status.ActiveFaultCount, 1);
  ASSERT_EQ(Faults().size(), 2u);
  EXPECT_EQ(Faults()[1].Fmi, 5);
  Steer("trailer-ebs refuse 14");
  EXPECT_EQ(Skarn32::ClearAllFaults(), 1);
  Pass(1000);
  EXPECT_EQ(Faults().size(), 2u) << "they are still there";
  Steer("trailer-ebs accept");
  EXPECT_EQ(Skarn32::ClearAllFaults(), 0);
  Pass(1000);
  EXPECT_EQ(Faults().size(), 0u);

  EXPECT_EQ(Skarn32::ResetECU(), 0);
  Notices();
  Pass(10000);
  EXPECT_THAT(Notices(), Not(Contains(LinkNotice::Lost)));
}

TEST_F(BrakeVehicle, ExportsItsRecorder) {
  const std::string path = File("export.tso");
  ASSERT_EQ(Skarn32::Trailer_QRV_ExportVXLData(path.c_str()), 0);
  const std::vector<int> notices = Export(60000);
  EXPECT_EQ(std::ranges::count(notices, LinkNotice::TransferringData), 7);
  EXPECT_THAT(notices, Contains(LinkNotice::TransferComplete));

  const QByteArray text = Content(path), memory = Memory();
  EXPECT_TRUE(text.endsWith("</Eventrecorder>\n</KORV-E_VXL_DATA>\n"));
  QByteArray data;
  for (const QByteArray& attribute : text.split(' '))
    if (attribute.startsWith("Data_")) data += attribute.split('"')[1];
  constexpr int Start = 0x2026, Size = 81 + 142 + 6402 + 84 + 264 + 224 + 6402;
  EXPECT_EQ(data, memory.mid(2 * Start, 2 * Size));

  EXPECT_EQ(Skarn32::Trailer_ABS_NKT_DeleteVXLData(1), 0);
  EXPECT_EQ(Memory().mid(2 * Start, 2 * 82), QByteArray(2 * 81, '0') + memory.mid(2 * (Start + 81), 2));
  EXPECT_EQ(Skarn32::Trailer_QRV_ExportVXLData(path.c_str()), 0) << "the next export has the file";
}

// The control unit falls silent in the middle; the program goes on when the library asks it to.
TEST_F(BrakeVehicle, ReadsItsMemoryInSpiteOfAnInterruption) {
  const std::string path = File("memory.txt");
  ASSERT_EQ(Skarn32::Trailer_QRV_UploadData(path.c_str()), 0);
  while (status.UploadBytesRemaining < 0 || status.UploadBytesRemaining > 20000) Pass(100);
  Steer("trailer-ebs silent");
  Pass(10000);
  EXPECT_THAT(Notices(), Contains(LinkNotice::Lost));
  EXPECT_NE(status.ProgressFlag, 65535) << "nobody there to go on with";
  Steer("trailer-ebs back");
  for (int i = 0; i < 100 && status.UploadBytesRemaining != 0; ++i) {
    Pass(1000);
    if (status.ProgressFlag == 65535) Skarn32::Trailer_QRV_UploadData("");
  }
  const QByteArray text = Content(path);
  EXPECT_TRUE(text.endsWith(":00000001FF\r\n"));
  QByteArray data;
  for (const QByteArray& line : text.split('\n'))
    if (line.startsWith(":20")) data += line.mid(9, 64);
  EXPECT_EQ(data, Memory().left(2 * 0x7FFF) + "FF");
}

TEST_F(BrakeVehicle, EndsATransferWhenItIsDisconnected) {
  const std::string path = File("memory.txt");
  for (const bool silent : {false, true}) {
    ASSERT_EQ(Skarn32::Trailer_QRV_UploadData(path.c_str()), 0);
    Pass(1000);
    if (silent) Steer("trailer-ebs silent");
    const int64_t before = Clock::Now();
    EXPECT_EQ(Skarn32::Disconnect(), 0);
    EXPECT_LE(Clock::Now() - before, silent ? 4000 : 200) << "the block under way, and the end of the upload";
    EXPECT_FALSE(Content(path).contains(":00000001FF"));
    if (silent) Steer("trailer-ebs back");
    ASSERT_EQ(Connect(ConnectType::TrailerElectronicBrake, Trailer), 0);
  }
}

}  // namespace
