#pragma once

// Declares a function that a library exports as _Name@bytes. C++ code calls it _Name. The list of these lines is also
// read by CMake, which writes the library's version script from it.
#define DECORATED_EXPORT(result, name, bytes, params) \
  extern "C" __attribute__((visibility("default"), symver("_" #name "@" #bytes))) result _##name params;

// Declares a function that a library exports under its plain name.
#define PLAIN_EXPORT(result, name, params) extern "C" __attribute__((visibility("default"))) result name params;
