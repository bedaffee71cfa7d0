#include "platform/exports.h"

#include <cstring>

#include "libs/ecu_link/bus_monitor.h"
#include "libs/ecu_link/ecu_families.h"
#include "libs/ecu_link/error_text.h"

#define SKARN_EXPORT DECORATED_EXPORT
#include "libs/ecu_link/exports.h"

namespace {

std::mutex connectionMutex;
std::shared_ptr<EcuLink> connection;

// For a new call. What the control unit has said to the one before isn't about this one, even if it sends nothing.
std::shared_ptr<EcuLink> Connection() {
  EcuLink::WasRefused();
  const std::lock_guard lock(connectionMutex);
  return connection;
}

// Calls the connected control unit; 1 without one.
template <class Operation>
int Ask(const Operation& operation) {
  const auto link = Connection();
  if (!link) return 1;
  const EcuLink::Operation steps(*link);
  try {
    if constexpr (std::is_void_v<decltype(operation(*link))>)
      return operation(*link), 0;
    else
      return operation(*link);
  } catch (const std::exception&) {
    return 1;
  }
}

bool TakesCommands() {
  const auto link = Connection();
  return link && link->Type() != ConnectType::TractorAntilockVariant;
}

// Sets outputs to 0; false when one is missing or nothing is connected, they then stay as they are.
template <class... Outputs>
bool Clear(Outputs*... outputs) {
  if (!(outputs && ...) || !Connection()) return false;
  ((*outputs = {}), ...);
  return true;
}

}  // namespace

#define ASK(call) Ask([&](EcuLink& link) { return link.call; })
#define COMMAND(call) (TakesCommands() ? ASK(call) : 1)

namespace {

template <class... Outputs>
int ReadParameterSet(Outputs*... outputs) {
  if (!(outputs && ...)) return 1;
  uint8_t set[] = {*outputs...};
  const int result = COMMAND(ReadParameterSet(set, sizeof...(outputs)));
  const uint8_t* next = set;
  ((*outputs = *next++), ...);
  return result;
}

}  // namespace

// ---- connection, memory, faults

int _Connect(const char* protocol, WindowHandle window, const char* vendor, int16_t device, ConnectType type,
             TractorAntilockStatus* tractorAntilock, void*, TrailerAbsStatus* trailerAbs,
             TrailerElectronicBrakeStatus* trailerElectronicBrake, BusSuspensionStatus* busSuspension,
             HydraulicAntilockStatus* hydraulicAntilock, HydraulicBrakeStatus* hydraulicBrake,
             LevellingStatus* levelling) {
  if (!protocol || !window || !vendor) return 1;
  std::shared_ptr<EcuLink> link;
  {
    const std::lock_guard lock(connectionMutex);
    if (connection) return 1;
    link = MakeEcuLink(type, {tractorAntilock, trailerAbs, trailerElectronicBrake, busSuspension, hydraulicAntilock,
                              hydraulicBrake, levelling});
    if (!link) return 1;
    connection = link;  // also when it fails: its driver knows the error's text
    const int client = link->Open(std::make_unique<Rp1210Binder>(), {device, protocol, vendor}, window);
    if (client < 0 || client > 127) return client;
  }
  return link->Start();
}

int _Disconnect() {
  std::shared_ptr<EcuLink> link;
  {
    const std::lock_guard lock(connectionMutex);
    link.swap(connection);
  }
  if (link) link->Close();
  return 0;
}

// The callers' buffers are filled with blanks and trimmed, so own texts end without a terminator.
int _GetErrorText(int code, char* buffer, int length) {
  if (!buffer) return 1;
  return Ask([&](EcuLink& link) {
    const char* own = OwnErrorText(code);
    const std::string text = own ? own : code > 0 ? link.DriverErrorText(code) : "";
    const size_t room = std::max(length, 0);
    std::copy_n(text.data(), std::min(room, text.size()), buffer);
    if (code > 0 && !text.empty() && text.size() < room) buffer[text.size()] = 0;
    return 0;
  });
}

int _WasRefused() { return EcuLink::WasRefused(); }
void _ExpectStop(int isExpected) { ASK(ExpectStop(isExpected != 0)); }

