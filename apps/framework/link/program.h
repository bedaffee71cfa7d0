#pragma once

#include <QString>
#include <QStringList>
#include <cstddef>
#include <span>
#include <typeinfo>
#include <vector>

#include "apps/framework/link/link.h"
#include "libs/ecu_link/status_records.h"

// The status record that the link library writes while it is connected. Before each connect it is set to what stands
// for an unknown control unit, so that nothing of the last one shows.
struct StatusRecord {
  const std::type_info& type;
  std::span<std::byte> memory;
  std::vector<std::byte> unknown;
  const char* software;                     // empty until the control unit has told what it is
  std::span<const char> serialNumber = {};  // where the record has one
};

// `record` is a program-wide object, `software` its text with the version.
template <class Record, size_t size>
StatusRecord StatusOf(Record& record, const char (&software)[size], const Record& unknown = {}) {
  const auto bytes = std::as_bytes(std::span(&unknown, 1));
  StatusRecord status{
      typeid(Record), std::as_writable_bytes(std::span(&record, 1)), {bytes.begin(), bytes.end()}, software};
  if constexpr (requires { record.SerialNumber; }) status.serialNumber = record.SerialNumber;
  return status;
}

// For `connectFailedStatus` and `connectFailed`.
inline constexpr const char* CheckCable = "Check Cable Connection";
inline constexpr const char* CheckCableAndRestart =
    "Please check the connection and make sure the cable is properly connected.  Click the \"Restart\" button to try "
    "again.";

// What one J1708 diagnostic program is made of, as far as start-up, connection and main window are concerned.
struct Program {
  QString file;  // its registered name, such as "ZID.eve"
  QString title;
  QString about;  // one line for the about box
  ConnectType connectType;
  StatusRecord status;                   // of the connect type: StatusOf(record, record.SoftwareRevision)
  std::function<bool()> isSilent = {};   // the control unit hasn't told what it is; empty: not its software
  SerialNumberReader serialNumber = {};  // such as SerialNumberIn({125, 126}); empty: it is never known again
  QString protocol = "J1708";            // empty: as set for the suite
  QString help = "hdabs%1.hlp";          // %1 is the language; empty: there is none
  QString icon = "truck";
  QString aboutCaption = "About";
  QString errorLabel = {};           // in front of the error box
  QStringList lossText = {};         // told when the link is lost before the control unit was identified
  QString connectFailed = {};        // told after a failed connect
  QString connectFailedStatus = {};  // then stands in panel 1, in the place of the adapter's error
  int pollMs = 500;
  bool showsDateAndTime = false;  // in panels 2 and 3
  bool showsAdapterError = true, showsLossForm = true;
  bool locksOnLoss = true;
  bool keepsStatus = false;  // what panel 1 has told since a loss stays when the link is connected anew by itself
  bool hiddenUntilIdentified = false;  // its control unit may turn out to be another program's
};
