#include "apps/levelling/mover.h"

#include <QWidget>

#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/levelling/levelling_ecu.h"

namespace {

constexpr Mover::Direction Directions[] = {Mover::Raise, Mover::Lower};
constexpr uint8_t StartOption = 30;
constexpr int StopOffset = 2;  // from the command that starts to the one that stops

QString StopName(Mover::Direction direction) { return direction == Mover::Raise ? "stop raising" : "stop lowering"; }

bool SendStop(Mover::Direction direction) { return ecu.KIV_RaiseLower(uint8_t(direction + StopOffset), 0) == 0; }

enum Mode { Still, ManualLowering, ManualRaising, AutomaticLowering = 5, AutomaticRaising };

std::optional<Mover::Direction> Reported() {
  const int mode = levellingStatus.OperatingMode;
  if (mode != ManualLowering && mode != ManualRaising) return std::nullopt;
  return mode == ManualRaising ? Mover::Raise : Mover::Lower;
}

// The witness for a stop that isn't confirmed: the link library then asks for the mode anew. The automatic movements
// are the control unit's own, and no routine; behind a manual one the other may still run.
bool NoRoutineRuns() {
  const int mode = levellingStatus.OperatingMode;
  return mode == Still || mode == AutomaticLowering || mode == AutomaticRaising;
}

}  // namespace

Mover::Mover(QWidget* mainWindow) : QObject(mainWindow) {
  for (const auto direction : Directions) movements_[direction] = std::make_shared<std::atomic<State>>(State::Stopped);
  WatchLink(this, [this] { OnLinkChanged(); });
}

bool Mover::HasFailed() const {
  return hasClickFailed_ || StateOf(Raise) == State::StopFailed || StateOf(Lower) == State::StopFailed;
}

void Mover::CountAsStarted(Direction direction) {
  Commands::Forgive(StopName(direction));
  movements_[direction] = std::make_shared<std::atomic<State>>(State::Running);
}

// Only a change counts: behind a confirmed stop the old report stands until the next poll.
void Mover::NoticeReported() {
  if (lastStart_ || !MaySend()) return;
  const auto reported = Reported();
  if (std::exchange(lastReported_, reported) != reported && reported && !Runs(*reported)) CountAsStarted(*reported);
}

void Mover::Start(Direction direction) {
  if (!MaySend()) return;
  NoticeReported();
  const bool hadFailed = std::exchange(hasClickFailed_, false);
  if (const auto opposite = direction == Raise ? Lower : Raise; Runs(opposite)) PostStop(opposite);
  const bool isReported = PollCycles() >= startCycle_ + 2;  // what the last start has done
  const bool mayRun = isReported ? Reported() == direction : !hadFailed;
  const bool runsAlready = mayRun && StateOf(direction) == State::Running;
  const bool stoodStill = StateOf(direction) <= State::Refused;
  startCycle_ = PollCycles();
  lastStart_ = direction;
  CountAsStarted(direction);
  const auto send = [=, movement = movements_.at(direction)] {
    const auto start = [direction] { return ecu.KIV_RaiseLower(direction, StartOption); };
    if (runsAlready) return AnswerTo(start()) != Answer::None;  // it may be refused
    const Answer answer = ECU_KIV::InSession(start);
    if (answer == Answer::Refused && stoodStill) *movement = State::Refused;
    return answer == Answer::Accepted;
  };
  Commands::PostStart(this, send, [this](bool taken) { hasClickFailed_ = !taken; });
}

void Mover::Stop() {
  NoticeReported();
  hasClickFailed_ = false;
  std::vector<Direction> spare;
  for (const auto direction : Directions)
    if (!Runs(direction) && lastStart_.value_or(direction) == direction) spare.push_back(direction);
  StopWhatRuns();
  for (const auto direction : spare) PostStop(direction);
}

// The later movement wins, so its stop goes first.
void Mover::StopWhatRuns() {
  const auto latest = lastStart_.value_or(Raise);
  for (const auto direction : {latest, latest == Raise ? Lower : Raise})
    if (Runs(direction)) PostStop(direction);
}

void Mover::EnsureStop() {
  for (const auto direction : Directions)
    if (Runs(direction) && StateOf(direction) <= State::Running) PostStop(direction);
}

void Mover::PostStop(Direction direction) {
  Commands::Withdraw(this);  // a start that is cut short hasn't failed
  const auto movement = movements_.at(direction);
  const char* warning = *movement > State::Refused ? Commands::SuspensionMayMove : nullptr;
  if (*movement == State::Running) *movement = State::Stopping;
  const auto end = [movement](bool hasEnded) {
    if (hasEnded) *movement = State::Stopped;
    return hasEnded;
  };
  const auto send = [=] { return end(SendStop(direction)); };
  const auto isOver = [=] { return end(NoRoutineRuns()); };
  const auto done = [=, this](bool taken) {
    if (*movement == State::Stopping) *movement = State::StopFailed;
    if (!warning && lastStart_) hasClickFailed_ |= !taken;
  };
  Commands::PostOwed({StopName(direction), warning, send, isOver}, this, done);
}

void Mover::Halt(QWidget* window, const std::function<void()>& then) {
  NoticeReported();
  if (!AnyRuns()) return then();
  StopWhatRuns();
  const Operation operation(window);  // begins when the stops have gone out
  then();
  Warn();
}

// Behind the operation, which may yet pay what is owed: a restart does.
void Mover::Warn() {
  AfterBusy(this, [] {
    for (const auto direction : Directions) Commands::SayOwed(StopName(direction));
  });
}

void Mover::OnLinkChanged() {
  const bool isLost = std::exchange(linkWasUp_, LinkIsUp()) && !LinkIsUp();
  if (!isLost || !ConnectionIsOpen()) return;
  for (const auto direction : Directions)
    if (Runs(direction) && !Commands::IsOwed(StopName(direction))) PostStop(direction);
  Warn();
}
