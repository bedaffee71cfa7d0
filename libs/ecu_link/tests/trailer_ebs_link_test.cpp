#include "libs/ecu_link/trailer_ebs_link.h"

#include <QDate>
#include <QTemporaryDir>

#include "libs/ecu_link/tests/link_fixture.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::Not;
using namespace std::string_literals;

using Status = TrailerElectronicBrakeStatus;

class TrailerEbs : public ::testing::Test, public LinkFixture<TrailerElectronicBrakeLink, Status> {
 protected:
  TrailerEbs() : LinkFixture(137) {
    ecu.SpeakInParts();
    ecu.Answer("1A 8C", {"5A 8C 01 14 02 3A"});
    ecu.Answer("1A 95", {"5A 95 30 31 32 33 34 35 36 37 38 39"});
    ecu.Answer("1A 97", {"5A 97 41 42 43 44 45 46 47 48 49 4A 4B 4C 4D 4E 4F 50"});
    ecu.Answer("1A 8A", {"5A 8A 00 00 91 06 30 20 15 00 00 07 03 00 18 42 20 07 03 21"});
    ecu.Answer("21 05", {"61 05 00 00 00 00 00 01 00 02 00 00 04 D2"});
    ecu.Answer("21 06", {("61 06 20 07 12" + Repeated(" 56", 18) + Repeated(" 4D", 20) + Repeated(" 54", 20)).c_str()});
    AnswerConfiguration("04");
    ecu.Answer("18 02 FF FF", {"58 02 00 03 61 00 04 42"});
    ecu.Answer("31 0A", {"71 0A 00 00 00 14 00 28 00 14 FF FF 00 00 00 A0 00 3C FF FF"});
    ecu.Answer("31 0B", {"71 0B 00 00 00 00 00 00 39 00 72 00 AB 00 E4 00"});
    ecu.Answer("31 0C", {"71 0C 00 00 2C 01 00 00 3C 05 00 00 00 00 09"});
  }

  static std::string Repeated(const char* text, int count) {
    std::string all;
    while (count-- > 0) all += text;
    return all;
  }
  // Axle 1 with 1000 and 3000 kg, axle 3 with loads only when laden.
  void AnswerConfiguration(const std::string& system) {
    const std::string answer = "61 03 " + system + " 00 03 E8 0B B8 1B" + Repeated(" 00", 9) + " 0F A0 20" +
                               Repeated(" 00", 13) + " 05 2D 00 00 00 0A 3C" + Repeated(" 00", 28) + " 01 40";
    ecu.Answer("21 03", {answer.c_str()});
  }

  std::string File(const char* name) const { return folder_.filePath(name).toStdString(); }
  static std::string Content(const std::string& path) {
    QFile file(QString::fromStdString(path));
    return file.open(QFile::ReadOnly) ? file.readAll().toStdString() : "no file";
  }

  const QTemporaryDir folder_;
};

TEST_F(TrailerEbs, IdentifiesTheControlUnit) {
  EXPECT_EQ(status.ProgressFlag, 0);
  link.Start();
  EXPECT_EQ(ecu.CountSent("04 00"), 16) << "the trailer is woken";
  EXPECT_EQ(status.ProgressFlag, 1);
  const std::pair<std::string, std::string> texts[] = {
      {status.DiagnosticId, "01.14.02.3A"},       {status.SoftwareVersion, "0123456789"},
      {status.SystemName, "ABCDEFGHIJKLMNOP"},    {status.PartNumber, "9106302015"},
      {status.ProductionDate, "03/21/2007"},      {status.SerialNumber, "000703001842"},
      {status.Vin, std::string(17, 'V')},         {status.TrailerManufacturer, std::string(20, 'M')},
      {status.TrailerType, std::string(20, 'T')}, {status.TrailerDate, "12/2007"},
  };
  for (const auto& [text, expected] : texts) EXPECT_EQ(text, expected);
  EXPECT_EQ(status.ServiceDistance, 65538);
  EXPECT_EQ(status.TripDistance, 1234);
}

