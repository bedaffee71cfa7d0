// ECUs that are steered "strict": as sound as the others, but less obliging.
#include <QListWidget>

#include "apps/framework/link/ecu.h"
#include "apps/trailer_abs/tests/simulated_trailer.h"

namespace {

class StrictTruck : public Truck {
 protected:
  StrictTruck() {
    Unit("strict");
    Choose("restart");
    ecu.Connect = [this](auto... arguments) { return ++connects, connect_(arguments...); };
  }
  ~StrictTruck() override {
    EXPECT_EQ(connects, 0) << "the link was restarted";
    ecu.Connect = connect_;
  }

  int connects = 0;

 private:
  const decltype(ecu.Connect) connect_ = ecu.Connect;
};

TEST_F(StrictTruck, TakesAllThatIsWritten) {
  Unit("value locked 1");
  In("tires", [&] {
    for (const char* box : {"txtRevsPerMileFront", "txtRevsPerMileRear"}) Type(box, "600");
    Click("cmdWrite");
  });
  EXPECT_EQ(Unit("memory value 0x14B"), "6B");
  In("service", [&] {
    Type("txtService", "1500");
    Click("cmdWrite");
  });
  EXPECT_TRUE(Shows("txtServiceMiles", "1,500"));
  In("lift axle", [&] {
    Click("cmdChange");
    EXPECT_EQ(Shown("txtLiftAxleStatus"), "Active");
  });
  In("reconfigure", [&] {
    Click("optMode2");
    Click("cmdSave");
  });
  EXPECT_EQ(Unit("memory RAM 82"), "03 00");
  In("download", [&] {
    Find<QListWidget>("File1")->setCurrentRow(0);
    Click("cmdStart");
    Click("cmdDownload");
    EXPECT_EQ(Shown("txtStatus").section('\n', -1), "Download complete.");
  });
  EXPECT_THAT(Said(), IsEmpty());
}

TEST_F(StrictTruck, KeepsTheResultsOfItsTests) {
  In("valve", [&] { Click("cmdSend"); });
  In("sensor", [&] {
    Unit("spin YE1 YE2 BU2 BU1");
    Click("cmdStart");
    EXPECT_TRUE(Shows("txtOrder3", " 3"));
  });
  In("lift axle", [] {});
  EXPECT_THAT(SavedReport().simplified(), Has("Yellow Tested Blue Not Tested"));
  EXPECT_THAT(SavedReport().simplified(), Not(Has("BU2 < 7")));
}

// It tells FFFF for the inputs without a sensor.
TEST_F(StrictTruck, PassesTheOrientationTestWithTwoSensors) {
  Unit("memory RAM 82 04");  // 2S/2M
  window.RestartECU();
  connects = 0;
  In("orientation", [&] {
    Unit("spin YE1 BU1");
    Pause(3000);
    Click("cmdStart");
    Pause(22000);
    EXPECT_THAT(Shown("textInstructions"), Has("All Sensors tested"));
  });
}

// Each write goes out twice, for the first may be missed.
TEST_F(Truck, HasTakenADistanceThatItRefusesASecondTime) {
  ecu.Trailer_ABS_KWP_WriteServiceKm = [send = ecu.Trailer_ABS_KWP_WriteServiceKm, isTaken = false](double km) mutable {
    return std::exchange(isTaken, true) ? 1 : send(km);
  };
  In("service", [&] {
    Type("txtService", "1500");
    Click("cmdWrite");
  });
  EXPECT_THAT(Said(), IsEmpty());
}

TEST_F(Truck, ShowsANotebookThatNobodyHasWrittenAsEmpty) {
  Unit("blank");
  In("notebook", [&] {
    for (const char* box : {"txtOem", "txtVin", "txtService"}) EXPECT_EQ(Shown(box), "") << box;
    Click("cmdClose");
  });
  In("save", [&] {
    EXPECT_EQ(Shown("txtVIN"), "");
    Click("cmdCancel");
  });
}

}  // namespace
