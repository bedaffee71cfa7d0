#pragma once

#include <cstdint>

#include "platform/exports.h"

#define DRIVER_PLAIN PLAIN_EXPORT

DRIVER_PLAIN(int16_t, RP1210_ClientConnect,
             (void* window, int16_t device, const char* protocol, long transmitBuffer, long receiveBuffer,
              int16_t packetizing))
DRIVER_PLAIN(int16_t, RP1210_ClientDisconnect, (int16_t client))
DRIVER_PLAIN(int16_t, RP1210_ReadMessage, (int16_t client, uint8_t* buffer, int16_t size, int16_t block))
DRIVER_PLAIN(int16_t, RP1210_SendMessage,
             (int16_t client, const uint8_t* message, int16_t size, int16_t notify, int16_t block))
DRIVER_PLAIN(int16_t, RP1210_SendCommand, (int16_t command, int16_t client, const uint8_t* data, int16_t size))
DRIVER_PLAIN(void, RP1210_ReadVersion, (char* dllMajor, char* dllMinor, char* apiMajor, char* apiMinor))
DRIVER_PLAIN(int16_t, RP1210_GetErrorMsg, (int16_t code, char* text))
DRIVER_PLAIN(int16_t, RP1210_GetHardwareStatus, (int16_t client, uint8_t* status, int16_t size, int16_t block))

// Steers the simulated vehicles (steering.cpp). 0 when the command was done; the answer is cut at the length.
DRIVER_PLAIN(int16_t, SimulatorCommand, (const char* command, char* answer, int32_t length))
