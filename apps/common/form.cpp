#include "apps/common/form.h"

#include <QAbstractItemView>
#include <QAbstractSpinBox>
#include <QApplication>
#include <QCloseEvent>
#include <QComboBox>
#include <QCommandLinkButton>
#include <QLineEdit>
#include <QMenuBar>
#include <QPlainTextEdit>
#include <QPushButton>
#include <QScreen>
#include <QStyle>
#include <algorithm>
#include <deque>

#include "apps/common/translation.h"
#include "apps/common/watchers.h"
#include "platform/clock.h"

namespace {

constexpr const char* Spared = "isSpared";
constexpr int TitleBarButtonsWidth = 150;

struct Hold {
  const Busy* owner;
  QPointer<QWidget> window;
  QPointer<QAbstractButton> stopButton;
  QList<QPointer<QWidget>> locked;  // windows
};
std::vector<Hold> holds;

QList<QPointer<QWidget>> greyed;   // controls that are disabled because they are locked
QList<QPointer<QWidget>> focused;  // in each locked window before it was locked
Watchers watchers;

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
  return std::ranges::any_of(
      holds, [window](const Hold& hold) { return hold.locked.contains(window) || IsAbove(hold.window, window); });
}

// Shortcuts go to actions, which belong to a widget; menus are windows of their own, and belong to the one below.
bool IsLocked(const QObject* object) {
  if (object->isWindowType()) return false;  // hands its events on to widgets
  for (; object; object = object->parent()) {
    if (object->property(Spared).toBool()) return false;
    if (std::ranges::any_of(holds, [object](const Hold& hold) { return hold.stopButton == object; })) return false;
    const auto* widget = qobject_cast<const QWidget*>(object);
    if (widget && widget->isWindow() && widget->windowType() != Qt::Popup) return Busy::IsBusy(widget);
  }
  return false;
}

// What takes input; boxes that only show something stay as they are.
bool IsControl(const QWidget* widget) {
  if (widget->testAttribute(Qt::WA_TransparentForMouseEvents)) return false;
  if (const auto* line = qobject_cast<const QLineEdit*>(widget)) return !line->isReadOnly();
  if (const auto* text = qobject_cast<const QPlainTextEdit*>(widget)) return !text->isReadOnly();
  return qobject_cast<const QAbstractButton*>(widget) || qobject_cast<const QComboBox*>(widget) ||
         qobject_cast<const QAbstractSpinBox*>(widget) || qobject_cast<const QAbstractItemView*>(widget) ||
         qobject_cast<const QMenuBar*>(widget);
}

// WA_ForceDisabled is left to the window's own setEnabled, and so tells afterwards what the window wants.
void GreyIfLocked(QWidget* widget) {
  if (!widget->isEnabled() || !IsControl(widget) || !IsLocked(widget)) return;
  widget->clearFocus();  // else it would wander on, and a blank press whatever it met
  widget->setEnabled(false);
  widget->setAttribute(Qt::WA_ForceDisabled, false);
  if (!greyed.contains(widget)) greyed << widget;
}

void ReleaseUnlocked() {
  for (const auto& control : std::exchange(greyed, {})) {
    if (!control) continue;
    if (IsLocked(control))
      greyed << control;
    else if (!control->testAttribute(Qt::WA_ForceDisabled))
      control->setEnabled(true);
  }
  for (const auto& control : std::exchange(focused, {})) {
    if (!control) continue;
    if (Busy::IsBusy(control))
      focused << control;
    else
      control->setFocus();
  }
}

void Lock(QWidget* window) {
  auto* focus = window->focusWidget();
  const auto isInWindow = [window](const auto& control) { return control && control->window() == window; };
  if (focus && IsLocked(focus) && std::ranges::none_of(focused, isInWindow)) focused << focus;
  for (auto* widget : window->findChildren<QWidget*>())
    if (widget->window() == window) GreyIfLocked(widget);
}

// Keeps input from busy windows, and keeps their controls grey.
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
        return IsLocked(object);
      case QEvent::EnabledChange:
        if (object->isWidgetType()) GreyIfLocked(static_cast<QWidget*>(object));
        return false;
      default:
        return false;
    }
  }
};
std::unique_ptr<InputLock> inputLock;

// Qt would click the button of an access key a tenth of a second later, when Stop or Escape may have come.
class AccessKeys : public QObject {
 public:
  using QObject::QObject;
  bool eventFilter(QObject* object, QEvent* event) override {
    if (event->type() != QEvent::Shortcut) return false;
    auto* button = qobject_cast<QAbstractButton*>(object);
    const auto* key = static_cast<QShortcutEvent*>(event);
    if (!button || key->isAmbiguous() || IsLocked(button)) return false;
    button->setShortcutAutoRepeat(key->shortcutId(), false);  // a key that is held is one click
    if (button->isCheckable() && button->focusPolicy() & Qt::ClickFocus) button->setFocus();
    button->click();
    return true;
  }
};

void RunWaiting() {
  while (!waiting.empty() && !Busy::Any()) {
    const auto next = std::move(waiting.front());
    waiting.pop_front();
    if (next.context) next.run();
  }
}

void RunWaitingSoon() { QMetaObject::invokeMethod(qApp, RunWaiting, Qt::QueuedConnection); }

}  // namespace

int TitleWidth(const QWidget* window) {
  QFont bold = QApplication::font();
  bold.setBold(true);
  return QFontMetrics(bold).horizontalAdvance(window->windowTitle()) + TitleBarButtonsWidth;
}

