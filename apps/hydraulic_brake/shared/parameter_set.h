#pragma once

#include "apps/hydraulic_brake/shared/brake_ecu.h"

class QWidget;

// What the parameter set says about the switches that the main window shows.
struct BrakeOptions {
  bool hasSecondaryBrake = false;
  std::optional<bool> hasEnhancedParkBrakeSwitch;
};

// The control unit's configuration: ten bytes, five with old software, and only the set's number for the add-on. What
// has no name here is carried along unchanged.
struct HydraulicParameterSet {
  static constexpr size_t Short = 5, Long = 10;
  static constexpr size_t SetNumber = 0, ParkBrakeInhibitSource = 7;  // places of bytes
  static constexpr uint8_t NoInhibitSource = 255;
  struct Bit {
    size_t byte;
    uint8_t mask;
  };
  static constexpr Bit AtcSwitchDisables = {1, 0x80}, AtcSwitchConfigurable = {4, 0x20},
                       SecondaryBrakeFitted = {4, 0x40}, EnhancedParkBrakeSwitch = {5, 0x20};

  std::vector<uint8_t> bytes;

  static size_t EcuLength() { return HasOldSoftware() ? Short : Long; }
  static std::optional<HydraulicParameterSet> Read(size_t length);        // in the background
  static std::optional<HydraulicParameterSet> ReadAsTold(size_t length);  // short while the tail was never told

  bool Has(Bit bit) const { return bytes.at(bit.byte) & bit.mask; }
  void Change(Bit bit, bool on);
  void SetDefaultTail();  // makes a long set of the first five bytes
  void UpdateOptions(BrakeOptions& options) const;
};

// A whole number from 0 to 255 and nothing else, blanks around it apart.
std::optional<uint8_t> ParseByte(const QString& text);

enum class ParameterWrite { Verified, NoRevision, AccessRefused, NotWritten, NotVerified };

// An operation: access, write, read back, and the options of a verified set. `make` runs in the background right before
// the write; without a set from it nothing is written.
ParameterWrite WriteParameterSet(QWidget* window, const std::function<std::optional<HydraulicParameterSet>()>& make,
                                 BrakeOptions& options, AccessEnd end = AccessEnd::Left);

// What the technician reads of it; only the advice to restart is translated.
QString OutcomeText(ParameterWrite outcome, const char* verified = "Download Complete.",
                    const char* notWritten = "Unable to Download Parameters!");