TEST_F(TrailerEbs, ReadsTheConfiguration) {
  link.Start();
  EXPECT_EQ(status.UnladenAxleLoad[0], 1000);
  EXPECT_EQ(status.LadenAxleLoad[0], 3000);
  EXPECT_EQ(status.LiftAxleCode[0], 3);
  EXPECT_EQ(status.AxleBit3[0], 1);
  EXPECT_EQ(status.AxleSensorPair[0], 1);
  EXPECT_EQ(status.AxleCount, 2);
  EXPECT_NEAR(status.UnladenBellowsPressure, 7.255, 1e-9);
  EXPECT_NEAR(status.LadenBellowsPressure, 65.295, 1e-9);
  EXPECT_NEAR(status.CharacteristicPressure[0], 14.51, 1e-9);
  EXPECT_NEAR(status.MechanicalLoadValue, 32, 1e-9);

  struct Case {
    const char* system;
    int sensors, modulators, type, mechanical, orientation;
  };
  for (const auto& [system, sensors, modulators, type, mechanical, orientation] : {
           Case{"04", 4, 2, 0, 0, 0},
           {"B1", 2, 1, 1, 1, 1},
           {"08", 4, 3, 0, 0, 0},
           {"1A", 4, 3, 2, 0, 0},  // no such system: the counts stay
       }) {
    AnswerConfiguration(system);
    uint8_t length, data[255];
    EXPECT_EQ(link.ReadDataByLocId(3, length, data), 0);
    EXPECT_EQ(length, 70);
    EXPECT_EQ(status.SensorCount, sensors) << system;
    EXPECT_EQ(status.ModulatorCount, modulators) << system;
    EXPECT_EQ(status.VehicleType, type) << system;
    EXPECT_EQ(status.MechanicalSuspension, mechanical) << system;
    EXPECT_EQ(status.EcuOrientation, orientation) << system;
  }
}

TEST_F(TrailerEbs, AsksAgainForAConfigurationThatIsStillZero) {
  ecu.Answer("21 03", {("61 03" + Repeated(" 00", 69)).c_str()});
  Worker power([this] {
    if (ecu.CountSent("21 03") > 0) AnswerConfiguration("04");
    return 1000;
  });
  link.Start();
  EXPECT_EQ(status.AxleCount, 2);
}

TEST_F(TrailerEbs, ShowsWhatItPolls) {
  link.Start();
  Pass(1000);
  const std::pair<double, double> values[] = {
      {status.Pressure104, 14.5},    {status.BrakePressure1, 29},
      {status.BrakePressure2, 14.5}, {status.ServiceBrakeDemand, -1},
      {status.SupplyPressure, 116},  {status.MainAxleBellowsPressure, 43.5},
      {status.SupplyVoltage, 1340},  {status.SteeringAxleBellowsPressure, -1},
      {status.WheelSpeed[2], 0.62},  {status.WheelSpeed[5], 2.48},
      {status.VoltageSource, 1},     {status.Value568, 300},
  };
  for (const auto& [value, expected] : values) EXPECT_NEAR(value, expected, 1e-9);
  EXPECT_EQ(status.WarningLamp, 1);
  EXPECT_EQ(status.ActiveFaultCount, 1);
  EXPECT_EQ(status.InactiveFaultCount, 1);
  EXPECT_THAT(Notices(), Contains(LinkNotice::Good));

  ecu.Hear("89 F5 04 AB 53 0B 00");
  Pass(10);
  EXPECT_NEAR(status.VehicleDistance, 74231.5, 1e-6);

  ecu.SetSilent(true);
  Pass(7000);
  EXPECT_THAT(Notices(), Contains(LinkNotice::Lost));
  EXPECT_EQ(status.SupplyVoltage, -1);
  EXPECT_EQ(status.WheelSpeed[2], -1);
  EXPECT_EQ(status.WarningLamp, 65535);
  EXPECT_EQ(status.SupplyPressure, -1);
  EXPECT_EQ(status.BrakePressure1, -1);
}

