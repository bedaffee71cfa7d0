// Preloaded into real programs, it does what a technician would; testing/visit.h tells its script. The folder that
// TECHNICIAN names holds "steps", one a line, and is told what is "done", who has "shown" a window, and what was "seen"
// last.

#include <QAbstractButton>
#include <QAction>
#include <QApplication>
#include <QFile>
#include <QMenu>
#include <QTableView>
#include <QTimer>

namespace {

QString Path(const char* name) { return qEnvironmentVariable("TECHNICIAN") + '/' + name; }

QStringList Lines(const char* name) {
  QFile file(Path(name));
  return file.open(QFile::ReadOnly) ? QString(file.readAll()).split('\n', Qt::SkipEmptyParts) : QStringList();
}

void Write(const char* name, const QString& line, QFile::OpenMode mode = QFile::Append) {
  if (QFile file(Path(name)); file.open(mode)) file.write(line.toUtf8() + '\n');
}

QStringList Texts() {
  QStringList texts;
  for (const auto* widget : QApplication::allWidgets()) {
    if (!widget->isVisible()) continue;
    for (const char* property : {"windowTitle", "text", "plainText"}) texts << widget->property(property).toString();
    if (const auto* table = qobject_cast<const QTableView*>(widget))
      for (int row = 0; row < table->model()->rowCount(); ++row)
        for (int column = 0; column < table->model()->columnCount(); ++column)
          texts << table->model()->index(row, column).data().toString();
  }
  texts.removeAll({});
  return texts;
}

// A button or menu entry by its name, caption or tip, if it can be pressed now.
std::function<void()> Control(const QString& name) {
  const auto isIt = [&name](const auto* control) {
    return control->isVisible() && control->isEnabled() &&
           (control->objectName() == name || control->text().remove('&') == name || control->toolTip() == name);
  };
  for (auto* window : QApplication::topLevelWidgets()) {
    const auto* modal = QApplication::activeModalWidget();
    if (!window->isVisible() || (modal && modal != window)) continue;
    for (auto* button : window->findChildren<QAbstractButton*>())
      if (isIt(button)) return [button] { button->click(); };
    for (const auto* menu : window->findChildren<QMenu*>())
      for (auto* entry : menu->actions())
        if (isIt(entry)) return [entry] { entry->trigger(); };
  }
  return {};
}

void Work() {
  QTimer::singleShot(20, qApp, Work);  // also while a dialog that it opens stands
  const auto program = QCoreApplication::applicationName();
  const auto texts = Texts();
  if (static bool isShown = false; !texts.isEmpty() && !std::exchange(isShown, true)) Write("shown", program);

  const auto step = Lines("steps").value(Lines("done").size());
  if (step.section(' ', 0, 0) != program) return;
  Write("seen", texts.join('\n'), QFile::WriteOnly);
  const auto verb = step.section(' ', 1, 1), what = step.section(' ', 2);
  if (verb == "see" && texts.join('\n').contains(what)) Write("done", step);
  if (const auto press = verb == "press" ? Control(what) : nullptr) {
    Write("done", step);
    press();
  }
}

void Begin() { QMetaObject::invokeMethod(QCoreApplication::instance(), Work, Qt::QueuedConnection); }

}  // namespace

Q_COREAPP_STARTUP_FUNCTION(Begin)
