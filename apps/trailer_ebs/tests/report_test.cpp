#include <gtest/gtest.h>

#include "apps/common/translation.h"
#include "apps/trailer_ebs/faults/fault_table.h"
#include "apps/trailer_ebs/reports/eol_report.h"
#include "testing/fake_ecu.h"

namespace {

class EolReport : public ::testing::Test {
 protected:
  EolReport() {
    qstrcpy(status.TrailerManufacturer, "Norvik");
    qstrcpy(status.Vin, " 9ZZ ");
    qstrcpy(status.PartNumber, "9106302015");
    qstrcpy(status.SerialNumber, "000703001842");
    status.SensorCount = 2, status.ModulatorCount = 1, status.EcuOrientation = 1;
    findings.results = {
        .PressureTest = Outcome::NotApplicable, .SensorTest = Outcome::Passed, .LampTest = Outcome::NotPassed};
    findings.SensorMaxSpeed = {0, 0, 5.25001, 12};
    fake.faults = {{.Code = 255, .Fmi = 12, .Inactive = 0, .Count = 1},
                   {.Code = 1, .Fmi = 1, .Inactive = 1, .Count = 1}};
  }

  QString Printed(EolReportKind kind) const {
    QString text;
    const PrintReport report = EolReportPages(status, findings, kind);
    for (const auto& line : report.Lines())
      for (const auto& item : line) text += item.text.trimmed() + '|';
    return text;
  }

  FakeEcu fake;
  TrailerElectronicBrakeStatus status{};
  Findings findings;
};

TEST_F(EolReport, FileHoldsIdentityFaultsAndResults) {
  QStringList lines = QString(EolReportText(status, findings).Contents()).split("\r\n").mid(9);
  for (QString& line : lines)
    while (line.endsWith(' ')) line.chop(1);
  EXPECT_EQ(lines.join('\n').toStdString(), R"(Manufacturer         : Norvik
VIN                  : 9ZZ
Trailer Type         :
ABS System Config    : 2S/1M
ECU Revision         : N/A
Part Number          : 910-630-201-5
Serial Number        : 000703001842
Date of Manufacture  : N/A
ECU Orientation      : Facing Rear




Fault #  Description                            Status    SID FMI Count

  1      System error                           Active    255  12   1
  2      (No Description Available)             Stored    1    1    1




End-of-Line Test Results:

   Pressure Test   : Not Applicable

   Redundancy Test : Not Tested

   Sensor Test     : Passed

   Sensor               Max Speed (mph)
     c                  12.0
     d                  5.3

   Lamp Test       : Failed


)");
}

TEST_F(EolReport, SetsApartThatThereAreNoFaults) {
  fake.faults.clear();
  EXPECT_TRUE(EolReportText(status, findings)
                  .Contents()
                  .contains("Count\r\n\r\n\r\n\r\nNo Faults Detected - System OK\r\n\r\n\r\n\r\n\r\nEnd-of-Line"));
}

TEST_F(EolReport, PaperHoldsEitherFaultsOrResults) {
  const QString faults = Printed(EolReportKind::Faults), tests = Printed(EolReportKind::Tests);
  EXPECT_TRUE(faults.contains("Part Number:|910-630-201-5|") && faults.contains("1|System error|Active|255|12|1|"));
  EXPECT_FALSE(faults.contains("Lamp Test") || tests.contains("System error"));
  EXPECT_TRUE(
      tests.endsWith("Sensor Test   :|Passed|Sensor|Max Speed (mph)|c|12.0|d|5.3|"
                     "Height Sensor CD :|Not Calibrated|Lamp Test :|Failed|"))
      << qPrintable(tests);
}

TEST(FaultTable, EachFaultIsThereOnceWithItsRepairInEveryLanguage) {
  std::set<std::pair<int, int>> codes;
  for (const FaultRow& row : TrailerEbsFaults()) codes.emplace(row.sid, row.fmi);
  EXPECT_EQ(codes.size(), 276u);
  for (const int language : {Translation::French, Translation::Spanish}) {
    Translation::SetLanguage(language);
    for (const FaultRow& row : TrailerEbsFaults()) {
      EXPECT_NE(T(row.text), row.text);
      EXPECT_NE(T(RepairText(row.repair)), RepairText(row.repair)) << row.text;
    }
  }
  Translation::SetLanguage(Translation::Native);
}

}  // namespace
