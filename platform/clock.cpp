#include "platform/clock.h"

#include <unistd.h>

#include <QAbstractEventDispatcher>
#include <QCoreApplication>
#include <QFile>
#include <QThread>
#include <algorithm>
#include <atomic>
#include <cmath>
#include <limits>
#include <thread>
#include <utility>
#include <vector>

namespace {

using RealMilliseconds = std::chrono::duration<double, std::milli>;

double Factor() {
  static const double factor = [] {
    const double value = qEnvironmentVariable("SUITE_CLOCK_FACTOR").toDouble();
    return value > 0 ? value : 1.0;
  }();
  return factor;
}

// A thread that uses the clock.
struct ClockThread {
  ClockThread();
  ~ClockThread();

  const pid_t id = gettid();
  bool busy = false;                // when last looked at
  bool blocked = false;             // by something else than the clock
  std::atomic<bool> waits = false;  // on the clock, for the following
  std::mutex* mutex;
  std::condition_variable* condition;
  const std::function<bool()>* done;
  int64_t due;
  int era;
};

struct Shared {
  std::mutex mutex;
  std::vector<ClockThread*> threads;
  uint64_t activity = 0, seenActivity = 0;  // counts the begins of waits

  std::atomic<bool> stopped = false;  // a ManualClock lives
  std::atomic<int64_t> now = 0;       // its time
  std::atomic<int> era = 0;           // counts each change between real and manual time
  std::atomic<pid_t> mover = 0;       // the thread that moves it

  std::mutex timersMutex;
  std::vector<Timer*> timers;  // the active ones
};

// Never destroyed: threads may end after the program's static objects.
Shared& shared = *new Shared;

ClockThread::ClockThread() {
  const std::lock_guard lock(shared.mutex);
  shared.threads.push_back(this);
}

ClockThread::~ClockThread() {
  const std::lock_guard lock(shared.mutex);
  std::erase(shared.threads, this);
  ++shared.activity;
}

ClockThread& ThisThread() {
  thread_local ClockThread thread;
  return thread;
}

// Whether the system lets the thread sleep, so it doesn't just lack a processor.
bool IsAsleep(const ClockThread* thread) {
  QFile file(QString("/proc/self/task/%1/stat").arg(thread->id));
  if (!file.open(QIODevice::ReadOnly)) return true;
  const QByteArray stat = file.readAll();
  return stat.mid(stat.lastIndexOf(')') + 2, 1) == "S";
}

// Under the shared lock: whether a thread may still do something at the present time. Wakes it when its wait is over.
bool IsBusy(ClockThread* thread) {
  std::unique_lock<std::mutex> lock;
  if (thread->waits) lock = std::unique_lock(*thread->mutex, std::try_to_lock);
  if (!lock) {  // only now: it may just have got what it was blocked by
    thread->blocked = thread->blocked && IsAsleep(thread);
    return !thread->blocked;
  }
  thread->blocked = false;
  if (thread->era == shared.era && thread->due > shared.now && !(*thread->done)()) return false;
  thread->waits = false;
  thread->condition->notify_all();
  return true;
}

// Waits until no other thread has anything to do at the present time. Whether any of them did something since the last
// call: then this one may have got work. A thread that sleeps elsewhere for some milliseconds counts as blocked.
bool LetThreadsWork() {
  constexpr int ShortLooks = 100, LooksUntilBlocked = 100;
  constexpr std::chrono::microseconds BetweenLongLooks(50);
  const ClockThread& self = ThisThread();
  std::unique_lock lock(shared.mutex);
  for (int looks = 0, asleep = 0, idle = 0;; ++looks) {
    for (ClockThread* thread : shared.threads) thread->busy = thread != &self && IsBusy(thread);
    idle = std::ranges::none_of(shared.threads, &ClockThread::busy) ? idle + 1 : 0;
    // What blocks a thread may just have been the lock that is held here, so it gets a second look.
    if (idle > 1 || (idle == 1 && std::ranges::none_of(shared.threads, &ClockThread::blocked))) break;
    lock.unlock();
    if (looks < ShortLooks)
      std::this_thread::yield();
    else
      std::this_thread::sleep_for(BetweenLongLooks);
    lock.lock();
    if (looks < ShortLooks) continue;
    const bool allAsleep = std::ranges::all_of(
        shared.threads, [](const ClockThread* thread) { return !thread->busy || IsAsleep(thread); });
    asleep = allAsleep ? asleep + 1 : 0;
    if (asleep == LooksUntilBlocked)
      for (ClockThread* thread : shared.threads) thread->blocked |= thread->busy;
  }
  return std::exchange(shared.seenActivity, shared.activity) != shared.activity;
}

constexpr int64_t Never = std::numeric_limits<int64_t>::max();

// The next moment at which a sleeping thread wants to wake.
int64_t NextWaking() {
  const std::lock_guard lock(shared.mutex);
  int64_t next = Never;
  for (const ClockThread* thread : shared.threads)
    if (thread->waits && thread->due > shared.now) next = std::min(next, thread->due);
  return next;
}

void MoveTo(int64_t time) { shared.now = std::max<int64_t>(shared.now, time); }

int64_t DueAfter(int64_t milliseconds) {
  const int64_t now = Clock::Now();
  return milliseconds < Never - now ? now + milliseconds : Never;
}

}  // namespace

