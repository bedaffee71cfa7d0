#pragma once

#include <QColor>
#include <functional>
#include <optional>
#include <vector>

#include "apps/common/form.h"
#include "apps/framework/link/repetition.h"

class FailureLine;
class QBoxLayout;
class QCheckBox;
class QLabel;

// An output that is switched by a check box, with an indicator beside it.
struct Switch {
  const char* name;  // of the controls: chkABSLamp, lblABSLamp
  const char* frame = "";
  const char* label;             // on the indicator
  const char *turnOn, *turnOff;  // on the box, by its state
  const char *tip = "", *indicatorTip = "";
  uint8_t code = 0;
  QColor lit = Qt::yellow;
  // 0 off, 1 on, else unknown; empty: the indicator shows what was commanded. After a command it runs in the
  // background.
  std::function<int()> state = {};
};

struct SwitchSetup {
  QString title;
  std::vector<Switch> switches;
  std::function<bool(uint8_t code)> send;  // in the background; false: the control unit didn't take it
  int intervalMs = 500;
  bool oneAtATime = false;    // sends the code of the one box that is on, else all their bits together
  bool startsAtOnce = false;  // else at the first click
  bool followsState = false;  // the state has to be asked for, and the boxes show it too, after each command
  bool fallsBack = false;     // the control unit switches an output off when its command isn't repeated
};

// Repeats the command for the switched outputs for as long as it is open and the link holds.
class SwitchTest : public Form {
 public:
  SwitchTest(QWidget* parent, SwitchSetup setup);

 protected:
  static constexpr int IndicatorWidth = 90;
  QBoxLayout* Below() { return below_; }  // room for more, below the switches

 private:
  struct Row {
    Switch output;
    QCheckBox* box;
    QLabel* indicator;
  };
  void Preset(const Row& row);
  void Clicked(const Row& row);
  void Tick();
  std::function<bool()> WitnessFor(uint8_t code) const;
  void Sent(bool taken);
  void AskStates();
  void ShowStates(const std::vector<int>& states);
  void ShowUnknown();
  void Untick();

  SwitchSetup setup_;
  std::vector<Row> rows_;
  QBoxLayout* below_;
  FailureLine* failure_;
  Repetition repetition_;
  struct {
    std::optional<uint8_t> code;  // nothing: none was taken on this link, or one that may have been wasn't answered
    int64_t fallsBackAt = 0;      // at the latest
  } last_;
  bool failed_ = false;
  bool isNewlyClicked_ = false;  // since the last command
};
