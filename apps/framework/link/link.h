#pragma once

#include <functional>
#include <optional>
#include <vector>

class QObject;

// What the program's one connection tells about its link. The questions may be asked on any thread.

// False from a loss until the control unit answers again, and while there is no connection. Each command would then
// wait for its time-out.
bool LinkIsUp();
// The link is up, and the main window offers the control unit's functions: what writes or moves in an open window is
// locked otherwise.
bool EcuIsRecognised();
// Calls back when one of the two has changed.
void WatchLink(QObject* context, std::function<void()> changed);
// How often the link library has gone through all its polls.
int PollCycles();

// Reads the serial number anew, in the background; nothing when it can't.
using SerialNumberReader = std::function<std::optional<std::vector<int>>()>;

// Tells what has become of the link since it was made: the cable may hang on another vehicle by now.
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
  // The same, for an operation that goes on across a loss: the restart that would recognise it waits for its end.
  bool RecogniseAgain() const;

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
void SetLinkUp(bool up);
void SetEcuRecognised(bool recognised);
void CountPollCycle();
void SetSerialNumberReader(SerialNumberReader reader);
