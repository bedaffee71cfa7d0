#include "apps/bus_suspension/calibration_form.h"
#include "apps/bus_suspension/tests/simulated_bus.h"

namespace {

using testing::ElementsAre;
using Mode = frmCalDisplay::Mode;

const QString Written = "Calibration values written successfully.";

class CalibrationValues : public SimulatedBus {
 protected:
  static QLineEdit* Box(const QWidget& form, int index) { return Field(form, "txtCal" + QString::number(index)); }
  static QString Grid(const QWidget& form) {
    QStringList texts;
    for (int index = 0; index < 9; ++index) texts << Box(form, index)->text();
    return texts.join(',');
  }
  static void KeyIn(const QWidget& form, const QString& grid) {
    for (int index = 0; const QString& text : grid.split(',')) Box(form, index++)->setText(text);
    Press(form, "cmdSave");
  }
  static QString State() { return Words(128) + " | " + Words(160, 2) + " | " + Words(199, 9); }
};

TEST_F(CalibrationValues, ShowRearRightByOneSignedOffset) {
  for (const auto& [offset, grid] : {std::pair("EC", "118,120,140,158,160,180,80,85,105"),
                                     {"80", "118,120,-8,158,160,32,80,85,-43"},
                                     {"81", "118,120,247,158,160,287,80,85,212"}}) {
    Unit(QString("memory EEPROM 202 50 ") + offset);
    frmCalDisplay form(&window, Mode::View);
    Open(form);
    EXPECT_EQ(Grid(form), grid);
    ASSERT_TRUE(QTest::qWaitForWindowActive(&form));
    for (const int index : {2, 5, 0}) Box(form, index)->setFocus();
    Pause(500);
  }
  EXPECT_THAT(Said(), ElementsAre("Calibration value cannot exceed 255.")) << "on leaving the 287";
}

TEST_F(CalibrationValues, AreKeyedInWithChecksumAndMarker) {
  BecomeVariant99();
  Unit("memory EEPROM 128 00 00");
  frmCalDisplay form(&window, Mode::KeyIn);
  Open(form);
  EXPECT_EQ(Grid(form), "118,120,122,158,160,,80,85,");
  EXPECT_EQ(Box(form, 0)->selectedText(), "118");
  KeyIn(form, "12.5,100,120,13.5,12abc,999,abc,255,");
  EXPECT_THAT(Said(), ElementsAre(Written));
  EXPECT_EQ(State(), "F2 00 | 00 00 00 00 | 7D 64 0C 0C 0E FF 00 EC 07 01 02 03 04 05 06 07 08 09");
  EXPECT_EQ(Grid(form), "12,100,120,14,12,,0,255,");
}

TEST_F(CalibrationValues, AreAllCheckedBeforeAnythingIsWritten) {
  const QString before = State();
  frmCalDisplay form(&window, Mode::KeyIn);
  Open(form);
  struct Case {
    const char *grid, *said;
    int focus;
  };
  const Case cases[] = {
      {"1,2,3,,5,,256,8,", "Calibration value cannot be blank.", 3},
      {"1,2,3,4,5,,7,256,", "Calibration value cannot exceed 255.", 7},
      {"1,2,-1,4,5,,7,8,", "Calibration value cannot be negative.", 2},
      {"1,50,178,4,5,,7,8,", "Rear left minus rear right must be between -127 and 128.", 2},
      {"1,200,71,4,5,,7,8,", "Rear left minus rear right must be between -127 and 128.", 2},
  };
  for (const auto& [grid, said, focus] : cases) {
    KeyIn(form, grid);
    EXPECT_THAT(Said(), ElementsAre(said)) << grid;
    EXPECT_EQ(form.focusWidget(), Box(form, focus)) << grid;
  }
  EXPECT_EQ(State(), before);
  KeyIn(form, "1,200,72,4,5,,7,8,");
  EXPECT_EQ(Grid(form), "1,200,72,4,5,,7,8,");
}

TEST_F(CalibrationValues, AreNotSavedWithARearRightThatWasNegativeAlready) {
  Unit("memory EEPROM 202 50 80");
  frmCalDisplay form(&window, Mode::KeyIn);
  Open(form);
  KeyIn(form, "118,50,-8");
  EXPECT_THAT(Said(), ElementsAre("Calibration value cannot be negative."));
}

TEST_F(CalibrationValues, CannotBeSavedUnreadOrWithoutALink) {
  frmCalDisplay read(&window, Mode::KeyIn);
  Open(read);
  Unit("refuse EEPROM 207");
  frmCalDisplay unread(&window, Mode::KeyIn);
  Open(unread);
  EXPECT_THAT(Said(), ElementsAre("Unable to read the ECU parameters."));
  EXPECT_EQ(Grid(unread), ",,,,,,,,");
  EXPECT_FALSE(IsOffered(unread, "cmdSave"));
  LoseLink();
  EXPECT_FALSE(IsOffered(read, "cmdSave"));
  RegainLink();
  EXPECT_TRUE(IsOffered(read, "cmdSave"));
}

TEST_F(CalibrationValues, OfOneBusNeverReachAnother) {
  frmCalDisplay form(&window, Mode::KeyIn);
  Open(form);
  Box(form, 0)->setText("1");
  MoveCable("accept");
  EXPECT_EQ(Grid(form), "1,120,122,158,160,,80,85,") << "the same block";
  MoveCable("memory EEPROM 201 C8 55");
  EXPECT_THAT(Said(), ElementsAre(OtherValues));
  EXPECT_EQ(Grid(form), "118,120,122,200,160,,80,85,");

  Unit("memory EEPROM 201 C9 55");  // and no loss is told
  const QString before = State();
  KeyIn(form, "1");
  EXPECT_THAT(Said(), ElementsAre(NotWritten));
  EXPECT_EQ(Grid(form), "118,120,122,201,160,,80,85,");
  EXPECT_EQ(State(), before);
}

TEST_F(CalibrationValues, AreNotAnnouncedWhenTheStoreRequestIsRefused) {
  BecomeVariant99();
  const QString before = State();
  frmCalDisplay form(&window, Mode::KeyIn);
  Open(form);
  Unit("refuse 25");
  KeyIn(form, "1,2,3,4,5,,7,8,");
  ASSERT_EQ(messages.size(), 1);
  EXPECT_TRUE(messages[0].startsWith("Unable to validate the ECU parameters."));
  EXPECT_EQ(State(), before);
}

TEST_F(CalibrationValues, ComeBackAfterACutOrAreSaidToBeLost) {
  BecomeVariant99();
  constexpr int Writes = 16;  // the marker twice, two start words, ten of the block, the marker twice
  int restored = 0;
  for (int write = 1; write <= Writes; ++write) {
    SCOPED_TRACE(write);
    frmCalDisplay form(&window, Mode::KeyIn);
    Open(form);
    KeyIn(form, "1,2,3,4,5,,7,8,");
    ASSERT_THAT(Said(), ElementsAre(Written));
    const QString before = State();
    Unit(QString("cut 13 %1 12000").arg(write));
    KeyIn(form, "11,12,14,15,16,,17,18,");
    ASSERT_EQ(messages.size(), 1);
    const QString said = Said().first();
    EXPECT_TRUE(said.startsWith("Unable to validate the ECU parameters."));
    if (!said.endsWith("could not be restored.")) {
      EXPECT_EQ(State(), before);
      ++restored;
    }
    RegainLink();
    AwaitReading();
    EXPECT_EQ(Grid(form), "11,12,14,15,16,,17,18,") << "its own write is no difference";
  }
  EXPECT_GE(restored, 4) << "a half written block is always restored";
}

}  // namespace
