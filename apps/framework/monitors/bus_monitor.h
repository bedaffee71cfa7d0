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

// A recording goes on through a restart. A failure is said.
bool IsRecording();
void StartRecord(QWidget* window);
void StopRecord(QWidget* window);
void WatchRecording(QObject* context, std::function<void()> changed);

}  // namespace BusMonitor

// Shows the frames on the bus as they pass, and records them.
class frmBusMonitor : public Form {
 public:
  explicit frmBusMonitor(QWidget* parent);
  ~frmBusMonitor() override;
  void done(int result) override;

 private:
  void ReadFrames();
  void ShowLines();
  void ToggleRecord();
  void ShowRecording();
  void resizeEvent(QResizeEvent* event) override;

  QStringList lines_;
  QPlainTextEdit* text_;
  QPushButton *record_, *options_;
  bool hasStarted_ = false;  // the recording, which then ends with the window
  Timer timer_;
};

class frmMonitorOptions : public Form {
 public:
  explicit frmMonitorOptions(QWidget* parent);
};
