#pragma once

#include <QDialog>
#include <utility>

// Null when no window of this kind is open.
template <class Window>
Window* FindOpen(QWidget* parent) {
  for (auto* open : parent->findChildren<QDialog*>())
    if (auto* window = dynamic_cast<Window*>(open); window && window->isVisible()) return window;
  return nullptr;
}

// Opens a window that stays beside the others. One that is open already comes to the front instead.
template <class Window, class... Arguments>
Window* ShowModeless(QWidget* parent, Arguments&&... arguments) {
  auto* window = FindOpen<Window>(parent);
  if (!window) {
    window = new Window(parent, std::forward<Arguments>(arguments)...);
    window->setAttribute(Qt::WA_DeleteOnClose);
    window->show();
  }
  window->raise();
  window->activateWindow();
  return window;
}
