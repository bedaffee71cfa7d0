#include "apps/framework/link/warnings.h"

#include <QApplication>
#include <QMainWindow>
#include <QScopedValueRollback>

#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "apps/common/translation.h"
#include "platform/clock.h"

namespace {

QStringList due, open;

// A modeless window may be deleted under its message.
QWidget* LastingWindow() {
  if (auto* modal = QApplication::activeModalWidget(); modal && !modal->testAttribute(Qt::WA_DeleteOnClose))
    return modal;
  for (auto* window : QApplication::topLevelWidgets())
    if (qobject_cast<QMainWindow*>(window) && !window->parentWidget()) return window;
  return nullptr;
}

void SayWhenFree() {
  Timer::Once(qApp, 0, [] {
    AfterBusy(qApp, [] {
      if (open.isEmpty()) Warnings::SayNow();
    });
  });
}

}  // namespace

void Warnings::SaySoon(const char* text) {
  if (!text) return;
  if (!due.contains(T(text)) && !open.contains(T(text))) due << T(text);
  SayWhenFree();
}

void Warnings::SayNow() {
  if (due.isEmpty()) return;
  const QScopedValueRollback saying(open, std::exchange(due, {}));
  const QPointer active = QApplication::activeWindow();
  Dialogs::Say(LastingWindow(), open.join('\n'), T("Warning"), MessageKind::Warning);
  if (active && active->isVisible()) active->activateWindow();  // its Stop must get the keys again
  if (!due.isEmpty()) SayWhenFree();
}

void Warnings::SayAtEnd() {
  due = open + due;
  SayNow();
}

void Warnings::Forget() { due.clear(); }
