#include <QDir>

#include "apps/trailer_abs/inspection_report.h"
#include "apps/trailer_abs/plant_settings.h"
#include "apps/trailer_abs/tests/simulated_trailer.h"
#include "apps/trailer_abs/tests/trailer_record.h"
#include "apps/trailer_abs/trailer_faults.h"
#include "testing/fake_ecu.h"

namespace {

Inspection Inspected() {
  Inspection inspection{.time = {{2024, 3, 5}, {14, 7}},
                        .info = {.vin = "1HT12345", .employee = "AL", .plantLocation = "PLANT 2", .oem = "ROADFRAME"},
                        .status = Record("NUPD", 2, 2),
                        .hasLargeNotebook = true,
                        .results = {.sensors = {{{.maxRpm = 1234, .order = 1}}},
                                    .orientation = {{false, Facing::Rear}},
                                    .valves = {ValveTestResult::Tested, ValveTestResult::Error}}};
  inspection.status.CurrentKm = 16090;
  inspection.status.ServiceKm = -1;
  inspection.status.RevsPerMile = 502;
  return inspection;
}

TEST(Inspection, IsLaidOutAsAFile) {
  FakeEcu fake;
  fake.faults = {{.Mid = 137, .Code = 3, .Fmi = 1, .IsSid = 1, .Inactive = 1, .Count = 2},
                 {.Mid = 137, .Code = 8, .Fmi = 14, .IsSid = 1, .Inactive = 0, .Count = 1}};
  const auto text =
      QString(InspectionText(Inspected(), TrailerFaults()).Contents()).replace(QRegularExpression(" *\r"), "");
  EXPECT_EQ(text.toStdString(), R"(

Halvane DURNO ABS Fault Report


Date : March 5, 2024
Time : 2:07 PM


Plant Location       : PLANT 2
VIN                  : 1HT12345
Employee Information : AL
OEM                  : ROADFRAME
ABS System Config    : 2S/2M
ECU Revision         : NUPD
Part Number          : 910-403-218-0
Serial Number        : 0012345678
Date of Manufacture  : N/A
Current Miles        : 10,000.0
Service Miles        : N/A
Tire Calibration     : 502.0


Fault #  Description                            Status    SID FMI Count

  1      Sensor BU1 air gap too large           Stored    3    1    2
  2      (No Description Available)             Active    8    14   1



Sensor Test Results: Failed

    Sensor Orientation :  Facing Rear

Sensor                  Max RPM                  Order

YE1                     1,234.0                  1
YE2                      N/A
BU1                      < 7
BU2                      N/A



Valve Tests Performed:

Valve                   Status (Tested / Not Tested / NA)

Yellow                  Tested
Blue                    Error During Test
Red                     N/A
)");
}

TEST(Inspection, IsPrintedWithTheSameValues) {
  FakeEcu fake;
  auto inspection = Inspected();
  inspection.hasLargeNotebook = false;
  const auto printed = [&] {
    QString text;
    const auto pages = InspectionPages(inspection, TrailerFaults());
    for (const auto& line : pages.Lines())
      for (const auto& item : line) text += item.text + "|";
    return text;
  };
  for (const char* part :
       {"%page|VIN:|1HT12345|Employee Information:|AL|ABS System Configuration:|2S/2M|",
        "|No Faults Detected - System OK|Sensor Test Results: Failed|", "|YE1|1,234.0|1|", "|Blue|Error during Test|"})
    EXPECT_THAT(printed(), Has(part));
  SetLinkUp(false);
  EXPECT_THAT(printed(), Not(Has("System OK")));
}

TEST_F(Truck, NamesItsReportSafelyAndReplacesNoneUnasked) {
  const QDir folder(SuiteRoot::ProgramFolder());
  In("save", [&] {
    Find<QLineEdit>("txtVIN")->insert("../x");
    EXPECT_EQ(Shown("txtVIN"), "x");
    Find<QLineEdit>("txtVIN")->setText("../../");  // as from a notebook
    Click("cmdOK");
  });
  EXPECT_THAT(Said(), ElementsAre("File saved successfully."));
  const QString first = Contents(folder.filePath("00123456.txt"));
  EXPECT_THAT(first, Has("Sensor YE1 open circuit"));

  Dialogs::answers.message = [&](const Dialogs::Shown& shown) { return messages << shown.text, false; };
  In("save", [&] {
    Type("txtEmployee", "OTHER");
    Click("cmdOK");
  });
  EXPECT_THAT(Said(), ElementsAre(Has("00123456.txt already exists.")));
  EXPECT_EQ(Contents(folder.filePath("00123456.txt")), first);

  QFile::copy(folder.filePath("00123456.txt"), folder.filePath("Tipper.txt"));
  In("save", [&] {
    Type("txtVIN", "tipper");
    Click("cmdOK");
  });
  EXPECT_THAT(Said(), ElementsAre(Has("Tipper.txt already exists.")));

  Dialogs::answers.folder = [&] { return folder.filePath("missing"); };
  In("save", [&] {
    Click("cmdBrowse");
    Click("cmdOK");
  });
  EXPECT_THAT(Said(), ElementsAre(Has("An error occurred while saving")));
}

TEST_F(Truck, ReportsNothingOfATrailerThatComesWhileItReads) {
  ASSERT_TRUE(Until([&] { return Shown("txtCurrentMiles").startsWith("9"); }));
  ecu.Trailer_ABS_KWP_SwitchDiagMode = [send = ecu.Trailer_ABS_KWP_SwitchDiagMode,
                                        isFirst = true](uint8_t mode) mutable {
    const int result = send(mode);
    if (mode == 1 || !std::exchange(isFirst, false)) return result;
    Unit("silent");
    Clock::Sleep(3000);
    for (const char* other : {"memory EEPROM 61 99 99", "value distance 200000", "fault 3 1 active", "back"})
      Unit(other);
    Clock::Sleep(5000);
    return result;
  };
  EXPECT_THAT(SavedReport().simplified(), testing::AllOf(Has("0012345678"), Has("Current Miles : 9"),
                                                         Has("could not be read"), Not(Has("air gap"))));
}

TEST_F(Truck, ReportsNoFaultOfATrailerThatCameAndWentWithoutARestart) {
  In("faults", [&] {
    Unit("silent");
    Pause(3000);
    for (const char* other : {"memory EEPROM 61 99 99", "fault 3 1 active", "back"}) Unit(other);
    Pause(5000);
    Unit("silent");
    Pause(3000);
    window.findChild<frmErr*>()->close();
    InDialog([&] { Click("cmdSave"); }, [&] { Click("cmdOK"); });
  });
  EXPECT_THAT(Contents(SuiteRoot::ProgramFolder() + "/00123456.txt"),
              testing::AllOf(Has("could not be read"), Not(Has("air gap"))));
}

TEST_F(OlderTrailer, ReportsALastingFaultRightAfterAClear) {
  const QString file = SuiteRoot::ProgramFolder() + "/00876543.txt";
  In("faults", [&] {
    for (const int pause : {0, 300, 600, 900}) {  // at several places of the poll cycle
      Pause(pause);
      Click("cmdClearAll");
      InDialog([&] { Click("cmdSave"); }, [&] { Click("cmdOK"); });
      EXPECT_THAT(Contents(file), Has("Unexpected system detected")) << pause;
    }
  });
}

TEST_F(OlderTrailer, ReportsALastingFaultThatIsToldLate) {
  Unit("late 200");
  In("faults", [&] {
    Click("cmdClearAll");
    InDialog([&] { Click("cmdSave"); }, [&] { Click("cmdOK"); });
  });
  EXPECT_THAT(Contents(SuiteRoot::ProgramFolder() + "/00876543.txt"), Has("Unexpected system detected"));
}

TEST_F(Truck, GivesNoAllClearWithARefusedFaultWord) {
  Unit("refuse EEPROM 26");
  EXPECT_TRUE(Shows("txtStoredFaults", "Yes"));
  EXPECT_TRUE(Shows("txtExistingFaults", "N/A"));
  EXPECT_THAT(SavedReport(), testing::AllOf(Has("Sensor YE1 open circuit"), Has("The faults could not be read.")));
}

TEST_F(OlderTrailer, OffersPlantAndOemAsTheyWereSaved) {
  In("plant", [&] {
    Type("editOEM", "BOX-LINE 12345");
    {
      const FullDisk full(1);
      Click("SaveButton");
    }
    Click("SaveButton");  // there is no plant to delete
  });
  EXPECT_THAT(Said(), ElementsAre(Has("could not be saved"), Has("have been saved")));
  In("print", [&] {
    EXPECT_EQ(Shown("txtOEM"), "BOXLINE 12");
    Click("cmdOK");
  });
  EXPECT_THAT(Said(), ElementsAre(Has("printer")));
  EXPECT_THAT(SavedReport(), Not(Has("OEM"))) << "its notebook is small";
}

}  // namespace
