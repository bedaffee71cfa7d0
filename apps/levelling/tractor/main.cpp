#include "apps/framework/main_window/run_program.h"
#include "apps/levelling/main_window.h"

int main(int argc, char** argv) {
  QApplication application(argc, argv);
  return RunMainForm([] { return std::make_unique<frmKIV>(TractorLevelling); });
}
