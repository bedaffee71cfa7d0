#pragma once

#include "apps/framework/outputs/sequence_form.h"
#include "apps/trailer_abs/test_results.h"

class ValueBox;

// Cycles the modulator valves, keeps the outcome for the reports, and blinks the warning lamp.
class frmNKTValves : public SequenceTest {
 public:
  frmNKTValves(QWidget* parent, const TrailerEcu& unit, TestResults& results);

 private:
  void Tested(int valve, bool passed) override;
  void TestLamp();

  TestResults& results_;
  ValueBox* lamp_;
};
