#include "apps/hydraulic_brake/shared/lamps_and_outputs.h"

#include "apps/hydraulic_brake/shared/brake_ecu.h"

namespace {

constexpr int OutputMs = 1200;  // for which one command drives an output

}  // namespace

Switch AbsLampSwitch() {
  return {.name = "ABSLamp",
          .label = "ABS",
          .turnOn = "Test ABS Lamp",
          .turnOff = "Turn ABS Lamp Off",
          .tip = "Turn ABS lamp on/off",
          .indicatorTip = "ABS lamp on/off indicator",
          .code = AbsLampOutput.code,
          .lit = Qt::red,
          .state = [] { return brakeStatus.AbsLampState; }};
}

frmLamps::frmLamps(QWidget* parent, std::vector<Switch> lamps)
    : SwitchTest(parent, {.title = "Lamp Test",
                          .switches = std::move(lamps),
                          .send = SwitchComponent,
                          .intervalMs = OutputMs,
                          .oneAtATime = true,
                          .startsAtOnce = true}) {}

frmMiscOutputs::frmMiscOutputs(QWidget* parent, std::span<const OutputRow> outputs)
    : SequenceTest(parent, {.title = "Actuate Miscellaneous Output",
                            .frame = "Output Selection",
                            .thing = "component",
                            .choices = OutputChoices(outputs, SwitchComponent, OutputMs)}) {}
