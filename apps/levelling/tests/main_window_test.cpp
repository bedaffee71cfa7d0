#include <gmock/gmock.h>

#include <QFile>
#include <QTableWidget>

#include "apps/common/translation.h"
#include "apps/framework/faults/fault_report.h"
#include "apps/levelling/levelling_faults.h"
#include "apps/levelling/tests/workshop.h"
#include "testing/fault_texts.h"

namespace {

using testing::HasSubstr;

constexpr const char* Functions[] = {"fault",  "RaiseLower", "Calibrate", "parameters",
                                     "height", "pressure",   "axle load"};

TEST_F(Fentor, ShowsTheControlUnitWithinOneSession) {
  window.Start();
  Pause(3000);
  const std::pair<const char*, const char*> boxes[] = {{"txtECUType", "Tractor KIV"},
                                                       {"txtPartNum", "9104421080"},
                                                       {"txtMfgDate", "03/15/2007"},
                                                       {"txtSerialNum", "017396"},
                                                       {"txtSWRev", "3.1.2.0"},
                                                       {"lblLevel0", "118"},
                                                       {"lblLevel1", "160"},
                                                       {"lblLevel2", "76"},
                                                       {"txtExistingFaults", "None"},
                                                       {"txtStoredFaults", "Yes"},
                                                       {"txtOpMode", "Stop"},
                                                       {"txtKIVHeight", "At Ride Height"},
                                                       {"txtMainValve", "Deactivated"},
                                                       {"txtRaisingSwitch", "Deactivated"},
                                                       {"txtHeightSensor", "118"},
                                                       {"txtPressureSensor", "85.0"}};
  for (const auto& [box, text] : boxes) EXPECT_EQ(Shown(box), text) << box;
  EXPECT_EQ(Sent(), "session; key");
  window.close();
  EXPECT_EQ(Sent(), "end");
  EXPECT_EQ(Said(), "");
}

TEST_F(Fentor, TranslatesStopAsAState) {
  Start();
  Translation::SetLanguage(Translation::French);
  Pause(600);
  EXPECT_EQ(Shown("txtOpMode"), "Arrêt");
  Translation::SetLanguage(Translation::Native);
}

TEST_F(Fentor, OffersWhatEachControlUnitHasAndShowsNothingUnread) {
  Unit("memory memory 0x20006D 00 00");
  Unit("refuse memory 0x20003C");
  Unit("refuse memory 0x200054");
  Unit("refuse 30");
  Start();
  for (const char* box : {"lblLevel2", "txtPressureSensor", "txtHeightSensor", "txtRaisingSwitch", "txtMainValve"})
    EXPECT_EQ(Shown(box), "N/A") << box;
  EXPECT_EQ(Shown("lblLevel1"), "160");
  const auto offered = [&] {
    return std::vector{Entry("pressure")->isEnabled(), IsEnabled(window, "txtPressureSensor"),
                       Entry("lift axle curve")->isEnabled()};
  };
  EXPECT_THAT(offered(), testing::Each(false));
  Steer("restore");
  window.RestartECU();
  EXPECT_THAT(offered(), testing::Each(true));
}

TEST_F(Fentor, LeavesOtherControlUnitsAlone) {
  Unit("memory answers 0x1A8C 12 4F");
  Start();
  EXPECT_EQ(Shown("txtECUType"), "Unknown");
  EXPECT_EQ(Shown("txtHeightSensor"), "118");
  for (const char* key : Functions) EXPECT_FALSE(Entry(key)->isEnabled()) << key;

  Registry::SetDeviceID(Vehicles::Bus);  // its suspension has the same MID
  window.RestartECU();
  EXPECT_EQ(Sent(), "");
  EXPECT_EQ(Shown("txtECUType"), "Unknown");
  EXPECT_EQ(Shown("lblLevel0"), "N/A");
  for (const char* key : Functions) EXPECT_FALSE(Entry(key)->isEnabled()) << key;
  window.close();
  EXPECT_EQ(Sent(), "");
}

TEST_F(Fentor, ReconnectsByItselfToWhicheverVehicleAnswers) {
  Start();
  LoseLink();
  for (const char* key : Functions) EXPECT_FALSE(Entry(key)->isEnabled()) << key;
  Unit("memory answers 0x1AF0 0 0 0 91 04 42 10 80 0 0 0 99 99 99");
  RegainLink();
  EXPECT_TRUE(Until([&] { return Shown("txtSerialNum") == "999999" && Entry("parameters")->isEnabled(); }));
  EXPECT_EQ(Sent(), "session; key");
  for (const char* key : Functions) EXPECT_TRUE(Entry(key)->isEnabled()) << key;

  LoseLink();
  window.close();
  EXPECT_EQ(Sent(), "") << "the session isn't ended: the cable may have moved";
}

TEST_F(Garvik, ReconnectsByItself) {
  Start();
  EXPECT_EQ(Shown("txtECUType"), "Trailer KIV");
  LoseLink();
  RegainLink();
  EXPECT_TRUE(Until([&] { return Entry("parameters")->isEnabled(); }));
  EXPECT_EQ(Sent(), "session; key");
}

TEST_F(Fentor, TellsThatItCannotConnect) {
  Steer("connect 142");
  Start();
  EXPECT_THAT(Said(), testing::StartsWith("Please check the connection and make sure the cable"));
  Steer("connect 0");
  Registry::SetProtocol("J1939");
  window.RestartECU();
  EXPECT_THAT(Said(), testing::StartsWith("The protocol J1939 is chosen"));
  window.close();
  EXPECT_EQ(Sent(), "");
}

TEST_F(Fentor, AppendsItsMemoryToAFile) {
  Unit("memory memory 0x200009 05 C0");
  Unit("refuse memory 0x20000A");
  Start();
  LoseLink();  // it is known again by its serial number
  RegainLink();
  QFile file(qEnvironmentVariable("SUITE_ROOT") + "/dump.txt");
  ASSERT_TRUE(file.open(QFile::ReadWrite | QFile::Unbuffered) && file.write("earlier") && file.seek(0));
  Dialogs::answers.saveFile = [&](const SaveRequest&) { return file.fileName(); };
  Entry("save eeprom")->trigger();
  const auto text = file.readAll().toStdString();
  EXPECT_THAT(text, testing::StartsWith("earlier\r\n\r\nEEPROM data for vehicle 017396 on "));
  EXPECT_THAT(text, HasSubstr("\r\n08    0000  05C0  ????  0000  "));
  EXPECT_EQ(std::ranges::count(text, '\n'), 36);
}

QTableWidget& Grid(const QWidget& faults) { return *faults.findChild<QTableWidget*>("grdFaults"); }

TEST_F(Garvik, ClearsOnlyTheSelectedFaultAndShowsTheOthers) {
  Unit("fault 24 3 stored");
  Start();
  InModal("fault", [&](QWidget& faults) {
    ASSERT_EQ(Grid(faults).rowCount(), 3);
    EXPECT_EQ(Grid(faults).item(0, 1)->text(), "Unidentified Fault");
    for (const int left : {2, 1}) {  // the second clear follows a list at once
      Grid(faults).selectRow(1);
      Press(faults, "cmdClearAll");
      EXPECT_EQ(Grid(faults).rowCount(), left);
    }
    Press(faults, "cmdClearAll");  // none is selected now
    Grid(faults).selectRow(0);
    Press(faults, "cmdClearAll");
    Press(faults, "cmdClearAll");
  });
  EXPECT_EQ(Sent(), "clear 18/5; clear 24/3; clear 3/4");
  EXPECT_EQ(Said(), "");
}

TEST_F(Garvik, StillShowsAFaultThatWasNotCleared) {
  Start();
  Unit("refuse C3");
  InModal("fault", [&](QWidget& faults) {
    Press(faults, "cmdClearAll");
    EXPECT_EQ(Said(), "An error occurred clearing the faults:  \nThe ECU has not confirmed it.");
    EXPECT_EQ(Grid(faults).rowCount(), 2);
  });
}

TEST_F(Fentor, ClearsTheSelectedFaultWhenAllAreRefused) {
  Start();
  const struct {
    const char* what;
    int all, one;
    std::optional<int> selected;
    const char* calls;
    bool cleared;
  } cases[] = {{"all", 0, 0, 18, "A", true},
               {"one", 1, 0, 18, "A1", true},
               {"both refused", 1, 1, 18, "A1", false},
               {"none selected", 1, 0, {}, "A", false},
               {"a code of the second page", 1, 0, 274, "A", false}};
  const auto clear = LevellingFaults(TractorLevelling).clear;
  std::string calls;
  for (const auto& one : cases) {
    calls.clear();
    ecu.ClearAllFaults = [&] { return calls += 'A', one.all; };
    ecu.ClearKIVFault = [&](int, int) { return calls += '1', one.one; };
    const FaultRecord fault{.Code = one.selected.value_or(0), .Fmi = 5};
    EXPECT_EQ(clear(one.selected ? &fault : nullptr), one.cleared) << one.what;
    EXPECT_EQ(calls, one.calls) << one.what;
  }
}

TEST_F(Fentor, ClearsNoFaultBehindALoss) {
  Start();
  ecu.ClearAllFaults = [] {
    while (LinkIsUp()) Clock::Sleep(100);
    return 1;
  };
  InModal("fault", [&](QWidget& faults) {
    Grid(faults).selectRow(0);
    Unit("heard C3");
    Steer("read 142");  // the adapter still sends
    Press(faults, "cmdClearAll");
  });
  EXPECT_EQ(Unit("heard C3"), "0");
  EXPECT_EQ(Said(), "An error occurred clearing the faults:  \nThe ECU has not confirmed it.");
}

TEST_F(Garvik, SavesItsFaultReport) {
  Start();
  QFile file(qEnvironmentVariable("SUITE_ROOT") + "/TRAILER-7.report.txt");
  Dialogs::answers.saveFile = [&](const SaveRequest&) { return file.fileName(); };
  InModal("fault", [](QWidget& faults) { Press(faults, "cmdSave"); });
  ASSERT_TRUE(file.open(QFile::ReadOnly));
  const auto text = file.readAll().toStdString();
  for (const char* part : {"Halvane DURNO ABS Fault Report", "VIN  : TRAILER-7\r\n", "Serial Number : 017397",
                           "ABS System Config : Trailer KIV", "Unidentified Fault",
                           "Level Sensor - Open                    Inactive  18   5    3 "})
    EXPECT_THAT(text, HasSubstr(part));
}

TEST(LevellingFaults, AreTranslated) { ExpectTranslated(LevellingFaults(TractorLevelling)); }

class Pictured : public Workshop {
 protected:
  using Workshop::Workshop;
  void TakePictures(const QString& program, const char* curve) {
    Start();
    for (const int language : {Translation::French, Translation::Spanish, Translation::Native}) {
      Translation::SetLanguage(language);
      window.ShowIdentity();
      Pause(600);
      const auto name = QString("%1_%2_").arg(program).arg(language);
      Picture(window, name + "main");
      for (const char* key : {"fault", "RaiseLower", "Calibrate", curve})
        InModal(key, [&](QWidget& dialog) { Picture(dialog, name + key); });
      for (const char* key : {"parameters", "pressure"}) {
        auto& dialog = Open<QDialog>(key);
        Picture(dialog, name + key);
        dialog.close();
      }
    }
    EXPECT_EQ(Said(), "");
  }
};
class TrailerPictured : public Pictured {
 protected:
  TrailerPictured() : Pictured(TrailerLevelling) {}
};

TEST_F(Pictured, AllWindows) { TakePictures("fentor", "traction curve"); }
TEST_F(TrailerPictured, AllWindows) { TakePictures("garvik", "axle load"); }

}  // namespace
