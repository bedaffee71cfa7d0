#include "apps/tractor_abs/lamps.h"

#include "apps/tractor_abs/abs_status.h"

namespace {

std::function<int()> StateOf(const int32_t& lamp) {
  return [&lamp] { return lamp; };
}

std::vector<Switch> Lamps() {
  return {{.name = "ABSLamp",
           .label = "ABS",
           .turnOn = "Turn ABS Lamp On",
           .turnOff = "Turn ABS Lamp Off",
           .tip = "Turn ABS lamp on/off",
           .indicatorTip = "ABS lamp on/off indicator",
           .code = 8,
           .lit = Qt::red,
           .state = StateOf(absStatus.AbsLampStatus)},
          {.name = "ATCLamp",
           .label = "ATC",
           .turnOn = "Turn ATC Lamp On",
           .turnOff = "Turn ATC Lamp Off",
           .tip = "Turn ATC lamp on/off",
           .indicatorTip = "ATC lamp on/off indicator",
           .code = 16,
           .state = StateOf(absStatus.AtcLampStatus)},
          {.name = "TWLamp",
           .label = "Trailer",
           .turnOn = "Turn TW Lamp On",
           .turnOff = "Turn TW Lamp Off",
           .tip = "Turn TW lamp on/off",
           .indicatorTip = "TW lamp on/off indicator",
           .code = 32,
           .state = StateOf(absStatus.TrailerLampStatus)}};
}

}  // namespace

frmLamps::frmLamps(QWidget* parent)
    : SwitchTest(parent, {.title = "Lamp Test", .switches = Lamps(), .send = SwitchComponent, .fallsBack = true}) {}
