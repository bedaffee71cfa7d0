#include "platform/worker.h"

#include <future>
#include <limits>

#include "platform/clock.h"

namespace {

void WaitUntil(std::condition_variable& changed, std::unique_lock<std::mutex>& lock,
               const std::function<bool()>& done) {
  while (!Clock::WaitFor(changed, lock, std::numeric_limits<int64_t>::max(), done)) continue;
}

}  // namespace

void Worker::Start(Step step) {
  Stop();
  stop_ = paused_ = ended_ = false;
  const std::lock_guard lock(mutex_);  // the first step begins after thread_ is set
  std::promise<void> isOnClock;
  const auto onClock = isOnClock.get_future();
  thread_ = std::thread([this, step = std::move(step), isOnClock = std::move(isOnClock)]() mutable {
    Clock::AddThisThread();
    isOnClock.set_value();
    Run(step);
  });
  onClock.wait();
}

void Worker::Pause() {
  std::unique_lock lock(mutex_);
  paused_ = true;
  changed_.notify_all();
  if (std::this_thread::get_id() != thread_.get_id()) WaitUntil(changed_, lock, [this] { return !stepping_; });
}

void Worker::Resume() {
  const std::lock_guard lock(mutex_);
  paused_ = false;
  changed_.notify_all();
}

void Worker::Stop() {
  if (!thread_.joinable()) return;
  {
    std::unique_lock lock(mutex_);
    stop_ = true;
    changed_.notify_all();
    if (std::this_thread::get_id() == thread_.get_id()) return;
    WaitUntil(changed_, lock, [this] { return ended_; });
  }
  thread_.join();
}

void Worker::Run(const Step& step) {
  std::unique_lock lock(mutex_);
  while (true) {
    WaitUntil(changed_, lock, [this] { return stop_ || !paused_; });
    if (stop_) break;
    stepping_ = true;
    lock.unlock();
    const int64_t pause = step();
    lock.lock();
    stepping_ = false;
    changed_.notify_all();
    Clock::WaitFor(changed_, lock, pause, [this] { return stop_ || paused_; });
  }
  ended_ = true;
  changed_.notify_all();
}
