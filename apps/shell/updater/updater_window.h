#pragma once

#include "apps/common/form.h"
#include "apps/shell/updater/update.h"

class QLineEdit;
class QProgressBar;
class QPushButton;

// Brings the installed files up to date from the server that HAL_DUR.INI names.
class frmFTP : public Form {
 public:
  frmFTP();

 private:
  void CopyFiles();
  void Transfer(FtpClient& client, const UpdateListing& updates);
  void ReportFailed(const QStringList& failed);
  void ErrorOut(const FtpClient& client);  // ends the program

  FtpServer server_;
  QPushButton *copy_, *cancel_;
  QLineEdit* status_;
  QProgressBar* progress_;
  qint64 size_ = 0;  // of the file under way
};
