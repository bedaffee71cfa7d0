#pragma once

#include <QString>

// Identifiers of the maker's own brake ECUs.
constexpr int TractorBrakes = 136, TrailerBrakes = 137;

// One line of the list: an ECU that was heard, and what it said about itself.
struct ActiveEcu {
  int mid = 0;
  QString manufacturer, model, softwareId, serialNumber;

  // From the J1587 identification texts, whose parts are divided by asterisks.
  static ActiveEcu From(int mid, const QString& softwareId, const QString& component);
  bool IsOurBrake() const { return mid == TractorBrakes || mid == TrailerBrakes; }
  bool IsComplete() const;
};

// The subsystem that speaks under an identifier; empty for an unknown one.
QString MidName(int mid);
