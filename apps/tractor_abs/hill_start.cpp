#include "apps/tractor_abs/hill_start.h"

#include <QGroupBox>
#include <QLabel>
#include <QVBoxLayout>

#include "apps/framework/link/connection.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/memory/memory.h"
#include "apps/framework/windows/value_box.h"

namespace {

constexpr int RefreshMs = 500;

// A bit of the ECU's memory as the state of a lamp or switch.
int StateInRam(uint8_t address, int bit) {
  const auto word = LinkIsUp() ? ReadRam(address) : std::nullopt;
  return word ? *word >> bit & 1 : -1;
}

}  // namespace

frmHillStart::frmHillStart(QWidget* parent)
    : SwitchTest(parent, {.title = "Hill Start Aid Test",
                          .switches = {{"HSALamp", "HSA", "Turn HSA Lamp On", "Turn HSA Lamp Off",
                                        "Turn ABS lamp on/off", "", 1, Qt::yellow, [] { return StateInRam(46, 0); }}},
                          .send = [](uint8_t lamp) { return ecu.Tractor_ABS_D_MiscComponentCtl2(lamp) == 0; },
                          .intervalMs = RefreshMs,
                          .startsAtOnce = true,
                          .followsState = true}),
      switch_(new ValueBox("lblHSASwitch")),
      timer_(this, [this] { ShowSwitch(); }) {
  findChild<QGroupBox*>()->setTitle("Hill Start Lamp");
  switch_->setFixedWidth(findChild<QLabel*>("lblHSALamp")->minimumWidth());
  auto* frame = new QGroupBox("Hill Start Switch");
  (new QVBoxLayout(frame))->addWidget(switch_, 0, Qt::AlignRight);
  static_cast<QVBoxLayout*>(layout())->insertWidget(1, frame);
  ShowSwitch();
  timer_.Start(RefreshMs);
}

void frmHillStart::ShowSwitch() { switch_->DisplayState(OnOff, StateInRam(10, 6), Qt::yellow); }
