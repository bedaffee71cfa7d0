#include "apps/framework/main_window/run_program.h"

#include <sys/eventfd.h>
#include <unistd.h>

#include <QSocketNotifier>
#include <csignal>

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

// When the machine shuts down, the terminal is closed or Ctrl+C is pressed there, a write is finished and what moves is
// stopped. A question that nobody answers doesn't hold the program for long, and a second signal ends it at once; but
// for the hang-up, which a terminal and its shell may both send.
void CloseOnSignals(MainForm* window) {
  constexpr unsigned LastSeconds = 25;
  static const int signalled = eventfd(0, EFD_CLOEXEC);
  if (signalled < 0) return;
  auto* notifier = new QSocketNotifier(signalled, QSocketNotifier::Read, window);
  QObject::connect(notifier, &QSocketNotifier::activated, window, [=] {
    notifier->setEnabled(false);
    window->Terminate();
  });
  struct sigaction action {};
  action.sa_handler = [](int) {
    alarm(LastSeconds);
    eventfd_write(signalled, 1);
  };
  for (const int signal : {SIGTERM, SIGINT, SIGHUP}) {
    action.sa_flags = signal == SIGHUP ? SA_RESTART : SA_RESTART | SA_RESETHAND;
    sigaction(signal, &action, nullptr);
  }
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
  const auto start = [&window] {
    CloseOnSignals(window.get());
    window->Start();
  };
  QMetaObject::invokeMethod(window.get(), start, Qt::QueuedConnection);
  return QApplication::exec();
}
