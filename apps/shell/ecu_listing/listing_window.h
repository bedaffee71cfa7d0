#pragma once

#include <QMainWindow>
#include <memory>

#include "apps/shell/ecu_listing/active_ecu.h"
#include "platform/clock.h"

class QLabel;
class QProgressBar;
class QPushButton;
class QTableWidget;

// Lists the ECUs that are active on the J1708 data link.
class frmActiveEcuListing : public QMainWindow {
 public:
  frmActiveEcuListing();
  ~frmActiveEcuListing() override;

 protected:
  void closeEvent(QCloseEvent* event) override;

 private:
  void StartEcuListing();
  bool ConnectAdapter();
  void ReportAdapterError(int code);
  void Advance();  // every two seconds while the ECUs answer
  void UpdateEcuList();
  void StopEcuListing();

  void Attempt(void (frmActiveEcuListing::*step)());  // says what failed, and ends the listing
  void AttemptSoon(void (frmActiveEcuListing::*step)());
  void ShowEcu(int row, const ActiveEcu& ecu);
  void ShowIdle(const QString& status);

  QTableWidget* grid_;
  QLabel* status_;
  QProgressBar* progress_;
  QPushButton* update_;
  Timer tick_;
  std::shared_ptr<QObject> adapter_, listing_;  // the listing reads through the adapter
};
