#pragma once

#include "apps/common/form.h"
#include "apps/framework/main_window/known_ecu.h"
#include "apps/trailer_abs/test_results.h"
#include "platform/clock.h"

class QBoxLayout;
class QPushButton;
class ValueBox;

// A test in which the technician turns the wheels. It sends nothing: from Start to Stop it records each sensor's
// highest speed and the order in which they began to turn.
class SpinForm : public Form {
 public:
  void done(int result) override;

 protected:
  struct Texts {
    const char *title, *startTip, *stopTip, *closeTip;
    const char* frame = "";
    const char *beforeStart = "", *standing = "";  // in the box of a sensor
  };
  SpinForm(QWidget* parent, const Texts& texts, const TrailerEcu& unit, const std::array<bool, 4>& fitted,
           TestResults& results);

  QBoxLayout* Content() { return content_; }
  QWidget* Table() { return table_; }               // to be placed in it
  const TrailerEcu& Unit() const { return unit_; }  // that the window is laid out for

  virtual void Started() {}
  virtual bool MayRecord() { return true; }  // asked at each tick of a run
  virtual void Numbered(Sensor) {}
  virtual void Stopped() {}
  virtual void Closed(TestResults&) {}  // only after a run on the trailer that is connected

 private:
  void Start();
  void Stop();
  void Tick();
  void ShowSensors();
  int NumberedCount() const;
  bool FitsEcu() const;
  bool IsSameTrailer() const;

  const Texts texts_;
  const TrailerEcu unit_;
  const std::array<bool, 4> fitted_;
  TestResults& results_;
  SensorTestResult sensors_;
  std::optional<KnownEcu> source_;  // of the last run

  QBoxLayout* content_;
  QWidget* table_;
  std::array<ValueBox*, 4> speeds_, places_;
  QPushButton *start_, *stop_;
  Timer timer_;
};

// Shows whether all sensors answer.
class frmSensorTest : public SpinForm {
 public:
  frmSensorTest(QWidget* parent, const TrailerEcu& unit, TestResults& results);
};
