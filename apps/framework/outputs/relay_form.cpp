#include "apps/framework/outputs/relay_form.h"

#include "apps/framework/link/ecu.h"

frmRelay::frmRelay(QWidget* parent, uint8_t code)
    : SwitchTest(parent, {.title = "Activate Relay",
                          .switches = {{.name = "Relay",
                                        .label = "Relay",
                                        .turnOn = "Turn Retarder Relay On",
                                        .turnOff = "Turn Retarder Relay Off",
                                        .tip = "Turn retarder relay on/off",
                                        .indicatorTip = "Retarder relay on/off indicator",
                                        .code = code}},
                          .send = SwitchComponent,
                          .fallsBack = true}) {}
