#include "apps/framework/link/ecu.h"

#include "apps/framework/link/link.h"
#include "libs/ecu_link/ecu_link_client.h"

namespace {

thread_local int exemptions = 0;

template <class Result, class... Arguments>
void GuardOne(std::function<Result(Arguments...)>& function, int failure = 1) {
  function = [send = std::move(function), failure](Arguments... arguments) {
    return MaySend() || exemptions > 0 ? send(arguments...) : Result(failure);
  };
}

void Guard(auto&... functions) { (GuardOne(functions), ...); }

}  // namespace

ToWhoeverAnswers::ToWhoeverAnswers() { ++exemptions; }
ToWhoeverAnswers::~ToWhoeverAnswers() { --exemptions; }

EcuFunctions ecu;

EcuFunctions::EcuFunctions() {
#define SKARN_EXPORT(result, name, bytes, params) name = Skarn32::name;
#include "libs/ecu_link/exports.h"

  // What moves or drives.
  Guard(DLL_ECU_ActivateValve, ZORL_BleedValve, Tractor_ABS_D_Chuff, Tractor_ABS_D_MiscComponentCtl,
        Tractor_ABS_D_MiscComponentCtl2, Tractor_ABS_D_EngineDatalink, Tractor_ABS_D_ATCEnable,
        Tractor_ABS_D_ATCDisable, Tractor_ESCRequest, Trailer_ABS_KWP_StartRoutineByLocId,
        Trailer_QRV_StopLightActivation, JEXU_ActivateParkBrake, JEXU_DrainReservoir, JEXU_DepleteAccumulators,
        KIV_RaiseLower, SOVA_ActivateOutput, ResetECU);
  // What writes or erases.
  Guard(WriteEEPROMData, ClearAllFaults, ClearKIVFault, ResetLearnedComponents, Trailer_ABS_NKT_WriteServiceKm,
        Trailer_ABS_NKT_WriteRevsPerMile, Trailer_ABS_NKT_WriteNotebook, Trailer_ABS_NKT_WriteReconfigure,
        Trailer_ABS_NKT_DownloadTioFile, Trailer_ABS_NKT_DeleteVXLData, Trailer_ABS_KWP_Gateway,
        Trailer_ABS_KWP_Reconfigure, Trailer_ABS_KWP_UpdateChecksums, Trailer_ABS_KWP_WriteMemoryByWordLocId,
        Trailer_ABS_KWP_WriteServiceKm, Trailer_ABS_KWP_WriteRevsPerMile, Trailer_ABS_KWP_WriteMemoryByAddress,
        Trailer_ABS_KWP_WriteMemoryByLocId, JEXU_ClearCounter, JEXU_WriteSystemCheckStatus, JEXU_WriteParmSet,
        JEXU_WriteParmSet2, KIV_Calibrate, SOVA_StoreHeightSensor);
  constexpr int CommunicationError = 4;
  GuardOne(Trailer_ABS_NKT_FixChecksum15, CommunicationError);
}

bool RequestPermission() { return ecu.Tractor_ABS_D_RequestPermission() == 0; }

bool ActivateValve(uint8_t code, uint8_t param1, uint8_t param2) {
  const ValveCommand command{code, param1, param2};
  return ecu.DLL_ECU_ActivateValve(&command) == 0;
}

bool SwitchComponent(uint8_t code) { return ecu.Tractor_ABS_D_MiscComponentCtl(code) == 0; }
