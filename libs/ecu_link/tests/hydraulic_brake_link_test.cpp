#include "libs/ecu_link/hydraulic_brake_link.h"

#include "libs/ecu_link/tests/link_fixture.h"
#include "libs/ecu_link/tests/vehicle_fixture.h"

namespace {

using S = HydraulicBrakeStatus;
using L = HydraulicBrakeLink;

class HydraulicBrake : public ::testing::Test, public LinkFixture<L, S> {
 protected:
  HydraulicBrake() : LinkFixture(136) {
    ecu.Answer("02", {"02"});
    ecu.Answer("08", {"08 00 08 00 00"});
    ecu.Answer("30 01", {"30 4B 4F 50 42 30 30 30 34"});
    ecu.Answer("30 14", {"30 4B 4F 50 43 30 30 30 31"});
    ecu.Answer("14", {"14 00 00"});
    ecu.Answer("14 01", {"14 07 91"});
    ecu.Answer("14 02", {"14 40 07"});
    ecu.Answer("14 03", {"14 FF 10"});
    ecu.Answer("14 04", {"14 12 FF"});
    ecu.Answer("14 05", {"14 56 34"});
    ecu.Answer("14 06", {"14 FF 78"});
    ecu.Answer("14 07", {"14 11 20"});
    ecu.Answer("14 08", {"14 23 06"});
    ecu.Answer("14 5D", {"14 20 00"});
    ecu.Answer("14 65", {"14 01 00"});
    ecu.Answer("16", {"16 00 00"});
    ecu.AnswerMessage("80 C2 88", {"88 C2 00"});
  }
  void BeAddOn() { ecu.Answer("08", {"08 00 07 00 01"}); }
};

TEST_F(HydraulicBrake, IsIdentified) {
  link.Start();
  EXPECT_EQ(ecu.Sent().size(), 15u);
  EXPECT_EQ(status.EcuTypeCode, 8);
  EXPECT_EQ(status.RetarderRelayLearned, 1);
  EXPECT_EQ(status.AtcFitted, 1);
  EXPECT_STREQ(status.SoftwareRevision, "KOPC0001");
  EXPECT_STREQ(status.PartNumber, "9107074010");
  EXPECT_EQ(std::string(status.SerialNumber, 8), "12345678");
  EXPECT_EQ(std::string(status.ManufactureDate, 10), "06/23/2011");
}

TEST_F(HydraulicBrake, MayBeTheAddOn) {
  BeAddOn();
  // Its identity comes in sections of one message.
  ecu.Answer("02", {"02"});
  ecu.Answer("14 C8 00", {"14 08"});
  ecu.Answer("14 E3 00", {"14 00"});
  link.Start();
  EXPECT_EQ(ecu.Sent().size(), 4u);
  ecu.Hear("88 C0 11 FE 10 12 AC 02 91 07 08 50 10 00 00 00 12 34 56 00");
  ecu.Hear("88 C0 06 FE 11 20 11 06 23");
  ecu.Answer("16 06", {"16 E8 03"});
  Pass(1000);
  EXPECT_EQ(status.AddOnFlag, 1);
  EXPECT_EQ(status.RetarderRelayLearned, 1);
  EXPECT_STREQ(status.SoftwareRevision, "KOPB0004");
  EXPECT_STREQ(status.PartNumber, "9107085010");
  EXPECT_STREQ(status.SerialNumber, "123456");
  EXPECT_EQ(std::string(status.ManufactureDate, 10), "06/23/2011");
  EXPECT_DOUBLE_EQ(status.IgnitionVolts, 17.42);
  EXPECT_EQ(ecu.CountSent("16 0A 00"), 0) << "not one of its words";

  ecu.Answer("14 C8 01", {"14 F7"});
  uint8_t page = 1, byte = 0;
  EXPECT_EQ(link.ReadEepromData(0xC8, page, byte), 0);
  EXPECT_EQ(page, 0);
  EXPECT_EQ(byte, 0xF7);
  EXPECT_EQ(status.RetarderRelayLearned, 1) << "stands in the first page";
  ecu.Answer("2C 0C", {"04"});
  EXPECT_EQ(link.WriteParameterSet({12, 1, 2, 3, 4}), 0);
}

TEST_F(HydraulicBrake, NeedsNoMarkOfAnAddOn) {
  ecu.Answer("08", {"08 00 08"});
  link.Start();
  EXPECT_EQ(status.EcuTypeCode * 10 + status.SensorCount, 84);
}

TEST_F(HydraulicBrake, AsTheAddOnTellsItsSetNumberAlone) {
  BeAddOn();
  ecu.Answer("41", {"41 0C"});
  link.Start();
  std::array<uint8_t, 5> set{};
  EXPECT_EQ(link.ReadParameterSet(set.data(), 5), 0);
  EXPECT_EQ(set[0], 12);
}

TEST_F(HydraulicBrake, TakesTheAddOnsIdentityAlsoFromItsAnswer) {
  BeAddOn();
  ecu.Answer("02", {"02 00 91 07 08 50 10 00 00 00 12 34 56 00 20 11 06 23"});
  link.Start();
  EXPECT_STREQ(status.PartNumber, "9107085010");
  EXPECT_STREQ(status.SerialNumber, "123456");
  EXPECT_EQ(std::string(status.ManufactureDate, 10), "06/23/2011");
}

TEST_F(HydraulicBrake, ShowsWhatItsMemoryHolds) {
  struct Case {
    uint8_t address;
    const char* word;
    std::function<double(const S&)> shown;
    double value;
  };
  const Case cases[] = {
      {0x11, "4C 04", [](const S& s) { return s.WheelSpeedRpm[0]; }, 100},
      {0x11, "65 00", [](const S& s) { return s.WheelSpeedRpm[0]; }, 0},
      {0x11, "FF FF", [](const S& s) { return s.WheelSpeedRpm[0]; }, -1},
      {0x11, "66 00", [](const S& s) { return s.WheelSpeedRpm[0]; }, 9},
      {0x13, "4C 04", [](const S& s) { return s.WheelSpeedRpm[1]; }, 100},
      {0x12, "66 00", [](const S& s) { return s.WheelSpeedRpm[2]; }, 9},
      {0x14, "4C 04", [](const S& s) { return s.WheelSpeedRpm[3]; }, 100},
      {0x0A, "E8 03", [](const S& s) { return s.IgnitionVolts; }, 17.8},
      {0x0A, "FF FF", [](const S& s) { return s.IgnitionVolts; }, -1},
      {0x06, "26 02", [](const S& s) { return s.ParkBrakeSwitchRaw; }, 550},
      {0x07, "28 00", [](const S& s) { return s.FootBrakeSwitchRaw; }, 40},
      {0x08, "66 00", [](const S& s) { return s.FrontAxlePressure; }, 0},
      {0x09, "70 00", [](const S& s) { return s.RearAxlePressure; }, 30},
      {0x09, "FF FF", [](const S& s) { return s.RearAxlePressure; }, -1},
      {0x15, "E4 1B",
       [](const S& s) {
         int states = 0;
         for (int valve = 0; valve < 4; ++valve)
           states = states * 100 + s.InletValveStates[valve] * 10 + s.OutletValveStates[valve];
         return states;
       },
       1233210},
      {0x17, "04 09", [](const S& s) { return s.BrakeLampState * 100 + s.LowFluidState * 10 + s.SecondaryBrakeState; },
       112},
  };
  link.Start();
  for (const Case& test : cases) {
    const std::string request = "16 " + FakeDriver::ToHex(Bytes{test.address}) + " 00";
    ecu.Answer(request.c_str(), {(std::string("16 ") + test.word).c_str()});
    uint8_t first, second;
    EXPECT_EQ(link.ReadRamData(test.address, first, second), 0);
    EXPECT_DOUBLE_EQ(test.shown(status), test.value) << request << ": " << test.word;
  }
  uint8_t first = 0, second = 0;
  ecu.Answer("14 C8", {"14 FF FF"});
  ecu.Answer("14 5D", {"14 00 00"});
  EXPECT_EQ(link.ReadEepromData(0xC8, first, second), 0);
  EXPECT_EQ(status.RetarderRelayLearned, 1) << "the add-on's place";
  EXPECT_EQ(link.ReadEepromData(0x5D, first, second), 0);
  EXPECT_EQ(status.RetarderRelayLearned, 0);
}

TEST_F(HydraulicBrake, ShowsWhatItBroadcasts) {
  link.Start();
  ecu.Hear("88 31 24 3D 09 46 80 54 1E 97 39 01 A8 F8 00");
  Pass(10);
  const std::pair<int32_t S::*, int> values[] = {{&S::AbsLampState, 0},         {&S::AbsBrakeState, 1},
                                                 {&S::AbsRetarderState, 2},     {&S::ParkBrakeTravelState, 1},
                                                 {&S::ParkBrakeSensorState, 2}, {&S::ParkBrakeSwitchState, 0},
                                                 {&S::AtcLampState, 1},         {&S::AtcBrakeState, 2},
                                                 {&S::AtcEngineState, 3},       {&S::AtcSwitchState, 1}};
  for (const auto& [field, value] : values) EXPECT_EQ(status.*field, value) << &(status.*field) - &status.EcuTypeCode;
  EXPECT_EQ(status.RoadSpeed, 15);
  EXPECT_DOUBLE_EQ(status.BatteryVolts, 12.4);
  ecu.Hear("88 54 FF A8 FF FF");
  Pass(10);
  EXPECT_EQ(status.RoadSpeed, -1) << "it doesn't know";
  EXPECT_EQ(status.BatteryVolts, -1);
}

TEST_F(HydraulicBrake, TakesCommands) {
  struct Case {
    const char *request, *answer;
    std::function<int(L&)> call;
    int result = 0;
  };
  const uint8_t set[11] = {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11};
  const Case cases[] = {
      {"26 00", "04", [](L& link) { return link.SetTractionControl(false); }},
      {"09 01", "04", [](L& link) { return link.SetBroadcast(true); }},
      {"22 01 02 03", "04", [](L& link) { return link.ActivateValve(1, 2, 3); }},
      {"22 04 A0 C0 28 87 D0 00 00 00 00 00 00", "05", [](L& link) { return link.DepleteAccumulators(160); }, 1},
      {"27 11", "04", [](L& link) { return link.MiscComponentControl(17); }},
      {"21 01 02", "04", [](L& link) { return link.EngineDataLink(1, 2); }},
      {"0F", "04", [](L& link) { return link.QuitSecurityAccess(); }},
      {"23", "05", [](L& link) { return link.ResetLearnedComponents(); }, 1},
      {"2D 01", "04", [](L& link) { return link.ActivateParkBrake(1); }},
      {"45 18", "05", [](L& link) { return link.DrainReservoir(24); }, 1},
      {"47 01", "04", [](L& link) { return link.WriteSystemCheckStatus(1); }},
      {"35", "04", [](L& link) { return link.ClearCounter(0x35); }},
      {"24 65 01 02", "04", [](L& link) { return link.WriteEepromData(0x65, 1, 2); }},
      {"2C 01 02 03 04 05", "04",
       [](L& link) {
         return link.WriteParameterSet({1, 2, 3, 4, 5});
       }},
      {"2C 01 02 03 04 05 06 07 08 09 0A", "04", [&](L& link) { return link.WriteParameterSet2(set, 10); }},
  };
  link.Start();
  for (const Case& command : cases) {
    ecu.Answer(command.request, {command.answer});
    EXPECT_EQ(command.call(link), command.result) << command.request;
    EXPECT_GE(ecu.CountSent(command.request), 1) << command.request;
  }
  ecu.ForgetSent();
  EXPECT_EQ(link.WriteParameterSet2(set, 11), 1);
  EXPECT_EQ(link.WriteEepromData(0x165, 1, 2), 1);
  EXPECT_TRUE(ecu.Sent().empty());
}

TEST_F(HydraulicBrake, TellsItsCounters) {
  double first = 0, second = 0;
  int third = 0, fourth = 0;
  uint8_t byte = 0;
  const auto whole = [&] { return std::vector<double>{first, second, double(third), double(fourth), double(byte)}; };
  struct Case {
    const char *request, *answer;
    std::function<int(L&)> call;
    std::vector<double> values;
    int result = 0;
  };
  const auto events = [&](L& link) { return link.ReadBrakeEventCounters(first, third, fourth); };
  const auto parking = [&](L& link) { return link.ReadParkBrakeCounter(first); };
  const auto counter = [&](L& link) { return link.ReadCounter(0x37, third); };
  const Case cases[] = {
      {"34", "34 0C 00 01 01", [&](L& link) { return link.ReadPumpMotorHours(first, second); }, {12, 257, 0, 0, 0}},
      {"34", "34 0C 00", [&](L& link) { return link.ReadPumpMotorHours(first, second); }, {12, -1, 0, 0, 0}},
      {"34", "34 0C", [&](L& link) { return link.ReadPumpMotorHours(first, second); }, {0, 0, 0, 0, 0}, 1},
      {"36", "36 01 01 02 00", events, {257, 0, 2, -1, 0}},
      {"36", "36 01 01 02 00 03 00", events, {257, 0, 2, 3, 0}},
      {"36", "36 01 00 01 00 02 00 03 00", events, {65537, 0, 2, 3, 0}},
      {"38", "38 01 01", parking, {257, 0, 0, 0, 0}},
      {"38", "38 01 00 01 00", parking, {65537, 0, 0, 0, 0}},
      {"37", "37 E8 03", counter, {0, 0, 1000, 0, 0}},
      {"37", "04", counter, {0, 0, 0, 0, 0}, 1},
      {"42 01", "42 55 00", [&](L& link) { return link.ReadPreChargePressure(1, third); }, {0, 0, 85, 0, 0}},
      {"43 02", "43 03", [&](L& link) { return link.ReadAirGapSize(2, third); }, {0, 0, 3, 0, 0}},
      {"44", "44 A5 00", [&](L& link) { return link.ReadHardwareParameter(third); }, {0, 0, 165, 0, 0}},
      {"46", "46 01", [&](L& link) { return link.ReadSystemCheckStatus(byte); }, {0, 0, 0, 0, 1}},
  };
  link.Start();
  for (const Case& command : cases) {
    first = second = third = fourth = byte = 0;
    ecu.Answer(command.request, {command.answer});
    int result = 1;
    try {
      result = command.call(link);
    } catch (const std::out_of_range&) {  // as the exported function sees a short answer
    }
    EXPECT_EQ(result, command.result) << command.request << ": " << command.answer;
    EXPECT_EQ(whole(), command.values) << command.request << ": " << command.answer;
  }
}

TEST_F(HydraulicBrake, TellsItsParametersInBothSizes) {
  link.Start();
  ecu.Answer("41", {"41 09 01 02 03 60 07 00 FF FF FF"});
  std::array<uint8_t, 10> set{};
  EXPECT_EQ(link.ReadParameterSet(set.data(), 5), 0);
  EXPECT_EQ(set, (std::array<uint8_t, 10>{9, 1, 2, 3, 0x60}));
  EXPECT_EQ(link.ReadParameterSet(set.data(), 10), 0);
  EXPECT_EQ(set, (std::array<uint8_t, 10>{9, 1, 2, 3, 0x60, 7, 0, 255, 255, 255}));
}

TEST_F(HydraulicBrake, OfOlderSoftwareTellsFiveParameters) {
  ecu.Answer("30 14", {"30 4B 4F 50 42 30 30 30 34"});
  link.Start();
  ecu.Answer("41", {"41 09 01 02 03 60"});
  std::array<uint8_t, 10> set{};
  EXPECT_EQ(link.ReadParameterSet(set.data(), 10), 0);
  EXPECT_EQ(set, (std::array<uint8_t, 10>{9, 1, 2, 3, 0x60}));
  EXPECT_EQ(ecu.CountSent("41"), 1);
}

TEST_F(HydraulicBrake, MakesUpNoTailForAShortAnswer) {
  const auto read = [this](const char* answer) {
    if (answer) ecu.Answer("41", {answer});
    Bytes set(10, 0xEE);
    const int result = link.ReadParameterSet(set.data(), 10);
    return std::to_string(result) + ": " + FakeDriver::ToHex(set);
  };
  const char *head = "41 09 01 02 03 60", *whole = "41 08 01 02 03 60 27 00 0C FF FF";
  const char* withoutTail = "2: 09 01 02 03 60 EE EE EE EE EE";
  link.Start();
  EXPECT_EQ(read(head), withoutTail);
  EXPECT_GT(ecu.CountSent("41"), 1) << "it is asked for again";
  read(whole);
  EXPECT_EQ(read(head), "0: 09 01 02 03 60 27 00 0C FF FF");

  link.WriteParameterSet2(Bytes(10).data(), 10);
  EXPECT_EQ(read(head), withoutTail) << "a write may have changed it";
  read(whole);
  ecu.SetSilent(true);
  Pass(5000);
  ecu.SetSilent(false);
  Pass(5000);
  EXPECT_EQ(read(head), withoutTail) << "it may be another vehicle";
}

TEST_F(HydraulicBrake, SendsNothingWhilePaused) {
  link.Start();
  Pass(500);
  link.PauseDynamic(false);
  link.PauseDynamic(true);
  link.PauseDynamic(true);
  link.PauseDynamic(false);
  Pass(10);
  ecu.ForgetSent();
  EXPECT_EQ(link.QuitSecurityAccess(), 1);
  EXPECT_TRUE(ecu.Sent().empty());
  link.PauseDynamic(false);
  Pass(500);
  EXPECT_FALSE(ecu.Sent().empty());
  EXPECT_EQ(ecu.CountSent("0F"), 0) << "it was reported as failed";
}

class SimulatedHydraulicBrake : public VehicleFixture<S> {};

TEST_F(SimulatedHydraulicBrake, IsDiagnosed) {
  Steer("hydraulic-brake value swing 0");
  Steer("hydraulic-brake value speed 14.3");
  Steer("hydraulic-brake fault");
  ASSERT_EQ(Connect(ConnectType::HydraulicBrake, 4), 0);
  Steer("hydraulic-brake fault 12 3 active 5");
  Pass(1500);
  EXPECT_STREQ(status.PartNumber, "9107074010");
  EXPECT_EQ(status.WheelSpeedRpm[0], 120);
  ASSERT_EQ(Faults().size(), 1u);
  EXPECT_EQ(Skarn32::ClearAllFaults(), 0);
  Pass(1000);
  EXPECT_TRUE(Faults().empty());

  EXPECT_EQ(Skarn32::Tractor_ABS_D_RequestPermission(), 0);
  EXPECT_EQ(WriteAndReadBack(0x70, 0x12, 0x34), 0);
  int events = 0;
  EXPECT_EQ(Skarn32::JEXU_ReadCounter(0x3A, &events), 0);
  EXPECT_EQ(events, 17);
  EXPECT_EQ(Skarn32::JEXU_ClearCounter(0x3B), 0);
  EXPECT_EQ(Skarn32::JEXU_ReadCounter(0x3A, &events), 0);
  EXPECT_EQ(events, 0);
  EXPECT_EQ(Skarn32::JEXU_WriteParmSet(1, 2, 3, 4, 5), 0);
  uint8_t set[10];
  EXPECT_EQ(
      Skarn32::JEXU_ReadParmSet2(set, set + 1, set + 2, set + 3, set + 4, set + 5, set + 6, set + 7, set + 8, set + 9),
      0);
  EXPECT_THAT(set, testing::ElementsAre(1, 2, 3, 4, 5, 7, 0, 255, 255, 255));
  Steer("hydraulic-brake refuse 2D");
  EXPECT_EQ(Skarn32::JEXU_ActivateParkBrake(1), 1);
}

// The accumulator takes 8 s and the parking brake 3 s, and both are confirmed alike.
TEST_F(SimulatedHydraulicBrake, ConfirmsAMovementByItsOwnAnswerOnly) {
  constexpr uint8_t Apply = 0, FrontAccumulator = 10;
  Steer("hydraulic-brake strict");
  ASSERT_EQ(Connect(ConnectType::HydraulicBrake, 4), 0);
  for (const int pause : {0, 400, 2500}) {
    Pass(12000);
    EXPECT_EQ(Skarn32::JEXU_DepleteAccumulators(FrontAccumulator), 1);
    Pass(pause);
    EXPECT_EQ(Skarn32::JEXU_ActivateParkBrake(Apply), 1) << pause << ": it has heard nothing of that";
  }
  Pass(12000);
  EXPECT_EQ(Skarn32::JEXU_ActivateParkBrake(Apply), 0);
}

TEST_F(SimulatedHydraulicBrake, MayBeTheAddOn) {
  ASSERT_EQ(Connect(ConnectType::HydraulicBrake, 5), 0);
  EXPECT_EQ(status.EcuTypeCode, 7);
  EXPECT_EQ(status.AddOnFlag, 1);
  EXPECT_STREQ(status.PartNumber, "9107085010");
  uint8_t page = 1, byte;
  EXPECT_EQ(Skarn32::ReadEEPROMData(0xC8, &page, &byte), 0);
  EXPECT_EQ(byte, 0x5A);
}

}  // namespace
