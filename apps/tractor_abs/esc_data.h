#pragma once

#include "apps/framework/memory/memory_form.h"

class LearningState;
class PrintReport;
class QProgressBar;
class TextReport;

// Shows, prints and saves what the stability control has learned.
class frmESCData : public MemoryForm {
 public:
  explicit frmESCData(QWidget* parent);

 private:
  QWidget* OffsetsFrame();
  QWidget* SidesFrame();
  QWidget* CurveFrame();
  void Refresh();

  QString Shown(const QString& box) const;
  std::optional<QStringList> ReadEepromDump();  // nothing: the window was closed, or it has said why
  void Print();
  void Save();
  std::optional<TextReport> ReportText();

  LearningState* learning_;
  QProgressBar* progress_;
  std::vector<QPushButton*> reports_;
  Timer timer_;
};

// Tenths of a degree with their sign.
QString SteeringAngleText(uint16_t word);
void PrintEscReport(QWidget* window, const PrintReport& report, const QString& title);
