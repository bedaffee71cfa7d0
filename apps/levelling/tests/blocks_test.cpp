#include <gmock/gmock.h>

#include <QComboBox>

#include "apps/levelling/parameters.h"
#include "apps/levelling/tests/workshop.h"

namespace {

using testing::ElementsAre;
using testing::StartsWith;

constexpr const char* NotTaken = "Unable to validate the ECU parameters.  Please try again.";
constexpr const char* NotRestored =
    "Unable to validate the ECU parameters.  Please try again.\nThe old parameters could not be restored.";
constexpr const char* OtherSerialNumber = "memory answers 0x1AF0 00 00 00 91 04 42 10 80 00 00 00 12 34 56";

class Blocks : public Workshop {
 protected:
  using Workshop::Workshop;

  Bytes Held(int first, int words) const {
    QByteArray hex;
    for (int i = 0; i < words; ++i) hex += Unit(QString("memory memory %1").arg(0x200000 + first + i)).toLatin1();
    const auto bytes = QByteArray::fromHex(hex);
    return Bytes(bytes.begin(), bytes.end());
  }
  Bytes Parameters() const { return Held(0x54, 12); }
  void SetParameters(const Bytes& bytes) const {
    for (int i = 0; i < 12; ++i)
      Unit(QString::asprintf("memory memory %d %X %X", 0x200054 + i, bytes[2 * i], bytes[2 * i + 1]));
  }
  frmKIVParms& OpenParameters() { return Open<frmKIVParms>("parameters"); }

  // The control unit takes the 0 for the first word, and no write after it.
  void FailToSave(const QWidget& form) const {
    auto& write = ecu.Trailer_ABS_KWP_WriteMemoryByAddress;
    const auto real = write;
    write = [&](auto... arguments) {
      const int result = real(arguments...);
      Unit("refuse 3D");
      return result;
    };
    Press(form, "cmdSave");
    write = real;
    Unit("accept");
  }

