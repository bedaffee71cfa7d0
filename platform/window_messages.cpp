#include "platform/window_messages.h"

#include <QHash>
#include <QObject>
#include <map>
#include <memory>
#include <mutex>

namespace {

constexpr uint32_t FirstMessage = 0xC000, LastMessage = 0xFFFF;

std::mutex mutex;

struct OpenWindow {
  QObject* receiver;
  std::shared_ptr<MessageWindow::Handler> handler;
};

// Handles are never used again, so a late message can't reach another window.
std::map<WindowHandle, OpenWindow>& OpenWindows() {
  static std::map<WindowHandle, OpenWindow> windows;
  return windows;
}
uintptr_t lastHandle = 0;

}  // namespace

uint32_t RegisterWindowMessage(const QString& name) {
  static QHash<QString, uint32_t> numbers;
  if (name.isEmpty()) return 0;
  const std::lock_guard lock(mutex);
  const QString key = name.toCaseFolded();
  const auto known = numbers.constFind(key);
  if (known != numbers.constEnd()) return *known;
  if (numbers.size() > int(LastMessage - FirstMessage)) return 0;
  const uint32_t number = FirstMessage + uint32_t(numbers.size());
  numbers.insert(key, number);
  return number;
}

void PostWindowMessage(WindowHandle window, uint32_t message, intptr_t first, intptr_t second) {
  const std::lock_guard lock(mutex);
  const auto open = OpenWindows().find(window);
  if (open == OpenWindows().end()) return;
  QMetaObject::invokeMethod(
      open->second.receiver, [=, handler = open->second.handler] { (*handler)(message, first, second); },
      Qt::QueuedConnection);
}

MessageWindow::MessageWindow(Handler handler) {
  const std::lock_guard lock(mutex);
  handle_ = reinterpret_cast<WindowHandle>(++lastHandle);
  OpenWindows()[handle_] = {new QObject, std::make_shared<Handler>(std::move(handler))};
}

MessageWindow::~MessageWindow() {
  OpenWindow closed;
  {
    const std::lock_guard lock(mutex);
    closed = OpenWindows().extract(handle_).mapped();
  }
  delete closed.receiver;
}
