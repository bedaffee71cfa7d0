// The end-of-line tests and the sign-off, at the simulated trailer.
#include <gmock/gmock.h>

#include "apps/trailer_ebs/checks/calibration_form.h"
#include "apps/trailer_ebs/checks/eol_bit_form.h"
#include "apps/trailer_ebs/checks/lamp_form.h"
#include "apps/trailer_ebs/checks/pressure_form.h"
#include "apps/trailer_ebs/checks/redundancy_form.h"
#include "apps/trailer_ebs/checks/sensor_form.h"
#include "apps/trailer_ebs/checks/stop_light_form.h"
#include "apps/trailer_ebs/tests/simulated_trailer.h"

namespace {

using testing::ContainsRegex;
using testing::HasSubstr;

constexpr const char* Complete = "All tests passed.  End-of-line bit set.\nDo you want to save the data?";

class EndOfLine : public SimulatedTrailer {
 protected:
  const EolTestResults& Results() { return window->Trailer().findings.results; }
  static QString Bit() { return Ebs("memory blocks 0x2A"); }
  std::string Report(const char* serialNumber = "000703001842") {
    Choose("save");
    return Content(InProgramFolder(serialNumber) + ".txt").toStdString();
  }
  void AnswerLampTest(std::function<void()> before = [] {}) {
    In<frmLampTest>(2000, [before](auto& form) {
      before();
      Press(form, "cmdYes");
    });
  }
  void ExpectBroadcast() {
    EXPECT_TRUE(Until([] { return LinkIsUp() && Ebs("broadcasts") == "yes"; }));
  }
};

TEST_F(EndOfLine, EachTestPassesInAnyOrderAndTwice) {
  Start();
  for (const QString test : {"Sensor", "Sensor", "Pressure", "Pressure", "Redundancy", "Redundancy", "Pressure"}) {
    Choose(qPrintable(test.toLower() + " test"));
    EXPECT_EQ(messages.last(), test + " Test Passed.");
    EXPECT_EQ(Ebs("broadcasts"), "yes");
  }
}

TEST_F(EndOfLine, SignOffSetsTheBitAndSavesTheReport) {
  Configure(MechanicalSuspension);
  Start();
  window->Trailer().findings.StopLightCableFitted = true;
  AnswerLampTest();
  PressIn<frmSuspensionCal>(2000, "cmdCalHgtSensor0");
  Choose("sign-off");
  ASSERT_EQ(messages.size(), 7) << qPrintable(messages.join('\n'));
  EXPECT_TRUE(messages[1].contains("Stop Light Activation Cable"));
  EXPECT_EQ(messages[2], "Height Sensor Calibration Successful.");
  EXPECT_EQ(messages[3], Complete);
  EXPECT_TRUE(messages[6].endsWith(".pdf"));
  const std::string report = Content(InProgramFolder("000703001842.txt")).toStdString();
  EXPECT_THAT(report, ContainsRegex("No Faults Detected.*Pressure Test +: Passed.*Redundancy Test : Passed.*"
                                    "Sensor Test +: Passed.* c +6.2.* d +6.2.* e +6.2.* f +6.2.*CD: Calibrated.*"
                                    "Lamp Test +: Passed"));

  Start();
  In<frmSetEOLBit>(1000, [](auto& form) {
    EXPECT_EQ(Text(form, "txtStatus"), "EOL Test Passed");
    Press(form, "cmdClearStatusFlag");
    EXPECT_EQ(Text(form, "txtStatus"), "EOL Test Not Passed");
    Ebs("refuse routine 5");
    Press(form, "cmdSetStatusFlag");
    Press(form, "cmdClose");
  });
  messages.clear();
  Choose("eol bit");
  EXPECT_EQ(messages, QStringList("Setting the end-of-line bit failed."));
}

TEST_F(EndOfLine, OneModulatorNeedsNoBrakeTests) {
  Configure(OneModulator);
  Start();
  EXPECT_FALSE(window->findChild<QAction*>("pressure test")->isEnabled());
  AnswerLampTest();
  Choose("sign-off");
  EXPECT_EQ(Bit(), "01 00");
  EXPECT_THAT(Report(), ContainsRegex("2S/1M.*Pressure Test +: Not Applicable.*Redundancy Test : Not Applicable"));
}

TEST_F(EndOfLine, SignOffStopsAtTheTestThatDoesNotPass) {
  struct Case {
    std::map<int, int> configuration;
    const char *steering, *test, *report;
    std::function<void()> technician;
  };
  const auto closes = [this]<class Window>(Window*, const char* box, const char* text) {
    return [=, this] {
      In<Window>(20000, [=](Window& form) {
        EXPECT_THAT(Text(form, box).toStdString(), HasSubstr(text));
        form.close();
      });
    };
  };
  const Case cases[] = {
      {{},
       "value supply 4",
       "Pressure Test",
       "Pressure Test +: Failed.*Redundancy Test : Not Tested",
       closes((frmPressureTest*)nullptr, "txtStatus", "Waiting for supply")},
      {{},
       "refuse blocks 3",
       "Pressure Test",
       "Pressure Test +: Failed",
       closes((frmPressureTest*)nullptr, "txtStatus", "Unable to read the ECU parameters.")},
      {{},
       "refuse routine 0x0A",
       "Pressure Test",
       "Pressure Test +: Failed",
       closes((frmPressureTest*)nullptr, "txtStatus", "Control Pressure not valid.")},
      {{},
       "refuse routine 0x0B",
       "Sensor Test",
       "Sensor Test +: Failed",
       closes((frmSensorOrientation*)nullptr, "txtStatus", "wheel speeds")},
      {{},
       "refuse routine 0x37",
       "Redundancy Test",
       "Redundancy Test : Failed.*Sensor Test +: Not Tested",
       closes((frmRedundancyTest*)nullptr, "lblFailure", "Critical Error!!")},
      {{},
       "value wheel-c 10",
       "Sensor Test",
       "Sensor Test +: Failed.*Lamp Test +: Not Tested",
       closes((frmSensorOrientation*)nullptr, "txtStatus", "not at a standstill")},
      {{},
       "refuse routine 7",
       "Lamp Test",
       "Lamp Test +: Failed",
       closes((frmLampTest*)nullptr, "lblFailure", "Critical Error!!")},
      {MechanicalSuspension, "value height 1000", "Height Sensor Calibration", "CD: Calibration Failed",
       [&] {
         AnswerLampTest();
         PressIn<frmSuspensionCal>(2000, "cmdCalHgtSensor0");
         closes((frmSuspensionCal*)nullptr, "txtHeightCD", "100")();
       }},
  };
  for (const auto& [configuration, steering, test, report, technician] : cases) {
    SCOPED_TRACE(steering);
    Steer("restore");
    Configure(configuration);
    Ebs(steering);
    Start();
    technician();
    Choose("sign-off");
    EXPECT_EQ(messages.last(), test + QString(" Failed.  Please resolve issues and run test again."));
    EXPECT_EQ(Bit(), "02 00");
    EXPECT_EQ(Ebs("broadcasts"), "yes");
    EXPECT_THAT(Report(), ContainsRegex(report));
  }
}

TEST_F(EndOfLine, BitThatIsNotCertainlySetIsAFailure) {
  // The last two: the write, behind two of the session, is lost in a silence, and the ECU holds something else after
  // its reset.
  for (const QString steering : {"refuse 27", "refuse blocks 0x2A", "refuse routine 5", "cut 3B 3 10000", ""}) {
    SCOPED_TRACE(qPrintable(steering));
    Steer("restore");
    Configure(OneModulator);
    Ebs("memory blocks 0x2A 02 00");  // an earlier case may have set it
    if (steering.startsWith("refuse")) Ebs(steering);
    Start();
    messages.clear();
    AnswerLampTest([=, this] {
      if (steering.startsWith("cut")) Ebs(steering);
      if (steering.isEmpty()) When([] { return Ebs("broadcasts") == "yes"; }, [] { Ebs("memory blocks 0x2A 02 00"); });
    });
    Choose("sign-off");
    EXPECT_EQ(messages.mid(1), QStringList("Setting the end-of-line bit failed."));
    ExpectBroadcast();
  }
}

TEST_F(EndOfLine, SignOffEndsWhenTheCableGoesToAnotherTrailer) {
  Configure(OneModulator);
  Start();
  AnswerLampTest([this] { MoveCable(); });
  Choose("sign-off");
  EXPECT_EQ(messages.last(), "Setting the end-of-line bit failed.");
  EXPECT_EQ(Bit(), "02 00");
  EXPECT_THAT(Report("000703009999"), ContainsRegex("Sensor Test +: Not Tested.*Lamp Test +: Not Tested"));
}

TEST_F(EndOfLine, NoTestGoesOnAtAnotherTrailer) {
  const QString ended = "This is not the trailer at which the test began. The test has ended.";
  struct Case {
    const char *entry, *before = nullptr, *after = nullptr;  // buttons that are pressed around the move
    QString lastMessage = {};
  };
  const Case cases[] = {
      {"pressure test", {}, {}, "Pressure Test Failed."},
      {"redundancy test", {}, {}, "Redundancy Test Failed."},
      {"sensor"},
      {"sensor", "StopButton", "StartButton"},
      {"valve", {}, "cmdYes"},
      {"calibration", {}, "cmdCalHgtSensor1"},
      {"stop lights", "cmdTrl1On"},
      {"sign-off", {}, {}, "Setting the end-of-line bit failed."},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.entry);
    Steer("restore");
    Start();
    messages.clear();
    In<Form>(3000, [&](Form& form) {
      if (each.before) Press(form, each.before);
      Timer::Once(&form, 1000, [] { Ebs("silent"); });
      Timer::Once(&form, 15000, [&] {
        Steer("restore");
        BecomeNextTrailer();
        Until(LinkIsUp);
        if (each.after) Press(form, each.after);
      });
    });
    Choose(each.entry);
    EXPECT_EQ(messages.count(ended), 1);
    EXPECT_TRUE(messages.last().startsWith(each.lastMessage.isEmpty() ? ended : each.lastMessage));
    EXPECT_EQ(Ebs("activations"), "0");
    EXPECT_EQ(Ebs("broadcasts"), "yes");
    EXPECT_THAT(Report("000703009999"), ContainsRegex("Stored.*(Not Tested.*){4}"));
  }
}