TEST_F(TrailerEbs, BlanksTheValuesOfAPollThatIsRefusedOrThriceUnanswered) {
  const auto blanks = [this] {
    const auto count = [](std::vector<double> values) { return int(std::ranges::count(values, -1.0)); };
    return std::vector{
        count({status.Pressure104, status.BrakePressure1, status.BrakePressure2, status.SupplyPressure,
               status.MainAxleBellowsPressure}),
        count({status.WheelSpeed + 2, status.WheelSpeed + 6}),
        count({status.SupplyVoltage, status.VoltageSource, status.Value568}) + (status.WarningLamp == 0xFFFF)};
  };
  const auto passUntilSent = [this](const char* poll, int times) {
    ecu.ForgetSent();
    for (int time = 0; time < 60000 && ecu.CountSent(poll) < times; time += 10) Pass(10);
  };
  const struct {
    const char *poll, *answer;
    std::vector<int> blanks;
  } cases[] = {{"31 0A", "71 0A 00 00 00 14 00 28 00 14 FF FF 00 00 00 A0 00 3C FF FF", {5, 0, 0}},
               {"31 0B", "71 0B 00 00 00 00 00 00 39 00 72 00 AB 00 E4 00", {0, 4, 0}},
               {"31 0C", "71 0C 00 00 2C 01 00 00 3C 05 00 00 00 00 09", {0, 0, 4}}};
  link.Start();
  Pass(1000);
  for (const auto& [poll, answer, expected] : cases) {
    for (const auto& [trouble, cycles] : {std::pair("", 3), {"7F 31 12", 1}}) {
      SCOPED_TRACE(poll + ": "s + trouble);
      ecu.Answer(poll, {trouble});
      passUntilSent(poll, cycles);
      if (cycles > 1) {
        EXPECT_THAT(blanks(), ElementsAre(0, 0, 0)) << "two answers may be lost";
      }
      passUntilSent(poll, 1);
      EXPECT_EQ(blanks(), expected);
      ecu.Answer(poll, {answer});
      Pass(20000);
      EXPECT_THAT(blanks(), ElementsAre(0, 0, 0));
    }
  }
}

TEST_F(TrailerEbs, RunsItsCommands) {
  link.Start();
  uint8_t first = 0, second = 0, length = 0, answer[255] = {}, control[5] = {1};
  const uint8_t bytes[] = {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11};
  struct Case {
    const char *request, *answer;
    std::function<int()> call;
    int result;
  };
  const Case cases[] = {
      {"10 83", "50 83", [&] { return link.StartSession(0x83); }, 0},
      {"23 20 07 0E 02", "63 28 23", [&] { return link.ReadMemoryByAddress(2, 7, 14, second, first); }, 0},
      {"3B 2A 01 02 03 04", "7B 2A", [&] { return link.WriteMemoryByLocId(0x2A, 4, bytes); }, 0},
      {"3B 2A 01 02 03 04 05", "7B 2A", [&] { return link.WriteMemoryByLocId(0x2A, 5, bytes); }, 0},
      {"3B 28 01 02 03 04 05 06 07 08 09 0A 0B", "7F 3B 31", [&] { return link.WriteMemoryByLocId(0x28, 11, bytes); },
       1},
      {"31 06 01 02 03 04 05 06 07", "71 06", [&] { return link.StartRoutineByLocId(6, 7, bytes); }, 0},
      {"31 05", "", [&] { return link.StartRoutineByLocId(5, 0, nullptr); }, 1},
      {"31 40 02 07", "7F 31 22", [&] { return link.DeleteVxlData(7); }, 1},
      {"30 05 01", "70 05 01 05 14 00 00 00", [&] { return link.IoControlByLocId(5, 1, control); }, 0},
      {"21 2A", "61 2A 01 00", [&] { return link.ReadDataByLocId(0x2A, length, answer); }, 0},
      {"14 FF FF", "54 FF FF", [&] { return link.ClearAllFaults(); }, 0},
  };
  for (const Case& command : cases) {
    ecu.Answer(command.request, {command.answer});
    EXPECT_EQ(command.call(), command.result) << command.request;
    EXPECT_EQ(ecu.CountSent(command.request), 1) << command.request << ": nothing is sent twice";
  }
  EXPECT_EQ(second << 8 | first, 0x2328);
  EXPECT_THAT(control, ElementsAre(5, 1, 0x05, 0x14, 0));
  EXPECT_EQ(length, 3);
  EXPECT_EQ(answer[1], 1);
  EXPECT_EQ(status.ActiveFaultCount, 0);
  EXPECT_EQ(link.IoControlByLocId(5, 5, control), 1);
  EXPECT_EQ(link.WriteMemoryByLocId(0x28, 254, Bytes(254).data()), 1);
  EXPECT_EQ(link.ReadEepromData(1, first, second), 0);

  ecu.ForgetSent();
  link.ActivateStopLight(137, 1);
  EXPECT_EQ(ecu.CountSent("FE 0A 01 CC 0C 49 01 28 00 29 00 2E 00 27 01 37 FF"), 1);
  ecu.SetSilent(true);
  Pass(2000);
  EXPECT_EQ(link.StartRoutineByLocId(6, 7, bytes), 1);
  EXPECT_EQ(ecu.CountSent("31 06 01 02 03 04 05 06 07"), 0) << "nothing is asked of a silent control unit";
}

