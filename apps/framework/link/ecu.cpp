#include "apps/framework/link/ecu.h"

#include "libs/ecu_link/ecu_link_client.h"

EcuFunctions ecu;

EcuFunctions::EcuFunctions() {
#define SKARN_EXPORT(result, name, bytes, params) name = Skarn32::name;
#include "libs/ecu_link/exports.h"
}

bool RequestPermission() { return ecu.Tractor_ABS_D_RequestPermission() == 0; }

bool ActivateValve(uint8_t code, uint8_t param1, uint8_t param2) {
  const ValveCommand command{code, param1, param2};
  return ecu.DLL_ECU_ActivateValve(&command) == 0;
}

bool SwitchComponent(uint8_t code) { return ecu.Tractor_ABS_D_MiscComponentCtl(code) == 0; }
