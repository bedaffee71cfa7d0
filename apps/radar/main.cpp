#include <QApplication>

#include "apps/common/dialogs.h"
#include "apps/common/look.h"
#include "apps/radar/start_window.h"

int main(int argc, char** argv) {
  QApplication application(argc, argv);
  ApplyLook(application);
  Dialogs::ShowLibraryMessages();
  RadarSession session;
  frmVescadStartup window(session);
  window.show();
  return application.exec();
}
