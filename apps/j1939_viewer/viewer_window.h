#pragma once

#include <QPointer>

#include "apps/j1939_viewer/fault_window.h"
#include "apps/j1939_viewer/message_grid.h"

class QPlainTextEdit;

// Shows what the brakes' controller hears and says on the J1939 bus: raw, decoded and as faults. Records the bus.
class frmJ1939_Data : public frmJ1939_Faults {
 public:
  frmJ1939_Data();
  ~frmJ1939_Data() override;

 protected:
  void Refresh() override;
  void ReportLinkError() override;

 private:
  void ToggleRecording();
  void SaveLog();

  QPlainTextEdit* messages_;
  MessageGrid *received_, *sent_;
  QPushButton* logging_;
  QPointer<QWidget> error_;
};
