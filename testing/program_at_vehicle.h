#pragma once

#include "apps/framework/main_window/main_form.h"
#include "testing/simulated_vehicle.h"

// For the rows of tests that several programs share.
struct ProgramAtVehicle {
  std::function<std::unique_ptr<MainForm>()> program;
  int device;
  const char* unit;
  int shortCutMs = 800;      // never told as a loss; a whole second is, when no broadcast falls right behind it
  QStringList prepare = {};  // steers the unit before the program starts

  std::unique_ptr<MainForm> Start(QString (*steer)(const QString&)) const {
    Registry::SetProtocol("J1708");
    for (const auto& command : prepare) steer(unit + (' ' + command));
    auto main = program();
    main->Start();
    return main;
  }
};
