#pragma once

#include <QDialog>
#include <utility>

// False when no window of this kind is open.
template <class Window>
bool BringToFront(QWidget* parent) {
  for (auto* open : parent->findChildren<QDialog*>())
    if (dynamic_cast<Window*>(open) && open->isVisible()) {
      open->raise();
      open->activateWindow();
      return true;
    }
  return false;
}

// Opens a window that stays beside the others. One that is open already comes to the front instead.
template <class Window, class... Arguments>
void ShowModeless(QWidget* parent, Arguments&&... arguments) {
  if (BringToFront<Window>(parent)) return;
  auto* window = new Window(parent, std::forward<Arguments>(arguments)...);
  window->setAttribute(Qt::WA_DeleteOnClose);
  window->show();
}
