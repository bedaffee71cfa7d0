#pragma once

#include <functional>

#include "platform/clock.h"

class QDialog;

// Repeats what moves or drives something, on the link on which the technician started it. Its tick posts a start with
// the window as its context, and rests as WhenFree does. Closing the window stops it. A loss ends it for good: `ended`
// unticks the boxes and shows the failure, and only a new click may call Start again.
class Repetition : public QObject {
 public:
  Repetition(QDialog* window, std::function<void()> tick, std::function<void()> ended);

  bool Start(int intervalMs);  // when nothing may be sent it has ended at once, and is false
  void Stop();                 // withdraws the window's commands
  bool IsActive() const { return timer_.IsActive(); }

 private:
  void End();

  QDialog* const window_;
  const std::function<void()> ended_;
  Timer timer_;
};
