#pragma once

#include <QString>
#include <functional>
#include <memory>

#include "apps/framework/link/link.h"

class QObject;
class QWidget;

// Single commands that lock nothing: a read, a start, a stop. They go out in the background, one after the other. A
// call may outlive its window, so it holds values only; its `done` runs on the windows' thread, and not when the
// context is gone.
namespace Commands {

void PostCall(QObject* context, std::function<void()> call, std::function<void()> done);

// A read. While the link is down it is left out, and `done` gets nothing.
//   Commands::PostRead(this, [] { return ReadRam(14); }, [this](Word word) { Show(word); });
template <class Call, class Done>
void PostRead(QObject* context, Call call, Done done) {
  const auto result = std::make_shared<decltype(call())>();
  PostCall(
      context, [=] { *result = call(); }, [=] { done(*result); });
}

// What moves or drives something. It goes out only on the link on which it was posted, only while MaySend, and never
// behind a stop that was posted after it. One that fails withdraws those of its context that wait behind it.
void PostStart(QObject* context, std::function<bool()> send, std::function<void(bool taken)> done);

bool IsPending(const QObject* context);
void Withdraw(const QObject* context);  // those that haven't gone out; no `done` is called, nor that of one under way
void Await();                           // until all are done

// What must reach the control unit: a stop, or "broadcasts on".
struct Owed {
  QString name;
  const char* warning;         // what may still be on; it is translated. Null when nothing was started
  std::function<bool()> send;  // in the background, to whoever answers; true when it is confirmed
  // A witness for a stop that isn't confirmed, on any thread: what it ends has ended, for the control unit reports
  // another state, or the pulse is over by itself. Then nothing is owed any more. False while that isn't known.
  std::function<bool()> isOver = {};
  // For one that does more than to end something. After a loss it waits for a link, and this is asked first, in the
  // background. It is withheld from another control unit, and stays owed.
  std::function<LinkWatch::Ecu()> whoAnswers = {};
};
// Warnings that several programs have.
inline constexpr const char* BroadcastsMayBeOff =
    "The ECU's broadcasts may still be switched off. Turn the ignition off and on again.";
inline constexpr const char* SuspensionMayMove = "The suspension may still be moving.";

// It goes out next whenever a connection is open, also while the link counts as lost, cuts short what is under way, and
// withdraws the starts that wait. Until it is confirmed it is sent again: after each cycle of polls, before each
// operation, after a restart, and once at the program's end. When a control unit that is there has not taken it three
// times it is given up. That is said, as is what is still owed at the end, but only once until the stop is taken or
// forgiven: later stops of what still runs bring no new warning. `done` hears of the first try.
void PostOwed(Owed owed, QObject* context = nullptr, std::function<void(bool taken)> done = {});
bool SendOwed(Owed owed);  // the same, and waits for the first try
// For an operation that sends its stop itself as soon as the call under way has ended: that call ends at once, and
// nothing but stops goes out until the stop has begun, or the operation has ended.
void ExpectStop();
// A stop cuts short whatever an operation does in the background. What only reads or writes goes on behind it: `ecu`
// makes one of these before such a call, and calls again when HasCut.
class StopWatch {
 public:
  StopWatch();
  bool HasCut() const;  // waits until the stops have gone out

 private:
  const int ended_;
};
bool IsOwed(const QString& name);
bool MayBeOn(const QString& name);  // its stop is owed, or was given up
void Forgive(const QString& name);  // a new start makes the old stop wrong, and its own is said again
void SayOwed(const QString& name);  // says its warning already now, if it is owed

// For the connection and the main window.
void PostDebts();
void OnPollCycle();
void BeginEnd();       // from now on each debt has one more try
void SayWhatIsLeft();  // when the connection is closed for good
void ForgiveAll();

}  // namespace Commands

// A timer's tick that rests while the link is down, while an operation locks the widget's window, and while a command
// with the widget as its context is under way: Timer(this, WhenFree(this, [this] { … })). It goes on after a loss, so
// what moves or drives is repeated by a Repetition instead.
std::function<void()> WhenFree(QWidget* widget, std::function<void()> tick);
