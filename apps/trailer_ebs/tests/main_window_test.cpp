#include <gmock/gmock.h>

#include <QDir>
#include <QTableWidget>

#include "apps/framework/faults/fault_window.h"
#include "apps/framework/memory/save_memory.h"
#include "apps/trailer_ebs/checks/lamp_form.h"
#include "apps/trailer_ebs/checks/stop_light_form.h"
#include "apps/trailer_ebs/reports/eol_report.h"
#include "apps/trailer_ebs/tests/simulated_trailer.h"

namespace {

using testing::ContainsRegex;

class MainWindow : public SimulatedTrailer {
 protected:
  void ExpectBoxes(std::initializer_list<std::pair<const char*, const char*>> boxes) {
    Pause(1500);
    for (const auto& [box, text] : boxes) EXPECT_EQ(Box(box).toStdString(), text) << box;
  }
  void ExpectLiveValues() {
    Ebs("value bellows 2");
    EXPECT_TRUE(Until([this] { return Box("txtMainBellows") == "29" && Ebs("broadcasts") == "yes"; }));
    EXPECT_TRUE(window->findChild<QWidget*>("txtMainBellows")->isEnabled());
  }
  std::string Saved(const QString& name) {
    Choose("save");
    return Content(InProgramFolder(name)).toStdString();
  }
};

TEST_F(MainWindow, ShowsIdentityAndLiveValues) {
  Start();
  Ebs("value wheel-c 10");
  Ebs("value wheel-f 1");
  Ebs("value demand 2");
  Ebs("fault 5 3");
  ExpectBoxes({{"txtECUType", "KORV-E 4S/2M 12V"},
               {"txtSerialNum", "000703001842"},
               {"txtConfig", "4S/2M"},
               {"txtOdom", "74,231.5"},
               {"txtTripOdom", "766.9"},
               {"txtNextService", "31,075"},
               {"txtServiceBrake", "29.0"},
               {"txtBrake2Press", "29"},
               {"txtMainBellows", "45"},
               {"txtSteerBellows", "N/A"},
               {"txtSpeed3", "6.2"},
               {"txtSpeed4", " 0"},
               {"txtWarningLamp", "Off"},
               {"txtExistingFaults", "Yes"}});

  Configure(OneModulator);
  Choose("restart");
  ExpectBoxes({{"txtConfig", "2S/1M"}, {"txtSupply", "N/A"}, {"txtBrake1Press", "29"}, {"txtBrake2Press", "N/A"}});

  Ebs("silent");
  Until([] { return !LinkIsUp(); });
  ExpectBoxes({{"txtWarningLamp", "N/A"}, {"txtPrimaryVolts", "N/A"}, {"txtSpeed3", "N/A"}});
}

TEST_F(MainWindow, ShowsWhatAShorterAnswerHolds) {
  Ebs("strict");
  Configure(OneModulator);
  Start();
  ExpectBoxes({{"txtSWRev", "EB01.0417"},
               {"txtConfig", "2S/1M"},
               {"txtBrake1Press", "0"},
               {"txtMainBellows", "45"},
               {"txtSteerBellows", "N/A"},
               {"txtSpeed3", " 0"},
               {"txtSpeed4", "N/A"}});
}

TEST_F(MainWindow, KnowsAnEcuWithoutASoftwareVersion) {
  Ebs("memory answers 0x1A95 95 FF FF FF FF");
  Start();
  EXPECT_TRUE(MaySend());
}

TEST_F(MainWindow, ConnectsAnEcuThatAnswersLater) {
  Ebs("silent");
  Start();
  Choose("save");
  EXPECT_EQ(messages.last(), "Cannot save.\nThe ECU information has not been successfully read.");
  Ebs("back");
  EXPECT_TRUE(Until([this] { return Box("txtSerialNum") == "000703001842"; }));
}

TEST_F(MainWindow, AnotherKindOfEcuIsNeitherTestedNorCalledSound) {
  Registry::SetDeviceID(Vehicles::OlderTrailer);
  Start();
  for (const char* entry : {"redundancy test", "lamp test", "calibration", "valve", "sensor", "sign-off"}) {
    messages.clear();
    const int64_t chosen = Clock::Now();
    Choose(entry);
    EXPECT_EQ(messages, QStringList{"No trailer EBS was identified. The test has ended."}) << entry;
    EXPECT_LT(Clock::Now() - chosen, 2000) << entry << " waits for answers that this ECU never gives";
  }
  ASSERT_TRUE(LinkIsUp());
  EXPECT_TRUE(EolReportText(trailerEbs, {}).Contents().contains("The faults could not be read"));
}

TEST_F(MainWindow, ResultsBelongToOneTrailer) {
  Start();
  PressIn<frmLampTest>(100, "cmdYes");
  Choose("valve");
  window->Trailer().findings.TrailerVin = " ../A/B ";
  Choose("restart");
  EXPECT_THAT(Saved(".._A_B.txt"), ContainsRegex("Lamp Test +: Passed"));

  MoveCable();
  EXPECT_THAT(Saved("000703009999.txt"), ContainsRegex("Number +: 000703009999.*Lamp Test +: Not Tested"));

  const FullDisk full(100);
  Choose("save");
  EXPECT_TRUE(messages.last().startsWith("An error occurred while saving"));
}

TEST_F(MainWindow, ResultsStayOnlyWithATrailerThatIsKnownAgain) {
  const auto loss = [this](bool restarts) {
    return [=, this] {
      Ebs("silent");
      EXPECT_TRUE(Until([] { return !LinkIsUp(); }));
      if (restarts) {
        Choose("restart");
        EXPECT_EQ(window->Trailer().Reported().results.LampTest, Outcome::NotRun) << "passed for nobody";
        Choose("save");
        EXPECT_TRUE(messages.last().startsWith("Cannot save."));
      }
      Ebs("back");
      EXPECT_TRUE(Until([this] { return LinkIsUp() && !window->WasSilentAtConnect(); }));
    };
  };
  const auto stopLights = [this] {
    PressIn<frmStopLight>(1000, "Command1");
    Choose("stop lights");
  };
  struct Case {
    const char* what;
    bool hasNumber, stay;
    std::function<void()> happens;
  };
  const Case cases[] = {
      {"a loss", true, true, loss(false)},
      {"a restart in a silence", true, true, loss(true)},
      {"a loss", false, false, loss(false)},
      {"a restart in a silence", false, false, loss(true)},
      {"the technician's restart", false, false, [this] { Choose("restart"); }},
      {"the stop light window's restart", false, true, stopLights},
  };
  for (const auto& [what, hasNumber, stay, happens] : cases) {
    SCOPED_TRACE(what + std::string(hasNumber ? "" : " without a serial number"));
    Steer("restore");
    if (!hasNumber) Ebs("memory answers 0x1A8A 8A");
    Start();
    window->Trailer().findings = {.results = {.LampTest = Outcome::Passed}, .TrailerVin = "VIN"};
    happens();
    QFile::remove(InProgramFolder("VIN.txt"));
    EXPECT_THAT(Saved("VIN.txt"), ContainsRegex(stay ? "Lamp Test +: Passed" : "no file"));
    EXPECT_EQ(window->Trailer().Reported().results.LampTest, stay ? Outcome::Passed : Outcome::NotRun);
  }
}

TEST_F(MainWindow, FaultsAreKnownAgainWhenAResetReturns) {
  Start();
  Choose("reset");
  EXPECT_THAT(Saved("000703001842.txt"), ContainsRegex("Sensor c air gap too large +Stored +3 +1 +1"));

  In<frmFaults>(2000, [this](auto& form) {
    EXPECT_TRUE(Text(form, "txtRepair").startsWith("Push sensor into holding block"));
    Timer::Once(&form, 4000, [&] {
      EXPECT_EQ(Text(form, "txtRepair"), "Reading the faults...");
      EXPECT_EQ(Panel(), "Resetting the ECU...");
      Ebs("fault 254 11");
    });
    Press(form, "cmdClearAll");
    const auto* grid = form.template findChild<QTableWidget*>();
    EXPECT_EQ(grid->rowCount(), 1);
    EXPECT_EQ(Text(form, "txtRepair"), "Switch ignition off for 5 seconds.");
    Press(form, "cmdExit");
  });
  Choose("faults");
}

// A strict ECU is away for 3 s more while the session is opened again.
TEST_F(MainWindow, FaultsAreReadFirstBehindAReset) {
  Ebs("strict");
  Start();
  bool isChecked = false;
  Timer::Once(window.get(), 11000, [&] {
    isChecked = true;
    EXPECT_EQ(Box("txtExistingFaults"), "None");
  });
  Choose("reset");
  EXPECT_TRUE(isChecked) << "it was over before";
}

TEST_F(MainWindow, FaultThatHasHealedIsNoneThatExists) {
  Ebs("strict");
  Ebs("fault 5 3");
  Start();
  EXPECT_EQ(Box("txtExistingFaults"), "Yes");
  Ebs("heal");
  EXPECT_TRUE(Until([this] { return Box("txtExistingFaults") == "None"; }));
}

TEST_F(MainWindow, FaultsThatTheEcuWithholdsAreNotNone) {
  Ebs("fault");
  Ebs("refuse 18");
  Start();
  const auto shows = [this](const char* existing, const char* reported) {
    EXPECT_TRUE(Until([&] { return Box("txtExistingFaults") == existing; })) << existing;
    EXPECT_THAT(Saved("000703001842.txt"), ContainsRegex(reported));
  };
  shows("N/A", "The faults could not be read");
  Ebs("accept");
  shows("None", "System OK");
  Ebs("refuse 18");
  shows("N/A", "The faults could not be read");
  Ebs("fault 3 1 stored");
  Ebs("accept");
  shows("None", "Sensor c air gap");
  Ebs("refuse 18");
  shows("N/A", "The faults could not be read");
  Ebs("accept");
  shows("None", "Sensor c air gap");
  Ebs("ignore 18");
  shows("N/A", "Sensor c air gap.*The faults could not be read");
}

TEST_F(MainWindow, SpeedsOfSensorsThatAreNotFittedAreNotMissing) {
  const auto colour = [this](const char* box) {
    return window->findChild<QWidget*>(box)->palette().color(QPalette::Base);
  };
  Ebs("strict");
  Configure(OneModulator);
  Start();
  ExpectBoxes({{"txtSpeed3", " 0"}, {"txtSpeed4", "N/A"}});
  EXPECT_EQ(colour("txtSpeed4"), Qt::white);
  Ebs("refuse routine 0x0B");
  ExpectBoxes({{"txtSpeed3", "N/A"}, {"txtSpeed4", "N/A"}});
  EXPECT_NE(colour("txtSpeed3"), Qt::white);
  EXPECT_EQ(colour("txtSpeed4"), Qt::white);
}

TEST_F(MainWindow, ValuesThatTheEcuWithholdsAreNotLive) {
  Start();
  Ebs("refuse routine 0x0A");
  Ebs("refuse routine 0x0C");
  ExpectBoxes({{"txtSupply", "N/A"}, {"txtBrake1Press", "N/A"}, {"txtWarningLamp", "N/A"}, {"txtSpeed4", " 0"}});
  for (const char* source : {"optVoltageSource0", "optVoltageSource1"})
    EXPECT_FALSE(window->findChild<QAbstractButton*>(source)->isChecked());
}

TEST_F(MainWindow, RefusalsStandInTheStatusBar) {
  struct Case {
    const char *steering, *entry, *panel;
  };
  const Case cases[] = {
      {"refuse 11", "reset", "The ECU was not reset."},
      {"ignore 11", "reset", "The ECU has not confirmed it."},
      {"ignore 27", "enable broadcast", "Security access failed."},
      {"refuse 27", "enable broadcast", ""},
      {"refuse routine 0x42", "disable broadcast", "The broadcast could not be stopped."},
      {"accept", "disable broadcast", ""},
      {"refuse routine 0x42", "disable broadcast", ""},  // it is off
      {"refuse routine 0x42", "enable broadcast", "The broadcast could not be started."},
      {"accept", "disable broadcast", ""},
  };
  Start();
  for (const auto& [steering, entry, panel] : cases) {
    Ebs("accept");
    Ebs(steering);
    Choose(entry);
    EXPECT_EQ(Panel(), panel);
  }
  Pause(3000);
  EXPECT_EQ(Ebs("broadcasts"), "no") << "what was owed before is no longer";
}

TEST_F(MainWindow, ResetIntoASilenceNeverGoesOut) {
  Start();
  Ebs("heard 11 01");
  Ebs("cut 31 1 8000");
  Pause(3000);
  Choose("reset");
  EXPECT_EQ(Panel(), "The ECU was not reset.");
  EXPECT_EQ(Ebs("heard 11 01"), "0");
}

TEST_F(MainWindow, SavesTheMemoryWholeOrSaysThatItDidNot) {
  const QString file = InProgramFolder("Mémoire.txt"), saved = "EEPROM Data saved in \n" + file,
                notSaved = "EEPROM data not saved.  Please try again.";
  struct Case {
    const char *what, *steering;
    QString status;
    std::function<void()> meanwhile = [] {};
  };
  const Case cases[] = {
      {"undisturbed", "accept", saved},
      {"across a loss", "cut 36 20 10000", saved},
      {"its session has ended unseen", "strict", saved, [] { Ebs("silent"), Ebs("back"); }},
      {"start refused", "refuse 35", "Save Failed.  Please Try Again."},
      {"blocks refused", "refuse 36", notSaved},
      {"another trailer", "cut 36 20 10000", notSaved,
       [this] { When([] { return !LinkIsUp(); }, [] { Ebs("memory blocks 6 20 07 13 41"); }); }},
      {"a loss without a VIN", "cut 36 20 10000", notSaved, [] { Ebs("memory blocks 6 20 07 13 20 20"); }},
      {"closed before the first block", "ignore 36", {}, [this] { PressIn<frmSaveEEPROM>(1000, "cmdClose"); }},
  };
  Dialogs::answers.saveFile = [&](const SaveRequest&) { return file; };
  QString whole;
  for (const auto& [what, steering, status, meanwhile] : cases) {
    SCOPED_TRACE(what);
    Steer("restore");
    Start();
    QFile::remove(file);
    Ebs(steering);
    meanwhile();
    Choose("save memory");
    const auto* form = Open<frmSaveEEPROM>();
    EXPECT_EQ(form ? Text(*form, "txtStatus") : QString(), status);
    const QString records = Content(file).section("\r\n\r\n", 1);
    EXPECT_EQ(records.endsWith(":00000001FF\r\n"), status == saved);
    if (whole.isEmpty()) whole = records;
    EXPECT_EQ(records == whole, status == saved);
    ExpectLiveValues();
  }
}

}  // namespace
