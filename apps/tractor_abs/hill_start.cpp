#include "apps/tractor_abs/hill_start.h"

#include <QGroupBox>
#include <QVBoxLayout>

#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/memory/memory.h"
#include "apps/framework/windows/value_box.h"

namespace {

constexpr int RefreshMs = 500;

// A bit of the ECU's memory as the state of a lamp or switch.
std::optional<int> StateInRam(uint8_t address, int bit) {
  const auto word = ReadRam(address);
  return word ? std::optional(*word >> bit & 1) : std::nullopt;
}

}  // namespace

frmHillStart::frmHillStart(QWidget* parent)
    : SwitchTest(parent, {.title = "Hill Start Aid Test",
                          .switches = {{.name = "HSALamp",
                                        .frame = "Hill Start Lamp",
                                        .label = "HSA",
                                        .turnOn = "Turn HSA Lamp On",
                                        .turnOff = "Turn HSA Lamp Off",
                                        .tip = "Turn ABS lamp on/off",
                                        .code = 1,
                                        .state = [] { return StateInRam(46, 0).value_or(-1); }}},
                          .send = [](uint8_t lamp) { return ecu.Tractor_ABS_D_MiscComponentCtl2(lamp) == 0; },
                          .intervalMs = RefreshMs,
                          .startsAtOnce = true,
                          .followsState = true}),
      switch_(new ValueBox("lblHSASwitch")),
      timer_(this, [this] { AskSwitch(); }) {
  switch_->setFixedWidth(IndicatorWidth);
  auto* frame = new QGroupBox("Hill Start Switch");
  (new QVBoxLayout(frame))->addWidget(switch_, 0, Qt::AlignRight);
  Below()->addWidget(frame);
  AskSwitch();
  timer_.Start(RefreshMs);
}

void frmHillStart::AskSwitch() {
  if (IsBusy() || Commands::IsPending(switch_)) return;
  Commands::PostRead(
      switch_, [] { return StateInRam(10, 6); },
      [this](std::optional<int> state) { switch_->DisplayState(OnOff, state.value_or(-1), Qt::yellow); });
}
