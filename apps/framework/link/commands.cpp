#include "apps/framework/link/commands.h"

#include <QCoreApplication>
#include <QPointer>
#include <algorithm>
#include <deque>
#include <map>

#include "apps/common/background.h"
#include "apps/common/form.h"
#include "apps/framework/link/link.h"

namespace {

constexpr int MostRefusals = 3;

struct Command {
  QPointer<QObject> context;
  std::function<void()> call, done;
  QString debt = {};  // the name under which it is owed
};
std::deque<Command> waiting;
std::optional<Command> underWay;

struct Debt {
  std::function<bool()> send;
  int refusals = 0;
};
std::map<QString, std::shared_ptr<Debt>> debts;

void SendNext();

void EndCommand() {
  const auto command = *std::exchange(underWay, std::nullopt);
  QMetaObject::invokeMethod(qApp, SendNext, Qt::QueuedConnection);  // also when `done` opens a dialog
  if (command.context) command.done();
}

void SendNext() {
  std::erase_if(waiting, [](const Command& command) { return !command.context; });
  if (underWay || waiting.empty()) return;
  underWay = std::move(waiting.front());
  waiting.pop_front();
  const auto thread = std::make_shared<std::thread>();
  *thread = StartInBackground([thread, call = LinkIsUp() ? underWay->call : nullptr] {
    if (call) call();
    const auto end = [thread] {
      thread->join();
      EndCommand();
    };
    QMetaObject::invokeMethod(qApp, end, Qt::QueuedConnection);
  });
}

void PostDebt(const QString& name, const std::function<void(bool)>& done) {
  const auto debt = debts.at(name);
  const auto taken = std::make_shared<bool>();
  const auto settle = [=, link = LinkWatch()] {
    const bool isOver = *taken || (!link.WasLost() && ++debt->refusals == MostRefusals);
    if (isOver && Commands::IsOwed(name) && debts[name] == debt) debts.erase(name);
    if (done) done(*taken);
  };
  const auto place = std::ranges::find_if(waiting, &QString::isEmpty, &Command::debt);
  waiting.insert(place, {qApp, [=] { *taken = debt->send(); }, settle, name});
  SendNext();
}

}  // namespace

namespace Commands {

void PostCall(QObject* context, std::function<void()> call, std::function<void()> done) {
  waiting.push_back({context, std::move(call), std::move(done)});
  SendNext();
}

bool IsPending(const QObject* context) {
  const auto isOwn = [context](const Command& command) { return command.context == context; };
  return (underWay && isOwn(*underWay)) || std::ranges::any_of(waiting, isOwn);
}

void Withdraw(const QObject* context) {
  std::erase_if(waiting, [context](const Command& command) { return command.context == context; });
}

void Await() {
  WaitUntil([] { return !underWay && waiting.empty(); });
}

void PostOwed(const QString& name, std::function<bool()> send, QObject* context, std::function<void(bool)> done) {
  debts[name] = std::make_shared<Debt>(Debt{std::move(send)});
  PostDebt(name, [context = QPointer(context), done = std::move(done)](bool taken) {
    if (context && done) done(taken);
  });
}

bool SendOwed(const QString& name, std::function<bool()> send) {
  std::optional<bool> outcome;
  QObject context;
  PostOwed(name, std::move(send), &context, [&outcome](bool taken) { outcome = taken; });
  WaitUntil([&outcome] { return outcome.has_value(); });
  return *outcome;
}

bool IsOwed(const QString& name) { return debts.contains(name); }

void Forgive(const QString& name) { debts.erase(name); }

void PostDebts() {
  if (!LinkIsUp()) return;
  for (const auto& [name, debt] : debts) {
    const bool isPosted =
        (underWay && underWay->debt == name) || std::ranges::find(waiting, name, &Command::debt) != waiting.end();
    if (!isPosted) PostDebt(name, {});
  }
}

void ForgiveAll() { debts.clear(); }

}  // namespace Commands

std::function<void()> WhenFree(QWidget* widget, std::function<void()> tick) {
  return [widget, tick = std::move(tick)] {
    if (LinkIsUp() && !Busy::IsBusy(widget) && !Commands::IsPending(widget)) tick();
  };
}
