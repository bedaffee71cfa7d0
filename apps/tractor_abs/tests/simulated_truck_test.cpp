#include <QPlainTextEdit>
#include <QPushButton>

#include "apps/framework/main_window/error_form.h"
#include "apps/framework/main_window/known_ecu.h"
#include "apps/tractor_abs/end_of_line.h"
#include "apps/tractor_abs/esc_report.h"
#include "apps/tractor_abs/main_window.h"
#include "testing/simulated_vehicle.h"

namespace {

class TractorAbs : public SimulatedVehicle {
 protected:
  TractorAbs() { window.Start(); }

  frmABSD window;
};

TEST_F(TractorAbs, IsUpdatedWithItsChecksumOrLeftAsItWas) {
  Steer("tractor memory EEPROM 64 01 02");
  Steer("tractor refuse 2A");  // writing
  ECU_TractorD::UpdateRscFrame(window);
  EXPECT_EQ(messages, QStringList("Unable to validate the ECU parameters.  Please try again."));
  Steer("tractor accept");
  ECU_TractorD::UpdateRscFrame(window);
  EXPECT_EQ(Steer("tractor memory EEPROM 68"), "28 E0");
  EXPECT_EQ(Steer("tractor memory EEPROM 69"), "0C 01");  // 1 + 01 + 02 + 28 + E0
  EXPECT_EQ(messages.last(), "N6.2 RSC Frame has been updated.");
}

TEST_F(TractorAbs, GetsItsOldWordsBackAfterALossOfTheLink) {
  Steer("tractor memory EEPROM 68 11 22");
  Steer("tractor memory EEPROM 69 34 00");
  bool cut = false;
  Timer watch(nullptr, [&] {
    if (cut || Steer("tractor memory EEPROM 68") == "11 22") return;
    cut = true;
    Steer("tractor silent");
    Timer::Once(&window, 30000, [] { Steer("tractor back"); });
  });
  watch.Start(10);
  ECU_TractorD::UpdateRscFrame(window);
  EXPECT_TRUE(cut);
  EXPECT_EQ(Steer("tractor memory EEPROM 68"), "11 22");
  EXPECT_EQ(Steer("tractor memory EEPROM 69"), "34 00");
  EXPECT_EQ(messages, QStringList("Unable to validate the ECU parameters.  Please try again."));
}

TEST_F(TractorAbs, LearnsOnTheRoadThroughALossOfTheLink) {
  const KnownEcu truck(&window);
  frmEOL procedure(&window, frmEOL::Extent::Whole, ECU_TractorD::EolState::NotInitialized,
                   [&] { return truck.IsConnected(); });
  procedure.show();
  const auto status = [&] { return procedure.findChild<QPlainTextEdit*>("txtStatus")->toPlainText(); };
  procedure.findChild<QPushButton*>("cmdContinue")->click();
  EXPECT_TRUE(status().startsWith("Straight Driving Adjustment...")) << status().toStdString();

  Steer("tractor silent");
  auto* loss = window.findChild<frmErr*>();
  EXPECT_TRUE(Until([&] { return loss->isVisible(); }));
  loss->close();
  Steer("tractor back");
  EXPECT_TRUE(Until(LinkIsUp));
  Pause(8000);
  EXPECT_TRUE(status().startsWith("Straight Driving Adjustment...")) << status().toStdString();

  Steer("tractor late 150");
  Steer("tractor drive");
  EXPECT_TRUE(Until([&] { return status().startsWith("Calculation of Steering Ratio..."); }));
  EXPECT_TRUE(Until([&] { return status().startsWith("The Steering Ratio is being calculated..."); }));
  const auto report = [] { return dynamic_cast<frmSaveESCData*>(QApplication::activeModalWidget()); };
  QTimer look;
  QObject::connect(&look, &QTimer::timeout, [&] {
    if (report() && report()->findChild<ValueBox*>("txtSteeringAngleOffset")->text() == "1.2") report()->close();
  });
  look.start(0);
  EXPECT_TRUE(Until([&] { return status().startsWith("To finalize the ESC initialization"); }));
}

}  // namespace
