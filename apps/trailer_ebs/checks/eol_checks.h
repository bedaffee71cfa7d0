#pragma once

#include <span>

#include "apps/trailer_ebs/findings.h"

class ConnectedTrailer;
class MainForm;
class QWidget;

// A test of the Tests menu, and what the sign-off makes of it.
struct EolCheck {
  const char *key, *caption;
  int helpContext;
  void (*show)(QWidget* parent, ConnectedTrailer&);  // until its window is closed

  Outcome EolTestResults::*result = nullptr;  // none: no part of the sign-off
  const char *failed = "", *failedTitle = "Test Failed!";
  const char* passed = nullptr;  // where the Tests menu tells how it ended
  enum class Needs { Nothing, TwoModulators, HeightSensor } needs = Needs::Nothing;
  enum class Then { Nothing, ResetIfPassed, Restart } then = Then::Nothing;  // in the Tests menu

  bool HasPassed(const Findings& findings) const { return result && findings.results.*result == Outcome::Passed; }
  void SayFailure(QWidget* parent) const;
};

std::span<const EolCheck> EolChecks();  // in the order of the menu and of the sign-off
const EolCheck& EolCheckOf(const QString& key);

// As the Tests menu runs it, within an operation.
void RunCheck(MainForm& window, ConnectedTrailer& trailer, const EolCheck& check);