TEST_F(TrailerEbs, TakesACommandBehindAPollThatWasNotAnswered) {
  link.Start();
  ecu.Answer("10 83", {"50 83"});
  ecu.Answer("31 0B", {""});
  ecu.ForgetSent();
  while (ecu.CountSent("31 0B") == 0) Pass(1);
  EXPECT_EQ(link.StartSession(0x83), 0);
}

TEST_F(TrailerEbs, LeavesTheControlUnitAloneAfterAReset) {
  link.Start();
  ecu.Answer("11 01", {"51"});
  EXPECT_EQ(link.ResetEcu(), 0);
  EXPECT_EQ(status.ActiveFaultCount + status.InactiveFaultCount, 0);
  ecu.ForgetSent();
  Notices();
  Pass(7900);
  EXPECT_THAT(ecu.Sent(), ElementsAre());
  Pass(1000);
  EXPECT_THAT(ecu.Sent(), Not(ElementsAre()));
  EXPECT_THAT(Notices(), Not(Contains(LinkNotice::Lost)));
}

TEST_F(TrailerEbs, UnlocksAndLeavesItsName) {
  const EcuSettings settings("TrailerEbs");
  struct Case {
    const char *seed, *rule;
    Bytes lowFirst;
  };
  link.Start();
  status.SensorCount = 2, status.ModulatorCount = 1;  // a program has put another trailer's parameters there
  const QDate today = QDate::currentDate();
  const Bytes date = {0x3B, 0x99, 0x20, uint8_t(today.year() - 2000), uint8_t(today.month()), uint8_t(today.day())};
  ecu.Answer("3B", {"7B"});
  for (const auto& [seed, rule, lowFirst] :
       {Case{"12 34", "Key", {0x34, 0x12}}, {"12 34 56 78", "LongKey", {0x78, 0x56, 0x34, 0x12}}}) {
    auto key = settings.Key(lowFirst, rule);
    ASSERT_TRUE(key);
    std::ranges::reverse(*key);
    const std::string request = "27 04 " + FakeDriver::ToHex(*key);
    ecu.Answer("27 03", {("67 03 "s + seed).c_str()});
    ecu.Answer("27", {"7F 27 35"});
    ecu.ForgetSent();
    EXPECT_EQ(link.Password(), 1);
    EXPECT_EQ(ecu.CountSent(request), 1) << seed;
    EXPECT_EQ(ecu.CountSent(FakeDriver::ToHex(date)), 0) << "no name without access";
    ecu.Answer(request.c_str(), {"67 04"});
    EXPECT_EQ(link.Password(), 0);
    EXPECT_EQ(ecu.CountSent(FakeDriver::ToHex(date)), 1);
    EXPECT_EQ(ecu.CountSent("3B 98 2A 42 67 6E 76 79 67 6A"), 1);
  }
}

class TrailerEbsExport : public TrailerEbs {
 protected:
  TrailerEbsExport() {
    ecu.Answer("35", {"75 FF"});
    ecu.Answer("36 82", {("76 82" + Repeated(" 0A", 40)).c_str()});
    ecu.Answer("37", {"77"});
    ecu.Answer("10 83", {"50 83"});
    ecu.Answer("27 03", {"7F 27 35"});
    link.Start();
  }
};

