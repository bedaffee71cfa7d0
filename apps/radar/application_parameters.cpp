#include "apps/radar/application_parameters.h"

#include <QGridLayout>
#include <QLabel>

#include "apps/common/push_button.h"
#include "apps/radar/change_outcome.h"
#include "apps/radar/messages.h"
#include "apps/radar/radar_items.h"

namespace {

constexpr uint8_t Retarder = 0x01, RearAirSuspension = 0x02, FrontAirSuspension = 0x04, Transmission = 0x08;

QString Installed(const Bytes& block1, uint8_t bit) { return block1[0] & bit ? "Uninstalled" : "Installed"; }

// FF is no state, and no failure either.
QString CmsState(uint8_t state) {
  return state == 0 ? "Disabled" : state == 2 ? "Enabled" : state == 0xFF ? "" : "Invalid State";
}

QString OrientationText(uint8_t code) {
  return code == 0xAA ? "Top" : code == 0x55 ? "Bottom" : code == 0xFF ? "" : "Error";
}

struct Row {
  const char *caption, *name;
  bool (*applies)(const QString& appSoftware) = nullptr;  // to all software when there is none
  const char* note = nullptr;                             // where it doesn't
};
constexpr const char* Version2Note = "CMS parameter available only for application software version 2.XXXX";
constexpr const char* AirNote = "These parameters are available only for application software versions prior to 2.0026";
constexpr Row Rows[] = {
    {"Driveline Retarder:", "lblDriveRetState"},
    {"Transmission:", "lblAMTState"},
    {"CMS:", "lblCMSState", IsVersion2, Version2Note},
    {"Air Suspension Front Axle:", "lblAirSuspFrontState", HasAirSuspensionSettings, AirNote},
    {"Air Suspension Rear Axle:", "lblAirSuspRearState", HasAirSuspensionSettings},
    {"Connector Orientation:", "lblOrientationState"},
};

QLabel* Note(const char* name, const QString& text, int width) {
  auto* label = new QLabel(text);
  label->setObjectName(name);
  label->setWordWrap(true);
  label->setFixedWidth(width);
  label->setMinimumHeight(label->heightForWidth(width));
  return label;
}

}  // namespace

frmApplicationParams::frmApplicationParams(QWidget* parent, RadarSession& session, const QString& appSoftware)
    : Form(parent, WindowBehaviour::Texts::AsWritten), session_(session), appSoftware_(appSoftware) {
  setWindowTitle("Application Parameters");
  reset_ = PushButton("cmdReset", "Reset Application Parameters", "Writes the above parameters to the ECU");
  reset_->setEnabled(false);
  reset_->setAutoDefault(false);
  auto* close = PushButton("cmdClose", "Close");
  close->setDefault(true);
  connect(reset_, &QPushButton::clicked, this, &frmApplicationParams::ResetSettings);
  connect(close, &QPushButton::clicked, this, &QWidget::close);
  AddRows();
  auto* buttons = new QHBoxLayout;
  buttons->addWidget(reset_);
  buttons->addStretch();
  buttons->addWidget(close);
  static_cast<QVBoxLayout*>(layout())->addLayout(buttons);
  session_.Run(
      this, [this] { return Read(); }, [this](const Settings& settings) { Show(settings); });
}

