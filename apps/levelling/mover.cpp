#include "apps/levelling/mover.h"

#include <QWidget>

#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"

namespace {

constexpr uint8_t StartOption = 30;
constexpr int StopOffset = 2;  // from the command that starts to the one that stops

QString StopName(Mover::Direction direction) { return direction == Mover::Raise ? "stop raising" : "stop lowering"; }

Mover::Direction Opposite(Mover::Direction direction) {
  return direction == Mover::Raise ? Mover::Lower : Mover::Raise;
}

void Warn() {
  for (const auto direction : {Mover::Raise, Mover::Lower}) Commands::SayOwed(StopName(direction));
}

}  // namespace

Mover::Mover(QWidget* mainWindow) : QObject(mainWindow) {
  WatchLink(this, [this] { OnLinkChanged(); });
}

bool Mover::Runs(Direction direction) const { return runs_.contains(direction) && *runs_.at(direction); }

void Mover::Start(Direction direction) {
  if (!MaySend()) return;
  if (Runs(Opposite(direction))) PostStop(Opposite(direction));
  Commands::Forgive(StopName(direction));
  lastDirection_ = direction;
  runs_[direction] = std::make_shared<std::atomic<bool>>(true);
  isTold_ = false;
  Commands::PostStart(
      this, [direction] { return ecu.KIV_RaiseLower(direction, StartOption) == 0; },
      [this](bool taken) { *hasFailed_ = !taken; });
}

void Mover::Stop() {
  isTold_ = false;
  const auto last = lastDirection_.value_or(Lower);
  if (!lastDirection_ || Runs(Opposite(last))) PostStop(Opposite(last));
  PostStop(last);
}

void Mover::StopWhatRuns(Failure failure) {
  for (const auto direction : {Raise, Lower})
    if (Runs(direction)) PostStop(direction, failure);
}

// Only the stop of a movement that runs is tried again after a refusal.
void Mover::PostStop(Direction direction, Failure failure) {
  Commands::Withdraw(this);  // the stop would overtake a start that waits
  const auto send = [direction, runs = Runs(direction) ? runs_.at(direction) : nullptr, hasFailed = hasFailed_,
                     isGuess = !lastDirection_] {
    const bool taken = ecu.KIV_RaiseLower(uint8_t(direction + StopOffset), 0) == 0;
    *hasFailed = !taken && !isGuess;
    if (taken && runs) *runs = false;
    return taken || !runs;
  };
  Commands::PostOwed({StopName(direction), Commands::SuspensionMayMove, send}, this, [this, failure](bool settled) {
    if (settled) return;
    *hasFailed_ = true;
    if (failure == Failure::Told && LinkIsUp() && !std::exchange(isTold_, true)) Warn();  // a loss tells itself
  });
}

void Mover::Halt(QWidget* window) {
  if (!AnyRuns()) return;
  StopWhatRuns();
  const Operation operation(window);  // begins when the stops have gone out
  if (AnyRuns() && !std::exchange(isTold_, true)) Warn();
}

void Mover::OnLinkChanged() {
  const bool isLost = std::exchange(linkWasUp_, LinkIsUp()) && !LinkIsUp();
  if (!isLost || !AnyRuns()) return;
  StopWhatRuns();
  if (!isTold_) Warn();
}
