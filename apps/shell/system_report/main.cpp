#include <QApplication>

#include "apps/common/look.h"
#include "apps/shell/system_report/report_window.h"

int main(int argc, char** argv) {
  QApplication application(argc, argv);
  ApplyLook(application);
  frmTellsby window;
  window.show();
  return application.exec();
}
