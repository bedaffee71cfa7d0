#include "platform/exports.h"

#include <cstring>

#include "libs/can_diag/diag_engine.h"
#include "libs/can_diag/records.h"
#include "libs/rp1210/ecu_settings.h"

#define OSTREL_EXPORT DECORATED_EXPORT
#define OSTREL_PLAIN PLAIN_EXPORT
#include "libs/can_diag/exports.h"

// Exported for callers outside the suite, who only make and copy it.
class __attribute__((visibility("default"))) COstrel {
 public:
  COstrel();
  COstrel& operator=(const COstrel&);
};
COstrel::COstrel() {}
COstrel& COstrel::operator=(const COstrel&) { return *this; }

namespace {

constexpr const char* RawInterface = "Noregon DLA+PLC";

DiagEngine& Engine() {
  static DiagEngine engine([] { return std::make_unique<Rp1210Binder>(Rp1210Binder::EntryPoints::MessagesOnly); });
  return engine;
}

int32_t ConnectRaw() { return Engine().Connect(RawAdapter) < 0 ? RawResult::NotConnected : RawResult::Success; }

int32_t CopyText(char* buffer, const char* text) {
  strcpy(buffer, text);
  return 0;
}

// 1 when the settings have no such rule.
int32_t CalculateKey(const char* family, const QString& rule, int size, uint32_t seed, int32_t* key) {
  *key = 0;
  Bytes bytes;
  for (int i = 0; i < size; ++i) bytes.push_back(seed >> 8 * i);
  const auto result = EcuSettings(family).Key(bytes, rule);
  if (!result) return 1;
  for (int i = 0; i < size; ++i) *key |= int32_t(uint32_t((*result)[i]) << 8 * i);
  return 0;
}

QString Level(int32_t level) { return QString::number(uint32_t(level), 16).toUpper(); }

}  // namespace

int32_t Connect(int32_t nameLength, const char* adapter, int32_t speed) {
  return Engine().Connect({nameLength, adapter, speed});
}
int32_t Disconnect() { return Engine().Disconnect(); }
int32_t _GetStatus(int32_t selector) { return Engine().GetStatus(selector); }

int32_t StartDiagSession(int32_t mode) { return Engine().Run(Services::StartDiagSession, Bytes{uint8_t(mode)}); }
int32_t StopDiagSession() { return Engine().Run(Services::StopDiagSession); }
int32_t TesterPresent() { return Engine().Run(Services::TesterPresent); }
int32_t ResetECU(int32_t mode) { return Engine().Run(Services::ResetECU, Bytes{uint8_t(mode)}); }

int32_t RequestSecurityAccess2B(int32_t mode, uint32_t* seed) { return Engine().RequestSecurityAccess(mode, 2, seed); }
int32_t RequestSecurityAccess4B(int32_t mode, uint32_t* seed) { return Engine().RequestSecurityAccess(mode, 4, seed); }
int32_t QRV_CalcPassword2(int32_t level, uint32_t seed, int32_t* key) {
  return CalculateKey("RadarSensor", "ShortKey" + Level(level), 2, seed, key);
}
int32_t QRV_CalcPassword4(int32_t level, uint32_t seed, int32_t* key) {
  return CalculateKey("RadarSensor", "Key" + Level(level), 4, seed, key);
}
int32_t SOVA_CalcPassword(uint32_t seed, int32_t* key) {
  CalculateKey("BusSuspension", "Key", 2, seed, key);
  return 0;
}
int32_t ConvertPassword(int32_t key, int32_t* bytes) {
  for (int i = 1; i <= 4; ++i) bytes[i] = key >> 8 * (4 - i);
  return 1;
}

int32_t _ReadDiagID500K() { return Engine().ReadIdentification(Services::ReadDiagID500K); }
int32_t ReadDiagID250KNewUnit() { return Engine().ReadIdentification(Services::ReadDiagID250KNewUnit); }
int32_t ReadDiagID250KOldUnit() { return Engine().ReadIdentification(Services::ReadDiagID250KOldUnit); }

#define READ(name) \
  int32_t name(int32_t length, uint8_t* record) { return Engine().Read(Services::name, length, record); }
READ(ReadProductionDataNewUnit)
READ(ReadProductionDataOldUnit)
READ(ReadBootbankSoftwareVers)
READ(ReadAppSoftwareVers)
READ(ReadFlashProgWorkshopCode)
READ(ReadFlashProgAccessDate)
READ(ReadDURNO_EOLWorkshopCode)
READ(ReadDURNO_EOLAccessDate)
READ(ReadAppParameterBlock1NewUnit)
READ(ReadAppParameterBlock1OldUnit)
READ(ReadAppParameterBlock2)
READ(ReadAppParameterBlock3NewUnit)
READ(ReadAppParameterBlock3OldUnit)
READ(ReadAppParameterBlock4)
READ(ReadCMSEventLog)
READ(ReadSensorPositionNewUnit)
READ(ReadSensorPositionOldUnit)
READ(ReadConnectorOrientationOldUnit)
READ(ReadSpeedCorrectionValue)
READ(ReadYawRateOffsetNewUnit)
READ(ReadYawRateOffsetOldUnit)
READ(ReadYawRateQualityNewUnit)
READ(ReadYawRateQualityOldUnit)
READ(ReadECUTempNewUnit)
READ(ReadECUTempOldUnit)
READ(ReadVoltageNewUnit)
READ(ReadVoltageOldUnit)
READ(ReadHorizMisalignAngle)
// Takes any length and reads its one byte.
int32_t ReadConnectorOrientationNewUnit(int32_t, uint8_t* record) {
  return Engine().Read(Services::ReadConnectorOrientationNewUnit, 1, record);
}

