#pragma once

#include <QApplication>
#include <QTimer>
#include <QWidget>

#include "platform/clock.h"

// For tests of windows.

// A stopped clock that moves on whenever a window waits, so a procedure of minutes runs at once.
class DrivenClock : public ManualClock {
 public:
  explicit DrivenClock(int64_t step = 10) {
    QObject::connect(&drive_, &QTimer::timeout, [this, step] { Advance(step); });
    drive_.start(0);
  }

 private:
  QTimer drive_;
};

// Shows a window. When SUITE_PICTURES names a folder, its picture is saved there, to be looked at.
inline void Picture(QWidget& window, const QString& name) {
  window.show();
  QApplication::processEvents();
  const auto folder = qEnvironmentVariable("SUITE_PICTURES");
  if (!folder.isEmpty()) window.grab().save(folder + "/" + name + ".png");
}
