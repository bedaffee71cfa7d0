#include <QComboBox>
#include <QDir>
#include <QTest>

#include "apps/hydraulic_brake/parameter_download.h"
#include "apps/hydraulic_brake/parameter_editor.h"
#include "apps/hydraulic_brake/parameter_view.h"
#include "apps/hydraulic_brake/tests/power_brake_vehicle.h"

namespace {

constexpr const char *Factory = "09 00 00 00 60 07 00 FF FF FF", *NotWritten = "Unable to Download Parameters!",
                     *NotVerified = "Verify Failed!  Please try downloading again.";

class Parameters : public PowerBrake {
 protected:
  Parameters() { Start(); }

  std::string Held() { return Unit("memory answers 0x41"); }
  void Hold(const QString& bytes) { Unit("memory answers 0x41 " + bytes); }
  void PutFile(const QByteArray& content) {
    QFile file(path);
    ASSERT_TRUE(file.open(QFile::WriteOnly));
    file.write(content);
  }
  static void Open(QWidget& form) {
    form.show();
    Pause(200);
  }
  static void Type(const QWidget& form, const QString& text) {
    auto* box = form.findChild<QLineEdit*>("txtPBSourceAddr");
    box->selectAll();
    QTest::keyClick(box, Qt::Key_Delete);
    QTest::keyClicks(box, text);
  }
  static QComboBox* List(const QWidget& form, const char* name) { return form.findChild<QComboBox*>(name); }
  static bool CanPress(const QWidget& form, const char* name) { return form.findChild<QWidget*>(name)->isEnabled(); }

