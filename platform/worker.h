#pragma once

#include <condition_variable>
#include <cstdint>
#include <functional>
#include <mutex>
#include <thread>

// A thread that repeats a step. The step tells how many milliseconds to wait before the next one. Make it the last
// member of a class: its destructor joins it before the rest goes.
class Worker {
 public:
  using Step = std::function<int64_t()>;

  Worker() = default;
  explicit Worker(Step step) { Start(std::move(step)); }
  ~Worker() { Stop(); }
  Worker(const Worker&) = delete;
  Worker& operator=(const Worker&) = delete;

  void Start(Step step);
  void Pause();  // returns when no step is running
  void Resume();
  void Stop();  // waits for the running step
  bool IsRunning() const { return thread_.joinable(); }

 private:
  void Run(const Step& step);

  std::mutex mutex_;
  std::condition_variable changed_;
  bool stop_ = false, paused_ = false, stepping_ = false, ended_ = false;
  std::thread thread_;
};
