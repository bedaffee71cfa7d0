#pragma once

#include <functional>
#include <optional>
#include <vector>

class QObject;

// What the program's one connection tells about its link. The questions may be asked on any thread.

// The one answer to whether anything that moves, drives or writes may go out: the control unit is the program's own,
// and the link has held since it was recognised. `ecu` itself keeps to it; windows ask in order to lock their buttons.
bool MaySend();
// For reads, and for what a window shows: false from a loss until any control unit answers again, and while there is
// no connection. Each read would then wait for its time-out.
bool LinkIsUp();
// Calls back when one of the two has changed.
void WatchLink(QObject* context, std::function<void()> changed);
// How often the link library has gone through all its polls.
int PollCycles();

// Reads the serial number anew, in the background; nothing when it can't.
using SerialNumberReader = std::function<std::optional<std::vector<int>>()>;

// Tells whether what was read since it was made belongs together: the cable may hang on another vehicle by now.
class LinkWatch {
 public:
  LinkWatch();

  bool WasLost() const;  // also when it is back, was restarted, or was down from the beginning

  // Reads the serial number, by which the control unit is known again. False when it has one that can't be read.
  bool RememberEcu();
  bool KnowsEcu() const { return serialNumber_.has_value(); }
  enum class Ecu { Same, Other, Unknown };
  Ecu WhoAnswers() const;  // reads it anew
  bool IsSameEcu() const { return !WasLost() || WhoAnswers() == Ecu::Same; }

 private:
  int losses_;
  bool wasUp_;
  std::optional<std::vector<int>> serialNumber_;
};

// Calls until the result counts as true: up to four times, and not while the link is down.
template <class Call>
auto Retried(const Call& call) -> decltype(call()) {
  for (int attempt = 0; attempt < 4 && LinkIsUp(); ++attempt)
    if (auto result = call()) return result;
  return {};
}

// For the connection and the main window, and for tests in their place.
bool ConnectionIsOpen();  // the adapter takes frames, also while the link counts as lost
void SetConnectionOpen(bool open);
void SetLinkUp(bool up);  // a loss takes the recognition away
void SetEcuRecognised(bool recognised);
void CountPollCycle();
void SetSerialNumberReader(SerialNumberReader reader);
