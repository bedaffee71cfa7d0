#pragma once

#include "apps/framework/link/link.h"
#include "apps/framework/windows/stoppable_form.h"
#include "apps/trailer_ebs/checks/check_steps.h"
#include "apps/trailer_ebs/checks/tested_trailer.h"

class FailureLine;
class QBoxLayout;
class QLabel;
class QPushButton;

// The window of a test that waits for the trailer's values. It starts by itself and closes when its steps are over.
// After a loss of the link it begins again at the same trailer, for the ECU may have forgotten what it was told.
class CheckForm : public StoppableForm {
 protected:
  CheckForm(QWidget* parent, ConnectedTrailer& trailer, Outcome& result, int tickMs);

  Bench OwnBench();
  // The values, below them the status, then these buttons and Close. `stop` is the one that only stops.
  void Arrange(QLayout* values, QBoxLayout* buttons, const char* closeName, const char* closeTip,
               QPushButton* stop = nullptr);
  void Start();  // also in the middle of a run
  bool IsTicking() const { return isTicking_; }  // else a run begins or has ended

  virtual CheckSteps& Steps() = 0;
  virtual void ShowValues() = 0;
  virtual void BeforeFirstRun() {}
  // However the run has ended. False when the ECU didn't take it; the test has then not passed.
  virtual bool AfterRun(const LinkWatch&) { return true; }

 private:
  bool RunSteps();  // true: once more
  bool AwaitTrailer();
  bool IsInterrupted() const { return IsStopped() || startsAgain_ || link_.WasLost(); }
  bool Wait(int milliseconds);  // shows how things stand first; false when the run is interrupted
  void Show();

  TestedTrailer trailer_;
  Outcome& result_;
  const int tickMs_;
  LinkWatch link_;  // since the last run began
  bool startsAgain_ = false, isTicking_ = false;
  QLabel* status_;
  FailureLine* failure_;
  QPushButton *close_ = nullptr, *stop_ = nullptr;
};