void frmApplicationParams::AddRows() {
  auto* grid = new QGridLayout;
  grid->setHorizontalSpacing(24);
  grid->addWidget(new QLabel("<b>PARAMETER</b>"), 0, 0);
  grid->addWidget(new QLabel("<b>STATE</b>"), 0, 1);
  for (const auto& row : Rows) {
    const int place = int(states_.size()) + 1;
    auto* caption = new QLabel(row.caption);
    auto* state = new QLabel;
    state->setObjectName(row.name);
    state->setMinimumWidth(110);
    states_.push_back(state);
    grid->addWidget(caption, place, 0);
    grid->addWidget(state, place, 1);
    if (!row.applies || row.applies(appSoftware_)) continue;
    caption->setEnabled(false);
    caption->setStyleSheet("font-style: italic");
    if (!row.note) continue;
    auto* note = Note("", row.note, 300);
    note->setStyleSheet("color: blue");
    grid->addWidget(note, place, 1, row.note == AirNote ? 2 : 1, 2);
  }

  resetNote_ = Note("lblMessageCMS",
                    "Resetting application parameters does NOT reset the states of CMS or Connector Orientation.", 420);
  changedNote_ = Note("lblMessageParamsChanged",
                      "Notes: Parameter states that changed since resetting are indicated in "
                      "<span style='color: rgb(192, 0, 0)'>RED</span>.",
                      420);
  auto* rows = new QVBoxLayout(this);
  rows->setSizeConstraint(QLayout::SetFixedSize);  // follows the notes
  rows->setSpacing(12);
  rows->addLayout(grid);
  for (auto* note : {changedNote_, resetNote_}) {
    note->hide();
    rows->addWidget(note);
  }
}

frmApplicationParams::Settings frmApplicationParams::Read() const {
  Settings settings;
  settings.block1 = session_.Read(Item::Block1);
  if (!settings.block1) {
    settings.failure = 105;
    return settings;
  }
  settings.block4 = session_.Read(Item::Block4);
  settings.orientation = session_.Read(Item::ConnectorOrientation);
  if (!settings.block4 && GenerationOf(appSoftware_) == UnitGeneration::New)
    settings.failure = 106;
  else if (!settings.orientation)
    settings.failure = 107;
  return settings;
}

void frmApplicationParams::Show(const Settings& settings) {
  reset_->setEnabled(settings.block1.has_value());
  for (auto* state : states_) state->clear();
  if (settings.failure) return Say(this, QString("Unable to read parameters. (%1)").arg(settings.failure));
  const auto& block1 = *settings.block1;
  const QString texts[] = {Installed(block1, Retarder),
                           block1[0] & Transmission ? "Manual" : "AMT/Automatic",
                           settings.block4 ? CmsState((*settings.block4)[0]) : QString(),
                           Installed(block1, FrontAirSuspension),
                           Installed(block1, RearAirSuspension),
                           OrientationText((*settings.orientation)[0])};
  for (size_t i = 0; i < states_.size(); ++i)
    if (!Rows[i].applies || Rows[i].applies(appSoftware_)) states_[i]->setText(texts[i]);
}

void frmApplicationParams::ResetSettings() {
  if (GenerationOf(appSoftware_) == UnitGeneration::Old)
    return Say(this, "Unable to reset parameters in old radar software (USO 1.XXXX) at this time.");
  const uint8_t bits =
      Retarder | Transmission | (HasAirSuspensionSettings(appSoftware_) ? FrontAirSuspension | RearAirSuspension : 0);
  session_.Run(
      this,
      [this, bits] {
        const auto change = session_.ChangeBlock1([bits](Bytes& block) { block[0] |= bits; });
        return Reset{change, change.IsDone() ? Read() : Settings()};
      },
      [this](const Reset& reset) { ShowReset(reset); });
}

void frmApplicationParams::ShowReset(const Reset& reset) {
  TellOutcome(this, reset.change,
              {.unread = "Unable to read parameters. (105)",
               .noAccess = QString("Unable to reset parameters.  (%1)").arg(100 - reset.change.code),
               .refused = {"Unable to reset parameters.",
                           "Unable to reset parameters.  Ensure that engine speed and vehicle speed are both ZERO.\n"
                           "Both values must be zero in order to reset parameters."},
               .done = "These parameters have been reset.",
               .noReturn = "Unable to start diagnostic session."});
  if (!reset.change.IsDone()) return AfterBusy(this, [this] { close(); });

  QStringList before;
  for (auto* state : states_) before << state->text();
  Show(reset.after);
  if (reset.after.failure) return;
  for (size_t i = 0; i < states_.size(); ++i)
    if (states_[i]->text() != before[int(i)]) states_[i]->setStyleSheet("color: rgb(200, 0, 0)");
  for (auto* note : {changedNote_, resetNote_}) note->show();
}
