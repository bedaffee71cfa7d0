// The functions of the CAN diagnostic library, a list for whoever defines OSTREL_EXPORT(result, Name, bytes,
// (parameters)) for decorated names and OSTREL_PLAIN(result, Name, (parameters)) for plain ones. CMake reads it too, so
// each entry starts at the beginning of a line.
//
// A result of 0 or more is success. Below 0 is failure: -1 no better reason, -2 a bad argument, -3 the adapter's INI
// file refused the speed, -4 not connected (or otherwise than the call needs), -5 no answer, otherwise minus the
// response code of the control unit or minus the adapter's code. Reads and writes take the exact length of their
// record.

// clang-format off

// Connection. Speeds are 250 and 500 kbit/s.
OSTREL_PLAIN(int32_t, Connect, (int32_t nameLength, const char* adapter, int32_t speed))
OSTREL_PLAIN(int32_t, Disconnect, ())
OSTREL_EXPORT(int32_t, GetStatus, 4, (int32_t selector))

// Session and access. ConvertPassword fills elements 1 to 4 of five; their low bytes are the key's bytes.
OSTREL_PLAIN(int32_t, StartDiagSession, (int32_t mode))
OSTREL_PLAIN(int32_t, StopDiagSession, ())
OSTREL_PLAIN(int32_t, TesterPresent, ())
OSTREL_PLAIN(int32_t, ResetECU, (int32_t mode))
OSTREL_PLAIN(int32_t, RequestSecurityAccess2B, (int32_t mode, uint32_t* seed))
OSTREL_PLAIN(int32_t, RequestSecurityAccess4B, (int32_t mode, uint32_t* seed))
OSTREL_PLAIN(int32_t, SendKey2B, (int32_t length, const uint8_t* modeAndKey))
OSTREL_PLAIN(int32_t, SendKey4B, (int32_t length, const uint8_t* modeAndKey))
OSTREL_PLAIN(int32_t, QRV_CalcPassword2, (int32_t level, uint32_t seed, int32_t* key))
OSTREL_PLAIN(int32_t, QRV_CalcPassword4, (int32_t level, uint32_t seed, int32_t* key))
OSTREL_PLAIN(int32_t, SOVA_CalcPassword, (uint32_t seed, int32_t* key))
OSTREL_PLAIN(int32_t, ConvertPassword, (int32_t key, int32_t* bytes))

// Identification: the value, or 0 after any failure.
OSTREL_EXPORT(int32_t, ReadDiagID500K, 0, ())
OSTREL_PLAIN(int32_t, ReadDiagID250KNewUnit, ())
OSTREL_PLAIN(int32_t, ReadDiagID250KOldUnit, ())

// Records
OSTREL_PLAIN(int32_t, ReadProductionDataNewUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadProductionDataOldUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadBootbankSoftwareVers, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadAppSoftwareVers, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadFlashProgWorkshopCode, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadFlashProgAccessDate, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadDURNO_EOLWorkshopCode, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadDURNO_EOLAccessDate, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadAppParameterBlock1NewUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadAppParameterBlock1OldUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadAppParameterBlock2, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadAppParameterBlock3NewUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadAppParameterBlock3OldUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadAppParameterBlock4, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadCMSEventLog, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadSensorPositionNewUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadSensorPositionOldUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadConnectorOrientationNewUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadConnectorOrientationOldUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadSpeedCorrectionValue, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadYawRateOffsetNewUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadYawRateOffsetOldUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadYawRateQualityNewUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadYawRateQualityOldUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadECUTempNewUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadECUTempOldUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadVoltageNewUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadVoltageOldUnit, (int32_t length, uint8_t* record))
OSTREL_PLAIN(int32_t, ReadHorizMisalignAngle, (int32_t length, uint8_t* record))

// Fault codes. The result is their number. A record takes 24 bytes when the flag is 0 (new units), else 15.
OSTREL_PLAIN(int32_t, ReadAllFaults, (int32_t length, uint8_t* entries))
OSTREL_PLAIN(int32_t, ReadStatusOfDTC, (int32_t high, int32_t low, uint8_t* record, int32_t oldUnit))
OSTREL_PLAIN(int32_t, ClearDiagnosticInformation, ())

