#pragma once

#include <QObject>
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

// Waits until done() or the time-out; false after the time-out.
bool WaitFor(std::condition_variable& condition, std::unique_lock<std::mutex>& lock, int64_t milliseconds,
             const std::function<bool()>& done);

}  // namespace Clock

// While one lives, time moves only by Advance. Sleeping threads wake when their time has come.
class ManualClock {
 public:
  explicit ManualClock(int64_t start = 0);
  ~ManualClock();
  ManualClock(const ManualClock&) = delete;
  ManualClock& operator=(const ManualClock&) = delete;

  // Runs the timers that fall due on the calling thread, in their order, each at its own time.
  void Advance(int64_t milliseconds);
};

// As QTimer, on the suite's clock. An interval of 0 never fires.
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

  static void Once(QObject* context, int64_t milliseconds, std::function<void()> run);

 signals:
  void Timeout();

 private:
  struct State;
  std::unique_ptr<State> state_;
  friend class ManualClock;
};
