#include <gmock/gmock.h>

#include <QAction>
#include <QCheckBox>
#include <QFile>
#include <QLabel>
#include <QMenuBar>
#include <QPlainTextEdit>
#include <QStatusBar>
#include <QTableWidget>
#include <QTest>

#include "apps/common/translation.h"
#include "apps/framework/faults/fault_report.h"
#include "apps/framework/faults/fault_window.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/main_window/error_form.h"
#include "apps/framework/memory/save_memory.h"
#include "apps/framework/windows/modeless.h"
#include "apps/hydraulic_abs/bleeding/bleed_procedure.h"
#include "apps/hydraulic_abs/main_window.h"
#include "apps/hydraulic_abs/valves_and_outputs.h"
#include "apps/hydraulic_abs/zorl_faults.h"
#include "platform/root.h"
#include "testing/simulated_vehicle.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

class Zorl : public SimulatedVehicle {
 protected:
  Zorl() : SimulatedVehicle(Vehicles::Bus) {}
  ~Zorl() override { Translation::SetLanguage(Translation::Native); }

  void Start() {
    window.Start();
    ASSERT_TRUE(Until([&] { return Shown("txtVers1") == "4"; }));
  }
  void Choose(const char* key) { window.findChild<QAction*>(key)->trigger(); }
  std::string Shown(const char* box) const { return window.findChild<ValueBox*>(box)->text().toStdString(); }
  std::string Panel() const { return window.statusBar()->findChild<QLabel*>()->text().toStdString(); }

  // Of the entries and buttons that talk to the ECU.
  int Offered() const {
    int offered = 0;
    for (const char* key : {"fault", "valve", "misc", "reset memorized", "bleed", "save eeprom"})
      for (const auto* action : window.findChildren<QAction*>(key)) offered += action->isEnabled();
    return offered;
  }
  static constexpr int All = 9;

  static std::string Status(const QWidget& form) {
    return form.findChild<QPlainTextEdit*>("txtStatus")->toPlainText().toStdString();
  }
  static std::string Send(const QWidget& form, int choice) {
    form.findChild<QAbstractButton*>("optValve" + QString::number(choice))->click();
    Press(form, "cmdSend");
    return Status(form);
  }
  static std::vector<std::string> Rows(const frmFaults& form) {
    const auto* grid = form.findChild<QTableWidget*>("grdFaults");
    std::vector<std::string> rows(grid->rowCount());
    for (int row = 0; row < grid->rowCount(); ++row)
      for (int column = 1; column < grid->columnCount(); ++column)
        rows[row] += grid->item(row, column)->text().toStdString() + "|";
    return rows;
  }

  QString SavesAs(const QString& name) {
    const auto file = SuiteRoot::Path() + "/" + name;
    Dialogs::answers.saveFile = [file](const SaveRequest&) { return file; };
    return file;
  }
  static QString Content(const QString& name) {
    QFile file(name);
    return file.open(QFile::ReadOnly) ? file.readAll() : QString();
  }

  void ExpectRecovery() {
    auto* form = window.findChild<frmErr*>();
    ASSERT_TRUE(Until([&] { return form->isVisible(); }));
    EXPECT_EQ(Offered(), 0);
    form->accept();
    Steer("hydraulic-abs back");
    EXPECT_TRUE(Until([&] { return Offered() == All && Shown("txtVers1") == "4"; }));
  }

  frmZORL window;
};

TEST_F(Zorl, ShowsIdentityAndLiveValuesUntilTheLinkIsLost) {
  const auto shown = [&](std::initializer_list<const char*> boxes) {
    std::string texts;
    for (const char* box : boxes) texts += Shown(box) + "|";
    return texts;
  };
  for (const char* line :
       {"value swing 0", "value speed 15", "memory RAM 2 78 05", "memory RAM 0 88 13", "memory RAM 6 00 00"})
    Steer(QString("hydraulic-abs ") + line);
  Start();
  EXPECT_EQ(shown({"txtECUType", "txtPartNum", "txtMfgDate", "txtSerialNum", "txtSWRev"}),
            "ZORL (12V)|9107063010|23/11|00123456|ZORL|");
  EXPECT_EQ(shown({"txtUvent", "txtUes", "txtExistingFaults", "txtStoredFaults"}), "12.48|12.35|Yes|Yes|");
  EXPECT_EQ(shown({"txtRPM0", "txtRPM1", "txtRPM2", "txtMPH3"}), " 102| 366|< 7|15.0|");
  EXPECT_EQ(shown({"txtProj0", "txtVers0", "txtProj1", "txtVers1"}), "1|2|3|4|");

  Steer("hydraulic-abs silent");
  EXPECT_TRUE(Until([&] { return shown({"txtProj0", "txtVers1", "txtUvent", "txtRPM3"}) == "N/A|N/A|N/A|N/A|"; }));
  ExpectRecovery();
}

