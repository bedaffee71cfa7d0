#include "apps/hydraulic_abs_addon/add_on.h"

#include <QCheckBox>

#include "apps/framework/faults/fault_window.h"
#include "apps/hydraulic_abs/bleeding/bleed_procedure.h"
#include "apps/hydraulic_abs_addon/set_number_editor.h"
#include "apps/hydraulic_brake/shared/lamps_and_outputs.h"
#include "apps/hydraulic_brake/shared/system_check.h"
#include "apps/hydraulic_brake/tests/hydraulic_vehicle.h"
#include "testing/fault_texts.h"

namespace {

class AddOn : public HydraulicVehicle {
 protected:
  explicit AddOn(int vehicle = Vehicles::HydraulicBrakeAddOn) : HydraulicVehicle(AddOnVariant(), vehicle) {
    ecu.QuitSecurityAccess = [this, real = ecu.QuitSecurityAccess] { return ++accessEnds, real(); };
  }

  std::string WriteNumber(const char* number, const char* trouble = "") {
    frmReadParameterSet form(&window, window.Options());
    AwaitReading(form);
    form.findChild<QLineEdit*>("txtParmData0")->setText(number);
    Unit(trouble);
    Press(form, "cmdWrite");
    Unit("accept");
    return Told();
  }

  const Variant variant = AddOnVariant();
  int accessEnds = 0;
};

class AddOnProgramAtAPowerBrake : public AddOn {
 protected:
  AddOnProgramAtAPowerBrake() : AddOn(Vehicles::HydraulicBrake) {}
};

TEST_F(AddOn, OffersItsOwnFunctionsOnly) {
  Start();
  Pause(3000);
  Picture(window, "addon_main");
  EXPECT_THAT(Boxes(window), testing::IsSupersetOf({"ZORL-E", "9107085010", "06/23/2011", "123456", "KOPE0003"}));
  EXPECT_EQ(Boxes(window).size(), 21u);
  EXPECT_EQ(window.findChild<QAction*>("ATC_on"), nullptr);
  EXPECT_THAT(
      VisitMenus("addon_"),
      ElementsAre("Restart", "Faults: Fault Information", HasSubstr("Wheel Speed: "), "Counters: JEXU Counters",
                  "Air Gap Size: Air Gap Size", "Valves: Valve Activation ", "Lamps : Lamp Test",
                  "Relay: Activate Relay", HasSubstr("Engine Data Link: "),
                  "Miscellaneous Outputs: Actuate Miscellaneous Output", "Reset Memorized",
                  "Edit Parameters: Parameter Set Data", HasSubstr("Bleed Procedure: "), "Bus Monitor: Bus Monitor",
                  "Save EEPROM Data: Save EEPROM Data", "Display RAM Data: Display RAM Data", "Enable Broadcast",
                  "Disable Broadcast", "Request Component ID", "System Check Status: System Check Status",
                  HasSubstr("ABS Help: "), HasSubstr("Contents: "), HasSubstr("About: ")));
  EXPECT_EQ(Told(), "HLVNE*ZORLE*1234");
}

TEST_F(AddOn, SpeaksFrenchAndSpanish) {
  for (const auto language : {Translation::Spanish, Translation::French}) {
    Registry::SetLanguage(language);
    Start();
    EXPECT_THAT(Untranslated(variant), IsEmpty());
  }
  WholePicture(window, "addon_fr_main");
  VisitMenus("addon_fr_");
}

TEST_F(AddOn, HandsAHydraulicAbsOver) {
  Unit("memory answers 8 00 07 00 00");
  window.Start();
  EXPECT_FALSE(window.isVisible());
  EXPECT_THAT(Told(), HasSubstr("The file ZORL.exe is missing."));
}

TEST_F(AddOn, HasFaultsAndRepairsOfItsOwn) {
  const auto& faults = variant.faults;
  EXPECT_EQ(faults.rows.size(), 129u);
  ExpectTranslated(faults);
  EXPECT_EQ(Faults::Name(faults, {.Code = 158, .Fmi = 4}), "Unidentified Fault");
  EXPECT_EQ(Faults::Name(faults, {.Code = 231, .Fmi = 2}), "J1939 Communication - Bus error");
  EXPECT_EQ(faults.repairText(114), "Check the alternator and the battery.");

  Unit("memory EEPROM 104 FF");
  Start();
  frmFaults form(&window, faults);
  Pause(1000);
  EXPECT_EQ(Text(form, "txtRepair"),
            "Check the sensor wiring and connectors for intermittent contact.  Replace the sensor and/or sensor wiring "
            "if necessary.")
      << "brake chatter";
  EXPECT_EQ(Told(), "");
}

TEST_F(AddOn, WritesOnlyAValidSetNumberAndEndsTheAccess) {
  constexpr const char* Range = "Parameter Set Number is outside the valid range (0-254).";
  const struct {
    const char *number, *trouble, *told, *held = "0C";
    int accessEnds = 1;
  } cases[] = {
      {"255", "", Range},
      {"-1", "", Range},
      {"7.5", "", Range},
      {"", "", Range},
      {"7", "refuse 06", "Password Failed.", "0C", 0},
      {"7", "refuse 2C", "Unable to Download Parameter Set Number!"},
      {"0", "refuse 41", "Verify Failed!  Please try downloading again.", "00"},
      {"254", "", "Download Complete.", "FE"},
  };
  Start();
  for (const auto& test : cases) {
    EXPECT_EQ(WriteNumber(test.number, test.trouble), test.told) << test.number;
    EXPECT_EQ(Unit("memory answers 0x41").substr(0, 2), test.held) << test.number;
    EXPECT_EQ(std::exchange(accessEnds, 0), test.accessEnds) << test.number;
  }
}

TEST_F(AddOn, NeedsNoRevisionForItsSetNumber) {
  Unit("refuse 30");
  Start();
  EXPECT_EQ(WriteNumber("3"), "Download Complete.");
}

TEST_F(AddOnProgramAtAPowerBrake, ChangesNothingButTheSetNumber) {
  Start();
  EXPECT_EQ(WriteNumber("3", "refuse 41"), "Unable to Download Parameter Set Number!");
  EXPECT_EQ(Unit("memory answers 0x41"), "09 00 00 00 60 07 00 FF FF FF");
  EXPECT_EQ(WriteNumber("3"), "Download Complete.");
  EXPECT_EQ(Unit("memory answers 0x41"), "03 00 00 00 60 07 00 FF FF FF");
}

TEST_F(AddOn, EndsTheAccessAfterResetAndSystemCheck) {
  Start();
  const auto* learned = window.findChild<QCheckBox*>("chkRetarderMemorized");
  EXPECT_TRUE(learned->isChecked());
  Choose("reset memorized");
  EXPECT_TRUE(Until([&] { return !learned->isChecked(); }));
  EXPECT_EQ(accessEnds, 1);

  frmSystemCheckStatus form(&window, variant.accessEnd);
  AwaitReading(form);
  Press(form, "cmdSetStatusFlag");
  EXPECT_EQ(Text(form, "txtStatus"), "Set");
  EXPECT_EQ(accessEnds, 2);
}

TEST_F(AddOn, CountsAndDrivesWhatItHas) {
  Unit("memory answers 0x34 0C 00 60 EA");
  Start();
  frmJEXUCounters counters(&window, variant.counters);
  AwaitReading(counters);
  EXPECT_THAT(Boxes(counters), ElementsAre("1.08", "10000", "300", "12", "17", "500", "1000"));

  Watch(ecu.Tractor_ABS_D_MiscComponentCtl);
  frmMiscOutputs outputs(&window, variant.outputs);
  for (int output = 0; output < 4; ++output) {
    Click(outputs, "optValve" + QString::number(output));
    Press(outputs, "cmdSend");
  }
  EXPECT_THAT(sent, ElementsAre(17, 23, 21, 10));
  EXPECT_EQ(Text(outputs, "txtStatus"), "Activating Retarder Relay  Complete");
}

// It has no serial number by which it could be known again.
TEST_F(AddOn, IsBledOnceTheIgnitionIsOnAgain) {
  Start();
  Dialogs::answers.message = [this](const Dialogs::Shown& question) {
    if (!question.text.startsWith("Turn engine off")) return true;
    Unit("silent");
    Pause(5000);
    Timer::Once(&window, 2000, [this] { Unit("back"); });
    return true;
  };
  frmZORLBleed bleeding(&window);
  Press(bleeding, "cmdOK");
  EXPECT_EQ(Text(bleeding, "txtStatus"), "Activating Pump...  Complete");
}

TEST_F(AddOn, DumpsBothPagesAlsoAtASecondTry) {
  Start();
  ecu.ReadEEPROMData = [real = ecu.ReadEEPROMData, missed = false](uint16_t address, uint8_t* page,
                                                                   uint8_t* byte) mutable {
    const int result = real(address, page, byte);
    return address == 0x1C8 && !std::exchange(missed, true) ? 1 : result;
  };
  Unit("refuse EEPROM 1");
  const auto dump = SavedBy([&] { Choose("save eeprom"); });
  const std::string half = "00  00  00  00  00  00  00  00      ";
  EXPECT_THAT(dump, HasSubstr("ZORL-E EEPROM data for vehicle 123456 on "));
  EXPECT_THAT(dump, HasSubstr("\r\n0     00  ??    00  "));
  EXPECT_THAT(dump, HasSubstr("\r\nC0    " + half + "08  00"));
  EXPECT_THAT(dump, HasSubstr("\r\n1C0   " + half + "5A  00"));
  EXPECT_EQ(std::ranges::count(dump, '\n'), 4 + 32);
}

}  // namespace
