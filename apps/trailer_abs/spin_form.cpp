#include "apps/trailer_abs/spin_form.h"

#include <QGridLayout>
#include <QGroupBox>
#include <QPushButton>

#include "apps/common/dialogs.h"
#include "apps/common/numbers.h"
#include "apps/common/translation.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"

SpinForm::SpinForm(QWidget* parent, const Texts& texts, const TrailerEcu& unit, const std::array<bool, 4>& fitted,
                   TestResults& results)
    : Form(parent),
      texts_(texts),
      unit_(unit),
      fitted_(fitted),
      results_(results),
      content_(new QHBoxLayout),
      table_(new QGroupBox(texts.frame)),
      timer_(this, [this] { Tick(); }) {
  setWindowTitle(texts.title);
  auto* grid = new QGridLayout(table_);
  grid->addWidget(new QLabel("Max RPM"), 0, 1);
  grid->addWidget(new QLabel("Order"), 0, 2);
  for (const Sensor sensor : Sensors) {
    grid->addWidget(new QLabel(SensorNames[sensor]), sensor + 1, 0);
    grid->addWidget(speeds_[sensor] = new ValueBox(QString("txtSensor%1").arg(sensor), 8), sensor + 1, 1);
    grid->addWidget(places_[sensor] = new ValueBox(QString("txtOrder%1").arg(sensor), 4), sensor + 1, 2);
    speeds_[sensor]->setEnabled(fitted[sensor]);
    places_[sensor]->setEnabled(fitted[sensor]);
  }
  grid->setRowStretch(grid->rowCount(), 1);
  ShowSensors();

  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  start_ = AddButton(
      buttons, "cmdStart", "St&art", [this] { Start(); }, texts.startTip);
  stop_ = AddButton(
      buttons, "cmdStop", "St&op", [this] { Stop(); }, texts.stopTip);
  AddButton(
      buttons, "cmdClose", "&Close", [this] { reject(); }, texts.closeTip);
  stop_->setEnabled(false);
  Busy::Spare(stop_);
  auto* rows = new QVBoxLayout(this);
  rows->addLayout(content_, 1);
  rows->addLayout(buttons);
}

int SpinForm::NumberedCount() const {
  return int(std::ranges::count_if(sensors_, [](const SpunSensor& sensor) { return sensor.order > 0; }));
}

// The link may be restarted under the window, on an ECU that expects other sensors.
bool SpinForm::FitsEcu() const {
  return unit_.Is(trailerStatus.SensorCount, trailerStatus.ModulatorCount) &&
         unit_.partNumber == FieldText(trailerStatus.PartNumber);
}

bool SpinForm::IsSameTrailer() const { return FitsEcu() && source_ && source_->IsConnected(); }

void SpinForm::ShowSensors() {
  for (const Sensor sensor : Sensors) {
    const auto [maxRpm, order] = sensors_[sensor];
    const QString unspun = !fitted_[sensor] ? T("N/A") : source_ ? texts_.standing : texts_.beforeStart;
    speeds_[sensor]->Display(order > 0 ? FormatNumber(maxRpm, {1, 3}) : unspun);
    places_[sensor]->Display(order > 0 ? NumberText(order) : QString());
  }
}

void SpinForm::Start() {
  constexpr int TickMs = 450;
  if (!FitsEcu()) {
    Dialogs::Message(this, "This test was opened for another ECU. Please open it again.", {}, MessageKind::Warning);
    return reject();
  }
  source_.emplace(this);
  sensors_ = {};
  ShowSensors();
  stop_->setEnabled(true);
  stop_->setFocus();
  start_->setEnabled(false);
  timer_.Start(TickMs);
  Started();
}

void SpinForm::Stop() {
  timer_.Stop();
  start_->setEnabled(true);
  start_->setFocus();
  stop_->setEnabled(false);
  Stopped();
}

// After a loss the run rests until a restart has told whose wheels these are.
void SpinForm::Tick() {
  if (!IsSameTrailer()) {
    if (MaySend() && !IsBusy()) Stop();
    return;
  }
  if (!MayRecord()) return;
  for (const Sensor sensor : Sensors) {
    const double rpm = trailerStatus.WheelSpeed[sensor];
    SpunSensor& spun = sensors_[sensor];
    if (rpm <= std::max(spun.maxRpm, StandingRpm)) continue;
    spun.maxRpm = rpm;
    if (spun.order > 0) continue;
    spun.order = NumberedCount() + 1;
    Numbered(sensor);
  }
  ShowSensors();
}

void SpinForm::done(int result) {
  if (timer_.IsActive()) Stop();
  if (IsSameTrailer()) {
    results_.sensors = sensors_;
    Closed(results_);
  }
  Form::done(result);
}

frmSensorTest::frmSensorTest(QWidget* parent, const TrailerEcu& unit, TestResults& results)
    : SpinForm(parent,
               {.title = "Sensor Test",
                .startTip = "Start the Sensor Test",
                .stopTip = "Stop the Sensor Test",
                .closeTip = "Close the form",
                .standing = StandingText},
               unit, unit.fitted, results) {
  Content()->addWidget(Table());
  results.orientation.reset();  // the report would show it above the speeds of this test
}
