#include "libs/ecu_link/hydraulic_antilock_link.h"

#include "libs/ecu_link/tests/link_fixture.h"
#include "libs/ecu_link/tests/vehicle_fixture.h"
#include "platform/message_box.h"

namespace {

using S = HydraulicAntilockStatus;

class HydraulicAntilock : public ::testing::Test, public LinkFixture<HydraulicAntilockLink, S> {
 protected:
  HydraulicAntilock() : LinkFixture(136) {
    ecu.Answer("02", {"02 00 30 34 31 32"});
    ecu.Answer("08", {"08 00 07 00 00"});
    ecu.Answer("14 01", {"14 07 91"});
    ecu.Answer("14 02", {"14 30 06"});
    ecu.Answer("14 03", {"14 FF 10"});
    ecu.Answer("14 04", {"14 12 FF"});
    ecu.Answer("14 05", {"14 56 34"});
    ecu.Answer("14 06", {"14 FF 78"});
    ecu.Answer("14 07", {"14 23 11"});
    ecu.Answer("14 0E", {"14 00 02"});
    ecu.Answer("14 67", {"14 55 AA"});
    ecu.Answer("16", {"16 00 00"});
    ecu.Answer("29", {"29 12 34"});
    ecu.AnswerMessage("80 C2 88", {"88 C2 00"});
  }
};

TEST_F(HydraulicAntilock, IsIdentified) {
  link.Start();
  EXPECT_EQ(status.EcuTypeCode, 7);
  EXPECT_EQ(status.SensorCount, 4);
  EXPECT_EQ(status.RetarderRelayLearned, 1);
  EXPECT_STREQ(status.SoftwareRevision, "0412");
  EXPECT_STREQ(status.PartNumber, "9107063010");
  EXPECT_STREQ(status.ManufactureDate, "23/11");
  EXPECT_EQ(std::string(status.SerialNumber, 8), "12345678") << "fills its field";
}

TEST_F(HydraulicAntilock, ShowsNoPartNumberWithAGap) {
  ecu.Answer("14 02", {"05"});
  link.Start();
  EXPECT_STREQ(status.PartNumber, "");
  EXPECT_EQ(std::string(status.SerialNumber, 8), "12345678");
}

// It answers after each request was sent twice, and answers don't tell the address that they belong to.
TEST_F(HydraulicAntilock, ShowsEachValueInItsPlaceWhenItIsSlow) {
  ecu.SetLatency(150);
  ecu.Answer("16 02 00", {"16 78 05"});
  link.Start();
  Pass(10000);
  EXPECT_STREQ(status.PartNumber, "9107063010");
  EXPECT_EQ(std::string(status.SerialNumber, 8), "12345678");
  EXPECT_THAT(status.WheelSpeed, testing::ElementsAre(102, 0, 0, 0, 0, 0));
  EXPECT_EQ(status.MarkerWordState, 0);
}

TEST_F(HydraulicAntilock, ShowsWhatItPolls) {
  struct Case {
    const char *request, *answer;
    std::function<double(const S&)> shown;
    double value;
  };
  const Case cases[] = {
      {"16 02 00", "16 78 05", [](const S& s) { return s.WheelSpeed[0]; }, 102},
      {"16 00 00", "16 88 13", [](const S& s) { return s.WheelSpeed[1]; }, 366},
      {"16 06 00", "16 0E 00", [](const S& s) { return s.WheelSpeed[2]; }, 1},
      {"16 04 00", "16 0D 00", [](const S& s) { return s.WheelSpeed[3]; }, 0},
      {"16 28 00", "16 C8 00", [](const S& s) { return s.BatteryVoltage; }, 13},
      {"16 2A 00", "16 64 00", [](const S& s) { return s.IgnitionVoltage; }, 6.5},
      {"14 67 00", "14 AA 55", [](const S& s) { return s.MarkerWordState; }, 1},
      {"29", "29 12 34",
       [](const S& s) {
         return s.ChannelProject * 1000 + s.SafetyProject * 100 + s.ChannelVersion * 10 + s.SafetyVersion;
       },
       1324},
  };
  for (const Case& poll : cases) ecu.Answer(poll.request, {poll.answer});
  link.Start();
  ecu.Hear("88 31 E4 A8 F8 00");
  Pass(1000);
  for (const Case& poll : cases) EXPECT_DOUBLE_EQ(poll.shown(status), poll.value) << poll.request;
  EXPECT_EQ(status.RetarderControlState, 2);
  EXPECT_EQ(status.OffRoadSwitchState, 3);
  EXPECT_DOUBLE_EQ(status.BroadcastBatteryVoltage, 12.4);

  ecu.Answer("14 67 00", {"14 12 34"});
  ecu.Answer("16 28 00", {"16 FF FF"});
  ecu.Hear("88 A8 FF FF");
  Pass(1000);
  EXPECT_EQ(status.MarkerWordState, -1);
  EXPECT_EQ(status.BatteryVoltage, -1);
  EXPECT_EQ(status.BroadcastBatteryVoltage, -1);
  ecu.SetSilent(true);
  Pass(2000);
  EXPECT_EQ(status.WheelSpeed[5] + status.BatteryVoltage + status.SafetyVersion, -3);
}

TEST_F(HydraulicAntilock, PulsesAValveFourTimesAndAlwaysEndsIt) {
  const char *pulse = "22 10 00 C0 5A 40 D2 00 7D 00 00 00 00", *end = "22 10 00 44 B0 00 00 00 00 00 00 00 00";
  const struct {
    const char *what, *pulses, *end;
    int result;
  } cases[] = {{"taken", "04", "04", 0},
               {"nothing runs any more", "04", "05", 0},
               {"nothing has run", "05", "04", PulsesRefused},
               {"nor is its end taken", "05", "05", PulsesRefused}};
  ecu.Answer("14 67 00", {"14 55 AA"});
  link.Start();
  for (const auto& [what, pulses, endAnswer, result] : cases) {
    ecu.Answer(pulse, {pulses});
    ecu.Answer(end, {endAnswer});
    ecu.ForgetSent();
    const int64_t start = Clock::Now();
    EXPECT_EQ(link.ActivateValve(16, 1, 2), result) << what;
    EXPECT_GE(Clock::Now() - start, 2800);
    EXPECT_EQ(ecu.CountSent(pulse), 4);
    EXPECT_EQ(ecu.CountSent(end), 1);
  }
}

TEST_F(HydraulicAntilock, TakesBleedStepsAsText) {
  std::string message;
  SetMessageBoxHook([&](const QString&, const QString& text) { message = text.toStdString(); });
  struct Case {
    const char *what, *text;
    int result;
    const char *request, *message;
  };
  const Case cases[] = {
      {"eleven bytes", "08 81 F4 00 00 00 00 00 00 00 01", 0, "22 02 08 81 F4 00 00 00 00 00 00 00 01", ""},
      {"other separators and forms", "0x10,+2-3", 0, "22 02 10 02 03 00 00 00 00 00 00 00 01", ""},
      {"too many", "1 2 3 4 5 6 7 8 9 A B C", 1, "", ""},
      {"too large", "11 100", -1, "", "Invalid data string.\nPlease check the data that you are sending."},
      {"far too large", "FFFFFFFFFFFFFFFFFF", -1, "",
       "Invalid data string.\nPlease check the data that you are sending."},
      {"empty", "", -1, "", "Message is empty."},
      {"the refused ones left nothing", "8", 0, "22 02 08 02 03 00 00 00 00 00 00 00 01", ""},
  };
  link.Start();
  ecu.Answer("22", {"04"});
  for (const Case& step : cases) {
    ecu.ForgetSent();
    message.clear();
    EXPECT_EQ(link.BleedValve(2, step.text), step.result) << step.what;
    EXPECT_EQ(message, step.message) << step.what;
    for (const std::string& sent : ecu.Sent())
      if (sent.starts_with("22")) {
        EXPECT_EQ(sent, step.request) << step.what;
      }
    if (step.result == 0) {
      EXPECT_EQ(ecu.CountSent(step.request), 1) << step.what;
    }
  }
  SetMessageBoxHook({});
}

TEST_F(HydraulicAntilock, TakesCommands) {
  link.Start();
  ecu.Answer("27 0E FA", {"04"});
  EXPECT_EQ(link.MiscComponentControl(14), 0);
  ecu.Answer("2B", {"05"});
  EXPECT_EQ(link.ResetLearnedComponents(), 1);
  ecu.Answer("14 33", {"14 12 34"});
  uint8_t first = 0, second = 0;
  EXPECT_EQ(link.ReadEepromData(0x33, first, second), 0);
  EXPECT_EQ(first << 8 | second, 0x1234);
  ecu.ForgetSent();
  EXPECT_EQ(link.ReadRamData(1, first, second), 1);
  EXPECT_EQ(link.WriteEepromData(1, 2, 3), 1);
  EXPECT_TRUE(ecu.Sent().empty());
}

class SimulatedBus : public VehicleFixture<S> {};

TEST_F(SimulatedBus, HasAHydraulicAbs) {
  Steer("hydraulic-abs value swing 0");
  Steer("hydraulic-abs memory RAM 2 68 06");
  Steer("hydraulic-abs fault");
  ASSERT_EQ(Connect(ConnectType::HydraulicAntilock, 3), 0);
  Steer("hydraulic-abs fault 12 3 active 5");
  Pass(1500);
  EXPECT_STREQ(status.PartNumber, "9107063010");
  EXPECT_EQ(status.WheelSpeed[0], 120);
  ASSERT_EQ(Faults().size(), 1u);
  EXPECT_EQ(Faults()[0].Count, 5);
  EXPECT_EQ(Skarn32::ClearAllFaults(), 0);
  Pass(1000);
  EXPECT_TRUE(Faults().empty());

  EXPECT_EQ(Skarn32::Tractor_ABS_D_RequestPermission(), 0);
  EXPECT_EQ(Skarn32::ResetLearnedComponents(), 0);
  Pass(1000);
  EXPECT_EQ(status.RetarderRelayLearned, 0);
  uint8_t first, second;
  EXPECT_EQ(Skarn32::ReadEEPROMData(0x67, &first, &second), 0);
  EXPECT_EQ(first, 0x55);
  Steer("hydraulic-abs refuse 27");
  EXPECT_EQ(Skarn32::Tractor_ABS_D_MiscComponentCtl(14), 1);
}

}  // namespace
