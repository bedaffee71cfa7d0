#include "apps/radar/dyno_mode.h"

#include <QGridLayout>
#include <QLabel>

#include "apps/common/push_button.h"
#include "apps/radar/change_outcome.h"
#include "apps/radar/messages.h"
#include "apps/radar/radar_items.h"

namespace {

constexpr size_t DynoByte = 15;
constexpr uint8_t DynoBit = 0x80;
constexpr const char* Unread = "Unable to read current state of Dyno Mode.";

}  // namespace

frmDynoMode::frmDynoMode(QWidget* parent, RadarSession& session, const QString& appSoftware)
    : Form(parent, WindowBehaviour::Texts::AsWritten),
      session_(session),
      state_(new QLabel),
      on_(PushButton("cmdON", "ON")),
      off_(PushButton("cmdOFF", "OFF")) {
  setWindowTitle("Dyno Mode");
  state_->setObjectName("lblState");
  state_->setStyleSheet("color: blue; font-weight: bold");
  auto* note = new QLabel("This parameter is available only for application software version 2.XXXX.");
  note->setObjectName("lblMessageDynoMode");
  note->setStyleSheet("color: blue");
  auto* current = new QLabel("Current State of Dyno Mode:");
  auto* change = new QLabel("Change State of Dyno Mode:");
  auto* close = PushButton("cmdClose", "Close");
  close->setDefault(true);

  auto* grid = new QGridLayout(this);
  grid->setSizeConstraint(QLayout::SetFixedSize);
  grid->addWidget(note, 0, 0, 1, 3);
  grid->addWidget(current, 1, 0);
  grid->addWidget(state_, 1, 1);
  grid->addWidget(change, 2, 0);
  grid->addWidget(on_, 2, 1);
  grid->addWidget(off_, 2, 2);
  grid->setRowMinimumHeight(3, 12);
  grid->addWidget(close, 4, 2);
  connect(on_, &QPushButton::clicked, this, [this] { Switch(true); });
  connect(off_, &QPushButton::clicked, this, [this] { Switch(false); });
  connect(close, &QPushButton::clicked, this, &frmDynoMode::ReturnAndClose);

  const bool applies = IsVersion2(appSoftware);
  note->setHidden(applies);
  for (QWidget* widget : std::initializer_list<QWidget*>{current, change}) widget->setEnabled(applies);
  for (auto* button : {on_, off_}) {
    button->setEnabled(false);
    button->setAutoDefault(false);
  }
  if (applies)
    session_.Run(
        this, [this] { return Read(); }, [this](const State& isOn) { Show(isOn); });
}

frmDynoMode::State frmDynoMode::Read() const {
  const auto block = session_.Read(Item::Block1);
  if (!block) return std::nullopt;
  return ((*block)[DynoByte] & DynoBit) != 0;
}

void frmDynoMode::Show(const State& isOn) {
  for (auto* button : {on_, off_}) button->setEnabled(isOn.has_value());
  state_->setText(!isOn ? "" : *isOn ? "ON" : "OFF");
  if (!isOn) Say(this, Unread);
}

void frmDynoMode::Switch(bool on) {
  const auto change = [on](Bytes& block) { on ? block[DynoByte] |= DynoBit : block[DynoByte] &= uint8_t(~DynoBit); };
  session_.Run(
      this,
      [this, change] {
        const auto result = session_.ChangeBlock1(change);
        return Switched{result, Read()};  // a write without an answer may have worked
      },
      [this, on](const Switched& switched) { ShowSwitched(switched, on); });
}

void frmDynoMode::ShowSwitched(const Switched& switched, bool on) {
  const QString way = on ? "on" : "off";
  TellOutcome(this, switched.change,
              {.unread = Unread,
               .noAccess = "Unable to change the state of Dyno Mode.",
               .refused = {"Unable to turn " + way + " Dyno Mode."},
               .done = "Dyno Mode has been turned " + way.toUpper() + ".",
               .noReturn = "Unable to start diagnostic session after turning " + way + " Dyno Mode."});
  Show(switched.state);
}

void frmDynoMode::ReturnAndClose() {
  session_.Run(
      this, [this] { return session_.ReturnToDefaultSession(); },
      [this](bool returned) {
        if (!returned) Say(this, "Unable to start diagnostic session out of Dyno Mode.");
        AfterBusy(this, [this] { close(); });
      });
}