TEST_F(TrailerEbsExport, WritesSections) {
  const std::tuple<uint8_t, const char*> head[] = {
      {0x00, "10 27 00 00"}, {0x04, "20 00 00 00"}, {0x1A, "32 07 00 00"}, {0x22, "FE 06 00 00"}};
  uint8_t first, second;
  for (const auto& [address, value] : head) {
    ecu.Answer(("23 20 20 " + FakeDriver::ToHex(Bytes{address}) + " 04").c_str(), {("63 "s + value).c_str()});
    EXPECT_EQ(link.ReadMemoryByAddress(4, 0x20, address, second, first), 0);
  }
  ecu.Hear("89 F5 04 AB 53 0B 00");
  Pass(10);
  PutText(status.SoftwareVersion, "<\"\x01");
  Notices();

  EXPECT_EQ(link.ExportVxlData(""), 1);
  EXPECT_EQ(link.ExportVxlData(File("no/folder").c_str()), 1);
  EXPECT_EQ(link.ExportVxlData(File("a.tso").c_str()), 0);
  EXPECT_THAT(Notices(), Contains(LinkNotice::TransferringData));
  EXPECT_EQ(status.VxlExportSection, 1);
  EXPECT_EQ(link.UploadVxlData(1, 81), 1);
  Pass(2000);
  EXPECT_THAT(Notices(), Contains(LinkNotice::TransferringData));
  EXPECT_EQ(status.VxlExportSection, 2);
  EXPECT_EQ(ecu.CountSent("35 20 20 26 00 00 00 51"), 1);

  const std::string data = Repeated("0A", 30);
  EXPECT_THAT(Content(File("a.tso")),
              testing::MatchesRegex(
                  "<KORV-E_VXL_DATA>\n<Info System=\"KORV-E\" FileVersion=\"1.0\" "
                  "DiagnosticIdentification=\"01.14.02.3A\" Productnumber=\"9106302015\" "
                  "ProductionData=\"03/21/2007\" Barcode=\"000703001842\" SoftwareVersion=\"&lt;&quot;[?]\" "
                  "RelevantMileage=\"64231.5\" RelevantWorkingHours=\"1810\" ActualMileage=\"119438 km\" "
                  "MaxAxleLoad=\"3000\" Date=\"[0-9]+-[0-9][0-9]-[0-9][0-9]\" Time=\"[0-9]+:[0-9][0-9]:[0-9][0-9]\">\n"
                  "</Info>\n<LongTermMemory Data_0000=\"" +
                  data + "\" Data_0001=\"" + data + "\" Data_0002=\"" + data.substr(0, 42) +
                  "\" Checksum=\"2B\">\n</LongTermMemory>\n"));
}

TEST_F(TrailerEbsExport, TakesNoHeadValueFromAnEarlierExport) {
  ecu.Hear("89 F5 04 AB 53 0B 00");
  for (const auto& [answer, mileage] : {std::pair("63 10 27 00 00", "64231.5"), {"7F 23 12", ""}}) {
    uint8_t first, second;
    ecu.Answer("23 20 20 00 04", {answer});
    link.ReadMemoryByAddress(4, 0x20, 0x00, second, first);
    ASSERT_EQ(link.ExportVxlData(File("a.tso").c_str()), 0);
    link.UploadVxlData(1, 81);
    Pass(2000);
    EXPECT_THAT(Content(File("a.tso")), testing::HasSubstr("RelevantMileage=\""s + mileage + '"'));
    link.UploadData("Abort");
  }
}

// The control unit stops in the middle of the section. The window hears that it must ask again, and the next request
// begins where the data ended.
TEST_F(TrailerEbsExport, GoesOnWhereASectionWasInterrupted) {
  link.ExportVxlData(File("a.tso").c_str());
  link.UploadVxlData(2, 81);
  for (int i = 0; i < 10000 && status.UploadBytesRemaining != 62; ++i) Pass(1);
  ecu.Answer("36 82", {""});
  ecu.Answer("37", {"7F 37 79"});
  Notices();
  Pass(3000);
  EXPECT_EQ(status.ProgressFlag, 65535);
  EXPECT_THAT(Notices(), Contains(LinkNotice::TransferringData));
  EXPECT_EQ(status.VxlExportSection, 2);

  ecu.Answer("36 82", {("76 82" + Repeated(" 0B", 62)).c_str()});
  link.UploadVxlData(1, 81);
  EXPECT_EQ(status.ProgressFlag, 0);
  Pass(1000);
  EXPECT_EQ(ecu.CountSent("35 20 20 C7 00 00 00 3E"), 1);
  EXPECT_THAT(Content(File("a.tso")), testing::HasSubstr("<LiningWearMemory Data_0000=\"0A0A"));
  EXPECT_THAT(Content(File("a.tso")), testing::HasSubstr("0A0A0B0B"));
}

