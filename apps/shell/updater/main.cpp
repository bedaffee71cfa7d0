#include <QApplication>

#include "apps/common/look.h"
#include "apps/common/registry.h"
#include "apps/common/translation.h"
#include "apps/shell/updater/updater_window.h"

int main(int argc, char** argv) {
  QApplication application(argc, argv);
  ApplyLook(application);
  Translation::SetLanguage(Registry::GetLanguage());
  frmFTP window;
  window.show();
  return application.exec();
}
