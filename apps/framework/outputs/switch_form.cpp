#include "apps/framework/outputs/switch_form.h"

#include <QCheckBox>
#include <QGroupBox>
#include <QLabel>
#include <QSignalBlocker>
#include <QVBoxLayout>
#include <algorithm>

#include "apps/common/translation.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/link.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"

namespace {

constexpr int ReportedAfterMs = 300;  // the control unit's broadcast follows the command

QColor ColourOf(int state, const QColor& lit) { return state == 0 ? Qt::white : state == 1 ? lit : QColor(); }

}  // namespace

SwitchTest::SwitchTest(QWidget* parent, SwitchSetup setup)
    : Form(parent),
      setup_(std::move(setup)),
      below_(new QVBoxLayout),
      failure_(new FailureLine),
      repetition_(
          this, [this] { Tick(); },
          [this] {
            Untick();
            failure_->Show(true);
          }) {
  setWindowTitle(setup_.title);
  auto* layout = new QVBoxLayout(this);
  for (const auto& output : setup_.switches) {
    auto* frame = new QGroupBox(output.frame);
    auto* line = new QHBoxLayout(frame);
    const Row row{output, new QCheckBox(output.turnOn), new QLabel(output.label)};
    row.box->setObjectName("chk" + QString(output.name));
    row.box->setToolTip(output.tip);
    line->addWidget(row.box, 1);
    row.indicator->setObjectName("lbl" + QString(output.name));
    row.indicator->setToolTip(output.indicatorTip);
    row.indicator->setAlignment(Qt::AlignCenter);
    row.indicator->setFrameShape(QFrame::StyledPanel);
    row.indicator->setMinimumSize(IndicatorWidth, 34);
    line->addWidget(row.indicator);
    layout->addWidget(frame);
    Preset(row);
    rows_.push_back(row);
  }
  for (const auto& row : rows_) connect(row.box, &QCheckBox::stateChanged, this, [this, row] { Clicked(row); });

  layout->addLayout(below_);
  layout->addWidget(failure_);
  layout->addStretch();
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  AddButton(
      buttons, "cmdCancel", "&Close", [this] { close(); }, "Close form");
  layout->addLayout(buttons);
  if (setup_.followsState) AskStates();
  if (setup_.startsAtOnce) repetition_.Start(setup_.intervalMs);
  WatchLink(this, [this] {
    if (!MaySend()) Untick();  // also those that only show what was on
  });
}

void SwitchTest::Preset(const Row& row) {
  const bool isTold = row.output.state && !setup_.oneAtATime && !setup_.followsState;
  const int state = isTold ? row.output.state() : 0;
  SetBackground(row.indicator, ColourOf(state, row.output.lit));
  row.box->setCheckState(state == 0 ? Qt::Unchecked : state == 1 ? Qt::Checked : Qt::PartiallyChecked);
  row.box->setText(state == 1 ? row.output.turnOff : row.output.turnOn);
}

void SwitchTest::Clicked(const Row& row) {
  isNewlyClicked_ = true;
  row.box->setTristate(false);  // the first click leads out of the unknown state, and none back
  const bool on = row.box->checkState() == Qt::Checked;
  row.box->setText(T(on ? row.output.turnOff : row.output.turnOn));
  if (on && setup_.oneAtATime)
    for (const auto& other : rows_)
      if (other.box != row.box) other.box->setChecked(false);
  if (!row.output.state) SetBackground(row.indicator, ColourOf(on, row.output.lit));
  if (!repetition_.IsActive()) repetition_.Start(setup_.intervalMs);
}

void SwitchTest::Tick() {
  isNewlyClicked_ = false;
  uint8_t code = 0;
  for (const auto& row : rows_)
    if (row.box->checkState() == Qt::Checked) code |= row.output.code;
  if (code == 0 && setup_.oneAtATime) return AskStates();
  const auto answer = std::make_shared<Answer>(Answer::None);
  const auto send = [=, send = setup_.send, isSoAlready = WitnessFor(code)] {
    *answer = AnswerTo(send(code) ? 0 : 1);
    return *answer == Answer::Accepted || (*answer == Answer::Refused && isSoAlready());
  };
  Commands::PostStart(this, send, [=, this](bool isSo) {
    constexpr int LongestOnMs = 2500;
    if (*answer != Answer::Refused)
      last_ = {*answer == Answer::Accepted ? std::optional(code) : std::nullopt, Clock::Now() + LongestOnMs};
    Sent(isSo);
  });
}

// A control unit may refuse to switch on what is on, or off what is off. Where it doesn't report that, the command that
// it has taken last tells, and for outputs that fall back the time since then.
std::function<bool()> SwitchTest::WitnessFor(uint8_t code) const {
  if (setup_.followsState)
    return [code, switches = setup_.switches] {
      return std::ranges::all_of(
          switches, [code](const Switch& output) { return output.state() == int((code & output.code) != 0); });
    };
  const bool hasLapsed = Clock::Now() > last_.fallsBackAt;
  const bool isSo = code == 0 ? last_.code == 0 || (setup_.fallsBack && hasLapsed) : last_.code == code && !hasLapsed;
  return [isSo] { return isSo; };
}

void SwitchTest::Sent(bool taken) {
  failed_ = !taken;
  failure_->Show(failed_);
  if (setup_.followsState)
    Timer::Once(this, ReportedAfterMs, WhenFree(this, [this] { AskStates(); }));
  else
    AskStates();
}

void SwitchTest::AskStates() {
  const auto ask = [switches = setup_.switches] {
    std::vector<int> states;
    for (const auto& output : switches) states.push_back(output.state ? output.state() : -1);
    return states;
  };
  Commands::PostRead(this, ask, [this](const std::vector<int>& states) { ShowStates(states); });
}

void SwitchTest::ShowStates(const std::vector<int>& states) {
  if (states.empty() || !MaySend()) return ShowUnknown();
  if (setup_.followsState && isNewlyClicked_) return;  // the report is older than the click
  for (size_t i = 0; i < rows_.size(); ++i) {
    const auto& row = rows_[i];
    const bool on = row.box->checkState() == Qt::Checked;
    const int state = row.output.state ? states[i] : failed_ ? -1 : on;
    SetBackground(row.indicator, ColourOf(state, row.output.lit));
    if (setup_.followsState) row.box->setChecked(state == 1);
  }
  isNewlyClicked_ = false;
}

void SwitchTest::Untick() {
  last_ = {};  // another vehicle may come back
  for (const auto& row : rows_) {
    const QSignalBlocker notAClick(row.box);
    row.box->setCheckState(Qt::Unchecked);
    row.box->setTristate(false);
    row.box->setText(T(row.output.turnOn));
  }
  ShowUnknown();
}

void SwitchTest::ShowUnknown() {
  for (const auto& row : rows_) SetBackground(row.indicator, {});
}
