#pragma once

#include <memory>

#include "libs/ecu_link/ecu_link.h"

// The records that a caller brings; only that of its control unit is used.
struct StatusRecords {
  TractorAntilockStatus* tractorAntilock = nullptr;
  TrailerAbsStatus* trailerAbs = nullptr;
  TrailerElectronicBrakeStatus* trailerElectronicBrake = nullptr;
  BusSuspensionStatus* busSuspension = nullptr;
  HydraulicAntilockStatus* hydraulicAntilock = nullptr;
  HydraulicBrakeStatus* hydraulicBrake = nullptr;
  LevellingStatus* levelling = nullptr;
};

// The link for a connect type; null for any other number. It closes itself when its last user lets it go.
std::shared_ptr<EcuLink> MakeEcuLink(ConnectType type, const StatusRecords& records);
