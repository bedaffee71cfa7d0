#include <QCheckBox>

#include "apps/hydraulic_brake/tests/power_brake_vehicle.h"

namespace {

const std::string NoLauncher = "|Could not locate the Halvane DURNO Main executable.";

TEST_F(PowerBrake, HandsOverWhatIsNoPowerBrake) {
  const struct {
    const char *steering, *next;
  } cases[] = {{"memory answers 8 00 09 00 01", nullptr},
               {"memory answers 8 00 07 00 01", "ZORL_E.exe"},
               {"memory answers 8 00 07 00 00", "ZORL.exe"},
               {"memory answers 8 00 03 00 01", "ZORL.exe"},
               {"memory answers 8 00 08 00 00; silent", "ZORL.exe"}};
  for (const auto& [steering, next] : cases) {
    Unit(steering);
    frmJEXU program(PowerBrakeVariant());
    program.Start();
    EXPECT_EQ(program.isVisible(), !next) << steering;
    EXPECT_EQ(Told(), next ? "The file " + std::string(next) + " is missing." + NoLauncher : "") << steering;
  }
}

TEST_F(PowerBrake, StaysWithTheIgnitionOffButNotAtAnotherEcu) {
  Start();
  Unit("silent");
  Choose("restart");
  EXPECT_TRUE(window.isVisible());
  EXPECT_EQ(Text(window, "txtSerialNum"), "N/A");
  EXPECT_FALSE(Offers("valve"));
  Recover();
  EXPECT_EQ(Text(window, "txtSerialNum"), "00123456");
  EXPECT_EQ(Told(), "");

  Unit("memory answers 8 00 07 00 01");
  Choose("restart");
  EXPECT_FALSE(window.isVisible());
  EXPECT_EQ(Told(), "The file ZORL_E.exe is missing." + NoLauncher);
}

TEST_F(PowerBrake, IsRecognisedWithoutARevisionAsTheOldest) {
  Unit("refuse 30");
  Start();
  EXPECT_EQ(Text(window, "txtECUType"), "JEXU (12V)");
  EXPECT_EQ(Text(window, "txtSWRev"), "N/A");
  EXPECT_TRUE(Offers("valve"));
  EXPECT_FALSE(Offers("refresh") || Offers("configure"));
}

TEST_F(PowerBrake, IsIdentifiedInOneConnectAlsoWithGaps) {
  const struct {
    const char *steering, *revision = "KOPC0001";
  } cases[] = {
      {""}, {"cut 02 1 1600"}, {"cut 14 5 1600"}, {"memory answers 8 00 00 00 00"}, {"accept; refuse 30", "N/A"}};
  for (const auto& [steering, revision] : cases) {
    const int before = window.Connects();
    Unit(steering);
    Timer::Once(&window, 2000, [this] { Unit("memory answers 8 00 08 00 00"); });  // its type, some time after power on
    window.Start();
    Pause(20000);
    EXPECT_EQ(window.Connects() - before, 1) << steering;
    EXPECT_EQ(Text(window, "txtSWRev"), revision) << steering;
    EXPECT_EQ(Text(window, "txtSerialNum"), "00123456") << steering;
    EXPECT_TRUE(Offers("valve")) << steering;
  }
  EXPECT_EQ(Told(), "");
}

TEST_F(PowerBrake, ShowsNoParkingBrakeWhoseSwitchIsUnknown) {
  const struct {
    const char *steering, *parkingBrake;
  } cases[] = {{"refuse 30", "N/A"},
               {"refuse 41", "N/A"},
               {"memory answers 0x41 09 00 00 00 40", "N/A"},
               {"refuse 41; memory answers 0x30 4B 4F 50 42 30 30 30 34", "Released"}};
  for (const auto& [steering, parkingBrake] : cases) {
    Unit(QString("accept;") + steering);
    Start();
    Pause(10000);
    EXPECT_EQ(Text(window, "txtParkingBrake"), parkingBrake) << steering;
  }
}

TEST_F(PowerBrake, OwesTheBroadcastUntilItIsSwitchedOffAgain) {
  Start();
  Choose("broadcast off");
  Unit("cut 09 1 5000");
  Choose("broadcast on");
  Recover();
  EXPECT_TRUE(Shows("txtRoadSpeed", " 0"));

  Unit("refuse 09");
  Choose("broadcast on");
  Choose("broadcast off");
  Unit("accept; heard FE 88 09 01");
  Pause(10000);
  EXPECT_EQ(Unit("heard FE 88 09 01"), "0");
}

TEST_F(PowerBrake, ShowsNothingThatWasNotTold) {
  Start();
  Choose("broadcast off");
  Unit("refuse RAM 6; refuse RAM 7; refuse RAM 8; refuse RAM 0x17");
  Choose("restart");
  ASSERT_TRUE(Shows("txtRPM3", "< 9"));
  for (const char* box : {"txtFootBrake", "txtParkingBrake", "txtFAPressure", "txtLowFluid", "txtRoadSpeed",
                          "txtBatteryVolts", "txtABSLamp", "txtATCEngine", "txtPBStatus"})
    EXPECT_EQ(Text(window, box), "N/A") << box;
  EXPECT_EQ(Panel(2), "");

  Unit("refuse 09");
  Choose("broadcast on");
  EXPECT_EQ(Panel(1), "Enable Broadcast: Critical Error!!");
  Unit("accept");
  Choose("broadcast on");
  Choose("ATC_off");
  EXPECT_TRUE(Until([&] { return Panel(2) == "ATC Disabled"; }));
}

TEST_F(PowerBrake, ShowsWhatIsBroadcastOnlyWhileItComes) {
  Start();
  Unit("refuse 09");
  Choose("broadcast off");
  EXPECT_EQ(Panel(1), "Disable Broadcast: Critical Error!!");
  Pause(2000);
  EXPECT_EQ(Text(window, "txtRoadSpeed"), " 0");

  Unit("accept");
  Choose("broadcast off");
  Pause(2000);
  for (const char* box : {"txtRoadSpeed", "txtBatteryVolts", "txtABSLamp", "txtABSBrake", "txtABSRetarder",
                          "txtATCSwitch", "txtATCLamp", "txtATCBrake", "txtATCEngine", "txtPBStatus"})
    EXPECT_EQ(Text(window, box), "N/A") << box;
  EXPECT_EQ(Panel(2), "");
}

TEST_F(PowerBrake, ShowsLiveValues) {
  const struct {
    const char *steering, *box, *text;
  } cases[] = {
      {"memory RAM 7 3C 00", "txtFootBrake", "Off"},
      {"memory RAM 7 3D 00", "txtFootBrake", "Out of range"},
      {"memory RAM 7 2C 01", "txtFootBrake", "On"},
      {"memory RAM 6 28 0A", "txtParkingBrake", "Applied"},
      {"memory RAM 6 C4 09", "txtParkingBrake", "Out of range"},
      {"memory RAM 8 70 00", "txtFAPressure", "30"},
      {"", "txtRAPressure", "1908"},
      {"memory RAM 0x17 00 05", "txtLowFluid", "Low"},
      {"", "txtSecondaryBrake", "On"},
      {"memory RAM 0x11 6E 00", "txtRPM0", " 10"},
      {"", "txtMPH0", "1.2"},
      {"memory RAM 0x13 4C 04", "txtRPM1", " 100"},
      {"memory RAM 0x12 28 05", "txtRPM2", " 120"},
      {"value speed 30", "txtMPH3", "30.0"},
      {"", "txtRoadSpeed", " 30"},
      {"", "txtABSLamp", "On"},
      {"", "txtStoredFaults", "Yes"},
  };
  Unit("value swing 0");
  Start();
  for (const auto& [steering, box, text] : cases) {
    Unit(steering);
    EXPECT_TRUE(Shows(box, text)) << steering;
  }
}

TEST_F(PowerBrake, ReadsItsSwitchesAsRevisionAndParametersSay) {
  const struct {
    const char *revision, *secondaryBrake, *parkingBrake;
    bool isEditable;
  } cases[] = {{"KOPB0003", "", "Released", false},
               {"KOPB0004", "On", "Released", false},
               {"KOPB0005", "Off", "Released", false},
               {"kopc0001", "Off", "Applied", true}};
  Unit("memory answers 0x41 09 00 00 00 40 27 00 FF FF FF");
  Start();
  for (const auto& test : cases) {
    Revise(test.revision);
    EXPECT_TRUE(Shows("txtParkingBrake", test.parkingBrake)) << test.revision;
    EXPECT_TRUE(Shows("txtLowFluid", "OK "));
    EXPECT_EQ(Text(window, "txtSecondaryBrake"), test.secondaryBrake) << test.revision;
    EXPECT_EQ(Offers("refresh"), test.isEditable) << test.revision;
    EXPECT_EQ(Offers("configure"), test.isEditable) << test.revision;
  }
}

TEST_F(PowerBrake, ForgetsTheRetarderRelayAndKeepsItsAccess) {
  Start();
  const auto* learned = window.findChild<QCheckBox*>("chkRetarderMemorized");
  EXPECT_TRUE(learned->isChecked());
  ecu.QuitSecurityAccess = [] { return ADD_FAILURE(), 0; };
  Choose("reset memorized");
  EXPECT_EQ(Panel(1), "Learned components reset OK");
  EXPECT_TRUE(Until([&] { return !learned->isChecked(); }));
}

TEST_F(PowerBrake, DoesNotTakeAnUntoldRetarderRelayForAForgottenOne) {
  Unit("refuse EEPROM 0x5D; refuse 23");
  Start();
  Choose("reset memorized");
  EXPECT_EQ(Panel(1), "Unable to reset learned components");
}

TEST_F(PowerBrake, ServesEachMenuEntry) {
  Start();
  Pause(3000);
  Picture(window, "jexu_main");
  EXPECT_THAT(VisitMenus("jexu_"),
              testing::IsSupersetOf(
                  {"Faults: Fault Information", "Counters: JEXU Counters", "Air Gap Size: Air Gap Size",
                   "Pre-Charge Pressure: Pre-Charge Pressure", "Valves: Valve Activation ", "Lamps : Lamp Test",
                   "Relay: Activate Relay", "Miscellaneous Outputs: Actuate Miscellaneous Output",
                   "Actuate Parking Brake: Parking Brake", "Read Parameters: Parameter Set Data",
                   "Write Parameters: Download Parameter Set", "Configurable Parameters: Configure Parameters",
                   "Deplete Accumulators: Drain Accumulators", "Clear EOL Bit On Replacement ECU: System Check Status",
                   "Save EEPROM Data: Save EEPROM Data", "Display RAM Data: Display RAM Data",
                   "Hardware Settings: Hardware Settings", "System Check Status: System Check Status"}));
  EXPECT_THAT(Told(), testing::EndsWith("personal injury or death.|Parameters Refreshed Successfully|Drain Reservoir "
                                        "Command Sent.|HLVNE*JEXU**1234|Retarder Disable Relay has been enabled."));
}

TEST_F(PowerBrake, SpeaksFrenchAndSpanishOnASmallScreen) {
  for (const auto language : {Translation::Spanish, Translation::French}) {
    Registry::SetLanguage(language);
    Start();
    Pause(3000);
    const auto name = language == Translation::French ? "jexu_fr_" : "jexu_es_";
    WholePicture(window, name + QString("main"));
    EXPECT_THAT(Untranslated(PowerBrakeVariant()), IsEmpty());
    EXPECT_THAT(VisitMenus(name), testing::Each(testing::Not(testing::EndsWith("M Data")))) << "the dump and the RAM";
    Choose("broadcast on");
    EXPECT_THAT(Told(), testing::Not(HasSubstr("Do not work under"))) << "the warning is translated piece by piece";
  }
}

}  // namespace
