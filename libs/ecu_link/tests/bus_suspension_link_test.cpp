#include "libs/ecu_link/bus_suspension_link.h"

#include "libs/ecu_link/tests/link_fixture.h"

namespace {

class BusSuspension : public ::testing::Test, public LinkFixture<BusSuspensionLink, BusSuspensionStatus> {
 protected:
  BusSuspension() : LinkFixture(150) {
    ecu.Answer("02", {"02 20 33 2E 31 32"});
    ecu.Answer("14 21", {"14 2D 05"});
    ecu.Answer("14 22", {"14 47 4C"});
    ecu.Answer("14 23", {"14 4C 05"});
    ecu.Answer("14 24", {"14 00 00"});
    ecu.Answer("08", {"08 00 02 73 10"});
    ecu.AnswerMessage("80 C2 96", {"96 C2 05 07 93 02 5B 55"});
  }
};

TEST_F(BusSuspension, IdentifiesTheControlUnit) {
  link.Start();
  Pass(1000);
  EXPECT_EQ(status.EcuType, 4);
  EXPECT_EQ(status.VariantCode, 2001);
  EXPECT_STREQ(status.SoftwareRevision, "3.12");
  EXPECT_STREQ(status.PartNumber, "9103014494");
  EXPECT_STREQ(status.ManufactureDate, "12/2005");
  EXPECT_EQ(status.ActiveFaultCount, 1);
  EXPECT_EQ(status.InactiveFaultCount, 1);
}

TEST_F(BusSuspension, ShowsNoPartNumberWhenAWordOfItIsMissing) {
  ecu.Answer("14 22", {"05"});
  link.Start();
  EXPECT_STREQ(status.PartNumber, "");
  EXPECT_EQ(status.EcuType, 4);
}

TEST_F(BusSuspension, TakesAShortVersionAsItIs) {
  ecu.Answer("02", {"02 20 33 FF"});
  link.Start();
  EXPECT_STREQ(status.SoftwareRevision, "3");
  EXPECT_STREQ(status.PartNumber, "9103014494");
}

TEST_F(BusSuspension, AsksAgainForTheLastWordWhileTheYearIsMissing) {
  ecu.Answer("14 23", {"14 0C 00"});
  link.Start();
  Pass(1000);
  EXPECT_EQ(ecu.CountSent("14 24"), 6);
  EXPECT_STREQ(status.ManufactureDate, "12/19");
  EXPECT_EQ(status.EcuType, 4);
}

TEST_F(BusSuspension, ShowsWhatItPolls) {
  struct Case {
    const char *command, *answer;
    std::vector<std::pair<int32_t BusSuspensionStatus::*, int>> values;
  };
  using S = BusSuspensionStatus;
  const Case cases[] = {
      {"41", "41 54", {{&S::StopSwitch, 1}, {&S::RecoverSwitch, 0}, {&S::AutoKneeling, 1}, {&S::HighRide, 1}}},
      {"43", "43 0A 0B 0C", {{&S::DistanceFront, 12}, {&S::DistanceRearLeft, 10}, {&S::DistanceRearRight, 11}}},
      {"44", "44 25", {{&S::ParkBrakeApplied, 1}, {&S::WheelchairLiftStowed, 3}, {&S::ShippingLevel, 1}}},
  };
  for (const Case& poll : cases) ecu.Answer(poll.command, {poll.answer});
  ecu.Answer("42", {"42 37 00"});
  ecu.Answer("45", {"45 64 C8"});
  link.Start();
  Pass(1000);
  for (const Case& poll : cases)
    for (const auto& [field, value] : poll.values) EXPECT_EQ(status.*field, value) << poll.command;
  EXPECT_EQ(status.RoadSpeed, 55);
  EXPECT_DOUBLE_EQ(status.ValveRelayVolts, 13.51);
  EXPECT_DOUBLE_EQ(status.SupplyVolts, 27.02);

  ecu.Answer("42", {"42 37 02"});
  Pass(1000);
  EXPECT_EQ(status.RoadSpeed, -1) << "the control unit says that it has no speed";
}

TEST_F(BusSuspension, LeavesOpenWhatIsNotTold) {
  const std::pair<const char*, const char*> cases[] = {{"42", "42 FF 00"}, {"43", "43 0A FF"}, {"45", "45 64"}};
  for (const auto& [command, answer] : cases) ecu.Answer(command, {answer});
  link.Start();
  Pass(5000);
  EXPECT_EQ(status.RoadSpeed, -1);
  EXPECT_THAT((std::array{status.DistanceRearLeft, status.DistanceRearRight, status.DistanceFront}),
              testing::ElementsAre(10, -1, -1));
  EXPECT_DOUBLE_EQ(status.ValveRelayVolts, 13.51);
  EXPECT_EQ(status.SupplyVolts, -1);
}

TEST_F(BusSuspension, RunsItsCommands) {
  link.Start();
  Pass(1000);
  uint8_t first = 0, second = 0;
  struct Case {
    const char *request, *answer;
    std::function<int()> call;
    int result;
  };
  const Case cases[] = {
      {"21 01 02 03", "04", [&] { return link.ActivateOutput(1, 2, 3); }, 0},
      {"20", "04", [&] { return link.Calibrate(9); }, 0},
      {"25", "05", [&] { return link.StoreHeightSensor(); }, 1},
      {"13 30 0A 0B", "04", [&] { return link.WriteEepromData(0x130, 10, 11); }, 0},
      {"14 40", "", [&] { return link.ReadEepromData(0x40, first, second); }, 1},
      {"14 1F", "14 12 34", [&] { return link.ReadEepromData(0x1F, first, second); }, 0},
  };
  for (const Case& command : cases) {
    ecu.Answer(command.request, {command.answer});
    EXPECT_EQ(command.call(), command.result) << command.request;
    EXPECT_GE(ecu.CountSent(command.request), 1) << command.request;
  }
  EXPECT_EQ(first, 0x12);
  EXPECT_EQ(second, 0x34);
}

TEST_F(BusSuspension, StoresALevelOnceHoweverLateTheAnswerIs) {
  link.Start();
  ecu.Answer("20", {"04"});
  ecu.SetLatency(700);
  EXPECT_EQ(link.Calibrate(0), 0);
  EXPECT_EQ(ecu.CountSent("20"), 1);
  ecu.Answer("20", {""});
  EXPECT_EQ(link.Calibrate(0), 1);
  EXPECT_EQ(ecu.CountSent("20"), 2);
}

TEST_F(BusSuspension, UnlocksWithTheKeyOfItsHardwareClass) {
  link.Start();
  Pass(1000);
  ecu.Answer("07 31 32 33", {"07 10 20"});
  const auto key = EcuSettings("BusSuspension").Key(Bytes{0x10, 0x20}, "Key1000");
  ASSERT_TRUE(key);
  const std::string answer = "06 " + FakeDriver::ToHex(*key);
  ecu.Answer("06", {"05"});
  ecu.Answer(answer.c_str(), {"04"});
  EXPECT_EQ(link.RequestPermission(), 0);
  ecu.Answer(answer.c_str(), {"05"});
  EXPECT_EQ(link.RequestPermission(), 1);
}

}  // namespace