  QString path = SuiteRoot::Path() + "/HD ABS Param.dat";
};

TEST_F(Parameters, AreShownAsFarAsTheEcuHasThem) {
  const auto shown = [this] {
    frmReadParameterSet view(&window);
    AwaitReading(view);
    return Boxes(view);
  };
  EXPECT_THAT(shown(), ElementsAre("9", "0", "0", "0", "96", "7", "0", "255", "255", "255"));
  Revise("KOPB0004");
  EXPECT_THAT(shown(), ElementsAre("9", "0", "0", "0", "96", "N/A", "N/A", "N/A", "N/A", "N/A"));
  Unit("refuse 41");
  EXPECT_EQ(shown(), Texts(10, "??"));
}

TEST_F(Parameters, GetTheDefaultTailOnlyInAnOldSet) {
  const struct {
    const char *before, *after;
  } cases[] = {{"09 01 02 03 04 00 00 00 00 00", "09 01 02 03 04 07 00 FF FF FF"},
               {"03 01 02 03 04 00 00 00 00 00", "03 01 02 03 04 00 00 00 00 00"},
               {"09 01 02 03 04 00 00 0C 00 00", "09 01 02 03 04 00 00 0C 00 00"}};
  for (const auto& [before, after] : cases) {
    Hold(before);
    Choose("refresh");
    EXPECT_EQ(Told(), "Parameters Refreshed Successfully");
    EXPECT_EQ(Held(), after);
  }
  for (const char* trouble : {"refuse 41", "silent; back; refuse 06", "refuse 2C"}) {
    Hold(cases[0].before);
    Unit(QString("accept;") + trouble);
    Choose("refresh");
    EXPECT_EQ(Told(), "Parameters Refresh Failed.  Please try again.") << trouble;
    EXPECT_EQ(Held(), cases[0].before) << trouble;
  }
}

TEST_F(Parameters, AreNotWrittenWithATailThatWasNeverTold) {
  std::string written;
  ecu.JEXU_WriteParmSet2 = [&, real = ecu.JEXU_WriteParmSet2](uint8_t count, const uint8_t* set) {
    written = QByteArray(reinterpret_cast<const char*>(set), count).toHex(' ').toUpper().toStdString();
    return real(count, set);
  };
  Hold("03 01 02 03 04");
  Choose("refresh");
  EXPECT_EQ(Told(), "Parameters Refreshed Successfully");
  EXPECT_EQ(std::exchange(written, {}), "03 01 02 03 04 07 00 FF FF FF") << "the tail that was told at the connect";

  window.RestartECU();
  Choose("refresh");
  EXPECT_EQ(Told(), "Parameters Refresh Failed.  Please try again.");
  EXPECT_EQ(written, "");
  {
    frmConfigParms form(&window, window.Options());
    AwaitReading(form);
    EXPECT_EQ(Told(), "Unable to read the ECU parameters.");
    EXPECT_FALSE(CanPress(form, "cbPBSw"));
    frmReadParameterSet view(&window);
    AwaitReading(view);
    EXPECT_THAT(Boxes(view), ElementsAre("3", "1", "2", "3", "4", "N/A", "N/A", "N/A", "N/A", "N/A"));
  }
  Hold("09 01 02 03 04");
  Choose("refresh");
  EXPECT_EQ(written, "09 01 02 03 04 07 00 FF FF FF") << "an old set";
  ecu = EcuFunctions();
}

TEST_F(Parameters, ComeFromAFileInTheLengthOfTheEcu) {
  const struct {
    const char *revision, *file, *held;
  } cases[] = {{"KOPC0001", "V,1,2,3,4,5,39,7,8,9,10", "01 02 03 04 05 27 07 08 09 0A"},
               {"KOPC0001", "V,1,2,3,4,5", "01 02 03 04 05 07 00 FF FF FF"},
               {"KOPC0001", "V,1,2,3,4,5,6", "01 02 03 04 05 06 00 00 00 00"},
               {"KOPB0004", "V,5,4,3,2,64,39,9,9,9,9", "05 04 03 02 40 06 00 00 00 00"}};
  for (const auto& [revision, file, held] : cases) {
    PutFile(file);
    frmDownloadParmSet form(&window, window.Options());
    Open(form);
    Revise(revision);  // while the window is open
    Press(form, "cmdDownload");
    EXPECT_EQ(Text(form, "txtStatus"), "Download Complete.") << file;
    EXPECT_EQ(Held(), held);
    EXPECT_FALSE(QFile::exists(path)) << file;
    EXPECT_EQ(window.Options().hasEnhancedParkBrakeSwitch, file == cases[0].file) << file;
    EXPECT_EQ(window.Options().hasSecondaryBrake, file == cases[3].file) << file;

    PutFile("NEXT,1,1,1,1,1");
    Press(form, "cmdDownload");
    EXPECT_EQ(Held(), held);
    EXPECT_TRUE(QFile::exists(path)) << "another vehicle's";
  }
}

TEST_F(Parameters, KeepTheirFileUnlessTheDownloadIsVerified) {
  const struct {
    const char *trouble, *status;
    bool isWritten;
  } cases[] = {{"refuse 06", "Password Failed.", false}, {"refuse 2C", NotWritten, false},
               {"cut 2C 1", NotWritten, false},          {"cut 2C 2", NotVerified, true},
               {"refuse 41", NotVerified, true},         {"cut 41 1", NotVerified, true}};
  PutFile("V,0,0,0,0,0,0");
  frmDownloadParmSet form(&window, window.Options());
  Open(form);
  for (const auto& [trouble, status, isWritten] : cases) {
    Unit(trouble);
    Press(form, "cmdDownload");
    EXPECT_EQ(Text(form, "txtStatus"), status) << trouble;
    EXPECT_EQ(Held() != Factory, isWritten) << trouble;
    EXPECT_TRUE(QFile::exists(path) && window.Options().hasSecondaryBrake) << trouble;
    Hold(Factory);
    Recover();
  }
  ecu.JEXU_WriteParmSet2 = [](uint8_t, const uint8_t*) { return 0; };
  Press(form, "cmdDownload");
  EXPECT_EQ(Text(form, "txtStatus"), NotVerified) << "acknowledged, but not taken";
  EXPECT_EQ(window.Options().hasEnhancedParkBrakeSwitch, std::nullopt);
}

TEST_F(Parameters, GoToNoEcuWithoutARevision) {
  PutFile("V,1,2,3,4,5,39,7,8,9,10");
  Unit("refuse 30");
  window.RestartECU();
  Pause(10000);
  frmDownloadParmSet form(&window, window.Options());
  Open(form);
  Press(form, "cmdDownload");
  EXPECT_THAT(Text(form, "txtStatus"), HasSubstr("Restart"));
  EXPECT_EQ(Held(), Factory);
  EXPECT_TRUE(QFile::exists(path));
}

TEST_F(Parameters, GoToNoEcuThatWasNotIdentifiedSinceALoss) {
  PutFile("V,1,2,3,4,5");
  frmDownloadParmSet form(&window, window.Options());
  Open(form);
  Unit("silent");
  ASSERT_TRUE(Until([&] { return window.findChild<frmErr*>()->isVisible(); }));
  Unit("back");
  ASSERT_TRUE(Until(LinkIsUp));
  Press(form, "cmdDownload");
  EXPECT_EQ(Text(form, "txtStatus"), NotWritten);
  EXPECT_EQ(Held(), Factory);
}

TEST_F(Parameters, AreNotOfferedFromABadFile) {
  const struct {
    const char *file, *text;
  } cases[] = {{nullptr, "Could not locate the Halvane DURNO ABS Parameter file."},
               {"V,1,2,3,4", "The parameter file does not contain enough bytes of data."},
               {"V,1,2,3,4,5,6,7,8,9,10,11", "The parameter file contains too many bytes of data."},
               {"V,1,2,256,4,5", "Error accessing the Halvane DURNO ABS Parameter file."}};
  ASSERT_TRUE(QDir(SuiteRoot::Path()).mkdir("Sets"));
  Registry::SetStringValue(SettingsStore::SuiteKey, "JEXU Param Path", "C:\\Sets");
  path = SuiteRoot::Path() + "/Sets/HD ABS Param.dat";
  for (const auto& [file, text] : cases) {
    if (file) PutFile(file);
    frmDownloadParmSet form(&window, window.Options());
    Open(form);
    EXPECT_EQ(Told() + Text(form, "txtStatus") + Text(form, "txtVIN"), text);
    EXPECT_FALSE(CanPress(form, "cmdDownload")) << text;
  }
}

TEST_F(Parameters, ChangeOnlyWhereTheTechnicianChangedThem) {
  frmConfigParms form(&window, window.Options());
  AwaitReading(form);
  EXPECT_EQ(Text(form, "txtPBSourceAddr"), "N/A");
  EXPECT_FALSE(CanPress(form, "cmdWrite"));
  QTest::keyClick(List(form, "cbPBSw"), Qt::Key_Down);
  Hold("02 81 00 00 20 01 02 03 04 05");
  Press(form, "cmdWrite");
  EXPECT_EQ(Told(), "Configuration Complete.");
  EXPECT_EQ(Held(), "02 81 00 00 20 21 02 03 04 05");
  EXPECT_TRUE(window.Options().hasEnhancedParkBrakeSwitch == true && !window.Options().hasSecondaryBrake);
  EXPECT_EQ(Text(form, "txtPBSourceAddr"), "3");

  QTest::keyClick(List(form, "cbPBSw"), Qt::Key_Up);
  QTest::keyClick(List(form, "cbATCSwOp"), Qt::Key_Up);
  Type(form, "12");
  Press(form, "cmdWrite");
  EXPECT_EQ(Held(), "02 01 00 00 20 01 02 0C 04 05");
  Click(form, "optPBSourceAddr1");
  Press(form, "cmdWrite");
  EXPECT_EQ(Held(), "02 01 00 00 20 01 02 FF 04 05");
}

TEST_F(Parameters, OfTheNextVehicleShowInPlaceOfWhatWasWritten) {
  frmConfigParms form(&window, window.Options());
  AwaitReading(form);
  QTest::keyClick(List(form, "cbPBSw"), Qt::Key_Down);
  Click(form, "optPBSourceAddr0");
  Type(form, "12");
  Press(form, "cmdWrite");
  ASSERT_EQ(Told(), "Configuration Complete.");

  Unit("silent");
  Hold(Factory);
  Recover();
  AwaitReading(form);
  EXPECT_EQ(List(form, "cbPBSw")->currentText(), "Initial Design");
  EXPECT_EQ(Text(form, "txtPBSourceAddr"), "N/A");
}

TEST_F(Parameters, TakeOnlyAByteAsSourceAddress) {
  Hold("09 80 00 00 40 07 00 0B FF FF");
  frmConfigParms form(&window, window.Options());
  AwaitReading(form);
  EXPECT_FALSE(CanPress(form, "cbATCSwOp"));
  EXPECT_EQ(List(form, "cbATCSwOp")->currentIndex(), -1);
  for (const char* address : {"256", "-1", "abc", ""}) {
    Type(form, address);
    Press(form, "cmdWrite");
    EXPECT_EQ(Told(), "Source address must be between 0 and 255.") << address;
  }
  EXPECT_EQ(Held(), "09 80 00 00 40 07 00 0B FF FF");
}

TEST_F(Parameters, AreNotEditedUnread) {
  frmConfigParms form(&window, window.Options());
  AwaitReading(form);
  QTest::keyClick(List(form, "cbPBSw"), Qt::Key_Down);
  Unit("refuse 41");
  Press(form, "cmdWrite");
  EXPECT_EQ(Told(), NotWritten);
  EXPECT_EQ(Held(), Factory);

  Unit("accept");
  Revise("KOPB0004");
  Press(form, "cmdWrite");
  EXPECT_EQ(Told(), NotWritten) << "an ECU with five bytes";
  EXPECT_EQ(Held(), Factory);

  AwaitReading(form);
  EXPECT_EQ(Told(), "Unable to read the ECU parameters.");
  EXPECT_EQ(List(form, "cbPBSw")->currentIndex(), -1);
  for (const char* control : {"cbATCSwOp", "cbPBSw", "optPBSourceAddr0", "txtPBSourceAddr", "cmdWrite"})
    EXPECT_FALSE(CanPress(form, control)) << control;
}

}  // namespace
