#include <QPlainTextEdit>
#include <QRadioButton>

#include "apps/bus_suspension/calibration_form.h"
#include "apps/bus_suspension/outputs.h"
#include "apps/bus_suspension/parameter_form.h"
#include "apps/bus_suspension/tests/simulated_bus.h"
#include "apps/framework/faults/fault_window.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

class MainWindow : public SimulatedBus {
 protected:
  using SimulatedBus::SimulatedBus;

  QString Shown(const QString& boxes) {
    QStringList texts;
    for (const QString& box : boxes.split(' ')) texts << Field(window, "txt" + box)->text();
    return texts.join(',');
  }
  // Runs a menu entry and hands over the modal window that it opens.
  template <class Window>
  void In(const char* entry, const std::function<void(Window&)>& use) {
    bool wasOpen = false;
    Timer look(nullptr, [&] {
      auto* open = FindOpen<Window>(&window);
      if (!open || Busy::Any() || std::exchange(wasOpen, true)) return;
      use(*open);
      open->close();
    });
    look.Start(100);
    Entry(entry)->trigger();
    EXPECT_TRUE(wasOpen) << entry;
  }
  static QString SaveAs(const QString& name) {
    const QString file = SuiteRoot::ProgramFolder() + "/" + name;
    Dialogs::answers.saveFile = [file](const SaveRequest&) { return file; };
    return file;
  }
};

TEST_F(MainWindow, ShowsEachValueInItsBox) {
  EXPECT_EQ(Shown("ECUType PartNum MfgDate SWRev"), "Bus SOVA,9103014494,12/2005,3.12");
  Unit("memory answers 0x42 37 02");
  Pause(4000);
  EXPECT_EQ(Shown("ExistingFaults StoredFaults RoadSpeed SupplyVolts ValveRelayVolts"), "None,Yes,-1,24.18,24.05");
  EXPECT_EQ(Shown("DistSensorFront DistSensorRL DistSensorRR WCLiftStowed"), "118,120,122,N/A");

  Unit("memory answers 0x02 60 FF FF FF FF");  // without a version
  Unit("memory answers 0x08 00 03 73 10");     // a variant that knows the lift
  window.RestartECU();
  EXPECT_EQ(Shown("ECUType PartNum SWRev"), "Bus SOVA,9103014494,N/A");
  const QString switches = "StopSwitch RecoverSwitch AutoKneeling ManualKneeling HighRide LowRide",
                inputs = "PBApplied DoorOpen WCLiftStowed XmissionInNeutral ServiceBrakeApplied ShippingLevel";
  for (int bit = 0; bit < 6; ++bit) {
    Unit("memory answers 0x41 " + QString::number(4 << bit, 16));
    Unit("memory answers 0x44 " + QString::number(1 << bit, 16));
    Pause(4000);
    EXPECT_EQ(Shown(switches).split(',').indexOf("On"), bit);
    EXPECT_EQ(Shown(inputs).split(',').indexOf("Yes"), bit);
  }
}

TEST_F(MainWindow, ReportsAndClearsFaults) {
  Unit("fault 99 1 active 1");
  Pause(3000);
  const QString file = SaveAs("faults.txt");
  In<frmFaults>("fault", [](frmFaults& faults) {
    Press(faults, "cmdSave");
    Press(faults, "cmdClearAll");
  });
  const std::string report = Contents(file).toStdString();
  EXPECT_THAT(report, HasSubstr("Manufacture Date  : 12/2005\r\nECU Type : Bus SOVA\r\n"));
  EXPECT_THAT(report, HasSubstr("  1      Front Dist. Sensor - Open              Inactive  16   5 \r\n"));
  EXPECT_THAT(report, HasSubstr("  2      The description is not available       ACTIVE    99   1 \r\n"));
  Pause(3000);
  EXPECT_EQ(Shown("ExistingFaults StoredFaults"), "None,None");
}

TEST_F(MainWindow, DumpsTheMemoryWithTheSecondByteFirst) {
  Unit("refuse EEPROM 129");
  const QString file = SaveAs("dump.txt");
  Entry("save eeprom")->trigger();
  const std::string dump = Contents(file).toStdString();
  EXPECT_THAT(dump, testing::StartsWith("\r\n\r\nSOVA EEPROM data for Part Number 9103014494 on "));
  EXPECT_THAT(dump, HasSubstr("\r\n80    00F2  ????  0000  "));
  EXPECT_THAT(dump, testing::EndsWith("\r\nF8    0000  0000  0000  0000  0000  0000  0000  0000  \r\n"));
}

TEST_F(MainWindow, OpensTheKeyInOnlyForAPair) {
  ASSERT_EQ(AccessPairs::Add("777", "55555"), "");
  ASSERT_EQ(AccessPairs::MarkCalibrationOnly("777"), "");
  pair = {"777", "55555"};
  In<frmCalDisplay>("key in", [](frmCalDisplay& form) { EXPECT_TRUE(IsOffered(form, "cmdSave")); });
  pair.clear();
  Entry("key in")->trigger();  // would not return from an open window
  EXPECT_EQ(prompts, 2);
}

TEST_F(MainWindow, SwitchesEachOutputAndLamp) {
  const auto sendAll = [](QWidget&& form) {
    form.show();
    QStringList taken;
    for (auto* option : form.findChildren<QRadioButton*>()) {
      option->click();
      Press(form, "cmdSend");
      taken << Unit("value outputs") + ' ' + Unit("value lamps");
    }
    const auto* status = form.findChild<QPlainTextEdit*>("txtStatus");
    taken << status->toPlainText();
    Unit("refuse 21");
    Press(form, "cmdSend");
    Unit("accept");
    return taken << status->toPlainText();
  };
  EXPECT_THAT(sendAll(frmMiscOutputs(&window)),
              ElementsAre("8 144", "64 144", "32 144", "0 145", "1 144", "0 144", "0 144", "0 144", "0 144", "0 144",
                          "Activating 3/2 Valve  Complete", "Activating 3/2 Valve  Critical Error!!"));
  EXPECT_THAT(sendAll(frmLamps(&window)),
              ElementsAre("0 146", "128 144", "0 148", "0 144", "0 144", "0 144", "0 144", "0 128",
                          "Turning Ride Fault Lamp Off  Complete", "Turning Ride Fault Lamp Off  Critical Error!!"));
}

class AtTheTruck : public MainWindow {
 protected:
  AtTheTruck() : MainWindow(Vehicles::Truck) {}
};

TEST_F(AtTheTruck, NothingWritesOrMovesButTheFileIsEdited) {
  EXPECT_EQ(Shown("ECUType"), "???");
  for (const char* entry : {"fault", "raise", "lamp", "outputs", "calibrate", "key in", "download"})
    for (const auto* action : window.findChildren<QAction*>(entry)) EXPECT_FALSE(action->isEnabled()) << entry;

  Entry("ecu parameters")->trigger();
  EXPECT_THAT(Said(), ElementsAre("Unable to read the ECU parameters."));

  KnowPair();
  WriteParameterFile('\1' + QByteArray(31, 0));
  Entry("file parameters")->trigger();
  auto& form = *FindOpen<frmParameters>(&window);
  EXPECT_FALSE(IsOffered(form, "cmdWriteToECU"));
  Field(form, "txtParameter4")->setText("7");
  Press(form, "cmdSaveToFile");
  EXPECT_EQ(Contents(ParameterPath()).left(5).toHex(), "0800000007");
}

}  // namespace
