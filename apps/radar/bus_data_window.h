#pragma once

#include <QMainWindow>

#include "apps/common/j1939_client.h"
#include "apps/radar/bus_log_model.h"

class QLabel;
class QLineEdit;
class QPushButton;
class QTableView;

// Shows that messages come on the J1939 bus, records them, and explains the messages of the recording.
class frmRadarJ1939BusData : public QMainWindow {
 public:
  frmRadarJ1939BusData();
  void Open();  // shows the window and, if it doesn't yet, looks at the bus, or tells why it can't

 private:
  QWidget* Explanation();
  void AddLiveLine();
  void SetPaused(bool paused);
  void ToggleRecording();
  void SaveLog();
  void LoadLog();
  void ClearScreen();
  void Explain(int row);
  void ReportLinkError();

  J1939Client client_;
  BusLogModel model_;
  QString log_;
  Timer waitForLog_;
  int messages_ = 0;

  QTableView* list_;
  QLabel *status_, *file_;
  QLineEdit *pgn_, *acronym_, *description_, *data_;
  QPushButton *logging_, *load_, *pause_;
};
