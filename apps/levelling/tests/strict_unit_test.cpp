#include <gmock/gmock.h>

#include <QFile>
#include <QTableWidget>

#include "apps/levelling/height_calibration.h"
#include "apps/levelling/parameters.h"
#include "apps/levelling/tests/workshop.h"

static void PrintTo(const LevellingVariant& variant, std::ostream* out) { *out << variant.file; }

namespace {

using testing::HasSubstr;

// Both programs at control units that refuse what changes nothing.
class AtStrictUnit : public Workshop, public ::testing::WithParamInterface<LevellingVariant> {
 protected:
  AtStrictUnit() : Workshop(GetParam()) {
    Unit("strict");
    Start();
  }
  ~AtStrictUnit() override {
    window.close();
    EXPECT_EQ(Said(), "");
  }

  static bool ShowsFailure(const QWidget& form) {
    Pause(500);
    return !form.findChild<QLabel*>("lblFailure")->text().isEmpty();
  }
};

INSTANTIATE_TEST_SUITE_P(Levelling, AtStrictUnit, ::testing::Values(TractorLevelling, TrailerLevelling),
                         [](const auto& info) { return info.param.clearsAllFaults ? "Fentor" : "Garvik"; });

TEST_P(AtStrictUnit, AMovementMayHaveEndedBeforeItsStop) {
  InModal("RaiseLower", [&](QWidget& form) {
    for (const auto& [button, mode] : {std::pair("cmdRaise", 2), {"cmdLower", 1}}) {
      Press(form, button);
      EXPECT_TRUE(Until([mode] { return levellingStatus.OperatingMode == mode; })) << button;
      Press(form, button);
      EXPECT_FALSE(ShowsFailure(form)) << "it runs already";
      Pause(5000);
      EXPECT_EQ(levellingStatus.OperatingMode, mode) << "nothing cuts it off";
      EXPECT_TRUE(Until([] { return levellingStatus.OperatingMode == 0; })) << "the end of its way";
    }
    for (int click = 0; click < 2; ++click) {
      Press(form, "cmdStop");
      EXPECT_FALSE(ShowsFailure(form));
    }
    Press(form, "cmdRaise");
    Pause(2000);
    Press(form, "cmdStop");
    Press(form, "cmdStop");
    EXPECT_FALSE(ShowsFailure(form));
  });
}

TEST_P(AtStrictUnit, TheLastLevelMayBeStoredWithoutAnAnswer) {
  ecu.KIV_Calibrate = [real = ecu.KIV_Calibrate](int routine) { return real(routine) != 0 || routine == 7; };
  auto& form = Open<frmKIVCalibrate>("height");
  for (const int height : {110, 150, 70}) {
    Unit("value height " + QString::number(height));
    Press(form, "cmdCalibrate");
  }
  EXPECT_EQ(Status(form), "Verifying Calibration...Calibration Successful");
  for (const auto& [box, level] : {std::pair("lblLevel0", "110"), {"lblLevel1", "150"}, {"lblLevel2", "70"}}) {
    EXPECT_EQ(Text(form, box), level);
    EXPECT_EQ(Shown(box), level);
  }
}

TEST_P(AtStrictUnit, ParametersAndCurveAreSavedInASessionThatWasOpen) {
  window.RestartECU();
  auto& form = Open<frmKIVParms>("parameters");
  form.findChild<QLineEdit*>("txtDeadband")->setText("9");
  Press(form, "cmdSave");
  EXPECT_EQ(Unit("memory memory 0x200056").left(2).toStdString(), "09");
  form.close();
  InModal(GetParam().hasTractionCurve ? "lift axle curve" : "axle load", [&](QWidget& curve) {
    Press(curve, "cmdDefault");
    Press(curve, "cmdSave");
  });
  EXPECT_EQ(Unit("memory memory 0x200088").toStdString(), "00 FE");
  Sent();
  window.close();
  EXPECT_EQ(Sent(), "end");
}

TEST_P(AtStrictUnit, FaultsAreUntoldUntilItsListCame) {
  const bool clearsAll = GetParam().clearsAllFaults;
  EXPECT_EQ(Shown("txtExistingFaults"), clearsAll ? "None" : "N/A");
  Unit("fault 24 3 active");
  Pause(1500);
  InModal("fault", [&](QWidget& faults) {
    auto& grid = *faults.findChild<QTableWidget*>("grdFaults");
    EXPECT_EQ(grid.rowCount(), clearsAll ? 3 : 0);
    QFile report(qEnvironmentVariable("SUITE_ROOT") + "/report.txt");
    Dialogs::answers.saveFile = [&](const SaveRequest&) { return report.fileName(); };
    Press(faults, "cmdSave");  // it waits for the list
    ASSERT_TRUE(report.open(QFile::ReadOnly));
    EXPECT_THAT(report.readAll().toStdString(), HasSubstr("Pressure Sensor - Shorted to 12V       ACTIVE"));
    ASSERT_TRUE(Until([&] { return grid.rowCount() == 3; }));
    for (int left = clearsAll ? 0 : 2; left >= 0; --left) {
      grid.selectRow(0);
      Press(faults, "cmdClearAll");
      EXPECT_EQ(grid.rowCount(), left);
    }
    Press(faults, "cmdClearAll");  // nothing is there any more
    EXPECT_TRUE(Until([&] { return Shown("txtExistingFaults") == "None"; }));
    Press(faults, "cmdClearAll");
  });
}

TEST_P(AtStrictUnit, AShortPowerCutEndsTheSessionAndNoMore) {
  const auto cutShortly = [this] {
    Unit("silent");
    Pause(500);
    Unit("back");
    Pause(2000);
  };
  InModal("RaiseLower", [&](QWidget& form) {
    cutShortly();
    Press(form, "cmdRaise");
    EXPECT_TRUE(Until([] { return levellingStatus.OperatingMode == 2; }));
    EXPECT_FALSE(ShowsFailure(form));
  });
  auto& form = Open<frmKIVParms>("parameters");
  cutShortly();
  form.findChild<QLineEdit*>("txtDeadband")->setText("9");
  Press(form, "cmdSave");
  EXPECT_EQ(Unit("memory memory 0x200056").left(2).toStdString(), "09");
}

// The control unit says nothing to the stop of a movement that has ended by itself.
TEST_P(AtStrictUnit, AStopWaitsForNoOtherThatIsUnanswered) {
  InModal("RaiseLower", [&](QWidget& form) {
    for (const int after : {100, 400, 900}) {
      Press(form, "cmdRaise");
      Pause(3000);
      Unit("ignore 32");
      Press(form, "cmdLower");
      ASSERT_TRUE(Until([] { return levellingStatus.OperatingMode == 1; })) << after;
      Pause(after);
      Unit("heard 32 02");
      Press(form, "cmdStop");
      Pause(300);
      EXPECT_NE(Unit("heard 32 02"), "0") << after;
      Unit("accept");
      Pause(5000);
      EXPECT_EQ(levellingStatus.OperatingMode, 0) << after;
    }
    EXPECT_FALSE(ShowsFailure(form));
  });
}

TEST_P(AtStrictUnit, AStopThatComesBeforeTheStartsAnswerIsNoFailure) {
  Unit("late 600");
  InModal("RaiseLower", [&](QWidget& form) {
    for (const auto& [button, mode] : {std::pair("cmdStop", 0), {"cmdLower", 1}}) {
      Press(form, "cmdRaise");
      Pause(300);
      Press(form, button);
      Pause(5000);
      EXPECT_FALSE(ShowsFailure(form)) << button;
      EXPECT_EQ(levellingStatus.OperatingMode, mode) << button;
    }
  });
}

TEST_P(AtStrictUnit, AStartThatIsRefusedTwiceHasFailed) {
  Unit("refuse 31");
  InModal("RaiseLower", [&](QWidget& form) {
    const auto* failure = form.findChild<QLabel*>("lblFailure");
    Press(form, "cmdRaise");
    ASSERT_TRUE(Until([failure] { return !failure->text().isEmpty(); }));
    Press(form, "cmdRaise");
    Pause(1500);
    EXPECT_FALSE(failure->text().isEmpty());
    LoseLink();
  });
  EXPECT_THAT(Sent(), HasSubstr("move 3,0")) << "an earlier try may have been taken";
  EXPECT_EQ(Said(), "");
}

TEST_P(AtStrictUnit, AWriteGoesOnBehindAStop) {
  auto& height = Open<frmKIVCalibrate>("height");
  auto& form = Open<frmKIVParms>("parameters");
  for (const int after : {100, 700, 4000}) {
    form.findChild<QLineEdit*>("txtDeadband")->setText(QString::number(10 + after / 100));
    Timer::Once(&height, after, [&height] { Press(height, "cmdStop"); });
    Press(form, "cmdSave");
    EXPECT_EQ(Unit("memory memory 0x200056").left(2).toInt(nullptr, 16), 10 + after / 100);
    EXPECT_EQ(Said(), "") << after;
  }
}

}  // namespace
