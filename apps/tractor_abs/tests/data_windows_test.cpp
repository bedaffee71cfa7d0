#include <gtest/gtest.h>

#include <QCheckBox>
#include <QFile>
#include <QLineEdit>
#include <QPushButton>

#include "apps/tractor_abs/esc_data.h"
#include "apps/tractor_abs/memorized_data.h"
#include "apps/tractor_abs/rsa_counters.h"
#include "apps/tractor_abs/rsa_parms.h"
#include "apps/tractor_abs/rsc_data.h"
#include "apps/tractor_abs/tests/fake_abs.h"
#include "apps/tractor_abs/tire_size.h"
#include "testing/windows.h"

namespace {

QString TextOf(const QWidget& window, const QString& box) { return window.findChild<QLineEdit*>(box)->text(); }

// All value boxes of a window by the order of their numbers, such as txtCount0 and txtCount1.
QStringList TextsOf(const QWidget& window, const QString& name) {
  QStringList texts;
  while (const auto* box = window.findChild<QLineEdit*>(name + QString::number(texts.size()))) texts << box->text();
  return texts;
}

// Opens a window as the technician sees it once its values have come.
void Open(MemoryForm& window) {
  window.show();
  while (!window.IsRead()) Pause(10);
  Pause(500);
}

TEST(TireSize, IsShownInBothUnits) {
  FakeAbs fake;
  fake.eeprom = {{12, 0x2928}};
  fake.unreadable = {13};
  frmTireSize window(nullptr);
  Open(window);
  EXPECT_EQ(TextsOf(window, "txtTireSizeMM"), QStringList({"1000", "1025", "N/A"}));
  EXPECT_EQ(TextsOf(window, "txtTireSizeInches"), QStringList({"39.4", "40.4", "N/A"}));
  Pictures(window, "tire_size");
}

TEST(RsaCounters, LieWhereTheSoftwareKeepsThem) {
  FakeAbs fake;
  for (uint16_t address = 0; address < 256; ++address) fake.eeprom[address] = address;
  const std::pair<const char*, QStringList> cases[] = {{"N620", {" 71", " 202", " 201", " 200"}},
                                                       {"N441", {" 71", " 72", " 73"}},
                                                       {"N440", {" 67", " 68", " 69", " 70", " 71"}}};
  for (const auto& [software, counts] : cases) {
    qstrcpy(absStatus.SoftwareId, software);
    frmRSACounters window(nullptr);
    Open(window);
    EXPECT_EQ(TextsOf(window, "txtCount"), counts) << software;
    Pictures(window, QString("rsa_counters_") + software);
  }
}

TEST(RscData, FollowsTheEcuWhileItIsLinked) {
  FakeAbs fake;
  fake.eeprom = {{72, 0x0102}, {73, 3}};
  absStatus.RscBrakeControl = 1;
  absStatus.RscEngineControl = 3;
  absStatus.AccelerometerVoltage = 2.76;
  frmRSCData window(nullptr);
  Open(window);
  const auto shown = [&] {
    return QStringList({TextOf(window, "txtRSCEngineCount"), TextOf(window, "txtRSCBrake"),
                        TextOf(window, "txtRSCEngine"), TextOf(window, "txtAccelSensorVolts")});
  };
  const auto* volts = window.findChild<QLineEdit*>("txtAccelSensorVolts");
  EXPECT_EQ(shown(), QStringList({" 258", "Active", "N/A", "2.76"}));
  EXPECT_EQ(volts->palette().color(QPalette::Base), Qt::green);
  Pictures(window, "rsc_data");

  absStatus.AccelerometerVoltage = 2.77;
  Pause(500);
  EXPECT_EQ(volts->palette().color(QPalette::Base), Qt::red);
  SetLinkUp(false);
  Pause(500);
  EXPECT_EQ(shown(), QStringList({" 258", "N/A", "N/A", "N/A"}));
}

TEST(MemorizedData, HasABoxForEachComponent) {
  FakeAbs fake;
  absStatus.MemorizedComponents = 0x8004;
  frmMemorizedData window(nullptr);
  QStringList ticked;
  for (const auto* box : window.findChildren<QCheckBox*>())
    if (box->isChecked()) ticked << box->text();
  EXPECT_EQ(ticked, QStringList({"Engine Data Link", "Trailer Warning Lamp"}));
  Pictures(window, "memorized_data");
}

class EscData : public ::testing::Test {
 protected:
  EscData() {
    for (uint16_t address = 0; address < 256; ++address) fake.eeprom[address] = 0;
    fake.eeprom[160] = 0x4B20;
    fake.eeprom[176] = 0x3634;
    fake.eeprom[233] = 0x2010;
    fake.ram = {{60, 0xFF9C}};
    absStatus.EscLearningState = 0x81;
  }
  FakeAbs fake;
};

TEST_F(EscData, IsShownAndSaved) {
  fake.unreadable = {3, 178};
  frmESCData window(nullptr);
  auto* save = window.findChild<QPushButton*>("cmdSave");
  EXPECT_FALSE(save->isEnabled());
  Open(window);
  EXPECT_EQ(TextOf(window, "txtSASOffset"), "-10.0");
  EXPECT_EQ(TextOf(window, "txtLateralAccel"), "N/A");  // not read
  EXPECT_EQ(TextOf(window, "txtWheelbase"), "236");
  EXPECT_EQ(TextOf(window, "txtMaxAngleLeft") + TextOf(window, "txtMaxAngleRight"), "540520");
  EXPECT_EQ(TextOf(window, "txtSteerRatioCurve0") + TextOf(window, "txtReliance0"), "16.09");
  EXPECT_TRUE(window.findChild<QCheckBox*>("chkLearningState7")->isChecked());
  Pictures(window, "esc_data");

  const QString name = qEnvironmentVariable("SUITE_ROOT") + "/esc.txt";
  Dialogs::answers.saveFile = [&](const SaveRequest& request) {
    EXPECT_EQ(request.name, "123456");
    return name;
  };
  save->click();
  QFile file(name);
  ASSERT_TRUE(file.open(QFile::ReadOnly));
  const auto lines = QString(file.readAll()).split("\r\n");
  for (const char* line :
       {"Part Number :   446 004 320 0", "Wheelbase :             236",
        "                            Left          Right", "Max Steering Angle:         540           520",
        "Curve Counter, All:         N/A           N/A", "Steering Ratio Curve:       16.0          9",
        "00       0000  0000  0000  ????  0000  0000  0000  0000  ",
        "A0       4B20  0000  0000  0000  0000  0000  0000  0000  "})
    EXPECT_TRUE(lines.contains(line)) << line << "\n" << lines.join('\n').toStdString();

  window.findChild<QPushButton*>("cmdPrint")->click();
  EXPECT_TRUE(fake.messages.value(0).contains("The report was saved as"));
}

TEST_F(EscData, IsReadOnWhenTheLinkComesBack) {
  auto& read = ecu.ReadRAMData;
  read = [memory = read, lost = false](uint8_t address, uint8_t* low, uint8_t* high) mutable {
    if (std::exchange(lost, true)) return memory(address, low, high);
    SetLinkUp(false);
    return 1;
  };
  frmESCData window(nullptr);
  while (LinkIsUp()) Pause(10);
  EXPECT_EQ(TextOf(window, "txtSASOffset"), "N/A");
  SetLinkUp(true);
  Open(window);
  EXPECT_EQ(TextOf(window, "txtSASOffset"), "-10.0");
}

class RsaParameters : public ::testing::Test {
 protected:
  RsaParameters() {
    for (uint16_t address = 0; address <= 17; ++address) fake.eeprom[address] = 0;
    fake.eeprom[0] = 0x0353;
    fake.eeprom[2] = 0xFF5A;
    fake.eeprom[9] = 0x00A5;
  }
  void Type(QWidget& window, const QString& box, const char* text) { window.findChild<QLineEdit*>(box)->setText(text); }

