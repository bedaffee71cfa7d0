#include <QApplication>

#include "apps/common/dialogs.h"
#include "apps/common/look.h"
#include "apps/common/start_up.h"
#include "apps/shell/launcher/main_window.h"
#include "apps/shell/launcher/set_up_check.h"
#include "apps/shell/launcher/splash.h"
#include "platform/programs.h"

int main(int argc, char** argv) {
  QApplication application(argc, argv);
  ApplyLook(application);
  const SingleInstance instance("Brannock");
  if (!instance.IsFirst()) return 0;

  frmMain window;
  StartUp::Prepare(&window);
  if (const auto problem = SetUpProblem(); !problem.isEmpty()) {
    Dialogs::Message(nullptr, problem, StartUp::ProductName);
    return 1;
  }
  // The programs of the suite pass an argument when they start the launcher again.
  if (application.arguments().mid(1).join("").trimmed().isEmpty()) frmSplash().ShowFor(1500);
  window.show();
  return application.exec();
}
