#include "apps/bus_suspension/raise_lower_form.h"

#include <QBoxLayout>
#include <QCheckBox>
#include <QEvent>
#include <QGroupBox>
#include <QPushButton>
#include <QShortcut>

#include "apps/bus_suspension/outputs.h"
#include "apps/common/icons.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/link.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"

namespace {

struct Axle {
  const char *caption, *tip;
  Qt::Key key;
  uint8_t valve;
};
constexpr Axle Axles[] = {
    {"&Front Axle", "Check/Uncheck Front Axle (Alt + F)", Qt::Key_F, 16},
    {"Rear &Left", "Check/Uncheck Rear Left Axle (Alt + L)", Qt::Key_L, 2},
    {"Rear &Right", "Check/Uncheck Rear Right Axle (Alt + R)", Qt::Key_R, 4},
};
constexpr uint8_t RaiseBit = 1, FirstDuration = 25;
constexpr OutputCommand StopCommand = {.duration = 10};
constexpr char StopName[] = "stop the suspension";
constexpr int RefreshMs = 500;

bool SendStop() { return StopCommand.Ensure(); }

}  // namespace

frmRaiseLower::frmRaiseLower(QWidget* parent)
    : Form(parent),
      frame_(new QGroupBox("Raise/Lower")),
      buttons_(new QHBoxLayout),
      failure_(new FailureLine),
      refresh_(
          this,
          [this] {
            if (axleMask_ || refreshesRest_) Send({.outputs = axleMask_});
          },
          [this] { Fail(); }) {
  setWindowTitle("Raise / Lower");
  BuildAxles();
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(frame_);
  rows->addLayout(BuildMoveButtons());
  rows->addWidget(failure_);
  rows->addLayout(buttons_);
  buttons_->addStretch();
  close_ = AddButton(
      buttons_, "cmdClose", "&Close", [this] { close(); }, "Close form");

  refresh_.Start(RefreshMs);
  AllowMoves();
  WatchLink(this, [this] { AllowMoves(); });
  // The refresh only rests during an operation, and would move the bus again afterwards.
  Busy::Watch(this, [this] {
    if (axleMask_ && IsBusy()) Stop();
  });
}

void frmRaiseLower::BuildAxles() {
  frame_->setObjectName("Frame2");
  frame_->setToolTip("Select axle to Raise/Lower");
  auto* row = new QHBoxLayout(frame_);
  for (const Axle& axle : Axles) {
    auto* box = new QCheckBox(axle.caption);
    box->setObjectName("chkAxle" + QString::number(axles_.size()));
    box->setToolTip(axle.tip);
    AddKey(axle.key, [box] { box->click(); });
    row->addWidget(box);
    axles_.push_back(box);
  }
}

QBoxLayout* frmRaiseLower::BuildMoveButtons() {
  auto* row = new QHBoxLayout;
  const auto add = [row](const char* name, const char* icon, const char* tip, const std::function<void()>& run) {
    auto* button = AddButton(row, name, {}, run, tip);
    button->setIcon(Icon(icon));
    button->setIconSize({48, 48});
    return button;
  };
  raise_ = add("cmdRaise", "up", "Raise (Alt + Up Arrow)", [this] { Move(Direction::Raise); });
  Busy::Spare(add("cmdStop", "stop", "Stop Raise/Lower (Alt + S) or (Alt + Left Arrow)", [this] { Stop(); }));
  lower_ = add("cmdLower", "down", "Lower (Alt + Down Arrow)", [this] { Move(Direction::Lower); });
  AddKey(Qt::Key_Up, [this] { raise_->click(); });
  AddKey(Qt::Key_Down, [this] { lower_->click(); });
  for (const auto key : {Qt::Key_S, Qt::Key_Left, Qt::Key_Right}) Busy::Spare(AddKey(key, [this] { Stop(); }));
  return row;
}

QShortcut* frmRaiseLower::AddKey(Qt::Key key, const std::function<void()>& run) {
  auto* shortcut = new QShortcut(Qt::ALT | key, this, run);
  shortcut->setAutoRepeat(false);  // a key that is held must not start again after a failure
  return shortcut;
}

// The captions are translated by now. A key that one of them marks, too, would work for neither.
void frmRaiseLower::FreeKeys() {
  for (const auto* key : findChildren<QShortcut*>())
    for (auto* button : findChildren<QAbstractButton*>()) {
      if (button->shortcut() != key->key()) continue;
      if (!button->isCheckable()) button->setText(button->text().remove('&'));
      button->setShortcut({});
    }
}

// A modal window keeps the technician from Stop.
bool frmRaiseLower::event(QEvent* event) {
  if (event->type() == QEvent::Show || event->type() == QEvent::LanguageChange) FreeKeys();
  if (event->type() == QEvent::WindowBlocked && axleMask_) Stop();
  return Form::event(event);
}

void frmRaiseLower::Move(Direction direction) {
  axleMask_ = 0;
  for (size_t axle = 0; axle < axles_.size(); ++axle)
    if (axles_[axle]->isChecked()) axleMask_ |= Axles[axle].valve;
  if (axleMask_ && direction == Direction::Raise) axleMask_ |= RaiseBit;
  const bool neededStop = std::exchange(needsStop_, needsStop_ || axleMask_);
  hasFailed_ = false;
  Commands::Withdraw(this);
  if (axleMask_) Commands::Forgive(StopName);
  Send({.outputs = axleMask_, .duration = FirstDuration}, neededStop);
  refresh_.Start(RefreshMs);
}

void frmRaiseLower::Send(const OutputCommand& command, bool needsStopIfRefused) {
  const auto answer = std::make_shared<Answer>(Answer::None);
  const auto send = [=] { return (*answer = command.Send()) == Answer::Accepted; };
  Commands::PostStart(this, send, [=, this](bool taken) {
    if (taken) return failure_->Show(false);
    if (!command.outputs) return void(refreshesRest_ = false);
    if (*answer == Answer::Refused) needsStop_ = needsStopIfRefused;
    Fail();
  });
}

// A failure stays in view although a stop is taken: it tells why the bus stands.
void frmRaiseLower::Stop() {
  Halt();
  Commands::PostOwed({StopName, needsStop_ ? Commands::SuspensionMayMove : nullptr, SendStop}, this,
                     [this](bool taken) {
                       if (taken && !axleMask_) needsStop_ = false;
                       failure_->Show(hasFailed_ || (needsStop_ && !taken));
                     });
}

void frmRaiseLower::Fail() {
  Halt();
  hasFailed_ = true;
  failure_->Show(true);
  EndMovement();
}

void frmRaiseLower::Halt() {
  axleMask_ = 0;
  refresh_.Stop();
}

void frmRaiseLower::AllowMoves() {
  raise_->setEnabled(MaySend());
  lower_->setEnabled(MaySend());
}

void frmRaiseLower::EndMovement() {
  if (needsStop_) Stop();
}

void frmRaiseLower::done(int result) {
  Halt();
  EndMovement();
  Form::done(result);
}
