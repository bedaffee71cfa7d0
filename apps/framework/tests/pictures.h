#pragma once

#include "apps/common/window_test.h"

// A window at the size in which it opens, which is the smallest, and at a large one.
inline void Pictures(QWidget& window, const QString& name) {
  Picture(window, name);
  window.resize(window.size() * 1.6);
  Picture(window, name + "_large");
}
