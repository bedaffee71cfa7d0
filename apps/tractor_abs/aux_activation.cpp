#include "apps/tractor_abs/aux_activation.h"

#include "apps/framework/link/ecu.h"

frmAuxActivation::frmAuxActivation(QWidget* parent)
    : SwitchTest(parent, {.title = "Activate Auxiliary Outputs",
                          .switches = {{.name = "Aux1",
                                        .label = "AUX1",
                                        .turnOn = "Turn Aux 1 On",
                                        .turnOff = "Turn Aux 1 Off",
                                        .tip = "Turn Aux 1 output on/off",
                                        .indicatorTip = "Aux 1 on/off indicator",
                                        .code = 1},
                                       {.name = "Aux2",
                                        .label = "AUX2",
                                        .turnOn = "Turn Aux 2 On",
                                        .turnOff = "Turn Aux 2 Off",
                                        .tip = "Turn Aux 2 output on/off",
                                        .indicatorTip = "Aux 2 on/off indicator",
                                        .code = 2}},
                          .send = [](uint8_t outputs) { return ecu.Tractor_ABS_D_MiscComponentCtl2(outputs) == 0; }}) {}
