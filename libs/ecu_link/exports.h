// The functions of the ECU link library, a list for whoever defines SKARN_EXPORT(result, Name, bytes, (parameters)).
// CMake reads it too, so each entry starts at the beginning of a line. A result is 0 on success and 1 otherwise unless
// the name says otherwise; a pointer to a plain value is filled by the library.

// clang-format off

// Connection, memory, faults
SKARN_EXPORT(int, Connect, 52, (const char* protocol, WindowHandle window, const char* vendor, int16_t device, ConnectType type, TractorAntilockStatus*, void* spare, TrailerAbsStatus*, TrailerElectronicBrakeStatus*, BusSuspensionStatus*, HydraulicAntilockStatus*, HydraulicBrakeStatus*, LevellingStatus*))
SKARN_EXPORT(int, Disconnect, 0, ())
SKARN_EXPORT(int, WasRefused, 0, ())  // 1: the control unit has refused what the calling thread sent last; told once
SKARN_EXPORT(void, ExpectStop, 4, (int isExpected))  // until it is withdrawn, commands but stops fail at once
SKARN_EXPORT(int, GetErrorText, 12, (int code, char* buffer, int length))
SKARN_EXPORT(int, ReadRAMData, 12, (uint8_t address, uint8_t* first, uint8_t* second))
SKARN_EXPORT(int, ReadEEPROMData, 12, (uint16_t address, uint8_t* first, uint8_t* second))
SKARN_EXPORT(int, WriteEEPROMData, 12, (uint16_t address, uint8_t first, uint8_t second))
SKARN_EXPORT(int, FaultLock, 0, ())
SKARN_EXPORT(int, FaultUnlock, 0, ())
SKARN_EXPORT(int, FaultGetCount, 0, ())
SKARN_EXPORT(int, FaultGetData, 4, (FaultRecord* records))
SKARN_EXPORT(int, ClearAllFaults, 0, ())
SKARN_EXPORT(int, ClearKIVFault, 8, (uint8_t code, uint8_t fmi))

// Bus monitor
SKARN_EXPORT(int, BusMonitorOpen, 0, ())
SKARN_EXPORT(int, BusMonitorClose, 0, ())
SKARN_EXPORT(int, BusMonitorPause, 0, ())
SKARN_EXPORT(int, BusMonitorGetData, 16, (char* frameText, char* idleText, int omitTime, int omitIdle))
SKARN_EXPORT(int, BusMonitorStartRecord, 12, (const char* file, const char* comment, int ignored))
SKARN_EXPORT(int, BusMonitorStopRecord, 0, ())

// Tractor ABS and commands that several families share
SKARN_EXPORT(int, Tractor_ABS_D_ATCEnable, 0, ())
SKARN_EXPORT(int, Tractor_ABS_D_ATCDisable, 0, ())
SKARN_EXPORT(int, DLL_ECU_ReadComponentId, 0, ())
SKARN_EXPORT(int, DLL_ECU_ActivateValve, 4, (const ValveCommand* command))
SKARN_EXPORT(int, ZORL_BleedValve, 8, (uint8_t step, const char* text))
SKARN_EXPORT(int, Tractor_ABS_D_Chuff, 8, (const ValveCommand* commands, int count))
SKARN_EXPORT(int, Tractor_ABS_D_MiscComponentCtl, 4, (uint8_t code))
SKARN_EXPORT(int, Tractor_ABS_D_MiscComponentCtl2, 4, (uint8_t code))
SKARN_EXPORT(int, Tractor_ABS_D_EngineDatalink, 8, (uint8_t first, uint8_t second))
SKARN_EXPORT(int, Tractor_ABS_D_RequestPermission, 0, ())
SKARN_EXPORT(int, Tractor_ESCRequest, 4, (uint8_t request))
SKARN_EXPORT(int, EnableBroadcast, 0, ())
SKARN_EXPORT(int, DisableBroadcast, 0, ())
SKARN_EXPORT(int, ResetLearnedComponents, 0, ())
SKARN_EXPORT(int, QuitSecurityAccess, 0, ())