TEST_F(TrailerEbsExport, BeginsWithTheFirstSectionWhenTheProgramHasJustMarkedAnEnd) {
  link.ExportVxlData(File("a.tso").c_str());
  status.VxlExportSection = 0;  // for the export before, which the window hears of only now
  link.UploadVxlData(0, 81);
  EXPECT_EQ(status.VxlExportSection, 1);
  Pass(2000);
  EXPECT_EQ(status.VxlExportSection, 2);
  EXPECT_THAT(Content(File("a.tso")), testing::HasSubstr("<LongTermMemory"));
}

TEST_F(TrailerEbsExport, TellsThatItFailedWhenNothingComes) {
  ecu.Answer("35", {"7F 35 22"});
  link.ExportVxlData(File("a.tso").c_str());
  std::vector<int> notices;
  for (int i = 0; i < 20; ++i) {
    link.UploadVxlData(1, 81);
    Pass(1000);
    const auto heard = Notices();
    notices.insert(notices.end(), heard.begin(), heard.end());
  }
  EXPECT_EQ(std::ranges::count(notices, LinkNotice::ExportFailed), 1);
  EXPECT_EQ(link.ExportVxlData(File("a.tso").c_str()), 0) << "the file isn't held";
}

TEST_F(TrailerEbsExport, GivesUpTheMemoryAtTheSixthInterruptionWithoutData) {
  ecu.Answer("36 82", {"7F 36 22"});
  EXPECT_EQ(link.UploadData(File("b.txt").c_str()), 0);
  for (int i = 0; i < 20; ++i) {
    Pass(1000);
    if (status.ProgressFlag == 65535) link.UploadData("");
  }
  EXPECT_EQ(std::ranges::count(Notices(), LinkNotice::ExportFailed), 1);
  EXPECT_EQ(ecu.CountSent("36 82"), 6);
  EXPECT_EQ(link.UploadData(""), 1) << "nothing to go on with";
}

// Whether the transfer's thread has begun by then is a matter of chance.
TEST_F(TrailerEbsExport, PollsAgainAfterAnUploadThatWasAbortedAtOnce) {
  for (int time = 0; time < 20; ++time) {
    ecu.ForgetSent();
    ASSERT_EQ(link.UploadData(File("b.txt").c_str()), 0);
    link.UploadData("Abort");
    ASSERT_EQ(ecu.CountSent("37"), 1);
    ecu.ForgetSent();
    Pass(300);
    ASSERT_THAT(ecu.Sent(), Contains("31 0A"));
  }
}

TEST_F(TrailerEbsExport, RefusesTheMemoryWhileTheRecorderIsRead) {
  link.ExportVxlData(File("a.tso").c_str());
  EXPECT_EQ(link.UploadData(File("b.txt").c_str()), 1);
  EXPECT_EQ(link.UploadData("Abort"), 1);
  link.UploadVxlData(1, 81);
  Pass(2000);
  EXPECT_EQ(status.VxlExportSection, 2) << "it isn't disturbed";
}

TEST_F(TrailerEbsExport, KeepsWhatCameOfAnAbortedMemoryUpload) {
  EXPECT_EQ(link.UploadData(""), 1) << "nothing to go on with";
  EXPECT_EQ(link.UploadData(File("no/folder").c_str()), 1);
  ecu.Answer("35 20 00 00 00 00 7F FF", {"7F 35 33"});
  EXPECT_EQ(link.UploadData(File("b.txt").c_str()), 1);
  ecu.Answer("35 20 00 00 00 00 7F FF", {"75"});
  EXPECT_EQ(link.UploadData(File("b.txt").c_str()), 0);
  for (int i = 0; i < 10000 && status.UploadBytesRemaining != 32727; ++i) Pass(1);
  EXPECT_EQ(link.UploadData("Abort"), 1);
  const std::string content = Content(File("b.txt"));
  EXPECT_THAT(content, testing::StartsWith("FileType                  : KORV Memory Data\r\n"
                                           "FileVersion               : 3.0\r\nDate"));
  EXPECT_THAT(content, testing::HasSubstr("DiagnosticSoftware        : Halvane DURNO Tesmark\r\n\r\n:020000040020DA\r\n"
                                          ":20000000" +
                                          Repeated("0A", 32) + "A0\r\n:"));
  EXPECT_THAT(content, Not(testing::HasSubstr(":00000001FF")));
}

}  // namespace
