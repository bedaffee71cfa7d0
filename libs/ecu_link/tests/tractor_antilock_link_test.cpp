#include "libs/ecu_link/tractor_antilock_link.h"

#include "libs/ecu_link/tests/link_fixture.h"
#include "libs/ecu_link/tests/vehicle_fixture.h"

namespace {

using S = TractorAntilockStatus;

// A control unit of generation 2, unless a test says otherwise.
class Tractor : public LinkFixture<TractorAntilockLink, S> {
 public:
  Tractor() : LinkFixture(136) {
    ecu.Answer("02", {"02 50 4E 35 33 37"});
    ecu.Answer("08", {"08 00 03 00 02"});
    ecu.Answer("16", {"16 00 00"});
    for (const char* read : {"14", "29"}) ecu.Answer(read, {(read + std::string(" 00 00")).c_str()});
    ecu.AnswerMessage("80 C2 88", {"88 C2 00"});
    AnswerWords({{0x51, "2D 05"}, {0x52, "47 4C"}, {0x53, "4C 05"}});
  }

  // Whatever form the address has.
  void AnswerWords(const std::vector<std::pair<int, std::string>>& words) {
    for (const auto& [address, word] : words) {
      const std::string low = FakeDriver::ToHex(Bytes{uint8_t(address)});
      const std::string high = FakeDriver::ToHex(Bytes{uint8_t(address >> 8)});
      if (address < 256) ecu.Answer(("14 " + low).c_str(), {("14 " + word).c_str()});
      ecu.Answer(("29 " + low + ' ' + high).c_str(), {("29 " + word).c_str()});
    }
  }
};

TEST(TractorAntilock, IsIdentified) {
  Tractor tractor;
  tractor.AnswerWords({{39, "32 0A"}, {31, "1C 80"}, {9, "08 00"}, {262, "04 00"}, {125, "56 34"}, {126, "12 00"}});
  tractor.link.Start();
  const S& status = tractor.status;
  EXPECT_STREQ(status.SoftwareId, "N537");
  EXPECT_STREQ(status.PartNumber, "9103014494");
  EXPECT_STREQ(status.ManufactureDate, "12/2005");
  EXPECT_STREQ(status.SerialNumber, "123456");
  const std::pair<int32_t S::*, int> values[] = {
      {&S::EcuTypeCode, 3},  {&S::SensorCount, 6},       {&S::ModulatorCount, 6},    {&S::J1939Link, 1},
      {&S::J1922Link, 0},    {&S::Config144, 1},         {&S::Config148, 1},         {&S::Config152, 0},
      {&S::AtcMemorized, 1}, {&S::DataLinkMemorized, 1}, {&S::RetarderMemorized, 1}, {&S::MemorizedComponents, 0x801C},
      {&S::EscFitted, 1},    {&S::RscAbsent, 0},         {&S::HsaFitted, 1}};
  for (const auto& [field, value] : values) EXPECT_EQ(status.*field, value) << &(status.*field) - &status.EcuTypeCode;
}

TEST(TractorAntilock, IsAskedAsItsGenerationUnderstands) {
  struct Case {
    const char *what, *version, *type;
    char family;
    const char *software, *readOfWord31;
    int rollStabilityAbsent;
  };
  const Case cases[] = {
      {"generation 2", "02 50 4E 35 33 37", "08 00 03 00 02", 'E', "N537", "29 1F 00", 1},
      {"generation 0", "02 50 4D 33 32 37", "08 00 03 00 00", 'D', "M327", "14 1F", 0},
      {"another form of the answer", "02 50 45 33 32 37", "08 00 03 0B 02", 'E', "E327", "14 1F", 0},
      {"generation 3", "02 50 4E 36 31 35", "08 00 03 00 03", 'E', "N615", "14 1F", 1},
      {"family C isn't asked", "02 50 63 31 32 33 34", "08 00 03 00 00", 'C', "c1234", nullptr, 0},
  };
  for (const Case& test : cases) {
    SCOPED_TRACE(test.what);
    Tractor tractor;
    tractor.ecu.Answer("02", {test.version});
    tractor.ecu.Answer("08", {test.type});
    tractor.AnswerWords({{25, "80 00"}});
    tractor.link.Start();
    const bool isC = test.family == 'C';
    EXPECT_EQ(tractor.link.Type(), isC ? ConnectType::TractorAntilockVariant : ConnectType::TractorAntilock);
    EXPECT_EQ(tractor.status.EcuGeneration, test.family);
    EXPECT_STREQ(tractor.status.SoftwareId, test.software);
    EXPECT_EQ(tractor.status.RscAbsent, test.rollStabilityAbsent);
    EXPECT_EQ(tractor.ecu.Sent().size(), isC ? 5 : 22);
    if (!isC) {
      EXPECT_EQ(tractor.ecu.CountSent(test.readOfWord31), 1);
    }
  }
}

// It broadcasts nothing here, so only its answers tell that it is there.
TEST(TractorAntilock, IsNotLostWhenItIgnoresOneRequest) {
  for (const char* ignored : {"29 27 00", "16 0C 00", "27", "the fault list"}) {
    Tractor tractor;
    tractor.ecu.Answer("27", {"04"});
    tractor.ecu.Answer(ignored, {""});
    if (ignored == std::string("the fault list")) tractor.ecu.AnswerMessage("80 C2 88", {});
    tractor.link.Start();
    EXPECT_STREQ(tractor.status.SerialNumber, "000000") << ignored;
    EXPECT_EQ(tractor.link.MiscComponentControl(8), ignored == std::string("27"));
    tractor.Pass(10000);
    EXPECT_THAT(tractor.Notices(), testing::AllOf(testing::SizeIs(testing::Ge(2)), testing::Each(LinkNotice::Good)))
        << ignored;
  }
}

TEST(TractorAntilock, HasItsPartNumberAsTextBehindTheMakersMark) {
  struct Case {
    const char *text, *partNumber;
  };
  const Case cases[] = {{"DURNO*9107052140", "9107052140"},
                        {"HDKTQ*9107052140", "9107052140"},
                        {"DURNO*910705214X", "9103014494"},
                        {"OTHER*9107052140", "9103014494"}};
  for (const auto& [text, partNumber] : cases) {
    Tractor tractor;
    for (int word = 0; word < 8; ++word)
      tractor.AnswerWords({{word, FakeDriver::ToHex(Bytes{uint8_t(text[2 * word]), uint8_t(text[2 * word + 1])})}});
    tractor.link.Start();
    EXPECT_STREQ(tractor.status.PartNumber, partNumber) << text;
  }
}

TEST(TractorAntilock, ShowsWhatItsMemoryHolds) {
  struct Case {
    const char* what;
    uint8_t address;
    const char* answer;
    std::function<double(const S&)> shown;
    double value;
  };
  const Case cases[] = {
      {"diagonal 1", 12, "64 C8", [](const S& s) { return s.Diag1Voltage; }, 7.05},
      {"diagonal 2", 12, "64 C8", [](const S& s) { return s.Diag2Voltage; }, 14.1},
      {"a zero is no value", 12, "64 00", [](const S& s) { return s.Diag2Voltage; }, 14.1},
      {"first wheel", 16, "70 08", [](const S& s) { return s.WheelSpeed[0]; }, 120},
      {"below the least speed it stands", 16, "79 00", [](const S& s) { return s.WheelSpeed[0]; }, 0},
      {"so it does at 0", 18, "00 00", [](const S& s) { return s.WheelSpeed[1]; }, 0},
      {"untold", 16, "FF FF", [](const S& s) { return s.WheelSpeed[0]; }, -1},
      {"least speed", 16, "7A 00", [](const S& s) { return s.WheelSpeed[0]; }, 6},
      {"last wheel", 26, "70 08", [](const S& s) { return s.WheelSpeed[5]; }, 120},
      {"sensor voltages", 42, "64 32", [](const S& s) { return s.WheelVoltage1[5] + s.WheelVoltage2[5]; }, 3},
      {"accelerometer", 50, "64 C8", [](const S& s) { return s.AccelerometerVoltage; }, 1.96},
  };
  Tractor tractor;
  tractor.link.Start();
  for (const Case& test : cases) {
    const std::string request = "16 " + FakeDriver::ToHex(Bytes{test.address}) + " 00";
    tractor.ecu.Answer(request.c_str(), {(std::string("16 ") + test.answer).c_str()});
    uint8_t first, second;
    EXPECT_EQ(tractor.link.ReadRamData(test.address, first, second), 0);
    EXPECT_DOUBLE_EQ(test.shown(tractor.status), test.value) << test.what;
  }

  tractor.ecu.SetSilent(true);
  tractor.Pass(2000);
  EXPECT_EQ(tractor.status.WheelSpeed[5], -1);
  EXPECT_EQ(tractor.status.AccelerometerVoltage, -1);
}

TEST(TractorAntilock, HasNoTextWhereNothingWasWritten) {
  Tractor tractor;
  for (const int word : {0x51, 0x52, 0x53, 125, 126}) tractor.AnswerWords({{word, "FF FF"}});
  tractor.ecu.AnswerMessage("80 F3 88", {"88 F3 05 88 FF FF FF FF"});
  tractor.link.Start();
  EXPECT_EQ(tractor.link.ReadComponentId(), 0);
  const S& status = tractor.status;
  for (const char* text : {status.PartNumber, status.ManufactureDate, status.SerialNumber, status.ComponentId})
    EXPECT_STREQ(text, "");
  EXPECT_STREQ(status.SoftwareId, "N537");
}

TEST(TractorAntilock, ShowsWhatAShorterAnswerTells) {
  Tractor tractor;
  tractor.ecu.Answer("02", {"02 50 4E 35 33"});
  tractor.ecu.Answer("08", {"08 00 03"});
  tractor.ecu.Answer("14", {"14 00"});
  tractor.ecu.Answer("16", {"16 64"});
  tractor.AnswerWords({{39, "32"}, {31, "1C"}});
  tractor.link.Start();
  tractor.Pass(5000);
  const S& status = tractor.status;
  EXPECT_STREQ(status.SoftwareId, "N53");
  EXPECT_EQ(status.EcuTypeCode, 3);
  EXPECT_EQ(status.SensorCount * 10 + status.ModulatorCount, 66);
  EXPECT_EQ(status.J1939Link, 1);
  EXPECT_EQ(status.MemorizedComponents, 0x1C);
  EXPECT_DOUBLE_EQ(status.Diag1Voltage, 7.05);
  EXPECT_STREQ(status.SerialNumber, "");
}

TEST(TractorAntilock, ShowsALearningStateThatCameThreeTimes) {
  Tractor tractor;
  tractor.link.Start();
  uint8_t first, second;
  const auto read = [&](const char* answer) {
    tractor.ecu.Answer("16 36 00", {answer});
    tractor.link.ReadRamData(54, first, second);
    return tractor.status.EscLearningState;
  };
  for (const char* answer : {"16 01 00", "16 37 00", "16 37 00", "16 01 00", "16 37 00", "16 37 00"})
    EXPECT_EQ(read(answer), 0);
  EXPECT_EQ(read("16 37 00"), 0x37);
}

TEST(TractorAntilock, ShowsWhatItBroadcasts) {
  Tractor tractor;
  tractor.link.Start();
  tractor.ecu.Hear("88 31 E4 54 1E 97 39 1B A8 F8 00 D1 01 01");
  tractor.Pass(10);
  const S& status = tractor.status;
  const std::pair<int32_t S::*, int> values[] = {
      {&S::AbsLampStatus, 0},   {&S::AbsBrakeControl, 1},  {&S::AbsRetarderControl, 2}, {&S::AbsOffRoadSwitch, 3},
      {&S::AtcLampStatus, 1},   {&S::AtcBrakeControl, 2},  {&S::AtcEngineControl, 3},   {&S::AtcSwitch, 3},
      {&S::RscBrakeControl, 2}, {&S::RscEngineControl, 1}, {&S::TrailerLampStatus, 1}};
  for (const auto& [field, value] : values) EXPECT_EQ(status.*field, value) << &(status.*field) - &status.EcuTypeCode;
  EXPECT_EQ(status.RoadSpeed, 15);
  EXPECT_DOUBLE_EQ(status.BatteryVoltage, 12.4);
  tractor.ecu.Hear("88 54 FF A8 FF FF");
  tractor.Pass(10);
  EXPECT_EQ(status.RoadSpeed, -1) << "it doesn't know";
  EXPECT_EQ(status.BatteryVoltage, -1);
}

TEST(TractorAntilock, TakesCommands) {
  uint8_t first = 0, second = 0;
  struct Case {
    const char *request, *answer;
    std::function<int(TractorAntilockLink&)> call;
    int result = 0;
  };
  using L = TractorAntilockLink;
  const Case cases[] = {
      {"26 01", "04", [](L& link) { return link.SetTractionControl(true); }},
      {"09 00", "04", [](L& link) { return link.SetBroadcast(false); }},
      {"22 01 78 05", "04", [](L& link) { return link.ActivateValve(1, 0x78, 5); }},
      {"22 80 8C 00", "04", [](L& link) { return link.ActivateValve(128, 0x8C, 5); }},
      {"22 A2 00 00", "05", [](L& link) { return link.ActivateValve(162, 0x8C, 5); }, 1},
      {"27 08", "04", [](L& link) { return link.MiscComponentControl(8); }},
      {"25 01", "05", [](L& link) { return link.MiscComponentControl2(1); }, 1},
      {"21 01 02", "04", [](L& link) { return link.EngineDataLink(1, 2); }},
      {"23", "04", [](L& link) { return link.ResetLearnedComponents(); }},
      {"2A 06 01 70 00", "04", [](L& link) { return link.WriteEepromData(262, 0x70, 0); }},
      {"29 06 01", "29 12 34", [&](L& link) { return link.ReadEepromData(262, first, second); }},
  };
  Tractor tractor;
  tractor.link.Start();
  for (const Case& command : cases) {
    tractor.ecu.Answer(command.request, {command.answer});
    EXPECT_EQ(command.call(tractor.link), command.result) << command.request;
    EXPECT_GE(tractor.ecu.CountSent(command.request), 1) << command.request;
  }
  EXPECT_EQ(first << 8 | second, 0x1234);
  tractor.ecu.Answer("16 10 00", {"16 70 08"});
  EXPECT_EQ(tractor.link.ReadRamData(16, first, second), 0) << "also what the record shows";
  EXPECT_EQ(first << 8 | second, 0x7008);

  tractor.ecu.AnswerMessage("80 F3 88", {"88 F3 11 88 48 4C 56 4E 45 2A 41 42 53 2A 31 32 33 34 35 36"});
  EXPECT_EQ(tractor.link.ReadComponentId(), 0);
  EXPECT_EQ(std::string(tractor.status.ComponentId, 16), "HLVNE*ABS*123456");
}

// Without parameters it is driven, too, unless it has been driven by some.
TEST(TractorAntilock, ClosesTheTrailerBrakeValveInHasteOnlyWhileItIsDriven) {
  constexpr uint8_t TrailerBrake = 8;
  Tractor tractor;
  tractor.link.Start();
  tractor.ecu.Answer("22", {"04"});
  const auto isSentAsStop = [&] {
    tractor.link.ExpectStop(true);
    const bool isSent = tractor.link.ActivateValve(TrailerBrake, 0, 0) == 0;
    tractor.link.ExpectStop(false);
    return isSent;
  };
  EXPECT_FALSE(isSentAsStop());
  tractor.link.ActivateValve(TrailerBrake, 0, 167);
  EXPECT_TRUE(isSentAsStop());
  EXPECT_FALSE(isSentAsStop());
  tractor.link.ActivateValve(TrailerBrake, 0, 167);
  tractor.link.ActivateValve(TrailerBrake, 0, 0);
  EXPECT_FALSE(isSentAsStop()) << "the test has closed it itself";
}

TEST(TractorAntilock, WithShortAddressesNeverTakesOneWordForAnother) {
  Tractor tractor;
  tractor.ecu.Answer("08", {"08 00 03 00 00"});
  tractor.ecu.Answer("24", {"04"});
  tractor.link.Start();
  tractor.ecu.ForgetSent();
  uint8_t first = 9, second = 9;
  EXPECT_EQ(tractor.link.WriteEepromData(262, 1, 2), 1);
  EXPECT_EQ(tractor.link.ReadEepromData(262, first, second), 1);
  EXPECT_EQ(first, 0);
  EXPECT_EQ(tractor.link.WriteEepromData(31, 1, 2), 0);
  EXPECT_EQ(tractor.ecu.CountSent("24 06 01 02"), 0);
  EXPECT_EQ(tractor.ecu.CountSent("24 1F 01 02"), 1);
}

TEST(TractorAntilock, HasSixSecondsForARequestToTheStabilityControl) {
  Tractor tractor;
  tractor.ecu.Answer("28 20", {"04"});
  tractor.ecu.Answer("16 36 00", {"16 37 00"});
  tractor.link.Start();
  const int64_t start = Clock::Now();
  EXPECT_EQ(tractor.link.StabilityControlRequest(0x20), 0);
  EXPECT_NEAR(Clock::Now() - start, 6000, 500);
  EXPECT_EQ(tractor.status.EscLearningState, 0x37);
  tractor.ecu.Answer("28 20", {"05"});
  EXPECT_EQ(tractor.link.StabilityControlRequest(0x20), 1);
}

class SimulatedTruck : public VehicleFixture<S> {
 protected:
  SimulatedTruck() { Steer("tractor value swing 0"); }
  int Connect() { return VehicleFixture::Connect(ConnectType::TractorAntilock, 1); }
};

TEST_F(SimulatedTruck, IsDiagnosed) {
  ASSERT_EQ(Connect(), 0);
  Pass(3000);
  EXPECT_STREQ(status.PartNumber, "9107052140");
  EXPECT_STREQ(status.SerialNumber, "123456");
  EXPECT_EQ(status.WheelSpeed[5], 6);  // it stands
  EXPECT_DOUBLE_EQ(status.BatteryVoltage, 12.6);

  Steer("tractor fault 7 3 stored");
  Pass(3000);
  const auto faults = Faults();
  ASSERT_EQ(faults.size(), 3u);
  EXPECT_EQ(faults[0].Count, 3);
  EXPECT_EQ(faults[2].Inactive, 1);
  EXPECT_EQ(Skarn32::ClearAllFaults(), 0);
  Pass(3000);
  EXPECT_EQ(status.ActiveFaultCount + status.InactiveFaultCount, 0);

  EXPECT_EQ(Skarn32::Tractor_ABS_D_RequestPermission(), 0);
  EXPECT_EQ(WriteAndReadBack(300, 0x12, 0x34), 0);
  EXPECT_EQ(WriteAndReadBack(44, 0x56, 0x78), 0);
  Steer("tractor refuse EEPROM 300");
  EXPECT_EQ(Skarn32::WriteEEPROMData(300, 1, 2), 1);

  EXPECT_EQ(Skarn32::Tractor_ABS_D_MiscComponentCtl(8 | 32), 0);
  Pass(600);
  EXPECT_EQ(status.AbsLampStatus, 1);
  EXPECT_EQ(status.TrailerLampStatus, 1);
  Steer("tractor refuse 27");
  EXPECT_EQ(Skarn32::Tractor_ABS_D_MiscComponentCtl(8), 1);
}

TEST_F(SimulatedTruck, LearnsItsStabilityControlAnew) {
  ASSERT_EQ(Connect(), 0);
  for (const uint8_t request : {0x28, 0x20}) EXPECT_EQ(Skarn32::Tractor_ESCRequest(request), 0);
  EXPECT_EQ(status.EscLearningState, 0x37);
  uint8_t first, second;
  EXPECT_EQ(Skarn32::ReadRAMData(52, &first, &second), 0);
  EXPECT_EQ(first, 88);
  EXPECT_EQ(second, 1);
  Steer("tractor drive");
  Pass(8000);
  EXPECT_EQ(Skarn32::ReadRAMData(54, &first, &second), 0);
  EXPECT_EQ(first, 0x36);
}

// One taken closing is enough: a strict control unit refuses the second.
TEST_F(SimulatedTruck, ClosesItsTrailerValveHoweverLateItAnswers) {
  const ValveCommand drive = {.Code = 8, .Param1 = 167, .Param2 = 0}, close = {.Code = 8, .Param1 = 0, .Param2 = 0};
  Steer("tractor strict");
  ASSERT_EQ(Connect(), 0);
  for (int late = 300; late <= 600; late += 20) {
    Steer(("tractor late " + std::to_string(late)).c_str());
    Pass(1000);
    EXPECT_EQ(Skarn32::DLL_ECU_ActivateValve(&drive), 0) << late;
    EXPECT_EQ(Skarn32::DLL_ECU_ActivateValve(&close), 0) << late;
  }
}

TEST_F(SimulatedTruck, MayHaveAnOlderControlUnit) {
  Steer("tractor value generation 0");
  ASSERT_EQ(Connect(), 0);
  EXPECT_STREQ(status.SoftwareId, "M327");
  EXPECT_STREQ(status.PartNumber, "9107051600");
  EXPECT_EQ(status.RscAbsent, 0);
  EXPECT_EQ(WriteAndReadBack(44, 0x56, 0x78), 0);
}

}  // namespace
