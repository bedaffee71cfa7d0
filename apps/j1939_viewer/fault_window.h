#pragma once

#include <QBoxLayout>
#include <QMainWindow>

#include "apps/common/about_box.h"
#include "apps/j1939_viewer/fault_list.h"

class QPushButton;

// Shows the faults on the J1939 bus, and has the buttons that all windows on the bus share.
class frmJ1939_Faults : public QMainWindow {
 public:
  explicit frmJ1939_Faults(const QString& caption = "J1939 Faults", const AboutText& about = {.title = "J1939 Faults"});

  // Shows the window and begins to look at the bus, or tells why it can't.
  void Open();

 protected:
  virtual void Refresh();  // some times a second
  virtual void ReportLinkError();

  // What was cleared from the screen counts as missing until the bus has had time to tell it again.
  bool IsSeen() const { return unseenRefreshes_ == 0; }

  J1939Client client_;
  QHBoxLayout *above_, *buttons_;  // above and below the faults; the buttons need the bus
  QPushButton* clearScreen_;

 private:
  void AddMenu(const AboutText& about);
  void ClearFaults();
  void ClearScreen();

  FaultList* faults_;
  int unseenRefreshes_ = 0;
};

QWidget* Frame(const QString& caption, std::initializer_list<QWidget*> content);
