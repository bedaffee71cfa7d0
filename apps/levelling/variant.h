#pragma once

#include "libs/ecu_link/status_records.h"

// What differs between the programs for tractors and for trailers.
struct LevellingVariant {
  const char *file, *title, *about, *icon;
  ConnectType connectType;
  const char *ecuMenu, *ecuType;
  const char* endsCalibration;  // caption of the button
  const char* offsetTip;
  bool hasTractionCurve = false;  // else only that of the lift or tag axle
  bool clearsAllFaults = false;   // else only the selected one
  bool printsSerialNumber = false;
};

inline constexpr LevellingVariant TractorLevelling = {.file = "Fentor.exe",
                                                      .title = "Halvane DURNO Tractor KIV",
                                                      .about = "PC Diagnostics for Halvane DURNO Tractor KIV",
                                                      .icon = "truck",
                                                      .connectType = ConnectType::TractorLevelling,
                                                      .ecuMenu = "Tractor &ECU",
                                                      .ecuType = "Tractor KIV",
                                                      .endsCalibration = "&Cancel",
                                                      .offsetTip = "Range: -4,000 lbf to 4,000 lbf",
                                                      .hasTractionCurve = true,
                                                      .clearsAllFaults = true};

inline constexpr LevellingVariant TrailerLevelling = {.file = "Garvik.exe",
                                                      .title = "Halvane DURNO Trailer KIV",
                                                      .about = "PC Diagnostics for Halvane DURNO Trailer KIV",
                                                      .icon = "trailer",
                                                      .connectType = ConnectType::TrailerLevelling,
                                                      .ecuMenu = "Trailer &ECU",
                                                      .ecuType = "Trailer KIV",
                                                      .endsCalibration = "&Close",
                                                      .offsetTip = "",
                                                      .printsSerialNumber = true};