int _ReadRAMData(uint8_t address, uint8_t* first, uint8_t* second) {
  return first && second ? ASK(ReadRamData(address, *first, *second)) : 1;
}
int _ReadEEPROMData(uint16_t address, uint8_t* first, uint8_t* second) {
  return first && second ? ASK(ReadEepromData(address, *first, *second)) : 1;
}
int _WriteEEPROMData(uint16_t address, uint8_t first, uint8_t second) {
  return ASK(WriteEepromData(address, first, second));
}
int _FaultLock() { return ASK(Faults().Lock()); }
int _FaultUnlock() { return ASK(Faults().Unlock()); }
int _FaultGetCount() { return ASK(Faults().LockedCount()); }
int _FaultGetData(FaultRecord* records) { return ASK(Faults().CopyAll(records)); }
int _ClearAllFaults() { return ASK(ClearAllFaults()); }
int _ClearKIVFault(uint8_t code, uint8_t fmi) { return COMMAND(ClearFault(code, fmi)); }

// ---- bus monitor

int _BusMonitorOpen() {
  return Ask([](EcuLink&) { return BusMonitor::Instance().Open(); });
}
int _BusMonitorClose() {
  return Ask([](EcuLink&) { return BusMonitor::Instance().Close(); });
}
int _BusMonitorPause() { return 1; }
int _BusMonitorGetData(char* frameText, char* idleText, int omitTime, int omitIdle) {
  return Ask([&](EcuLink&) { return BusMonitor::Instance().GetData(frameText, idleText, omitTime, omitIdle); });
}
int _BusMonitorStartRecord(const char* file, const char* comment, int) {
  if (!file || !comment) return 1;
  return Ask([&](EcuLink&) { return BusMonitor::Instance().StartRecord(file, comment); });
}
int _BusMonitorStopRecord() {
  return Ask([](EcuLink&) { return BusMonitor::Instance().StopRecord(); });
}

// ---- tractor ABS and shared commands

int _Tractor_ABS_D_ATCEnable() { return COMMAND(SetTractionControl(true)); }
int _Tractor_ABS_D_ATCDisable() { return COMMAND(SetTractionControl(false)); }
int _DLL_ECU_ReadComponentId() { return COMMAND(ReadComponentId()); }
int _DLL_ECU_ActivateValve(const ValveCommand* command) {
  return command ? COMMAND(ActivateValve(command->Code, command->Param2, command->Param1)) : 1;
}
int _ZORL_BleedValve(uint8_t step, const char* text) { return text ? COMMAND(BleedValve(step, text)) : 1; }
int _Tractor_ABS_D_Chuff(const ValveCommand* commands, int count) {
  return Ask([&](EcuLink& link) {
    int result = link.Type() == ConnectType::TractorAntilock && (commands || count <= 0) ? 0 : 1;
    for (int i = 0; i < count && result == 0; ++i)
      result = link.ActivateValve(commands[i].Code, commands[i].Param2, commands[i].Param1);
    return result;
  });
}
int _Tractor_ABS_D_MiscComponentCtl(uint8_t code) { return COMMAND(MiscComponentControl(code)); }
int _Tractor_ABS_D_MiscComponentCtl2(uint8_t code) { return COMMAND(MiscComponentControl2(code)); }
int _Tractor_ABS_D_EngineDatalink(uint8_t first, uint8_t second) { return COMMAND(EngineDataLink(first, second)); }
int _Tractor_ABS_D_RequestPermission() { return COMMAND(RequestPermission()); }
int _Tractor_ESCRequest(uint8_t request) { return COMMAND(StabilityControlRequest(request)); }
int _EnableBroadcast() { return COMMAND(SetBroadcast(true)); }
int _DisableBroadcast() { return COMMAND(SetBroadcast(false)); }
int _ResetLearnedComponents() { return COMMAND(ResetLearnedComponents()); }
int _QuitSecurityAccess() { return COMMAND(QuitSecurityAccess()); }

// ---- trailer ABS

