#pragma once

#include <functional>

#include "apps/common/form.h"
#include "apps/tractor_abs/eeprom_updates.h"
#include "platform/clock.h"

class LearningState;
class QLabel;
class QPlainTextEdit;
class QPushButton;
class ValueBox;

// Leads through the calibration of the steering angle sensor (SAS) and the initialization of the stability control on
// the road. It goes on when the technician presses Continue, and when the ECU has learned something. While the ECU
// with which it began isn't known to be connected, it rests and says so.
class frmEOL : public Form {
 public:
  enum class Extent { Whole, CalibrationOnly };
  frmEOL(QWidget* parent, Extent extent, ECU_TractorD::EolState state, std::function<bool()> isSameEcu);

 private:
  enum class Step { CalibrateSensor, Initialize, DriveStraight, LearnRatio, Report, Finished };

  void Continue();
  void CalibrateSensor();
  void CheckCalibration();
  void Initialize();
  void EndStraightDriving();
  void ExplainRatio();
  void ShowRatioProgress();
  void Report();

  void Refresh();
  void FollowChanges(int changed);
  bool IsLearning(int bits) const { return learning_ & bits; }
  bool Request(uint8_t request);
  bool IsInitializationPending();
  void Show(const QString& text, const QColor& colour = Qt::black);
  void Finish(Step step, const QString& text, const QColor& colour = Qt::black);  // Continue isn't offered any more
  void Fail();

  const Extent extent_;
  const std::function<bool()> isSameEcu_;
  Step step_;
  int learning_ = 0;  // the state that the procedure has followed so far

  LearningState* indicators_;
  ValueBox* atcLamp_;
  QPlainTextEdit* status_;
  QLabel* otherEcu_;
  QPushButton* continue_;
  Timer timer_;
};
