#include <QMenu>

#include "apps/common/translation.h"
#include "apps/trailer_abs/sensor_orientation.h"
#include "apps/trailer_abs/tests/simulated_trailer.h"
#include "apps/trailer_abs/tests/trailer_record.h"

namespace {

class Windows : public SimulatedTrailer {
 protected:
  using SimulatedTrailer::SimulatedTrailer;

  // Each entry opens its window, and that fits a small screen in each language.
  void Open(const QString& vehicle, const std::vector<const char*>& keys) {
    Pause(3000);
    for (const int language : {Translation::English, Translation::French, Translation::Spanish}) {
      Translation::SetLanguage(language);
      const QString prefix = QString("%1_%2_").arg(Translation::LanguageNames()[language], vehicle);
      Pause(500);
      Picture(window, prefix + "main");
      for (const char* key : keys)
        In(key, [&] {
          Picture(*dialog, prefix + key);
          EXPECT_TRUE(QRect(0, 0, 1366, 700).contains(QRect({}, dialog->minimumSizeHint()))) << key;
        });
    }
  }
};

TEST_F(Windows, OfTheTruck) {
  Open("truck", {"print", "save", "faults", "valve", "sensor", "orientation", "lift orientation", "service", "tires",
                 "reconfigure", "notebook", "lift axle", "plant", "download", "about"});
}

TEST_F(Windows, HaveMenusWhoseAccessKeysDiffer) {
  for (const int language : {Translation::English, Translation::French, Translation::Spanish}) {
    Translation::SetLanguage(language);
    Pause(500);
    for (const auto* menu : window.findChildren<QMenu*>()) {
      QSet<QKeySequence> taken;
      for (const auto* entry : menu->actions()) {
        const auto key = QKeySequence::mnemonic(entry->text());
        EXPECT_TRUE(key.isEmpty() || !taken.contains(key)) << entry->text().toStdString();
        taken.insert(key);
      }
    }
  }
}

class OlderWindows : public Windows {
 protected:
  OlderWindows() : Windows(Vehicles::OlderTrailer) {}
};

TEST_F(OlderWindows, OfTheOlderTrailer) {
  Steer("older-trailer-abs fault");
  Choose("restart");
  Open("older", {"sensor", "tires", "reconfigure", "notebook"});
}

class Diagrams : public SimulatedVehicle {};

TEST_F(Diagrams, OfEachLayout) {
  using enum OrientationTest;
  const std::tuple<const char*, OrientationTest, const char*, int> layouts[] = {
      {"A", Standard, "9104032110", 2},        {"B", Standard, "9104032150", 2},
      {"C2", Standard, "9104032170", 2},       {"C4", Standard, "9104032170", 4},
      {"unlisted", Standard, "9104031050", 4}, {"axle_control", AxleControl, "9104032170", 4},
      {"lift_axle", LiftAxle, "9104032170", 4}};
  for (const auto& [name, test, partNumber, sensors] : layouts) {
    trailerStatus = Record("NUPD", sensors, 2, partNumber);
    TestResults results;
    frmSensorOrientation window(nullptr, test, DescribeEcu(), results);
    Picture(window, QString("diagram_%1_front").arg(name));
    const QSize size = window.size();
    if (auto* rear = window.findChild<QAbstractButton*>("RadioRear")) rear->click();
    Press(window, "cmdStart");
    trailerStatus.WheelSpeed[Bu1] = 60;
    Pause(500);
    CountPollCycle();
    trailerStatus.WheelSpeed[Ye2] = 45;
    Pause(500);
    Picture(window, QString("diagram_%1_rear").arg(name));
    EXPECT_EQ(window.size(), size) << name;
  }
}

}  // namespace