int _Trailer_ABS_AwaitValve() { return COMMAND(AwaitValve()); }
void _Trailer_ABS_NKT_ReadStaticData() { COMMAND(ReadStaticData()); }
int _Trailer_ABS_NKT_WriteServiceKm(double km) { return COMMAND(WriteServiceKm(km)); }
int _Trailer_ABS_NKT_ReadRevsPerMile() { return COMMAND(ReadRevsPerMile()); }
int _Trailer_ABS_NKT_WriteRevsPerMile(double revolutions) { return COMMAND(WriteRevsPerMile(revolutions)); }
void _Trailer_ABS_NKT_GetNotebookSize(int* size) {
  if (size) COMMAND(GetNotebookSize(*size));
}
int _Trailer_ABS_NKT_ReadNotebook(int offset, uint8_t* first, uint8_t* second) {
  return Clear(first, second) ? COMMAND(ReadNotebook(offset, *first, *second)) : 1;
}
int _Trailer_ABS_NKT_WriteNotebook(int offset, uint8_t first, uint8_t second) {
  return COMMAND(WriteNotebook(offset, first, second));
}
int _Trailer_ABS_NKT_ReadReconfigure(uint8_t* first, uint8_t* second) {
  return Clear(first, second) ? COMMAND(ReadReconfigure(*first, *second)) : 1;
}
int _Trailer_ABS_NKT_WriteReconfigure(uint8_t value) { return COMMAND(WriteReconfigure(value)); }
int _Trailer_ABS_NKT_FixChecksum15() { return COMMAND(FixChecksum15()); }
int _Trailer_ABS_NKT_DownloadTioFile(const char* file) { return file ? COMMAND(DownloadTioFile(file)) : 1; }
int _Trailer_ABS_KWP_SwitchDiagMode(uint8_t mode) { return COMMAND(SwitchDiagMode(mode)); }
int _Trailer_ABS_KWP_Gateway(uint8_t value) { return COMMAND(KwpGateway(value)); }
int _Trailer_ABS_KWP_Reconfigure(uint8_t value) { return COMMAND(KwpReconfigure(value)); }
int _Trailer_ABS_KWP_UpdateChecksums() { return COMMAND(UpdateChecksums()); }
int _Trailer_ABS_KWP_WriteMemoryByWordLocId(uint8_t idHigh, uint8_t idLow, uint8_t high, uint8_t low, uint8_t length) {
  return COMMAND(WriteMemoryByWordLocId(idHigh << 8 | idLow, high, low, length));
}
int _Trailer_ABS_KWP_ReadMemoryByWordLocId(uint8_t idHigh, uint8_t idLow, uint8_t* high, uint8_t* low, uint8_t length) {
  return Clear(high, low) ? COMMAND(ReadMemoryByWordLocId(idHigh << 8 | idLow, *high, *low, length)) : 1;
}
int _Trailer_ABS_KWP_GetNotebookSize(uint8_t* startHigh, uint8_t* startLow, int* size) {
  return Clear(startHigh, startLow, size) ? COMMAND(KwpGetNotebookSize(*startHigh, *startLow, *size)) : 1;
}
int _Trailer_ABS_KWP_ReadServiceKm() { return COMMAND(KwpReadServiceKm()); }
int _Trailer_ABS_KWP_WriteServiceKm(double km) { return COMMAND(KwpWriteServiceKm(km)); }
int _Trailer_ABS_KWP_WriteRevsPerMile(double front, double rear, double third, double fourth) {
  return COMMAND(KwpWriteRevsPerMile(front, rear, third, fourth));
}

// ---- KWP services

int _Trailer_ABS_KWP_StartSession(uint8_t session) { return COMMAND(StartSession(session)); }
int _Trailer_ABS_KWP_StopSession() { return COMMAND(StopSession()); }
int _Trailer_ABS_KWP_Password() { return COMMAND(Password()); }
int _Trailer_ABS_KWP_WriteMemoryByAddress(uint8_t addressHigh, uint8_t addressMiddle, uint8_t addressLow, uint8_t high,
                                          uint8_t low) {
  return COMMAND(WriteMemoryByAddress(addressHigh, addressMiddle, addressLow, high, low));
}
int _Trailer_ABS_KWP_ReadMemoryByAddress(uint8_t addressHigh, uint8_t addressMiddle, uint8_t addressLow, uint8_t* high,
                                         uint8_t* low) {
  return Clear(high, low) ? COMMAND(ReadMemoryByAddress(addressHigh, addressMiddle, addressLow, *high, *low)) : 1;
}

// ---- trailer EBS

int _Trailer_ABS_KWP_WriteMemoryByLocId(uint8_t id, uint8_t length, const uint8_t* data) {
  return data || length == 0 ? COMMAND(WriteMemoryByLocId(id, length, data)) : 1;
}
int _Trailer_ABS_KWP_IOControlByLocId(uint8_t id, uint8_t length, uint8_t* data) {
  return data ? COMMAND(IoControlByLocId(id, length, data)) : 1;
}
int _Trailer_ABS_KWP_StartRoutineByLocId(uint8_t routine, uint8_t length, const uint8_t* data) {
  return data || length == 0 ? COMMAND(StartRoutineByLocId(routine, length, data)) : 1;
}
int _Trailer_QRV_ReadDataByLocId(uint8_t id, uint8_t* length, uint8_t* data) {
  return data && Clear(length) ? COMMAND(ReadDataByLocId(id, *length, data)) : 1;
}
int _Trailer_ABS_NKT_DeleteVXLData(uint8_t section) { return COMMAND(DeleteVxlData(section)); }
int _Trailer_QRV_UploadVXLData(uint8_t section, int count, int) { return COMMAND(UploadVxlData(section, count)); }
int _Trailer_QRV_UploadData(const char* file) { return COMMAND(UploadData(file ? file : "")); }
int _Trailer_QRV_ExportVXLData(const char* file) { return COMMAND(ExportVxlData(file ? file : "")); }
void _Trailer_QRV_StopLightActivation(uint8_t first, uint8_t second) { COMMAND(ActivateStopLight(first, second)); }

