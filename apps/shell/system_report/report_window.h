#pragma once

#include <QMainWindow>

class QCheckBox;
class QPushButton;
class TextReport;

// Writes a report about the computer and the installed suite for the maker's support, and shows it.
class frmTellsby : public QMainWindow {
 public:
  frmTellsby();

 protected:
  void keyPressEvent(QKeyEvent* event) override;
  void closeEvent(QCloseEvent* event) override;

 private:
  void Generate();
  void Show(const QString& file, const TextReport& report);

  QCheckBox *computer_, *suite_;
  QPushButton* generate_;
};
