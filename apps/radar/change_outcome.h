#pragma once

#include "apps/radar/radar_session.h"

// What the technician reads after each outcome of a change.
struct OutcomeTexts {
  QString unread, noAccess;
  QStringList refused;
  QString done, noReturn;
};
void TellOutcome(QWidget* parent, const RadarSession::Change& change, const OutcomeTexts& texts);