// Trailer ABS
SKARN_EXPORT(int, Trailer_ABS_AwaitValve, 0, ())  // 1: the last ActivateValve was refused, after it had counted as done
SKARN_EXPORT(void, Trailer_ABS_NKT_ReadStaticData, 0, ())
SKARN_EXPORT(int, Trailer_ABS_NKT_WriteServiceKm, 8, (double km))
SKARN_EXPORT(int, Trailer_ABS_NKT_ReadRevsPerMile, 0, ())
SKARN_EXPORT(int, Trailer_ABS_NKT_WriteRevsPerMile, 8, (double revolutions))
SKARN_EXPORT(void, Trailer_ABS_NKT_GetNotebookSize, 4, (int* size))
SKARN_EXPORT(int, Trailer_ABS_NKT_ReadNotebook, 12, (int offset, uint8_t* first, uint8_t* second))
SKARN_EXPORT(int, Trailer_ABS_NKT_WriteNotebook, 12, (int offset, uint8_t first, uint8_t second))
SKARN_EXPORT(int, Trailer_ABS_NKT_ReadReconfigure, 8, (uint8_t* first, uint8_t* second))
SKARN_EXPORT(int, Trailer_ABS_NKT_WriteReconfigure, 4, (uint8_t value))
SKARN_EXPORT(int, Trailer_ABS_NKT_FixChecksum15, 0, ())
SKARN_EXPORT(int, Trailer_ABS_NKT_DownloadTioFile, 4, (const char* file))  // below 0: so many were refused, not all
SKARN_EXPORT(int, Trailer_ABS_KWP_SwitchDiagMode, 4, (uint8_t mode))
SKARN_EXPORT(int, Trailer_ABS_KWP_Gateway, 4, (uint8_t value))
SKARN_EXPORT(int, Trailer_ABS_KWP_Reconfigure, 4, (uint8_t value))
SKARN_EXPORT(int, Trailer_ABS_KWP_UpdateChecksums, 0, ())
SKARN_EXPORT(int, Trailer_ABS_KWP_WriteMemoryByWordLocId, 20, (uint8_t idHigh, uint8_t idLow, uint8_t high, uint8_t low, uint8_t length))
SKARN_EXPORT(int, Trailer_ABS_KWP_ReadMemoryByWordLocId, 20, (uint8_t idHigh, uint8_t idLow, uint8_t* high, uint8_t* low, uint8_t length))
SKARN_EXPORT(int, Trailer_ABS_KWP_GetNotebookSize, 12, (uint8_t* startHigh, uint8_t* startLow, int* size))
SKARN_EXPORT(int, Trailer_ABS_KWP_ReadServiceKm, 0, ())
SKARN_EXPORT(int, Trailer_ABS_KWP_WriteServiceKm, 8, (double km))
SKARN_EXPORT(int, Trailer_ABS_KWP_WriteRevsPerMile, 32, (double front, double rear, double third, double fourth))

// KWP services that several families share
SKARN_EXPORT(int, Trailer_ABS_KWP_StartSession, 4, (uint8_t session))
SKARN_EXPORT(int, Trailer_ABS_KWP_StopSession, 0, ())
SKARN_EXPORT(int, Trailer_ABS_KWP_Password, 0, ())
SKARN_EXPORT(int, Trailer_ABS_KWP_WriteMemoryByAddress, 20, (uint8_t addressHigh, uint8_t addressMiddle, uint8_t addressLow, uint8_t high, uint8_t low))
SKARN_EXPORT(int, Trailer_ABS_KWP_ReadMemoryByAddress, 20, (uint8_t addressHigh, uint8_t addressMiddle, uint8_t addressLow, uint8_t* high, uint8_t* low))

