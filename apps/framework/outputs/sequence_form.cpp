#include "apps/framework/outputs/sequence_form.h"

#include <QGroupBox>
#include <QLabel>
#include <QPlainTextEdit>
#include <QPushButton>
#include <QRadioButton>
#include <QVBoxLayout>
#include <algorithm>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"
#include "platform/clock.h"

namespace {
constexpr double MovingMph = 1.6;
constexpr int UntilSpeedMs = 5000;
constexpr int OptionsInColumn = 9;
}  // namespace

bool RunSteps(QPlainTextEdit* status, const std::vector<Step>& steps, const std::function<bool()>& stop,
              const ClosingTexts& closing) {
  const auto add = [status](const QString& text) {
    status->moveCursor(QTextCursor::End);
    status->insertPlainText(text);
  };
  const LinkWatch link;
  bool passed = true;
  for (const auto& step : steps) {
    if (stop()) return false;
    if (step.clears) status->clear();
    add(step.text);
    if (step.show) step.show();
    passed = MaySend() && (!step.send || InBackground(step.send));
    if (!passed) break;
    const auto end = Clock::Now() + step.waitMs;
    if (step.sent) step.sent();
    Pause(end - Clock::Now(), [&] { return stop() || link.WasLost(); });
    if (stop()) return false;
    passed = !link.WasLost();
    if (!passed) break;
  }
  add(passed ? closing.complete : closing.failed);
  return passed;
}

std::vector<TestChoice> OutputChoices(std::span<const OutputRow> rows, const std::function<bool(uint8_t)>& send,
                                      int waitMs) {
  std::vector<TestChoice> choices;
  for (const auto& row : rows) {
    const auto steps = [=]() -> std::vector<Step> {
      return {{T("Activating") + " " + T(row.name), [=] { return send(row.code); }, waitMs}};
    };
    choices.push_back({.caption = row.caption, .tip = row.tip, .steps = steps});
  }
  return choices;
}

SequenceTest::SequenceTest(QWidget* parent, SequenceSetup setup)
    : Form(parent), setup_(std::move(setup)), side_(new QVBoxLayout), status_(new QPlainTextEdit) {
  setWindowTitle(setup_.title);
  auto* frame = new QGroupBox(setup_.frame);
  frame->setToolTip("Select " + setup_.thing + " to activate");
  auto* places = new QGridLayout(frame);
  const int count = int(setup_.choices.size()) + !setup_.allCaption.isEmpty();
  const int columns = setup_.columns > 0 ? setup_.columns : count > OptionsInColumn ? 2 : 1;
  const int inColumn = (count + columns - 1) / columns;
  const auto add = [&](const QString& caption, const QString& tip, bool available) {
    const int index = int(options_.size());
    auto* option = new QRadioButton(caption);
    option->setObjectName("optValve" + QString::number(index));
    option->setToolTip(tip);
    option->setEnabled(available);
    places->addWidget(option, index % inColumn, index / inColumn);
    connect(option, &QRadioButton::toggled, this, [this, index](bool on) {
      if (on) Chosen(index);
    });
    options_.push_back(option);
  };
  for (const auto& choice : setup_.choices) add(choice.caption, choice.tip, choice.available);
  if (!setup_.allCaption.isEmpty()) add(setup_.allCaption, setup_.allTip, setup_.allCount > 0);
  options_.at(setup_.chosen)->setChecked(true);

  status_->setObjectName("txtStatus");
  status_->setReadOnly(true);
  status_->setFocusPolicy(Qt::NoFocus);
  status_->setMinimumSize(340, 80);
  status_->setToolTip(setup_.statusTip);

  auto* top = new QHBoxLayout;
  top->addWidget(frame, 1);
  top->addLayout(side_);
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  auto* send = AddButton(buttons, "cmdSend", setup_.sendCaption, [this] {
    Send();
    if (setup_.returnsToChosen) options_[setup_.chosen]->setChecked(true);
  });
  send->setToolTip(setup_.sendTip);
  send->setEnabled(std::ranges::any_of(options_, &QWidget::isEnabled));
  AddButton(buttons, "cmdCancel", "&Close", [this] { close(); })->setToolTip(setup_.closeTip);
  auto* rows = new QVBoxLayout(this);
  rows->addLayout(top);
  rows->addWidget(new QLabel(setup_.statusCaption));
  rows->addWidget(status_, 1);
  rows->addLayout(buttons);
  options_[setup_.chosen]->setFocus();
}

int SequenceTest::Current() const {
  return int(std::ranges::find_if(options_, &QRadioButton::isChecked) - options_.begin());
}

bool SequenceTest::RefusesMovingVehicle() {
  if (!setup_.roadSpeed) return false;
  // Just after a connect it may not be told yet. Where nothing may be sent, the first step fails.
  const auto isUntold = [this] { return MaySend() && setup_.roadSpeed() == NotMeasured; };
  if (isUntold()) Pause(UntilSpeedMs, [&] { return !isUntold() || IsClosing(); });
  if (IsClosing()) return true;
  if (!isUntold() && setup_.roadSpeed() < MovingMph) return false;
  Dialogs::Message(this,
                   isUntold() ? "Cannot activate valves: the vehicle's speed could not be read."
                              : "Cannot activate valves when vehicle is moving.",
                   "Road Speed Error", MessageKind::Plain);
  return true;
}

void SequenceTest::Send() {
  const Operation operation(this);
  if (RefusesMovingVehicle()) return;
  const int choice = Current();
  if (choice < int(setup_.choices.size())) {
    Test(choice);
    return;
  }
  QStringList failed;
  for (int i = 0; i < setup_.allCount * setup_.passes && !IsClosing(); ++i) {
    if (RefusesMovingVehicle()) {  // it has driven off
      status_->clear();
      break;
    }
    auto* option = options_[i % setup_.allCount];
    option->setChecked(true);  // shows which one it is
    if (Test(i % setup_.allCount)) continue;
    if (!setup_.goesOnAfterFailure) break;
    failed << option->text();
    if (operation.WasLost()) break;
  }
  options_.back()->setChecked(true);
  failed.removeDuplicates();
  if (!failed.isEmpty()) status_->setPlainText(failed.join(", ") + "  " + T("Critical Error!!"));
}

bool SequenceTest::Run(const std::vector<Step>& steps) {
  const Operation operation(this);
  status_->clear();
  return RunSteps(status_, steps);
}

bool SequenceTest::Test(int index) {
  const auto& choice = setup_.choices[index];
  const bool passed = Run(choice.steps());
  if (choice.after) choice.after();
  Tested(index, passed);
  return passed;
}