  FakeAbs fake;
};

TEST_F(RsaParameters, AreWrittenWhereTheyWereChanged) {
  frmRSAParms window(nullptr);
  Pause(10);
  EXPECT_EQ(TextOf(window, "txtDecelThresh"), "0.3");
  EXPECT_EQ(TextOf(window, "txtMinDur"), "0.5");
  EXPECT_EQ(TextOf(window, "txtCriticalLatAccel"), "255");
  EXPECT_EQ(TextOf(window, "txtAddr9"), "00A5");
  Pictures(window, "rsa_parms");

  auto* save = window.findChild<QPushButton*>("cmdSave");
  for (const char* box : {"txtMaxLatAccel", "txtDelayTime", "txtTimeBeforeXmit", "txtVehMass"}) Type(window, box, "2");
  for (const char* wrong : {"101", "nan"}) {
    fake.messages.clear();
    Type(window, "txtRSA2", wrong);
    save->click();
    EXPECT_EQ(fake.messages, QStringList("Edit RSA/RSC Parameters: Second RSA Level out of range.\nRange: 0 - 100"));
    EXPECT_TRUE(fake.writes.empty());
  }

  Type(window, "txtRSA2", "80");
  Type(window, "txtCriticalLatAccel", "2.9");
  Type(window, "txtAddr9", "abcd");
  save->click();
  EXPECT_EQ(fake.messages.size(), 1);
  EXPECT_EQ(fake.eeprom[0], 0x0353);
  EXPECT_EQ(fake.eeprom[2], 0xF65A);
  EXPECT_EQ(fake.eeprom[3], 0x5000);
  EXPECT_EQ(fake.eeprom[9], 0xABCD);
  EXPECT_EQ(fake.eeprom[17], 0xAB + 0xCD + 1);
}

TEST_F(RsaParameters, CannotBeSavedWhenTheyWereNotRead) {
  fake.unreadable = {4};
  frmRSAParms window(nullptr);
  Pause(10);
  EXPECT_FALSE(window.findChild<QPushButton*>("cmdSave")->isEnabled());
  EXPECT_EQ(TextOf(window, "txtDecelThresh"), "");
  EXPECT_EQ(fake.messages, QStringList("Read Error: Unable to read the ECU parameters."));
}

}  // namespace