// Trailer EBS
SKARN_EXPORT(int, Trailer_ABS_KWP_WriteMemoryByLocId, 12, (uint8_t id, uint8_t length, const uint8_t* data))
SKARN_EXPORT(int, Trailer_ABS_KWP_IOControlByLocId, 12, (uint8_t id, uint8_t length, uint8_t* data))
SKARN_EXPORT(int, Trailer_ABS_KWP_StartRoutineByLocId, 12, (uint8_t routine, uint8_t length, const uint8_t* data))
SKARN_EXPORT(int, Trailer_QRV_ReadDataByLocId, 12, (uint8_t id, uint8_t* length, uint8_t* data))
SKARN_EXPORT(int, Trailer_ABS_NKT_DeleteVXLData, 4, (uint8_t section))
SKARN_EXPORT(int, Trailer_QRV_UploadVXLData, 12, (uint8_t section, int count, int ignored))
SKARN_EXPORT(int, Trailer_QRV_UploadData, 4, (const char* file))
SKARN_EXPORT(int, Trailer_QRV_ExportVXLData, 4, (const char* file))
SKARN_EXPORT(void, Trailer_QRV_StopLightActivation, 8, (uint8_t first, uint8_t second))

// Hydraulic power brake
SKARN_EXPORT(int, JEXU_ActivateParkBrake, 4, (uint8_t action))
SKARN_EXPORT(void, JEXU_PauseDynamic, 0, ())
SKARN_EXPORT(void, JEXU_ResumeDynamic, 0, ())
SKARN_EXPORT(int, JEXU_ClearCounter, 4, (uint8_t counter))
SKARN_EXPORT(int, JEXU_ReadPumpMotorHours, 8, (double* front, double* rear))
SKARN_EXPORT(int, JEXU_ReadBrakeEventCounters, 12, (double* total, int* second, int* third))
SKARN_EXPORT(int, JEXU_ReadCounter, 8, (uint8_t counter, int* value))
SKARN_EXPORT(int, JEXU_ReadParkBrakeCounter, 4, (double* value))
SKARN_EXPORT(int, JEXU_ReadHardwareParameter, 4, (int* value))
SKARN_EXPORT(int, JEXU_ReadPreChargePressure, 8, (uint8_t selector, int* value))
SKARN_EXPORT(int, JEXU_ReadAirGapSize, 8, (uint8_t selector, int* value))
SKARN_EXPORT(int, JEXU_DrainReservoir, 4, (uint8_t value))
SKARN_EXPORT(int, JEXU_ReadSystemCheckStatus, 4, (uint8_t* status))
SKARN_EXPORT(int, JEXU_WriteSystemCheckStatus, 4, (uint8_t status))
SKARN_EXPORT(int, JEXU_ReadParmSetNum, 20, (uint8_t* first, uint8_t* second, uint8_t* third, uint8_t* fourth, uint8_t* fifth))
SKARN_EXPORT(int, JEXU_ReadParmSet2, 40, (uint8_t*, uint8_t*, uint8_t*, uint8_t*, uint8_t*, uint8_t*, uint8_t*, uint8_t*, uint8_t*, uint8_t*))
SKARN_EXPORT(int, JEXU_WriteParmSet, 20, (uint8_t first, uint8_t second, uint8_t third, uint8_t fourth, uint8_t fifth))
SKARN_EXPORT(int, JEXU_WriteParmSet2, 8, (uint8_t count, const uint8_t* data))
SKARN_EXPORT(int, JEXU_ReadFreezeFrameData, 8, (uint8_t code, uint8_t characterisation))
SKARN_EXPORT(int, JEXU_DepleteAccumulators, 4, (uint8_t value))

// Levelling, bus suspension, reset
SKARN_EXPORT(int, KIV_Calibrate, 4, (uint8_t value))
SKARN_EXPORT(int, KIV_CalResult, 4, (uint8_t* result))
SKARN_EXPORT(int, KIV_RaiseLower, 8, (uint8_t action, uint8_t parameter))
SKARN_EXPORT(int, ResetECU, 0, ())
SKARN_EXPORT(int, SOVA_ActivateOutput, 12, (uint8_t first, uint8_t second, uint8_t third))
SKARN_EXPORT(int, SOVA_StoreHeightSensor, 0, ())

// clang-format on
#undef SKARN_EXPORT
