#pragma once

#include <array>

#include "apps/shell/launcher/pictures.h"

// A program that the launcher starts, and what the user reads when it can't.
struct SuiteProgram {
  const char* file;
  const char* missing;
  const char* notInstalled;
  const char* reinstall;
  const char* argument = "";
};

enum class VehicleGroup { Truck, Trailer, Bus, Any, None };

// An entry of the "Select ECU" menu, its toolbar button and its place in the start area. Empty texts: not there.
struct EcuEntry {
  SuiteProgram program;
  const char* caption;
  const char* shortcut = "";
  VehiclePicture picture = {};
  const char* key = "";  // of the toolbar button
  const char* button = "";
  const char* tip = "";
  VehicleGroup group = VehicleGroup::None;
  const char* purpose = "";
  const char* protocol = "";  // the only one that the program can use
  const char* refusal = "";
};

constexpr int SovaCan2 = 9;  // the menu has a separator in its place

extern const std::array<EcuEntry, 11> EcuEntries;
extern const SuiteProgram SystemReport, Updater;
