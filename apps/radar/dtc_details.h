#pragma once

#include "apps/radar/dtc_catalogue.h"
#include "libs/rp1210/bytes.h"

// All that is known of a fault code; what isn't known is empty.
struct DtcDetails {
  QString failureName, recommendedAction;
  QString spn, fmi, count;
  QString hoursSinceLast;
  QString odometer, velocity, temperature;  // km, km/h and °C at the first occurrence
};

// The record is what the sensor answered about the code.
DtcDetails Details(UnitGeneration generation, const QString& key, const std::optional<Bytes>& record);

QString FailureText(UnitGeneration generation, const QString& key);
QString StatusText(uint8_t status);
