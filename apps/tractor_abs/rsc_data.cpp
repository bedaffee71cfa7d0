#include "apps/tractor_abs/rsc_data.h"

#include <QFormLayout>
#include <QGroupBox>
#include <QLabel>

#include "apps/common/translation.h"
#include "apps/framework/link/link.h"
#include "apps/tractor_abs/abs_status.h"

namespace {
constexpr double LowestVolts = 2.21, HighestVolts = 2.76;
}

frmRSCData::frmRSCData(QWidget* parent)
    : MemoryForm(parent, "RSC Data"),
      brake_(new ValueBox("txtRSCBrake")),
      engine_(new ValueBox("txtRSCEngine")),
      accelerometer_(new ValueBox("txtAccelSensorVolts")),
      timer_(this, [this] { ShowStates(); }) {
  auto* counters = new QGroupBox("RSC Counters");
  auto* counts = new QFormLayout(counters);
  counts->addRow("RSC Engine Count", MemoryBox("txtRSCEngineCount", ReadEeprom, 72, NumberText));
  counts->addRow("RSC Brake Count", MemoryBox("txtRSCBrakeCount", ReadEeprom, 73, NumberText));

  auto* control = new QGroupBox("RSC Control Status");
  auto* states = new QFormLayout(control);
  states->addRow("RSC Brake", brake_);
  states->addRow("RSC Engine", engine_);

  auto* sensor = new QHBoxLayout;
  sensor->addWidget(new QLabel("Accelerometer Sensor"));
  sensor->addWidget(accelerometer_);
  sensor->addWidget(new QLabel("Volts"));
  Content()->addWidget(counters);
  Content()->addWidget(control);
  Content()->addLayout(sensor);
  Content()->addStretch();
  ShowStates();
  timer_.Start(500);
}

void frmRSCData::ShowStates() {
  if (!LinkIsUp()) {
    for (auto* box : {brake_, engine_, accelerometer_}) box->Display(T("N/A"), {});
    return;
  }
  brake_->DisplayState(NotActiveActive, absStatus.RscBrakeControl);
  engine_->DisplayState(NotActiveActive, absStatus.RscEngineControl);
  const double volts = absStatus.AccelerometerVoltage;
  if (volts == NotMeasured) return accelerometer_->Display(T("N/A"), {});
  const bool isGood = volts >= LowestVolts && volts <= HighestVolts;
  accelerometer_->Display(QString::number(volts, 'g', 15), isGood ? Qt::green : Qt::red);
}