TEST_F(EndOfLine, SignOffNeedsNoSerialNumberWhileTheLinkHolds) {
  Configure(OneModulator);
  Ebs("memory answers 0x1A8A 8A");
  Start();
  ASSERT_EQ(Box("txtSerialNum"), "N/A");
  AnswerLampTest();
  Choose("sign-off");
  EXPECT_TRUE(messages.contains(Complete));
}

TEST_F(EndOfLine, SignOffOutlastsASilenceInEachTest) {
  Start();
  const auto cut = [](QWidget& form) {
    Ebs("cut 31 1 10000");
    EXPECT_TRUE(Text(form, "lblFailure").isEmpty());
  };
  In<frmPressureTest>(3000, cut);
  In<frmRedundancyTest>(8000, cut);
  In<frmSensorOrientation>(5000, cut);
  In<frmPressureTest>(11500,
                      [](auto& form) { EXPECT_TRUE(Text(form, "txtStatus").contains("link to the ECU is lost")); });
  AnswerLampTest();
  Choose("sign-off");
  EXPECT_TRUE(messages.contains(Complete)) << qPrintable(messages.join('\n'));
}

TEST_F(EndOfLine, RedundancyTestProvesNothingWithoutPressureOrAcrossASilence) {
  struct Case {
    const char* at;  // the status text
    int after;
    QStringList steering;
    int modes;
    bool passes;
  };
  const Case cases[] = {
      {"75.4 psi", 0, {"value demand 0"}, 1, false},
      {"Comparing", 0, {"cut 18 1 3000", "value demand 0"}, 2, false},
      {"Comparing", 0, {"refuse routine 0x0A"}, 2, false},
      {"5 seconds", 500, {"cut 18 1 2100"}, 2, true},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(qPrintable(each.steering.first()));
    Steer("restore");
    Ebs("value mechanic 0");
    Ebs("value demand 6");
    Start();
    Ebs("heard 31 37");
    When([&] { return Open<frmRedundancyTest>() && Text(*Open<frmRedundancyTest>(), "txtStatus").contains(each.at); },
         [&] {
           auto* form = Open<frmRedundancyTest>();
           Timer::Once(form, each.after, [&] { std::ranges::for_each(each.steering, Ebs); });
           Timer::Once(form, 30000, [form] { form->close(); });
         });
    Choose("redundancy test");
    EXPECT_EQ(Results().RedundancyTest == Outcome::Passed, each.passes);
    EXPECT_EQ(Ebs("heard 31 37").toInt(), each.modes);
  }
}

