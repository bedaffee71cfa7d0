#include "apps/framework/link/ecu.h"

#include "apps/framework/link/commands.h"
#include "apps/framework/link/link.h"
#include "libs/ecu_link/ecu_link_client.h"

namespace {

thread_local int exemptions = 0;

template <class Result, class... Arguments>
void GuardOne(std::function<Result(Arguments...)>& function, int failure = 1) {
  function = [send = std::move(function), failure](Arguments... arguments) {
    if (MaySend() || exemptions > 0) return send(arguments...);
    ecu.WasRefused();  // what it tells is about an earlier call
    return Result(failure);
  };
}

void Guard(auto&... functions) { (GuardOne(functions), ...); }

template <class... Arguments>
void ResumeOne(std::function<int(Arguments...)>& function) {
  function = [send = std::move(function)](Arguments... arguments) {
    while (true) {
      const Commands::StopWatch stops;
      const LinkWatch link;  // another vehicle may be there when the stops have gone out
      const int result = send(arguments...);
      if (result == 0 || !stops.HasCut() || link.WasLost()) return result;
    }
  };
}

void Resume(auto&... functions) { (ResumeOne(functions), ...); }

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
        KIV_RaiseLower, SOVA_ActivateOutput);
  GuardOne(ResetECU, ResetNotSent);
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
  // What a stop may cut short and harms nobody when it is sent again.
  Resume(ReadRAMData, ReadEEPROMData, WriteEEPROMData, Tractor_ABS_D_RequestPermission, Trailer_ABS_KWP_StartSession,
         Trailer_ABS_KWP_Password, Trailer_ABS_KWP_ReadMemoryByAddress, Trailer_ABS_KWP_WriteMemoryByAddress);
}

Answer AnswerTo(int result) {
  return result == 0 ? Answer::Accepted : ecu.WasRefused() ? Answer::Refused : Answer::None;
}

Answer RequestAccess() { return AnswerTo(ecu.Tractor_ABS_D_RequestPermission()); }

bool ActivateValve(uint8_t code, uint8_t param1, uint8_t param2) {
  const ValveCommand command{code, param1, param2};
  return ecu.DLL_ECU_ActivateValve(&command) == 0;
}

bool SwitchComponent(uint8_t code) { return ecu.Tractor_ABS_D_MiscComponentCtl(code) == 0; }
