#pragma once

#include <QAction>
#include <deque>

#include "testing/program_at_vehicle.h"

// A program at its vehicle, and what a technician does there. A click may last as long as its window is open, so a test
// is a list of steps that a timer takes in turn.
class WindowSteps : public SimulatedVehicle {
 protected:
  explicit WindowSteps(ProgramAtVehicle vehicle)
      : SimulatedVehicle(vehicle.device), vehicle_(std::move(vehicle)), main_(vehicle_.Start(Steer)) {}

  QString Unit(const QString& command) const { return Steer(vehicle_.unit + (' ' + command)); }

  void Do(std::function<void()> run) {
    Await("", [run = std::move(run)] { return run(), true; });
  }
  void Await(const QString& what, std::function<bool()> isDone) { steps_.push_back({what, std::move(isDone)}); }
  void Wait(int milliseconds) {
    Await("", [=, this] { return Clock::Now() >= stepBegan_ + milliseconds; });
  }
  void Soon(std::function<void()> run) { Timer::Once(main_.get(), 0, std::move(run)); }
  void Trigger(const char* entry) {
    Do([=, this] { Soon([=, this] { main_->findChild<QAction*>(entry)->trigger(); }); });
  }
  void Exit() {
    Do([this] { Soon([this] { main_->close(); }); });
    Await("the end", [this] { return !main_->IsConnected() && !Busy::Any(); });
    Wait(500);
  }

  void Play() {
    Timer next(nullptr, [this] { TakeStep(); });
    next.Start(100);
    WaitUntil([this] { return steps_.empty(); });
  }
  virtual void Watch() {}  // before each step, and every 100 ms while one waits

  MainForm& Main() const { return *main_; }

 private:
  void TakeStep() {
    constexpr int LongestStepMs = 600000;
    Watch();
    if (steps_.empty()) return;
    if (!steps_.front().isDone()) {
      if (Clock::Now() < stepBegan_ + LongestStepMs) return;
      ADD_FAILURE() << "Waited in vain for " << steps_.front().what.toStdString();
    }
    steps_.pop_front();
    stepBegan_ = Clock::Now();
  }

  struct Step {
    QString what;
    std::function<bool()> isDone;
  };
  const ProgramAtVehicle vehicle_;
  std::deque<Step> steps_;
  int64_t stepBegan_ = Clock::Now();
  std::unique_ptr<MainForm> main_;
};
