#pragma once

#include <QString>
#include <functional>
#include <memory>

class QObject;
class QWidget;

// Single commands that lock nothing: what a timer repeats, a start, a stop. They go out in the background, one after
// the other. A call may outlive its window, so it holds values only; its `done` runs on the windows' thread, and not
// when the context is gone.
namespace Commands {

void PostCall(QObject* context, std::function<void()> call, std::function<void()> done);

// While the link is down the call is left out, and `done` gets false or nothing.
//   Commands::Post(this, [code] { return SwitchLamps(code); }, [this](bool taken) { failure_->Show(!taken); });
template <class Call, class Done>
void Post(QObject* context, Call call, Done done) {
  const auto result = std::make_shared<decltype(call())>();
  PostCall(
      context, [=] { *result = call(); }, [=] { done(*result); });
}

bool IsPending(const QObject* context);
void Withdraw(const QObject* context);  // those that haven't gone out; their `done` isn't called
void Await();                           // until all are done

// What must reach the control unit: a stop, or "broadcasts on". It goes out next, before all that waits. If it fails it
// is owed: sent first when the link is back, also after a restart, and given up when a control unit that is there has
// not taken it three times. `done` hears of the first try.
void PostOwed(const QString& name, std::function<bool()> send, QObject* context = nullptr,
              std::function<void(bool taken)> done = {});
bool SendOwed(const QString& name, std::function<bool()> send);  // the same, and waits for the first try
bool IsOwed(const QString& name);
void Forgive(const QString& name);  // a new start makes the old stop wrong

// For the connection.
void PostDebts();
void ForgiveAll();

}  // namespace Commands

// A timer's tick that rests while the link is down, while an operation locks the widget's window, and while a command
// with the widget as its context is under way: Timer(this, WhenFree(this, [this] { … })).
std::function<void()> WhenFree(QWidget* widget, std::function<void()> tick);
