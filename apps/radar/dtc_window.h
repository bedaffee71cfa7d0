#pragma once

#include "apps/common/form.h"
#include "apps/radar/dtc_details.h"
#include "apps/radar/fault_report.h"
#include "apps/radar/radar_session.h"

class QLabel;
class QLineEdit;
class QPushButton;
class QTreeWidget;

// Lists the sensor's fault codes with what is known of each, and clears them once a whole report was saved.
class frmDTCs : public Form {
 public:
  frmDTCs(QWidget* parent, RadarSession& session, const Identification& sensor);

 private:
  using Faults = std::optional<std::vector<RadarSession::Fault>>;
  struct Reported {
    std::vector<ReportedFault> faults;
    QStringList unanswered;  // their codes
  };

  QWidget* StatusView();
  void Load();
  void List(const Faults& faults);
  void ShowSelected();
  void ShowDetails(const DtcDetails& details);
  void SaveReport(const std::function<void()>& then);
  void WriteReport(const QString& file, const Reported& reported);
  void ClearFaults();
  void SendClear();

  RadarSession& session_;
  const Identification sensor_;
  const UnitGeneration generation_;
  std::vector<RadarSession::Fault> faults_;
  bool reportIsSaved_ = false;

  QTreeWidget* list_;
  QLabel *active_, *stored_, *reportPath_;
  QLabel *failure_, *failureName_, *action_, *manual_;
  QLineEdit *spn_, *fmi_, *count_, *period_;
  QPushButton *output_, *clear_;
};
