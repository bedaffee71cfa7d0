#pragma once

#include <type_traits>

#include "libs/ecu_link/status_records.h"
#include "platform/library_function.h"
#include "platform/window_messages.h"

// The exports of the ECU link library for programs: Skarn32::GetErrorText(code, buffer, length).
namespace Skarn32 {

struct EcuLibrary {
  static constexpr const char *file = "Skarn32.dll", *title = "ECU link library";
};
template <class Function>
using Export = LibraryFunction<EcuLibrary, Function>;

#define SKARN_EXPORT(result, name, bytes, params) inline constexpr Export<result params> name("_" #name "@" #bytes);
#include "libs/ecu_link/exports.h"

// Connect with the one status record that the type needs. 0 to 127 is success; after any other result but 1 a
// Disconnect must follow.
template <class Record>
int ConnectTo(Record& record, ConnectType type, const char* protocol, WindowHandle window, const char* vendor,
              int16_t device) {
  const auto place = [&]<class Place>(Place*) -> Place* {
    if constexpr (std::is_same_v<Place, Record>) return &record;
    return nullptr;
  };
  return Connect(protocol, window, vendor, device, type, place((TractorAntilockStatus*)nullptr), nullptr,
                 place((TrailerAbsStatus*)nullptr), place((TrailerElectronicBrakeStatus*)nullptr),
                 place((BusSuspensionStatus*)nullptr), place((HydraulicAntilockStatus*)nullptr),
                 place((HydraulicBrakeStatus*)nullptr), place((LevellingStatus*)nullptr));
}

}  // namespace Skarn32