// Writes
OSTREL_PLAIN(int32_t, WriteFingerprintDate, (int32_t length, const uint8_t* record))
OSTREL_PLAIN(int32_t, WriteFingerprintID, (int32_t length, const uint8_t* record))
OSTREL_EXPORT(int32_t, WriteProductionData, 8, (int32_t length, const uint8_t* record))
OSTREL_EXPORT(int32_t, ResetApplicationStatus, 0, ())
OSTREL_EXPORT(int32_t, ResetWrongKeyCounter, 0, ())
OSTREL_EXPORT(int32_t, SetDiagProtectLevel, 0, ())
OSTREL_EXPORT(int32_t, LockADCBoot, 0, ())
OSTREL_EXPORT(int32_t, SetDiagParameters, 0, ())
OSTREL_EXPORT(int32_t, WriteDURNOBootBlock1, 8, (int32_t length, const uint8_t* record))
OSTREL_EXPORT(int32_t, WriteDURNOBootBlock2, 8, (int32_t length, const uint8_t* record))
OSTREL_EXPORT(int32_t, SetSensorPosition, 4, (int32_t position))
OSTREL_EXPORT(int32_t, SetSensorOrientation, 4, (int32_t orientation))
OSTREL_PLAIN(int32_t, WriteAppParameterBlock1, (int32_t length, const uint8_t* record))
OSTREL_PLAIN(int32_t, WriteAppParameterBlock1OldUnit, (int32_t length, const uint8_t* record))
OSTREL_EXPORT(int32_t, WriteAppParameterBlock2, 8, (int32_t length, const uint8_t* record))
OSTREL_EXPORT(int32_t, WriteAppParameterBlock3, 8, (int32_t length, const uint8_t* record))
OSTREL_PLAIN(int32_t, WriteAppParameterBlock4, (int32_t length, const uint8_t* record))
OSTREL_EXPORT(int32_t, ResetCMSEventLog, 8, (int32_t length, const uint8_t* record))
OSTREL_EXPORT(int32_t, SetKWPFunctionalAddress, 0, ())
OSTREL_EXPORT(int32_t, WriteDurnoBootData, 8, (int32_t length, const uint8_t* record))
OSTREL_EXPORT(int32_t, WriteDataByLocID, 12, (int32_t length, int32_t localId, const uint8_t* record))

// Flash download of an Intel HEX file. -6: the file can't be read or isn't one run of bytes.
OSTREL_EXPORT(int32_t, InitializeDownload, 8, (int32_t nameLength, const char* file))
OSTREL_EXPORT(int32_t, RequestDownload, 8, (int32_t nameLength, const char* file))

// Raw requests through one fixed adapter, for programs outside the suite
OSTREL_PLAIN(int32_t, KWPCANOpenDiagDriver, (const char* interfaceName))
OSTREL_PLAIN(int32_t, KWPCANAppVersion, (char* text, intptr_t))
OSTREL_PLAIN(int32_t, KWPCANStartCommunication, ())
OSTREL_PLAIN(int32_t, KWPCANSendData, (uint8_t* length, uint8_t* message))
OSTREL_PLAIN(int32_t, KWPCANStopCommunication, (intptr_t))
OSTREL_PLAIN(int32_t, KWPCANCloseDiagDriver, ())
OSTREL_PLAIN(int32_t, KWPCANTesterPresent, (intptr_t))
OSTREL_PLAIN(int32_t, ScanUsbInterfaces, (UsbInterfaceInfo* interfaces))
OSTREL_PLAIN(int32_t, DiagLibVersion, (char* text, intptr_t))
OSTREL_PLAIN(int32_t, GetUsbDllVersion, (char* text, intptr_t))
OSTREL_PLAIN(int32_t, GetcFunction, (char* text))
OSTREL_PLAIN(int32_t, GetmsgRequest, (intptr_t, intptr_t))
OSTREL_PLAIN(int32_t, GetmsgResponse, (intptr_t, intptr_t))
OSTREL_PLAIN(int32_t, K2000AppVersion, (intptr_t, intptr_t))
OSTREL_PLAIN(int32_t, K2000CloseDiagDriver, ())
OSTREL_PLAIN(int32_t, K2000OpenDiagDriver, (intptr_t, intptr_t, intptr_t))
OSTREL_PLAIN(int32_t, K2000SendData, (intptr_t, intptr_t))
OSTREL_PLAIN(int32_t, K2000StartCommunication, (intptr_t, intptr_t, intptr_t, intptr_t, intptr_t, intptr_t))
OSTREL_PLAIN(int32_t, K2000StopCommunication, ())

// clang-format on
#undef OSTREL_EXPORT
#undef OSTREL_PLAIN
