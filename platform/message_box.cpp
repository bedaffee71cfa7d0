#include "platform/message_box.h"

#include <cstdio>
#include <mutex>

namespace {
std::mutex mutex;
MessageBoxHook current;
}  // namespace

void SetMessageBoxHook(MessageBoxHook hook) {
  const std::lock_guard lock(mutex);
  current = std::move(hook);
}

void ShowLibraryMessage(const QString& title, const QString& text) {
  MessageBoxHook hook;
  {
    const std::lock_guard lock(mutex);
    hook = current;
  }
  if (hook) return hook(title, text);
  const QString line = title.isEmpty() ? text : title + ": " + text;
  std::fprintf(stderr, "%s\n", line.toLocal8Bit().constData());
}
