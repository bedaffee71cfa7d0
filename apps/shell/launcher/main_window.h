#pragma once

#include <QMainWindow>
#include <QPointer>

class frmComPort;
class StartArea;
struct SuiteProgram;

// The window from which the user starts the suite's programs; it closes when one has started.
class frmMain : public QMainWindow {
 public:
  frmMain();
  void OpenEcu(int entry);  // of EcuEntries

 protected:
  bool event(QEvent* event) override;
  void closeEvent(QCloseEvent* event) override;

 private:
  void AddMenus();
  void AddToolbar();
  void Start(const SuiteProgram& program);
  void UpdateApplication();
  void OpenDeviceSettings(Qt::WindowModality modality);

  StartArea* startArea_;
  QToolBar* toolbar_;
  QPointer<frmComPort> deviceSettings_;
};
