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

  Unit("memory RAM 82 09");  // an unknown configuration: it may be read, but not written
  Choose("restart");
  EXPECT_TRUE(Offers("eeprom"));
  EXPECT_FALSE(Offers("tires"));
  Unit("memory EEPROM 13 FE 20");
  Choose("code 15");
  EXPECT_THAT(Said(), ElementsAre(Has("successfully corrected"))) << "the wrong checksum may be why";
  Unit("silent");
  EXPECT_TRUE(Until([&] { return !Offers("code 15"); })) << "another one may come back";
}

TEST_F(OlderTrailer, FinishesOnlyItsOwnChecksumFix) {
  constexpr const char *Mended = "successfully corrected", *Refused = "this fix doesn't mend";
  const struct {
    const char *what, *cut, *meanwhile, *outcome, *checksum;
  } cases[] = {
      {"cut at the checksum", "cut 13 3 10000", "accept", Mended, "2A 01"},
      {"cut at word 14, and a loss", "cut 13 2 10000", "accept", Mended, "2A 01"},
      {"word 13 has changed", "cut 13 3 10000", "memory EEPROM 13 33 87", Refused, "A1 00"},
      {"word 14 has changed", "cut 13 3 10000", "memory EEPROM 14 31 40", Refused, "A1 00"},
      {"another trailer", "cut 13 3 10000", "memory EEPROM 61 99 99", Refused, "A1 00"},
      {"the serial number is refused", "cut 13 3 10000", "refuse EEPROM 61", Refused, "A1 00"},
      {"at both tries", "cut 13 3 10000", "refuse EEPROM 61", Refused, "A1 00"},
  };
  for (const auto& [what, cut, meanwhile, outcome, checksum] : cases) {
    SCOPED_TRACE(what);
    for (const char* word : {"13 FE 20", "14 30 40", "15 A1 00"}) Unit(QString("memory EEPROM ") + word);
    Unit(cut);
    Choose("code 15");
    EXPECT_THAT(Said(), ElementsAre(Has("was not corrected")));
    Pause(10000);
    EXPECT_TRUE(Recovers());
    Unit(meanwhile);
    Choose("restart");
    Choose("code 15");
    EXPECT_THAT(Said(), ElementsAre(Has(outcome)));
    EXPECT_EQ(Unit("memory EEPROM 15"), checksum);
  }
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
  Unit("refuse memory 0x2001FF");
  for (const char* cut : {"cut 23 100 10000", "cut 23 300 1500"}) {  // the short one ends only the session
    SCOPED_TRACE(cut);
    const QString file = DumpTo(cut);
    Unit(cut);
    Choose("eeprom");
    const QString text = Contents(file);
    EXPECT_THAT(text, Has("\r\nEEPROM data for vehicle 0012345678 on "));
    EXPECT_THAT(text, Has("\r\n140   4F52  4441  5246"));
    EXPECT_TRUE(text.endsWith("\r\n1F8   0000  0000  0000  0000  0000  0000  0000  ????  \r\n"));
    EXPECT_EQ(text.count('?'), 4);
    EXPECT_TRUE(Recovers());
  }
}

TEST_F(Truck, SavesNoDumpWhenNoNewSessionOpens) {
  const QString file = DumpTo("dump.txt");
  Unit("cut 23 300 1500");
  Timer::Once(&window, 5000, [] { Unit("refuse 32"); });
  Choose("eeprom");
  EXPECT_EQ(Contents(file), "no file");
  EXPECT_THAT(Shown("txtStatus"), Has("not saved"));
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
