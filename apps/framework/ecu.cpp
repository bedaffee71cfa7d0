#include "apps/framework/ecu.h"

#include "libs/ecu_link/ecu_link_client.h"

EcuFunctions ecu;

EcuFunctions::EcuFunctions() {
#define SKARN_EXPORT(result, name, bytes, params) name = Skarn32::name;
#include "libs/ecu_link/exports.h"
}

bool RequestPermission() { return ecu.Tractor_ABS_D_RequestPermission() == 0; }
