#pragma once

#include "apps/bus_suspension/calibration.h"
#include "apps/framework/memory/eeprom_update.h"

// What the program reads from and writes to the control unit's EEPROM. Each function is an operation; those that write
// tell the technician what failed.

inline constexpr MemoryBlock CalibrationBlock = {.first = 199, .words = 9, .lastSummed = 8};
inline constexpr MemoryBlock ParameterBlock = {.first = 208, .words = 16, .lastSummed = 30};

inline constexpr EcuMemory::Complaint Unreadable = EcuMemory::Texts().unreadable;
inline constexpr EcuMemory::Complaint CalibrationError = {"Calibration Error", "Error"};

std::optional<Bytes> ReadSovaBlock(QWidget* window, const MemoryBlock& block);
std::optional<int> ReadCalibrationLevels(QWidget* window);
std::optional<Calibration> ReadCalibration(QWidget* window);

bool WriteParameters(QWidget* window, BlockChange change);
bool WriteCalibration(QWidget* window, BlockChange change);  // with the words around it that mark a calibration

// Before the control unit takes its first level, and after its last.
bool BeginCalibrationRun(QWidget* window);
bool CompleteCalibrationRun(QWidget* window);
