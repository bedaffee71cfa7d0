#include "platform/clock.h"

#include <gmock/gmock.h>

#include <QCoreApplication>
#include <QEventLoop>
#include <atomic>
#include <future>
#include <thread>

#include "platform/worker.h"

using testing::ElementsAre;

namespace {

TEST(ManualClock, RunsTimersInOrderAtTheirOwnTimes) {
  ManualClock clock(1000);
  std::vector<std::string> log;
  const auto note = [&](const char* what) { log.push_back(what + std::to_string(Clock::Now())); };
  Timer often(nullptr, [&] { note("often "); });
  Timer once(nullptr, [&] { note("once "); });
  Timer never(nullptr, [&] { note("never "); });
  Timer stopped(nullptr, [&] { note("stopped "); });
  often.Start(100);
  once.StartOnce(150);
  never.Start(0);
  stopped.Start(200);
  clock.Advance(199);
  stopped.Stop();
  clock.Advance(101);
  EXPECT_THAT(log, ElementsAre("often 1100", "once 1150", "often 1200", "often 1300"));
  EXPECT_TRUE(often.IsActive());
  EXPECT_FALSE(once.IsActive() || never.IsActive() || stopped.IsActive());
}

TEST(ManualClock, TimersMayDeleteAndRestartThemselves) {
  ManualClock clock;
  std::vector<int64_t> ticks;
  auto* last = new Timer(nullptr);
  QObject::connect(last, &Timer::Timeout, last, [&] {
    ticks.push_back(Clock::Now());
    if (ticks.size() < 3)
      last->StartOnce(10 * int(ticks.size()));
    else
      delete last;
  });
  last->StartOnce(5);
  clock.Advance(1000);
  EXPECT_THAT(ticks, ElementsAre(5, 15, 35));
}

TEST(ManualClock, TimerOnceNeedsItsContext) {
  ManualClock clock;
  int runs = 0;
  QObject stays;
  auto gone = std::make_unique<QObject>();
  Timer::Once(&stays, 10, [&] { ++runs; });
  Timer::Once(gone.get(), 10, [&] { runs += 100; });
  gone.reset();
  clock.Advance(50);
  EXPECT_EQ(runs, 1);
}

TEST(ManualClock, TakesOverRunningTimers) {
  int argc = 0;
  QCoreApplication application(argc, nullptr);
  int ticks = 0;
  Timer timer(nullptr, [&] { ++ticks; });
  timer.Start(3'600'000);
  ManualClock clock;
  clock.Advance(3'599'000);
  EXPECT_EQ(ticks, 0);
  clock.Advance(1'000);
  EXPECT_EQ(ticks, 1);
}

// Two workers take turns: one asks each 100 ms, the other answers 30 ms later.
TEST(ManualClock, ThreadsWorkAtTheSameTimesInEachRun) {
  for (int run = 0; run < 20; ++run) {
    ManualClock clock;
    std::mutex mutex;
    std::condition_variable changed;
    bool asked = false;
    std::vector<int64_t> answers;
    Worker answering([&]() -> int64_t {
      std::unique_lock lock(mutex);
      if (!Clock::WaitFor(changed, lock, 500, [&] { return asked; })) return 0;
      asked = false;
      lock.unlock();
      Clock::Sleep(30);
      lock.lock();
      answers.push_back(Clock::Now());
      return 0;
    });
    Worker asking([&]() -> int64_t {
      const std::lock_guard lock(mutex);
      asked = true;
      changed.notify_all();
      return 100;
    });
    clock.Advance(229);
    {
      const std::lock_guard lock(mutex);
      EXPECT_THAT(answers, ElementsAre(30, 130));
    }
    clock.Advance(1);
    const std::lock_guard lock(mutex);
    EXPECT_THAT(answers, ElementsAre(30, 130, 230));
  }
}

TEST(ManualClock, MovesOnWhileItsOwnThreadWaits) {
  ManualClock clock;
  std::mutex mutex;
  std::condition_variable changed;
  bool answered = false;
  Worker answering([&]() -> int64_t {
    Clock::Sleep(1500);
    const std::lock_guard lock(mutex);
    answered = true;
    changed.notify_all();
    return 10'000;
  });
  std::unique_lock lock(mutex);
  EXPECT_FALSE(Clock::WaitFor(changed, lock, 1000, [&] { return answered; }));
  EXPECT_EQ(Clock::Now(), 1000);
  EXPECT_TRUE(Clock::WaitFor(changed, lock, 1000, [&] { return answered; }));
  EXPECT_EQ(Clock::Now(), 1500);
  lock.unlock();
  Clock::Sleep(200);
  EXPECT_EQ(Clock::Now(), 1700);
}

TEST(ManualClock, GoesOnWhileATimersDialogIsOpen) {
  int argc = 0;
  QCoreApplication application(argc, nullptr);
  ManualClock clock;
  std::vector<int64_t> ticks;
  int64_t closed = 0;
  Timer often(nullptr, [&] { ticks.push_back(Clock::Now()); });
  Timer opens(nullptr, [&] {
    QEventLoop dialog;
    Worker work([&]() -> int64_t {
      Clock::Sleep(250);
      QMetaObject::invokeMethod(&dialog, &QEventLoop::quit, Qt::QueuedConnection);
      return 10'000;
    });
    dialog.exec();
    closed = Clock::Now();
  });
  often.Start(100);
  opens.StartOnce(50);
  clock.Advance(60);
  EXPECT_EQ(closed, 300);
  EXPECT_THAT(ticks, ElementsAre(100, 200, 300));
  EXPECT_EQ(Clock::Now(), 300);
}

// A thread that waits for something else than the clock doesn't hold up time.
TEST(ManualClock, LeavesOutThreadsThatWaitElsewhere) {
  ManualClock clock;
  std::promise<void> finish;
  std::atomic<int64_t> woken = -1;
  std::thread thread([&] {
    Clock::Sleep(10);
    woken = Clock::Now();
    finish.get_future().wait();
  });
  while (woken < 0) clock.Advance(10);
  clock.Advance(100);
  EXPECT_LE(woken + 100, Clock::Now());
  finish.set_value();
  thread.join();
}

TEST(ManualClock, MovesOnWhileASleeperHoldsWhatAnotherNeeds) {
  ManualClock clock;
  std::mutex mutex;
  std::condition_variable changed;
  std::atomic<int64_t> woken = 0;
  Worker waits([&]() -> int64_t {
    std::unique_lock lock(mutex);
    Clock::WaitFor(changed, lock, 50, [] { return false; });
    woken = Clock::Now();
    return 10'000;
  });
  clock.Advance(10);
  Worker sleeps([&]() -> int64_t {
    const std::lock_guard lock(mutex);
    Clock::Sleep(100);
    return 10'000;
  });
  clock.Advance(200);
  EXPECT_EQ(woken, 110);
}

TEST(Worker, PausesAndStopsBetweenSteps) {
  ManualClock clock;
  std::atomic<int> steps = 0;
  std::atomic<bool> inStep = false;
  Worker worker([&]() -> int64_t {
    inStep = true;
    Clock::Sleep(5);
    ++steps;
    inStep = false;
    return 95;
  });
  clock.Advance(301);
  EXPECT_EQ(steps, 3);
  worker.Pause();
  EXPECT_FALSE(inStep);
  EXPECT_EQ(steps, 4);
  clock.Advance(1000);
  EXPECT_EQ(steps, 4);
  worker.Resume();
  clock.Advance(5);
  EXPECT_EQ(steps, 5);
  clock.Advance(96);
  worker.Stop();
  EXPECT_FALSE(worker.IsRunning());
  EXPECT_EQ(steps, 6);
}

TEST(Worker, MayStopItselfAndStartAgain) {
  ManualClock clock;
  std::atomic<int> steps = 0;
  Worker worker;
  const auto step = [&]() -> int64_t {
    if (++steps % 3 == 0) worker.Stop();
    return 10;
  };
  worker.Start(step);
  clock.Advance(1000);
  EXPECT_EQ(steps, 3);
  worker.Start(step);
  clock.Advance(1000);
  EXPECT_EQ(steps, 6);
}

}  // namespace
