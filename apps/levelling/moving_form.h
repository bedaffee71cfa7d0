#pragma once

#include <vector>

#include "apps/common/form.h"
#include "apps/framework/windows/value_box.h"
#include "apps/levelling/mover.h"
#include "platform/clock.h"

class QBoxLayout;
class QPlainTextEdit;
class QPushButton;

// A window from which the suspension is moved. However it is closed, and when a modal window keeps the technician from
// its Stop, it stops what still runs.
class MovingForm : public Form {
 public:
  void reject() override;

 protected:
  MovingForm(QWidget* parent, const QString& title, Mover& mover);

  virtual void BeforeClosing() {}  // the stop has gone out

  void AddLowerButton(QBoxLayout* row);
  void AddStopButton(QBoxLayout* row);
  // One that is locked from a loss of the link until the control unit is recognised again.
  QPushButton* AddEcuButton(QBoxLayout* row, const char* name, const char* caption, std::function<void()> run,
                            const char* tip = "");
  // "Raise/Lower" with the three buttons and the height, shown anew every `heightMs`; `more` stands beside the height.
  QWidget* MakeMovingFrame(int heightMs, QBoxLayout* more = nullptr);
  QWidget* MakeFailureLine();
  static QPlainTextEdit* MakeStatusBox();

  Mover& mover;

 private:
  bool event(QEvent* event) override;

  std::vector<QPushButton*> ecuButtons_;
  ValueBox* height_ = nullptr;
  FailureLine* failure_ = nullptr;
  Timer showHeight_, showFailure_;
};

class frmRaiseLower : public MovingForm {
 public:
  frmRaiseLower(QWidget* parent, Mover& mover);
};
