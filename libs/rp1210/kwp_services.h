#pragma once

#include <cstdint>

// The numbers of the KWP 2000 services. A positive answer has the number plus Answer, a refusal is
// "Refusal service code".
namespace Kwp {
constexpr uint8_t StartSession = 0x10, ResetEcu = 0x11, ClearFaults = 0x14, ReadFaults = 0x18, ReadIdentity = 0x1A,
                  StopSession = 0x20, ReadById = 0x21, ReadMemory = 0x23, SecurityAccess = 0x27, Control = 0x30,
                  StartRoutine = 0x31, StopRoutine = 0x32, RoutineResults = 0x33, RequestUpload = 0x35,
                  TransferData = 0x36, ExitTransfer = 0x37, WriteById = 0x3B, WriteMemory = 0x3D;
constexpr uint8_t Answer = 0x40, Refusal = 0x7F;

// Codes of a refusal.
constexpr uint8_t GeneralReject = 0x10, Busy = 0x21, NotNow = 0x22, OutOfRange = 0x31, WrongKey = 0x35,
                  TransferIncomplete = 0x79, Pending = 0x78;
}  // namespace Kwp
