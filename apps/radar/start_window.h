#pragma once

#include <QMainWindow>
#include <QPointer>

#include "apps/radar/radar_session.h"

class QLabel;
class frmRadarJ1939BusData;
class frmVescad;

// The first window of the radar program. Its windows depend on the sensor's session and close when it is lost.
class frmVescadStartup : public QMainWindow {
 public:
  explicit frmVescadStartup(RadarSession& session);
  ~frmVescadStartup() override;

 protected:
  void closeEvent(QCloseEvent* event) override;

 private:
  void AddMenu();
  void ShowAdapter();
  void OpenDiagnostics();
  void OpenBusData();
  void LeaveToLauncher();
  void ReportLostSession();

  RadarSession& session_;
  QLabel* adapter_;
  QPointer<frmVescad> diagnostics_;
  QPointer<frmRadarJ1939BusData> busData_;
};
