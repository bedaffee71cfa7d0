#pragma once

#include "apps/framework/main_window/known_ecu.h"
#include "apps/trailer_ebs/findings.h"

// The trailer at the end of the cable, which may be another one after each loss of the link.
class ConnectedTrailer {
 public:
  explicit ConnectedTrailer(MainForm& window);

  // A restart of the program's own, on a link that has held, is no loss. The technician's may follow a moved cable.
  void BeforeOwnRestart();
  void Identify();  // after each connect: the findings stay only with a trailer that is known to be the same
  // Connects anew, and is true, when the link is back after a loss; never while valves or an upload run.
  bool Refresh();
  void Reconnect();

  KnownEcu Known() const { return known_; }  // the last that answered
  // A trailer EBS answers, and the link has held or it has told the same serial number since.
  bool IsStill(const KnownEcu& known) const { return MaySend() && known.IsConnected(); }

  // For reports: none while the status record tells of no trailer.
  Findings Reported() const;

  // The file in the program's folder that is named after the trailer; empty when nothing is known of it.
  QString File(const QString& extension) const;

  Findings findings;

 private:
  MainForm& window_;
  KnownEcu known_;      // whom the findings belong to
  int ownRestart_ = 0;  // the number of the connect that finds a trailer without a serial number again
};
