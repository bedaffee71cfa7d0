#pragma once

#include "apps/common/form.h"
#include "apps/radar/radar_session.h"

class QLabel;
class QPushButton;

// The installation settings that the sensor keeps, and their reset.
class frmApplicationParams : public Form {
 public:
  frmApplicationParams(QWidget* parent, RadarSession& session, const QString& appSoftware);

 private:
  struct Settings {
    std::optional<Bytes> block1, block4, orientation;
    int failure = 0;  // the number that the technician reads
  };
  struct Reset {
    RadarSession::Change change;
    Settings after;
  };

  void AddRows();
  Settings Read() const;
  void Show(const Settings& settings);
  void ResetSettings();
  void ShowReset(const Reset& reset);

  RadarSession& session_;
  const QString appSoftware_;
  std::vector<QLabel*> states_;
  QLabel *resetNote_, *changedNote_;
  QPushButton* reset_;
};
