#include "apps/framework/main_window/run_program.h"
#include "apps/hydraulic_brake/power_brake.h"
#include "apps/hydraulic_brake/shared/main_window.h"

int main(int argc, char** argv) {
  QApplication application(argc, argv);
  return RunMainForm([] { return std::make_unique<frmJEXU>(PowerBrakeVariant()); });
}
