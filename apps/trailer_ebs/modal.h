#pragma once

#include "apps/common/form.h"

// Shows a window as a step of an operation. The program's end waits for that operation, so it closes the window.
inline void ShowModal(QDialog&& window) {
  if (IsClosing()) return;
  Busy::Watch(&window, [&window] {
    if (IsClosing() && window.isVisible()) window.reject();
  });
  window.exec();
}
