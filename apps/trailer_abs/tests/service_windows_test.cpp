#include <QListWidget>
#include <QRadioButton>

#include "apps/framework/link/ecu.h"
#include "apps/trailer_abs/tests/simulated_trailer.h"

namespace {

const auto NotTaken = Has("Unable to validate the ECU parameters.");

class Tires : public Truck {
 protected:
  static QString Values() {
    QStringList values;
    for (int id = 0x14A; id <= 0x14D; ++id) values << Unit(QString("memory value %1").arg(id)).left(2);
    return values.join(' ');
  }
  void Write(const char* front, const char* rear) {
    Type("txtRevsPerMileFront", front);
    Type("txtRevsPerMileRear", rear);
    Click("cmdWrite");
  }
};

TEST_F(Tires, AreCheckedBeforeTheyAreWritten) {
  const struct {
    const char *front, *rear, *complaint;
  } cases[] = {{"", "600", "a valid number"},    {"600", "12x", "a valid number"},     {"1,5", "600", "a valid number"},
               {"nan", "nan", "a valid number"}, {"392", "392", "393 and less"},       {"670.5", "670", "393 and less"},
               {"0", "0", "393 and less"},       {"600", "642", "currently 6.54% and"}};
  In("tires", [&] {
    for (const auto& [front, rear, complaint] : cases) {
      Write(front, rear);
      EXPECT_THAT(Said(), ElementsAre(Has(complaint))) << front << " " << rear;
    }
    EXPECT_EQ(Values(), "80 80 64 64");
    Click("rdoRear80");
    Write("600", "561");
    EXPECT_TRUE(Shows("txtRevsPerMile", "601"));
  });
  EXPECT_THAT(Said(), IsEmpty());
  EXPECT_EQ(Values(), "6B 72 64 50");

  Unit("memory RAM 82 04");  // 2S/2M
  Choose("restart");
  In("tires", [&] { Click("cmdWrite"); });
  EXPECT_THAT(Said(), ElementsAre(Has("Only 4S/2M and 4S/3M")));
}

TEST_F(Tires, KeepTheirCodeWhenOnlyTheTeethChange) {
  Unit("memory value 0x14A 7D");
  Unit("memory value 0x14B 00");
  In("tires", [&] {
    EXPECT_EQ(Shown("txtRevsPerMileFront"), "515");
    EXPECT_EQ(Shown("txtRevsPerMileRear"), "N/A");
    Click("rdoFront80");
    Write("515", "515");
  });
  EXPECT_EQ(Values(), "7D 7D 50 64");
}

TEST_F(Tires, AreLockedWhenTheyCannotBeRead) {
  Unit("refuse value 0x14D");
  In("tires", [&] {
    EXPECT_EQ(Shown("txtRevsPerMileFront"), "N/A");
    EXPECT_FALSE(Find("cmdWrite")->isEnabled());
  });
  EXPECT_THAT(Said(), ElementsAre(Unreadable));
}

TEST_F(Tires, AreTheOldOnesAfterAFailure) {
  In("tires", [&] {
    Unit("refuse 27");
    Write("600", "600");
    EXPECT_THAT(Said(), ElementsAre("The ECU password failed."));
    // Among the writes, and while they are read back.
    for (const char* mishap : {"cut 31 7 10000", "cut 31 11 1000", "cut 31 15 10000", "refuse routine 3"}) {
      Unit("accept");
      Unit(mishap);
      Write("600", "600");
      EXPECT_THAT(Said(), ElementsAre(NotTaken)) << mishap;
      EXPECT_EQ(Values(), "80 80 64 64") << mishap;
      EXPECT_TRUE(Recovers()) << mishap;
      EXPECT_EQ(Shown("txtRevsPerMile"), "502");
    }
  });
}

TEST_F(OlderTrailer, TakesOneTireSize) {
  Unit("memory tyre 0 05 00");
  Choose("restart");
  EXPECT_EQ(Shown("txtRevsPerMile"), "N/A");
  In("tires", [&] {
    EXPECT_EQ(Shown("txtRevsPerMileFront"), "N/A");
    EXPECT_FALSE(Find("txtRevsPerMileRear")->isEnabled() || Find("rdoFront80")->isEnabled());
    Type("txtRevsPerMileFront", "550");
    Unit("refuse 2A");
    Click("cmdWrite");
    Unit("accept");
    Click("cmdWrite");
  });
  EXPECT_THAT(Said(), ElementsAre("Unable to write the tire size."));
  EXPECT_TRUE(Shows("txtRevsPerMile", "550"));
}

TEST_F(Truck, TakesAServiceDistance) {
  const std::pair<const char*, const char*> refused[] = {
      {"", "a valid number."}, {"1,5", "a valid number."}, {"-5", "than zero."}, {"429,496,730", "429,496,730 km."}};
  Unit("value distance 0");
  In("service", [&] {
    Click("optKm");
    Click("optKm");
    EXPECT_EQ(Shown("txtService"), "20,000");
    for (const auto& [entry, complaint] : refused) {
      Type("txtService", entry);
      Click("cmdWrite");
      EXPECT_THAT(Said(), ElementsAre(Has(complaint))) << entry;
    }
    Click("optMph");
    Type("txtService", "1,500");
    for (const char* mishap : {"refuse 27", "refuse value 0x1C6", "cut 31 4 10000"}) {
      Unit(mishap);
      Click("cmdWrite");
      EXPECT_THAT(Said(), ElementsAre("Unable to write the service distance.")) << mishap;
      Unit("accept");
      EXPECT_TRUE(Recovers());
    }
    Click("cmdWrite");
  });
  EXPECT_THAT(Said(), IsEmpty());
  Choose("restart");
  EXPECT_TRUE(Shows("txtServiceMiles", "1,500"));
}

TEST_F(OlderTrailer, TakesAServiceDistance) {
  EXPECT_TRUE(Shows("txtServiceMiles", "12,430"));
  In("service", [&] {
    Type("txtService", "30000");
    const QString miles = Shown("lblCurrent");
    ChangeTrailer("older-trailer-abs");
    Pause(2000);
    Click("cmdWrite");
    EXPECT_EQ(Shown("txtService"), "12,430");
    Type("txtService", "");
    Click("optKm");
    EXPECT_NE(Shown("lblCurrent"), miles);
    Type("txtService", "1609");
    Click("cmdWrite");
  });
  EXPECT_THAT(Said(), ElementsAre(Has("Another ECU")));
  EXPECT_TRUE(Shows("txtServiceMiles", "1,000"));
}

TEST_F(OlderTrailer, IsReconfiguredWhenNoOtherFaultIsLeft) {
  EXPECT_TRUE(Shows("txtExistingFaults", "Yes") && Shows("txtStoredFaults", "Yes"));
  In("reconfigure", [&] { Click("cmdClearAll"); });
  EXPECT_THAT(Said(), ElementsAre("Please clear other faults before reconfiguring."));
  EXPECT_TRUE(Shows("txtExistingFaults", "Yes")) << "it lasts";

  Unit("refuse EEPROM 16");
  Choose("reconfigure");
  Unit("accept");
  In("reconfigure", [&] {
    EXPECT_EQ(Shown("txtPrevious") + Shown("txtActual"), "2S/1M2S/2M");
    Unit("refuse 25");
    Click("cmdAccept");
    Unit("accept");
    Click("cmdAccept");
  });
  EXPECT_TRUE(Shows("txtExistingFaults", "None"));
  Choose("reconfigure");
  EXPECT_THAT(Said(),
              ElementsAre(Unreadable, "Unable to write the new configuration.", "The reconfiguration was successful.",
                          "Actual and previous configurations are the same."));
}

TEST_F(Truck, IsReconfigured) {
  In("reconfigure", [&] {
    EXPECT_TRUE(Find<QRadioButton>("optMode3")->isChecked());
    Click("optMode0");
    for (const char* mishap : {"refuse 27", "refuse routine 0x10", "refuse routine 3"}) {
      Unit(mishap);
      Click("cmdSave");
      EXPECT_THAT(Said(), ElementsAre("Unable to write the new configuration.")) << mishap;
      Unit("accept");
    }
    ecu.Trailer_ABS_KWP_Reconfigure = [send = ecu.Trailer_ABS_KWP_Reconfigure](uint8_t mode) {
      return send(mode), 1;  // its answer got lost
    };
    Click("cmdSave");
  });
  EXPECT_THAT(Said(), IsEmpty());
  Choose("restart");
  EXPECT_EQ(Shown("txtConfig"), "2S/1M");
  In("valve", [&] {
    EXPECT_TRUE(Find<QRadioButton>("optValve2")->isChecked());
    EXPECT_FALSE(Find("optValve0")->isEnabled() || Find("optValve3")->isEnabled());
  });
}

TEST_F(Truck, SwitchesItsLiftAxle) {
  Unit("refuse value 0x1D9");
  In("lift axle", [&] {
    EXPECT_EQ(Shown("txtLiftAxleStatus"), "N/A");
    EXPECT_FALSE(Find("cmdChange")->isEnabled());
  });
  Unit("accept");
  In("lift axle", [&] {
    Unit("refuse routine 2");
    Click("cmdChange");
    EXPECT_EQ(Shown("txtLiftAxleStatus"), "Not Active");
    Unit("accept");
    Click("cmdChange");
    EXPECT_EQ(Shown("txtLiftAxleStatus"), "Active");
  });
  EXPECT_THAT(Said(), ElementsAre(Unreadable, NotTaken));
  EXPECT_EQ(Unit("memory value 0x1D9"), "00");
}

TEST_F(Truck, KeepsItsLiftAxleWhenTheLinkIsCut) {
  In("lift axle", [&] {
    // At the first and the second write, at the reading back, and at the checksums.
    for (const char* cut : {"cut 31 2 10000", "cut 31 3 10000", "cut 31 4 10000", "cut 31 5 10000"}) {
      Unit(cut);
      Click("cmdChange");
      EXPECT_THAT(Said(), ElementsAre(NotTaken)) << cut;
      EXPECT_EQ(Unit("memory value 0x1D9"), "01") << cut;
      EXPECT_EQ(Shown("txtLiftAxleStatus"), "Not Active") << cut;
      EXPECT_TRUE(Recovers()) << cut;
    }
  });
}

TEST_F(Truck, ChangesOneBitForTheLiftAxleOfEarlierSoftware) {
  Unit("memory answers 2 60 4E 55 50 42");  // NUPB
  Choose("restart");
  In("lift axle", [&] {
    EXPECT_EQ(Shown("txtLiftAxleStatus"), "Active");
    Unit("memory memory 0x200024 A1 5C");  // since it was shown
    Click("cmdChange");
    EXPECT_EQ(Shown("txtLiftAxleStatus"), "Not Active");
  });
  EXPECT_EQ(Unit("memory memory 0x200024"), "A5 5C");
}

TEST_F(Truck, TakesAParameterFile) {
  QFile damaged(SuiteRoot::ProgramFolder() + "/Damaged.tio");
  ASSERT_TRUE(damaged.open(QFile::WriteOnly));
  damaged.write("LId_500 = 0x0007\nLId_501 = 0x00");
  damaged.close();
  In("download", [&] {
    const auto download = [&](int file) {
      Find<QListWidget>("File1")->setCurrentRow(file);
      EXPECT_FALSE(Find("cmdDownload")->isEnabled());
      Click("cmdStart");
      Click("cmdDownload");
      return Shown("txtStatus").section('\n', -1);
    };
    EXPECT_FALSE(Find("cmdStart")->isEnabled());
    EXPECT_EQ(download(0), "Download failed.");
    EXPECT_EQ(Unit("memory value 500"), "");
    const std::pair<const char*, const char*> mishaps[] = {
        {"refuse 27", "Download failed."},
        {"refuse value 501", "Parameters that the ECU has refused: 1. All others are written."},
        {"cut 31 3 10000", "Download failed."}};
    for (const auto& [mishap, outcome] : mishaps) {
      Unit(mishap);
      EXPECT_EQ(download(1), outcome) << mishap;
      Unit("accept");
      EXPECT_TRUE(Recovers());
    }
    EXPECT_EQ(download(1), "Download complete.");
  });
  EXPECT_EQ(Unit("memory value 502"), "04 01");
}

TEST_F(OlderTrailer, TakesNoParameterFile) {
  In("download", [&] {
    Find<QListWidget>("File1")->setCurrentRow(0);
    Click("cmdStart");
    EXPECT_FALSE(Find("cmdDownload")->isEnabled());
  });
  EXPECT_THAT(Said(), ElementsAre(Has("a part number of 910 403 218 0 or 910 403 219 0.")));
}

}  // namespace
