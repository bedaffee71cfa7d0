#include <QApplication>

#include "apps/common/dialogs.h"
#include "apps/common/look.h"
#include "apps/shell/ecu_listing/listing_window.h"

int main(int argc, char** argv) {
  QApplication application(argc, argv);
  ApplyLook(application);
  Dialogs::ShowLibraryMessages();
  frmActiveEcuListing window;
  window.show();
  return application.exec();
}
