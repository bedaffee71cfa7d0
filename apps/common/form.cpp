#include "apps/common/form.h"

#include <QApplication>
#include <QCloseEvent>
#include <QScreen>
#include <algorithm>
#include <deque>

#include "apps/common/translation.h"
#include "platform/clock.h"

namespace {

struct Operation {
  const Busy* owner;
  QPointer<QWidget> window;
  QPointer<QAbstractButton> stopButton;
  QList<QPointer<const QWidget>> locked;  // the window and the dialogs that were open above it
  QCursor cursor;
  bool hadCursor;
};
std::vector<Operation> operations;

struct Waiting {
  QPointer<QObject> context;
  std::function<void()> run;
};
std::deque<Waiting> waiting;

bool closing = false;

bool IsAbove(const QWidget* window, const QWidget* below) {
  while (window && window != below) window = window->parentWidget();
  return window;
}

bool IsLocked(const QWidget* widget) {
  if (!widget) return false;
  for (const auto& operation : operations)
    if (operation.stopButton == widget) return false;
  // Menus are windows of their own, and belong to the one below.
  while (widget->windowType() == Qt::Popup && widget->parentWidget()) widget = widget->parentWidget();
  return Busy::IsBusy(widget);
}

// Keeps input from busy windows; the windows themselves stay as they are.
class InputLock : public QObject {
 public:
  bool eventFilter(QObject* object, QEvent* event) override {
    switch (event->type()) {
      case QEvent::MouseButtonPress:
      case QEvent::MouseButtonRelease:
      case QEvent::MouseButtonDblClick:
      case QEvent::Wheel:
      case QEvent::KeyPress:
      case QEvent::KeyRelease:
      case QEvent::Shortcut:
      case QEvent::ContextMenu:
      case QEvent::TouchBegin:
      case QEvent::Drop:
        return IsLocked(WidgetOf(object));
      default:
        return false;
    }
  }

 private:
  // Shortcuts go to actions, which belong to a widget.
  static const QWidget* WidgetOf(const QObject* object) {
    if (object->isWindowType()) return nullptr;  // hands its events on to widgets
    while (object && !object->isWidgetType()) object = object->parent();
    return static_cast<const QWidget*>(object);
  }
};
std::unique_ptr<InputLock> inputLock;

void RunWaiting() {
  while (!waiting.empty() && !Busy::Any()) {
    const auto next = std::move(waiting.front());
    waiting.pop_front();
    if (next.context) next.run();
  }
}

void RunWaitingSoon() { QMetaObject::invokeMethod(qApp, RunWaiting, Qt::QueuedConnection); }

}  // namespace

WindowBehaviour::WindowBehaviour(QWidget* window, Texts texts) : QObject(window), window_(window), texts_(texts) {
  window->installEventFilter(this);
}

bool WindowBehaviour::eventFilter(QObject* object, QEvent* event) {
  if (object != window_) return false;
  if (event->type() == QEvent::Show && !event->spontaneous()) Show();
  if (event->type() == QEvent::LanguageChange && texts_ == Texts::Translated) ChangeLanguage();
  if (event->type() == QEvent::Close && !MayClose()) {
    event->ignore();
    return true;
  }
  return false;
}

void WindowBehaviour::Show() {
  if (texts_ == Texts::Translated) Translation::TranslateWidget(window_);
  if (placed_) return;
  placed_ = true;
  if (!window_->testAttribute(Qt::WA_Resized)) window_->adjustSize();  // translated texts are longer
  if (window_->windowState() & (Qt::WindowMaximized | Qt::WindowFullScreen)) return;
  const auto screen = window_->screen()->availableGeometry();
  window_->resize(window_->size().boundedTo(screen.size()));
  window_->move(screen.center() - window_->rect().center());
}

// Longer texts let the window grow, to both sides.
void WindowBehaviour::ChangeLanguage() {
  Translation::TranslateWidget(window_);
  if (!window_->isVisible()) return;
  const auto before = window_->geometry();
  const auto keepCentre = [this, before] {
    auto place = window_->geometry();
    if (place.size() == before.size()) return;
    place.moveCenter(before.center());
    window_->setGeometry(place);
  };
  QMetaObject::invokeMethod(window_, keepCentre, Qt::QueuedConnection);
}

bool WindowBehaviour::MayClose() {
  const bool busy = std::any_of(operations.begin(), operations.end(), [this](const Operation& operation) {
    return operation.locked.contains(window_) || IsAbove(operation.window, window_);
  });
  if (!busy) return true;
  if (!window_->parentWidget() && !closing_) {
    closing = closing_ = true;
    // First of all that waits; nothing else begins once the program has closed.
    waiting.push_front({window_, [this] {
                          closing = closing_ = false;
                          if (window_->close()) waiting.clear();
                        }});
  }
  return false;
}

Form::Form(QWidget* parent, WindowBehaviour::Texts texts) : QDialog(parent) { new WindowBehaviour(this, texts); }

bool Form::IsBusy() const { return Busy::IsBusy(this); }

void Form::reject() {
  if (!IsBusy()) QDialog::reject();
}

Busy::Busy(QWidget* window, QAbstractButton* stopButton) {
  if (window) window = window->window();
  Operation operation{this, window, stopButton, {}, {}, false};
  if (window) {
    for (auto* open : QApplication::topLevelWidgets())
      if (open == window || (open->isVisible() && IsAbove(open, window))) operation.locked << open;
    operation.hadCursor = window->testAttribute(Qt::WA_SetCursor);
    operation.cursor = window->cursor();
    window->setCursor(Qt::WaitCursor);
  }
  if (stopButton) stopButton->setCursor(Qt::ArrowCursor);
  if (operations.empty()) {
    inputLock = std::make_unique<InputLock>();
    qApp->installEventFilter(inputLock.get());
  }
  operations.push_back(std::move(operation));
}

Busy::~Busy() {
  const auto found = std::find_if(operations.begin(), operations.end(),
                                  [this](const Operation& operation) { return operation.owner == this; });
  const auto operation = std::move(*found);
  operations.erase(found);
  if (operation.window && operation.hadCursor) operation.window->setCursor(operation.cursor);
  if (operation.window && !operation.hadCursor) operation.window->unsetCursor();
  if (operation.stopButton) operation.stopButton->unsetCursor();
  if (!operations.empty()) return;
  inputLock.reset();
  if (!waiting.empty()) RunWaitingSoon();
}

bool Busy::IsBusy(const QWidget* window) {
  return window && std::any_of(operations.begin(), operations.end(), [window](const Operation& operation) {
           return operation.locked.contains(window->window());
         });
}

bool Busy::Any() { return !operations.empty(); }

void AfterBusy(QObject* context, std::function<void()> run) {
  if (!Busy::Any() && waiting.empty()) return run();
  waiting.push_back({context, std::move(run)});
  if (!Busy::Any()) RunWaitingSoon();
}

bool IsClosing() { return closing; }

bool Pause(int64_t milliseconds, const std::function<bool()>& stop) {
  const auto end = Clock::Now() + milliseconds;
  const auto stopped = [&stop] { return stop && stop(); };
  // The clock may be moved on another thread.
  Timer wake(nullptr, [] {
    QMetaObject::invokeMethod(
        qApp, [] {}, Qt::QueuedConnection);
  });
  wake.Start(10);
  while (!stopped()) {
    if (Clock::Now() >= end) return true;
    QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
  }
  return false;
}
