#include "apps/trailer_ebs/checks/stop_light_form.h"

#include <QPushButton>
#include <QVBoxLayout>

#include "apps/framework/link/commands.h"
#include "apps/framework/link/link.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"
#include "apps/trailer_ebs/ecu/commands.h"

namespace {

constexpr const char* OffDebt = "stop lights off";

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
  auto* close = AddButton(buttons, "Command1", "&Close", [this] { reject(); });
  auto* rows = new QVBoxLayout(this);
  rows->addLayout(choices);
  rows->addWidget(failure_);
  rows->addLayout(buttons);
  close->setFocus();
  failure_->Show(!LinkIsUp());
  WatchLink(this, [this] { failure_->Show(!LinkIsUp()); });
}

void frmStopLight::Choose(bool on) {
  isOn_ = on;
  wasOn_ |= on;
  on ? Commands::Forgive(OffDebt) : SwitchOff();
  if (!repeat_.IsActive()) repeat_.Start(500);
}

void frmStopLight::Repeat() {
  if (!trailer_.IsThere()) return;
  Commands::PostStart(
      this, [on = isOn_] { return ECU_TrailerNKT::SwitchStopLights(on); },
      [this](bool heard) { failure_->Show(!heard); });
}

void frmStopLight::SwitchOff() {
  const char* warning = wasOn_ ? "The stop lights may still be on." : nullptr;
  Commands::PostOwed({OffDebt, warning, ECU_TrailerNKT::SwitchStopLightsOff}, this,
                     [this](bool heard) { failure_->Show(!heard); });
}

void frmStopLight::done(int result) {
  repeat_.Stop();
  SwitchOff();
  Form::done(result);
}
