#pragma once

#include <QStringList>

#include "apps/common/form.h"
#include "platform/clock.h"

class QPlainTextEdit;
class QPushButton;

// What the bus monitor shows and records; kept while the program runs.
namespace BusMonitor {

struct Settings {
  QString file;  // of the next recording
  QString comments;
  bool timeStamp = true, idleTime = true;
};
Settings& Current();

bool StartRecord();
bool StopRecord();

}  // namespace BusMonitor

// Shows the frames on the bus as they pass, and records them.
class frmBusMonitor : public Form {
 public:
  explicit frmBusMonitor(QWidget* parent);
  ~frmBusMonitor() override;

 private:
  void ReadFrames();
  void ShowLines();
  void ToggleRecord();
  void ShowRecording(bool recording);
  void resizeEvent(QResizeEvent* event) override;

  QStringList lines_;
  QPlainTextEdit* text_;
  QPushButton *record_, *options_;
  bool recording_ = false;
  Timer timer_;
};

class frmMonitorOptions : public Form {
 public:
  explicit frmMonitorOptions(QWidget* parent);
};
