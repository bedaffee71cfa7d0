#pragma once

#include <QDateTime>
#include <QLocale>

#include "apps/common/report.h"
#include "apps/radar/radar_session.h"

// A record of the sensor's data as it sent them.
struct Parameter {
  uint8_t id;
  std::optional<Bytes> data;
};
std::vector<Parameter> ReadParameters(const RadarSession& session, UnitGeneration generation);

TextReport ParameterReport(const QString& serialNumber, const std::vector<Parameter>& parameters);

// As the computer's user writes them, whatever the language of the suite.
QString DateAndTime(const QDateTime& moment = QDateTime::currentDateTime(), const QLocale& system = QLocale::system());
