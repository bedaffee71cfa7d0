#pragma once

#include <QString>
#include <functional>
#include <optional>
#include <set>
#include <vector>

#include "apps/trailer_ebs/ecu/routines.h"
#include "apps/trailer_ebs/ecu/status_record.h"

// What the steps of a test need of the world.
struct Bench {
  const TrailerElectronicBrakeStatus& status;
  std::function<bool(const Routine&)> start;  // one try; true when the ECU accepted
  // Milliseconds, and then for any answer of the ECU. False when the test was stopped or none comes within 2 s.
  std::function<bool(int)> wait;
};

// An end-of-line test that goes on by one step at each tick, when the trailer's values allow it.
class CheckSteps {
 public:
  explicit CheckSteps(Bench bench) : bench_(std::move(bench)) {}
  virtual ~CheckSteps() = default;

  bool Begin();  // at the first step; false when this trailer can't be tested, and the text says why
  virtual void Tick() = 0;

  const QString& Text() const { return text_; }
  bool IsRoutineRefused() const { return !refused_.empty(); }
  bool HasPassed() const { return passed_; }
  bool IsOver() const { return over_; }

 protected:
  virtual bool Prepare() = 0;

  bool Note(const Routine& routine, bool isAccepted);  // for IsRoutineRefused; gives the second back
  // Each up to `tries` times. True when all were accepted.
  bool Start(const std::vector<Routine>& routines, int tries = 1);
  // When it is true, the record's pressures were told after this call began.
  bool RenewPressures() { return Start({Routines::TellPressures()}); }
  static bool IsWithin(std::optional<double> actual, std::optional<double> target, double tolerance);

  const Bench bench_;
  QString text_;
  bool passed_ = false, over_ = false;

 private:
  std::set<std::pair<int, int>> refused_;  // routine and selector, until they are accepted
};
