#pragma once

#include <QDialog>
#include <utility>

// Opens a window that stays beside the others. One that is open already comes to the front instead.
template <class Window, class... Arguments>
void ShowModeless(QWidget* parent, Arguments&&... arguments) {
  for (auto* open : parent->findChildren<QDialog*>())
    if (dynamic_cast<Window*>(open) && open->isVisible()) {
      open->raise();
      return open->activateWindow();
    }
  auto* window = new Window(parent, std::forward<Arguments>(arguments)...);
  window->setAttribute(Qt::WA_DeleteOnClose);
  window->show();
}