TEST_F(EndOfLine, SensorTestPassesOnlyWithItsWheelsReleased) {
  const QString braked = "The wheels may still be braked.";
  const std::pair<QStringList, QStringList> cases[] = {
      {{"refuse routine 6", "refuse routine 0x41"},
       {braked, "Sensor Test Failed.  Please resolve issues and run test again."}},
      {{"refuse routine 0x41"}, {"Sensor Test Passed."}},  // there is no pressure any more
      {{"refuse routine 0x37"}, {"Sensor Test Passed."}},
      {{"cut 31 1 3000"}, {"Sensor Test Passed."}},
      {{"cut 31 1 15000"}, {"Sensor Test Passed."}},  // in a second run
  };
  for (const auto& [steering, told] : cases) {
    Steer("restore");
    Start();
    messages.clear();
    When(  // the last tire is braked again
        [this] { return Open<Form>() && Text(*Open<Form>(), "textRPM4").toDouble() > 0; },
        [this, steering = steering] { Timer::Once(window.get(), 600, [=] { std::ranges::for_each(steering, Ebs); }); });
    Choose("sensor test");
    Pause(5000);
    EXPECT_EQ(messages.mid(1), told) << qPrintable(steering.join(", "));
  }

  In<frmSensorOrientation>(3900, [](auto&) { Ebs("refuse 31"); });
  PressIn<frmSensorOrientation>(4000, "StopButton");
  In<frmSensorOrientation>(14000, [&](auto& form) {
    EXPECT_EQ(messages.last(), braked) << "while the window is still open";
    form.close();
  });
  Choose("sensor test");
}

