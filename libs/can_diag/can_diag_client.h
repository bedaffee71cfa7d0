#pragma once

#include "libs/can_diag/records.h"
#include "platform/library_function.h"

// The exports of the CAN diagnostic library for programs: Ostrel::ReadAllFaults(length, entries).
namespace Ostrel {

struct CanLibrary {
  static constexpr const char *file = "Ostrel.dll", *title = "CAN diagnostic library";
};
template <class Function>
using Export = LibraryFunction<CanLibrary, Function>;

#define OSTREL_EXPORT(result, name, bytes, params) inline constexpr Export<result params> name("_" #name "@" #bytes);
#define OSTREL_PLAIN(result, name, params) inline constexpr Export<result params> name(#name);
#include "libs/can_diag/exports.h"

}  // namespace Ostrel