namespace Clock {

int64_t Now() {
  if (shared.stopped) return shared.now;
  static const auto start = std::chrono::steady_clock::now();
  return int64_t(RealMilliseconds(std::chrono::steady_clock::now() - start).count() * Factor());
}

void Sleep(int64_t milliseconds) {
  std::mutex mutex;
  std::condition_variable condition;
  std::unique_lock lock(mutex);
  WaitFor(condition, lock, milliseconds, [] { return false; });
}

void AddThisThread() { ThisThread(); }

bool WaitFor(std::condition_variable& condition, std::unique_lock<std::mutex>& lock, int64_t milliseconds,
             const std::function<bool()>& done) {
  ClockThread& self = ThisThread();
  const int era = shared.era;
  const int64_t due = DueAfter(milliseconds);
  const bool moves = shared.stopped && shared.mover == self.id;

  bool result;
  while (true) {
    result = done();
    if (result || Now() >= due || shared.era != era) break;
    if (moves) {
      lock.unlock();
      while (LetThreadsWork()) continue;
      lock.lock();
      if ((result = done())) break;
      const int64_t next = std::min(due, NextWaking());
      if (next != Never)
        MoveTo(next);
      else
        condition.wait_for(lock, RealMilliseconds(1));
      continue;
    }
    {
      const std::lock_guard guard(shared.mutex);
      if (!self.waits) ++shared.activity;
      self.waits = true;
      self.blocked = false;
      self.condition = &condition;
      self.mutex = lock.mutex();
      self.done = &done;
      self.due = due;
      self.era = era;
    }
    // A clock that is no longer stopped says so, but maybe just before this line. An hour is within what the system can
    // hold.
    const double longest = shared.stopped ? 20 : 3.6e6;
    condition.wait_for(lock, RealMilliseconds(std::min(longest, double(due - Now()) / Factor())));
  }
  if (self.waits) {
    const std::lock_guard guard(shared.mutex);
    self.waits = false;
  }
  return result;
}

}  // namespace Clock

ManualClock::ManualClock(int64_t start) {
  shared.mover = gettid();
  Change(true, start);
}

ManualClock::~ManualClock() { Change(false, 0); }

// Waits end, timers of this thread go on with what is left of their time.
void ManualClock::Change(bool stopped, int64_t now) {
  const int64_t before = Clock::Now();
  shared.now = now;
  shared.stopped = stopped;
  ++shared.era;
  {
    const std::lock_guard lock(shared.timersMutex);
    for (Timer* timer : shared.timers) {
      if (timer->thread() != QThread::currentThread()) continue;
      timer->due_ += Clock::Now() - before;
      timer->Arm();
    }
  }
  const std::lock_guard lock(shared.mutex);
  for (const ClockThread* thread : shared.threads)
    if (thread->waits) thread->condition->notify_all();
}

