#include "libs/ecu_link/levelling_link.h"

#include "libs/ecu_link/tests/link_fixture.h"

namespace {

using namespace std::string_literals;

class TractorLevelling : public ::testing::Test, public LinkFixture<LevellingLink, LevellingStatus> {
 protected:
  TractorLevelling() : LinkFixture(150, ConnectType::TractorLevelling) {
    ecu.Answer("1A 8C", {"5A 12 50"});
    ecu.Answer("1A 94", {"5A 31 2A"});
    ecu.Answer("1A 8B", {"5A 20 07 03 15"});
    ecu.Answer("1A F0", {"5A 00 00 00 91 04 42 10 80 00 00 00 01 73 42"});
    ecu.Answer("23 20 00 6D 02", {"63 01 00"});
    for (const char* id : {"01", "02", "04", "05", "06"})
      ecu.Answer(("30 "s + id + " 01").c_str(), {("70 "s + id + " 01 00 00").c_str()});
    ecu.AnswerMessage("FE 0A 01 80 0E 96", {"96 FE 0A 01 0E 00"});
    ecu.AnswerMessage("80 C2 96", {"96 C2 05 07 93 02 5B 55"});
  }
};

TEST_F(TractorLevelling, IdentifiesTheControlUnit) {
  link.Start();
  Pass(1000);
  EXPECT_EQ(status.EcuTypeCode1, 18);
  EXPECT_EQ(status.EcuTypeCode2, 80);
  EXPECT_STREQ(status.SoftwareRevision, "3.1.2.A");
  EXPECT_EQ(std::string(status.ManufactureDate, 10), "03/15/2007");
  EXPECT_STREQ(status.PartNumber, "9104421080");
  EXPECT_STREQ(status.SerialNumber, "017342");
  EXPECT_EQ(status.ConnectType, 7);
  EXPECT_EQ(status.ActiveFaultCount, 1);
  EXPECT_EQ(status.InactiveFaultCount, 1);
}

TEST_F(TractorLevelling, ShowsWhatItPolls) {
  struct Case {
    const char *command, *answer;
    std::vector<std::pair<int32_t LevellingStatus::*, int>> values;
  };
  using S = LevellingStatus;
  const Case cases[] = {
      {"30 01 01", "70 01 01 1B 00", {{&S::MainValve, 3}, {&S::BellowValve, 2}, {&S::TagAxleValve, 1}}},
      {"30 02 01", "70 02 01 04 00", {{&S::RaisingSwitch, 0}, {&S::LoweringSwitch, 1}}},
      {"30 04 01", "70 04 01 78 01", {{&S::HeightCounts, 376}}},
      {"30 05 01", "70 05 01 55 00", {{&S::Pressure, 85}}},
  };
  for (const Case& poll : cases) ecu.Answer(poll.command, {poll.answer});
  ecu.AnswerMessage("FE 0A 01 80 0E 96", {"96 FE 0A 01 0E 0E"});
  link.Start();
  Pass(1000);
  for (const Case& poll : cases)
    for (const auto& [field, value] : poll.values) EXPECT_EQ(status.*field, value) << poll.command;
  EXPECT_EQ(status.OperatingMode, 6);
  EXPECT_EQ(status.HeightState, 1);

  ecu.Hear("96 0D 32 FF 99 0A 01");
  Pass(10);
  EXPECT_EQ(status.Value8, 25);
  EXPECT_EQ(status.Value0, 1064);
  ecu.Hear("96 0D FF FF 99 FF FF");
  Pass(10);
  EXPECT_EQ(status.Value8, -1);
  EXPECT_EQ(status.Value0, -1);

  ecu.SetSilent(true);
  Pass(3000);
  EXPECT_EQ(status.HeightCounts, -1);
  EXPECT_EQ(status.Pressure, -1);
  EXPECT_EQ(status.OperatingMode, 6) << "the others keep their last value";
}

TEST_F(TractorLevelling, KnowsNoStateThatWasNotReported) {
  ecu.Answer("30 01 01", {"7F 30 10"});
  ecu.Answer("30 02 01", {"7F 30 10"});
  ecu.AnswerMessage("FE 0A 01 80 0E 96", {});
  link.Start();
  Pass(3000);
  EXPECT_THAT((std::array{status.OperatingMode, status.HeightState, status.TagAxleValve, status.MainValve,
                          status.BellowValve, status.RaisingSwitch, status.LoweringSwitch}),
              testing::Each(-1));
}

TEST_F(TractorLevelling, TakesFFAndWhatIsMissingForUntold) {
  ecu.Answer("1A 8B", {"5A FF FF FF FF"});
  ecu.Answer("1A F0", {"5A 00 00 00 91 04 42 10 80"});
  ecu.Answer("30 04 01", {"70 04 01 FF FF"});
  link.Start();
  Pass(1000);
  EXPECT_STREQ(status.ManufactureDate, "");
  EXPECT_STREQ(status.PartNumber, "9104421080");
  EXPECT_STREQ(status.SerialNumber, "");
  EXPECT_EQ(status.HeightCounts, -1);
}

TEST_F(TractorLevelling, AsksForPressuresOnlyWhereThereIsASensor) {
  ecu.Answer("23 20 00 6D 02", {"63 FE 01"});
  link.Start();
  Pass(3000);
  EXPECT_GT(ecu.CountSent("30 04 01"), 1);
  EXPECT_EQ(ecu.CountSent("30 05 01") + ecu.CountSent("30 06 01"), 0);
}

TEST_F(TractorLevelling, RunsItsCommands) {
  link.Start();
  Pass(1000);
  uint8_t first = 0, second = 0, result = 0;
  struct Case {
    const char *request, *answer;
    std::function<int()> call;
    int result;
  };
  const Case cases[] = {
      {"31 01 1E", "71 01", [&] { return link.RaiseLower(1, 30); }, 0},
      {"32 01", "72 01", [&] { return link.RaiseLower(3, 0); }, 0},
      {"32 02", "7F 32 10", [&] { return link.RaiseLower(4, 0); }, 1},
      {"30 01 06 15", "70 01 06 15", [&] { return link.ActivateValve(0x15, 1, 2); }, 0},
      {"31 08", "71 08", [&] { return link.Calibrate(8); }, 0},
      {"33 01", "73 01 01", [&] { return link.ReadCalibrationResult(result); }, 0},
      {"10 86", "50 86", [&] { return link.StartSession(0x86); }, 0},
      {"20", "60", [&] { return link.StopSession(); }, 0},
      {"11 01", "51 01", [&] { return link.ResetEcu(); }, 0},
      {"23 20 00 3B 02", "63 12 34", [&] { return link.ReadMemoryByAddress(0x20, 0, 0x3B, first, second); }, 0},
      {"3D 20 00 3B 02 0A 0B", "7D", [&] { return link.WriteMemoryByAddress(0x20, 0, 0x3B, 10, 11); }, 0},
      {"3D 20 00 3C 02 0A 0B", "", [&] { return link.WriteMemoryByAddress(0x20, 0, 0x3C, 10, 11); }, 1},
  };
  for (const Case& command : cases) {
    ecu.Answer(command.request, {command.answer});
    EXPECT_EQ(command.call(), command.result) << command.request;
    EXPECT_GE(ecu.CountSent(command.request), 1) << command.request;
  }
  EXPECT_EQ(first << 8 | second, 0x1234);
  EXPECT_EQ(result, 1);
  EXPECT_EQ(status.RoutineResult, 1);
  ecu.Answer("33 01", {""});
  EXPECT_EQ(link.ReadCalibrationResult(result), 1);
  EXPECT_EQ(status.RoutineResult, 0) << "not the success of the calibration before";

  ecu.ForgetSent();
  EXPECT_EQ(link.RaiseLower(5, 0), 0);
  EXPECT_EQ(ecu.CountSent("31 05 00"), 0) << "no such movement";
}

TEST_F(TractorLevelling, KnowsTheModeBehindAStopThatIsNotConfirmed) {
  ecu.AnswerMessage("FE 0A 01 80 0E 96", {"96 FE 0A 01 0E 02"});
  link.Start();
  Pass(1000);
  ASSERT_EQ(status.OperatingMode, 2);
  ecu.AnswerMessage("FE 0A 01 80 0E 96", {"96 FE 0A 01 0E 00"});
  ecu.Answer("32 01", {"7F 32 22"});
  EXPECT_EQ(link.RaiseLower(3, 0), 1);
  EXPECT_EQ(status.OperatingMode, 0);
  ecu.Answer("32 01", {""});
  ecu.AnswerMessage("FE 0A 01 80 0E 96", {});
  EXPECT_EQ(link.RaiseLower(3, 0), 1);
  EXPECT_EQ(status.OperatingMode, -1);
}

TEST_F(TractorLevelling, UnlocksWithSeedAndKey) {
  link.Start();
  Pass(1000);
  ecu.Answer("27 D1", {"67 D1 10 20"});
  const EcuSettings settings("Levelling");
  const auto key = settings.Key(Bytes{0x10, 0x20}), tool = settings.FixedBytes("ToolBytes");
  ASSERT_TRUE(key && tool);
  const std::string request = "27 D2 " + FakeDriver::ToHex(*tool) + ' ' + FakeDriver::ToHex(*key);
  ecu.Answer("27", {"7F 27 35"});
  EXPECT_EQ(link.Password(), 1);
  EXPECT_EQ(ecu.CountSent(request), 1);
  ecu.Answer(request.c_str(), {"67 D2"});
  EXPECT_EQ(link.Password(), 0);
}

TEST_F(TractorLevelling, ClearsOneFaultAndThenAll) {
  ecu.AnswerMessage("C3", {"96 C4 02 01 80"});
  link.Start();
  Pass(1000);
  EXPECT_EQ(link.ClearFault(5, 3), 0);
  EXPECT_EQ(link.ClearAllFaults(), 0);
  EXPECT_EQ(ecu.CountSent("C3 03 96 05 73"), 1);
  EXPECT_EQ(ecu.CountSent("C3 03 96 01 B0"), 1) << "all, not the one before";
}

// Through the gateway: every message of either side lies in an envelope.
class TrailerLevelling : public ::testing::Test, public LinkFixture<LevellingLink, LevellingStatus> {
 protected:
  TrailerLevelling() : LinkFixture(137, ConnectType::TrailerLevelling) {
    Route("FE 97 1A 8C", {"FE AC 5A 12 50"});
    Route("FE 97 1A 94", {"FE AC 5A 31 20"});
    Route("FE 97 1A 8B", {"FE AC 5A 20 07 03 15"});
    Route("FE 97 1A F0", {"C0 0B FE 10 AC 5A 00 00 00 91 04 42 10", "C0 09 FE 11 80 00 00 00 01 73 42"});
    Route("FE 97 23 20 00 6D 02", {"FE AC 63 01 00"});
    for (const char* id : {"01", "02", "04", "05", "06"})
      Route("FE 97 30 "s + id + " 01", {"FE AC 70 "s + id + " 01 14 00"});
    Route("80 0E 97", {"0E 12"});
  }
  void Route(const std::string& request, std::vector<std::string> answers) {
    std::vector<const char*> routed;
    for (std::string& answer : answers) routed.push_back((answer = "89 FE 0A 01 97 FF 00 " + answer).c_str());
    ecu.AnswerMessage(("FE 0A 01 96 FF 00 " + request).c_str(), routed);
  }
};

TEST_F(TrailerLevelling, GoesThroughTheGateway) {
  link.Start();
  Pass(1000);
  EXPECT_EQ(status.ConnectType, 8);
  EXPECT_EQ(status.EcuTypeCode2, 80);
  EXPECT_STREQ(status.PartNumber, "9104421080");
  EXPECT_STREQ(status.SerialNumber, "017342");
  EXPECT_EQ(status.PressureSensorFitted, 1);
  EXPECT_EQ(status.HeightCounts, 20);
  EXPECT_EQ(status.TagAxleValve, 1);
  EXPECT_EQ(status.OperatingMode, 2);
  EXPECT_EQ(status.HeightState, 2);

  ecu.Hear("89 FE 0A 01 97 FF 00 C2 05 07 93 02 5B 55");
  Pass(10);
  EXPECT_EQ(status.ActiveFaultCount, 1);
  EXPECT_EQ(status.InactiveFaultCount, 1);
  ecu.AnswerMessage("C3 03 97 07 73 FE 0A 01 96 FF 00", {"89 FE 0A 01 97 FF 00 C4 02 01 80"});
  EXPECT_EQ(link.ClearFault(7, 3), 0);
  EXPECT_EQ(status.ActiveFaultCount, 0);
  EXPECT_EQ(status.InactiveFaultCount, 1) << "the other one stands";

  Route("FE 97 10 86", {"FE AC 50 86"});
  EXPECT_EQ(link.StartSession(0x86), 0);
  ecu.AnswerMessage("FE 0A 01 96 FF 00 FE 97 20", {"89 FE 0A 01 96 FF 00 FE AC 60"});
  EXPECT_EQ(link.StopSession(), 1) << "the answer of another control unit";
}

TEST_F(TrailerLevelling, AwaitsItsFaultListFor16Seconds) {
  link.Start();
  Pass(15000);
  EXPECT_FALSE(link.Faults().IsWhole());
  ecu.AnswerMessage("C3", {"89 FE 0A 01 97 FF 00 C4 02 01 80"});
  link.ClearAllFaults();
  Pass(15000);
  EXPECT_FALSE(link.Faults().IsWhole()) << "what is cleared may come back";
  Pass(2000);
  EXPECT_TRUE(link.Faults().IsWhole());
}

TEST_F(TrailerLevelling, IsLostOnlyAfterALongSilence) {
  link.Start();
  Pass(1000);
  while (!ecu.Sent().back().ends_with("30 01 01")) Pass(1);  // the cycle of polls has just begun
  ecu.SetSilent(true);
  Pass(6000);
  EXPECT_THAT(Notices(), testing::Not(testing::Contains(LinkNotice::Lost)));
  ecu.Hear("89 31 00");  // the gateway's own message says nothing about the control unit behind it
  Pass(1000);
  EXPECT_THAT(Notices(), testing::Contains(LinkNotice::Lost));
  for (int i = 0; i < 20; ++i) {
    ecu.Hear("89 31 00");
    Pass(500);
  }
  EXPECT_THAT(Notices(), testing::IsEmpty()) << "it is still lost";
}

}  // namespace