TEST_F(EndOfLine, BroadcastThatStaysOffIsSaid) {
  for (const QString steering : {"refuse routine 0x42", "silent"}) {
    Steer("restore");
    Start();
    messages.clear();
    AnswerLampTest([=] { Ebs(steering); });
    Choose("lamp test");
    Pause(20000);
    EXPECT_EQ(messages.filter("broadcasts may still").size(), steering != "silent") << qPrintable(steering);
    window->close();
    EXPECT_EQ(messages.filter("broadcasts may still").size(), 1) << qPrintable(steering);
  }
}

TEST_F(EndOfLine, ATestOnADeadLinkWarnsOnlyOfABroadcastThatWasStoppedBefore) {
  for (const bool wasStopped : {false, true}) {
    Steer("restore");
    Start();
    messages.clear();
    if (wasStopped) {
      AnswerLampTest([] { Ebs("silent"); });
      Choose("lamp test");
    }
    Ebs("silent");
    ASSERT_TRUE(Until([] { return !LinkIsUp(); }));
    In<frmPressureTest>(2000, [](auto& form) { form.close(); });
    Choose("pressure test");
    window->close();
    EXPECT_EQ(messages.filter("broadcasts may still").size(), wasStopped);
  }
}

TEST_F(EndOfLine, StopLightsGoOffHoweverLongTheSilenceIs) {
  for (int silence = 500; silence <= 4000; silence += 500) {
    Start();
    PressIn<frmStopLight>(100, "cmdTrl1On");
    In<frmStopLight>(2000, [&](auto& form) {
      Ebs("silent");
      Timer::Once(window.get(), silence, [] { Ebs("back"); });
      form.close();
    });
    Choose("stop lights");
    Pause(5000);
    EXPECT_EQ(Ebs("stop-lights"), "off") << silence;
  }

  PressIn<frmStopLight>(100, "cmdTrl1On");
  In<frmStopLight>(2000, [](auto&) { Steer("read 142"); });
  PressIn<frmStopLight>(6000, "cmdTrl1Off");
  In<frmStopLight>(9000, [](auto& form) {
    EXPECT_EQ(Ebs("stop-lights"), "off") << "also while the link counts as lost";
    Steer("read 0");
    form.close();
  });
  Choose("stop lights");
}

