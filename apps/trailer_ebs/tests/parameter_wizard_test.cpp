#include <gmock/gmock.h>

#include <QAbstractButton>
#include <QKeyEvent>
#include <QScopedValueRollback>

#include "apps/framework/link/ecu.h"
#include "apps/trailer_ebs/checks/calibration_form.h"
#include "apps/trailer_ebs/checks/lamp_form.h"
#include "apps/trailer_ebs/ecu/status_record.h"
#include "apps/trailer_ebs/parameters/generic_io.h"
#include "apps/trailer_ebs/parameters/parameter_file.h"
#include "apps/trailer_ebs/parameters/wizard.h"
#include "apps/trailer_ebs/tests/parameter_samples.h"
#include "apps/trailer_ebs/tests/simulated_trailer.h"

using testing::ElementsAre;

namespace {

const QString Saved =
    "               The Parameter Data has been saved.\nIt is highly recommended that the End of Line Test be run "
    "again.";
const QString NotSaved = "The Parameter Data has not been saved completely.  Save it again before the trailer is used.";
const QString Unread = "Unable to read the ECU parameters.";

MATCHER_P(Holds, part, "") { return arg.contains(part); }

class Wizard : public SimulatedTrailer {
 protected:
  // What the technician does in the wizard; he closes it in the end, unless it has closed by itself.
  void Edit(const std::function<void()>& work, const char* entry = "parameters from ecu") {
    wizard = nullptr;
    In<ParameterWizard>(0, [=, this](ParameterWizard& open) {
      wizard = &open;
      work();
      open.close();
    });
    Choose(entry);
    ASSERT_TRUE(wizard) << qPrintable(messages.join('\n'));
  }
  void EditFile(const std::function<void()>& work) {
    Dialogs::answers.openFile = [this] { return file; };
    Edit(work, "parameters from file");
  }

  QAbstractButton* Button(const char* name) const { return wizard->findChild<QAbstractButton*>(name); }
  void Click(std::initializer_list<const char*> names) {
    for (const char* name : names) {
      ASSERT_TRUE(Button(name) && Button(name)->isEnabled() && Button(name)->isVisible()) << name;
      Button(name)->click();
    }
  }
  void Next(int pages = 1) {
    while (pages-- > 0) Click({"cmdNext"});
  }
  void Type(const char* box, const QString& text) {
    auto* edit = wizard->findChild<QLineEdit*>(box);
    ASSERT_TRUE(edit && edit->isEnabled()) << box;
    edit->selectAll();
    edit->insert(text);
  }
  QString Shown(const char* box) const { return Text(*wizard, box); }

  // Checks a box, and works in the dialog that it opens.
  void InDialog(const char* box, const char* name, std::function<void(QDialog&)> work) {
    When([=, this] { return wizard->findChild<QDialog*>(name) != nullptr; },
         [=, this] {
           auto* dialog = wizard->findChild<QDialog*>(name);
           work(*dialog);
           if (dialog->isVisible()) dialog->close();
         });
    Click({box});
  }

  QStringList Save(const char* button = "cmdSaveToECU") {
    messages.clear();
    Click({button});
    return messages;
  }

  static ParameterSet InEcu() {
    ParameterSet set;
    for (int block = 0; block < BlockCount; ++block) {
      static const Library simulator("SIMTRUCK.dll");
      char hex[1000] = "";
      const QByteArray command = "trailer-ebs memory blocks " + QByteArray::number(InfoOf(Block(block)).id);
      simulator.Find<int16_t(const char*, char*, int32_t)>("SimulatorCommand")(command, hex, sizeof hex);
      const QByteArray bytes = QByteArray::fromHex(hex);
      set[block] = {Block(block), Bytes(bytes.begin(), bytes.end())};
    }
    return set;
  }
  static void PutIntoEcu(Block block, View bytes) {
    const QByteArray hex = QByteArray(reinterpret_cast<const char*>(bytes.data()), qsizetype(bytes.size())).toHex(' ');
    Ebs(QString("memory blocks %1 ").arg(InfoOf(block).id) + hex);
  }

