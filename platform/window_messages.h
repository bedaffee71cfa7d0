#pragma once

#include <QString>
#include <cstdint>
#include <functional>

using WindowHandle = void*;

// The same number for the same name everywhere in the process.
uint32_t RegisterWindowMessage(const QString& name);

// Posts without waiting, from any thread. Messages arrive in order; one to a closed window is dropped.
void PostWindowMessage(WindowHandle window, uint32_t message, intptr_t first, intptr_t second);

// A window that libraries can post to. The handler runs on the thread that made the window.
class MessageWindow {
 public:
  using Handler = std::function<void(uint32_t message, intptr_t first, intptr_t second)>;

  explicit MessageWindow(Handler handler);
  ~MessageWindow();
  MessageWindow(const MessageWindow&) = delete;
  MessageWindow& operator=(const MessageWindow&) = delete;

  WindowHandle Handle() const { return handle_; }

 private:
  WindowHandle handle_;
};