TEST_F(Zorl, WaitsForTheIgnition) {
  Steer("hydraulic-abs silent");
  window.Start();
  EXPECT_EQ(Shown("txtECUType"), "Unknown");
  EXPECT_EQ(Shown("txtSerialNum"), "N/A");
  EXPECT_EQ(Shown("txtExistingFaults"), "N/A");
  ExpectRecovery();
  EXPECT_EQ(Shown("txtECUType"), "ZORL (12V)");
  EXPECT_EQ(messages, QStringList());
}

TEST_F(Zorl, ServesOnlyAHydraulicAbs) {
  const struct {
    const char* what;
    int16_t vehicle;
    const char *steering, *type;
    bool isServed;
  } cases[] = {
      {"tells no type", Vehicles::Bus, "hydraulic-abs ignore 08", "Unknown", true},
      {"tells no revision", Vehicles::Bus, "hydraulic-abs ignore 02", "ZORL (12V)", true},
      {"a tractor", Vehicles::Truck, "", "Frame (12V)", false},
      {"a power brake", Vehicles::HydraulicBrake, "", "Unknown", false},
      {"its add-on", Vehicles::HydraulicBrakeAddOn, "", "ZORL (12V)", false},
  };
  Dialogs::answers.language = [] { return Translation::English; };
  window.Start();
  for (const auto& [what, vehicle, steering, type, isServed] : cases) {
    Steer("restore");
    Steer(steering);
    Registry::SetDeviceID(vehicle);
    messages.clear();
    Choose("restart");
    Choose("language");
    Pause(8000);
    EXPECT_EQ(Shown("txtECUType"), type) << what;
    EXPECT_EQ(Offered(), isServed ? All : 0) << what;
    EXPECT_EQ(Shown("txtRPM0"), isServed ? "< 7" : "N/A") << what;
    EXPECT_EQ(Panel(), isServed ? "" : "Attached Unit Is Not A Hydraulic ECU") << what;
    EXPECT_EQ(messages.filter("is not a Hydraulic ECU").size(), isServed ? 0 : 1) << what;
  }
}

TEST_F(Zorl, ShowsReportsAndClearsFaults) {
  Start();
  frmFaults faults(&window, ZorlFaults);
  EXPECT_THAT(Rows(faults), ElementsAre("Left Front Sensor - Air gap too large|ACTIVE|4|1|1|",
                                        "Front Left Outlet Valve - Open|Stored|7|48|5|"));
  Steer("hydraulic-abs refuse EEPROM 55");
  const auto file = SavesAs("report.txt");
  Press(faults, "cmdSave");
  const auto report = Content(file).simplified().toStdString();
  EXPECT_THAT(report, testing::StartsWith("Halvane DURNO ZORL Fault Report"));
  EXPECT_THAT(report, HasSubstr("Part Number : 9107063010 Serial Number : 00123456 ECU Revision : ZORL "
                                "Manufacture Date : 23/11 ABS System Config : 4S/4M ZORL (12V)"));
  EXPECT_THAT(report, testing::EndsWith("1 Front Left Outlet Valve - Open Inactive 48 5 7 "
                                        "2 Left Front Sensor - Air gap too large ACTIVE 1 1 N/A"));
  EXPECT_EQ(FaultReportPages(ZorlFaults).Lines().back().back().text, " N/A");

  Steer("hydraulic-abs accept");
  Press(faults, "cmdClearAll");
  EXPECT_THAT(Rows(faults), ElementsAre());
  Steer("hydraulic-abs fault 1 1 active 9");
  EXPECT_TRUE(Until([&] { return Shown("txtExistingFaults") == "Yes" && Shown("txtStoredFaults") == "None"; }));
  Press(faults, "cmdUpdate");
  EXPECT_THAT(Rows(faults), ElementsAre("Left Front Sensor - Air gap too large|ACTIVE|1|1|1|"));
}

TEST_F(Zorl, OpensItsManualByADoubleClickOnly) {
  Start();
  frmFaults faults(&window, ZorlFaults);
  faults.show();
  auto* grid = faults.findChild<QTableWidget*>("grdFaults");
  const auto name = grid->visualItemRect(grid->item(1, 1)).center();
  QTest::mouseClick(grid->viewport(), Qt::LeftButton, {}, name);
  EXPECT_EQ(grid->currentRow(), 1);
  EXPECT_EQ(messages, QStringList()) << "a click selects";
  QTest::mouseDClick(grid->viewport(), Qt::LeftButton, {}, name);
  EXPECT_THAT(messages.join('|').toStdString(), HasSubstr("ZORL Frame.pdf"));
}

