#pragma once

#include <cstdint>
#include <span>

// A request to the radar sensor's control unit. The positive answer begins with the request's first byte + 0x40.
struct Service {
  struct Head {
    template <class... Byte>
    constexpr Head(Byte... byte) : bytes{uint8_t(byte)...}, size(sizeof...(byte)) {}
    operator std::span<const uint8_t>() const { return {bytes, size}; }
    uint8_t bytes[4];
    uint8_t size;
  };

  Head request;
  int length = 0;                 // of the record that is read, or written behind the request
  int echoes = 1;                 // bytes of the request behind the first that the answer repeats
  int result = 0;                 // which byte of the answer is the call's result; a read answers its record's length
  int speed = 250;                // kbit/s that the connection must have; 0: any
  bool argumentsFirst = false;    // a wrong argument is told before a missing connection
  bool keepsErrorRecord = false;  // a refusal brings the control unit's error record into errors.log
  bool anyRefusal = false;        // one that names another service counts too
  int otherLength = 0;            // of a shorter record that is read too
};

namespace Services {

constexpr Service StartDiagSession = {.request = {0x10}, .result = 1, .speed = 0};
constexpr Service StopDiagSession = {.request = {0x20}, .echoes = 0, .speed = 0};
constexpr Service ResetECU = {.request = {0x11}, .echoes = 0, .result = 1, .speed = 0};
constexpr Service TesterPresent = {.request = {0x3E, 0x01}, .echoes = 0, .anyRefusal = true};
constexpr Service RequestSecurityAccess = {.request = {0x27}, .result = 1};
constexpr Service SendKey2B = {
    .request = {0x27}, .length = 11, .result = 2, .argumentsFirst = true, .keepsErrorRecord = true};
constexpr Service SendKey4B = {.request = {0x27}, .length = 5, .result = 2, .argumentsFirst = true};

constexpr Service ReadDiagID500K = {.request = {0x22, 0xF1, 0xF2}, .echoes = 2, .speed = 500};
constexpr Service ReadDiagID250KNewUnit = {{0x1A, 0x8C}};
constexpr Service ReadDiagID250KOldUnit = {{0x22, 0xF1, 0xF2}};

constexpr Service ReadProductionDataNewUnit = {{0x1A, 0x8A}, 28};
constexpr Service ReadProductionDataOldUnit = {{0x22, 0xF1, 0xF0}, 28};
constexpr Service ReadBootbankSoftwareVers = {{0x1A, 0x8E}, 10};
constexpr Service ReadAppSoftwareVers = {{0x1A, 0x95}, 10};
constexpr Service ReadFlashProgWorkshopCode = {.request = {0x1A, 0x98}, .length = 8, .otherLength = 5};
constexpr Service ReadFlashProgAccessDate = {{0x1A, 0x99}, 4};
constexpr Service ReadDURNO_EOLWorkshopCode = {.request = {0x21, 0xB0}, .length = 8, .otherLength = 5};
constexpr Service ReadDURNO_EOLAccessDate = {{0x21, 0xB1}, 4};
constexpr Service ReadAppParameterBlock1NewUnit = {{0x21, 0x20}, 16};
constexpr Service ReadAppParameterBlock1OldUnit = {{0x22, 0xF1, 0xF6}, 16};
constexpr Service ReadAppParameterBlock2 = {{0x21, 0x21}, 9};
constexpr Service ReadAppParameterBlock3NewUnit = {{0x21, 0x22}, 9};
constexpr Service ReadAppParameterBlock3OldUnit = {{0x22, 0xF1, 0xF7}, 9};
constexpr Service ReadAppParameterBlock4 = {{0x21, 0x23}, 17};
constexpr Service ReadCMSEventLog = {{0x21, 0x30}, 17};
constexpr Service ReadSensorPositionNewUnit = {{0x21, 0x01}, 2};
constexpr Service ReadSensorPositionOldUnit = {{0x22, 0xF1, 0xF4}, 2};
constexpr Service ReadConnectorOrientationNewUnit = {{0x21, 0x02}, 1};
constexpr Service ReadConnectorOrientationOldUnit = {{0x22, 0xF1, 0xF5}, 1};
constexpr Service ReadSpeedCorrectionValue = {{0x21, 0x03}, 1};
constexpr Service ReadYawRateOffsetNewUnit = {{0x21, 0x15}, 2};
constexpr Service ReadYawRateOffsetOldUnit = {{0x22, 0x1D, 0x05}, 2};
constexpr Service ReadYawRateQualityNewUnit = {{0x21, 0x16}, 1};
constexpr Service ReadYawRateQualityOldUnit = {{0x22, 0x1D, 0x03}, 1};
constexpr Service ReadECUTempNewUnit = {{0x21, 0x17}, 1};
constexpr Service ReadECUTempOldUnit = {{0x22, 0x1D, 0x04}, 2};
constexpr Service ReadVoltageNewUnit = {{0x21, 0x18}, 1};
constexpr Service ReadVoltageOldUnit = {{0x22, 0x20, 0x00}, 2};
constexpr Service ReadHorizMisalignAngle = {{0x21, 0x19}, 2};

constexpr Service ReadAllFaults = {.request = {0x18, 0x02, 0xFF, 0xFF}, .echoes = 0, .result = 1};
constexpr Service ReadStatusOfDTC = {.request = {0x17}, .echoes = 0, .result = 1};
constexpr Service ClearDiagnosticInformation = {{0x14, 0xFF, 0xFF}};

constexpr Service WriteFingerprintDate = {.request = {0x3B, 0xB1}, .length = 4, .result = 1, .argumentsFirst = true};
constexpr Service WriteFingerprintID = {.request = {0x3B, 0xB0}, .length = 8, .result = 1, .argumentsFirst = true};
constexpr Service WriteProductionData = {
    .request = {0x2E, 0xF1, 0xF0}, .length = 28, .result = 2, .speed = 500, .argumentsFirst = true};
constexpr Service ResetApplicationStatus = {.request = {0x3B, 0xFC, 0xFF}, .echoes = 0, .speed = 500};
constexpr Service ResetWrongKeyCounter = {{0x3B, 0xFC, 0xFF}};
constexpr Service SetDiagProtectLevel = {{0x3B, 0xFD, 0xFF}};
constexpr Service SetKWPFunctionalAddress = {{0x3B, 0xFB, 0xFF}};
constexpr Service LockADCBoot = {{0x3B, 0xFB}, 2};
constexpr Service SetDiagParameters = {{0x3B, 0xA0}, 3};
constexpr Service WriteDURNOBootBlock1 = {{0x3B, 0xA2}, 8};
constexpr Service WriteDURNOBootBlock2 = {{0x3B, 0xA3}, 13};
constexpr Service SetSensorPosition = {{0x3B, 0x01}, 2};
constexpr Service SetSensorOrientation = {{0x3B, 0x02}, 1};
constexpr Service WriteAppParameterBlock1 = {{0x3B, 0x20}, 16};
constexpr Service WriteAppParameterBlock1OldUnit = {{0x2E, 0xF1, 0xF6}, 16};
constexpr Service WriteAppParameterBlock2 = {{0x3B, 0x21}, 9};
constexpr Service WriteAppParameterBlock3 = {{0x3B, 0x22}, 9};
constexpr Service WriteAppParameterBlock4 = {{0x3B, 0x23}, 17};
constexpr Service ResetCMSEventLog = {{0x3B, 0x30}, 17};
constexpr Service WriteDurnoBootData = {.request = {0x2E, 0xF1, 0xF4}, .length = 26, .echoes = 2, .speed = 500};
constexpr Service WriteDataByLocID = {.request = {0x3B}, .length = 48, .result = 1, .argumentsFirst = true};

constexpr Service RequestDownload = {.request = {0x34}, .echoes = 0, .result = 1, .speed = 0};
constexpr Service TransferData = {.request = {0x36}, .echoes = 0, .speed = 0, .keepsErrorRecord = true};
constexpr Service RequestTransferExit = {.request = {0x37}, .echoes = 0, .speed = 0};
constexpr Service ReadErrorRecord = {.request = {0x21, 0xFE}, .speed = 0};

}  // namespace Services
