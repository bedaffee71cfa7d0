#include <QTableWidget>

#include "apps/common/manuals.h"
#include "apps/framework/link/ecu.h"
#include "apps/trailer_abs/kwp_session.h"
#include "apps/trailer_abs/tests/simulated_trailer.h"

namespace {

TEST_F(Truck, IsIdentifiedLostAndFoundAgain) {
  const std::pair<const char*, const char*> boxes[] = {
      {"txtECUType", "Trailer NKT II"}, {"txtConfig", "4S/3M"},        {"txtSerialNum", "0012345678"},
      {"txtPartNum", "9104032180"},     {"txtServiceMiles", "12,430"}, {"txtRevsPerMile", "502"},
      {"txtExistingFaults", "None"},    {"txtStoredFaults", "Yes"},    {"txtRPM3", " < 7"}};
  for (const auto& [box, text] : boxes) EXPECT_TRUE(Shows(box, text)) << box << ": " << Shown(box).toStdString();
  EXPECT_TRUE(Until([&] { return Shown("txtRPM1").startsWith("12"); }));
  EXPECT_EQ(Shown("txtRPM3"), " < 7") << "one wheel after the other";

  Unit("silent");
  EXPECT_TRUE(Shows("txtPrimaryVolts", "N/A"));
  EXPECT_FALSE(Offers("valve"));
  Unit("back");
  EXPECT_TRUE(Recovers());
  EXPECT_EQ(Shown("txtServiceMiles"), "12,430");
}

TEST_F(OlderTrailer, OffersOnlyWhatItHas) {
  EXPECT_EQ(Shown("txtECUType"), "Trailer NKT");
  EXPECT_TRUE(Shows("txtRPM2", " < 7"));
  EXPECT_EQ(Shown("txtRPM1"), "N/A");
  EXPECT_FALSE(Find("txtRPM1")->isEnabled());
  for (const char* key : {"orientation", "lift orientation", "lift axle"}) EXPECT_FALSE(Offers(key)) << key;
  Choose("code 15");
  EXPECT_THAT(Said(), ElementsAre("Checksum was correct.  No modification made."));
}

TEST_F(Truck, HasNoKindWhileItDoesNotTellItsSoftware) {
  int switches = 0;
  ecu.Trailer_ABS_KWP_SwitchDiagMode = [&](uint8_t) { return ++switches; };
  Unit("refuse 02");
  window.RestartECU();
  EXPECT_EQ(Shown("txtECUType"), "N/A");
  EXPECT_EQ(Shown("txtExistingFaults"), "N/A");
  EXPECT_FALSE(Offers("faults") || Offers("eeprom"));
  EXPECT_EQ(switches, 0);
}

TEST_F(Truck, ShowsNoServiceDistanceThatItCouldNotRead) {
  Unit("refuse value 0x1C9");
  window.RestartECU();
  EXPECT_TRUE(Recovers());
  EXPECT_EQ(Shown("txtServiceMiles"), "N/A");
}

TEST_F(Truck, GreysItsValuesWhileTheyAreNotPolled) {
  {
    const KwpSession session(&window);
    Pause(1000);
    EXPECT_FALSE(Find("txtPrimaryVolts")->isEnabled());
  }
  EXPECT_TRUE(Until([&] { return Find("txtPrimaryVolts")->isEnabled(); }));
}

TEST_F(Truck, IsRestartedOnceWhenItStaysInKwpMode) {
  int connects = 0;
  ecu.Connect = [&, connect = ecu.Connect](auto... arguments) { return ++connects, connect(arguments...); };
  ecu.Trailer_ABS_KWP_SwitchDiagMode = [send = ecu.Trailer_ABS_KWP_SwitchDiagMode](uint8_t mode) {
    return mode == 1 ? send(mode) : 1;
  };
  In("lift axle", [] {});
  Pause(20000);
  EXPECT_EQ(connects, 1);
}

TEST_F(Truck, ListsRepairsAndClearsFaults) {
  QString opened;
  Manuals::show = [&](const QString& file, const QString& place) { return opened = file + "#" + place, true; };
  QFile(SuiteRoot::ProgramFolder() + "/NKT2.pdf").open(QFile::WriteOnly);
  Unit("fault 211 12 active");
  EXPECT_TRUE(Shows("txtExistingFaults", "Yes"));
  In("faults", [&] {
    auto* grid = Find<QTableWidget>("grdFaults");
    ASSERT_EQ(grid->rowCount(), 2);
    EXPECT_EQ(grid->item(1, 1)->text(), "Sensor YE1 open circuit");
    EXPECT_THAT(Shown("txtRepair"), Has("GIO logic failure."));
    emit grid->cellClicked(0, 1);
    EXPECT_THAT(opened, Has("/NKT2.pdf#SID211FMI012"));

    InDialog([&] { Click("cmdSave"); }, [&] { Click("cmdCancel"); });
    EXPECT_THAT(Said(), IsEmpty()) << "nothing is saved";
    Click("cmdClearAll");
    EXPECT_EQ(grid->rowCount(), 0);
  });
}

TEST_F(Truck, OpensWindowsByDoubleClick) {
  const std::pair<const char*, const char*> cases[] = {{"txtStoredFaults", "Fault Information"},
                                                       {"txtRevsPerMile", "Tire Calibration"},
                                                       {"txtRPM2", "Sensor Test"},
                                                       {"txtCurrentMiles", "Service Information"}};
  for (const auto& one : cases) {
    QMouseEvent click(QEvent::MouseButtonDblClick, QPointF(), QPointF(), Qt::LeftButton, {}, {});
    InDialog([&] { QApplication::sendEvent(Find(one.first), &click); },
             [&] { EXPECT_EQ(dialog->windowTitle(), one.second); });
  }
}

QString DumpTo(const QString& name) {
  const QString file = SuiteRoot::Path() + "/" + name;
  Dialogs::answers.saveFile = [file](const SaveRequest&) { return file; };
  return file;
}

TEST_F(Truck, GoesOnWithItsDumpAfterALoss) {
  const QString file = DumpTo("dump.txt");
  Unit("cut 23 100 10000");
  Unit("refuse memory 0x2001FF");
  Choose("eeprom");
  const QString text = Contents(file);
  EXPECT_THAT(text, Has("\r\nEEPROM data for vehicle 0012345678 on "));
  EXPECT_THAT(text, Has("\r\n140   4F52  4441  5246"));
  EXPECT_TRUE(text.endsWith("\r\n1F8   0000  0000  0000  0000  0000  0000  0000  ????  \r\n"));
  EXPECT_EQ(text.count('?'), 4);
  EXPECT_TRUE(Recovers());
}

TEST_F(Truck, SavesNoDumpWithoutASession) {
  const QString file = DumpTo("dump.txt");
  Unit("refuse 32");
  Choose("eeprom");
  EXPECT_EQ(Contents(file), "no file");
}

TEST_F(OlderTrailer, DumpsItsEeprom) {
  const QString file = DumpTo("dump.txt");
  Choose("eeprom");
  EXPECT_THAT(Contents(file), Has("\r\n8     200D  0000"));
  EXPECT_TRUE(Contents(file).endsWith("\r\n80    2030  \r\n")) << Contents(file).toStdString();
}

}  // namespace