TEST_F(Zorl, InventsNoCountWhenTheLinkIsLost) {
  Start();
  Steer("hydraulic-abs silent");
  const auto start = Clock::Now();
  frmFaults faults(&window, ZorlFaults);
  EXPECT_THAT(Rows(faults), ElementsAre(HasSubstr("|N/A|"), HasSubstr("|N/A|")));
  EXPECT_LT(Clock::Now() - start, 8000) << "nothing is read while the link is down";
}

TEST_F(Zorl, SendsTheCodeOfEachValveAndOutput) {
  Start();
  std::vector<int> codes;
  const auto real = ecu;
  ecu.DLL_ECU_ActivateValve = [&](const ValveCommand* valve) {
    return codes.push_back(valve->Code), real.DLL_ECU_ActivateValve(valve);
  };
  ecu.Tractor_ABS_D_MiscComponentCtl = [&](uint8_t code) {
    return codes.push_back(code), real.Tractor_ABS_D_MiscComponentCtl(code);
  };
  frmValves valves(&window);
  frmMiscOutputs outputs(&window);
  Press(valves, "cmdSend");
  Press(outputs, "cmdSend");
  EXPECT_EQ(Status(valves), "Activating Front Left  Complete");
  EXPECT_EQ(Status(outputs), "Activating Front Left Inlet Valve  Complete");
  for (int choice = 0; choice < 6; ++choice) EXPECT_THAT(Send(valves, choice), HasSubstr("Complete"));
  for (int choice = 0; choice < 13; ++choice) EXPECT_THAT(Send(outputs, choice), HasSubstr("Complete"));
  EXPECT_THAT(codes,
              testing::ElementsAreArray({17, 2, 16, 17, 18, 19, 20, 36, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 14, 13, 12}));
  ecu = real;
}

TEST_F(Zorl, LightsTheLampAndTellsWhatFails) {
  Steer("hydraulic-abs fault");
  Start();
  frmValves valves(&window);
  frmMiscOutputs outputs(&window);
  EXPECT_TRUE(Until([&] { return Shown("txtABSLamp") == "Off"; }));
  Send(outputs, 10);
  EXPECT_TRUE(Until([&] { return Shown("txtABSLamp") == "On"; }));

  Steer("hydraulic-abs refuse 27");
  EXPECT_EQ(Send(outputs, 8), "Activating Pump Relay  Critical Error!!");
  Steer("hydraulic-abs cut 22 2");
  EXPECT_EQ(Send(valves, 4), "Activating Pump  Critical Error!!");
  ExpectRecovery();
}

TEST_F(Zorl, ForgetsTheRetarderRelay) {
  Start();
  const auto* learned = window.findChild<QCheckBox*>("chkRetarderMemorized");
  Steer("hydraulic-abs refuse 06");
  Choose("reset memorized");
  EXPECT_EQ(Panel(), "Password Failed");
  Pause(3000);
  EXPECT_TRUE(learned->isChecked());

  Steer("hydraulic-abs accept");
  Choose("reset memorized");
  EXPECT_EQ(Panel(), "Learned components reset OK");
  EXPECT_TRUE(Until([&] { return !learned->isChecked(); }));
}

TEST_F(Zorl, BleedsWhoeverAnswersOnceTheIgnitionIsOnButNotOverACut) {
  const struct {
    const char* what;
    int offMs;               // before OK is pressed
    int startMs;             // until the control unit answers, from then on
    const char* other = "";  // steers another one in its place
  } cases[] = {{"as told", 8000, 0},
               {"OK is pressed right after the ignition", 8000, 4000},
               {"the loss isn't even known", 300, 3000},
               {"a short break", 300, 0},
               {"another bus", 8000, 1000, "memory EEPROM 5 11 11"}};
  Start();
  frmZORLBleed bleeding(&window);
  for (const auto& [what, offMs, startMs, other] : cases) {
    Dialogs::answers.message = [=, this](const Dialogs::Shown& question) {
      if (!question.text.startsWith("Turn engine off")) return true;
      Steer("hydraulic-abs silent");
      if (*other) Steer(QString("hydraulic-abs ") + other);
      Pause(offMs);
      Timer::Once(&window, startMs, [] { Steer("hydraulic-abs back"); });
      return true;
    };
    Press(bleeding, "cmdOK");
    EXPECT_EQ(Status(bleeding), "Activating Pump...  Complete") << what;
  }
  EXPECT_EQ(Shown("txtSerialNum"), "00111156");

  ASSERT_TRUE(Until([&] { return Offered() == All; }));
  Dialogs::answers.message = [](const Dialogs::Shown&) { return true; };
  Steer("hydraulic-abs cut 22 3");
  Press(bleeding, "cmdOK");
  EXPECT_EQ(Status(bleeding), "Error Bleeding Valves");
  ExpectRecovery();
}

