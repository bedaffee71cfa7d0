#include "apps/tractor_abs/lamps.h"

#include "apps/tractor_abs/abs_status.h"

namespace {

std::function<int()> StateOf(const int32_t& lamp) {
  return [&lamp] { return lamp; };
}

std::vector<Switch> Lamps() {
  return {{"ABSLamp", "ABS", "Turn ABS Lamp On", "Turn ABS Lamp Off", "Turn ABS lamp on/off",
           "ABS lamp on/off indicator", 8, Qt::red, StateOf(absStatus.AbsLampStatus)},
          {"ATCLamp", "ATC", "Turn ATC Lamp On", "Turn ATC Lamp Off", "Turn ATC lamp on/off",
           "ATC lamp on/off indicator", 16, Qt::yellow, StateOf(absStatus.AtcLampStatus)},
          {"TWLamp", "Trailer", "Turn TW Lamp On", "Turn TW Lamp Off", "Turn TW lamp on/off",
           "TW lamp on/off indicator", 32, Qt::yellow, StateOf(absStatus.TrailerLampStatus)}};
}

}  // namespace

frmLamps::frmLamps(QWidget* parent)
    : SwitchTest(parent, {.title = "Lamp Test", .switches = Lamps(), .send = [](uint8_t lamps) {
                            return ecu.Tractor_ABS_D_MiscComponentCtl(lamps) == 0;
                          }}) {}
