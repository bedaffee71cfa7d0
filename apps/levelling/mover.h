#pragma once

#include <QObject>
#include <atomic>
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

  // These return at once; the commands go out in the background.
  void Start(Direction direction);
  void Stop();
  // Nothing, when nothing was started. Where no window shows a failure, a message can tell it.
  enum class Failure { Shown, Told };
  void StopWhatRuns(Failure failure = Failure::Shown);

  // Stops what runs, as an operation. That this fails is told once for each command of the technician.
  void Halt(QWidget* window);
  void TellAgain() { isTold_ = false; }

  bool HasFailed() const { return *hasFailed_; }  // the last command
  void ForgetFailure() { *hasFailed_ = false; }

 private:
  using Flag = std::shared_ptr<std::atomic<bool>>;  // commands set it in the background

  bool Runs(Direction direction) const;
  bool AnyRuns() const { return Runs(Raise) || Runs(Lower); }
  void PostStop(Direction direction, Failure failure = Failure::Shown);
  void OnLinkChanged();

  std::optional<Direction> lastDirection_;
  std::map<Direction, Flag> runs_;  // of the last start in each direction
  const Flag hasFailed_ = std::make_shared<std::atomic<bool>>(false);
  bool isTold_ = false, linkWasUp_ = false;
};
