#pragma once

#include "apps/common/form.h"

// Who inspects which trailer. It lasts from trailer to trailer.
struct ReportInfo {
  QString vin = {}, employee = {};
  QString outputDirectory = {};  // empty: the program folder
  QString plantLocation = {}, oem = {};

  ReportInfo Trimmed() const;
  QString Folder() const;
};

// Asks for the report information before a report. It is accepted, and the information changed, by OK.
class frmGetVIN : public Form {
 public:
  enum class Purpose { Print, Save };  // saving needs a folder
  frmGetVIN(QWidget* parent, ReportInfo& info, Purpose purpose);

 private:
  QLayout* FolderLine();

  ReportInfo entered_;
};
