#include "apps/trailer_ebs/checks/sign_off.h"

#include "apps/common/dialogs.h"
#include "apps/trailer_ebs/checks/eol_bit_form.h"
#include "apps/trailer_ebs/checks/eol_checks.h"
#include "apps/trailer_ebs/ecu/commands.h"
#include "apps/trailer_ebs/ecu/connected_trailer.h"
#include "apps/trailer_ebs/ecu/status_record.h"
#include "apps/trailer_ebs/reports/eol_report.h"

namespace {

class Procedure {
 public:
  Procedure(QWidget* window, ConnectedTrailer& trailer) : window_(window), trailer_(trailer), known_(trailer.Known()) {}

  bool Succeeds() {
    ECU_TrailerNKT::KwpStartSession(window_);
    const BroadcastPause pause(window_);
    trailer_.findings.results = {};
    trailer_.findings.SensorMaxSpeed = {};
    for (const EolCheck& check : EolChecks())
      if (check.result && !(GoesOn() && Passes(check))) return false;
    return GoesOn() && (SetsBit() || Fail());
  }

 private:
  // Without a link the next test waits for the trailer.
  bool IsAtSameTrailer() {
    if (IsClosing()) return false;
    trailer_.Refresh();
    return !LinkIsUp() || trailer_.IsStill(known_) || Fail();
  }

  // The broadcast may have begun again while the link was lost.
  bool GoesOn() {
    if (!IsAtSameTrailer()) return false;
    if (std::exchange(sinceBroadcastStopped_, {}).WasLost()) ECU_TrailerNKT::StopBroadcast(window_);
    return !IsClosing();
  }

  bool Passes(const EolCheck& check) {
    if (check.needs == EolCheck::Needs::TwoModulators && trailerEbs.ModulatorCount == 1) {
      trailer_.findings.results.*check.result = Outcome::NotApplicable;
      return true;
    }
    if (check.needs == EolCheck::Needs::HeightSensor) {
      TellOfStopLightCable();  // the tests of every trailer are behind him
      if (trailerEbs.MechanicalSuspension != 1) return true;
    }
    check.show(window_, trailer_);
    const bool passed = check.HasPassed(trailer_.findings);
    if (!passed && IsAtSameTrailer()) check.SayFailure(window_);
    return passed;
  }

  void TellOfStopLightCable() {
    if (!trailer_.findings.StopLightCableFitted) return;
    Dialogs::Say(window_,
                 "Tesmark software has determined that the optional Stop Light Activation Cable should have been "
                 "installed.  This feature can be tested from the Main screen using the TESTS pull-down.  You must "
                 "have functional trailer stop lights attached in order to perform this test.",
                 "Stop Light Activation Cable");
  }

  bool SetsBit() {
    if (!trailer_.IsStill(known_)) return false;
    ShowInPanel(window_, "Setting End-of-line Bit");
    if (!ECU_TrailerNKT::WriteEolBit(window_, true)) return false;
    trailer_.Refresh();
    return ECU_TrailerNKT::ReadEolBit() == ECU_TrailerNKT::EolBit::Passed && trailer_.IsStill(known_);
  }

  bool Fail() {
    Dialogs::Say(window_, EolBitFailed, "Sign-off Failure", MessageKind::Error);
    return false;
  }

  QWidget* const window_;
  ConnectedTrailer& trailer_;
  const KnownEcu known_;
  LinkWatch sinceBroadcastStopped_;
};

}  // namespace

void SignOff(QWidget* window, ConnectedTrailer& trailer) {
  if (!Procedure(window, trailer).Succeeds()) return;
  const auto ask = [window](const char* question) {
    return !IsClosing() && Dialogs::Ask(window, question, "Sign-off Complete");
  };
  // The cable may move while a question is open. The file takes the faults from the ECU, the paper nothing.
  const KnownEcu source(window);
  const PrintReport pages = EolReportPages(trailerEbs, trailer.Reported(), EolReportKind::Tests);
  if (ask("All tests passed.  End-of-line bit set.\nDo you want to save the data?") && source.ConfirmAfterDialog())
    SaveEolReport(window, trailer);
  if (ask("Do you want to print the data?")) PrintEolPages(window, pages, EolReportKind::Tests);
}
