#pragma once

#include <QColor>
#include <QString>
#include <array>
#include <optional>
#include <vector>

#include "libs/ecu_link/status_records.h"

// What the link library knows about the trailer ABS ECU; it writes it while the connection lives.
extern TrailerAbsStatus trailerStatus;
// What the record holds of an ECU that hasn't told anything yet.
extern const TrailerAbsStatus UnknownTrailer;

enum class EcuKind { Silent, Older, Kwp };

// In the order of the record's wheel speeds.
enum Sensor { Ye1, Ye2, Bu1, Bu2 };
inline constexpr std::array Sensors = {Ye1, Ye2, Bu1, Bu2};
inline constexpr const char* SensorNames[] = {"YE1", "YE2", "BU1", "BU2"};

enum Valve { Yellow, Blue, Red };
inline constexpr std::array Valves = {Yellow, Blue, Red};
inline constexpr const char* ValveNames[] = {"Yellow", "Blue", "Red"};

// Who the ECU is, and what it has.
struct TrailerEcu {
  EcuKind kind = EcuKind::Silent;
  QString revision, partNumber, serialNumber, manufactureDate;  // empty when it hasn't told them
  int sensors = 0, modulators = 0;
  std::array<bool, 4> fitted{};  // by Sensor; all of them while the configuration is unknown
  std::vector<Valve> valves;
  bool hasDistances = false;  // and a tire size and a notebook
  bool hasLiftAxle = false, hasRemoteIo = false;
  bool hasByteValues = false;  // KWP software from NUPC on

  bool IsConfigured() const { return sensors == 2 || sensors == 4; }
  bool Is(int sensorCount, int modulatorCount) const { return sensors == sensorCount && modulators == modulatorCount; }
  QString Configuration() const;  // "4S/3M", with a "?" for a count that can't be
};
TrailerEcu DescribeEcu(const TrailerAbsStatus& status = trailerStatus);

// A voltage, speed or distance of the record; nothing while it isn't known.
std::optional<double> Measured(double value);
std::optional<double> RevsPerMile(const TrailerAbsStatus& status = trailerStatus);

inline constexpr QColor MissingColour(255, 128, 0);  // behind the "N/A" of what the ECU hasn't told

inline constexpr double KmPerMile = 1.609;
std::optional<double> Miles(double km);  // of the record

// Up to this speed a wheel counts as standing, and shows this text.
inline constexpr double StandingRpm = 14;
inline constexpr const char* StandingText = " < 7";
