#pragma once

#include <array>
#include <cstdint>

// Records that cross the boundary of the CAN diagnostic library, byte for byte.
#pragma pack(push, 1)

struct UsbInterfaceEntry {
  char name[256];
  char text[256];
  uint8_t tag;
};

struct UsbInterfaceInfo {
  UsbInterfaceEntry entries[10];
  uint8_t count;
};

// Numbers are packed decimal digits.
struct ProductionData {
  uint8_t factoryCode[2];
  uint8_t partNumber[5];
  uint8_t version;
  uint8_t serialNumber[6];
  uint8_t year[2], month, day;
  uint8_t secondPartNumber[5];
  uint8_t reserved;
  uint8_t productionCode[2];
  uint8_t unused[2];
};

#pragma pack(pop)

static_assert(sizeof(UsbInterfaceInfo) == 5131 && sizeof(ProductionData) == 28);

// Block 1, byte 0: bit 0 retarder, 1 air suspension of the rear axle, 2 of the front axle, 3 transmission; byte 15, bit
// 7: dyno mode. Block 4, byte 0: CMS state, 0 disabled, 2 enabled. All other bytes are carried through unchanged.
template <int Number>
using AppParameterBlock = std::array<uint8_t, Number == 1   ? 16
                                              : Number == 4 ? 17
                                                            : 9>;
