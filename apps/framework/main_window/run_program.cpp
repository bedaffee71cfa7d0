#include "apps/framework/main_window/run_program.h"

#include "apps/common/dialogs.h"
#include "apps/common/look.h"
#include "apps/common/start_up.h"
#include "apps/framework/link/ecu.h"
#include "platform/programs.h"

namespace {

bool LibraryIsThere() try {
  ecu.Disconnect();  // there is nothing to disconnect yet
  return true;
} catch (const std::exception&) {  // the user has read about it
  return false;
}

}  // namespace

int RunMainForm(const std::function<std::unique_ptr<MainForm>()>& create) {
  ApplyLook(*qApp);
  QApplication::setQuitOnLastWindowClosed(false);  // a dialog may close before the main window shows
  Dialogs::ShowLibraryMessages();
  const auto window = create();
  const SingleInstance instance(window->File());
  if (!instance.IsFirst()) return 0;
  if (!LibraryIsThere()) {
    StartUp::RestartLauncher(window.get());
    return 1;
  }
  QMetaObject::invokeMethod(
      window.get(), [&] { window->Start(); }, Qt::QueuedConnection);
  return QApplication::exec();
}
