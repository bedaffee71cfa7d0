#pragma once

#include "apps/trailer_ebs/findings.h"

class MainForm;

// The trailer at the end of the cable, which may be another one after each loss of the link.
class ConnectedTrailer {
 public:
  explicit ConnectedTrailer(MainForm& window) : window_(window) {}

  void Identify();  // after each connect: another serial number forgets the findings
  bool Refresh();   // connects anew, and is true, when the link is back after a loss; never within a test or upload

  const QString& SerialNumber() const { return serialNumber_; }  // the last that was known
  bool IsCertainly(const QString& serialNumber) const;           // it told this one, and the link has held since

  // The file in the program's folder that is named after the trailer; empty when nothing is known of it.
  QString File(const QString& extension) const;

  Findings findings;

 private:
  MainForm& window_;
  QString serialNumber_;
};
