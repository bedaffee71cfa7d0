#include "apps/framework/link/commands.h"

#include <QCoreApplication>
#include <QPointer>
#include <QThread>
#include <algorithm>
#include <atomic>
#include <deque>
#include <map>
#include <set>

#include "apps/common/background.h"
#include "apps/common/form.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/warnings.h"
#include "platform/clock.h"

namespace {

constexpr int MostRefusals = 3;

struct Command {
  enum Kind { Stop, Debt, Start, Read } kind;  // a debt is a stop that is sent again
  QPointer<QObject> context;
  std::function<void()> call, done;
  QString debt = {};  // the name under which a stop is owed
  LinkWatch link = {};

  bool MayGoOut() const {
    if (kind == Start) return MaySend() && !link.WasLost();
    return kind == Read ? LinkIsUp() : ConnectionIsOpen();
  }
};
std::deque<Command> waiting;
std::optional<Command> underWay;

std::atomic<int> stopsPosted = 0, stopsEnded = 0;
thread_local bool isCommandsThread = false;

// Something that holds for as long as the link does.
using OnThisLink = std::optional<LinkWatch>;
bool Holds(const OnThisLink& fact) { return fact && !fact->WasLost(); }

struct Debt {
  Commands::Owed owed;
  bool hadLastTry = false;
  LinkWatch link = {};
  OnThisLink failed = {}, withheld = {};
  int refusals = 0;
};
std::map<QString, std::shared_ptr<Debt>> debts;
std::set<QString> said;  // by the debts' names, until the stop is taken or something is started anew

void Say(const Commands::Owed& owed) {
  if (owed.warning && said.insert(owed.name).second) Warnings::SaySoon(owed.warning);
}

bool isEnding = false;

bool IsEnding() { return isEnding || IsClosing(); }

void SendNext();

void EndCommand() {
  const auto command = *std::exchange(underWay, std::nullopt);
  if (command.kind <= Command::Debt) ++stopsEnded;
  QMetaObject::invokeMethod(qApp, SendNext, Qt::QueuedConnection);  // also when `done` opens a dialog
  if (command.context && command.done) command.done();
}

void SendNext() {
  std::erase_if(waiting, [](const Command& command) { return !command.context; });
  if (underWay || waiting.empty()) return;
  underWay = std::move(waiting.front());
  waiting.pop_front();
  if (underWay->kind == Command::Stop) ecu.ExpectStop(!waiting.empty() && waiting.front().kind == Command::Stop);
  const auto thread = std::make_shared<std::thread>();
  *thread = StartInBackground([thread, call = underWay->MayGoOut() ? underWay->call : nullptr] {
    isCommandsThread = true;
    if (call) call();
    const auto end = [thread] {
      thread->join();
      EndCommand();
    };
    QMetaObject::invokeMethod(qApp, end, Qt::QueuedConnection);
  });
}

enum class Try { NotMade, Taken, Failed, Withheld };

bool IsOver(const Commands::Owed& owed) { return owed.isOver && owed.isOver(); }

// In the background.
Try Pay(const Commands::Owed& owed, const LinkWatch& sinceOwed) {
  if (owed.whoAnswers && (sinceOwed.WasLost() || !MaySend())) {
    const LinkWatch asking;
    if (asking.WasLost()) return Try::NotMade;
    const auto who = owed.whoAnswers();
    if (asking.WasLost() || who == LinkWatch::Ecu::Unknown) return Try::Failed;
    if (who == LinkWatch::Ecu::Other) return Try::Withheld;
  }
  const ToWhoeverAnswers stop;
  return owed.send() || IsOver(owed) ? Try::Taken : Try::Failed;
}

void PostDebt(const std::shared_ptr<Debt>& debt, const std::function<void(bool)>& done) {
  const auto name = debt->owed.name;
  const auto outcome = std::make_shared<Try>(Try::NotMade);
  const auto pay = [=, isSkipped = IsEnding() && debt->hadLastTry] {
    if (!isSkipped) *outcome = Pay(debt->owed, debt->link);
  };
  debt->hadLastTry = IsEnding();
  const auto settle = [=, link = LinkWatch()] {
    if (*outcome == Try::Taken && Commands::IsOwed(name) && debts[name] == debt) Commands::Forgive(name);
    if (*outcome == Try::Failed) debt->failed = link;
    if (*outcome == Try::Withheld) debt->withheld = link;
    if (done) done(*outcome == Try::Taken);
  };
  const auto kind = done ? Command::Stop : Command::Debt;
  const auto place = std::ranges::find_if(waiting, [kind](const Command& next) { return next.kind > kind; });
  waiting.insert(place, {kind, qApp, pay, settle, name});
  SendNext();
}

bool IsPosted(const QString& debt) {
  return (underWay && underWay->debt == debt) || std::ranges::find(waiting, debt, &Command::debt) != waiting.end();
}

}  // namespace

