#pragma once

#include <QMainWindow>

class QCheckBox;
class QPushButton;

// Writes a report about the computer and the installed suite for the maker's support, and shows it.
class frmTellsby : public QMainWindow {
 public:
  frmTellsby();

 protected:
  void closeEvent(QCloseEvent* event) override;

 private:
  void Generate();

  QCheckBox *computer_, *suite_;
  QPushButton* generate_;
};