TEST_F(Zorl, DoesNotTakeUntoldComponentsForForgottenOnes) {
  Steer("hydraulic-abs refuse EEPROM 14");
  Steer("hydraulic-abs refuse 2B");
  Start();
  Choose("reset memorized");
  EXPECT_EQ(Panel(), "Unable to reset learned components");
}

// A pulse ends by itself, so a control unit refuses to end it behind another that it refused, or after a dropout.
TEST_F(Zorl, DoesNotWarnOfPulsesThatHaveEnded) {
  const auto warnings = [this] { return messages.filter("may still be active").join('|').toStdString(); };
  Steer("hydraulic-abs strict");
  Start();
  frmValves form(&window);
  Timer::Once(&form, 1000, [] { Steer("hydraulic-abs refuse 22"); });
  Timer::Once(&form, 1700, [] { Steer("hydraulic-abs accept"); });
  EXPECT_THAT(Send(form, 1), HasSubstr("Critical Error!!"));
  Pause(8000);
  EXPECT_EQ(warnings(), "");

  Steer("hydraulic-abs cut 22 2");
  EXPECT_THAT(Send(form, 1), HasSubstr("Critical Error!!"));
  Pause(15000);
  ExpectRecovery();
  Pause(20000);
  EXPECT_EQ(warnings(), "");
}

TEST_F(Zorl, DumpsTheEeprom) {
  Start();
  Dialogs::answers.saveFile = [](const SaveRequest&) { return std::nullopt; };
  Choose("save eeprom");
  EXPECT_FALSE(window.findChild<QPlainTextEdit*>("txtStatus")) << "no window after Cancel";

  SavesAs("no folder/dump.txt");
  Choose("save eeprom");
  EXPECT_EQ(Status(window), "EEPROM data not saved.  Please try again.");

  const auto file = SavesAs("dump.txt");
  Steer("hydraulic-abs refuse EEPROM 26");
  Steer("hydraulic-abs cut 14 40 5000");
  Choose("save eeprom");
  const auto lines = Content(file).split("\r\n");
  ASSERT_EQ(lines.size(), 4 + 16 + 1);
  EXPECT_TRUE(lines[2].startsWith("EEPROM data for vehicle 00123456 on "));
  EXPECT_EQ(lines[7].toStdString(), "18    FFFF  06FF  ????  FFFF  FFFF  FFFF  FFFF  FF02  ");
  EXPECT_EQ(lines.filter("?").size(), 1);
  EXPECT_TRUE(lines[19].startsWith("78    "));
  Picture(*FindOpen<frmSaveEEPROM>(&window), "zorl_dump");
}

// Captions and tips of a window, of its controls and of its menu entries.
QStringList Texts(const QWidget& window) {
  QStringList texts = {window.windowTitle()};
  for (const auto* child : window.findChildren<QObject*>())
    if (!qobject_cast<const ValueBox*>(child))
      for (const char* property : {"text", "title", "toolTip"}) texts << child->property(property).toString();
  return texts;
}

TEST_F(Zorl, OpensEachWindowInEachLanguage) {
  Start();
  QString name;
  std::map<int, QStringList> texts;
  const auto collect = [&](const QWidget& form) { texts[Translation::CurrentLanguage()] << Texts(form); };
  QTimer close;
  QObject::connect(&close, &QTimer::timeout, [&] {
    auto* dialog = QApplication::activeModalWidget();
    if (!dialog || Busy::Any()) return;
    Picture(*dialog, name);
    messages << dialog->windowTitle();
    collect(*dialog);
    dialog->close();
  });
  close.start(0);
  const std::pair<int, const char*> languages[] = {
      {Translation::English, "en"}, {Translation::French, "fr"}, {Translation::Spanish, "es"}};
  for (const auto& [language, suffix] : languages) {
    Dialogs::answers.language = [language = language] { return language; };
    Choose("language");
    EXPECT_EQ(Registry::GetLanguage(), language);
    Pause(1000);
    Picture(window, QString("zorl_main_") + suffix);
    collect(window);
    for (const char* key : {"fault", "valve", "misc", "bleed", "about", "help"}) {
      name = QString("zorl_%1_%2").arg(key, suffix);
      Choose(key);
    }
  }
  EXPECT_EQ(messages.mid(0, 6).join('|').toStdString(),
            "Fault Information|Valve Activation |Actuate Miscellaneous Output|Hydraulic Bleed Procedure|"
            "About PC Diagnostics|Help Not Available At This Time");
  // Abbreviations and names may be the same in each language.
  for (const auto& english : texts[Translation::English].filter(QRegularExpression("[a-z]{2}.* .|[a-z]{8}")))
    for (const int language : {Translation::French, Translation::Spanish})
      EXPECT_FALSE(texts[language].contains(english)) << english.toStdString();
}

}  // namespace
