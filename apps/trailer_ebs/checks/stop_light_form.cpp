#include "apps/trailer_ebs/checks/stop_light_form.h"

#include <QVBoxLayout>

#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/link.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"
#include "apps/trailer_ebs/ecu/commands.h"

namespace {

// Nothing acknowledges the message; it counts as heard when the ECU is there.
bool SwitchStopLights(bool on) {
  constexpr uint8_t FirstTrailer = 137;
  ecu.Trailer_QRV_StopLightActivation(FirstTrailer, on);
  return ECU_TrailerNKT::Answers();
}

}  // namespace

frmStopLight::frmStopLight(QWidget* parent, ConnectedTrailer& trailer)
    : Form(parent, WindowBehaviour::Texts::AsWritten),
      trailer_(this, trailer),
      failure_(new FailureLine),
      repeat_(this, WhenFree(this, [this] { Repeat(); })) {
  setWindowTitle("Stop Light Activation");
  auto* choices = new QHBoxLayout;
  AddButton(choices, "cmdTrl1On", "Trailer 1 On", [this] { Choose(true); });
  AddButton(choices, "cmdTrl1Off", "Trailer 1 Off", [this] { Choose(false); });
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  AddButton(buttons, "Command1", "&Close", [this] { reject(); });
  auto* rows = new QVBoxLayout(this);
  rows->addLayout(choices);
  rows->addWidget(failure_);
  rows->addLayout(buttons);
  failure_->Show(!LinkIsUp());
  WatchLink(this, [this] { failure_->Show(!LinkIsUp()); });
}

void frmStopLight::Choose(bool on) {
  isOn_ = on;
  if (!repeat_.IsActive()) repeat_.Start(500);
}

void frmStopLight::Repeat() {
  if (!trailer_.IsThere()) return;
  Commands::PostStart(
      this, [on = isOn_] { return SwitchStopLights(on); }, [this](bool heard) { failure_->Show(!heard); });
}

void frmStopLight::done(int result) {
  repeat_.Stop();
  Commands::Withdraw(this);
  Commands::PostOwed({"stop lights off", "The stop lights may still be on.", [] { return SwitchStopLights(false); }});
  Form::done(result);
}