Timer* ManualClock::NextTimer() {
  const std::lock_guard lock(shared.timersMutex);
  Timer* next = nullptr;
  for (Timer* timer : shared.timers)
    if (timer->thread() == QThread::currentThread() && (!next || timer->due_ < next->due_)) next = timer;
  return next;
}

int64_t ManualClock::NextMoment() {
  const Timer* timer = NextTimer();
  return std::min(timer ? timer->due_ : Never, NextWaking());
}

// What runs here may wait in an event loop of its own, as a dialog does: then time goes on from moment to moment.
void ManualClock::GoOnInEventLoops(QObject* context) {
  const auto* loop = QAbstractEventDispatcher::instance();
  if (!loop) return;
  QObject::connect(loop, &QAbstractEventDispatcher::aboutToBlock, context, [this, context] {
    while (LetThreadsWork()) continue;
    const int64_t next = NextMoment();
    if (next == Never)
      QTimer::singleShot(1, context, [] {});  // looks again; something else than the clock may wake a thread
    else
      QMetaObject::invokeMethod(
          context, [this, next] { Advance(next - shared.now); }, Qt::QueuedConnection);
  });
}

void ManualClock::Advance(int64_t milliseconds) {
  Q_ASSERT(shared.mover == gettid());
  const int64_t end = DueAfter(milliseconds);
  QObject whileThisRuns;
  GoOnInEventLoops(&whileThisRuns);
  while (true) {
    do {
      if (QCoreApplication::instance()) QCoreApplication::sendPostedEvents();
    } while (LetThreadsWork());
    const int64_t next = NextMoment();
    if (next > end) break;
    MoveTo(next);
    Timer* timer = NextTimer();
    if (timer && timer->due_ <= next) timer->Fire();
  }
  MoveTo(end);
}

Timer::Timer(QObject* parent) : QObject(parent), real_(this) {
  real_.setSingleShot(true);
  real_.setTimerType(Qt::PreciseTimer);
  connect(&real_, &QTimer::timeout, this, &Timer::Fire);
}

Timer::Timer(QObject* parent, std::function<void()> tick) : Timer(parent) {
  connect(this, &Timer::Timeout, this, std::move(tick));
}

Timer::~Timer() { Stop(); }

void Timer::Start(int64_t milliseconds) { Begin(milliseconds, false); }
void Timer::StartOnce(int64_t milliseconds) { Begin(milliseconds, true); }
bool Timer::IsActive() const { return interval_ > 0; }

void Timer::Begin(int64_t milliseconds, bool once) {
  Stop();
  if (milliseconds <= 0) return;
  interval_ = milliseconds;
  due_ = DueAfter(milliseconds);
  once_ = once;
  Arm();
  const std::lock_guard lock(shared.timersMutex);
  shared.timers.push_back(this);
}

void Timer::Stop() {
  real_.stop();
  interval_ = 0;
  const std::lock_guard lock(shared.timersMutex);
  std::erase(shared.timers, this);
}

void Timer::Arm() {
  if (shared.stopped)
    real_.stop();
  else
    real_.start(int(std::clamp(std::ceil(double(due_ - Clock::Now()) / Factor()), 0.0, 2e9)));
}

void Timer::Fire() {
  if (once_) {
    Stop();
  } else {
    // Ticks that were missed are left out.
    const int64_t now = Clock::Now();
    due_ += interval_;
    if (due_ <= now) due_ = now + interval_;
    Arm();
  }
  emit Timeout();
}

void Timer::Once(QObject* context, int64_t milliseconds, std::function<void()> run) {
  if (milliseconds <= 0) {
    QMetaObject::invokeMethod(context, std::move(run), Qt::QueuedConnection);
    return;
  }
  auto* timer = new Timer(context);
  connect(timer, &Timer::Timeout, context, [timer, run = std::move(run)] {
    timer->deleteLater();
    run();
  });
  timer->StartOnce(milliseconds);
}
