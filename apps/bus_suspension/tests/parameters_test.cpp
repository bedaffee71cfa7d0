#include <QTabWidget>
#include <numeric>
#include <random>

#include "apps/bus_suspension/parameter_form.h"
#include "apps/bus_suspension/parameter_report.h"
#include "apps/bus_suspension/parameter_table.h"
#include "apps/bus_suspension/tests/simulated_bus.h"

namespace {

using testing::ElementsAre;

const QString Factory =
    "B1 86 0F 19 1E 20 0C 0E 04 05 06 0A 0F 10 2D 03 14 0C 02 3C 19 08 05 32 12 28 09 07 0B 16 21 A5";
// Bytes 1 to 30 add up to 255, and bits and a byte are set that the window doesn't show.
const QByteArray OtherBlock = QByteArray::fromHex("00 40 00 8B" + QByteArray("00").repeated(24) + "16 0B 13 77");

class Parameters : public SimulatedBus {
 protected:
  frmParameters& Edit(const char* entry = "ecu parameters") {
    Entry(entry)->trigger();
    return *FindOpen<frmParameters>(&window);
  }
  static QString Block() { return Words(208, 16); }
  static QString Hex(const QByteArray& bytes) { return bytes.toHex(' ').toUpper(); }
  static QComboBox* List(const QWidget& form, const char* name) { return form.findChild<QComboBox*>(name); }
};

TEST_F(Parameters, AreWrittenOverWhatTheUnitHolds) {
  KnowPair();
  Unit("memory EEPROM 208 31 86");
  Unit("memory EEPROM 209 0F 99");
  Unit("memory EEPROM 223 21 5A");
  auto& form = Edit();
  EXPECT_EQ(List(form, "cboParameter1_6")->currentText(), "3");
  EXPECT_EQ(List(form, "cboParameter3_2")->currentText(), "Yes");
  EXPECT_EQ(Field(form, "txtParameter30")->text(), "33");
  List(form, "cboParameter1_6")->setCurrentText("1");
  List(form, "cboParameter3_2")->setCurrentText("No");
  List(form, "cboParameter3_4")->setCurrentText("No");
  Field(form, "txtParameter4")->setText("");
  Field(form, "txtParameter30")->setText("13.5x");
  Press(form, "cmdWriteToECU");
  EXPECT_THAT(Said(), ElementsAre());
  EXPECT_EQ(Block(), "34 C6 0F 8D 00" + Factory.mid(14, 76) + "0E 5A");
  EXPECT_EQ(Field(form, "txtParameter30")->text(), "14");
}

TEST_F(Parameters, OfOneBusNeverReachAnother) {
  KnowPair();
  WriteParameterFile(OtherBlock);
  const QString otherBus = "memory EEPROM 222 16 0B";
  const auto write = [this] { Press(*FindOpen<frmParameters>(&window), "cmdWriteToECU"); };
  struct Case {
    const char* what;
    std::function<void()> happens;
    QStringList said;
  };
  const Case cases[] = {
      {"a reconnect", [&] { MoveCable(otherBus); }, {OtherValues}},
      {"the menu entry", [&] { Unit(otherBus), Edit(); }, {OtherValues}},
      {"a download",
       [&] { Entry("download")->trigger(); },
       {"Halvane DURNO SOVA Parameter File Downloaded OK", OtherValues}},
      {"a write, and no loss was told", [&] { Unit(otherBus), write(); }, {NotWritten}},
      {"a reconnect under the prompt",
       [&] {
         leavesPromptOpen = true;
         Timer::Once(&window, 500, [&] { MoveCable(otherBus), leavesPromptOpen = false; });
         write();
       },
       {OtherValues, NotWritten}},
  };
  for (const auto& [what, happens, said] : cases) {
    SCOPED_TRACE(what);
    Unit("memory EEPROM 222 0B 16");
    auto& form = Edit();
    Field(form, "txtParameter4")->setText("99");
    happens();
    EXPECT_EQ(Said(), said);
    EXPECT_EQ(Words(222), "16 0B");
    EXPECT_EQ(Field(form, "txtParameter28")->text(), "22");
    EXPECT_NE(Field(form, "txtParameter4")->text(), "99");

    Field(form, "txtParameter4")->setText("7");
    write();
    EXPECT_EQ(Words(210).left(2) + ' ' + Words(222), "07 16 0B") << "what it shows now can be written";
    delete &form;
  }
}

TEST_F(Parameters, KeepTheirEntriesAtTheSameBlockOrFromTheFile) {
  KnowPair();
  WriteParameterFile(OtherBlock);
  for (const auto& [entry, meanwhile] :
       {std::pair("ecu parameters", "accept"), {"file parameters", "memory EEPROM 223 01 02"}}) {
    auto& form = Edit(entry);
    for (const char* value : {"11", "12"}) {
      Field(form, "txtParameter4")->setText(value);
      MoveCable(meanwhile);
      Press(form, "cmdWriteToECU");
      EXPECT_EQ(Words(210).left(2).toInt(nullptr, 16), atoi(value)) << entry;
    }
    EXPECT_THAT(Said(), ElementsAre()) << entry;
  }
}

TEST_F(Parameters, CanBeWrittenAgainOverWhatTheirOwnFailedWritesLeft) {
  KnowPair();
  int takenWrites = 0;
  ecu.WriteEEPROMData = [&, write = ecu.WriteEEPROMData](auto... arguments) {
    return takenWrites-- > 0 ? write(arguments...) : 1;
  };
  auto& form = Edit();
  Field(form, "txtParameter30")->setText("34");
  for (const auto& [value, writes] : {std::pair("1", 5), {"2", 1}}) {  // the second leaves only 0 in the first word
    Field(form, "txtParameter4")->setText(value);
    takenWrites = writes;
    Press(form, "cmdWriteToECU");
    EXPECT_EQ(Said().filter("could not be restored").size(), 1) << value;
    MoveCable("accept");
    EXPECT_THAT(Said(), ElementsAre()) << value;
  }
  ASSERT_EQ(Words(208, 3), "00 00 0F 19 01 20");
  takenWrites = 100;
  Press(form, "cmdWriteToECU");
  EXPECT_THAT(Said(), ElementsAre());
  EXPECT_EQ(Block(), "96 86 0F 19 02" + Factory.mid(14, 76) + "22 A5");

  MoveCable("memory EEPROM 210 01 20");
  EXPECT_THAT(Said(), ElementsAre(OtherValues)) << "the failed writes are made good";
}

TEST_F(Parameters, AreWarnedOfWhenAWriteHasLeftThemInPieces) {
  KnowPair();
  int takenWrites = 2;
  ecu.WriteEEPROMData = [&, write = ecu.WriteEEPROMData](auto... arguments) {
    return takenWrites-- > 0 ? write(arguments...) : 1;
  };
  auto& form = Edit();
  Field(form, "txtParameter4")->setText("1");
  Press(form, "cmdWriteToECU");
  EXPECT_EQ(Said().filter("could not be restored").size(), 1);
  delete &form;
  Edit();
  EXPECT_THAT(Said(), ElementsAre("The parameters in the ECU have a wrong checksum. Check all their values."));
}

TEST_F(Parameters, AreNotPrintedWithTheLevelsOfABusThatMayBeAnother) {
  auto& form = Edit();
  const auto printsLevels = [&] {
    Unit("heard FE 96 14 C8");
    Press(form, "cmdPrint");
    return Unit("heard FE 96 14 C8") != "0";
  };
  EXPECT_TRUE(printsLevels());
  Said();
  MoveCable("refuse EEPROM 223");
  EXPECT_THAT(Said(), ElementsAre("Unable to read the ECU parameters."));
  EXPECT_EQ(Field(form, "txtParameter4")->text(), "30");
  EXPECT_FALSE(printsLevels());
}

TEST_F(Parameters, StayAsTheyAreWithoutTheRightPair) {
  auto& form = Edit();
  Field(form, "txtParameter4")->setText("1");
  pair = {"42", "13579"};
  Press(form, "cmdWriteToECU");
  EXPECT_THAT(Said(), ElementsAre("Invalid Password.\nNo customer ID and password are set up on this computer."));

  KnowPair();
  ASSERT_EQ(AccessPairs::Add("777", "55555"), "");
  ASSERT_EQ(AccessPairs::MarkCalibrationOnly("777"), "");
  for (const QStringList& typed : {QStringList{"42", "13578"}, {"777", "55555"}, {}})
    for (const char* button : {"cmdWriteToECU", "cmdSaveToFile"}) {
      pair = typed;
      Press(form, button);
      EXPECT_EQ(Said(), typed.isEmpty() ? QStringList() : QStringList("Invalid Password."));
    }
  EXPECT_EQ(Block(), Factory);
  EXPECT_FALSE(QFile::exists(ParameterPath()));
}

TEST_F(Parameters, AreCheckedBeforeThePrompt) {
  auto& form = Edit();
  for (const auto& [text, said] : {std::pair("256", "The parameter value cannot exceed 255."),
                                   {"-1", "The parameter value cannot be negative."}}) {
    Field(form, "txtParameter8")->setText(text);
    Field(form, "txtParameter30")->setText("300");
    for (const char* button : {"cmdWriteToECU", "cmdPrint"}) {
      Press(form, button);
      EXPECT_THAT(Said(), ElementsAre(said)) << button;
    }
    EXPECT_EQ(form.focusWidget(), Field(form, "txtParameter8"));
    EXPECT_TRUE(Field(form, "txtParameter8")->isVisible());
  }
  EXPECT_EQ(prompts, 0);
}

TEST_F(Parameters, OfAPageCanBeLeftUnlessOneIsWrong) {
  auto& form = Edit();
  ASSERT_TRUE(QTest::qWaitForWindowActive(&form));
  auto* pages = form.findChild<QTabWidget*>();
  auto* field = Field(form, "txtParameter8");
  for (const auto& [text, page] : {std::pair("255", 3), {"256", 2}}) {
    pages->setCurrentIndex(2);
    Pause(500);
    field->setFocus();
    field->setText(text);
    pages->setCurrentIndex(3);
    Pause(500);
    EXPECT_EQ(pages->currentIndex(), page) << text;
  }
  EXPECT_THAT(Said(), ElementsAre("The parameter value cannot exceed 255."));
  EXPECT_EQ(form.focusWidget(), field);
}

TEST_F(Parameters, AreNeitherShownNorKeptUnread) {
  Unit("refuse EEPROM 223");
  auto& form = Edit();
  EXPECT_THAT(Said(), ElementsAre("Unable to read the ECU parameters."));
  EXPECT_EQ(Field(form, "txtParameter4")->text() + List(form, "cboParameter1_0")->currentText(), "");
  EXPECT_FALSE(IsOffered(form, "cmdSaveToFile") || IsOffered(form, "cmdWriteToECU"));
  Unit("accept");
  EXPECT_EQ(Field(Edit(), "txtParameter4")->text(), "30");
}

TEST_F(Parameters, ComeFromTheSourceThatWasChosenLast) {
  KnowPair();
  WriteParameterFile(OtherBlock);
  Field(Edit(), "txtParameter30")->setText("1");
  EXPECT_EQ(Field(Edit(), "txtParameter30")->text(), "1");
  auto& form = Edit("file parameters");
  EXPECT_EQ(Field(form, "txtParameter30")->text(), "19");
  Press(form, "cmdWriteToECU");
  EXPECT_EQ(Block(), Hex(OtherBlock));
}

TEST_F(Parameters, AreSavedWholeOrNotAtAll) {
  KnowPair();
  const QByteArray rest = QByteArray("trailing").repeated(10'000);
  WriteParameterFile(OtherBlock + rest);
  auto& form = Edit();
  {
    const FullDisk full(10);
    Press(form, "cmdSaveToFile");
  }
  EXPECT_THAT(Said(), ElementsAre("The parameter file was not written to the hard drive."));
  EXPECT_EQ(Contents(ParameterPath()), OtherBlock + rest);
  Press(form, "cmdSaveToFile");
  EXPECT_THAT(Said(), ElementsAre("The parameter file was successfully written to " + ParameterPath()));
  EXPECT_EQ(Contents(ParameterPath()), QByteArray::fromHex(Factory.toLatin1()) + rest);
}

TEST_F(Parameters, OfAMissingOrDamagedFileAreNotDownloaded) {
  struct Case {
    std::optional<QByteArray> file;
    QString said;
    bool opens;
  };
  const Case cases[] = {
      {std::nullopt, "Halvane DURNO SOVA Parameter File Not Found", false},
      {OtherBlock.left(31), "The parameter file " + ParameterPath() + " is too short", false},
      {'\1' + OtherBlock.mid(1), "The parameter file " + ParameterPath() + " has a wrong checksum.", true},
  };
  for (const auto& [file, said, opens] : cases) {
    if (file) WriteParameterFile(*file);
    for (const char* entry : {"download", "file parameters"}) {
      Entry(entry)->trigger();
      EXPECT_TRUE(messages.size() == 1 && messages[0].startsWith(said)) << messages.join('|').toStdString();
      messages.clear();
    }
    EXPECT_EQ(FindOpen<frmParameters>(&window) != nullptr, opens);
  }
  EXPECT_EQ(Block(), Factory);
}

TEST_F(Parameters, OfACutRandomOrHugeFileReachTheUnitOnlyWholeAndSound) {
  std::mt19937 random(1);
  QString held = Factory;
  for (int length = 0; length < 64; ++length) {
    QByteArray file(length, 0);
    for (char& byte : file) byte = char(random());
    const auto sum = [&file] { return char(std::accumulate(file.begin() + 1, file.begin() + 31, 1)); };
    if (length >= 31 && length % 8 == 7) file[0] = sum();
    WriteParameterFile(file);
    const bool isWhole = length >= 32, isSound = isWhole && file[0] == sum();
    if (isSound) held = Hex(file.left(32));
    Entry("download")->trigger();
    EXPECT_EQ(Said().filter("Downloaded OK").size(), isSound) << length;
    EXPECT_EQ(Block(), held) << length;
    Entry("file parameters")->trigger();
    EXPECT_EQ(Said().size(), !isSound) << length;
    auto* form = FindOpen<frmParameters>(&window);
    ASSERT_EQ(form != nullptr, isWhole) << length;
    if (!form) continue;
    EXPECT_EQ(Field(*form, "txtParameter30")->text().toInt(), uint8_t(file[30])) << length;
    delete form;
  }
  WriteParameterFile(OtherBlock);
  ASSERT_TRUE(QFile::resize(ParameterPath(), qint64(1) << 36));  // a hole, which takes no room
  Entry("download")->trigger();
  EXPECT_EQ(Block(), Hex(OtherBlock));
  QFile::remove(ParameterPath());
}

TEST_F(Parameters, AreDownloadedOrComeBackAfterAFailureAtAnyWord) {
  WriteParameterFile(OtherBlock);
  int refusedWrite = 0;
  ecu.WriteEEPROMData = [&, write = ecu.WriteEEPROMData](auto... arguments) {
    return --refusedWrite == 0 ? 1 : write(arguments...);
  };
  for (int write = 1; write <= 17; ++write)
    for (const bool isCut : {false, true}) {
      refusedWrite = isCut ? 0 : write;
      if (isCut) Unit(QString("cut 13 %1 5000").arg(write));
      Entry("download")->trigger();
      EXPECT_THAT(Said(), ElementsAre("Unable to validate the ECU parameters.  Please try again.")) << write;
      ASSERT_EQ(Block(), Factory) << write << (isCut ? " cut" : " refused");
      RegainLink();
    }
  Entry("download")->trigger();
  EXPECT_THAT(Said(), ElementsAre("Halvane DURNO SOVA Parameter File Downloaded OK"));
  EXPECT_EQ(Block(), Hex(OtherBlock));
}

TEST_F(Parameters, AreWrittenWhenAllNewOnesStandThereAfterALoss) {
  KnowPair();
  auto& form = Edit();
  List(form, "cboParameter1_6")->setCurrentText("1");
  Unit("cut 13 5 5000");  // only the first word changes
  Press(form, "cmdWriteToECU");
  EXPECT_THAT(Said(), ElementsAre());
  EXPECT_EQ(Words(208), "F1 C6");
}

TEST(ParameterReport, NamesEachRowAndNeverGuessesALevel) {
  QStringList values;
  for (size_t row = 0; row < ParameterRows.size(); ++row) values << "v" + QString::number(row);
  const auto linesOf = [&values](const std::optional<Calibration>& calibration) {
    const PrintReport report = ParameterReport(values, calibration);
    QStringList lines;
    for (const auto& items : report.Lines()) {
      QStringList texts;
      for (const auto& item : items) texts << item.text.trimmed();
      lines << texts.join('|');
    }
    return lines;
  };
  EXPECT_THAT(linesOf(Calibration::Of(Bytes{0, 10, 20, 30, 40, 50, 60, 200})),
              testing::IsSupersetOf({"Parameter 3, Bit 2|Failure Monitoring of Road Speed PID|v16",
                                     "Parameter 30|Period for Valve Pulsation|v46", "Normal Level I|20|10|66",
                                     "Low Ride Level|60|50|106", "Difference Left/Right|-56"}));
  EXPECT_THAT(linesOf(std::nullopt),
              testing::IsSupersetOf({"High Ride Level|N/A|N/A|N/A", "Difference Left/Right|N/A"}));
}

}  // namespace
