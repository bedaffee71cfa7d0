#include "apps/levelling/moving_form.h"

#include <QBoxLayout>
#include <QEvent>
#include <QGroupBox>
#include <QPlainTextEdit>
#include <QPushButton>

#include "apps/common/icons.h"
#include "apps/framework/windows/buttons.h"
#include "apps/levelling/levelling_ecu.h"

MovingForm::MovingForm(QWidget* parent, const QString& title, Mover& mover)
    : Form(parent),
      mover(mover),
      showHeight_(this, [this] { height_->Display(HeightText()); }),
      showFailure_(this, [this] { failure_->Show(this->mover.HasFailed()); }) {
  setWindowTitle(title);
  mover.ForgetLastClick();
  WatchLink(this, [this] {
    for (auto* button : ecuButtons_) button->setEnabled(MaySend());
  });
}

void MovingForm::reject() {
  if (IsBusy()) return;
  mover.Halt(this, [this] { BeforeClosing(); });
  Form::reject();
}

bool MovingForm::event(QEvent* event) {
  if (event->type() == QEvent::WindowBlocked) mover.EnsureStop();
  return Form::event(event);
}

QPushButton* MovingForm::AddEcuButton(QBoxLayout* row, const char* name, const char* caption, std::function<void()> run,
                                      const char* tip) {
  ecuButtons_.push_back(AddButton(row, name, caption, std::move(run), tip));
  ecuButtons_.back()->setEnabled(MaySend());
  return ecuButtons_.back();
}

void MovingForm::AddLowerButton(QBoxLayout* row) {
  const auto lower = [this] { mover.Start(Mover::Lower); };
  AddEcuButton(row, "cmdLower", "&Lower", lower, "Lower suspension")->setIcon(Icon("down"));
}

void MovingForm::AddStopButton(QBoxLayout* row) {
  auto* stop = AddButton(
      row, "cmdStop", "&Stop", [this] { mover.Stop(); }, "Stop raise/lower");
  stop->setIcon(Icon("stop"));
  Busy::Spare(stop);
  stop->setFocus();  // a blank starts nothing
}

QWidget* MovingForm::MakeMovingFrame(int heightMs, QBoxLayout* more) {
  auto* frame = new QGroupBox("Raise/Lower", this);
  auto* rows = new QVBoxLayout(frame);
  auto* buttons = new QHBoxLayout;
  rows->addLayout(buttons);
  const auto raise = [this] { mover.Start(Mover::Raise); };
  AddEcuButton(buttons, "cmdRaise", "&Raise", raise, "Raise suspension")->setIcon(Icon("up"));
  AddStopButton(buttons);
  AddLowerButton(buttons);
  rows->addWidget(MakeFailureLine());

  height_ = new ValueBox("txtHeight", 6);
  auto* height = new QHBoxLayout;
  height->addWidget(new QLabel("Height (cnts.)"));
  height->addWidget(height_, 1);
  if (more) height->addLayout(more);
  rows->addLayout(height);
  height_->Display(HeightText());
  showHeight_.Start(heightMs);
  return frame;
}

QWidget* MovingForm::MakeFailureLine() {
  showFailure_.Start(100);
  return failure_ = new FailureLine;
}

QPlainTextEdit* MovingForm::MakeStatusBox() {
  auto* status = new QPlainTextEdit;
  status->setObjectName("txtStatus");
  status->setReadOnly(true);
  status->setFocusPolicy(Qt::NoFocus);
  status->setMinimumWidth(status->fontMetrics().averageCharWidth() * 72);
  status->setFixedHeight(status->fontMetrics().lineSpacing() * 6);
  return status;
}

frmRaiseLower::frmRaiseLower(QWidget* parent, Mover& mover) : MovingForm(parent, "Raise / Lower", mover) {
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(MakeMovingFrame(500));
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  AddButton(buttons, "cmdClose", "&Close", [this] { reject(); });
  rows->addLayout(buttons);
}
