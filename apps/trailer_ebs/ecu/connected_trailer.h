#pragma once

#include "apps/framework/link/link.h"
#include "apps/trailer_ebs/findings.h"

class MainForm;

// By which a trailer is known again.
struct KnownTrailer {
  QString serialNumber;
  LinkWatch link;
};

// The trailer at the end of the cable, which may be another one after each loss of the link.
class ConnectedTrailer {
 public:
  explicit ConnectedTrailer(MainForm& window) : window_(window) {}

  void Identify();  // after each connect: another serial number forgets the findings
  bool
  Refresh();  // connects anew, and is true, when the link is back after a loss; never while valves or an upload run

  KnownTrailer Known() const { return {serialNumber_, {}}; }  // the last that answered
  // A trailer EBS answers, and the link has held or it has told the same serial number since.
  bool IsStill(const KnownTrailer& known) const;

  // The file in the program's folder that is named after the trailer; empty when nothing is known of it.
  QString File(const QString& extension) const;

  Findings findings;

 private:
  MainForm& window_;
  QString serialNumber_;
};