int32_t ReadAllFaults(int32_t length, uint8_t* entries) { return Engine().ReadAllFaults(length, entries); }
int32_t ReadStatusOfDTC(int32_t high, int32_t low, uint8_t* record, int32_t oldUnit) {
  return Engine().ReadStatusOfDTC(high, low, record, uint8_t(oldUnit) != 0);
}
int32_t ClearDiagnosticInformation() { return Engine().Run(Services::ClearDiagnosticInformation); }

#define WRITE(prefix, name) \
  int32_t prefix##name(int32_t length, const uint8_t* record) { return Engine().Write(Services::name, length, record); }
WRITE(, SendKey2B)
WRITE(, SendKey4B)
WRITE(, WriteFingerprintID)
WRITE(_, WriteProductionData)
WRITE(_, WriteDURNOBootBlock1)
WRITE(_, WriteDURNOBootBlock2)
WRITE(, WriteAppParameterBlock1)
WRITE(, WriteAppParameterBlock1OldUnit)
WRITE(_, WriteAppParameterBlock2)
WRITE(_, WriteAppParameterBlock3)
WRITE(, WriteAppParameterBlock4)
WRITE(_, ResetCMSEventLog)
WRITE(_, WriteDurnoBootData)
int32_t WriteFingerprintDate(int32_t length, const uint8_t* record) {
  return Engine().WriteFingerprintDate(length, record);
}
int32_t _WriteDataByLocID(int32_t length, int32_t localId, const uint8_t* record) {
  return Engine().WriteDataByLocID(length, localId, record);
}

int32_t _ResetApplicationStatus() { return Engine().Run(Services::ResetApplicationStatus); }
int32_t _ResetWrongKeyCounter() { return Engine().Run(Services::ResetWrongKeyCounter); }
int32_t _SetDiagProtectLevel() { return Engine().Run(Services::SetDiagProtectLevel); }
int32_t _SetKWPFunctionalAddress() { return Engine().Run(Services::SetKWPFunctionalAddress); }
int32_t _LockADCBoot() { return Engine().WriteFixedBytes(Services::LockADCBoot, "BootLock"); }
int32_t _SetDiagParameters() { return Engine().WriteFixedBytes(Services::SetDiagParameters, "DiagParameters"); }
int32_t _SetSensorPosition(int32_t position) {
  return Engine().Run(Services::SetSensorPosition, Bytes{uint8_t(position >> 8), uint8_t(position)});
}
int32_t _SetSensorOrientation(int32_t orientation) {
  return Engine().Run(Services::SetSensorOrientation, Bytes{uint8_t(orientation)});
}

int32_t _InitializeDownload(int32_t nameLength, const char* file) {
  return Engine().InitializeDownload(nameLength, file);
}
int32_t _RequestDownload(int32_t nameLength, const char* file) { return Engine().RequestDownload(nameLength, file); }

int32_t KWPCANOpenDiagDriver(const char* interfaceName) {
  return interfaceName && strcmp(interfaceName, RawInterface) == 0 ? ConnectRaw() : RawResult::NotConnected;
}
int32_t KWPCANAppVersion(char* text, intptr_t) {
  CopyText(text, "N/A");
  return ConnectRaw();
}
int32_t KWPCANStartCommunication() { return ConnectRaw(); }
int32_t KWPCANSendData(uint8_t* length, uint8_t* message) { return Engine().SendRaw(length, message); }
int32_t KWPCANStopCommunication(intptr_t) {
  Engine().Disconnect();
  return RawResult::Success;
}
int32_t KWPCANCloseDiagDriver() { return KWPCANStopCommunication(0); }
int32_t KWPCANTesterPresent(intptr_t) { return RawResult::Success; }

int32_t ScanUsbInterfaces(UsbInterfaceInfo* interfaces) {
  UsbInterfaceEntry& entry = interfaces->entries[0];
  CopyText(entry.name, RawInterface);
  CopyText(entry.text, "");
  entry.tag = 41;
  interfaces->count = 1;
  return 0;
}

int32_t DiagLibVersion(char* text, intptr_t) { return CopyText(text, "DiagLib V1.0"); }
int32_t GetUsbDllVersion(char* text, intptr_t) { return CopyText(text, "UsbDll V1.0"); }
int32_t GetcFunction(char* text) { return CopyText(text, "K2000OpenDiagDriver"); }
int32_t GetmsgRequest(intptr_t, intptr_t) { return 0; }
int32_t GetmsgResponse(intptr_t, intptr_t) { return 0; }

int32_t K2000AppVersion(intptr_t, intptr_t) { return RawResult::NotProvided; }
int32_t K2000CloseDiagDriver() { return RawResult::NotProvided; }
int32_t K2000OpenDiagDriver(intptr_t, intptr_t, intptr_t) { return RawResult::NotProvided; }
int32_t K2000SendData(intptr_t, intptr_t) { return RawResult::NotProvided; }
int32_t K2000StartCommunication(intptr_t, intptr_t, intptr_t, intptr_t, intptr_t, intptr_t) {
  return RawResult::NotProvided;
}
int32_t K2000StopCommunication() { return RawResult::NotProvided; }
