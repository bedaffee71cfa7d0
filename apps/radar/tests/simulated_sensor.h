#pragma once

#include <QAction>
#include <QFile>

#include "apps/radar/diagnostics_window.h"
#include "apps/radar/start_window.h"
#include "libs/can_diag/can_diag_client.h"
#include "platform/root.h"
#include "testing/simulated_vehicle.h"

// The whole radar program, plugged into the simulated sensor.
class SimulatedSensor : public SimulatedVehicle {
 protected:
  SimulatedSensor() {
    Dialogs::answers.saveFile = [this](const SaveRequest&) { return file; };
    start.show();
  }

  static QString Text(const QWidget& window, const char* name) {
    const auto* widget = window.findChild<QWidget*>(name);
    return widget->property("text").toString();
  }
  template <class Window>
  static Window* Open() {
    for (auto* window : QApplication::topLevelWidgets())
      if (auto* found = dynamic_cast<Window*>(window); found && found->isVisible()) return found;
    return nullptr;
  }
  static bool Settle() {
    return Until([] { return !Busy::Any(); });
  }

  frmVescad* Identify() {
    Press(start, "cmdDiag");
    EXPECT_TRUE(Settle());
    return Open<frmVescad>();
  }
  // Chooses a menu item of the diagnostics window and waits until the window behind it has read the sensor.
  template <class Window>
  Window* Choose(const QString& item) {
    for (auto* action : Open<frmVescad>()->findChildren<QAction*>())
      if (action->text() == item) action->trigger();
    EXPECT_TRUE(Settle());
    return Open<Window>();
  }

  // In its default session the sensor takes no writes.
  static bool IsInDefaultSession() {
    const uint8_t block[16] = {};
    return Ostrel::WriteAppParameterBlock1(16, block) == -0x33;
  }

  std::optional<QString> file = SuiteRoot::Path() + "/saved";
  const bool isJ1939 = Registry::SetProtocol("J1939");
  RadarSession session;
  frmVescadStartup start{session};
};

inline QString ReadText(const QString& name) {
  QFile file(name);
  return file.open(QFile::ReadOnly) ? QString::fromLatin1(file.readAll()) : QString();
}
