#pragma once

#include <QString>

#include "apps/framework/link/link.h"

class MainForm;
class QWidget;

// The control unit that was identified when this was made, by the serial number that it told at the connect. Whatever
// takes data from it after a dialog makes one before the first dialog: meanwhile the cable may go to another vehicle.
class KnownEcu {
 public:
  explicit KnownEcu(QWidget* window);

  // The link has held since it was identified, or the same serial number was told on the link of now. One without a
  // number is never known again.
  bool IsConnected() const;
  // Connects anew first when the link is back after a loss. False has told the technician that nothing is saved or
  // printed. A link that was down all the time has brought nothing of another vehicle, and bars nothing.
  bool ConfirmAfterDialog() const;

 private:
  QWidget* window_;
  MainForm* main_;  // null when there is none
  QString serialNumber_;
  LinkWatch link_;
  std::optional<int> downAtCycle_;
};
