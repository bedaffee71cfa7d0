#include "apps/tractor_abs/aux_activation.h"

#include "apps/framework/link/ecu.h"

frmAuxActivation::frmAuxActivation(QWidget* parent)
    : SwitchTest(parent, {.title = "Activate Auxiliary Outputs",
                          .switches = {{"Aux1", "AUX1", "Turn Aux 1 On", "Turn Aux 1 Off", "Turn Aux 1 output on/off",
                                        "Aux 1 on/off indicator", 1},
                                       {"Aux2", "AUX2", "Turn Aux 2 On", "Turn Aux 2 Off", "Turn Aux 2 output on/off",
                                        "Aux 2 on/off indicator", 2}},
                          .send = [](uint8_t outputs) { return ecu.Tractor_ABS_D_MiscComponentCtl2(outputs) == 0; }}) {}
