#include <QApplication>

#include "apps/common/dialogs.h"
#include "apps/common/look.h"
#include "apps/j1939_viewer/viewer_window.h"

int main(int argc, char** argv) {
  QApplication application(argc, argv);
  ApplyLook(application);
  Dialogs::ShowLibraryMessages();
  frmJ1939_Data window;
  window.Open();
  return application.exec();
}
