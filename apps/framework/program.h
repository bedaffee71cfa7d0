#pragma once

#include <QString>
#include <QStringList>
#include <cstddef>
#include <span>

#include "libs/ecu_link/status_records.h"

// What one J1708 diagnostic program is made of, as far as start-up, connection and main window are concerned.
struct Program {
  QString file;  // its registered name, such as "ZID.eve"
  QString title;
  QString about;  // one line for the about box
  ConnectType connectType;
  std::span<std::byte> status;   // the status record of the connect type, a program-wide object
  QString protocol = "J1708";    // empty: as set for the suite
  QString help = "hdabs%1.hlp";  // %1 is the language; empty: there is none
  QStringList lossText;          // told when the link is lost before the control unit was identified
  QString connectFailed = {};    // told after a failed connect
  int pollMs = 500;
  bool showsAdapterError = true, showsLossForm = true;
  bool locksOnLoss = true, restartsOnReturn = true;
  bool hiddenUntilIdentified = false;  // its control unit may turn out to be another program's
};

// The status record as Program takes it.
template <class Record>
std::span<std::byte> StatusOf(Record& record) {
  return std::as_writable_bytes(std::span(&record, 1));
}
