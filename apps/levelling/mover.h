#pragma once

#include <QObject>
#include <atomic>
#include <functional>
#include <map>
#include <memory>
#include <optional>

// Raises and lowers the suspension for all windows of the program. A movement goes on until it is stopped by its
// direction, so each start is remembered until the control unit has taken its stop; one that failed too, for only its
// answer may be lost. A lost link makes the stop owed, and is told.
class Mover : public QObject {
 public:
  enum Direction { Raise = 1, Lower = 2 };  // the control unit's routines

  explicit Mover(QWidget* mainWindow);

  // What the control unit reports before the first Start counts as started: an earlier program may have died.
  void NoticeReported();

  // These return at once; the commands go out in the background.
  void Start(Direction direction);
  void Stop();
  void StopWhatRuns();  // nothing, when nothing was started
  void EnsureStop();    // only what has had no stop yet, so that the warning about a stop brings no new one

  // Stops what runs with one try, and warns when that fails. `then` is a step of the same operation.
  void Halt(QWidget* window, const std::function<void()>& then);

  bool HasFailed() const;  // the last click's command, or the stop of what still runs
  void ForgetLastClick() { hasClickFailed_ = false; }

 private:
  // What was refused is stopped like the others, but nothing warns of it.
  enum class State { Stopped, Refused, Running, Stopping, StopFailed };
  using Movement = std::shared_ptr<std::atomic<State>>;  // its stop ends it in the background

  State StateOf(Direction direction) const { return *movements_.at(direction); }
  bool Runs(Direction direction) const { return StateOf(direction) != State::Stopped; }
  bool AnyRuns() const { return Runs(Raise) || Runs(Lower); }
  void CountAsStarted(Direction direction);
  void PostStop(Direction direction);
  void Warn();
  void OnLinkChanged();

  std::map<Direction, Movement> movements_;  // the last one in each direction
  std::optional<Direction> lastStart_, lastReported_;
  int startCycle_ = 0;  // of the polls, at the last start
  bool hasClickFailed_ = false, linkWasUp_ = false;
};