// ---- hydraulic power brake

int _JEXU_ActivateParkBrake(uint8_t action) { return COMMAND(ActivateParkBrake(action)); }
void _JEXU_PauseDynamic() { COMMAND(PauseDynamic(true)); }
void _JEXU_ResumeDynamic() { COMMAND(PauseDynamic(false)); }
int _JEXU_ClearCounter(uint8_t counter) { return COMMAND(ClearCounter(counter)); }
int _JEXU_ReadPumpMotorHours(double* front, double* rear) {
  return Clear(front, rear) ? COMMAND(ReadPumpMotorHours(*front, *rear)) : 1;
}
int _JEXU_ReadBrakeEventCounters(double* total, int* second, int* third) {
  return Clear(total, second, third) ? COMMAND(ReadBrakeEventCounters(*total, *second, *third)) : 1;
}
int _JEXU_ReadCounter(uint8_t counter, int* value) { return Clear(value) ? COMMAND(ReadCounter(counter, *value)) : 1; }
int _JEXU_ReadParkBrakeCounter(double* value) { return Clear(value) ? COMMAND(ReadParkBrakeCounter(*value)) : 1; }
int _JEXU_ReadHardwareParameter(int* value) { return Clear(value) ? COMMAND(ReadHardwareParameter(*value)) : 1; }
int _JEXU_ReadPreChargePressure(uint8_t selector, int* value) {
  return Clear(value) ? COMMAND(ReadPreChargePressure(selector, *value)) : 1;
}
int _JEXU_ReadAirGapSize(uint8_t selector, int* value) {
  return Clear(value) ? COMMAND(ReadAirGapSize(selector, *value)) : 1;
}
int _JEXU_DrainReservoir(uint8_t value) { return COMMAND(DrainReservoir(value)); }
int _JEXU_ReadSystemCheckStatus(uint8_t* status) { return Clear(status) ? COMMAND(ReadSystemCheckStatus(*status)) : 1; }
int _JEXU_WriteSystemCheckStatus(uint8_t status) { return COMMAND(WriteSystemCheckStatus(status)); }
int _JEXU_ReadParmSetNum(uint8_t* a, uint8_t* b, uint8_t* c, uint8_t* d, uint8_t* e) {
  return Clear(a) ? ReadParameterSet(a, b, c, d, e) : 1;
}
int _JEXU_ReadParmSet2(uint8_t* a, uint8_t* b, uint8_t* c, uint8_t* d, uint8_t* e, uint8_t* f, uint8_t* g, uint8_t* h,
                       uint8_t* i, uint8_t* j) {
  return ReadParameterSet(a, b, c, d, e, f, g, h, i, j);
}
int _JEXU_WriteParmSet(uint8_t first, uint8_t second, uint8_t third, uint8_t fourth, uint8_t fifth) {
  return COMMAND(WriteParameterSet({first, second, third, fourth, fifth}));
}
int _JEXU_WriteParmSet2(uint8_t count, const uint8_t* data) {
  return data ? COMMAND(WriteParameterSet2(data, count)) : 1;
}
int _JEXU_ReadFreezeFrameData(uint8_t code, uint8_t characterisation) {
  return COMMAND(ReadFreezeFrameData(code, characterisation));
}
int _JEXU_DepleteAccumulators(uint8_t value) { return COMMAND(DepleteAccumulators(value)); }

// ---- levelling, bus suspension, reset

int _KIV_Calibrate(uint8_t value) { return COMMAND(Calibrate(value)); }
int _KIV_CalResult(uint8_t* result) { return Clear(result) ? COMMAND(ReadCalibrationResult(*result)) : 1; }
int _KIV_RaiseLower(uint8_t action, uint8_t parameter) { return COMMAND(RaiseLower(action, parameter)); }
int _ResetECU() { return COMMAND(ResetEcu()); }
int _SOVA_ActivateOutput(uint8_t first, uint8_t second, uint8_t third) {
  return COMMAND(ActivateOutput(first, second, third));
}
int _SOVA_StoreHeightSensor() { return COMMAND(StoreHeightSensor()); }
