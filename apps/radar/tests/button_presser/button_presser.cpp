// Preloaded into a real program, it presses the buttons that PRESS_BUTTONS names, each as soon as it can be pressed.

#include <QAbstractButton>
#include <QApplication>
#include <QTimer>

namespace {

void PressNext() {
  static QStringList names = qEnvironmentVariable("PRESS_BUTTONS").split(' ', Qt::SkipEmptyParts);
  if (names.isEmpty()) return;
  QTimer::singleShot(10, qApp, PressNext);
  for (const auto* window : QApplication::topLevelWidgets()) {
    auto* button = window->findChild<QAbstractButton*>(names.first());
    if (!button || !button->isVisible() || !button->isEnabled()) continue;
    names.removeFirst();
    return button->click();
  }
}

void Begin() { QMetaObject::invokeMethod(qApp, PressNext, Qt::QueuedConnection); }

}  // namespace

Q_COREAPP_STARTUP_FUNCTION(Begin)