  // What a save has written outlasts "restore".
  static void Restore(const ParameterSet& set) {
    Steer("restore");
    for (int block = 0; block < BlockCount; ++block)
      if (set[block].IsPresent()) PutIntoEcu(Block(block), set[block].Parameters());
  }

  ParameterWizard* wizard = nullptr;
  const QString file = InProgramFolder("trailer.ecu");
};

TEST_F(Wizard, SavesChangesThatTheProgramFollowsAtOnce) {
  Start();
  const ParameterSet before = InEcu();
  Edit([&] {
    EXPECT_EQ(Ebs("broadcasts"), "yes");
    Click({"optNumAxles2", "optSensorEF2", "chkLiftAxle1_1", "chkModularMounting", "optSLAC0"});
    Next(2);
    Type("txtAxleLoadUnladen2", "1280");
    Type("txtAxleLoadLaden2", "5120");
    Type("txtBrakingPressLadenPm_K10", "70");
    Type("txtTrailerVIN", " NEW/VIN");
    Next();
    Type("txtTireSize0", "3000");
    Click({"optQRVStatus3"});
    EXPECT_EQ(trailerEbs.AxleCount, 2);
    EXPECT_FALSE(window->Trailer().findings.StopLightCableFitted);
    EXPECT_THAT(Save(), ElementsAre(Saved));
    EXPECT_FALSE(wizard->isVisible());
  });
  EXPECT_EQ(Changes(before, InEcu(), {EOL1}), "EOL1 1=132 13=1 15=5 17=20 19=32 43=48 55=120 62=1");
  EXPECT_EQ(trailerEbs.AxleCount, 3);
  EXPECT_EQ(trailerEbs.EcuOrientation, 1);
  EXPECT_TRUE(window->Trailer().findings.StopLightCableFitted);
  EXPECT_EQ(Ebs("broadcasts"), "yes");

  Choose("pressure test");
  EXPECT_EQ(messages.back(), "Pressure Test Passed.");
  Choose("save");
  EXPECT_THAT(Content(InProgramFolder("NEW_VIN.txt")), Holds("NEW/VIN"));

  Start();
  Edit([&] {
    EXPECT_TRUE(window->Trailer().findings.StopLightCableFitted);
    EXPECT_TRUE(Button("optSensorEF2")->isChecked());
    Next(2);
    EXPECT_EQ(Shown("txtBrakingPressLadenPm_K12"), "70");
    EXPECT_EQ(Shown("txtTrailerVIN"), "NEW/VIN");
  });
}

TEST_F(Wizard, SignOffFollowsAChangeToMechanicalSuspension) {
  Start();
  Edit([&] {
    Click({"optSuspensionType1"});
    Next(3);
    EXPECT_THAT(Save(), ElementsAre(Saved));
  });
  Ebs("value bellows 0");
  PressIn<frmLampTest>(1000, "cmdYes");
  PressIn<frmSuspensionCal>(2000, "cmdCalHgtSensor0");
  Choose("sign-off");
  EXPECT_THAT(Content(InProgramFolder("9ZZTR532X7S001842.txt")), Holds("Height Sensor CD: Calibrated"));
}

TEST_F(Wizard, KeepsAStopLightCableOneOfWhoseBlocksIsUnread) {
  Start();
  Edit([&] {
    Click({"optSLAC1"});
    Next(3);
    Save();
  });
  const ParameterSet before = InEcu();
  for (const Block unread : {EOL9, EOL3, EOL2, EOL5}) {
    SCOPED_TRACE(InfoOf(unread).name);
    Ebs("accept");
    Ebs(QString("refuse blocks %1").arg(InfoOf(unread).id));
    Edit([&] {
      EXPECT_FALSE(Button("optSLAC2")->isEnabled() || Button("optSLAC2")->isChecked() ||
                   Button("optSLAC0")->isChecked());
      Next(3);
      EXPECT_THAT(Save(), ElementsAre(Saved));
    });
    EXPECT_EQ(Changes(before, InEcu()), "");
    EXPECT_TRUE(window->Trailer().findings.StopLightCableFitted);
  }
}

TEST_F(Wizard, ChangesNothingOfItsOwnAccord) {
  ParameterSet odd = SampleSet({{1, 0x4F}, {3, 0xF0}, {7, 0x32}, {55, 128}, {58, 100}, {62, 0x31}});
  odd[EOL2].Set(5, 0x30);
  odd[EOL7].SetText(1, 8, QString::fromLatin1("\xFF\x0A\x99\x01\n \0x", 8));
  for (const Block block : {EOL1, EOL2, EOL7}) PutIntoEcu(block, odd[block].Parameters());
  Start();
  Edit([&] {
    Next(3);
    EXPECT_THAT(Save(), ElementsAre(Saved));
  });
  EXPECT_EQ(Changes(odd, InEcu(), {EOL1, EOL7}), "");
  EXPECT_EQ(InEcu()[EOL2][5], 0x30);
}

TEST_F(Wizard, WithOneModulatorWritesNoFunctionBlocks) {
  Start();
  Edit([&] { Next(3); });
  Configure(OneModulator);
  Edit([&] {
    Click({"optSuspensionType1"});
    Next(2);
    EXPECT_FALSE(wizard->findChild<QLineEdit*>("txtTireSize1")->isEnabled());
    EXPECT_THAT(Save(), ElementsAre(Saved));
  });
  EXPECT_FALSE(InEcu()[FCF1].IsPresent());
  EXPECT_EQ(trailerEbs.MechanicalSuspension, 1);
}

TEST_F(Wizard, StopsAtABadEntryAndKeepsOnlyWhatNextHasTaken) {
  Start();
  Edit([&] {
    Next(2);
    Type("txtProdYear", "07");
    Type("txtManufacturer", "Ł");
    Next();
    EXPECT_THAT(messages, ElementsAre("This text holds characters that the ECU cannot store."));
    EXPECT_EQ(wizard->focusWidget()->objectName(), "txtManufacturer");
    Click({"cmdPrev", "cmdNext"});
    EXPECT_EQ(Shown("txtProdYear"), "2007");

    Type("txtAxleLoadLaden0", "8000");
    Next();
    Type("txtNumTeeth0", "300");
    QKeyEvent enter(QEvent::KeyPress, Qt::Key_Return, {});
    QApplication::sendEvent(wizard->focusWidget(), &enter);
    EXPECT_EQ(messages.size(), 1);
    EXPECT_THAT(Save(), ElementsAre("Number of Teeth out of range.  Valid range : 50 - 130"));
    Click({"cmdPrev"});
    Type("txtAxleLoadLaden0", "7000");
    Click({"cmdPrev", "cmdPrev"});
    EXPECT_EQ(wizard->windowTitle(), "QRV System Parameters");
    Next(2);
    EXPECT_EQ(Shown("txtAxleLoadLaden0"), "8000");
    Next();
    EXPECT_EQ(Shown("txtNumTeeth0"), "100");
  });
}

TEST_F(Wizard, WritesOnlyTheGenericIoThatIsCheckedInTheEnd) {
  Start();
  Edit([&] {
    Next();
    Click({"chkGIO0", "chkGIO1", "cmdNext", "cmdPrev"});
    EXPECT_FALSE(Button("chkGIO0")->isChecked());
    Ebs("refuse memory 0x20070E");
    InDialog("chkGIO6", "frmLiftAxlePressures", [&](QDialog& dialog) {
      EXPECT_EQ(Shown("txtLoweringPress") + ' ' + Shown("txtLiftingPress"), "43 25");
      EXPECT_TRUE(Shown("lblProposal").endsWith(": Lowering Pressure"));
      Picture(dialog, "wizard_lift_axle");
    });
    EXPECT_FALSE(Button("chkGIO6")->isChecked());
    Ebs("accept");
    InDialog("chkGIO6", "frmLiftAxlePressures", [&](QDialog& dialog) {
      EXPECT_EQ(Shown("txtLoweringPress"), "57");
      Type("txtLiftingPress", "55");
      Press(dialog, "cmdOK");
      EXPECT_TRUE(dialog.isVisible());
      Type("txtLiftingPress", "29");
      Press(dialog, "cmdOK");
    });
    InDialog("chkGIO8", "frmGIOSpecial", [&](QDialog& special) {
      InDialog("chkPerkins2", "frmSpeedSwitchThresh", [&](QDialog& dialog) {
        EXPECT_EQ(Shown("txtTurnOnThresh") + ' ' + Shown("txtTurnOffThresh"), "21 0");
        Picture(dialog, "wizard_speed_switch");
        Press(dialog, "cmdOK");
      });
      Picture(special, "wizard_special");
      Press(special, "cmdOK");
    });
    Picture(*wizard, "wizard_generic_io");
    Next(2);
    EXPECT_THAT(Save(), ElementsAre(Saved));
  });
  const ParameterSet set = InEcu();
  EXPECT_EQ(set[FCF1].Text(51, 20), "Pres and Speed Check");
  EXPECT_TRUE(AreSet({{FCF1, 12, 0}, {EOL5, 89, 255}, {EOL3, 38, 1}}, set)) << "nothing of the tag axle";
  EXPECT_EQ(set[FCF1].Word(16), 20846);
  EXPECT_EQ(set[FCF1].Word(18), 10606);
  EXPECT_TRUE(AreSet({{EOL3, 1, 21}, {EOL3, 2, 0}, {EOL5, 1, 177}, {EOL1, 33, 5}, {EOL1, 34, 45}}, set));
}

TEST_F(Wizard, OpensOnlyOnWhatWasRead) {
  Start();
  for (const char* mishap : {"refuse blocks 3", "refuse blocks 6", "cut 21 4 10000"}) {
    messages.clear();
    Ebs(mishap);
    Choose("parameters from ecu");
    EXPECT_THAT(messages, ElementsAre(Unread)) << mishap;
    Ebs("accept");
    EXPECT_TRUE(Until([] { return Ebs("broadcasts") == "yes"; })) << mishap;
  }

  messages.clear();
  Ebs("refuse blocks 0x3D");
  PutIntoEcu(EOL3, Bytes(201));
  PutIntoEcu(EOL5, Bytes(100));
  const ParameterSet before = InEcu();
  Edit([&] {
    EXPECT_THAT(messages, ElementsAre(Holds(": EOL2, EOL3")));
    Next();
    for (int box = 0; box < 9; ++box) EXPECT_FALSE(Button("chkGIO" + QByteArray::number(box))->isEnabled()) << box;
    Next(2);
    EXPECT_FALSE(Button("optQRVStatus2")->isEnabled());
    EXPECT_THAT(Save(), ElementsAre(Saved));
  });
  EXPECT_EQ(Changes(before, InEcu(), {EOL1, EOL2, EOL3}), "");
  EXPECT_EQ(InEcu()[EOL5].Count(), 100);

  Ebs("accept");
  PutIntoEcu(EOL3, Bytes(60));
  Edit([&] {
    Next();
    EXPECT_FALSE(Button("chkGIO0")->isEnabled()) << "its bytes lie beyond this EOL5";
    EXPECT_TRUE(Button("chkGIO1")->isEnabled());
    Next(2);
    EXPECT_THAT(Save(), ElementsAre(Saved));
  });
  EXPECT_EQ(InEcu()[EOL5].Count(), 100);
}

TEST_F(Wizard, LeavesTheGenericIoAloneWhenOneOfItsBlocksIsUnread) {
  const std::pair<Block, const char*> cases[] = {
      {EOL2, "EOL5 34=148"}, {EOL3, "EOL2 4=1 5=160 EOL5 34=148"}, {EOL5, "EOL2 4=1 5=160"}};
  ParameterSet liftAxle = GioChoices{LiftAxleApplication, {43, 29}}.LaidOver(SampleSet());
  liftAxle[EOL1] = InEcu()[EOL1];
  const std::vector blocks = {EOL2, EOL3, EOL5, EOL9, FCF1, FCF2, FCF3, FCF4, FCF5, FCF6, FCF7, FCF8};
  for (const auto& [unread, suspension] : cases) {
    SCOPED_TRACE(InfoOf(unread).name);
    Restore(liftAxle);
    Ebs(QString("refuse blocks %1").arg(InfoOf(unread).id));
    Start();
    Edit([&] {
      Click({"optSuspensionType1", "cmdNext"});
      for (int box = 0; box < 9; ++box) EXPECT_FALSE(Button("chkGIO" + QByteArray::number(box))->isEnabled()) << box;
      EXPECT_THAT(Shown("lblReplaces"), Holds("stay as they are"));
      Next(2);
      EXPECT_THAT(Save(), ElementsAre(Saved));
    });
    EXPECT_EQ(Changes(liftAxle, InEcu(), blocks), suspension);
  }
}

TEST_F(Wizard, ResultsOutlastOnlyANewDateAndNewTexts) {
  struct Case {
    const char* what;
    bool stay;
    std::function<void()> work;  // from the first page to the last
    bool isFromFile = false;
  };
  const auto turnRound = [this] { Click({"chkModularMounting", "cmdNext", "cmdNext", "cmdNext"}); };
  const auto tankPressure = [this] { Click({"cmdNext", "chkGIO3", "cmdNext", "cmdNext"}); };
  const Case cases[] = {
      {"date and VIN", true, [this] { Next(2), Type("txtProdYear", "2009"), Type("txtTrailerVIN", "NEW"), Next(); }},
      {"mounting", false, turnRound},
      {"mounting, refused", false, [&] { turnRound(), Ebs("refuse blocks 3"); }},
      {"mounting, never tried", true, [&] { turnRound(), Ebs("silent"), Until([] { return !LinkIsUp(); }); }},
      {"cable", false, [this] { Click({"optSLAC0"}), Next(3); }},
      {"a function block alone", false, tankPressure},
      {"the same from a file", false, [this] { Next(3); }, true},
  };
  const ParameterSet fresh = InEcu();
  ASSERT_TRUE(SaveParameterFile(file, fresh));
  for (const auto& [what, stay, work, isFromFile] : cases) {
    SCOPED_TRACE(what);
    Restore(fresh);
    Ebs("memory blocks 0x2A 01 00");
    Start();
    Findings& findings = window->Trailer().findings;
    findings = {.results = {.SensorTest = Outcome::Passed}, .SensorMaxSpeed = {6}};
    const auto save = [&, work = work] { work(), Save(); };
    isFromFile ? EditFile(save) : Edit(save);
    EXPECT_EQ(findings.results.SensorTest, stay ? Outcome::Passed : Outcome::NotRun);
    EXPECT_EQ(findings.SensorMaxSpeed[0], stay ? 6 : 0);
    EXPECT_EQ(Ebs("memory blocks 0x2A"), "01 00");
  }
}

TEST_F(Wizard, ComparesWhatItReadsBack) {
  constexpr int Mounting = 1, Untouched = 90;
  const auto revert = [](int place, int value) {
    ParameterBlock block = InEcu()[EOL1];
    block.Set(place, value);
    PutIntoEcu(EOL1, block.Parameters());
  };
  const auto refuseUntilReconnect = [this] {
    Ebs("refuse blocks 3");
    When([this, connects = window->Connects()] { return window->Connects() > connects; }, [] { Ebs("accept"); });
  };
  struct Case {
    const char* what;
    std::function<void()> afterTheWrite;
    QStringList said;
    int facesRear, modulators = 2;
  };
  const Case cases[] = {
      {"the changed byte is the old one", [&] { revert(Mounting, 0x04); }, {NotSaved}, 0},
      {"another byte is the ECU's own", [&] { revert(Untouched, 7); }, {Saved}, 1},
      {"it is read only after a reconnect", refuseUntilReconnect, {Saved}, 1},
      {"the old one, after a reconnect", [&] { revert(Mounting, 0x04), refuseUntilReconnect(); }, {NotSaved}, 0},
      {"it is never read", [] { Ebs("refuse blocks 3"); }, {Unread, Saved}, 0, 0},
  };
  const ParameterSet fresh = InEcu();
  for (const Case& each : cases) {
    SCOPED_TRACE(each.what);
    Restore(fresh);
    Start();
    Edit([&] {
      Click({"chkModularMounting"});
      Next(3);
      When([this] { return Shown("txtStatus") == "Clearing Faults"; }, each.afterTheWrite);
      EXPECT_EQ(Save(), each.said);
    });
    EXPECT_EQ(trailerEbs.EcuOrientation, each.facesRear);
    EXPECT_EQ(trailerEbs.ModulatorCount, each.modulators);
  }
}

TEST_F(Wizard, ReadsBackABlockWhoseAnswerIsLost) {
  Start();
  auto& write = ecu.Trailer_ABS_KWP_WriteMemoryByLocId;
  const QScopedValueRollback whole(write);
  bool arrives = true;
  write = [&, send = write](uint8_t id, uint8_t length, const uint8_t* data) {
    return arrives && send(id, length, data) == 0 && id != InfoOf(EOL1).id ? 0 : 1;
  };
  Edit([&] {
    Click({"chkModularMounting"});
    Next(3);
    EXPECT_THAT(Save(), ElementsAre(Saved));
  });
  Edit([&] {
    Click({"chkModularMounting"});
    Next(3);
    arrives = false;
    EXPECT_THAT(Save(), ElementsAre("Error Writing Vehicle Parameters", NotSaved));
  });
}

TEST_F(Wizard, SaysWhatWasNotSavedAndSavesAgain) {
  Start();
  Edit([&] {
    Next(3);
    Type("txtTireSize0", "5200");
    Type("txtNumTeeth0", "50");
    Ebs("refuse 27");
    Ebs("silent");
    Ebs("back");
    EXPECT_THAT(Save(), testing::AllOf(testing::Contains("Security access failed."), testing::Contains(NotSaved),
                                       testing::Contains("Error Writing FCF8 GIO Parameters")));
    Ebs("accept");
    Ebs("refuse blocks 3");
    EXPECT_THAT(Save(), ElementsAre("Error Writing Vehicle Parameters", NotSaved));
    EXPECT_TRUE(InEcu()[FCF8].IsPresent());
    Ebs("accept");
    Ebs("cut 3B 4 20000");
    EXPECT_THAT(Save(), ElementsAre("Error Writing QRV Parameters", NotSaved));
    EXPECT_THAT(Save(), ElementsAre(Holds("no link")));
    EXPECT_TRUE(Until(LinkIsUp));
    EXPECT_EQ(InEcu()[EOL1][58], 100);

    Ebs("refuse routine 5");
    EXPECT_THAT(Save(), ElementsAre("Error Updating Checksums", Holds("Parameter Error 15-7"), NotSaved));
    Ebs("accept");
    EXPECT_THAT(Save(), ElementsAre(Holds("Parameter Error 15-7 : The ratio of pole wheel"), Saved));
  });
  EXPECT_EQ(Ebs("broadcasts"), "yes");
}

TEST_F(Wizard, WritesToAnotherTrailerOnlyFromAFile) {
  Start();
  Edit([&] {
    Next(2);
    Type("txtTrailerVIN", "FIRST");
    Next();
    MoveCable();
    const ParameterSet before = InEcu();
    EXPECT_THAT(Save(), ElementsAre(Holds("not the one")));
    EXPECT_EQ(InEcu(), before);

    Dialogs::answers.saveFile = [](const SaveRequest& request) {
      EXPECT_EQ(request.name, "FIRST");
      return std::nullopt;
    };
    EXPECT_THAT(Save("cmdSaveToFile"), ElementsAre());
    Dialogs::answers.saveFile = [](const SaveRequest&) { return InProgramFolder("missing/trailer.ecu"); };
    EXPECT_THAT(Save("cmdSaveToFile"), ElementsAre(Holds("could not be written")));
    Dialogs::answers.saveFile = [this](const SaveRequest&) { return file; };
    EXPECT_THAT(Save("cmdSaveToFile"), ElementsAre("Write to file complete."));
  });
  EXPECT_EQ(window->Trailer().findings.TrailerVin, "");

  PutIntoEcu(EOL7, SampleSet()[EOL7].Parameters());
  EditFile([&] {
    Next(3);
    const ParameterSet before = InEcu();
    Ebs("refuse blocks 6");
    EXPECT_THAT(Save(), ElementsAre(Holds("Nothing has been written.")));
    EXPECT_EQ(InEcu(), before);
    Ebs("accept");
    EXPECT_THAT(Save(), ElementsAre(Saved));
  });
  EXPECT_EQ(TrailerData::VinOf(InEcu()), "FIRST");
  EXPECT_TRUE(AreSet({{EOL7, 62, 62}, {EOL7, 122, 122}}, InEcu()));
  EXPECT_EQ(window->Trailer().findings.TrailerVin, "FIRST");
}

TEST_F(Wizard, EditsAFileWithoutAnEcuAndWritesItLater) {
  ASSERT_TRUE(SaveParameterFile(file, SampleSet({{1, 0x10}, {13, 0}, {55, 128}, {58, 100}})));
  Dialogs::answers.saveFile = [this](const SaveRequest&) { return file; };
  Ebs("silent");
  Start();
  ASSERT_TRUE(Until([] { return !LinkIsUp(); }));
  EditFile([&] {
    Next();
    Type("txtTrailerType", "Tanker");
    Next();
    EXPECT_THAT(Save(), ElementsAre(Holds("no link")));
    EXPECT_THAT(Save("cmdSaveToFile"), ElementsAre("Write to file complete."));
  });
  Ebs("back");
  Choose("restart");
  EditFile([&] {
    Next(2);
    Pause(1000);
    EXPECT_EQ(Box("txtConfig"), "4S/2M");
    EXPECT_THAT(Save(), ElementsAre(Saved));
  });
  EXPECT_TRUE(Until([this] { return Box("txtConfig") == "2S/1M"; }));
  EXPECT_EQ(InEcu()[EOL7].Text(42, 20), "Tanker");
}

TEST_F(Wizard, DoesNotWaitForAnotherKindOfEcu) {
  ASSERT_TRUE(SaveParameterFile(file, SampleSet()));
  Registry::SetDeviceID(Vehicles::Truck);
  Start();
  const int64_t began = Clock::Now();
  Choose("parameters from ecu");
  EXPECT_THAT(messages, ElementsAre(Unread));
  EditFile([&] {
    Next(3);
    EXPECT_THAT(Save(), ElementsAre(Holds("No trailer EBS")));
  });
  EXPECT_LT(Clock::Now() - began, 5000);
}

TEST_F(Wizard, DoesNotOpenOnADoubtfulFile) {
  Start();
  Dialogs::answers.openFile = [this] { return file; };
  Dialogs::answers.message = [this](const Dialogs::Shown& shown) { return messages << shown.text, false; };
  ASSERT_TRUE(SaveParameterFile(file, SampleSet()));
  for (const auto& [value, message] : {std::pair{"P_110=1", "checksum of the section [EOL5_GIO_Connectors]"},
                                       {"P_110=256", "trailer.ecu.\nThe key \"P_110\""}}) {
    QByteArray text = Content(file).replace(QRegularExpression("P_110=[0-9]+"), value).toLatin1();
    QFile edited(file);
    ASSERT_TRUE(edited.open(QFile::WriteOnly) && edited.write(text) && edited.flush());
    messages.clear();
    Choose("parameters from file");
    EXPECT_THAT(messages, ElementsAre(Holds(message)));
  }
}

TEST_F(Wizard, PicturesOfItsPagesStayEnglish) {
  Registry::SetLanguage(Translation::French);
  Configure({{69, 0x45}});
  Start();
  EXPECT_EQ(window->findChild<QAction*>("parameters from file")->text(), "Modifier les paramètres d'un &fichier");
  Edit([&] {
    EXPECT_EQ(Button("cmdClose")->text(), "&Close");
    Picture(*wizard, "wizard_system_2");
    Click({"optABSSystem0", "optNumAxles0"});
    Picture(*wizard, "wizard_system_1");
    Click({"optNumAxles2", "optABSSystem1", "optSensorEF2", "chkModularMounting"});
    Picture(*wizard, "wizard_system_3");
    Next(2);
    Picture(*wizard, "wizard_loads_air");
    Click({"cmdPrev", "cmdPrev", "optSuspensionType1"});
    Next(2);
    EXPECT_EQ(Shown("txtSuspensionPathLaden0"), "32.5");
    Picture(*wizard, "wizard_loads_mechanical");
    Next();
    Picture(*wizard, "wizard_wheels");
  });
}

}  // namespace
