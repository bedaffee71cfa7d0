// Preloaded into a real program, it presses the buttons of its first window that PRESS_BUTTONS names, each as soon as
// it can be pressed.

#include <QAbstractButton>
#include <QApplication>
#include <QPointer>
#include <QTimer>

namespace {

void PressNext() {
  static QStringList names = qEnvironmentVariable("PRESS_BUTTONS").split(' ', Qt::SkipEmptyParts);
  if (names.isEmpty()) return;
  QTimer::singleShot(10, qApp, PressNext);
  static QPointer<QWidget> window;
  if (!window) window = QApplication::activeWindow();
  auto* button = window ? window->findChild<QAbstractButton*>(names.first()) : nullptr;
  if (!button || !button->isEnabled()) return;
  names.removeFirst();
  button->click();
}

void Begin() { QMetaObject::invokeMethod(qApp, PressNext, Qt::QueuedConnection); }

}  // namespace

Q_COREAPP_STARTUP_FUNCTION(Begin)
