#include "apps/framework/link/broadcasts.h"

#include "apps/common/background.h"
#include "apps/framework/link/commands.h"

namespace {

const QString Debt = "broadcasts";
bool mayBeOff = false;

}  // namespace

// One that doesn't answer may have taken the command.
Answer Broadcasts::Stop() const {
  mayBeOff |= Commands::IsOwed(Debt);
  Commands::Forgive(Debt);
  Commands::Await();
  const Answer answer = LinkIsUp() ? InBackground(switchOff) : Answer::Refused;
  mayBeOff |= answer != Answer::Refused;
  forget();
  return answer;
}

bool Broadcasts::Resume() const { return !mayBeOff || Start(); }

bool Broadcasts::Start() const {
  mayBeOff = false;
  return Commands::SendOwed(
      {.name = Debt, .warning = Commands::BroadcastsMayBeOff, .send = switchOn, .isOver = areHeard});
}

void Broadcasts::WereReset() {
  mayBeOff = false;
  Commands::Forgive(Debt);
}
