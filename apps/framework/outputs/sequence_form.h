#pragma once

#include <functional>
#include <vector>

#include "apps/common/form.h"

class QBoxLayout;
class QPlainTextEdit;
class QRadioButton;

// One command of a test, what the technician reads with it, and how long to wait then.
struct Step {
  QString text;                // added to the status
  std::function<bool()> send;  // in the background; false: the control unit didn't take it
  int waitMs = 0;
  bool clears = false;              // the status before the text
  std::function<void()> show = {};  // paints an indicator, before the command
};

// Runs until a step fails. The status ends with "Complete" or "Critical Error!!"; when stop() has become true, as it
// is.
bool RunSteps(QPlainTextEdit* status, const std::vector<Step>& steps, const std::function<bool()>& stop = IsClosing);

// What can be tested, and how.
struct TestChoice {
  QString caption, tip = {};
  std::function<std::vector<Step>()> steps;  // their texts translated
  bool available = true;
  std::function<void()> after = {};  // in the background, however the test ended
};

struct SequenceSetup {
  QString title = "Valve Activation ", frame = "Valve Selection", thing = "valve";  // the tips speak of it
  std::vector<TestChoice> choices = {};
  int chosen = 0;  // when the window opens
  // A last choice tests the first `allCount` ones in turn, `passes` times.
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
  void Send();
  bool Test(int choice);

  SequenceSetup setup_;
  std::vector<QRadioButton*> options_;
  QBoxLayout* side_;
  QPlainTextEdit* status_;
};
