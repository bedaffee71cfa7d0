#include "apps/tractor_abs/pressure_sensor.h"

#include <QFormLayout>
#include <QLabel>

#include "apps/common/translation.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/memory/memory.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"

namespace {

constexpr int AppliedAbove = 33;  // the sensor's value with the pedal released

// The sensor gives 500 mV without pressure, and 400 mV more for each bar.
double Psi(int value) {
  const double millivolts = value * 19.6;
  return millivolts > 500 ? (millivolts - 500) / 400 * 14.5 : 0;
}

}  // namespace

frmPressureSensor::frmPressureSensor(QWidget* parent)
    : Form(parent, WindowBehaviour::Texts::AsWritten),
      pedal_(new ValueBox("txtBrakeStatus")),
      pressure_(new ValueBox("txtBrakePressure")),
      timer_(this, [this] { Measure(); }) {
  setWindowTitle("Pressure Sensor Test");
  auto* measured = new QHBoxLayout;
  measured->addWidget(pressure_);
  measured->addWidget(new QLabel("psi"));
  auto* values = new QFormLayout;
  values->addRow("Brake Pedal", pedal_);
  values->addRow("Brake Pressure", measured);
  auto* status =
      new QLabel("Please press the brake pedal and make sure the state is properly displayed in the box above.");
  status->setObjectName("txtStatus");
  status->setWordWrap(true);
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  AddButton(buttons, "cmdClose", "&Close", [this] { close(); });
  auto* rows = new QVBoxLayout(this);
  rows->addLayout(values);
  rows->addWidget(status);
  rows->addStretch();
  rows->addLayout(buttons);
  timer_.Start(800);
}

void frmPressureSensor::Measure() {
  if (IsBusy() || Commands::IsPending(this)) return;
  Commands::PostRead(
      this, [] { return ReadRam(14); }, [this](Word word) { Show(word); });
}

void frmPressureSensor::Show(Word word) {
  if (!word) {
    pedal_->Display(T("N/A"), {});
    pressure_->Display(T("N/A"), {});
    return;
  }
  const int value = *word >> 8;
  const bool applied = value > AppliedAbove;
  pedal_->Display(applied ? "Applied " : "Released", applied ? Qt::yellow : Qt::white);
  pressure_->Display(QString::number(Psi(value), 'f', 1));
}