TEST_F(EndOfLine, ABlankInANewWindowDrivesAndWritesNothing) {
  const std::pair<const char*, const char*> windows[] = {{"calibration", "cmdClose"},
                                                         {"eol bit", "cmdClose"},
                                                         {"stop lights", "Command1"},
                                                         {"lamp test", "cmdNo"},
                                                         {"sensor test", "StopButton"}};
  Start();
  for (const auto& [entry, button] : windows) {
    In<Form>(2000, [button = button](Form& form) {
      EXPECT_EQ(form.focusWidget(), form.findChild<QWidget*>(button)) << qPrintable(form.windowTitle());
      form.close();
    });
    Choose(entry);
  }
}

TEST_F(EndOfLine, CalibrationNeedsItsChecksumAndTheFirstSensor) {
  struct Case {
    const char *steering, *button, *message;
    Outcome outcome;
  };
  const Case cases[] = {
      {"accept", "cmdCalHgtSensor0", "Height Sensor Calibration Successful.", Outcome::Passed},
      {"accept", "cmdCalHgtSensor1", "Height Sensor Calibration Successful.", Outcome::NotPassed},
      {"refuse routine 5", "cmdCalHgtSensor0", "Height Sensor Calibration Failed!!", Outcome::NotPassed},
      {"refuse routine 0x3C", "cmdCalHgtSensor0", "Height Sensor Calibration Failed!!", Outcome::NotPassed},
  };
  Start();
  for (const auto& [steering, button, message, outcome] : cases) {
    Ebs("accept");
    Ebs(steering);
    PressIn<frmSuspensionCal>(2000, button);
    Choose("calibration");
    EXPECT_EQ(messages.last(), message) << steering;
    EXPECT_EQ(Results().SuspensionCalibration, outcome) << steering;
  }
}

TEST_F(EndOfLine, NoWayOfClosingLeavesBrakesOrStopLightsOn) {
  const std::pair<const char*, std::function<void(QWidget&)>> ways[] = {
      {"close box", [](QWidget& form) { form.close(); }},
      {"on a lost link",
       [this](QWidget& form) {
         Ebs("cut 18 1 8000");
         When([] { return !LinkIsUp(); }, [&form] { form.close(); });
       }},
      {"the program's end", [this](QWidget&) { window->close(); }},
  };
  for (const auto& [way, close] : ways) {
    SCOPED_TRACE(way);
    Ebs("value mechanic 0");
    Start();
    In<frmSensorOrientation>(4000, [close = close](auto& form) {
      EXPECT_EQ(Ebs("modulators"), "0.0 3.4");
      close(form);
    });
    Choose("sensor test");
    ExpectBroadcast();
    Pause(2000);  // less than the modulators need to fall back by themselves
    EXPECT_EQ(Ebs("modulators"), "- -");

    Start();
    PressIn<frmStopLight>(100, "cmdTrl1On");
    In<frmStopLight>(2000, [close = close](auto& form) {
      EXPECT_EQ(Ebs("stop-lights"), "on");
      close(form);
    });
    Choose("stop lights");
    EXPECT_TRUE(Until([] { return Ebs("broadcasts") == "yes" && Ebs("stop-lights") == "off"; }));
    Pause(2000);
  }
}

TEST_F(EndOfLine, StartBeginsATestAgain) {
  Start();
  In<frmPressureTest>(5500, [](auto& form) {
    Ebs("value supply 4");
    Press(form, "cmdStart");
  });
  In<frmPressureTest>(12000, [](auto& form) {
    EXPECT_TRUE(Text(form, "txtStatus").startsWith("Waiting for supply"));
    Press(form, "cmdOK");
  });
  Choose("pressure test");
  EXPECT_EQ(Results().PressureTest, Outcome::NotPassed);
  Ebs("value supply 8");

  PressIn<frmSensorOrientation>(5000, "StopButton");
  In<frmSensorOrientation>(9000, [](auto& form) {
    EXPECT_EQ(Ebs("modulators"), "- -");
    Press(form, "StartButton");
  });
  Choose("sensor");
  EXPECT_EQ(Results().SensorTest, Outcome::Passed);
}

}  // namespace
