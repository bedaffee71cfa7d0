#include "apps/common/form.h"

#include <QAbstractItemView>
#include <QApplication>
#include <QCloseEvent>
#include <QPlainTextEdit>
#include <QScreen>
#include <QStyle>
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
};
std::vector<Operation> operations;

struct Waiting {
  QPointer<QObject> context;
  std::function<void()> run;
  bool closes = false;  // a window without a parent
};
std::deque<Waiting> waiting;

bool IsAbove(const QObject* window, const QObject* below) {
  while (window && window != below) window = window->parent();
  return window;
}

// While an operation needs the window: its own, or that of a window above it.
bool MustStay(const QWidget* window) {
  return std::ranges::any_of(operations, [window](const Operation& operation) {
    return operation.locked.contains(window) || IsAbove(operation.window, window);
  });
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
  // Tab leaves lists and texts.
  for (auto* list : window_->findChildren<QAbstractItemView*>()) list->setTabKeyNavigation(false);
  for (auto* text : window_->findChildren<QPlainTextEdit*>()) text->setTabChangesFocus(true);
  if (!window_->testAttribute(Qt::WA_Resized)) window_->adjustSize();  // translated texts are longer
  if (window_->windowState() & (Qt::WindowMaximized | Qt::WindowFullScreen)) return;
  const auto screen = window_->screen()->availableGeometry();
  const QSize room = screen.size() - QSize(0, window_->style()->pixelMetric(QStyle::PM_TitleBarHeight));
  const QSize size = window_->size().boundedTo(room);
  if (size == window_->size()) return window_->move(screen.center() - window_->rect().center());
  window_->resize(size);
  window_->setWindowState(Qt::WindowMaximized);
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
  if (!MustStay(window_)) return true;
  const auto closesThis = [this](const Waiting& next) { return next.closes && next.context == window_; };
  if (window_->parentWidget() || std::ranges::any_of(waiting, closesThis)) return false;
  // First of all that waits; what waits for a closed window never begins.
  const auto close = [window = window_] {
    if (window->close())
      std::erase_if(waiting, [window](const Waiting& next) { return IsAbove(next.context, window); });
  };
  waiting.push_front({window_, close, true});
  return false;
}

Form::Form(QWidget* parent, WindowBehaviour::Texts texts) : QDialog(parent) { new WindowBehaviour(this, texts); }

bool Form::IsBusy() const { return Busy::IsBusy(this); }

void Form::reject() {
  if (!MustStay(this)) QDialog::reject();
}

Busy::Busy(QWidget* window, QAbstractButton* stopButton) {
  if (window) window = window->window();
  Operation operation{this, window, stopButton, {}};
  if (window) {
    for (auto* open : QApplication::topLevelWidgets())
      if (open == window || (open->isVisible() && IsAbove(open, window))) operation.locked << open;
    window->setCursor(Qt::WaitCursor);
  }
  if (stopButton) {
    stopButton->setCursor(Qt::ArrowCursor);
    stopButton->setFocus();  // keys reach nothing else
  }
  if (operations.empty()) {
    inputLock = std::make_unique<InputLock>();
    qApp->installEventFilter(inputLock.get());
  }
  operations.push_back(std::move(operation));
}

Busy::~Busy() {
  const auto found = std::ranges::find(operations, this, &Operation::owner);
  const auto operation = std::move(*found);
  operations.erase(found);
  const bool goesOn = std::ranges::any_of(
      operations, [&operation](const Operation& other) { return other.window == operation.window; });
  if (operation.window && !goesOn) operation.window->unsetCursor();
  if (operation.stopButton) operation.stopButton->unsetCursor();
  if (!operations.empty()) return;
  inputLock.reset();
  if (!waiting.empty()) RunWaitingSoon();
}

bool Busy::IsBusy(const QWidget* window) {
  return window && std::ranges::any_of(operations, [window](const Operation& operation) {
           return operation.locked.contains(window->window());
         });
}

bool Busy::Any() { return !operations.empty(); }

void AfterBusy(QObject* context, std::function<void()> run) {
  if (!Busy::Any() && waiting.empty()) return run();
  waiting.push_back({context, std::move(run)});
  if (!Busy::Any()) RunWaitingSoon();
}

bool IsClosing() {
  return std::ranges::any_of(waiting, [](const Waiting& next) { return next.closes && next.context; });
}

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
