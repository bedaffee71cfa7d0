#pragma once

#include <functional>
#include <span>
#include <vector>

#include "apps/common/form.h"
#include "apps/common/translation.h"

class QBoxLayout;
class QPlainTextEdit;
class QRadioButton;

// One command of a test, what the technician reads with it, and how long to wait then.
struct Step {
  QString text;                     // added to the status
  std::function<bool()> send = {};  // in the background; false: the control unit didn't take it. Empty: it only waits
  int waitMs = 0;
  bool clears = false;              // the status before the text
  std::function<void()> show = {};  // paints an indicator, before the command
  std::function<void()> sent = {};  // after a command that was taken; its time counts into the wait
};

// What ends the status, as it is shown.
struct ClosingTexts {
  QString complete = "  " + T("Complete"), failed = "  " + T("Critical Error!!");
};

// Runs until a step fails, within an operation. It fails, too, when the link was lost before its wait has ended, even
// if it is back, and nothing goes to a control unit that isn't recognised. When stop() has become true, the status
// stays as it is.
bool RunSteps(QPlainTextEdit* status, const std::vector<Step>& steps, const std::function<bool()>& stop = IsClosing,
              const ClosingTexts& closing = {});

// What can be tested, and how.
struct TestChoice {
  QString caption, tip = {};
  std::function<std::vector<Step>()> steps;  // their texts translated
  bool available = true;
  std::function<void()> after = {};  // on the windows' thread, however the test ended
};

// An output that one command drives.
struct OutputRow {
  const char *caption, *tip;
  const char* name;  // in the status
  uint8_t code;
};
// Each of them says "Activating" and its name, sends its code and waits.
std::vector<TestChoice> OutputChoices(std::span<const OutputRow> rows, const std::function<bool(uint8_t code)>& send,
                                      int waitMs);

// The valves of an ABS, in the order in which it counts the wheels.
inline constexpr OutputRow AbsValves[] = {
    {"Right Front", "Select RF ABS Valve", "Right Front", 1},
    {"Left Front ", "Select LF ABS Valve", "Left Front", 16},
    {"Right 2nd Axle", "Select RR ABS Valve", "Right 2nd", 32},
    {"Left 2nd Axle", "Select LR ABS Valve", "Left 2nd", 2},
    {"Right 3rd Axle", "Select Right 3rd ABS Valve", "Right 3rd", 64},
    {"Left 3rd Axle", "Select Left 3rd ABS Valve", "Left 3rd", 4},
};

struct SequenceSetup {
  QString title = "Valve Activation ", frame = "Valve Selection", thing = "valve";  // the tips speak of it
  QString sendCaption = "&Send", statusCaption = "Status";
  QString statusTip = "Status of " + thing + " activation", sendTip = "Activate selected " + thing;
  QString closeTip = "Close form";
  std::vector<TestChoice> choices = {};
  int columns = 0;               // of the choices; 0: as many as they need
  int chosen = 0;                // when the window opens
  bool returnsToChosen = false;  // after each test
  // A last choice tests the first `allCount` ones in turn, `passes` times; it is greyed when there are none.
  QString allCaption = {}, allTip = {};
  int allCount = 0, passes = 2;
  bool goesOnAfterFailure = false;         // and names at the end what failed
  std::function<double()> roadSpeed = {};  // mph; a moving vehicle refuses the test
};

// Drives one valve or output at a time, and tells the outcome.
class SequenceTest : public Form {
 public:
  SequenceTest(QWidget* parent, SequenceSetup setup);

 protected:
  virtual void Chosen(int) {}  // also while all are tested
  virtual void Tested(int /*choice*/, bool /*passed*/) {}
  QBoxLayout* Side() { return side_; }  // room for more, beside the choices
  int Current() const;
  bool Run(const std::vector<Step>& steps);  // also for a test beside the choices

 private:
  bool RefusesMovingVehicle();
  void Send();
  bool Test(int choice);

  SequenceSetup setup_;
  std::vector<QRadioButton*> options_;
  QBoxLayout* side_;
  QPlainTextEdit* status_;
};