WindowBehaviour::WindowBehaviour(QWidget* window, Texts texts) : QObject(window), window_(window), texts_(texts) {
  window->installEventFilter(this);
  static QPointer<AccessKeys> accessKeys;
  if (!accessKeys) qApp->installEventFilter(accessKeys = new AccessKeys(qApp));
}

bool WindowBehaviour::eventFilter(QObject* object, QEvent* event) {
  if (object != window_) return false;
  if (event->type() == QEvent::Show && !event->spontaneous()) Show();
  if (event->type() == QEvent::Hide && !event->spontaneous()) HandKeyboardBack();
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
  // Qt would make the first button the default.
  const auto buttons = window_->findChildren<QPushButton*>();
  if (std::ranges::none_of(buttons, [this](const auto* one) { return one->isDefault() && one->window() == window_; }))
    for (auto* button : buttons)
      if (button->window() == window_ && !qobject_cast<QCommandLinkButton*>(button)) button->setAutoDefault(false);
  if (!window_->testAttribute(Qt::WA_Resized)) window_->adjustSize();  // translated texts are longer
  window_->resize(std::max(window_->width(), TitleWidth(window_)), window_->height());
  if (window_->windowState() & (Qt::WindowMaximized | Qt::WindowFullScreen)) return;
  const auto screen = window_->screen()->availableGeometry();
  const QSize room = screen.size() - QSize(0, window_->style()->pixelMetric(QStyle::PM_TitleBarHeight));
  const QSize size = window_->size().boundedTo(room);
  if (size == window_->size()) return window_->move(screen.center() - window_->rect().center());
  window_->resize(size);
  window_->setWindowState(Qt::WindowMaximized);
}

// When a dialog closes right behind its message box, a window manager may leave no window active.
void WindowBehaviour::HandKeyboardBack() {
  if (!window_->isModal() || !window_->parentWidget()) return;
  auto* below = window_->parentWidget()->window();
  if (below->isVisible()) below->activateWindow();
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
  QMetaObject::invokeMethod(
      window_, [] { watchers.Tell(); }, Qt::QueuedConnection);
  return false;
}

Form::Form(QWidget* parent, WindowBehaviour::Texts texts) : QDialog(parent), texts_(texts) {
  new WindowBehaviour(this, texts);
}

QString Form::Text(const QString& english) const {
  return texts_ == WindowBehaviour::Texts::Translated ? T(english) : english;
}

bool Form::IsBusy() const { return Busy::IsBusy(this); }

void Form::reject() {
  if (!MustStay(this)) QDialog::reject();
}

Busy::Busy(QWidget* window, QAbstractButton* stopButton, Reach reach) {
  if (window) window = window->window();
  Hold hold{this, window, stopButton, {}};
  for (auto* open : QApplication::topLevelWidgets()) {
    const bool isAbove = window && open->isVisible() && IsAbove(open, window);
    const bool isBeside = reach == Reach::Program && (open->isVisible() || IsAbove(window, open));
    if (open == window ||
        ((isAbove || isBeside) && !open->property(Spared).toBool() && open->windowType() != Qt::Popup))
      hold.locked << open;
  }
  if (window) window->setCursor(Qt::WaitCursor);
  if (holds.empty()) {
    inputLock = std::make_unique<InputLock>();
    qApp->installEventFilter(inputLock.get());
  }
  holds.push_back(hold);
  ReleaseUnlocked();  // the stop button, under an earlier one
  for (const auto& locked : hold.locked) Lock(locked);
  if (stopButton) {
    stopButton->setCursor(Qt::ArrowCursor);
    const auto* focus = stopButton->window()->focusWidget();
    if (!focus || IsLocked(focus)) stopButton->setFocus();  // keys reach nothing else
  }
  watchers.Tell();
}

Busy::~Busy() {
  const auto found = std::ranges::find(holds, this, &Hold::owner);
  const auto hold = std::move(*found);
  holds.erase(found);
  const bool goesOn = std::ranges::any_of(holds, [&hold](const Hold& other) { return other.window == hold.window; });
  if (hold.window && !goesOn) hold.window->unsetCursor();
  if (hold.stopButton) {
    hold.stopButton->unsetCursor();
    GreyIfLocked(hold.stopButton);
  }
  if (holds.empty()) inputLock.reset();
  ReleaseUnlocked();
  watchers.Tell();
  if (holds.empty() && !waiting.empty()) RunWaitingSoon();
}

bool Busy::IsBusy(const QWidget* window) {
  return window &&
         std::ranges::any_of(holds, [window](const Hold& hold) { return hold.locked.contains(window->window()); });
}

bool Busy::Any() { return !holds.empty(); }

void Busy::Spare(QObject* control) { control->setProperty(Spared, true); }

void Busy::Watch(QObject* context, std::function<void()> changed) { watchers.Add(context, std::move(changed)); }

void AfterBusy(QObject* context, std::function<void()> run) {
  if (!Busy::Any() && waiting.empty()) return run();
  waiting.push_back({context, std::move(run)});
  if (!Busy::Any()) RunWaitingSoon();
}

bool IsClosing() {
  return std::ranges::any_of(waiting, [](const Waiting& next) { return next.closes && next.context; });
}

void CancelClosing() {
  std::erase_if(waiting, [](const Waiting& next) { return next.closes; });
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

void WaitUntil(const std::function<bool()>& done) {
  while (Pause(60000, done)) continue;
}