namespace Commands {

void PostCall(QObject* context, std::function<void()> call, std::function<void()> done) {
  waiting.push_back({Command::Read, context, std::move(call), std::move(done)});
  SendNext();
}

void PostStart(QObject* context, std::function<bool()> send, std::function<void(bool)> done) {
  const auto taken = std::make_shared<bool>();
  const auto end = [=] {
    if (!*taken) Withdraw(context);
    done(*taken);
  };
  waiting.push_back({Command::Start, context, [=] { *taken = send(); }, end});
  SendNext();
}

bool IsPending(const QObject* context) {
  const auto isOwn = [context](const Command& command) { return command.context == context; };
  return (underWay && isOwn(*underWay)) || std::ranges::any_of(waiting, isOwn);
}

void Withdraw(const QObject* context) {
  std::erase_if(waiting, [context](const Command& command) { return command.context == context; });
  if (underWay && underWay->context == context) underWay->done = {};
}

void Await() {
  WaitUntil([] { return !underWay && waiting.empty(); });
}

void PostOwed(Owed owed, QObject* context, std::function<void(bool)> done) {
  std::erase_if(waiting, [](const Command& command) { return command.kind == Command::Start; });
  ++stopsPosted;                                               // before anything is cut short
  if (!underWay || underWay->debt != owed.name) ExpectStop();  // a stop doesn't cut itself short
  auto& debt = debts[owed.name];
  const Debt earlier = debt ? *debt : Debt();
  if (!owed.warning) owed.warning = earlier.owed.warning;
  debt = std::make_shared<Debt>(Debt{.owed = std::move(owed), .hadLastTry = earlier.hadLastTry});
  PostDebt(debt, [context = QPointer(context), done = std::move(done)](bool taken) {
    if (context && done) done(taken);
  });
}

void ExpectStop() {
  if (ConnectionIsOpen()) ecu.ExpectStop(true);
}

StopWatch::StopWatch() : ended_(stopsEnded) {}

// A stop goes out when the command before it has ended, so that one must not wait for it. Nor may the windows' thread.
bool StopWatch::HasCut() const {
  constexpr int LongestWaitMs = 10000;
  if (stopsPosted == ended_ || isCommandsThread || QThread::currentThread() == qApp->thread()) return false;
  const int64_t due = Clock::Now() + LongestWaitMs;
  while (stopsPosted != stopsEnded && Clock::Now() < due) Clock::Sleep(10);
  return stopsPosted == stopsEnded;
}

bool SendOwed(Owed owed) {
  std::optional<bool> outcome;
  QObject context;
  PostOwed(std::move(owed), &context, [&outcome](bool taken) { outcome = taken; });
  WaitUntil([&outcome] { return outcome.has_value(); });
  return *outcome;
}

bool IsOwed(const QString& name) { return debts.contains(name); }

bool MayBeOn(const QString& name) { return IsOwed(name) || said.contains(name); }

void Forgive(const QString& name) {
  debts.erase(name);
  said.erase(name);
}

void SayOwed(const QString& name) {
  if (IsOwed(name) && !IsEnding()) Say(debts[name]->owed);
}

// On a dead link each try takes its time, so there it is made only at the end.
void PostDebts() {
  if (!LinkIsUp() && !isEnding) return;
  for (const auto& [name, debt] : debts) {
    if (IsPosted(name) || Holds(debt->withheld)) continue;
    ++stopsPosted;
    PostDebt(debt, {});
  }
}

// A try may fail in a silence that isn't known yet. Only the polls behind it show that a control unit is there.
void OnPollCycle() {
  std::erase_if(debts, [](const auto& entry) {
    Debt& debt = *entry.second;
    if (IsPosted(entry.first) || !Holds(std::exchange(debt.failed, {})) || ++debt.refusals < MostRefusals) return false;
    Say(debt.owed);
    return true;
  });
  PostDebts();
}

void BeginEnd() { isEnding = true; }

void SayWhatIsLeft() {
  for (const auto& [name, debt] : std::exchange(debts, {}))
    if (!IsOver(debt->owed)) Say(debt->owed);
  Warnings::SayAtEnd();
}

void ForgiveAll() {
  debts.clear();
  said.clear();
  isEnding = false;
  Warnings::Forget();
}

}  // namespace Commands

std::function<void()> WhenFree(QWidget* widget, std::function<void()> tick) {
  return [widget, tick = std::move(tick)] {
    if (LinkIsUp() && !Busy::IsBusy(widget) && !Commands::IsPending(widget)) tick();
  };
}
