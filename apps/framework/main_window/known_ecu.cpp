#include "apps/framework/main_window/known_ecu.h"

#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "apps/framework/main_window/main_form.h"

KnownEcu::KnownEcu(QWidget* window) : window_(window), main_(MainForm::Below(window)) {
  if (main_) {
    serialNumber_ = main_->SerialNumber();
    link_ = main_->SinceConnect();
  }
  if (!LinkIsUp()) downAtCycle_ = PollCycles();
}

bool KnownEcu::IsConnected() const {
  if (!link_.WasLost()) return true;
  return main_ && !main_->WasLostSinceConnect() && !serialNumber_.isEmpty() && serialNumber_ == main_->SerialNumber();
}

bool KnownEcu::ConfirmAfterDialog() const {
  if (!LinkIsUp() && downAtCycle_ == PollCycles()) return true;
  if (main_) main_->RestartIfBack();
  if (IsClosing()) return false;
  if (IsConnected()) return true;
  Dialogs::Message(window_,
                   "The link to the ECU was lost, and the same ECU is not known to be connected now. Nothing has been "
                   "saved or printed.");
  return false;
}