  static void Enter(const QWidget& form, const char* field, const char* text) {
    form.findChild<QLineEdit*>(field)->setText(text);
  }
  static void Choose(const QWidget& form, const char* box, int index) {
    form.findChild<QComboBox*>(box)->setCurrentIndex(index);
  }
};

class TrailerBlocks : public Blocks {
 protected:
  TrailerBlocks() : Blocks(TrailerLevelling) {}
};

TEST_F(Blocks, DefaultParametersAreSaved) {
  Unit("memory memory 0x200057 01 02");  // bytes without a field; the checksum is wrong now
  Start();
  auto& form = OpenParameters();
  EXPECT_TRUE(IsEnabled(form, "txtLALowPress") && Entry("lift axle curve")->isEnabled());
  Press(form, "cmdDefault");
  EXPECT_EQ(Sent(), "");
  Press(form, "cmdSave");
  EXPECT_EQ(Sent(), "54; 54; 55; 56; 57; 58; 59; 5a; 5b; 5c; 5d; 5e; 5f");
  EXPECT_THAT(Parameters(),
              ElementsAre(53, 0, 0, 0, 3, 255, 20, 30, 180, 80, 20, 0, 6, 60, 60, 40, 40, 24, 0, 2, 0, 0, 0, 0));
  EXPECT_FALSE(IsEnabled(form, "txtLALowPress") || Entry("lift axle curve")->isEnabled());
  EXPECT_EQ(Text(form, "txtRideLevelSpeed"), "10.0");
  EXPECT_EQ(Said(), "");
}

TEST_F(Blocks, EachParameterHasItsByte) {
  const struct {
    const char *field, *typed, *shown;
    int byte, stored;
  } cases[] = {{"txtDeadband", "4.5", "4", 4, 4},
               {"txt2ndRideLevelSpeed", "127.5", "127.5", 9, 255},
               {"txtRideLevelSpeed", "12.49", "12.5", 10, 25},
               {"txt2ndRideLevelHeight", "-100", "-100", 11, 156},
               {"txtStandstillDelay", "", "0", 12, 0},
               {"txtDrivingDelay", "13 s", "13", 13, 13},
               {"txtBufferRecDelay", "63750", "63750", 15, 255},
               {"txtTractionHelpSpeed", "8", "8.0", 16, 16},
               {"txtTractionHelpTimeLimit", "4250", "4250", 17, 17},
               {"txtTractionHelpPressLimit", "18", "18", 18, 18},
               {"txtNumAxles", "19", "19", 19, 19},
               {"txtLALowPress", "30", "30", 20, 30},
               {"txtLAHighPress", "21", "21", 21, 21},
               {"txtLADischargeSpeed", "11", "11.0", 22, 22},
               {"txtNormalLevelInc", "23", "23", 23, 23}};
  Unit("memory memory 0x200055 F1 F0");
  Start();
  auto& form = OpenParameters();
  for (const auto& one : cases) Enter(form, one.field, one.typed);
  Choose(form, "cbAutoLA", 1);
  Choose(form, "cbSwitchMode", 1);
  Unit("memory memory 0x200057 01 02");  // after the window has read
  Press(form, "cmdSave");
  const auto bytes = Parameters();
  for (const auto& one : cases) {
    EXPECT_EQ(bytes[one.byte], one.stored) << one.field;
    EXPECT_EQ(Text(form, one.field), one.shown) << one.field;
  }
  EXPECT_THAT((Bytes{bytes[1], bytes[2], bytes[3], bytes[6], bytes[7]}), ElementsAre(1, 7, 2, 1, 2));
}

TEST_F(Blocks, WrongParametersAreNotWritten) {
  const struct {
    const char *field, *typed, *said;
  } cases[] = {
      {"txtDeadband", "", "Neutral Deadband out of range.\nRange: 3 - 255"},
      {"txtStandstillDelay", "64000", "Standstill Delay out of range.\nRange: 0 - 63,750"},
      {"txtBufferRecDelay", "300",
       "Buffer Recognition Delay  must be entered in increments of 250 ms.\nRange: 0 - 63,750"},
      {"txtTractionHelpSpeed", "12.3",
       "Traction Help Speed Limit  must be entered in increments of 0.5 mph.\nRange: 0 - 20"},
      {"txt2ndRideLevelHeight", "-101", "Height Adjustment to 2nd Ride Level out of range.\nRange: -100 to +100"},
  };
  Start();
  auto& form = OpenParameters();
  for (const auto& [field, typed, said] : cases) {
    Press(form, "cmdDefault");
    Enter(form, field, typed);
    Press(form, "cmdSave");
    EXPECT_EQ(Said(), said);
  }
  EXPECT_EQ(Sent(), "");
}

TEST_F(Blocks, LockedParametersAreSavedAsTheyWereRead) {
  Unit("memory memory 0x20006D 00 00");  // no pressure sensor
  Unit("memory memory 0x20005D 00 00");  // no axles, which is out of range
  Start();
  auto& form = OpenParameters();
  for (const char* control : {"cbLiftAxle", "cbAutoLA", "cbTractionHelp", "txtNumAxles"})
    EXPECT_FALSE(IsEnabled(form, control)) << control;
  auto expected = Parameters();
  expected[0] -= 2;
  Press(form, "cmdSave");
  EXPECT_EQ(Said(), "");
  EXPECT_EQ(Parameters(), expected);
}

TEST_F(Blocks, WhatIsUnreadCannotBeSaved) {
  Unit("refuse memory 0x20005A");
  Start();
  auto& form = OpenParameters();
  EXPECT_EQ(Said(), "Unable to read the ECU parameters.");
  EXPECT_EQ(Text(form, "txtDeadband"), "");
  Press(form, "cmdDefault");
  EXPECT_FALSE(IsEnabled(form, "cmdSave"));
}

TEST_F(Blocks, SaveAsksOnceMoreForARefusedKey) {
  Unit("refuse 27");
  Start();
  auto& form = OpenParameters();
  Press(form, "cmdSave");
  EXPECT_EQ(Said(), "The ECU password failed.");
  EXPECT_THAT(Sent(), StartsWith("session; key; 54"));
  Unit("accept");
  Press(form, "cmdSave");
  EXPECT_EQ(Said(), "");
  EXPECT_THAT(Sent(), StartsWith("session; key; 54"));
}

TEST_F(Blocks, ARefusedSaveLeavesTheOldParameters) {
  Start();
  const auto old = Parameters();
  auto& form = OpenParameters();
  Press(form, "cmdDefault");
  Unit("refuse 3D");
  Press(form, "cmdSave");
  EXPECT_EQ(Said(), NotTaken);
  EXPECT_EQ(Parameters(), old);
  EXPECT_EQ(Text(form, "txtLAHighPress"), "90");
  EXPECT_TRUE(Entry("lift axle curve")->isEnabled());
}

TEST_F(Blocks, ACutSaveIsUndoneAndWorksAfterRestart) {
  Start();
  const auto old = Parameters();
  auto& form = OpenParameters();
  Press(form, "cmdDefault");
  for (const int write : {1, 2, 7, 13}) {
    Unit(QString("cut 3D %1 10000").arg(write));
    Press(form, "cmdSave");
    EXPECT_EQ(Said(), NotTaken) << write;
    EXPECT_EQ(Parameters(), old) << write;
    EXPECT_FALSE(IsEnabled(form, "cmdSave"));
    window.RestartECU();
  }
  Press(form, "cmdSave");
  EXPECT_EQ(Parameters()[0], 53);
}

TEST_F(Blocks, ASecondVehicleDoesNotPassForTheRestoredOne) {
  Start();
  auto& form = OpenParameters();
  const auto old = Parameters();
  Press(form, "cmdDefault");
  Press(form, "cmdSave");
  const auto defaults = Parameters();
  const struct {
    const char* what;
    int cutWrite;
    Bytes second;
    const char* said;
    bool isUnedited = false;
  } cases[] = {{"nothing was acknowledged", 1, old, NotTaken},
               {"it has the old block", 2, old, NotRestored},
               {"it has the new block", 5, defaults, NotRestored},
               {"nothing was edited, and only the 0 acknowledged", 2, defaults, NotRestored, true}};
  for (const auto& [what, cutWrite, second, said, isUnedited] : cases) {
    SetParameters(isUnedited ? defaults : old);
    Unit(QString("cut 3D %1 8000").arg(cutWrite));
    Timer::Once(&form, 6000, [&] { SetParameters(second); });
    Press(form, "cmdSave");
    EXPECT_EQ(Said(), said) << what;
    EXPECT_EQ(Parameters(), second) << what;
    window.RestartECU();
  }
}

TEST_F(Blocks, TheFirstWordOutlastsASaveThatWasNotRestored) {
  Start();
  const auto old = Parameters();
  const auto hasLiftAxle = [&] {
    auto& form = OpenParameters();
    const bool has = form.findChild<QComboBox*>("cbLiftAxle")->currentIndex() == 1;
    form.close();
    return has;
  };
  for (int attempt = 0; attempt < 2; ++attempt) {
    FailToSave(OpenParameters());
    OpenParameters().close();
  }
  EXPECT_THAT(Held(0x54, 1), ElementsAre(0, 0));
  EXPECT_TRUE(hasLiftAxle());

  const auto serialNumber = Unit("memory answers 0x1AF0");
  Unit(OtherSerialNumber);
  window.RestartECU();
  EXPECT_FALSE(hasLiftAxle());

  Unit("memory answers 0x1AF0 " + serialNumber);
  window.RestartECU();
  Press(OpenParameters(), "cmdSave");
  EXPECT_EQ(Parameters(), old);

  Unit("memory memory 0x200054 00 00");
  OpenParameters().close();
  EXPECT_FALSE(hasLiftAxle()) << "it is made good, so this 0 is the control unit's own";
}

TEST_F(Blocks, ACurveGetsTheUnshownByteOfItsFirstWordBack) {
  Unit("memory memory 0x200080 77 00");
  Start();
  InModal("traction curve", [&](QWidget& form) { FailToSave(form); });
  EXPECT_EQ(Said(), NotRestored);
  InModal("traction curve", [](QWidget& form) { Press(form, "cmdSave"); });
  EXPECT_EQ(Held(0x80, 1)[0], 0x77);
}

TEST_F(TrailerBlocks, AnotherVehicleIsReadAnew) {
  Start();
  auto& form = OpenParameters();
  Enter(form, "txtDeadband", "9");
  LoseLink();
  Unit(OtherSerialNumber);
  Unit("memory memory 0x20005E 21 37");
  RegainLink();
  ASSERT_TRUE(Until([&] { return IsEnabled(form, "cmdSave"); }));
  EXPECT_EQ(Shown("txtSerialNum"), "123456");
  EXPECT_EQ(Text(form, "txtDeadband"), "3");
  EXPECT_EQ(Text(form, "txtLAHighPress"), "55");
  EXPECT_EQ(Said(), "");
}

TEST_F(Blocks, DefaultCurvesAreSaved) {
  Unit("memory memory 0x200080 77 00");
  Start();
  for (const char* curve : {"traction curve", "lift axle curve"})
    InModal(curve, [](QWidget& form) {
      Press(form, "cmdDefault");
      Press(form, "cmdSave");
    });
  EXPECT_THAT(Held(0x80, 8), ElementsAre(0x77, 104, 2, 238, 0, 0, 24, 1, 0, 50, 47, 153, 0, 100, 0, 0));
  EXPECT_THAT(Held(0x88, 8), ElementsAre(0, 254, 1, 119, 0, 0, 12, 0, 0, 50, 23, 204, 0, 100, 0, 0));
}

TEST_F(Blocks, WrongCurvesAreNotWritten) {
  const struct {
    const char *field, *typed, *said;
  } cases[] = {
      {"txtPressure1", "0.4", "Pressure values must be entered in ascending order."},
      {"txtAxleLoad2", "24576", "Axle load values must be entered in ascending order."},
      {"txtAxleLoad0", "1501", "Axle Load must be entered in increments of 4 lbf."},
      {"txtAxleLoad0", "x", "Axle Load out of range."},
      {"txtAxleLoad2", "262144", "Axle Load out of range."},
      {"txtPressure2", "65536", "Bellow Pressure out of range."},
      {"txtAxleLoadOffset", "-4001", "Axle Load Offset out of range.\nRange: -4,000 lbf to 4,000 lbf"},
      {"txtAxleLoadOffset", "-2",
       "Axle Load Offset must be entered in increments of 4 lbf.\nRange: -4,000 lbf to 4,000 lbf"},
  };
  Start();
  InModal("traction curve", [&](QWidget& form) {
    for (const auto& [field, typed, said] : cases) {
      Press(form, "cmdDefault");
      Enter(form, field, typed);
      Press(form, "cmdSave");
      EXPECT_EQ(Said(), said);
    }
  });
  EXPECT_EQ(Sent(), "");
}

TEST_F(TrailerBlocks, TheCurveIsSavedAfterALoss) {
  Start();
  const auto old = Held(0x88, 8);
  InModal("axle load", [&](QWidget& form) {
    Enter(form, "txtAxleLoadOffset", "-4000");
    Enter(form, "txtPressure2", "50");
    Enter(form, "txtAxleLoad2", "262140");
    Unit("cut 3D 8 15000");
    Press(form, "cmdSave");
    EXPECT_EQ(Said(), NotTaken);
    EXPECT_EQ(Held(0x88, 8), old);
    ASSERT_TRUE(Until([&] { return IsEnabled(form, "cmdSave"); }));
    Press(form, "cmdSave");
    EXPECT_EQ(Text(form, "txtAxleLoadOffset"), "-4000");
    EXPECT_EQ(Text(form, "txtAxleLoad2"), "262140");
  });
  EXPECT_THAT(Held(0x8D, 3), ElementsAre(255, 255, 0, 50, 252, 24));
  EXPECT_EQ(Said(), "");
}

}  // namespace
