#pragma once

#include <QObject>
#include <QTimer>
#include <chrono>
#include <condition_variable>
#include <cstdint>
#include <functional>
#include <mutex>

using Milliseconds = std::chrono::milliseconds;

// Ticks, sleeps and time-outs of the whole suite. SUITE_CLOCK_FACTOR=20 lets it run 20 times as fast; a ManualClock
// stops it and is moved by hand.
namespace Clock {

int64_t Now();  // milliseconds, never backwards
void Sleep(int64_t milliseconds);

// Waits until done() or the time-out; false after the time-out. done() is asked under the lock, but maybe by another
// thread.
bool WaitFor(std::condition_variable& condition, std::unique_lock<std::mutex>& lock, int64_t milliseconds,
             const std::function<bool()>& done);

// Lets a ManualClock wait for this thread from now on; else it does so from the thread's first sleep.
void AddThisThread();

}  // namespace Clock

// While one lives, time moves only by Advance and where the thread that made it sleeps or waits on the clock: then time
// goes on to the next moment at which something happens. It stands still while any other thread that uses the clock has
// something to do, so what happens at which time never depends on the machine.
class ManualClock {
 public:
  explicit ManualClock(int64_t start = 0);
  ~ManualClock();
  ManualClock(const ManualClock&) = delete;
  ManualClock& operator=(const ManualClock&) = delete;

  // Runs what falls due on the calling thread, timers and posted events, in order and each at its own time. Time also
  // goes on while one of them waits in an event loop. Only for the thread that made the clock.
  void Advance(int64_t milliseconds);

 private:
  static void Change(bool stopped, int64_t now);
  static class Timer* NextTimer();
  static int64_t NextMoment();
  void GoOnInEventLoops(QObject* context);
};

// As QTimer, on the suite's clock, for threads with an event loop. An interval of 0 never fires.
class Timer : public QObject {
  Q_OBJECT
 public:
  explicit Timer(QObject* parent = nullptr);
  Timer(QObject* parent, std::function<void()> tick);
  ~Timer() override;

  void Start(int64_t milliseconds);
  void StartOnce(int64_t milliseconds);
  void Stop();
  bool IsActive() const;

  // Not when the context is gone by then. 0 runs it at the next turn of the event loop.
  static void Once(QObject* context, int64_t milliseconds, std::function<void()> run);

 signals:
  void Timeout();

 private:
  void Begin(int64_t milliseconds, bool once);
  void Arm();
  void Fire();

  QTimer real_;
  int64_t interval_ = 0, due_ = 0;
  bool once_ = false;
  friend class ManualClock;
};
